namespace ruvod.vavoz.component;

// One update, one picture.
public partial class UIComponent
{
    readonly Font fontBuf_ = new();

    /// <summary>How often it was drawn. Before the first time it isn't updated.</summary>
    int drawCall_;

    /// <summary>Modal ones see their own keys in <see cref="OnUpdate"/>, also through the canvas.</summary>
    /// <param name="forceUpdate">Even if it is disabled, invisible, or was never drawn.</param>
    public void Update(bool forceUpdate = false)
    {
        Keypad?.DecideKeyState();
        OnPreUpdate();
        PreUpdate?.Invoke(this);
        if (!forceUpdate && (!Enable || !visible_ || drawCall_ == 0)) return;

        var canvas = Canvas.GetInstance();
        var (current, keypad) = (Current, canvas.CurrentKeypad);
        Current = this;
        if (Keypad is { } own) canvas.CurrentKeypad = own;
        try
        {
            OnUpdate();
        }
        finally
        {
            (Current, canvas.CurrentKeypad) = (current, keypad);
        }
        for (int i = 0; i < Components.Count; i++)
            if (Components[i].DisplayMode != DisplayModes.Float) Components[i].Update();
    }

    /// <summary>Draws it where it is. Meanwhile it is as enabled as its parent, or as its form is on top.</summary>
    public void Draw(Graphics g)
    {
        var surface = SurfaceManagerBase.CurrentSurface;
        var (current, enable) = (Current, Enable);
        Current = this;
        g.GetFont(fontBuf_);
        if (!Origin) g.PushOrigin(0, 0, false);
        try
        {
            g.SetFont(new());
            OnPreDraw(g, surface);
            PreDraw?.Invoke(this, g, surface);
            if (DisplayMode != DisplayModes.Float) Enable = Parent?.Enable ?? (Enable && Form != null && Form == FormManagerBase.instance_?.GetTopForm());
            if (Alpha < 255) DrawFaintly(g);
            else Draw(g, position_.X, position_.Y, size_.Width, size_.Height);
        }
        finally
        {
            if (!Origin) g.PopOrigin();
            g.SetFont(fontBuf_);
            (Current, Enable) = (current, enable);
        }
    }

    void DrawFaintly(Graphics g)
    {
        g.PushRenderMode(Graphics.OP_ADD, Alpha, 255 - Alpha);
        try
        {
            Draw(g, position_.X, position_.Y, size_.Width, size_.Height);
        }
        finally
        {
            g.PopRenderMode();
        }
    }

    protected void Draw(Graphics g, float x, float y, float width, float height)
    {
        if (!visible_) return;
        SetPosition(x, y, width, height);
        if (drawCall_++ == 0)
        {
            Update();
            Offscreen.Object?.Render();
        }
        if (Alpha < 1) return;
        Paint(g, x, y, width, height);
        for (int i = 0; i < Components.Count; i++)
            if (Components[i].DisplayMode == DisplayModes.Form) Components[i].Draw(g);
    }

    /// <summary>Nobody can touch a disabled one.</summary>
    void Paint(Graphics g, float x, float y, float width, float height)
    {
        var surface = Enable ? null : SurfaceManagerBase.CurrentSurface;
        bool registers = surface?.registTouch ?? false;
        surface?.SetTouchRegistEnable(false);
        try
        {
            OnDraw(g, x, y, width, height);
        }
        finally
        {
            surface?.SetTouchRegistEnable(registers);
        }
    }
}
