namespace Brenquist.Framework.Tests.host;

/// <summary>A program on the real host, in a machine without window; tests hang their code into it.</summary>
sealed class Program : IApplication, IDisposable
{
    readonly DirectoryInfo folder;
    readonly bool shared;
    readonly TextWriter errors = Console.Error;

    public Program(Type? config = null) : this("ja-JP", config) { }

    /// <param name="packaged">What came with the program.</param>
    public Program(string locale, Type? config = null, params (string File, byte[] Data)[] packaged) : this(null, locale, config, packaged) { }

    /// <param name="files">The player's, of which several programs make use after each other; else this one's own.</param>
    public Program(DirectoryInfo? files, string locale = "ja-JP", Type? config = null, params (string File, byte[] Data)[] packaged) : base(config)
    {
        shared = files != null;
        folder = files ?? Directory.CreateTempSubdirectory("brenquist");
        TerminateCheckEnable = false;    // it has no forms, and goes on all the same
        string? assets = packaged.Length == 0 ? null : folder.CreateSubdirectory("Data").FullName;
        foreach (var (file, data) in packaged)
        {
            string path = Path.Combine(assets!, file);
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            File.WriteAllBytes(path, data);
        }
        Machine = new(new() { Windowed = false, Clock = new StepClock(), DataFolder = folder.FullName, AssetFolder = assets, Locale = locale });
        Init(this);
        Machine.Device.Answer = request =>
        {
            Asked.Add(request);
            return Answer;
        };
    }

    public Machine Machine { get; }
    public List<PanelRequest> Asked { get; } = [];

    /// <summary>What every panel is answered with; null leaves it open.</summary>
    public PanelAnswer? Answer { get; set; } = new(0);
    public List<string> Life { get; } = [];
    public Action? Creating { get; set; }
    public Action? Updating { get; set; }
    public Action? Drawing { get; set; }

    public Program Begin()
    {
        Machine.Begin(this);
        return this;
    }

    /// <summary>Loads the tables of its languages as it is created.</summary>
    public Program Translated()
    {
        Creating = Language.LoadTranslateTable;
        return this;
    }

    /// <summary>Errors that are part of the test needn't be seen.</summary>
    public Program Quietly()
    {
        Console.SetError(TextWriter.Null);
        return this;
    }

    public void Frames(int count)
    {
        for (int i = 0; i < count; i++) Machine.Step();
    }

    /// <summary>Frames go by while other threads work.</summary>
    public void Until(Func<bool> condition) => Waiting.Until(condition, () => Frames(1));

    public override FormManagerBase? GetFormManager() => null;

    protected override void OnCreate()
    {
        Life.Add("create");
        Creating?.Invoke();
    }

    protected override void OnStart() => Life.Add("start");
    protected override void OnRestart() => Life.Add("restart");
    protected override void OnStop() => Life.Add("stop");
    protected override void OnResume() => Life.Add("resume");
    protected override void OnSuspend() => Life.Add("suspend");
    protected override void OnDestroy() => Life.Add("destroy");

    protected override void OnUpdate()
    {
        if (Life[^1] != "run") Life.Add("run");
        Updating?.Invoke();
    }

    protected override void OnDraw() => Drawing?.Invoke();

    public void Dispose()
    {
        Machine.Dispose();
        if (!shared) folder.Delete(recursive: true);
        Console.SetError(errors);
        TerminateCheckEnable = true;
    }
}
