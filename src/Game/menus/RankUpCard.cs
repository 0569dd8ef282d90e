namespace form;

sealed class RankUpCard() : CardPage(Triumph, saleRankUp_animeTime[^1])
{
    /// <summary>Frames of a word, the stamp, and the end.</summary>
    static readonly int[] saleRankUp_animeTime = [70, 80, 95];

    protected override void Close()
    {
        Pop();
        p_data.BeginLevel();
    }

    public override void Draw(Graphics g)
    {
        DrawEventWindow(g, apdat_.resEvent_.img[Pictures.Event.RankUp], 62);
        if (LanguageAddVersion()) DrawWord(g, "デパートランク", 84, 67, 72, 11, Graphics.GetColorOfRGB(243, 253, 184));
        DrawCentered(g, LT("<0>は", StoreName), 155);
        DrawCentered(g, LT("<0>つ星にランクアップ!", p_data.depart_lv), 175);
        for (int star = 0; star < p_data.depart_lv; star++) DrawFallingStar(g, star, frame_ - 5 * star);
        apdat_.DrawSeb(g, 87, 103, apdat_.resEvent_.seb[Sheets.Event.Stamp], apdat_.resEvent_.img[Pictures.Event.Stamp], frame_ < saleRankUp_animeTime[1] ? 0 : 1);
        if (frame_ >= saleRankUp_animeTime[0]) DrawRankUpCon(g, 72, 89);
        bool cheers = frame_ >= End, waves = cheers && (frame_ + 5) % 16 >= 8;
        apdat_.DrawCommonSheet(g, waves ? 140 : 141, 131, Sheets.Common2.Presenter, Pictures.Common2.Presenter, waves ? 7 : 0);
        apdat_.DrawCommonSheet(g, 170, 134, Sheets.Common2.Secretary, AppData.RESCOM2_IMG_CHARA_HISHO, cheers ? frame_ % 6 / 3 + 3 : 0);
        DrawCardMark(g);
    }

    void DrawRankUpCon(Graphics g, int x, int y) =>
        DrawWordBalloon(g, apdat_.resEvent_.img[Pictures.Event.WordBravo], "おめでとう!!", x + 26, y, balloonInk_);

    void DrawFallingStar(Graphics g, int star, int time)
    {
        const int fall = 45, gleam = 58, gleamEnd = 60;
        ReadOnlySpan<int> turns = [0, 0, 2, 2, 3, 3, 4, 4, 4, 4, 3, 3, 2, 2, 0, 0];
        if (time < 0) return;
        int frame = time is >= gleam and <= gleamEnd ? 5 : time < fall ? turns[time % turns.Length] : 0;
        apdat_.DrawCommonSheet(g, 94 + 13 * star, GameUtil.RateConvert(time, 0, fall, 64, 82, true), Sheets.Common2.RankStar, Pictures.Common2.Stars, frame);
    }
}
