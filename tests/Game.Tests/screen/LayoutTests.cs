namespace Brenquist.Game.Tests.screen;

public class LayoutTests
{
    /// <summary>The player's choice counts only where there is room for the whole keypad.</summary>
    [Theory]
    [InlineData(1280, 720, GamePad.MODE_FULL, GamePad.MODE_OVERLAP, 1280, 720, 61)]
    [InlineData(1024, 768, GamePad.MODE_FULL, GamePad.MODE_OVERLAP, 1024, 768, 39)]
    [InlineData(800, 720, GamePad.MODE_FULL, GamePad.MODE_PLAIN, 800, 623, 0)]
    [InlineData(900, 900, GamePad.MODE_FULL, GamePad.MODE_PLAIN, 900, 779, 0)]
    [InlineData(480, 800, GamePad.MODE_PLAIN, GamePad.MODE_PLAIN, 480, 684, 0)]
    [InlineData(480, 800, GamePad.MODE_FULL, GamePad.MODE_FULL, 480, 560, 0)]
    [InlineData(480, 900, GamePad.MODE_PLAIN, GamePad.MODE_PLAIN, 480, 765, 0)]
    [InlineData(480, 600, GamePad.MODE_FULL, GamePad.MODE_PLAIN, 480, 503, 0)]
    [InlineData(480, 560, GamePad.MODE_FULL, GamePad.MODE_PLAIN, 480, 480, 0)]
    [InlineData(480, 539, GamePad.MODE_FULL, GamePad.MODE_PLAIN, 480, 467, 0)]
    public void ViewAndPadShareTheWindow(int width, int height, int chosen, int mode, int viewWidth, int viewHeight, int sideKeys)
    {
        using var window = new PageWindow(width, height, chosen);
        Assert.Equal((mode, viewWidth, viewHeight, sideKeys),
            (SurfaceManager.gpad_.mode_, window.View.width_, window.View.height_, window.View.GetSideSoftWidth()));
    }

    /// <summary>Where and how large the view is when the player has fixed the other arrangement.</summary>
    [Theory]
    [InlineData(1280, 720, SurfaceManager.KeepsUpright, 424, 0, 432, 616)]
    [InlineData(1280, 720, SurfaceManager.KeepsWide, 0, 0, 1280, 720)]
    [InlineData(480, 800, SurfaceManager.KeepsWide, 0, 220, 480, 360)]
    [InlineData(480, 800, SurfaceManager.KeepsUpright, 0, 0, 480, 684)]
    public void AFixedArrangementOutlastsTheWindowsShape(int width, int height, int kept, int x, int y, int viewWidth, int viewHeight)
    {
        using var window = new PageWindow(width, height, orientation: kept);
        Assert.Equal((x, y, viewWidth, viewHeight), (window.View.x_, window.View.y_, window.View.width_, window.View.height_));
        Assert.Equal(kept, SurfaceManager.Arrangement);
    }

    /// <summary>Only an upright window has a place for a banner of its own; in a wide one it lies over the view.</summary>
    [Theory]
    [InlineData(480, 800, 720)]
    [InlineData(1280, 720, 720)]
    public void ABannerLiesBelowThePad(int width, int height, int foot)
    {
        using var window = new PageWindow(width, height);
        Config.ADMOB_ENABLE = true;
        try
        {
            window.Frames(1);
            Assert.Equal(foot, SurfaceManager.gpad_.y_ + SurfaceManager.gpad_.height_);
        }
        finally
        {
            Config.ADMOB_ENABLE = false;
        }
    }

    [Fact]
    public void AFastPictureHasNoWeatherAndHardPixels()
    {
        using var store = new PlayedStore();
        store.Player.now_weather = PlayerData.WEATHER_RAIN;
        var (fine, smooth) = Look(1);
        var (fast, hard) = Look(0);
        Assert.True(fast < fine, $"{fast} instead of {fine} pieces");
        Assert.Equal((Image.Filter.Bilinear, Image.Filter.Point), (smooth, hard));

        (int Pieces, Image.Filter Filter) Look(int quality)
        {
            store.Clock[AppData.SAVEI_QUALITY] = quality;
            store.Screen.GetLayoutMethod(out _, out _, out _, out var filter);
            return (store.Program.Draw(store.Screen.DrawPermanent).Count, filter);
        }
    }

    [Fact]
    public void TheViewCountsItsLastPixels()
    {
        using var window = new PageWindow(1280, 720);
        Assert.Equal((427, 240), (window.View.GetGameWidth(), window.View.GetGameHeight()));
    }

    [Theory]
    [InlineData(0, 0)]
    [InlineData(7, 0)]
    [InlineData(50, 7)]
    [InlineData(100, 13)]
    [InlineData(130, 13)]
    [InlineData(-1, 0)]
    public void Battery(int percent, int picture) => Assert.Equal(picture, GamePad.GetBatteryLevel(percent));
}
