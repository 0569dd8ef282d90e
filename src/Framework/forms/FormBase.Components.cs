namespace ruvod.vavoz.form;

// Components that a form holds. It adds them in Init, removes them in Finish, and updates and draws them itself.
public partial class FormBase : IComponentContainer
{
    public List<UIComponent> Components { get; } = [];

    /// <summary>Its own components, then the floating ones of the other forms.</summary>
    public IEnumerable<UIComponent> Reachable
    {
        get
        {
            foreach (var component in Components) yield return component;
            var forms = FormManagerBase.GetInstance();
            for (int i = 0; i < forms.GetFormsNum(); i++)
                if (forms.GetForm(i) is var form && form != this)
                    foreach (var component in form.Components)
                        if (component.DisplayMode == UIComponent.DisplayModes.Float) yield return component;
        }
    }

    public virtual T AddComponent<T>(T component, UIComponent.DisplayModes mode, int layer = 0) where T : UIComponent
    {
        component.InvokeAddComponent(this, mode, layer);
        return component;
    }

    /// <summary>The newest first. Floating ones update themselves.</summary>
    public void UpdateComponents()
    {
        for (int i = Components.Count - 1; i >= 0; i--)
            if (i < Components.Count && Components[i].DisplayMode != UIComponent.DisplayModes.Float) Components[i].Update();
    }

    public void DrawComponents(Graphics g) => DrawComponents(g, int.MinValue, int.MaxValue);
    public void DrawComponents(Graphics g, int layer) => DrawComponents(g, layer, layer);

    /// <summary>Those of some layers, both ends included.</summary>
    public void DrawComponents(Graphics g, int beginLayer, int lastLayer)
    {
        for (int i = 0; i < Components.Count; i++)
            if (Components[i] is { DisplayMode: UIComponent.DisplayModes.Form } component && component.Layer >= beginLayer && component.Layer <= lastLayer) component.Draw(g);
    }
}
