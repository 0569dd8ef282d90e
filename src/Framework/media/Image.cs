namespace ruvod.vavoz.ui;

/// <summary>
/// One picture: a texture, and where it comes from. It is decoded at its first use; those put under expiry are let go
/// when they weren't drawn lately.
/// </summary>
public partial class Image : IDisposable
{
    public enum Format { Default = -1, ARGB32 = 5, ARGB4444 = 2, RGB24 = 3, RGB565 = 7 }
    public enum Filter { Default = -1, Point = 0, Bilinear = 1, Trilinear = 2 }

    public const int ALPHATYPE_OPAQUE = 0, ALPHATYPE_ALPHATEST = 1, ALPHATYPE_TRANSPARENT = 2, ALPHATYPE_OPATRANS = 3;

    /// <summary>What pictures made from a file count as before anybody has read it.</summary>
    const int UnknownSize = 240;

    static readonly List<Image> expiring_ = [];

    readonly byte[]? src_;
    readonly string? file_;
    readonly int rsId_ = -1, rcId_ = -1;
    readonly Filter requestFilter_;
    Texture? texture_, gray_;
    int width_, height_, standardWidth_, standardHeight_, validateFrames_, checkCount_, alphaType_ = -1;
    bool failed_;

    Image(Texture texture, Filter filter)
    {
        requestFilter_ = filter;
        SetTexture(texture);
    }

    /// <summary>Keeps the encoded bytes; decoded at the first use.</summary>
    public Image(byte[] src, Format format, Filter filterMode)
    {
        (src_, requestFilter_) = (src, filterMode);
        (width_, height_) = ReadSize(src);
    }

    /// <summary>A file that came with the program.</summary>
    public Image(string file, Format format, Filter filterMode)
    {
        (file_, requestFilter_) = (file, filterMode);
        (width_, height_) = (UnknownSize, UnknownSize);
    }

    /// <summary>An entry of the archive in a record.</summary>
    public Image(int rsId, int rcId, string file, Format format, Filter filterMode) : this(file, format, filterMode) =>
        (rsId_, rcId_) = (rsId, rcId);

    /// <summary>Decodes now; null when that fails.</summary>
    public static Image? Load(byte[] data, Format format = Format.Default, Filter filterMode = Filter.Default) =>
        Texture.Decode(data) is { } texture ? new(texture, filterMode) : null;

    public static Image CreateImage(int width, int height, Format format = Format.Default, Filter filterMode = Filter.Default) =>
        new(new Texture(width, height), filterMode);

    /// <summary>A target's picture; it counts as the given size, however finely it is painted.</summary>
    internal static Image OfTarget(Texture target, Filter filter, int width, int height) =>
        new(target, filter) { standardWidth_ = width, standardHeight_ = height, alphaType_ = ALPHATYPE_ALPHATEST };

    public ResourceManager? Resource { get; set; }
    public string Name { get; set; } = "";
    public bool IsDisposed { get; private set; }

    /// <summary>The size that drawing reckons with.</summary>
    public int Width => standardWidth_ > 0 ? standardWidth_ : width_;
    public int Height => standardHeight_ > 0 ? standardHeight_ : height_;
    public int GetWidth() => Width;
    public int GetHeight() => Height;

    public void SetStandardResolution(int width, int height) => (standardWidth_, standardHeight_) = (width, height);

    static (int, int) ReadSize(byte[] png) => png.Length < 24 || png[0] != 0x89 ? (UnknownSize, UnknownSize)
        : (System.Buffers.Binary.BinaryPrimitives.ReadInt32BigEndian(png.AsSpan(16)), System.Buffers.Binary.BinaryPrimitives.ReadInt32BigEndian(png.AsSpan(20)));

    void SetTexture(Texture texture)
    {
        texture_ = texture;
        texture.Smooth = requestFilter_ is Filter.Bilinear or Filter.Trilinear;
        (width_, height_) = (texture.Width, texture.Height);
        Stamp();
    }

    /// <summary>Shown in this frame, or just made ready for it.</summary>
    internal void Stamp() => checkCount_ = Config.checkCount_;

    internal Texture? GetTexture() => texture_;

    /// <summary>The picture without its colours.</summary>
    internal Texture? GetGrayTexture()
    {
        if (gray_ != null || texture_ == null || texture_.IsTarget) return gray_;
        gray_ = new Texture(texture_.Width, texture_.Height);
        for (int i = 0; i < gray_.Pixels.Length; i++)
        {
            var p = texture_.Pixels[i];
            byte gray = (byte)((p.R + p.G + p.B) / 3);
            gray_.Pixels[i] = new(gray, gray, gray, p.A);
        }
        return gray_;
    }

    public void Use()
    {
        if (texture_ != null || IsDisposed) return;
        byte[]? bytes = src_ ?? (file_ == null ? null : rsId_ < 0 ? AssetReader.GetData(file_) : ResourceManager.OpenJarCache(rsId_, rcId_).GetData(file_));
        if (bytes == null || Texture.Decode(bytes) is not { } texture)
        {
            if (!failed_) Log.Info($"Image.use() 失敗 [{Name}]" + (file_ == null ? "" : $" file={file_}"));
            failed_ = true;
            return;
        }
        SetTexture(texture);
    }

    /// <summary>Before every draw; a picture that can't be had is left out.</summary>
    public void CheckUse()
    {
        if (texture_ != null) return;
        try
        {
            Use();
        }
        catch (Exception e)
        {
            Log.Info("imageCheckUse", e);
        }
    }

    /// <summary>Lets the texture go; what has a source comes back at its next use.</summary>
    public void Unuse()
    {
        if (src_ == null && file_ == null) return;
        texture_?.Dispose();
        gray_?.Dispose();
        (texture_, gray_) = (null, null);
    }

    /// <summary>Released when it wasn't drawn for more than so many frames.</summary>
    public void SetExpiration(bool yes, int validateFrames)
    {
        validateFrames_ = validateFrames;
        expiring_.Remove(this);
        Stamp();
        if (yes && validateFrames > 0) expiring_.Add(this);
    }

    /// <summary>Once after every painted frame.</summary>
    public static void UnuseExpirationImages()
    {
        for (int i = expiring_.Count - 1; i >= 0; i--)
        {
            var image = expiring_[i];
            if (Config.checkCount_ - image.checkCount_ <= image.validateFrames_) continue;
            if (image.src_ == null && image.file_ == null) image.Dispose();
            else image.Unuse();
        }
    }

    public void Dispose()
    {
        IsDisposed = true;
        expiring_.Remove(this);
        texture_?.Dispose();
        gray_?.Dispose();
        (texture_, gray_, width_, height_, standardWidth_, standardHeight_) = (null, null, 0, 0, 0, 0);
        GC.SuppressFinalize(this);
    }

    /// <summary>Scanned once, when there is something to scan.</summary>
    public int GetAlphaType()
    {
        if (alphaType_ >= 0 || texture_ == null) return Math.Max(alphaType_, ALPHATYPE_OPAQUE);
        bool clear = false, half = false, solid = false;
        foreach (var pixel in texture_.Pixels)
        {
            clear |= pixel.A < 3;
            half |= pixel.A is >= 3 and < 255;
            solid |= pixel.A == 255;
        }
        return alphaType_ = half ? solid ? ALPHATYPE_OPATRANS : ALPHATYPE_TRANSPARENT : clear ? ALPHATYPE_ALPHATEST : ALPHATYPE_OPAQUE;
    }

    /// <summary>0xAARRGGBB; white while there is no texture.</summary>
    public int GetARGBPixel(int x, int y)
    {
        if (texture_ == null) return Graphics.WHITE;
        var p = texture_.Pixels[y * texture_.Width + x];
        return p.A << 24 | p.R << 16 | p.G << 8 | p.B;
    }

    /// <summary>A text drawn into a target; it waits here until the target is drawn on the screen.</summary>
    internal readonly record struct TextRenderTask(string Text, float X, float Y, int Anchor, int Color, Font Font);

    readonly record struct BalloonRenderTask(Balloon Balloon, float X, float Y);

    List<TextRenderTask> texts_ = [], shownTexts_ = [];
    List<BalloonRenderTask> balloons_ = [], shownBalloons_ = [];

    /// <summary>Are the waiting balloons drawn with the picture?</summary>
    public bool IsRenderBalloon { get; set; } = true;

    internal void AddTextRenderTask(TextRenderTask task) => texts_.Add(task);
    internal void AddBalloonRenderTask(Balloon balloon, float x, float y) => balloons_.Add(new(balloon, x, y));

    /// <summary>Balloons that wait leave this place free.</summary>
    internal void MaskBalloons(int x, int y, int width, int height)
    {
        foreach (var task in balloons_) task.Balloon.AddMask(x, y, width, height);
    }

    internal void BeginTasks()
    {
        texts_.Clear();
        balloons_.Clear();
    }

    /// <summary>Without a new picture, what belonged to the last one stays.</summary>
    internal void EndTasks(bool painted)
    {
        if (!painted) return;
        (texts_, shownTexts_) = (shownTexts_, texts_);
        (balloons_, shownBalloons_) = (shownBalloons_, balloons_);
    }

    readonly Font taskFont_ = new();

    internal void DrawTasks(Graphics g, float dx, float dy, float width, float height, float sx, float sy, float swidth, float sheight)
    {
        if (shownTexts_.Count == 0 && shownBalloons_.Count == 0) return;
        float scale = Math.Min(width / swidth, height / sheight);
        int color = g.GetColor();
        g.ClipRect(dx, dy, width, height, push: true);
        g.PushFont();
        Font.PushLocalizeSetting(false);
        try
        {
            foreach (var task in shownTexts_)
            {
                taskFont_.Copy(task.Font);
                taskFont_.SetSize((int)(scale * task.Font.GetHeight() + 0.01f), false);
                g.SetFont(taskFont_);
                g.SetColor(task.Color);
                g.DrawRaw(task.Text, dx + scale * (task.X - sx), dy + scale * (task.Y - sy), task.Anchor);
            }
        }
        finally
        {
            Font.PopLocalizeSetting();
            g.PopFont();
        }
        try
        {
            if (!IsRenderBalloon) return;
            foreach (var task in shownBalloons_) task.Balloon.Draw(g, dx + scale * (task.X - sx), dy + scale * (task.Y - sy), scale, task.X, task.Y);
        }
        finally
        {
            g.SetColor(color);
            g.PopClip();
        }
    }
}
