using ruvod.vavoz.system.appli;

namespace ruvod.vavoz.system;

/// <summary>The list of all programs that the maker offers: the packaged one, or a newer one from the server.</summary>
partial class RuvodBase
{
    const string APPLIST_RESOURCE = "applist.txt", APPLIST_FILE = "app/list.bin";

    GameAppli[] appList_ = [];
    int appListDate_;

    /// <summary>The newer one of the two lists that lie here.</summary>
    public void LoadAppList()
    {
        foreach (var (media, file) in ((int, string)[])[(Storage.MEDIA_RESOURCE, APPLIST_RESOURCE), (Storage.MEDIA_DATAFOLDER, APPLIST_FILE)])
        {
            try
            {
                if (!Storage.Exists(media, file) || Storage.Read(media, false, file) is not { } data) continue;
                if (media == Storage.MEDIA_DATAFOLDER) Encrypter.Decode(data);
                var list = LoadAppList(data, out int date);
                if (date > appListDate_) (appList_, appListDate_) = (list, date);
            }
            catch (Exception e) when (e is not ThreadEndException)
            {
                Log.Info(e);
            }
        }
    }

    /// <summary>A date, and lines of cells; the first line tells which cell holds what.</summary>
    public static GameAppli[] LoadAppList(byte[] data, out int date)
    {
        date = -1;
        if (data.Length == 0) return [];
        var stream = new ByteArrayInputStream(data);
        date = StreamUtil.ReadInt(stream);
        string[] lines = (StreamUtil.ReadString(stream) ?? "").Split('\n');
        const int kinds = 50;
        int[] columns = [.. Enumerable.Repeat(-1, kinds)];
        string[] heads = lines[0].Split(',');
        for (int i = 0; i < heads.Length; i++) columns[JInteger.ParseInt(heads[i])] = i;
        return [.. lines.Skip(1).Select(line =>
        {
            string[] cells = line.Split(',');
            string? Text(int kind) => columns[kind] < 0 ? null : cells[columns[kind]];
            int Number(int kind) => Text(kind) is { } text ? JInteger.ParseInt(text) : 0;
            int Date(int kind) => Text(kind) is not { } text ? -1 : JLong.ParseLong(text) switch { -1 => -1, < 0 => 0, var value => (int)value };
            return new GameAppli(Number(0), Text(1)?.ToLowerInvariant().Trim(), Text(2), Text(10), Number(11), Date(12), Text(23), Text(20), Number(21), Date(22));
        })];
    }

    /// <summary>A newer list than that of this date, or null.</summary>
    public byte[]? ConnectAppList(int date) =>
        IsUpdateAppList && Connect($"{GetCommonServer()}com/cgi/appli.php?mode=update&date={date}") is { Length: > 0 } list ? list : null;

    /// <summary>A list that doesn't come, or can't be read, leaves the old one.</summary>
    void UpdateAppList()
    {
        try
        {
            if (ConnectAppList(appListDate_) is not { } data) return;
            var list = LoadAppList(data, out int date);
            (appList_, appListDate_) = (list, date);
            Encrypter.Encode(data);
            Storage.Write(Storage.MEDIA_DATAFOLDER, false, APPLIST_FILE, data);
        }
        catch (Exception e) when (e is not ThreadEndException)
        {
            Log.Info(e);
        }
    }

    /// <param name="languageOnly">Only what speaks the player's language.</param>
    /// <param name="releaseOnly">Only what can be had on this kind of device.</param>
    public GameAppli[] GetAppList(bool languageOnly, bool releaseOnly)
    {
        if (appList_.Length == 0) LoadAppList();
        return [.. appList_.Where(row => (!languageOnly || Speaks(row.Language)) && (!releaseOnly || IsReleased(row)))];

        static bool Speaks(string? language) => string.IsNullOrEmpty(language) ||
            (Language.Japanese() ? language == "ja" : !Language.English() || language == "en");
        static bool IsReleased(GameAppli row) => Config.APPLI_TYPE switch
        {
            Config.APPLITYPE_ANDROID => row.IsReleaseAndroid,
            Config.APPLITYPE_IPHONE => row.IsReleaseIOS,
            Config.APPLITYPE_STEAM => false,
            _ => true,
        };
    }
}
