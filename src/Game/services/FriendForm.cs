using system.friend.ui;

namespace system.form;

/// <summary>
/// All pages about friends: the player's name, the list, search, requests, and the bonus that friends bring. A page is a
/// form of its own; the next one opens above it. What a page asks of the server runs in its worker, and the page acts on
/// the outcome in its next update.
/// </summary>
public partial class FriendForm : MyFormBase
{
    public const int FORMID_FRIEND = 901;

    public const int
        TYPE_INPUT_NAME = 0, TYPE_RENAME = 1, TYPE_FRIEND_LIST = 2, TYPE_SEARCH = 3, TYPE_APPLY = 4, TYPE_APPLY_CONFIRM = 5,
        TYPE_APPROVE = 6, TYPE_APPROVE2 = 7, TYPE_REFUSE = 8, TYPE_REFUSE2 = 9, TYPE_ERROR_MSG = 10, TYPE_ABOUT_FRIEND = 11,
        TYPE_PLAY_BONUS1 = 12, TYPE_PLAY_BONUS2 = 13, TYPE_NEW_FRIEND_BONUS1 = 14, TYPE_NEW_FRIEND_BONUS2 = 15;

    /// <summary>A page of the list.</summary>
    const int FRIEND_LIST_MAX = 5;

    /// <summary>Touch value: the second cursor.</summary>
    const int VALUE_SELECT2 = 1000 << 16;

    public int type_, frame_;

    /// <summary>The cursor. On the list a row, or the footer below the rows, whose choice is the second cursor.</summary>
    public int select_, select2_;
    public int page_;

    /// <summary>The bonus that page 13 grants.</summary>
    public int value1_;

    /// <summary>Whom the page is about.</summary>
    public Friend? friend_;

    /// <summary>The page that was opened to decide about <see cref="friend_"/>.</summary>
    FriendForm? next_;

    /// <summary>What is being typed; on a report its second text.</summary>
    string text_ = "";
    TextLayout? textLay_;
    int loopCounter_;
    FriendData friendData_ = null!;

    readonly Worker worker_ = new();
    Action? succeeded_;
    Action<string?>? failed_;

    public FriendForm() : this(TYPE_INPUT_NAME) { }
    public FriendForm(int type) : base(FORMID_FRIEND) => type_ = type;

    public override string ToString() => $"FriendForm:{type_}";

    /// <summary>The bonus pages lie over the running game.</summary>
    bool IsBonus => type_ is >= TYPE_PLAY_BONUS1 and <= TYPE_NEW_FRIEND_BONUS2;

    public override bool Init()
    {
        base.Init();
        friendData_ = MyFriend.GetInstance();
        LoadResource();
        switch (type_)
        {
            case TYPE_INPUT_NAME or TYPE_SEARCH:
                text_ = "";
                break;
            case TYPE_RENAME:
                text_ = friendData_.GetFriendName();
                break;
            case TYPE_FRIEND_LIST:
                BeginList();
                break;
            case TYPE_ABOUT_FRIEND:
                textLay_ = Lay(204, 128, RuvodText.LT(
                    "全国に散らばるユーザーを<br>フレンドとして最大<0>人まで<br>登録できます。<br>フレンドの合計ﾌﾟﾚｲ時間に<br>よって起動時にボーナスが<br>入ります。IDを聞いて友達<br>に申請してみましょう。",
                    friendData_.FRIEND_MAX));
                break;
        }
        ShowLabels();
        return true;
    }

    static TextLayout Lay(int width, int height, string text)
    {
        var layout = new TextLayout();
        layout.SetSize(width, height);
        layout.SetColor(COLOR_BLACK);
        layout.SetAnchor(CenterMiddle);
        layout.SetLineSpace(4);
        layout.SetText(text);
        layout.Flush();
        return layout;
    }

    /// <summary>"Back", unless the page waits or shows something.</summary>
    void ShowLabels()
    {
        bool back = worker_.State == Worker.THSTATE_NONE && type_ != TYPE_APPROVE2 && !IsBonus;
        SetSoftLabels(AppData.SOFT_NONE, back ? AppData.SOFT_MODORU : AppData.SOFT_NONE);
    }

    public override bool Update()
    {
        try
        {
            base.Update();
            loopCounter_ = (loopCounter_ + 1) % int.MaxValue;
            if (!Waits()) UpdatePage();
        }
        finally
        {
            ShowLabels();
        }
        return true;
    }

    /// <summary>Asks the server on a thread. The rest happens in an update of this page.</summary>
    /// <param name="job">Opens no page.</param>
    /// <param name="succeeded">Opens and closes them.</param>
    /// <param name="failed">Gets the server's own words, if it said any.</param>
    void Ask(Action job, Action succeeded, Action<string?> failed)
    {
        (succeeded_, failed_) = (succeeded, failed);
        worker_.Start(type_, job);
    }

    /// <summary>Asks for something about <see cref="friend_"/>, whose name stands in the server's refusal.</summary>
    void AskAbout(Action<string> job, Action succeeded)
    {
        var friend = friend_!;
        Ask(() => job(friend.friendId_), succeeded, text => Push(MakeErrorDialog(text, friend.name_)));
    }

    bool Waits()
    {
        switch (worker_.Take())
        {
            case Worker.THSTATE_RUN:
                return true;
            case Worker.THSTATE_SUCCESS:
                succeeded_!();
                return true;
            case Worker.THSTATE_FAILURE:
                Log.Info(worker_.Exception);
                failed_!(worker_.ErrorCode == Http.HTTP_OK ? null : worker_.Error);
                return true;
            default:
                return false;
        }
    }

    /// <summary>Reports what went wrong: in a dialog, or on a page with two texts.</summary>
    /// <param name="msg">"&amp;" parts both texts.</param>
    /// <param name="args">Takes the place of "&lt;0>".</param>
    public static MyFormBase MakeErrorDialog(string? msg = null, string? args = null)
    {
        if (string.IsNullOrEmpty(msg))
            msg = RuvodText.LT("通信できませんでした。|設定を確認し時間を|おいて挑戦して下さい。&ﾌﾚﾝﾄﾞは<friend_max>人まで登録できます");
        string[] parts = msg.Replace("<friend_max>", $"{FriendData.GetInstance()?.FRIEND_MAX}").Replace("|", "").Split('&');
        if (args != null) parts = Array.ConvertAll(parts, part => part.Replace("<0>", args));    // a name may have any letter
        return parts.Length == 1 ? SubForm.MakeDialog(parts[0]) : MakeErrorMsgForm(parts[0], parts[1]);
    }

    public static FriendForm MakeErrorMsgForm(string msg, string msg_sub) => new(TYPE_ERROR_MSG) { textLay_ = Lay(140, 44, msg), text_ = msg_sub };

    public override int GetTouchValue(int type, int index) => KindOf(type) switch
    {
        VALUE_SELECT2 => select2_,
        GameView.VALUE_SELECT => select_,
        _ => base.GetTouchValue(type, index),
    };

    public override void SetTouchValue(int type, int value)
    {
        switch (KindOf(type))
        {
            case VALUE_SELECT2:
                select2_ = value;
                break;
            case GameView.VALUE_SELECT when type_ == TYPE_FRIEND_LIST && value >= Footer:
                (select_, select2_) = (Footer, value - Footer);
                break;
            case GameView.VALUE_SELECT:
                select_ = value;
                break;
            default:
                base.SetTouchValue(type, value);
                break;
        }
    }
}
