namespace system.billing;

/// <summary>Two blocks: what belongs to the player, and what belongs to a game. Each is read whole before it replaces anything.</summary>
partial class BillingManager
{
    /// <summary>It is stored, but nothing asks for it.</summary>
    bool confirm_;

    /// <summary>A new game is being made.</summary>
    bool prepareGame_;

    public virtual byte[] Write() => Packed.Write(os =>
    {
        lock (books_)
        {
            WriteShortList(os, itemList_, item =>
            {
                StreamUtil.WriteShort(os, item.id_);
                item.Serialize(os);
            });
            WriteShortList(os, GetApplyTaskList(false), task => task.Serialize(os));
            WriteShortList(os, purchaseLog_, record => record.Serialize(os));
            Save(os);
        }
    });

    public virtual void Load(byte[] data) => Load(data, baseLoad: true);

    /// <param name="baseLoad">With the receipts at its end.</param>
    public virtual void Load(byte[] data, bool baseLoad) => Packed.Read(data, stream =>
    {
        var items = ReadShortList(stream, () => (GetItem(StreamUtil.ReadShort(stream)), ReadState(stream, data)));
        var tasks = ReadShortList(stream, () => ReadTask(stream));
        var log = ReadShortList(stream, () =>
        {
            var record = new PurchaseRecord();
            record.Deserialize(stream);
            return record;
        });
        var useReceipts = baseLoad ? Load(stream) : () => { };
        foreach (var (item, state) in items) item?.Deserialize(new ByteArrayInputStream(state));
        lock (books_) (applyTaskList_, purchaseLog_) = (tasks.FindAll(task => task.Enable()), log);
        useReceipts();
    });

    /// <summary>An item's bytes. Only its class knows how many there are.</summary>
    byte[] ReadState(InputStream stream, byte[] data)
    {
        int from = data.Length - stream.Available();
        NewItem().Deserialize(stream);
        return data[from..^stream.Available()];
    }

    public virtual byte[] WriteGame() => Packed.Write(os =>
    {
        StreamUtil.WriteBoolean(os, confirm_);
        Packed.WriteList(os, GetItemList(true), (_, item) =>
        {
            StreamUtil.WriteInt(os, item.id_);
            StreamUtil.WriteBoolean(os, item.provision_);
        });
        WriteShortList(os, GetApplyTaskList(true), task => task.Serialize(os));
    });

    public virtual void LoadGame(byte[] data) => Packed.Read(data, stream =>
    {
        bool confirm = StreamUtil.ReadBoolean(stream);
        var items = Packed.ReadList(stream, _ => (Item: GetItem(StreamUtil.ReadInt(stream)), Delivered: StreamUtil.ReadBoolean(stream)));
        var tasks = ReadShortList(stream, () => ReadTask(stream)).FindAll(task => task.Enable());
        confirm_ = confirm;
        foreach (var (item, delivered) in items) item?.SetProvision(delivered);
        lock (books_) applyTaskList_ = [.. GetApplyTaskList(false), .. tasks];
        tasks.ForEach(EndInterruptedConsumption);
    });

    /// <summary>
    /// A delivery that waits in a game means that its purchase has been used up. If the player's block doesn't know it yet,
    /// the program ended between the two, and the purchase mustn't be delivered again.
    /// </summary>
    void EndInterruptedConsumption(ApplyTask task)
    {
        if (task is not { type_: ApplyTask.TYPE_PROVISION, item_: { consuming_: true } item } || !item.Check(BillingItem.FLAG_CONSUME)) return;
        MarkConsumed(item);
    }

    /// <summary>Nothing is left of the game before.</summary>
    /// <param name="take">What the player owns counts as delivered; otherwise it is delivered again.</param>
    public virtual void NewGame(bool take)
    {
        (confirm_, prepareGame_) = (false, true);
        try
        {
            lock (books_) applyTaskList_ = GetApplyTaskList(false);
            foreach (var item in GetItemList(true))
            {
                item.provision_ = false;
                TakePurchaseItem(item, take);
            }
            UpdateApplyTask(false);
        }
        finally
        {
            prepareGame_ = false;
        }
    }

    protected virtual void TakePurchaseItem(BillingItem item, bool take)
    {
        if (take && item.state_ == BillingItem.STATE_PURCHASED) item.provision_ = true;
    }

    static ApplyTask ReadTask(InputStream stream)
    {
        var task = new ApplyTask();
        task.Deserialize(stream);
        return task;
    }

    static void WriteShortList<T>(OutputStream os, List<T> list, Action<T> write)
    {
        StreamUtil.WriteShort(os, list.Count);
        list.ForEach(write);
    }

    static List<T> ReadShortList<T>(InputStream stream, Func<T> read)
    {
        int count = StreamUtil.ReadUnsignedShort(stream);
        List<T> list = [];
        for (int i = 0; i < count; i++) list.Add(read());
        return list;
    }
}
