namespace ruvod.vavoz.surface;

// What the forms declare touchable while they draw, and what others ask about it.
public partial class SurfaceBase
{
    readonly Vector<TouchComponent> componentBuffer_ = new();
    int freeComponent_;    // those before it are in use until the next registration
    readonly Vector<TouchComponent> components_ = new();
    int[]? scrollBarComponents_;
    int scrollBgComponent_ = -1;
    bool registTouch_;

    /// <summary>
    /// May areas be registered? Always while an off-screen picture is drawn: its areas belong to the picture, not to the frame.
    /// </summary>
    public bool registTouch
    {
        get => registTouch_ || Graphics.GetCurrent()?.IsGUI() == false;
        set => registTouch_ = value;
    }

    public virtual void BeginTouchRegist(Graphics g)
    {
        foreach (var component in componentBuffer_)
            if (component.hasCount < 1) component.isLock = false;
        freeComponent_ = 0;
        foreach (var component in components_) Keep(component);
        // What is being touched keeps its object and option even when no form registers it any more.
        foreach (var point in startTouchList_) Keep(point.component);
        foreach (var point in lastTouchList_) Keep(point.component);
        registTouch_ = true;
    }

    static void Keep(TouchComponent component)
    {
        component.isLock = true;
        if (component.option != null) component.option.Lock = true;
    }

    public virtual void EndTouchRegist(Graphics g) => registTouch_ = false;
    public virtual void SetTouchRegistEnable(bool enable) => registTouch_ = enable;

    /// <summary>Do registered components count, or do they only carry their data?</summary>
    public virtual bool CanRegistComponent() => true;

    /// <summary>May a form register while another one is on top?</summary>
    public virtual bool CanForceRegistTouch(FormBase? form) => false;
    public bool CanForceRegistTouch() => CanForceRegistTouch(FormManagerBase.instance_?.GetCurrentForm());

    /// <summary>Registers a rectangle in the surface's units. Null while nothing may be registered.</summary>
    public TouchComponent? AddTouchComponent(int id, int x, int y, int width, int height, int value, TouchOption? option)
    {
        if (id == scrollBgComponent_)
        {
            option ??= TouchOption.Create();
            option.Arg(option.args is [int itemsInRow, ..] ? itemsInRow : 1, height < width ? 1 : 0);
            // Nobody hits the background while something is touched.
            if (touch_) return Fill(new(), id, x, y, width, height, value, option);
            if (GetScrollBarComponent() is { } bar)
            {
                if (width < height) (x, width) = (bar.x, bar.width);
                else (y, height) = (bar.y, bar.height);
            }
        }
        if (!registTouch) return null;
        if (Graphics.GetStretchArea() is { } area) (x, width) = ((int)(area.X + area.Scale * x), (int)(area.Scale * width));
        var component = Fill(TakeComponent(), id, x, y, width, height, value, option);
        if (CanRegistComponent()) components_.AddElement(component);
        return component;
    }

    TouchComponent Fill(TouchComponent component, int id, int x, int y, int width, int height, int value, TouchOption? option)
    {
        (component.surface_, component.component, component.isLock) = (this, UIComponent.Current, true);
        (component.id, component.value, component.option) = (id, value, option);
        (component.x, component.y, component.width, component.height) = (x, y, width, height);
        return component;
    }

    TouchComponent TakeComponent()
    {
        while (freeComponent_ < componentBuffer_.Size() && componentBuffer_.ElementAt(freeComponent_).isLock) freeComponent_++;
        if (freeComponent_ == componentBuffer_.Size()) componentBuffer_.AddElement(new());
        var component = componentBuffer_.ElementAt(freeComponent_++);
        component.Init();
        return component;
    }

    /// <summary>Registers a component that was made elsewhere.</summary>
    public TouchComponent? AddTouchComponent(TouchComponent component)
    {
        if (!registTouch) return null;
        if (CanRegistComponent()) components_.AddElement(component);
        return component;
    }

    public void ClearTouchComponent() => components_.RemoveAllElements();

    public void SetScrollComponent(int bgId, int[]? barIds) => (scrollBgComponent_, scrollBarComponents_) = (bgId, barIds);

    protected TouchComponent? GetScrollBarComponent()
    {
        foreach (var component in components_)
            if (scrollBarComponents_.AsSpan().Contains(component.id)) return component;
        return null;
    }

    protected TouchComponent? GetScrollBgComponent() => GetComponentId(scrollBgComponent_);

    public int GetComponentLength() => components_.Size();
    public TouchComponent GetComponent(int index) => components_.ElementAt(index);
    public TouchComponent? GetComponent(int id, int value) => FindComponent(TouchComponent.GetKey(id, value));
    public bool ExistTouchComponent(TouchComponent component) => FindComponent(component.GetKey()) != null;

    public TouchComponent? GetComponentId(int id)
    {
        foreach (var component in components_)
            if (component.id == id) return component;
        return null;
    }

    TouchComponent? FindComponent(long key)
    {
        foreach (var component in components_)
            if (component.GetKey() == key) return component;
        return null;
    }

    /// <summary>Is this point of the screen on the component?</summary>
    internal bool CheckTouchComponent(TouchComponent component, int x, int y) => component.Contains(LocalX(x), LocalY(y));

    protected static bool CheckHitPointRect(int x, int y, int rcx, int rcy, int rcw, int rch) =>
        x >= rcx && x < rcx + rcw && y >= rcy && y < rcy + rch;
}
