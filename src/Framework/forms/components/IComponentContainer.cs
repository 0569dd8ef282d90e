namespace ruvod.vavoz.component;

/// <summary>Holds components: a form, or another component.</summary>
public interface IComponentContainer
{
    /// <summary>The first added first.</summary>
    List<UIComponent> Components { get; }

    /// <summary>Where a component is looked for, the nearest first. Never below another component.</summary>
    IEnumerable<UIComponent> Reachable { get; }

    /// <param name="component">To be held.</param>
    /// <param name="mode">Floating ones are held by the form and drawn over all forms.</param>
    /// <param name="layer">By which parts of them can be drawn, and which modal one has the keys.</param>
    T AddComponent<T>(T component, UIComponent.DisplayModes mode, int layer = 0) where T : UIComponent;
}

/// <summary>What every container does alike. A type means exactly that class, a type parameter also those derived from it.</summary>
public static class ComponentContainer
{
    public static T AddComponent<T>(this IComponentContainer container, T component) where T : UIComponent =>
        container.AddComponent(component, component.DefaultDisplayMode, component.DefaultLayer);

    /// <summary>It goes with its last removal; until then it stays wherever it is.</summary>
    public static void RemoveComponent(this IComponentContainer container, UIComponent component) => component.InvokeRemoveComponent(container);

    public static T? GetComponent<T>(this IComponentContainer container) where T : UIComponent => container.Reachable.OfType<T>().FirstOrDefault();
    public static T[] GetComponents<T>(this IComponentContainer container) where T : UIComponent => [.. container.Reachable.OfType<T>()];

    public static T? GetComponent<T>(this IComponentContainer container, string name) where T : UIComponent =>
        container.Reachable.OfType<T>().FirstOrDefault(component => component.Name == name);

    public static UIComponent? GetComponent(this IComponentContainer container, Type type) =>
        container.Reachable.FirstOrDefault(component => component.GetType() == type);

    public static UIComponent[] GetComponents(this IComponentContainer container, Type type) =>
        [.. container.Reachable.Where(component => component.GetType() == type)];

    public static UIComponent? GetComponent(this IComponentContainer container, Type type, string name) =>
        container.Reachable.FirstOrDefault(component => component.GetType() == type && component.Name == name);

    public static UIComponent? GetComponent(this IComponentContainer container, string name) =>
        container.Reachable.FirstOrDefault(component => component.Name == name);
}
