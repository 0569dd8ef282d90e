namespace ruvod.vavoz.system;

/// <summary>
/// The online service: who plays, on which account. A game with a server registers its own; without one everybody gets
/// the stand-by service, which is offline and answers at once.
/// </summary>
public abstract partial class RuvodBase
{
    protected static RuvodBase? instance_;
    static RuvodBase? dummy_;

    public string userId_ = "", friendId_ = "";
    public bool isPlaying_;

    protected bool login_, init_, start_;

    /// <summary>While it is on, no request leaves the device.</summary>
    public static bool OfflineMode { get; set; }

    public static RuvodBase GetInstance() => instance_ ?? (dummy_ ??= new RuvodDummy());

    public bool IsLogin() => login_;
    public bool IsInit() => init_;
    public bool IsStart() => start_;
    public string GetUserId() => userId_;
    public string GetFriendId() => friendId_;
    public bool CheckUserId() => userId_ != "";
    public bool CheckFriendId() => friendId_ != "";

    /// <summary>Is the player in a game, or in a menu before it?</summary>
    public void SetGameState(bool playing) => isPlaying_ = playing;
    public bool IsGamePlaying() => isPlaying_;

    /// <summary>Once a frame.</summary>
    public virtual void Update() { }

    public virtual void Finish() => start_ = false;

    public abstract void Save();
    public abstract void SaveAll();

    public class RuvodDummy : RuvodBase
    {
        public override void Save() { }
        public override void SaveAll() { }
    }
}
