namespace Brenquist.ContentBuilder.Sound;

/// <summary>How loud something is to the ear: lows count little, highs more, and pauses not at all (ITU-R BS.1770).</summary>
static class Loudness
{
    const double Offset = -0.691, RelativeGate = 0.1, Silence = 1e-7;
    const int Block = OggFile.Rate / 10;

    /// <summary>What brings two channels to a loudness in LUFS.</summary>
    public static float Gain(float[][] channels, double wanted)
    {
        double[] blocks = new double[(channels[0].Length + Block - 1) / Block];
        foreach (float[] channel in channels)
        {
            var head = new Filter(1.53084123, -2.65097999, 1.16907908, -1.66365511, 0.71259543);
            var lows = new Filter(0.99956006, -1.99912013, 0.99956006, -1.98916967, 0.98919904);
            for (int i = 0; i < channel.Length; i++)
            {
                double heard = lows.Next(head.Next(channel[i]));
                blocks[i / Block] += heard * heard / Block;
            }
        }
        double mean = blocks.Where(block => block > Silence).DefaultIfEmpty(1).Average();
        double loudness = Offset + 10 * Math.Log10(blocks.Where(block => block > mean * RelativeGate).DefaultIfEmpty(1).Average());
        return (float)Math.Pow(10, (wanted - loudness) / 20);
    }

    sealed class Filter(double b0, double b1, double b2, double a1, double a2)
    {
        double first, second;

        public double Next(double x)
        {
            double y = b0 * x + first;
            first = b1 * x - a1 * y + second;
            second = b2 * x - a2 * y;
            return y;
        }
    }
}
