namespace form;

/// <summary>One clerk: to be dismissed, or to be followed through the store.</summary>
sealed class ClerkPage : ClerksPage
{
    const int FirstDismissalTalk = 36;

    /// <summary>Opened from the list of the floors; else from the store, where he walks.</summary>
    bool IsEmployed => type_ == SubForm.TYPE_CLERK_INFO;

    public override void Update()
    {
        frame_++;
        if (!Confirmed) CloseOnBack();
        else if (IsEmployed) Dismiss(value1_);
        else
        {
            FollowPerson();
            Pop();
        }
    }

    public override void Draw(Graphics g) => DrawClerkCard(g, SubForm.clerk!, "店員情報", IsEmployed ? "解雇する" : "追跡する");

    void Dismiss(int band)
    {
        var dismissed = ClerkOf(band)!;
        p_data.clerk_id[band] = PlayerData.CLERK_ID_NONE;
        var people = HumanManager.GetInstance();
        people.TakeAway(people.human_k[band]);
        Pop();
        LetSpeak(dismissed, dismissed.talkId_sack_, FirstDismissalTalk);
    }
}
