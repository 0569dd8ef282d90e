namespace ruvod.vavoz.develop;

/// <summary>
/// All that those who build a game have beyond its players: measurements over the picture, logs, keys. There is one only
/// behind the developers' switch; the living code asks for it at a few places, and players pay for none of it.
/// </summary>
public partial class DeveloperTools
{
    const long Second = 1000;

    readonly IReadOnlyDictionary<string, string> words_;
    long lastSecond_;

    public DeveloperTools(IReadOnlyDictionary<string, string> words)
    {
        words_ = words;
        TimeSkip = new(IsOn("DEVCMD_TIMESKIP", unsaid: true));
        Bezel = new(IsOn("BEZEL"));
        Configure();
    }

    public TimeSkip TimeSkip { get; }

    KeyCode[][]? keyGroups_;

    /// <summary>The keyboard's keys in place of the canvas's.</summary>
    internal KeyCode[][] KeyGroups => keyGroups_ ??= DeveloperKeys.Choose(IApplication.IsPaintModeEnable(), IApplication.IsMetaKeyEnable());

    /// <summary>A word that was given with the switch; null for one that wasn't.</summary>
    public string? Word(string name) => words_.GetValueOrDefault(name);

    /// <param name="unsaid">What holds for a word that wasn't given.</param>
    public bool IsOn(string name, bool unsaid = false) => Word(name) is { } word ? word == "on" : unsaid;

    /// <summary>What one run tries out doesn't hold for the next one in the same process.</summary>
    internal static void Reset() => (Config.LANGUAGE, Config.editorPlatform_, TimeUtil.TimeOffset) = (-1, Platforms.Android, 0);

    /// <summary>The settings that the switch stands for. They replace those of the game.</summary>
    void Configure()
    {
        bool replays = ActionReplay.Mode != ActionReplay.Modes.None, plain = IsOn("PTW");
        Config.VAVOZ_EDITOR = Config.PRINT = Config.COUNT_ENABLE = Config.USE_UNUSE_CHECK = true;
        // A run that is recorded is a player's.
        Config.DEBUG = !replays;
        if (Config.DEBUG) Config.EnableAllLanguages();
        Config.DEBUG_CMD = true;
        Config.PTW = plain;
        Config.SHOW_DEBUG = Config.SHOW_FPS = !plain && !replays;
        Config.SHOW_MEM = false;
        Config.LANGUAGE = Word("BUILD_EMULATION") switch
        {
            "mu" => -1,
            "ja" => Language.JAPANESE,
            "en" => Language.ENGLISH,
            _ => Config.LANGUAGE,
        };
        if (Word("PLATFORM") is { } platform) Config.editorPlatform_ = Enum.Parse<Platforms>(platform, ignoreCase: true);
    }

    /// <summary>A recorded run takes its pictures at the same moments when it is played.</summary>
    public void CaptureStart()
    {
        if (ActionReplay.Current is { } replay) replay.CaptureStart();
        else if (FormManagerBase.instance_ is { } forms && !forms.IsCapturing()) Capture(forms);
    }

    /// <summary>In the sizes that shops ask for; a window that has one of them is taken as it is.</summary>
    internal static void Capture(FormManagerBase forms)
    {
        forms.SetPause(false);
        string[]? table = (Machine.Current.Width, Machine.Current.Height) == (1280, 720) ? ["1280:720,_1280_720_switch"] : null;
        if (FirstSurface is { } view) forms.Capture(view, table, null, fullscreen: true);
    }

    /// <summary>A form has done a step, in so many milliseconds.</summary>
    public virtual void Took(FormBase form, CallMethodType step, long time) { }

    /// <summary>A form becomes the current one.</summary>
    public virtual void Change(FormBase form) => ActionReplay.Current?.Start(form);

    /// <summary>Before everything else of a frame.</summary>
    public virtual void Begin()
    {
        Profiler.FrameUpdate();
        Bezel.Update();
        PaintTool.Update(FirstSurface);
        var input = Machine.Current.Input;
        if (input.WentDown(KeyCode.Alpha0)) Profiler.ChangePattern();
        if (input.WentDown(KeyCode.Alpha9)) DrawLog.Start();
        if (input.WentDown(KeyCode.Q) && Config.Platform == Platforms.Android) Language.TranslateEnable = !Language.TranslateEnable;
        if (input.WentDown(KeyCode.KeypadPlus) && FormManagerBase.instance_ is { } forms && forms.IsPause()) forms.FrameAdvance();
    }

    /// <summary>Over the picture, when the surfaces are drawn.</summary>
    public virtual void Draw(Graphics g)
    {
        DrawOverSurfaces(g);
        long now = JSystem.CurrentTimeMillis();
        if (now - lastSecond_ >= Second)
        {
            lastSecond_ = now;
            Profiler.SecondUpdate();
        }
        if (Profiler.Visible && FirstSurface is { } surface)
            Profiler.Draw(g, surface.GetX(), surface.GetY(), surface.GetWidth(), surface.GetHeight());
    }

    /// <summary>The whole frame is recorded.</summary>
    public virtual void End(DrawList screen) => DrawLog.Write(screen);
}
