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
        KilledGames(check, random);
        return check.Failures;
    }

    /// <summary>The game killed while it saves: the title then offers exactly what lies in the folder.</summary>
    static void KilledGames(Check check, Random random)
    {
        const int kills = 8;
        var folder = Directory.CreateTempSubdirectory("brenquist");
        for (int i = 0; i < kills; i++)
        {
            using (var child = Child.Listen(["save", folder.FullName]))
            {
                child.Output.ReadLine();
                Thread.Sleep(random.Next(60));
                child.Kill();
                child.End(TimeSpan.FromSeconds(10));
            }
            OnTitle(folder.FullName, data =>
            {
                var game = new Property(AppData.defSaveP_, AppData.defSaveI_, AppData.defSaveL_, AppData.defSaveS_, AppData.defSaveB_);
                game.Load(RecordStore.ReadRecord(AppData.RS_SYSTEM, AppData.RSSYS_SAVE1));
                check.Same($"money on the title after kill {i}", $"{game.lngs[AppData.SAVEL_MONEY]}", data.sysSave_.strs[AppData.SYSSAVES_SAVE1_MONEY]);
            });
        }
        folder.Delete(recursive: true);
    }

    public static void OnTitle(string folder, Action<AppData> look)
    {
        using var machine = new Machine(new() { Windowed = false, Clock = new StepClock(), DataFolder = folder });
        machine.Begin(new main.Main());
        while (FormManagerBase.instance_?.GetTopForm() is not TitleForm)
        {
            machine.Step();
            Thread.Sleep(1);    // the loader works in real time
        }
        look(AppData.GetInstance());
        Offscreen.DisposeAll();
        TestForm.imgOffscreen = null;
    }

    /// <summary>Saves a game that earns, again and again.</summary>
    public static int Save(string folder)
    {
        OnTitle(folder, data =>
        {
            data.NewGame(0, "Rosa");
            while (true)
            {
                data.AddMoney(1);
                data.SaveGame();
                Console.WriteLine(data.save_.lngs[AppData.SAVEL_MONEY]);
            }
        });
        return 0;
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
