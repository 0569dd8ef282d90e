namespace system.form;

public class FriendForm : MyFormBase
{
    public const int TYPE_INPUT_NAME = 0, TYPE_FRIEND_LIST = 2, TYPE_APPLY = 4, TYPE_PLAY_BONUS1 = 12, TYPE_NEW_FRIEND_BONUS1 = 14;
    public friend.ui.Friend? friend_;
    public FriendForm(int type) : base(901) { }
}
