namespace data_lumo;

/// <summary>A special floor: three models that raise each other when their shops stand side by side, in any order.</summary>
public partial class SpFloor : BaseData
{
    /// <summary>Known from the start.</summary>
    public const int FLAG_INIT = 1;

    public string name_ = "";
    public readonly int[] spFloorId = new int[3];
    public int quality_, topic_, serving_, romance_, income_, rangeEffect_;
    public string explain_ = "";
    public int buy_price_;

    /// <summary>Store level from which its plan is for sale; −1 never.</summary>
    public int store_lv_;

    public SpFloor() { }
    public SpFloor(int no, string row) => Load(no, row);

    public void Load(int no, string row)
    {
        var cells = new TableRow(row);
        id_ = cells.Int();
        name_ = cells.Text();
        cells.Ints(spFloorId);
        quality_ = cells.Int();
        topic_ = cells.Int();
        serving_ = cells.Int();
        romance_ = cells.Int();
        income_ = cells.Int();
        rangeEffect_ = cells.Int();
        explain_ = cells.Text();
        buy_price_ = cells.Int();
        store_lv_ = cells.Int();
        flag_ = cells.Int();
    }
}
