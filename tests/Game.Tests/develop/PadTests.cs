using Brenquist.Game.Tests.screen;

namespace Brenquist.Game.Tests.develop;

/// <summary>The developers' keys on the pad of an upright window.</summary>
public sealed class PadTests : IDisposable
{
    const int Second = 20;

    PageWindow window = Open();

    static PageWindow Open(params string[] words) => new(480, 900, developer: DeveloperWords.Parse(["--developer", .. words]));

    public void Dispose() => window.Dispose();

    static GamePad Pad => SurfaceManager.gpad_;

    /// <summary>Holds the middle of a key; answers what the page heard.</summary>
    string Tap(int id, int frames = 1)
    {
        var key = Pad.GetComponentId(id);
        Assert.NotNull(key);
        int[] pixels = Pad.LocalTouchToScreen(key.x + key.width / 2, key.y + key.height / 2), view = window.View.ScreenTouchToLocal(pixels[0], pixels[1]);
        Assert.InRange(pixels[1], 0, Machine.Current.Height - 1);
        return window.Do($"d{view[0]},{view[1]} {string.Concat(Enumerable.Repeat(". ", frames))}u . .");
    }

    static bool Has(int id) => Pad.GetComponentId(id) != null;

    [Theory]
    [InlineData(GamePad.ID_DEBUG, "key0")]
    [InlineData(GamePad.ID_SKIP, "key4")]
    [InlineData(GamePad.ID_SLOW, "key10")]
    [InlineData(GamePad.ID_HITTEST, "")]
    public void Keys(int id, string expected) => Assert.Equal(expected, Tap(id));

    [Fact]
    public void PagesTurnAndFold()
    {
        Tap(GamePad.ID_OPTION);
        Assert.Equal((false, true), (Has(GamePad.ID_LAYOUT), Has(GamePad.ID_CAPTCHA)));
        Tap(GamePad.ID_OPTION);
        Assert.Equal((true, false), (Has(GamePad.ID_LAYOUT), Has(GamePad.ID_CAPTCHA)));
        Tap(GamePad.ID_HIDE);
        Assert.Equal((false, true), (Has(GamePad.ID_OPTION), Has(GamePad.ID_HIDE)));
        Tap(GamePad.ID_HIDE);
        Assert.True(Has(GamePad.ID_OPTION));
    }

    /// <summary>In lower and lower bands.</summary>
    [Theory]
    [InlineData(480, 900)]
    [InlineData(800, 950)]
    [InlineData(800, 905)]
    public void FoldedKeysComeBack(int width, int height)
    {
        window.Resize(width, height);
        window.Frames(2);
        Assert.Equal(GamePad.MODE_PLAIN, Pad.mode_);
        Tap(GamePad.ID_HIDE);
        Assert.False(Has(GamePad.ID_OPTION));
        Tap(GamePad.ID_HIDE);
        Assert.True(Has(GamePad.ID_OPTION));
    }

    [Fact]
    public void WhatARunTriesOutEndsWithIt()
    {
        window.Dispose();
        window = Open("BUILD_EMULATION=en", "PLATFORM=x86");
        TimeUtil.TimeOffset = 5;
        Assert.Equal((Language.ENGLISH, Platforms.x86), (Config.LANGUAGE, Config.Platform));
        window.Dispose();
        window = new(480, 900);
        Assert.Equal((-1, Platforms.Android, 0), (Config.LANGUAGE, Config.Platform, TimeUtil.TimeOffset));
    }

    [Fact]
    public void LayoutModePutsAShorterViewOnThePad()
    {
        window.SetViewport(240, 280);
        var before = (window.View.y_, window.View.height_);
        Tap(GamePad.ID_LAYOUT);
        Assert.Equal((before.height_ - 560, 560), (window.View.y_, window.View.height_));
        window.Resize(1280, 720);
        Assert.Equal((0, 720), (window.View.y_, window.View.height_));
        window.Resize(480, 900);
        Tap(GamePad.ID_LAYOUT);
        Assert.Equal(before, (window.View.y_, window.View.height_));
    }

    [Fact]
    public void AHeldModeKeyTakesTheKeysAwayAndBringsThemBack()
    {
        Tap(GamePad.ID_OPTION);
        Tap(GamePad.ID_PAD_ON, frames: Second + 2);
        Assert.Equal((false, true, GamePad.MODE_PLAIN), (Has(GamePad.ID_OPTION), Has(GamePad.ID_PAD_ON), Pad.mode_));
        Tap(GamePad.ID_PAD_ON, frames: Second + 2);
        Assert.Equal((true, GamePad.MODE_PLAIN), (Has(GamePad.ID_OPTION), Pad.mode_));
        Tap(GamePad.ID_PAD_ON);
        Assert.Equal((true, GamePad.MODE_FULL), (Has(GamePad.ID_DIALOG), Pad.mode_));
        Tap(GamePad.ID_PAD_OFF, frames: Second + 2);
        Assert.Equal((false, GamePad.MODE_FULL), (Has(GamePad.ID_DIALOG), Pad.mode_));
    }

    [Theory]
    [InlineData(5, 315, 0, 1, 4, 82, 160, 121)]
    [InlineData(3, 317, 0, 9, 7, 272, 317, 294.5f)]
    [InlineData(0, 100, 10, 1, 2, 55, 100, 77.5f)]
    [InlineData(1.5f, 4, 9, 3, 1, 1.5f, 4, 2.75f)]
    public void CellsOfARow(float left, float right, float gap, int index, int count, float cellLeft, float cellRight, float center) =>
        Assert.Equal((cellLeft, cellRight, center), GamePad.GetDivisionArea(left, right, gap, index, count));

    /// <summary>Who needs the shift keys has other ones for the left soft key, the right one and the third.</summary>
    [Theory]
    [InlineData("PTW=off", KeyCode.LeftShift, "key21")]
    [InlineData("PTW=off", KeyCode.LeftControl, "")]
    [InlineData("DEVCMD_PAINTMODE=on", KeyCode.LeftShift, "")]
    [InlineData("DEVCMD_PAINTMODE=on", KeyCode.LeftControl, "key21")]
    [InlineData("DEVCMD_PAINTMODE=on", KeyCode.RightControl, "key22")]
    [InlineData("DEVCMD_PAINTMODE=on", KeyCode.PadL, "key21")]
    [InlineData("DEVCMD_PAINTMODE=on", KeyCode.PadR, "key22")]
    [InlineData("DEVCMD_METAKEY=off", KeyCode.LeftShift, "")]
    [InlineData("DEVCMD_METAKEY=off", KeyCode.Z, "key23")]
    [InlineData("DEVCMD_METAKEY=off", KeyCode.Return, "key20")]
    [InlineData("PTW=off", KeyCode.MouseRight, "key4")]
    [InlineData("DEVCMD_TIMESKIP=off", KeyCode.MouseRight, "")]
    public void Keyboard(string word, KeyCode key, string expected)
    {
        window.Dispose();
        window = Open(word);
        window.Page.Told.Clear();
        window.Press(key);
        Assert.Equal(expected, string.Join(' ', window.Page.Told));
    }

    [Fact]
    public void PlayersHaveNoneOfIt()
    {
        window.Dispose();
        window = new(480, 900);
        Pad.SetLayoutMode(1);
        window.Frames(2);
        Assert.Equal(0, Pad.GetLayoutMode());
        for (int id = GamePad.ID_DEBUG; id <= GamePad.ID_HIDE; id++) Assert.False(Has(id));
        Assert.True(Has(GamePad.ID_PAD_ON));
    }
}
