namespace main;

/// <summary>Second names of pictures (IMG) and sheets (SEB); their first ones, and the numbers, stand in content/art.</summary>
public partial class AppData
{
    public const int
        RESCOM_IMG_FLOOR00 = Pictures.Common.StripGround,
        RESCOM_IMG_GROUND00 = Pictures.Common.Ground,
        RESCOM_IMG_SKY00 = Pictures.Common.Sky,
        RESCOM_IMG_GROUND01 = Pictures.Common.GroundPaved,
        RESCOM_IMG_SKY01 = Pictures.Common.SkyGrey,
        RESCOM_IMG_WEATHER = Pictures.Common.Weather,
        RESCOM_IMG_SKY02 = Pictures.Common.SkyEvening,
        RESCOM_IMG_BUILD_SET_ICON2 = Pictures.Common.Lock;

    public const int
        RESCOM_SEB_ESCALATOR2 = Sheets.Common.Escalator,
        RESCOM_SEB_STAIR0 = Sheets.Common.Stairs,
        RESCOM_SEB_STAIR1 = Sheets.Common.StairsWide,
        RESCOM_SEB_ELEVATOR2 = Sheets.Common.Elevator;

    public const int
        RESCOM2_IMG_NUMBER00 = Pictures.Common2.Digits,
        RESCOM2_IMG_HISHO_TALK = Pictures.Common2.HelpStrip,
        RESCOM2_IMG_HEARTBAR = Pictures.Common2.HeartPlate,
        RESCOM2_IMG_LV = Pictures.Common2.Lv,
        RESCOM2_IMG_INCOME_GRAPH00 = Pictures.Common2.ChartBar,
        RESCOM2_IMG_INCOME_GRAPH01 = Pictures.Common2.ChartMonths,
        RESCOM2_IMG_FINGER_D = Pictures.Common2.HandDown,
        RESCOM2_IMG_TENANTINFO_TIP2 = Pictures.Common2.ShopCaptions,
        RESCOM2_IMG_ICON_ITEM = Pictures.Common2.ServiceStates,
        RESCOM2_IMG_ICON_SECRET = Pictures.Common2.Plan,
        RESCOM2_IMG_SKILL_UPDOWN = Pictures.Common2.UpDown,
        RESCOM2_IMG_AREABLOCK_BAR = Pictures.Common2.Progress,
        RESCOM2_IMG_TENANT_BONUS = Pictures.Common2.CanLevel,
        RESCOM2_IMG_NUMBER04 = Pictures.Common2.DigitsRise,
        RESCOM2_IMG_LVUP = Pictures.Common2.WordLevelUp,
        RESCOM2_IMG_ARROW01 = Pictures.Common2.Next,
        RESCOM2_IMG_NUMBER05 = Pictures.Common2.DigitsFall,
        RESCOM2_IMG_REGULAR_STAR = Pictures.Common2.RegularStar,
        RESCOM2_IMG_TENANT_SERVICE_ICON = Pictures.Common2.ServiceMark,
        RESCOM2_IMG_CHARA_HISHO = Pictures.Common2.Secretary,
        RESCOM2_IMG_CHARA_VODEZAR = Pictures.Common2.Merchant,
        RESCOM2_IMG_DOLLAR = Pictures.Common2.Dollar;

    public const int
        RESCOM2_SEB_FINGER_L = Sheets.Common2.HandLeft,
        RESCOM2_SEB_WNDBAR = Sheets.Common2.TitleBar,
        RESCOM2_SEB_NUMBER00 = Sheets.Common2.Digits,
        RESCOM2_SEB_NUMBER01 = Sheets.Common2.DigitsBar,
        RESCOM2_SEB_WNDCORNER = Sheets.Common2.Corners,
        RESCOM2_SEB_ARROW = Sheets.Common2.Arrows,
        RESCOM2_SEB_NUMBER02 = Sheets.Common2.DigitsSmall,
        RESCOM2_SEB_WNDCORNER2 = Sheets.Common2.CornersTail,
        RESCOM2_SEB_NUMBER03 = Sheets.Common2.DigitsHappy,
        RESCOM2_SEB_NUMBER04 = Sheets.Common2.DigitsRise,
        RESCOM2_SEB_SKILL_UPDOWN = Sheets.Common2.UpDown,
        RESCOM2_SEB_ARROW01 = Sheets.Common2.Next,
        RESCOM2_SEB_NUMBER05 = Sheets.Common2.DigitsFall,
        RESCOM2_SEB_TENANTINFO_TIP2 = Sheets.Common2.ShopCaptions,
        RESCOM2_SEB_NUMBER06 = Sheets.Common2.DigitsOther,
        RESCOM2_SEB_ICON_ITEM = Sheets.Common2.ServiceStates,
        RESCOM2_SEB_DOLLAR = Sheets.Common2.Dollar;

    public const int RESHUMAN_SEB_WALK_LEFT = Sheets.Human.WalkLeft;

    public const int RESEVENT_IMG_NEWTENANT_BACK = Pictures.Event.Workshop;
}
