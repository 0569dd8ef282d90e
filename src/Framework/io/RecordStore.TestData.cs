namespace ruvod.vavoz.io;

// Developers may begin with games that come with the program.
public partial class RecordStore
{
    const string TestDataFile = "save.bin";

    static bool testDataDialog_;

    /// <summary>Asks once a run, while there are no games yet. Nobody waits for the answer.</summary>
    void OfferTestData()
    {
        if (!Config.DEBUG || Config.VAVOZ_EDITOR || testDataDialog_ || rsId_ != GameStore || GetNumRecords() > 0) return;
        testDataDialog_ = true;
        if (AssetReader.GetData(TestDataFile) is not { } data || !data.AsSpan().StartsWith("TEST"u8)) return;
        IApplication.instance_.GetHandler().PostDelayed(() =>
        {
            var dialog = new Dialog(Dialog.DIALOG_YESNO, "確認");
            dialog.SetText("テストデータを使いますか？");
            dialog.Show(answer =>
            {
                if (answer == Dialog.BUTTON_YES) TakeTestData(data);
            });
        }, 0);
    }

    /// <summary>The records lie in it as they are stored. All are read before the first is written.</summary>
    static void TakeTestData(byte[] data)
    {
        using var stream = new ByteArrayInputStream(data);
        stream.Skip("TEST".Length);
        var records = Packed.ReadList(stream, s => (Name: StreamUtil.ReadString(s), Data: StreamUtil.Read(s, true)));
        var store = new RecordStore(GameStore);
        foreach (var (name, stored) in records)
            if (name != null && stored != null) store.WriteStored(name, stored);
    }
}
