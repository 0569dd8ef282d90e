namespace ruvod.vavoz.form;

// Components that a form holds. It adds them in Init, removes them in Finish, and updates and draws them itself.
public partial class FormBase
{
    public List<UIComponent> Components { get; } = [];

    /// <param name="component">To be held by this form.</param>
    /// <param name="mode">Floating ones are drawn over all forms, by the stack.</param>
    /// <param name="layer">By which parts of them can be drawn.</param>
    public virtual T AddComponent<T>(T component, UIComponent.DisplayModes mode, int layer = 0) where T : UIComponent
    {
        (component.DisplayMode, component.Layer, component.Form) = (mode, layer, this);
        Components.Add(component);
        return component;
    }

    public virtual void RemoveComponent(UIComponent component)
    {
        if (Components.Remove(component)) component.Form = null;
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

    // Its own components, then the floating ones of the other forms. A type means exactly that class, a type parameter also those derived from it.
    public virtual UIComponent? GetComponent(Type type) => Find(component => component.GetType() == type).FirstOrDefault();
    public virtual UIComponent[] GetComponents(Type type) => [.. Find(component => component.GetType() == type)];
    public virtual UIComponent? GetComponent(Type type, string name) => Find(component => component.GetType() == type && component.Name == name).FirstOrDefault();
    public virtual UIComponent? GetComponent(string name) => Find(component => component.Name == name).FirstOrDefault();
    public virtual T? GetComponent<T>() where T : UIComponent => Find(component => component is T).FirstOrDefault() as T;
    public virtual T[] GetComponents<T>() where T : UIComponent => [.. Find(component => component is T).Cast<T>()];
    public virtual T? GetComponent<T>(string name) where T : UIComponent => Find(component => component is T && component.Name == name).FirstOrDefault() as T;

    IEnumerable<UIComponent> Find(Func<UIComponent, bool> fits)
    {
        foreach (var component in Components)
            if (fits(component)) yield return component;
        var forms = FormManagerBase.GetInstance();
        for (int i = 0; i < forms.GetFormsNum(); i++)
            if (forms.GetForm(i) is var form && form != this)
                foreach (var component in form.Components)
                    if (component.DisplayMode == UIComponent.DisplayModes.Float && fits(component)) yield return component;
    }
}
