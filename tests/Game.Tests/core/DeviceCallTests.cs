namespace Brenquist.Game.Tests.core;

public sealed class DeviceCallTests : IDisposable
{
    readonly GameProgram game = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void ALetterReachesTheMailProgramWhole()
    {
        string opened = "";
        Machine.Current.Device.Opening = link => (opened = link) != "";
        AppPlugin.LaunchMailer("Come & play", "a=b?\n百");
        Assert.Equal("mailto:?subject=Come%20%26%20play&body=a%3Db%3F%0A%E7%99%BE", opened);
    }

    [Fact]
    public void ResourcesAreForgottenButNoGame()
    {
        game.Data.sysSave_.ints[AppData.SYSSAVEI_FLAG] = 3;
        game.Data.sysSave_.ints[AppData.SYSSAVEI_DLCNT] = 7;
        RecordStore.WriteRecord(AppData.RS_SYSTEM, AppData.RSSYS_SAVE1, [1, 2, 3]);
        game.Data.ResourceReDownload();
        game.Data.InitSystemSaveData();
        Assert.True(game.Data.LoadSystem());
        Assert.Equal((2, 0), (game.Data.sysSave_.ints[AppData.SYSSAVEI_FLAG], game.Data.sysSave_.ints[AppData.SYSSAVEI_DLCNT]));
        using var store = RecordStore.OpenRecordStore(AppData.RS_SYSTEM);
        Assert.Equal([1, 2, 3], store.ReadRecord(AppData.RSSYS_SAVE1));
    }
}
