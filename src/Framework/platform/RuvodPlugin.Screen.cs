namespace ruvod.vavoz.plugin;

// The window's size, and what the game's layout makes of it.
public static partial class RuvodPlugin
{
    static bool fullscreen_;

    static Size ScreenSize => new(Machine.Current.Width, Machine.Current.Height);

    public static int GetWidth() => ScreenSize.Width;
    public static int GetHeight() => ScreenSize.Height;
    public static int GetAppWidth() => ScreenSize.Width;
    public static int GetAppHeight() => ScreenSize.Height;

    /// <summary>The percentage at which a layout of this size just fits into the window.</summary>
    public static float GetScaleRatio(int width, int height)
    {
        var screen = ScreenSize;
        return Math.Min(screen.Width * 100f / width, screen.Height * 100f / height);
    }

    /// <summary>The part of the window that the game fills: at most 2.5 : 1 while it limits itself, never narrower than 4 : 3.</summary>
    internal static Size GetSteamScreenSize()
    {
        var (width, height) = (ScreenSize.Width, ScreenSize.Height);
        int widest = height * 250 / 100;
        if (IApplication.screenLimit_ && widest < width) return new(widest, height);
        return new(width, width < height * 100 / 75 ? width * 75 / 100 : height);
    }

    /// <summary>There is no full-screen mode; only the wish is remembered.</summary>
    public static void Fullscreen(bool enable)
    {
        if (!Config.FULLSCREEN) fullscreen_ = enable;
    }

    public static bool IsFullscreen() => fullscreen_;
}
