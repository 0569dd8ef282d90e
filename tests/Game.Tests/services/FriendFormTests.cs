using Brenquist.Server;
using system.friend.ui;

namespace Brenquist.Game.Tests.services;

public class FriendFormTests
{
    /// <summary>The pages open, the lowest first, as their numbers; other forms as their names.</summary>
    static string Pages(OnlineGame game) => string.Join(' ', Enumerable.Range(1, FormManager.GetInstance().GetFormsNum() - 1)
        .Select(i => FormManager.GetInstance().GetForm(i) is FriendForm page ? $"{page.type_}" : FormManager.GetInstance().GetForm(i).GetType().Name));

    static void Open(OnlineGame game, FriendForm page)
    {
        FormManager.GetInstance().Push(page);
        game.Program.Frames(3);
        Settle(game);
    }

    /// <summary>A page that waits for the server can't be left.</summary>
    static void Settle(OnlineGame game)
    {
        game.Program.Frames(2);
        if (game.Top is FriendForm { type_: < FriendForm.TYPE_PLAY_BONUS1 and not FriendForm.TYPE_APPROVE2 })
            game.Until(() => game.Top.GetRightSoftLabel() == AppData.softLabels_[AppData.SOFT_MODORU]);
    }

    static void Confirm(OnlineGame game, string pages)
    {
        game.Press(KeyCode.Return);
        game.Until(() => Pages(game) == pages);
        Settle(game);
    }

    static string Asked(OnlineGame game) => string.Join(' ', game.Server.Log.Where(request => request.File.Contains("friend"))
        .Select(request => request.File.Replace(".php", "") + request.Query.GetValueOrDefault("friendid")));

    static OnlineGame Signed(string friends, bool named = true)
    {
        var game = new OnlineGame();
        _ = new OnlineService();
        game.Server.Add("friend_get.php", "", Replies.Ok(friends));
        if (named) MyFriend.GetInstance().SetFriendName("Me");
        MyFriend.GetInstance().friSave_.ints[FriendData.FRISAVEI_FLAG] = FriendData.FRISAVE_FLAG_ABOUT_FRIEND;
        return game;
    }

    [Fact]
    public void FromTheNameToTheFirstFriend()
    {
        using var game = Signed("", named: false);
        string? typed = "  ";
        game.Machine.Device.Answer = _ => new(0, typed);
        Open(game, MyFriend.GetInstance().GetCurrentForm());
        void Type(string text)
        {
            typed = text;
            game.Press(KeyCode.Return);
            game.Program.Frames(5);
        }

        game.Press(KeyCode.DownArrow);
        Confirm(game, "0 SubForm");    // no name yet
        Confirm(game, "0");
        game.Press(KeyCode.UpArrow);
        Type("Rosa");
        game.Press(KeyCode.DownArrow);
        Confirm(game, "2");
        Assert.Equal("Rosa", MyFriend.GetInstance().GetFriendName());
        Confirm(game, "2 3");    // an empty row leads to the search
        Type("4104");
        game.Press(KeyCode.DownArrow);
        game.Server.Add("friend_search.php", "", Replies.Ok());
        Confirm(game, "2 3 SubForm");
        Confirm(game, "2 3");
        game.Server.Add("friend_search.php", "", Replies.Ok("4104|No%26ra|0|40|0"));
        Confirm(game, "2 3 4");
        game.Server.Add("friend_apply.php", "", Replies.Refused(200, "Full&<0> has too many"));
        Confirm(game, "2 3 4 10");
        Assert.Contains(game.Machine.Shown.Describe(), drawn => drawn.Text == "No&ra has too many");
        Confirm(game, "2 3 4");
        game.Server.Add("friend_apply.php", "", Replies.Ok());
        Confirm(game, "2 3 5");
        Assert.EndsWith("friend_search4104 friend_apply4104 friend_apply4104", Asked(game));
    }

    [Fact]
    public void ApplicationsAreAnsweredOneAfterTheOther()
    {
        using var game = Signed("1|A|3|5|0,2|B|1|5|0,3|C|1|5|0");
        Open(game, new(FriendForm.TYPE_FRIEND_LIST));
        game.Press(KeyCode.UpArrow);
        game.Press(KeyCode.UpArrow);
        Confirm(game, "2 6");    // the last row
        game.Server.Add("friend_get.php", "", Replies.Ok("1|A|3|5|0,2|B|3|5|0,3|C|1|5|0"));
        Confirm(game, "2 6 7");
        game.Program.Frames(40);
        Confirm(game, "2 6");
        game.Press(KeyCode.RightArrow);
        Confirm(game, "2 6 8");
        game.Server.Add("friend_get.php", "", Replies.Ok("1|A|3|5|0,2|B|3|5|0"));
        Confirm(game, "2");
        Assert.Contains("friend_approve2 friend_get friend_refuse3", Asked(game));

        for (int i = 0; i < 2; i++) game.Press(KeyCode.DownArrow);    // from the application's row over the footer
        Confirm(game, "2 8");
        Confirm(game, "2 9");    // asked twice before a friend is lost
        game.Server.Add("friend_get.php", "", Replies.Ok("2|B|3|5|0"));
        Confirm(game, "2");
        Assert.EndsWith("friend_refuse1 friend_get", Asked(game));
    }

    /// <summary>Presses a text that is shown.</summary>
    static void Touch(OnlineGame game, string text)
    {
        var texts = game.Machine.Shown.Describe().Where(drawn => drawn.Text != null).ToArray();
        Assert.True(texts.Any(drawn => drawn.Text == text), $"no {text} at {Pages(game)}: {string.Join(" | ", texts.Select(drawn => drawn.Text))}");
        var shown = texts.Last(drawn => drawn.Text == text);
        game.Machine.Input.Send(InputKind.Move, default, shown.X + shown.Width / 2, shown.Y + shown.Height / 2);
        game.Press(KeyCode.MouseLeft);
        game.Program.Frames(3);
        Settle(game);
    }

    [Fact]
    public void EverythingCanBeTouched()
    {
        using var game = Signed("1|Rosa|3|5|0,2|Emil|1|5|0");
        Open(game, new(FriendForm.TYPE_FRIEND_LIST));
        foreach (var (text, pages) in ((string, string)[])[
            ("Rosaさん", "2 8"), ("もどる", "2"), ("フレンドについて", "2 11"), ("閉じる", "2"),
            ("から申請があります。", "2 6"), ("拒否する", "2 6 8"), ("もどる", "2 6")])
        {
            Touch(game, text);
            Assert.Equal((text, pages), (text, Pages(game)));
        }
        FormManager.GetInstance().Pop();
        game.Program.Frames(3);
        Touch(game, "フレンドを探す");
        Touch(game, "4,001");
        Assert.Contains("4001", Uri.UnescapeDataString(Assert.Single(game.Links)));
        Assert.Equal("2 3", Pages(game));
    }

    [Theory]
    [InlineData(5, "U4 U3 D4 D5 D0 R0", "friend friend friend friend applicant")]
    [InlineData(7, "R0 D1 D5 U1 L1 D2 D3 D4 R1", "applicant friend friend friend friend friend search")]
    public void TheListHasAsManyPlacesAsFriendsAreAllowed(int places, string way, string rows)
    {
        using var game = Signed(string.Join(',', Enumerable.Range(1, places == 5 ? 4 : 5).Select(i => $"{i}|F{i}|3|5|0")) + ",9|N|1|5|0");
        MyFriend.GetInstance().FRIEND_MAX = places;
        var list = new FriendForm(FriendForm.TYPE_FRIEND_LIST);
        Open(game, list);
        if (places == 5) game.Press(KeyCode.UpArrow);    // onto the footer
        foreach (string step in way.Split(' '))
        {
            game.Press(step[0] switch { 'U' => KeyCode.UpArrow, 'D' => KeyCode.DownArrow, 'L' => KeyCode.LeftArrow, _ => KeyCode.RightArrow });
            Assert.Equal(step, $"{step[0]}{list.select_}");
        }
        string Opens(int row)
        {
            (list.page_, list.select_) = (row / 5, row % 5);
            game.Press(KeyCode.Return);
            var page = (FriendForm)game.Top;
            FormManager.GetInstance().Pop();
            game.Program.Frames(3);
            return page.type_ switch { FriendForm.TYPE_APPROVE => "applicant", FriendForm.TYPE_REFUSE => "friend", FriendForm.TYPE_SEARCH => "search", _ => page.ToString() };
        }
        Assert.Equal(rows, string.Join(' ', Enumerable.Range(0, places).Select(Opens)));
    }

    [Fact]
    public void AListThatCannotBeReadCloses()
    {
        using var game = Signed("");
        game.Server.Add("friend_get.php", "", Replies.Refused(5, "No"));
        Open(game, new(FriendForm.TYPE_FRIEND_LIST));
        game.Until(() => Pages(game) == "10");
    }

    [Fact]
    public void ABonusIsTakenOnce()
    {
        using var game = Signed("");
        var friends = MyFriend.GetInstance();
        game.Program.LoadTables();
        friends.friSave_.ints[FriendData.FRISAVEI_MINUTE_DIFF] = 85;
        friends.newFriendList_ = [new("1", "A", 3, 5, 0), new("2", "B", 3, 5, 0)];
        void Offered(string pages)
        {
            friends.UpdatePlayTime();
            friends.UpdatePlayTime();    // not a second one above it
            game.Until(() => Pages(game) == pages);
            game.Program.Frames(60);
        }

        Offered("14");
        game.Press(KeyCode.Return);
        game.Until(() => Pages(game) == "15 15 SubForm SubForm SubForm");
        Assert.Equal("1", ((FriendForm)FormManager.GetInstance().GetForm(2)).friend_!.friendId_);
        while (game.Top is SubForm) game.Press(KeyCode.Return);
        game.Press(KeyCode.Return);    // only ends the animation
        Assert.Equal(2, friends.newFriendList_.Count);
        Confirm(game, "15");
        Assert.Equal("2", Assert.Single(friends.newFriendList_).friendId_);
        game.Program.Frames(120);
        Confirm(game, "");

        Offered("12");
        Confirm(game, "13");
        Assert.Equal((2, 0), (((FriendForm)game.Top).value1_, friends.friSave_.ints[FriendData.FRISAVEI_MINUTE_DIFF]));
        game.Program.Frames(120);
        Confirm(game, "");
        friends.friSave_.ints[FriendData.FRISAVEI_MINUTE_DIFF] = 85;
        Offered("12");
        game.Press(KeyCode.RightArrow);
        Confirm(game, "");
        Offered("");    // refused for this game
    }

    [Theory]
    [InlineData("", "")]
    [InlineData("12", "12")]
    [InlineData("1234", "1,234")]
    [InlineData("123456789", "123,456,789")]
    public void IdsAreGrouped(string id, string shown) => Assert.Equal(shown, FriendForm.Grouped(id));
}
