namespace form;

/// <summary>One clerk: to be dismissed, or to be followed through the store.</summary>
/// <param name="band">The floors from whose list he was chosen; without them he walks through the store.</param>
sealed class ClerkPage(Clerk clerk, int? band = null) : ClerksPage
{
    const int FirstDismissalTalk = 36;

    public override void Update()
    {
        frame_++;
        if (!Confirmed) CloseOnBack();
        else if (band is { } floors)
        {
            if (!MayBeStray) Dismiss(floors);
        }
        else
        {
            FollowPerson();
            Pop();
        }
    }

    public override void Draw(Graphics g) => DrawClerkCard(g, clerk, "店員情報", band != null ? "解雇する" : "追跡する");

    void Dismiss(int floors)
    {
        p_data.SetClerk(floors, PlayerData.CLERK_ID_NONE);
        var people = HumanManager.GetInstance();
        people.TakeAway(people.human_k[floors]);
        Pop();
        LetSpeak(clerk, clerk.talkId_sack_, FirstDismissalTalk);
    }
}
