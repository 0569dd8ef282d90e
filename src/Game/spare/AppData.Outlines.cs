using static ruvod.vavoz.ui.Seb;

namespace main;

// Drawing kit: a ring of colour around a picture. The picture itself isn't drawn.
public partial class AppData
{
    /// <summary>Around a frame of a sheet.</summary>
    public void DrawOutline(Graphics g, int x, int y, Seb seb, Image?[] images, int frame, int lineWidth, int color)
    {
        var shape = new HashSet<(int X, int Y)>();
        for (int i = 0; i < seb.GetLayersNum(); i++)
            if (seb.GetSprite(frame, i) is { } cell) AddShape(shape, GetPicture(images, cell), cell);
        DrawRing(g, x, y, shape, lineWidth, color);
    }

    /// <summary>Around a part of a picture.</summary>
    public void DrawOutline(Graphics g, int x, int y, Image img, int u, int v, int w, int h, int lineWidth, int color)
    {
        var shape = new HashSet<(int X, int Y)>();
        int[] cell = new int[SP_END];
        (cell[SP_U], cell[SP_V], cell[SP_W], cell[SP_H]) = (u, v, w, h);
        AddShape(shape, img, cell);
        DrawRing(g, x, y, shape, lineWidth, color);
    }

    /// <summary>The places that a cell covers.</summary>
    static void AddShape(HashSet<(int X, int Y)> shape, Image? image, int[] cell)
    {
        image?.CheckUse();
        if (image?.GetTexture() is not { } texture) return;
        int u = cell[SP_U], v = cell[SP_V], width = cell[SP_W], height = cell[SP_H];
        for (int y = Math.Max(0, -v); y < Math.Min(height, texture.Height - v); y++)
            for (int x = Math.Max(0, -u); x < Math.Min(width, texture.Width - u); x++)
                if (texture.Pixels[(v + y) * texture.Width + u + x].A != 0)
                    shape.Add((cell[SP_TRANS_X] + (cell[SP_REVERS_U] != 0 ? width - 1 - x : x), cell[SP_TRANS_Y] + (cell[SP_REVERS_V] != 0 ? height - 1 - y : y)));
    }

    /// <summary>What lies a line's width beside the shape and isn't part of it.</summary>
    static void DrawRing(Graphics g, int x, int y, HashSet<(int X, int Y)> shape, int lineWidth, int color)
    {
        if (shape.Count == 0) return;
        int left = shape.Min(place => place.X) - lineWidth, top = shape.Min(place => place.Y) - lineWidth;
        using var ring = Image.CreateImage(shape.Max(place => place.X) + lineWidth + 1 - left, shape.Max(place => place.Y) + lineWidth + 1 - top, Image.Format.ARGB32);
        var pixels = ring.GetTexture()!.Pixels;
        foreach (var place in shape)
            for (int i = 0; i < 9; i++)
            {
                var beside = (X: place.X + (i % 3 - 1) * lineWidth, Y: place.Y + (i / 3 - 1) * lineWidth);
                if (!shape.Contains(beside)) pixels[(beside.Y - top) * ring.Width + beside.X - left] = Rgba.FromArgb(color);
            }
        g.DrawImage(ring, x + left, y + top);
    }
}
