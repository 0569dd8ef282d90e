namespace Brenquist.Play;

/// <summary>A program killed while it saves leaves an old game or a new one, whole.</summary>
static class KillScenario
{
    const int Kills = 40, Size = 300_000;
    const string Key = "game";

    public static int Killed()
    {
        var check = new Check();
        var folder = Directory.CreateTempSubdirectory("brenquist");
        var random = new Random(1);
        int last = -1;
        for (int i = 0; i < Kills; i++)
        {
            using (var child = Child.Listen(["write", folder.FullName]))
            {
                child.Output.ReadLine();    // the first value is there
                Thread.Sleep(random.Next(20));
                child.Kill();
                child.End(TimeSpan.FromSeconds(10));
            }
            using var machine = new Machine(new() { Windowed = false, DataFolder = folder.FullName });
            byte[] data = machine.Saves.Get(Key) ?? [];
            check.True($"a whole value after kill {i}", data.Length == Size && !data.AsSpan().ContainsAnyExcept(data[0]));
            check.Same("keys", 1, machine.Saves.Keys().Length);
            if (data.Length > 0) last = data[0];
        }
        check.True("values were written", last > 0);
        folder.Delete(recursive: true);
        return check.Failures;
    }

    public static int Write(string folder)
    {
        using var machine = new Machine(new() { Windowed = false, DataFolder = folder });
        var data = new byte[Size];
        for (int i = machine.Saves.Get(Key)?[0] ?? 0; ; i++)
        {
            Array.Fill(data, (byte)(i % 255 + 1));
            machine.Saves.Put(Key, data);
            Console.WriteLine(i);
        }
    }
}
