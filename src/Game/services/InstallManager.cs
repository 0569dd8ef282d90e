namespace system.install.ui;

/// <summary>
/// Bonuses for having installed the maker's other games: what the player has got so far, what the other side is told of
/// it, and whether there may be one today. The other side decides; here it is written down.
/// </summary>
public partial class InstallManager
{
    public const int STATE_NONE = -1, STATE_RECEIVE = 0, STATE_PROVISION = 1;
    public const int LAYOUT_TYPE_ONEDAY_ONCE = 0;
    public const int REQUEST_CODE = 11000;

    public static int LAYOUT_ID = LAYOUT_TYPE_ONEDAY_ONCE, BONUS_MAX = 100;
    public static string BONUS_NAME = "ﾎﾞｰﾅｽ";

    /// <summary>Another game, as the other side sees it.</summary>
    public record struct GameAppliState(int gid_, int flag_)
    {
        /// <summary>Its bonus was given.</summary>
        public const int FLAG_RECEIVED = 1;

        public readonly void Serialize(OutputStream os)
        {
            StreamUtil.WriteInt(os, gid_);
            StreamUtil.WriteInt(os, flag_);
        }

        public static GameAppliState Deserialize(InputStream stream) => new(StreamUtil.ReadInt(stream), StreamUtil.ReadInt(stream));
    }

    /// <summary>An installation that had its bonus, and when.</summary>
    public record struct InstallDataInfo(int gid_, long gottenTime_);

    protected static InstallManager? instance_ { get => Only<InstallManager>.Value; set => Only<InstallManager>.Value = value; }

    protected static RuvodBase Service => RuvodBase.GetInstance();

    public bool hasReceivedToday_;

    /// <summary>0 for never.</summary>
    public long lastReceivedTimeMillis_;
    public int state_;
    public List<InstallDataInfo> installList_ = [];
    public List<GameAppliState> gameAppliStateList_ = [];

    /// <summary>How the last question ended, and the bonus that isn't written down yet.</summary>
    public IbResult? ibResult_;
    public BonusItem? ibBonus_;

    public IbHelper? helper_;

    public static InstallManager? GetInstance() => instance_;
    public static void Dispose() => instance_ = null;

    public InstallManager() => Init();

    /// <summary>Rows of numbers that only the other side understands.</summary>
    public virtual int[][]? GetBonusItemRateTable() => [[0, 100], [100, 300]];

    /// <summary>Forgets everything: before the stored state is read.</summary>
    public virtual void Init()
    {
        installSave_ = NewBlock();
        (lastReceivedTimeMillis_, hasReceivedToday_, ibResult_, ibBonus_, state_) = (0, true, null, null, STATE_NONE);
        (installList_, gameAppliStateList_) = ([], []);
    }

    public IbHelper GetIbHelper()
    {
        if (helper_ != null) return helper_;
        helper_ = new();
        helper_.EnableDebugLogging(Config.PRINT);
        return helper_;
    }

    public static void LogDebug(string msg) => Log.Info("InstallManager: " + msg);

    public static void LogError(string msg)
    {
        if (Config.PRINT) Log.Error("InstallManager error: " + msg);
    }

    public static string GetUserObjectId() => LoginForm.GetUsrObjId();
    public void SetIbResult(int result, string message) => ibResult_ = new(result, message);
    public void SetIbBonus(BonusItem? itm) => ibBonus_ = itm;

    /// <summary>One a day, and the next day begins at midnight where the player lives.</summary>
    public bool EnableTodayBonus() => LAYOUT_ID == LAYOUT_TYPE_ONEDAY_ONCE &&
        (lastReceivedTimeMillis_ == 0 || lastReceivedTimeMillis_ > 0 && getNextDay0HourSec(lastReceivedTimeMillis_) <= 0);

    public static JCalendar getNextDay0Hour(long timeMillis)
    {
        var day = new JCalendar();
        day.SetTimeInMillis(timeMillis);
        day.Set(day.Get(JCalendar.YEAR), day.Get(JCalendar.MONTH), day.Get(JCalendar.DAY_OF_MONTH) + 1, 0, 0, 0);
        return day;
    }

    /// <summary>Milliseconds from now until then.</summary>
    public static long getNextDay0HourSec(long time) => getNextDay0Hour(time).GetTimeInMillis() - ClockTime.GetTime();

    /// <summary>Each installation is rewarded once.</summary>
    public bool EnableBonusItemData(BonusItem? item) =>
        item != null && LAYOUT_ID == LAYOUT_TYPE_ONEDAY_ONCE && installList_.All(installed => installed.gid_ != item.installDataGid_);

    public virtual bool ExecuteApplyBonus(BonusItem item)
    {
        item.ClampBonusValue(BONUS_MAX);
        Provisioning(item);
        return true;
    }

    /// <summary>Writes a bonus down, once, and saves.</summary>
    public virtual void Provisioning(BonusItem? item)
    {
        if (item != null && item == ibBonus_)
        {
            lastReceivedTimeMillis_ = Math.Max(lastReceivedTimeMillis_, item.receivedTimeMillis_);
            state_ = (state_, item.state_) switch
            {
                (STATE_NONE, STATE_RECEIVE) => STATE_RECEIVE,
                (STATE_RECEIVE, STATE_NONE) => STATE_NONE,
                _ => state_,
            };
            var installed = new InstallDataInfo(item.installDataGid_, item.receivedTimeMillis_);
            int known = installList_.FindIndex(other => other.gid_ == installed.gid_);
            if (known < 0) installList_.Add(installed);
            else installList_[known] = installed;
            gameAppliStateList_ = item.gameAppliStateList_;
            ibBonus_ = null;
        }
        Save();
    }

    /// <summary>The game and the bonuses; what fails now is tried again soon.</summary>
    public void Save()
    {
        try
        {
            Service.SaveAll();
        }
        catch (Exception e) when (e is not ThreadEndException)
        {
            Log.Info(e);
            Service.SetReserveSave(all: true);
        }
    }

    /// <summary>Asks the bonus program on this device, on a worker thread; true if there was a bonus.</summary>
    public bool LaunchBonusFlow()
    {
        Service.reserveSaveEnable = false;
        try
        {
            (ibResult_, ibBonus_) = (null, null);
            GetIbHelper().LaunchBonusFlow(IntentUtil.PackSendData(WriteSendData(null)), REQUEST_CODE, (result, bonus) => (ibResult_, ibBonus_) = (result, bonus));
            if (ibResult_ == null) return false;
            if (ibResult_.GetResponse() == IbHelper.IBHELPER_ACTIVITY_NOT_FOUND_EXCEPTION) FormManager.GetInstance().Push(new InstallForm(InstallForm.TYPE_NO_INSTALL));
            if (ibBonus_ is not { } bonus)
                return ibResult_.IsSuccess() ? false : throw new IOException($"{ibResult_.GetResponse()},{ibResult_.GetMessage()}");
            return Machine.Current.Ui.Run(() => ExecuteApplyBonus(bonus));
        }
        finally
        {
            Service.Save();
            Service.reserveSaveEnable = true;
        }
    }
}
