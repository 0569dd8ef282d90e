namespace data_lumo;

/// <summary>
/// The state of the player's store apart from its building: what has been found, money's report book, popularity,
/// climate and weather, goals, and the list of all shops. The clock drives it step by step, and at the turn of each
/// week, month and year.
/// </summary>
public partial class PlayerData
{
    const int HEART_MAX = 9999;

    static PlayerData? instance { get => Only<PlayerData>.Value; set => Only<PlayerData>.Value = value; }

    static AppData apdat_ => AppData.GetInstance();

    // The size of the building and the state of popularity are asked for everywhere, without the object.
    /// <summary>Columns, basements and floors that the building may have.</summary>
    public static int now_HNNum, now_BFNum, now_FNum;
    public static int depart_popularPoint;

    /// <summary>Steps since the fever began.</summary>
    public static int fever_cnt;

    public int num_heart, getNum_heart;

    /// <summary>National rank, 1 is the best, and the one before.</summary>
    public int now_departRank, pri_departRank;

    /// <summary>All shops, in the order in which they appeared.</summary>
    public readonly VList<TenantData> tenantData_v = [];

    // Found things, by their place in the tables.
    /// <summary>Models in the order of the build menu.</summary>
    public readonly VList<int> getModelOrder_v = [];
    public int[] chipModel_haveNum = [];
    public bool[] chipModel_find = [], chipModel_store = [], chipModel_discoverRareItem = [];
    public int[] item_numHave = [];
    public bool[] item_numFind = [], item_store = [];

    /// <summary>Exist: stands in the building now. Build: could be built now.</summary>
    public bool[] spFloor_numFind = [], spFloor_numExist = [], spFloor_numBuild = [], spFloor_store = [];
    public bool[] customer_find = [], clerk_find = [];

    /// <summary>Clerk of 9F–12F, 5F–8F, 1F–4F and the basements.</summary>
    public readonly int[] clerk_id = new int[4];

    public int numCustomer_year, numCustomer_allTime;
    public readonly int[] depart_month_numCostomer = new int[AppData.MonthsOfYear];

    /// <summary>Level 0–5, and which of the goals for the next one have been met.</summary>
    public int depart_lv;
    public readonly bool[] flg_rup = new bool[4];
    public int ranking_step;

    /// <summary>Ticks until the next goals are shown; and whether they were.</summary>
    public int nextRank_cnt;
    public bool flg_nextRankWatch;

    // Sums over all shops.
    public int depart_charm, depart_topic, depart_serving, depart_romance, depart_upkeep, depart_averageIncome, depart_userNum;
    public int num_stair, num_escalator, num_elevator;

    /// <summary>Best month of all shops together.</summary>
    public int depart_topMonthIncome;

    /// <summary>The report book: this year, last year; row; month; income, expense.</summary>
    public readonly int[][][][] player_income = MakeReportBook();

    /// <summary>Weight of the shops by kind, and in percent.</summary>
    public readonly int[] depart_kindPoint = new int[TenantData.KIND_NUM], depart_kindParsent = new int[TenantData.KIND_NUM];

    /// <summary>What one shop of a kind counts; there are many models of some kinds, and few of others.</summary>
    public readonly float[] tenantKind_rate = new float[TenantData.KIND_NUM];

    /// <summary>Share against the rival among the homes, the offices and the people of the park.</summary>
    public readonly int[] depart_share = new int[3];

    public int depart_feverNum, flg_fever;

    /// <summary>The business climate 0–100, where it drifts to, for how many weeks, and by how much each week.</summary>
    public int business_value, business_goalValue, business_week, business_v;
    public int businessValue_middleWindow, business_revise;

    public int now_weather, next_weather;

    /// <summary>Chances of sun, cloud and rain.</summary>
    public readonly int[] nowWeather_point = new int[3];

    public bool flg_middleWindow;
    public int cnt_middleWindow, mode_middleWindow;

    /// <summary>The hop of the marks on shops with a bonus; two hops, three pauses.</summary>
    public readonly JampObj tBonus_jamp = new();
    public int tBonus_jampCnt;

    /// <summary>Only stored; the week counts down.</summary>
    public int rival_cnt, rival_cntWeek, rival_mode, rival_id;

    public int flg_eventAct, flg_eventAct2, flg_eventAct3, flg_game, flg_newMark;
    public readonly bool[] flg_adverUse = new bool[ADVER_NUM];

    /// <summary>How the last development of a service went.</summary>
    public bool flg_serviceDevelopSccess;

    /// <summary>Shops that closed because they were sold out.</summary>
    public int num_lostItem;

    /// <summary>The equipment among the models.</summary>
    public readonly VList<ChipModel> equipBuild_v = [];

    /// <summary>Profits that a page draws.</summary>
    public readonly int[] depart_benefit_month = new int[AppData.MonthsOfYear];

    /// <summary>The score: what there is, and its points.</summary>
    public readonly long[][] clear_point = Rows(CPOINT_END, () => new long[2]);

    static int[][][][] MakeReportBook() =>
        Rows(2, () => Rows(REPORT_BENEFIT + 1, () => Rows(AppData.MonthsOfYear, () => new int[2])));

    static T[] Rows<T>(int count, Func<T> row) => [.. Enumerable.Range(0, count).Select(_ => row())];

    public static PlayerData GetInstance() => instance ??= new();

    PlayerData() => Reset();

    /// <summary>Everything as before the first game. Others hold this object and its lists, so they stay.</summary>
    public void Reset()
    {
        (now_HNNum, now_BFNum, now_FNum) = (12, 0, 4);
        depart_popularPoint = fever_cnt = flg_fever = depart_feverNum = 0;
        num_heart = getNum_heart = numCustomer_year = numCustomer_allTime = num_lostItem = 0;
        now_departRank = pri_departRank = WorstRank;
        tenantData_v.Clear();
        getModelOrder_v.Clear();
        equipBuild_v.Clear();
        depart_lv = ranking_step = nextRank_cnt = depart_topMonthIncome = 0;
        depart_charm = depart_topic = depart_serving = depart_romance = depart_upkeep = depart_averageIncome = depart_userNum = 0;
        num_stair = num_escalator = num_elevator = 0;
        flg_nextRankWatch = flg_middleWindow = flg_serviceDevelopSccess = false;
        cnt_middleWindow = mode_middleWindow = businessValue_middleWindow = business_revise = 0;
        (business_value, business_goalValue, business_week, business_v) = (50, 50, 4, 0);
        now_weather = next_weather = WEATHER_SUN;
        FirstWeather.CopyTo(nowWeather_point, 0);
        rival_cnt = rival_cntWeek = rival_mode = rival_id = 0;
        flg_eventAct = flg_eventAct2 = flg_eventAct3 = flg_game = flg_newMark = 0;
        foreach (int[] values in new[] { depart_month_numCostomer, depart_kindPoint, depart_kindParsent, depart_share, depart_benefit_month }) Array.Clear(values);
        foreach (int[] book in player_income.SelectMany(year => year).SelectMany(row => row)) Array.Clear(book);
        Array.Fill(clerk_id, CLERK_ID_NONE);
        Array.Clear(flg_rup);
        Array.Clear(flg_adverUse);
        foreach (long[] score in clear_point) Array.Clear(score);
        tBonus_jamp.SetInitData(0, 30000, 5, 8);
        tBonus_jampCnt = 0;
        StopEffects();
    }

    const int WorstRank = 1000;
    static readonly int[] FirstWeather = [2500, 100, 50];

    int[] Save => apdat_.save_.ints;

    /// <summary>Tells the player something. A notice counts steps, so that in a fast game it needs more of them to be read.</summary>
    internal static void Notice(string text, int wait = 0)
    {
        const int length = 44, lengthWhenFast = 105;
        apdat_.AddPopupMessage(-1, text, -1, -1, apdat_.save_.ints[AppData.SAVEI_GAME_SPEED] == 1 ? lengthWhenFast : length, wait);
    }

    /// <summary>A new store, after <see cref="Reset"/>.</summary>
    public void NewGame()
    {
        num_heart = 10;
        depart_popularPoint = GetFeverPoint() / 2;
        MakeLists();
        BeginRows(default);
        flg_eventAct |= EVENT_ACT_RANKUP_VODEZAR;
    }

    /// <summary>What is known and had from the start, from these rows of the tables on.</summary>
    void BeginRows(Tables from)
    {
        for (int i = from.Models; i < apdat_.chipModels_K_.Length; i++)
        {
            if (apdat_.chipModels_K_[i] is not { } model) continue;
            chipModel_haveNum[i] = Math.Max(model.haveNum_, 0);
            chipModel_store[i] = model.store_lv_ == 0;
            chipModel_find[i] = model.Check(ChipModel.FLAG_INIT) || model.haveNum_ > 0;
            if (chipModel_find[i]) getModelOrder_v.Add(i);
        }
        for (int i = from.Services; i < item_numFind.Length; i++) item_numFind[i] = apdat_.service[i].Check(Known);
        for (int i = from.Floors; i < spFloor_numFind.Length; i++)
        {
            spFloor_numFind[i] = apdat_.spFloor[i].Check(Known);
            spFloor_store[i] = apdat_.spFloor[i].store_lv_ == 0;
        }
        foreach (var guest in apdat_.customer)
            if (guest.id_ >= from.Customers && (guest.flag_ & Customer.FLAG_INIT) != 0) customer_find[guest.id_] = true;
        foreach (var worker in apdat_.clerk)
            if (worker.id_ >= from.Clerks && (worker.flag_ & Clerk.FLAG_INIT) != 0) clerk_find[worker.id_] = true;
    }

    /// <summary>Bit of everything that is known from the start.</summary>
    const int Known = 1;

    /// <summary>As long as the tables are now.</summary>
    void MakeLists()
    {
        int models = apdat_.chipModels_K_.Length, services = apdat_.service.Length, floors = apdat_.spFloor.Length;
        chipModel_haveNum = new int[models];
        (chipModel_find, chipModel_store, chipModel_discoverRareItem) = (new bool[models], new bool[models], new bool[models]);
        item_numHave = new int[services];
        (item_numFind, item_store) = (new bool[services], new bool[services]);
        (spFloor_numFind, spFloor_numExist, spFloor_numBuild, spFloor_store) = (new bool[floors], new bool[floors], new bool[floors], new bool[floors]);
        (customer_find, clerk_find) = (new bool[apdat_.customer.Length], new bool[apdat_.clerk.Length]);
        CreateEquipBuildV();
    }

    public void SetTenantData(TenantData t_data) => tenantData_v.Add(t_data);
    public void RemoveTenantData(TenantData t_data) => tenantData_v.RemoveElement(t_data);
}
