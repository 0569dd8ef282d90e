using support;

namespace form;

/// <summary>
/// Sends saved games and what went wrong to those who help players, and gets a mended game back. The player chooses a row
/// and confirms it; a worker does the list of requests, and what failed can be tried again from there.
/// </summary>
public partial class SpForm : MyFormBase
{
    const int STATE_MAIN = 0, STATE_SEND = 1, STATE_RECV = 2;

    /// <summary>Rows that aren't one of the slots 0, 1 and, for automatic saves, 10 and 11.</summary>
    const int SendAll = SaveStream.WholeStore, ShowError = -3, Receive = -4, FirstAuto = 10;

    const int NoSize = -1;

    /// <summary>Left and right soft key of each state.</summary>
    static readonly int[][] softLabels_ = [[AppData.SOFT_NONE, AppData.SOFT_MODORU], [AppData.SOFT_NONE, AppData.SOFT_NONE], [AppData.SOFT_NONE, AppData.SOFT_NONE]];

    /// <param name="Size">Bytes that would be sent.</param>
    /// <param name="Game">Null for rows that aren't slots, and for empty slots.</param>
    sealed record Command(int Id, string Label, int Size, AppData.GameSummary? Game)
    {
        public bool IsSlot => Id >= 0;
        public bool IsEmpty => IsSlot && Game == null;
    }

    readonly string? text_;
    readonly List<Command> commands_ = [];
    readonly Worker worker_ = new();
    string date_ = "";
    int frame_, state_, select_, send_;

    /// <param name="th">What brought the player here.</param>
    public SpForm(Exception? th = null) : base(AppData.FORMID_RANK) => text_ = th == null ? null : RuvodBase.DescribeError(th);

    public override string ToString() => $"SpForm:{state_}";

    /// <summary>The game ends with an error: whoever holds "#" meanwhile wants help.</summary>
    public static void OpenIfAsked(Exception? error)
    {
        if (Canvas.IsKeyDown(Canvas.KEYID_POUND)) FormManager.GetInstance().Push(new SpForm(error));
    }

    public override bool Init()
    {
        base.Init();
        date_ = RuvodBase.DateStamp();
        commands_.Clear();
        for (int slot = 0; slot < AppData.Slots; slot++)
        {
            AddSlot(slot, auto: true);
            AddSlot(slot, auto: false);
        }
        using var store = RecordStore.OpenRecordStore(AppData.RS_SYSTEM);
        AddCommand(SendAll, "全てのﾃﾞｰﾀを送信", Enumerable.Range(0, store.GetNumRecords()).Sum(record => SizeOf(store, record)));
        if (text_ != null) AddCommand(ShowError, "エラー内容を表示する");
        if (Config.DEBUG && !Config.PTW) AddCommand(Receive, "セーブデータを受信する");
        ChangeState(STATE_MAIN);
        return true;
    }

    void AddSlot(int slot, bool auto)
    {
        int id = slot + (auto ? FirstAuto : 0);
        using var store = RecordStore.OpenRecordStore(AppData.RS_SYSTEM);
        AddCommand(id, LT(auto ? "中断ﾃﾞｰﾀ<0>" : "ｾｰﾌﾞﾃﾞｰﾀ<0>", slot + 1), SizeOf(store, RecordOf(id)), apdat_.GetSummary(slot, auto));
    }

    /// <summary>0 also for a record that can't be read: this screen is for those who have one.</summary>
    static int SizeOf(RecordStore store, int record)
    {
        try
        {
            return Math.Max(0, store.GetRecordSize(record));
        }
        catch (Exception e) when (e is IOException or NotPermitException)
        {
            return 0;
        }
    }

    void AddCommand(int id, string str, int size = NoSize, AppData.GameSummary? game = null) => commands_.Add(new(id, str, size, game));

    static int RecordOf(int slotId) => slotId % FirstAuto + (slotId < FirstAuto ? AppData.RSSYS_SAVE1 : AppData.RSSYS_AUTO1);

    void ChangeState(int state)
    {
        state_ = state;
        SetSoftLabels(softLabels_[state][0], softLabels_[state][1]);
    }

    public override int GetTouchValue(int type, int index) =>
        KindOf(type) == GameView.VALUE_SELECT ? select_ : base.GetTouchValue(type, index);

    public override void SetTouchValue(int type, int value)
    {
        if (KindOf(type) == GameView.VALUE_SELECT) select_ = value;
        else base.SetTouchValue(type, value);
    }

    public override bool Update()
    {
        base.Update();
        frame_ = (frame_ + 1) % int.MaxValue;
        if (TakeAnswer() is { } answer) Answer(answer == Yes);
        if (state_ == STATE_MAIN) Choose();
        else UpdateTransfer();
        return true;
    }

    /// <summary>To the question whether to begin, or to try again.</summary>
    void Answer(bool yes)
    {
        if (state_ == STATE_MAIN)
        {
            if (!yes) return;
            (send_, task_) = (select_, null);
            ChangeState(commands_[send_].Id == Receive ? STATE_RECV : STATE_SEND);
        }
        else if (!yes)
        {
            task_ = null;
            ChangeState(STATE_MAIN);
            return;
        }
        worker_.Start(state_, Run);
    }

    void UpdateTransfer()
    {
        switch (worker_.Take())
        {
            case Worker.THSTATE_FAILURE:
                Log.Info("support", worker_.Exception);
                Ask("エラーが発生しました\nリトライしますか？");
                break;
            case Worker.THSTATE_SUCCESS when state_ == STATE_SEND:
                apdat_.sysSave_.strs[AppData.SYSSAVES_ERROR] = "";
                apdat_.SaveSystem();
                Tell("完了", "送信を完了しました。\nご協力ありがとうございます。\n今後も公式サイトを宜しくお願い致します。");
                Pop();
                break;
            case Worker.THSTATE_SUCCESS:
                Install();
                break;
        }
    }

    /// <summary>What came takes the place of the games here, and the player hears the truth about it.</summary>
    void Install()
    {
        string? fault = null;
        try
        {
            if (recv_.Length == 0) fault = "ファイルが見つかりません。";
            else apdat_.InstallGames(SaveStream.Read(recv_));
        }
        catch (Exception e)
        {
            Log.Info("support", e);
            fault = "受信したデータを保存できませんでした。";
        }
        Tell(fault == null ? "完了" : "失敗", fault ?? "受信完了しました。");
        if (fault == null) Pop();
        else ChangeState(STATE_MAIN);
    }

    void Choose()
    {
        int count = commands_.Count;
        if (canvas_.CheckKeyRepeat(Canvas.KEY_UP)) select_ = (select_ + count - 1) % count;
        else if (canvas_.CheckKeyRepeat(Canvas.KEY_DOWN)) select_ = (select_ + 1) % count;
        else if (canvas_.CheckKeyPulse(Canvas.KEY_SELECT)) Execute(commands_[select_]);
        else if (apdat_.IsPushSoftLabel(AppData.SOFT_MODORU)) Pop();
    }

    void Execute(Command command)
    {
        if (command.IsEmpty) return;
        if (command.Id == ShowError) Tell("メッセージ", text_!);
        else if (RuvodBase.URL_SP == "") Tell("メッセージ", "サーバーが設定されていません");
        else Ask(command.Id switch
        {
            Receive => "セーブデータを受信する",
            SendAll => "全てのデータを送信します",
            >= FirstAuto => LT("中断データ<0> を送信します", command.Id % FirstAuto + 1),
            _ => LT("セーブデータ<0> を送信します", command.Id + 1),
        });
    }

    /// <summary>A page of the game asks, or the device while the game has no pictures.</summary>
    void Ask(string text)
    {
        if (HasPictures) Push(text, SubForm.BUTTONSTR_HAI_IIE);
        else dialog_ = new SubForm(SubForm.TYPE_DIALOG) { result_ = Dialog.Show(Dialog.DIALOG_YESNO, "メッセージ", text) == Dialog.BUTTON_YES ? Yes : 1 };
    }

    static void Tell(string title, string text) => Dialog.Show(Dialog.DIALOG_INFO, title, text);

    bool HasPictures => apdat_.resCom2_?.img.Length > 0;
}
