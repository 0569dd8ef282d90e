namespace system.migration.ui;

/// <summary>
/// The way of a game to another device: the code that the server gave for it, and what the screen that hosts it shows and
/// does while the other device is awaited.
/// </summary>
public class Migration
{
    public const int MIGSAVEI_MIGRATION_VER = 0, MIGSAVEI_MIGRATION_STATE = 1, MIGSAVEI_FORCE_MIGRATION = 2, MIGSAVEI_END = 3;
    public const int MIGSAVES_MIGRATION_CODE = 0, MIGSAVES_END = 1;
    public const int MIGSAVEP_END = 0, MIGSAVEL_END = 0, MIGSAVEB_END = 0;

    public static readonly Property[] defMigSaveP_ = [];
    public static readonly int[] defMigSaveI_ = [100, RuvodBase.MIGRATION_NONE, 0];
    public static readonly long[] defMigSaveL_ = [];
    public static readonly string[] defMigSaveS_ = [""];
    public static readonly byte[][] defMigSaveB_ = [];

    const int ButtonValue = 20180622;
    const long PollMs = 10_000;

    static readonly int Frame = Graphics.GetColorOfRGB(255, 255, 255), Ground = Graphics.GetColorOfRGB(0, 60, 120);

    public static Migration? instance_ { get => Only<Migration>.Value; set => Only<Migration>.Value = value; }

    protected static AppData apdat_ => AppData.GetInstance();

    /// <summary>Which label the key has that gives it up.</summary>
    protected int CANCEL_SOFT_KEY = AppData.SOFT_MODORU;

    public Property migSave_ = NewBlock();

    /// <summary>The open question whether to give it up.</summary>
    SubForm? dialog_;
    long migrationCheckTime_;

    public static Migration GetInstance() => instance_ ??= new();

    static Property NewBlock() => new(defMigSaveP_, defMigSaveI_, defMigSaveL_, defMigSaveS_, defMigSaveB_);

    public int State { get => migSave_.ints[MIGSAVEI_MIGRATION_STATE]; set => migSave_.ints[MIGSAVEI_MIGRATION_STATE] = value; }
    public string Code { get => migSave_.strs[MIGSAVES_MIGRATION_CODE]; set => migSave_.strs[MIGSAVES_MIGRATION_CODE] = value; }

    /// <summary>May it be given up without a question?</summary>
    public bool IsForced { get => migSave_.ints[MIGSAVEI_FORCE_MIGRATION] == 1; set => migSave_.ints[MIGSAVEI_FORCE_MIGRATION] = value ? 1 : 0; }

    /// <summary>Does the game wait for another device, or has one taken it?</summary>
    public static bool IsMigrationStarted() => instance_?.State is RuvodBase.MIGRATION_START or RuvodBase.MIGRATION_COMPLETE;

    public static bool migrationReboot_ => MigrationForm.migrationReboot_;

    /// <summary>Before the stored state is read.</summary>
    public virtual void Init() => migSave_ = NewBlock();

    public virtual byte[] Write()
    {
        migSave_.ints[MIGSAVEI_MIGRATION_VER] = AppData.APPLI_VERSION;
        RuvodBase.GetInstance().On(RuvodService.FLAG_MIGRATION_SYSTEM_SAVE_DATA);
        apdat_.IsSystemReceived = false;    // from now on the record has a block of this device
        return migSave_.ToByteArray();
    }

    public virtual void Load(byte[] data)
    {
        migSave_ = NewBlock();
        if (!apdat_.IsSystemReceived) migSave_.Load(data);    // else it is the sender's, with his code in it
    }

    /// <summary>Once in each update of the hosting screen. True: it may do what it does.</summary>
    public bool Update(FormBase form)
    {
        if (dialog_ is { } question)
        {
            dialog_ = null;
            if (question.result_ == 0) Open(MigrationForm.THMODE_MIG_CANCEL);
        }
        if (!IsMigrationStarted()) return true;

        form.SetSoftLabel(AppData.softLabels_[AppData.SOFT_NONE], AppData.softLabels_[CANCEL_SOFT_KEY], null, null);
        if (apdat_.IsPushSoftLabel(CANCEL_SOFT_KEY))
        {
            if (IsForced) Open(MigrationForm.THMODE_MIG_CANCEL);
            else form.Push(dialog_ = SubForm.MakeDialog("データ移行を中止します", SubForm.BUTTONSTR_HAI_IIE, defaultSelect: 1));
            return true;
        }
        long now = JSystem.CurrentTimeMillis();
        if (migrationCheckTime_ == 0) migrationCheckTime_ = now;
        if (FormManager.GetInstance().GetTopForm() != form || now - migrationCheckTime_ <= PollMs) return false;
        migrationCheckTime_ = now;
        Open(MigrationForm.THMODE_MIG_STATE);
        return false;
    }

    void Open(int order) => FormManager.GetInstance().Push(MigrationForm.CreateMigrationThread(order, Code));

    /// <summary>The code, in a box over the hosting screen. True: there is none.</summary>
    public bool Draw(Graphics g)
    {
        if (!IsMigrationStarted()) return true;
        const int height = 160;
        int middle = MyFormBase.view_.GetGameWidth() / 2, top = (MyFormBase.view_.GetGameHeight() - height) / 2;
        g.SetColor(Frame);
        apdat_.FillArcRect(g, middle - 105, top + 120, 210, 80, 3);
        g.SetColor(Ground);
        apdat_.FillArcRect(g, middle - 103, top + 122, 206, 76, 2);
        string text = State == RuvodBase.MIGRATION_START
            ? "移行先の端末を起動して、\nﾃﾞｰﾀｺｰﾄﾞを入力してください。\n\nﾃﾞｰﾀｺｰﾄﾞ『<co=255,255,0><0></co>』"
            : "データの移行が完了しました。\nこちらのアプリは削除して下さい。\nﾃﾞｰﾀｺｰﾄﾞ『<0>』";
        TextLayout.Draw(g, MyFormBase.LT(text, Code), middle - 100, top + 125, 200, 70, Graphics.WHITE, 6, Graphics.ANCHOR_CENTER | Graphics.ANCHOR_MIDDLE);
        return false;
    }

    public static void DrawButton(Graphics g, int x, int y) => Boxes.Button(g, x, y, Dovezudu.ButtonMigration, ButtonValue);

    /// <summary>Opens the screen when the button is released. False: it was the button's touch.</summary>
    public static bool OnTouchEvent(TouchEvent e)
    {
        if (e.component.id != GameView.ID_DLGSEL || e.component.value != ButtonValue) return true;
        if (e.type == TouchEvent.TYPE_UP) FormManager.GetInstance().Push(MigrationForm.CreateMigration());
        return false;
    }
}
