namespace form;

// The drawing, on a page of 320 × 320 in the middle of the view.
public partial class LineupForm
{
    const int IMG_WND = 0, IMG_PRT = 1, PictureSize = 320;
    const int RowTop = 53, RowStep = 73, RowWidth = 254, RowHeight = 70;

    static readonly string[] FILENAMES = ["lineup_window.png", "lineup_parts.png"];

    /// <summary>In which the places on the pictures are given, whatever their real width.</summary>
    static readonly int[] IMAGE_WIDTH = [320, 512];

    static readonly int[] drawVerticalScroll_tmp = new int[2];

    int Blink => animFrame1_ / (BlinkPeriod / 2);

    public override void Draw(Graphics g)
    {
        base.Draw(g);
        int width = view_.GetGameWidth(), height = view_.GetGameHeight();
        g.SetColor(Graphics.BLACK);
        g.FillRect(0, 0, width, height);
        float scale = g.GetScale();
        g.Scale(scale * PageSize / PictureSize);
        g.PushOrigin((width - PageSize) / 2 * PictureSize / PageSize, (height - PageSize) / 2 * PictureSize / PageSize, true);
        try
        {
            if (images_.Length == FILENAMES.Length) Render(g);
        }
        finally
        {
            g.PopOrigin();
            g.Scale(scale);
        }
    }

    void Render(Graphics g)
    {
        DrawImage(g, IMG_WND, 0, 0, 0, 0, PictureSize, PictureSize);
        DrawText(g, "お知らせ便", 14, 16, Graphics.GetColorOfRGB(27, 158, 250));
        if (lineup_.Length == 0)
        {
            DrawText(g, "お知らせはありません", 150, 16, Graphics.WHITE);
            return;
        }
        for (int row = 0; row < SHOW_MAX && scroll_ + row < lineup_.Length; row++) DrawRow(g, row);
        AddTouch(GameView.ID_VSCROLLBAR3, 293, 52, 8, 218, GameView.VALUE_SCROLL, TouchOption.Create([lineup_.Length, SHOW_MAX, GameView.VALUE_SELECT]));
        DrawVerticalScroll(g, 295, 52, 8, 218, scroll_, lineup_.Length - 1, SHOW_MAX, touch: false);
        string way = Chosen?.action_ switch { ACTION_DOWNLOAD => "アプリ紹介ページに飛びます", ACTION_SITE => "公式サイトに飛びます", _ => "" };
        DrawText(g, way, 291, 14, Graphics.WHITE);
        DrawImage(g, IMG_PRT, 13, 290, 341 + 40 * Blink, 1, 38, 30);
        DrawImage(g, IMG_PRT, 272, 290, 420 + 36 * Blink, 1, 35, 30);
        if (state_ == STATE_DIALOG) DrawQuestion(g);
    }

    void DrawRow(Graphics g, int row)
    {
        int index = scroll_ + row, y = RowTop + RowStep * row, middle = y + 47;
        bool chosen = index == focus_;
        DrawImage(g, IMG_PRT, 33, y, 1, chosen ? 1 : 74, RowWidth, RowHeight);
        if (chosen)
        {
            DrawImage(g, IMG_PRT, 110, middle, 299 + 21 * Blink, 26, 20, 22);
            DrawImage(g, IMG_PRT, 252, middle - 2, 280 + 30 * Blink, 1, 29, 24);
        }
        AddTouch(GameView.ID_SLIST, 33, y, RowWidth, RowHeight, Tv(GameView.VALUE_SELECT, index), TouchOption.Create().Margin(120, -10, 3, 3));
        DrawIcon(g, 42, y + 8, lineup_[index].icon_);
        TextLayout.Draw(g, lineup_[index].explain_, 117, (int)(55 * (row + 1) * 1.34f), 156, 30, Graphics.WHITE, 6, CenterMiddle);
    }

    /// <summary>Whether to leave for the product's page.</summary>
    void DrawQuestion(Graphics g)
    {
        const int x = 96, y = 193, width = 127, height = 28, u = 147, v = 175;
        DrawScaledImage(g, IMG_PRT, 0, 103, PictureSize, 128, 258, 2, 20, 128);
        DrawImage(g, IMG_PRT, x, y, u, v, width, height);
        AddTouch(GameView.ID_DLGCMD, x, y, width, height);
        if (!view_.IsTouch())
        {
            int grown = animFrame2_ / 2 % 16;
            g.SetRenderMode(Graphics.OP_ADD, 192 - 12 * grown, 63 + 12 * grown);
            DrawScaledImage(g, IMG_PRT, x - grown, y - grown / 2, width + 2 * grown, height + grown, u, v, width, height);
            g.SetRenderMode();
        }
        DrawText(g, Chosen?.action_ == ACTION_SITE ? "公式サイトへ接続します" : "アプリ紹介ページへ接続します", 142, 16, Graphics.WHITE);
        DrawText(g, "サイトへ行く", 199, 16, Graphics.WHITE);
        DrawImage(g, IMG_PRT, 8, 194, 280 + 32 * Blink, 49, 31, 32);
        DrawImage(g, IMG_PRT, 280, 194, 376 - 32 * Blink, 49, 31, 32);
    }

    static void DrawText(Graphics g, string text, int y, int size, int color)
    {
        PushFontSize(g, size);
        g.DrawString(text, PictureSize / 2, y, Graphics.ANCHOR_CENTER, color);
        BackFontSize(g);
    }

    /// <summary>Areas are registered in the view's own units, which know nothing of the smaller page.</summary>
    void AddTouch(int id, int x, int y, int width, int height, int value = 0, TouchOption? option = null)
    {
        if (state_ == STATE_DIALOG != (id == GameView.ID_DLGCMD)) return;
        GameView.AddTouch(null, id, (view_.GetGameWidth() - PageSize) / 2 + Shown(x), (view_.GetGameHeight() - PageSize) / 2 + Shown(y),
            Shown(width), Shown(height), value, option);

        static int Shown(int units) => units * PageSize / PictureSize;
    }

    public static void DrawImage(Graphics g, int image, int dx, int dy, int sx, int sy, int w, int h) =>
        DrawScaledImage(g, image, dx, dy, w, h, sx, sy, w, h);

    public static void DrawScaledImage(Graphics g, int image, int dx, int dy, int w, int h, int sx, int sy, int sw, int sh)
    {
        if (images_[image] is not { } picture) return;
        float ratio = (float)picture.Width / IMAGE_WIDTH[image];
        g.DrawScaledImage(picture, dx, dy, w, h, Pixel(sx), Pixel(sy), Pixel(sw), Pixel(sh));

        int Pixel(int units) => (int)(0.1f + ratio * units);
    }

    public static void DrawIcon(Graphics g, int x, int y, int icon) => g.DrawImage(icons_.ElementAtOrDefault(icon), x, y);

    /// <summary>Answers top and length of the thumb; null without one.</summary>
    /// <param name="touch">In the look of a bar that is being moved.</param>
    public static int[]? DrawVerticalScroll(Graphics g, int x, int y, int w, int h, int value, int maximum, int largeChange, bool touch)
    {
        int count = Math.Max(1, Math.Max(maximum, largeChange - 1) + 1), top = y + h * value / count, length = h * largeChange / count, v = touch ? 191 : 145;
        if (top + length > y + h) length = y + h - top;
        if (length < 1) return null;
        DrawScaledImage(g, IMG_PRT, x - 2, top, 12, 2, 1, v, 12, 2);
        DrawScaledImage(g, IMG_PRT, x - 2, top + 1, 12, length - 2, 1, v + 1, 12, 43);
        DrawScaledImage(g, IMG_PRT, x - 2, top + length - 2, 12, 2, 1, v + 43, 12, 2);
        (drawVerticalScroll_tmp[0], drawVerticalScroll_tmp[1]) = (top, length);
        return drawVerticalScroll_tmp;
    }
}
