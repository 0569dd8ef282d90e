namespace system.form;

public class FriendForm : MyFormBase
{
    public FriendForm(int type) : base(901) { }
}
