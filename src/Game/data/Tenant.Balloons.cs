namespace data_lumo;

// What rises from a building and is gone again: the amounts that customers pay, and speech balloons.
public partial class Tenant
{
    /// <summary>Steps until the first amount of a visit rises, and between two.</summary>
    public static readonly int MONEY_WAIT = 14, MONEY_NUM_FRAME = 12;

    /// <summary>Bits of the balloons still to be shown.</summary>
    public int flg_fukidashi;

    void ClearBalloons() { }

    public void ChFukidashi() => throw new NotImplementedException();
    public int Regist_tf(int fukidashi_id) => throw new NotImplementedException();
    public void Update_tf() => throw new NotImplementedException();
    public void Regist_money(int in_value, int wait) => throw new NotImplementedException();
    public void Update_money() => throw new NotImplementedException();
}
