namespace form;

/// <summary>An article of the newspaper.</summary>
sealed class NewsPage : Page
{
    const int NEWS_LINES = 6;

    readonly string name_;
    readonly TextLayout textLay_ = Typed(new(autoScale: false, localizeFontEnable: true), 159, 106, TH() ? 8 : 6);

    internal NewsPage(int newsId, string? arg)
    {
        var apdat = AppData.GetInstance();
        (name_, string text) = NewsInCode(newsId, arg) ?? (apdat.newsTitles_[newsId], Filled(apdat.newsTexts_[newsId], arg));
        textLay_.SetText(text);
        textLay_.Flush();
    }

    internal int Pages => Math.Max(1, ((textLay_.GetHeight() + textLay_.GetLineSpace()) / textLay_.GetLineStep() + NEWS_LINES - 1) / NEWS_LINES);

    public override void Update()
    {
        frame_++;
        TurnPages(pagesNum_);
        if (!Confirmed) CloseOnBack();
        else if (page_ == pagesNum_ - 1) Pop();
        else page_++;
    }

    public override void Draw(Graphics g)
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

    /// <summary>Articles in which money appears.</summary>
    static (string Title, string Text)? NewsInCode(int id, string? arg) => id switch
    {
        8 => (LT("月間売上<0>", YEN("万", 500)), Filled(LT("　編集部の集計によると、<0>がなんと月間<1>の売上を達成したことが判明しました。さっそく編集部で電話取材を試みたところ「え、そうなんですか。初めて知りましたけどすごいですね」とパートのおばさんも喜んでいました。売上の伸びに応じて新しいお店の導入も進むと嬉しいですね。おめでとう。"), arg)),
        9 => (LT("月間売上<0>", YEN("万", 5000)), Filled(LT("　なんと、<0>が月間<1>の売上を達成したことがわかりました。集計をしていた編集部内でも驚きの声があがり、百貨店業界でも話題騒然となっております。売上の秘密を探ろうと編集部員が変装してお店に潜入したところ、「綺麗な店内と、鮮やかな店の並び。充実した買い物ができました」と編集長の許可を得ずにたくさんのおみやげを買ってきました。はたして次号が発行できるか心配な情勢でもあります。"), arg)),
        17 => (LT("<0>のお買い物", YEN("万", 100)), Filled(LT("　このほど、<0>の<1>で大量の買物をしていくお客さんが出現。なんでも<2>を超える買物をしていったとのこと。レジを担当した店員も｢まさか、うちの店であんなにも買っていってくれるとは…｣とコメント。<0>は地域にしっかりと根付いてきた証拠ともとれる新たな足跡を残したようです。"), $"{arg}\t{YEN("万円", 100)}")),
        _ => null,
    };

    static void DrawMasthead(Graphics g)
    {
        const int letters = 17;
        g.PushFont(letters);
        TextLayout.Draw(g, "別冊まちかど通信", 40, 49, 160, letters, SC_WINDOW_BLACK, 0, TopCenter);
        g.PopFont();
    }
}
