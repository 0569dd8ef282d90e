namespace data_lumo;

public partial class PlayerData
{
    /// <summary>Times of a month as week × 100 + percent of the week: everybody goes home, nobody comes in any more.</summary>
    public static readonly int RETURNHOUR = 325, RETURNHOUR_ENTRANCE = 260;

    /// <summary>Popularity that starts a fever: at first, more after each fever, at most.</summary>
    public static readonly int DEPART_FEVERP_INIT = 20000, DEPART_FEVERP_ADD = 0, DEPART_FEVERP_MAX = 20000;

    /// <summary>Places on the map of districts.</summary>
    public static readonly int NUM_AREABLOCK = 16;

    public static readonly int WEATHER_SPEED_RAIN = 6;

    /// <summary>A popularity mark: height of its hop, and the frames in which it shows, lands, rests and goes.</summary>
    public static readonly int DEPART_EFPUP_DIS = 80000;
    public static readonly int[] DEPART_EFPUP_TIME = [5, 9, 15, 31];

    /// <summary>Rise of a firework of the sale.</summary>
    public static readonly int UP_TIME = 22;

    /// <summary>Popularity by action and climate, from the best to the worst.</summary>
    public static readonly int[][] SALE_ADDVALUE =
    [
        [1000, 800, 600, 400, 200],
        [-300, -300, -300, -300, -300],
        [500, 500, 500, 500, 500],
        [3000, 2500, 2000, 1500, 1000],
        [100, 100, 100, 100, 100],
        [300, 250, 200, 150, 100],
        [1000, 500, 100, -300, -500],
    ];

    /// <summary>Popularity when a sale month begins, by climate: the second row August, the third December.</summary>
    public static readonly int[][] PARAM_SALE = [[2000, 1500, 1000, 800, 600], [2500, 1850, 1200, 1000, 800], [3000, 2250, 1500, 1250, 1000]];

    /// <summary>Two lines about the climate, from the worst to the best.</summary>
    public static readonly string[][] BUSINESS_COMMENT =
    [
        ["大不況です…", "じっと耐えましょう。"],
        ["世間は不況の様です。", "影響がでそうです。"],
        ["景気はそこそこです。", "普通にいきましょう。"],
        ["景気は好景気です。", "強気にいきましょう。"],
        ["景気は絶好調。", "街はバブル気分です。"],
    ];

    /// <summary>Adverts: popularity by climate from the best to the worst, cost, store level from which they are offered.</summary>
    public static readonly int[][] ADVER_VALUE =
    [
        [500, 450, 400, 200, 70, 10, 0],
        [600, 500, 450, 200, 70, 45, 1],
        [700, 650, 500, 200, 200, 320, 2],
        [900, 700, 500, 500, 200, 500, 3],
        [1000, 1000, 1000, 1000, 1000, 1200, 4],
    ];
    public const int AdvertCost = 5, AdvertLevel = 6;

    public static readonly string[] ADVER_NAME = ["ﾁﾗｼ配布", "ﾈｯﾄ広告", "宣伝CAR", "ｱﾄﾞﾊﾞﾙｰﾝ", "TVCM"];
    public static readonly string[] ADVER_EXPLAIN =
        ["ﾁﾗｼによる宣伝", "ﾈｯﾄによる宣伝", "宣伝CARを利用して宣伝", "ｱﾄﾞﾊﾞﾙｰﾝを利用して宣伝", "TVCMを利用して宣伝"];

    public static readonly string[] WEATHER_COMMENT_RAIN = ["今月は雨模様です。", "今月はぽつぽつ雨です。", "今月は大雨です。"];
    public static readonly string[] WEATHER_COMMENT_SNOW = ["今月は雪ですね。", "今月は吹雪そうです。"];
    public static readonly string[] TOPIC_STR = ["微妙", "低い", "ふつう", "高い", "最高", "極上"];

    /// <summary>How fast the chances of sun, cloud and rain move.</summary>
    public static readonly int[] NOWWEATHER_RATE = [70, 20, 10];

    /// <summary>Chances of the climate's next move, summed up: two bands down … two bands up.</summary>
    public static readonly int[] BUSINESS_NEXTRANK_RATE = [7, 19, 59, 84, 100];

    /// <summary>Frames in which something changes in the window of the month's report, and in that of a sale.</summary>
    public static readonly int[] middleWindow_animeTime = [20, 50, 90, 100, 155, 10, 95];

    /// <summary>What changes: the calendar rolls on; the sum of the books appears; the books go; the forecast appears.</summary>
    public const int CalendarRolls = 0, SumAppears = 1, BooksGo = 2, ForecastAppears = 3, ReportEnds = 4, SaleAppears = 5, SaleEnds = 6;
}
