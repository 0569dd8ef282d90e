/*
 * Feeds small hand-written lists to the adverts, notices, achievements, rankings and packed
 * messages and checks which rows survive and how missing fields are filled. Tests that need the
 * product list or a server use OnlineProgram and pass network calls through its Work; the others
 * call the classes directly. NotifyManager.instance_ and the tables of Achievement and Leaderboard
 * are static, so each test sets the data it reads.
 */
using System.Text;
using ruvod.vavoz.system.lineup.ui;
using ruvod.vavoz.system.notification.ui;
using ruvod.vavoz.system.social;

namespace Brenquist.Framework.Tests.online;

public class LineupTests
{
    sealed class Notices : NotifyManager
    {
        public int Received { get; private set; }
        protected override void OnReceiveValue() => Received++;
    }

    static byte[] List(params string[] lines) => Compressor.Compress(Encoding.UTF8.GetBytes(string.Join('\n', lines)));

    [Fact]
    public void AdvertsAreListedWithTheirLinksAndWeights()
    {
        using var program = new OnlineProgram();
        program.Work(program.Game.Start);    // brings the list of products, which has number 12
        int own = Config.PID;
        var adverts = new LineupManager();
        // The parts between @ are name, link, picture suffix, kind of link and weights. The
        // weights are pairs of product and value, where 0 stands for every product and a later
        // pair for the own product wins: 0,5 then own,-1 then own,8 gives 8. Rows without a name,
        // of an unknown product, of the own product or with a negative weight are dropped. A
        // suffix that climbs out of the folder costs only the picture.
        Assert.True(adverts.LoadLineupList(List(
            "12\tShop@com.shop@_b@1@0,5",
            $"12\tPage@https://www.example.org/@@0@0,5&{own},-1&{own},8",
            "12\tNowhere@x@/../../secret@0@0,1",
            "12\t@x@@0@0,5", "99\tUnknown@x@@0@0,5", $"{own}\tOurs@x@@0@0,5", "12\tNever@x@@0@0,-3", "70000\tFar@x@@0@0,5")));
        Assert.Equal(["Shop", "Page", "Nowhere"], adverts.GetLineups().Select(entry => entry.GetExplain()));
        Assert.Equal([5, 8, 1], adverts.GetLineups().Select(entry => entry.GetRatio()));
        Assert.Equal(["gm12_b.png", "gm12.png", ""], adverts.GetLineups().Select(entry => entry.GetFileName()));
        Assert.StartsWith("market://details?id=com.shop&", adverts.GetLineups()[0].GetURL());
        Assert.Equal("https://www.example.org/", adverts.GetLineups()[1].GetURL());

        Assert.False(adverts.LoadLineupList(List("12\tbroken", "")));    // the old list stays
        Assert.Equal(3, adverts.GetLineups().Length);
        // A name that leads out of the folder finds nothing.
        Assert.Null(LineupManager.GetPreferences("../records"));
    }

    [Fact]
    public void ShowCountsAreSignedBytes()
    {
        var adverts = new LineupManager();
        // 200 is above 127 and would be -56 in a signed byte; it still has to be written back as
        // 200.
        adverts.Load([0, 2, 200, 7]);
        Assert.Equal([0, 2, 200, 7], adverts.Write());
    }

    [Fact]
    public void NoticesAreKeptUntilTheyAreHandled()
    {
        using var program = new OnlineProgram();
        program.Work(program.Game.Start);
        // The empty line is no notice, so three values remain, and an index past the end gives
        // null.
        Machine.Current.Preferences.Set("_notification_data", "a\n\nb\nc");
        var notices = new Notices();
        Assert.Equal((3, "b", null), (notices.GetValuesNum(), notices.GetValue(1), notices.GetValue(3)));
        // The indexes may come unsorted, twice or out of range. 0 and 2 go, and what is left is
        // stored at once.
        notices.RemoveValues([2, 0, 2, 9]);
        Assert.Equal("b", Machine.Current.Preferences.GetText("_notification_data"));

        program.Work(() => notices.SendPushString(5, "4102", "hi", ""));
        Assert.Equal("@id 5@text hi @level 1 ", program.Server.Log.Last(request => request.File == "notification.php").Text);
        NotifyManager.instance_ = notices;
        int before = program.Asked("notification.php");
        program.Work(() => notices.SendPushString(5, "4102", "hi", ""));    // switched off
        Assert.Equal(before, program.Asked("notification.php"));
    }

    [Fact]
    public void AchievementsAndRankingsAreRowsOfATable()
    {
        using var program = new OnlineProgram(connected: false);
        Achievement.SetData(["1\tfirst", "2\tsecond"]);
        Assert.Equal(("second", "", ""), (Achievement.GetKey(1), Achievement.GetKey(2), Achievement.GetKey(-1)));
        Achievement.Unlock(0, 99, true);
        // -1 marks an achievement that is not reached yet: 99 leaves it so, 150 sets a date.
        Assert.Equal(-1, Achievement.GetData()![0].getDate_);
        Achievement.Unlock(0, 150, true);
        Assert.NotEqual(-1, Achievement.GetData()![0].getDate_);
        // A 0 in the third column hides the key of that row, and a missing column counts as
        // switched on. The fourth is the title.
        Leaderboard.SetData(["1\ta\t0", "2\tb", "3\tc\t1\tBest"]);
        Assert.Equal(("", "b", "Best", true), (Leaderboard.GetKey(0), Leaderboard.GetKey(1), Leaderboard.GetData()![2].title_, Leaderboard.StartRankingLoad()));
    }

    [Fact]
    public void PacketsOpenOnlyWhole()
    {
        string packet = IntentUtil.PackSendData([1, 2, 3]);
        Assert.Equal([1, 2, 3], IntentUtil.UnpackReceivedData(packet));
        Assert.Empty(IntentUtil.UnpackReceivedData(IntentUtil.PackSendData([])));
        // Losing its first four characters, or having them replaced, is enough to make a packet
        // invalid. An empty string is invalid too, although an empty payload can be packed and
        // opened.
        foreach (string damaged in (string[])["", "?", packet[4..], "AAAA" + packet[4..]])
            Assert.Throws<IllegalFileException>(() => IntentUtil.UnpackReceivedData(damaged));
    }
}
