namespace system.friend.ui;

/// <summary>Another player as the server tells of him.</summary>
public class Friend
{
    /// <summary>He asks; he was asked and hasn't answered; both agreed.</summary>
    public const int STATE_APPLY = 1, STATE_APPLY_WAIT = 2, STATE_FRIEND = 3;

    public string friendId_ = "";

    /// <summary>Ends in a mark that no table of texts may translate it.</summary>
    public string name_ = "";
    public int state_ = STATE_APPLY;
    public int minute_;
    public int updated_;

    public Friend() { }

    public Friend(string friendId, string name, int state, int minute, int updated) =>
        (friendId_, name_, state_, minute_, updated_) = (friendId, Own(name), state, minute, updated);

    /// <param name="record">id|name|state|minutes|update mark; what is missing at the end keeps its default.</param>
    public Friend(string record)
    {
        string[] fields = record.Split('|');
        int Number(int index, int missing) => index < fields.Length ? JInteger.ParseInt(fields[index]) : missing;
        friendId_ = fields[0];
        name_ = Own(fields.Length > 1 ? URLDecoder.Decode(fields[1]) : "");
        (state_, minute_, updated_) = (Number(2, state_), Number(3, 0), Number(4, 0));
    }

    public Friend(byte[] record) : this(StringUtil.GetString(record)) { }

    static string Own(string name) => name.EndsWith('\b') ? name : name + '\b';
}
