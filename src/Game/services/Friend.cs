namespace system.friend.ui;

public class Friend
{
    public string friendId_ = "";
    public string name_ = "";
    public int state_;
    public int minute_;
}
