using System.Text.RegularExpressions;
using ruvod.vavoz.analytics;

namespace ruvod.vavoz.util;

// Which languages there are, and how one is chosen: at the first start by the computer, later by the player.
public static partial class Language
{
    /// <summary>A language that can be chosen. Its file is what the choice is stored by: one or more in the archive, or a built-in name.</summary>
    public sealed record PackFile(string Title, string File, string Code);

    const string LANGUAGE_ARCHIVE = "language.dat", CUSTOM_LANG_FILE = "_custom_lang_pack.csv", PREF_CUSTOM_LANG_LOCATION = "_language_pack_location";

    static readonly PackFile[] builtInPacks_ = [new("日本語", RUVOD_JAPANESE, "ja-JP"), new("English", RUVOD_ENGLISH, "en-US")];

    static List<PackFile>? usablePacks_, disabledPacks_;
    static LanguageConfig langConfig_ = new();

    static bool chosen_;

    /// <summary>Why the game speaks another language than it should; to be told once there is something to tell it with.</summary>
    static Exception? failure_;

    /// <summary>What the player can choose, the most fitting first.</summary>
    public static List<PackFile> GetSystemLanguagePackFiles() => usablePacks_ ?? ListPacks();

    /// <summary>Packs that came with the program but aren't offered.</summary>
    public static List<PackFile>? disableLangPackFiles_ => disabledPacks_;

    public static LanguageConfig.Settings GetSettings() => langConfig_.GetLanguageSettings(GetLanguageCode());

    /// <summary>May the player change the language?</summary>
    public static bool IsLanguageSwitch() => GetSystemLanguagePackFiles().Count > 0 && GetSettings().Check(LanguageConfig.Flag.Switch);

    /// <summary>Can tables for translators be made?</summary>
    public static bool IsLanguageCreate() => Config.DEBUG;

    /// <summary>Where the player's own pack came from; null if there never was one.</summary>
    public static string? GetCustomLanguagePackLocation() => PlayerPrefs.GetString(PREF_CUSTOM_LANG_LOCATION, null);

    /// <summary>The player's own pack, if he has one that can be read: "Français@somebody". One that names neither is called like its file.</summary>
    public static PackFile[] OwnPack()
    {
        try
        {
            if (GetCustomLanguagePackLocation() is not { } location || Storage.Read(Storage.MEDIA_DATAFOLDER, false, CUSTOM_LANG_FILE) is not { } data) return [];
            var info = GetLanguagePackInfo(data);
            string title = string.IsNullOrEmpty(info.Author) ? info.Title ?? "" : $"{info.Title}@{info.Author}";
            return [new(title == "" ? Path.GetFileName(location.TrimEnd('/')) : title, location, info.Code ?? "")];
        }
        catch (Exception e)
        {
            Log.Info(e);
            return [];
        }
    }

    public static void Init()
    {
        UseResourceLanguage = true;
        IApplication.GetCurrentApp().Updated += RemoveExpiredTranslateCache;
        CheckNewLanguage();
        if (DeveloperSetting("DEVCMD_FORCE_TRANSLATION") == "on") StartForceTranslation();
        if (failure_ != null) ShowFailure(failure_);
        failure_ = null;
        CountLanguage();
    }

    /// <summary>The first tables of a run: now the program's archives can be opened, and the language is chosen for good.</summary>
    static void Choose()
    {
        chosen_ = true;
        if (!Config.TRANSLATE) return;
        ReadFormats();
        if (usablePacks_ == null) ListPacks();
        string? picked = PlayerPrefs.GetString(PREF_LANG_PACK);
        bool fits = !string.IsNullOrEmpty(picked) && langConfig_.switchable_ && !disabledPacks_!.Exists(pack => pack.File == picked);
        speech_ = (fits ? Try(picked!, isPicked: true) : null) ?? Try(FileFor(JLocale.GetDefault()), isPicked: false) ?? builtIn_[OwnLanguage()];
        UseFont();
    }

    static Speech? Try(string file, bool isPicked)
    {
        try
        {
            return Read(file, null) ?? throw new FileNotFoundException(file);
        }
        catch (Exception e)
        {
            Log.Error("the language can't be read", e);
            if (isPicked || e is not NotSupportedException) failure_ ??= e;    // nobody asked for letters that aren't there
            if (isPicked && !MayPass(e)) ForgetChoice();
            return null;
        }
    }

    /// <summary>Another program holds the file, or the player may not read it: neither has to be so at the next start.</summary>
    static bool MayPass(Exception e) => e is NotPermitException || e.GetType() == typeof(IOException);

    /// <summary>What can't be used is told once, and not tried again at each start.</summary>
    static void ForgetChoice()
    {
        PlayerPrefs.DeleteKey(PREF_LANG_PACK);
        PlayerPrefs.Save();
    }

    /// <summary>The language of the computer's country, else its language, else the first.</summary>
    internal static string FileFor(JLocale locale)
    {
        string language = locale.Language.ToLowerInvariant();
        string country = (language, locale.Country.ToLowerInvariant()) switch { ("zh", "sg") => "ch", ("zh", "hk" or "mo") => "tw", var (_, other) => other };
        var packs = GetSystemLanguagePackFiles();
        if (packs.Count == 0) return builtIn_[Get(locale)].File;    // somebody has disabled them all
        if (Config.LANGUAGE == ENGLISH && language == "ja") return packs[0].File;
        return (packs.FindLast(pack => pack.Code.Equals($"{language}-{country}", StringComparison.OrdinalIgnoreCase))
            ?? packs.FindLast(pack => pack.Code.Split('-')[0].Equals(language, StringComparison.OrdinalIgnoreCase))
            ?? packs[0]).File;
    }

    /// <summary>Changes the language; whoever keeps texts or tables has to load them again.</summary>
    /// <param name="file">One of the list, or the place from which the player took a pack of his own; null for the game's own language.</param>
    /// <param name="data">The player's own pack; without it the one from last time.</param>
    /// <param name="save">For the next start, too.</param>
    /// <returns>False: the old language stays, whole, and the player knows why.</returns>
    public static bool SetLanguagePack(string? file, byte[]? data = null, bool save = false)
    {
        Log.Info($"SetLanguagePack[{file ?? "null"}]");
        var before = Now;
        try
        {
            if (Read(file, data) is not { } speech || !Speak(speech)) return false;
            if (save) Save(file, data);
            CountLanguage();
            if (save) AnalyticsTracker.DispatchPageView();
            return true;
        }
        catch (Exception e)
        {
            Log.Info(e);
            if (speech_ != before) Speak(before);
            ShowFailure(e);
            return false;
        }
    }

    /// <summary>The game can't go on in a language that came as a table: it speaks its own again, and the player knows why.</summary>
    /// <returns>False: it speaks its own already.</returns>
    public static bool LeavePack(Exception reason)
    {
        if (Pack == null || !Speak(builtIn_[OwnLanguage()])) return false;
        ForgetChoice();
        ShowFailure(reason);
        return true;
    }

    /// <summary>Null when the player's own pack is gone.</summary>
    static Speech? Read(string? file, byte[]? data)
    {
        if (file == null) return builtIn_[Get()];
        if (Array.Find(builtIn_, speech => speech.File == file) is { } known) return known;
        if (data == null && !ArchivePack().IsMatch(file))
        {
            if (file == "") return builtIn_[OwnLanguage()];
            data = Storage.Read(Storage.MEDIA_DATAFOLDER, false, CUSTOM_LANG_FILE);
            if (data == null) return null;
        }
        if (data != null) return new(ENGLISH, file, new(data));
        using var archive = new JarInflater(Storage.Read(Storage.MEDIA_RESOURCE, false, LANGUAGE_ARCHIVE) ?? throw new FileNotFoundException(LANGUAGE_ARCHIVE));
        // The first counts; the others fill what it leaves open.
        return new(ENGLISH, file, new([.. file.Split(',').Reverse().Select(name => archive.GetData(name) ?? throw new FileNotFoundException(name))]));
    }

    static bool Speak(Speech speech)
    {
        var before = speech_;
        speech_ = speech;
        if (!LoadTables())
        {
            speech_ = before;
            ShowFailure(null);
            return false;
        }
        if (forceTranslateEnable_) StartForceTranslation();
        UseFont();
        TextLayout.ClearCache();
        return true;
    }

    static void UseFont()
    {
        Font.SetScale(Pack?.Scale ?? 100);
        Font.SetOffset(0);
        Typeface.Language = GetLanguageCode();
        hasChanakya_ = HasChanakya(GetLanguageCode());
    }

    static void Save(string? file, byte[]? data)
    {
        if (data != null && !string.IsNullOrEmpty(file))
        {
            AskToShare(file);
            Storage.Write(Storage.MEDIA_DATAFOLDER, false, CUSTOM_LANG_FILE, data);
            PlayerPrefs.SetString(PREF_CUSTOM_LANG_LOCATION, file);
        }
        if (file == null) PlayerPrefs.DeleteKey(PREF_LANG_PACK);
        else PlayerPrefs.SetString(PREF_LANG_PACK, file);
        PlayerPrefs.Save();
    }

    internal static void ShowFailure(Exception? e)
    {
        var dialog = new Dialog(Dialog.DIALOG_INFO, "Error");
        string text = LT("言語のデータを読み込めませんでした。");
        dialog.SetText(e == null ? text : $"{text}\n{e.Message}");
        dialog.Show();
    }

    /// <summary>The next question decides anew: a new machine in the same process may speak otherwise.</summary>
    public static void InitStaticFields()
    {
        (speech_, usablePacks_, disabledPacks_, langConfig_, langPackFormats_) = (null, null, null, new(), []);
        (textTable_, softlabelTable_, translateTableMethod_, translateEnable_) = (null, null, null, true);
        (forceTranslateEnable_, forceTextTable_, forceTranslateTable_) = (false, null, []);
        (chosen_, failure_, newState_, hasChanakya_) = (false, null, LANGUAGENEW_STATE_INIT, false);
        JLocale.ForgetDefault();
        Font.InitStaticFields();
        ClearCache();
    }

    /// <summary>Tables of the archive have no folder; the player's own pack has one, or an address.</summary>
    [GeneratedRegex(@"^[^/\\:]+\.csv$", RegexOptions.IgnoreCase)]
    private static partial Regex ArchivePack();
}
