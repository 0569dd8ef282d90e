namespace surface;

// The view's own marks: pieces of its pictures, thumbs of scroll bars, highlights of touch areas.
public partial class GameView
{
    const int FillPeriod = 45, OutlineHalfPeriod = 12, BrightestFill = 96, TouchLight = 64;
    static readonly int HighlightColor = Graphics.GetColorOfRGB(239, 154, 22);

    static readonly int ThumbColor = Graphics.GetColorOfRGB(88, 227, 255);

    /// <summary>Thumbs while they are dragged, by style: their colour, and that of their corners.</summary>
    static readonly (int Fill, int Corner)[] DraggedThumbColors =
    [
        (Graphics.GetColorOfRGB(124, 139, 219), Graphics.GetColorOfRGB(124, 139, 219)),
        (Graphics.GetColorOfRGB(243, 210, 114), Graphics.GetColorOfRGB(202, 150, 66)),
    ];

    static readonly float[] GetImageRect_result = new float[4];
    static readonly int[] drawVerticalScroll_tmp = new int[2];

    /// <summary>Place and size of a piece, relative to where it is drawn. The next call overwrites the array.</summary>
    public static float[] GetImageRect(int imgId)
    {
        var piece = pieces_[imgId];
        float[] rect = GetImageRect_result;
        (rect[0], rect[1], rect[2], rect[3]) = (PieceScale * piece.X, PieceScale * piece.Y, PieceScale * piece.W, PieceScale * piece.H);
        return rect;
    }

    public void DrawImage(Graphics g, float x, float y, int imgId) =>
        DrawScaledImage(g, x, y, PieceScale * pieces_[imgId].W, PieceScale * pieces_[imgId].H, imgId);

    public void DrawScaledImage(Graphics g, float x, float y, float w, float h, int imgId) =>
        pieces_.Draw(g, x + PieceScale * pieces_[imgId].X, y + PieceScale * pieces_[imgId].Y, w, h, imgId);

    /// <summary>Draws the thumb of a scroll bar.</summary>
    /// <param name="maximum">The last row.</param>
    /// <param name="largeChange">How many rows are visible.</param>
    /// <returns>Top and height of the thumb, good until the next call; null when there is none.</returns>
    public int[]? DrawVerticalScroll(Graphics g, int x, int y, int w, int h, int value, int maximum, int largeChange, bool touch, int type)
    {
        int rows = Math.Max(1, Math.Max(maximum + 1, largeChange));
        int top = y + h * value / rows, height = Math.Min(h * largeChange / rows, y + h - top);
        if (height < 1) return null;
        if (type == 0) (x, w) = (x - 1, w + 2);
        var (fill, corner) = touch ? DraggedThumbColors[type] : (ThumbColor, ThumbColor);
        g.SetColor(fill);
        g.FillRect(x, top, w, height);
        g.SetColor(corner);
        g.FillRect(x, top, 1, 1);
        g.FillRect(x + w - 1, top, 1, 1);
        g.FillRect(x, top + height - 1, 1, 1);
        g.FillRect(x + w - 1, top + height - 1, 1, 1);
        (drawVerticalScroll_tmp[0], drawVerticalScroll_tmp[1]) = (top, height);
        return drawVerticalScroll_tmp;
    }

    /// <summary>What a registration asks for to draw the player's eye to its area.</summary>
    void DrawHighlights(Graphics g, int id, Rect area, int value, TouchOption option, Point origin)
    {
        if (option.Check(TouchOption.FLAG_MARKER) && CheckMarker(id, value) && !IsTouch()) markerFrames_.Add(new(area, g.GetScale()));

        const int drawn = TouchOption.FLAG_TOUCH_F_RECT | TouchOption.FLAG_TOUCH_RECT | TouchOption.FLAG_TOUCH_LIGHT;
        if (!option.Check(drawn)) return;
        var lit = option.args is [int x, int y, int width, int height, ..] ? new Rect(x + origin.X, y + origin.Y, width, height) : area;
        int color = g.GetColor();
        g.SetColor(HighlightColor);
        bool chosen = value != 0 && Get(value) == MyFormBase.ValueOf(value);
        if (option.Check(TouchOption.FLAG_TOUCH_F_RECT) && !chosen)
        {
            int strength = (int)(BrightestFill * MathF.Sin(loopFrame_ % FillPeriod * MathF.PI / FillPeriod));
            g.SetRenderMode(Graphics.OP_ADD, strength, 255 - strength);
            g.FillRect(lit.X, lit.Y, lit.Width, lit.Height);
            g.SetRenderMode();
        }
        if (option.Check(TouchOption.FLAG_TOUCH_RECT))
        {
            int inset = loopFrame_ / OutlineHalfPeriod % 2;
            g.DrawRect(area.X + inset, area.Y + inset, area.Width - 2 * inset, area.Height - 2 * inset);
        }
        if (option.Check(TouchOption.FLAG_TOUCH_LIGHT) && CheckTouch(id, value))
        {
            g.SetColor(Graphics.WHITE);
            g.PushRenderMode(Graphics.OP_ADD, TouchLight, 255);
            g.FillRect(lit.X, lit.Y, lit.Width, lit.Height);
            g.PopRenderMode();
        }
        g.SetColor(color);
    }
}
