namespace Brenquist.Game.Tests.screen;

/// <summary>The game's surfaces in a machine without window, over a page that a test draws.</summary>
sealed class PageWindow : IApplication, IDisposable
{
    readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("brenquist");
    readonly Machine machine;

    public PageWindow(int width = 480, int height = 800, int padMode = GamePad.MODE_PLAIN, int orientation = -1, IReadOnlyDictionary<string, string>? developer = null) : base(typeof(MyConfig))
    {
        machine = new(new()
        {
            Windowed = false, Clock = new StepClock(), DataFolder = folder.FullName, Locale = "ja-JP", Width = width, Height = height, Developer = developer,
        });
        Init(this);
        int[] settings = new int[AppData.SYSSAVEI_END];
        (settings[AppData.SYSSAVEI_PADMODE], settings[AppData.SYSSAVEI_SCREEN_ORIENTATION]) = (padMode, orientation);
        AppData.instance_ = new() { sysSave_ = new() { ints = settings } };
        machine.Begin(this);
        Frames(3);    // a new page ignores the input of its first frames
    }

    public Page Page { get; } = new();
    public GameView View => SurfaceManager.view_;

    public void Frames(int count)
    {
        for (int i = 0; i < count; i++) machine.Step();
    }

    public void Resize(int width, int height)
    {
        machine.Input.Send(InputKind.Resize, x: width, y: height);
        Frames(1);
    }

    public void Press(KeyCode key)
    {
        machine.Input.Send(InputKind.Press, key);
        Frames(2);
        machine.Input.Send(InputKind.Release, key);
        Frames(2);
    }

    /// <summary>
    /// Draws the page and lets the pointer do things in the view's units, each in a frame of its own: "d60,120" presses
    /// there, "m60,200" drags, "u" lets go, "." waits. Answers what the page heard in the meantime.
    /// </summary>
    public string Do(string pointer, Action<Graphics>? drawing = null)
    {
        if (drawing != null)
        {
            Page.Drawing = drawing;
            Frames(1);
        }
        Page.Told.Clear();
        foreach (string action in pointer.Split(' '))
        {
            if (action[0] is 'd' or 'm')
            {
                int[] place = [.. action[1..].Split(',').Select(int.Parse)];
                int[] pixels = View.LocalTouchToScreen(place[0], place[1]);
                machine.Input.Send(InputKind.Move, x: pixels[0], y: pixels[1]);
            }
            if (action[0] is 'd' or 'u') machine.Input.Send(action[0] == 'd' ? InputKind.Press : InputKind.Release, KeyCode.MouseLeft);
            Frames(1);
        }
        Frames(1);    // the pointer is read at the end of an update
        return string.Join(' ', Page.Told);
    }

    protected override DeveloperTools MakeTools(IReadOnlyDictionary<string, string> words) => new GameTools(words);
    public override FormManagerBase? GetFormManager() => FormManagerBase.instance_;

    protected override void OnCreate()
    {
        SurfaceManager.Setup();
        FormManager.GetInstance().Push(Page);
    }

    protected override void OnUpdate() => FormManager.GetInstance().Execute();
    protected override void OnDraw() => FormManager.GetInstance().OnDraw();

    public void Dispose()
    {
        machine.Dispose();
        folder.Delete(recursive: true);
    }
}

/// <summary>Keeps what touches leave in it, and writes down each change and each pressed key.</summary>
sealed class Page : FormBase
{
    readonly Dictionary<int, int> values = [];

    public List<string> Told { get; } = [];
    public Action<Graphics> Drawing { get; set; } = _ => { };
    public int this[int kind] { set => values[kind] = value; }

    public override bool Update()
    {
        var canvas = Canvas.GetInstance();
        for (int key = 0; key < 25; key++)
            if (canvas.CheckKeyPulse(1 << key)) Told.Add($"key{key}");
        return true;
    }

    public override void Draw(Graphics g) => Drawing(g);
    public override int GetTouchValue(int type, int index) => values.GetValueOrDefault(type);

    public override void SetTouchValue(int type, int value)
    {
        values[type] = value;
        Told.Add($"{type >> 16:x}={value}");
    }
}
