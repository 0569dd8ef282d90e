namespace system.friend.ui;

/// <summary>
/// The player's friends on the game's server. Their hours, and each new friend, bring a bonus. Requests block, so threads
/// make them; what they found is taken over on the UI thread, which alone changes the model.
/// </summary>
public abstract partial class FriendData
{
    public const int FRISAVEI_FLAG = 0, FRISAVEI_MINUTE_MY = 1, FRISAVEI_MINUTE_PREVIOUS = 2, FRISAVEI_MINUTE_DIFF = 3,
        FRISAVEI_MINUTE_TOTAL = 4, FRISAVEI_SAVE_VERSION = 5, FRISAVEI_END = 6;
    public const int FRISAVES_FRIEND_NAME = 0;
    public const int FRISAVEB_FRIEND_HISTORY = 0, FRISAVEB_NEW_FRIEND = 1;

    /// <summary>The player has read what friends are good for.</summary>
    public const int FRISAVE_FLAG_ABOUT_FRIEND = 1;

    public static FriendData? instance_ { get => Only<FriendData>.Value; set => Only<FriendData>.Value = value; }
    public static FriendData? GetInstance() => instance_;

    public int FRIEND_MAX = 5;

    /// <summary>How many minutes of all friends make one unit of the bonus, and how many units there are at most.</summary>
    public int PLAY_BONUS_INTERVAL_MINUTE = 40, PLAY_BONUS_MAX = 20;
    public int PLAY_NEW_FRIEND_BONUS = 7;

    // Letters to friends; "<0>" is the player's own id.
    public virtual string INTRODUCTION_SUBJECT => RuvodText.LT("フレンド申請 ブレンキスト");
    public virtual string INTRODUCTION_TEXT =>
        RuvodText.LT("ブレンキストfor Androidをインストールして\nフレンドで\nID：「<0>」\nを探してね。\n\nDLはこっちだよ\n") + FriendPage;
    public virtual string INTRODUCTION_APPLY_SUBJECT => INTRODUCTION_SUBJECT;
    public virtual string INTRODUCTION_APPLY_TEXT => RuvodText.LT("ブレンキストfor Androidで\nフレンド申請したよ!\n承認してね。");

    protected static string FriendPage => Config.Address(Config.HOST_SITE, $"/friend/?gm={Config.PID}&dl=store");

    public List<Friend> friendList_ = [], applyList_ = [];

    /// <summary>Their bonus hasn't been fetched yet.</summary>
    public List<Friend> newFriendList_ = [];

    /// <summary>Somebody whom the server suggests.</summary>
    public Friend? randomFriend_;
    public List<FriendPlayTimeData> friendHistory_ = [];
    public Property friSave_ = Defaults();

    /// <summary>The last refresh met somebody for the first time.</summary>
    public bool friendDataUpdated_;

    // Offers that the player has refused aren't repeated in this game.
    public bool alreadyCheckPlayTimeBonus_, alreadyCheckNewFriendBonus_;

    /// <summary>The player's minutes, as the server knows them.</summary>
    public int previousUpdateMinute_;

    public long playTimeBegin_ = -1, playTimeSec_;

    static Property Defaults() => new(null, new int[FRISAVEI_END], null, [""], [[], []]);

    public virtual void Init() { }

    /// <summary>Grants a bonus.</summary>
    public abstract void PlayBonus(int value);

    public bool CheckRegistFriend() => GetFriendName() != "";
    public string GetFriendName() => friSave_.strs[FRISAVES_FRIEND_NAME];
    public void SetFriendName(string name) => friSave_.strs[FRISAVES_FRIEND_NAME] = name;
    public string GetFriendID() => RuvodBase.GetInstance().GetFriendId();
    public bool ExistRandomFriend() => randomFriend_ != null;
    public Friend? GetRandomFriend() => randomFriend_;
    public bool IsFriendDataUpdated() => friendDataUpdated_;

    public void Load(byte[] data)
    {
        var record = Defaults();
        record.Load(data);
        byte[] history = record.bins[FRISAVEB_FRIEND_HISTORY];
        if (history is { Length: > 0 })
        {
            List<FriendPlayTimeData> seen = [];
            List<Friend> added = [];
            Packed.Read(history, stream => seen = Packed.ReadList(stream, from =>
                new FriendPlayTimeData(StreamUtil.ReadString(from) ?? "", StreamUtil.ReadInt(from), StreamUtil.ReadInt(from))));
            Packed.Read(record.bins[FRISAVEB_NEW_FRIEND], stream => added = Packed.ReadList(stream, ReadFriend));
            (friendHistory_, newFriendList_) = (seen, added);
        }
        record.ints[FRISAVEI_MINUTE_PREVIOUS] = record.ints[FRISAVEI_MINUTE_TOTAL];
        friSave_ = record;
    }

    static Friend ReadFriend(InputStream stream)
    {
        string id = StreamUtil.ReadString(stream) ?? "";
        int state = StreamUtil.ReadInt(stream), minute = StreamUtil.ReadInt(stream), updated = StreamUtil.ReadInt(stream);
        return new(id, StreamUtil.ReadString(stream) ?? "", state, minute, updated);
    }

    public byte[] Write()
    {
        friSave_.bins[FRISAVEB_FRIEND_HISTORY] = Packed.Write(os => Packed.WriteList(os, friendHistory_, (to, seen) =>
        {
            StreamUtil.WriteString(to, seen.friendId_);
            StreamUtil.WriteInt(to, seen.minute_);
            StreamUtil.WriteInt(to, seen.state_);
        }));
        friSave_.bins[FRISAVEB_NEW_FRIEND] = Packed.Write(os => Packed.WriteList(os, newFriendList_, (to, friend) =>
        {
            StreamUtil.WriteString(to, friend.friendId_);
            foreach (int number in (int[])[friend.state_, friend.minute_, friend.updated_]) StreamUtil.WriteInt(to, number);
            StreamUtil.WriteString(to, friend.name_);
        }));
        return friSave_.ToByteArray();
    }

    /// <summary>In another game both offers come again.</summary>
    public void InitializeData() => alreadyCheckPlayTimeBonus_ = alreadyCheckNewFriendBonus_ = false;

    public void NewGame(bool take) => InitializeData();
    public void LoadGame(byte[] data) => InitializeData();

    /// <summary>Friends belong to the player, not to one of his games.</summary>
    public byte[] WriteGame() => [];

    /// <summary>Counts the player's own time, a second at most in each call, and offers a bonus that is due.</summary>
    public void UpdatePlayTime()
    {
        const int second = 1000, lastSecond = 59;
        long now = JSystem.CurrentTimeMillis();
        if (playTimeBegin_ == -1) (playTimeSec_, playTimeBegin_) = (0, now);
        if (now - playTimeBegin_ > second) (playTimeSec_, playTimeBegin_) = (playTimeSec_ + 1, now);
        if (playTimeSec_ > lastSecond)
        {
            friSave_.ints[FRISAVEI_MINUTE_MY]++;
            playTimeSec_ = 0;
        }
        var forms = FormManager.GetInstance();
        if (Enumerable.Range(0, forms.GetFormsNum()).Any(i => forms.GetForm(i) is FriendForm)) return;
        if (!alreadyCheckNewFriendBonus_ && newFriendList_.Count > 0 && PLAY_NEW_FRIEND_BONUS >= 1)
            forms.Push(new FriendForm(FriendForm.TYPE_NEW_FRIEND_BONUS1));
        else if (!alreadyCheckPlayTimeBonus_ && PLAY_BONUS_INTERVAL_MINUTE >= 1 && friSave_.ints[FRISAVEI_MINUTE_DIFF] >= PLAY_BONUS_INTERVAL_MINUTE)
            forms.Push(new FriendForm(FriendForm.TYPE_PLAY_BONUS1));
    }

    public int GetPlayBonus() => PLAY_BONUS_MAX == 0 || PLAY_BONUS_INTERVAL_MINUTE == 0 ? 0
        : Math.Min(PLAY_BONUS_MAX, friSave_.ints[FRISAVEI_MINUTE_DIFF] / PLAY_BONUS_INTERVAL_MINUTE);

    /// <param name="max">Letters; −1 for no limit.</param>
    public static bool IsEffectiveRegistName(string? name, int max = -1) =>
        !string.IsNullOrWhiteSpace(name) && (max == -1 || name.Length <= max) && !string.IsNullOrWhiteSpace(URLEncoder.Encode(name));

    /// <summary>Where friends begin: the list, an application to somebody, or first of all the player's own name.</summary>
    public FriendForm GetCurrentForm(Friend? friend = null) =>
        new(!CheckRegistFriend() ? FriendForm.TYPE_INPUT_NAME : friend == null ? FriendForm.TYPE_FRIEND_LIST : FriendForm.TYPE_APPLY) { friend_ = friend };

    public static void ActionSendMail(string subject, string text) => AppPlugin.LaunchMailer(subject, text);
}
