using Brenquist.Server;
using system.billing;

namespace Brenquist.Game.Tests.store;

public class ShopBlocksTests
{
    static TestShop Shop(TestStore store)
    {
        var shop = new TestShop(store);
        shop.Init();
        return shop;
    }

    [Fact]
    public void ADamagedReceiptHarmsNobodyAndIsKept()
    {
        using var program = new GameProgram();
        var store = new TestStore();
        var shop = Shop(store);
        store.Buy("ticket_1_case0");
        store.Buy("ticket_10_case0_00");
        shop.UpdateBillingItems(false);
        string order = shop.GetReceipts()[0].GetOrderId()!;
        byte[] stored = shop.Write();
        int letter = stored.AsSpan().IndexOf("=="u8) is var end and > 0 ? end - 3 : stored.Length / 2;
        byte[] damaged = [.. stored];
        damaged[letter] = 0xE5;    // no letter of any alphabet

        var later = Shop(store);
        later.Load(damaged);
        Assert.Equal(2, later.GetReceipts().Count);
        Assert.Single(later.GetReceipts(), receipt => receipt.Known == null);
        Assert.Equal(damaged, later.Write());
        Assert.False(later.HasIncompletePayments());
        Assert.Null(later.SearchReceipt("no such"));

        Assert.ThrowsAny<Exception>(() => later.Load(stored[..^9]));
        Assert.Equal(damaged, later.Write());    // what can't be read whole replaces nothing
        later.Load(stored);
        Assert.Equal(order, later.GetReceipts()[0].GetOrderId());
        Assert.Equal(BillingItem.STATE_PURCHASED, later.GetItem(10)!.state_);
    }

    [Theory]
    [InlineData(100, false, 1)]
    [InlineData(101, true, 1)]
    [InlineData(102, false, -1)]
    [InlineData(103, false, -1)]
    public void OlderReceiptsSayWhetherToRestore(int version, bool flag, int request)
    {
        using var program = new GameProgram();
        var shop = Shop(new());
        byte[] receipts = Packed.Write(os =>
        {
            for (int i = 0; i < 3; i++) StreamUtil.WriteShort(os, 0);    // no items, tasks and records
            StreamUtil.WriteInt(os, version);
            StreamUtil.WriteInt(os, 0);
            if (flag) StreamUtil.WriteInt(os, 1);
        });
        shop.Load(receipts);
        Assert.Equal(request, StoreBase.GetRestoreRequest());
    }

    [Fact]
    public void WhatBelongsToAGameGoesAndComesWithIt()
    {
        using var program = new GameProgram();
        var shop = Shop(new());
        ApplyTask gift = new("crown_on"), taken = new(shop.GetItem(20)!, ApplyTask.TYPE_PROVISION, true);
        Assert.True(shop.AddApplyTask(gift, false));
        Assert.False(shop.AddApplyTask(new("crown_on"), false));
        shop.AddApplyTask(taken, false);
        shop.GetItem(21)!.provision_ = true;
        byte[] game = shop.WriteGame(), player = shop.Write();

        var later = Shop(new());
        later.AddApplyTask(new("@other game"), false);
        later.Load(player);
        Assert.Empty(later.GetApplyTaskList(true));
        later.AddApplyTask(new("@other game"), false);
        later.LoadGame(game);
        Assert.Equal(["crown_on", ""], later.GetApplyTaskList(true).Select(task => task.gift_));
        Assert.Equal((true, false), (later.GetItem(21)!.provision_, later.GetItem(20)!.provision_));

        later.GetItem(20)!.state_ = later.GetItem(21)!.state_ = BillingItem.STATE_PURCHASED;
        later.NewGame(take: true);
        Assert.Empty(later.GetApplyTaskList(true));
        Assert.True(later.GetItem(20)!.provision_);
    }

    [Fact]
    public void PricesAreAskedForInPieces()
    {
        using var program = new GameProgram();
        var shop = new Asked();
        string[][] rows = [.. Enumerable.Range(0, 45).Select(i => (string[])[$"{i}", "", $"p{i}", "", "", "0", ""])];
        shop.Init(rows);
        shop.UpdateBillingItems(true);
        Assert.Equal([45, 20, 20, 5], shop.Sizes);
        shop.Sizes.Clear();
        shop.Most = 7;
        shop.UpdateBillingItems(true);
        Assert.Equal([45, 20, 10, 5, 5, 5, 5, 5, 5, 5, 5, 5], shop.Sizes);
        shop.Unknown = "p3";
        Assert.Contains("p3", Assert.Throws<IOException>(() => shop.UpdateBillingItems(true)).Message);
    }

    sealed class Asked : BillingManager
    {
        public Asked() => instance_ = this;
        public readonly List<int> Sizes = [];
        public int Most = 100;
        public string Unknown = "";

        protected override Inventory QueryInventory(bool querySkuDetails, List<string> moreItemSkus, bool checkSubscription)
        {
            Sizes.Add(moreItemSkus.Count);
            if (querySkuDetails && moreItemSkus.Count > Most) throw new IOException("too many");
            var answer = new Inventory();
            foreach (string product in moreItemSkus.Where(product => product != Unknown)) answer.AddSkuDetails(new($$"""{"productId":"{{product}}","type":"inapp"}"""));
            return answer;
        }
    }

    [Fact]
    public void AnOrdersTimesAreWrittenOnce()
    {
        using var program = new GameProgram();
        var record = new PurchaseRecord("ticket", "ORDER-1");
        Assert.Equal("ticket (-1) [][][]\nORDER-1", record.ToString());
        record.ChangeState(PurchaseRecord.PURCHASE, new() { mPurchaseTime = 1_704_442_987_000 });
        Assert.Matches(@"^2024-01-0\d \d\d:\d\d:07$", record.GetTimeStamp(PurchaseRecord.PURCHASE));
        Assert.True(record.send_);
        record.send_ = false;
        record.ChangeState(PurchaseRecord.PURCHASE, new() { mPurchaseTime = 5000 });
        Assert.False(record.send_);
        record.ChangeState(PurchaseRecord.CONSUME, null);
        Assert.True(record.send_);
        Assert.StartsWith("ticket,ORDER-1,1,1704442987,", record.ToLine());
    }
}
