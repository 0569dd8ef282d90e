namespace Brenquist.Game.Tests.screen;

public sealed class DesktopButtonTests : IDisposable
{
    readonly GameProgram program = new();
    readonly (Platforms, string, string) before = (Config.editorPlatform_, Config.URL_REVIEW, Config.URL_CONTROLMAP);
    readonly List<(int Value, TouchOption Option)> areas = [];

    public void Dispose()
    {
        (Config.editorPlatform_, Config.URL_REVIEW, Config.URL_CONTROLMAP) = before;
        program.Dispose();
    }

    /// <summary>What can be touched when all three are drawn.</summary>
    int[] Draw()
    {
        areas.Clear();
        int drawn = program.Draw(g =>
        {
            SteamInputManager.DrawButton(g, 20, 20, 2, Add);
            SteamInputManager.DrawKeyboardButton(g, 21, 51, 2, Add);
            SteamInputManager.DrawReviewButton(g, 100, 100, Graphics.ANCHOR_LEFT | Graphics.ANCHOR_TOP, 2, Add, Joystick.Buttons.Y);
        }).Count;
        Assert.Equal(areas.Count + areas.Count(area => area.Option.button != null), drawn);    // the controller's button beside its area
        return [.. areas.Select(area => area.Value)];

        TouchComponent? Add(Graphics g, int id, int x, int y, int w, int h, int value, TouchOption? option)
        {
            Assert.True(x is >= 0 and <= 100 && y is >= 0 and <= 100 && w > 10 && h > 10, $"{value}: {x},{y},{w},{h}");
            areas.Add((value, option!));
            return null;
        }
    }

    [Fact]
    public void ButtonsOfTheDesktopStandOnlyThereAndOnlyWithAnAddress()
    {
        const int controller = 20211130, keyboard = 20220329, review = 20220418;
        Config.URL_REVIEW = Config.URL_CONTROLMAP = "https://example.org/#keys";
        Assert.Empty(Draw());
        Config.editorPlatform_ = Platforms.x86;
        Assert.Equal([controller, keyboard, review], Draw());
        Config.URL_CONTROLMAP = "";
        Assert.Equal([controller, review], Draw());

        List<string> opened = [];
        program.Machine.Device.Opening = link =>
        {
            opened.Add(link);
            return true;
        };
        var option = areas[^1].Option;
        option.onTouchEvent!(new(TouchEvent.TYPE_ENTER, new()));
        Assert.Equal([controller, review], Draw());
        option = areas[^1].Option;
        option.onTouchEvent!(new(TouchEvent.TYPE_CLICK, new()));
        Assert.Equal(["https://example.org/?_lh=ja-JP#keys"], opened);
        Assert.Equal([controller], Draw());
    }
}
