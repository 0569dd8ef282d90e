namespace Brenquist.Play;

/// <summary>Genuine events from outside, on the real clock: nothing that a hand does is lost.</summary>
static partial class WindowScenarios
{
    const string Title = "Brenquist window test";

    public static int GenuineEvents()
    {
        if (!OperatingSystem.IsLinux() || !Tools.Has("xdotool")) return Tools.Skipped;
        SkyProgram program = null!;
        List<string> seen = [];
        string[] before = Directory.GetFiles(Environment.CurrentDirectory);
        return Driver.Run(new() { Title = Title }, machine => program = new(machine) { Closing = () => { }, Updating = () => Note(machine.Input, seen) }, play =>
        {
            play.Frames(3);
            string window = Hand("search", "--name", Title);

            // Shorter than a frame, and the pointer has moved on before the frame comes.
            Hand("mousemove", "--window", window, "100", "80", "sleep", "0.1", "mousedown", "1", "sleep", "0.01", "mouseup", "1", "mousemove", "--window", window, "300", "200");
            Expect("MouseLeft down at 100, 80", "MouseLeft up");
            Hand("mousemove", "--window", window, "310", "200", "sleep", "0.1", "mousedown", "3", "sleep", "0.06", "mouseup", "3");
            Expect("MouseRight down", "MouseRight up");
            Hand("mousemove", "--window", window, "120", "90", "sleep", "0.1");
            for (int i = 0; i < 2; i++)    // the second time without a movement in between
            {
                play.Read(() => program.Updating = () =>
                {
                    program.Updating = () => Note(play.Machine.Input, seen);
                    Hand("click", "1");    // begins and ends within one frame's update
                });
                Expect("MouseLeft down at 120, 90", "MouseLeft up");
            }
            Hand("click", "--repeat", "3", "--delay", "25", "4");
            play.Frames(4);
            play.Check.True($"three notches, seen: {string.Join(", ", play.Read(seen.ToArray))}", Math.Abs(play.Read(() => wheel) - 0.3f) < 0.001f);
            const string f12 = "96";    // with newer keyboard tables xdotool holds Alt, too, when it is told the key's name
            Hand("key", "--delay", "60", "Escape", f12, "a", "0x100006d");    // the last one writes m, and isn't where the library looks for it
            Expect("Escape down", "Escape up", "F12 down", "F12 up", "A down", "A up", "M down", "M up");
            Hand("key", $"ctrl+{f12}");
            play.Check.Same("typed", "am", play.Read(() => typed));
            play.Check.Same("files written by keys", before.Length, Directory.GetFiles(Environment.CurrentDirectory).Length);

            CloseInALongFrame(play, program, window);
            Resize(play, window);
            ResizeWhileTyping(play, window);

            void Expect(params string[] events)
            {
                play.Frames(events.Length + 2);
                play.Check.Same("events", string.Join(", ", events.Order()), play.Read(() => string.Join(", ", seen.Order())));
                play.Read(() => seen.RemoveAll(_ => true));
            }
        });
    }

    static void CloseInALongFrame(Driver play, SkyProgram program, string window)
    {
        play.Read(() => program.Updating = () =>
        {
            program.Updating = null;
            Thread.Sleep(150);
            PressCloseButton(window);
            Thread.Sleep(150);
        });
        play.Frames(5);
        play.Check.Same("life", "close", string.Join(" ", play.Read(program.Life.ToArray)));
    }

    static void Resize(Driver play, string window)
    {
        Hand("windowsize", "--sync", window, "480", "800");
        play.Frames(2);
        play.Check.Same("size", (480, 800), play.Read(() => (play.Machine.Width, play.Machine.Height)));
        play.Check.Same("the new corner is filled", new(116, 191, 238, 255), play.Read(() => play.Machine.Capture().Pixels[^1]));
    }

    /// <summary>A game keeps its size while the player types, and the window is full of it all the same.</summary>
    static void ResizeWhileTyping(Driver play, string window)
    {
        var entry = play.Read(() => play.Machine.Device.Enter("", "suggestion", "yes", "no", 20));
        Hand("windowsize", "--sync", window, "900", "500");
        play.Frames(3);
        play.Do(() =>
        {
            play.Check.Same("size while typing", (480, 800), (play.Machine.Width, play.Machine.Height));
            var pixels = Screen.Look(window, 900, 500);
            play.Check.True("the window's corners are filled", pixels[0] == pixels[^1] && pixels[0].B > 100);
        });
        Hand("type", "--delay", "60", "Lime");
        play.Frames(2);    // letters and keys of the same frame have no order
        Hand("key", "ctrl+a");
        play.Frames(2);
        Hand("type", "--delay", "60", "Plum");
        Hand("key", "--delay", "60", "Return");
        play.Frames(3);
        play.Check.Same("typed over the suggestion", "Plum", entry.Result);
        play.Check.Same("size afterwards", (900, 500), play.Read(() => (play.Machine.Width, play.Machine.Height)));
    }

    static float wheel;
    static string typed = "";

    static void Note(InputState input, List<string> seen)
    {
        wheel += input.Wheel;
        typed += input.Typed;
        foreach (var key in Enum.GetValues<KeyCode>())
        {
            if (input.WentDown(key)) seen.Add(key == KeyCode.MouseLeft ? $"{key} down at {input.X}, {input.Y}" : $"{key} down");
            if (input.WentUp(key)) seen.Add($"{key} up");
        }
    }

    internal static string Hand(params string[] arguments)
    {
        using var tool = Child.Tool("xdotool", arguments);
        string output = tool.Output.ReadToEnd().Trim();
        if (tool.End(TimeSpan.FromSeconds(10)) != 0) throw new ScenarioException($"xdotool {string.Join(" ", arguments)}: {tool.Errors.ReadToEnd()}");
        return output.Split('\n')[^1];
    }
}
