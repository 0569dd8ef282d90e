namespace ruvod.vavoz.system;

partial class RuvodBase
{
    public void UpdateBackupReserve() => throw new NotImplementedException();
    public void BackupUploadReserve() => throw new NotImplementedException();
}
