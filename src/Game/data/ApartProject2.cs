namespace data_lumo;

/// <summary>An investment in a district.</summary>
public class ApartProject2 : BaseData
{
    /// <summary>PLEASE: somebody comes and asks for it.</summary>
    public const int FLAG_INIT = 1, FLAG_PLEASE = 2;

    public string name_ = "";
    public int area_id_, block_id_, task_id_;
    public string comment_ = "";

    /// <summary>The customer who asks for it.</summary>
    public int c_id;
    public string name_request_ = "";
    public int cost_;

    /// <summary>How long it takes, in percent of a month.</summary>
    public int develop_term_;
    public int Ticks => develop_term_ * AppData.TicksOfMonth / 100;

    /// <summary>What it does: an EVENT_ID of <see cref="ApartArea"/>.</summary>
    public int event_id_;

    /// <summary>Models that must stand, and their levels counted from 1.</summary>
    public int[] term_tenantId_ = [], term_tenantLv_ = [];
    public int event_param_;

    /// <summary>What can be built when it is finished.</summary>
    public ChipModel? Model => event_id_ == ApartArea.EVENT_ID_TENANT ? AppData.GetInstance().chipModels_K_[event_param_] : null;

    /// <summary>Bits of its own, which <see cref="BaseData.Check"/> doesn't see.</summary>
    public new int flag_;

    public ApartProject2() { }
    public ApartProject2(int no, string row) => Load(no, row);

    public void Load(int no, string row)
    {
        var cells = new TableRow(row);
        id_ = cells.Int();
        name_ = cells.Text();
        area_id_ = cells.Int();
        block_id_ = cells.Int();
        task_id_ = cells.Int();
        comment_ = cells.Text();
        c_id = cells.Int();
        name_request_ = cells.Text();
        cost_ = cells.Int();
        develop_term_ = cells.Int();
        term_tenantId_ = cells.List();
        term_tenantLv_ = cells.List();
        event_id_ = cells.Int();
        event_param_ = cells.Int();
        flag_ = cells.Int();
    }
}
