namespace data_lumo;

public partial class Tenant
{
    public void Serialize(OutputStream os) => throw new NotImplementedException();
    public void Serialize2(OutputStream os) => throw new NotImplementedException();
    public void Deserialize(InputStream stream) => throw new NotImplementedException();
    public void Deserialize2(InputStream stream) => throw new NotImplementedException();
}
