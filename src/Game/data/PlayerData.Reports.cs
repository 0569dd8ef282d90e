namespace data_lumo;

public partial class PlayerData
{
    public void AddReportMonthPlus(int value, int mode, int flg_benefit) => throw new NotImplementedException();
    public void AddReportMonthMinus(int value, int mode, int flg_benefit) => throw new NotImplementedException();
    public int GetAllTenantIncome(int month) => throw new NotImplementedException();
    public int GetAllTenantIncome(int year_state, int month) => throw new NotImplementedException();
    public TenantData? GetTopTenantOfYear() => throw new NotImplementedException();
    public int GetDepartRanking(TenantData t_data) => throw new NotImplementedException();
    public int GetDepartRankingPrice(int rank) => throw new NotImplementedException();
    public string GetTopicStr(int topic_param) => throw new NotImplementedException();
}
