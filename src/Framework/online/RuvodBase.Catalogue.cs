namespace ruvod.vavoz.system;

partial class RuvodBase
{
    public void ConnectNotificationRegist(string gcmId) => throw new NotImplementedException();
    public string? ConnectMigrationStart(byte[] data) => throw new NotImplementedException();
    public byte[]? ConnectMigrationRead(string pw) => throw new NotImplementedException();
    public int ConnectMigrationComplete(string pw) => throw new NotImplementedException();
    public int ConnectMigrationCancel(string pw) => throw new NotImplementedException();
    public int ConnectMigrationState(string pw) => throw new NotImplementedException();
    public long ConnectMigrationCheck(string pw, int backUserid) => throw new NotImplementedException();
}
