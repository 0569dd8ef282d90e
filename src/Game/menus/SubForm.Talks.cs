using System.Globalization;

namespace form;

// Talks: somebody speaks, one page after the other, and may go on with another talk.
public partial class SubForm
{
    const int SpeakerTickets = system.billing.MyBilling.SHOP_OWNER, SpeakerMerchant = -2, SpeakerSecretary = -1, FirstClerk = 1000, NoTalk = -1;
    internal const int NominationTalk = 91;
    const int TalkSpeed = 3000, TalkColor = unchecked((int)0xFF252336);

    /// <summary>Who speaks: a customer; from 1000 on a clerk; −1 the store's secretary, −2 the trading company, −3 the ticket shop.</summary>
    public int humanCharaIndex_;

    /// <summary>The talk after this one, or −1.</summary>
    int nextIndex_ = NoTalk;
    string[] textAry_ = [];
    int textIdx_;
    TextLayout textLay_ = null!;

    /// <summary>Kept for the next talk.</summary>
    string? talkArg_;

    /// <param name="arg">What the talk's marks stand for, cut at tabs.</param>
    public static SubForm MakeTalkForm(int talkId, string? arg)
    {
        var page = new SubForm { talkArg_ = arg, textLay_ = MakeTalkLayout() };
        page.humanCharaIndex_ = page.ReadTalk(TalkInCode(talkId) ?? AppData.talks_[talkId]);
        return page;
    }

    public static SubForm MakeTalkForm(int characterIndex, string text, string? arg)
    {
        var page = new SubForm { talkArg_ = arg, textLay_ = MakeTalkLayout(), humanCharaIndex_ = characterIndex };
        page.ShowTalk([.. Filled(text, arg).Split('\t').Select(part => LT(part))]);
        return page;
    }

    static TextLayout MakeTalkLayout() => Typed(new TextLayout(), 172, 60, lineSpace: 4);

    /// <summary>For texts of several lines that are read; none begins with a full stop or a comma.</summary>
    static TextLayout Typed(TextLayout layout, int width, int height, int lineSpace)
    {
        layout.SetSize(width, height);
        layout.SetSpeed(TalkSpeed);
        layout.SetColor(TalkColor);
        layout.SetLineSpace(lineSpace);
        layout.SetTextFormat(true);
        return layout;
    }

    /// <summary>Other languages break between words by themselves.</summary>
    static string InPhrases(string text, int width, int lines, string? names = null) => Jp() ? Phrases.Break(text, width, lines, names) : text;

    static string Filled(string text, string? arg) => arg == null ? text : Replace(text, arg);

    /// <summary>Starts a talk: its speaker, the next talk and its pages stand between tabs. Answers the speaker.</summary>
    int ReadTalk(string talk)
    {
        var fields = Filled(talk, talkArg_).Split('\t');
        nextIndex_ = int.Parse(fields[1], CultureInfo.InvariantCulture);
        ShowTalk(fields[2..]);
        return int.Parse(fields[0], CultureInfo.InvariantCulture);
    }

    void ShowTalk(string[] pages)
    {
        (textAry_, textIdx_) = (Array.ConvertAll(pages, page => InPhrases(page, 14, 4, talkArg_)), 0);
        textLay_.SetText(textAry_[0]);
    }

    /// <summary>Talks in which money appears, and those around them.</summary>
    static string? TalkInCode(int id)
    {
        const int guest = 84;
        switch (id)
        {
            case NominationTalk: return Talk(SpeakerSecretary, "今年もっとも売上が高かった店舗は…", "年間売上は<0>で、<1>がｴﾝﾄﾘｰされました。", " さっそく見に行きましょう。");
            case QuibbetTalk:
                return Talk(guest, "どうも、こんにちわ。", "しばらく旅をしていましたが、この町がすっかり気に入ってしまいました…",
                    ShowsDollars ? "先ほど宝くじで$6,000,000ほど当たったので、これからは買い物を楽しもうと思います。"
                        : "先ほど宝くじで6億円ほど当たったので、これからは買い物を楽しもうと思います。",
                    "よろしくね。");
            case RankTalk: return Talk(SpeakerSecretary, "全国ランクは<0>位でした。<br>あわせて賞金<1>をいただきました。", "来年もランク上位を目指して頑張りましょう。");
            case FirstRankTalk:
                return Talk(SpeakerSecretary, "全国ランクは<0>位でした。<br>あわせて賞金<1>をいただきました。",
                    "全国ランクは売上だけではなくて、評判や品質も審査の対象になるようです。", "来年もランク上位を目指して頑張りましょう。");
            case MoveTalk: return Talk(SpeakerSecretary, "配置替えでは、店舗を空きスペースにそのまま移動することができます。", "階段などは移動ができないのでお気を付け下さい。");
            default: return null;
        }
    }

    static string Talk(int speaker, params string[] pages) => $"{speaker}\t{NoTalk}\t{string.Join('\t', pages.Select(page => LT(page)))}";

    void UpdateTalk()
    {
        textLay_.Frame();
        if (!Confirmed && !BackKey) return;
        if (!textLay_.IsEnd()) textLay_.Flush();
        else if (++textIdx_ < textAry_.Length) textLay_.SetText(textAry_[textIdx_]);
        else if (nextIndex_ != NoTalk) ReadTalk(AppData.talks_[nextIndex_]);    // the first speaker goes on
        else Pop();
    }

    void DrawTalk(Graphics g)
    {
        apdat_.DrawWindow(g, 202, 122, 0, "会話ウィンドウ");
        apdat_.DrawBox(g, 27, 82, 214, 159);
        g.DrawImage(apdat_.resCom2_.img[Pictures.Common2.Speaker], 174, 157);
        textLay_.Draw(g, 37, 90);
        DrawSpeaker(g);
        GameView.AddTouch(GameView.ID_DLGCMD);
    }

    void DrawSpeaker(Graphics g)
    {
        const int nameX = 84, longNameX = 54;
        var images = apdat_.resCom2_.img;
        (Image? image, int width, int height, int y, string name, bool isLong) = humanCharaIndex_ switch
        {
            SpeakerMerchant => (images[AppData.RESCOM2_IMG_CHARA_VODEZAR], 16, 20, 159, Customer.VODEZAR_NAME, !Jp()),
            SpeakerTickets => (BillingForm.OwnerPicture, 16, 20, 159, LT("チケットショップ"), true),
            SpeakerSecretary => (images[AppData.RESCOM2_IMG_CHARA_HISHO], 16, 20, 159, Customer.HISHO_NAME, false),
            >= FirstClerk and var speaker => (images[apdat_.clerk[speaker - FirstClerk].imgId_], 14, 18, 161, apdat_.clerk[speaker - FirstClerk].name_, !Jp()),
            var speaker => (apdat_.resHuman_.img[apdat_.customer[speaker].imgId_], 14, 20, 159, apdat_.customer[speaker].name_, false),
        };
        g.DrawImage(image, 181, y, 0, 0, width, height);
        g.DrawString(name, isLong ? longNameX : nameX, 164, Graphics.ANCHOR_LEFT, SC_WINDOW_BLACK);
    }
}
