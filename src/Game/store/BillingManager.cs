using Brenquist.Engine;

namespace system.billing;

public abstract class BillingManager : StoreBase
{
    public static BillingManager? instance_ { get => Only<BillingManager>.Value; set => Only<BillingManager>.Value = value; }
    public void UpdateBillingItems(bool detail) => throw new NotImplementedException();
    public bool UpdateApplyTask(bool notice) => throw new NotImplementedException();
    public bool RegistApplyTask(bool notice) => throw new NotImplementedException();
    public bool CheckNextConsume() => throw new NotImplementedException();
    public BillingItem[] GetSales() => throw new NotImplementedException();
    public bool LaunchPurchaseFlow(BillingItem item) => throw new NotImplementedException();
    public bool AddApplyTask(ApplyTask task, bool force) => throw new NotImplementedException();
    public virtual void Provisioning(ApplyTask task) => throw new NotImplementedException();
    public void Load(byte[] data) => throw new NotImplementedException();
    public byte[] Write() => throw new NotImplementedException();
    public void LoadGame(byte[] data) => throw new NotImplementedException();
    public byte[] WriteGame() => throw new NotImplementedException();
    public void NewGame(bool take) => throw new NotImplementedException();
    public void ConnectRegistMarketPurchase() => throw new NotImplementedException();
}
