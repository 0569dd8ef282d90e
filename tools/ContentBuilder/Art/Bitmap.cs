namespace Brenquist.ContentBuilder.Art;

/// <summary>Pixels that painters fill; row 0 on top, alpha not multiplied in.</summary>
public sealed class Bitmap(int width, int height)
{
    public int Width { get; } = width;
    public int Height { get; } = height;
    public Rgba[] Pixels { get; } = new Rgba[width * height];

    public ref Rgba this[int x, int y] => ref Pixels[y * Width + x];
}
