namespace data_lumo;

public partial class PlayerData
{
    public void Update(int add) => throw new NotImplementedException();
    public void Update_chEvent(int add) => throw new NotImplementedException();
    public void Update_year() => throw new NotImplementedException();
    public void Update_month() => throw new NotImplementedException();
    public void Update_week() => throw new NotImplementedException();
    public void Update_chEventNext(int add) => throw new NotImplementedException();
    public bool ChReturnHour() => throw new NotImplementedException();
    public bool ChReturnHour(int week, int time) => throw new NotImplementedException();
    public bool ChReturnHour_entrance() => throw new NotImplementedException();
    public int GetSeason(int month) => throw new NotImplementedException();
    public bool Ch_saleMonth(int month) => throw new NotImplementedException();
    public void CreateSecondGameParam() => throw new NotImplementedException();
}
