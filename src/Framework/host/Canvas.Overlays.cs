namespace ruvod.vavoz.ui;

// What lies over the forms: marks where the player touched.
public partial class Canvas
{
    record struct TouchEffect(int X, int Y, int Frame);

    readonly List<TouchEffect> touchEffects_ = [];

    public void AddTouchEffect(float x, float y)
    {
        if (Config.TOUCH_EFFECT_FPS > 0) touchEffects_.Add(new((int)x, (int)y, 0));
    }

    /// <summary>Draws the marks; each lives for half a second of pictures.</summary>
    public void DrawTouchEffect(Graphics g)
    {
        int life = Config.TOUCH_EFFECT_FPS / 2;
        for (int i = touchEffects_.Count - 1; i >= 0; i--)
        {
            var effect = touchEffects_[i] = touchEffects_[i] with { Frame = touchEffects_[i].Frame + 1 };
            if (effect.Frame < life) Dovezudu.DrawTouchEffect(g, effect.X, effect.Y, effect.Frame, life);
            else touchEffects_.RemoveAt(i);
        }
    }
}
