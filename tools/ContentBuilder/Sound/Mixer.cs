namespace Brenquist.ContentBuilder.Sound;

/// <summary>Two channels that instruments play into. In a loop, what rings beyond the end sounds over the beginning.</summary>
sealed class Mixer(double seconds, bool loops = false)
{
    /// <summary>A mean level of 0.1 is about −20 LUFS for this soft a sound.</summary>
    const float HighestPeak = 0.89f;

    readonly float[] left = new float[(int)Math.Round(seconds * OggFile.Rate)], right = new float[(int)Math.Round(seconds * OggFile.Rate)];

    /// <param name="pan">−1 left, 1 right.</param>
    public void Add(int at, float sample, float pan)
    {
        if (loops) at = (at % left.Length + left.Length) % left.Length;
        if ((uint)at >= (uint)left.Length) return;
        left[at] += sample * (1 - Math.Max(0, pan));
        right[at] += sample * (1 + Math.Min(0, pan));
    }

    /// <summary>Brought to a mean level; single peaks are bent, not cut.</summary>
    public float[][] Stereo(float level)
    {
        float gain = level / MathF.Max(1e-6f, MathF.Sqrt((MeanSquare(left) + MeanSquare(right)) / 2));
        return [Finish(left, gain), Finish(right, gain)];
    }

    /// <summary>One channel, brought to a highest peak.</summary>
    public float[][] Mono(float peak)
    {
        float[] sum = [.. left.Zip(right, (a, b) => (a + b) / 2)];
        float gain = peak / MathF.Max(1e-6f, sum.Max(MathF.Abs));
        return [Finish(sum, gain)];
    }

    /// <summary>Over what sounds, not over the silence between.</summary>
    static float MeanSquare(float[] samples)
    {
        double sum = 0;
        int sounding = 1;
        foreach (float sample in samples)
        {
            if (MathF.Abs(sample) < 1e-4f) continue;
            sum += sample * sample;
            sounding++;
        }
        return (float)(sum / sounding);
    }

    float[] Finish(float[] samples, float gain)
    {
        int fade = loops ? 0 : Math.Min(samples.Length, OggFile.Rate / 50);
        for (int i = 0; i < samples.Length; i++)
        {
            float end = i >= samples.Length - fade ? (samples.Length - i) / (float)fade : 1;
            samples[i] = HighestPeak * MathF.Tanh(samples[i] * gain / HighestPeak) * end;
        }
        return samples;
    }
}
