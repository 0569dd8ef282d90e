namespace ruvod.vavoz.form;

// Touch areas, and the numbers and keys that they stand for.
public partial class LibraryFormBase
{
    protected const int ID_DLGCMD = 2, ID_ARROW = 18, ID_SWITCH = 31;

    /// <summary>Kinds of touch values: a key's bit, a selection, on or off.</summary>
    protected const int VALUE_KEY = 0x10000, VALUE_SELECT = 0x20000, VALUE_BOOL = 0x50000;

    const int KeyBits = 32;

    public override int GetTouchValue(int type, int index) => TouchValues.GetKind(type) == VALUE_SELECT ? select_ : 0;

    public override void SetTouchValue(int type, int value)
    {
        switch (TouchValues.GetKind(type))
        {
            case VALUE_SELECT: select_ = value; break;
            case VALUE_KEY: canvas_.KeyClick(1 << value % KeyBits); break;
        }
    }

    /// <summary>While it is on top, no touch reaches what lies below it.</summary>
    protected virtual bool KeepsTouches => false;

    /// <summary>Sees every touch while it is on top. False: nobody else does.</summary>
    protected virtual bool OnTouchEvent(TouchEvent e)
    {
        var component = e.component;
        switch (component.id)
        {
            case ID_ARROW:
                OnTouchArrow(e.type, component.value, e);
                return false;
            case ID_DLGCMD:
                OnTouchDlgCmd(e.type, component.value, e);
                return false;
            default: return !KeepsTouches;
        }
    }

    /// <summary>A button is chosen by the finger that comes over it, and pressed when it is lifted there.</summary>
    protected void OnTouchDlgCmd(int type, int value, TouchEvent e)
    {
        if (type is TouchEvent.TYPE_UP or TouchEvent.TYPE_ENTER) Set(value, e.component);
        if (type == TouchEvent.TYPE_UP) canvas_.KeyClick(GetKey(e.component, Canvas.KEY_SELECT));
    }

    protected void OnTouchArrow(int type, int value, TouchEvent e)
    {
        if (type == TouchEvent.TYPE_CLICK) Set(value, e.component);
    }

    protected static int GetKey(TouchComponent c, int defaultKey) => c.option?.keys is [var key, ..] ? key : defaultKey;

    /// <summary>Who keeps the values: the top form.</summary>
    protected static FormBase? GetTouchValueAccessor() => FormManagerBase.GetInstance().GetTopForm();

    protected static int Get(int type) => Get(GetTouchValueAccessor(), type);
    protected static int Get(FormBase? va, int type) => TouchValues.Get(va, type);
    protected static void Set(int value, TouchComponent? c) => Set(GetTouchValueAccessor(), value, c);
    protected static void Set(FormBase? va, int value, TouchComponent? c) => Set(va, value, (short)value, c);
    protected static void Set(int type, int value, TouchComponent? c) => Set(GetTouchValueAccessor(), type, value, c);
    protected static void Set(FormBase? va, int type, int value, TouchComponent? c) => TouchValues.Set(va, type, value, c);
    protected static int Join(int type, int value) => TouchValues.Join(type, value);
    protected static int Tv(int type, int value) => type | value & 0xFFFF;

    /// <summary>Registers an area. Forms below the top one register none.</summary>
    protected static void AddTouch(int id, int x, int y, int w, int h, int value = 0, TouchOption? option = null)
    {
        var forms = FormManagerBase.GetInstance();
        if (forms.GetCurrentForm() == forms.GetTopForm()) SurfaceManagerBase.currentSurface_?.AddTouchComponent(id, x, y, w, h, value, option);
    }

    protected static void AddTouch(int id, int x, int y, int w, int h, TouchOption? option) => AddTouch(id, x, y, w, h, 0, option);

    /// <summary>Relative to the origin of the graphics.</summary>
    protected static void AddTouch(Graphics g, int id, int x, int y, int w, int h, int value = 0, TouchOption? option = null) =>
        AddTouch(id, x + g.GetOriginX(), y + g.GetOriginY(), w, h, value, option);

    protected static void AddTouch(Graphics g, int id, int x, int y, int w, int h, TouchOption? option) => AddTouch(g, id, x, y, w, h, 0, option);

    /// <summary>The whole screen.</summary>
    protected static void AddTouch(int id, TouchOption? option)
    {
        var (width, height) = GetScreenSize();
        AddTouch(id, 0, 0, width, height, option);
    }
}
