namespace ruvod.vavoz.form;

/// <summary>A part of a form that keeps its own state. What the input asks of it; no screen has any yet.</summary>
public partial class UIComponent
{
    public enum DisplayModes { Form, Float, Manual }
    public enum KeyInputModes { Disable, Modeless, Modal }

    /// <summary>The component that is drawn or updated right now.</summary>
    public static UIComponent? Current { get; set; }

    readonly Keypad keypad_;

    public UIComponent() => keypad_ = new(this);

    public string Name { get; set; } = "";

    /// <summary>The form that holds it.</summary>
    public FormBase? Form { get; internal set; }

    public bool Visible { get; set; } = true;
    public bool Enable { get; set; }
    public int Layer { get; set; }
    public DisplayModes DisplayMode { get; set; }
    public KeyInputModes KeyInputMode { get; set; }

    /// <summary>Its own keys while it is modal.</summary>
    public Keypad? Keypad => KeyInputMode == KeyInputModes.Modal ? keypad_ : null;

    public virtual void Update() { }
    public virtual void Draw(Graphics g) { }

    public virtual TouchValue DoGetTouchValue(int type, int index) => false;
    public virtual bool DoSetTouchValue(int type, int value) => false;
}
