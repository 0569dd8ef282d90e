namespace Brenquist.Framework.Tests;

public class RecordStoreTests
{
    [Fact]
    public void ARecordIsStoredWithItsChecksumUnderTheKey()
    {
        using var files = new Files();
        Encrypter.SetEncryptionKey([1, 2, 3, 4]);
        RecordStore.WriteRecord(0, 0, "ABC"u8.ToArray());
        Assert.Equal("01020304A23F265E404040", Convert.ToHexString(Machine.Current.Saves.Get("0000")!));
        Assert.Equal("ABC"u8, RecordStore.ReadRecord(0, 0));
        Encrypter.SetEncryptionKey([9]);
        var own = RecordStore.OpenRecordStore(0, null, [1, 2, 3, 4]);
        Assert.Equal("ABC"u8, own.ReadRecord(0));
        Assert.Throws<IllegalFileException>(() => RecordStore.ReadRecord(0, 0));
    }

    [Fact]
    public void DamagedRecordsAreRefused()
    {
        using var files = new Files();
        RecordStore.WriteRecord(0, 0, [1, 2, 3]);
        byte[] sound = Machine.Current.Saves.Get("0000")!;
        for (int i = 0; i < sound.Length; i++)
        {
            Machine.Current.Saves.Put("0000", [.. sound[..i], (byte)(sound[i] ^ 1), .. sound[(i + 1)..]]);
            Assert.Throws<IllegalFileException>(() => RecordStore.ReadRecord(0, 0));
            Machine.Current.Saves.Put("0000", sound.AsSpan(0, i));
            if (i > 0) Assert.Throws<IllegalFileException>(() => RecordStore.ReadRecord(0, 0));
        }
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void RecordsAreNumbered(bool preferences)
    {
        using var files = new Files();
        RecordStore.SetPreferenceMode(preferences);
        var store = RecordStore.OpenRecordStore(0);
        RecordStore.WriteRecord(3, 123, [1]);
        Assert.Equal((0, 0, 0, -1), (store.GetNumRecords(), store.AddRecord(5), store.GetRecordSize(0), store.GetRecordSize(1)));
        Assert.Equal([], store.ReadRecord(0));
        store.WriteRecord(1, Array.Empty<byte>());
        store.WriteRecord(5, [1]);
        Assert.Equal((6, 8, false, true), (store.GetNumRecords(), store.GetRecordSize(1), store.ExistRecord(2), store.ExistRecord(5)));
        store.RemoveLastRecord();
        Assert.Equal((2, 124), (store.GetNumRecords(), RecordStore.OpenRecordStore(3).GetNumRecords()));
        store.RemoveAllRecord();
        Assert.Equal(0, RecordStore.OpenRecordStore(3).GetNumRecords());
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void ARefusedSaveIsTheirsToMendAndKeepsTheOldOne(bool preferences)
    {
        using var files = new Files();
        RecordStore.SetPreferenceMode(preferences);
        RecordStore.WriteRecord(0, 0, [1]);
        // A folder in the place of the unfinished file is refused like a file without permission.
        string file = Assert.Single(Directory.GetFiles(files.Player, "*0", SearchOption.AllDirectories));
        Directory.CreateDirectory(file + SafeFile.Unfinished);
        var refusal = Assert.Throws<NotPermitException>(() => RecordStore.WriteRecord(0, 0, [2]));
        Assert.EndsWith("<br>" + refusal.Message, refusal.DisplayMessage);
        Assert.Equal([1], RecordStore.ReadRecord(0, 0));
    }

    [Fact]
    public void SeveralRecordsAreWrittenOrNone()
    {
        using var files = new Files();
        var store = RecordStore.OpenRecordStore(0);
        store.WriteRecord(1, [1]);
        Assert.ThrowsAny<Exception>(() => store.WriteRecords(new Dictionary<int, byte[]> { [1] = [2], [2] = [2], [3] = null! }));
        Assert.Equal((false, false), (store.ExistRecord(2), store.ExistRecord(3)));
        Assert.Equal([1], store.ReadRecord(1));
    }

    [Fact]
    public void ABundleIsWrittenWholeOrNotAtAll()
    {
        using var files = new Files();
        RecordStore.WriteRecord(0, 0, [1, 2, 3]);
        RecordStore.WriteRecord(0, 1, []);
        byte[] bundle = RecordStore.ReadAllRecords(null), packed = RecordStore.ReadAllRecords(null, compress: true);
        Assert.Equal(20, bundle.Length);
        Assert.Equal(9, RecordStore.ReadAllRecords([0]).Length);

        RecordStore.WriteRecord(0, 0, [9]);
        byte[][] damaged = [bundle[..^1], [.. bundle, 0, 0, 4, 0, 0, 0, 0, 0], [.. bundle, 0, 0, 0, 2, 255, 255, 255, 255], [1, .. bundle], [2, .. bundle], packed[..^1], []];
        Assert.All(damaged, data => Assert.ThrowsAny<IOException>(() => RecordStore.WriteAllRecords(data)));
        Assert.Equal([9], RecordStore.ReadRecord(0, 0));

        RecordStore.OpenRecordStore(0).RemoveAllRecord();
        RecordStore.WriteAllRecords(bundle);
        Assert.Equal(bundle, RecordStore.ReadAllRecords(null));
        RecordStore.OpenRecordStore(0).RemoveAllRecord();
        RecordStore.WriteAllRecords(packed);
        Assert.Equal(bundle, RecordStore.ReadAllRecords(null));
    }

    [Fact]
    public void RecordsMoveBetweenFilesAndPreferences()
    {
        using var files = new Files();
        RecordStore.WriteRecord(0, 0, [1]);
        RecordStore.WriteRecord(0, 12, [2]);
        Assert.False(RecordStore.Backup(0, 0));
        RecordStore.SetPreferenceMode(false);
        RecordStore.WriteRecord(0, 12, [3]);
        RecordStore.PreferencesToFile();
        Assert.Equal([], Machine.Current.Saves.Keys());
        Assert.Equal([1], RecordStore.ReadRecord(0, 0));
        Assert.Equal([3], RecordStore.ReadRecord(0, 12));

        Assert.True(RecordStore.Backup(0, 0));
        RecordStore.WriteRecord(0, 0, [7]);
        Assert.True(RecordStore.Restore(0, 0));
        Assert.Equal([1], RecordStore.ReadRecord(0, 0));
        Assert.False(RecordStore.ExistBackup(0, 0));

        RecordStore.SetPreferenceMode(true);
        RecordStore.FileToPreferences();
        Assert.Equal(["0000", "0012"], Machine.Current.Saves.Keys());
        Assert.Equal([1], RecordStore.ReadRecord(0, 0));
    }

    /// <summary>Each program that runs in a package has its own records, in either place.</summary>
    [Fact]
    public void RecordsOfAnotherProgramStayWhereTheyAre()
    {
        using var files = new Files();
        try
        {
            RecordStore.WriteRecord(0, 4, [1]);
            Hosted(() =>
            {
                var store = RecordStore.OpenRecordStore(0);
                Assert.Equal((0, 0, 1), (store.GetNumRecords(), store.AddRecord([2]), store.AddRecord([3])));
                RecordStore.SetPreferenceMode(false);
                RecordStore.PreferencesToFile();
                Assert.Equal((2, 3), (store.GetNumRecords(), store.ReadRecord(1)[0]));
            });
            Assert.Equal(["0004"], Machine.Current.Saves.Keys());

            RecordStore.SetPreferenceMode(true);
            RecordStore.FileToPreferences();
            Assert.Equal(["0004"], Machine.Current.Saves.Keys());

            Hosted(() =>
            {
                RecordStore.FileToPreferences();
                Assert.Equal(["0004", "Other/0000", "Other/0001"], Machine.Current.Saves.Keys());
                RecordStore.OpenRecordStore(0).RemoveAllRecord();
            });
            Assert.Equal(["0004"], Machine.Current.Saves.Keys());
        }
        finally
        {
            Config.ROOT_FOLDER = "";
        }

        static void Hosted(Action action)
        {
            Config.ROOT_FOLDER = "Other/";
            RecordStore.Setup();
            action();
            Config.ROOT_FOLDER = "";
            RecordStore.Setup();
        }
    }

    [Fact]
    public void StoreOneStandsForPackagedArchives()
    {
        using var files = new Files(("xls.dat", [1 ^ 5]), ("common.dat", [2 ^ 5]));
        Encrypter.SetEncryptionKey([5]);
        AssetReader.SetSecurity(true);
        RecordStore.SetResourceFiles(["xls", "common.dat"]);
        RecordStore.OpenRecordStore(1).RemoveAllRecord();
        Assert.Equal([1], RecordStore.ReadRecord(1, 0));
        Assert.Equal([2], RecordStore.ReadRecord(1, 1));
    }

    /// <summary>A developer who has no games is asked whether those that come with the program shall be his.</summary>
    [Fact]
    public void TestDataIsOfferedOnce()
    {
        var data = Packed.Write(os =>
        {
            os.Write("TEST"u8.ToArray());
            Packed.WriteList(os, ["0000", "0002"], (to, name) =>
            {
                StreamUtil.WriteString(to, name);
                StreamUtil.Write(to, [(byte)name[3]], true);
            });
        });
        using var files = new Files(("save.bin", data));
        var app = new Asking();
        IApplication.Init(app);
        Machine.Current.Device.Answer = request => new(app.Asked++);    // yes
        (bool debug, bool editor) = (Config.DEBUG, Config.VAVOZ_EDITOR);
        (Config.DEBUG, Config.VAVOZ_EDITOR) = (true, false);
        try
        {
            RecordStore.OpenRecordStore(0);
            RecordStore.OpenRecordStore(0);
            Assert.True(app.Wait(() => app.Asked > 0, 1, 5000));
            Assert.Equal(("30", "32"), (Convert.ToHexString(Machine.Current.Saves.Get("0000")!), Convert.ToHexString(Machine.Current.Saves.Get("0002")!)));
            Assert.False(app.Wait(() => app.Asked > 1, 1, 50));
        }
        finally
        {
            (Config.DEBUG, Config.VAVOZ_EDITOR) = (debug, editor);
        }
    }

    sealed class Asking() : IApplication(null)
    {
        public int Asked;
        protected override void OnUpdate() { }
        protected override void OnDraw() { }
    }
}
