namespace system.form;

/// <summary>
/// Other players' stores: three at a similar point of the game, one of which the player can take home, or the ranking.
/// A worker asks the server and leaves what it found; the next update shows it.
/// </summary>
public partial class MatchForm(int type) : MyFormBase(FORMID_MATCH)
{
    public const int FORMID_MATCH = 904, TYPE_MATCHING = 0, TYPE_RANKING = 1;
    public const int THTYPE_MATCHING = 0, THTYPE_RANKING = 1, THTYPE_DOWNLOAD = 2;
    const int SearchAgain = 0, OpenRanking = 1;

    /// <summary>Another player's store, as the lists show it.</summary>
    public class UserRecord
    {
        public int rank_, friendId_, number_, visitor_, year_, month_, week_;
        public long money_;
        public string storeName_ = "", country_ = "", name_ = "";
        public Image? image_;
    }

    readonly int type_ = type, USER_MAX = 3, TOPRANK_MAX = 7;
    readonly Worker worker_ = new();
    int select_, command_, loopCounter_;

    /// <summary>From the first drawing on, the page stays while a job runs.</summary>
    new bool draw_;
    bool untilActiveHide_ = true;

    volatile UserRecord[] userList_ = [];

    /// <summary>The best stores, and those around the player's own.</summary>
    volatile UserRecord[][] rankList_ = [[], []];
    UserRecord? dlUser_;

    /// <summary>The game that came with the store to take home.</summary>
    byte[]? game_;

    public MatchForm() : this(TYPE_MATCHING) { }

    public override string ToString() => $"MatchForm:{type_}";
    public override bool CheckMainWindow() => false;

    public override bool Init()
    {
        base.Init();
        if (type_ == TYPE_RANKING) ThreadStart(THTYPE_RANKING);
        SetSoftlabel();
        return true;
    }

    void SetSoftlabel()
    {
        bool waits = worker_.State != Worker.THSTATE_NONE;
        SetSoftLabels(AppData.SOFT_NONE, waits ? AppData.SOFT_NONE : AppData.SOFT_MODORU);
    }

    public override int GetTouchValue(int type, int index) => KindOf(type) switch
    {
        GameView.VALUE_SELMENU => command_,
        GameView.VALUE_SELECT => select_,
        _ => base.GetTouchValue(type, index),
    };

    public override void SetTouchValue(int type, int value)
    {
        switch (KindOf(type))
        {
            case GameView.VALUE_SELMENU: command_ = value; break;
            case GameView.VALUE_SELECT: select_ = value; break;
            default: base.SetTouchValue(type, value); break;
        }
    }

    public override bool Update()
    {
        base.Update();
        untilActiveHide_ = false;
        int state = worker_.Take();
        if (state == Worker.THSTATE_RUN) return true;
        if (state == Worker.THSTATE_FAILURE) TellError();
        else if (state != Worker.THSTATE_SUCCESS || worker_.Type != THTYPE_DOWNLOAD) Answer();
        else if (TakeHome()) return true;
        SetSoftlabel();
        return true;
    }

    void TellError()
    {
        Log.Info(worker_.Exception);
        if (type_ == TYPE_RANKING) Pop();
        Push(worker_.Error);
    }

    void Answer()
    {
        loopCounter_ = (loopCounter_ + 1) % int.MaxValue;
        if (type_ == TYPE_MATCHING)
        {
            int places = USER_MAX + 1;
            if (canvas_.CheckKeyRepeat(Canvas.KEY_UP)) select_ = (select_ + places - 1) % places;
            else if (canvas_.CheckKeyRepeat(Canvas.KEY_DOWN)) select_ = (select_ + 1) % places;
            else if (canvas_.CheckKeyPulse(Canvas.KEY_SELECT))
            {
                Choose();
                return;
            }
        }
        if (apdat_.IsPushSoftLabel(AppData.SOFT_MODORU)) Pop();
    }

    void Choose()
    {
        if (select_ < userList_.Length)
        {
            dlUser_ = userList_[select_];
            ThreadStart(THTYPE_DOWNLOAD);
        }
        else if (select_ != USER_MAX) return;
        else if (command_ == OpenRanking) Push(new MatchForm(TYPE_RANKING));
        else if (command_ == SearchAgain) ThreadStart(THTYPE_MATCHING);
    }

    /// <summary>The main screen begins anew, also if it lies below this page.</summary>
    bool TakeHome()
    {
        try
        {
            apdat_.TakeOver(game_!);
        }
        catch (Exception e)
        {
            Log.Info("ロードに失敗しました", e);
            Push("ロードに失敗しました");
            return false;
        }
        Camera.firstInit = false;
        formMan_.ChangeCurrentForm(apdat_.frmTest_);
        apdat_.frmTest_.SetProcessMode(FormManagerBase.MODE_INIT);
        return true;
    }

    public override bool Finish()
    {
        foreach (var user in userList_) user.image_?.Dispose();
        userList_ = [];
        return base.Finish();
    }
}
