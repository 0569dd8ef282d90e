namespace Brenquist.Play;

/// <summary>Every page that a player can reach, opened in a running store and photographed, in both languages, wide and upright.</summary>
static class TourScenario
{
    public static int Wide() => Tour("ja-JP", 1280, 720);
    public static int WideEnglish() => Tour("en-US", 1280, 720);
    public static int Upright() => Tour("ja-JP", 480, 800);
    public static int UprightEnglish() => Tour("en-US", 480, 800);

    /// <summary>While each page is open, somebody pulls the window from upright to wide and back, and makes it a square.</summary>
    public static int Pulled() => Tour("ja-JP", 480, 800, (1920, 1080), (480, 800), (900, 900));
    public static int PulledEnglish() => Tour("en-US", 480, 800, (1920, 1080), (480, 800), (900, 900));

    public static int PracticeGerman() => Practice("de-DE", 1280, 720);
    public static int PracticeGermanUpright() => Practice("de-DE", 480, 800);
    public static int PracticeChinese() => Practice("zh-TW", 1280, 720);
    public static int PracticeChineseUpright() => Practice("zh-TW", 480, 800);

    /// <summary>In a language made by machine, so that each text shows whether it is translated.</summary>
    static int Practice(string locale, int width, int height)
    {
        using var project = new ProjectCopy();
        project.Build("practice");
        project.Build("build");
        return Tour(locale, width, height, project.Data);
    }

    static int Tour(string locale, int width, int height, params (int Width, int Height)[] pulls) => Tour(locale, width, height, null, pulls);

    static int Tour(string locale, int width, int height, string? assets, params (int Width, int Height)[] pulls) =>
        Driver.Run(new() { Title = "Brenquist", Clock = new StepClock(), Locale = locale, Width = width, Height = height, AssetFolder = assets }, _ => new Main(), play =>
    {
        play.Where = () => FormManagerBase.instance_?.GetTopForm()?.ToString() ?? "nowhere";
        string look = $"{locale[..2]}-{(width > height ? "wide" : "upright")}";
        play.Until(() => Top is TitleForm);
        play.Frames(320);
        Show("title");
        play.Do(() => Top.Push(new RankForm()));
        play.Frames(30);
        Show("scores");
        play.Do(() => FormManagerBase.instance_.Pop());
        GameScenario.EnterStore(play);
        play.Do(OpenEverything);
        play.Frames(300);
        play.Do(Crowd);
        play.Frames(20);
        Show("fever");
        play.Do(Signs);
        play.Frames(2);
        Show("signs");
        play.Frames(80);    // by then they are gone
        play.Do(() => LateSigns(isCutOff: true));
        play.Frames(2);
        Show("late-signs");
        foreach (string sign in assets != null ? new[] { "道がない", "閉店" } : [])
            play.Check.True($"{sign} can be read", play.Read(() => PracticeText.Contrast(play.Machine, Language.LT(sign)) > 100));
        play.Do(() => LateSigns(isCutOff: false));
        play.Do(() => Shop.stock = Shop.GetStock_max());
        play.Do(() => PlayerData.GetInstance().flg_fever = PlayerData.fever_cnt = 0);
        play.Do(() => AppData.GetInstance().frmTest_.BuildMode(Shop.parent.chip_tenant!.id_));
        play.Frames(5);
        Show("building");
        play.Do(() => AppData.GetInstance().frmTest_.ChangeState(TestForm.STATE_MAIN));
        foreach (var (name, frames, open) in Pages())
        {
            SubForm page = null!;
            play.Do(() => Top.Push(page = open()));
            play.Frames(2);
            while (play.Read(() => Top != page)) play.Press(KeyCode.Return);    // somebody explains it
            play.Frames(frames);
            Show(name);
            play.Check.True($"{name} opened", play.Read(() => FormManagerBase.instance_.GetFormIndex(page) >= 0));
            play.Do(() => AppData.GetInstance().PopAllSubForms());
            play.Frames(3);
        }
        play.Do(() => AppData.GetInstance().frmTest_.Regist_middleWindow());
        play.Frames(60);
        Show("month");
        play.Do(() => AppData.GetInstance().frmTest_.Regist_saleWindow());
        play.Frames(40);
        Show("sale");

        void Show(string name)
        {
            play.Picture($"{look}-{name}");
            if (assets != null)
            {
                play.Check.Same($"untranslated texts of {name}", "", play.Read(() => string.Join(" | ", PracticeText.Untranslated(play.Machine))));
                play.Check.Same($"texts of {name} that are cut off", "", play.Read(() => string.Join(" | ", PracticeText.Cut(play.Machine))));
                play.Check.Same($"texts of {name} that are too small", "", play.Read(() => string.Join(" | ", PracticeText.Small(play.Machine))));
            }
            for (int i = 0; i < pulls.Length; i++)
            {
                Resize(play, pulls[i]);
                play.Picture($"{look}-{name}-{i + 1}-{pulls[i].Width}x{pulls[i].Height}");
            }
            if (pulls.Length > 0) Resize(play, (width, height));
        }
    });

    static FormBase Top => FormManagerBase.instance_.GetTopForm()!;

    /// <summary>As much at once as the screen can show: a fever, a level to be had, sums that rise there, the shop's stock.</summary>
    static void Crowd()
    {
        var place = Map.GetInstance().GetScreenPosFromAdress(Shop.parent.house_number, Shop.parent.floor, new());
        Camera.GetInstance().cursor_pos.Set(place.x + 16, place.y + 16, 0);
        (PlayerData.GetInstance().flg_fever, PlayerData.fever_cnt) = (1, 900);
        PlayerData.depart_popularPoint = PlayerData.GetInstance().GetFeverPoint();
        Shop.tenant_numCustomer = Shop.parent.chip_tenant!.GetNumNextLvUp(Shop.tenant_lv);
        for (int i = 0; i < 3; i++) Shop.parent.Regist_money(12, 10 * i);
    }

    /// <summary>Over each shop one of the signs that tell the player something.</summary>
    static void Signs()
    {
        var shops = PlayerData.GetInstance().tenantData_v;
        int[] signs = [Tenant.FLG_FUKIDASHI_SPFLOOR, Tenant.FLG_FUKIDASHI_OPEN, Tenant.FLG_FUKIDASHI_COMPATIBLE];
        for (int i = 0; i < signs.Length; i++) shops[i + 1].parent.Regist_tf(signs[i]);
        (Shop.stock, Shop.parent.flg_business, Shop.parent.cnt_shutter, Shop.parent.cnt_shutterFukidashi) = (0, false, 0, 0);
    }

    /// <summary>A shop that nobody reaches says so again and again, and one that is sold out is closed in the end.</summary>
    static void LateSigns(bool isCutOff)
    {
        var shop = PlayerData.GetInstance().tenantData_v[1].parent;
        (shop.ch_movingGround, shop.frame, Shop.parent.cnt_shutterFukidashi) = (!isCutOff, 20, 30);
    }

    static void Resize(Driver play, (int Width, int Height) size)
    {
        play.Window(InputKind.Resize, size.Width, size.Height);
        play.Until(() => (play.Machine.Width, play.Machine.Height) == size);
        play.Frames(3);
    }

    /// <summary>All entries are in the menus, and nobody explains them any more.</summary>
    public static void OpenEverything()
    {
        var store = PlayerData.GetInstance();
        store.flg_eventAct = store.flg_eventAct2 = store.flg_eventAct3 = store.flg_game = -1;
        store.chipModel_find[Tenant.TENANT_ID_ESCALATOR] = store.chipModel_find[Tenant.TENANT_ID_ELEVATOR] = true;
        store.spFloor_numFind[0] = store.customer_find[1] = store.customer_find[2] = store.clerk_find[1] = true;
        foreach (var area in AppData.GetInstance().apart_area) area.task_state = ApartArea.TASK_STATE_NONSELECT;
        foreach (var shop in store.tenantData_v.Take(3)) store.chipModel_store[shop.parent.chip_tenant!.id_ + 1] = true;
    }

    /// <summary>With the frame at which everything of a page can be seen.</summary>
    static IEnumerable<(string Name, int Frames, Func<SubForm> Open)> Pages()
    {
        const int still = 5, card = 140;
        yield return ("main-menu", still, () => AppData.GetInstance().frmTest_.menu_);
        foreach (var (name, type) in new (string, int)[]
        {
            ("settings", SubForm.TYPE_CONFIG), ("manual", SubForm.TYPE_MANUAL), ("save", SubForm.TYPE_SAVE), ("build", SubForm.TYPE_BUILD),
            ("store", SubForm.TYPE_DEPART_INFO), ("floors", SubForm.TYPE_SPFLOOR_DICTIONARY), ("shops", SubForm.TYPE_TENANT_ALL),
            ("income", SubForm.TYPE_TENANT_INCOME), ("shop-purchase", SubForm.TYPE_SKILL_BUY_TENANT), ("secret-purchase", SubForm.TYPE_SKILL_BUY_SECRET),
            ("customers", SubForm.TYPE_CUSTOMER_LIST), ("town", SubForm.TYPE_AREA_TOP2), ("clerks", SubForm.TYPE_CLERK_MANAGER),
            ("adverts", SubForm.TYPE_ADVERTISE),
        }) yield return (name, still, () => new SubForm(type));
        foreach (var (name, type) in new (string, int)[]
            { ("action-menu", SubForm.TYPE_ACTION_MENU), ("info-menu", SubForm.TYPE_INFO_MENU), ("system-menu", SubForm.TYPE_SYSTEM_MENU) })
            yield return (name, still, () => new SubForm(type, 1, 24) { value1_ = type - SubForm.TYPE_ACTION_MENU + 1 });
        yield return ("save-menu", still, () => new SubForm(SubForm.TYPE_SAVE_MENU, 136, 144));
        yield return ("manual-end", 60, () => new SubForm(SubForm.TYPE_MANUAL) { page_ = AppData.GetInstance().manualTexts_.Length - 1 });
        yield return ("happy", card, () => SubForm.MakeEvent(AppData.GetInstance().eventMsgs_[0], "Brenquist"));
        yield return ("news", still, () => SubForm.MakeNews(8, $"Brenquist\t{MyFormBase.YEN("万円", 500)}"));
        yield return ("points", 100, () => new SubForm(SubForm.TYPE_CLEARPOINT));
        yield return ("rank", card, () => ShopPage(SubForm.TYPE_SALE_RESULT));
        yield return ("goals", still, () => new SubForm(SubForm.TYPE_MONTH_RANKUP));
        yield return ("level-up", card, () => new SubForm(SubForm.TYPE_SALE_RESULT_RANKUP));
        yield return ("expansion", card, () => new SubForm(SubForm.TYPE_EVENT_EXPAND));
        yield return ("regular", card, () => new(SubForm.TYPE_EVENT_NEWREGULAR, new RegularCard(AppData.GetInstance().customer[1], AppData.GetInstance().chipModels_K_[0])));
        yield return ("gift", card, () => new SubForm(SubForm.TYPE_EVENT_NEWREGULAR_BONUS, 1));
        yield return ("weather", card, () => new SubForm(SubForm.TYPE_EVENT_PROJECT_WEATHER));
        yield return ("new-model", card, () => new SubForm(SubForm.TYPE_DEPART_POLICY_EVENT_T, 4));
        yield return ("rival-opens", still, RivalPage);
        yield return ("town-commands", still, () => new SubForm(SubForm.TYPE_AREA_TOP2, 1));
        yield return ("residents", still, () => new SubForm(SubForm.TYPE_CUSTOMER_APART_LIST));
        yield return ("store-balance", still, () => new SubForm(SubForm.TYPE_DEPART_INFO) { page_ = 1 });
        yield return ("store-profits", still, () => new SubForm(SubForm.TYPE_DEPART_INFO) { page_ = 2 });
        yield return ("bought-plan", still, () => new SubForm(SubForm.TYPE_SPFLOOR_DICTIONARY_TBUY, 0));
        yield return ("demolition", still, DemolitionPage);
        yield return ("hiring", still, () => new SubForm(SubForm.TYPE_CLERK_SELECT_INFO));
        yield return ("clerk", still, () => new(SubForm.TYPE_CLERK_INFO_DEPART, new ClerkPage(AppData.GetInstance().clerk[0])));
        yield return ("regular-in-store", still, () => new SubForm(SubForm.TYPE_CUSTOMER_REGULAR_INFO_DEPART, 1));
        yield return ("regular-info", still, () => new SubForm(SubForm.TYPE_CUSTOMER_REGULAR_INFO, 1));
        yield return ("guest-info", still, () => new SubForm(SubForm.TYPE_CUSTOMER_ITIGEN_INFO, 1));
        yield return ("shop", still, () => ShopPage(SubForm.TYPE_TENANT_INFO_2));
        yield return ("shop-bonuses", still, () => ShopPage(SubForm.TYPE_TENANT_INFO_2, page: 1));
        yield return ("shop-profits", still, ProfitsPage);
        yield return ("shop-model", still, () => new SubForm(SubForm.TYPE_TENANT_INFO_BUILD, 60));
        for (int page = 1; page < 7; page++)
        {
            int column = page;
            yield return ($"shops-{column + 1}", still, () => new SubForm(SubForm.TYPE_TENANT_ALL) { page_ = column });
        }
        yield return ("shop-level", card, LevelPage);
        yield return ("shop-bonus", card, () => ShopPage(SubForm.TYPE_TENANT_BONUS));
        yield return ("service-offer", still, () => ShopPage(SubForm.TYPE_SERVICE_INTRODUCE));
        yield return ("services", still, () => ShopPage(SubForm.TYPE_SERVICE_ONOFF));
        yield return ("services-known", still, KnownServicesPage);
        yield return ("service-attempt", card, () => ShopPage(SubForm.TYPE_SERVICE_DEVELOP, Slot(0)));
        yield return ("service-on", card, () => ShopPage(SubForm.TYPE_SERVICE_CHANGE, Slot(0)));
        foreach (var (name, kind) in new (string, int)[]
            { ("gift-guest", Customer.REGULAR_BONUS_ID_CUSTOMER), ("gift-fans", Customer.REGULAR_BONUS_ID_POPULAR), ("gift-clerk", Customer.REGULAR_BONUS_ID_CLERK) })
            yield return (name, card, () => GiftPage(kind));
        yield return ("residents-away", still, ResidentsAwayPage);
    }

    static TenantData Shop => PlayerData.GetInstance().tenantData_v[0];
    static int Slot(int slot) => Shop.parent.chip_tenant!.service_id[slot];

    static SubForm GiftPage(int kind)
    {
        (AppData.GetInstance().customer[1].regularBonus_id_, AppData.GetInstance().customer[1].regularBonus_param_) = (kind, 2);
        return new SubForm(SubForm.TYPE_EVENT_NEWREGULAR_BONUS, 1);
    }

    /// <summary>He has the longest name.</summary>
    static SubForm RivalPage()
    {
        Rival.GetInstance().name_ = string.Concat(Rival.base_name.Select(words => words.Select(word => Language.LT(word)).MaxBy(word => word.Length)));
        return new SubForm(SubForm.TYPE_EVENT_RIVALAPPEAR);
    }

    /// <summary>They shop at the rival's; one of them is a regular.</summary>
    static SubForm ResidentsAwayPage()
    {
        var people = AppData.GetInstance().customer;
        people[1].flg_inRivalDepart = people[2].flg_inRivalDepart = true;
        people[1].regular_info = Customer.CUSTOMER_ID_REGULAR;
        return new SubForm(SubForm.TYPE_CUSTOMER_APART_LIST);
    }

    static SubForm DemolitionPage() => new(SubForm.TYPE_DESTRUCT, new DemolishPage(new(0, 0)
    {
        chip_tenant = Shop.Model,
        chip_step = AppData.GetInstance().chipModels_K_[Tenant.TENANT_ID_STAIRS1],
    }));

    static SubForm ProfitsPage()
    {
        for (int month = 0; month < 12; month++) Shop.report_month_plus[1][month] = 700 * month - 2000;
        var page = ShopPage(SubForm.TYPE_TENANT_INFO_2, page: 2);
        page.select_ = 1;
        return page;
    }

    static SubForm LevelPage()
    {
        (Shop.tenant_lv, Shop.tenant_bonusParam[TenantData.BONUSP_BONUS]) = (6, 12);
        Shop.SetParamData();
        return ShopPage(SubForm.TYPE_TENANT_LVUP);
    }

    static SubForm KnownServicesPage()
    {
        (Shop.slot_release, Shop.service_id[0], Shop.service_onOff[0]) = (3, Slot(0), true);
        return ShopPage(SubForm.TYPE_SERVICE_ONOFF);
    }

    static SubForm ShopPage(int type, int value = 0, int page = 0) => new(type, Shop, value) { page_ = page };
}
