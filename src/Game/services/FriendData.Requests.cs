namespace system.friend.ui;

// What the server is asked, on threads only, and what becomes of its answers.
public abstract partial class FriendData
{
    const string Folder = "friend/";

    static string Ask(string file, string query = "") => StringUtil.GetString(RuvodBase.Connect(Folder + file + query) ?? []);

    /// <summary>For what only a player with a name may ask.</summary>
    string AskByName(string file, string query) =>
        CheckRegistFriend() ? Ask(file, query) : throw new InvalidOperationException("no name is registered");

    static string Id(string friendId) => RuvodBase.MakeQuery("friendid", friendId.Trim());
    string Max => RuvodBase.MakeQuery("max", FRIEND_MAX);

    static Friend? One(string reply) => reply == "" ? null : new(reply);

    /// <param name="name">Null: it stays.</param>
    /// <param name="minute">The player's own minutes; −1: they stay.</param>
    public void CgiRegistFriend(string? name, int minute) =>
        Ask("regist_friend.php", RuvodBase.MakeQuery("name", name) + (minute == -1 ? "" : RuvodBase.MakeQuery("m", minute)));

    /// <summary>Replaces both lists, by empty ones if it fails.</summary>
    public virtual List<Friend> CgiGetFriendList()
    {
        Friend[] all = [];
        try
        {
            string reply = Ask("friend_get.php");
            if (reply != "") all = [.. reply.Split(',').Select(record => new Friend(record))];
        }
        finally
        {
            Machine.Current.Ui.Run(() =>
            {
                applyList_ = [.. all.Where(friend => friend.state_ == Friend.STATE_APPLY)];
                friendList_ = [.. all.Where(friend => friend.state_ == Friend.STATE_FRIEND)];
            }, wait: true);
        }
        return friendList_;
    }

    /// <summary>Null: nobody has this id.</summary>
    public Friend? CgiSearchFriend(string friendId) => One(AskByName("friend_search.php", Id(friendId)));
    public void CgiApplyFriend(string friendId) => AskByName("friend_apply.php", Id(friendId) + Max);
    public void CgiApproveFriend(string friendId) => AskByName("friend_approve.php", Id(friendId) + Max);
    public void CgiRefuseFriend(string friendId) => AskByName("friend_refuse.php", Id(friendId));
    public Friend? CgiRandomFriend() => CheckRegistFriend() ? One(Ask("friend_random.php")) : null;

    /// <summary>Fetches the lists, and counts what the friends have played since.</summary>
    public void RefreshFriendList()
    {
        if (!CheckRegistFriend()) return;
        friendDataUpdated_ = false;
        try
        {
            CgiGetFriendList();
            Machine.Current.Ui.Run(Compare, wait: true);
            RuvodBase.GetInstance().Save();
        }
        catch (Exception e) when (e is not ThreadEndException)
        {
            Log.Info(e);
            friendDataUpdated_ = false;
            throw;
        }
    }

    /// <summary>Counts what the friends have played since they were last seen, and notes who is new and who has gone.</summary>
    void Compare()
    {
        int gain = 0;
        foreach (var friend in friendList_.Concat(applyList_)) gain += Remember(friend);
        friSave_.ints[FRISAVEI_MINUTE_DIFF] += gain;
        friSave_.ints[FRISAVEI_MINUTE_TOTAL] += gain;
        for (int i = 0; i < friendHistory_.Count; i++)
            if (friendHistory_[i].state_ == Friend.STATE_FRIEND && !friendList_.Exists(friend => friend.friendId_ == friendHistory_[i].friendId_))
                friendHistory_[i] = friendHistory_[i] with { state_ = -1 };
    }

    /// <returns>The minutes that are new; of somebody who isn't a friend yet, none.</returns>
    int Remember(Friend friend)
    {
        bool agreed = friend.state_ == Friend.STATE_FRIEND;
        int known = friendHistory_.FindIndex(seen => seen.friendId_ == friend.friendId_);
        if (known >= 0)
        {
            var seen = friendHistory_[known];
            friendHistory_[known] = new(seen.friendId_, agreed ? friend.minute_ : seen.minute_, friend.state_);
            return agreed ? Math.Max(0, friend.minute_ - seen.minute_) : 0;
        }
        friendDataUpdated_ = true;
        if (!agreed) return 0;
        friendHistory_.Add(new(friend.friendId_, friend.minute_, friend.state_));
        newFriendList_.Add(friend);
        return friend.minute_;
    }

    /// <summary>False: the server suggests nobody, or can't be reached.</summary>
    public bool UpdateRandomFriend()
    {
        try
        {
            randomFriend_ = CgiRandomFriend();
        }
        catch (Exception e) when (e is not ThreadEndException)
        {
            Log.Info(e);
            randomFriend_ = null;
        }
        return ExistRandomFriend();
    }
}
