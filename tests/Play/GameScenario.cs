namespace Brenquist.Play;

/// <summary>The game as a player meets it: loading box, title, a name, and the first store under its sky.</summary>
static class GameScenario
{
    public static int FirstSteps() => Driver.Run(new() { Title = "Brenquist", Clock = new StepClock(), Locale = "ja-JP" }, _ => new Main(), play =>
    {
        play.Where = () => FormManagerBase.instance_?.GetTopForm()?.ToString() ?? "nowhere";
        play.Frames(5);
        play.Picture("boot");
        EnterStore(play);
        play.Picture("store");
        for (int day = 1; day <= 10; day++)
        {
            play.Frames(80);
            while (play.Read(() => Top is SubForm)) play.Press(KeyCode.Return);
            play.Picture($"day-{day}");
        }
    });

    /// <summary>A new game, up to the moment when the first store opens.</summary>
    public static void EnterStore(Driver play, KeyCode confirm = KeyCode.Return, Action? atFirstTalk = null)
    {
        play.Until(() => Top is TitleForm);
        play.Frames(320);
        play.Picture("title");
        play.Press(confirm);
        play.Frames(5);
        play.Picture("slots");
        play.Press(confirm);
        play.Frames(5);
        play.Picture("name");
        play.Press(confirm);
        play.Until(() => Top is SubForm);
        play.Frames(20);
        play.Picture("first-talk");
        atFirstTalk?.Invoke();
        while (play.Read(() => Top is not TestForm)) play.Press(confirm);
    }

    static FormBase? Top => FormManagerBase.instance_.GetTopForm();
}
