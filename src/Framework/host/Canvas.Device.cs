using System.Text.RegularExpressions;

namespace ruvod.vavoz.ui;

// The window's size and what else the device does for a screen.
public partial class Canvas
{
    const long ShortVibration = 100;

    /// <summary>Height for 100 of width; not a number while the window decides.</summary>
    float aspectRatio_ = float.NaN;

    public int GetWidth() => RuvodPlugin.GetWidth();
    public int GetHeight() => float.IsNaN(aspectRatio_) ? RuvodPlugin.GetHeight() : (int)(aspectRatio_ * RuvodPlugin.GetWidth() / 100 + 0.01f);
    public int GetWidth2() => GetWidth();
    public int GetHeight2() => GetHeight();
    public void SetAspectRatio(int width, int height) => aspectRatio_ = height * 100f / width;
    public void SetAspectRatio() => aspectRatio_ = float.NaN;

    /// <summary>Waits while a screenshot is taken.</summary>
    public void Fullscreen(bool enable)
    {
        if (FormManagerBase.instance_?.capturing_ != true) RuvodPlugin.Fullscreen(enable);
    }

    public bool IsFullscreen() => RuvodPlugin.IsFullscreen();
    public int GetStatusBarHeight() => RuvodPlugin.GetStatusBarHeight();
    public bool IsGetStatusBarHeight() => true;
    public bool IsGetStatusBarPosition() => false;
    public int GetStatusBarPosition() => RuvodPlugin.GetStatusBarPosition();

    /// <summary>Lets the player change a text and waits.</summary>
    public string ImeOnBlock(string text, int displayMode, int inputMode) => RuvodPlugin.ImeOnBlock(text, displayMode, inputMode);

    public static void Vibrator(bool flag)
    {
        if (flag) Vibrator(ShortVibration);
    }

    public static void Vibrator(long ms) => Vibrator([0, ms]);

    /// <param name="pattern">Rests and vibrations in turn, in milliseconds.</param>
    public static void Vibrator(long[] pattern) => RuvodPlugin.Vibrator(pattern);

    /// <summary>Opens a web page in the player's browser, in his language, or a program's page at its shop. Anything else is refused; it never throws.</summary>
    public static bool OpenBrowser(string url)
    {
        string page = StorePage().Match(url) is { Success: true } program ? Config.GetStorePage(program.Groups[1].Value) : InLanguage(url);
        if (page == "") return false;
        try
        {
            return Machine.Current.Ui.Run(() =>
            {
                FormManagerBase.ProcessEvent(AppEventType.Browser, [url]);
                Log.Info($"[OpenURL] {page}");
                return Machine.Current.Device.OpenLink(page);
            });
        }
        catch (Exception e) when (e is not ThreadEndException)
        {
            Log.Info("ブラウザの起動に失敗しました。" + url, e);
            return false;
        }
    }

    [GeneratedRegex(@"^market://details\?id=([a-zA-Z0-9._<>]+)")]
    private static partial Regex StorePage();

    /// <summary>"" for anything but a web page.</summary>
    static string InLanguage(string url)
    {
        if (!Uri.TryCreate(url, UriKind.Absolute, out var address) || address.Scheme is not ("http" or "https")) return "";
        int fragment = url.LastIndexOf('#');
        if (fragment < 0) fragment = url.Length;
        return url.Insert(fragment, $"{(url.Contains('?') ? '&' : '?')}_lh={Language.GetLanguageCode()}");
    }

    /// <summary>Opens the page on which players review the game.</summary>
    public static bool JumpReview() =>
        OpenBrowser(Config.Address(Config.HOST_REVIEW, $"/?gid={Config.PID}&lh={(Language.Japanese() ? "ja" : "en")}&action=write-review"));

    // Shops that this edition isn't sold at.
    public static bool JumpStore(long id) => false;
    public static bool JumpStore(string id) => false;
    public static bool JumpStoreMorvantis() => false;
}
