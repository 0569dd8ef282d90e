using System.Globalization;

namespace form;

// Pages that show words of others, and so need more than a type.
public partial class SubForm
{
    public const string BUTTONSTR_HAI_IIE = "はい\tいいえ";

    /// <summary>Talks in which money appears; <see cref="TalkPage"/> has their words.</summary>
    internal const int NominationTalk = 91, QuibbetTalk = 113, RankTalk = 114, FirstRankTalk = 115, MoveTalk = 126;

    /// <param name="arg">What the talk's marks stand for, cut at tabs.</param>
    public static SubForm MakeTalkForm(int talkId, string? arg)
    {
        var talk = new TalkPage(arg);
        return new(TYPE_TALK, talk) { humanCharaIndex_ = talk.ReadTalk(TalkPage.TalkInCode(talkId) ?? AppData.talks_[talkId]) };
    }

    public static SubForm MakeTalkForm(int characterIndex, string text, string? arg)
    {
        var talk = new TalkPage(arg);
        talk.ShowTalk([.. Page.Filled(text, arg).Split('\t').Select(part => LT(part))]);
        return new(TYPE_TALK, talk) { humanCharaIndex_ = characterIndex };
    }

    /// <param name="buttons">Cut at tabs; without any there is one, "了解". The page's result is the number of the chosen one.</param>
    public static SubForm MakeDialog(string text, string buttons = "", int defaultSelect = 0) =>
        new(TYPE_DIALOG, new DialogPage(text, buttons)) { select_ = defaultSelect };

    /// <summary>Holds the game for a number of updates.</summary>
    public static SubForm MakeWait(int frames) => new(TYPE_WAIT) { wait_ = frames };

    /// <param name="eventText">Items between tabs, each a kind and a text with "&amp;" between them.</param>
    /// <param name="arg">What their marks stand for. It may hold any letter, so it is filled in last.</param>
    public static SubForm MakeEvent(string eventText, string? arg)
    {
        var items = Array.ConvertAll(eventText.Split('\t'), item => item.Split('&', 2));
        return new(TYPE_EVENT, new EventCard(Array.ConvertAll(items, item => int.Parse(item[0], CultureInfo.InvariantCulture)),
            Array.ConvertAll(items, item => Page.InPhrases(Page.Filled(item[1], arg), 14, 3, arg))));
    }

    public static SubForm MakeNews(int newsId, string? arg)
    {
        var news = new NewsPage(newsId, arg);
        return new(TYPE_NEWS, news) { pagesNum_ = news.Pages };
    }
}
