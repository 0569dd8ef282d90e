using static form.SubForm;

namespace form;

/// <summary>A short list of commands. What a command does depends on nothing but its number.</summary>
class MenuPage : Page
{
    const int BuildTalk = 50, SaleTalk = 67, AtTheTopTalk = 95, NoGoalsYetTalk = 107;

    protected const int MainMenuWidth = 82, SubmenuWidth = 75, MenuRow = 30, MenuRowHeight = 31, SubmenuLeft = 83;

    /// <summary>The developers' sixth entry would lie under the soft key.</summary>
    static int MenuTop => Config.DEBUG_CMD ? 0 : 7;

    static readonly string[] MENU_STR =
    [
        "建築", "投資", "行動", "情報", "ｼｽﾃﾑ", "撮影", "店舗購入", "店員変更", "宣伝する", "SALE開催", "全体情報", "収支一覧",
        "ﾌﾛｱ辞典", "施設一覧", "お客一覧", "ﾗﾝｸｱｯﾌﾟ", "セーブ", "設定変更", "遊び方", "ハイスコア ", "ｹﾞｰﾑ終了", "続きから", "最初から", "削除する",
    ];

    internal int[] menus_ = [];

    /// <summary>How far it has opened, in updates. Behind another page it stands complete.</summary>
    protected int Opened => apdat_.IsTopForm(form_) ? frame_ : MenuOpen;

    public override (int, int) Keys =>
        (type_ is TYPE_MAIN_MENU or TYPE_SYSTEM_MENU && Config.URL_SITE != "" ? AppData.SOFT_SITE : AppData.SOFT_NONE, AppData.SOFT_MODORU);

    public override void Init() => menus_ = type_ switch
    {
        TYPE_MAIN_MENU => [MENU_BUILD, .. Later(PlayerData.GAME_OPEN_AREAAPART, MENU_AREA), MENU_ACTION, MENU_INFO, MENU_SYSTEM, .. Config.DEBUG_CMD ? (int[])[MENU_SHARE] : []],
        TYPE_ACTION_MENU =>
        [
            MENU_RANKUP, .. Later(PlayerData.GAME_OPEN_BUYTENANT, MENU_BUYTENANT), .. Later(PlayerData.GAME_OPEN_CLERK, MENU_CLERK),
            MENU_ADVERTISE, .. Later(PlayerData.GAME_OPEN_SALE, MENU_SALE),
        ],
        TYPE_INFO_MENU => [MENU_DEPART, MENU_STORE, MENU_CUSTOMER, MENU_INCOME, MENU_DICTONARY],
        TYPE_LIST_MENU => [MENU_STORE, MENU_CUSTOMER],
        TYPE_SYSTEM_MENU => [MENU_SAVE, MENU_CONFIG, MENU_TUTORIAL, MENU_RANKING, MENU_EXIT],
        TYPE_SAVE_MENU => [MENU_CONTINUE, MENU_NEWGAME, MENU_DELETE],
        _ => [],
    };

    public override void Update()
    {
        if (TakeAnswer() == Yes) formMan_.Terminate();
        else if (ChooseInMenu() is { } entry) Execute(entry);
    }

    public override void Draw(Graphics g)
    {
        const int newMarkY = 1;    // on the frame, above the first letter
        bool isMain = type_ == TYPE_MAIN_MENU;
        var (left, top, width) = MenuPlace();
        int textLeft = left + (isMain ? 28 : 10), textWidth = left + width - textLeft - 5;
        var sheets = apdat_.resCom2_.seb;
        for (int i = 0; i < menus_.Length; i++)
        {
            int entry = menus_[i], chosen = i == select_ ? 1 : 0, y = top + MenuRow * i;
            GameView.AddTouch(g, isMain ? GameView.ID_MAINMENU : GameView.ID_SUBMENU, left, top + MenuRowHeight * i, width, MenuRowHeight,
                Tv(GameView.VALUE_SELECT, i), TouchOption.Create().Margin(0, 20, 20, 20));
            apdat_.DrawSebScale(g, left + 1, y + 1 - chosen, sheets[Sheets.Common2.MenuRows], (isMain ? 0 : 2) + chosen, width, MenuRowHeight);
            if (isMain) sheets[Sheets.Common2.MenuIcons]?.DrawFrame(g, left + 10, y + 9 - chosen, apdat_.resCom2_.img, entry, -1);
            if (Opened < MenuOpen) continue;
            int color = chosen == 1 ? SC_MAINMENU_SELECT : SC_MAINMENU_NOTSELECT;
            TextLayout.Draw(g, MENU_STR[entry], textLeft, y + 10 - chosen, textWidth, 12, color, 0, CenterMiddle);
            if (HasNews(entry)) DrawNew(g, left + 1, y + newMarkY);
            if (chosen == 1 && apdat_.IsTopForm(form_)) sheets[Sheets.Common2.HandLeft]?.Draw(g, left + width + 2, top + MenuRowHeight * i + 13, apdat_.resCom2_.img, -1);
        }
        GameView.AddTouch(GameView.ID_KEYCLICK, GameView.KEYID_SOFT2, TouchOption.Create(TouchOption.FLAG_MIN_PRIORITY));
    }

    /// <summary>An entry that comes in the course of the game.</summary>
    static int[] Later(int opened, int entry) => Check(p_data.flg_game, opened) ? [entry] : [];

    /// <summary>The chosen entry, if there is one. Sideways keys lead into and out of the menus of the store.</summary>
    protected int? ChooseInMenu()
    {
        bool sideways = type_ != TYPE_SAVE_MENU;
        frame_ = Math.Min(frame_ + 1, MenuOpen);
        formMan_.DrawAllForms();
        select_ = Next(select_, UpDown, menus_.Length);
        if (Confirmed || sideways && canvas_.CheckKeyPulse(Canvas.KEY_RIGHT))
        {
            frame_ = MenuOpen;
            return menus_[select_];
        }
        if (apdat_.IsPushSoftLabel(AppData.SOFT_MODORU) || sideways && canvas_.CheckKeyPulse(Canvas.KEY_LEFT)) Pop(-1);
        else if (apdat_.IsPushSoftLabel(AppData.SOFT_SITE)) Canvas.OpenBrowser(Config.URL_SITE);
        return null;
    }

    void Execute(int entry)
    {
        switch (entry)
        {
            case MENU_BUILD:
                p_data.ChSpecialModel();
                TalkOnce(ref p_data.flg_eventAct, PlayerData.EVENT_ACT_INIT_BUILD, BuildTalk);
                LeaveMenusFor(new SubForm(TYPE_BUILD));
                break;
            case MENU_ACTION: OpenSubmenu(TYPE_ACTION_MENU); break;
            case MENU_INFO: OpenSubmenu(TYPE_INFO_MENU); break;
            case MENU_SYSTEM: OpenSubmenu(TYPE_SYSTEM_MENU); break;
            case MENU_SALE: BeginSale(); break;
            case MENU_RANKUP: AskForRankUp(); break;
            case MENU_EXIT: Ask(apdat_.frmTest_.QuitQuestion, 1); break;
            case MENU_RANKING: LeaveMenusFor(new RankForm()); break;
            default:
                LeaveMenusFor(new SubForm(entry switch
                {
                    MENU_AREA => TYPE_AREA_TOP2,
                    MENU_SHARE => TYPE_TWITTED,
                    MENU_BUYTENANT => TYPE_SKILL_BUY_TENANT,
                    MENU_CLERK => TYPE_CLERK_MANAGER,
                    MENU_ADVERTISE => TYPE_ADVERTISE,
                    MENU_DEPART => TYPE_DEPART_INFO,
                    MENU_INCOME => TYPE_TENANT_INCOME,
                    MENU_DICTONARY => TYPE_SPFLOOR_DICTIONARY,
                    MENU_STORE => TYPE_TENANT_ALL,
                    MENU_CUSTOMER => TYPE_CUSTOMER_LIST,
                    MENU_SAVE => TYPE_SAVE,
                    MENU_CONFIG => TYPE_CONFIG,
                    MENU_TUTORIAL => TYPE_MANUAL,
                    _ => throw new InvalidOperationException($"no page for entry {entry}"),
                }));
                break;
        }
    }

    void LeaveMenusFor(FormBase page)
    {
        Push(page);
        apdat_.RemoveAllMenuForms();
    }

    /// <summary>It stands beside the row that opens it.</summary>
    void OpenSubmenu(int type) => Push(new SubForm(type, form_.x_, form_.y_) { value1_ = select_ });

    void BeginSale()
    {
        var screen = apdat_.frmTest_;
        camera_.StopFollowing();    // or the cursor would stay where it is
        screen.ChangeState(TestForm.STATE_SALE);
        formMan_.ChangeCurrentForm(screen);
        p_data.flg_newMark &= ~PlayerData.NEWMARK_SALE;
        if (AppData.FirstTime(ref p_data.flg_eventAct, PlayerData.EVENT_ACT_INIT_SALE)) screen.Push(MakeTalkForm(SaleTalk, null));
    }

    void AskForRankUp()
    {
        if (p_data.depart_lv == PlayerData.DEPART_LV_MAX) Talk(AtTheTopTalk);
        else if (p_data.flg_nextRankWatch) Open(TYPE_MONTH_RANKUP);
        else Talk(NoGoalsYetTalk);
    }

    (int Left, int Top, int Width) MenuPlace()
    {
        if (type_ == TYPE_MAIN_MENU) return (0, MenuTop, MainMenuWidth);
        int height = view_.GetGameHeight();
        if (type_ == TYPE_SAVE_MENU) return (5, height - 270, SubmenuWidth);
        int top = MenuTop + MenuRow * value1_;
        while (form_.y_ + top + MenuRowHeight * menus_.Length > height) top -= MenuRowHeight;
        return (SubmenuLeft, top, SubmenuWidth);
    }

    /// <summary>Behind this entry is something that the player hasn't seen yet.</summary>
    static bool HasNews(int entry) => entry == MENU_BUILD
        ? p_data.getModelOrder_v.Any(IsNeverBuilt)
        : Check(p_data.flg_newMark, entry switch
        {
            MENU_AREA => PlayerData.NEWMARK_APARTAREA,
            MENU_ACTION => PlayerData.NEWMARK_BUYTENANT | PlayerData.NEWMARK_CHANGECLERK | PlayerData.NEWMARK_ADVERTISE | PlayerData.NEWMARK_SALE,
            MENU_INFO or MENU_DICTONARY => PlayerData.NEWMARK_SPFLOOR,
            MENU_BUYTENANT => PlayerData.NEWMARK_BUYTENANT,
            MENU_CLERK => PlayerData.NEWMARK_CHANGECLERK,
            MENU_ADVERTISE => PlayerData.NEWMARK_ADVERTISE,
            MENU_SALE => PlayerData.NEWMARK_SALE,
            _ => 0,
        });
}
