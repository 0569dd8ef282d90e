namespace Brenquist.Framework.Tests.develop;

public sealed class ProfilerTests : IDisposable
{
    readonly host.Program program = new host.Program().Begin();

    public void Dispose()
    {
        (Profiler.Visible, Profiler.Enabled, Profiler.Mode) = (false, false, Profiler.Modes.Normal);
        program.Dispose();
    }

    [Theory]
    [InlineData(Profiler.Modes.Normal, new[] { "outer (1)", "\u3000inner (3)" }, true)]
    [InlineData(Profiler.Modes.Unit, new[] { "outer (1)", "\u3000inner (3)" }, false)]
    [InlineData(Profiler.Modes.Flat, new[] { "outer (1)", "inner (3)" }, false)]
    public void SamplesNest(Profiler.Modes mode, string[] lines, bool includesInner)
    {
        (Profiler.Enabled, Profiler.Mode) = (true, mode);
        for (int frame = 0; frame < 3; frame++)
        {
            using (Profiler.Sample("outer"))
                for (int i = 0; i < 3; i++)
                {
                    using var inner = Profiler.Sample("inner");
                    Thread.Sleep(2);
                }
            Profiler.FrameUpdate();
        }
        Profiler.SecondUpdate();
        Assert.Equal(lines, Profiler.Logs.Select(line => line[1]));
        Assert.True(Profiler.GetSampleTime("inner") >= 6);
        Assert.Equal(includesInner, Profiler.GetSampleTime("outer") >= Profiler.GetSampleTime("inner"));
    }

    [Fact]
    public void OffNothingIsMeasured()
    {
        Assert.False(Profiler.BeginSample("x"));
        Profiler.EndSample();
        List<string> patterns = [];
        for (int i = 0; i < 7; i++)
        {
            Profiler.ChangePattern();
            patterns.Add($"{Profiler.Visible} {Profiler.Enabled} {Profiler.Mode}");
        }
        Assert.Equal(["True True Normal", "True False Normal", "True True Unit", "True False Unit", "True True Flat", "True False Flat", "False False Normal"], patterns);
    }

    [Fact]
    public void AFrameIsToldAsText()
    {
        Log.StartLogDrawCall();
        Log.AddLogDrawCall("b", 2);
        Log.AddLogDrawCall("b", 3);
        Log.AddLogDrawCall((string?)null, 1);
        Log.AddLogDrawCall((Image?)null, 1);
        Assert.Equal("========== DrawCallLog ==========\ncalls [6]\n[ 5] b\n[ 1] unknown", DrawLog.Calls(Log.EndLogDrawCall()));
        Assert.Equal("========== Mesh ==========\n[2] a (1,1)\n[0] a (0,0)(3,3)\n[0] b (4,4)",
            DrawLog.Meshes([new("a", 0, 0, 0), new("a", 1, 1, 2), new("a", 3, 3, 0), new("b", 4, 4, 0)]));
    }

    [Fact]
    public void ACommandIsOneCallAndEachOfItsPicturesKnowsHowDeepItLies()
    {
        using var picture = new Texture(4, 4);
        var list = new DrawList();
        foreach (var order in new DrawOrder[] { new(0, 0, 1400000), new(1, 0, 1300000) })
        {
            list.Order = order;
            for (int i = 0; i < 3; i++) list.Quad(picture);
        }
        Log.StartLogDrawCall();
        DrawLog.Write(list);
        Assert.Equal(2, Log.EndLogDrawCall()["unknown"]);
        Log.StartLogMesh();
        DrawLog.Add(list, isScreen: false);
        DrawLog.Write(new());
        Assert.False(Log.IsLoggingMesh);
        Assert.Equal("========== Mesh ==========\n[-1300000] unknown (0,0)(0,0)(0,0)\n[-1400000] unknown (0,0)(0,0)(0,0)", DrawLog.Meshes(Log.EndLogMesh()));
        Assert.Equal(2, Log.EndLogDrawCall()["unknown"]);    // the other log had ended
    }

    [Theory]
    [InlineData("", null)]
    [InlineData("--developer", "")]
    [InlineData("--developer PTW=on BEZEL=on", "PTW=on BEZEL=on")]
    [InlineData("--developer PTW", "?DEVCMD_TIMESKIP=…")]
    [InlineData("--developer PWT=on", "?DEVCMD_TIMESKIP=…")]
    [InlineData("--developer PLATFORM=ios", "PLATFORM=ios")]
    [InlineData("--developer PLATFORM=7", "?Android, iOS")]
    public void WordsBehindTheSwitch(string arguments, string? words)
    {
        string[] parts = arguments.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        if (words is ['?', .. var list]) Assert.Contains(list, Assert.Throws<ArgumentException>(() => DeveloperWords.Parse(parts)).Message);
        else Assert.Equal(words, DeveloperWords.Parse(parts) is { } parsed ? string.Join(' ', parsed.Select(word => $"{word.Key}={word.Value}")) : null);
    }
}
