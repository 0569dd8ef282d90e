using System.Diagnostics;

namespace ruvod.vavoz.ui;

/// <summary>
/// A set of pictures, sheets and sounds out of one archive. Their numbers are fixed by the archive's lists and written
/// into the code everywhere.
/// </summary>
public class ResourceManager : IDisposable
{
    /// <summary>The UI thread makes resources for so long, then a frame is painted.</summary>
    const int SliceMs = 150;

    static readonly string[] LIST_FILE = ["img.inf", "seb.inf", "snd.inf"];
    static readonly List<ResourceManager> all_ = [];
    static readonly Dictionary<(int, int), JarInflater> jarCache_ = [];

    /// <summary>A line of a list: its number (−1: the next free one), its file and the options behind it.</summary>
    readonly record struct Entry(int Number, string File, string[] Options)
    {
        public static Entry Parse(string line)
        {
            string[] columns = line.Split('\t');
            string text = columns.Length > 1 ? columns[1] : columns[0];
            string[] pieces = [.. text.Split(',').Select(piece => piece.Trim())];
            return new(columns.Length > 1 ? JInteger.ParseInt(columns[0]) : -1, pieces[0], pieces[1..]);
        }
    }

    public Image?[] img = [];
    public Seb?[] seb = [];
    public SoundBase?[] sound = [];

    /// <summary>Pictures that stand in for those of the same number when sheets are drawn.</summary>
    public Dictionary<int, Image> CustomImages { get; private set; } = [];

    readonly string[] listFile_;
    Entry[][] list_ = [[], [], []];
    string directory_ = "";
    int loadNum_, loadCnt_;
    bool loaded_;

    /// <summary>An empty name leaves a kind out; null is the usual name.</summary>
    public ResourceManager(string? imgList = null, string? sebList = null, string? sndList = null) =>
        listFile_ = [Name(imgList, 0), Name(sebList, 1), Name(sndList, 2)];

    static string Name(string? list, int kind) => list == null ? LIST_FILE[kind] : list == "" || list.Contains('.') ? list : list + ".inf";

    public static IReadOnlyList<ResourceManager> All => all_;

    /// <summary>Of the archive; it stands before the names of its pictures.</summary>
    public string FolderName { get; set; } = "";

    public void Load(byte[] data, int m3dVer = 3)
    {
        using var jar = new JarInflater(data);
        Load(jar, m3dVer);
    }

    /// <summary>A packaged folder, or the archive of its name.</summary>
    public void Load(string directory, int m3dVer = 3)
    {
        using var jar = new JarInflater(Path.ChangeExtension(directory, null));
        Load(jar, m3dVer);
    }

    public void Load(JarInflater jar, int m3dVer = 3)
    {
        LoadReady(jar);
        LoadStart(jar, m3dVer);
    }

    /// <summary>Reads the lists; from here on the progress can be told. A set that is loaded stays as it is.</summary>
    public void LoadReady(JarInflater jar)
    {
        if (loaded_) return;
        Dispose();
        if (jar.GetDirectory() is { } folder)
        {
            directory_ = "Data/" + Config.ROOT_FOLDER + folder;
            if (FolderName == "") FolderName = folder[..Math.Max(0, folder.LastIndexOf(folder.Contains('.') ? '.' : '/'))];
        }
        for (int kind = 0; kind < list_.Length; kind++)
        {
            if (listFile_[kind] == "") continue;
            string[] lines = StringUtil.LoadStringArray(jar, listFile_[kind]) ?? [];
            list_[kind] = [.. lines.Select(line => Entry.Parse(line.Trim()))];
            loadNum_ += lines.Length;
        }
    }

    /// <summary>Makes everything, on whatever thread: pictures are decoded here, only the rest needs the UI thread.</summary>
    public void LoadStart(JarInflater jar, int m3dVer = 3)
    {
        if (loaded_) return;
        all_.Add(this);
        img = Make(0, entry => LoadImage(jar, entry));
        var bySheet = new Dictionary<string, Seb>();
        seb = Make(1, entry => LoadSeb(jar, entry, bySheet));
        sound = Make(2, entry => LoadSound(entry));
        loaded_ = true;
    }

    T?[] Make<T>(int kind, Func<Entry, T?> make) where T : class
    {
        int[] numbers = Numbers(list_[kind]);
        var made = new T?[numbers.Length == 0 ? 0 : Math.Max(numbers.Max() + 1, numbers.Length)];
        var watch = Stopwatch.StartNew();
        for (int i = 0; i < numbers.Length; i++)
        {
            var entry = list_[kind][i];
            try
            {
                if (entry.File != "") made[numbers[i]] = make(entry);
            }
            catch (Exception e) when (e is IOException or ArgumentException or IndexOutOfRangeException)
            {
                Log.Error($"load失敗:{entry.File}", e);
            }
            loadCnt_++;
            if (watch.ElapsedMilliseconds < SliceMs) continue;
            if (!Machine.Current.Ui.IsHere) JThread.Sleep(0);
            watch.Restart();
        }
        return made;
    }

    /// <summary>Lines without a number take the free ones in order.</summary>
    static int[] Numbers(Entry[] entries)
    {
        var used = entries.Select(entry => entry.Number).ToHashSet();
        int next = 0;
        return [.. entries.Select(entry =>
        {
            if (entry.Number >= 0) return entry.Number;
            while (used.Contains(next)) next++;
            return next++;
        })];
    }

    Image? LoadImage(JarInflater jar, Entry entry)
    {
        var filter = Image.Filter.Default;
        int width = 0, height = 0, queue = 0;
        foreach (string option in entry.Options)
        {
            string lower = option.ToLowerInvariant();
            if (lower is "bi" or "tri") filter = Image.Filter.Bilinear;
            else if (lower is "pt" or "bin" or "res" or "24" or "32" or "565" or "4444" or "@") continue;
            else if (lower.StartsWith('@')) JInteger.ParseInt(lower[1..]);
            else if (lower.StartsWith("q+") || lower.StartsWith("q-")) queue = lower[1] == '-' ? -JInteger.ParseInt(lower[2..]) : JInteger.ParseInt(lower[2..]);
            else if (lower.Contains('x'))
            {
                if (lower[0] == 'e' && !Language.English()) continue;
                string[] size = lower.TrimStart('e').Split('x');
                (width, height) = (JInteger.ParseInt(size[0]), JInteger.ParseInt(size[1]));
            }
            else Log.Info($"ｲﾒｰｼﾞのｵﾌﾟｼｮﾝが[bin][res][pt][bi][tri][24][32][565][4444][*.pal][q][@]のどれにも当てはまりません:{entry.File}");
        }
        byte[] data = jar.GetData(entry.File) ?? throw new FileNotFoundException(entry.File);
        var image = Image.Load(data, Image.Format.Default, filter) ?? throw new IOException($"not a picture: {entry.File}");
        (image.Resource, image.Name, image.RenderQueue) = (this, entry.File, queue);
        image.SetStandardResolution(width, height);
        image.GetAlphaType();    // now, not at the first draw
        return image;
    }

    Seb LoadSeb(JarInflater jar, Entry entry, Dictionary<string, Seb> known)
    {
        var sheet = known.TryGetValue(entry.File, out var first) ? new Seb(first)
            : known[entry.File] = new Seb(jar.GetData(entry.File) ?? throw new FileNotFoundException(entry.File));
        (sheet.Resource, sheet.Name) = (this, entry.File);
        foreach (string option in entry.Options)
            if (option.StartsWith('c')) JInteger.ParseInt(option[1..]);
        sheet.Reverse(entry.Options.Any(option => option.StartsWith('u')), entry.Options.Any(option => option.StartsWith('v')));
        return sheet;
    }

    SoundBase? LoadSound(Entry entry)
    {
        string name = Config.ConvertExtension(entry.File.ToLowerInvariant());
        if (!name.EndsWith(".ogg", StringComparison.Ordinal)) return null;
        var made = SoundOGG.Load(directory_ + name);
        made.Name = name;
        return made;
    }

    public int GetProgTotal() => loadNum_;
    public int GetProgNow() => loadCnt_;
    public int GetProgLevel() => loadNum_ == 0 ? 0 : loadCnt_ * 100 / loadNum_;
    public Image? GetImage(int texId) => (uint)texId < (uint)img.Length ? img[texId] : null;

    /// <summary>An archive out of a record, opened once a frame however many ask.</summary>
    public static JarInflater OpenJarCache(int rsId, int rcId)
    {
        if (!jarCache_.TryGetValue((rsId, rcId), out var jar)) jarCache_[(rsId, rcId)] = jar = new(RecordStore.ReadArchive(rsId, rcId));
        return jar;
    }

    public static void CloseJarCache()
    {
        foreach (var jar in jarCache_.Values) jar.Close();
        jarCache_.Clear();
    }

    public void DrawSeb(Graphics g, float x, float y, int seb) => this.seb[seb]?.Draw(g, x, y);
    public void DrawSeb(Graphics g, float x, float y, int seb, int frame) => this.seb[seb]?.Draw(g, x, y, frame, -1);
    public void DrawSeb(Graphics g, float x, float y, int seb, int frame, int layer) => this.seb[seb]?.Draw(g, x, y, frame, layer);
    public void DrawSebAnchor(Graphics g, float x, float y, int seb, int anchor) => this.seb[seb]?.DrawAnchor(g, x, y, anchor);
    public void DrawSebAnchor(Graphics g, float x, float y, int seb, int frame, int anchor) => this.seb[seb]?.DrawAnchor(g, x, y, frame, anchor);

    public void DrawSebAnchor(Graphics g, float x, float y, int seb, int frame, int layer, int anchor) =>
        this.seb[seb]?.DrawAnchor(g, x, y, frame, layer, anchor);

    public void Dispose()
    {
        foreach (var made in sound) made?.Dispose();
        foreach (var made in seb) made?.Dispose();
        foreach (var made in img) made?.Dispose();
        (img, seb, sound, list_) = ([], [], [], [[], [], []]);
        (loadNum_, loadCnt_, loaded_) = (0, 0, false);
        all_.Remove(this);
        GC.SuppressFinalize(this);
    }
}
