namespace system.billing;

/// <summary>
/// The way to the platform's store, and the receipts of what was bought there. No store is connected here: it would be a
/// subclass that overrides the operations at the top.
/// </summary>
public abstract partial class StoreBase
{
    const int VERSION = 103;
    const string RESTORE_KEY = "_restore_transactions";

    public enum RestoreResult { Complete, Faild }

    /// <summary>For the lists below and those of the bookkeeping. Held briefly, never during a request or a save.</summary>
    private protected readonly Lock books_ = new();

    List<Receipt> receipts_ = [], illegalReceipts_ = [];
    public RestoreResult restoreResult_;

    /// <summary>While the store restores purchases nothing is booked.</summary>
    public bool isRestoreProcessed_;

    private protected static RuvodBase mv_ => RuvodBase.GetInstance();

    /// <summary>What is sold, and what the player owns.</summary>
    protected virtual Inventory QueryInventory(bool querySkuDetails, List<string> moreItemSkus, bool checkSubscription) => new();

    /// <summary>The player buys; null if nothing came of it. A <see cref="Receipt"/> belongs to each purchase.</summary>
    protected virtual Purchase? LaunchPurchaseFlow(string productId) => null;

    protected virtual RestoreResult Restore() => restoreResult_ = RestoreResult.Complete;
    protected virtual int GetProductType(string productID) => throw new Exception($"[ 存在しないproductID : {productID} ]");

    /// <summary>Uses a purchase up, so that the product can be bought again; false if there is no such purchase left.</summary>
    protected virtual bool ConsumeItem(Purchase purchase)
    {
        if (SearchReceipt(purchase.mOriginalJson) is not { } receipt || receipt.IsConsume()) return false;
        receipt.Consume();
        return true;
    }

    public virtual void Init(string[][] data, string paymentProduct, string[] subscription) =>
        PAYMENT_PRODUCTS = paymentProduct == "" ? [] : paymentProduct.Split(',');

    /// <summary>The catalogue by id, with gaps.</summary>
    public abstract BillingItem?[] GetItems();

    /// <summary>The list itself is never changed, but replaced.</summary>
    public List<Receipt> GetReceipts() => receipts_;

    protected void AddReceipt(Receipt receipt)
    {
        lock (books_) receipts_ = [.. receipts_, receipt];
    }

    public Receipt? SearchReceipt(string? json) => receipts_.Find(receipt => receipt.Known is { } purchase && purchase.mOriginalJson == json);

    protected void Save(OutputStream stream)
    {
        StreamUtil.WriteInt(stream, VERSION);
        foreach (var receipts in (List<Receipt>[])[receipts_, illegalReceipts_])
            Packed.WriteList(stream, receipts, (os, receipt) => receipt.Save(os));
    }

    /// <summary>Reads receipts; what they replace stays until the answer is called.</summary>
    protected Action Load(InputStream stream)
    {
        if (stream.Available() == 0) return () => { };
        int version = StreamUtil.ReadInt(stream), request = -1;
        if (version == 100) request = 1;
        var receipts = Packed.ReadList(stream, Receipt.Load);
        if (version == 101) request = StreamUtil.ReadInt(stream) == 1 ? 1 : 0;
        var illegal = stream.Available() == 0 ? null : Packed.ReadList(stream, Receipt.Load);
        return () =>
        {
            (receipts_, illegalReceipts_) = (receipts, illegal ?? illegalReceipts_);
            if (Config.DEBUG && illegal != null) PrintProducts(illegal);
            if (request != -1 && GetRestoreRequest() == -1) SetRestoreRequest(request);
        };
    }

    static void PrintProducts(List<Receipt> illegal)
    {
        Log.Info($"--- illegalReceipts_.Count({illegal.Count}) ---");
        for (int i = 0; i < illegal.Count; i++) Log.Info($"    illegalReceipts_[{i}]{illegal[i].Known?.mSku}");
    }

    /// <summary>Should purchases be restored? −1: nobody has decided yet.</summary>
    public static int GetRestoreRequest() => PlayerPrefs.GetInt(RESTORE_KEY, -1);

    public static void SetRestoreRequest(int request)
    {
        PlayerPrefs.SetInt(RESTORE_KEY, request);
        PlayerPrefs.Save();
    }

    /// <summary>Asks the store and the server what the player owns, and delivers it. On a worker.</summary>
    /// <param name="message">For the player.</param>
    public bool CallRestoreFlow(out string message)
    {
        try
        {
            var manager = BillingManager.GetInstance();
            manager.restoreResult_ = RestoreResult.Complete;
            manager.UpdateBillingItems(false);
            manager.UpdateApplyTask(false);
            message = Language.Japanese() ? "課金情報の復元が完了しました。" : "Purchase info restored.";
            return true;
        }
        catch (Exception e) when (e is not ThreadEndException)
        {
            Log.Info(e);
            message = Http.GetErrorText();
            return false;
        }
    }
}
