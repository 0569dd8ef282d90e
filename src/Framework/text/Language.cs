namespace ruvod.vavoz.util;

/// <summary>
/// The language that the game speaks: Japanese, in which all texts are written, or English. Here: which one it is,
/// and how the player changes it. Tables and translation have files of their own.
/// </summary>
public static partial class Language
{
    public const int JAPANESE = 0, ENGLISH = 1;
    public const string RUVOD_JAPANESE = "*Japanese", RUVOD_ENGLISH = "*English";
    public const int LANGUAGENEW_STATE_INIT = 0, LANGUAGENEW_STATE_NONE = 1, LANGUAGENEW_STATE_DISP = 2;

    const string PREF_LANG_PACK = "_language_pack", PREF_LANG_NEW = "_language_pack_new";

    static readonly string[] CODES = ["ja-JP", "en-US"];
    static readonly string[][] resourceFolders_ = [["Japanese.lproj/"], ["English.lproj/"]];

    /// <summary>What the player can choose: title, name by which the choice is stored, language code.</summary>
    public static readonly string[][] systemLangPackFiles_ = [["日本語", RUVOD_JAPANESE, "ja-JP"], ["English", RUVOD_ENGLISH, "en-US"]];

    static int language_ = -1, newState_, newFrame_;
    static bool translateEnable_ = true;

    /// <summary>The player's choice, else the computer's language. Decided at the first question.</summary>
    public static int Get()
    {
        if (language_ < 0) language_ = Decide();
        return language_;
    }

    static int Decide()
    {
        if (Config.LANGUAGE != -1) return Config.LANGUAGE;
        if (!Config.LANG_EN_ENABLE || !Config.TRANSLATE) return JAPANESE;
        int chosen = Array.FindIndex(systemLangPackFiles_, pack => pack[1] == PlayerPrefs.GetString(PREF_LANG_PACK));
        return chosen >= 0 ? chosen : Get(JLocale.GetDefault());
    }

    public static int Get(JLocale locale) => locale == JLocale.JAPAN || locale == JLocale.JAPANESE ? JAPANESE : ENGLISH;
    public static bool Japanese() => Get() == JAPANESE;
    public static bool English() => Get() == ENGLISH;

    /// <summary>The language that came as a table; null while the game speaks Japanese or English by itself.</summary>
    public static LanguagePack? Pack { get; private set; }

    public static string GetLanguageCode() => Pack?.Code ?? CODES[Get()];
    public static bool IsUSA() => !Japanese() && translateEnable_;

    /// <summary>Years, numbers and lines are written the Japanese way.</summary>
    public static bool IsJapaneseStyleCalendar() => Japanese();
    public static bool IsJapaneseStyleTextLayout() => Japanese();
    public static bool IsWakachiStyle() => !Japanese();

    /// <summary>Is this the edition that was made for Japan?</summary>
    public static bool JapanesePackage()
    {
        string name = RuvodPlugin.GetPackageName();
        if (name.EndsWith("ja", StringComparison.OrdinalIgnoreCase) || name.EndsWith("jaL", StringComparison.OrdinalIgnoreCase)) return true;
        if (name.EndsWith("en", StringComparison.OrdinalIgnoreCase) || name.EndsWith("enL", StringComparison.OrdinalIgnoreCase)) return false;
        return Japanese();
    }

    public static string GetFolder() => resourceFolders_[Get()][0];

    /// <summary>Folders in which a file's version for the player's language lies, the best first.</summary>
    public static string[] GetResourceFolders() =>
        Pack is { } pack ? [.. pack.Folders, .. resourceFolders_[ENGLISH]] : resourceFolders_[Get()];

    public static bool TranslateEnable
    {
        get => translateEnable_;
        set
        {
            translateEnable_ = value;
            TextLayout.ClearCache();
        }
    }

    public static void Init()
    {
        IApplication.GetCurrentApp().Updated += RemoveExpiredTranslateCache;
        CheckNewLanguage();
    }

    public static string langPackFile_ => systemLangPackFiles_[Get()][1];

    /// <summary>May the player change the language?</summary>
    public static bool IsLanguageSwitch() => Config.LANGUAGE == -1 && Config.LANG_EN_ENABLE && Config.TRANSLATE;

    /// <summary>Changes the language; whoever keeps texts or tables has to load them again. False for a name that we don't have.</summary>
    public static bool SetLanguagePack(string file, bool save)
    {
        int language = Array.FindIndex(systemLangPackFiles_, pack => pack[1] == file);
        if (language < 0) return false;
        int before = Get();
        language_ = language;
        if (!TryLoadTranslateTable())
        {
            language_ = before;
            RuvodPlugin.ShowToast(LT("言語のデータを読み込めませんでした。"), 0);
            return false;
        }
        if (save)
        {
            PlayerPrefs.SetString(PREF_LANG_PACK, file);
            PlayerPrefs.Save();
        }
        TextLayout.ClearCache();
        return true;
    }

    /// <summary>The next question decides anew: a new machine in the same process may speak otherwise.</summary>
    internal static void Forget()
    {
        (language_, newState_) = (-1, LANGUAGENEW_STATE_INIT);
        JLocale.ForgetDefault();
        ClearCache();
    }

    /// <summary>A mark beside the language button shows until the player has seen how many languages there are.</summary>
    static void CheckNewLanguage()
    {
        if (newState_ != LANGUAGENEW_STATE_INIT) return;
        newState_ = systemLangPackFiles_.Length > PlayerPrefs.GetInt(PREF_LANG_NEW, 0) ? LANGUAGENEW_STATE_DISP : LANGUAGENEW_STATE_NONE;
    }

    public static void SaveNewLanguage()
    {
        newState_ = LANGUAGENEW_STATE_NONE;
        PlayerPrefs.SetInt(PREF_LANG_NEW, systemLangPackFiles_.Length);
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
