namespace cfg;

/// <summary>
/// The game's settings: at the start they replace those of the same name in <see cref="Config"/>. No server stands
/// behind the game; who runs one sets its HOST fields here.
/// </summary>
public class MyConfig : Config
{
    public static new string APPLI_NAME = "brenquist";
    public static new string OUTPUT_CSV_NAME = "Brenquist";
    public static new string BUILD_TIMESTAMP = BuildInfo.BUILD_TIMESTAMP;
    public static new int APPLI_VERSION = 224;
    public static new int PID = 30;
    public static new bool VAVOZ_EDITOR = false;

    public static new bool DEBUG = false;
    public static new bool PTW = false;
    public static new bool PRINT = false;
    public static new bool COUNT_ENABLE = false;
    public static new bool USE_UNUSE_CHECK = false;
    public static new bool DEBUG_CMD = DEBUG;
    public static new bool SHOW_DEBUG = DEBUG && !PTW;
    public static new bool SHOW_FPS = DEBUG && !PTW;
    public static new bool SHOW_MEM = false;

    /// <summary>Off: a developer's switch doesn't mute players.</summary>
    public static new bool MUTE_SE = false;

    public static new bool LOCALIZE_FONT_SCALE = false;
    public static new int TOUCH_EFFECT_FPS = 20;

    /// <summary>Off: the HOST fields make secure addresses anyway, and a language pack's is the player's own affair.</summary>
    public static new bool HTTPS = false;
    public static new bool DEBUG_UID = false;

    /// <summary>The game's page, for those whom players tell of it.</summary>
    public static string SHARE_URL_JP = "", SHARE_URL_EN = "";

    /// <summary>Drawing modes of the main screen for developers.</summary>
    public static int DEBUG_CMD_TEMP = 0;
    public static bool SHOW_PROC_TIMIE = false, SHOW_PROC2 = false;
}
