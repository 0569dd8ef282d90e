using System.Globalization;

namespace ruvod.vavoz.util;

// Hindi may come with a font in the Chanakya layout: each sign has a letter of its own, and they stand in the order in
// which they are drawn. So a text is put into that order first, and then written with the font's letters.
public static partial class Language
{
    /// <param name="text">Written with the font's letters.</param>
    sealed class ChanakyaCache(string text)
    {
        public readonly string Text = text;
        public int Frame = IApplication.TotalFrames;
    }

    const char SHORT_I = '\u093F', HALF = '\u094D', FONT_SHORT_I = 'ç', FONT_REPH = 'ü';
    const string REPH = "\u0930\u094D", REPH_PASSES = "\u093E\u093F\u0940\u0941\u0942\u0943\u0947\u0948\u094B\u094C\u0902:\u0901\u0945";

    /// <summary>The font has nothing to show at these places.</summary>
    const string hindi_empty = "\u095B\u094D\u095E\u0958\u0959\u095A\u095C\u095D\u095F\u0931\u0929\"- ,;\u008D\u017E#\u20AC\u0081\u017D\u008F\u0090&";

    /// <summary>Signs that the letters before them have left in the wrong order.</summary>
    static readonly (string From, string To)[] glyphOrder_ =
    [
        ("üè", "èü"), ("üô", "ôü"), ("üæ", "æü"), ("ü´", "Ě"), ("÷ ü", "÷ü"), ("Çç¸", "çÇ¸"), ("Éç¸", "çÉ¸"), ("È¤ç¸", "çÈ¸¤"),
    ];

    static (string From, string To)[]? chanakya_;
    static readonly Dictionary<string, ChanakyaCache> chanakyaCacheTable_ = [];
    static int chanakyaCacheCheckFrame_;

    public static bool UnicodeToChanakyaEnable { get; set; } = true;

    /// <summary>Is there such a font? The system's show Hindi as it is written.</summary>
    static bool hasChanakya_;

    internal static bool HasChanakya(string code) => code == "hi" && Typeface.Find("default-hi") != null;

    /// <summary>What to draw or measure for a text; in all languages but Hindi the text itself.</summary>
    [return: System.Diagnostics.CodeAnalysis.NotNullIfNotNull(nameof(text))]
    public static string? UnicodeToChanakya(string? text)
    {
        if (!hasChanakya_ || !UnicodeToChanakyaEnable || string.IsNullOrEmpty(text)) return text;
        if (chanakyaCacheTable_.TryGetValue(text, out var known))
        {
            known.Frame = IApplication.TotalFrames;
            return known.Text;
        }
        RemoveExpiredChanakya();
        if (!MoveShortI(text, out string moved)) return moved;
        string result = WriteGlyphs(MoveReph(moved));
        chanakyaCacheTable_[text] = new(result);
        return result;
    }

    static void RemoveExpiredChanakya()
    {
        int frame = IApplication.TotalFrames;
        if (chanakyaCacheCheckFrame_ == frame) return;
        chanakyaCacheCheckFrame_ = frame;
        foreach (var (text, known) in chanakyaCacheTable_)
            if (frame - known.Frame > KeepFrames) chanakyaCacheTable_.Remove(text);
    }

    /// <summary>The short i is spoken after its consonants and written before them.</summary>
    /// <returns>False for a text in which one has no consonant; it stays as far as it has come.</returns>
    static bool MoveShortI(string text, out string moved)
    {
        moved = text;
        for (int i = moved.IndexOf(SHORT_I); i >= 0; i = moved.IndexOf(SHORT_I, i))
        {
            if (i == 0) return false;
            char consonant = moved[i - 1];
            moved = moved.Replace($"{consonant}{SHORT_I}", $"{FONT_SHORT_I}{consonant}");
            for (; i > 1 && moved[i - 2] == HALF; i -= 2)
            {
                if (i == 2) return false;
                char half = moved[i - 3];
                moved = moved.Replace($"{half}{HALF}{FONT_SHORT_I}", $"{FONT_SHORT_I}{half}{HALF}");
            }
        }
        return true;
    }

    /// <summary>An r without vowel is written above the end of the syllable that follows it.</summary>
    static string MoveReph(string text)
    {
        const string end = "  ";    // a syllable may be looked for up to here
        text = (text + end).Replace("\u0936\u094D\u0930\u094D", "\u0178").Replace("\u0924\u094D\u0930\u094D\u092F", "\u02DC\u00D8");
        while (text.IndexOf(REPH, StringComparison.Ordinal) is >= 1 and var reph)
        {
            int from = reph + REPH.Length, last = from;
            while (REPH_PASSES.Contains(text[last])) last++;
            while (text[last + 1] == HALF) last += 2;
            string syllable = text[from..(last + 1)];
            text = text.Replace(REPH + syllable, syllable + FONT_REPH);
        }
        return text[..^end.Length];
    }

    static string WriteGlyphs(string text)
    {
        foreach (var (from, to) in chanakya_ ??= ReadChanakya())
            while (text.Contains(from)) text = text.Replace(from, to);
        foreach (var (from, to) in glyphOrder_) text = text.Replace(from, to);
        return text;
    }

    /// <summary>The order counts: what is written with several letters stands before what is written with one of them.</summary>
    static (string, string)[] ReadChanakya() =>
    [
        .. from line in BuiltInLines("Chanakya.txt")
           let cells = line.Split('\t')
           let to = Letters(cells[1])
           where to.AsSpan().IndexOfAny(hindi_empty) < 0
           select (Letters(cells[0]), conv(to)),
    ];

    static string Letters(string codes) => string.Concat(codes.Split(' ').Select(code => (char)int.Parse(code, NumberStyles.HexNumber, CultureInfo.InvariantCulture)));

    /// <summary>The font leaves the places of Latin letters to these.</summary>
    static string conv(string text) => string.Concat(text.Select(c => c is >= '@' and <= '}' ? (char)(c + 0xC0) : c));
}
