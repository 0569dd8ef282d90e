namespace data_lumo;

public partial class PlayerData
{
    public int Cal_departSalePoint(int id, int param1) => throw new NotImplementedException();
    public int GetFeverPoint() => throw new NotImplementedException();
    public int GetInitDepartPopularPoint() => throw new NotImplementedException();
}
