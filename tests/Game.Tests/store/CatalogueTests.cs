using system.billing;

namespace Brenquist.Game.Tests.store;

public class CatalogueTests
{
    sealed class Shop : BillingManager
    {
        public Shop() => instance_ = this;
    }

    static BillingItem Item(string productId)
    {
        var item = new BillingItem();
        item.Init(1, 0, productId, "", null, 0, null);
        return item;
    }

    [Theory]
    [InlineData("""{"a":"b c"}""", "a", "b c")]
    [InlineData("""{"a" = 12.5}""", "a", "12.5")]
    [InlineData("""{"a":true}""", "a", "")]
    [InlineData("""{"a":"b\"c"}""", "a", "b\\")]
    [InlineData("""{"a":"b"}""", "b", null)]
    [InlineData(null, "b", null)]
    public void ValuesAreFoundByTheirKeys(string? json, string key, string? value) => Assert.Equal(value, Json.ReadJSon(json, key));

    [Theory]
    [InlineData("""{\"token\":\"T\",\"purchaseTime\":0071,\"productId\":\"p\",\"signature\":\"\"}""", """{"productId":"p","purchaseTime":71,"token":"T"}""")]
    [InlineData("nothing", "{}")]
    public void APurchaseIsAlwaysWrittenAlike(string receipt, string json)
    {
        Assert.Equal(json, Json.AdjustJson(receipt));
        Assert.Equal(json, Json.AdjustJson(json));
    }

    [Fact]
    public void ASubscriptionWithoutAnOrderIsNamedByItsToken()
    {
        const string json = """{"orderId":"","productId":"p","purchaseTime":5,"purchaseState":0,"purchaseToken":"abc.def"}""";
        Assert.Equal("abc", new Purchase(IabHelper.ITEM_TYPE_SUBS, json, null).mOrderId);
        Assert.Equal("", new Purchase(IabHelper.ITEM_TYPE_INAPP, json, null).mOrderId);
        Assert.ThrowsAny<Exception>(() => new Purchase(IabHelper.ITEM_TYPE_INAPP, """{"orderId":"1"}""", null));
    }

    [Theory]
    [InlineData("ticket_1_case0", "ticket", "1", 1, null, -1, false)]
    [InlineData("ticket_10_case0_01", "ticket", "10", 10, "ticket_10_case0", 1, false)]
    [InlineData("light_on_base0", "light", "on", 1, null, -1, true)]
    [InlineData("light_off", "light", "off", 0, null, -1, false)]
    [InlineData("light_many_x", "light", "many", 0, null, -1, false)]
    [InlineData("light_case0", "light", null, 0, null, -1, false)]
    [InlineData("", "", null, 0, null, -1, false)]
    public void AProductsIdSaysWhatIsDelivered(string id, string type, string? text, int value, string? series, int number, bool test)
    {
        var item = Item(id);
        Assert.Equal((type, text, value, series, number, test),
            (item.provisionType_, item.provisionValueS_, item.provisionValueI_, item.seriesName_, item.seriesNumber_, item.testProduct_));
    }

    [Fact]
    public void RowsBecomeItemsAndSeries()
    {
        using var program = new GameProgram();
        string[] Row(string id, string flags, string product, params string[] platforms) => [id, flags, product, "", "", "0", "", .. platforms];
        var shop = new Shop();
        shop.Init([Row("5", "1100", "a_1_case0_02"), Row("6", "0000", "b_1_case0"), Row("7", "01", "a_1_case0_00", "ios"), Row("5", "", "c", "and|ios"), Row("8", "", "a_1_case0_01", "")]);
        Assert.Equal([3, 0, 2 | 4, 0, 0], shop.GetItemListAll().Select(item => item.flag_));
        Assert.Equal(("c", null), (shop.GetItem(5)!.productId_, shop.GetItem(1000)));
        Assert.Equal("7 8 5|6|5", string.Join('|', shop.GetItemGroup().Select(series => string.Join(' ', series.Select(item => item.id_)))));
        Assert.Throws<IndexOutOfRangeException>(() => shop.Init([Row("1000", "", "a")]));
    }

    [Theory]
    [InlineData("ticket_1", "ﾁｹｯﾄ|枚|枚", 1, true)]
    [InlineData("ticket_30,Gift", "Gift", 30, true)]
    [InlineData("ticket_30", "ﾁｹｯﾄ|枚|枚ｾｯﾄ", 30, true)]
    [InlineData("crown_on", "", 1, true)]
    [InlineData("@script", "", 0, true)]
    [InlineData("4\tHello", "", 0, true)]
    [InlineData("", "", 0, false)]
    public void AGiftBorrowsItsNameFromTheCatalogue(string gift, string name, int value, bool enabled)
    {
        using var program = new GameProgram();
        MyBilling.GetInstance().Init();
        var task = new ApplyTask(gift);
        Assert.Equal((name, value, enabled, enabled), (task.name_, task.provisionValueI_, task.Enable(), task.IsGameApply()));
        Assert.Equal(gift.Contains('\t') ? (4, "Hello") : (0, null), (task.talkCharaId_, task.talkText_));
    }

    [Fact]
    public void TasksAreEqualByWhatTheyDeliver()
    {
        BillingItem a = Item("a"), b = Item("b");
        ApplyTask[] tasks = [new(a, ApplyTask.TYPE_PROVISION, true), new(a, ApplyTask.TYPE_CANCEL, true), new(b, ApplyTask.TYPE_PROVISION, true), new("@1"), new("@2"), new()];
        foreach (var one in tasks)
            foreach (var other in tasks) Assert.Equal(one == other, one.Equals(other));
        Assert.True(tasks[0].Equals(new ApplyTask(a, ApplyTask.TYPE_PROVISION, false)));
        Assert.True(tasks[3].Equals(new ApplyTask("@1")));
    }
}
