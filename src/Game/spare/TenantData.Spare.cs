namespace data_lumo;

// Nothing calls these.
public partial class TenantData
{
    /// <summary>Of no shop: only <see cref="Copy"/> can fill it.</summary>
    public TenantData() => parent = new();

    /// <param name="flg_disp">0: the full figure.</param>
    public int GetQuality(int flg_disp) => flg_disp != 0 ? GetQuality() : quality;
    public int GetTopic(int flg_disp) => flg_disp != 0 ? GetTopic() : topic;
    public int GetIncome(int flg_disp) => flg_disp != 0 ? GetIncome() : income;
    public int GetUpkeep(int flg_disp) => flg_disp != 0 ? GetUpkeep() : upkeep;
    public int GetStock_max(int flg_disp) => flg_disp != 0 ? GetStock_max() : stock_max;
    public int GetServing(int flg_disp) => flg_disp != 0 ? GetServing() : serving;
    public int GetRomance(int flg_disp) => flg_disp != 0 ? GetRomance() : romance;

    public void SetQuality(int charm) => quality = charm;
    public void SetTopic(int topic) => this.topic = topic;
    public void SetIncome(int income) => this.income = income;
    public void SetUpkeep(int upkeep) => this.upkeep = upkeep;
    public void SetStock_max(int stock_max) => this.stock_max = stock_max;
    public void SetServing(int serving) => this.serving = serving;
    public void SetRomance(int romance) => this.romance = romance;

    public bool ChAllService(TenantData t_data) => (t_data.slot_release & t_data.AllSlots) == t_data.AllSlots;
}
