namespace form;

/// <summary>
/// A letter to the support: a report, then what the player's game is stored as, cut into parts. It is gathered and sent on
/// a worker thread.
/// </summary>
/// <param name="text">The report.</param>
/// <param name="type">What is sent along.</param>
public class SupportUpload(string text, int type)
{
    /// <summary>The saved game of the current slot; the records in the order of old phones; their two memories.</summary>
    public const int Game = 0, Image = 1, Pads = 2;

    const int PartSize = 51_200;
    const int SystemSize = 2048, GameSize = 148_480;    // places of both records in an image

    readonly string date = RuvodBase.DateStamp();
    string report = $"dev={AppData.GetInstance().platform_}\nver{AppData.APPLI_VERSION}\n{text}{Remark(type)}";
    byte[] data = [];

    static string Remark(int type) => type switch { Image => "\nscratchpad", Pads => "\nall-scratchpad", _ => "" };

    /// <summary>Sends all parts. After a failure the player is asked; only "yes" tries the same part again.</summary>
    /// <returns>Whether everything arrived.</returns>
    public bool Send()
    {
        if (!Insist(() => data = Gather())) return false;
        string url = $"{AppData.URL}save.php?{AppData.GameQuery}";
        Log.Info($"■AppData sendSaveData() url = {url}, data.length = {data.Length}");
        string name = AppData.GetInstance().save_?.strs[AppData.SAVES_NAME] ?? "";
        if (!Insist(() => Post(url, "info", "0", date, StringEx.GetBytes($"{name}\n{report}")))) return false;
        foreach (var (index, part) in data.Chunk(PartSize).Index())
            if (!Insist(() => Post(url, "save", $"{index}", date, part))) return false;
        return true;
    }

    static void Post(string url, string file, string index, string date, byte[] data) =>
        Http.Connect($"{url}&file={file}&index={index}&date=({date})", data, check: true);

    static bool Insist(Action step)
    {
        while (true)
        {
            try
            {
                step();
                return true;
            }
            catch (Exception e) when (e is not ThreadEndException)
            {
                Log.Info(e);
                if (Dialog.Show(Dialog.DIALOG_YESNO, "ｴﾗｰ", "エラーが発生しました。リトライしますか？") != Dialog.BUTTON_YES) return false;
            }
        }
    }

    byte[] Gather()
    {
        if (type == Image) return MakeImage(Read(AppData.RSSYS_SYSSAVE), Read(AppData.RSSYS_SAVE1));
        if (type == Game)
        {
            try
            {
                byte[] game = Read(AppData.RSSYS_SAVE1 + AppData.currentSaveSlot_);
                return game.Length > 0 ? game : throw new FileNotFoundException("no saved game");
            }
            catch (Exception e) when (e is not ThreadEndException)
            {
                if (!report.Contains("\nRecordStore[")) report += $"\nRecordStore[{e.Message}]";
                return Pad(0);
            }
        }
        return [.. Pad(0), .. Pad(1)];
    }

    static byte[] Read(int record) => RecordStore.ReadRecord(AppData.RS_SYSTEM, record);
    static byte[] Pad(int id) => ScratchPad.ReadByteArray(id, 0, ScratchPad.GetSPSize(id)) ?? [];

    /// <summary>Both records, each at its place; the second makes room for a longer first one.</summary>
    internal static byte[] MakeImage(byte[] system, byte[] game)
    {
        if (game.Length > GameSize) throw new IllegalFileException($"a game of {game.Length} bytes");
        int place = Math.Max(SystemSize, system.Length);
        var image = new byte[place + GameSize];
        system.CopyTo(image, 0);
        game.CopyTo(image, place);
        return image;
    }
}
