namespace form;

/// <summary>The town: a street with the store and three districts. The player invests in one of them at a time.</summary>
sealed class TownPage() : Page(stays: true)
{
    const int TownTalk = 54, AlreadyBuiltTalk = 47, BuildersBusyTalk = 46, InvestedTalk = 48;
    const int AREA_NUM = 4, AREA_BLOCKS = 4, AREA_CAMERA_MOVE_TIME = 12, StreetLeft = 14, StreetWidth = 212, StreetTile = 80, Pixel = 10000;
    const int Browsing = 0, Choosing = 1;

    /// <summary>Where the camera stands for each district, and the middle of each plot, in 1/10000 pixels.</summary>
    static readonly int[] AREA_CX = [1200000, 3120000, 5040000, 6960000];
    static readonly int[] AREAAPART_CX = [.. Enumerable.Range(1, PlayerData.NUM_AREABLOCK).Select(plot => 480000 * plot + plot switch { 5 => 120000, 6 => 240000, _ => 0 })];

    /// <summary>Labels that name a neighbour, by district.</summary>
    static readonly int[] areaLabels_ = [0, 3, 1, 2];

    static readonly string[] areaName_ = ["住宅街へ", "オフィス街へ", "公園へ", "自店舗へ"];

    /// <summary>The district shown last: the map opens there again.</summary>
    static int AREA_CAMERA_GOAL_INDEX = 1;

    /// <summary>Of the street's camera: place, speed and its change in 1/10000 pixels, and updates until it stands.</summary>
    int AREA_CAMERA_PX, AREA_CAMERA_VX, AREA_CAMERA_AX, AREA_CAMERA_CNT;

    /// <summary>Whom the next investment in a district brings.</summary>
    readonly List<Customer> nextCustomer_v = [];

    public override void Init()
    {
        CountTown();
        AREA_CAMERA_PX = AREA_CX[page_ = AREA_CAMERA_GOAL_INDEX];
        TalkOnce(ref p_data.flg_eventAct, PlayerData.EVENT_ACT_INIT_BUSINESS, TownTalk);
        SetNextComeCustoemr(page_);
        p_data.flg_newMark &= ~PlayerData.NEWMARK_APARTAREA;
    }

    public override void Update()
    {
        frame_++;
        if (TakeAnswer() == Yes)
        {
            Invest(ShownArea, ShownArea.Project!);
            return;
        }
        if (value1_ == Choosing && UpDown != 0) select_ = 1 - select_;
        else if (value1_ == Browsing && AREA_CAMERA_CNT == 0) page_ = Math.Clamp(page_ + Sideways, 0, AREA_NUM - 1);
        FollowPage();
        if (Confirmed)
        {
            if (value1_ == Choosing) Execute(ShownArea);
            else if (AREA_CAMERA_CNT == 0) value1_ = Choosing;
        }
        else if (apdat_.IsPushSoftLabel(AppData.SOFT_MODORU))
        {
            if (value1_ == Choosing) value1_ = Browsing;
            else Pop();
        }
    }

    public override void Draw(Graphics g)
    {
        DrawWindow(g, 234, 189, $"{LT("周辺地域")} {page_ + 1}/{AREA_NUM}", 11, 65, 230, 211);
        DrawStreet(g);
        DrawAreaHeader(g, ShownArea);
        if (value1_ == Browsing) g.DrawImage(apdat_.resCom2_.img[AppData.RESCOM2_IMG_FINGER_D], 117, 75 + 7 * (frame_ % 12) / 6);
        if (AREA_CAMERA_CNT > 0) return;
        if (value1_ == Browsing) GameView.AddTouch(GameView.ID_DLGCMD);
        DrawNeighbours(g);
        DrawCountermeasures(g, ShownArea);
        if (value1_ == Choosing) DrawTownCommands(g);
        apdat_.DrawBox2(g, 22, 151, 219, 188);
        apdat_.resCom2_.seb[AppData.RESCOM2_SEB_WNDCORNER2]?.DrawFrame(g, 177, 185, apdat_.resCom2_.img, 4, -1);
        DrawPlan(g, ShownArea);
    }

    void DrawAreaName(Graphics g, int x, int y, int district)
    {
        const int width = 58, height = 12;
        int label = areaLabels_[district];
        apdat_.DrawCommonSheet(g, x, y, Sheets.Common2.StreetLabels, Pictures.Common2.StreetLabels, label);
        if (LanguageAddVersion()) DrawWord(g, areaName_[label], x + 1, y - height / 2, width - 2, height, Graphics.WHITE);
    }

    internal static void CountTown()
    {
        foreach (var area in AppData.GetInstance().apart_area) area.SetNumCustomer();
    }

    /// <summary>It slows down evenly, and stands after twelve updates.</summary>
    void Regist_areaCamera()
    {
        int distance = AREA_CX[page_] - AREA_CAMERA_PX;
        AREA_CAMERA_CNT = AREA_CAMERA_MOVE_TIME;
        AREA_CAMERA_VX = (int)GameUtil.SetVStop(distance, AREA_CAMERA_MOVE_TIME);
        AREA_CAMERA_AX = (int)GameUtil.SetAStop(distance, AREA_CAMERA_MOVE_TIME);
    }

    void Update_areaCamera()
    {
        if (AREA_CAMERA_CNT == 0) return;
        AREA_CAMERA_PX += AREA_CAMERA_VX + AREA_CAMERA_AX;
        AREA_CAMERA_VX += AREA_CAMERA_AX;
        if (--AREA_CAMERA_CNT == 0) AREA_CAMERA_VX = AREA_CAMERA_AX = 0;
    }

    ApartArea ShownArea => apdat_.apart_area[page_];

    /// <summary>The camera goes along the street to the area that is shown.</summary>
    void FollowPage()
    {
        if (page_ != AREA_CAMERA_GOAL_INDEX)
        {
            SetNextComeCustoemr(page_);
            Regist_areaCamera();
            AREA_CAMERA_GOAL_INDEX = page_;
        }
        Update_areaCamera();
    }

    /// <summary>The command that the cursor stands on: invest, or see who lives there, or the rival.</summary>
    void Execute(ApartArea area)
    {
        if (select_ == 0) AskToInvest(area);
        else if (page_ != ApartArea.AREA_ID_DEPART) Open(SubForm.TYPE_CUSTOMER_APART_LIST, page_);
        else if (Rival.GetInstance().ChExistNow()) Open(SubForm.TYPE_AREA_RIVAL_INFO);
    }

    void AskToInvest(ApartArea area)
    {
        var busy = Array.Find(apdat_.apart_area, other => other.task_state == ApartArea.TASK_STATE_ACTING);
        if (area.task_state is ApartArea.TASK_STATE_CLEAR or ApartArea.TASK_STATE_INIT || area.Project is not { } project) Push("新しい開発計画はありません。");
        else if (busy == area) Talk(AlreadyBuiltTalk, project.name_);
        else if (busy != null) Talk(BuildersBusyTalk, $"{busy.name_}\t{busy.Project!.name_}");
        else if (Money < project.cost_) Push("資金が足りません");
        else Ask(LT("<0>の開発を行います<br>費用 <1>", $"{project.name_}\t{YEN("万円", project.cost_)}"));
    }

    void Invest(ApartArea area, ApartProject2 project)
    {
        area.Begin();
        Pop();
        Talk(InvestedTalk, project.name_);
        PlayerData.Notice(LT("<0>の開発をｽﾀｰﾄしました。", project.name_), 15);
    }

    int StreetX(int position) => (position - AREA_CAMERA_PX + AREA_CX[0]) / Pixel;

    void DrawStreet(Graphics g)
    {
        const int right = StreetLeft + StreetWidth, ground = 127;
        g.PushClip(StreetLeft, 70, StreetWidth, 80);
        int x = StreetX(AREAAPART_CX[0] - 1060000);
        while (x + StreetTile <= StreetLeft) x += StreetTile;
        for (; x < right; x += StreetTile) g.DrawImage(apdat_.resArea_.img[Pictures.Area.Street], x, 70);
        for (int plot = 0; plot < AREAAPART_CX.Length; plot++)
        {
            var area = apdat_.apart_area[plot / AREA_BLOCKS];
            int block = plot % AREA_BLOCKS;
            bool building = area.task_state == ApartArea.TASK_STATE_ACTING && area.Project is { event_id_: ApartArea.EVENT_ID_BUILD } project && project.block_id_ == block;
            if ((building ? Pictures.Area.Site : HouseOn(area.apart_img_id[block])) is not { } house || apdat_.resArea_.img[house] is not { } image) continue;
            int left = StreetX(AREAAPART_CX[plot]) - image.Width / 2;
            if (left > right || left + image.Width < StreetLeft) continue;
            g.DrawImage(image, left, ground - image.Height);
            if (house == Pictures.Area.ForSale) DrawForSale(g, image, left, ground - image.Height);
        }
        g.PopClip();
    }

    /// <summary>The word on the sign of an empty plot.</summary>
    internal static void DrawForSale(Graphics g, Image sign, int x, int y)
    {
        if (LanguageAddVersion()) DrawWord(g, "SALE", x, y + 1, sign.Width, 11, Graphics.GetColorOfRGB(232, 62, 62));
    }

    /// <summary>The picture on a plot, if something stands there.</summary>
    static int? HouseOn(int plot) => plot switch
    {
        PlayerData.APARTBLOCK_ID_RIVAL => Rival.GetInstance().ChExistNow() ? RivalPage.RivalHouse : null,
        PlayerData.APARTBLOCK_ID_NONE2 => null,
        PlayerData.APARTBLOCK_ID_NONE => Pictures.Area.Plot,
        PlayerData.APARTBLOCK_ID_SALE => Pictures.Area.ForSale,
        PlayerData.APARTBLOCK_ID_DEPART => Pictures.Area.Store20 + p_data.depart_lv / 2,
        _ => plot,
    };

    void DrawAreaHeader(Graphics g, ApartArea area)
    {
        if (area.id_ == ApartArea.AREA_ID_DEPART)
        {
            DrawCentered(g, apdat_.save_.strs[AppData.SAVES_NAME], 49);
            return;
        }
        TextLayout.Draw(g, area.name_, 17, 49, 70, 13, SC_WINDOW_BLACK, 0);
        Count("利用者", area.num_customer, 80, 150);
        Count("常連", area.num_regular, 156, 226);

        void Count(string name, int count, int left, int end)
        {
            const int gap = 4;
            string text = LT("<0>人", count);
            TextLayout.Draw(g, name, left, 49, end - g.StringWidth(text) - gap - left, 13, SC_WINDOW_BLACK, 0, Graphics.ANCHOR_RIGHT);
            g.DrawString(text, end, 49, TopRight, SC_WINDOW_BLUE);
        }
    }

    void DrawNeighbours(Graphics g)
    {
        const int left = 27, right = 161, y = 81;
        if (page_ > 0) DrawAreaName(g, left, y, page_ - 1);
        if (page_ < AREA_NUM - 1) DrawAreaName(g, right, y, page_ + 1);
        if (value1_ != Browsing) return;
        DrawPageArrows(g, y, 12, 15, left: page_ > 0, right: page_ < AREA_NUM - 1);
    }

    /// <summary>One badge from half strength on, two at full.</summary>
    void DrawCountermeasures(Graphics g, ApartArea area)
    {
        Badges(area.step_rain, 15, 4);
        Badges(area.step_business, 49, 5);

        void Badges(int strength, int x, int badge)
        {
            // Of the one behind only the edge shows.
            if (strength > 99) apdat_.DrawCommonSheet(g, x + 3, 123, Sheets.Common2.ProjectBadges, Pictures.Common2.ProjectBadges, badge);
            if (strength > 49) DrawIconProject(g, x, 126, badge);
        }
    }

    void DrawTownCommands(Graphics g)
    {
        GameView.AddTouch(GameView.ID_KEYCLICK, GameView.KEYID_SOFT2, TouchOption.Create(TouchOption.FLAG_MIN_PRIORITY));
        Command(0, "投資する", SC_WINDOW_BLACK);
        if (page_ == ApartArea.AREA_ID_DEPART) Command(1, "ﾗｲﾊﾞﾙ情報", Rival.GetInstance().ChExistNow() ? SC_WINDOW_BLACK : SC_WINDOW_GRAY);
        else Command(1, "住民を見る", SC_WINDOW_BLACK);
        if (formMan_.GetTopForm() == form_) apdat_.resCom2_.seb[Sheets.Common2.HandLeft]?.Draw(g, 218, 111 + 27 * select_, apdat_.resCom2_.img, -1);

        void Command(int index, string text, int color)
        {
            int y = 111 + 27 * index;
            g.FillRect(143, y - 7, 72, 16, Graphics.GetColorOfRGB(228, 246, 253));
            g.DrawRect(142, y - 8, 73, 17, Graphics.GetColorOfRGB(142, 193, 212));
            if (select_ == index) g.FillRect(145, y - 6, 68, 14, SC_WINDOW_SELECT);
            TextLayout.Draw(g, text, 145, y - 6, 68, 14, color, 6, CenterMiddle);
            GameView.AddTouch(g, GameView.ID_DLGCMD, 143, y - 7, 72, 16, Tv(GameView.VALUE_SELECT, index),
                TouchOption.Create(TouchOption.FLAG_MIN_PRIORITY).Margin(10, 10, 5, 5));
        }
    }

    void DrawPlan(Graphics g, ApartArea area)
    {
        var project = area.Project;
        if (project == null || area.task_state is ApartArea.TASK_STATE_CLEAR or ApartArea.TASK_STATE_INIT)
        {
            TextLayout.Draw(g, area.task_lv == area.task_data.Count ? "全ての計画を達成しました。" : "新しい開発計画がないようです。", 26, 164, 188, 13, SC_WINDOW_BLACK, 0, Graphics.ANCHOR_CENTER);
            DrawSecretary(g);
        }
        else if (area.task_state == ApartArea.TASK_STATE_ACTING)
        {
            TextLayout.Draw(g, LT("現在<0>を開発中です。", project.name_), 26, 156, 188, 13, SC_WINDOW_BLACK, 0, Graphics.ANCHOR_CENTER);
            DrawCentered(g, "しばらくお待ちください。", 172);
            DrawSecretary(g);
        }
        else DrawOffer(g, project);
    }

    void DrawSecretary(Graphics g, bool asks = false)
    {
        if (asks) DrawRequester(g, Customer.HISHO_NAME);
        else DrawCentered(g, Customer.HISHO_NAME, 192);
        g.DrawImage(apdat_.resCom2_.img[AppData.RESCOM2_IMG_CHARA_HISHO], 190, 189, 0, 0, 16, 19);
    }

    /// <summary>Until the player turns to the commands, this is the key that opens them.</summary>
    void DrawRequester(Graphics g, string name)
    {
        const int room = 118;    // between the portraits
        string text = value1_ == Browsing ? LT("<0>と相談", name) : name;
        g.PushFont(LettersFor(g, text, room));
        apdat_.DrawCommand(g, text, PageSize / 2, 192, Graphics.ANCHOR_CENTER, value1_ == Browsing, 1, false, form_, loopCounter_);
        g.PopFont();
    }

    /// <summary>What it is, what it costs, who asks for it, and who would come then. A plan says what building will cost.</summary>
    void DrawOffer(Graphics g, ApartProject2 project)
    {
        string comment = project.Model is { } model ? LT(project.comment_, YEN("万円", model.build_cost_)) : project.comment_;
        TextLayout.Draw(g, comment, 26, 156, 188, 13, SC_WINDOW_BLACK, 0, Graphics.ANCHOR_CENTER);
        g.DrawString("費用", 70, 172, TopLeft, SC_WINDOW_BLACK);
        g.DrawString(YEN("万円", project.cost_), 170, 172, TopRight, SC_WINDOW_BLACK);
        if (project.c_id == -1) DrawSecretary(g, asks: true);
        else
        {
            DrawRequester(g, project.name_request_);
            g.DrawImage(apdat_.resHuman_.img[apdat_.customer[project.c_id].imgId_], 190, 185, 0, 0, 14, 23);
        }
        g.PushClip(0, 191, PageSize, 17);
        for (int i = 0; i < nextCustomer_v.Count; i++) g.DrawImage(apdat_.resHuman_.img[nextCustomer_v[i].imgId_], 22 + 14 * i, 191, 0, 23, 14, 17);
        g.PopClip();
    }

    void SetNextComeCustoemr(int area_number)
    {
        var area = apdat_.apart_area[area_number];
        nextCustomer_v.Clear();
        nextCustomer_v.AddRange(apdat_.customer.Where(customer =>
            !p_data.customer_find[customer.id_] && customer.apartArea_id_ == area.id_ && customer.appearApart_taskId_ == area.task_lv));
    }
}
