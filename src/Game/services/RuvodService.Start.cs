using system.friend.ui;

namespace system;

/// <summary>What the game does when the player has been logged in. It opens pages and waits for them: never on the UI thread.</summary>
partial class RuvodService
{
    const int PollMs = 10, AfterAdvertsMs = 500;

    protected override void OnStart()
    {
        if (GetAppliVersion() < GetLatestVersion() && LeaveForNewVersion()) return;
        RefreshShop();
        GreetFriends();
        ShowAdverts();
    }

    /// <summary>True if the program ends. It doesn't while no page can be opened: the player could never play again.</summary>
    static bool LeaveForNewVersion()
    {
        ShowPage(() => SubForm.MakeDialog(RuvodText.LT("ｱﾌﾟﾘのﾊﾞｰｼﾞｮﾝｱｯﾌﾟを行います")));
        string program = IApplication.GetCurrentApp().GetPackageName();
        if (!Lib.OpenGooglePlayBrowser(program, program, "lite")) return false;
        Machine.Current.Ui.Run(IApplication.GetCurrentApp().Terminate, wait: true);    // it saves the week
        return true;
    }

    /// <summary>Who has no name among friends yet is asked for one.</summary>
    void GreetFriends()
    {
        if (CheckUserId() && !friend_.CheckRegistFriend())
        {
            ShowPage(() => new FriendForm(FriendForm.TYPE_INPUT_NAME));
            friend_.UpdateRandomFriend();
        }
        if (!friend_.CheckRegistFriend()) return;
        try
        {
            friend_.CgiRegistFriend(friend_.GetFriendName(), friend_.friSave_.ints[FriendData.FRISAVEI_MINUTE_MY]);
            friend_.RefreshFriendList();
        }
        catch (Exception e) when (e is not ThreadEndException)
        {
            Log.Info(e);
        }
        if (friend_.friendList_.Count < friend_.FRIEND_MAX) friend_.UpdateRandomFriend();
    }

    /// <summary>Not at the very first start.</summary>
    void ShowAdverts()
    {
        if (GetStartCount() > 1) lineup_.Start();
        if (!lineup_.CheckShowableLineup()) return;
        ShowPage(() => new system.form.LineupForm(0));
        JThread.Sleep(AfterAdvertsMs);
    }

    /// <summary>Not before everything is loaded: a change of language leads back to the boot screen, and pages need what it loads anew.</summary>
    static void ShowPage(Func<FormBase> make)
    {
        FormBase? page;
        while ((page = Machine.Current.Ui.Run(() => TryOpen(make))) == null) JThread.Sleep(PollMs);
        while (page.CheckUsable()) JThread.Sleep(PollMs);
    }

    static FormBase? TryOpen(Func<FormBase> make)
    {
        var forms = FormManager.GetInstance();
        if (forms.GetFormIndex(apdat_.frmBoot_) >= 0) return null;
        var page = make();
        forms.Push(page);
        return page;
    }
}
