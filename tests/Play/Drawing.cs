namespace Brenquist.Play;

static class Drawing
{
    public static void Fill(this DrawList list, float x, float y, float width, float height, Rgba color) =>
        list.Picture(null, x, y, width, height, color);

    /// <summary>The whole picture; a negative width mirrors it.</summary>
    public static void Picture(this DrawList list, Texture? picture, float x, float y, float width, float height, Rgba color, Rgba mix = default)
    {
        var q = list.Quad(picture);
        q[0] = new() { X = x, Y = y, Color = color, Mix = mix };
        q[1] = new() { X = x + width, Y = y, U = 1, Color = color, Mix = mix };
        q[2] = new() { X = x + width, Y = y + height, U = 1, V = 1, Color = color, Mix = mix };
        q[3] = new() { X = x, Y = y + height, V = 1, Color = color, Mix = mix };
    }
}
