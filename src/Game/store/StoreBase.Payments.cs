using System.Text.RegularExpressions;

namespace system.billing;

/// <summary>
/// Products that buy currency of the server: each receipt is booked there before its purchase is delivered.
/// </summary>
partial class StoreBase
{
    const int BoughtAtStore = 1;

    static string[] PAYMENT_PRODUCTS = [];

    /// <summary>Is one of the words a whole part of the id?</summary>
    public static bool IsPaymentProduct(string productId) =>
        PAYMENT_PRODUCTS.Any(word => Regex.IsMatch(productId, $"(_|^){word}(_|$)", RegexOptions.CultureInvariant));

    protected virtual bool CheckPaymentProduct_NonConsumable(int productType, string productID, string paymentProduct) =>
        productType != Receipt.TYPE_CONSUMABLE && productID.Contains(paymentProduct, StringComparison.Ordinal);

    static bool IsIncomplete(Receipt receipt) => !receipt.paymentComplete_ && receipt.Known != null && receipt.IsTicketProduct();

    public bool HasIncompletePayments() => !isRestoreProcessed_ && receipts_.Exists(IsIncomplete);
    public List<Receipt> GetIncompletePayments() => receipts_.FindAll(IsIncomplete);

    protected void ProcessIncompletePayments()
    {
        if (!HasIncompletePayments()) return;
        foreach (var receipt in GetIncompletePayments())
            if (Array.Find(GetItems(), item => item?.productId_ == receipt.GetProductID()) is { } item) ProcessIncompletePayment(item, receipt.GetPurchase());
    }

    /// <summary>A failed booking is tried again at the next refresh; so is one without a player to book it for.</summary>
    protected void ProcessIncompletePayment(BillingItem item, Purchase purchase)
    {
        if (!IsPaymentProduct(item.provisionType_) || !mv_.CheckUserId()) return;
        var manager = BillingManager.GetInstance();
        WithoutDeferredSaves(() =>
        {
            item.provision_ = false;
            try
            {
                mv_.AddPaymentMoney(item.productId_, purchase.mOrderId ?? "", purchase.mToken ?? "", item.provisionValueI_, BoughtAtStore, async: false);
                CompletePayment(purchase);
            }
            catch (ruvod.vavoz.system.payment.IllegalPurchaseException)
            {
                IllegalPayment(purchase);
                return;
            }
            mv_.AccessCounter(RuvodBase.ACCESSCOUNT_COMMON, "purchase");
            item.purchase_ = purchase;
            manager.Purchase(item);
            manager.UpdateApplyTask(true);
        });
    }

    /// <summary>What belongs together is saved together, at the end.</summary>
    private protected static void WithoutDeferredSaves(Action action)
    {
        mv_.SetReserveSaveEnable(false);
        try
        {
            action();
        }
        finally
        {
            try
            {
                mv_.Save();
            }
            finally
            {
                mv_.SetReserveSaveEnable(true);
            }
        }
    }

    static bool IsOf(Receipt receipt, Purchase purchase) => receipt.Known is { } known && known.mOrderId == purchase.mOrderId;

    protected Purchase CompletePayment(Purchase purchase)
    {
        if (purchase.mPurchaseTime == 0) throw new Exception("a purchase without a time");
        foreach (var receipt in receipts_.FindAll(receipt => IsOf(receipt, purchase))) receipt.paymentComplete_ = true;
        return purchase;
    }

    /// <summary>The server refuses it: its receipts are put aside.</summary>
    protected void IllegalPayment(Purchase purchase)
    {
        lock (books_)
        {
            var refused = receipts_.FindAll(receipt => IsOf(receipt, purchase));
            refused.Reverse();
            if (Config.DEBUG) refused.ForEach(receipt => Log.Info($"IllegalPayment[{receipt.GetProductID()}][{receipt.GetOrderId()}]"));
            (receipts_, illegalReceipts_) = (receipts_.FindAll(receipt => !IsOf(receipt, purchase)), [.. illegalReceipts_, .. refused]);
        }
    }

    public bool IsCompletePayment(Purchase? purchase) =>
        purchase != null && receipts_.Find(receipt => IsOf(receipt, purchase) && receipt.IsTicketProduct()) is { paymentComplete_: true };

    /// <summary>A payment is the player's once it has been booked, and never if the server refuses it.</summary>
    private protected bool IsOwned(Purchase purchase) => !IsPaymentProduct(purchase.mSku ?? "") || IsCompletePayment(purchase);

    /// <summary>Without the payment server nothing is sold that it must book. The player is told.</summary>
    protected static void CheckPaymentMaintenance()
    {
        if (mv_.GetPaymentMoney() != -1) return;
        string text = Http.GetErrorCode() != Http.HTTP_OK ? Http.GetErrorText() : Language.LT("通信に失敗しました");
        Machine.Current.Ui.Run(() =>
        {
            Dialog.Show(Dialog.DIALOG_ERROR, "ｴﾗｰ", text);
        }, wait: true);
        throw new IOException(text);
    }
}
