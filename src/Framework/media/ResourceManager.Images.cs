using System.Diagnostics;

namespace ruvod.vavoz.ui;

// All pictures of a set at once, and the archives that pictures out of records are read from.
public partial class ResourceManager
{
    /// <summary>Does the work for one thing; false when there is none of that number.</summary>
    public delegate bool AsyncProcessMethod(int index);

    /// <summary>The UI thread works on pictures for so long, then it serves others.</summary>
    const long SliceMs = 200;

    static readonly Dictionary<(int, int), JarInflater> jarCache_ = [];

    /// <summary>The same while a set is loaded.</summary>
    public static int YieldTime { get; set; } = 150;

    /// <summary>Things 0, 1, 2 … on the UI thread, in slices of so many milliseconds; returns when all are done.</summary>
    public static void StartAsyncTask(long yieldTime, AsyncProcessMethod method)
    {
        int next = 0;
        bool more = true;
        while (more) Machine.Current.Ui.Run(Slice, wait: true);

        void Slice()
        {
            long start = Stopwatch.GetTimestamp();
            do more = method(next++);
            while (more && Stopwatch.GetElapsedTime(start).TotalMilliseconds < yieldTime);
        }
    }

    void ForEachImage(Action<Image> work) => StartAsyncTask(SliceMs, index =>
    {
        if (index >= img.Length) return false;
        if (img[index] is { } image) work(image);
        return true;
    });

    public void UseAllImages() => ForEachImage(image => image.Use());
    public void UnuseAllImages() => ForEachImage(image => image.Unuse());

    /// <summary>Pictures out of a record are taken into memory, so that the record is needed no more; they stay.</summary>
    public void LoadJarImages() => ForEachImage(image => image.KeepSource());
    public void DisposeJarImages() => ForEachImage(image => image.ForgetSource());

    /// <summary>Those whose list says so go into atlases.</summary>
    void PackImages()
    {
        var atlases = img.OfType<Image>().Where(image => image.ImageAtlasId != -1 && image.atlasRegion_ == null).GroupBy(image => image.ImageAtlasId).OrderBy(atlas => atlas.Key).ToArray();
        if (atlases.Length == 0) return;
        StartAsyncTask(YieldTime, index =>
        {
            ImageAtlasManager.GetInstance().ImageToAtlas(atlases[index].Key, -1, [.. atlases[index]], null);
            return index + 1 < atlases.Length;
        });
    }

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
}
