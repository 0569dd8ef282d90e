namespace ruvod.vavoz.surface;

/// <summary>
/// The program's surfaces. An update judges the pointer against what all of them registered during the last picture,
/// in one order of priority; then each tells its events.
/// </summary>
public abstract partial class SurfaceManagerBase
{
    const int TouchRangeShare = 32, GroundShare = 223;

    /// <summary>Clip switch of the drawing: for each surface, and for each form on it.</summary>
    public static bool autoGLRender_, autoGLRenderClipEnable_;
    public static SurfaceBase? currentSurface_;

    protected readonly Vector<SurfaceBase> surfaceList_ = new();
    TouchComponent[] components_ = [];
    readonly int[] getBoundingRect_tmp = new int[4];

    /// <summary>The surface that is drawn right now.</summary>
    public static SurfaceBase? CurrentSurface => currentSurface_;

    /// <summary>Sets place and size of the surfaces.</summary>
    public abstract void AdjustSurfaceLayout();

    public void DoAdjustSurfaceLayout() => AdjustSurfaceLayout();
    public Vector<SurfaceBase> GetSurfaceList() => surfaceList_;

    public void ClearTouchComponent()
    {
        foreach (var surface in surfaceList_) surface.ClearTouchComponent();
    }

    /// <summary>
    /// One update of all touches. An error out of a receiver goes on to the caller, but no surface is left half done:
    /// the next update works on new input.
    /// </summary>
    public void DoEvents()
    {
        try
        {
            foreach (var surface in surfaceList_) surface.DoBegin();
            var components = GatherComponents();
            foreach (var surface in surfaceList_) surface.ProcessTouchDown();
            for (int i = components.Length - 1; i >= 0; i--)
                if (components[i].surface_.DoEvent(components[i]) || ClickByController(components[i])) break;
        }
        finally
        {
            EndSurfaces(surfaceList_.Size() - 1);
        }
    }

    void EndSurfaces(int last)
    {
        if (last < 0) return;
        try
        {
            surfaceList_.ElementAt(last).DoEnd();
        }
        finally
        {
            EndSurfaces(last - 1);
        }
    }

    /// <summary>What all surfaces registered, the highest priority last.</summary>
    Span<TouchComponent> GatherComponents()
    {
        int total = 0;
        foreach (var surface in surfaceList_) total += surface.GetComponentLength();
        if (components_.Length < total) components_ = new TouchComponent[total];
        int count = 0;
        foreach (var surface in surfaceList_)
            for (int i = 0; i < surface.GetComponentLength(); i++) components_[count++] = surface.GetComponent(i);
        var components = components_.AsSpan(0, total);
        TouchComponent.SortByPriority(components);
        return components;
    }

    /// <summary>The button of a controller clicks its area, once for each registration.</summary>
    static bool ClickByController(TouchComponent component)
    {
        if (component.option is not { button: [int button, ..], onTouchEvent: { } callback } option) return false;
        if (!Joystick.CheckKeyPulse((Joystick.Buttons)button)) return false;
        option.onTouchEvent = null;
        callback(new(TouchEvent.TYPE_CLICK, component));
        return true;
    }

    /// <summary>Does an area that takes right clicks lie under this point of the screen?</summary>
    public bool CheckTouchRightComponent(int x, int y)
    {
        foreach (var surface in surfaceList_)
            for (int i = 0; i < surface.GetComponentLength(); i++)
            {
                var component = surface.GetComponent(i);
                if (component.option is { } option && (option.flag & TouchOption.FLAG_RIGHT_CLICK) != 0
                    && surface.CheckTouchComponent(component, x, y)) return true;
            }
        return false;
    }

    /// <summary>A picture begins: from now on areas can be registered, and the last picture's are free again.</summary>
    public void BeginTouchRegist(Graphics g)
    {
        TouchOption.ReleaseAll();
        for (int i = surfaceList_.Size() - 1; i >= 0; i--) surfaceList_.ElementAt(i).BeginTouchRegist(g);
    }

    public void EndTouchRegist(Graphics g)
    {
        for (int i = surfaceList_.Size() - 1; i >= 0; i--) surfaceList_.ElementAt(i).EndTouchRegist(g);
    }

    public virtual void Draw(Graphics g)
    {
        foreach (var surface in surfaceList_)
        {
            using var sample = Profiler.Sample(surface.GetType().Name);
            g.ResetRender();
            if (autoGLRender_) g.BeginGLRender(autoGLRenderClipEnable_);
            currentSurface_ = surface;
            try
            {
                surface.OnDraw(g);
            }
            finally
            {
                currentSurface_ = null;
                if (autoGLRender_) g.EndGLRender(false);
            }
        }
        DrawSafeAreaBar(g);
    }

    /// <summary>Shows where the screen can be touched.</summary>
    public virtual void DrawComponents(Graphics g)
    {
        foreach (var surface in surfaceList_)
        {
            double ratio = surface.GetScaleRatio() / 100;
            for (int i = surface.GetComponentLength() - 1; i >= 0; i--)
            {
                var component = surface.GetComponent(i);
                int x = surface.GetX() + (int)(ratio * component.x), y = surface.GetY() + (int)(ratio * component.y);
                int width = (int)(ratio * component.width), height = (int)(ratio * component.height);
                g.SetColor(0, 255, 255);
                g.SetRenderMode(Graphics.OP_ADD, TouchRangeShare, GroundShare);
                g.FillRect(x, y, width, height);
                g.SetRenderMode();
                g.SetColor(255, 0, 0);
                g.DrawRect(x, y, width - 1, height - 1);
            }
        }
    }

    /// <summary>x, y, width and height of all surfaces together; good until the next call.</summary>
    public int[] GetBoundingRect()
    {
        int left = int.MaxValue, top = int.MaxValue, right = int.MinValue, bottom = int.MinValue;
        foreach (var surface in surfaceList_)
        {
            (left, top) = (Math.Min(left, surface.GetX()), Math.Min(top, surface.GetY()));
            (right, bottom) = (Math.Max(right, surface.GetX() + surface.GetWidth()), Math.Max(bottom, surface.GetY() + surface.GetHeight()));
        }
        int[] rect = getBoundingRect_tmp;
        if (surfaceList_.IsEmpty()) Array.Clear(rect);
        else (rect[0], rect[1], rect[2], rect[3]) = (left, top, right - left, bottom - top);
        return rect;
    }

    public void OnKeyDown(int key)
    {
        for (int i = surfaceList_.Size() - 1; i >= 0; i--) surfaceList_.ElementAt(i).OnKeyDown(key);
    }

    public void OnKeyDown(int keyCode, KeyEvent evt)
    {
        for (int i = surfaceList_.Size() - 1; i >= 0; i--) surfaceList_.ElementAt(i).OnKeyDown(keyCode, evt);
    }

    public void OnKeyUp(int keyCode, KeyEvent evt)
    {
        for (int i = surfaceList_.Size() - 1; i >= 0; i--) surfaceList_.ElementAt(i).OnKeyUp(keyCode, evt);
    }

    // A window has no orientation that could change under the program.
    public void CheckScreenRotation() { }
    public void CheckScreenRotation(bool skip) { }
    public bool CheckRotatingBuffer() => false;
    public bool CheckNativeRotation() => true;
    public bool IsRotating() => false;

    public static void SetAutoGLRender(bool use, bool clipEnable) => (autoGLRender_, autoGLRenderClipEnable_) = (use, clipEnable);
    public static bool IsAutoGLRender() => autoGLRender_;
}
