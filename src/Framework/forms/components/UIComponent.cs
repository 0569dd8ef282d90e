namespace ruvod.vavoz.component;

/// <summary>
/// A part of a form that keeps its own state: place, size, keys, children, and a picture of its own if it wants one. Its
/// container updates and draws it; derived classes do their work in the On… methods. A new one doesn't react until it is
/// enabled.
/// </summary>
public partial class UIComponent : IComponentContainer, IDisposable
{
    /// <summary>Drawn by its container; drawn over all forms and updated by its owner; or drawn by its owner.</summary>
    public enum DisplayModes { Form, Float, Manual }

    /// <summary>A modal one has the keys for itself; the other two share them with all.</summary>
    public enum KeyInputModes { Disable, Modeless, Modal }

    public delegate void PreUpdateDelegate(UIComponent component);
    public delegate void PreDrawDelegate(UIComponent component, Graphics g, SurfaceBase? surface);

    /// <summary>The component that is drawn or updated right now.</summary>
    public static UIComponent? Current { get; set; }

    readonly Keypad keypad_;
    PointF position_;
    SizeF size_;
    bool visible_ = true;

    public UIComponent(string name = "") => (Name, keypad_, Offscreen) = (name, new(this), new(this));

    public string Name { get; set; }
    public bool Enable { get; set; }
    public int Layer { get; set; }
    public DisplayModes DisplayMode { get; set; }
    public KeyInputModes KeyInputMode { get; set; }

    // What it is added with when nothing else is said.
    public DisplayModes DefaultDisplayMode { get; set; }
    public int DefaultLayer { get; set; }

    /// <summary>How much of it is seen, up to 255.</summary>
    public int Alpha { get; set; } = 255;

    /// <summary>Is it placed where its container draws, or in the corner of the screen?</summary>
    public bool Origin { get; set; } = true;

    public int BackColor { get; set; }
    public int ForeColor { get; set; }

    // The owner's.
    public object? Tag { get; set; }
    public object? Option { get; set; }
    public PreUpdateDelegate? PreUpdate { get; set; }
    public PreDrawDelegate? PreDraw { get; set; }

    /// <summary>Its own keys while it is modal.</summary>
    public Keypad? Keypad => KeyInputMode == KeyInputModes.Modal ? keypad_ : null;

    public PointF Position
    {
        get => position_;
        set
        {
            position_ = value;
            PositionChanged();
        }
    }

    public SizeF Size
    {
        get => size_;
        set
        {
            size_ = value;
            SizeChanged();
        }
    }

    public bool Visible
    {
        get => visible_;
        set
        {
            visible_ = value;
            VisibleChanged();
        }
    }

    public void SetPosition(float x, float y, float width, float height) => (Position, Size) = (new(x, y, 0), new(width, height));

    protected virtual void PositionChanged() { }
    protected virtual void SizeChanged() { }
    protected virtual void VisibleChanged() { }
    protected virtual void OnDispose() { }
    protected virtual void OnAddComponent(IComponentContainer parent) { }
    protected virtual void OnRemoveComponent(IComponentContainer parent) { }
    protected virtual void OnPreUpdate() { }
    protected virtual void OnUpdate() { }
    protected virtual void OnPreDraw(Graphics g, SurfaceBase? surface) { }
    protected virtual void OnDraw(Graphics g, float x, float y, float width, float height) { }

    /// <summary>False keeps the event from everybody else.</summary>
    protected virtual bool OnTouchEvent(TouchEvent e) => true;

    // What its touch areas read and write. Without an answer the form is asked.
    protected virtual TouchValue GetTouchValue(int type, int index) => TouchValue.Empty;
    protected virtual bool SetTouchValue(int type, int value) => false;

    // A disabled one has no say, except in its own drawing.
    public bool DoTouchEvent(TouchEvent e) => !Enable || OnTouchEvent(e);
    public TouchValue DoGetTouchValue(int type, int index) => Enable || Current == this ? GetTouchValue(type, index) : TouchValue.Empty;
    public bool DoSetTouchValue(int type, int value) => (Enable || Current == this) && SetTouchValue(type, value);
}
