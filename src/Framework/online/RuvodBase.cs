using System.Net.NetworkInformation;

namespace ruvod.vavoz.system;

/// <summary>
/// The online service: who plays, on which account, and all that is asked of the game server. A game with a server
/// registers its own; without one everybody gets the stand-by service, which knows no server and answers at once.
/// </summary>
public abstract partial class RuvodBase
{
    public const int NETLEVEL_LOW = 0, NETLEVEL_MIDDLE = 1, NETLEVEL_HIGH = 2;

    protected static RuvodBase? instance_ { get => Only<RuvodBase>.Value; set => Only<RuvodBase>.Value = value; }

    static RuvodDummy? dummy_ { get => Only<RuvodDummy>.Value; set => Only<RuvodDummy>.Value = value; }

    public string userId_ = "", friendId_ = "", netUserId_ = "";
    public bool isPlaying_;

    /// <summary>While it is on, no request leaves the device.</summary>
    public static bool OfflineMode { get; set; }

    /// <summary>May the app list, and the adverts, be asked for anew?</summary>
    public static bool IsUpdateAppList { get; set; } = true;
    public static bool IsUpdateLineup { get; set; } = true;

    public static void SetOfflineMode(bool offline)
    {
        OfflineMode = offline;
        IsUpdateAppList = IsUpdateLineup = !offline;
    }

    public static RuvodBase GetInstance()
    {
        if (instance_ is { } service) return service;
        if (dummy_ is { } waiting) return waiting;
        dummy_ = new();
        dummy_.LoadAppList();
        return dummy_;
    }

    /// <summary>Is there a game's own service, not the stand-by?</summary>
    public static bool IsRegistered => instance_ != null;

    /// <summary>Without one nothing is remembered for it either.</summary>
    static bool HasServer => Config.HOST_GAME != "" || Config.HOST_GAME_DEVELOPMENT != "";

    /// <summary>Developers talk to servers of their own.</summary>
    public static bool IsDevelopment => Config.DEBUG || ActionReplay.Mode != ActionReplay.Modes.None;

    public bool IsLogin() => login_;
    public bool IsInit() => init_;
    public bool IsStart() => start_;
    public string GetUserId() => userId_;
    public string GetFriendId() => friendId_;
    public string GetNetUserId() => netUserId_;
    public bool CheckUserId() => userId_ != "";
    public bool CheckFriendId() => friendId_ != "";
    public bool CheckNetUserId() => netUserId_ != "";
    public void SetNetUserId(string id) => netUserId_ = id;

    // −1: none yet.
    public int GetUserIdInt() => Number(userId_);
    public int GetFriendIdInt() => Number(friendId_);
    public int GetNetUserIdInt() => Number(netUserId_);
    static int Number(string id) => id == "" ? -1 : JInteger.ParseInt(id);

    public int GetPackageId() => pkgId_;
    public int GetStartCount() => startCount_;
    public int GetAppliVersion() => appliVersion_;
    public int GetLatestVersion() => latestVersion_ != 0 ? latestVersion_ : appliVersion_;

    // What the server gave the program on its way at the login.
    public int GetArgumentsNum() => arguments_.Length;
    public string GetArgument(int index) => (uint)index < arguments_.Length ? arguments_[index] : "";
    public int GetArgumentInt(int index) => (uint)index < arguments_.Length ? ArgumentNumber(arguments_[index]) : 0;

    static int ArgumentNumber(string text)
    {
        try
        {
            return text.StartsWith("0x", StringComparison.Ordinal) ? JInteger.ParseInt(text[2..], 16) : JInteger.ParseInt(text);
        }
        catch (Exception e) when (e is FormatException or OverflowException)
        {
            return 0;
        }
    }

    /// <summary>Does the computer have any network? One that doesn't tell may have: requests will show.</summary>
    public bool CheckNetwork()
    {
        try
        {
            return NetworkInterface.GetIsNetworkAvailable();
        }
        catch (Exception e) when (e is not ThreadEndException)
        {
            Log.Info(e);
            return true;
        }
    }

    public bool IsGamePlaying() => isPlaying_;

    /// <summary>Is the player in a game, or in a menu before it?</summary>
    public void SetGameState(bool playing)
    {
        if (isPlaying_ == playing) return;
        isPlaying_ = playing;
        if (notification.ui.NotifyManager.instance_ is not { } notices) return;
        if (playing) notices.DoCancel();
        else notices.DoNotify();
    }

    /// <summary>Once a frame.</summary>
    public virtual void Update()
    {
        if (start_) UpdateBackupReserve();
    }

    public virtual void Finish() => start_ = false;

    /// <summary>Stores the service's state; <see cref="SaveAll"/> the running game, too.</summary>
    public abstract void Save();
    public abstract void SaveAll();

    public virtual bool HandleActivityResult(int requestCode, int resultCode, object? data) => false;

    public class RuvodDummy : RuvodBase
    {
        public override void Save() { }
        public override void SaveAll() { }
    }
}
