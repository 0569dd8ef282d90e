namespace system.billing;

public abstract class StoreBase
{
    public bool CallRestoreFlow(out string message) => throw new NotImplementedException();
}
