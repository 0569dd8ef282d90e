namespace ruvod.vavoz.form;

/// <summary>
/// What the framework's own screens share: the host's services, a selection that a touch changes, and touch areas that
/// press keys. They lie over any game, whose view needs to know nothing of them.
/// </summary>
public class LibraryFormBase(int id) : FormBase(id)
{
    protected const int ID_DLGCMD = 2, ID_ARROW = 18, ID_SWITCH = 31;

    /// <summary>Kinds of touch values: a key's bit, a selection, on or off.</summary>
    protected const int VALUE_KEY = 0x10000, VALUE_SELECT = 0x20000, VALUE_BOOL = 0x50000;

    const string ViewName = "GameView";
    protected const string BackLabel = "戻る";
    const int KindMask = ~0xFFFF, KeyBits = 32;

    protected IApplication app_ = null!;
    protected Canvas canvas_ = null!;

    /// <summary>The game's main surface, where there is one.</summary>
    protected SurfaceBase? view_;

    /// <summary>Updates and pictures since it opened.</summary>
    protected int update_, draw_;
    protected int select_;

    public override bool Init()
    {
        (app_, canvas_, update_, draw_) = (IApplication.GetCurrentApp(), Canvas.GetInstance(), 0, 0);
        canvas_.DecideKeyState();
        view_ = null;
        if (canvas_.GetSurfaceManager() is { } surfaces)
            foreach (var surface in surfaces.GetSurfaceList())
                if (view_ == null && surface.GetType().Name.Contains(ViewName)) view_ = surface;
        view_?.RegistTouchEventHook(this, OnTouchEvent);
        return true;
    }

    public override bool Update()
    {
        update_ = (update_ + 1) % int.MaxValue;
        return true;
    }

    public override void Draw(Graphics g) => draw_ = (draw_ + 1) % int.MaxValue;

    public override bool Finish()
    {
        view_?.UnregistTouchEventHook(this);
        return true;
    }

    public override int GetTouchValue(int type, int index) => (type & KindMask) == VALUE_SELECT ? select_ : 0;

    public override void SetTouchValue(int type, int value)
    {
        switch (type & KindMask)
        {
            case VALUE_SELECT: select_ = value; break;
            case VALUE_KEY: canvas_.KeyClick(1 << value % KeyBits); break;
        }
    }

    /// <summary>Sees every touch while it is on top. False: nobody else does.</summary>
    protected virtual bool OnTouchEvent(TouchEvent e)
    {
        var component = e.component;
        switch (component.id)
        {
            case ID_ARROW:
                if (e.type == TouchEvent.TYPE_CLICK) Apply(component);
                return false;
            case ID_DLGCMD:
                if (e.type is TouchEvent.TYPE_UP or TouchEvent.TYPE_ENTER) Apply(component);
                if (e.type == TouchEvent.TYPE_UP) canvas_.KeyClick(component.option?.keys is [var key, ..] ? key : Canvas.KEY_SELECT);
                return false;
            default: return true;
        }
    }

    /// <summary>Stores the values that a touch area carries, each under its kind. A value without kind stores nothing.</summary>
    void Apply(TouchComponent component)
    {
        if ((component.value & KindMask) != 0) SetTouchValue(component.value & KindMask, (short)component.value);
        foreach (int value in component.option?.extendValues ?? []) SetTouchValue(value & KindMask, (short)value);
    }

    protected static int Tv(int kind, int value) => kind | value & 0xFFFF;

    /// <summary>Registers an area relative to the origin of the graphics. Forms below the top one register none.</summary>
    protected static void AddTouch(Graphics g, int id, int x, int y, int w, int h, int value = 0, TouchOption? option = null)
    {
        var forms = FormManagerBase.GetInstance();
        if (forms.GetCurrentForm() == forms.GetTopForm())
            SurfaceManagerBase.currentSurface_?.AddTouchComponent(id, x + g.GetOriginX(), y + g.GetOriginY(), w, h, value, option);
    }

    /// <summary>Was the key pressed, or a soft key that shows the label?</summary>
    protected bool IsPushSoftLabel(string softlabel, int key) =>
        canvas_.CheckKeyPulse(key)
        || canvas_.GetSoftLabelL() == softlabel && canvas_.CheckKeyPulse(Canvas.KEY_SOFT1)
        || canvas_.GetSoftLabelR() == softlabel && canvas_.CheckKeyPulse(Canvas.KEY_SOFT2);

    protected bool IsPushBack() => IsPushSoftLabel(BackLabel, 0);
}
