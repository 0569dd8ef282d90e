/*
 * Takes the service through whole sessions: login, saved state, waiting requests, batches,
 * payments, coin reports, saved games and offline mode. A test builds an OnlineProgram, exchanges
 * single replies with Server.Add, where a later reply for a file replaces the earlier one, and
 * runs calls through program.Work so that they are off the screen's thread. It then judges by the
 * server's log and the getters of the service. A restart is played by handing the State of one
 * program to the next.
 */
using System.Text;
using Brenquist.Server;

namespace Brenquist.Framework.Tests.online;

public class ServiceTests
{
    /// <summary>
    /// Letters and digits are escaped as well, and a blank becomes +. The key may bring its own
    /// &amp; or =, which is not doubled, and an empty value drops the parameter altogether.
    /// </summary>
    [Theory]
    [InlineData("mode", "a b", "&mode=%61+%62")]
    [InlineData("pid=", "7", "&pid=%37")]
    [InlineData("&x", "", "")]
    public void ParametersAreEncoded(string key, string value, string text) => Assert.Equal(text, RuvodBase.MakeQuery(key, value));

    [Fact]
    public void AddressesAreSignedAndReadable()
    {
        using var program = new OnlineProgram();
        // The level belongs to one file name: the login address carries 213 below, while time.php
        // has 222.
        program.Game.SetLogLevel("login", -1, 1, -1);
        string url = program.Game.MakeUrl("login.php?a=1&pkg=own", [1, 2]);
        Assert.StartsWith($"{program.Server.Address}/android/gm{Config.PID}/cgi/login.php?_1=", url);
        Assert.Contains("&_3=", url);
        Assert.Contains("&log=213", url);
        Assert.Contains("&log=222", program.Game.MakeUrl("time.php"));
        // The query travels encoded in _1, and DecodeUrl makes it readable again: first the
        // caller's parameters, then pid and ver.
        string plain = RuvodBase.DecodeUrl(url);
        Assert.Contains($"?a=1&pkg=own&pid={Config.PID}&ver=224&_3=", plain);
        // A path that already has folders is not put under the product's cgi folder a second time.
        Assert.Equal("android/gm7/cgi/x.php", new Uri(program.Game.MakeUrl("android/gm7/cgi/x.php")).AbsolutePath[1..]);
        // A full address keeps its host and path, and the slash in its query must not be taken for
        // part of the path.
        Assert.Equal("https://www.example.org/a/b.php", program.Game.MakeUrl("https://www.example.org/a/b.php?c=/d").Split('?')[0]);
        program.Game.userId_ = "NULLGWDOCOMO";    // a build's stand-in for a player
        Assert.False(Uri.TryCreate(program.Game.MakeUrl("time.php"), UriKind.Absolute, out _));
    }

    [Fact]
    public void ADayWithAServer()
    {
        byte[]? state;
        // The server is made outside both programs so that its log and replies span the restart;
        // hence connected is false for each of them.
        using var server = OnlineProgram.Healthy();
        using (var program = new OnlineProgram(connected: false))
        {
            var game = program.Game;
            Assert.Equal(1, game.Saves);    // the start is counted, then saved at once
            program.Work(game.Start);
            Assert.Equal((3001, 4001, 30, "x"), (game.GetUserIdInt(), game.GetFriendIdInt(), game.GetPackageId(), game.GetArgument(1)));
            Assert.Equal((7, 0, 100, true), (game.GetArgumentInt(0), game.GetArgumentInt(1), game.GetStartProgress(), game.IsStart()));
            // Single also demands that both counters went out together, in one request.
            Assert.Contains("values=first_boot+1,boot+1", server.Log.Single(request => request.File == "counter.php").ToString());
            Assert.Equal("Shop", Assert.Single(game.GetAppList(false, false)).Name);

            server.Add("virtual_currency.php", "", Replies.Refused(2, "Maintenance"));
            // A refused payment returns false but is kept as a waiting request. The pass below is
            // refused again and must leave it there.
            Assert.False(program.Work(() => game.AddPaymentMoney("ticket_1", "ORDER-1", "t", 300, 1, async: false)));
            program.Work(game.ExecuteConnectTask);
            Assert.Equal(1, game.GetAsyncConnectNum());
            // State is what the last Save wrote, so the waiting payment has to be in it without a
            // further call.
            state = game.State;
        }
        using (var program = new OnlineProgram(connected: false, state))
        {
            var game = program.Game;
            server.Add("virtual_currency.php", "", Replies.Ok(1));
            // Read before Start: user and start count come from the saved state, not from a login.
            Assert.Equal((2, "3001"), (game.GetStartCount(), game.GetUserId()));
            program.Work(game.Start);
            program.Work(game.ExecuteConnectTask);
            Assert.Equal(0, game.GetAsyncConnectNum());
            string sent = server.Log.Last(request => request.File == "virtual_currency.php").Text;
            // The payment made before the restart arrives with its old values. The \d+ field is
            // only checked to be a number.
            Assert.Matches(@"^2,ORDER-1,ticket_1,brenquist,300,1,\d+,t,1$", sent);
        }
    }

    [Fact]
    public void TheStateGoesThroughARestart()
    {
        byte[]? state;
        using (var program = new OnlineProgram(connected: false))
        {
            var game = program.Game;
            game.On(1 | 4 | 0x10000);
            // With save false the 200 counters do not each cause a save; the one Save below writes
            // them together.
            for (int i = 0; i < 200; i++) game.AccessCounter(RuvodBase.ACCESSCOUNT_USER, "c" + i, -2, save: false);
            RuvodBase.ConnectAsync("a.php", [1, 2, 3]);
            game.Save();
            state = game.State;
            byte[] block = game.WriteGame();
            // The block from WriteGame contains flag 0x10000, so loading it brings the flag back.
            // The saved state does not restore it: after the restart flag_ is 5, that is 1 and 4
            // alone.
            game.Off(0x10000);
            game.LoadGame(block);
            Assert.True(game.Check(0x10000) && game.Check(4) && !game.Check(2));
        }
        using (var program = new OnlineProgram(connected: false, state))
        {
            Assert.Equal((5, 1, 2), (program.Game.flag_, program.Game.GetAsyncConnectNum(), program.Game.GetStartCount()));
        }
        // A state cut off after 40 bytes is not used in part: the service begins anew with start
        // count 1 and no user, and the damaged bytes are put aside in a file of their own.
        using (var program = new OnlineProgram(connected: false, state![..40]))
        {
            Assert.Equal((0, 1, ""), (program.Game.flag_, program.Game.GetStartCount(), program.Game.GetUserId()));
            Assert.Equal(state![..40], Storage.Read(Storage.MEDIA_DATAFOLDER, false, "service/damaged.bin"));
        }
    }

    [Fact]
    public void WaitingRequestsAreTriedAsLongAsItIsWorthIt()
    {
        using var program = new OnlineProgram();
        program.Work(program.Game.Start);
        foreach (string file in (string[])["once.php", "always.php"]) program.Server.Add(file, "", Replies.Refused(9, "no"));
        // Two tries are allowed here, and -1 in the next line sets no limit.
        RuvodBase.ConnectAsync("once.php", null, count: 2, day: 1);
        RuvodBase.ConnectAsync("always.php", null, count: -1, day: -1);
        program.Work(program.Game.ExecuteConnectTask);    // a pass ends with the first failure
        Assert.Equal((1, 0), (program.Asked("once.php"), program.Asked("always.php")));
        for (int i = 0; i < 5; i++) program.Work(program.Game.ExecuteConnectTask);
        // Of the five passes the first uses up the second try of once.php, which is then dropped,
        // and ends there. The other four reach always.php, which makes 2 and 4 requests and one
        // still waiting.
        Assert.Equal((2, 4, 1), (program.Asked("once.php"), program.Asked("always.php"), program.Game.GetAsyncConnectNum()));
        program.Server.Add("always.php", "", Replies.Ok());
        program.Work(() =>
        {
            // The thread already holds a connection when the pass begins. The pass must neither
            // wait for it nor skip its work, which the empty queue shows.
            using var own = program.Game.ReadyConnection();
            program.Game.ExecuteConnectTask();
        });
        Assert.Equal(0, program.Game.GetAsyncConnectNum());
    }

    [Fact]
    public void AnotherUserBeginsAnewButPaymentsStillArrive()
    {
        using var program = new OnlineProgram();
        program.Work(program.Game.Start);
        program.Server.Add("pay.php", "", Replies.Refused(9, "no"));
        RuvodBase.ConnectAsync("pay.php", [1], count: -1, day: -1);
        program.Work(() => program.Game.Restart("77"));
        Assert.Contains("userid=77", program.Server.Log.Last(request => request.File == "login.php").ToString());
        // The payment was refused throughout, so it is still waiting under the new user.
        Assert.Equal((1, 2), (program.Game.GetAsyncConnectNum(), program.Game.GetStartCount()));
    }

    [Fact]
    public void AShortLoginIsAnError()
    {
        using var program = new OnlineProgram();
        // A complete reply has five lines, with the user in the third. This one ends after two,
        // and nothing of it may remain: no login and no user.
        program.Server.Add("login.php", "", Replies.Ok("224\n5"));
        Assert.Throws<IOException>(() => program.Work(() => program.Game.ConnectLogin(false, false)));
        Assert.Equal((false, ""), (program.Game.IsLogin(), program.Game.GetUserId()));
    }

    /// <summary>A page that asks for something logs in, too, while the start is still at it.</summary>
    [Fact]
    public void ANewPlayerGetsOneAccount()
    {
        using var program = new OnlineProgram();
        int accounts = 0;
        // A request without a user gets a new number, one with a user gets that user back, so
        // accounts counts the players created. The delay keeps the first login open long enough
        // for the other call to run into it.
        program.Server.Add("login.php", "", request =>
            new Reply(Replies.Ok($"224\n5\n{(request.Query.TryGetValue("userid", out string? id) ? id : Interlocked.Increment(ref accounts))}\n4001\n30"), DelayMs: 100));
        program.Work(() => Parallel.Invoke(program.Game.Start, () => RuvodBase.Connect("time.php")));
        Assert.Equal((1, 1), (accounts, program.Game.GetUserIdInt()));
    }

    [Fact]
    public void QuestionsOfTheLastStartAreAskedAtOnce()
    {
        using var program = new OnlineProgram();
        // Login is switched off here so that only the files asked for show up in the counts.
        byte[][]? Ask(string file) => program.Work(() => RuvodBase.Connect(file, null, split: false, autoLogin: false));
        // Nothing is remembered yet, so this start sends no batch; the questions asked until
        // EndConnectBatching are noted for the next one.
        program.Work(() => program.Game.StartConnectBatching("news\\.php"));
        program.Server.Add("news.php", "", Replies.Ok("today"));
        Ask("news.php");
        Ask("time.php");
        RuvodBase.EndConnectBatching();
        program.Work(() => program.Game.StartConnectBatching("news\\.php"));
        Assert.Equal((1, 1), (program.Asked("news.php") - 1, program.Asked("batch.php")));    // once alone, once in the batch
        Assert.Equal("today", Encoding.UTF8.GetString(Ask("news.php")![0]));
        // Still 2, so the answer just read came out of the batch and not from a new request.
        Assert.Equal(2, program.Asked("news.php"));
        Ask("news.php");    // each answer is handed out once
        Assert.Equal(3, program.Asked("news.php"));
        RuvodBase.EndConnectBatching();
    }

    [Fact]
    public void CoinsAreReportedByTheDay()
    {
        using var program = new OnlineProgram();
        program.Work(program.Game.Start);
        const long day = 86_400_000;
        // Each row is a time in milliseconds and an amount, negative when coins were spent. The
        // first two fall on the same day and become one record with 10 earned and 4 spent, stamped
        // 86400 seconds. 2,500,000,000 does not fit an int and is split into two records of
        // 1,000,000,000 and one of 500,000,000.
        program.Work(() => program.Game.SendCoinLog([[day, 10], [day + 5000, -4], [2 * day, 2_500_000_000]], async: false));
        byte[] body = program.Server.Log.Single(request => request.File == "coin.php").Body;
        static byte[] Day(int seconds, int earned, int spent) => Replies.Bytes(seconds, earned, spent);
        Assert.Equal([.. Day(86400, 10, 4), .. Day(172800, 1_000_000_000, 0), .. Day(172800, 1_000_000_000, 0), .. Day(172800, 500_000_000, 0)], body);
        // That day has been reported already, so there is no second request.
        program.Work(() => program.Game.SendCoinLog([[2 * day, 1]], async: false));
        Assert.Equal(1, program.Asked("coin.php"));
    }

    [Fact]
    public void ReceiptsGiftsAndRefusals()
    {
        using var program = new OnlineProgram();
        program.Work(program.Game.Start);
        Assert.Equal("valid receipt", program.Work(() => program.Game.VerificationReceipt("p", "o", "t", false)));
        Assert.Equal(["ticket_1,Gift"], program.Work(() => program.Game.ConnectGift("ticket")));
        Assert.True(program.Work(() => program.Game.AddPaymentMoney("p", "o", "t", 1, 1, false)));
        // The answer 3 leads to an exception and not to false, so a caller can tell an illegal
        // purchase from one that merely has not got through.
        program.Server.Add("virtual_currency.php", "", Replies.Ok(3));
        Assert.Throws<ruvod.vavoz.system.payment.IllegalPurchaseException>(() => program.Work(() => program.Game.AddPaymentMoney("p", "o", "t", 1, 1, false)));
        program.Host.Frames(1);
        Assert.False(program.Game.AddPaymentMoney("p", "o", "t", 1, 1, false));    // on the screen's thread nothing waits for a server
        // The one waiting request is the payment just made; the illegal purchase before it was not
        // queued.
        Assert.Equal(1, program.Game.GetAsyncConnectNum());
    }

    [Fact]
    public void SavedGamesTravelInParts()
    {
        using var program = new OnlineProgram();
        program.Work(program.Game.Start);
        byte[] data = new byte[2_500_000];
        // A fixed seed gives the same bytes in every run.
        new Random(1).NextBytes(data);
        var progress = new Progress();
        program.Work(() => RuvodBase.SpOut(progress, data, "\tMy store\n", "week=3", new IOException("broken")));
        var sent = program.Server.Log.Where(request => request.File.StartsWith("save")).ToArray();
        // The information goes first, then the data in order: 2,500,000 bytes make three parts,
        // numbered from 0.
        Assert.Equal(["info0", "save0", "save1", "save2"], sent.Select(request => request.Query["file"] + request.Query["index"]));
        Assert.Contains("week=3\nerror=IOException: broken", sent[0].Text);
        Assert.Equal(100, progress.Value);

        byte[] there = data;
        // The handler plays three roles by query: a request without load is an upload, one with
        // size asks for the length as text, and the rest want len bytes from pos.
        program.Server.Add(sent[0].File, "", request => !request.Query.ContainsKey("load") ? Replies.Ok()
            : request.Query.ContainsKey("size") ? Replies.Bytes($"{data.Length}") : there[int.Parse(request.Query["pos"])..][..int.Parse(request.Query["len"])]);
        Assert.Equal(data, program.Work(() => RuvodBase.SpIn("code")));
        // The size still says 2,500,000 while only 2,000,000 bytes can be handed out, so a later
        // part fails. SpIn must throw then and not return a shortened game.
        there = data[..2_000_000];
        Assert.ThrowsAny<Exception>(() => program.Work(() => RuvodBase.SpIn("code")));
        // This refusal is an answer, not a failure, and gives an empty result.
        program.Server.Add(sent[0].File, "", "NG\n-200");
        Assert.Empty(program.Work(() => RuvodBase.SpIn("code")));
        // No number, a negative one and one beyond the range of int must each end as an
        // IOException, before a buffer of that size is made.
        foreach (string size in (string[])["x", "-1", "99999999999"])
        {
            program.Server.Add(sent[0].File, "", size);
            Assert.Throws<IOException>(() => program.Work(() => RuvodBase.SpIn("code")));
        }
    }

    [Fact]
    public void OfflineNothingIsSent()
    {
        using var program = new OnlineProgram();
        // A healthy server stands ready all the while, so the empty log below shows that nothing
        // was sent, not that nobody was listening.
        RuvodBase.SetOfflineMode(true);
        program.Work(program.Game.Start);
        Assert.True(program.Game.ConnectUser("delete", null));
        Assert.Null(program.Game.ConnectMigrationRead("x"));
        // Offline there was no login to give a user, so one is set by hand and the upload has
        // somebody to belong to.
        program.Game.userId_ = "7";
        program.Game.SetBackupMethod(() => [1], 0);
        Assert.Throws<IOException>(() => program.Work(program.Game.BackupUpload));
        Assert.Throws<IOException>(() => program.Work(() => program.Game.ConnectLangPackLib("ja", "en")));
        Assert.Equal("", program.Work(() => Http.PostForm($"{program.Server.Address}/x.php", "a", "b")));
        Assert.False(program.Work(() => program.Game.AddPaymentMoney("p", "o", "t", 1, 1, async: false)));
        // Twenty passes offline must not use up the payment's tries. Once online again, a single
        // pass delivers it with one request.
        for (int i = 0; i < 20; i++) program.Work(RuvodBase.ExecuteAsyncConnects);
        Assert.Empty(program.Server.Log);
        RuvodBase.SetOfflineMode(false);
        program.Work(RuvodBase.ExecuteAsyncConnects);
        Assert.Equal((0, 1), (program.Game.GetAsyncConnectNum(), program.Asked("virtual_currency.php")));
    }
}
