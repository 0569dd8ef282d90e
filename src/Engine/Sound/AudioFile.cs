using System.Buffers.Binary;

namespace Brenquist.Engine;

/// <summary>An OGG file. Its length is read from the file, so it is known without a sound card.</summary>
public sealed class AudioFile : IDisposable
{
    internal byte[] Bytes { get; }

    /// <summary>Kept for the next time, if it was played as a single sound.</summary>
    internal Samples? Samples { get; set; }
    public double Seconds { get; }

    AudioFile(byte[] bytes, double seconds) => (Bytes, Seconds) = (bytes, seconds);

    /// <summary>Null for anything that isn't an OGG sound.</summary>
    public static AudioFile? Load(byte[] ogg)
    {
        // A page begins with "OggS", flags, and the position of its last sample; the first one holds the rate.
        const int positionAt = 6, rateAt = 12;
        int header = ogg.AsSpan().IndexOf("\x01vorbis"u8), last = ogg.AsSpan().LastIndexOf("OggS"u8);
        if (!ogg.AsSpan().StartsWith("OggS"u8) || header < 0 || header + rateAt + 4 > ogg.Length || last + positionAt + 8 > ogg.Length) return null;
        int rate = BinaryPrimitives.ReadInt32LittleEndian(ogg.AsSpan(header + rateAt));
        long samples = BinaryPrimitives.ReadInt64LittleEndian(ogg.AsSpan(last + positionAt));
        return rate <= 0 || samples < 0 ? null : new(ogg, (double)samples / rate);
    }

    public void Dispose() => Samples = null;
}
