namespace Brenquist.Play;

static class Drawing
{
    public static void Fill(this DrawList list, float x, float y, float width, float height, Rgba color) =>
        list.Picture(null, x, y, width, height, color);

    /// <summary>The whole picture; a negative width mirrors it.</summary>
    public static void Picture(this DrawList list, Texture? picture, float x, float y, float width, float height, Rgba color, Rgba mix = default) =>
        Vertex.SetRectangle(list.Quad(picture), new(x, y, x + width, y + height), new(0, 0, 1, 1), color, mix);
}
