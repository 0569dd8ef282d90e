namespace main;

/// <summary>
/// The game on its host: it starts the first screen, runs the stack of screens twenty times a second, and is the last to
/// catch an error.
/// </summary>
public partial class Main : IApplication
{
    public const int FramesPerSecond = 20;

    const int ViewWidth = 240, ViewHeight = 280, LongestErrorText = 1024;
    const int UnlimitedRate = 120, FastRate = 400, SlowRate = 2;

    static SoundBase? jingle_;
    static int jingleWait_;

    public Main() : base(typeof(MyConfig)) => Init(this);

    public static Main? GetInstance() => instance_ as Main;

    protected override DeveloperTools MakeTools(IReadOnlyDictionary<string, string> words) => new GameTools(words);

    public override FormManagerBase GetFormManager() => FormManager.GetInstance();

    protected override void OnCreate()
    {
        SetViewport(ViewWidth, ViewHeight);
        var data = AppData.GetInstance();
        if (Config.ONLINE) RuvodService.GetInstance();    // before any record is made or read
        Canvas.GetInstance().SetBackground(Graphics.BLACK);
        FormManager.GetInstance().ChangeCurrentForm(data.frmBoot_);
        Language.LoadTranslateTable();
    }

    protected override void OnUpdate()
    {
        var forms = FormManager.GetInstance();
        forms.SetTargetFps(FramesPerSecond);
        try
        {
            forms.Execute();
            UpdateJingle();
            SetDebugRate(forms);
            Machine.Current.FrameRate = forms.GetTargetFps();
        }
        catch (NotPermitException e)
        {
            Dialog.Show(Dialog.DIALOG_INFO, "確認", $"{Language.LT("起動できません。")}<br>{e.DisplayMessage}");
            Leave(forms);
        }
        catch (Exception e)
        {
            Log.Error(e);
            if (AppData.GetInstance().save_ != null) RememberError(e, forms);
            Dialog.Show(Dialog.DIALOG_INFO, "ｴﾗｰ", Config.DEBUG ? $"エラーが発生しました。\n{e}" : "エラーが発生しました。");
            Leave(forms, e);
        }
    }

    protected override void OnSuspend() => analytics.AnalyticsTracker.DispatchPageView();

    static void SetDebugRate(FormManager forms)
    {
        if (!Config.DEBUG) return;
        var canvas = Canvas.GetInstance();
        if (Config.FPS_UNLIMITED) forms.SetTargetFps(UnlimitedRate);
        if (Config.DEBUG_FAST && canvas.CheckKeyState(Canvas.KEY_4)) forms.SetTargetFps(FastRate);
        if (Config.DEBUG_SLOW && canvas.CheckKeyState(Canvas.KEY_ASTERISK)) forms.SetTargetFps(SlowRate);
    }

    void Leave(FormManager forms, Exception? error = null)
    {
        forms.RemoveAllForms();
        if (error != null) SpForm.OpenIfAsked(error);
        if (forms.GetFormsNum() == 0) Terminate();
    }

    /// <summary>Keeps what happened, and on which screens, with the player's settings; there it can be asked for.</summary>
    public static void RememberError(Exception e, FormManager forms)
    {
        var data = AppData.GetInstance();
        var text = new System.Text.StringBuilder(data.sysSave_.strs[AppData.SYSSAVES_ERROR]).Append(e).Append(':');
        for (int i = 0; i < forms.GetFormsNum(); i++) text.Append(forms.GetForm(i)).Append('\n');
        data.sysSave_.strs[AppData.SYSSAVES_ERROR] = text.ToString(Math.Max(0, text.Length - LongestErrorText), Math.Min(text.Length, LongestErrorText));
        data.SaveSystem();
    }

    protected override void OnDraw()
    {
        try
        {
            FormManager.GetInstance().OnDraw();
        }
        catch (Exception e)
        {
            // The next picture may succeed, and the game behind it goes on.
            Log.Error(e);
        }
    }

    /// <summary>Silences the music while the jingle plays and some frames longer; null brings it back.</summary>
    public static void SetJingle(SoundBase? sound, int wait)
    {
        (jingle_, jingleWait_) = (sound, wait);
        if (sound == null) AppData.GetInstance().SetBgmVolume();
        else SoundPlayer.GetInstance().SetVolume(SoundPlayer.TYPE_BGM, 0);
    }

    static void UpdateJingle()
    {
        if (jingle_?.GetState() is SoundBase.PAUSED or SoundBase.NO_DATA && jingleWait_-- < 1) SetJingle(null, 0);
    }
}
