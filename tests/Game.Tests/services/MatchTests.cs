using Brenquist.Server;
using system.billing;

namespace Brenquist.Game.Tests.services;

public class MatchTests
{
    static byte[] AutomaticSave => RecordStore.ReadRecord(AppData.RS_SYSTEM, AppData.RSSYS_AUTO1);

    /// <summary>Another's store, as its owner has saved it; then the player's own is in its place.</summary>
    static byte[] Foreign(AppData data)
    {
        data.NewGame(0, "theirs");
        data.SaveGame(true);
        byte[] game = AutomaticSave;
        data.NewGame(0, "mine");
        data.SaveGame(true);
        return game;
    }

    static void TakeFirst(OnlineGame game)
    {
        var page = new MatchForm(MatchForm.TYPE_MATCHING);
        FormManager.GetInstance().Push(page);
        game.Program.Frames(20);    // a new page takes no key at first
        game.Press(KeyCode.UpArrow);    // "new list"
        game.Press(KeyCode.Return);
        game.Until(() => page.GetRightSoftLabel() != "");    // there is no way back while it asks
        game.Press(KeyCode.DownArrow);
        game.Press(KeyCode.Return);
        game.Until(() => game.Top != page);
    }

    [Fact]
    public void AnothersStoreIsPlayedOn()
    {
        using var game = new OnlineGame();
        game.Program.LoadTables();
        game.StartService();
        Stores.Fill(game.Server, [], Foreign(game.Data));
        TakeFirst(game);
        Assert.Same(game.Data.frmTest_, FormManager.GetInstance().GetForm(0));
        Assert.Equal("theirs", game.Data.save_.strs[AppData.SAVES_NAME]);
        Assert.Equal("theirs", game.Data.sysSave_.strs[AppData.SYSSAVES_AUTO1_NAME]);
    }

    /// <summary>Purchases and bonuses save by themselves, also after a restart; the player's own save waits until he saves by hand.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AVisitedStoreLeavesTheSaveByHandAlone(bool restarted)
    {
        using var game = new OnlineGame();
        game.Program.LoadTables();
        game.StartService();
        byte[] theirs = Foreign(game.Data);
        game.Data.SaveGame();
        game.Data.TakeOver(theirs);
        if (restarted)
        {
            game.Data.NewGame(1, "other");
            game.Data.LoadGame(0, true);
        }
        RuvodService.GetInstance().SaveAll();
        Assert.Equal(("mine", "theirs"), Names());

        game.Data.SaveGame();
        game.Data.save_.strs[AppData.SAVES_NAME] = "ours";
        RuvodService.GetInstance().SaveAll();
        Assert.Equal(("ours", "ours"), Names());

        (string, string) Names() => (Name(AppData.RSSYS_SAVE1), Name(AppData.RSSYS_AUTO1));
    }

    [Fact]
    public void PurchasesStayWithWhoMadeThem()
    {
        using var game = new OnlineGame();
        game.Program.LoadTables();
        game.StartService();
        var shop = MyBilling.GetInstance();
        string Waiting() => string.Join(' ', shop.GetApplyTaskList(true).Select(task => task.provisionValueI_));
        game.Data.NewGame(0, "theirs");
        shop.AddApplyTask(new("ticket_3,Gift"), true);
        game.Data.SaveGame(true);
        byte[] theirs = AutomaticSave;
        game.Data.NewGame(0, "mine");
        shop.AddApplyTask(new("ticket_5,Gift"), true);
        game.Data.TakeOver(theirs);
        Assert.Equal(("theirs", "5"), (game.Data.save_.strs[AppData.SAVES_NAME], Waiting()));
        game.Data.LoadGame(0, true);
        Assert.Equal("5", Waiting());
    }

    static string Name(int record)
    {
        var game = new Property();
        game.Load(RecordStore.ReadRecord(AppData.RS_SYSTEM, record));
        return game.strs[AppData.SAVES_NAME];
    }

    public enum Damage { Nothing, Cut, Changed, PartMissing }

    [Theory]
    [InlineData(Damage.Nothing, true)]
    [InlineData(Damage.Cut, true)]
    [InlineData(Damage.Changed, false)]
    [InlineData(Damage.PartMissing, true)]
    [InlineData(Damage.PartMissing, false)]
    public void ADamagedStoreCostsNothing(Damage damage, bool playing)
    {
        using var game = new OnlineGame();
        game.Program.LoadTables();
        game.StartService();
        byte[] theirs = Foreign(game.Data), before = AutomaticSave;
        if (!playing) game.Data.save_ = null!;
        Stores.Fill(game.Server, [], Spoil(theirs, damage));
        TakeFirst(game);
        game.Program.Frames(3);
        Assert.Contains("失敗", string.Join(' ', game.Machine.Shown.Describe().Select(drawn => drawn.Text)));
        Assert.Equal(before, AutomaticSave);
        Assert.Equal(playing ? "mine" : null, game.Data.save_?.strs[AppData.SAVES_NAME]);
        Assert.Equal("mine", game.Data.sysSave_.strs[AppData.SYSSAVES_AUTO1_NAME]);
    }

    static byte[]? Spoil(byte[] game, Damage damage)
    {
        switch (damage)
        {
            case Damage.Cut: return game[..(game.Length / 2)];
            case Damage.Changed: return [.. game.Take(8).Select(part => (byte)~part), .. game[8..]];
            case Damage.PartMissing:
                var record = new Property();
                record.Load(game);
                record.bins[AppData.SAVEB_PLAYERDATA] = record.bins[AppData.SAVEB_PLAYERDATA][..50];
                return record.ToByteArray();
            default: return null;
        }
    }
}
