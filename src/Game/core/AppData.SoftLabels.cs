/*
 * Defines the soft key labels as a set of integer ids and one table of display texts. The two are
 * joined only by position: an id is the index of its text, so softLabels_[SOFT_MODORU] reads entry
 * 3. Ids run without a gap from 0 to 60, and the table has 61 entries to match.
 */
namespace main;

/// <summary>
/// Labels of the two soft keys. Screens compare them as they stand here; only what the player sees is translated.
/// </summary>
public partial class AppData
{
    /// <summary>
    /// Add new ids at the end and give the table an entry in the same change. Inserting one in the
    /// middle shifts the texts behind it.
    /// </summary>
    public const int
        SOFT_NONE = 0, SOFT_KETTEI = 1, SOFT_SYURYOU = 2, SOFT_MODORU = 3, SOFT_HAI = 4, SOFT_IIE = 5,
        SOFT_KAKUNIN = 6, SOFT_SAVE = 7, SOFT_MENU = 8, SOFT_MAP = 9, SOFT_PORT = 10, SOFT_CULTIVATION = 11,
        SOFT_NORMAL = 12, SOFT_DEPARTURE = 13, SOFT_ALL = 14, SOFT_KANRYOU = 15, SOFT_HELP = 16, SOFT_MY = 17,
        SOFT_HIGH_RANK = 18, SOFT_SITE = 19, SOFT_KAKAKU_ZYUN = 20, SOFT_NINKI_ZYUN = 21, SOFT_ZAIRYOU_ZYUN = 22,
        SOFT_SEISAN = 23, SOFT_KAISHI = 24, SOFT_HENSYU = 25, SOFT_AISYOU = 26, SOFT_KAITEN = 27, SOFT_URIBA = 28,
        SOFT_MARKET = 29, SOFT_TITLE = 30, SOFT_TSUGIE = 31, SOFT_KEIEI = 32, SOFT_LEFT = 33, SOFT_RIGHT = 34,
        SOFT_EXPORT = 35, SOFT_AROUND = 36, SOFT_DISPATCH = 37, SOFT_SCOUT = 38, SOFT_AUTO = 39, SOFT_HINT = 40,
        SOFT_SORT = 41, SOFT_HOSOKU = 42, SOFT_INIT = 43, SOFT_ESCAPE = 44, SOFT_HIGHSPEED = 45,
        SOFT_NORMALSPEED = 46, SOFT_KAIZYO = 47, SOFT_SALE = 48, SOFT_CHANGE = 49, SOFT_REMOVE = 50,
        SOFT_EXPLAIN = 51, SOFT_INFO = 52, SOFT_SCOPE = 53, SOFT_CUSTOMER = 54, SOFT_TENANT = 55, SOFT_ON = 56,
        SOFT_OFF = 57, SOFT_HINT_ON = 58, SOFT_HINT_OFF = 59, SOFT_CANCEL = 60;

    /// <summary>
    /// Compare ids and not texts: entries 21 and 29 hold the same word. Entry 0 is an empty string
    /// rather than null, so SOFT_NONE can be looked up like the others. The readonly keyword guards
    /// only the reference; the entries themselves can still be overwritten.
    /// </summary>
    public static readonly string[] softLabels_ =
    [
        "", "決定", "終了", "戻る", "はい", "いいえ", "確認", "セーブ", "メニュー", "MAP", "港湾", "開拓", "通常", "出発",
        "全て", "完了", "HELP", "自分", "上位", "ｻｲﾄ", "価格", "人気", "材料", "生産", "開始", "編集", "相性", "回転",
        "売場", "人気", "称号", "次へ", "報告書", "←", "→", "輸出", "宙域", "派遣", "偵察", "自動", "ヒント", "順番", "捕捉",
        "初期化", "退却", "高速", "標準", "解除", "販売", "切替", "外す", "説明", "情報", "追跡", "お客", "店舗", "ON", "OFF",
        "ﾋﾝﾄON", "ﾋﾝﾄOFF", "中止",
    ];
}
