namespace form;

/// <summary>The dictionary of special floors: three shops each that help each other on one floor.</summary>
sealed class FloorBook : Page
{
    const int DictionaryTalk = 87;

    readonly List<SpFloor> spFloor_v = [];

    /// <summary>It shows nothing but the plan that was just bought.</summary>
    bool IsBoughtPlan => type_ == SubForm.TYPE_SPFLOOR_DICTIONARY_TBUY;

    public override void Init()
    {
        spFloor_v.Clear();
        spFloor_v.AddRange(apdat_.spFloor.Where(floor => p_data.spFloor_numFind[floor.id_]));
        SpFloor.SetDepartSpFloorBuild();
        p_data.flg_newMark &= ~PlayerData.NEWMARK_SPFLOOR;
        if (IsBoughtPlan) page_ = Math.Max(0, spFloor_v.FindIndex(floor => floor.id_ == value1_));
        else TalkOnce(ref p_data.flg_eventAct2, PlayerData.EVENT_ACT2_INIT_SPFLOOR_D, DictionaryTalk);
    }

    public override void Update()
    {
        frame_++;
        if (!IsBoughtPlan && spFloor_v.Count > 0) TurnPages(spFloor_v.Count);
        CloseOnSelectOrBack();
    }

    public override void Draw(Graphics g)
    {
        const string title = "専門フロア辞典";
        DrawWindow(g, 222, 170, IsBoughtPlan || spFloor_v.Count == 0 ? title : Title(title, spFloor_v.Count), 17, 74, 224, 184);
        if (spFloor_v.Count == 0) return;
        var floor = spFloor_v[page_];
        bool canBuild = p_data.spFloor_numBuild[floor.id_];
        TextLayout.Draw(g, floor.name_, 26, 59, 104, 13, SC_WINDOW_BLACK, 0);
        TextLayout.Draw(g, canBuild ? "建設可能" : "建設不可", 136, 59, 85, 13, canBuild ? SC_WINDOW_BLUE : SC_WINDOW_RED, 0);
        for (int i = 0; i < floor.spFloorId.Length; i++) DrawFloorShop(g, apdat_.chipModels_K_[floor.spFloorId[i]], 54 + 66 * i);
        DrawFloorBonuses(g, floor);
        DrawCentered(g, "三軒を隣どうしに（順番は自由）", 169);
        if (IsBoughtPlan)
        {
            DrawCentered(g, "お買い上げありがとうございます。", 188);
            GameView.AddTouch(GameView.ID_DLGCMD);
            return;
        }
        DrawPageArrows(g, 42);
        bool exists = p_data.spFloor_numExist[floor.id_];
        DrawCentered(g, exists ? "店内に存在します" : "店内に存在しません", 188, exists ? SC_WINDOW_BLUE : SC_WINDOW_RED);
    }

    /// <summary>In the dark as long as the player doesn't have it.</summary>
    void DrawFloorShop(Graphics g, ChipModel model, int center)
    {
        const int top = 109, shadow = 135;
        bool known = p_data.chipModel_find[model.id_];
        int left = center - IconWidth / 2, width = Math.Min(model.size_yoko_ * Cell, IconWidth), x = center - width / 2;
        TextLayout.Draw(g, model.name_, left, 85, IconWidth, 22, known ? SC_WINDOW_BLUE : SC_WINDOW_GRAY, 0, CenterMiddle);
        DrawModelIcon(g, model, left, top);
        if (known) DrawIconTenantMath(g, x - 2, 137, model.size_yoko_);
        else
        {
            g.PushRenderMode(Graphics.OP_ADD, 255, shadow);
            g.FillRect(x, top, width, IconHeight, Graphics.BLACK);
            g.PopRenderMode();
        }
    }

    static void DrawFloorBonuses(Graphics g, SpFloor floor)
    {
        int x = 45, width = Jp() ? 55 : 66;    // other languages have longer words
        foreach (var (name, gain) in Gains(floor.quality_, floor.topic_, floor.income_))
        {
            g.DrawString(name, x, 153, TopLeft, SC_WINDOW_BLUE);
            g.DrawString(gain, x + width, 153, TopRight, SC_WINDOW_BLACK);
            x += 91;
        }
    }
}
