using Brenquist.Server;
using system.install;
using system.install.ui;

namespace Brenquist.Game.Tests.services;

public class InstallBonusTests
{
    const long Noon = 1_750_000_000_000 / 86_400_000 * 86_400_000 + 43_200_000;

    /// <summary>Counts how often it is asked to save, and may refuse.</summary>
    sealed class Service : RuvodBase
    {
        public Service() => instance_ = this;
        public int Saved { get; private set; }
        public bool Full { get; set; }
        public override void Save() { }
        public override void SaveAll() => Saved += Full ? throw new IOException("full") : 1;
    }

    static byte[] Bonus(int value, long time, int state, int installed) => Packed.Write(os =>
    {
        foreach (int number in (int[])[5, value]) StreamUtil.WriteInt(os, number);
        StreamUtil.WriteLong(os, time);
        foreach (int number in (int[])[state, installed, 1, 77, 1]) StreamUtil.WriteInt(os, number);
    });

    static string Reply(byte[] bonus) => "0|ok|" + Base64.Encode(bonus);

    static void Open(OnlineGame game)
    {
        FormManager.GetInstance().Push(new InstallForm());
        game.Program.Frames(2);
        game.Until(() => game.Top is not InstallForm);
        game.Program.Frames(2);
    }

    [Fact]
    public void ABonusComesOnceADayAlsoAfterARestart()
    {
        using var game = new OnlineGame();
        var service = new Service();
        RuvodAccount.UserObjectId = "obj1";
        long today = ClockTime.GetTime();
        game.Server.Add("getBonus.php", "", _ => new Reply(Replies.Ok(Reply(Bonus(1500, today, 0, game.Server.Log.Count)))));
        Open(game);
        Assert.Contains("/installList.php?code=CODE7&tmzone=", Assert.Single(game.Links));
        Assert.Contains(game.Machine.Shown.Describe(), drawn => drawn.Text?.Contains("ボーナスを1500受け取りました!") == true);
        Assert.InRange(service.Saved, 2, int.MaxValue);

        byte[] state = MyInstall.GetInstance().Write();
        MyInstall.GetInstance().Init();
        Assert.True(MyInstall.GetInstance().EnableTodayBonus());
        MyInstall.GetInstance().Load(state);
        var bonuses = MyInstall.GetInstance();
        Assert.Equal((today, 0, false), (bonuses.lastReceivedTimeMillis_, bonuses.state_, bonuses.EnableTodayBonus()));
        Assert.Equal([new(77, 1)], bonuses.gameAppliStateList_);
        Assert.Equal(state, bonuses.Write());

        game.Press(KeyCode.Return);
        Open(game);    // the list opens, but nobody asks for a bonus
        Assert.Equal(2, game.Links.Count);
        Assert.Single(game.Server.Log, request => request.File == "getBonus.php");
    }

    [Theory]
    [InlineData("oneTimePassword.php", "", 0)]    // no code
    [InlineData("getBonus.php", "", 1)]           // no bonus
    [InlineData("getBonus.php", "0|ok", 1)]
    [InlineData("getBonus.php", "x|ok|AAAA", 1)]
    [InlineData("getBonus.php", "0|ok|AAAA", 1)]
    public void WithoutABonusTheScreenCloses(string file, string answer, int pages)
    {
        using var game = new OnlineGame();
        var top = game.Top;
        RuvodAccount.UserObjectId = "obj1";
        game.Server.Add(file, "", Replies.Ok(answer));
        Open(game);
        Assert.Same(top, game.Top);
        Assert.Equal(pages, game.Links.Count);
        Assert.True(MyInstall.GetInstance().EnableTodayBonus());
    }

    [Fact]
    public void WithoutAnAccountTheLoginPageOpens()
    {
        using var game = new OnlineGame();
        Open(game);
        game.Until(() => game.Links.Count > 0);
        Assert.Contains("/login.html?", game.Links[0]);
    }

    [Fact]
    public void BonusesAreWrittenDown()
    {
        using var game = new GameProgram();
        var service = new Service { Full = true };
        var bonuses = new InstallManager();
        void Give(int value, long time, int state, int installed)
        {
            var item = new BonusItem(Bonus(value, time, state, installed));
            bonuses.SetIbBonus(item);
            bonuses.ExecuteApplyBonus(item);
            Assert.Equal(Math.Min(value, 100), item.GetBonusValue());
        }

        InstallManager.BONUS_MAX = 100;
        Give(150, 2000, InstallManager.STATE_RECEIVE, 1);
        Assert.Equal((0, 2), (service.Saved, service.reserveSave));    // it is tried again
        Give(50, 1000, InstallManager.STATE_PROVISION, 2);
        Give(50, 1500, InstallManager.STATE_NONE, 1);
        Assert.Equal([new(1, 1500), new(2, 1000)], bonuses.installList_);
        Assert.Equal((2000, InstallManager.STATE_NONE), (bonuses.lastReceivedTimeMillis_, bonuses.state_));
        Assert.False(bonuses.EnableBonusItemData(new(Bonus(1, 1, 0, 2))));
        Assert.True(bonuses.EnableBonusItemData(new(Bonus(1, 1, 0, 3))));
    }

    /// <summary>Hours before now, by a clock at noon: the next day begins at midnight.</summary>
    [Theory]
    [InlineData(0, true)]
    [InlineData(11, false)]
    [InlineData(13, true)]
    public void TheNextDayBeginsAtMidnight(int hours, bool allowed)
    {
        using var game = new GameProgram();
        ClockTime.SetTime(Noon - JTimeZone.GetDefault().UtcOffset, 0);
        var bonuses = new InstallManager { lastReceivedTimeMillis_ = hours == 0 ? 0 : ClockTime.GetTime() - hours * 3_600_000L };
        Assert.Equal(allowed, bonuses.EnableTodayBonus());
    }

    sealed class Helper(params string?[] answer) : IbHelper
    {
        protected override string?[] Ask(string data, int requestCode) => answer;
    }

    [Theory]
    [InlineData("0", "", false)]
    [InlineData("0", "bonus", true)]
    [InlineData("3", "bonus", true)]
    [InlineData("3", "", null)]
    [InlineData("0", "damaged", null)]
    public void AnotherProgramMayGiveABonus(string response, string sent, bool? given)
    {
        using var game = new OnlineGame();
        var service = new Service();
        var bonuses = MyInstall.GetInstance();
        bonuses.helper_ = new Helper(response, "message", sent switch { "" => null, "bonus" => IntentUtil.PackSendData(Bonus(7, 9, 0, 1)), _ => sent });
        bool? result = game.Work<bool?>(() =>
        {
            try
            {
                return bonuses.LaunchBonusFlow();
            }
            catch (IOException)
            {
                return null;
            }
        });
        Assert.Equal((given, true), (result, service.reserveSaveEnable));
        Assert.Equal(given == true ? 9 : 0, bonuses.lastReceivedTimeMillis_);
    }

    [Fact]
    public void AComputerHasNoBonusProgram()
    {
        using var game = new OnlineGame();
        Assert.Throws<IOException>(() => game.Work(MyInstall.GetInstance().LaunchBonusFlow));
        game.Program.Frames(3);
        Assert.Contains("/guide.html", Assert.Single(game.Links));
    }
}
