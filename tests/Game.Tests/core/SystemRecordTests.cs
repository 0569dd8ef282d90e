namespace Brenquist.Game.Tests.core;

/// <summary>The system record may be lost; the saved games must not suffer from it.</summary>
public sealed class SystemRecordTests : IDisposable
{
    const string SystemKey = "0000";

    readonly GameProgram game = new();
    readonly AppData data;

    public SystemRecordTests() => data = game.Data;

    public void Dispose() => game.Dispose();

    static void SaveGame(int record, string name, int year)
    {
        var save = new Property(AppData.defSaveP_, AppData.defSaveI_, AppData.defSaveL_, AppData.defSaveS_, AppData.defSaveB_);
        save.strs[AppData.SAVES_NAME] = name;
        save.ints[AppData.SAVEI_YEAR] = year;
        RecordStore.WriteRecord(AppData.RS_SYSTEM, record, save.ToByteArray());
    }

    static void Damage(string key)
    {
        byte[] bytes = RuvodPlugin.GetPreference(key)!;
        bytes[^1] ^= 1;
        RuvodPlugin.PutPreference(key, bytes);
    }

    [Fact]
    public void TheFirstStartHasNone() => Assert.False(data.LoadSystem());

    [Fact]
    public void AnInterruptedFirstStartLeftItEmpty()
    {
        RecordStore.OpenRecordStore(AppData.RS_SYSTEM).AddRecord(2048);
        Assert.False(data.LoadSystem());
    }

    [Fact]
    public void SettingsComeBack()
    {
        data.sysSave_.ints[AppData.SYSSAVEI_BGM_LEVEL] = 2;
        data.SaveSystem();
        data.InitSystemSaveData();
        Assert.Equal(5, data.sysSave_.ints[AppData.SYSSAVEI_BGM_LEVEL]);
        Assert.True(data.LoadSystem());
        Assert.Equal(2, data.sysSave_.ints[AppData.SYSSAVEI_BGM_LEVEL]);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void ADamagedOrLostOneIsMadeAnewFromTheSavedGames(bool damaged)
    {
        SaveGame(AppData.RSSYS_SAVE1, "First", 1);
        SaveGame(AppData.RSSYS_SAVE2, "Second", 2);
        SaveGame(AppData.RSSYS_AUTO2, "Third", 3);
        data.SaveSystem();
        if (damaged) Damage(SystemKey);
        else RuvodPlugin.RemovePreference(SystemKey);
        Damage("0002");

        Assert.True(data.LoadSystem());
        // The second can't be read, yet its slot isn't free: a new game there asks first.
        Assert.Equal([10300, 0, -1, 30300], data.sysSave_.ints[AppData.SYSSAVEI_SAVE1_DATE..(AppData.SYSSAVEI_AUTO2_DATE + 1)]);
        Assert.Equal(("First", "", "Third", "2000"), (data.sysSave_.strs[AppData.SYSSAVES_SAVE1_NAME], data.sysSave_.strs[AppData.SYSSAVES_SAVE2_NAME],
            data.sysSave_.strs[AppData.SYSSAVES_AUTO2_NAME], data.sysSave_.strs[AppData.SYSSAVES_AUTO2_MONEY]));
        Assert.Equal(damaged, RuvodPlugin.GetPreferenceKeys().Contains("damaged-system"));
        data.InitSystemSaveData();
        Assert.True(data.LoadSystem());
        Assert.Equal(10300, data.sysSave_.ints[AppData.SYSSAVEI_SAVE1_DATE]);
    }
}
