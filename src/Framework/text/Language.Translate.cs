using System.Globalization;

namespace ruvod.vavoz.util;

// Each text is looked up right before it is drawn. What was drawn lately is remembered, so that a text on the screen
// costs one look into a dictionary.
public static partial class Language
{
    sealed class Translation(string text)
    {
        public readonly string Text = text;
        public int LastUse = IApplication.TotalFrames;
    }

    const int KeepFrames = 20;
    const char BACKSPACE = '\b';

    /// <summary>How tables write a tab within a text: as "\t", whose first letter is shown like this.</summary>
    const string TAB = "¥t";

    static readonly Lock lock_ = new();
    static readonly Dictionary<(string Text, string? Args), Translation> translateCacheTable_ = [];
    static readonly List<(string, string?)> expired_ = [];

    /// <param name="tabCheck">Parts between tabs may be translated one by one.</param>
    public static string? TranslateText(string? text, bool tabCheck = true)
    {
        if (string.IsNullOrEmpty(text)) return text;
        if (GetTranslateCache(text, null) is { } known) return known;
        return SetTranslateCache(text, null, CallTranslateText(text, tabCheck));
    }

    /// <summary>Translates a text and fills its places "&lt;0>", "&lt;1>" … from <paramref name="args"/>, which stand between tabs.</summary>
    public static string LT(string? text, string? args = null)
    {
        if (string.IsNullOrEmpty(text)) return "";
        if (string.IsNullOrEmpty(args)) return TranslateText(text, true)!;
        return GetTranslateCache(text, args) ?? SetTranslateCache(text, args, StringUtil.Replace(TranslateText(text, true), args)!);
    }

    public static string LT(string? text, long number) => LT(text, number.ToString(CultureInfo.InvariantCulture));
    public static string LT(string? text, Exception error) => LT(text, error.ToString());

    public static string TranslateSoftLabel(string label) =>
        label == "" || !translateEnable_ ? label : FindSoftLabel(Translations.Normalize(label)) ?? label;

    static string? FindSoftLabel(string key) =>
        softlabelTable_ != null && softlabelTable_.TryGet(key, out string own) ? own
        : !Japanese() && (Pack?.SoftLabels ?? builtInSoftLabelTable_).TryGet(key, out string common) ? common : null;

    static string CallTranslateText(string source, bool tabCheck)
    {
        string text = source.Replace('\\', '¥');
        if (text.Contains(BACKSPACE))    // marked as translated already
        {
            if (!forceTranslateEnable_) return Console(text.Replace("\b", ""));
            text = text.Trim(BACKSPACE);
        }
        if (!translateEnable_) return Console(text);
        if (_translateText(text) is { } translated) return translated;
        if (!text.Contains('\t')) return text;
        if (_translateText(text.Replace("\t", TAB)) is { } whole) return whole.Replace(TAB, "\t");
        if (!tabCheck) return text;
        return string.Join('\t', StringUtil.Split(text, "\t").Select(part => _translateText(part) ?? part));

        static string Console(string text)
        {
            TranslateConsoleText(text, out string result);
            return result;
        }
    }

    /// <summary>A text whose last tags were only added around it is known without them.</summary>
    static string? _translateText(string text)
    {
        int end = text.Length;
        while (true)
        {
            if (_translateText2(text[..end]) is { } translated) return translated + text[end..];
            int tag = text.LastIndexOf("</", end, StringComparison.Ordinal);
            if (tag < 0 || end == 0 || text[end - 1] != '>' || text.IndexOf('>', tag) != end - 1) return null;
            end = tag;
        }
    }

    static string? _translateText2(string text, bool forced = true)
    {
        int position = Translations.PositionLength(text);
        string key = Translations.Normalize(text[position..]);
        string? found = textTable_ != null && textTable_.TryGet(key, out string own) ? own
            : forceTextTable_ != null && forceTextTable_.TryGet(key, out own) ? own
            : !Japanese() && (Pack?.Texts ?? builtInTextTable_).TryGet(key, out string common) ? common : null;
        if (found == null)
        {
            found = FindSoftLabel(key);
            if (forced && forceTranslateEnable_) found = ForceTranslation(found ?? text[position..]) ?? found;
        }
        bool differs = TranslateConsoleText(found ?? text[position..], out string result);
        return found == null && !differs ? null : text[..position] + result;
    }

    static string? GetTranslateCache(string source, string? args)
    {
        lock (lock_)
        {
            if (!translateCacheTable_.TryGetValue((source, args), out var known)) return null;
            known.LastUse = IApplication.TotalFrames;
            return known.Text;
        }
    }

    static string SetTranslateCache(string source, string? args, string result)
    {
        lock (lock_) translateCacheTable_[(source, args)] = new(result);
        return result;
    }

    static void RemoveExpiredTranslateCache(object? sender, EventArgs e)
    {
        lock (lock_)
        {
            foreach (var (key, known) in translateCacheTable_)
                if (IApplication.TotalFrames - known.LastUse >= KeepFrames) expired_.Add(key);
            foreach (var key in expired_) translateCacheTable_.Remove(key);
            expired_.Clear();
        }
    }

    internal static void ClearCache()
    {
        lock (lock_) translateCacheTable_.Clear();
    }
}
