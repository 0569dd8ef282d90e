using System.Globalization;

namespace form;

/// <summary>Somebody speaks, one page after the other, and may go on with another talk.</summary>
/// <param name="arg">What the talk's marks stand for, cut at tabs. It is kept for the next talk.</param>
sealed class TalkPage(string? arg) : Page(right: AppData.SOFT_NONE)
{
    const int NoTalk = -1;

    /// <summary>The talk after this one, or −1.</summary>
    int nextIndex_ = NoTalk;
    string[] textAry_ = [];
    int textIdx_;
    readonly TextLayout textLay_ = Typed(new TextLayout(), 172, 60, lineSpace: 4);

    public override void Update()
    {
        textLay_.Frame();
        if (!Confirmed && !BackKey) return;
        if (!textLay_.IsEnd()) textLay_.Flush();
        else if (++textIdx_ < textAry_.Length) textLay_.SetText(textAry_[textIdx_]);
        else if (nextIndex_ != NoTalk) ReadTalk(AppData.talks_[nextIndex_]);    // the first speaker goes on
        else Pop();
    }

    public override void Draw(Graphics g)
    {
        DrawWindow(g, 202, 122, "会話ウィンドウ", 27, 82, 214, 159);
        g.DrawImage(apdat_.resCom2_.img[Pictures.Common2.Speaker], 174, 157);
        textLay_.Draw(g, 37, 90);
        DrawSpeaker(g);
        GameView.AddTouch(GameView.ID_DLGCMD);
    }

    /// <summary>Starts a talk: its speaker, the next talk and its pages stand between tabs. Answers the speaker.</summary>
    internal int ReadTalk(string talk)
    {
        var fields = Filled(talk, arg).Split('\t');
        nextIndex_ = int.Parse(fields[1], CultureInfo.InvariantCulture);
        ShowTalk(fields[2..]);
        return int.Parse(fields[0], CultureInfo.InvariantCulture);
    }

    internal void ShowTalk(string[] pages)
    {
        (textAry_, textIdx_) = (Array.ConvertAll(pages, page => InPhrases(page, 14, 4, arg)), 0);
        textLay_.SetText(textAry_[0]);
    }

    /// <summary>Talks in which money appears, and those around them.</summary>
    internal static string? TalkInCode(int id)
    {
        switch (id)
        {
            case SubForm.NominationTalk: return Talk(SubForm.SpeakerSecretary, "今年もっとも売上が高かった店舗は…", "年間売上は<0>で、<1>がｴﾝﾄﾘｰされました。", " さっそく見に行きましょう。");
            case SubForm.QuibbetTalk:
                return Talk(Customer.ID_QUIBBET, "どうも、こんにちわ。", "しばらく旅をしていましたが、この町がすっかり気に入ってしまいました…",
                    ShowsDollars ? "先ほど宝くじで$6,000,000ほど当たったので、これからは買い物を楽しもうと思います。"
                        : "先ほど宝くじで6億円ほど当たったので、これからは買い物を楽しもうと思います。",
                    "よろしくね。");
            case SubForm.RankTalk: return Talk(SubForm.SpeakerSecretary, "全国ランクは<0>位でした。<br>あわせて賞金<1>をいただきました。", "来年もランク上位を目指して頑張りましょう。");
            case SubForm.FirstRankTalk:
                return Talk(SubForm.SpeakerSecretary, "全国ランクは<0>位でした。<br>あわせて賞金<1>をいただきました。",
                    "全国ランクは売上だけではなくて、評判や品質も審査の対象になるようです。", "来年もランク上位を目指して頑張りましょう。");
            case SubForm.MoveTalk: return Talk(SubForm.SpeakerSecretary, "配置替えでは、店舗を空きスペースにそのまま移動することができます。", "階段などは移動ができないのでお気を付け下さい。");
            default: return null;
        }
    }

    static string Talk(int speaker, params string[] pages) => $"{speaker}\t{NoTalk}\t{string.Join('\t', pages.Select(page => LT(page)))}";

    void DrawSpeaker(Graphics g)
    {
        const int nameX = 84, longNameX = 54, beforeFace = 172;
        var images = apdat_.resCom2_.img;
        (Image? image, int width, int height, int y, string name, bool isLong) = form_.humanCharaIndex_ switch
        {
            SubForm.SpeakerMerchant => (images[AppData.RESCOM2_IMG_CHARA_VODEZAR], 16, 20, 159, Customer.VODEZAR_NAME, !Jp()),
            SubForm.SpeakerTickets => (BillingForm.OwnerPicture, 16, 20, 159, LT("チケットショップ"), true),
            SubForm.SpeakerSecretary => (images[AppData.RESCOM2_IMG_CHARA_HISHO], 16, 20, 159, Customer.HISHO_NAME, false),
            >= SubForm.FirstClerk and var speaker => (images[apdat_.clerk[speaker - SubForm.FirstClerk].imgId_], 14, 18, 161, apdat_.clerk[speaker - SubForm.FirstClerk].name_, !Jp()),
            var speaker => (apdat_.resHuman_.img[apdat_.customer[speaker].imgId_], 14, 20, 159, apdat_.customer[speaker].name_, false),
        };
        g.DrawImage(image, 181, y, 0, 0, width, height);
        int x = isLong ? longNameX : nameX;
        TextLayout.Draw(g, name, x, 164, beforeFace - x, 13, SC_WINDOW_BLACK, 0);
    }
}
