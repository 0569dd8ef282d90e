namespace ruvod.vavoz.component;

/// <summary>The picture into which a component paints; there is one while it is wanted and somebody holds the component.</summary>
public class UIOffscreen
{
    readonly UIComponent com_;
    bool enable_;
    int order_, density_ = 1;

    internal UIOffscreen(UIComponent com) => com_ = com;

    public Offscreen? Object { get; private set; }
    public Image? Image => Object?.Image;

    public static implicit operator Offscreen?(UIOffscreen holder) => holder.Object;

    public bool Enable
    {
        get => enable_;
        set => Set(ref enable_, value);
    }

    /// <summary>Pictures with a lower one are painted first.</summary>
    public int Order
    {
        get => order_;
        set => Set(ref order_, value);
    }

    /// <summary>Pixels a unit.</summary>
    public int Density
    {
        get => density_;
        set => Set(ref density_, value);
    }

    void Set<T>(ref T field, T value)
    {
        if (Equals(field, value)) return;
        field = value;
        ResetOffscreen();
    }

    /// <summary>Begins with a new picture, or with none.</summary>
    public void ResetOffscreen()
    {
        Object?.Dispose();
        Object = enable_ && com_.ParentContainers.Count > 0
            ? Offscreen.CreateOffscreen(com_.DynamicRender, com_.StaticRender, com_.OffscreenLayout, order_, density_)
            : null;
    }
}
