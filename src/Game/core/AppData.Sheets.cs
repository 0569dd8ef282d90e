using static ruvod.vavoz.ui.Seb;

namespace main;

// Drawing kit: frames of sprite sheets with pictures of the caller's choice. A layer without a cell is skipped.
public partial class AppData
{
    /// <summary>A frame with one picture for all its cells.</summary>
    public void DrawSeb(Graphics g, int x, int y, Seb? seb, Image? img, int frame)
    {
        for (int i = 0; i < seb?.GetLayersNum(); i++)
            if (seb.GetSprite(frame, i) is { } cell && cell[SP_TEX_ID] >= 0) DrawCell(g, x, y, cell, img, 0, 0);
    }

    /// <summary>The same with one of the sheets and pictures that all screens share.</summary>
    public void DrawCommonSheet(Graphics g, int x, int y, int sheet, int picture, int frame) =>
        DrawSeb(g, x, y, resCom2_.seb[sheet], resCom2_.img[picture], frame);

    static void DrawCell(Graphics g, int x, int y, int[] cell, Image? image, int u, int v) =>
        g.DrawImage(image, x + cell[SP_TRANS_X], y + cell[SP_TRANS_Y], cell[SP_U] + u, cell[SP_V] + v, cell[SP_W], cell[SP_H]);

    static Image? GetPicture(Image?[]? imgs, int[] cell) => (uint)cell[SP_TEX_ID] < (uint)(imgs?.Length ?? 0) ? imgs![cell[SP_TEX_ID]] : null;

    /// <summary>
    /// A frame cut off at the right and at the bottom, never scaled. A forced size that is larger than the cell shows
    /// more of the picture.
    /// </summary>
    /// <param name="g">Where to draw.</param>
    /// <param name="x">Left.</param>
    /// <param name="y">Top.</param>
    /// <param name="seb">The sheet.</param>
    /// <param name="imgs">Its pictures.</param>
    /// <param name="frame">Of the sheet.</param>
    /// <param name="w1000">Part of the width that stays, in thousandths.</param>
    /// <param name="h1000">Part of the height that stays.</param>
    /// <param name="maxWidth">Width to cut from; -1 for the cell's.</param>
    /// <param name="maxHeight">Height to cut from; -1 for the cell's.</param>
    /// <returns>The right edge.</returns>
    public int DrawSeb(Graphics g, int x, int y, Seb? seb, Image?[] imgs, int frame, int w1000, int h1000, int maxWidth = -1, int maxHeight = -1)
    {
        int right = x;
        if (w1000 < 1 || h1000 < 1) return right;
        for (int i = 0; i < seb?.GetLayersNum(); i++)
        {
            if (seb.GetSprite(frame, i) is not { } cell) continue;
            int w = (maxWidth == -1 ? cell[SP_W] : maxWidth) * Math.Min(w1000, 1000) / 1000;
            int h = (maxHeight == -1 ? cell[SP_H] : maxHeight) * Math.Min(h1000, 1000) / 1000;
            int left = x + cell[SP_TRANS_X];
            g.DrawImage(GetPicture(imgs, cell), left, y + cell[SP_TRANS_Y], cell[SP_U], cell[SP_V], w, h);
            right = Math.Max(right, left + w);
        }
        return right;
    }

    /// <summary>A frame with its own set's pictures, in another size; -1 keeps the cell's.</summary>
    public void DrawSebScale(Graphics g, int x, int y, Seb? seb, int frame, int width, int height) =>
        DrawSebScale(g, x, y, width, height, seb, frame, -1, -1, -1, -1);

    /// <summary>The same with another part of the picture; -1 keeps the cell's.</summary>
    public void DrawSebScale(Graphics g, int x, int y, int width, int height, Seb? seb, int frame, int sx, int sy, int swidth, int sheight)
    {
        for (int i = 0; i < seb?.GetLayersNum(); i++)
        {
            if (seb.GetSprite(frame, i) is not { } cell) continue;
            g.DrawScaledImage(GetPicture(seb.Resource?.img, cell), x + cell[SP_TRANS_X], y + cell[SP_TRANS_Y], Or(width, SP_W), Or(height, SP_H),
                Or(sx, SP_U), Or(sy, SP_V), Or(swidth, SP_W), Or(sheight, SP_H));

            int Or(int value, int field) => value == -1 ? cell[field] : value;
        }
    }
}
