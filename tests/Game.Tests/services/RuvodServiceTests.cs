using Brenquist.Server;
using system.billing;
using system.friend.ui;
using system.install;
using system.lineup;
using system.migration;

namespace Brenquist.Game.Tests.services;

public class RuvodServiceTests
{
    static RuvodService Service => RuvodService.GetInstance();

    /// <summary>Also one that was stored by a first start, whose flags were new.</summary>
    [Fact]
    public void ItsStateGoesThroughARestart()
    {
        var folder = Directory.CreateTempSubdirectory("brenquist-online");
        using var server = OnlineGame.Healthy();
        string stored;
        var store = new TestStore();
        store.Buy("ticket_10_case0_00");
        using (var game = new OnlineGame(folder: folder, server: server))
        {
            var shop = new TestShop(store);
            game.StartService();
            MyMigration.GetInstance().migSave_.strs[0] = "XY98ZW76";
            game.Work(() => shop.UpdateBillingItems(false));
            MyLineup.GetInstance().Load([0, 2, 3, 4]);
            MyInstall.GetInstance().installList_.Add(new(7, 5));
            stored = Blocks();
            Service.Save();
        }
        using (var game = new OnlineGame(folder: folder, server: server))
        {
            _ = new TestShop(store);
            game.StartService(name: null);
            Assert.Equal(("3001", 2, "Mina"), (Service.GetUserId(), Service.GetStartCount(), MyFriend.GetInstance().GetFriendName()));
            Assert.Equal(stored, Blocks());
        }
        folder.Delete(recursive: true);
    }

    static string Blocks() => string.Join('\n', new[]
    {
        MyMigration.GetInstance().Write(), MyBilling.GetInstance().Write(), MyLineup.GetInstance().Write(), MyInstall.GetInstance().Write(),
    }.Select(Convert.ToHexString));

    [Fact]
    public void ADevelopmentBuildTakesTheAdvertsIntoTheProject()
    {
        using var game = new OnlineGame();
        var content = Directory.CreateTempSubdirectory("brenquist-content");
        game.StartService();
        byte[] list = Compressor.Compress("12\tShop@com.shop@_b@1@0,5"u8.ToArray());
        game.Server.Add("lineup.php", "list", Replies.Ok(Replies.Blob(list), Replies.Blob("7")));
        (Config.VAVOZ_EDITOR, ProjectContent.Folder) = (true, content.FullName);
        try
        {
            game.Work(() => MyLineup.GetInstance().Start());
        }
        finally
        {
            (Config.VAVOZ_EDITOR, ProjectContent.Folder) = (false, null);
        }
        Assert.True(MyLineup.GetInstance().CheckShowableLineup());
        Assert.Equal(["gm12_b.png", "list.bin", "update.txt"], Directory.GetFiles(Path.Combine(content.FullName, "art", "lineup")).Select(Path.GetFileName).Order());
        content.Delete(recursive: true);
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

    [Fact]
    public void WhatWasBoughtElsewhereIsDeliveredOnTheNextScreen()
    {
        using var game = new OnlineGame();
        var store = new TestStore();
        var shop = new TestShop(store);
        game.StartService();
        game.Program.Frames(3);
        store.Buy("ticket_1_case0");
        game.Work(() => shop.UpdateBillingItems(false));
        game.Program.Frames(3);
        Assert.NotEmpty(store.Owned);    // the same screen: not yet
        FormManager.GetInstance().ChangeCurrentForm(new MyFormBase(AppData.FORMID_TEST + 1));
        game.Until(() => store.Owned.Count == 0);
        game.Until(() => game.Top is not ConnectForm);
    }

    /// <summary>As when the player changes the language twice while the first start still asks for his name.</summary>
    [Fact]
    public void ASecondStartWaitsForTheFirst()
    {
        using var game = new OnlineGame();
        game.Data.LoadSystem();
        for (int i = 0; i < 2; i++) RuvodService.Begin();
        game.Until(() => game.Top is FriendForm);
        for (int i = 0; i < 50; i++)
        {
            game.Program.Frames(1);
            Thread.Sleep(2);
        }
        Assert.Single(game.Server.Log, request => request.File == "login.php");
        Assert.False(Service.IsStart());
    }

    /// <summary>As when the player changes the language while he is still being logged in.</summary>
    [Fact]
    public void ItAsksNothingWhileEverythingIsLoadedAnew()
    {
        using var game = new OnlineGame();
        game.Data.LoadSystem();
        FormManager.GetInstance().ChangeCurrentForm(game.Data.frmBoot_);
        RuvodService.Begin();
        for (int i = 0; i < 150; i++)
        {
            game.Machine.Ui.Drain();    // the loading hasn't even begun
            Thread.Sleep(2);
        }
        Assert.Same(game.Data.frmBoot_, game.Top);
        game.Until(() => game.Top is FriendForm);
        Assert.Same(game.Data.frmTitle_, FormManager.GetInstance().GetForm(0));
    }

    /// <summary>Who can't open the page of the new version plays on with the old one. Nobody loses what he has built since the last week ended.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void ANewVersionEndsTheProgramOnlyIfItsPageOpens(bool opens)
    {
        using var game = new OnlineGame();
        string page = "";
        game.Machine.Device.Opening = link =>
        {
            page = link;
            return opens;
        };
        game.Server.Add("login.php", "", Replies.Ok($"300\n{DateTimeOffset.UtcNow.ToUnixTimeMilliseconds()}\n3001\n4001\n30\n0\n"));
        game.Data.LoadSystem();
        game.Program.LoadTables();
        game.Data.NewGame(0, "Lumo");
        Array.Fill(game.Data.eventNum_, 1);    // nobody has anything to say
        FormManager.GetInstance().ChangeCurrentForm(game.Data.frmTest_);
        game.Program.Frames(3);
        MyFriend.GetInstance().SetFriendName("Mina");
        RuvodService.Begin();
        game.Until(() => game.Top is SubForm);
        game.Program.Frames(20);    // a new page takes no key at first
        game.Press(KeyCode.Return);
        if (opens) game.Until(() => FormManager.GetInstance().GetFormsNum() == 0);
        else game.Until(Service.IsStart);
        Assert.StartsWith(Config.GetStorePage("brenquist"), page);
        Assert.Equal(opens, game.Data.HasGame(0, auto: true));
    }

    [Fact]
    public void TheBonusForNewFriendsIsOfferedAtTheStoreOnly()
    {
        using var game = new OnlineGame();
        game.StartService();
        game.Program.LoadTables();
        game.Program.Frames(3);
        Assert.NotEmpty(MyFriend.GetInstance().newFriendList_);
        Assert.False(game.Top is FriendForm);
        game.Data.NewGame(0, "Lumo");
        FormManager.GetInstance().ChangeCurrentForm(game.Data.frmTest_);
        game.Until(() => game.Top is FriendForm { type_: FriendForm.TYPE_NEW_FRIEND_BONUS1 });
    }
}
