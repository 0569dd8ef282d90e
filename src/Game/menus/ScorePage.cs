namespace form;

/// <summary>The final score after fifteen years: five achievements are counted one after the other. Then the game goes on.</summary>
sealed class ScorePage() : Page(right: AppData.SOFT_NONE)
{
    const int RecordTalk = 2, ScoreTalk = 3, ScoreAgainTalk = 4;
    const int
        CLEARPOINT_MODE_INIT = 0, CLEARPOINT_MODE_NAME = 1, CLEARPOINT_MODE_CPOINT = 2, CLEARPOINT_MODE_SCORE = 3,
        CLEARPOINT_MODE_HIGHSCORE = 4, CLEARPOINT_MODE_NEXT = 5, CLEARPOINT_MODE_RESULT = 6, CLEARPOINT_MODE_END = 7;

    /// <summary>Updates that each of the modes takes, and those until its words appear.</summary>
    static readonly int[] CLEARPOINT_ANIMETIME = [75, 75, 45, 45, 65, 45, 65, 9999];
    const int C_WAIT = 15;

    static readonly (string Name, string Value)[] achievements_ =
        [("最終資金額は…", ""), ("常連人数は…", "<0>人"), ("総来客数は…", "<0>人"), ("総ﾊｰﾄ取得数は…", "<0>個"), ("店舗の発見数は…", "<0>種")];

    int clearPoint_mode, clearPoint_cnt, clearPoint_index;
    long clearPoint_score, clearPoint_highScore;

    public override void Init()
    {
        clearPoint_highScore = apdat_.GetHighScore();
        p_data.SetClearPoint();
    }

    public override void Update()
    {
        frame_++;
        if (!ModeIsOver)
        {
            clearPoint_cnt++;
            if (ModeIsOver && clearPoint_mode == CLEARPOINT_MODE_SCORE) clearPoint_score += p_data.clear_point[clearPoint_index][1];
        }
        if (!ModeIsOver) return;
        switch (clearPoint_mode)
        {
            case CLEARPOINT_MODE_INIT when Confirmed || BackKey: Begin(CLEARPOINT_MODE_NAME); break;
            case CLEARPOINT_MODE_NAME: Begin(CLEARPOINT_MODE_CPOINT); break;
            case CLEARPOINT_MODE_CPOINT: Begin(CLEARPOINT_MODE_SCORE); break;
            case CLEARPOINT_MODE_SCORE when Confirmed || BackKey:
                bool isLast = ++clearPoint_index == achievements_.Length;
                Begin(!isLast ? CLEARPOINT_MODE_NEXT : IsBestScore ? CLEARPOINT_MODE_HIGHSCORE : CLEARPOINT_MODE_RESULT);
                break;
            case CLEARPOINT_MODE_HIGHSCORE: Begin(CLEARPOINT_MODE_RESULT); break;
            case CLEARPOINT_MODE_NEXT: Begin(CLEARPOINT_MODE_NAME); break;
            case CLEARPOINT_MODE_RESULT:
                Begin(CLEARPOINT_MODE_END);
                BookScore();
                break;
        }

        void Begin(int mode) => (clearPoint_mode, clearPoint_cnt) = (mode, 0);
    }

    public override bool Settle()
    {
        p_data.PutOffEnding();
        return true;
    }

    public override void Draw(Graphics g)
    {
        var res = apdat_.resCom2_;
        DrawWindow(g, 222, 155, "ｸﾘｱﾎﾟｲﾝﾄ発表", 17, 81, 224, 177);
        g.DrawImage(res.img[Pictures.Common2.Hall], 30, 93);
        bool best = clearPoint_mode == CLEARPOINT_MODE_HIGHSCORE;
        if (!best)    // nobody speaks then
        {
            apdat_.DrawBox2(g, 21, 85, 218, 137);
            res.seb[Sheets.Common2.CornersTail]?.DrawFrame(g, 176, 134, res.img, 4, -1);
        }
        int cheer = 3 + frame_ % 6 / 3;
        apdat_.DrawCommonSheet(g, 190, 169, Sheets.Common2.Secretary, Pictures.Common2.Secretary, best ? cheer : 0);
        apdat_.DrawCommonSheet(g, 51, 169, Sheets.Common2.Presenter, Pictures.Common2.Presenter, best ? cheer : 1);
        if (best) DrawNewRecord(g);
        DrawClearPointWords(g);
        bool waits = clearPoint_mode is CLEARPOINT_MODE_INIT or CLEARPOINT_MODE_SCORE or CLEARPOINT_MODE_RESULT;
        if (waits && ModeIsOver && frame_ % 40 > 20) apdat_.DrawCommonSheet(g, 213, 167, AppData.RESCOM2_SEB_ARROW01, AppData.RESCOM2_IMG_ARROW01, 0);
        DrawScoreLine(g, "現在ﾎﾟｲﾝﾄ:", clearPoint_score, 66, SC_WINDOW_BLACK);
        bool complete = clearPoint_index == achievements_.Length;
        DrawScoreLine(g, "ﾊｲｽｺｱ  :", complete ? Math.Max(clearPoint_highScore, clearPoint_score) : clearPoint_highScore, 180, SC_WINDOW_BLUE);
        GameView.AddTouch(GameView.ID_DLGCMD);
    }

    bool ModeIsOver => clearPoint_cnt >= CLEARPOINT_ANIMETIME[clearPoint_mode];

    bool IsBestScore => clearPoint_score > clearPoint_highScore;

    void BookScore()
    {
        Pop();
        Talk(IsBestScore ? RecordTalk : ScoreTalk, Comma(clearPoint_score));
        Talk(ScoreAgainTalk);
        if (IsBestScore)
        {
            apdat_.SetHighScore(clearPoint_score);
            apdat_.sysSave_.strs[AppData.SYSSAVES_HIGHSCORE_NAME] = apdat_.save_.strs[AppData.SAVES_NAME];
        }
        if (!TrySave(() => apdat_.SaveGame(true))) Push("セーブに失敗しました");
    }

    void DrawNewRecord(Graphics g)
    {
        g.DrawImage(apdat_.resEvent_.img[Pictures.Event.WordRecord], 56, 132);
        if (LanguageAddVersion()) DrawWord(g, "ハイスコア更新!!", 58, 133, 64, 16, Graphics.GetColorOfRGB(255, 243, 176));
    }

    static void DrawScoreLine(Graphics g, string caption, long score, int y, int color)
    {
        TextLayout.Draw(g, caption, 17, y, 76, 12, color, 0, TopRight);
        g.DrawString(Language.GetLanguageCode() == "en-US" ? $"{Comma(score)} pts" : LT("<0>点", Comma(score)), 213, y, TopRight, color);
    }

    void DrawClearPointWords(Graphics g)
    {
        if (clearPoint_cnt < C_WAIT) return;
        bool second = clearPoint_cnt >= (CLEARPOINT_ANIMETIME[clearPoint_mode] + C_WAIT) / 2;
        switch (clearPoint_mode)
        {
            case CLEARPOINT_MODE_INIT: Lines("それではさっそく", "ｸﾘｱﾎﾟｲﾝﾄの計算に入ります。"); break;
            case CLEARPOINT_MODE_NAME: Lines(achievements_[clearPoint_index].Name, AchievementText()); break;
            case CLEARPOINT_MODE_CPOINT: DrawCentered(g, "ｸﾘｱﾎﾟｲﾝﾄに…", 105); break;
            case CLEARPOINT_MODE_SCORE: DrawAddedPoints(g); break;
            case CLEARPOINT_MODE_NEXT: DrawCentered(g, "つづきまして…", 105); break;
            case CLEARPOINT_MODE_RESULT: Lines("ｸﾘｱﾎﾟｲﾝﾄの計算は", "以上となります。"); break;
        }

        void Lines(string above, string below)
        {
            DrawCentered(g, above, 93);
            if (second) DrawCentered(g, below, 115);
        }
    }

    string AchievementText()
    {
        long value = p_data.clear_point[clearPoint_index][0];
        if (clearPoint_index == 0) return YEN("万円", value);
        return Language.GetLanguageCode() == "en-US" ? Comma(value) : LT(achievements_[clearPoint_index].Value, Comma(value));
    }

    void DrawAddedPoints(Graphics g)
    {
        string points = Comma(p_data.clear_point[clearPoint_index][1]), added = LT("点追加!!");
        DrawCentered(g, achievements_[clearPoint_index].Name, 93);    // what they are for, until the player goes on
        DrawPieces(g, 115, (points, 0, SC_WINDOW_BLUE), (added, 0, SC_WINDOW_BLACK));
    }
}
