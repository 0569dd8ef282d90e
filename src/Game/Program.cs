namespace main;

static class Program
{
    const string Title = "Brenquist";

    static int Main(string[] arguments)
    {
        try
        {
            return Play(DeveloperWords.Parse(arguments));
        }
        catch (ArgumentException e)
        {
            Console.Error.WriteLine(e.Message);
            return 2;
        }
    }

    static int Play(IReadOnlyDictionary<string, string>? words)
    {
        var options = new MachineOptions { Title = Title, Developer = words, Locale = words?.GetValueOrDefault("LANGUAGE_EMULATION") };
        string folder = Machine.GetDataFolder(Title);
        using var replay = ActionReplay.Create(words, folder);
        using var machine = new Machine(replay?.Change(options, folder) ?? options);
        if (machine.FolderInUse) return TellSecond(machine);
        replay?.Begin(machine);
        int code = machine.Run(new Main());
        replay?.End();
        return code;
    }

    /// <summary>Two games on the same files would lose each other's weeks.</summary>
    static int TellSecond(Machine machine)
    {
        string text = machine.Device.Language == "ja" ? "ゲームはすでに起動しています。" : "The game is already running.";
        Console.Error.WriteLine(text);
        if (machine.HasOpened) machine.Device.Ask("Brenquist", text);
        return 1;
    }
}
