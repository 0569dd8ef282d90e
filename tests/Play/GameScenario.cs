using Brenquist.Engine;

namespace Brenquist.Play;

/// <summary>The game as a player meets it: loading box, title, a name, and the first store under its sky.</summary>
static class GameScenario
{
    public static int FirstSteps() => Driver.Run(new() { Title = "Brenquist", Clock = new StepClock(), Locale = "ja-JP" }, _ => new Main(), play =>
    {
        play.Where = () => FormManagerBase.instance_?.GetTopForm()?.ToString() ?? "nowhere";
        play.Frames(5);
        play.Picture("boot");
        play.Until(() => FormManagerBase.instance_.GetTopForm() is TitleForm);
        play.Frames(120);
        play.Picture("title-curtain");
        play.Frames(200);
        play.Picture("title");
        play.Press(KeyCode.Return);
        play.Frames(5);
        play.Picture("slots");
        play.Press(KeyCode.Return);
        play.Frames(5);
        play.Picture("name");
        play.Press(KeyCode.Return);
        play.Frames(20);
        play.Picture("store");
        play.Frames(400);
        play.Picture("store-later");
    });
}
