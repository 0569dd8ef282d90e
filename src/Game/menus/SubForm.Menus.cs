namespace form;

// Menus: short lists of commands. What a command does depends on nothing but its number.
public partial class SubForm
{
    const int BuildTalk = 50, SaleTalk = 67, AtTheTopTalk = 95, NoGoalsYetTalk = 107;

    internal const int
        MENU_BUILD = 0, MENU_AREA = 1, MENU_ACTION = 2, MENU_INFO = 3, MENU_SYSTEM = 4, MENU_SHARE = 5, MENU_BUYTENANT = 6, MENU_CLERK = 7,
        MENU_ADVERTISE = 8, MENU_SALE = 9, MENU_DEPART = 10, MENU_INCOME = 11, MENU_DICTONARY = 12, MENU_STORE = 13, MENU_CUSTOMER = 14,
        MENU_RANKUP = 15, MENU_SAVE = 16, MENU_CONFIG = 17, MENU_TUTORIAL = 18, MENU_RANKING = 19, MENU_EXIT = 20,
        MENU_CONTINUE = 21, MENU_NEWGAME = 22, MENU_DELETE = 23;

    const int MainMenuWidth = 82, SubmenuWidth = 75, MenuRow = 30, MenuRowHeight = 31, SubmenuLeft = 83, MenuTop = 7;

    /// <summary>Updates until the words of a menu appear.</summary>
    const int MenuOpen = 3;

    /// <summary>How far it has opened, in updates. Behind another page it stands complete.</summary>
    int Opened => apdat_.IsTopForm(this) ? frame_ : MenuOpen;

    static readonly string[] MENU_STR =
    [
        "建築", "投資", "行動", "情報", "ｼｽﾃﾑ", "撮影", "店舗購入", "店員変更", "宣伝する", "SALE開催", "全体情報", "収支一覧",
        "ﾌﾛｱ辞典", "施設一覧", "お客一覧", "ﾗﾝｸｱｯﾌﾟ", "セーブ", "設定変更", "遊び方", "ハイスコア ", "ｹﾞｰﾑ終了", "続きから", "最初から", "削除する",
    ];

    internal int[] menus_ = [];

    static void AddMenuPages()
    {
        Page menu = new(page => page.UpdateMenu(), (page, g) => page.DrawMenu(g), page => page.menus_ = [.. page.MenuEntries()]);
        pages_[TYPE_ACTION_MENU] = pages_[TYPE_INFO_MENU] = pages_[TYPE_SYSTEM_MENU] = menu;
        pages_[TYPE_SAVE_MENU] = menu with { Update = page => page.UpdateSaveMenu() };
        pages_[TYPE_MAIN_MENU] = menu with
        {
            Draw = (page, g) =>
            {
                page.DrawCurrentProject(g);
                page.DrawStoreStrip(g);
                page.DrawMenu(g);    // in a low window its last row reaches into the strip
            },
            Init = page =>
            {
                page.menus_ = [.. page.MenuEntries()];
                page.select_ = Math.Min(page.select_, page.menus_.Length - 1);
                page.SetApartAreaProject_pp();
            },
        };
    }

    IEnumerable<int> MenuEntries()
    {
        int open = p_data.flg_game;
        switch (type_)
        {
            case TYPE_MAIN_MENU:
                yield return MENU_BUILD;
                if (Check(open, PlayerData.GAME_OPEN_AREAAPART)) yield return MENU_AREA;
                yield return MENU_ACTION;
                yield return MENU_INFO;
                yield return MENU_SYSTEM;
                if (Config.DEBUG_CMD) yield return MENU_SHARE;
                break;
            case TYPE_ACTION_MENU:
                yield return MENU_RANKUP;
                if (Check(open, PlayerData.GAME_OPEN_BUYTENANT)) yield return MENU_BUYTENANT;
                if (Check(open, PlayerData.GAME_OPEN_CLERK)) yield return MENU_CLERK;
                yield return MENU_ADVERTISE;
                if (Check(open, PlayerData.GAME_OPEN_SALE)) yield return MENU_SALE;
                break;
            case TYPE_INFO_MENU:
                foreach (int entry in (int[])[MENU_DEPART, MENU_STORE, MENU_CUSTOMER, MENU_INCOME, MENU_DICTONARY]) yield return entry;
                break;
            case TYPE_SYSTEM_MENU:
                foreach (int entry in (int[])[MENU_SAVE, MENU_CONFIG, MENU_TUTORIAL, MENU_RANKING, MENU_EXIT]) yield return entry;
                break;
            case TYPE_SAVE_MENU:
                foreach (int entry in (int[])[MENU_CONTINUE, MENU_NEWGAME, MENU_DELETE]) yield return entry;
                break;
        }
    }

    void UpdateMenu()
    {
        if (TakeAnswer() == Yes)
        {
            formMan_.Terminate();
            return;
        }
        if (ChooseInMenu() is { } entry) Execute(entry);
    }

    /// <summary>The chosen entry, if there is one. Sideways keys lead into and out of the menus of the store.</summary>
    int? ChooseInMenu()
    {
        bool sideways = type_ != TYPE_SAVE_MENU;
        frame_ = Math.Min(frame_ + 1, MenuOpen);
        formMan_.DrawAllForms();
        select_ = (select_ + UpDown + menus_.Length) % menus_.Length;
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
            case MENU_EXIT: Push("ゲームを終了します", BUTTONSTR_HAI_IIE, 1); break;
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
    void OpenSubmenu(int type) => Push(new SubForm(type, x_, y_) { value1_ = select_ });

    void BeginSale()
    {
        var screen = apdat_.frmTest_;
        screen.ChangeState(TestForm.STATE_SALE);
        screen.SetPutTenantRect(-1);
        formMan_.ChangeCurrentForm(screen);
        p_data.flg_newMark &= ~PlayerData.NEWMARK_SALE;
        if (AppData.FirstTime(ref p_data.flg_eventAct, PlayerData.EVENT_ACT_INIT_SALE)) screen.Push(MakeTalkForm(SaleTalk, null));
    }

    void AskForRankUp()
    {
        if (p_data.depart_lv == PlayerData.DEPART_LV_MAX) Push(MakeTalkForm(AtTheTopTalk, null));
        else if (p_data.flg_nextRankWatch) Push(new SubForm(TYPE_MONTH_RANKUP));
        else Push(MakeTalkForm(NoGoalsYetTalk, null));
    }

    /// <summary>Over the title: the chosen answer waits for a confirmation, unless the game goes on.</summary>
    void UpdateSaveMenu()
    {
        if (TakeAnswer() == Yes)
        {
            Pop();
            return;
        }
        if (ChooseInMenu() is not { } entry) return;
        result_ = entry - MENU_CONTINUE;
        if (entry == MENU_CONTINUE) Pop();
        else Push(LT(entry == MENU_NEWGAME ? "今のセーブデータに<br>上書きされます" : "今のセーブデータは<br>消えてしまいます"), BUTTONSTR_HAI_IIE, 1);
    }

    (int Left, int Top, int Width) MenuPlace()
    {
        if (type_ == TYPE_MAIN_MENU) return (0, MenuTop, MainMenuWidth);
        int height = view_.GetGameHeight();
        if (type_ == TYPE_SAVE_MENU) return (5, height - 270, SubmenuWidth);
        int top = MenuTop + MenuRow * value1_;
        while (y_ + top + MenuRowHeight * menus_.Length > height) top -= MenuRowHeight;
        return (SubmenuLeft, top, SubmenuWidth);
    }

    void DrawMenu(Graphics g)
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
            if (chosen == 1 && apdat_.IsTopForm(this)) sheets[Sheets.Common2.HandLeft]?.Draw(g, left + width + 2, top + MenuRowHeight * i + 13, apdat_.resCom2_.img, -1);
        }
        GameView.AddTouch(GameView.ID_KEYCLICK, GameView.KEYID_SOFT2, TouchOption.Create(TouchOption.FLAG_MIN_PRIORITY));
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
