using System.Globalization;

namespace form;

// Events, the newspaper and the manual.
public partial class SubForm
{
    const int EVENT_HAPPY = 0, EVENT_UNHAPPY = 1, EVENT_SPECIAL = 2;
    const int NewsLines = 6, NewsLinesOfLongLanguages = 7;

    /// <summary>What an event tells, one item after the other: its kind, and its text.</summary>
    int[] eventIds_ = [];
    internal string[] eventTexts_ = [];

    /// <summary>The newspaper's headline.</summary>
    public string name_ = "";

    static void AddReadingPages()
    {
    }

    /// <param name="eventText">Items between tabs, each a kind and a text with "&amp;" between them.</param>
    /// <param name="arg">What their marks stand for. It may hold any letter, so it is filled in last.</param>
    public static SubForm MakeEvent(string eventText, string? arg)
    {
        var items = Array.ConvertAll(eventText.Split('\t'), item => item.Split('&', 2));
        return new(TYPE_EVENT)
        {
            eventIds_ = Array.ConvertAll(items, item => int.Parse(item[0], CultureInfo.InvariantCulture)),
            eventTexts_ = Array.ConvertAll(items, item => Filled(item[1], arg)),
        };
    }

    public static SubForm MakeNews(int newsId, string? arg)
    {
        var apdat = AppData.GetInstance();
        var (title, text) = NewsInCode(newsId, arg) ?? (apdat.newsTitles_[newsId], Filled(apdat.newsTexts_[newsId], arg));
        var layout = new TextLayout(autoScale: false, localizeFontEnable: true);
        layout.SetSize(159, 106);
        layout.SetColor(TalkColor);
        layout.SetLineSpace(TH() ? 8 : 6);
        layout.SetText(text);
        layout.Flush();
        int lines = (layout.GetHeight() + layout.GetLineSpace()) / layout.GetLineStep(), linesPerPage = LanguageAddVersion() ? NewsLinesOfLongLanguages : NewsLines;
        return new(TYPE_NEWS) { name_ = title, text_ = text, textLay_ = layout, pagesNum_ = (lines + linesPerPage - 1) / linesPerPage };
    }

    /// <summary>Articles in which money appears.</summary>
    static (string Title, string Text)? NewsInCode(int id, string? arg) => id switch
    {
        8 => (LT("月間売上<0>", YEN("万", 500)), Filled(LT("　編集部の集計によると、<0>がなんと月間<1>の売上を達成したことが判明しました。さっそく編集部で電話取材を試みたところ「え、そうなんですか。初めて知りましたけどすごいですね」とパートのおばさんも喜んでいました。売上の伸びに応じて新しいお店の導入も進むと嬉しいですね。おめでとう。"), arg)),
        9 => (LT("月間売上<0>", YEN("万", 5000)), Filled(LT("　なんと、<0>が月間<1>の売上を達成したことがわかりました。集計をしていた編集部内でも驚きの声があがり、百貨店業界でも話題騒然となっております。売上の秘密を探ろうと編集部員が変装してお店に潜入したところ、「綺麗な店内と、鮮やかな店の並び。充実した買い物ができました」と編集長の許可を得ずにたくさんのおみやげを買ってきました。はたして次号が発行できるか心配な情勢でもあります。"), arg)),
        17 => (LT("<0>のお買い物", YEN("万", 100)), Filled(LT("　このほど、<0>の<1>で大量の買物をしていくお客さんが出現。なんでも<2>を超える買物をしていったとのこと。レジを担当した店員も｢まさか、うちの店であんなにも買っていってくれるとは…｣とコメント。<0>は地域にしっかりと根付いてきた証拠ともとれる新たな足跡を残したようです。"), $"{arg}\t{YEN("万円", 100)}")),
        _ => null,
    };
}
