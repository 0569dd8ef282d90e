namespace form;

// Clerks: each looks after four floors.
public partial class SubForm
{
    const int ClerksTalk = 62, NoSuchFloorsTalk = 68, NoClerkTalk = 71, ApplicantsTalk = 75;
    const int Bands = 4, FirstHiringTalk = 26, FirstDismissalTalk = 36, CommonTalks = 5, NoTalkOfHisOwn = -1;

    static readonly string[] bandNames_ = ["9F ⇔ 12F", "5F ⇔  8F", "1F ⇔  4F", "B1F ⇔ B3F"];

    readonly List<Clerk> clerk_v = [];

    /// <summary>The first band that stands, and how many do. There is always the one of the ground floor.</summary>
    int firstBand_, bandCount_;

    static void AddClerkPages()
    {
        pages_[TYPE_CLERK_MANAGER] = new(page => page.UpdateBands(), (page, g) => page.DrawBands(g), page => page.InitBands());
        pages_[TYPE_CLERK_SELECT_INFO] = new(page => page.UpdateHiring(), (page, g) => page.DrawHiring(g), page => page.InitHiring());
        pages_[TYPE_CLERK_INFO] = new(page => page.UpdateClerk(), (page, g) => page.DrawClerk(g, "解雇する"));
        pages_[TYPE_CLERK_INFO_DEPART] = new(page => page.UpdateClerk(), (page, g) => page.DrawClerk(g, "追跡する"));
    }

    void InitBands()
    {
        firstBand_ = PlayerData.now_FNum > 8 ? 0 : PlayerData.now_FNum > 4 ? 1 : 2;
        bandCount_ = (PlayerData.now_BFNum > 0 ? Bands : Bands - 1) - firstBand_;
        TalkOnce(ref p_data.flg_eventAct, PlayerData.EVENT_ACT_INIT_CLERK, ClerksTalk);
        p_data.flg_newMark &= ~PlayerData.NEWMARK_CHANGECLERK;
    }

    void UpdateBands()
    {
        select_ = (select_ + UpDown + Bands) % Bands;
        if (Confirmed)
        {
            int band = firstBand_ + select_;
            if (select_ >= bandCount_)
            {
                p_data.flg_eventAct |= PlayerData.EVENT_ACT_SELECT_NONCLERK;
                Push(MakeTalkForm(NoSuchFloorsTalk, null));
            }
            else if (ClerkOf(band) is { } employed)
            {
                clerk = employed;
                Push(new SubForm(TYPE_CLERK_INFO, band));
            }
            else Push(new SubForm(TYPE_CLERK_SELECT_INFO, band));
        }
        else if (apdat_.IsPushSoftLabel(AppData.SOFT_MODORU))
        {
            Pop();
            if (p_data.clerk_id.All(id => id == PlayerData.CLERK_ID_NONE)) TalkOnce(ref p_data.flg_eventAct, PlayerData.EVENT_ACT_NOCLERK, NoClerkTalk);
        }
    }

    Clerk? ClerkOf(int band) => p_data.clerk_id[band] == PlayerData.CLERK_ID_NONE ? null : apdat_.clerk[p_data.clerk_id[band]];

    void DrawBands(Graphics g)
    {
        const int rowHeight = 24;
        int line = Graphics.GetColorOfRGB(215, 205, 227);
        apdat_.DrawWindow(g, 222, 181, 0, "ﾌﾛｱﾏﾈｰｼﾞｬｰ設定");
        apdat_.DrawBox(g, 17, 67, 224, 174);
        g.DrawString("担当", 35, 52, TopLeft, SC_WINDOW_BLACK);
        g.DrawString("店員名", 134, 52, TopLeft, SC_WINDOW_BLACK);
        for (int row = 0; row < Bands; row++)
        {
            int y = 73 + rowHeight * row, band = firstBand_ + row;
            g.DrawRect(22, y, 197, 22, line);
            g.FillRect(89, y, 1, 22, line);
            g.FillRect(23, y + 1, 66, 21, Graphics.GetColorOfRGB(239, 232, 248));
            if (row == select_) g.FillRect(94, y + 4, 122, 15, SC_WINDOW_SELECT);
            if (row >= bandCount_) continue;
            g.DrawString(bandNames_[band], 56, y + 6, TopCenter, SC_WINDOW_BLUE);
            var employed = ClerkOf(band);
            g.DrawString(employed?.name_ ?? "設定なし", 155, y + 6, TopCenter, employed == null && (Jp() || row != select_) ? SC_WINDOW_GRAY : SC_WINDOW_BLACK);
            GameView.AddTouch(g, GameView.ID_SLIST, 92, y + 3, 126, 17, Tv(GameView.VALUE_SELECT, row), TouchOption.Create(TouchOption.FLAG_MARKER).Margin(0, 0, 6, 6));
        }
        apdat_.resCom2_.seb[Sheets.Common2.HandLeft]?.Draw(g, 220, 84 + rowHeight * select_, apdat_.resCom2_.img, -1);
        if (select_ < bandCount_ && ClerkOf(firstBand_ + select_) is { } shown) DrawClerkLine(g, shown);
    }

    static void DrawClerkLine(Graphics g, Clerk shown)
    {
        Figure("気配り", 22, Comma(shown.tender_), 74);
        Figure("察知力", 81, Comma(shown.sharp_), 133);
        Figure("月給 ", 140, YEN("万", shown.salary_), 219);
        TextLayout.Draw(g, shown.explain_, 20, 193, 200, 13, SC_WINDOW_BLACK, 0, Graphics.ANCHOR_CENTER);

        void Figure(string name, int x, string value, int right)
        {
            int width = g.StringWidth(value);
            TextLayout.Draw(g, name, x, 177, right - width - 2 - x, 13, SC_WINDOW_BLUE, 0);
            g.DrawString(value, right, 177, TopRight, SC_WINDOW_BLACK);
        }
    }

    void InitHiring()
    {
        clerk_v.Clear();
        clerk_v.AddRange(apdat_.clerk.Where(candidate =>
            (p_data.clerk_find[candidate.id_] || candidate.Comes(p_data.depart_lv)) && !p_data.clerk_id.Contains(candidate.id_)));
        if (clerk_v.Count == 0)
        {
            Pop();
            Push("雇える店員がいません。");
            return;
        }
        p_data.flg_eventAct |= PlayerData.EVENT_ACT_INIT_CLERK_SELECT;
        Push(MakeTalkForm(ApplicantsTalk, JInteger.ToString(clerk_v.Count)));
    }

    void UpdateHiring()
    {
        frame_++;
        if (clerk_v.Count == 0) return;
        select_ = (select_ + Sideways + clerk_v.Count) % clerk_v.Count;
        if (Confirmed) Hire(clerk_v[select_]);
        else CloseOnBack();
    }

    void Hire(Clerk hired)
    {
        if (Money < hired.contract_)
        {
            Push("お金が足りません");
            return;
        }
        p_data.Spend(hired.contract_, PlayerData.REPORT_CLERK);
        HumanManager.GetInstance().SetClerkData(value1_, hired);
        Pop();
        Push(LT("<0>さんを<br>雇用しました!", hired.name_));
        LetSpeak(hired, hired.talkId_employ_, FirstHiringTalk);
    }

    /// <summary>Clerks with nothing of their own to say use common words.</summary>
    void LetSpeak(Clerk speaker, int talk, int firstCommon)
    {
        var words = MakeTalkForm(talk != NoTalkOfHisOwn ? talk : firstCommon + GameUtil.Random(CommonTalks), null);
        if (talk == NoTalkOfHisOwn) words.humanCharaIndex_ = speaker.id_ + FirstClerk;
        Push(words);
    }

    void DrawHiring(Graphics g)
    {
        if (clerk_v.Count == 0) return;
        DrawClerkCard(g, clerk_v[select_], $"{LT("店員情報")} {select_ + 1}/{clerk_v.Count}", "雇用する");
        DrawPageArrows(g, 52);
    }

    void DrawClerk(Graphics g, string command) => DrawClerkCard(g, clerk!, "店員情報", command);

    void UpdateClerk()
    {
        frame_++;
        if (!Confirmed) CloseOnBack();
        else if (type_ == TYPE_CLERK_INFO) Dismiss(value1_);
        else
        {
            camera_.SetScopeMode(human_id);
            Pop();
        }
    }

    void Dismiss(int band)
    {
        var dismissed = ClerkOf(band)!;
        p_data.clerk_id[band] = PlayerData.CLERK_ID_NONE;
        var people = HumanManager.GetInstance();
        people.TakeAway(people.human_k[band]);
        Pop();
        LetSpeak(dismissed, dismissed.talkId_sack_, FirstDismissalTalk);
    }

    void DrawClerkCard(Graphics g, Clerk shown, string title, string command)
    {
        apdat_.DrawWindow(g, 222, 150, 0, title);
        apdat_.DrawBox(g, 17, 91, 224, 171);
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
