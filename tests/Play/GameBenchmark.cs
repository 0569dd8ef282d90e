using System.Diagnostics;

namespace Brenquist.Play;

/// <summary>What the game itself costs: its start, and a full store with everybody in it.</summary>
static class GameBenchmark
{
    const int Frames = 50, Steps = 4000, Left = 9, Right = 21, Ground = 5, Floors = 12, Corridor = 0;

    public static int Run()
    {
        double window = 0, title = 0;
        var watch = Stopwatch.StartNew();
        int failures = Driver.Run(new() { Title = "Brenquist benchmark" }, machine => new SkyProgram(machine), play =>
        {
            play.Frames(1);
            window = watch.Elapsed.TotalMilliseconds;
        });
        watch.Restart();
        return failures + Driver.Run(new() { Title = "Brenquist", Clock = new StepClock(), Locale = "en-US" }, _ => new Main(), play =>
        {
            play.Until(() => FormManagerBase.instance_?.GetTopForm() is TitleForm);
            title = watch.Elapsed.TotalMilliseconds;
            Console.WriteLine($"empty window {window:0} ms, title screen {title:0} ms");
            GameScenario.EnterStore(play);
            play.Do(Fill);
            for (int i = 0; i < 20; i++)
            {
                play.Do(() => Invite(AppData.GetInstance()));
                play.Frames(10);
            }
            play.Picture("full-store");
            MeasureFrames(play);
            play.Do(MeasureSteps);
        });
    }

    static void MeasureFrames(Driver play)
    {
        int people = play.Read(HumanManager.GetInstance().GetActiveHumanNum);
        var watch = Stopwatch.StartNew();
        long bytes = play.Read(GC.GetAllocatedBytesForCurrentThread);
        play.Frames(Frames);
        bytes = play.Read(GC.GetAllocatedBytesForCurrentThread) - bytes;
        Console.WriteLine($"full store, {people} people: {watch.Elapsed.TotalMilliseconds / Frames:0.00} ms and {bytes / Frames} bytes a frame");
    }

    static void MeasureSteps()
    {
        var screen = AppData.GetInstance().frmTest_;
        var watch = Stopwatch.StartNew();
        long bytes = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < Steps; i++) screen._update(1);
        Console.WriteLine($"a step {watch.Elapsed.TotalMilliseconds * 1000 / Steps:0.0} µs and {(GC.GetAllocatedBytesForCurrentThread() - bytes) / Steps} bytes, of 50 ms");
    }

    /// <summary>Twelve floors of shops, joined by the stairs of the first store and more of their kind.</summary>
    static void Fill()
    {
        var data = AppData.GetInstance();
        TourScenario.OpenEverything();
        PlayerData.now_FNum = Floors;
        var shops = data.chipModels_K_.Where(model => model.type_ == Tenant.TYPE_TENANT && model.size_yoko_ <= 2).ToArray();
        int next = 0;
        for (int y = Ground + 2; y < Ground + Floors; y++)
        {
            for (int x = Left; x <= Right; x++) Map.GetInstance().tenant[y][x].Build(data.chipModels_K_[Corridor], x, y, 1, 1);
            for (int x = Left; x <= Right - 2; x += 2) Open(shops[next++ % shops.Length], x, y);
        }
        Map.GetInstance().SetInitDepartEntrance(PlayerData.now_HNNum);
    }

    static void Open(ChipModel model, int x, int y)
    {
        var cells = Map.GetInstance().tenant;
        for (int column = x; column < x + model.size_yoko_; column++)
        {
            cells[y][column].Build(model, x, y, model.size_yoko_, 1);
            cells[y][column].construction_cnt = 0;
        }
        var shop = cells[y][x];
        shop.tenantData = new(shop);
        shop.tenantData.Build_initParam();
        PlayerData.GetInstance().SetTenantData(shop.tenantData);
    }

    static void Invite(AppData data)
    {
        Array.Fill(PlayerData.GetInstance().customer_find, true);
        foreach (var district in data.apart_area)
            for (int i = 0; i < data.customer.Length; i++) HumanManager.GetInstance().Customer_comeDepart(district.Appear());
    }
}
