using System.Numerics;

namespace ruvod.vavoz.type;

/// <summary>A colour as one number, 0xAARRGGBB.</summary>
public struct Color : ISerializable
{
    int color_;

    public Color(int argb) => color_ = argb;
    public Color(uint argb) => color_ = (int)argb;
    public Color(Vector4 color) => color_ = Graphics.ColorToArgb(color);

    /// <summary>What lies outside 0 to 255 is taken for the nearer end.</summary>
    public Color(int r, int g, int b, int a = 255) => Set(r, g, b, a);

    public void Set(int r, int g, int b, int a = 255) => (A, R, G, B) =
        (Math.Clamp(a, 0, 255), Math.Clamp(r, 0, 255), Math.Clamp(g, 0, 255), Math.Clamp(b, 0, 255));

    public int A { readonly get => Channel(24); set => SetChannel(24, value); }
    public int R { readonly get => Channel(16); set => SetChannel(16, value); }
    public int G { readonly get => Channel(8); set => SetChannel(8, value); }
    public int B { readonly get => Channel(0); set => SetChannel(0, value); }

    readonly int Channel(int shift) => color_ >> shift & 0xFF;
    void SetChannel(int shift, int value) => color_ = color_ & ~(0xFF << shift) | (value & 0xFF) << shift;

    public readonly int GetArgb() => color_;

    /// <summary>Red, green, blue and alpha from 0 to 1.</summary>
    public readonly Vector4 GetColor() => Graphics.ArgbToColor(color_);

    public static implicit operator Color(int argb) => new(argb);
    public static implicit operator Color(uint argb) => new(argb);
    public static implicit operator Color(Vector4 color) => new(color);
    public static implicit operator int(Color color) => color.color_;
    public static implicit operator Vector4(Color color) => color.GetColor();

    public override readonly string ToString() => $"ARGB({A},{R},{G},{B})";
    public readonly void Serialize(OutputStream stream) => StreamUtil.WriteInt(stream, color_);
    public void Deserialize(InputStream stream) => color_ = StreamUtil.ReadInt(stream);
}
