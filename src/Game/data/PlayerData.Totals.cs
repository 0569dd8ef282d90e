namespace data_lumo;

public partial class PlayerData
{
    public void SetDapartData() => throw new NotImplementedException();
    public void CalNumDepartObj() => throw new NotImplementedException();
    public void SetTenantKindRate() => throw new NotImplementedException();
    public void SetTenantKindPoint() => throw new NotImplementedException();
    public int[] GetAreaEva() => throw new NotImplementedException();
    public void SetDepartSharePoint() => throw new NotImplementedException();
    public void SetCustomerInRivalDepart() => throw new NotImplementedException();
}
