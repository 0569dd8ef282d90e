namespace ruvod.vavoz.system;

/// <summary>From the stored state to a player who is logged in, step by step.</summary>
partial class RuvodBase
{
    public const string PREF_RESET = "_mv_reset";

    /// <summary>A step of the start, with its share of the progress.</summary>
    public sealed class StartProcess(string name, int taskCount, int weight)
    {
        public string Name => name;
        public int TaskCount => taskCount;
        public int Weight => weight;
        public int TaskIndex { get; set; }
    }

    /// <summary>Where the game server is: the address in use, and those of developers and players.</summary>
    public string host_ = "";
    string publicHost_ = "", developHost_ = "";

    public int appliVersion_;
    int latestVersion_, networkLevel_, startCount_, pkgId_ = -1;

    /// <summary>Where the account lies: 0 on the developers' server, 1 on the players', −1 on none yet.</summary>
    int accountType_ = -1;
    bool OnDevelopmentServer => accountType_ == -1 ? IsDevelopment : accountType_ == 0;
    string[] arguments_ = [];

    protected bool login_, init_, start_;

    List<StartProcess> processList_ = [];
    int processNow_;
    bool processProgressOn_;

    /// <summary>0 to 100: of the service, and of the game.</summary>
    readonly int[] prgStart_ = [0, 0];

    protected virtual void OnInit() { }
    protected virtual void OnStart() { }
    protected virtual void OnStart(string processName) { }

    public void AddStartProcess(string name) => AddStartProcess(name, 1, 1);
    public void AddStartProcess(string name, int taskCount) => AddStartProcess(name, taskCount, taskCount);
    public void AddStartProcess(string name, int taskCount, int weight) => processList_.Add(new(name, taskCount, weight));

    public void SetSystemStartProgress(int progress) => prgStart_[0] = Math.Min(100, Math.Max(prgStart_[0], progress));
    public void SetOnStartProgress(int progress) => prgStart_[1] = Math.Min(100, Math.Max(prgStart_[1], progress));

    /// <summary>0 to 100.</summary>
    public int GetStartProgress()
    {
        if (!processProgressOn_) return (prgStart_[0] + prgStart_[1]) / 2;
        int done = processList_.Take(processNow_).Sum(process => process.Weight);
        if (processNow_ < processList_.Count && processList_[processNow_] is var now) done += now.TaskIndex * now.Weight / now.TaskCount;
        return done * 100 / processList_.Sum(process => process.Weight);
    }

    /// <summary>UI thread.</summary>
    /// <param name="state">What <see cref="Write"/> gave at the end of the last run.</param>
    public void Init(int version, string developHost, string publicHost, byte[]? state, int networkLevel)
    {
        if (init_) return;
        bool reset = PlayerPrefs.GetInt(PREF_RESET) == 1;
        Finish();
        (accountType_, appliVersion_, networkLevel_, publicHost_, developHost_) = (-1, version, networkLevel, publicHost, developHost);
        ForgetCounters();
        (prgStart_[0], prgStart_[1], processNow_) = (0, 0, 0);
        processList_ = [];
        AddStartProcess("login", 2);
        AddStartProcess("applist");
        AddStartProcess("start");
        int own = processList_.Count;
        OnInit();
        processProgressOn_ = processList_.Count != own;
        AddStartProcess("end");

        LoadAppList();
        if (!reset) LoadOrBeginAnew(state);
        if (!ChooseHost())
        {
            init_ = true;
            return;
        }
        // The start is counted before anything is saved: until then there is nothing sound to save.
        if (startCount_ == 0) AccessCounter(ACCESSCOUNT_COMMON, "first_boot", 1, save: false);
        AccessCounter(ACCESSCOUNT_COMMON, "boot", 1, save: false);
        if (startCount_ < int.MaxValue) startCount_++;
        init_ = true;
        Save();
        if (!reset) return;
        PlayerPrefs.DeleteKey(PREF_RESET);
        PlayerPrefs.Save();
    }

    /// <summary>A state that can't be read is set aside, and the player begins anew instead of never again.</summary>
    void LoadOrBeginAnew(byte[]? state)
    {
        int begun = flag_;
        try
        {
            Load(state);
        }
        catch (Exception e) when (e is not ThreadEndException)
        {
            Log.Error(e);
            Forget();
            flag_ = begun;
            Storage.Write(Storage.MEDIA_DATAFOLDER, false, "service/damaged.bin", state);
        }
    }

    /// <summary>The account's own server; false if the player would rather end the program.</summary>
    bool ChooseHost()
    {
        string host = OnDevelopmentServer ? developHost_ : publicHost_;
        if (!OfflineMode && accountType_ != -1 && accountType_ == 0 != IsDevelopment)
        {
            if (accountType_ == 0) Tell("開発サーバーのユーザーIDです。\n開発サーバーへ接続します。");
            else if (Config.GUI_DIALOG) Tell("本番サーバーのユーザーIDです。\n本番サーバーへ接続します。");
            else
            {
                switch (AskForServer())
                {
                    case Dialog.BUTTON_NO:
                        (accountType_, host) = (0, developHost_);
                        break;
                    case Dialog.BUTTON_CANCEL:
                        IApplication.GetCurrentApp().Terminate();
                        return false;
                }
            }
        }
        host_ = Config.Address(host.TrimEnd('/'), "/");
        return true;
    }

    static void Tell(string text) => Question(Dialog.DIALOG_INFO, text);

    static int Question(int kind, string text) => Dialog.Show(kind, "ﾒｯｾｰｼﾞ", text);

    /// <summary>A developer with a player's account: each choice is asked twice, for a wrong one mixes the accounts.</summary>
    static int AskForServer()
    {
        while (true)
        {
            int answer = Question(Dialog.DIALOG_YESNOCANCEL, "本番サーバーのユーザーIDです。\n本番サーバーへ接続しますか？");
            if (answer is not (Dialog.BUTTON_YES or Dialog.BUTTON_NO)) return Dialog.BUTTON_CANCEL;
            string sure = answer == Dialog.BUTTON_YES ? "本番サーバーへ接続します。" : "開発サーバーへ接続します。";
            if (Question(Dialog.DIALOG_YESNO, sure) == Dialog.BUTTON_YES) return answer;
        }
    }

    readonly Lock startLock_ = new();

    /// <summary>
    /// Runs the steps that are left, on a worker thread. After an error the next call goes on with the failed one; a call
    /// that comes while another one is at work waits for its end.
    /// </summary>
    public void Start()
    {
        lock (startLock_) RunSteps();
    }

    void RunSteps()
    {
        if (!init_) throw new InvalidOperationException("RuvodServiceが初期化されていません");
        if (start_) return;
        (prgStart_[0], prgStart_[1]) = (0, 0);
        if (!OfflineMode && networkLevel_ > NETLEVEL_LOW && !Machine.Current.Ui.Run(WaitForNetwork))
        {
            Machine.Current.Ui.Run(() => IApplication.GetCurrentApp().Terminate(), wait: true);
            return;
        }
        if (Config.DEBUG && MayBeBlocked(publicHost_)) RuvodPlugin.ShowToast($"『{publicHost_}』は海外でブロックされる可能性があります。\n別の名前でドメインを登録しましょう。", 1);
        for (; processNow_ < processList_.Count; processNow_++) Run(processList_[processNow_].Name);
    }

    /// <summary>Some countries lock out bare numbers, and whole domains that many share.</summary>
    static bool MayBeBlocked(string host) =>
        Uri.TryCreate(Config.Address(host, "/"), UriKind.Absolute, out var address) && !address.IsLoopback &&
        (address.HostNameType == UriHostNameType.IPv4 || Config.SHARED_DOMAIN != "" && address.Host.EndsWith("." + Config.SHARED_DOMAIN, StringComparison.OrdinalIgnoreCase));

    void Run(string process)
    {
        switch (process)
        {
            case "login":
                ConnectLogin(false, networkLevel_ >= NETLEVEL_HIGH || networkLevel_ == NETLEVEL_MIDDLE && !CheckNetwork());
                SetSystemStartProgress(50);
                break;
            case "applist":
                UpdateAppList();
                SetSystemStartProgress(100);
                break;
            case "start":
                OnStart();
                break;
            case "end":
                SetOnStartProgress(100);
                start_ = true;
                analytics.AnalyticsTracker.DispatchPageView();
                break;
            default:
                OnStart(process);
                break;
        }
    }

    /// <summary>Asks until there is a network; false if the player gives up.</summary>
    bool WaitForNetwork()
    {
        for (int asked = 0; !CheckNetwork(); asked++)
        {
            if (asked > 0) JThread.Sleep(500);
            string text = Language.Japanese()
                ? "ネットワークが検出されませんでした。\n電波が無いか、通信が許可されていない可能性があります。"
                : "Network was not detected. \nOr radio waves do not, there is a possibility that the communication is not permitted.";
            if (!HttpObject.AsksAgain(text)) return false;
        }
        return true;
    }

    /// <summary>Begins anew as another user.</summary>
    public void Restart(string userId = "")
    {
        bool ran = init_;
        ExecuteAsyncConnects();
        Reset();
        if (!ran) return;
        // What waits for a connection, such as payments, goes on waiting.
        init_ = start_ = login_ = false;
        (userId_, friendId_, netUserId_, flag_) = (userId, "", "", 0);
        Machine.Current.Ui.Run(() => Init(appliVersion_, developHost_, publicHost_, null, networkLevel_), wait: true);
        if (IApplication.GetCurrentApp().IsTermination()) return;
        Start();
        Save();
    }

    /// <summary>The next start knows nothing of the stored state.</summary>
    public static void Reset()
    {
        PlayerPrefs.SetInt(PREF_RESET, 1);
        PlayerPrefs.Save();
    }

    public void Reboot() => init_ = false;

    /// <summary>Forgets the player.</summary>
    public void Forget()
    {
        init_ = start_ = login_ = false;
        (userId_, friendId_, netUserId_, flag_, accountType_, startCount_) = ("", "", "", 0, -1, 0);
        ForgetCounters();
        lock (queueLock_) connectTaskList_.Clear();
    }
}
