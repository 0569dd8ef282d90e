namespace surface;

// Effects made elsewhere, and those that end early. Nothing calls these.
public partial class TouchEffectManager
{
    public void Add(TouchEffect effect) => effects.AddElement(effect);
    public void RemoveEffect(int index) => effects.RemoveElementAt(index);
    public void RemoveEffect(TouchEffect effect) => Remove(other => other == effect);
    public void RemoveId(int id) => Remove(effect => effect.id_ == id);

    public void RemoveComponentId(SurfaceBase surface, int componentId) =>
        Remove(effect => effect.surface_ == surface && TouchComponent.GetId(effect.key_) == componentId);

    public void RemoveComponentKey(SurfaceBase surface, long key) => Remove(effect => effect.surface_ == surface && effect.key_ == key);
}

public partial class TouchEffect
{
    /// <summary>Shows nothing: what is built pops up by itself.</summary>
    public const int ID_MAPCHIP = 3;

    public TouchEffect(SurfaceBase surface, int id, float x, float y, TouchComponent? component, object? arg) => Init(surface, id, x, y, component, arg);
}
