using Brenquist.Server;
using system.migration;
using system.migration.ui;

namespace Brenquist.Game.Tests.services;

/// <summary>A game moves from one player's folder to another one.</summary>
public sealed class MovingTests : IDisposable
{
    const string Code = "XY98ZW76";

    readonly DirectoryInfo sender = Directory.CreateTempSubdirectory("brenquist"), receiver = Directory.CreateTempSubdirectory("brenquist");
    readonly TestServer server = OnlineGame.Healthy();

    public void Dispose()
    {
        server.Dispose();
        sender.Delete(recursive: true);
        receiver.Delete(recursive: true);
    }

    static MyMigration Moving => MyMigration.GetInstance();
    static string Record(DirectoryInfo folder, int record) => Path.Combine(folder.FullName, "saves", $"k{record:0000}");

    /// <summary>No file can be written there any more; what there is can be read.</summary>
    static void Block(DirectoryInfo folder, int record) => Directory.CreateDirectory(Record(folder, record) + ".part");

    /// <summary>A player's program, with a service that has read his record.</summary>
    OnlineGame Start(DirectoryInfo folder)
    {
        var game = new OnlineGame(folder: folder, server: server);
        game.StartService();
        return game;
    }

    /// <summary>Games in both slots and an automatic one, by the names of their owner.</summary>
    OnlineGame Play(DirectoryInfo folder, string name, int slots = AppData.Slots)
    {
        var game = Start(folder);
        game.Program.LoadTables();
        for (int slot = slots - 1; slot >= 0; slot--)
        {
            game.Data.NewGame(slot, name + slot);
            game.Data.SaveGame();
        }
        game.Data.SaveGame(true);
        return game;
    }

    static string[] Games => [.. Enumerable.Range(1, 4).Select(record => Convert.ToHexString(RecordStore.ReadRecord(AppData.RS_SYSTEM, record)))];

    static void LogIn(OnlineGame game) => game.Work(() => RuvodBase.GetInstance().ConnectLogin(false, false));

    /// <summary>Answers when the menu is there: it may look for a transfer first.</summary>
    static MigrationForm Open(OnlineGame game)
    {
        var page = MigrationForm.CreateMigration();
        FormManager.GetInstance().Push(page);
        game.Until(() => Told(game).Contains("ゲームデータを送る"));
        return page;
    }

    /// <summary>Opens the screen, sends, and comes back with the answer.</summary>
    static void Send(OnlineGame game)
    {
        var page = Open(game);
        game.Press(KeyCode.Return);
        game.Press(KeyCode.Return);
        game.Until(() => game.Top != page);
        game.Program.Frames(3);
    }

    /// <summary>Types the code and waits for the end, good or bad.</summary>
    static void Receive(OnlineGame game, string code = Code)
    {
        game.Machine.Device.Answer = request =>
        {
            game.Program.Asked.Add(request);
            return new(0, code);
        };
        var page = Open(game);
        game.Press(KeyCode.DownArrow);
        game.Press(KeyCode.Return);
        game.Until(() => game.Top != page);
    }

    /// <summary>The program begins anew, and its service with it, which may greet the player with an advert.</summary>
    static void AwaitRestart(OnlineGame game) => game.Until(() =>
    {
        if (game.Top is system.form.LineupForm) game.Press(KeyCode.Return);
        return game.Top is TitleForm && RuvodService.GetInstance().IsStart();
    });

    static string[] Told(OnlineGame game) => [.. game.Machine.Shown.Describe().Select(drawn => drawn.Text ?? "")];

    [Fact]
    public void AGameGoesOnElsewhere()
    {
        string sent;
        using (var old = Play(sender, "S"))
        {
            (Moving.State, Moving.Code) = (RuvodBase.MIGRATION_COMPLETE, "OLD");    // it has moved before
            old.Data.SaveSystem();
            sent = Games[0];
            Send(old);
            Assert.Equal((RuvodBase.MIGRATION_START, Code), (Moving.State, Moving.Code));
        }
        string[] before;
        using (var game = Play(receiver, "R"))
        {
            before = Games;
            server.Add("migration.php", "complete", _ =>
            {
                RuvodService.GetInstance().SaveAll();    // a purchase arrives just now
                return (Reply?)null;
            });
            Receive(game);
            AwaitRestart(game);
            Assert.Contains(game.Program.Asked, panel => panel.Text.StartsWith("データの移行が完了しました。"));
            RuvodBase.GetInstance().SetReserveSave(all: true);
            game.Program.Frames(5);
            Assert.Equal([sent, .. before[1..]], Games);
        }
        using (var game = Start(receiver))
        {
            Assert.Equal((RuvodBase.MIGRATION_NONE, "", 0), (Moving.State, Moving.Code, game.Data.sysSave_.ints[AppData.SYSSAVEI_CURRENT_SAVE]));
            Assert.Equal(("S0", "R1", "R0"), (game.Data.GetSummary(0, false)!.Name, game.Data.GetSummary(1, false)!.Name, game.Data.GetSummary(0, true)!.Name));
            game.Program.LoadTables();
            game.Data.LoadGame(0);
            Assert.Equal("S0", game.Data.save_.strs[AppData.SAVES_NAME]);
        }
        using (var old = Start(sender))
        {
            Assert.Equal((RuvodBase.MIGRATION_START, Code), (Moving.State, Moving.Code));
            var host = new Host();
            FormManager.GetInstance().Push(host);
            old.Program.Frames(2);
            Assert.Contains(Told(old), text => text.Contains(Code));
            old.Program.Frames(250);    // more than ten seconds: it asks
            old.Until(() => Moving.State == RuvodBase.MIGRATION_COMPLETE && old.Top == host);
            old.Program.Frames(2);
            Assert.Contains(Told(old), text => text.Contains("こちらのアプリは削除して下さい"));
        }
    }

    [Theory]
    [InlineData("request", "Closed today", false)]
    [InlineData("no code", "エラーが発生しました", false)]
    [InlineData("damaged game", "エラーが発生しました", false)]
    [InlineData("save", "セーブに失敗しました", true)]
    public void AGameThatCantLeaveStays(string fails, string told, bool left)
    {
        using var game = Play(sender, "S");
        string[] before = Games;
        if (fails == "request") server.Add("migration.php", "start", Replies.Refused(9, "Closed today"));
        if (fails == "no code") server.Add("migration.php", "start", Replies.Ok());
        if (fails == "damaged game") File.WriteAllBytes(Record(sender, 1), new byte[100]);
        if (fails == "save") Block(sender, 0);
        Send(game);
        Assert.Contains(Told(game), text => text.Contains(told));
        Assert.Equal(left, Migration.IsMigrationStarted());
        if (fails != "damaged game") Assert.Equal(before, Games);
    }

    [Theory]
    [InlineData("request", "Closed today")]
    [InlineData("no game", "エラーが発生しました")]
    [InlineData("one record", "エラーが発生しました")]
    [InlineData("damaged settings", "エラーが発生しました")]
    [InlineData("damaged game", "エラーが発生しました")]
    [InlineData("first write", "エラーが発生しました")]
    [InlineData("second write", "エラーが発生しました")]
    public void AGameThatCantArriveReplacesNothing(string fails, string told)
    {
        using var game = Play(receiver, "R");
        LogIn(game);
        byte[] good = new Property([], [1], [], ["S"], []).ToByteArray(), bad = good[..^6];
        server.Add("migration.php", "read", fails switch
        {
            "request" => Replies.Refused(9, "Closed today"),
            "no game" => Replies.Ok(Replies.Blob(good), Replies.Blob()),
            "one record" => Replies.Ok(Replies.Blob(good)),
            "damaged settings" => Replies.Ok(Replies.Blob(bad), Replies.Blob(good)),
            "damaged game" => Replies.Ok(Replies.Blob(good), Replies.Blob(bad)),
            _ => Replies.Ok(Replies.Blob(good), Replies.Blob(good)),
        });
        if (fails == "first write") Block(receiver, 1);
        if (fails == "second write") Block(receiver, 0);
        byte[] system = File.ReadAllBytes(Record(receiver, 0));
        string[] before = Games;
        Receive(game);
        game.Program.Frames(3);
        Assert.Contains(Told(game), text => text.Contains(told));
        Assert.Equal(before, Games);
        Assert.Equal(system, File.ReadAllBytes(Record(receiver, 0)));
        Assert.DoesNotContain(server.Log, request => request.Mode == "complete");
        Assert.Equal("R0", game.Data.save_.strs[AppData.SAVES_NAME]);
    }

    [Fact]
    public void AGameIsHereThoughTheOtherDeviceDoesntKnow()
    {
        using (var old = Play(sender, "S")) Send(old);
        using var game = Play(receiver, "R");
        server.Add("migration.php", "complete", Replies.Refused(9, "Closed today"));
        Receive(game);
        AwaitRestart(game);
        Assert.Equal("S0", game.Data.GetSummary(0, auto: false)!.Name);
    }

    /// <summary>The old device may change its mind, if the server lets it.</summary>
    [Theory]
    [InlineData(false, false, true)]
    [InlineData(true, false, false)]
    [InlineData(true, true, true)]
    public void AGameStaysAfterAll(bool sure, bool refused, bool started)
    {
        using var game = Play(sender, "S");
        Send(game);
        if (refused) server.Add("migration.php", "cancel", Replies.Refused(9, "Closed today"));
        var host = new Host();
        FormManager.GetInstance().Push(host);
        game.Program.Frames(2);
        Canvas.GetInstance().KeyClick(Canvas.KEY_SOFT2);
        game.Until(() => game.Top is SubForm);
        if (sure) game.Press(KeyCode.LeftArrow);    // "no" is chosen at first
        game.Press(KeyCode.Return);
        game.Until(() => !sure || server.Log.Any(request => request.Mode == "cancel"));
        game.Until(() => game.Top is not MigrationForm);
        Assert.Equal(started, Migration.IsMigrationStarted());
        Assert.Equal(refused, game.Top is SubForm);
    }

    /// <summary>The account knows the code, and offers it: by it, by another one, or not at all.</summary>
    [Theory]
    [InlineData(2, true)]
    [InlineData(0, true)]
    [InlineData(1, false)]
    public void AnAccountKnowsTheCode(int button, bool receives)
    {
        using (var old = Play(sender, "S"))
        {
            RuvodAccount.UserObjectId = "obj1";
            Send(old);
        }
        using var game = Play(receiver, "R");
        RuvodAccount.UserObjectId = "obj1";
        LogIn(game);
        List<PanelRequest> asked = [];
        game.Machine.Device.Answer = request =>
        {
            asked.Add(request);
            return new(request.Captions.Length == 3 ? button : 0, Code);
        };
        var page = Open(game);
        game.Press(KeyCode.DownArrow);
        game.Press(KeyCode.Return);
        if (receives) AwaitRestart(game);
        else game.Program.Frames(20);
        Assert.StartsWith("最終更新[20", asked[0].Text);
        Assert.Equal(receives, game.Top != page);
        Assert.Equal(receives ? "" : "obj1", LoginForm.GetUsrObjId());
    }

    sealed class Host() : MyFormBase(0)
    {
        public override bool Update()
        {
            Moving.Update(this);
            return true;
        }

        public override void Draw(Graphics g) => Moving.Draw(g);
    }
}
