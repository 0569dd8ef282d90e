namespace system.billing;

/// <summary>
/// From an owned item to its delivery. A consumable is first used up at the store; since this asks servers, only workers do
/// it. They hold the lock of deliveries meanwhile, which the UI thread therefore never waits for.
/// </summary>
partial class BillingManager
{
    readonly Lock deliveries_ = new();

    /// <summary>What waits to be delivered or taken back, the oldest first. Never changed, but replaced.</summary>
    List<ApplyTask> applyTaskList_ = [];

    /// <summary>Is there a game that things can be delivered into?</summary>
    public virtual bool CheckPlayingGame() => prepareGame_;

    /// <summary>Is a bought consumable to be used up? Then a worker is needed.</summary>
    public bool CheckNextConsume() => itemList_.Exists(item => item.Check(BillingItem.FLAG_CONSUME) && CheckRegistApply(item, ApplyTask.TYPE_PROVISION));

    /// <summary>False if an equal task waits already.</summary>
    public bool AddApplyTask(ApplyTask task, bool force)
    {
        lock (books_)
        {
            if (!force && SearchApplyTask(task) >= 0) return false;
            applyTaskList_ = [.. applyTaskList_, task];
            return true;
        }
    }

    public int SearchApplyTask(BillingItem item, int type) => applyTaskList_.FindIndex(task => task.item_ == item && task.type_ == type);
    public int SearchApplyTask(ApplyTask task) => applyTaskList_.FindIndex(task.Equals);
    public bool RemoveApplyTask(BillingItem item, int type) => RemoveFirst(task => task.item_ == item && task.type_ == type);
    public bool RemoveApplyTask(ApplyTask task) => RemoveFirst(task.Equals);
    public List<ApplyTask> GetApplyTaskList(bool game) => applyTaskList_.FindAll(task => task.IsGameApply() == game);

    bool RemoveFirst(Predicate<ApplyTask> match)
    {
        lock (books_)
        {
            int at = applyTaskList_.FindIndex(match);
            if (at >= 0) applyTaskList_ = [.. applyTaskList_[..at], .. applyTaskList_[(at + 1)..]];
            return at >= 0;
        }
    }

    bool CheckRegistApply(BillingItem item, int type)
    {
        if (SearchApplyTask(item, type) >= 0 || item.Check(BillingItem.FLAG_GAMEONLY) && !CheckPlayingGame()) return false;
        bool owned = item.state_ == BillingItem.STATE_PURCHASED, consumable = item.Check(BillingItem.FLAG_CONSUME);
        return type == ApplyTask.TYPE_CANCEL ? !consumable && !owned && item.provision_ : (owned || item.consuming_) && (consumable || !item.provision_);
    }

    bool EnterDeliveries() => deliveries_.TryEnter(Machine.Current.Ui.IsHere ? 0 : Timeout.Infinite);

    /// <summary>Makes tasks of what is due; true if there are new ones.</summary>
    /// <param name="notice">The player will see them. Only then consumables are used up, and only on a worker.</param>
    public bool RegistApplyTask(bool notice)
    {
        if (!EnterDeliveries()) return false;
        try
        {
            int before = applyTaskList_.Count;
            if (notice && !Machine.Current.Ui.IsHere) ConsumeAll();
            foreach (var item in itemList_)
            {
                if (CheckRegistApply(item, ApplyTask.TYPE_PROVISION))
                {
                    if (!item.Check(BillingItem.FLAG_CONSUME)) AddApplyTask(new(item, ApplyTask.TYPE_PROVISION, notice), false);
                }
                else if (CheckRegistApply(item, ApplyTask.TYPE_CANCEL)) AddApplyTask(new(item, ApplyTask.TYPE_CANCEL, notice), false);
            }
            return applyTaskList_.Count != before;
        }
        finally
        {
            deliveries_.Exit();
        }
    }

    /// <summary>
    /// Each purchase is used up between two saves: the first one says that it is about to happen, the second one has the
    /// delivery. Wherever the program ends, the next run knows what is missing.
    /// </summary>
    void ConsumeAll()
    {
        var due = itemList_.FindAll(item => item.Check(BillingItem.FLAG_CONSUME) && CheckRegistApply(item, ApplyTask.TYPE_PROVISION));
        var begun = due.FindAll(item => !item.consuming_);
        begun.ForEach(item => item.consuming_ = true);
        if (begun.Count > 0 && !Try(() => Store(begun.Exists(item => item.Check(BillingItem.FLAG_GAMEONLY)))))
        {
            begun.ForEach(item => item.consuming_ = false);    // nothing is used up that couldn't be remembered
            due = [.. due.Except(begun)];
        }
        if (due.FindAll(Consume).Count > 0) Try(ConnectRegistMarketPurchase);
    }

    static void Store(bool game)
    {
        if (game) mv_.SaveAll();
        else mv_.Save();
    }

    /// <summary>An item without a purchase was used up before the program ended, if the store doesn't list it any more.</summary>
    bool Consume(BillingItem item)
    {
        if (!item.recovery_ && !(item.purchase_ is { } purchase ? ConsumeItem(purchase) : ownershipKnown_)) return false;
        // On the UI thread, where all saves run: none of them finds half of it.
        Machine.Current.Ui.Run(() =>
        {
            MarkConsumed(item);
            AddApplyTask(new(item, ApplyTask.TYPE_PROVISION, notice: true), false);
            bool game = item.Check(BillingItem.FLAG_GAMEONLY);
            if (!Try(() => Store(game))) mv_.SetReserveSave(game);
        }, wait: true);
        return true;
    }

    void MarkConsumed(BillingItem item)
    {
        (item.recovery_, item.state_, item.consuming_) = (false, BillingItem.STATE_SALE, false);
        AddPurchaseLog(item.productId_, PurchaseRecord.CONSUME, item.purchase_);
    }

    /// <summary>Makes tasks of what is due and carries out what may be now.</summary>
    /// <returns>False on the UI thread while a worker is at it: to be tried again.</returns>
    public bool UpdateApplyTask(bool notice)
    {
        if (!EnterDeliveries()) return false;
        try
        {
            RegistApplyTask(notice);
            bool playing = CheckPlayingGame();
            for (int i = 0; applyTaskList_ is var tasks && i < tasks.Count; i++)
            {
                var task = tasks[i];
                if (task.lock_ || !playing && task.IsGameApply()) continue;
                task.lock_ = true;
                if (Machine.Current.Ui.Run(() => ExecuteApplyTask(task))) i = -1;    // the list may be another one now
                else task.lock_ = false;
            }
            return true;
        }
        finally
        {
            deliveries_.Exit();
        }
    }

    /// <summary>On the UI thread, as all that changes the game. False: later.</summary>
    protected virtual bool ExecuteApplyTask(ApplyTask task)
    {
        if (task.type_ == ApplyTask.TYPE_PROVISION) Provisioning(task);
        else if (task.type_ == ApplyTask.TYPE_CANCEL) Cancel(task);
        return true;
    }

    /// <summary>Delivers, and asks for a save.</summary>
    public virtual void Provisioning(ApplyTask task)
    {
        RemoveApplyTask(task);
        if (task.item_ is { } item)
        {
            item.provision_ = true;
            AddPurchaseLog(item.productId_, PurchaseRecord.PROVISION, item.purchase_);
            if (item.purchaseNow_) new JThread(() => Try(ConnectRegistMarketPurchase)).Start();
            item.purchaseNow_ = false;
        }
        mv_.SetReserveSave(task.IsGameApply());
    }

    /// <summary>Takes back.</summary>
    public virtual void Cancel(ApplyTask task)
    {
        RemoveApplyTask(task);
        if (task.item_ is { } item)
        {
            item.provision_ = false;
            if (item.Check(BillingItem.FLAG_CONSUME)) AddPurchaseLog(item.productId_, PurchaseRecord.CONSUME, item.purchase_);
        }
        mv_.SetReserveSave(task.IsGameApply());
    }
}
