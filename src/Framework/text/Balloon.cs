using System.Diagnostics.CodeAnalysis;

namespace ruvod.vavoz.ui;

/// <summary>
/// A speech balloon over a point: a frame as wide as its text, with a tail. Into a picture of the map only a copy is
/// put; it is drawn when the picture is, as sharp as the rest of the screen.
/// </summary>
public class Balloon
{
    /// <summary>Draws more beside the text; <paramref name="left"/> and <paramref name="right"/> are the free places.</summary>
    public delegate void BalloonRender(Graphics g, float y, RectangleF left, RectangleF right);

    /// <summary>Knows how often the balloon was drawn, too: for what moves.</summary>
    public delegate void BalloonRender2(Graphics g, float y, RectangleF left, RectangleF right, int frame);

    public const int COLOR_BLUE = unchecked((int)0xFF0C45FB), COLOR_RED = unchecked((int)0xFFFF3838), COLOR_BLACK = unchecked((int)0xFF1E1E1E),
        COLOR_SHADOW = unchecked((int)0xFFACACAC);

    public enum Colors { Blue = COLOR_BLUE, Red = COLOR_RED, Black = COLOR_BLACK, Shadow = COLOR_SHADOW }

    const int TopLeft = 0, Top = 1, TopRight = 2, Left = 3, Centre = 4, Right = 5, BottomLeft = 6, Bottom = 7, BottomRight = 8, Tail = 9;
    const int DefaultFontSize = 9, SmallestFontSize = 5, AbovePoint = 2;

    /// <summary>How far the tail may reach out of the frame, and a clip that nobody asked for lies beyond it.</summary>
    const float Around = 200;

    readonly record struct Box(float Left, float Top, float Right, float Bottom);

    /// <summary>A picture beside the text.</summary>
    readonly record struct Side(Seb? Seb, int Frame)
    {
        public int Room => Seb == null ? 0 : Seb.GetBRect(Frame).Width + 1;

        /// <param name="height">Of the letters in whose middle it stands.</param>
        public void Draw(Graphics g, float x, float y, int height)
        {
            if (Seb == null) return;
            var r = Seb.GetBRect(Frame);
            Seb.Draw(g, x - r.X, y - r.Y + (height - r.Height) * 0.5f, Frame, -1);
        }
    }

    readonly Font fontBuf_ = new();
    readonly List<Box> maskList_ = [];
    Box? clip_;
    int leftSpace_, rightSpace_, topSpace_, bottomSpace_;
    Side leftSide_, rightSide_;
    BalloonRender2? render_;
    bool isTail_, isShadow_;
    int shadowColor_;

    public Balloon(string text, int color) => Init(text, color);
    public Balloon(Balloon from) => Init(from);

    /// <summary>As new, but for how wide it may be.</summary>
    [MemberNotNull(nameof(Text))]
    public void Init(string text, int color)
    {
        SetSpace(0, 0, 0, 0, (BalloonRender2?)null);
        maskList_.Clear();
        (Text, TextColor, Seb, Scale, FontSize, Frame) = (text, color, Dovezudu.Balloon, 1, DefaultFontSize, 0);
        (isTail_, isShadow_, shadowColor_, clip_) = (true, true, COLOR_SHADOW, null);
    }

    /// <summary>Like another, but for how wide it may be.</summary>
    [MemberNotNull(nameof(Text))]
    public void Init(Balloon from)
    {
        (Text, TextColor, Seb, Scale, FontSize) = (from.Text, from.TextColor, from.Seb, from.Scale, from.FontSize);
        (leftSpace_, rightSpace_, topSpace_, bottomSpace_, render_) = (from.leftSpace_, from.rightSpace_, from.topSpace_, from.bottomSpace_, from.render_);
        (leftSide_, rightSide_, Frame) = (from.leftSide_, from.rightSide_, from.Frame);
        (isTail_, isShadow_, shadowColor_, clip_) = (from.isTail_, from.isShadow_, from.shadowColor_, from.clip_);
        maskList_.Clear();
        maskList_.AddRange(from.maskList_);
    }

    public string Text { get; set; }
    public int TextColor { get; set; }
    public float Scale { get; set; }

    /// <summary>Null: the text alone.</summary>
    public Seb? Seb { get; set; }
    public int FontSize { get; set; }

    /// <summary>Wider texts shrink; 0 lets them be.</summary>
    public int WidthMax { get; set; }

    /// <summary>How often it was drawn.</summary>
    public int Frame { get; set; }

    /// <summary>Leaves a place of the picture free.</summary>
    public void AddMask(int x, int y, int width, int height) => maskList_.Add(new(x, y, x + width, y + height));
    public void SetClip(int x, int y, int width, int height) => clip_ = new(x, y, x + width, y + height);
    public void SetTail(bool show) => isTail_ = show;
    public void SetShadow(bool show, int color) => (isShadow_, shadowColor_) = (show, color);

    public void SetSpace(int left, int right, int top, int bottom, BalloonRender? render) => SetSpace(left, right, top, bottom, WithoutFrame(render));

    public void SetSpace(int left, int right, int top, int bottom, BalloonRender2? render) =>
        (leftSpace_, rightSpace_, topSpace_, bottomSpace_, render_, leftSide_, rightSide_) = (left, right, top, bottom, render, default, default);

    /// <summary>Pictures left and right of the text; null for none.</summary>
    public void SetSpace(Seb? leftSeb, int leftFrame, Seb? rightSeb, int rightFrame, int top, int bottom, BalloonRender? render) =>
        SetSpace(leftSeb, leftFrame, rightSeb, rightFrame, top, bottom, WithoutFrame(render));

    public void SetSpace(Seb? leftSeb, int leftFrame, Seb? rightSeb, int rightFrame, int top, int bottom, BalloonRender2? render)
    {
        Side left = new(leftSeb, leftFrame), right = new(rightSeb, rightFrame);
        SetSpace(left.Room, right.Room, top, bottom, render);
        (leftSide_, rightSide_) = (left, right);
    }

    static BalloonRender2? WithoutFrame(BalloonRender? render) => render == null ? null : (g, y, left, right, _) => render(g, y, left, right);

    public void Draw(Graphics g, float x, float y)
    {
        if (g.IsGUI()) Draw(g, x, y, 1, x, y);
        else if (g.AddBalloon(new Balloon(this), x, y)) Frame++;
    }

    /// <param name="scale">How much larger than in its picture it appears.</param>
    /// <param name="px">Where it stands in the picture, to which masks and clip belong.</param>
    internal void Draw(Graphics g, float x, float y, float scale, float px, float py)
    {
        string text = Language.LT(Text);
        float k = Scale * scale;
        // In this order the scale holds for all of the balloon, not for each piece on its own.
        g.PushMatrix(Matrix.ScaleTemporary(k, k, 0, 0));
        g.BeginLocalCoordination(x, y);
        int size = Fit(g, text, k);
        g.PushFont(size);
        try
        {
            DrawLocal(g, text, size, px, py);
        }
        finally
        {
            g.PopFont();
            g.EndLocalCoordination();
            g.PopMatrix();
            Frame++;
        }
    }

    int Fit(Graphics g, string text, float k)
    {
        int size = FontSize;
        if (WidthMax <= 0) return size;
        var font = g.GetFont(fontBuf_);
        font.SetSize(size, true);
        while (size > SmallestFontSize && font.StringWidth(text) > k * WidthMax) font.SetSize(--size, true);
        return size;
    }

    /// <summary>Around the point as origin, in the balloon's own units.</summary>
    void DrawLocal(Graphics g, string text, int size, float px, float py)
    {
        int width = g.StringWidth(text), inner = Math.Max(0, (width - 3) / 2 * 2);
        int left = Width(TopLeft), right = Width(TopRight), top = Height(TopLeft), bottom = Height(BottomLeft);
        int w = left + inner + right + leftSpace_ + rightSpace_, h = top + bottom + topSpace_ + bottomSpace_;
        int x0 = -(w / 2) - 1, y0 = -h - AbovePoint, x1 = x0 + w, y1 = y0 + h;
        if (!Cut(x0, y0, x1, isTail_ ? y1 + AbovePoint : y1, px, py, out var seen)) return;
        g.ClipRect(seen.Left, seen.Top, seen.Right - seen.Left, seen.Bottom - seen.Top, push: true);
        try
        {
            if (Seb != null)
            {
                Piece(g, TopLeft, x0, y0, left, top);
                Piece(g, Top, x0 + left, y0, w - left - right, top);
                Piece(g, TopRight, x1 - right, y0, right, top);
                Piece(g, Left, x0, y0 + top, left, h - top - bottom);
                Piece(g, Centre, x0 + left, y0 + top, w - left - right, h - top - bottom);
                Piece(g, Right, x1 - right, y0 + top, right, h - top - bottom);
                Piece(g, BottomLeft, x0, y1 - bottom, left, bottom);
                Piece(g, Bottom, x0 + left, y1 - bottom, w - left - right, bottom);
                Piece(g, BottomRight, x1 - right, y1 - bottom, right, bottom);
                if (isTail_) Seb.Draw(g, -5, -6, Tail, -1);
            }
            float textY = y0 + 4 + topSpace_, offset = (width - inner) * 0.5f, textX = x0 + left + leftSpace_ - offset;
            DrawText(g, text, textX, textY + (DefaultFontSize - size) * 0.5f);
            float free = x0 + left - offset, freeRight = x1 - right - rightSpace_ + offset;
            int letters = g.GetFont(fontBuf_).GetHeight();
            leftSide_.Draw(g, free, textY, letters);
            rightSide_.Draw(g, freeRight + 1, textY, letters);
            render_?.Invoke(g, textY, new(free, y0 + top - 4, free + leftSpace_, y1 - bottom + 5), new(freeRight, y0 + top - 4, freeRight + rightSpace_, y1 - bottom + 5), Frame);
        }
        finally
        {
            g.PopClip();
        }
    }

    int Width(int frame) => Seb?.GetBRect(frame).Width ?? 0;
    int Height(int frame) => Seb?.GetBRect(frame).Height ?? 0;

    void Piece(Graphics g, int frame, int x, int y, int width, int height)
    {
        if (width > 0 && height > 0) Seb!.DrawRepeat(g, x, y, width, height, frame);
    }

    void DrawText(Graphics g, string text, float x, float y)
    {
        if (text == "") return;
        if (isShadow_)
        {
            bool pictographs = TextLayout.pictographVisible_;
            TextLayout.pictographVisible_ = false;
            g.SetColor(shadowColor_);
            Write(TextLayout.RemoveColorTag(text), 0.5f);
            TextLayout.pictographVisible_ = pictographs;
        }
        g.SetColor(TextColor);
        Write(text, 0);

        void Write(string line, float lower)
        {
            if (line.Contains('<')) g.DrawString2(line, x, y + lower);
            else g.DrawString(line, x, y + lower);
        }
    }

    /// <summary>
    /// What of the balloon is seen: a mask that covers it from one side cuts it there, any other that touches it hides it.
    /// One straight beside, above or below it is a border for whatever reaches out of the balloon.
    /// </summary>
    bool Cut(float left, float top, float right, float bottom, float px, float py, out Box seen)
    {
        seen = new(left - Around, top - Around, right + Around, bottom + Around);
        if (clip_ is { } clip)
        {
            var c = Local(clip, px, py);
            seen = new(Math.Max(seen.Left, c.Left), Math.Max(seen.Top, c.Top), Math.Min(seen.Right, c.Right), Math.Min(seen.Bottom, c.Bottom));
            (left, top, right, bottom) = (Math.Max(left, seen.Left), Math.Max(top, seen.Top), Math.Min(right, seen.Right), Math.Min(bottom, seen.Bottom));
            if (left > right || top > bottom) return false;    // without frame and text there is still what others draw
        }
        foreach (var mask in maskList_)
        {
            var m = Local(mask, px, py);
            bool before = m.Right < left, behind = m.Left > right, above = m.Bottom < top, below = m.Top > bottom;
            if (before || behind || above || below)
            {
                if ((before || behind) && (above || below)) continue;
                if (before) seen = seen with { Left = ClampMin(seen.Left, m.Right) };
                else if (behind) seen = seen with { Right = ClampMax(seen.Right, m.Left) };
                else if (above) seen = seen with { Top = ClampMin(seen.Top, m.Bottom) };
                else seen = seen with { Bottom = ClampMax(seen.Bottom, m.Top) };
                continue;
            }
            bool l = m.Left <= left, r = m.Right >= right, t = m.Top <= top, b = m.Bottom >= bottom;
            if (l && t && b && !r) seen = seen with { Left = left = m.Right };
            else if (r && t && b && !l) seen = seen with { Right = right = m.Left };
            else if (l && r && t && !b) seen = seen with { Top = top = m.Bottom };
            else if (l && r && b && !t) seen = seen with { Bottom = bottom = m.Top };
            else return false;
        }
        return true;
    }

    public static float Clamp(float val, float min, float max) => ClampMin(ClampMax(val, max), min);
    public static float ClampMin(float val, float min) => val < min ? min : val;
    public static float ClampMax(float val, float max) => val > max ? max : val;

    Box Local(Box r, float px, float py) => new((r.Left - px) / Scale, (r.Top - py) / Scale, (r.Right - px) / Scale, (r.Bottom - py) / Scale);
}
