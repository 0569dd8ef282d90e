namespace form;

/// <summary>
/// The store's only door to the screens. It says what happened; here stands which talks and pages tell the player. They
/// open over the store, one after the other. Talks have their numbers from content/texts/talks.txt.
/// </summary>
public static class StoreNews
{
    static AppData Data => AppData.GetInstance();
    static string StoreName => Data.save_.strs[AppData.SAVES_NAME];
    static string Name(TenantData shop) => shop.Model.name_;
    static string Floor(TenantData shop) => MyFormBase.FloorLabel(shop.parent.floor);
    static string District(ApartProject2 project) => Language.LT(ApartArea.AREA_NAME[project.area_id_]);

    static SubForm Talk(int id, string? arg = null, int? guest = null)
    {
        var talk = SubForm.MakeTalkForm(id, arg);
        talk.humanCharaIndex_ = guest ?? talk.humanCharaIndex_;
        return talk;
    }

    static void Show(params ReadOnlySpan<SubForm> pages)
    {
        foreach (var page in pages) Data.frmTest_.Push(page);
    }

    // Events, by their numbers in content/tables/events.txt: an article of the newspaper, and here and there a reward.
    public static void FirstSpecialFloor() => Data.ExecEvent(7);
    public static void ThousandVisitors() => Data.ExecEvent(10);
    public static void FirstBus() => Data.ExecEvent(11);
    public static void FirstTrain() => Data.ExecEvent(12);
    public static void FirstHelicopter() => Data.ExecEvent(13);
    public static void OftenSoldOut(TenantData shop) => Data.ExecEvent(14, Name(shop));
    public static void FirstFever() => Data.ExecEvent(15);
    public static void Depression() => Data.ExecEvent(16);
    public static void GoodQuality(TenantData shop) => Data.ExecEvent(17, $"{StoreName}\t{Name(shop)}");
    public static void GreatFame(TenantData shop) => Data.ExecEvent(18, $"{StoreName}\t{Name(shop)}");
    public static void LargePurchase(TenantData shop) => Data.ExecEvent(19, $"{StoreName}\t{Name(shop)}");
    public static void HighestLevel(TenantData shop) => Data.ExecEvent(20, $"{StoreName}\t{Name(shop)}");
    public static void FirstCinema() => Data.ExecEvent(21);
    public static void FirstHospital() => Data.ExecEvent(22);
    public static void FirstAquarium() => Data.ExecEvent(23);
    public static void FirstCasino() => Data.ExecEvent(24);
    public static void FirstPlanetarium() => Data.ExecEvent(25);
    public static void FirstConvenienceStore() => Data.ExecEvent(26);
    public static void FirstServiceCounter() => Data.ExecEvent(27);
    public static void EverybodyIsRegular() => Data.ExecEvent(28);
    public static void NumberOne() => Data.ExecEvent(29);

    /// <summary>In a month.</summary>
    public static void SoldFor(TenantData shop, int amount, bool great) =>
        Data.ExecEvent(great ? 9 : 8, $"{Floor(shop)} {Name(shop)}\t{MyFormBase.YEN("万円", amount)}");

    // Weather, climate, popularity.
    public static void FirstRain() => Show(Talk(59));
    public static void FirstSlump() => Show(Talk(58));
    public static void FirstWeakAdvert() => Show(Talk(90));
    public static void FirstSale(bool summer) => Show(Talk(summer ? 18 : 19));

    /// <summary>Before the newspaper writes of it: a guest's gift may have brought it, with other pages still open.</summary>
    public static void Fever(bool first) => Data.Push(first ? Talk(60, StoreName) : Talk(64));

    // Goals and the calendar.
    public static void FirstGoals() => Show(Talk(102), new(SubForm.TYPE_MONTH_RANKUP, SubForm.FirstGoals), Talk(103));
    public static void GoalsAhead() => Show(Talk(106), new(SubForm.TYPE_MONTH_RANKUP, SubForm.GoalsAhead));
    public static void GoalsReached() => Show(Talk(96, StoreName), new(SubForm.TYPE_MONTH_RANKUP, SubForm.GoalsToApply));
    public static void FirstStar() => Show(Talk(88));
    public static void MerchantComes() => Show(Talk(78), new(SubForm.TYPE_SKILL_BUY_TENANT, SubForm.OpenedByClock));

    /// <summary>Before whatever else the week brings: the merchant's greeting opens on top, and his list shall follow it.</summary>
    public static void NewPlans() => FormManager.GetInstance().Push(new SubForm(SubForm.TYPE_SKILL_BUY_SECRET));

    public static void Ending() => Show(Talk(1, JInteger.ToString(AppData.ENDING_YEAR)), new(SubForm.TYPE_CLEARPOINT));

    /// <summary>Above the page on which the player applied for it.</summary>
    public static void RankUp(int level)
    {
        Data.ExecEvent(level + 1, $"{StoreName}\t{level}");
        Data.Push(new SubForm(SubForm.TYPE_SALE_RESULT_RANKUP));
        Data.Push(level == PlayerData.DEPART_LV_MAX ? Talk(97, StoreName) : Talk(25, $"{StoreName}\t{level}"));
    }

    public static void ShopOfYear(TenantData best, int rank, bool first)
    {
        string sales = MyFormBase.YEN("万円", best.report_month_plus[0].Sum(amount => (long)amount));
        Show(first ? Talk(20) : Talk(21, JInteger.ToString(rank)),
            Talk(SubForm.NominationTalk, $"{sales}\t{Name(best)} {Language.LT("<0>号店", best.number_shop + 1)}"), new(SubForm.TYPE_SALE_RESULT, best));
    }

    /// <summary>After the rank the player hears of a fall, which therefore lies below.</summary>
    public static void Ranked(int rank, int before, int prize, bool first)
    {
        if (!first && rank > before)
            Data.Push(SubForm.MakeTalkForm(SubForm.SpeakerSecretary, $"{Language.LT("番付が<0>つ下がりました。", rank - before)}\t店を増やしても、いい店にはなりません。審査は代表の一軒だけ。売上と品質と評判です。", null));
        Data.Push(Talk(first ? SubForm.FirstRankTalk : SubForm.RankTalk, $"{rank}\t{MyFormBase.YEN("万円", prize)}"));
    }

    public static void FirstUpperFloors() => Data.Push(Talk(125));
    public static void FirstBasement() => Data.Push(Talk(74));

    // The other store.
    public static void RivalOpens() => Show(Talk(12), new(SubForm.TYPE_EVENT_RIVALAPPEAR), Talk(13));
    public static void RivalLeaves(string name) =>
        Show(SubForm.MakeDialog(Language.LT("<0>が撤退しました！", name)), Talk(14), new(SubForm.TYPE_EVENT_RIVALESCAPE), Talk(15));

    // Investments: some bring shops and stories, some are asked for by a guest.
    public static void StoryAhead(ApartProject2 project)
    {
        int talk = project.event_param_ switch { 3 => 99, 4 => 100, 6 => 98, 7 => 108, 8 => 109, _ => 0 };
        if (talk != 0) Show(Talk(talk, StoreName));
    }

    public static void FirstRequest() => Show(Talk(69));
    public static void Request(ApartProject2 project) => Show(
        project.c_id == Customer.ID_RUVOD ? Talk(110, null, project.c_id) : project.c_id == Customer.ID_OSTREL ? Talk(111, null, project.c_id) :
        Talk(63, $"{Data.chipModels_K_[project.term_tenantId_[0]].name_}\t{StoreName}\t{District(project)}", project.c_id));

    public static void ProjectFinished(ApartProject2 project)
    {
        Show(Talk(49, $"{District(project)}\t{project.name_}"));
        int page = project.event_id_ switch
        {
            ApartArea.EVENT_ID_WEATHER => SubForm.TYPE_EVENT_PROJECT_WEATHER,
            ApartArea.EVENT_ID_BUSINESS => SubForm.TYPE_EVENT_PROJECT_BUSINESS,
            ApartArea.EVENT_ID_TENANT when !PlayerData.GetInstance().chipModel_find[project.event_param_] => SubForm.TYPE_DEPART_POLICY_EVENT_T,
            ApartArea.EVENT_ID_EXPAND => SubForm.TYPE_EVENT_EXPAND,
            _ => 0,
        };
        if (page != 0) Show(new SubForm(page, project.event_param_));
    }

    // People.
    public static void FirstCustomer() => Show(Talk(66));
    public static void FirstLost() => Show(Talk(AppData.TALK_MSG_ID_INIT_NONROUTE));
    public static void FirstRegular(Customer guest, ChipModel shop) => Show(Talk(117, $"{StoreName}\t{shop.name_}", guest.id_));
    public static void NewRegular(Customer guest, ChipModel shop) => Show(new SubForm(SubForm.TYPE_EVENT_NEWREGULAR, new RegularCard(guest, shop)));

    public static void NewNeighbours(int district, IReadOnlyList<Customer> guests) =>
        Show(new SubForm(SubForm.TYPE_EVENT_NEWCUSTOMER, new ArrivalsCard(district, guests)));

    /// <summary>The player wants to know who it is.</summary>
    public static void PersonChosen(Human_K person, bool followed = false)
    {
        if (person.c_data is not { } customer) return;
        var page = customer.regular_info switch
        {
            Customer.CUSTOMER_ID_CLERK => new SubForm(SubForm.TYPE_CLERK_INFO_DEPART, new ClerkPage(Data.clerk[person.clerk_id])),
            Customer.CUSTOMER_ID_REGULAR => new SubForm(SubForm.TYPE_CUSTOMER_REGULAR_INFO_DEPART, customer.id_),
            _ => new SubForm(followed ? SubForm.TYPE_CUSTOMER_ITIGEN_INFO : SubForm.TYPE_CUSTOMER_ITIGEN_INFO_DEPART, customer.id_),
        };
        (page.human_id, page.isSurprise_) = (person.id, true);
        Show(page);
    }

    // Shops.
    public static void FirstCutOff() => Data.Push(Talk(72));
    public static void FirstOutside() => Show(Talk(83));
    public static void ShopDemolished(TenantData shop, int refund) => Show(Talk(16, $"{shop.tenant_lv + 1}\t{Name(shop)}\t{MyFormBase.YEN("万円", refund)}"));
    public static void FirstSlot(TenantData shop) => Show(Talk(81, $"{Floor(shop)}\t{Name(shop)}"));
    public static void SlotChosen(TenantData shop) => Show(new SubForm(SubForm.TYPE_SERVICE_INTRODUCE, shop));
    public static void LevelUp(TenantData shop) => Show(new SubForm(SubForm.TYPE_TENANT_LVUP, shop));

    public static void LevelUpPossible(TenantData shop, bool first)
    {
        const int fireworkTime = 80;
        PlayerData.Notice(MyFormBase.Replace(Language.LT("<0> <1>がﾚﾍﾞﾙｱｯﾌﾟ可能です!"), $"{Floor(shop)}\t{Name(shop)}"));
        if (first) Show(Talk(84));
        TestForm.mode_hanabi_tenant = fireworkTime;
    }

    public static void ShopChosen(TenantData shop)
    {
        if (AppData.FirstTime(ref Data.save_.ints[AppData.SAVEI_FLAG], AppData.FLAG_EXPL_TENANT_INFO))
            Show(SubForm.MakeTalkForm(SubForm.SpeakerSecretary, "テナント情報では、右側のスクロールバーを下に移動すると、詳しい情報が確認できますよ。", ""));
        Show(new SubForm(SubForm.TYPE_TENANT_INFO_2, shop));
    }
}
