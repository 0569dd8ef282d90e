using Brenquist.Game.Tests.services;
using Brenquist.Server;
using system.billing;

namespace Brenquist.Game.Tests.store;

/// <summary>From the purchase to the game that it is delivered into, with a store, a server and all that is stored.</summary>
public sealed class DeliveryTests : IDisposable
{
    const string BetweenFiles = "between two files";

    readonly DirectoryInfo first = Directory.CreateTempSubdirectory("brenquist-shop"), second = Directory.CreateTempSubdirectory("brenquist-shop");
    readonly TestServer server = OnlineGame.Healthy();

    public void Dispose()
    {
        server.Dispose();
        first.Delete(recursive: true);
        second.Delete(recursive: true);
    }

    /// <summary>A shop that tells when it uses something up and when it delivers. Delivered tickets are counted in the game.</summary>
    sealed class Shop(TestStore store) : TestShop(store)
    {
        public Action<string> At = _ => { };

        /// <summary>Stands for the game's own tickets: it is stored with the game, and only there.</summary>
        public static ref int Tickets => ref AppData.GetInstance().save_.ints[AppData.SAVEI_RIDE_TALK_CHARA];

        protected override Purchase? LaunchPurchaseFlow(string productId)
        {
            var purchase = base.LaunchPurchaseFlow(productId);
            At("bought");
            return purchase;
        }

        protected override bool ConsumeItem(Purchase purchase)
        {
            At("before use");
            bool used = base.ConsumeItem(purchase);
            At("after use");
            return used;
        }

        public override void Provisioning(ApplyTask task)
        {
            At("before delivery");
            Tickets += task.provisionValueI_;
            base.Provisioning(task);
            At("after delivery");
        }
    }

    /// <summary>The server's side of the log: what it was told last of each order. It offers those that were never used up.</summary>
    sealed class Log
    {
        readonly Dictionary<string, string[]> orders = [];

        public Log(TestServer server)
        {
            server.Add("regist_market_purchase.php", "", request =>
            {
                lock (orders)
                    foreach (string line in request.Text.Split('\t')) orders[line.Split(',')[1]] = line.Split(',');
                return Replies.Ok();
            });
            server.Add("get_market_purchase.php", "", _ =>
            {
                lock (orders) return Replies.Ok(string.Join('\n', orders.Values.Where(order => order[2] == "0").Select(order => $"{order[0]},{order[1]}")));
            });
        }

        public void Forget()
        {
            lock (orders) orders.Clear();
        }

        /// <summary>Each order's state, and whether all its times are known.</summary>
        public string Known
        {
            get { lock (orders) return string.Join(' ', orders.Values.Select(order => $"{order[1]}:{order[2]}:{order[3..].All(time => time != "-1")}")); }
        }
    }

    static Shop Start(OnlineGame game, TestStore store, bool saved)
    {
        var shop = new Shop(store);
        game.Program.LoadTables();
        game.Data.LoadSystem();
        FormManager.GetInstance().ChangeCurrentForm(new MyFormBase(AppData.FORMID_TITLE));
        game.Program.Frames(2);
        system.friend.ui.MyFriend.GetInstance().SetFriendName("Me");    // or the service would ask for it
        RuvodService.Begin();
        game.Until(RuvodService.GetInstance().IsStart);
        if (saved) game.Data.LoadGame(0);
        else
        {
            game.Data.NewGame(0, "store");
            Shop.Tickets = 0;
            RuvodService.GetInstance().SaveAll();
        }
        FormManager.GetInstance().ChangeCurrentForm(new MyFormBase(AppData.FORMID_TEST));
        game.Program.Frames(2);
        return shop;
    }

    /// <summary>Confirms each report until everything has come.</summary>
    static void Receive(OnlineGame game, Func<bool> done) => game.Until(() =>
    {
        if (game.Top is BillingForm { type_: BillingForm.TYPE_RECEIVED_MARKET } report)
        {
            report.frame_ = 50;
            game.Press(KeyCode.Return);
        }
        return done();
    });

    /// <param name="system">With the system record, which is written after the games.</param>
    static void Copy(DirectoryInfo from, DirectoryInfo to, bool system = true)
    {
        string systemRecord = $"{AppData.RS_SYSTEM}{AppData.RSSYS_SYSSAVE:D3}";
        foreach (var file in from.EnumerateFiles("*", SearchOption.AllDirectories))
        {
            if (file.Extension == SafeFile.Unfinished || file.Name == "lock" || !system && file.Name.EndsWith(systemRecord, StringComparison.Ordinal)) continue;
            string path = Path.Combine(to.FullName, Path.GetRelativePath(from.FullName, file.FullName));
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            file.CopyTo(path, overwrite: true);
        }
    }

    /// <summary>
    /// The program is ended when a ticket is bought, before and after it is used up, before and after its delivery: the next
    /// one finds the files, the store and the server as they were at that moment.
    /// </summary>
    [Theory]
    [InlineData("bought", true)]
    [InlineData("before use", true)]
    [InlineData("before use", true, false)]
    [InlineData("after use", true)]
    [InlineData("after use", false)]
    [InlineData(BetweenFiles, true)]
    [InlineData("before delivery", true)]
    [InlineData("after delivery", true)]
    [InlineData("after delivery", false)]
    public void ExactlyOnce(string moment, bool registered, bool open = true)
    {
        var log = new Log(server);
        var store = BuyUntil(moment, log, registered);
        store.Open = open;
        using (var game = new OnlineGame(folder: second, server: server))
        {
            var shop = Start(game, store, saved: true);
            if (!open) OpenLate(game, shop, store);
            Receive(game, () => Shop.Tickets == 1);
            game.Program.Frames(3);
            Refresh(game, shop);    // nothing of it is left to come
            FormManager.GetInstance().ChangeCurrentForm(new MyFormBase(AppData.FORMID_GAME));
            game.Program.Frames(5);
            game.Until(() => game.Top is not ConnectForm);
            game.Work(() => RuvodBase.Connect("time.php"));    // each request takes the log along
            Assert.Equal((1, 0), (Shop.Tickets, shop.GetApplyTaskList(true).Count));
            Assert.Equal("ORDER-1:1:True", log.Known);
            Assert.Empty(store.Owned);
        }
        using (var game = new OnlineGame(folder: second, server: server))
        {
            Start(game, store, saved: true);    // it was saved with the game
            game.Program.Frames(10);
            Assert.Equal(1, Shop.Tickets);
        }
    }

    /// <summary>Buys a ticket, and leaves in the second folder what there was at that moment.</summary>
    /// <param name="registered">Else the server never heard of any of it.</param>
    /// <returns>The store of that moment.</returns>
    TestStore BuyUntil(string moment, Log log, bool registered)
    {
        var store = new TestStore();
        TestStore? then = null;
        using var game = new OnlineGame(folder: first, server: server);
        var shop = Start(game, store, saved: false);
        shop.At = now =>
        {
            if (then != null) return;
            bool between = moment == BetweenFiles;
            if (between && now == "after use") Copy(first, second);
            if (now != (between ? "before delivery" : moment)) return;
            Copy(first, second, system: !between);
            then = store.Copy();
            if (!registered) log.Forget();
        };
        Assert.True(game.Work(() => shop.LaunchPurchaseFlow(shop.GetItem(10)!)));
        Receive(game, () => then != null);
        return then!;
    }

    /// <summary>While the store is closed, nobody knows whether the ticket was used up: nothing is delivered.</summary>
    static void OpenLate(OnlineGame game, Shop shop, TestStore store)
    {
        game.Program.Frames(20);
        game.Until(() => game.Top is not ConnectForm);
        Assert.Equal((0, 0), (Shop.Tickets, shop.GetApplyTaskList(true).Count));
        store.Open = true;
        Refresh(game, shop);
    }

    static void Refresh(OnlineGame game, Shop shop)
    {
        game.Work(() => shop.UpdateBillingItems(true));
        game.Work(() => shop.UpdateApplyTask(true));
    }
}
