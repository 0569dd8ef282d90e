namespace surface;

/// <summary>The running touch effects, drawn over all surfaces.</summary>
public class TouchEffectManager
{
    static TouchEffectManager? instance_;

    readonly Vector<TouchEffect> effects = new();

    /// <summary>All that were ever made: those that aren't running are used again.</summary>
    readonly FastVector<TouchEffect> effectsBuffer_ = new();

    public static TouchEffectManager GetInstance() => instance_ ??= new();

    public TouchEffect AddEffect(SurfaceBase surface, int id, float x, float y, TouchComponent? component, object? arg = null) =>
        throw new NotImplementedException();

    public void RemoveId(int id) => Remove(effect => effect.id_ == id);
    public void RemoveSurface(SurfaceBase surface) => Remove(effect => effect.surface_ == surface);
    public void Clear() => effects.RemoveAllElements();

    void Remove(Predicate<TouchEffect> match)
    {
        for (int i = effects.Size() - 1; i >= 0; i--)
            if (match(effects.ElementAt(i))) effects.RemoveElementAt(i);
    }

    public void Frame() => Remove(effect => effect.Frame());

    public void Draw(Graphics g) => throw new NotImplementedException();
}
