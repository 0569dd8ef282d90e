namespace main;

// What people say on the map, and texts that lie over pictures.
public partial class AppData
{
    public static readonly string[] FUKIDASHITEXT =
    [
        "うーん", "…。", "かえろう", "こんでる", "えっ!?", "また来よう", "いい所だ", "いい景色", "うまい!", "おいしい",
        "いいね!!", "やったぁ!!", "うれしい", "おっ!?", "まさか…", "すごい", "満足", "感動した", "最高!!", "たまらん!!",
        "おっけぇ", "ムムム!!", "これだ!!", "見つけた", "いらっしゃいませ", "こんにちは", "ようこそ", "まいど", "ありがとう", "助かった",
        "ほしいなぁ", "もぐもぐ", "むしゃむしゃ", "閉店か", "おっと", "おぉ!!", "わぉ!!", "ぱくぱく", "がちゃり", "ふぅ",
        "すっきり", "かえれない", "きれい!", "すてき", "いいきもち", "もしもし", "ラーラー♪",
    ];

    const int NoWayHome = 41;

    /// <summary>Words that are drawn as warnings.</summary>
    public static readonly bool[] FUKIDASHIWARNING = [.. FUKIDASHITEXT.Select((_, id) => id == NoWayHome)];

    static Balloon? tmpBalloon_;

    /// <summary>One for each word: hundreds of people talk.</summary>
    readonly Balloon?[] balloons_ = new Balloon?[FUKIDASHITEXT.Length];

    /// <summary>A balloon without a frame: it only brings a text to its place, as sharp as the screen.</summary>
    public static Balloon balloon_ => tmpBalloon_ ??= new("", Graphics.BLACK) { FontSize = 10, Seb = null };

    public void DrawFukidashi(Graphics g, int x, int y, int fukidashiId) => GetBalloon(fukidashiId)?.Draw(g, x, y);

    /// <summary>Null for a word that there isn't.</summary>
    public Balloon? GetBalloon(int fukidashiId)
    {
        if ((uint)fukidashiId >= (uint)FUKIDASHITEXT.Length) return null;
        var balloon = balloons_[fukidashiId] ??= new("", FUKIDASHIWARNING[fukidashiId] ? Balloon.COLOR_RED : Balloon.COLOR_BLUE);
        balloon.Text = Language.LT(FUKIDASHITEXT[fukidashiId]).Trim();
        return balloon;
    }

    public static void DrawString_NoneFukidasi(Graphics g, string str, float dx, float dy, float dw, float dh, int color, int anchor) =>
        DrawFrameless(g, dx, dy, (local, x, y) => TextLayout.Draw(local, str, x, y + 3, dw, dh, color, 0, anchor));

    public static void DrawStringBold_NoneFukidasi(Graphics g, string str, float dx, float dy, float dw, int color1, int color2, int fontSize,
        int anchor, int outlineQuality, float outlineWidth) =>
        DrawFrameless(g, dx, dy, (local, x, y) => SubForm.DrawStringBold_colorAndFontSizeAndWidth(local, str, (int)x, (int)y + 3, (int)dw,
            color1, color2, fontSize, anchor, outlineQuality, outlineWidth));

    static void DrawFrameless(Graphics g, float x, float y, Action<Graphics, float, float> draw)
    {
        balloon_.SetSpace(0, 0, 0, 0, (local, line, left, right) => draw(local, 1 + (left.left + right.right) * 0.5f, line - 5));
        balloon_.Draw(g, x, y);
    }
}
