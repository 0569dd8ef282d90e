namespace ext.util;

// Colours, translucent areas, boxes, gradients and gauges.
public static partial class Lib
{
    public const int BLACK = Graphics.BLACK, WHITE = Graphics.WHITE, GAUGE_FLAG_BORDER = 1;
    const int HalfAlpha = 128;

    static readonly int GaugeBorder = GetColorOfRGB(60, 60, 60), GaugeGround = GetColorOfRGB(43, 15, 9);

    static int Channel(int value) => Math.Clamp(value, 0, 255);

    public static int GetColorOfRGB(int r, int g, int b, int a = 255) => Channel(a) << 24 | Channel(r) << 16 | Channel(g) << 8 | Channel(b);

    public static int AddColor(int color, int addR, int addG, int addB) =>
        GetColorOfRGB((color >> 16 & 255) + addR, (color >> 8 & 255) + addG, (color & 255) + addB);

    /// <summary>Later drawing is mixed with what is there; below 1 nothing changes.</summary>
    public static void SetAlpha(Graphics g, int alpha)
    {
        if (alpha < 1) return;
        alpha = Math.Min(alpha, 255);
        g.SetRenderMode(Graphics.OP_ADD, alpha, 255 - alpha);
    }

    public static void SetHalfDarkAlpha(Graphics g) => g.SetRenderMode(Graphics.OP_REPL, HalfAlpha, 0);
    public static void ClearAlpha(Graphics g) => g.SetRenderMode();

    public static void FillRectAlpha(Graphics g, int x, int y, int w, int h, int color = BLACK, int alpha = HalfAlpha)
    {
        alpha = Math.Min(alpha, 255);
        g.SetRenderMode(Graphics.OP_ADD, alpha, 255 - alpha);
        g.SetColor(color);
        g.FillRect(x, y, w, h);
        g.SetRenderMode();
    }

    /// <summary>The colour's own alpha doesn't count.</summary>
    public static void FillAlpha(Graphics g, int color, int x, int y, int w, int h, int alpha = HalfAlpha) =>
        FillRectAlpha(g, x, y, w, h, color | BLACK, alpha);

    public static void FillAlpha(Graphics g, bool force, int color, int x, int y, int w, int h, int alpha = HalfAlpha) => FillAlpha(g, color, x, y, w, h, alpha);

    public static void FillBox(Graphics g, int x, int y, int w, int h, int bgColor)
    {
        g.SetColor(bgColor);
        g.FillRect(x, y, w, h);
    }

    public static void FillBox2(Graphics g, int x, int y, int w, int h, int borderColor, int bgColor) => FillBox(g, x, y, w, h, [borderColor, bgColor]);

    public static void FillBox3(Graphics g, int x, int y, int w, int h, int borderColor1, int borderColor2, int bgColor) =>
        FillBox(g, x, y, w, h, [borderColor1, borderColor2, bgColor]);

    /// <summary>Outlines from the outside inwards; the last colour fills the rest, unless it is transparent.</summary>
    public static void FillBox(Graphics g, int x, int y, int w, int h, int[] colors)
    {
        if (colors.Length == 0) return;
        int rings = colors.Length - 1;
        DrawRings(g, x, y, w, h, colors.AsSpan(0, rings));
        if ((colors[^1] & BLACK) != 0) FillBox(g, x + rings, y + rings, w - 2 * rings, h - 2 * rings, colors[^1]);
    }

    static void DrawRings(Graphics g, int x, int y, int w, int h, params ReadOnlySpan<int> colors)
    {
        for (int i = 0; i < colors.Length; i++)
        {
            g.SetColor(colors[i]);
            g.DrawRect2(x + i, y + i, w - 2 * i, h - 2 * i);
        }
    }

    public static void DrawTextBox(Graphics g, string text, int color, int x, int y, int w, int h, int[] colors)
    {
        FillBox(g, x, y, w, h, colors);
        g.SetColor(color);
        g.DrawString(text, x + w / 2, y + h / 2, Graphics.ANCHOR_CENTER | Graphics.ANCHOR_MIDDLE);
    }

    /// <summary>The same for marked-up text.</summary>
    public static void DrawTextBox2(Graphics g, string text, int color, int x, int y, int w, int h, int[] colors)
    {
        FillBox(g, x, y, w, h, colors);
        g.SetColor(color);
        g.DrawString2(text, x + w / 2, y + h / 2, Graphics.ANCHOR_CENTER | Graphics.ANCHOR_MIDDLE);
    }

    public static void DrawShadowRect2(Graphics g, int x, int y, int w, int h, int borderColor, int shadowColor)
    {
        DrawRings(g, x, y, w, h, shadowColor);
        DrawRings(g, x, y, w - 1, h - 1, borderColor);
    }

    /// <summary>Bands from the upper colour to the lower one. The last rows have no band of their own.</summary>
    public static void FillGradationRectV(Graphics g, int x, int y, int w, int h, int startColor, int endColor, int step)
    {
        if (w < 1 || h < 1) return;
        step = Math.Max(step, 1);
        int color = startColor, row = 0;
        for (; row < h - step; row += step)
        {
            int percent = row * 100 / h;
            color = BLACK | Mix(16) | Mix(8) | Mix(0);
            FillBox(g, x, y + row, w, step, color);

            int Mix(int shift)
            {
                int from = startColor >> shift & 255, to = endColor >> shift & 255;
                return from + percent * (to - from) / 100 << shift;
            }
        }
        FillBox(g, x, y + row, w, h - row, color);
    }

    public static void DrawGradationBox(Graphics g, int x, int y, int w, int h, int borderColor1, int borderColor2, int startColor, int endColor, int step)
    {
        DrawRings(g, x, y, w, h, borderColor1, borderColor2);
        FillGradationRectV(g, x + 2, y + 2, w - 4, h - 4, startColor, endColor, step);
    }

    public static void FillGradationRect2(Graphics g, int x, int y, int w, int h, int color1, int startColor, int endColor)
    {
        DrawRings(g, x, y, w, h, color1);
        FillGradationRectV(g, x + 1, y + 1, w - 2, h - 2, startColor, endColor, 2);
    }

    public static void FillGradationRect3(Graphics g, int x, int y, int w, int h, int color1, int color2, int startColor, int endColor) =>
        DrawGradationBox(g, x, y, w, h, color1, color2, startColor, endColor, 2);

    /// <summary>However little there is, a pixel of it is seen.</summary>
    static int GetBar(int width, int ratio) => width * ratio < 100 && ratio > 0 ? 1 : Math.Min(width * ratio / 100, width);

    /// <summary>A bar of two lines at the top of a dark box.</summary>
    public static void DrawGauge(Graphics g, int x, int y, int width, int height, int ratio, int barColor1, int barColor2, int flag = GAUGE_FLAG_BORDER)
    {
        int border = flag & GAUGE_FLAG_BORDER, inner = width - 2 * border, bar = GetBar(inner, ratio);
        if (border != 0) DrawRings(g, x, y, width, height, GaugeBorder);
        FillBox(g, x + border, y + border, inner, height - 2 * border, GaugeGround);
        FillBox(g, x + border, y + border, bar, 1, barColor1);
        FillBox(g, x + border, y + border + 1, bar, 1, barColor2);
    }

    public static void DrawGauge(Graphics g, int x, int y, int width, int height, int ratio, int color) =>
        FillBox(g, x, y, GetBar(width, ratio), height, color);
}
