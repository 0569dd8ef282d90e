namespace form;

/// <summary>Clerks: each looks after four floors.</summary>
abstract class ClerksPage : Page
{
    const int CommonTalks = 5, NoTalkOfHisOwn = -1;

    protected Clerk? ClerkOf(int band) => p_data.clerk_id[band] == PlayerData.CLERK_ID_NONE ? null : apdat_.clerk[p_data.clerk_id[band]];

    /// <summary>Clerks with nothing of their own to say use common words.</summary>
    protected void LetSpeak(Clerk speaker, int talk, int firstCommon)
    {
        var words = SubForm.MakeTalkForm(talk != NoTalkOfHisOwn ? talk : firstCommon + GameUtil.Random(CommonTalks), null);
        if (talk == NoTalkOfHisOwn) words.humanCharaIndex_ = speaker.id_ + SubForm.FirstClerk;
        Push(words);
    }

    protected void DrawClerkCard(Graphics g, Clerk shown, string title, string command)
    {
        DrawWindow(g, 222, 150, title, 17, 91, 224, 171);
        g.DrawImage(apdat_.resCom2_.img[shown.imgId_], 46, 67, 0, 21, 14, 21);
        g.DrawString(LT("<0>さん", shown.name_), 84, 73, TopLeft, SC_WINDOW_BLACK);

        string quality = $"{LT("<0>系店舗", LT(TenantData.KIND_NAME[shown.bonus_tenantKind_]))}  {LT("品質")} ", rise = LT("<0>ｱｯﾌﾟ", shown.bonus_param_);
        DrawPieces(g, 98, (quality, 0, SC_WINDOW_BLUE), (rise, 0, SC_WINDOW_BLACK));

        Figure("気配り", 26, 117);
        Figure("察知力", 130, 117);
        Figure("契約金", 26, 134);
        Figure("月給", 130, 134);
        apdat_.DrawNumImage(g, AppData.RESCOM2_SEB_NUMBER00, shown.tender_, 96, 118, 0, Graphics.ANCHOR_RIGHT);
        apdat_.DrawNumImage(g, AppData.RESCOM2_SEB_NUMBER00, shown.sharp_, 199, 118, 0, Graphics.ANCHOR_RIGHT);
        g.DrawString(YEN("万", shown.contract_), 112, 134, TopRight, SC_WINDOW_BLACK);
        g.DrawString(YEN("万", shown.salary_), 215, 134, TopRight, SC_WINDOW_BLACK);
        g.FillRect(19, 148, 203, 1, Graphics.GetColorOfRGB(197, 227, 245));
        TextLayout.Draw(g, shown.explain_, 21, 153, 198, 13, SC_WINDOW_BLACK, 0, Graphics.ANCHOR_CENTER);
        // The number of the command is that of the candidate: a click on it keeps him.
        DrawCommand(g, command, 120, 177, select_);

        void Figure(string name, int left, int y) => TextLayout.Draw(g, name, left, y, 50, 13, SC_WINDOW_BLUE, 0);
    }
}
