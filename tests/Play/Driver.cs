using System.Collections.Concurrent;
using System.Diagnostics;

namespace Brenquist.Play;

/// <summary>
/// Plays the real program in a real window: input in, pictures out. The program has the first thread, the scenario
/// one of its own, and they take turns: each call here is carried out between two frames, also between those of a
/// blocking call, and the program goes on only while the scenario waits for frames.
/// </summary>
sealed class Driver
{
    /// <summary>Where pictures go. The system's temporary folder may be everybody's.</summary>
    public static readonly string Pictures = Path.Combine(Path.GetTempPath(), "brenquist-pictures-" + Environment.UserName);

    readonly Machine machine;
    readonly bool takesTurns;
    readonly BlockingCollection<Action> calls = [];
    readonly CancellationTokenSource ended = new();
    long framesToGo;

    Driver(Machine machine, bool takesTurns) => (this.machine, this.takesTurns) = (machine, takesTurns);

    /// <summary>Names the place in the program, for failures.</summary>
    public Func<string>? Where { get; set; }

    public Check Check { get; } = new();

    /// <summary>Words of the errors that the scenario brings about; any other one in the log is a failure.</summary>
    public string? Provokes { get; set; }
    public Machine Machine => machine;

    /// <summary>Runs a program and a scenario to their end; answers the number of failures.</summary>
    /// <param name="options">With a <see cref="StepClock"/> the program runs as fast as it can be drawn.</param>
    /// <param name="program">Made on the first thread, with the machine there.</param>
    /// <param name="scenario">What the player does. The program is ended after it.</param>
    public static int Run(MachineOptions options, Func<Machine, IGame> program, Action<Driver> scenario)
    {
        string? ownFolder = options.DataFolder == null ? Directory.CreateTempSubdirectory("brenquist").FullName : null;
        using var machine = new Machine(options with { DataFolder = options.DataFolder ?? ownFolder });
        // A program on the real clock must not be held up between frames, or its input would be.
        var driver = new Driver(machine, takesTurns: options.Clock is StepClock);
        machine.BetweenFrames = driver.TakeTurn;
        using var errors = new ErrorWatch();
        var player = new Thread(() => driver.Play(scenario)) { IsBackground = true, Name = "Player" };
        player.Start();
        int code = machine.Run(program(machine));
        driver.ended.Cancel();
        driver.Check.True("the scenario came to its end", player.Join(TimeSpan.FromSeconds(10)));
        driver.Check.Same("errors in the log", "", errors.Without(driver.Provokes));
        if (ownFolder != null) Directory.Delete(ownFolder, recursive: true);
        return code + driver.Check.Failures;
    }

    void Play(Action<Driver> scenario)
    {
        try
        {
            scenario(this);
            if (ended.IsCancellationRequested) return;
        }
        catch (Exception e)
        {
            Check.True(e is ScenarioException or ProgramEndedException ? e.Message : e.ToString(), false);
        }
        calls.Add(() =>
        {
            framesToGo = long.MaxValue;
            machine.Quit();
        });
    }

    /// <summary>Between two frames, on the program's thread.</summary>
    void TakeTurn()
    {
        framesToGo--;
        while (framesToGo <= 0 && !machine.Ending && calls.TryTake(out var call, takesTurns ? Timeout.Infinite : 0)) call();
    }

    /// <summary>Looks at the program's state, on its own thread.</summary>
    public T Read<T>(Func<T> look)
    {
        var answer = new TaskCompletionSource<T>(TaskCreationOptions.RunContinuationsAsynchronously);
        calls.Add(() =>
        {
            try
            {
                answer.SetResult(look());
            }
            catch (Exception e)
            {
                answer.SetException(e);
            }
        });
        try
        {
            answer.Task.Wait(ended.Token);
        }
        catch (OperationCanceledException)
        {
            throw new ProgramEndedException();
        }
        catch (AggregateException)
        {
            // Comes out below as it was thrown.
        }
        return answer.Task.GetAwaiter().GetResult();
    }

    public void Do(Action action) => Read(() =>
    {
        action();
        return true;
    });

    void Send(InputKind kind, KeyCode key = 0, float x = 0, float y = 0, string? text = null) =>
        Do(() => machine.Input.Send(kind, key, x, y, text));

    /// <summary>Lets the program run; what is called next waits for it.</summary>
    public void Frames(int count) => Do(() => framesToGo = count);

    /// <summary>Waits for something to come true. Loaders work in real time, so both clocks must have run out.</summary>
    public void Until(Func<bool> condition, double seconds = 30)
    {
        var real = Stopwatch.StartNew();
        var start = Read(() => machine.Clock.Elapsed);
        while (!Read(condition))
        {
            if (real.Elapsed.TotalSeconds > seconds && Read(() => machine.Clock.Elapsed - start).TotalSeconds > seconds)
                throw Failure($"waited {seconds} s in vain");
            Frames(1);
        }
    }

    /// <summary>What the player does to end the program: the last thing in a scenario.</summary>
    public void Ends(Action last)
    {
        try
        {
            last();
            Until(() => false, seconds: 5);
        }
        catch (ProgramEndedException)
        {
            // As it should be.
        }
    }

    ScenarioException Failure(string what)
    {
        Picture("failure");
        string panels = string.Join("; ", Read(() => machine.Device.Open.Select(panel => $"{panel.Title} {panel.Text}").ToArray()));
        return new($"{what}; at {(Where == null ? "?" : Read(Where))}; panels: {(panels == "" ? "none" : panels)}; see failure.png");
    }

    /// <summary>Down for some frames, then up.</summary>
    public void Press(KeyCode key, int frames = 1)
    {
        Send(InputKind.Press, key);
        Frames(frames);
        Send(InputKind.Release, key);
        Frames(1);
    }

    public void Click(float x, float y)
    {
        Send(InputKind.Move, x: x, y: y);
        Press(KeyCode.MouseLeft);
    }

    /// <summary>Clicks the middle of a text that is shown: the one on top, and rather the same than one that contains it.</summary>
    public void Click(string text)
    {
        var shown = Read(() => machine.Shown.Describe().Concat(machine.Overlay.Describe()).Where(drawn => drawn.Text != null).ToArray());
        int index = Array.FindLastIndex(shown, drawn => drawn.Text == text);
        if (index < 0) index = Array.FindLastIndex(shown, drawn => drawn.Text!.Contains(text, StringComparison.Ordinal));
        if (index < 0) throw Failure($"\"{text}\" isn't among the texts shown: {string.Join(" | ", shown.Select(drawn => drawn.Text))}");
        Click(shown[index].X + shown[index].Width / 2, shown[index].Y + shown[index].Height / 2);
    }

    public void Drag(float fromX, float fromY, float toX, float toY)
    {
        const int steps = 5;
        Send(InputKind.Move, x: fromX, y: fromY);
        Send(InputKind.Press, KeyCode.MouseLeft);
        Frames(1);
        for (int i = 1; i <= steps; i++)
        {
            Send(InputKind.Move, x: fromX + (toX - fromX) * i / steps, y: fromY + (toY - fromY) * i / steps);
            Frames(1);
        }
        Send(InputKind.Release, KeyCode.MouseLeft);
        Frames(1);
    }

    /// <summary>In notches; up is positive.</summary>
    public void Wheel(float notches)
    {
        Send(InputKind.Wheel, y: notches);
        Frames(1);
    }

    /// <summary>Tilts a controller's stick for some frames.</summary>
    public void Tilt(KeyCode stick, float x, float y, int frames)
    {
        Send(InputKind.Stick, stick, x, y);
        Frames(frames);
        Send(InputKind.Stick, stick);
        Frames(1);
    }

    public void Type(string text)
    {
        Send(InputKind.Text, text: text);
        Frames(1);
    }

    /// <summary>The window: its size, its close button, minimising.</summary>
    public void Window(InputKind kind, float width = 0, float height = 0)
    {
        Send(kind, x: width, y: height);
        Frames(1);
    }

    /// <summary>Saves what the window shows.</summary>
    public void Picture(string name)
    {
        Directory.CreateDirectory(Pictures);
        Do(() =>
        {
            using var picture = machine.Capture();
            File.WriteAllBytes(Path.Combine(Pictures, name + ".png"), picture.EncodePng());
        });
    }
}
