using Brenquist.Game.Tests.services;
using Brenquist.Server;
using system.billing;

namespace Brenquist.Game.Tests.store;

public class PaymentTests
{
    const string Coins = "payment_100_case0";

    /// <summary>Receipts are booked at the payment server before anything is delivered.</summary>
    [Theory]
    [InlineData(1, true, 1)]
    [InlineData(3, false, 0)]
    public void PaymentsAreBookedFirst(int answer, bool accepted, int receipts)
    {
        using var game = new OnlineGame();
        var service = new OnlineService();
        var store = new TestStore { Prices = { [Coins] = "¥100" } };
        var shop = new TestShop(store);
        shop.Init([["1", "0000", Coins, "Coins", "", "0", ""]]);
        game.Server.Add("virtual_currency.php", "", Replies.Ok(answer));
        service.userId_ = "";
        store.Buy(Coins);
        game.Work(() => shop.UpdateBillingItems(false));
        game.Work(() => shop.UpdateBillingItems(false));
        Assert.True(shop.HasIncompletePayments());    // without a player there is nobody to book it for
        Assert.DoesNotContain(game.Server.Log, request => request.File == "virtual_currency.php");
        Assert.Equal(BillingItem.STATE_SALE, shop.GetItem(1)!.state_);

        service.userId_ = "3001";
        game.Work(() => shop.UpdateBillingItems(false));
        var sent = game.Server.Log.Last(request => request.File == "virtual_currency.php");
        Assert.StartsWith($"2,ORDER-1,{Coins},", sent.Text);
        Assert.Contains(",100,1,", sent.Text);
        Assert.False(shop.HasIncompletePayments());
        Assert.Equal((receipts, accepted), (shop.GetReceipts().Count, shop.IsCompletePayment(new() { mOrderId = "ORDER-1" })));
        Assert.Equal(accepted, shop.GetItem(1)!.state_ == BillingItem.STATE_PURCHASED);
        byte[] stored = shop.Write();
        shop.Load(stored);
        Assert.Equal(stored, shop.Write());
        Assert.Equal(receipts, shop.GetReceipts().Count);
    }

    [Theory]
    [InlineData("payment_100", true)]
    [InlineData("gold_payment", true)]
    [InlineData("repayment_100", false)]
    public void APaymentIsAWholePartOfTheId(string product, bool payment)
    {
        using var program = new GameProgram();
        MyBilling.GetInstance().Init();
        Assert.Equal(payment, StoreBase.IsPaymentProduct(product));
    }

    [Fact]
    public void AReceiptIsCheckedOnceAndUsedUpOnce()
    {
        using var game = new OnlineGame();
        _ = new OnlineService();
        var receipt = new Receipt("p", """{"orderId":"O","productId":"p","purchaseTime":5000,"purchaseState":0,"token":"T"}""", Receipt.TYPE_CONSUMABLE);
        int Asked() => game.Server.Log.Count(request => request.File == "virtual_currency.php");
        for (int i = 0; i < 2; i++) Assert.Equal("valid receipt", game.Work(() => receipt.VerificationReceipt(false)));
        Assert.Equal(1, Asked());
        var copy = new Receipt("q", receipt.GetReceipt(), Receipt.TYPE_NON_CONSUMABLE);
        Assert.NotEqual(receipt, copy);
        copy.Copy(receipt);
        Assert.Equal(receipt, copy);
        copy.Consume();
        Assert.Equal((true, false, "p", 5000L), (copy.IsConsume(), receipt.IsConsume(), copy.GetProductID(), receipt.purchaseTime_));
    }

    [Fact]
    public void OtherStoresReceiptsCanBeRead()
    {
        using var program = new GameProgram();
        const string json = """{"in_app":[{"transaction_id":"1","name":"a"},{"transaction_id":"2","name":"b"}],"startTimeMillis":"5","expiryTimeMillis":"9"}""";
        Assert.Equal(("b", null, null), (StoreBase.GetVavozJson(json, "2", "name"), StoreBase.GetVavozJson(json, "3", "name"), StoreBase.GetVavozJson("{}", "1", "name")));
        Assert.Equal((5L, 9L), StoreBase.GetSubscriptionTime(json, "p"));
        Assert.Null(StoreBase.GetSubscriptionTime("{}", "p"));
        Assert.Matches("^2024年1月[56]日[0-9]+時[0-9]+分7秒$", StoreBase.GetRealTimeStr(1_704_442_987_000));
    }
}
