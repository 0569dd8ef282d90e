using ruvod.vavoz.system.lineup.ui;
using system.friend.ui;
using system.install;

namespace Brenquist.Game.Tests.services;

public class RuvodServiceTests
{
    static RuvodService Service => RuvodService.GetInstance();

    [Fact]
    public void ItsStateGoesThroughARestart()
    {
        var folder = Directory.CreateTempSubdirectory("brenquist-online");
        using var server = OnlineGame.Healthy();
        byte[] lineup = [0, 2, 3, 4];    // how often two adverts were shown
        using (var game = new OnlineGame(folder: folder, server: server))
        {
            game.StartService();
            Assert.Equal("3001", Service.GetUserId());
            LineupManager.instance_!.Load(lineup);
            MyFriend.GetInstance().SetFriendName("Nora");
            MyInstall.GetInstance().lastReceivedTimeMillis_ = 5;
            Service.Save();
        }
        using (var game = new OnlineGame(folder: folder, server: server))
        {
            game.Data.LoadSystem();
            RuvodService.Begin();
            game.Until(Service.IsStart);
            Assert.Equal("Nora", MyFriend.GetInstance().GetFriendName());
            Assert.Equal(("3001", 2), (Service.GetUserId(), Service.GetStartCount()));
            Assert.Equal(lineup, LineupManager.instance_!.Write());
            Assert.Equal(5, MyInstall.GetInstance().lastReceivedTimeMillis_);
        }
        folder.Delete(recursive: true);
    }

    [Fact]
    public void AWishToSaveIsFulfilledWithTheNextFrame()
    {
        using var game = new OnlineGame();
        game.StartService();
        byte[] before = RecordStore.ReadRecord(AppData.RS_SYSTEM, AppData.RSSYS_SYSSAVE);
        LineupManager.instance_!.Load([0, 1, 9]);
        Service.SetReserveSaveEnable(false);
        Service.SetReserveSave(false);
        game.Program.Frames(2);
        Assert.Equal(before, RecordStore.ReadRecord(AppData.RS_SYSTEM, AppData.RSSYS_SYSSAVE));
        Service.SetReserveSaveEnable(true);
        game.Program.Frames(2);
        Assert.NotEqual(before, RecordStore.ReadRecord(AppData.RS_SYSTEM, AppData.RSSYS_SYSSAVE));
        Assert.Equal(0, Service.reserveSave);
    }

    /// <summary>Who can't open the page of the new version plays on with the old one.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void ANewVersionEndsTheProgramOnlyIfItsPageOpens(bool opens)
    {
        using var game = new OnlineGame();
        game.Machine.Device.Opening = _ => opens;
        game.Server.Add("login.php", "", Server.Replies.Ok($"300\n{DateTimeOffset.UtcNow.ToUnixTimeMilliseconds()}\n3001\n4001\n30\n0\n"));
        game.Data.LoadSystem();
        MyFriend.GetInstance().SetFriendName("Mina");
        RuvodService.Begin();
        game.Until(() => game.Top is SubForm);
        game.Program.Frames(20);    // a new page takes no key at first
        game.Press(KeyCode.Return);
        if (opens) game.Until(() => FormManager.GetInstance().GetFormsNum() == 0);
        else game.Until(Service.IsStart);
    }
}
