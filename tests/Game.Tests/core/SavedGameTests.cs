namespace Brenquist.Game.Tests.core;

/// <summary>A game through the real store and back.</summary>
public sealed class SavedGameTests : IDisposable
{
    readonly GameProgram game = new();
    readonly AppData data;

    public SavedGameTests()
    {
        data = game.Data;
        game.LoadTables();
    }

    public void Dispose() => game.Dispose();

    static byte[] Record(int record) => RecordStore.ReadRecord(AppData.RS_SYSTEM, record);

    /// <summary>A player's file from before the tables could grow: sixteen months and as many shops. It must load for ever.</summary>
    [Fact]
    public void AGameOfTheFirstPlayersLoads()
    {
        RuvodPlugin.PutPreference("0001", File.ReadAllBytes(Path.Combine(AppContext.BaseDirectory, "core", "stored-game.bin")));
        Assert.True(data.LoadSystem());
        data.LoadGame(0);
        int[] clock = data.save_.ints;
        Assert.Equal((573L, 16, 16), (data.save_.lngs[AppData.SAVEL_MONEY], clock[AppData.SAVEI_YEAR] * 12 + clock[AppData.SAVEI_MONTH], PlayerData.GetInstance().tenantData_v.Size()));
        Assert.InRange(PlayerData.now_HNNum, 2, Map.HOUSENUMBER_MAX);
    }

    [Fact]
    public void ALoadedGameIsTheSavedOne()
    {
        data.NewGame(1, "Store");
        Assert.Equal(2000, data.save_.lngs[AppData.SAVEL_MONEY]);
        data.AddMoney(500);
        data.eventNum_[3] = 2;
        data.delayEvents_.AddElement(new(4, 1, 10, -1, 0, "text"));
        int topic = PlayerData.GetInstance().depart_topic;
        data.SaveGame();
        byte[] saved = Record(AppData.RSSYS_SAVE2);

        data.NewGame(0, "Other");
        data.LoadGame(1);
        Assert.Equal((1, "Store", 2500L, 2), (AppData.currentSaveSlot_, data.save_.strs[AppData.SAVES_NAME], data.save_.lngs[AppData.SAVEL_MONEY], data.eventNum_[3]));
        Assert.Equal("text", Assert.Single(data.delayEvents_).arg_);
        Assert.Equal(topic, PlayerData.GetInstance().depart_topic);
        Assert.NotEqual(0, topic);
        data.SaveGame();
        Assert.Equal(saved, Record(AppData.RSSYS_SAVE2));
        Assert.Equal([-1, 300, -1, -1], data.sysSave_.ints[AppData.SYSSAVEI_SAVE1_DATE..(AppData.SYSSAVEI_AUTO2_DATE + 1)]);
    }

    /// <summary>What a broken load leaves behind must not creep into the next game.</summary>
    [Fact]
    public void AfterABrokenLoadANewGameIsNew()
    {
        data.NewGame(0, "Store");
        data.SaveGame();
        int length = Record(AppData.RSSYS_SAVE1).Length;
        data.save_.bins[AppData.SAVEB_CAMERA] = [];
        RecordStore.WriteRecord(AppData.RS_SYSTEM, AppData.RSSYS_SAVE2, data.save_.ToByteArray());

        Assert.ThrowsAny<IOException>(() => data.LoadGame(1));
        data.NewGame(0, "Store");
        data.SaveGame();
        Assert.Equal(length, Record(AppData.RSSYS_SAVE1).Length);
    }

    /// <summary>Each damage ends in a sound game or in a refusal, never in a crash or a hang.</summary>
    [Fact]
    public void DamagedGamesAreRefusedOrPlayed()
    {
        var random = new Random(3);
        data.NewGame(1, "Store");
        data.SaveGame();
        byte[] sound = data.save_.ToByteArray();
        int refused = 0;
        for (int i = 0; i < 1000; i++)
        {
            byte[] damaged = random.Next(4) == 0 ? sound[..random.Next(sound.Length)] : [.. sound];
            for (int k = random.Next(1, 8); k > 0 && damaged.Length > 0; k--) damaged[random.Next(damaged.Length)] = (byte)random.Next(256);
            RecordStore.WriteRecord(AppData.RS_SYSTEM, AppData.RSSYS_SAVE2, damaged);
            try
            {
                data.LoadGame(1);
            }
            catch (Exception e) when (e is IOException or InvalidDataException or OverflowException)
            {
                refused++;
            }
        }
        Assert.InRange(refused, 1, 999);
        data.NewGame(1, "Store");
        data.SaveGame();
        Assert.Equal(sound.Length, data.save_.ToByteArray().Length);
    }

    [LinuxFact]
    public void AFullDiskIsHeardOf()
    {
        data.NewGame(0, "Store");
        string record = Path.Combine(game.Machine.DataFolder, "saves", "k0001");
        File.CreateSymbolicLink(record + SafeFile.Unfinished, "/dev/full");
        Assert.ThrowsAny<IOException>(data.SaveGame);
        Assert.Empty(Record(AppData.RSSYS_SAVE1));
        Assert.Equal(-1, data.sysSave_.ints[AppData.SYSSAVEI_SAVE1_DATE]);
        data.SaveGame();
    }
}
