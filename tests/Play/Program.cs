namespace Brenquist.Play;

/// <summary>Drives the real program in a real window: one scenario a process, named on the command line.</summary>
static class Program
{
    static readonly Dictionary<string, Func<int>> Scenarios = new()
    {
        ["pixels"] = EngineScenarios.Pixels,
        ["panels"] = PanelScenarios.Panels,
    };

    static int Main(string[] arguments)
    {
        if (arguments.Length == 1 && Scenarios.TryGetValue(arguments[0], out var scenario)) return scenario();
        Console.Error.WriteLine($"Which scenario? {string.Join(", ", Scenarios.Keys)}");
        return 2;
    }
}
