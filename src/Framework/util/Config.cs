using System.Reflection;

namespace ruvod.common.cfg;

/// <summary>
/// The build's settings. The game derives a class of its own and declares anew what it wants to change; the host
/// copies these values over the defaults at the start, and from then on everybody reads the fields here.
/// </summary>
public partial class Config
{
    public const int APPLITYPE_DOCOMO = 0, APPLITYPE_SOFTBANK = 1, APPLITYPE_ANDROID = 2, APPLITYPE_IPHONE = 3, APPLITYPE_STEAM = 4;
    public const int BUILDTYPE_NORMAL = 0, BUILDTYPE_AMAZON = 1, BUILDTYPE_AU = 2, BUILDTYPE_SUGO = 3, BUILDTYPE_HATCH = 4, BUILDTYPE_ARCADE = 5;
    public const int SAFEAREA_B_NONE = 0, SAFEAREA_B_PORTRAIT = 1, SAFEAREA_B_LANDSCAPE = 2, SAFEAREA_B_ALL = 3;

    // Platform, product and build. The platform is the one that the framework is built for, not the machine.
    public static int APPLI_TYPE = APPLITYPE_ANDROID;
    public static int BUILD_TYPE = BUILDTYPE_NORMAL;
    public static int APPLI_VERSION = 100;
    public static int PID = 25;
    public static string PID_NAME = "cGlk";
    public static string APPLI_NAME = "app_android_ja";
    public static string APPLI_TITLE = "";
    public static string OUTPUT_CSV_NAME = "output";
    public static string MAINPRODUCT_ID = "";
    public static string? APP_ID;
    public static string BUILD_TIMESTAMP = "";
    public static bool VAVOZ_EDITOR = true;
    public static bool FRAMEWORK;
    public static bool USE_FORMEDITOR;
    public static bool MULTIPLE_PACKAGE;
    public static string ROOT_FOLDER = "";

    // Development. What follows from DEBUG and PTW follows from their defaults here: a game that sets these two
    // declares the others anew as well.
    public static bool DEBUG = true;
    public static bool PTW;
    public static bool PRINT = true;
    public static bool COUNT_ENABLE = true;
    public static bool USE_UNUSE_CHECK = true;
    public static bool TRACE_URL = true;
    public static bool LOG_COMPRESS = true;
    public static bool LOG_TAPJOY = true;
    public static bool LOG_STORE = true;
    public static bool DEBUG_CMD = DEBUG;
    public static bool DEBUG_CMD_DEV = DEBUG;
    public static bool DEBUG_SEND_SC;
    public static bool SHOW_DEBUG = DEBUG && !PTW;
    public static bool SHOW_FPS = DEBUG && !PTW;
    public static bool SHOW_MEM;
    public static bool SHOW_GUIDEPOINT = DEBUG && !PTW;
    public static bool FPS_UNLIMITED;
    public static bool DEBUG_SLOW = DEBUG && !PTW;
    public static bool DEBUG_FAST = DEBUG;
    public static bool DEBUG_MONEYUP = DEBUG && !PTW;
    public static bool MUTE_SE = DEBUG && !PTW;
    public static bool NUMPADCONTROL;

    // Language and text. −1 lets the player choose, 0 is Japanese only, 1 English only.
    public static int LANGUAGE = -1;
    public static bool TRANSLATE = true;
    public static bool LANG_EN_ENABLE = true, LANG_CN_ENABLE = true, LANG_TW_ENABLE = true, LANG_KR_ENABLE = true, LANG_TH_ENABLE = true,
        LANG_FR_ENABLE = true, LANG_DE_ENABLE = true, LANG_IT_ENABLE = true, LANG_ES_ENABLE = true, LANG_PT_ENABLE = true,
        LANG_RU_ENABLE = true, LANG_AR_ENABLE = true, LANG_HI_ENABLE = true, LANG_TR_ENABLE = true;
    public static bool SAVEDATA_LOCALIZE;
    public static bool LOCALIZE_FONT_SCALE = true;
    public static bool ASIA_FONT_SCALE;
    public static bool FORM_LANGUAGESELECT;
    public static bool MU_VC_APPEND_JA;

    // Storage.
    public static bool USE_HEAP_STORAGE = true;
    public static bool MULTI_USER_ENABLE;
    public static bool ICLOUD, ICLOUD_V2;
    public static string OLD_SAVENAME = "";

    // Display, input and dialogs.
    public static bool FULLSCREEN;
    public static bool LANDSCAPE_GAME;
    public static bool SCREEN_ROTATION;
    public static bool LOWDEPTH_TEST;
    public static bool FAST_BRIGHTNESS = true;
    public static int SAFEAREA_TYPE_BOTTOM = SAFEAREA_B_NONE;
    public static int TOUCH_EFFECT_FPS;
    public static bool USE_STEAM;
    public static bool GUI_INPUTPANEL;
    public static bool GUI_DIALOG;
    public static bool FAST_LOADER;
    public static bool USE_MEMORY = true, USE_MEXA_UNIT1 = true;

    // Advertisements and shop.
    public static string AD_UNIT_ID = "";
    public static int AD_SIZE;
    public static int AD_LOCATION = 1;
    public static bool ADMOB_ENABLE;
    public static bool USE_ADVERTISING_ID;
    public static bool PURCHASE_CONSUMABLE;

    // Network.
    public static bool INTERNET = true;
    public static bool HTTPS;
    public static bool POST_MARK = true;
    public static bool DEBUG_UID = true;
    public static string UID = "";
    public static string? CGI_COMMON_QUERY;

    /// <summary>Drawn frames since the start: pictures tell by it how long nobody has used them.</summary>
    public static int checkCount_;

    // What the latest frame drew, counted while COUNT_ENABLE is on.
    public static int drawImageCount_, drawStringCount_, drawShapeCount_, drawImageArea_, drawSourceImageArea_;

    /// <summary>Of all pictures in memory, in pixels.</summary>
    public static int createImageArea_ => Image.All.Sum(image => image.TextureArea);

    internal static void ClearDrawCounts() => drawImageCount_ = drawStringCount_ = drawShapeCount_ = drawImageArea_ = drawSourceImageArea_ = 0;

    /// <summary>What a program keeps as it is while another one hosts it.</summary>
    static readonly string[] SKIP_OVERRIDE_STATIC_FIELD_NAMES =
    [
        nameof(DEBUG), nameof(PTW), nameof(COUNT_ENABLE), nameof(PRINT), nameof(USE_UNUSE_CHECK), nameof(NUMPADCONTROL), nameof(VAVOZ_EDITOR),
        nameof(AD_UNIT_ID), nameof(DEBUG_CMD), nameof(DEBUG_SEND_SC), nameof(DEBUG_CMD_DEV), nameof(SHOW_DEBUG), nameof(SHOW_FPS), nameof(SHOW_MEM),
        nameof(MUTE_SE), nameof(FPS_UNLIMITED), nameof(SHOW_GUIDEPOINT), nameof(DEBUG_SLOW), nameof(DEBUG_FAST), nameof(DEBUG_MONEYUP), nameof(MU_VC_APPEND_JA),
    ];

    /// <summary>Copies the fields that the game's class declares over those of the same name here.</summary>
    public static void Create(Type? config)
    {
        if (config == null) return;
        USE_FORMEDITOR = config.Assembly.GetType("MyFormEditor.Random") != null;
        bool hosted = ROOT_FOLDER != "";    // its files lie in a folder within the host's
        const BindingFlags all = BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
        foreach (var own in config.GetFields(all))
        {
            if (hosted && SKIP_OVERRIDE_STATIC_FIELD_NAMES.Contains(own.Name)) continue;
            var field = typeof(Config).GetField(own.Name, BindingFlags.Static | BindingFlags.Public);
            if (field is { IsLiteral: false } && own.Name != nameof(APPLI_TYPE)) field.SetValue(null, own.GetValue(null));
        }
        if (DEBUG) EnableAllLanguages();
    }

    /// <summary>A value that stands as "key = value" in the file config.inf among the player's; null without it.</summary>
    public static string? GetConfigValue(string key)
    {
        if (Machine.Current.Developer?.GetValueOrDefault(key) is { } word) return word;
        string file = Path.Combine(IApplication.dataPath_, "config.inf");
        if (!File.Exists(file)) return null;
        foreach (string line in File.ReadLines(file))
            if (line.Split('=', StringSplitOptions.TrimEntries) is [var name, { Length: > 0 } value] && name == key && value.All(char.IsAsciiLetterOrDigit)) return value;
        return null;
    }

    internal static void EnableAllLanguages() =>
        LANG_EN_ENABLE = LANG_CN_ENABLE = LANG_TW_ENABLE = LANG_KR_ENABLE = LANG_TH_ENABLE = LANG_FR_ENABLE = LANG_DE_ENABLE =
        LANG_IT_ENABLE = LANG_ES_ENABLE = LANG_PT_ENABLE = LANG_RU_ENABLE = LANG_AR_ENABLE = LANG_HI_ENABLE = LANG_TR_ENABLE = true;

    /// <summary>The build's, whatever machine it runs on; or the one that is tried out.</summary>
    public static Platforms Platform => editorPlatform_;
    internal static Platforms editorPlatform_ = Platforms.Android;

    public static bool IsOldPhone => APPLI_TYPE is APPLITYPE_DOCOMO or APPLITYPE_SOFTBANK;

    /// <summary>The device's model.</summary>
    public static string? GetPlatform() => JSystem.GetProperty("microedition.platform");

    public static bool IsConsole() => Platform is Platforms.NSwitch or Platforms.PS4 or Platforms.x86;
    public static bool IsXboxConsole() => false;
    public static bool IsXboxDesktop() => false;
    public static bool IsXbox() => false;
    public static bool CheckVRAM() => false;

    /// <summary>Some files are asked for by the names that their forms had on older phones.</summary>
    public static string ConvertExtension(string file) =>
        IsOldPhone ? file : file.Replace(".gif", ".png", StringComparison.Ordinal).Replace(".mld", ".ogg", StringComparison.Ordinal);
}
