namespace data_lumo;

public partial class TenantData
{
    /// <summary>Of no shop: only <see cref="Copy"/> can fill it. Nothing calls it.</summary>
    public TenantData() => parent = new();
}
