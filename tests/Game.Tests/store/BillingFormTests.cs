using Brenquist.Game.Tests.services;
using Brenquist.Server;
using system.billing;

namespace Brenquist.Game.Tests.store;

public class BillingFormTests
{
    static TestShop Shop(TestStore store)
    {
        _ = new OnlineService();
        var shop = new TestShop(store);
        shop.Init();
        return shop;
    }

    static T Open<T>(OnlineGame game, T page) where T : FormBase
    {
        FormManager.GetInstance().Push(page);
        game.Program.Frames(2);
        return page;
    }

    static string Texts(OnlineGame game) => string.Join(' ', game.Machine.Shown.Describe().Select(drawn => drawn.Text).Where(text => text != null));

    /// <summary>Everybody who speaks is heard out.</summary>
    static void Listen(OnlineGame game, Func<bool> done) => game.Until(() =>
    {
        if (game.Top is SubForm) game.Press(KeyCode.Return);
        return done();
    });

    [Fact]
    public void AVisitOfTheShop()
    {
        using var game = new OnlineGame();
        var store = new TestStore();
        var shop = Shop(store);
        store.Buy("ticket_10_case0_00");
        store.Buy("ticket_10_case0_01");
        shop.UpdateBillingItems(false);
        foreach (var item in shop.GetItemListAll()) item.provision_ = true;
        shop.GetItem(10)!.provision_ = false;

        var page = Open(game, new BillingForm(BillingForm.TYPE_SHOP));
        bool waited = false;
        Listen(game, () =>
        {
            waited |= Texts(game).Contains("通信中");
            return game.Top == page && Texts(game).Contains("売り切れ");
        });
        Assert.True(waited, "an answer that comes at once is waited for, too");
        Assert.Contains("¥120", Texts(game));
        game.Press(KeyCode.DownArrow);
        Assert.Equal(1, page.select_);    // two rows: the sold out series has one
        game.Press(KeyCode.Return);
        game.Until(() => game.Top is SubForm);
        Listen(game, () => game.Top == page);

        game.Press(KeyCode.UpArrow);
        game.Press(KeyCode.Return);
        Listen(game, () => game.Top is BillingForm { type_: BillingForm.TYPE_BILLING_ITEM });
        game.Program.Frames(2);
        game.Press(KeyCode.Return);
        game.Until(() => game.Top is BillingForm { type_: BillingForm.TYPE_RECEIVED_MARKET });
        var report = (BillingForm)game.Top;
        Assert.Equal(("ORDER-3", false), (shop.GetPurchaseLog()[^1].orderId_, shop.GetItem(10)!.provision_));
        game.Program.Frames(3);
        game.Press(KeyCode.Return);    // shows the rest
        Assert.Equal((report, false), (game.Top, shop.GetItem(10)!.provision_));
        game.Press(KeyCode.Return);
        Assert.True(shop.GetItem(10)!.provision_);
        game.Until(() => game.Top == page);
        game.Press(KeyCode.RightShift);
        game.Until(() => game.Top is SubForm);
        Listen(game, () => FormManager.GetInstance().GetFormsNum() == 1);
    }

    [Fact]
    public void ProductsFollowTheLanguageThatIsChosenOnTheTitle()
    {
        using var game = new OnlineGame();
        game.StartService();
        Assert.StartsWith("ﾁｹｯﾄ", MyBilling.GetInstance().GetItem(10)!.name_);
        Language.SetLanguagePack(Language.RUVOD_ENGLISH, save: false);
        game.StartService();
        Assert.Equal(("Ticket||Ticket", "Tickets||Tickets"), (MyBilling.GetInstance().GetItem(10)!.name_, MyBilling.GetInstance().GetItem(20)!.name_));
    }

    [Fact]
    public void TheTermsOfAProductCanBeRead()
    {
        using var game = new OnlineGame();
        var shop = Shop(new());
        shop.UpdateBillingItems(false);
        var list = Open(game, new BillingForm(BillingForm.TYPE_SHOP));
        Listen(game, () => game.Top == list && Texts(game).Contains("¥120"));
        game.Press(KeyCode.Return);
        Listen(game, () => game.Top is BillingForm { type_: BillingForm.TYPE_BILLING_ITEM });
        game.Program.Frames(2);
        game.Press(KeyCode.UpArrow);
        game.Press(KeyCode.Return);
        game.Program.Frames(2);
        Assert.Contains("_kiyaku.html", Assert.Single(game.Links));
        Assert.True(game.Top is BillingForm { type_: BillingForm.TYPE_BILLING_ITEM });
    }

    [Theory]
    [InlineData(0, false)]
    [InlineData(1, true)]
    public void TheChoiceOfShopsClosesWithEitherAnswer(int row, bool opens)
    {
        using var game = new OnlineGame();
        Shop(new());
        var choice = Open(game, new BillingForm(BillingForm.TYPE_SHOP_CHOICE) { select_ = row });
        game.Press(KeyCode.Return);
        game.Program.Frames(2);
        Assert.Equal((-1, opens), (FormManager.GetInstance().GetFormIndex(choice), FormManager.GetInstance().GetFormsNum() > 1));
    }

    [Fact]
    public void WithoutAStoreItClosesAgain()
    {
        using var game = new OnlineGame();
        _ = new OnlineService();
        MyBilling.GetInstance().Init();
        for (int visit = 0; visit < 2; visit++)
        {
            Open(game, new BillingForm(BillingForm.TYPE_SHOP));
            bool told = false;
            Listen(game, () =>
            {
                told |= game.Top is BillingForm { type_: BillingForm.TYPE_HTTP_CONNECT_ERR };
                if (game.Top is BillingForm { type_: BillingForm.TYPE_HTTP_CONNECT_ERR }) game.Press(KeyCode.Return);
                return FormManager.GetInstance().GetFormsNum() == 1;
            });
            Assert.Equal(visit > 0, told);    // at first the shopkeeper says it
        }
    }

    [Theory]
    [InlineData(0, true, 0)]
    [InlineData(1, true, 1)]    // closed
    [InlineData(0, false, 1)]    // what is owned can't be emptied
    public void TheLogOfPurchasesCanBeEmptied(int button, bool history, int left)
    {
        using var game = new OnlineGame();
        var shop = Shop(new());
        shop.AddPurchaseLog("ticket_1_case0", PurchaseRecord.PURCHASE, new() { mOrderId = "ORDER-1" });
        game.Machine.Device.Answer = _ => new(button);
        var view = new PurchaseLogView("");
        view.SetLog(1, "ORDER-1", history);
        view.Show();
        Assert.Equal(left, shop.GetPurchaseLog().Count);
    }

    [Theory]
    [InlineData("ticket", 1, null)]
    [InlineData("hello", 0, null)]
    [InlineData("both", 1, null)]    // one of them can't be read
    [InlineData("other", 0, "Unknown code")]
    public void ACodeBringsAGift(string code, int reports, string? told)
    {
        using var game = new OnlineGame();
        var shop = Shop(new());
        var page = Open(game, new BillingForm(BillingForm.TYPE_SHOP_CHOICE));
        page.TakeGift(code);
        int bottom = FormManager.GetInstance().GetFormsNum();
        game.Program.Frames(1);
        game.Until(() => page.GetRightSoftLabel() != "");
        game.Program.Frames(2);
        Assert.Equal(reports, FormManager.GetInstance().GetFormsNum() - bottom - (told == null ? 0 : 1));
        Assert.Equal(reports, shop.GetApplyTaskList(true).Count);
        if (told != null) Assert.Contains(told, Texts(game));
    }

    [Theory]
    [InlineData(true, "課金情報の復元が完了しました。")]
    [InlineData(false, "Closed today")]
    public void RestoringTellsItsOutcome(bool works, string text)
    {
        using var game = new OnlineGame();
        Shop(new());
        if (!works) game.Server.Add("get_market_purchase.php", "", Replies.Refused(9, text));
        var next = new MyFormBase(AppData.FORMID_RANK);
        Open(game, new RestoreForm(next));
        game.Until(() => game.Top is SubForm);
        game.Program.Frames(2);
        Assert.Contains(text, Texts(game));
        Assert.Equal(1, FormManager.GetInstance().GetFormIndex(next));
    }

    /// <summary>The UI thread never waits for a worker that uses something up, saves and asks servers.</summary>
    [Fact]
    public void TheGameGoesOnWhileSomethingIsDelivered()
    {
        using var game = new OnlineGame();
        var store = new TestStore();
        var shop = Shop(store);
        using var refused = new ManualResetEventSlim();
        game.Server.Add("regist_market_purchase.php", "", _ =>
        {
            refused.Wait(TimeSpan.FromSeconds(10));    // whoever waits for the worker gets no refusal
            return Replies.Ok();
        });
        store.Buy("ticket_1_case0");
        var worker = Task.Run(() =>
        {
            shop.UpdateBillingItems(false);
            shop.UpdateApplyTask(true);
        });
        game.Until(() =>
        {
            if (!shop.UpdateApplyTask(true)) refused.Set();
            return worker.IsCompleted;
        });
        Assert.Null(worker.Exception);
        Assert.True(refused.IsSet);
        Assert.Single(shop.GetApplyTaskList(true));
        Assert.Empty(store.Owned);
    }
}
