namespace form;

// The table of pages: a number and a row for each type. What a page does stands in a class of its own.
public partial class SubForm
{
    /// <summary>What a page shows. Each has its row below.</summary>
    public const int
        TYPE_TALK = 0, TYPE_DIALOG = 1, TYPE_DIALOG_CHARA = 2,
        TYPE_MAIN_MENU = 3, TYPE_SETTING_MENU = 4, TYPE_ACTION_MENU = 5, TYPE_LIST_MENU = 6, TYPE_INFO_MENU = 7, TYPE_SYSTEM_MENU = 8,
        TYPE_EVENT = 9, TYPE_CONFIG = 10, TYPE_MANUAL = 11, TYPE_SAVE = 12, TYPE_NEWS = 13, TYPE_WAIT = 14,
        TYPE_CLEARPOINT = 15, TYPE_ENDING = 16, TYPE_NO_MYMENU = 17, TYPE_SAVE_MENU = 18,
        TYPE_BUILD = 19, TYPE_BUILD_INFO = 20, TYPE_DESTRUCT = 21,
        TYPE_DEPART_INFO = 22, TYPE_DEPART_POLICY = 23, TYPE_DEPART_POLICY_RANKUP = 24, TYPE_DEPART_POLICY_EVENT_T = 25, TYPE_DEPART_POLICY_CHANGE = 26,
        TYPE_SPFLOOR_DICTIONARY = 27, TYPE_SPFLOOR_DICTIONARY_TBUY = 28,
        TYPE_TENANT_INFO = 29, TYPE_TENANT_INFO_2 = 30, TYPE_TENANT_INFO_BUILD = 31,
        TYPE_TENANT_ALL = 32, TYPE_TENANT_INCOME = 33, TYPE_TENANT_LVUP = 34, TYPE_TENANT_BONUS = 35,
        TYPE_SKILL_ALL = 36, TYPE_SKILL_EQUIP = 37, TYPE_SKILL_EQUIPCHANGE = 38,
        TYPE_SKILL_BUY_TOP = 39, TYPE_SKILL_BUY = 40, TYPE_SKILL_BUY_TENANT = 41, TYPE_SKILL_BUY_SECRET = 42, TYPE_SKILL_SELL = 43, TYPE_SKILL_GET = 44,
        TYPE_SERVICE_INTRODUCE = 45, TYPE_SERVICE_INTRODUCE2 = 46, TYPE_SERVICE_ONOFF = 47, TYPE_SERVICE_CHANGE = 48, TYPE_SERVICE_DEVELOP = 49,
        TYPE_CUSTOMER_LIST = 50, TYPE_CUSTOMER_APART_LIST = 51, TYPE_CUSTOMER_REGULAR_INFO = 52, TYPE_CUSTOMER_REGULAR_INFO_DEPART = 53,
        TYPE_CUSTOMER_ITIGEN_INFO = 54, TYPE_CUSTOMER_ITIGEN_INFO_DEPART = 55,
        TYPE_AREA_TOP = 56, TYPE_AREA_TOP2 = 57, TYPE_AREA_ATTRACT = 58, TYPE_AREA_INVEST_INFO = 59, TYPE_AREA_INVEST_ADD = 60,
        TYPE_AREA_INVEST_SALE = 61, TYPE_AREA_LVUP = 62, TYPE_AREA_CONST_SELECT = 63, TYPE_AREA_BATTLE = 64, TYPE_AREA_RIVAL_INFO = 65,
        TYPE_CLERK_MANAGER = 66, TYPE_CLERK_SELECT_INFO = 67, TYPE_CLERK_INFO = 68, TYPE_CLERK_INFO_DEPART = 69,
        TYPE_SALE_RESULT = 70, TYPE_SALE_RESULT_RANKUP = 71, TYPE_ADVERTISE = 72,
        TYPE_EVENT_EXPAND = 73, TYPE_EVENT_NEWCUSTOMER = 74, TYPE_EVENT_NEWREGULAR = 75, TYPE_EVENT_NEWREGULAR_BONUS = 76,
        TYPE_EVENT_RIVALAPPEAR = 77, TYPE_EVENT_RIVALESCAPE = 78, TYPE_EVENT_DEPART_RANKUP = 79,
        TYPE_EVENT_PROJECT_WEATHER = 80, TYPE_EVENT_PROJECT_BUSINESS = 81, TYPE_MONTH_RANKUP = 82, TYPE_TWITTED = 83;

    static Page PageOf(int type) => type switch
    {
        TYPE_WAIT => new WaitPage(),
        TYPE_MAIN_MENU => new MainMenu(),
        TYPE_ACTION_MENU or TYPE_INFO_MENU or TYPE_SYSTEM_MENU => new MenuPage(),
        TYPE_SAVE_MENU => new SaveMenu(),
        TYPE_CONFIG => new SettingsPage(),
        TYPE_MANUAL => new ManualPage(),
        TYPE_SAVE => new SavePage(),
        TYPE_CLEARPOINT => new ScorePage(),
        TYPE_BUILD => new BuildPage(),
        TYPE_DEPART_INFO => new StorePage(),
        TYPE_DEPART_POLICY_EVENT_T => new NewModelCard(),
        TYPE_SPFLOOR_DICTIONARY or TYPE_SPFLOOR_DICTIONARY_TBUY => new FloorBook(),
        TYPE_TENANT_INFO_BUILD => new ModelPage(),
        TYPE_TENANT_ALL => new ShopListPage(),
        TYPE_TENANT_INCOME => new AccountsPage(),
        TYPE_SKILL_BUY_TENANT => new ModelShop(),
        TYPE_SKILL_BUY_SECRET => new PlanShop(),
        TYPE_CUSTOMER_LIST => new CustomersPage(),
        TYPE_CUSTOMER_APART_LIST => new ResidentsPage(),
        TYPE_CUSTOMER_REGULAR_INFO or TYPE_CUSTOMER_REGULAR_INFO_DEPART => new RegularPage(),
        TYPE_CUSTOMER_ITIGEN_INFO or TYPE_CUSTOMER_ITIGEN_INFO_DEPART => new GuestPage(),
        TYPE_AREA_TOP2 => new TownPage(),
        TYPE_AREA_RIVAL_INFO or TYPE_EVENT_RIVALAPPEAR or TYPE_EVENT_RIVALESCAPE => new RivalPage(),
        TYPE_CLERK_MANAGER => new BandsPage(),
        TYPE_CLERK_SELECT_INFO => new HiringPage(),
        TYPE_SALE_RESULT_RANKUP => new RankUpCard(),
        TYPE_ADVERTISE => new AdvertsPage(),
        TYPE_EVENT_EXPAND => new ExpandCard(),
        TYPE_EVENT_NEWREGULAR_BONUS => new GiftCard(),
        TYPE_EVENT_PROJECT_WEATHER or TYPE_EVENT_PROJECT_BUSINESS => new ProjectCard(),
        TYPE_MONTH_RANKUP => new GoalsPage(),
        TYPE_TWITTED => new SharePage(),    // only developers have it in their menu

        // No menu, event or talk opens these: they work, and wait for a way that leads to them.
        TYPE_DIALOG_CHARA => new TallDialog(""),
        TYPE_SETTING_MENU => new EmptyMenu(),
        TYPE_LIST_MENU => new MenuPage(),
        TYPE_SKILL_BUY_TOP => new TradePage(),
        TYPE_SKILL_BUY => new SkillsForSale(),
        TYPE_SKILL_SELL => new OwnSkills(),
        TYPE_SKILL_GET => new GivenSkills(),
        TYPE_AREA_TOP => new CountingPage(),
        TYPE_AREA_ATTRACT => new AttractedCard(),
        TYPE_AREA_INVEST_ADD => new InvestmentPage(),
        TYPE_AREA_LVUP => new AreaCard(),
        TYPE_AREA_BATTLE => new ContestsPage(),
        TYPE_AREA_INVEST_INFO => new EmptyPage(stays: true),
        TYPE_ENDING or TYPE_DEPART_POLICY_RANKUP or TYPE_EVENT_DEPART_RANKUP => new EmptyPage(AppData.SOFT_NONE),
        _ => new EmptyPage(),
    };

    /// <summary>Pages about a shop.</summary>
    static Page PageOf(int type, TenantData shop) => type switch
    {
        TYPE_TENANT_INFO_2 => new ShopPage(shop),
        TYPE_TENANT_LVUP => new ShopLevelCard(shop),
        TYPE_TENANT_BONUS => new PointsPage(shop),
        TYPE_SERVICE_INTRODUCE or TYPE_SERVICE_INTRODUCE2 => new OfferPage(shop),
        TYPE_SERVICE_ONOFF => new ServicesPage(shop),
        TYPE_SERVICE_CHANGE => new ServiceCard(shop),
        TYPE_SERVICE_DEVELOP => new AttemptCard(shop),
        TYPE_SALE_RESULT => new SaleResultCard(shop),

        // Nothing opens these.
        TYPE_TENANT_INFO => new UnseenShopPage(shop),
        TYPE_SKILL_EQUIP => new SlotsPage(shop),
        _ => throw new InvalidOperationException($"page {type} shows no shop"),
    };

    /// <summary>Entries of the menus.</summary>
    internal const int
        MENU_BUILD = 0, MENU_AREA = 1, MENU_ACTION = 2, MENU_INFO = 3, MENU_SYSTEM = 4, MENU_SHARE = 5, MENU_BUYTENANT = 6, MENU_CLERK = 7,
        MENU_ADVERTISE = 8, MENU_SALE = 9, MENU_DEPART = 10, MENU_INCOME = 11, MENU_DICTONARY = 12, MENU_STORE = 13, MENU_CUSTOMER = 14,
        MENU_RANKUP = 15, MENU_SAVE = 16, MENU_CONFIG = 17, MENU_TUTORIAL = 18, MENU_RANKING = 19, MENU_EXIT = 20,
        MENU_CONTINUE = 21, MENU_NEWGAME = 22, MENU_DELETE = 23;

    /// <summary>Why the page of goals opens: the player may apply for the next level; its goals are new; he sees such a page for the first time.</summary>
    internal const int GoalsToApply = 0, GoalsAhead = 1, FirstGoals = 2;

    /// <summary>The merchant came by himself, and has just introduced himself.</summary>
    internal const int OpenedByClock = 1;

    /// <summary>Menus stand at a point of their own, and stay visible under the pages that they opened.</summary>
    public bool IsMenu() => Page is MenuPage;
}
