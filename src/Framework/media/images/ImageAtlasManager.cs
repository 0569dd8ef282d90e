namespace ruvod.vavoz.ui;

/// <summary>The atlases by their numbers. UI thread.</summary>
public class ImageAtlasManager
{
    const int UsualSize = 512;
    const string DumpFolder = "atlas/";

    static ImageAtlasManager? instance_ { get => Only<ImageAtlasManager>.Value; set => Only<ImageAtlasManager>.Value = value; }

    readonly List<ImageAtlas?> imageAtlas_ = [];

    public static ImageAtlasManager GetInstance() => instance_ ??= new();

    public bool IsEnabled { get; private set; } = true;

    /// <summary>While off, nothing is packed any more.</summary>
    public void SetEnable(bool enable) => IsEnabled = enable;

    public int GetAtlasCount() => imageAtlas_.Count;
    public ImageAtlas? GetAtlas(int id) => imageAtlas_[id];

    public void CreateImageAtlas(int id, int width, int height, Image.Format format, Image.Filter filterMode)
    {
        if (IsEnabled) Replace(id, ImageAtlas.CreateImageAtlas(id, width, height, format, filterMode));
    }

    void Replace(int id, ImageAtlas? atlas)
    {
        while (imageAtlas_.Count <= id) imageAtlas_.Add(null);
        imageAtlas_[id]?.Dispose();
        imageAtlas_[id] = atlas;
    }

    /// <summary>There is a square atlas of this size then; below 1 any will do.</summary>
    public void CheckAtlas(int id, int size)
    {
        var (width, height) = id < imageAtlas_.Count ? imageAtlas_[id]?.GetImage().PixelSize ?? default : default;
        if (width == 0 || (size >= 1 && (width, height) != (size, size)))
            CreateImageAtlas(id, size < 1 ? UsualSize : size, size < 1 ? UsualSize : size, Image.Format.ARGB32, Image.Filter.Default);
    }

    public Image.Result ImageToAtlas(int id, Image image)
    {
        if (!IsEnabled) return Image.Result.Failure;
        try
        {
            CheckAtlas(id, 0);
            var region = imageAtlas_[id]!.ImageToAtlas(image);
            return region.Valid || region.Hint ? Image.Result.Success : Image.Result.Over;
        }
        catch (Exception e)
        {
            Log.Info(e);
            return Image.Result.Failure;
        }
    }

    public void ImageToAtlas(int id, int size, Image?[] images, string? hint) => ImageToAtlas(id, 1, size, images, hint);

    /// <summary>Large ones first. What finds no room in the first atlas goes to the next ones, up to so many.</summary>
    public void ImageToAtlas(int id, int max, int size, Image?[] images, string? hint)
    {
        if (!IsEnabled) return;
        CheckAtlas(id, size);
        if (hint != null) imageAtlas_[id]!.SetHint(hint);
        var rest = ImageAtlas.SortForAtlas(images).OfType<Image>().ToList();
        for (int last = id + max - 1; ; CheckAtlas(++id, size))
        {
            Pack();
            if (rest.Count == 0) return;
            imageAtlas_[id]!.RaiseHeightMap();
            Pack();
            if (rest.Count == 0 || id >= last) return;
        }

        void Pack() => rest.RemoveAll(image => image.SetImageAtlasId(id) != Image.Result.Over);
    }

    /// <summary>The picture has a texture of its own again.</summary>
    public void AtlasToImage(Image image) => image.atlasRegion_?.Atlas.AtlasToImage(image);

    public void RemoveAtlas(Image image) => image.atlasRegion_?.Atlas.RemoveAtlas(image);

    /// <summary>Packs one atlas again, or all for −1.</summary>
    public void Compaction(int id)
    {
        if (!IsEnabled) return;
        for (int i = 0; i < imageAtlas_.Count; i++)
            if (id == -1 || id == i) imageAtlas_[i]?.Compaction();
    }

    /// <summary>A picture of a whole atlas. From now on sets take from it what it has.</summary>
    public void LoadImageAtlas(int id, Image image, string hint, string[]? excludeFiles)
    {
        if (!IsEnabled) return;
        if (imageAtlas_.ElementAtOrDefault(id) is { Type: ImageAtlas.Types.Load } atlas && atlas.GetImage() == image) atlas.SetHint(hint, excludeFiles);
        else Replace(id, ImageAtlas.Load(id, image, hint, excludeFiles));
    }

    public Image? LoadImageFromAtlas(string file, byte[] data) =>
        imageAtlas_.Select(atlas => atlas?.LoadImageFromAtlas(file, data)).FirstOrDefault(image => image != null);

    public void Dispose(int id) => Replace(id, null);

    public void Dispose()
    {
        for (int id = imageAtlas_.Count - 1; id >= 0; id--) Dispose(id);
    }

    /// <summary>For developers: all atlases as files in the player's folder, in place of what is there.</summary>
    public void SavePng() => SavePng([.. imageAtlas_.OfType<ImageAtlas>()]);

    public void SavePng(int id) => SavePng([.. imageAtlas_.Skip(id).Take(1).OfType<ImageAtlas>()]);

    static void SavePng(ImageAtlas[] atlases)
    {
        Storage.Delete(Storage.MEDIA_DATAFOLDER, DumpFolder);
        foreach (var atlas in atlases) SavePng(atlas);
    }

    public static void SavePng(ImageAtlas atlas) =>
        atlas.SavePng((suffix, data) => Storage.Write(Storage.MEDIA_DATAFOLDER, false, DumpFolder + atlas.GetImage().Name + suffix, data));
}
