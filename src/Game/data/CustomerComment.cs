namespace data_lumo;

/// <summary>A remark of a customer.</summary>
public class CustomerComment : BaseData
{
    public const int FLAG_INIT = 1;

    public int type_;
    public string comment_ = "";

    public CustomerComment(int no, string row) => Load(no, row);

    public void Load(int no, string row)
    {
        var cells = new TableRow(row);
        id_ = cells.Int();
        type_ = cells.Int();
        comment_ = cells.Rest();
    }
}
