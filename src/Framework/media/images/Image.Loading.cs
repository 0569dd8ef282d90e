namespace ruvod.vavoz.ui;

// Decoded when it is used, let go when it wasn't drawn for long.
public partial class Image
{
    /// <summary>Makes a picture; called on the UI thread.</summary>
    public delegate Image CreateAsyncMethod();

    const int AsyncDelayMs = 50, AsyncStepMs = 10, AsyncBudgetMs = 10;

    /// <summary>Those with a texture that may go, the latest last. Weak: a forgotten picture is collected all the same.</summary>
    static readonly List<WeakReference<Image>> loaded_ = [];

    static readonly Lock asyncImageLock_ = new();
    static int sourceImageMaxCount_, sourceImageMaxPixels_, sourceImageValidateFrames_;

    /// <summary>What pictures made in the background took of this frame.</summary>
    static long asyncImageTime_;

    readonly WeakReference<Image> self_;
    int localSourceImageValidateFrames_ = -1, checkCount_;
    bool isCreateImage_, isForceExpiration_, lockExpiration_, failed_;

    void SetCreated()
    {
        (isCreateImage_, lockExpiration_) = (true, true);
        EnterLoaded();
    }

    void EnterLoaded()
    {
        lock (loaded_)
        {
            loaded_.Remove(self_);
            loaded_.Add(self_);
        }
    }

    void LeaveLoaded()
    {
        lock (loaded_) loaded_.Remove(self_);
    }

    /// <summary>Shown in this frame, or just made ready for it.</summary>
    internal void Stamp() => checkCount_ = Config.checkCount_;

    /// <param name="area">So many of its pixels are shown.</param>
    internal void Stamp(float area)
    {
        if (Config.COUNT_ENABLE)
        {
            Config.drawImageCount_++;
            Config.drawImageArea_ += (int)area;
            if (checkCount_ != Config.checkCount_) Config.drawSourceImageArea_ += width_ * height_;
        }
        Stamp();
    }

    /// <summary>A picture out of a file; null if it isn't one.</summary>
    public static Texture? DecodeByteArray(byte[] data, Format format, Filter filter)
    {
        var texture = Decode(data, again: true);
        if (texture == null) return null;
        texture.Smooth = filter is Filter.Bilinear or Filter.Trilinear;
        if (!IsAlphaFormat(format))
            foreach (ref var pixel in texture.Pixels) pixel = pixel with { A = 255 };
        return texture;
    }

    static Texture? Decode(byte[] data, bool again)
    {
        try
        {
            return Texture.Decode(data);
        }
        catch (OutOfMemoryException e)
        {
            if (again) return Decode(data, again: false);
            Log.Error("Image", e);
            return null;
        }
    }

    public void Use()
    {
        if (texture_ != null || IsPacked || IsDisposed || (src_ == null && file_ == null)) return;
        if ((src_ ?? ReadSource()) is not { } bytes || DecodeByteArray(bytes, format_, requestFilter_) is not { } texture)
        {
            if (!failed_) Log.Info($"Image.use() 失敗 [{Name}]" + (file_ == null ? "" : $" file={file_}"));
            failed_ = true;
            return;
        }
        LoadOptimize(optSrc_ ?? (file_ == null || HasOptimize ? null : FindFile(GetOptionFile(file_)!)), optimize_?.Images);
        SetTexture(texture);
        if (alphaType_ == -1) alphaType_ = GetAlphaType(bytes);
        EnterLoaded();
        Evict();
        if (ImageAtlasId != -1) ImageAtlasManager.GetInstance().ImageToAtlas(ImageAtlasId, this);
    }

    byte[]? FindFile(string file) => rsId_ < 0 ? AssetReader.GetData(file) : ResourceManager.OpenJarCache(rsId_, rcId_).Read(file);

    byte[]? ReadSource()
    {
        byte[]? bytes = FindFile(file_!);
        return paletteFile_ == null ? bytes : OverwritePaletteData(bytes, FindFile(paletteFile_));
    }

    /// <summary>Takes into memory what is needed to show the picture: its file if that is to be kept so, else its pixels.</summary>
    internal void KeepSource()
    {
        if (UseBin && rsId_ >= 0) (src_, optSrc_) = (ReadSource(), FindFile(GetOptionFile(file_)!));
        else
        {
            Use();
            lockExpiration_ = true;
        }
    }

    /// <summary>What lies in a record can be read again.</summary>
    internal void ForgetSource()
    {
        Unuse();
        if (rsId_ >= 0) (src_, optSrc_) = (null, null);
        lockExpiration_ = true;
    }

    /// <summary>Before every draw; a picture that can't be had is left out.</summary>
    public void CheckUse()
    {
        if (texture_ != null || IsPacked) return;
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
        if (texture_ == null || (src_ == null && file_ == null && !isCreateImage_)) return;
        Release();
        LeaveLoaded();
        atlasRegion_?.Atlas.RemoveAtlas(this);
    }

    /// <summary>Only the texture; the picture keeps its place among the loaded ones.</summary>
    public void Release()
    {
        texture_?.Dispose();
        gray_?.Dispose();
        (texture_, gray_) = (null, null);
    }

    /// <summary>What can't be made again ends with its texture.</summary>
    void LetGo()
    {
        if (isCreateImage_ || isForceExpiration_) Dispose();
        else Unuse();
    }

    /// <summary>0 is no limit.</summary>
    public static void SetSourceImageMaxCount(int count) => sourceImageMaxCount_ = count;
    public static void SetSourceImageMaxPixels(int pixels) => sourceImageMaxPixels_ = pixels;

    /// <summary>For all that have no time of their own; 0 is for ever.</summary>
    public static void SetSourceImageValidateFrames(int frames) => sourceImageValidateFrames_ = frames;

    /// <summary>Above a limit those go first that weren't drawn for long, and of them the small ones; never the latest.</summary>
    static void Evict()
    {
        if (sourceImageMaxCount_ <= 0 && sourceImageMaxPixels_ <= 0) return;
        lock (loaded_)
        {
            var images = loaded_.Select(entry => entry.TryGetTarget(out var image) ? image : null).OfType<Image>().ToList();
            while (images.Count >= 2 && IsTooMuch(images))
            {
                var first = images.SkipLast(1).MaxBy(Score)!;
                images.Remove(first);
                if (Config.USE_UNUSE_CHECK && Config.checkCount_ == first.checkCount_ + 1) Log.Info($"[{first.Name}] use-unuse");
                first.LetGo();
            }
        }

        static bool IsTooMuch(List<Image> images) =>
            (sourceImageMaxCount_ > 0 && images.Count > sourceImageMaxCount_)
            || (sourceImageMaxPixels_ > 0 && images.Sum(image => (long)image.width_ * image.height_) > sourceImageMaxPixels_);

        static long Score(Image image) => (Config.checkCount_ - image.checkCount_) * 1000L - image.width_ * image.height_ / 100;
    }

    /// <summary>Released when it wasn't drawn for more than so many frames; −1 is as long as all others, 0 for ever.</summary>
    public void SetExpiration(bool yes, int validateFrames)
    {
        (localSourceImageValidateFrames_, lockExpiration_) = (validateFrames, !yes);
        Stamp();
        if (src_ != null || file_ != null || isCreateImage_) return;
        isForceExpiration_ = true;
        if (!yes) LeaveLoaded();
        else if (texture_ != null) EnterLoaded();
    }

    public bool IsExpiration() => !lockExpiration_;

    /// <summary>Once after every painted frame.</summary>
    public static void UnuseExpirationImages()
    {
        asyncImageTime_ = 0;
        lock (loaded_)
        {
            for (int i = loaded_.Count - 1; i >= 0; i--)
            {
                if (!loaded_[i].TryGetTarget(out var image))
                {
                    loaded_.RemoveAt(i);
                    continue;
                }
                int frames = image.localSourceImageValidateFrames_ == -1 ? sourceImageValidateFrames_ : image.localSourceImageValidateFrames_;
                if (frames > 0 && !image.lockExpiration_ && Config.checkCount_ - image.checkCount_ > frames) image.LetGo();
            }
        }
    }

    /// <summary>An empty picture, filled soon. All that are made so share a few milliseconds of each frame.</summary>
    public static Image CreateAsyncImage(CreateAsyncMethod method)
    {
        var image = new Image();
        new JThread(() =>
        {
            JThread.Sleep(AsyncDelayMs);
            while (Volatile.Read(ref asyncImageTime_) >= AsyncBudgetMs) JThread.Sleep(AsyncStepMs);
            lock (asyncImageLock_) Machine.Current.Ui.Run(() => image.Fill(method), wait: true);
        }).Start();
        return image;
    }

    void Fill(CreateAsyncMethod method)
    {
        long start = JSystem.CurrentTimeMillis();
        var made = method();
        if (IsDisposed) made.Dispose();
        else TakeOver(made);
        asyncImageTime_ += Math.Max(0, JSystem.CurrentTimeMillis() - start);
    }

    /// <summary>Everything that the other one is; it is left empty.</summary>
    void TakeOver(Image made)
    {
        made.PlayDrawing();
        int atlas = made.ImageAtlasId;
        made.atlasRegion_?.Atlas.AtlasToImage(made);
        (Name, Resource, src_, file_, paletteFile_, rsId_, rcId_) = (made.Name, made.Resource, made.src_, made.file_, made.paletteFile_, made.rsId_, made.rcId_);
        (width_, height_, standardWidth_, standardHeight_) = (made.width_, made.height_, made.standardWidth_, made.standardHeight_);
        (format_, requestFilter_, texture_, checkCount_) = (made.format_, made.requestFilter_, made.texture_, made.checkCount_);
        (lockExpiration_, isCreateImage_, isForceExpiration_) = (made.lockExpiration_, made.isCreateImage_, made.isForceExpiration_);
        (RenderQueue, UseBin, optSrc_, optimize_) = (made.RenderQueue, made.UseBin, made.optSrc_, made.optimize_);
        (transparentColor_, alpha_, alphaType_) = (made.transparentColor_, made.alpha_, made.alphaType_);
        bool listed;
        lock (loaded_) listed = loaded_.Contains(made.self_);
        made.texture_ = null;
        made.Dispose();
        if (listed) EnterLoaded();
        if (atlas != -1) SetImageAtlasId(atlas);
    }
}
