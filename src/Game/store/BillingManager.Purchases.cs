using System.Text;

namespace system.billing;

/// <summary>Buying, and the log of it, which the game's server gets too. Workers only.</summary>
partial class BillingManager
{
    List<PurchaseRecord> purchaseLog_ = [];

    /// <summary>True if the player has bought it. It is delivered at once.</summary>
    public bool LaunchPurchaseFlow(BillingItem item)
    {
        if (itemList_.Exists(other => !other.Check(BillingItem.FLAG_NOTSALE) && IsPaymentProduct(other.productId_))) CheckPaymentMaintenance();
        Purchase? purchase = null;
        WithoutDeferredSaves(() =>
        {
            mv_.AccessCounter(RuvodBase.ACCESSCOUNT_COMMON, "shop");
            item.provision_ = false;
            purchase = LaunchPurchaseFlow(item.productId_);
            if (purchase == null || IsPaymentProduct(item.productId_)) return;    // the next refresh books payments
            item.purchase_ = purchase;
            Purchase(item);
        });
        if (purchase != null) Try(() => UpdateApplyTask(true));
        return purchase != null;
    }

    /// <summary>Books a completed purchase.</summary>
    public void Purchase(BillingItem item)
    {
        item.state_ = BillingItem.STATE_PURCHASED;
        AddPurchaseLog(item.productId_, PurchaseRecord.PURCHASE, item.purchase_);
        Try(ConnectRegistMarketPurchase);
        item.purchaseNow_ = true;
    }

    /// <summary>A copy.</summary>
    public List<PurchaseRecord> GetPurchaseLog()
    {
        lock (books_) return [.. purchaseLog_];
    }

    public void ClearPurchaseLog()
    {
        lock (books_) purchaseLog_.Clear();
    }

    /// <summary>Without an order's id the latest order of the product is meant.</summary>
    public void AddPurchaseLog(string productId, int state, Purchase? purchase)
    {
        string? order = purchase?.mOrderId;
        lock (books_)
        {
            var record = purchaseLog_.FindLast(record => record.productId_ == productId && (order == null || record.orderId_ == order));
            if (record == null)
            {
                if (order == null) return;
                purchaseLog_.Add(record = new(productId, order));
            }
            record.ChangeState(state, purchase);
        }
    }

    /// <summary>Goes behind the addresses of both requests.</summary>
    protected virtual string GetMarketPurchaseFooterParam() => "";

    /// <summary>Orders that were never used up, as the server knows them: product and order in each row. Null for none.</summary>
    public string[][]? ConnectGetMarketPurchase()
    {
        if (!mv_.CheckUserId() || RuvodBase.OfflineMode) return null;
        ConnectRegistMarketPurchase();
        string url = mv_.MakeUrl("get_market_purchase.php" + RuvodBase.MakeQuery("state", "0")) + GetMarketPurchaseFooterParam();
        byte[] reply = Http.Connect(url, null, check: true);
        return reply.Length == 0 ? null : [.. Encoding.UTF8.GetString(reply).Split('\n').Select(line => line.Split(','))];
    }

    /// <summary>Tells the server what has changed in the log.</summary>
    public void ConnectRegistMarketPurchase()
    {
        if (!mv_.CheckUserId() || RuvodBase.OfflineMode) return;
        List<(PurchaseRecord Record, string Line)> sent;
        lock (books_) sent = [.. from record in purchaseLog_ where record.send_ select (record, record.ToLine())];
        if (sent.Count == 0) return;
        byte[] body = Encoding.UTF8.GetBytes(string.Join('\t', sent.Select(entry => entry.Line)));
        Http.Connect(mv_.MakeUrl("regist_market_purchase.php", body) + GetMarketPurchaseFooterParam(), body, check: true);
        lock (books_)
        {
            foreach (var (record, line) in sent)    // what has changed meanwhile is still to be sent
                if (record.ToLine() == line) record.send_ = false;
        }
    }
}
