namespace ruvod.vavoz.ui;

/// <summary>The framework's logo at the start: it fades in, stays, and fades out. The game waits meanwhile.</summary>
public sealed class SplashScreen
{
    const int FadeInAt = 300, FadeOutAt = 2000, FadeLength = 500, Length = 3000;    // milliseconds
    const int FrameRate = 60;

    /// <summary>The game's own.</summary>
    readonly int bkTargetFrameRate_ = Machine.Current.FrameRate;
    long beginTime_;

    SplashScreen() { }

    /// <summary>Told once that the logo has ended.</summary>
    public static Action? OnFinishedMethod { get; set; }
    public bool IsDisposed { get; set; }

    /// <summary>More pictures a second than the game has, so that it fades smoothly.</summary>
    public static SplashScreen Start()
    {
        var splash = new SplashScreen();
        Machine.Current.FrameRate = FrameRate;
        return splash;
    }

    public void Draw()
    {
        int time = GetTime();
        try
        {
            if (Canvas.GetInstance().BeginPaint() is { } g) DrawLogo(g, GetAlpha(time));
            Canvas.GetInstance().EndPaint();
        }
        catch (Exception e)
        {
            Log.Error("start logo", e);
            time = Length;
        }
        if (time < Length) return;
        IsDisposed = true;
        Machine.Current.FrameRate = bkTargetFrameRate_;
        OnFinishedMethod?.Invoke();
    }

    /// <summary>Since the first picture, or since somebody put the clock back.</summary>
    int GetTime()
    {
        long now = JSystem.CurrentTimeMillis();
        if (beginTime_ <= 0 || now < beginTime_) beginTime_ = now;
        return (int)Math.Min(now - beginTime_, Length);
    }

    static int GetAlpha(int time) =>
        time < FadeOutAt ? Graph.Easing(0, 255, FadeLength, time - FadeInAt, 0) : Graph.Easing(255, 0, FadeLength, time - FadeOutAt, 0);

    static void DrawLogo(Graphics g, int alpha)
    {
        int width = Machine.Current.Width, height = Machine.Current.Height;
        g.SetColor(41, 49, 57);
        g.FillRect(0, 0, width, height);
        if (Dovezudu.Splash.GetSprite(0, 0) is not { } cell) return;
        int w = width / 2, h = w * cell[Seb.SP_H] / cell[Seb.SP_W];
        g.PushRenderMode(Graphics.OP_ADD, alpha, 255 - alpha);
        g.DrawScaledImage(Dovezudu.resource.img[cell[Seb.SP_TEX_ID]], width / 2 - width / 4, height / 2 - h / 2, w, h, 0, 0, cell[Seb.SP_W], cell[Seb.SP_H]);
        g.PopRenderMode();
    }
}
