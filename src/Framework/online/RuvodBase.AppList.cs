namespace ruvod.vavoz.system;

partial class RuvodBase
{
    public appli.GameAppli[] GetAppList(bool languageOnly, bool releaseOnly) => throw new NotImplementedException();
    public void LoadAppList() => throw new NotImplementedException();
}
