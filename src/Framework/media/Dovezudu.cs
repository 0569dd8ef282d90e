namespace ruvod.vavoz.ui;

/// <summary>The framework's own pictures, and the small things drawn with them on any screen.</summary>
public static class Dovezudu
{
    public const int BUTTON_LANGUAGE = 0, CONNECTING_BG = 1, CONNECTING_ANIM = 2, BALLOON = 3, RANKING = 5, LINKED = 6, UNLINKED = 7, WINDOW = 14, AUTO_SAVE = 17, NEW = 21, STEAM_BG = 22;

    const int IMG_TOUCH_EFFECT = 25, TouchEffectSize = 80;
    const int ConnectingStepMs = 100, ConnectingPauseMs = 10_000, ConnectingStepAngle = 30;
    const int NewFrames = 16;

    static ResourceManager? resource_;
    static long lastConnectingTime_;
    static int connectingFrame_;

    /// <summary>Empty while the pictures couldn't be read: screens then do without them.</summary>
    public static ResourceManager resource
    {
        get => resource_ ??= new();
        set => resource_ = value;
    }

    public static Seb ButtonLanguage => Sheet(BUTTON_LANGUAGE);
    public static Seb ConnectingBg => Sheet(CONNECTING_BG);
    public static Seb ConnectingAnim => Sheet(CONNECTING_ANIM);
    public static Seb Balloon => Sheet(BALLOON);
    public static Seb Ranking => Sheet(RANKING);
    public static Seb Linked => Sheet(LINKED);
    public static Seb Unlinked => Sheet(UNLINKED);
    public static Seb Window => Sheet(WINDOW);
    public static Seb NewText => Sheet(NEW);
    public static Seb SteamBg => Sheet(STEAM_BG);

    static readonly Seb missing_ = new();

    static Seb Sheet(int slot) => slot < resource.seb.Length && resource.seb[slot] is { } sheet ? sheet : missing_;

    public static void Load()
    {
        var loaded = new ResourceManager();
        using (var archive = new JarInflater(typeof(Dovezudu).Assembly, "dovezudu")) loaded.Load(archive);
        resource = loaded;
    }

    /// <summary>In the middle of the surface that is being drawn.</summary>
    public static void DrawConnectingAnim(Graphics g, bool bg)
    {
        if (SurfaceManagerBase.currentSurface_ is { } surface) DrawConnectingAnim(g, (int)surface.GetWidth() / 2, (int)surface.GetHeight() / 2, bg);
    }

    /// <summary>Turns by the clock, not by frames.</summary>
    public static void DrawConnectingAnim(Graphics g, int x, int y, bool bg)
    {
        long now = JSystem.CurrentTimeMillis(), elapsed = now - lastConnectingTime_;
        if (elapsed is < 0 or > ConnectingPauseMs) (lastConnectingTime_, connectingFrame_) = (now, 0);
        else
        {
            int steps = (int)(elapsed / ConnectingStepMs);
            connectingFrame_ += steps;
            lastConnectingTime_ += steps * ConnectingStepMs;
        }
        if (bg) ConnectingBg.Draw(g, x, y);
        g.PushMatrix(Matrix.RotateTemporary(connectingFrame_ * ConnectingStepAngle % 360, 0, 0));
        ConnectingAnim.Draw(g, x, y, 0, -1);
        g.PopMatrix();
    }

    public static void DrawNewText(Graphics g, float x, float y, int frame, float scale)
    {
        g.PushMatrix(Matrix.ScaleTemporary(scale, scale, 0, 0));
        NewText.Draw(g, x, y, frame % NewFrames, -1);
        g.PopMatrix();
    }

    /// <summary>A ring that grows and fades.</summary>
    public static void DrawTouchEffect(Graphics g, float x, float y, int frame, int maxFrame)
    {
        int length = Math.Max(1, maxFrame), alpha = Graph.Easing(255, 0, length, frame, 0);
        if (alpha < 1 || IMG_TOUCH_EFFECT >= resource.img.Length) return;
        float size = IApplication.GetCurrentApp().GetScaleRatio(false) / 100 * Graph.Easing(1f, 1.5f, length, frame, 0) * TouchEffectSize;
        g.SetRenderMode(Graphics.OP_ADD, alpha, 255 - alpha);
        g.DrawScaledImage(resource.img[IMG_TOUCH_EFFECT], x - size / 2, y - size / 2, size, size, 0, 0, TouchEffectSize, TouchEffectSize);
        g.SetRenderMode();
    }
}
