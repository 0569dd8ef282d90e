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
        Answer(play);
        play.Press(KeyCode.Alpha1);
        play.Press(KeyCode.Alpha3);
        play.Press(KeyCode.Alpha7);
        play.Press(KeyCode.Alpha8);
        play.Frames(20);
        play.Picture("developer-map");
        play.Wheel(3);
        play.Frames(20);
        play.Picture("developer-map-near");
        play.Press(KeyCode.Alpha1);
        play.Frames(20);
        play.Picture("developer-texts");
        DeveloperPad.Try(play);
        AYear(play);
    });

    /// <summary>In a few seconds; each page stands alone until it is answered.</summary>
    static void AYear(Driver play)
    {
        string pages = "";
        int Years() => AppData.GetInstance().save_.ints[AppData.SAVEI_YEAR];
        int began = play.Read(Years);
        for (int i = 0; i < 600 && play.Read(Years) == began; i++)
        {
            play.Do(() => play.Machine.Input.Send(InputKind.Press, KeyCode.Alpha4));
            play.Frames(10);
            play.Do(() => play.Machine.Input.Send(InputKind.Release, KeyCode.Alpha4));
            play.Frames(1);
            string open = play.Read(() => string.Join(" | ", Enumerable.Range(0, FormManagerBase.instance_.GetFormsNum()).Select(FormManagerBase.instance_.GetForm)));
            if (open.Length > pages.Length) pages = open;
            Answer(play);
        }
        play.Check.Same("years passed", 1, play.Read(Years) - began);
        play.Check.True($"pages lie on top of each other: {pages}", pages.Count('|') <= 3);    // one step may end a month and a sale
        play.Picture("developer-year");
    }

    /// <summary>Talks are read to their end; the menu that the same key opens is closed again.</summary>
    static void Answer(Driver play)
    {
        for (int page = 1; page < 100 && play.Read(() => FormManagerBase.instance_.GetTopForm() is SubForm); page++)
            play.Press(page % 8 == 0 ? KeyCode.Escape : KeyCode.Return);
    }
}
