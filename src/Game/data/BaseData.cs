namespace data_lumo;

/// <summary>What the records of all tables share.</summary>
public class BaseData
{
    public int id_, flag_;

    public bool Check(int bit) => (flag_ & bit) != 0;
}
