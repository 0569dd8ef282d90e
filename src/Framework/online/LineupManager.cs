using System.Text;
using System.Text.RegularExpressions;

namespace ruvod.vavoz.system.lineup.ui;

/// <summary>
/// Adverts for the maker's other products: a list that came with the program or, newer, from the server, of which a start
/// draws some. A game with adverts derives its own.
/// </summary>
public class LineupManager
{
    const string Archive = "lineup.dat";
    internal const string List = "list.bin", Stamp = "update.txt";

    /// <summary>Show counts are stored by the game's number, and their length in 16 bits.</summary>
    const int LastGame = short.MaxValue - 1;

    /// <summary>What has never been shown, and is important, comes first.</summary>
    const int Boost = 10_000_000;

    public static LineupManager? instance_ { get => Only<LineupManager>.Value; set => Only<LineupManager>.Value = value; }
    public static LineupManager? GetInstance() => instance_;

    LineupData[] lineupList_ = [], showLineups_ = [];
    int[] showCount_ = [];

    static string AppliLinkUrl =>
        $"market://details?id=<0>&referrer=utm_source%3Dappli%26utm_medium%3Dhouse_ad%26utm_content%3D{IApplication.GetCurrentApp().GetPackageName().Split('.')[^1]}_title%26utm_campaign%3Dbanner";

    public virtual void Init() { }

    /// <summary>Names come from the server: nothing but letters, digits, "_", "-" and single dots leads to a file.</summary>
    public static bool IsPlainName(string name) => Regex.IsMatch(name, @"^[A-Za-z0-9_.-]+\z") && !name.Contains("..");

    public static bool ExistPreferences(string name) => IsPlainName(name) && Storage.Exists(Storage.MEDIA_DATAFOLDER, "lineup/" + name);
    public static byte[]? GetPreferences(string name) => ExistPreferences(name) ? Storage.Read(Storage.MEDIA_DATAFOLDER, false, "lineup/" + name) : null;

    public static void PutPreferences(string name, byte[]? data)
    {
        if (IsPlainName(name)) Storage.Write(Storage.MEDIA_DATAFOLDER, false, "lineup/" + name, data ?? []);
    }

    static JarInflater? OpenArchive() => Storage.Read(Storage.MEDIA_RESOURCE, false, Archive) is { } data ? new(data) : null;

    /// <summary>A file of the packaged archive.</summary>
    internal static byte[]? ReadPackaged(string name)
    {
        using var archive = OpenArchive();
        return archive?.Read(name);
    }

    public void Load(byte[] data) => Packed.Read(data, stream =>
    {
        int count = StreamUtil.ReadShort(stream);
        List<int> counts = [];
        for (int i = 0; i < count; i++) counts.Add(StreamUtil.ReadByte(stream));
        showCount_ = [.. counts];
    });

    public byte[] Write() => Packed.Write(os =>
    {
        StreamUtil.WriteShort(os, showCount_.Length);
        foreach (int count in showCount_) StreamUtil.WriteByte(os, count);
    });

    public bool CheckShowableLineup() => showLineups_.Length > 0;
    public LineupData[] GetShowableLineups() => showLineups_;

    public void UnloadImage()
    {
        foreach (var entry in lineupList_) entry.UnloadImage();
    }

    /// <summary>All adverts, from the lists that lie here.</summary>
    public LineupData[] GetLineups()
    {
        if (lineupList_.Length == 0) LoadStoredList();
        return lineupList_;
    }

    void LoadStoredList()
    {
        foreach (byte[]? list in (byte[]?[])[GetPreferences(List), ReadPackaged(List)])
            if (list is { Length: > 0 } && LoadLineupList(list)) return;
    }

    /// <summary>Replaces the list; one that can't be read leaves the old one, and answers false.</summary>
    public bool LoadLineupList(byte[] data)
    {
        try
        {
            string link = AppliLinkUrl;
            var rows = Encoding.UTF8.GetString(Compressor.Expand(data)).Split('\n').Select(line => Row(line, link)).ToArray();
            // The player's language, or the next lower one that has any.
            LineupData[] found = [];
            for (int language = Language.Get(); language >= 0 && found.Length == 0; language--)
                found = [.. rows.Select(row => row.ElementAtOrDefault(language)).OfType<LineupData>()];
            lineupList_ = found;
            return true;
        }
        catch (Exception e) when (e is not ThreadEndException)
        {
            Log.Info(e);
            return false;
        }
    }

    /// <summary>A game's adverts by language; null where there is none to show.</summary>
    static LineupData?[] Row(string line, string link)
    {
        string[] cells = StringUtil.Split(line, "\t");
        int game = JInteger.ParseInt(cells[0]);
        return [.. cells.Skip(1).Select(cell =>
        {
            var entry = new LineupData();
            entry.Load(game, cell, link);
            return game is >= 0 and <= LastGame && entry.GetRatio() > 0 ? entry : null;
        })];
    }

    /// <summary>Asks for a newer list and draws so many adverts to show; all of them or none. Worker thread.</summary>
    public void Start(int num)
    {
        if (!Storage.Exists(Storage.MEDIA_RESOURCE, Archive)) return;
        if (!UpdateList()) LoadStoredList();    // anew, for the player may speak another language by now
        if (lineupList_.Length == 0) return;
        LineupSources.TakeImages(lineupList_);
        int games = lineupList_.Max(entry => entry.GetGameId()) + 1;
        if (showCount_.Length < games) Array.Resize(ref showCount_, games);

        int most = int.MaxValue / lineupList_.Length;    // so that all together stay a number
        int[] weights = [.. lineupList_.Select(entry =>
            (int)Math.Min(most, (long)entry.GetRatio() + (showCount_[entry.GetGameId()] == 0 && entry.GetPriority() >= 1 ? Boost : 0)))];
        var random = new JRandom(JSystem.CurrentTimeMillis());
        List<LineupData> chosen = [];
        while (chosen.Count < num && weights.Sum() is var sum and >= 1)
        {
            int drawn = random.NextInt(sum), i = 0;
            while ((drawn -= weights[i]) >= 0) i++;
            weights[i] = 0;
            if (FetchImage(lineupList_[i])) chosen.Add(lineupList_[i]);
        }
        if (chosen.Count < num)
        {
            UnloadImage();
            return;
        }
        foreach (var entry in chosen) showCount_[entry.GetGameId()]++;
        showLineups_ = [.. chosen];
    }

    /// <summary>A new list and its stamp are kept only if the list can be read: the stamp is sent back, and a broken list would stay.</summary>
    bool UpdateList()
    {
        try
        {
            byte[] stamp = GetPreferences(Stamp) is { Length: > 0 } stored ? stored : ReadPackaged(Stamp) ?? [];
            if (RuvodBase.GetInstance().ConnectLineupList(StringUtil.GetString(stamp)) is not { Length: > 1 } reply || !LoadLineupList(reply[0])) return false;
            PutPreferences(List, reply[0]);
            PutPreferences(Stamp, reply[1]);
            LineupSources.TakeList(reply[0], reply[1]);
            return true;
        }
        catch (Exception e) when (e is not ThreadEndException)
        {
            Log.Info(e);
            return false;
        }
    }

    static bool FetchImage(LineupData entry)
    {
        string name = entry.GetFileName();
        try
        {
            if (entry.LoadImage()) return true;
            if (name == "" || RuvodBase.GetInstance().ConnectLineupImage(name) is not { Length: > 0 } reply) return false;
            entry.LoadImage(reply[0]);
            if (entry.GetImage() != null) PutPreferences(name, reply[0]);
        }
        catch (Exception e) when (e is not ThreadEndException)
        {
            Log.Info(e);
        }
        return entry.GetImage() != null;
    }
}
