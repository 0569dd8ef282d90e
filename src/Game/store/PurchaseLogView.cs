namespace system.billing;

/// <summary>Shows what was bought, now or ever.</summary>
public class PurchaseLogView(string title)
{
    readonly string title_ = title;
    int num_;
    string text_ = "";
    bool log_;

    /// <param name="log">The whole history, not what is owned now.</param>
    public void SetLog(int num, string text, bool log) => (num_, text_, log_) = (num, text.Replace("<br>", "\n", StringComparison.Ordinal), log);

    public void Show()
    {
        if (AppPlugin.ShowPurchaseLog(title_, num_, text_, log_) != AppPlugin.CLEAR_LOG) return;
        BillingManager.GetInstance().ClearPurchaseLog();
        BillingManager.Try(RuvodBase.GetInstance().Save);
    }
}
