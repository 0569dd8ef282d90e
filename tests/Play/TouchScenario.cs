namespace Brenquist.Play;

/// <summary>A hand outside clicks, drags, turns the wheel and presses keys; the program on the host is told what was meant.</summary>
static class TouchScenario
{
    const string Title = "Brenquist touch test";

    public static int Touch()
    {
        if (!OperatingSystem.IsLinux() || !Tools.Has("xdotool")) return Tools.Skipped;
        TouchProgram program = null!;
        return Driver.Run(new() { Title = Title }, machine => program = new(), play =>
        {
            play.Frames(3);
            string window = Hand("search", "--name", Title);
            const string press = "mousedown", release = "mouseup", left = "1", pause = "sleep";

            // 720 pixels high, so 3 pixels a unit.
            Hand("mousemove", "--window", window, "120", "60", pause, "0.1", press, left, pause, "0.06", release, left);
            Expect("a click", "click 1");
            Hand("mousemove", "--window", window, "90", "180", pause, "0.1", press, left, pause, "0.1",
                "mousemove", "--window", window, "160", "180", pause, "0.1", "mousemove", "--window", window, "225", "180", pause, "0.1", release, left);
            Expect("a drag over 45 units", "slide 1 slide 1");
            Hand("click", "5");
            Expect("the wheel", "down");
            Hand("key", "--delay", "60", "Up", "s", "Escape");
            Expect("keys", "up down back");

            Hand("windowsize", "--sync", window, "480", "800");
            play.Frames(2);
            play.Check.Same("scale", 200f, play.Read(() => IApplication.instance_.GetScaleRatio(true)));
            Hand("mousemove", "--window", window, "130", "50", pause, "0.1", press, left, pause, "0.06", release, left);
            Expect("a click in the resized window", "click 1");

            void Expect(string what, string diary)
            {
                play.Frames(6);
                play.Check.Same(what, diary, play.Read(() => string.Join(' ', program.Diary)));
                play.Do(program.Diary.Clear);
            }
        });
    }

    static string Hand(params string[] arguments) => WindowScenarios.Hand(arguments);
}
