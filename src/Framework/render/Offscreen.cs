namespace ruvod.vavoz.graphics;

/// <summary>
/// A picture that is painted anew when its painter wants it and then drawn like any other. Texts and balloons drawn into
/// it wait on its image and appear when that is drawn on the screen, as sharp as all others.
/// </summary>
public partial class Offscreen : IDisposable
{
    /// <summary>Paints; false leaves the last picture as it is.</summary>
    public delegate bool RenderMethod(Graphics g, Offscreen target);

    /// <summary>Size in units and filter of the target, asked each frame.</summary>
    public delegate void GetLayoutMethod(out int width, out int height, out Image.Format format, out Image.Filter filter);

    const int ResolutionMax = 4096, SmallestSide = 32;

    internal static readonly List<Offscreen> offscreenList_ = [];
    static bool rendering_, warned_;
    static float lowDepthScaling_ = 1;

    readonly RenderMethod? DynamicRender;
    readonly int order_, density_;

    /// <summary>What the painter draws, and what it drew last.</summary>
    DrawList list_ = new(), lastList_ = new();

    /// <summary>The pictures in them.</summary>
    List<Image> images_ = [], lastImages_ = [];

    Graphics? graphics_;
    int useDensity_;
    bool isDisposed_;
    Rgba? clear_;    // the colour with which the next picture begins; else it is painted over the last

    Offscreen(RenderMethod? dynamicRender, RenderMethod? staticRender, GetLayoutMethod layout, int order, int density)
    {
        (DynamicRender, StaticRender, GetLayout, order_, density_) = (dynamicRender, staticRender, layout, order, Math.Max(1, density));
        Image = UpdateLayout();
    }

    public GetLayoutMethod GetLayout { get; }
    public Image Image { get; private set; }

    /// <summary>Of the texture, in pixels.</summary>
    public int Width => Image.GetTexture()?.Width ?? 0;
    public int Height => Image.GetTexture()?.Height ?? 0;
    public int GetWidth() => Width;
    public int GetHeight() => Height;

    /// <summary>Pixels a unit, as asked for.</summary>
    public int Density => density_;

    /// <summary>Nothing of the last picture is left, or a layer changed: a painter that skips frames should paint.</summary>
    public bool IsEmpty { get; private set; }

    /// <summary>Is any of them being painted?</summary>
    public static bool IsRendering() => rendering_;

    public static int GetDepthBits() => Config.LOWDEPTH_TEST ? 16 : 24;

    /// <summary>Kept for those who ask; depths are exact here.</summary>
    public static void SetLowDepthScaling(float scaling) => lowDepthScaling_ = scaling;
    public static float GetLowDepthScaling() => lowDepthScaling_;

    /// <param name="staticRender">Paints what is kept from frame to frame and shown together with the rest; null for nothing.</param>
    /// <param name="order">Targets with a lower one are painted first.</param>
    public static Offscreen CreateOffscreen(RenderMethod? dynamicRender, RenderMethod? staticRender, GetLayoutMethod layout, int order, int density) =>
        Machine.Current.Ui.Run(() =>
        {
            var target = new Offscreen(dynamicRender, staticRender, layout, order, density);
            int index = offscreenList_.FindIndex(other => other.order_ > order);
            offscreenList_.Insert(index < 0 ? offscreenList_.Count : index, target);
            return target;
        });

    /// <summary>Sides are powers of two, so that a window that grows bit by bit doesn't make a new target each time.</summary>
    Image UpdateLayout()
    {
        GetLayout(out int width, out int height, out var format, out var filter);
        int last = useDensity_;
        useDensity_ = density_;
        while (useDensity_ > 1 && Math.Max(width, height) * useDensity_ > ResolutionMax) useDensity_--;
        if (useDensity_ != density_ && Config.DEBUG && !warned_)
        {
            warned_ = true;
            Log.Info($"オフスクリーンの解像度が最大サイズを超えたため、density が {density_} から {useDensity_} へ低下しました。");
        }
        if (useDensity_ != last) staticRendered_ = false;    // what is kept has the old size
        int w = Side(width * useDensity_), h = Side(height * useDensity_);
        if (graphics_ != null && Image.GetTexture() is { } old && old.Width == w && old.Height == h
            && Image.HasAlpha == Image.IsAlphaFormat(format))
        {
            old.Smooth = filter is Image.Filter.Bilinear or Image.Filter.Trilinear;
            return Image;
        }
        if (graphics_ != null) Image.Dispose();
        Image = Image.OfTarget(w, h, format, filter, w / useDensity_, h / useDensity_);
        graphics_ = new(this, list_, Image);
        layers_?.SetTarget(Image, w, h);
        Clear(0);
        return Image;
    }

    static int Side(int size) => Math.Clamp(Image.GetPowerOf2Value(size), SmallestSide, ResolutionMax);

    public static void UpdateLayouts()
    {
        foreach (var target in offscreenList_) target.UpdateLayout();
    }

    public static void PaintAll()
    {
        if (IApplication.GetCurrentApp().GetFormManager()?.IsFormChanging() == true) return;    // another thread is at the forms: the last pictures stay
        for (int i = 0; i < offscreenList_.Count; i++) offscreenList_[i].Render();
    }

    /// <summary>Paints at once. A painter's exception is logged; other pictures and the screen are painted all the same.</summary>
    public void Render()
    {
        if (!Machine.Current.Ui.IsHere)
        {
            Machine.Current.Ui.Run(Render, wait: true);
            return;
        }
        if (isDisposed_) return;
        using var sample = Profiler.Sample("Offscreen");
        var screen = Graphics.GetCurrent();
        bool wasRendering = rendering_, isInner = IApplication.GetCurrentApp().IsRendering();
        rendering_ = true;
        try
        {
            UpdateLayers();
            bool isNew = Paint(DynamicRender, isInner) || layersChanged_;
            if (isNew) Compose();
            if (blur_) BlurPicture(isNew);
        }
        catch (Exception e)
        {
            Log.Error(e);
        }
        finally
        {
            rendering_ = wasRendering;
            if (screen != null) Graphics.SetCurrent(screen);
        }
    }

    bool Paint(RenderMethod? render, bool isInner)
    {
        list_.Clear();
        images_.Clear();
        graphics_!.Begin(list_, Width, Height, isInner);
        graphics_.Scale(useDensity_ * 100);
        Image.BeginTasks();
        bool painted = false;
        try
        {
            painted = render == null || render(graphics_, this);
        }
        finally
        {
            IsEmpty = false;
            Image.EndTasks(painted);
            if (painted && !dynamicTransform_.IsIdentity) Image.MoveTasks(dynamicTransform_, useDensity_);
        }
        if (painted) (list_, lastList_, images_, lastImages_) = (lastList_, list_, lastImages_, images_);
        else KeepLast();
        return painted;
    }

    /// <summary>Layers may change below the last drawing, which is then played again.</summary>
    void KeepLast()
    {
        foreach (var image in lastImages_) image.Stamp();
        IsEmpty = lastList_.IsBroken;
    }

    internal void Use(Image image)
    {
        if (images_.Count == 0 || images_[^1] != image) images_.Add(image);
    }

    /// <summary>The next picture begins with nothing but this colour. Painters call it, too: it lies below all that they draw.</summary>
    public void Clear(int argb) => (clear_, IsEmpty) = (Rgba.FromArgb(argb), true);

    public void Clear(int r, int g, int b, int a) => Clear(Graphics.GetColorOfRGB(r, g, b, a));

    public void Dispose()
    {
        GC.SuppressFinalize(this);
        Machine.Current.Ui.Run(End, wait: true);
    }

    void End()
    {
        isDisposed_ = true;
        offscreenList_.Remove(this);
        list_.Clear();
        lastList_.Clear();
        DisposeLayers();
        DisposeBlur();
        Image.Dispose();
    }

    public static void DisposeAll()
    {
        while (offscreenList_.Count > 0) offscreenList_[^1].Dispose();
    }
}
