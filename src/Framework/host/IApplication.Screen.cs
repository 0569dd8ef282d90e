namespace ruvod.vavoz.ui;

// Questions about screen and device.
public abstract partial class IApplication
{
    const int LayoutSize = 240, Portrait = 0, Landscape = 1;

    /// <summary>The desktop shop's edition keeps its screen within a width of 2.5 times the height.</summary>
    public static bool screenLimit_;

    static readonly int[] GetViewport_result = new int[2];

    float fixedScaleRatio_ = float.NaN;
    int viewportWidth_ = LayoutSize, viewportHeight_ = LayoutSize;

    /// <summary>Always false: a phone's status bar moved touches, here somebody only drags the window.</summary>
    public bool TouchOffset => false;

    public int GetWidth() => RuvodPlugin.GetAppWidth();
    public int GetHeight() => RuvodPlugin.GetAppHeight();

    /// <summary>How many percent of its own size the game's layout is drawn with.</summary>
    public float GetScaleRatio(bool forceAuto) =>
        forceAuto || float.IsNaN(fixedScaleRatio_) ? RuvodPlugin.GetScaleRatio(LayoutSize, LayoutSize) : fixedScaleRatio_ * Machine.Current.PictureShare;

    /// <summary>Not a number: the window's size decides.</summary>
    public void SetScaleRatio(float scaleRatio) => fixedScaleRatio_ = scaleRatio;

    public void SetViewport(int width, int height) => (viewportWidth_, viewportHeight_) = (width, height);

    /// <summary>The next call overwrites the array.</summary>
    public int[] GetViewport()
    {
        (GetViewport_result[0], GetViewport_result[1]) = (viewportWidth_, viewportHeight_);
        return GetViewport_result;
    }

    public bool IsSide() => GetWidth() > GetHeight();
    public int GetOrientation() => IsSide() ? Landscape : Portrait;

    /// <summary>Nothing: the player shapes the window.</summary>
    public void SetOrientation(int orientation) { }

    // Nothing turns by itself.
    public bool IsAutoOrientation() => false;
    public bool GetRotateCheck() => false;

    public bool IsTablet() => RuvodPlugin.IsTablet();
    public int GetSystemBarHeight() => RuvodPlugin.GetSystemBarHeight();
    public int GetBattery() => RuvodPlugin.GetBatteryInfo()[1];
    public bool IsBatteryCharging() => RuvodPlugin.GetBatteryInfo()[0] == RuvodPlugin.BATTERY_CHARGING;
    public string GetPackageName() => RuvodPlugin.GetPackageName();
    public static string? GetProperty(string key) => JSystem.GetProperty(key);

    Point mouseCursor_ = Point.Null;

    /// <summary>The cursor that a form has set, while the mouse is in use: only the desktop shop's edition has one.</summary>
    public Point GetMouseCursor() =>
        Config.APPLI_TYPE == Config.APPLITYPE_STEAM && Canvas.GetInstance().lastInputDevice_ == Canvas.InputDevices.Mouse ? mouseCursor_ : Point.Null;

    public void SetMouseCursor(Point p) => mouseCursor_ = p;

    public bool Focus() => visible_ && isFocus_;
    public bool HasWindowFocus() => isFocus_;
    public bool Visibe() => visible_;
    public string GetDataPath() => dataPath_;

    /// <summary>Is the screen or an offscreen being painted?</summary>
    public bool IsRendering() => rendering_ || Offscreen.IsRendering();

    public static void SetScreenLimit(bool enable)
    {
        screenLimit_ = enable;
        Canvas.GetInstance().GetSurfaceManager()?.DoAdjustSurfaceLayout();
    }
}
