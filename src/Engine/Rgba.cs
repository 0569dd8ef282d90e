namespace Brenquist.Engine;

/// <summary>A colour with alpha, not multiplied in.</summary>
public readonly record struct Rgba(byte R, byte G, byte B, byte A)
{
    public static Rgba FromArgb(int argb) => new((byte)(argb >> 16), (byte)(argb >> 8), (byte)argb, (byte)(argb >> 24));
}
