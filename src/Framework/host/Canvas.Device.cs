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
}
