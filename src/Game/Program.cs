namespace main;

static class Program
{
    static int Main()
    {
        using var machine = new Machine(new() { Title = "Brenquist" });
        return machine.Run(new Main());
    }
}
