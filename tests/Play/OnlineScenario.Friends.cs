/*
 * Walks through the friend pages: naming, the list, approving a player, the dialogs about one
 * friend and the bonuses. The list comes from a prepared server reply and stays in MyFriend, whose
 * friendList_ the later dialogs and Bonuses read, so the list has to be opened before them. Page
 * covers a form that only needs a picture, while Friends itself drives those that lead on to
 * others. Settle bridges the time in which a page waits for the server.
 */
using Brenquist.Server;
using system.friend.ui;

namespace Brenquist.Play;

static partial class OnlineScenario
{
    /// <summary>
    /// Commas part the players and bars their fields; a space in a name is written as %20.
    /// </summary>
    const string FriendList = "4101|Rosa|3|85|0,4102|Maximilian%20XII|3|6000|0,4103|Ida|3|7|0";
    /// <summary>
    /// Starts with a comma because it is appended to FriendList. Its rows have 1 in the third field
    /// where those of FriendList have 3.
    /// </summary>
    const string Asking = ",4104|Emil|1|61|0,4105|Nora|1|5|0";

    static void Friends(Driver play, Action<string> show, TestServer server)
    {
        play.Do(() =>
        {
            // Run has already set a name. It is emptied here because GetCurrentForm is to give the
            // page that asks for one, and with a name set below the same call leads to the list.
            MyFriend.GetInstance().SetFriendName("");
            // As minutes, 754 are 12 hours and 34 minutes.
            MyFriend.GetInstance().friSave_.ints[FriendData.FRISAVEI_MINUTE_MY] = 754;
            MyFriend.GetInstance().randomFriend_ = new("4106", "Otto", Friend.STATE_APPLY, 95, 0);
        });
        void Page(string name, Func<FormBase> page, int frames = 3)
        {
            Open(play, page);
            play.Frames(frames);
            show("friend-" + name);
            Close();
        }
        void Close()
        {
            play.Do(() => FormManagerBase.instance_.Pop());
            play.Frames(3);
        }

        Page("name", () => MyFriend.GetInstance().GetCurrentForm());
        play.Do(() => MyFriend.GetInstance().SetFriendName("Otto"));
        Page("rename", () => new FriendForm(FriendForm.TYPE_RENAME));

        server.Add("friend_get.php", "", Replies.Ok(FriendList + Asking));
        Open(play, () => MyFriend.GetInstance().GetCurrentForm());
        play.Frames(20);
        show("friend-about");
        play.Press(KeyCode.Return);
        Settle(play);
        show("friend-list");
        for (int i = 0; i < 2; i++) play.Press(KeyCode.UpArrow);
        play.Press(KeyCode.Return);
        // The pattern tests both the form and its type_, since the approve pages are the same
        // class and differ only in that field.
        play.Until(() => Top is FriendForm { type_: FriendForm.TYPE_APPROVE });
        play.Frames(3);
        show("friend-approve");
        play.Press(KeyCode.Return);
        play.Until(() => Top is FriendForm { type_: FriendForm.TYPE_APPROVE2 });
        foreach (int frame in (int[])[20, 40, 80])
        {
            // Waits on the form's own counter with >=, so a frame that has already gone by cannot
            // leave the wait hanging.
            play.Until(() => ((FriendForm)Top).frame_ >= frame);
            show($"friend-approved-{frame}");
        }
        Close();
        // The approve page lies under the one just closed and has to settle before it is closed
        // too, which uncovers the list.
        play.Until(() => Top is FriendForm { type_: FriendForm.TYPE_APPROVE });
        play.Frames(3);
        Settle(play);
        Close();
        // The limit is changed while the list is open, to 7, to 3 and then to 5, so one reply
        // serves for differently sized lists.
        play.Do(() => MyFriend.GetInstance().FRIEND_MAX = 7);
        play.Press(KeyCode.UpArrow);
        play.Press(KeyCode.RightArrow);
        play.Frames(2);
        show("friend-list-long");
        play.Do(() => MyFriend.GetInstance().FRIEND_MAX = 3);
        play.Press(KeyCode.LeftArrow);
        play.Frames(2);
        show("friend-list-full");
        play.Do(() => MyFriend.GetInstance().FRIEND_MAX = 5);
        Close();

        Page("search", () => new FriendForm(FriendForm.TYPE_SEARCH));
        // Each of these pages is about one friend and is given the second entry of the loaded
        // list.
        foreach (var (name, type) in new (string, int)[]
            { ("apply", FriendForm.TYPE_APPLY), ("applied", FriendForm.TYPE_APPLY_CONFIRM), ("refuse", FriendForm.TYPE_REFUSE), ("delete", FriendForm.TYPE_REFUSE2) })
            Page(name, () => new FriendForm(type) { friend_ = MyFriend.GetInstance().friendList_[1] });
        Page("refusal", () => FriendForm.MakeErrorDialog(Language.Japanese() ? "相手のﾌﾚﾝﾄﾞが\nいっぱいです&<0>さん" : "This player has\ntoo many friends&<0>", "Rosa"));
        Page("suggested", () => new Suggestion());
        Bonuses(play, show);
    }

    /// <summary>As another screen would show it.</summary>
    sealed class Suggestion() : MyFormBase(0)
    {
        public override bool CheckMainWindow() => false;
        public override void Draw(Graphics g) => FriendForm.DrawRandomFriend(g, view_.GetGameWidth() / 2, 90);
    }

    /// <summary>A page has no "back" while it waits for the server.</summary>
    static void Settle(Driver play)
    {
        // The first frames let the page begin its request; without them the label from before
        // could end the wait at once.
        play.Frames(3);
        play.Until(() => Top.GetRightSoftLabel() == AppData.softLabels_[AppData.SOFT_MODORU]);
        play.Frames(3);
    }

    /// <summary>As they come up.</summary>
    static void Bonuses(Driver play, Action<string> show)
    {
        play.Do(() =>
        {
            var friends = MyFriend.GetInstance();
            // As minutes, 85 are 1 hour and 25 minutes.
            friends.friSave_.ints[FriendData.FRISAVEI_MINUTE_DIFF] = 85;
            friends.newFriendList_ = [.. friends.friendList_.Take(2)];
        });
        // The frames of a page must rise, because its counter is only waited for and not set back.
        foreach (var (name, type, frames) in new (string, int, int[])[]
        {
            ("hours", FriendForm.TYPE_PLAY_BONUS1, [7, 15, 23, 40]), ("hours-taken", FriendForm.TYPE_PLAY_BONUS2, [40, 80]),
            ("new", FriendForm.TYPE_NEW_FRIEND_BONUS1, [40]), ("new-taken", FriendForm.TYPE_NEW_FRIEND_BONUS2, [80]),
        })
        {
            play.Do(() => Top.Push(new FriendForm(type) { value1_ = 2, friend_ = MyFriend.GetInstance().friendList_[0] }));
            foreach (int frame in frames)
            {
                play.Until(() => Top is FriendForm page && page.frame_ >= frame);
                show($"friend-bonus-{name}-{frame}");
            }
            play.Do(() => FormManagerBase.instance_.Pop());
            play.Frames(3);
        }
    }
}
