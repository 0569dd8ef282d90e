using System.Globalization;

namespace form;

// Events, the newspaper and the manual.
public partial class SubForm
{
    const int EVENT_HAPPY = 0, EVENT_UNHAPPY = 1, EVENT_SPECIAL = 2;

    const int NEWS_LINES = 6;

    /// <summary>How far the two of the picture stand above the ground, by half the frames.</summary>
    static readonly int[]
        EVENT_HAPPY_ANIME_OY = [13, 11, 10, 9, 7, 6, 5, 4, 3, 2, 1, 0, 0, 0, 0, 0, 1, 1, 2, 3, 3, 2, 2, 1, 1, 0, 0],
        EVENT_SAD_ANIME_OY = [0, 0, 1, 1, 2, 2, 3, 4, 4, 5, 5, 6, 6, 7, 7, 6, 5, 4, 3, 2, 1, 1, 1, 2, 3];

    /// <summary>What an event tells, one item after the other: its kind, and its text.</summary>
    int[] eventIds_ = [];
    internal string[] eventTexts_ = [];

    /// <summary>The newspaper's headline.</summary>
    public string name_ = "";

    static void AddReadingPages()
    {
        pages_[TYPE_EVENT] = Card(page => page.UpdateEvent(), (page, g) => page.DrawEvent(g), page => page.Init_miniC(), page => new(page.eventIds_[0] == EVENT_HAPPY ? Joy : Sorrow, 60, true, Back: false)) with { Keys = (AppData.SOFT_NONE, AppData.SOFT_MODORU) };
        pages_[TYPE_NEWS] = new(page => page.UpdateNews(), (page, g) => page.DrawNews(g));
        pages_[TYPE_MANUAL] = new(page => page.UpdateManual(), (page, g) => page.DrawManual(g), page => page.ShowManualPage());
    }

    /// <param name="eventText">Items between tabs, each a kind and a text with "&amp;" between them.</param>
    /// <param name="arg">What their marks stand for. It may hold any letter, so it is filled in last.</param>
    public static SubForm MakeEvent(string eventText, string? arg)
    {
        var items = Array.ConvertAll(eventText.Split('\t'), item => item.Split('&', 2));
        return new(TYPE_EVENT)
        {
            eventIds_ = Array.ConvertAll(items, item => int.Parse(item[0], CultureInfo.InvariantCulture)),
            eventTexts_ = Array.ConvertAll(items, item => InPhrases(Filled(item[1], arg), 14, 3, arg)),
        };
    }

    public static SubForm MakeNews(int newsId, string? arg)
    {
        var apdat = AppData.GetInstance();
        var (title, text) = NewsInCode(newsId, arg) ?? (apdat.newsTitles_[newsId], Filled(apdat.newsTexts_[newsId], arg));
        var layout = Typed(new(autoScale: false, localizeFontEnable: true), 159, 106, TH() ? 8 : 6);
        layout.SetText(text);
        layout.Flush();
        int lines = (layout.GetHeight() + layout.GetLineSpace()) / layout.GetLineStep();
        return new(TYPE_NEWS) { name_ = title, text_ = text, textLay_ = layout, pagesNum_ = Math.Max(1, (lines + NEWS_LINES - 1) / NEWS_LINES) };
    }

    /// <summary>Articles in which money appears.</summary>
    static (string Title, string Text)? NewsInCode(int id, string? arg) => id switch
    {
        8 => (LT("月間売上<0>", YEN("万", 500)), Filled(LT("　編集部の集計によると、<0>がなんと月間<1>の売上を達成したことが判明しました。さっそく編集部で電話取材を試みたところ「え、そうなんですか。初めて知りましたけどすごいですね」とパートのおばさんも喜んでいました。売上の伸びに応じて新しいお店の導入も進むと嬉しいですね。おめでとう。"), arg)),
        9 => (LT("月間売上<0>", YEN("万", 5000)), Filled(LT("　なんと、<0>が月間<1>の売上を達成したことがわかりました。集計をしていた編集部内でも驚きの声があがり、百貨店業界でも話題騒然となっております。売上の秘密を探ろうと編集部員が変装してお店に潜入したところ、「綺麗な店内と、鮮やかな店の並び。充実した買い物ができました」と編集長の許可を得ずにたくさんのおみやげを買ってきました。はたして次号が発行できるか心配な情勢でもあります。"), arg)),
        17 => (LT("<0>のお買い物", YEN("万", 100)), Filled(LT("　このほど、<0>の<1>で大量の買物をしていくお客さんが出現。なんでも<2>を超える買物をしていったとのこと。レジを担当した店員も｢まさか、うちの店であんなにも買っていってくれるとは…｣とコメント。<0>は地域にしっかりと根付いてきた証拠ともとれる新たな足跡を残したようです。"), $"{arg}\t{YEN("万円", 100)}")),
        _ => null,
    };

    void UpdateEvent()
    {
        if (eventIds_[0] == EVENT_HAPPY) Update_miniC();
        if (!UpdateCard()) CloseOnBack();
        else if (page_ == eventTexts_.Length - 1) Pop();
        else page_++;
    }

    void DrawEvent(Graphics g)
    {
        bool happy = eventIds_[0] == EVENT_HAPPY;
        DrawEventWindow(g, eventIds_[0] == EVENT_SPECIAL ? null : happy ? apdat_.resCom2_.img[Pictures.Common2.Hall] : apdat_.resEvent_.img[Pictures.Event.Gloom]);
        if (happy) Draw_miniC(g);
        else if (eventIds_[0] == EVENT_UNHAPPY) Draw_miniC_sad(g);
        PushUnrolled(g, 147, 48);
        TextLayout.Draw(g, eventTexts_[page_], 33, 147, 174, 49, TalkColor, 4, Graphics.ANCHOR_CENTER);
        g.PopClip();
        DrawCardMark(g);
        if (eventIds_[0] == EVENT_SPECIAL) return;
        var (sheet, picture) = happy ? (Sheets.Event.Happy, Pictures.Event.Happy) : (Sheets.Event.Sad, Pictures.Event.Sad);
        int[] heights = happy ? EVENT_HAPPY_ANIME_OY : EVENT_SAD_ANIME_OY;
        int y = 140 + heights[Math.Min(frame_ / 2, heights.Length - 1)];
        g.PushClip(0, 61, DesignSize, 79);
        for (int i = 0; i < 2; i++) apdat_.DrawSeb(g, 98 + 44 * i, y, apdat_.resEvent_.seb[sheet], apdat_.resEvent_.img[picture], i);
        g.PopClip();
    }

    void UpdateNews()
    {
        frame_++;
        TurnPages(pagesNum_);
        if (!Confirmed) CloseOnBack();
        else if (page_ == pagesNum_ - 1) Pop();
        else page_++;
    }

    static void DrawMasthead(Graphics g)
    {
        const int letters = 17;
        g.PushFont(letters);
        TextLayout.Draw(g, "別冊まちかど通信", 40, 49, 160, letters, SC_WINDOW_BLACK, 0, TopCenter);
        g.PopFont();
    }

    void DrawNews(Graphics g)
    {
        apdat_.DrawWindow(g, 194, 186, 0, Title("まちかど通信", pagesNum_));
        GameView.AddTouch(GameView.ID_DLGCMD);
        g.DrawImage(apdat_.resCom2_.img[Pictures.Common2.Masthead], 35, 46);
        if (LanguageAddVersion()) DrawMasthead(g);
        TextLayout.Draw(g, name_, 35, 69, 170, 13, SC_WINDOW_BLUE, 0, Graphics.ANCHOR_CENTER);
        if (pagesNum_ > 1) DrawPageArrows(g, 37);
        apdat_.DrawBox(g, 31, 82, 210, 209);
        textLay_.Draw(g, 41, 96, page_ * NEWS_LINES * textLay_.GetLineStep());
    }
}
