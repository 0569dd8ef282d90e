namespace ruvod.vavoz.ui;

// What lies over the forms: marks where the player touched, and notes for developers.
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
        int life = Config.TOUCH_EFFECT_FPS / 2, step = IApplication.commonFramesUpdate_ ? 1 : 0;
        for (int i = touchEffects_.Count - 1; i >= 0; i--)
        {
            var effect = touchEffects_[i] = touchEffects_[i] with { Frame = touchEffects_[i].Frame + step };
            if (effect.Frame < life) Dovezudu.DrawTouchEffect(g, effect.X, effect.Y, effect.Frame, life);
            else touchEffects_.RemoveAt(i);
        }
    }

    const int DebugTop = 112, DebugMargin = 8, NoteGround = unchecked(128 << 24);

    /// <summary>The window's size and what kind of controller plays, top right.</summary>
    public void DrawDebugInfo(Graphics g)
    {
        const int size = 36;
        if (!Config.DEBUG) return;
        g.PushFont(size);
        DrawNote(g, $"Screen({Machine.Current.Width},{Machine.Current.Height})", GetWidth() - DebugMargin, DebugTop, size, Graphics.ANCHOR_RIGHT);
        DrawNote(g, CONTROLLER_TYPE_NAMES[CONTROLLER_TABLE[controllerIndex_]], GetWidth() - DebugMargin, DebugTop + size + 2, size, Graphics.ANCHOR_RIGHT);
        g.PopFont();
    }

    /// <summary>The open forms with their soft labels, the lowest first.</summary>
    public void DrawDebugForm(Graphics g)
    {
        if (!Config.DEBUG || FormManagerBase.instance_ is not { } manager) return;
        int size = (int)(IApplication.instance_.GetScaleRatio(false) * 12 / 100), y = DebugTop;
        g.PushFont(size);
        for (int i = 0; i < manager.GetFormsNum(); i++, y += size + 2)
        {
            var form = manager.GetForm(i);
            DrawNote(g, $"{form}    SoftKey({form.leftSoftLabel_},{form.rightSoftLabel_})", DebugMargin, y, size, Graphics.ANCHOR_LEFT);
        }
        g.PopFont();
    }

    static void DrawNote(Graphics g, string text, int x, int y, int fontSize, int anchor) =>
        DrawStringBG(g, text, x, y, fontSize, Graphics.WHITE, NoteGround, anchor);

    /// <summary>A text on a box; with the right anchor it ends at x.</summary>
    public static void DrawStringBG(Graphics g, string text, int x, int y, int fontSize, int textColor, int bgColor, int anchor)
    {
        int width = g.StringWidth(text);
        g.SetColor(bgColor);
        g.FillRect((anchor & Graphics.ANCHOR_RIGHT) != 0 ? x - width : x, y + 1, width, fontSize);
        g.SetColor(textColor);
        g.DrawString(text, x, y, anchor);
    }
}
