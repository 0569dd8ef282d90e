namespace system.billing;

/// <summary>Asks the store, and once in a run the server, what the player owns. Only workers do.</summary>
partial class BillingManager
{
    const int MostDetails = 20;

    /// <summary>Done in this run: the server's list was asked for; a wish to restore was looked at.</summary>
    bool recoveryCheck_, bootCheckRestore_;

    /// <summary>The store has said in this run what the player owns.</summary>
    bool ownershipKnown_;

    /// <param name="detail">Prices and descriptions, too.</param>
    public virtual void UpdateBillingItems(bool detail) => UpdateBillingItems(detail, marketPHP: true);

    /// <param name="marketPHP">The server's list, too.</param>
    public virtual void UpdateBillingItems(bool detail, bool marketPHP)
    {
        lock (deliveries_)    // nothing is used up between the store's answer and what is made of it
        {
            if (!bootCheckRestore_ && GetRestoreRequest() == 1) restoreResult_ = RestoreResult.Complete;
            bootCheckRestore_ = true;
            bool incomplete = HasIncompletePayments();
            var owned = QueryInventory(false, [.. from item in itemList_ where !item.Check(BillingItem.FLAG_NOTSALE) select item.productId_], true);
            string[][] rows = marketPHP && !recoveryCheck_ ? AskServer() : [];
            bool changed = false;
            foreach (var item in itemList_) changed |= UpdateOwnership(item, owned, rows);
            ownershipKnown_ = true;
            if (detail || incomplete) UpdateDetails();
            recoveryCheck_ = true;
            if (changed) Try(mv_.Save);
            if (incomplete) ProcessIncompletePayments();
        }
    }

    string[][] AskServer()
    {
        try
        {
            return ConnectGetMarketPurchase() ?? [];
        }
        catch (IOException e) when (e.Message.StartsWith("404 Not Found", StringComparison.Ordinal))
        {
            return [];    // a server without such a list
        }
    }

    /// <summary>True if the item has become the player's.</summary>
    bool UpdateOwnership(BillingItem item, Inventory owned, string[][] rows)
    {
        if (owned.GetPurchase(item.productId_) is { } purchase && IsOwned(purchase))
        {
            (item.recovery_, item.purchase_) = (false, purchase);
            if (item.state_ == BillingItem.STATE_PURCHASED) return false;
            item.state_ = BillingItem.STATE_PURCHASED;
            RemoveApplyTask(item, ApplyTask.TYPE_CANCEL);
            AddPurchaseLog(item.productId_, PurchaseRecord.PURCHASE, purchase);
            return true;
        }

        bool changed = false;
        if (item.Check(BillingItem.FLAG_CONSUME))
        {
            foreach (string[] row in rows.Where(row => row.Length > 1 && row[0] == item.productId_))
            {
                (item.recovery_, item.purchase_, item.state_) = (true, new() { mOrderId = row[1] }, BillingItem.STATE_PURCHASED);
                changed = true;
            }
        }
        if (item.state_ == BillingItem.STATE_PURCHASED && !item.recovery_)
        {
            item.state_ = BillingItem.STATE_SALE;
            RemoveApplyTask(item, ApplyTask.TYPE_PROVISION);
        }
        if (item.state_ != BillingItem.STATE_PURCHASED && item.provision_) AddApplyTask(new(item, ApplyTask.TYPE_CANCEL, false), false);
        return changed;
    }

    /// <summary>Prices and texts. The items of a series share those of their first one.</summary>
    void UpdateDetails()
    {
        List<BillingItem> missing = [];
        BillingItem[] firsts = [.. itemGroup_.Select(series => series[0])];
        int size = MostDetails;
        for (int from = 0; from < firsts.Length && size > 0;)
        {
            var chunk = firsts[from..Math.Min(from + size, firsts.Length)];
            if (AskDetails(chunk) is { } answer)
            {
                missing.AddRange(chunk.Where(item => !TakeDetails(item, answer) && !item.Check(BillingItem.FLAG_NOTSALE)));
                from += chunk.Length;
            }
            else size /= 2;
        }
        var unknown = missing.FindAll(item => AskDetails([item]) is { } answer && !TakeDetails(item, answer));
        foreach (var series in itemGroup_)
            foreach (var item in series) (item.price_, item.type_, item.explain_) = (series[0].price_, series[0].type_, series[0].explain_);
        if (unknown.Count > 0 && !Config.VAVOZ_EDITOR) throw new IOException(Language.LT("存在しないサービスID:<0>", unknown[0].productId_));
    }

    /// <summary>Null if the store doesn't answer.</summary>
    Inventory? AskDetails(BillingItem[] items)
    {
        Inventory? answer = null;
        Try(() => answer = QueryInventory(true, [.. items.Select(item => item.productId_)], true));
        return answer;
    }

    static bool TakeDetails(BillingItem item, Inventory answer)
    {
        if (answer.GetSkuDetails(item.productId_) is not { } details) return false;
        item.price_ = details.mPrice ?? "";
        item.type_ = details.mType == IabHelper.ITEM_TYPE_INAPP ? BillingItem.TYPE_INAPP : BillingItem.TYPE_SUBSCRIPTION;
        item.explain_ = (details.mDescription ?? "").Replace("\\n", "\n", StringComparison.Ordinal);
        return true;
    }
}
