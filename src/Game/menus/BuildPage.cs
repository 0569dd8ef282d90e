using static form.SubForm;

namespace form;

/// <summary>The list of what can be built, with the tools that tear down and move.</summary>
sealed class BuildPage() : Page(AppData.SOFT_INFO)
{
    const int StairsTalk = 51, EquipmentTalk = 52, OnlyOneTalk = 53, DemolishTool = -1, MoveTool = -2, BuildRows = 5, BuildRowHeight = 37,
        Left = 32, Top = 25, Width = 176, Height = 211;

    /// <summary>Where its panel ends.</summary>
    public const int Right = Left + Width, Foot = Top + Height;

    static readonly string[] buildTabs_ = ["設備", "店舗", "特殊"];

    /// <summary>What comes first in its list, in this order.</summary>
    static readonly int[] buildFirst_ = [Tenant.TENANT_ID_ROUTE, Tenant.TENANT_ID_STAIRS1, Tenant.TENANT_ID_ESCALATOR, Tenant.TENANT_ID_ELEVATOR];

    static readonly int PanelLine = Graphics.GetColorOfRGB(80, 168, 251), PanelInnerLine = Graphics.GetColorOfRGB(130, 184, 217),
        TabColor = Graphics.GetColorOfRGB(166, 214, 240), OpenTabColor = Graphics.GetColorOfRGB(228, 116, 250);

    /// <summary>A row of the list: a model, or one of the two tools. Nothing of it changes while the list is open.</summary>
    /// <param name="Id">Number of the model.</param>
    /// <param name="IsNew">Owned, but never built.</param>
    internal sealed record BuildChoice(int Id, ChipModel? Model, string Name, int Price, string PriceText, bool IsNew);

    internal readonly List<BuildChoice>[] buildList_ = [[], [], []];

    const int ARROR_WIDTH = 84, TabFrames = 10;

    /// <summary>Frames left of the flash of a tab that was opened by a touch.</summary>
    int touchBuildTab;

    public override void Init()
    {
        var owned = p_data.getModelOrder_v;
        foreach (int id in buildFirst_.Where(owned.Contains).Concat(owned.Except(buildFirst_)))
        {
            var model = apdat_.chipModels_K_[id];
            buildList_[Math.Max(0, model.category_)].Add(MakeChoice(id, model, model.name_, model.build_cost_));
        }
        // The tools stand behind the first facility.
        buildList_[0].InsertRange(Math.Min(1, buildList_[0].Count),
            [MakeChoice(DemolishTool, null, "撤去", 0), MakeChoice(MoveTool, null, "配置替え", TenantData.TENANTMOVE_COST)]);
    }

    public override void Update()
    {
        formMan_.DrawAllForms();
        var list = buildList_[page_];
        if (frame_ < MenuOpen) _ = UpDown;    // asked all the same: where nobody asks, the wheel goes sideways, and on so
        else
        {
            MoveInList(BuildRows, Math.Max(list.Count, BuildRows) - 1);
            if (Sideways is not 0 and var direction) ChangeBuildTab(page_ + direction);
            else if (Confirmed)
            {
                if (select_ < list.Count) ChooseBuilding(list[select_]);
                return;
            }
        }
        if (apdat_.IsPushSoftLabel(AppData.SOFT_INFO))
        {
            if (select_ < list.Count && list[select_].Model is { type_: Tenant.TYPE_TENANT } shop) Open(TYPE_TENANT_INFO_BUILD, shop.id_);
        }
        else CloseOnBack();
    }

    public override void Draw(Graphics g)
    {
        const int offTabs = -10;
        frame_ = Math.Min(frame_ + 1, MenuOpen);
        DrawBuildPanel(g);
        var list = buildList_[page_];
        for (int row = 0; row < BuildRows; row++)
        {
            int index = scrollValue_ + row;
            // One row below a short list can be touched, too.
            if (index <= list.Count)
                GameView.AddTouch(g, GameView.ID_SLIST, 33, 48 + BuildRowHeight * row, 168, frame_ * BuildRowHeight / MenuOpen,
                    Tv(GameView.VALUE_SELECT, index), TouchOption.Create(TouchOption.FLAG_MARKER));
            if (index < list.Count) DrawBuildRow(g, list[index], BuildRowHeight * row, index == select_);
            else if (index == 0) TextLayout.Draw(g, "いまは何もありません", 36, 60, 162, 12, SC_WINDOW_GRAY, 0, TopCenter);
        }
        apdat_.DrawVerticalScroll2(g, 202, 46, 4, 189, scrollValue_, list.Count - 1, BuildRows);
        for (int tab = 0; tab < buildTabs_.Length; tab++) DrawBuildTab(g, tab);
        DrawBuildArrow(g, ARROR_WIDTH - 45 - loopCounter_ % 20 / 5, 3, GameView.KEYID_LEFT, 20, offTabs);
        DrawBuildArrow(g, ARROR_WIDTH + 114 + loopCounter_ % 20 / 5, 1, GameView.KEYID_RIGHT, offTabs, 20);
        if (list.Count > 0) apdat_.resCom2_.seb[Sheets.Common2.HandRight]?.Draw(g, 103, 58 + BuildRowHeight * (select_ - scrollValue_), apdat_.resCom2_.img, -1);
    }

    static BuildChoice MakeChoice(int id, ChipModel? model, string name, int price) =>
        new(id, model, LT(name), price, PriceFrom(price), model != null && IsNeverBuilt(id));

    /// <summary>A shop is dearer the higher it stands.</summary>
    internal static string PriceFrom(int price) => YEN("万円", price) + (price <= 0 ? "" : Jp() ? "～" : "+");

    /// <summary>What costs nothing can be had in debt, too.</summary>
    bool IsTooDear(BuildChoice choice) => choice.Price > 0 && Money < choice.Price;

    /// <summary>The store's screen takes over, in one of its tools. The price is paid there.</summary>
    void ChooseBuilding(BuildChoice choice)
    {
        if (IsTooDear(choice))
        {
            Push("資金が足りません");
            return;
        }
        var screen = apdat_.frmTest_;
        (camera_.camera_mode, camera_.scope_obj) = (Camera.CAMERA_MODE_TENANTCUSTOMER, null);
        if (choice.Id == DemolishTool) screen.DestructMode();
        else if (choice.Id == MoveTool) screen.TenantMoveMode();
        else screen.BuildMode(choice.Id);
        formMan_.ChangeCurrentForm(screen);
        ExplainTool(choice, screen);
    }

    static void ExplainTool(BuildChoice choice, TestForm screen)
    {
        if (choice.Id == MoveTool) Explain(ref p_data.flg_eventAct2, PlayerData.EVENT_ACT2_CHANGE_T, MoveTalk);
        if (choice.Model is not { } model) return;
        if (model.category_ == ChipModel.CATEGORY_SIGHTSEEING) Explain(ref p_data.flg_eventAct, PlayerData.EVENT_ACT_INIT_BUILDSPECIAL, OnlyOneTalk);
        else if (model.kind_ == TenantData.KIND_EQUIPMENT) Explain(ref p_data.flg_eventAct, PlayerData.EVENT_ACT_INIT_BUILDEQUIP, EquipmentTalk);
        else if (model.IsStep) Explain(ref p_data.flg_eventAct, PlayerData.EVENT_ACT_INIT_BUILDSTEP, StairsTalk);

        void Explain(ref int flags, int bit, int talk)
        {
            if (AppData.FirstTime(ref flags, bit)) screen.Push(MakeTalkForm(talk, null));
        }
    }

    /// <summary>It can be touched beyond the panel, but not over the tabs, the list and its scroll bar.</summary>
    void DrawBuildArrow(Graphics g, int x, int frame, int key, int left, int right) =>
        GameView.AddTouch(g, GameView.ID_ARROW, x, 37, apdat_.resCom2_.seb[AppData.RESCOM2_SEB_ARROW]!, frame, key, TouchOption.Create().Margin(left, right, 20, -8));

    static void DrawBuildPanel(Graphics g)
    {
        g.FillRect(Left, Top, Width, Height, Graphics.GetColorOfRGB(228, 246, 253));
        g.DrawRect(Left, Top, Width - 1, Height - 1, Graphics.GetColorOfRGB(138, 200, 232));
        g.DrawRect(Left + 1, Top + 1, Width - 3, Height - 3, Graphics.GetColorOfRGB(49, 72, 166));
        g.FillRect(34, 44, 172, 1, Graphics.GetColorOfRGB(144, 201, 255));
        g.FillRect(34, 45, 172, 1, Graphics.GetColorOfRGB(79, 116, 150));
        g.FillRect(34, 46, 172, 1, Graphics.GetColorOfRGB(144, 201, 255));
        g.DrawRect(34, 47, 165, 186, PanelLine);
        g.DrawRect(35, 47, 163, 185, PanelInnerLine);
        g.FillRect(36, 48, 162, 184, Graphics.GetColorOfRGB(231, 245, 255));
        for (int row = 1; row < BuildRows; row++) g.FillRect(36, 47 + BuildRowHeight * row, 162, 1, PanelInnerLine);
        g.FillRect(200, 45, 1, 189, Graphics.GetColorOfRGB(144, 201, 255));
        g.FillRect(201, 45, 1, 189, Graphics.GetColorOfRGB(79, 116, 150));
    }

    void DrawBuildRow(Graphics g, BuildChoice choice, int top, bool chosen)
    {
        const int nameX = 119, nameWidth = 78, badgeX = 38;
        var model = choice.Model;
        g.FillRect(42, top + 50, IconWidth, IconHeight, IconBack);
        if (model != null) DrawModelIcon(g, model, 42, top + 50);
        else if (choice.Id == DemolishTool) g.DrawImage(apdat_.resCom_.img[Pictures.Common.ToolDemolish], 52, top + 53);
        else g.DrawImage(apdat_.resCom_.img[Pictures.Common.ToolMove], 54, top + 51);
        if (choice.IsNew) DrawNew(g, 112, top + 70);
        if (chosen)
        {
            g.FillRect(111, top + 50, Math.Min(g.StringWidth(choice.Name), nameWidth) + 10, 15, SC_WINDOW_SELECT);
            if (model?.type_ is Tenant.TYPE_TENANT or Tenant.TYPE_STATION or Tenant.TYPE_HELI) DrawIconTenantMath(g, badgeX, top + 72, model.size_yoko_);
        }
        TextLayout.Draw(g, choice.Name, nameX, top + 52, nameWidth, 12, SC_BUILD_NAME, 0);
        TextLayout.Draw(g, choice.PriceText, 131, top + 67, 65, 14, IsTooDear(choice) ? SC_BUILD_PRICE_RED : SC_BUILD_PRICE_BRACK, 0,
            RightMiddle);
    }

    void DrawBuildTab(Graphics g, int tab)
    {
        const int flash = 14, flashReach = 16;
        int x = 36 + 57 * tab;
        bool open = tab == page_;
        g.DrawRect(x - 1, 27, 56, 16, open ? Graphics.GetColorOfRGB(142, 191, 206) : Graphics.GetColorOfRGB(79, 193, 227));
        g.FillRect(x, 28, 55, 15, open ? OpenTabColor : TabColor);
        if (open && touchBuildTab > 0)
        {
            int reach = flashReach - touchBuildTab, light = touchBuildTab-- * flash;
            g.PushRenderMode(Graphics.OP_ADD, light, 255 - light);
            g.FillRect(x - reach, 27 - reach, 55 + 2 * reach, 15 + 2 * reach, OpenTabColor);
            g.PopRenderMode();
        }
        DrawTabLabel();
        if (buildList_[tab].Exists(choice => choice.IsNew)) DrawNew(g, 34 + 58 * tab, 22);
        GameView.AddTouch(g, GameView.ID_DLGSEL, 36 + 56 * tab, 30, 54, 20, Tv(GameView.VALUE_BUILDCATEGORY, tab), TouchOption.Create().Margin(0, 0, 30, 0));

        void DrawTabLabel()
        {
            const int arrow = 10;    // the outer tabs lie under one
            int left = tab == 0 ? arrow : 1, right = tab == buildTabs_.Length - 1 ? arrow : 1;
            TextLayout.Draw(g, buildTabs_[tab], x + left, 30, 55 - left - right, 12, open ? SC_BUILD_TAB_SELECT : SC_BUILD_TAB_NOTSELECT, 0, Graphics.ANCHOR_CENTER);
        }
    }

    public override bool OnTouchEvent(TouchEvent e)
    {
        var touched = e.component;
        if (touched.id == GameView.ID_ARROW && e.type == TouchEvent.TYPE_CLICK) TouchBuildTab(page_ + SlideAway(touched));
        else if (touched.id != GameView.ID_DLGSEL) return true;
        else if (e.type is TouchEvent.TYPE_UP or TouchEvent.TYPE_ENTER && (short)touched.value is var tab && tab != page_) TouchBuildTab(tab);
        return false;
    }

    void TouchBuildTab(int tab)
    {
        ChangeBuildTab(tab);
        touchBuildTab = TabFrames;
    }

    /// <summary>Opens a tab of the list of buildings, at its top. The last one explains itself once in a game.</summary>
    void ChangeBuildTab(int tab)
    {
        const int special = 2, specialTalk = 65;
        page_ = (tab + buildTabs_.Length) % buildTabs_.Length;
        select_ = scrollValue_ = 0;
        if (page_ == special) TalkOnce(ref p_data.flg_eventAct, PlayerData.EVENT_ACT_OPENMENU_SPECIAL, specialTalk);
    }
}
