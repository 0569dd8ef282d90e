namespace data_lumo;

public partial class Rival
{
    /// <summary>The wait for the next rival begins anew. Nothing calls it.</summary>
    public void SetApeearCnt() => rivalCnt_ = MonthsUntilOpening();
}
