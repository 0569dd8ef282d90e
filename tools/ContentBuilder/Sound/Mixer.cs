namespace Brenquist.ContentBuilder.Sound;

/// <summary>
/// Two channels that instruments play into, in a small room. In a loop, what rings beyond the end sounds over the beginning.
/// </summary>
sealed class Mixer(double seconds, bool loops = false)
{
    const float HighestPeak = 0.89f, Echo = 0.76f, Damping = 0.35f, Diffusion = 0.5f, Share = 0.12f;

    const int RightEar = 23;

    /// <summary>How far the room's walls are apart, in samples; the right ear is <see cref="RightEar"/> farther from each.</summary>
    static readonly int[] Walls = [1116, 1277, 1422, 1617], Corners = [556, 225];

    readonly float[] left = new float[(int)Math.Round(seconds * OggFile.Rate)], right = new float[(int)Math.Round(seconds * OggFile.Rate)],
        room = new float[(int)Math.Round(seconds * OggFile.Rate)];

    /// <summary>Each is made once, however often it is played.</summary>
    readonly Dictionary<(Instrument, double Pitch, double Length), float[]> notes = [];

    /// <param name="start">In seconds.</param>
    public void Play(Instrument instrument, double start, double pitch = 0, double length = 0, float strength = 1)
    {
        if (!notes.TryGetValue((instrument, pitch, length), out float[]? note)) notes[(instrument, pitch, length)] = note = instrument.Sound(pitch, length);
        float toLeft = strength * (1 - Math.Max(0, instrument.Pan)), toRight = strength * (1 + Math.Min(0, instrument.Pan)), toRoom = strength * instrument.Room;
        int at = (int)Math.Round(start * OggFile.Rate);
        foreach (float sample in note)
        {
            if (loops) at %= left.Length;
            if (at >= left.Length) return;
            left[at] += sample * toLeft;
            right[at] += sample * toRight;
            room[at++] += sample * toRoom;
        }
    }

    /// <param name="loudness">In LUFS. Single peaks are bent, not cut.</param>
    public float[][] Stereo(double loudness)
    {
        AddRoom(left, 0);
        AddRoom(right, RightEar);
        float gain = Loudness.Gain([left, right], loudness);
        return [Finish(left, gain), Finish(right, gain)];
    }

    /// <summary>One channel.</summary>
    public float[][] Mono(double loudness)
    {
        float[] sum = [.. left.Zip(right, (a, b) => (a + b) / 2)];
        AddRoom(sum, 0);
        return [Finish(sum, Loudness.Gain([sum, sum], loudness))];
    }

    void AddRoom(float[] channel, int farther)
    {
        // A loop's room still holds the end when it begins.
        int before = loops ? Math.Min(room.Length, 2 * OggFile.Rate) : 0;
        var sound = new float[before + room.Length];
        foreach (int wall in Walls)
        {
            var way = new float[wall + farther];
            float dull = 0;
            for (int i = 0, at = 0; i < sound.Length; i++, at = (at + 1) % way.Length)
            {
                sound[i] += way[at];
                dull += (way[at] - dull) * (1 - Damping);
                way[at] = room[(i - before + room.Length) % room.Length] + dull * Echo;
            }
        }
        foreach (int corner in Corners)
        {
            var way = new float[corner + farther];
            for (int i = 0, at = 0; i < sound.Length; i++, at = (at + 1) % way.Length)
            {
                float back = way[at];
                way[at] = sound[i] + back * Diffusion;
                sound[i] = back - sound[i];
            }
        }
        for (int i = 0; i < channel.Length; i++) channel[i] += sound[before + i] * Share;
    }

    float[] Finish(float[] samples, float gain)
    {
        int fade = loops ? 0 : Math.Min(samples.Length, OggFile.Rate / 10);
        for (int i = 0; i < samples.Length; i++)
        {
            float end = i >= samples.Length - fade ? (samples.Length - i) / (float)fade : 1;
            samples[i] = HighestPeak * MathF.Tanh(samples[i] * gain / HighestPeak) * end;
        }
        return samples;
    }
}
