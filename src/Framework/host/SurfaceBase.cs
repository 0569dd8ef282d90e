namespace ruvod.vavoz.surface;

/// <summary>
/// A part of the screen on which forms draw and register what can be touched. Drawing registers, the next update judges:
/// a touch always meets what the player saw.
/// </summary>
public abstract partial class SurfaceBase
{
    /// <summary>Edges and size in pixels of the screen.</summary>
    public int x_, y_, width_, height_;

    /// <summary>Pixels to 100 units.</summary>
    public float scaleRatio_ = 100;

    /// <summary>The context while the surface is being drawn.</summary>
    protected Graphics? graphics_;

    // Contexts whose windows are drawn smaller, and their scales before.
    readonly Stack<(Graphics Context, float Scale)> windows_ = new();

    static readonly int[] screenTouchToLocal_result = new int[2], localTouchToScreen_result = new int[2];

    public void SetX(int x) => x_ = x;
    public int GetX() => x_;
    public void SetY(int y) => y_ = y;
    public int GetY() => y_;
    public void SetWidth(int width) => width_ = width;
    public int GetWidth() => width_;
    public void SetHeight(int height) => height_ = height;
    public int GetHeight() => height_;
    public void SetLocation(int x, int y) => (x_, y_) = (x, y);
    public void SetSize(int width, int height) => (width_, height_) = (width, height);
    public void SetScaleRatio(float scale) => scaleRatio_ = scale;
    public float GetScaleRatio() => scaleRatio_;

    /// <summary>Size in units; larger inside a window that is drawn smaller.</summary>
    public virtual int GetGameWidth() => ToUnits(width_);
    public virtual int GetGameHeight() => ToUnits(height_);

    int ToUnits(int pixels)
    {
        int units = (int)(pixels * 100 / scaleRatio_ + 0.01f);
        return graphics_ == null || graphics_.GetScale() == scaleRatio_ ? units : (int)(units * 100 / (graphics_.GetScale() * 100 / scaleRatio_));
    }

    int LocalX(float screenX) => (int)((double)(screenX - x_) / (scaleRatio_ / 100));
    int LocalY(float screenY) => (int)((double)(screenY - y_) / (scaleRatio_ / 100));

    /// <summary>How far touches miss their place: no status bar moves them.</summary>
    public int GetTouchOffset() => 0;

    /// <summary>The answer is good until the next call.</summary>
    public int[] ScreenTouchToLocal(int x, int y)
    {
        (screenTouchToLocal_result[0], screenTouchToLocal_result[1]) = (LocalX(x), LocalY(y));
        return screenTouchToLocal_result;
    }

    /// <summary>The answer is good until the next call.</summary>
    public int[] LocalTouchToScreen(int x, int y)
    {
        double ratio = scaleRatio_ / 100;
        (localTouchToScreen_result[0], localTouchToScreen_result[1]) = ((int)(x_ + x * ratio), (int)(y_ + y * ratio));
        return localTouchToScreen_result;
    }

    internal void OnDraw(Graphics g)
    {
        graphics_ = g;
        windows_.Clear();
        try
        {
            Draw(g);
        }
        finally
        {
            graphics_ = null;
            windows_.Clear();
        }
    }

    /// <summary>A window made for the game's layout.</summary>
    public void BeginWindow(Graphics g)
    {
        int[] viewport = IApplication.instance_.GetViewport();
        BeginWindow(g, viewport[0], viewport[1]);
    }

    /// <summary>A window made for this size is drawn smaller where the surface has less room.</summary>
    public void BeginWindow(Graphics g, int viewWidth, int viewHeight)
    {
        int percent = Math.Min(100, Math.Min(GetGameWidth() * 100 / viewWidth, GetGameHeight() * 100 / viewHeight));
        if (percent == 100) return;
        windows_.Push((g, g.GetScale()));
        g.Scale(scaleRatio_ * percent / 100);
    }

    public void EndWindow()
    {
        if (windows_.TryPop(out var window)) window.Context.Scale(window.Scale);
    }

    public bool IsWindowMode() => windows_.Count > 0;

    /// <summary>Units to keep free of a camera's housing and of the bar at a phone's foot: a window has neither.</summary>
    public Padding GetBezellessSafeArea()
    {
        const int tolerated = 14, pixelsAPoint = 3;
        if (!IsBezelless() || RuvodPlugin.GetSafeArea(false) is not [int left, _, int right, int bottom]) return new(0);
        var housing = GetSensorHousing();
        return new(
            housing == Alignment.Left ? ToUnits(Math.Max(left - tolerated, 0)) : 0, 0,
            housing == Alignment.Right ? ToUnits(Math.Max(right - tolerated, 0)) : 0,
            Machine.Current.Width > Machine.Current.Height ? ToUnits(bottom) : 0);

        int ToUnits(int points) => (int)(points * pixelsAPoint * 100 / scaleRatio_);
    }

    /// <summary>Does the surface touch an edge at which a phone has no frame?</summary>
    public bool IsBezelless()
    {
        var canvas = Canvas.GetInstance();
        return RuvodPlugin.IsBezelless() && (canvas.GetWidth2() >= canvas.GetHeight2() || y_ + height_ >= canvas.GetHeight2());
    }

    /// <summary>The side on which the camera's hole is.</summary>
    public Alignment GetSensorHousing() => IsBezelless() ? RuvodPlugin.GetSensorHousing() : Alignment.None;

    /// <summary>The host's cursor in units.</summary>
    public Point GetMouseCursor()
    {
        var cursor = IApplication.instance_.GetMouseCursor();
        return cursor.IsEmpty ? cursor : new(ToLocal(cursor.X - x_), ToLocal(cursor.Y - y_), cursor.H);

        int ToLocal(int pixels) => (int)(pixels * 100 / scaleRatio_);
    }

    /// <summary>The cursor's place in a view that is scrolled and zoomed (in percent): the mouse's, or the given one while there is none. None while the mouse drags.</summary>
    public Point GetMouseCursor(int viewX, int viewY, int cursorX, int cursorY, int camX, int camY, int zoom)
    {
        if (Machine.Current.Input.Held(KeyCode.MouseLeft)) return Point.Null;
        var cursor = GetMouseCursor();
        return cursor.IsEmpty ? new(cursorX, cursorY, 0) : new((cursor.X - viewX) * 100 / zoom + camX, (cursor.Y - viewY) * 100 / zoom + camY, 0);
    }

    /// <summary>Are two fingers told apart?</summary>
    public bool IsMultiTouchEnable() => true;

    // What a surface may take from a form; others override it.
    public virtual bool CanRegistTouch(FormBase form) => true;
    public virtual bool CanRegistComponent(FormBase form) => false;

    /// <summary>Draws the surface, and through it the forms.</summary>
    public abstract void Draw(Graphics g);

    /// <summary>Do forms draw here?</summary>
    public abstract bool IsGameSurface();

    public abstract void RotateClear();

    /// <summary>1: the wheel scrolls, 2: it zooms, else the canvas decides.</summary>
    public virtual int GetMouseWheelMode() => 0;

    /// <summary>1: the wheel scrolls up and down, 2: sideways, else the canvas decides.</summary>
    public virtual int GetMouseWheelOrientation() => 0;

    public virtual void OnKeyDown(int key) { }
    public virtual void OnKeyDown(int keyCode, KeyEvent evt) { }
    public virtual void OnKeyUp(int keyCode, KeyEvent evt) { }
}
