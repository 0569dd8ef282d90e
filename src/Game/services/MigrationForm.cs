using ruvod.vavoz.panel;
using system.migration;
using system.migration.ui;

namespace system.form;

/// <summary>
/// Sends the player's game to the server for another device, or takes one from there. Opened with an order it does only
/// that. Jobs change nothing here: each leaves what the next update has to do.
/// </summary>
public partial class MigrationForm : MyFormBase
{
    public const int FORMID_MIGRATION = 915;
    public const int THMODE_START = 1, THMODE_MIG_START = 2, THMODE_MIG_READ = 3, THMODE_MIG_CANCEL = 4, THMODE_MIG_STATE = 5,
        THMODE_MIG_ACCOUNTT = 6, THMODE_MIG_COMPLETE = 7;
    public const int KEY_VALUE_MIGRATION_SELECT = 0x7D0000;

    const int NoOrder = -1, SendRow = 0, Rows = 2;
    const int CodeLength = 12;

    /// <summary>By how many seconds the account service and the game server may differ about one transfer.</summary>
    const long SameTransfer = 60;

    readonly Worker worker_ = new();
    readonly MyMigration mig_ = MyMigration.GetInstance();
    readonly int order_;
    readonly string code_;

    /// <summary>Left by the job, if it succeeded.</summary>
    Action outcome_ = () => { };

    int frame_, migrationSelect_;

    /// <summary>A transfer that the player's account knows: its code, and when it was begun, in seconds; 0 without one.</summary>
    string kaUserCode_ = "";
    long kaTimeStamp_;

    MigrationForm(int order, string code) : base(FORMID_MIGRATION) => (order_, code_) = (order, code);

    public static MigrationForm CreateMigration() => new(NoOrder, "");

    /// <param name="thMode">One order; the screen closes after it.</param>
    /// <param name="arg">The transfer's code.</param>
    public static MigrationForm CreateMigrationThread(int thMode, string arg) => new(thMode, arg);

    /// <summary>Did a game that came restart the program?</summary>
    public static bool migrationReboot_ { get; private set; }
    public static bool GetMigrationReboot() => migrationReboot_;
    public static bool IsMigrationStart() => Migration.IsMigrationStarted();

    public override string ToString() => "MigrationForm:0";

    public override bool Init()
    {
        base.Init();
        SetSoftLabels(AppData.SOFT_NONE, AppData.SOFT_MODORU);
        if (order_ != NoOrder) Begin(order_, code_);
        else if (RuvodBase.GetInstance().IsLogin() && LoginForm.IsLogined()) Begin(THMODE_MIG_ACCOUNTT);
        return true;
    }

    void Begin(int order, string code = "")
    {
        SetSoftLabel(null, null, null, null);    // the keys would lie over the sign of loading
        worker_.Start(order, () => outcome_ = Run(order, code));
    }

    /// <summary>On the job's thread.</summary>
    Action Run(int order, string code)
    {
        var service = RuvodBase.GetInstance();
        switch (order)
        {
            case THMODE_MIG_START:
                string own = service.ConnectMigrationStart(Pack()) is { Length: > 0 } answer ? answer : throw new IOException("no code");
                RuvodAccountConnect.GetInstance().SendRuvodAccountMigData(own);
                return () => Leave(own);
            case THMODE_MIG_READ:
                byte[][] blobs = Packed.Blobs(service.ConnectMigrationRead(code) ?? []);
                if (blobs.Length < 2) throw new IOException($"{blobs.Length} of 2 records");
                return () => Receive(blobs[0], blobs[1], code);
            case THMODE_MIG_COMPLETE:
                service.ConnectMigrationComplete(code);
                return Restart;
            case THMODE_MIG_CANCEL:
                int cancelled = service.ConnectMigrationCancel(code);
                return () => ChangeState(cancelled);
            case THMODE_MIG_STATE:
                int state = service.ConnectMigrationState(code);
                return () => ChangeState(state);
            case THMODE_MIG_ACCOUNTT:
                var found = FindTransfer(service);
                return () => (kaUserCode_, kaTimeStamp_) = found;
            default:
                return () => { };
        }
    }

    /// <summary>The settings and the first saved game, each behind its length.</summary>
    static byte[] Pack() => Packed.Write(os =>
    {
        foreach (int record in (int[])[AppData.RSSYS_SYSSAVE, AppData.RSSYS_SAVE1])
            StreamUtil.Write(os, RecordStore.ReadRecord(AppData.RS_SYSTEM, record), true);
    });

    static (string Code, long Time) FindTransfer(RuvodBase service)
    {
        if (RuvodAccountConnect.GetInstance().GetRuvodAccountMigData() is not [var user, var code, var begun]) return ("", 0);
        long time = service.ConnectMigrationCheck(code, JInteger.ParseInt(user));
        return time > 0 && Math.Abs(JLong.ParseLong(begun) - time) < SameTransfer ? (code, time) : ("", 0);
    }

    public override bool Update()
    {
        base.Update();
        if (TakeAnswer() == Yes) Begin(THMODE_MIG_START);
        frame_ = (frame_ + 1) % int.MaxValue;
        switch (worker_.Take())
        {
            case Worker.THSTATE_NONE when Active():
                Choose();
                break;
            case Worker.THSTATE_SUCCESS:
                End(outcome_);
                break;
            case Worker.THSTATE_FAILURE:
                End(Fail);
                break;
        }
        return true;
    }

    void End(Action outcome)
    {
        SetSoftLabels(AppData.SOFT_NONE, AppData.SOFT_MODORU);
        try
        {
            outcome();
        }
        finally
        {
            if (order_ != NoOrder) Pop();
        }
    }

    void Fail()
    {
        Log.Info(worker_.Exception);
        switch (worker_.Type)
        {
            case THMODE_MIG_STATE:    // it is asked for again soon
                return;
            case THMODE_MIG_COMPLETE:    // the game is here, and only the other device doesn't know yet
                Restart();
                return;
            case THMODE_MIG_START:
                mig_.IsForced = false;
                break;
        }
        Push(worker_.ErrorCode != 0 ? worker_.Error : "エラーが発生しました");
    }

    /// <summary>The game lies on the server: from now on the hosting screen shows the code.</summary>
    void Leave(string code)
    {
        (mig_.State, mig_.Code) = (RuvodBase.MIGRATION_START, code);
        try
        {
            apdat_.WriteSystem();
        }
        catch (Exception e)
        {
            Log.Info(e);
            Push("セーブに失敗しました");    // the code is shown, but only until the program ends
        }
        Pop();
    }

    /// <summary>The server says how far it is.</summary>
    void ChangeState(int state)
    {
        if (state == mig_.State) return;
        mig_.State = state;
        if (state != RuvodBase.MIGRATION_START) mig_.IsForced = false;
        apdat_.SaveSystem();
    }

    /// <summary>The other device hears of it only once the game is safe here.</summary>
    void Receive(byte[] system, byte[] game, string code)
    {
        try
        {
            apdat_.InstallReceived(system, game);
        }
        catch (Exception e)
        {
            Log.Info(e);
            Push("エラーが発生しました");
            return;
        }
        Begin(THMODE_MIG_COMPLETE, code);
    }

    void Restart()
    {
        Dialog.Show(Dialog.DIALOG_INFO, "完了", "データの移行が完了しました。\nアプリを再起動します");
        apdat_.StopAllBgm();
        migrationReboot_ = true;
        new LoginForm(-1).ResetUsrObjId();
        apdat_.save_ = null!;    // the game that was played here has lost its place: nobody may save it again
        formMan_.ChangeCurrentForm(apdat_.frmBoot_);
    }

    void Choose()
    {
        if (canvas_.CheckKeyRepeat(Canvas.KEY_UP) || canvas_.CheckKeyRepeat(Canvas.KEY_DOWN)) migrationSelect_ = (migrationSelect_ + 1) % Rows;
        if (canvas_.CheckKeyPulse(Canvas.KEY_SELECT))
        {
            if (migrationSelect_ == SendRow) Push("ゲームデータの移行を始めます", SubForm.BUTTONSTR_HAI_IIE);
            else if (LoginForm.IsLogined() && kaTimeStamp_ > 0) OfferTransfer();
            else AskCode();
        }
        else if (apdat_.IsPushSoftLabel(AppData.SOFT_MODORU)) Pop();
    }

    /// <summary>The account knows a transfer: the player needn't type its code.</summary>
    void OfferTransfer()
    {
        var begun = new JCalendar();
        begun.SetTimeInMillis(kaTimeStamp_ * 1000);
        var dialog = new Dialog(Dialog.DIALOG_YESNOCANCEL, "データ受信");
        dialog.SetButtons([LT("ｺｰﾄﾞ入力"), LT("いいえ"), LT("はい")]);
        dialog.SetText(LT("最終更新[<0>]<br>ゲームアカウントに紐づいたデータが見つかりました。<br>このデータで復元しますか?", begun.GetString("[YYYY]/[MM]/[DD] [HH]:[mm]:[ss]")));
        int answer = dialog.Show();
        if (answer == Dialog.BUTTON_CANCEL) Begin(THMODE_MIG_READ, kaUserCode_);    // the third button, "はい"
        else if (answer == Dialog.BUTTON_YES) AskCode();
    }

    void AskCode() => new tvf.panel.MainPanel("ﾃﾞｰﾀｺｰﾄﾞを入力して下さい", "", CodeLength, TextBox.ALPHA, "ﾃﾞｰﾀｺｰﾄﾞ").Show(canvas_, code =>
    {
        if (code != null) Begin(THMODE_MIG_READ, code);
    });

    public override int GetTouchValue(int type, int index) =>
        KindOf(type) == KEY_VALUE_MIGRATION_SELECT ? migrationSelect_ : base.GetTouchValue(KindOf(type), index);

    public override void SetTouchValue(int type, int value)
    {
        if (KindOf(type) == KEY_VALUE_MIGRATION_SELECT) migrationSelect_ = value;
        else base.SetTouchValue(KindOf(type), value);
    }
}
