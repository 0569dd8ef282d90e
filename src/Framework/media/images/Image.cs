namespace ruvod.vavoz.ui;

/// <summary>
/// One picture: a texture, and where it comes from. It is decoded at its first use; those put under expiry are let go
/// when they weren't drawn lately.
/// </summary>
public partial class Image : IDisposable
{
    public enum Format { Default = -1, ARGB32 = 5, ARGB4444 = 2, RGB24 = 3, RGB565 = 7 }
    public enum Filter { Default = -1, Point = 0, Bilinear = 1, Trilinear = 2 }

    public const Format DEFAULT_FORMAT = Format.ARGB32;
    public const Filter DEFAULT_FILTER = Filter.Point;

    /// <summary>What pictures made from a file count as before anybody has read it.</summary>
    const int UnknownSize = 240;

    static readonly List<WeakReference<Image>> all_ = [];
    static int tidyAt_ = 256;

    byte[]? src_;
    string? file_, paletteFile_;
    int rsId_ = -1, rcId_ = -1;
    Format format_ = DEFAULT_FORMAT;
    Filter requestFilter_;
    Texture? texture_, gray_;
    int width_, height_, standardWidth_, standardHeight_;

    /// <summary>Its texture belongs to an offscreen, whose pixels nobody reads or writes.</summary>
    bool isOffscreen_;

    /// <summary>Nothing yet: <see cref="CreateAsyncImage"/> fills such a picture.</summary>
    public Image()
    {
        self_ = new(this);
        lock (all_)
        {
            if (all_.Count >= tidyAt_)
            {
                all_.RemoveAll(entry => !entry.TryGetTarget(out _));
                tidyAt_ = Math.Max(256, all_.Count * 2);
            }
            all_.Add(self_);
        }
    }

    /// <summary>Around a texture, which from now on is its own.</summary>
    public Image(Texture texture) : this() => SetTexture(texture);

    Image(Texture texture, Format format, Filter filter) : this()
    {
        (format_, requestFilter_) = (format, filter);
        SetTexture(texture);
    }

    /// <param name="rgb">0xRRGGBB, the top row first.</param>
    public Image(int[] rgb, int width, int height, Format format, Filter filterMode) : this(Blank(width, height, ref format), format, filterMode)
    {
        SetCreated();
        SetRGBPixels(0, 0, width, height, rgb, 0);
    }

    /// <summary>Keeps the encoded bytes; decoded at the first use.</summary>
    public Image(byte[] src, Format format, Filter filterMode) : this()
    {
        (src_, format_, requestFilter_) = (src, Known(format), filterMode);
        int[] size = GetAreaSize(src);
        (width_, height_) = (size[0], size[1]);
    }

    /// <summary>A file that came with the program.</summary>
    public Image(string file, Format format, Filter filterMode) : this(file, null, format, filterMode) { }

    /// <param name="paletteFile">Other colours for a GIF.</param>
    public Image(string file, string? paletteFile, Format format, Filter filterMode) : this()
    {
        (file_, paletteFile_, format_, requestFilter_) = (file, paletteFile, Known(format), filterMode);
        (width_, height_) = (UnknownSize, UnknownSize);
    }

    /// <summary>An entry of the archive in a record.</summary>
    public Image(int rsId, int rcId, string file, string? paletteFile, Format format, Filter filterMode) : this(file, paletteFile, format, filterMode) =>
        (rsId_, rcId_) = (rsId, rcId);

    /// <summary>Decodes now; null when that fails.</summary>
    public static Image? Load(byte[] data, Format format = Format.Default, Filter filterMode = Filter.Default) =>
        DecodeByteArray(data, format, filterMode) is { } texture ? new(texture, Known(format), filterMode) { alphaType_ = GetAlphaType(data) } : null;

    public static Image? Load(InputStream stream, Format format = Format.Default, Filter filterMode = Filter.Default) =>
        Load(StreamUtil.Read(stream), format, filterMode);

    /// <summary>A packaged file.</summary>
    public static Image? Load(string path, Format format = Format.Default, Filter filterMode = Filter.Default) =>
        AssetReader.GetData(path) is { } data ? Load(data, format, filterMode) : null;

    /// <summary>Blank: clear, or black if the format has no alpha, as the default hasn't.</summary>
    public static Image CreateImage(int width, int height, Format format = Format.Default, Filter filterMode = Filter.Default)
    {
        var image = new Image(Blank(width, height, ref format), format, filterMode);
        image.SetCreated();
        return image;
    }

    static Texture Blank(int width, int height, ref Format format)
    {
        if (format == Format.Default) format = Format.RGB24;
        var texture = new Texture(width, height);
        if (!IsAlphaFormat(format)) texture.Pixels.Fill(new(0, 0, 0, 255));
        return texture;
    }

    /// <summary>An offscreen's picture; it counts as the given size, however finely it is painted.</summary>
    internal static Image OfTarget(int textureWidth, int textureHeight, Format format, Filter filter, int width, int height)
    {
        bool hasAlpha = IsAlphaFormat(format);
        return new(MakeTarget(textureWidth, textureHeight, hasAlpha), format, filter)
        {
            Name = nameof(Offscreen), isOffscreen_ = true, standardWidth_ = width, standardHeight_ = height,
            alphaType_ = hasAlpha ? ALPHATYPE_ALPHATEST : ALPHATYPE_OPAQUE,
        };
    }

    internal bool HasAlpha => IsAlphaFormat(format_);

    /// <summary>Every picture that somebody still has and that wasn't disposed.</summary>
    public static IReadOnlyList<Image> All
    {
        get
        {
            lock (all_) return [.. all_.Select(entry => entry.TryGetTarget(out var image) ? image : null).OfType<Image>()];
        }
    }

    public ResourceManager? Resource { get; set; }
    public string Name { get; set; } = "";
    public string GetName() => Name;
    public void SetName(string name) => Name = name;

    /// <summary>With the folder of its set.</summary>
    public string GetFullName() => Resource is { FolderName: not "" } set ? set.FolderName + "/" + Name : Name;

    /// <summary>Raises the queue in which it is drawn.</summary>
    public int RenderQueue { get; set; }

    /// <summary>Its file is kept in memory.</summary>
    internal bool UseBin { get; set; }

    public bool IsDisposed { get; private set; }

    /// <summary>The size that drawing reckons with.</summary>
    public int Width => standardWidth_ > 0 ? standardWidth_ : width_;
    public int Height => standardHeight_ > 0 ? standardHeight_ : height_;
    public int GetWidth() => Width;
    public int GetHeight() => Height;

    public void SetStandardResolution(int width, int height) => (standardWidth_, standardHeight_) = (width, height);

    static Format Known(Format format) => format == Format.Default ? DEFAULT_FORMAT : format;

    void SetTexture(Texture texture)
    {
        texture_ = texture;
        texture.Smooth = requestFilter_ is Filter.Bilinear or Filter.Trilinear;
        texture.AlphaLocked = !HasAlpha;
        (width_, height_) = (texture.Width, texture.Height);
        Stamp();
    }

    /// <summary>What is drawn: with everything that was drawn into it.</summary>
    internal Texture? GetTexture()
    {
        PlayDrawing();
        return texture_;
    }

    public Texture? GetImage() => GetTexture();
    internal int TextureArea => texture_ == null ? 0 : texture_.Width * texture_.Height;

    public void Dispose()
    {
        IsDisposed = true;
        LeaveLoaded();
        atlasRegion_?.Atlas.RemoveAtlas(this);
        lock (all_) all_.Remove(self_);
        drawing_?.Clear();
        LetTouchesGo(touches_);
        Release();
        (src_, optSrc_, optimize_, file_, paletteFile_, drawing_) = (null, null, null, null, null, null);
        (width_, height_, standardWidth_, standardHeight_) = (0, 0, 0, 0);
        GC.SuppressFinalize(this);
    }

    public override string ToString() => $"[{Name}] {base.ToString()}";
}
