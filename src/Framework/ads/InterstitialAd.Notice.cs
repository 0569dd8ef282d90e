namespace ruvod.vavoz.ad;

// What the player sees of an ad before it comes.
public sealed partial class InterstitialAd
{
    const int Shade = 128, CountFont = 9, LoadingFont = 10, DotMs = 200;

    /// <summary>The count-down, at the right, or the sign that the ad is being fetched, in the middle.</summary>
    public static void DrawLoading(Graphics g)
    {
        bool counting = showCountDown_ && isEnabledCountDown_;
        if (!counting && !showLoading_) return;
        float before = g.GetScale(), ratio = IApplication.GetCurrentApp().GetScaleRatio(false);
        g.Scale(ratio);
        g.PushFont(counting ? CountFont : LoadingFont);
        try
        {
            if (counting) DrawCountDown(g, ratio);
            else DrawFetching(g, ratio);
        }
        catch (Exception e)
        {
            Log.Info(e);    // the game's picture is whole without it
        }
        finally
        {
            g.PopFont();
            g.Scale(before);
        }
    }

    static void DrawCountDown(Graphics g, float ratio)
    {
        const int height = 17, margin = 42;    // above the keys and lines that games have at the lower edge
        long seconds = Math.Max(0, (Interlocked.Read(ref showCountBegin_) - JSystem.CurrentTimeMillis() + COUNTDOWN_MILISECOND + 1000) / 1000);
        string text = Language.LT("広告まで <0>秒", seconds);
        var app = IApplication.GetCurrentApp();
        int bottom = Canvas.GetInstance().FirstSurface is { } surface ? surface.y_ + surface.height_ : app.GetHeight();
        int width = g.StringWidth(text) + 20;
        float x = app.GetWidth() * 100 / ratio - width + 10, y = bottom * 100 / ratio - height - margin;
        g.FillRect(x, y, width, height, Graphics.GetColorOfRGB(0, 0, 0, Shade));
        g.SetColor(Graphics.WHITE);
        g.DrawRect2(x, y, width, height);
        g.DrawString(text, x + 5, y + 4);
    }

    static void DrawFetching(Graphics g, float ratio)
    {
        const string text = "広告読み込み中";
        int dots = (int)(JSystem.CurrentTimeMillis() / DotMs % 4);
        int width = g.StringWidth(Language.LT(text) + "..."), height = g.GetFont(null).GetHeight();    // as wide as with all dots
        var app = IApplication.GetCurrentApp();
        float x = app.GetWidth() * 50 / ratio - width / 2, y = app.GetHeight() * 50 / ratio - height / 2;
        g.FillRect(x - 12, y - 2, width + 24, height + 4, Graphics.GetColorOfRGB(0, 0, 0, Shade));
        g.SetColor(Graphics.WHITE);
        g.DrawRect2(x - 13, y - 3, width + 26, height + 6);
        g.DrawString(Language.LT(text) + new string('.', dots), x, y);
    }
}
