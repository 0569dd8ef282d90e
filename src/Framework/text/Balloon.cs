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

    /// <summary>Frames of the sheet: three rows of three pieces, from the upper left on, and the tail.</summary>
    const int TopLeft = 0, TopRight = 2, BottomLeft = 6, Tail = 9;
    const int DefaultFontSize = 9, SmallestFontSize = 5, AbovePoint = 2;

    /// <summary>So far a balloon's tail, and what others draw beside its text, may reach out of the frame.</summary>
    const float Around = 200;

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
    readonly List<Edges> maskList_ = [];
    Edges? clip_;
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
        int textWidth = g.StringWidth(text), inner = Inner(textWidth);
        int left = Width(TopLeft), right = Width(TopRight), top = Height(TopLeft), bottom = Height(BottomLeft);
        var (width, height) = FrameSize(inner);
        int x = -(width / 2) - 1, y = -height - AbovePoint;
        if (!Cut(new(x, y, x + width, isTail_ ? 0 : -AbovePoint), px, py, out var seen)) return;
        g.ClipRect(seen.Left, seen.Top, seen.Width, seen.Height, push: true);
        try
        {
            if (Seb != null) DrawFrame(g, x, y, width, height);
            float textY = y + 4 + topSpace_, over = (textWidth - inner) * 0.5f;    // a text reaches a little into the frame
            float from = x + left - over, to = x + width - right - rightSpace_ + over;
            DrawText(g, text, from + leftSpace_, textY + (DefaultFontSize - size) * 0.5f);
            int letters = g.GetFont(fontBuf_).GetHeight();
            leftSide_.Draw(g, from, textY, letters);
            rightSide_.Draw(g, to + 1, textY, letters);
            float free = y + top - 4, freeEnd = y + height - bottom + 5;
            render_?.Invoke(g, textY, new(from, free, from + leftSpace_, freeEnd), new(to, free, to + rightSpace_, freeEnd), Frame);
        }
        finally
        {
            g.PopClip();
        }
    }

    /// <summary>How large the frame is; it stands just above the point.</summary>
    public (int Width, int Height) GetSize(Graphics g)
    {
        g.PushFont(FontSize);
        var size = FrameSize(Inner(g.StringWidth(Language.LT(Text))));
        g.PopFont();
        return size;
    }

    static int Inner(int textWidth) => Math.Max(0, (textWidth - 3) / 2 * 2);

    (int Width, int Height) FrameSize(int inner) =>
        (Width(TopLeft) + inner + Width(TopRight) + leftSpace_ + rightSpace_, Height(TopLeft) + Height(BottomLeft) + topSpace_ + bottomSpace_);

    int Width(int frame) => Seb?.GetBRect(frame).Width ?? 0;
    int Height(int frame) => Seb?.GetBRect(frame).Height ?? 0;

    void DrawFrame(Graphics g, int x, int y, int width, int height)
    {
        int left = Width(TopLeft), right = Width(TopRight), top = Height(TopLeft), bottom = Height(BottomLeft);
        ReadOnlySpan<(int At, int Length)> columns = [(x, left), (x + left, width - left - right), (x + width - right, right)],
            rows = [(y, top), (y + top, height - top - bottom), (y + height - bottom, bottom)];
        int frame = TopLeft;
        foreach (var row in rows)
            foreach (var column in columns)
            {
                if (row.Length > 0 && column.Length > 0) Seb!.DrawRepeat(g, column.At, row.At, column.Length, row.Length, frame);
                frame++;
            }
        if (isTail_) Seb!.Draw(g, -5, -6, Tail, -1);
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

    /// <summary>What of the balloon and around it is seen; false for nothing.</summary>
    bool Cut(Edges balloon, float px, float py, out Edges seen)
    {
        seen = new(balloon.Left - Around, balloon.Top - Around, balloon.Right + Around, balloon.Bottom + Around);
        if (clip_ is { } clip)
        {
            seen = Common(seen, Local(clip, px, py));
            if (seen.Width <= 0 || seen.Height <= 0) return false;
            balloon = Common(balloon, seen);
        }
        foreach (var stored in maskList_)
        {
            var mask = Local(stored, px, py);
            bool beside = mask.Right < balloon.Left || mask.Left > balloon.Right, aboveOrBelow = mask.Bottom < balloon.Top || mask.Top > balloon.Bottom;
            if (beside && aboveOrBelow) continue;
            if (beside || aboveOrBelow) Border(mask, balloon, ref seen);
            else if (!Cover(mask, ref balloon, ref seen)) return false;
        }
        return true;
    }

    static Edges Common(in Edges a, in Edges b) =>
        new(Math.Max(a.Left, b.Left), Math.Max(a.Top, b.Top), Math.Min(a.Right, b.Right), Math.Min(a.Bottom, b.Bottom));

    /// <summary>A mask straight beside, above or below the balloon is a border for whatever reaches out of it.</summary>
    static void Border(in Edges mask, in Edges balloon, ref Edges seen)
    {
        if (mask.Right < balloon.Left) seen = seen with { Left = ClampMin(seen.Left, mask.Right) };
        else if (mask.Left > balloon.Right) seen = seen with { Right = ClampMax(seen.Right, mask.Left) };
        else if (mask.Bottom < balloon.Top) seen = seen with { Top = ClampMin(seen.Top, mask.Bottom) };
        else seen = seen with { Bottom = ClampMax(seen.Bottom, mask.Top) };
    }

    /// <summary>A mask that covers the balloon from one side cuts it there; false for any other, which hides it.</summary>
    static bool Cover(in Edges mask, ref Edges balloon, ref Edges seen)
    {
        bool left = mask.Left <= balloon.Left, right = mask.Right >= balloon.Right, top = mask.Top <= balloon.Top, bottom = mask.Bottom >= balloon.Bottom;
        switch (left, top, right, bottom)
        {
            case (true, true, false, true):
                (balloon, seen) = (balloon with { Left = mask.Right }, seen with { Left = mask.Right });
                return true;
            case (false, true, true, true):
                (balloon, seen) = (balloon with { Right = mask.Left }, seen with { Right = mask.Left });
                return true;
            case (true, true, true, false):
                (balloon, seen) = (balloon with { Top = mask.Bottom }, seen with { Top = mask.Bottom });
                return true;
            case (true, false, true, true):
                (balloon, seen) = (balloon with { Bottom = mask.Top }, seen with { Bottom = mask.Top });
                return true;
            default:
                return false;
        }
    }

    public static float Clamp(float val, float min, float max) => ClampMin(ClampMax(val, max), min);
    public static float ClampMin(float val, float min) => val < min ? min : val;
    public static float ClampMax(float val, float max) => val > max ? max : val;

    /// <summary>From the picture's units to the balloon's.</summary>
    Edges Local(in Edges r, float px, float py) => new((r.Left - px) / Scale, (r.Top - py) / Scale, (r.Right - px) / Scale, (r.Bottom - py) / Scale);
}
