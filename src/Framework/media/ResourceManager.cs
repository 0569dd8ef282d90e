using System.Reflection;

namespace ruvod.vavoz.ui;

/// <summary>
/// A set of pictures, sheets and sounds out of one archive. Their numbers are fixed by the archive's lists and written
/// into the code everywhere.
/// </summary>
public partial class ResourceManager : IDisposable
{
    const int RECORDNAME_IMAGE = 1, RECORDNAME_SEB = 2, RECORDNAME_SOUND = 4;

    static readonly Lock allLock_ = new();    // sets are loaded on any thread
    static List<ResourceManager> all_ => Only<List<ResourceManager>>.Value ??= [];

    public Image?[] img = [];
    public Seb?[] seb = [];
    public SoundBase?[] sound = [];

    string directory_ = "";
    int rsId_ = -1, rcId_ = -1, loadNum_, loadCnt_, recordNameBits_ = 255;
    bool loaded_;

    /// <summary>An empty name leaves a kind out; null is the usual name.</summary>
    public ResourceManager(string? imgList = null, string? sebList = null, string? sndList = null,
        string? figList = null, string? actList = null, string? texList = null, string? grpList = null) =>
        listFile_ = [.. new[] { imgList, sebList, sndList, figList, actList, texList, grpList }.Select(GetListName)];

    /// <summary>Sets that were loaded and not yet disposed.</summary>
    public static IReadOnlyList<ResourceManager> All
    {
        get { lock (allLock_) return [.. all_]; }
    }

    /// <summary>Pictures that stand in for those of the same number when sheets are drawn.</summary>
    public Dictionary<int, Image> CustomImages { get; private set; } = [];

    /// <summary>Of the archive; it stands before the names of its pictures.</summary>
    public string FolderName { get; set; } = "";
    public string GetFolderName() => FolderName;
    public void SetFolderName(string? name) => FolderName = CutName(name ?? "");

    /// <summary>Up to the last dot, or else the last slash.</summary>
    static string CutName(string name)
    {
        int end = name.LastIndexOf('.') is var dot and >= 0 ? dot : name.LastIndexOf('/');
        return end < 0 ? name : name[..end];
    }

    /// <summary>Which things keep their file's name: 1 pictures, 2 sheets, 4 sounds.</summary>
    public ResourceManager SetRecordNameBits(int bits)
    {
        recordNameBits_ = bits;
        return this;
    }

    public int GetRecordNameBits() => recordNameBits_;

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

    /// <summary>An archive that a module of the program carries in itself.</summary>
    public void Load(Assembly assembly, string name, int m3dVer = 3)
    {
        using var jar = new JarInflater(assembly, name);
        Load(jar, m3dVer);
    }

    /// <summary>An archive in a record. Its pictures are read when they are first drawn.</summary>
    public void Load(int rsId, int rcId, int m3dVer = 3)
    {
        using var jar = new JarInflater(RecordStore.ReadArchive(rsId, rcId));
        Load(jar, rsId, rcId, m3dVer);
    }

    public void Load(JarInflater jar, int m3dVer = 3) => Load(jar, -1, -1, m3dVer);

    void Load(JarInflater jar, int rsId, int rcId, int m3dVer)
    {
        (rsId_, rcId_) = (rsId, rcId);
        LoadReady(jar);
        LoadStart(jar, m3dVer);
    }

    public void LoadReady(byte[] data)
    {
        using var jar = new JarInflater(data);
        LoadReady(jar);
    }

    /// <summary>Reads the lists; from here on the progress can be told. A set that is loaded stays as it is.</summary>
    public void LoadReady(JarInflater jar)
    {
        if (loaded_) return;
        Dispose();
        string? folder = jar.GetDirectory();
        directory_ = folder == null ? "" : "Data/" + Config.ROOT_FOLDER + folder;
        if (FolderName == "") SetFolderName(folder);
        for (int kind = 0; kind < list_.Length; kind++) SetLoadFileList(kind, ReadList(jar, listFile_[kind]));
    }

    public void LoadStart(byte[] data, int m3dVer = 3)
    {
        using var jar = new JarInflater(data);
        LoadStart(jar, m3dVer);
    }

    /// <summary>
    /// Makes everything, on whatever thread: pictures are decoded here, only the rest needs the UI thread. A set that is
    /// loaded takes from a second archive what its lists leave to one.
    /// </summary>
    public void LoadStart(JarInflater jar, int m3dVer = 3)
    {
        lock (allLock_)
            if (!all_.Contains(this)) all_.Add(this);
        (int Number, string Text)[][] lines = [.. list_.Select(list => loaded_ ? Placed(list) : Numbered(list))];
        img = Make("loadImage", img, lines[RES_IMAGE], text => LoadImage(jar, text));
        var firsts = new Dictionary<string, Seb>();
        seb = Make("loadSeb", seb, lines[RES_SEB], text => LoadSeb(jar, text, firsts));
        sound = Make("loadSound", sound, lines[RES_SOUND], LoadSound);
        loadCnt_ += lines[RES_FIGURE..].Sum(kind => kind.Length);    // only read
        list_ = [.. lines.Select(Place)];
        for (int i = 0; i < img.Length; i++) img[i]?.LoadOptimize(jar.Read(Image.GetOptionFile(GetFileName(list_[RES_IMAGE][i]))!), img);
        PackImages();
        loaded_ = true;
    }

    /// <summary>What can't be made is told and left out; only a wrong number in the list ends the whole load.</summary>
    T?[] Make<T>(string task, T?[] before, (int Number, string Text)[] lines, Func<string, T?> make) where T : class
    {
        var made = new T?[Math.Max(before.Length, CountNumbers(lines))];
        before.CopyTo(made, 0);
        foreach (var (number, text) in lines)
        {
            loadCnt_++;
            if (!CheckFileEffective(text)) continue;
            try
            {
                made[number] = make(text) ?? made[number] ?? throw new FileNotFoundException(text);
            }
            catch (Exception e) when (e is IOException or ArgumentException or IndexOutOfRangeException)
            {
                Log.Error($"{task}に失敗:{text}", e);
            }
        }
        return made;
    }

    public int GetProgTotal() => loadNum_;
    public int GetProgNow() => loadCnt_;
    public int GetProgLevel() => loadNum_ == 0 ? 0 : loadCnt_ * 100 / loadNum_;

    /// <summary>The picture of a sheet's cell.</summary>
    public Image? GetImage(int texId) =>
        CustomImages.TryGetValue(texId, out var custom) && !custom.IsDisposed ? custom : (uint)texId < (uint)img.Length ? img[texId] : null;

    public void Dispose() => Dispose(keepFileList: false);

    public void Dispose(bool keepFileList)
    {
        foreach (var made in sound) made?.Dispose();
        foreach (var made in seb) made?.Dispose();
        foreach (var made in img) made?.Dispose();
        (img, seb, sound, CustomImages) = ([], [], [], []);
        (loadNum_, loadCnt_, loaded_) = (0, 0, false);
        if (!keepFileList) Array.Fill(list_, []);
        lock (allLock_) all_.Remove(this);
        GC.SuppressFinalize(this);
    }
}
