namespace ruvod.vavoz.component;

// Who holds it and whom it holds. It leaves all its containers at once, when the last of them has removed it.
public partial class UIComponent
{
    static readonly List<UIComponent> keepComponents_ = [];

    int holders_;
    FormBase? form_;
    bool keep_;

    /// <summary>The form that holds it, directly or through its parents.</summary>
    public FormBase? Form => form_ ?? Parent?.Form;

    /// <summary>The component that holds it.</summary>
    public UIComponent? Parent { get; private set; }

    /// <summary>Whose lists it is in.</summary>
    public List<IComponentContainer> ParentContainers { get; } = [];

    public List<UIComponent> Components { get; } = [];
    IEnumerable<UIComponent> IComponentContainer.Reachable => Components;

    public bool IsDispose { get; private set; }

    /// <summary>It outlives its container, and can be added to another.</summary>
    public bool Keep
    {
        get => keep_;
        set
        {
            keep_ = value;
            if (value && !keepComponents_.Contains(this)) keepComponents_.Add(this);
        }
    }

    public virtual T AddComponent<T>(T component, DisplayModes mode, int layer = 0) where T : UIComponent
    {
        if (mode == DisplayModes.Float && Form is { } form) return form.AddComponent(component, mode, layer);
        component.InvokeAddComponent(this, mode, layer);
        return component;
    }

    internal void InvokeAddComponent(IComponentContainer parent, DisplayModes mode, int layer)
    {
        (DisplayMode, Layer) = (mode, layer);
        parent.Components.Add(this);
        ParentContainers.Add(parent);
        holders_++;
        if (parent is FormBase form) form_ = form;
        else Parent = (UIComponent)parent;
        OnAddComponent(parent);
        Offscreen.ResetOffscreen();
    }

    internal void InvokeRemoveComponent(IComponentContainer parent)
    {
        holders_--;
        OnRemoveComponent(parent);
        if (holders_ < 1) Dispose();
        else Offscreen.ResetOffscreen();
    }

    public virtual void Dispose()
    {
        foreach (var container in ParentContainers) container.Components.Remove(this);
        ParentContainers.Clear();
        (holders_, form_, Parent) = (0, null, null);
        Offscreen.ResetOffscreen();
        if (keep_ || IsDispose) return;
        for (int i = Components.Count - 1; i >= 0; i--) Components[i].Dispose();
        OnDispose();
        IsDispose = true;
        GC.SuppressFinalize(this);
    }

    internal static void RemoveKeepComponents()
    {
        for (int i = keepComponents_.Count - 1; i >= 0; i--)
        {
            var component = keepComponents_[i];
            component.keep_ = false;
            if (!component.IsDispose) component.Dispose();
        }
        keepComponents_.Clear();
    }
}
