namespace data_lumo;

public partial class BaseData
{
    public int id_, flag_;
}
