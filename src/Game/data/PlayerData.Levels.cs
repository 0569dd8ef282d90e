namespace data_lumo;

public partial class PlayerData
{
    public bool[] Ch_monthRankUp(int ch_year, int ch_month) => throw new NotImplementedException();
    public void DepartRankUp(SubForm form) => throw new NotImplementedException();
    public void SetClearPoint() => throw new NotImplementedException();
}
