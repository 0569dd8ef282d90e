namespace surface;

/// <summary>The running touch effects, drawn over all surfaces.</summary>
public partial class TouchEffectManager
{
    static TouchEffectManager? instance_ { get => Only<TouchEffectManager>.Value; set => Only<TouchEffectManager>.Value = value; }

    readonly Vector<TouchEffect> effects = new();

    /// <summary>All that were ever made: those that aren't running are used again.</summary>
    readonly FastVector<TouchEffect> effectsBuffer_ = new();

    public static TouchEffectManager GetInstance() => instance_ ??= new();

    public TouchEffect AddEffect(SurfaceBase surface, int id, float x, float y, TouchComponent? component, object? arg = null)
    {
        var effect = TakeEffect();
        effect.Init(surface, id, x, y, component, arg);
        effects.AddElement(effect);
        return effect;
    }

    TouchEffect TakeEffect()
    {
        foreach (var free in effectsBuffer_)
            if (!effects.Contains(free)) return free;
        var effect = new TouchEffect();
        effectsBuffer_.AddElement(effect);
        return effect;
    }

    public int GetEffectsNum() => effects.Size();
    public void Clear() => effects.RemoveAllElements();

    public void RemoveSurface(SurfaceBase surface) => Remove(effect => effect.surface_ == surface);

    /// <summary>Called once a picture.</summary>
    public void Frame() => Remove(static effect => effect.Frame());

    void Remove(Predicate<TouchEffect> ends)
    {
        for (int i = effects.Size() - 1; i >= 0; i--)
            if (ends(effects.ElementAt(i))) effects.RemoveElementAt(i);
    }

    public void Draw(Graphics g)
    {
        foreach (var effect in effects)
        {
            try
            {
                effect.Draw(g);
            }
            catch (Exception e)
            {
                // It is decoration, and gone in a moment: the game goes on without it.
                Log.Info(e.ToString());
            }
        }
    }
}
