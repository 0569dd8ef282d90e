namespace form;

// Small drawings and texts that many pages use.
abstract partial class Page
{
    /// <summary>Words on the badges of plans, and how far below their upper edge.</summary>
    static readonly (string Word, int Middle)[] badgeWords_ = [("", 0), ("地上 ", 17), ("地下 ", 6), ("左右", 17), ("対策", 17), ("対策", 17)];

    /// <summary>The badge of a plan: 1 floors, 2 a basement, 3 more width, 4 and 5 help against rain and slumps.</summary>
    protected void DrawIconProject(Graphics g, int x, int y, int value)
    {
        apdat_.DrawCommonSheet(g, x, y, Sheets.Common2.ProjectBadges, Pictures.Common2.ProjectBadges, value);
        if (!LanguageAddVersion() || value >= badgeWords_.Length) return;
        var (word, middle) = badgeWords_[value];
        DrawWord(g, word, x, y + middle - 6, 25, 12, Graphics.GetColorOfRGB(223, 219, 202), Graphics.GetColorOfRGB(78, 71, 34));
    }

    /// <summary>The standard window in the middle of the page, and the edges of a box in it.</summary>
    protected void DrawWindow(Graphics g, int width, int height, string title, int left, int top, int right, int bottom)
    {
        apdat_.DrawWindow(g, width, height, 0, title);
        apdat_.DrawBox(g, left, top, right, bottom);
    }

    protected void DrawCentered(Graphics g, string text, int y, int color = SC_WINDOW_BLACK, string? format = null)
    {
        const int margin = 13;
        g.SetColor(color);
        TextLayout.Draw(format == null ? null : LF(format), g, text, margin, y, PageSize - 2 * margin, 12, color, 0, TopCenter);
    }

    /// <summary>A person of the customer table, from the front.</summary>
    protected void DrawPerson(Graphics g, Customer person, int x, int y, int frame, int sheet = Sheets.Human.WalkLeft) =>
        apdat_.DrawSeb(g, x, y, apdat_.resHuman_.seb[sheet], apdat_.resHuman_.img[person.imgId_], frame);

    /// <summary>A talk that is held once in a game.</summary>
    protected void TalkOnce(ref int flags, int bit, int talk, string? arg = null)
    {
        if (AppData.FirstTime(ref flags, bit)) Talk(talk, arg);
    }

    string title_ = "";
    int titlePage_ = -1;

    /// <summary>A window's title with the page's number.</summary>
    protected string Title(string text, int pages)
    {
        if (titlePage_ != page_) (titlePage_, title_) = (page_, $"{LT(text)} {page_ + 1}/{pages}");
        return title_;
    }

    /// <summary>Pieces of one line in their own colours, in the middle of the page. Too long a line gets smaller letters.</summary>
    protected static void DrawPieces(Graphics g, int y, params ReadOnlySpan<(string Text, int Gap, int Color)> pieces)
    {
        const int room = 200;
        int width = 0;
        foreach (var (text, gap, _) in pieces) width += g.StringWidth(text) + gap;
        if (pieces.Length > 0) width -= pieces[^1].Gap;    // nothing follows
        float scale = Math.Min(1, (float)room / width), x = (PageSize - Math.Min(width, room)) / 2;
        foreach (var (text, gap, color) in pieces)
        {
            int own = g.StringWidth(text);
            TextLayout.Draw(g, text, x, y, scale < 1 ? own * scale : own + 1, 12, color, 0);
            x += (own + gap) * scale;
        }
    }

    /// <summary>The camera goes with whom the card shows.</summary>
    protected void FollowPerson()
    {
        camera_.SetScopeMode(form_.human_id);
        PlayerData.Notice(LT("クリックするまでお供します"));
    }

    /// <summary>The mark of what the player hasn't used yet.</summary>
    protected void DrawNew(Graphics g, int x, int y)
    {
        if (LanguageAddVersion()) DrawWord(g, "NEW", x, y - 1, 24, 10, Graphics.GetColorOfRGB(255, 247, 79), Graphics.GetColorOfRGB(139, 62, 0), LeftMiddle);
        else g.DrawImage(apdat_.resCom2_.img[Pictures.Common2.WordNew], x, y);
    }

    protected void DrawLv(Graphics g, int x, int y)
    {
        if (LanguageAddVersion()) DrawWord(g, "Lv", x, y, 17, 12, Graphics.GetColorOfRGB(255, 225, 56), Graphics.GetColorOfRGB(123, 42, 18));
        else g.DrawImage(apdat_.resCom2_.img[AppData.RESCOM2_IMG_LV], x, y);
    }

    /// <summary>A store's level, beside its name.</summary>
    protected void DrawStars(Graphics g, int level, int y)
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

    /// <summary>Updates until the words of a menu appear.</summary>
    protected const int MenuOpen = 3;

    protected string StoreName => apdat_.save_.strs[AppData.SAVES_NAME];

    /// <summary>A full disk is told to the player, and the game goes on.</summary>
    internal static bool TrySave(Action save)
    {
        try
        {
            save();
            return true;
        }
        catch (Exception e)
        {
            Log.Info("save", e);
            return false;
        }
    }

    protected static readonly string[] shareAreas_ = ["住宅街", "ｵﾌｨｽ街", "公園"];

    /// <summary>A district's name, and how many percent of its people shop in a store.</summary>
    protected void DrawShare(Graphics g, int area, int share, int nameX, int gaugeX, int y)
    {
        const int percentFrame = 10, numberX = 99;
        var res = apdat_.resCom2_;
        TextLayout.Draw(g, shareAreas_[area], nameX, y, gaugeX - nameX - 3, 12, SC_WINDOW_BLACK, 0);
        g.DrawImage(res.img[Pictures.Common2.ShareGauge], gaugeX, y + 1, 0, 0, 77, 9);
        g.DrawImage(res.img[Pictures.Common2.ShareGauge], gaugeX + 1, y + 2, 1, 9, GameUtil.RateConvert(share, 0, 100, 0, 75, true), 7);
        apdat_.DrawNumImage(g, AppData.RESCOM2_SEB_NUMBER02, share, gaugeX + numberX, y + 2, 0, Graphics.ANCHOR_RIGHT);
        res.seb[AppData.RESCOM2_SEB_NUMBER02]?.DrawFrame(g, gaugeX + numberX, y + 2, res.img, percentFrame, -1);
    }

    const int TalkSpeed = 3000;
    protected const int TalkColor = unchecked((int)0xFF252336);
    protected static readonly int ManualColor = Graphics.GetColorOfRGB(30, 30, 30);

    /// <summary>For texts of several lines that are read; none begins with a full stop or a comma.</summary>
    internal static TextLayout Typed(TextLayout layout, int width, int height, int lineSpace)
    {
        layout.SetSize(width, height);
        layout.SetSpeed(TalkSpeed);
        layout.SetColor(TalkColor);
        layout.SetLineSpace(lineSpace);
        layout.SetTextFormat(true);
        layout.SetKeepWhole(true);
        return layout;
    }

    /// <summary>Other languages break between words by themselves.</summary>
    /// <param name="names">What was filled in, cut at tabs.</param>
    internal static string InPhrases(string text, int width, int lines, string? names = null) =>
        Jp() ? Phrases.Break(text, width, lines, names == null ? null : string.Join('\t', names.Split('\t').Select(name => LT(name)))) : text;

    internal static string Filled(string text, string? arg) => arg == null ? text : Replace(text, arg);
}
