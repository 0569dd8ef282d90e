namespace system.friend.ui;

/// <summary>The game's friends, and its letters to them. It has no tickets: a bonus is announced, and brings nothing.</summary>
public class MyFriend : FriendData
{
    public override string INTRODUCTION_SUBJECT => Language.Japanese() ? base.INTRODUCTION_SUBJECT : RuvodText.LT("Friend Request (Brenquist)");
    public override string INTRODUCTION_APPLY_TEXT => Language.Japanese() ? base.INTRODUCTION_APPLY_TEXT
        : RuvodText.LT("I'd like to be friends in Brenquist for Android. Please approve my request!");
    public override string INTRODUCTION_TEXT => Language.Japanese() ? base.INTRODUCTION_TEXT
        : RuvodText.LT("Try Brenquist for Android and search for the ID \"<0>\" to find me.\n\nYou can download the app here:\n") + FriendPage;

    public new static MyFriend GetInstance()
    {
        instance_ ??= new MyFriend();
        return (MyFriend)instance_;
    }

    public override void PlayBonus(int value) { }
}
