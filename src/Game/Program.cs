using Brenquist.Engine;

namespace main;

static class Program
{
    static int Main(string[] arguments)
    {
        IReadOnlyDictionary<string, string>? words;
        try
        {
            words = DeveloperWords.Parse(arguments);
        }
        catch (ArgumentException e)
        {
            Console.Error.WriteLine(e.Message);
            return 2;
        }
        using var machine = new Machine(new() { Title = "Brenquist", Developer = words, Locale = words?.GetValueOrDefault("LANGUAGE_EMULATION") });
        return machine.FolderInUse ? TellSecond(machine) : machine.Run(new Main());
    }

    /// <summary>Two games on the same files would lose each other's weeks.</summary>
    static int TellSecond(Machine machine)
    {
        string text = machine.Device.Language == "ja" ? "ゲームはすでに起動しています。" : "The game is already running.";
        Console.Error.WriteLine(text);
        if (machine.HasOpened) machine.Device.Ask(0, "Brenquist", text, []);
        return 1;
    }
}
