using static ruvod.vavoz.ui.Seb;

namespace ext.util;

// Bars and patterns made of pictures, and how wide number pictures are.
public static partial class Lib
{
    public static void DrawSebLine(Graphics g, ResourceManager res, int x, int y, int seb, int lineNo) => res.seb[seb]?.Draw(g, x, y, res.img, lineNo);

    public static void DrawSebLine(Graphics g, ResourceManager res, int x, int y, int seb, int frame, int lineNo) =>
        res.seb[seb]?.DrawFrame(g, x, y, res.img, frame, lineNo);

    /// <summary>A bar of a left end, a repeated middle and a right end: frames 0, 1 and 2 of the sheet.</summary>
    public static void DrawWide(Graphics g, ResourceManager res, int seb, int x, int y, int width, int anchor = 0)
    {
        if (res.seb[seb] is not { } sheet) return;
        int left = GetWidth(sheet, 0), middle = GetWidth(sheet, 1), right = GetWidth(sheet, 2);
        int inner = width - left - right, total = Math.Max(width, left + right);
        if ((anchor & Graphics.ANCHOR_CENTER) != 0) x -= total / 2;
        else if ((anchor & Graphics.ANCHOR_RIGHT) != 0) x -= total;
        Piece(0, left);
        for (; inner > 0 && middle > 0; inner -= middle) Piece(1, Math.Min(inner, middle));
        Piece(2, right);

        void Piece(int frame, int pieceWidth)
        {
            if (sheet.GetSprite(frame, 0) is not { } cell) return;
            g.DrawImage(res.GetImage(cell[SP_TEX_ID]), x + cell[SP_TRANS_X], y + cell[SP_TRANS_Y], cell[SP_U], cell[SP_V], pieceWidth, cell[SP_H]);
            x += pieceWidth;
        }
    }

    static int GetWidth(Seb? sheet, int frame) => sheet?.GetSprite(frame, 0)?[SP_W] ?? 0;

    public static void DrawRepeatImageW(Graphics g, Image img, int x, int y, int width, int sy = 0) => DrawRepeatImageW(g, img, x, y, width, sy, img.Height);

    /// <summary>Tiles to the right; the last one is cut.</summary>
    public static void DrawRepeatImageW(Graphics g, Image img, int x, int y, int width, int sy, int maxHeight)
    {
        for (int done = 0; done < width && img.Width > 0; done += img.Width)
            g.DrawImage(img, x + done, y, 0, sy, Math.Min(width - done, img.Width), maxHeight);
    }

    public static void DrawRepeatImage(Graphics g, Image img, int x, int y, int width, int height)
    {
        for (int done = 0; done < height && img.Height > 0; done += img.Height)
            DrawRepeatImageW(g, img, x, y + done, width, 0, Math.Min(height - done, img.Height));
    }

    public static void DrawRepeatSebW(Graphics g, Seb seb, int x, int y, int width, int sy = 0)
    {
        if (GetPicture(seb) is { } img) DrawRepeatImageW(g, img, x, y, width, sy);
    }

    public static void DrawRepeatSeb(Graphics g, Seb seb, int x, int y, int width, int height)
    {
        if (GetPicture(seb) is { } img) DrawRepeatImage(g, img, x, y, width, height);
    }

    static Image? GetPicture(Seb seb) => seb.GetSprite(0, 0) is { } cell ? seb.Resource?.GetImage(cell[SP_TEX_ID]) : null;
}
