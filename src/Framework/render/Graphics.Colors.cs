using System.Numerics;

namespace ruvod.vavoz.ui;

// Colours as numbers, 0xAARRGGBB, as their parts and as four fractions.
public partial class Graphics
{
    public readonly record struct ARGB(int A, int R, int G, int B);

    public static ARGB GetColorElements(int color) => new(color >>> 24, color >> 16 & 0xFF, color >> 8 & 0xFF, color & 0xFF);

    /// <summary>X to W are red, green, blue and alpha, from 0 to 1.</summary>
    public static Vector4 ArgbToColor(int argb) => new Vector4(argb >> 16 & 0xFF, argb >> 8 & 0xFF, argb & 0xFF, argb >>> 24) / 255;

    public static Vector4 RgbToColor(int rgb) => ArgbToColor(rgb | BLACK);

    public static int ColorToArgb(Vector4 color) => Channel(color.W) << 24 | Channel(color.X) << 16 | Channel(color.Y) << 8 | Channel(color.Z);

    public static int ColorToRgb(Vector4 color) => ColorToArgb(color) | BLACK;

    static int Channel(float value) => float.IsFinite(value) ? (int)Math.Clamp(value * 255 + 0.001f, 0, 255) : 0;
}
