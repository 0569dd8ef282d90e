namespace form;

/// <summary>
/// The first screen: reads the player's settings, then lets a thread load everything while it shows how far that is.
/// </summary>
public partial class BootForm : MyFormBase
{
    enum State { Boot, Load, Error, Finish }

    const int OldestVersion = 224, ErrorLoading = 2, ErrorSettings = 3;
    const int DotFrames = 4, CourseFrames = 16, BarWidth = 72;
    const int KeyRepeat = 10, KeyDouble = 4;
    const float OutlineWidth = 0.5f;

    static readonly int Sky = Graphics.GetColorOfRGB(11, 180, 255);

    /// <summary>Written last by the loader, after all that it announces.</summary>
    volatile State state_;

    volatile int loadCnt_;
    int frame_wait, frame_main, errcode_;
    bool loaded_;
    Exception? e_;
    ResourceManager? resLoad_;

    public BootForm() : base(AppData.FORMID_BOOT) { }

    public override string ToString() => $"BootForm:{(int)state_}";

    public override bool Init()
    {
        base.Init();
        TestForm.imgOffscreen ??= apdat_.frmTest_.MyCreateOffscreen();
        Graphics.SetOutlineWidth(OutlineWidth);
        Graphics.SetAutoTextLayout(true);
        if (!apdat_.LoadSystem())
        {
            apdat_.InitSystemSaveData();
            apdat_.SaveSystem();
        }
        if (Config.DEBUG_CMD) apdat_.sysSave_.ints[AppData.SYSSAVEI_CURRENCY] = Jp() ? 0 : 1;
        canvas_.SetKeyRepeatInterval(KeyRepeat);
        canvas_.SetKeyDoubleInterval(KeyDouble);
        SetSoftLabel("", "", null, null);
        IApplication.SetScreenLimit(true);
        if (AssetReader.GetData("load.dat") is { } box) (resLoad_ = new()).Load(box);
        StartLoading();
        return true;
    }

    void StartLoading()
    {
        (state_, loadCnt_, frame_wait) = (State.Boot, 0, 0);
        new JThread(Run).Start();
    }

    /// <summary>The loader's thread.</summary>
    void Run()
    {
        (errcode_, loaded_) = (ErrorSettings, false);
        try
        {
            if (apdat_.sysSave_.ints[AppData.SYSSAVEI_VER] < OldestVersion)
            {
                apdat_.sysSave_.ints[AppData.SYSSAVEI_VER] = OldestVersion;
                SaveSettings();
            }
            errcode_ = ErrorLoading;
            state_ = State.Load;
            Load(apdat_);
            loaded_ = true;
            SaveSettings();
            state_ = State.Finish;
        }
        catch (Exception e) when (e is not Brenquist.Engine.ThreadEndException)
        {
            Log.Error("loading", e);
            e_ = e;
            state_ = State.Error;
        }
    }

    /// <summary>On the UI thread, as everybody else: what was read before would else be written over what was saved since.</summary>
    void SaveSettings() => Machine.Current.Ui.Run(apdat_.SaveSystem, wait: true);

    public override bool Update()
    {
        base.Update();
        frame_wait = (frame_wait + 1) % CourseFrames;
        frame_main++;
        if (Config.DEBUG_CMD && canvas_.CheckKeyPulse(Canvas.KEY_1)) Config.SHOW_DEBUG = !Config.SHOW_DEBUG;
        if (state_ == State.Finish)
        {
            formMan_.ChangeCurrentForm(apdat_.frmTitle_);
            if (Config.ONLINE) RuvodService.Begin();
        }
        else if (state_ == State.Error)
        {
            // A language that came as a table may be at fault.
            if (errcode_ == ErrorLoading && !loaded_ && Language.LeavePack(e_!)) StartLoading();
            else TellError();
        }
        return true;
    }

    /// <summary>Without its tables the game can't begin.</summary>
    void TellError()
    {
        if (e_ != null) main.Main.RememberError(e_, formMan_);
        Dialog.Show(Dialog.DIALOG_INFO, $"{LT("ｴﾗｰ")} errcode : {errcode_}  {e_?.Message}", "読み込みに失敗しました。");
        formMan_.RemoveAllForms();
        SpForm.OpenIfAsked(e_);
    }

    public override bool Finish()
    {
        resLoad_?.Dispose();
        resLoad_ = null;
        return base.Finish();
    }

    public override int GetTouchValue(int kind, int index) => 0;
    public override void SetTouchValue(int kind, int value) { }

    public override void Draw(Graphics g)
    {
        base.Draw(g);
        g.FillRect(0, 0, view_.GetGameWidth(), view_.GetGameHeight(), Sky);
        if (state_ != State.Load || resLoad_ == null) return;
        Boxes.Page(g, 0, () => LoadBox(g, resLoad_, LT("ｱﾌﾟﾘ起動中") + new string('.', Math.Max(0, (frame_wait - 1) / DotFrames))));
    }

    void LoadBox(Graphics g, ResourceManager res, string text)
    {
        g.DrawImage(res.img[Pictures.Load.Box], 45, 98);
        res.DrawSeb(g, 95, 225, Sheets.Load.Worker, 5);
        res.DrawSeb(g, 145, 106, Sheets.Load.Worker, GameUtil.RateConvert(loadCnt_, 0, LoadMax, 0, 2, true));
        bool second = frame_main % 8 >= 4;
        if (second) g.DrawImage(res.img[Pictures.Load.Worker], 177, 123, 116, 0, 16, 23);
        else g.DrawImage(res.img[Pictures.Load.Worker], 167, 122, 90, 0, 25, 24);

        int width = loadCnt_ * BarWidth / LoadMax;
        Bar(130, 4, 64, 40, 50);
        Bar(129, 1, 234, 63, 60);
        Bar(130, 1, 235, 82, 80);
        Bar(131, 1, 235, 110, 107);
        Bar(132, 1, 237, 139, 138);
        g.DrawString(text, 58, 110, TopLeft, Graphics.GetColorOfRGB(20, 60, 120));
        g.DrawString(text, 58, 109, TopLeft, Graphics.GetColorOfRGB(240, 240, 240));

        void Bar(int y, int height, int red, int green, int blue)
        {
            g.SetColor(red, green, blue);
            g.FillRect(58, y, width, height);
        }
    }
}
