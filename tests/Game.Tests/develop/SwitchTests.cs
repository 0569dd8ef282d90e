namespace Brenquist.Game.Tests.develop;

public sealed class SwitchTests
{
    /// <summary>Programs in one process, one after the other: what the switch and its keys have set doesn't outlast the run.</summary>
    [Fact]
    public void SettingsHoldForOneRun()
    {
        var (none, plain) = (new Dictionary<string, string>(), new Dictionary<string, string> { ["PTW"] = "on" });
        (Dictionary<string, string>? Words, string Settings)[] runs =
        [
            (null, "tools False, editor False, debug False, count False, fps False, plain False"),
            (none, "tools True, editor True, debug True, count True, fps True, plain False"),
            (null, "tools False, editor False, debug False, count False, fps False, plain False"),
            (plain, "tools True, editor True, debug True, count True, fps False, plain True"),
            (none, "tools True, editor True, debug True, count True, fps True, plain False"),
        ];
        var folder = Directory.CreateTempSubdirectory("brenquist");
        foreach (var (words, settings) in runs)
        {
            using var machine = new Machine(new() { Windowed = false, Clock = new StepClock(), DataFolder = folder.FullName, Developer = words });
            machine.Begin(new Main());
            Assert.Equal(settings, $"tools {GameTools.Current != null}, editor {Config.VAVOZ_EDITOR}, debug {Config.DEBUG && Config.DEBUG_CMD}, "
                + $"count {Config.COUNT_ENABLE}, fps {Config.SHOW_FPS}, plain {Config.PTW}");
            if (words == null) continue;
            Assert.Equal((0, false, false), (MyConfig.DEBUG_CMD_TEMP, MyConfig.SHOW_PROC2, TextLayout.GetRenderRectVisible()));
            (MyConfig.DEBUG_CMD_TEMP, MyConfig.SHOW_PROC2) = (2, true);
            TextLayout.CheckAll(true);
        }
        TextLayout.CheckAll(false);
        folder.Delete(recursive: true);
    }
}
