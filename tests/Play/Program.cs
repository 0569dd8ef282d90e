using System.Diagnostics;

namespace Brenquist.Play;

/// <summary>Drives the real program in a real window: one scenario a process, named on the command line; "all" runs each once.</summary>
static class Program
{
    static readonly Dictionary<string, Func<int>> Scenarios = new()
    {
        ["pixels"] = PixelScenarios.Pixels,
        ["panels"] = PanelScenarios.Panels,
        ["window"] = WindowScenarios.GenuineEvents,
        ["game"] = GameScenario.FirstSteps,
        ["pages"] = PageScenario.Japanese,
        ["pages-en"] = PageScenario.English,
        ["tour"] = TourScenario.Wide,
        ["tour-upright-en"] = TourScenario.UprightEnglish,
        ["tour-de"] = TourScenario.PracticeGerman,
        ["tour-upright-zh"] = TourScenario.PracticeChineseUpright,
        ["languages"] = LanguageScenario.Languages,
        ["capture"] = CaptureScenario.Capture,
        ["sleeping"] = SleepingScenario.Wide,
        ["sleeping-unloaded"] = SleepingScenario.Unloaded,
        ["sleeping-upright-en"] = SleepingScenario.UprightEnglish,
        ["components"] = ComponentScenario.Components,
        ["forms"] = FormsScenario.Japanese,
        ["forms-en"] = FormsScenario.UprightEnglish,
        ["mouse"] = MouseScenario.Build,
        ["controller"] = ControllerScenario.Wide,
        ["drawing"] = DrawingScenario.Drawing,
        ["drawing-kit"] = DrawingKitScenario.Board,
        ["touch"] = TouchScenario.Touch,
        ["online"] = OnlineScenario.Japanese,
        ["online-en"] = OnlineScenario.English,
        ["developer"] = DeveloperScenario.Tools,
        ["developer-mouse"] = DeveloperMouse.Mouse,
        ["replay"] = ReplayScenario.Repeats,
        ["published"] = PublishedScenario.Complete,
        ["lit"] = WakefulScenario.Lit,
        ["fine-screen"] = FineScreenScenario.Enlarged,
        ["obstacles"] = ObstacleScenarios.Obstacles,
        ["kill"] = KillScenario.Killed,
        ["end"] = EndScenario.Ended,
        ["silence"] = SilenceScenario.Silence,
        ["music"] = MusicScenario.NoGaps,
    };

    /// <summary>Parts of scenarios that need a process of their own.</summary>
    static readonly Dictionary<string, Func<string, int>> Helpers = new()
    {
        ["stay"] = ObstacleScenarios.Stay,
        ["play-on"] = WakefulScenario.PlayOn,
        ["measure"] = FineScreenScenario.Measure,
        ["pull"] = FineScreenScenario.Pull,
        ["write"] = KillScenario.Write,
        ["save"] = KillScenario.Save,
        ["open"] = EndScenario.Open,
        ["hang"] = EndScenario.Hang,
        ["open-window"] = EndScenario.OpenWithWindow,
        ["record"] = ReplayScenario.Record,
        ["play-recorded"] = ReplayScenario.Replay,
        ["silent-year"] = SilenceScenario.Year,
        ["choose-language"] = LanguageScenario.Choose,
        ["keep-language"] = LanguageScenario.Keep,
        ["speak-french"] = LanguageScenario.French,
        ["damaged-french"] = LanguageScenario.Damaged,
        ["play-music"] = MusicScenario.Play,
    };

    /// <summary>What "all" leaves out: measurements, and the other tours for those who want to see them.</summary>
    static readonly Dictionary<string, Func<int>> OnRequest = new()
    {
        ["bench"] = Benchmark.Run,
        ["controller-upright-en"] = ControllerScenario.UprightEnglish,
        ["tour-en"] = TourScenario.WideEnglish,
        ["tour-upright"] = TourScenario.Upright,
        ["tour-pulled"] = TourScenario.Pulled,
        ["tour-pulled-en"] = TourScenario.PulledEnglish,
        ["tour-upright-de"] = TourScenario.PracticeGermanUpright,
        ["tour-zh"] = TourScenario.PracticeChinese,
    };

    static int Main(string[] arguments)
    {
        switch (arguments)
        {
            case ["all"]:
                return RunAll();
            case [var name] when Scenarios.TryGetValue(name, out var scenario) || OnRequest.TryGetValue(name, out scenario):
                return scenario();
            case [var name, var argument] when Helpers.TryGetValue(name, out var helper):
                return helper(argument);
            default:
                Console.Error.WriteLine($"Which scenario? all, {string.Join(", ", Scenarios.Keys.Concat(OnRequest.Keys))}");
                return 2;
        }
    }

    static int RunAll()
    {
        int passed = 0, failed = 0;
        foreach (string name in Scenarios.Keys)
        {
            var time = Stopwatch.StartNew();
            using var child = Child.Start(name);
            int code = child.End(TimeSpan.FromMinutes(5));
            string outcome = code switch { 0 => "passed", Tools.Skipped => "skipped", _ => "FAILED" };
            if (code == 0) passed++;
            else if (code != Tools.Skipped) failed++;
            Console.WriteLine($"{outcome} {name} ({time.Elapsed.TotalSeconds:0.0} s)");
        }
        Console.WriteLine($"Real window: Failed: {failed}, Passed: {passed}");
        return failed == 0 ? 0 : 1;
    }
}
