using Raylib_cs;

namespace Brenquist.Engine;

/// <summary>A decoded sound.</summary>
sealed unsafe class Samples
{
    readonly byte[] data;
    readonly Wave format;    // its "SampleCount" counts frames: one sample for each channel

    /// <summary>Takes a moment for long sounds; needs no sound card.</summary>
    public Samples(byte[] ogg)
    {
        var wave = Raylib.LoadWaveFromMemory(".ogg", ogg);
        data = new ReadOnlySpan<byte>(wave.Data, (int)wave.SampleCount * FrameSize(wave)).ToArray();
        format = wave;
        Raylib.UnloadWave(wave);
    }

    static int FrameSize(Wave wave) => (int)(wave.Channels * wave.SampleSize / 8);

    /// <summary>The card gets a copy of its own.</summary>
    public Sound Load(double from)
    {
        var wave = format;
        uint start = (uint)Math.Clamp(from * wave.SampleRate, 0, wave.SampleCount);
        wave.SampleCount -= start;
        fixed (byte* first = data)
        {
            wave.Data = first + start * FrameSize(wave);
            return Raylib.LoadSoundFromWave(wave);
        }
    }
}
