namespace form;

// Small drawings that many pages use.
public partial class SubForm
{
    string title_ = "";
    int titlePage_ = -1;

    /// <summary>A window's title with the page's number.</summary>
    string Title(string text, int pages)
    {
        if (titlePage_ != page_) (titlePage_, title_) = (page_, $"{LT(text)} {page_ + 1}/{pages}");
        return title_;
    }

    /// <summary>Outlined text. Afterwards color, size of letters and outline are as before.</summary>
    /// <param name="color2">Of the outline.</param>
    /// <param name="outlineQuality">Negative keeps the one in use; so does an outline width that is not a number.</param>
    public static void DrawStringBold_colorAndFontSizeAndWidth(Graphics g, string str, int ox, int oy, int ow, int color1, int color2, int fontSize,
        int anchor, int outlineQuality = -1, float outlineWidth = float.NaN)
    {
        int color = g.GetColor(), quality = Graphics.GetOutlineQuality();
        float width = Graphics.GetOutlineWidth();
        if (outlineQuality >= 0) Graphics.SetOutlineQuality(outlineQuality);
        if (!float.IsNaN(outlineWidth)) Graphics.SetOutlineWidth(outlineWidth);
        PushFontSize(g, fontSize);
        try
        {
            g.SetColor(color1);
            g.DrawTextBold(str, ox, oy, ow, color2, anchor);
        }
        finally
        {
            BackFontSize(g);
            g.SetColor(color);
            SetStringBoldOutline(quality, width);
        }
    }

    public static void SetStringBoldOutline(int quality, float width)
    {
        Graphics.SetOutlineQuality(quality);
        Graphics.SetOutlineWidth(width);
    }

    /// <summary>Pieces of one line in their own colours, in the middle of the page. Too long a line gets smaller letters.</summary>
    static void DrawPieces(Graphics g, int y, params ReadOnlySpan<(string Text, int Gap, int Color)> pieces)
    {
        const int room = 204;
        int width = 0;
        foreach (var (text, gap, _) in pieces) width += g.StringWidth(text) + gap;
        float scale = Math.Min(1, (float)room / width), x = (DesignSize - Math.Min(width, room)) / 2;
        foreach (var (text, gap, color) in pieces)
        {
            int own = g.StringWidth(text);
            TextLayout.Draw(g, text, x, y, scale < 1 ? own * scale : own + 1, 12, color, 0);
            x += (own + gap) * scale;
        }
    }

    /// <summary>The mark of what the player hasn't used yet.</summary>
    void DrawNew(Graphics g, int x, int y)
    {
        if (LanguageAddVersion()) DrawWord(g, "NEW", x, y - 1, 24, 10, Graphics.GetColorOfRGB(255, 247, 79), Graphics.GetColorOfRGB(139, 62, 0), LeftMiddle);
        else g.DrawImage(apdat_.resCom2_.img[Pictures.Common2.WordNew], x, y);
    }

    void DrawLv(Graphics g, int x, int y)
    {
        if (LanguageAddVersion()) DrawWord(g, "Lv", x, y, 17, 12, Graphics.GetColorOfRGB(255, 225, 56), Graphics.GetColorOfRGB(123, 42, 18));
        else g.DrawImage(apdat_.resCom2_.img[AppData.RESCOM2_IMG_LV], x, y);
    }

    /// <summary>A balloon whose picture holds a word, in Japanese and English.</summary>
    /// <param name="x">Of its tail.</param>
    static void DrawWordBalloon(Graphics g, Image? balloon, string word, int x, int y, int color)
    {
        const int rim = 1, tail = 4;
        if (balloon == null) return;
        x -= balloon.Width / 2;
        g.DrawImage(balloon, x, y);
        if (LanguageAddVersion()) DrawWord(g, word, x + rim, y + rim, balloon.Width - 2 * rim, balloon.Height - tail - 2 * rim, color);
    }

    /// <summary>Registers the touch areas of a scroll bar that others draw.</summary>
    /// <param name="selectValueType">Kind of the value that moves along with the scrolling.</param>
    public static void DrawScroll(Graphics g, int x, int y, int w, int h, int num, int showMax, int expand, int selectValueType)
    {
        int height = h + expand - 6;
        GameView.AddTouch(g, GameView.ID_VSCROLLBAR, x + 4, y + 1, 2, height, GameView.VALUE_SCROLL, TouchOption.Create([num, showMax, selectValueType]));
        GameView.AddTouch(g, GameView.ID_SCROLLBG, x + 4, y + 1, 2, height);
    }

    /// <summary>A store's level, beside its name.</summary>
    void DrawStars(Graphics g, int level, int y)
    {
        const int left = 146, step = 13;
        for (int i = 0; i < PlayerData.DEPART_LV_MAX; i++)
        {
            if (i < level) DrawStar(g, left + 5 + step * i, y + 6, frame_);
            else g.DrawImage(apdat_.resCom2_.img[Pictures.Common2.Stars], left + step * i, y, 11, 0, 11, 12);
        }
    }

    /// <summary>Widths of a band of light at both ends of its way and in the middle, how often it is drawn, and how strongly.</summary>
    static readonly (int Start, int Middle, int Times, int Opacity)[] glint_ = [(1, 4, 1, 128), (1, 2, 5, 255)];

    /// <summary>A star of the store's level, over which light runs now and then.</summary>
    void DrawStar(Graphics g, int x, int y, int frame)
    {
        const int period = 66, delay = 2;
        apdat_.resCom2_.DrawSeb(g, x, y, Sheets.Common2.RankStar, 0);
        if (apdat_.resCom2_.seb[Sheets.Common2.RankStar] is not { } star || star.GetSprite(0, 2) is not { } third) return;
        int height = third[Seb.SP_H];    // before the next call: both may use one array
        if (star.GetSprite(0, 0) is not { } part) return;
        int width = part[Seb.SP_W], half = width / 2, column = frame % period - delay;
        foreach (var (start, middle, times, opacity) in glint_)
        {
            int band = column < half ? Graph.Easing(start, middle, half, Math.Max(0, column), 0) : Graph.Easing(middle, start, half, Math.Min(half, column - half), 0);
            int from = Math.Max(0, column - band / 2), shown = Math.Min(width, column - band / 2 + band) - from;
            if (shown <= 0) continue;
            g.PushRenderMode(Graphics.OP_ADD, opacity, 255);
            for (int i = 0; i < times; i++)
                g.DrawImage(apdat_.resCom2_.img[part[Seb.SP_TEX_ID]], x + part[Seb.SP_TRANS_X] + from, y + part[Seb.SP_TRANS_Y],
                    part[Seb.SP_U] + from, part[Seb.SP_V], shown, height);
            g.PopRenderMode();
        }
    }
}
