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

    /// <summary>Opens a web page in the player's browser, in his language. Anything else is refused.</summary>
    public static bool OpenBrowser(string url)
    {
        if (!Uri.TryCreate(url, UriKind.Absolute, out var address) || address.Scheme is not ("http" or "https")) return false;
        int fragment = url.LastIndexOf('#');
        if (fragment < 0) fragment = url.Length;
        string page = url.Insert(fragment, $"{(url.Contains('?') ? '&' : '?')}_lh={Language.GetLanguageCode()}");
        return Machine.Current.Ui.Run(() =>
        {
            FormManagerBase.ProcessEvent(AppEventType.Browser, [url]);
            Log.Info($"[OpenURL] {page}");
            return Machine.Current.Device.OpenLink(page);
        });
    }

    /// <summary>Opens the page on which players review the game.</summary>
    public static bool JumpReview() => OpenBrowser(Config.URL_REVIEW);
}
