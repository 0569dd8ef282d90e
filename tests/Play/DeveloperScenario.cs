namespace Brenquist.Play;

/// <summary>The game as those see it who build it.</summary>
static class DeveloperScenario
{
    public static int Tools() => Driver.Run(new()
    {
        Title = "Brenquist", Clock = new StepClock(), Locale = "ja-JP", Width = 1280, Height = 720, Developer = new Dictionary<string, string>(),
    }, _ => new Main(), play =>
    {
        play.Where = () => FormManagerBase.instance_?.GetTopForm()?.ToString() ?? "nowhere";
        play.Until(() => FormManagerBase.instance_.GetTopForm() is TitleForm);
        play.Frames(40);
        play.Picture("developer-title");
        GameScenario.EnterStore(play);
        foreach (string pattern in (string[])["normal", "stopped", "unit", "unit-stopped", "flat", "flat-stopped"])
        {
            play.Press(KeyCode.Alpha0);
            play.Frames(50);
            play.Picture($"developer-profiler-{pattern}");
        }
        play.Press(KeyCode.Alpha0);
        play.Check.Same("the profiler is hidden again", false, play.Read(() => Profiler.Visible));
    });
}
