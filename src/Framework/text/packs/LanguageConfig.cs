using System.Text.RegularExpressions;

namespace ruvod.vavoz.util;

/// <summary>
/// "config.inf" beside the language packs: which of them may be chosen, and in which order they are offered. What it
/// leaves open depends on the build.
/// </summary>
public sealed partial class LanguageConfig
{
    [Flags]
    public enum Flag
    {
        Switch = 1, Create = 2, Disable = 4,

        /// <summary>Nothing given.</summary>
        Empty = 255,
    }

    public sealed class Settings(string code, int priority, Flag flag)
    {
        public string code_ = code.ToLowerInvariant().Trim();

        /// <summary>The larger comes first; −1 when not given.</summary>
        public int priority_ = priority;

        public Flag flag_ = flag;

        public Settings(Settings other) : this(other.code_, other.priority_, other.flag_) { }

        public bool Check(Flag flag) => (flag_ & flag) != 0;
    }

    enum Section { None, Config, Global, Language }

    const int PriorityStep = 100, OwnPriority = 200, OtherPriority = 100;

    public int version_;
    public Flag flag_ = Flag.Empty;
    public List<Settings> settings_ = [];
    public bool switchable_, creatable_;

    /// <summary>Are there packs at all?</summary>
    public bool enable_;

    static string Build => Config.LANGUAGE switch { Language.JAPANESE => "ja", Language.ENGLISH => "en", _ => "mu" };

    public void Load(byte[]? bytes)
    {
        if (bytes == null) return;
        settings_ = [];
        flag_ = Flag.Empty;
        var section = Section.None;
        bool global = false, language = false;
        string[] lines = StringUtil.GetString(bytes).Split('\n', StringSplitOptions.RemoveEmptyEntries);
        for (int i = 0; i < lines.Length; i++)
        {
            string line = lines[i].Trim();
            if (line == "" || line[0] == ';') continue;
            if (ConfigHead().IsMatch(line)) section = Section.Config;
            else if (GlobalHead().Match(line) is { Success: true } globalHead) section = Take(globalHead, ref global) ? Section.Global : Section.None;
            else if (LanguageHead().Match(line) is { Success: true } languageHead) section = Take(languageHead, ref language) ? Section.Language : Section.None;
            else if (section != Section.None && !Set(section, Pair().Match(line)))
                throw new FormatException($"Failed to load language setting.\r\n{i + 1}:{line.Replace('\t', ' ')}");
        }
        // Of the same priority the first in the file comes first.
        for (int i = 0; i < settings_.Count; i++) settings_[i].priority_ += settings_.Count - i;
    }

    /// <summary>A head for no build in particular counts only as the first of its kind.</summary>
    static bool Take(Match head, ref bool taken)
    {
        string build = head.Groups[1].Value.ToLowerInvariant();
        if (build == "" ? taken : build != Build) return false;
        return taken = true;
    }

    bool Set(Section section, Match pair)
    {
        if (!pair.Success) return false;
        string value = pair.Groups[2].Value.Trim();
        switch (section, pair.Groups[1].Value.ToLowerInvariant())
        {
            case (Section.Config, "version"):
                return TryReadInt(value, out version_);
            case (Section.Global, "flag"):
                return TryReadFlag(value, out flag_);
            case (Section.Language, "code"):
                settings_.Add(new(value.Replace("!", ""), -1, value.Contains('!') ? Flag.Disable : Flag.Empty));
                return true;
            case (Section.Language, "priority"):
                if (settings_.Count == 0 || !TryReadInt(value, out int priority)) return false;
                settings_[^1].priority_ = priority * PriorityStep;
                return true;
            case (Section.Language, "flag"):
                if (settings_.Count == 0 || !TryReadFlag(value, out var flag)) return false;
                settings_[^1].flag_ = settings_[^1].flag_ == Flag.Empty ? flag : settings_[^1].flag_ | flag;
                return true;
            default:
                return true;
        }
    }

    /// <summary>Nothing is −1.</summary>
    public static bool TryReadInt(string value, out int result)
    {
        if (value.Trim() != "" && int.TryParse(value, out result)) return true;
        result = -1;
        return value.Trim() == "";
    }

    /// <summary>"switch | create"</summary>
    public static bool TryReadFlag(string value, out Flag result)
    {
        result = value == "" ? Flag.Empty : 0;
        foreach (string word in value.Split('|', StringSplitOptions.RemoveEmptyEntries))
        {
            Flag flag = word.ToLowerInvariant().Trim() switch { "switch" => Flag.Switch, "create" => Flag.Create, "disable" => Flag.Disable, _ => 0 };
            if (flag == 0) return false;
            result |= flag;
        }
        return true;
    }

    /// <summary>For a language, else for the part before its country.</summary>
    public Settings GetLanguageSettings(string code)
    {
        code = code.ToLowerInvariant().Trim();
        string language = code.Split('-')[0];
        var found = settings_.FindLast(entry => entry.code_ == code) ?? settings_.FindLast(entry => entry.code_ == language);
        var settings = found == null ? new Settings(code, -1, Flag.Empty) : new Settings(found);
        if (settings.flag_ == Flag.Empty) settings.flag_ = flag_;
        var (priority, flag) = Default(language);
        if (settings.priority_ == -1) settings.priority_ = priority;
        if (settings.flag_ == Flag.Empty) settings.flag_ = flag;
        return settings;
    }

    /// <summary>
    /// A build offers its own language first. Others are offered where there are packs, but never by a build that
    /// speaks only Japanese.
    /// </summary>
    (int Priority, Flag Flag) Default(string language)
    {
        if (Config.LANGUAGE is < -1 or > Language.ENGLISH) return (0, 0);
        bool bilingual = Config.LANGUAGE == -1 && Config.LANG_EN_ENABLE;
        bool speaksEnglish = bilingual ? Language.English() : Config.LANGUAGE == Language.ENGLISH;
        bool offersOthers = enable_ && (bilingual || speaksEnglish);
        if (language == (speaksEnglish ? "en" : "ja")) return (enable_ || bilingual ? OwnPriority : 0, offersOthers ? Flag.Switch | Flag.Create : 0);
        if (!offersOthers) return (0, Flag.Disable);
        return (language is "en" or "ja" ? OtherPriority : 0, Flag.Switch | Flag.Create);
    }

    [GeneratedRegex(@"\[\s*config\s*\]", RegexOptions.IgnoreCase)]
    private static partial Regex ConfigHead();

    [GeneratedRegex(@"\[\s*global\s*settings\s*.?(ja|en|mu)?\s*\]", RegexOptions.IgnoreCase)]
    private static partial Regex GlobalHead();

    [GeneratedRegex(@"\[\s*language\s*settings\s*.?(ja|en|mu)?\s*\]", RegexOptions.IgnoreCase)]
    private static partial Regex LanguageHead();

    [GeneratedRegex(@"([a-zA-Z0-9]+)\s*=\s*(.*)")]
    private static partial Regex Pair();
}
