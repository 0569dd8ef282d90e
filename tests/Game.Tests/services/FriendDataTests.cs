using Brenquist.Server;
using system.friend.ui;

namespace Brenquist.Game.Tests.services;

public class FriendDataTests
{
    static (int Diff, int Total) Minutes(FriendData data) => (data.friSave_.ints[FriendData.FRISAVEI_MINUTE_DIFF], data.friSave_.ints[FriendData.FRISAVEI_MINUTE_TOTAL]);
    static string Names(IEnumerable<Friend> friends) => string.Join(' ', friends.Select(friend => friend.friendId_));

    [Fact]
    public void WhatTheFriendsHavePlayedIsCountedOnce()
    {
        using var game = new OnlineGame();
        var service = new OnlineService();
        var friends = MyFriend.GetInstance();
        void Refresh(string reply)
        {
            game.Server.Add("friend_get.php", "", Replies.Ok(reply));
            game.Work(friends.RefreshFriendList);
        }

        Refresh("1|A|3|50|0");    // nobody is asked before there is a name
        Assert.DoesNotContain(game.Server.Log, request => request.File == "friend_get.php");
        friends.SetFriendName("Me");

        Refresh("1|A|3|50|0,2|B%20b|3|10|0,3|C|1|99|0,4|D|2|5|0");
        Assert.Equal(("1 2", "3", "1 2"), (Names(friends.friendList_), Names(friends.applyList_), Names(friends.newFriendList_)));
        Assert.Equal(("B b\b", (60, 60), true), (friends.friendList_[1].name_, Minutes(friends), friends.friendDataUpdated_));
        int saved = service.Saved;
        Refresh("1|A|3|50|0,2|B|3|10|0");
        Assert.Equal(((60, 60), false, saved + 1), (Minutes(friends), friends.friendDataUpdated_, service.Saved));
        Refresh("1|A|3|45|0");    // fewer than before, and one gone
        Refresh("1|A|3|47|0,2|B|3|15|0");
        Assert.Equal(((67, 67), "1 2"), (Minutes(friends), Names(friends.newFriendList_)));

        game.Server.Add("friend_get.php", "", Replies.Refused(5, "No"));
        Assert.ThrowsAny<Exception>(() => game.Work(friends.RefreshFriendList));
        Assert.Equal((0, (67, 67)), (friends.friendList_.Count, Minutes(friends)));
    }

    [Fact]
    public void RequestsSayWhoIsMeant()
    {
        using var game = new OnlineGame();
        _ = new OnlineService();
        var friends = MyFriend.GetInstance();
        game.Server.Add("friend_random.php", "", Replies.Ok("9"));
        Assert.Throws<InvalidOperationException>(() => game.Work(() => friends.CgiApplyFriend("7")));
        Assert.False(game.Work(friends.UpdateRandomFriend));
        Assert.DoesNotContain(game.Server.Log, request => request.File.StartsWith("friend_", StringComparison.Ordinal));

        string Asked(Action request)
        {
            game.Work(request);
            var last = game.Server.Log.Last(sent => sent.File.Contains("friend"));
            return $"{last.File} {string.Join(' ', ((string[])["name", "m", "friendid", "max"]).Where(last.Query.ContainsKey).Select(key => $"{key}={last.Query[key]}"))}";
        }
        Assert.Equal("regist_friend.php name=A&ü m=12", Asked(() => friends.CgiRegistFriend("A&ü\b", 12)));
        Assert.Equal("regist_friend.php name=B", Asked(() => friends.CgiRegistFriend("B", -1)));
        friends.SetFriendName("Me");
        Assert.Equal("friend_apply.php friendid=7 max=5", Asked(() => friends.CgiApplyFriend(" 7 ")));
        Assert.Equal("friend_approve.php friendid=7 max=5", Asked(() => friends.CgiApproveFriend("7")));
        Assert.Equal("friend_refuse.php friendid=7", Asked(() => friends.CgiRefuseFriend("7")));
        Assert.Equal("4104", game.Work(() => friends.CgiSearchFriend("4104"))!.friendId_);
        game.Server.Add("friend_search.php", "", Replies.Ok());
        Assert.Null(game.Work(() => friends.CgiSearchFriend("1")));
        Assert.True(game.Work(friends.UpdateRandomFriend));
        var random = friends.GetRandomFriend()!;
        Assert.Equal(("9", "\b", Friend.STATE_APPLY, 0), (random.friendId_, random.name_, random.state_, random.minute_));
    }

    [Fact]
    public void AllOfItGoesThroughARestart()
    {
        using var program = new GameProgram();
        var friends = MyFriend.GetInstance();
        friends.SetFriendName("Me");
        friends.friendHistory_ = [new("1", 50, 3), new("2", 7, -1)];
        friends.newFriendList_ = [new("1", "A", 3, 50, 4)];
        friends.friSave_.ints[FriendData.FRISAVEI_MINUTE_TOTAL] = 57;
        byte[] stored = friends.Write();

        var later = new Later();
        later.Load(stored);
        Assert.Equal(("Me", 57), (later.GetFriendName(), later.friSave_.ints[FriendData.FRISAVEI_MINUTE_PREVIOUS]));
        Assert.Equal(friends.friendHistory_, later.friendHistory_);
        var added = Assert.Single(later.newFriendList_);
        Assert.Equal(("1", "A\b", 3, 50, 4), (added.friendId_, added.name_, added.state_, added.minute_, added.updated_));
        Assert.ThrowsAny<Exception>(() => later.Load(stored[..^6]));
        Assert.Equal("Me", later.GetFriendName());
        later.Load(new Later().friSave_.ToByteArray());    // a record without lists leaves those that are there
        Assert.Equal((2, 1, ""), (later.friendHistory_.Count, later.newFriendList_.Count, later.GetFriendName()));
    }

    sealed class Later : FriendData
    {
        public override void PlayBonus(int value) { }
    }

    [Fact]
    public void TheOwnMinutesAreCounted()
    {
        using var program = new GameProgram();
        var friends = new Later();
        for (int i = 0; i < 121; i++)
        {
            friends.UpdatePlayTime();
            program.Machine.Clock.Sleep(i == 50 ? 9000 : 1100);    // a pause counts as a second
        }
        Assert.Equal(2, friends.friSave_.ints[FriendData.FRISAVEI_MINUTE_MY]);
    }

    [Theory]
    [InlineData(39, 0)]
    [InlineData(85, 2)]
    [InlineData(1000, 20)]
    public void FortyMinutesMakeOneUnit(int minutes, int bonus)
    {
        var friends = new Later();
        friends.friSave_.ints[FriendData.FRISAVEI_MINUTE_DIFF] = minutes;
        Assert.Equal(bonus, friends.GetPlayBonus());
    }

    [Theory]
    [InlineData(null, -1, false)]
    [InlineData("  ", -1, false)]
    [InlineData("百 b", 3, true)]
    [InlineData("abcd", 3, false)]
    public void SomeNamesAreRefused(string? name, int max, bool good) => Assert.Equal(good, FriendData.IsEffectiveRegistName(name, max));
}
