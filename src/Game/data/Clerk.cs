namespace data_lumo;

/// <summary>Somebody who can be hired for four floors.</summary>
public class Clerk : BaseData
{
    public const int FLAG_INIT = 1;

    public string name_ = "";
    public int imgId_, sebId_walk, sebId_action;
    public string comeFrom_ = "", age_ = "";
    public int tender_, sharp_;

    /// <summary>Paid once, and each month.</summary>
    public int contract_, salary_;

    /// <summary>Shops of this kind on the clerk's floors gain this much quality.</summary>
    public int bonus_tenantKind_, bonus_param_;

    public string explain_ = "";
    public int talkId_employ_, talkId_sack_;

    /// <summary>Store level with which the clerk can be found; −1 never.</summary>
    public int appear_lv_;

    /// <summary>Bits of its own, which <see cref="BaseData.Check"/> doesn't see.</summary>
    public new int flag_;

    public Clerk(int no, string row) => Load(no, row);

    /// <summary>Can a store of this level find the clerk by itself?</summary>
    public bool Comes(int departLevel) => appear_lv_ >= 0 && departLevel >= appear_lv_;

    public void Load(int no, string row)
    {
        var cells = new TableRow(row);
        id_ = cells.Int();
        name_ = cells.Text();
        imgId_ = cells.Int();
        sebId_walk = cells.Int();
        sebId_action = cells.Int();
        comeFrom_ = cells.Text();
        age_ = cells.Text();
        tender_ = cells.Int();
        sharp_ = cells.Int();
        contract_ = cells.Int();
        salary_ = cells.Int();
        bonus_tenantKind_ = cells.Int();
        bonus_param_ = cells.Int();
        explain_ = cells.Text();
        talkId_employ_ = cells.Int();
        talkId_sack_ = cells.Int();
        appear_lv_ = cells.Int();
        flag_ = cells.Int();
    }
}
