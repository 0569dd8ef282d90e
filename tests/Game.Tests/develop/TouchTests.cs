using Brenquist.Game.Tests.screen;

namespace Brenquist.Game.Tests.develop;

/// <summary>Tools that have to do with the mouse.</summary>
public sealed class TouchTests
{
    static PageWindow Open(params string[] words) => new(1280, 720, developer: DeveloperWords.Parse(["--developer", .. words]));

    static void Area(Graphics g) => GameView.AddTouch(g, GameView.ID_KEYCLICK, 0, 0, 400, 200, 0);

    [Fact]
    public void WithAShiftKeyTheMousePaintsAndDoesNothingElse()
    {
        using var window = Open("DEVCMD_PAINTMODE=on");
        Assert.Equal("key20", window.Do("d50,50 u .", Area));
        Machine.Current.Input.Send(InputKind.Press, KeyCode.LeftShift);
        Assert.Equal("", window.Do("d50,50 m70,80 u ."));
        var box = Assert.Single(IApplication.instance_.Tools!.PaintTool.Rects);
        Assert.Equal((50, 50, 20, 30), (box.X, box.Y, box.Width, box.Height));
        Machine.Current.Input.Send(InputKind.Release, KeyCode.LeftShift);
        Assert.Equal("key20", window.Do(". d50,50 u ."));
    }

    [Fact]
    public void ControlHurriesTheGameWhileTheClockRunsToo()
    {
        using var window = Open();
        var input = Machine.Current.Input;
        foreach (var kind in (InputKind[])[InputKind.Press, InputKind.Release, InputKind.Press])
        {
            input.Send(kind, KeyCode.MouseRight);
            window.Frames(1);
        }
        Assert.Equal((true, false), (Canvas.GetInstance().IsTimeSkip(), Canvas.GetInstance().IsGameSkip()));
        input.Send(InputKind.Press, KeyCode.LeftControl);
        window.Frames(1);
        Assert.True(Canvas.GetInstance().IsGameSkip());
    }

    [Fact]
    public void AClickMovesTheHousingOfThePhoneThatTheWindowPlays()
    {
        using var window = Open("BEZEL=on");
        var view = window.View;
        Assert.Equal((Alignment.Left, true, 0), (view.GetSensorHousing(), view.GetBezellessSafeArea().Left > 0, view.GetBezellessSafeArea().Right));
        window.Do("d5,100 u");
        Assert.Equal((Alignment.Right, 0, true), (view.GetSensorHousing(), view.GetBezellessSafeArea().Left, view.GetBezellessSafeArea().Right > 0));
        window.Resize(480, 900);
        Assert.Equal(Alignment.Top, RuvodPlugin.GetSensorHousing());
    }

    [Fact]
    public void PlayersHaveAWholeWindow()
    {
        using var window = new PageWindow(1280, 720);
        Assert.False(RuvodPlugin.IsBezelless());
        Assert.Equal((0, 0), (window.View.GetBezellessSafeArea().Left, window.View.GetBezellessSafeArea().Bottom));
    }
}
