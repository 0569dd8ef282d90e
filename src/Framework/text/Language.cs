namespace ruvod.vavoz.util;

/// <summary>
/// The language that the game speaks: Japanese, in which all texts are written, English, or one that came as a table.
/// Here: which one it is. How it is chosen, tables and translation have files of their own.
/// </summary>
public static partial class Language
{
    public enum Languages
    {
        Japanese, English, Chinese, TraditionalChinese, Korean, Thai, French, German, Italian, Spanish, Portuguese, Russian, Arabic, Hindi, Turkish, Other,
    }

    public const int JAPANESE = 0, ENGLISH = 1;
    public const string RUVOD_JAPANESE = "*Japanese", RUVOD_ENGLISH = "*English";
    public const int LANGUAGENEW_STATE_INIT = 0, LANGUAGENEW_STATE_NONE = 1, LANGUAGENEW_STATE_DISP = 2;

    internal const string MAKER = "Morvantis";
    const string PREF_LANG_PACK = "_language_pack", PREF_LANG_NEW = "_language_pack_new";

    static readonly string[] CODES = ["ja-JP", "en-US"];
    static readonly string[] FOLDERS = ["Japanese.lproj", "English.lproj"];
    static readonly string[][] resourceFolders_ = [["Japanese.lproj/"], ["English.lproj/"]];

    static int newState_, newFrame_;
    static bool translateEnable_ = true;

    /// <summary>What the game speaks. It changes as a whole, so nobody meets half of a language.</summary>
    /// <param name="Index">Whose texts lie under it: a pack's are the English ones.</param>
    /// <param name="File">By which it was chosen.</param>
    sealed record Speech(int Index, string File, LanguagePack? Pack = null)
    {
        public readonly string Code = Pack is { Code: not "" } ? Pack.Code : CODES[Index];
    }

    static readonly Speech[] builtIn_ = [new(JAPANESE, RUVOD_JAPANESE), new(ENGLISH, RUVOD_ENGLISH)];
    static Speech? speech_;

    static Speech Now => speech_ ??= builtIn_[Decide()];

    public static int Get() => Now.Index;

    /// <summary>The language that came as a table; null while the game speaks Japanese or English by itself.</summary>
    public static LanguagePack? Pack => speech_?.Pack;

    /// <summary>The name by which the language was chosen.</summary>
    public static string GetLanguagePackFile() => Now.File;

    public static string langPackCode_ => Now.Code;
    public static string langPackTitle_ => Pack == null ? builtInPacks_[Get()].Title : ArchivePack().IsMatch(Now.File) ? GetTitle(Pack.Code) ?? Pack.Title : Pack.Title;
    public static string langPackAuthor_ => Pack == null || ArchivePack().IsMatch(Now.File) ? MAKER : Pack.Author;
    public static int langPackScale_ => Pack?.Scale ?? -1;
    internal static string[]? GetLanguagePackFolders() => Pack?.Folders;

    /// <summary>
    /// The player's choice, else the computer's language. No file may be opened for the answer: to open one its folder
    /// for the language has to be known.
    /// </summary>
    static int Decide()
    {
        if (Config.LANGUAGE != -1 || !Config.LANG_EN_ENABLE || !Config.TRANSLATE) return OwnLanguage();
        return PlayerPrefs.GetString(PREF_LANG_PACK) switch { null or "" => OwnLanguage(), RUVOD_JAPANESE => JAPANESE, _ => ENGLISH };
    }

    /// <summary>The build's, else the computer's.</summary>
    static int OwnLanguage() =>
        Config.LANGUAGE != -1 ? Config.LANGUAGE : Config.LANG_EN_ENABLE && Config.TRANSLATE ? Get(JLocale.GetDefault()) : JAPANESE;

    public static int Get(JLocale locale) => locale == JLocale.JAPAN || locale == JLocale.JAPANESE ? JAPANESE : ENGLISH;
    public static bool Japanese() => Get() == JAPANESE;

    /// <summary>Also in a language that lies over the English texts: only the code tells these apart.</summary>
    public static bool English() => Get() == ENGLISH;

    public static string GetLanguageCode() => Now.Code;
    public static bool IsUSA() => !Japanese() && GetLanguageCode() == CODES[ENGLISH] && translateEnable_;

    public static int GetLanguage() => (int)(GetLanguageCode().ToLowerInvariant() switch
    {
        "zh-cn" => Languages.Chinese,
        var code => code[..Math.Min(2, code.Length)] switch
        {
            "" or "ja" => Languages.Japanese,
            "en" => Languages.English,
            "zh" => Languages.TraditionalChinese,
            "ko" => Languages.Korean,
            "th" => Languages.Thai,
            "fr" => Languages.French,
            "de" => Languages.German,
            "it" => Languages.Italian,
            "es" => Languages.Spanish,
            "pt" => Languages.Portuguese,
            "ru" => Languages.Russian,
            "ar" => Languages.Arabic,
            "hi" => Languages.Hindi,
            "tr" => Languages.Turkish,
            _ => Languages.Other,
        },
    });

    /// <summary>Years, numbers and lines are written the Japanese way.</summary>
    public static bool IsJapaneseStyleCalendar() => IsOneOf("ja", "zh", "ko");
    public static bool IsJapaneseStyleTextLayout() => IsOneOf("ja", "zh", "th", "ar");

    /// <summary>Are there blanks between words?</summary>
    public static bool IsWakachiStyle() => !IsOneOf("ja", "zh", "th");

    static bool IsOneOf(params ReadOnlySpan<string> languages)
    {
        string code = GetLanguageCode();
        foreach (string language in languages)
            if (code.StartsWith(language, StringComparison.OrdinalIgnoreCase)) return true;
        return false;
    }

    /// <summary>Is this the edition that was made for Japan?</summary>
    public static bool JapanesePackage()
    {
        string name = RuvodPlugin.GetPackageName();
        if (name.EndsWith("ja", StringComparison.OrdinalIgnoreCase) || name.EndsWith("jaL", StringComparison.OrdinalIgnoreCase)) return true;
        if (name.EndsWith("en", StringComparison.OrdinalIgnoreCase) || name.EndsWith("enL", StringComparison.OrdinalIgnoreCase)) return false;
        return Japanese();
    }

    public static string GetFolder(int language) => FOLDERS[language];
    public static string GetFolder() => GetFolder(Get());

    [ThreadStatic] static bool unuseResourceLanguage_;

    /// <summary>Does this thread read a language pack's own files where there are some?</summary>
    public static bool UseResourceLanguage
    {
        get => !unuseResourceLanguage_;
        set => unuseResourceLanguage_ = !value;
    }

    /// <summary>Folders in which a file's version for the player's language lies, the best first.</summary>
    public static string[] GetResourceFolders() => UseResourceLanguage && Pack is { } pack ? pack.Folders : resourceFolders_[Get()];

    public static bool TranslateEnable
    {
        get => translateEnable_;
        set
        {
            if (translateEnable_ == value) return;
            translateEnable_ = value;
            TextLayout.ClearCache();
        }
    }

    /// <summary>What a developer has said on the command line.</summary>
    static string DeveloperSetting(string name) => Machine.Current.Developer?.GetValueOrDefault(name) ?? "";

    /// <summary>Does a developer look at the game as with a controller? Any thread.</summary>
    public static bool IsJoystickEmulation() => DeveloperSetting("JOYSTICK_EMULATION").Equals("joystick", StringComparison.OrdinalIgnoreCase);

    /// <summary>A mark beside the language button shows until the player has seen how many languages there are.</summary>
    static void CheckNewLanguage()
    {
        if (newState_ != LANGUAGENEW_STATE_INIT) return;
        int count = GetSystemLanguagePackFiles().Count, before = PlayerPrefs.GetInt(PREF_LANG_NEW, 0);
        Log.Info($"[CheckNewLanguage]    langs.Length({count})    prev({before})");
        newState_ = count > before ? LANGUAGENEW_STATE_DISP : LANGUAGENEW_STATE_NONE;
    }

    public static void SetNewLanguageState(int state) => newState_ = state;

    /// <summary>The next start shows the mark again.</summary>
    public static void DeleteNewLanguage()
    {
        PlayerPrefs.DeleteKey(PREF_LANG_NEW);
        PlayerPrefs.Save();
    }

    public static void SaveNewLanguage()
    {
        newState_ = LANGUAGENEW_STATE_NONE;
        PlayerPrefs.SetInt(PREF_LANG_NEW, GetSystemLanguagePackFiles().Count);
        PlayerPrefs.Save();
    }

    public static void DrawNewLanguage(Graphics g, float x, float y, int yFrame, int sebFrame)
    {
        const int Course = 16;
        if (newState_ != LANGUAGENEW_STATE_DISP) return;
        newFrame_ = (newFrame_ + 1) % Course;
        if (yFrame < 0) yFrame = newFrame_;
        if (sebFrame < 0) sebFrame = newFrame_;
        Dovezudu.DrawNewText(g, x - 0.5f, y + 16 - yFrame / 8, sebFrame, 0.75f);
    }
}
