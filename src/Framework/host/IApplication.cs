namespace ruvod.vavoz.ui;

/// <summary>
/// The running program, which the engine drives. The game derives its own from it. Here: its start, its end and its
/// errors; the frame, the queues, the screen and the services have files of their own.
/// </summary>
public abstract partial class IApplication : IGame
{
    public static IApplication instance_ { get => Only<IApplication>.Value!; set => Only<IApplication>.Value = value; }

    /// <summary>Those who build the game have them; null for players.</summary>
    public DeveloperTools? Tools { get; private set; }

    protected virtual DeveloperTools MakeTools(IReadOnlyDictionary<string, string> words) => new(words);

    /// <summary>Where the player's files lie.</summary>
    public static string dataPath_ => Machine.Current.DataFolder;

    /// <summary>The end has begun: forms leave, workers stop at their next sleep.</summary>
    public bool termination_;

    readonly Type? config_;
    bool failed_, visible_, isFocus_;
    int exitCode_;

    /// <param name="config">The game's own settings, a class derived from <see cref="Config"/>.</param>
    protected IApplication(Type? config) => config_ = config;

    /// <summary>Whether the program ends by itself when its last form has gone.</summary>
    public static bool TerminateCheckEnable { get; set; } = true;

    public static IApplication GetCurrentApp() => instance_;
    public static void Init(IApplication app) => instance_ = app;
    public string GetSourceURL() => Config.URL_PACKAGE;

    // What the game hangs its code into, in the order of a program's life.
    protected virtual void OnAwake() { }
    protected virtual void OnCreate() { }
    protected virtual void OnStart() { }
    protected virtual void OnRestart() { }
    protected virtual void OnResume() { }
    protected abstract void OnUpdate();
    protected abstract void OnDraw();
    protected virtual void OnSuspend() { }
    protected virtual void OnStop() { }
    protected virtual void OnDestroy() { }

    public virtual FormManagerBase? GetFormManager() => FormManagerBase.instance_;

    void IGame.Awake() => Begin(() =>
    {
        DeveloperTools.Reset();
        Config.Create(config_);
        if (Machine.Current.Developer is { } words) Tools = MakeTools(words);
        StreamUtil.InitStaticFields();
        Language.InitStaticFields();
        OnAwake();
        Canvas.GetInstance();
        ApplicationManager.Enter();
        Canvas.GetInstance().UpdateAdMobView();
        OnCreate();
        LoadSets();
        LoadPictures();
        Language.TranslateEnable = Config.TRANSLATE && Config.LANG_EN_ENABLE;
        if (Config.APPLI_TYPE == Config.APPLITYPE_STEAM) splash_ = SplashScreen.Start();
    });

    /// <summary>
    /// The program's own sets of pictures and sounds: each class of the namespace R.Framework gets one in its property "resource",
    /// out of the archive that the program carries in itself under the class's name in small letters.
    /// </summary>
    void LoadSets()
    {
        foreach (var type in GetType().Assembly.GetTypes())
        {
            if (type is not { Namespace: "R.Framework", IsNested: false } || type.GetProperty("resource") is not { } resource) continue;
            var set = new ResourceManager();
            set.Load(type.Assembly, type.Name.ToLowerInvariant());
            resource.SetValue(null, set);
        }
    }

    /// <summary>The framework's own pictures. Many screens use them, but a program without them is better than none.</summary>
    static void LoadPictures()
    {
        try
        {
            Dovezudu.Load();
        }
        catch (Exception e)
        {
            Log.Error("pictures", e);
            RuvodPlugin.ShowToast(Language.LT("一部の画像が壊れています。ゲームを入れ直してください。"), 1);
        }
    }

    void IGame.Start() => Begin(() =>
    {
        BeginOnline();
        Language.Init();
        if (!float.IsNaN(resolutionScaleMax_)) SetResolutionScaleRatio(resolutionScaleMax_);
        OnStart();
        ChangeFocus(true);
    });

    /// <summary>A step of the start. After a failed one nothing of the half-made game runs.</summary>
    void Begin(Action step)
    {
        if (failed_) return;
        try
        {
            step();
        }
        catch (Exception e)
        {
            failed_ = true;
            Console.Error.WriteLine(e);
            try
            {
                // Not by a dialog of ours: it needs texts and forms, which may be just what is missing.
                Machine.Current.Device.Ask("ｴﾗｰ", e is SignInException ? e.Message : e.ToString());
            }
            finally
            {
                Machine.Current.Quit(1);
            }
        }
    }

    void IGame.Focus(bool gained)
    {
        if (!failed_) ChangeFocus(gained);
    }

    void ChangeFocus(bool gained)
    {
        isFocus_ = visible_ = gained;
        if (gained)
        {
            OnRestart();
            return;
        }
        Deactivate();
        OnStop();
    }

    void IGame.Pause(bool paused)
    {
        if (failed_) return;
        FormManagerBase.ProcessEvent(paused ? AppEventType.Hidden : AppEventType.Resume, null);
        CallForms(paused ? CallMethodType.Suspend : CallMethodType.Resume);
        if (paused)
        {
            Deactivate();
            LeaveOnline();
            OnSuspend();
            return;
        }
        ResumeOnline();
        OnResume();
    }

    /// <summary>Calls every form, the top one first. One that fails doesn't keep the others from it.</summary>
    void CallForms(CallMethodType method)
    {
        if (GetFormManager() is not { } manager) return;
        for (int i = manager.GetFormsNum() - 1; i >= 0; i--)
        {
            try
            {
                manager.DoMethod(manager.GetForm(i), method, null);
            }
            catch (Exception e)
            {
                Console.Error.WriteLine(e);
            }
        }
    }

    void IGame.CloseAsked()
    {
        if (GetFormManager() is { } manager && manager.GetFormsNum() > 0) manager.ShowTerminationDialog();
        else End();
    }

    void IGame.Quit()
    {
        if (failed_) return;
        LeaveOnline();
        Terminate();
        OnDestroy();
        XboxManager.Finish();
    }

    /// <summary>Another application takes this one's place. The program's threads go on.</summary>
    internal void Leave()
    {
        (SaveRecorderBase.GetInstance() as SaveRecorder)?.CancelAutoSave();
        EndOnline();
        OnDestroy();
    }

    /// <summary>The program can't go on. A console's player ends it himself, which a last form asks of him.</summary>
    public void Gameover()
    {
        bool console = Config.Platform is Platforms.NSwitch or Platforms.PS4 || Config.IsXboxConsole();
        if (console && GetFormManager() is { } manager) manager.Push(new GameoverForm());
        else Terminate();
    }

    public void Deactivate() => GetFormManager()?.Deactivate();
    public bool IsTermination() => termination_;

    /// <summary>It ends because of an error that nobody caught.</summary>
    public bool HasFailed => exitCode_ != 0;

    /// <summary>Begins the end. The window closes when the last form has gone.</summary>
    public void Terminate()
    {
        if (termination_) return;
        termination_ = true;
        JThread.abort_ = true;
        FormManagerBase.ProcessEvent(AppEventType.Exit, null);    // before they leave: later none would hear it
        GetFormManager()?.RemoveAllForms();
        EndOnline();
    }

    /// <summary>Ends the program when no form is left; answers whether it ends.</summary>
    bool TerminateCheck()
    {
        if (!TerminateCheckEnable && !termination_) return false;
        if (GetFormManager() is { } manager && manager.GetFormsNum() > 0) return false;
        End();
        return true;
    }

    void End()
    {
        Terminate();
        Machine.Current.Quit(exitCode_);
    }

    /// <summary>An error that nobody caught: the player sees all of it, since that is what he can send us, and the program ends.</summary>
    void Error(Exception e)
    {
        Console.Error.WriteLine(e);
        exitCode_ = 1;
        if (termination_)
        {
            End();    // not even leaving works
            return;
        }
        var dialog = new Dialog(Dialog.DIALOG_ERROR, "ｴﾗｰ");
        dialog.SetText(e.ToString().Replace('\t', ' '));
        try
        {
            dialog.Show(_ => Terminate());
        }
        catch
        {
            Terminate();
            throw;
        }
    }
}
