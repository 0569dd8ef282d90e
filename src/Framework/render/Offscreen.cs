namespace ruvod.vavoz.graphics;

/// <summary>
/// A picture that is painted anew each frame and then drawn like any other. Texts and balloons drawn into it wait on
/// its image and appear when that is drawn on the screen, as sharp as all others.
/// </summary>
public class Offscreen : IDisposable
{
    /// <summary>Paints; false leaves the last picture as it is.</summary>
    public delegate bool RenderMethod(Graphics g, Offscreen target);

    /// <summary>Size in units and filter of the target, asked each frame.</summary>
    public delegate void GetLayoutMethod(out int width, out int height, out Image.Format format, out Image.Filter filter);

    const int ResolutionMax = 4096, SmallestSide = 32;

    internal static readonly List<Offscreen> offscreenList_ = [];

    readonly RenderMethod DynamicRender;
    readonly int order_, density_;
    readonly DrawList list_ = new();
    Graphics? graphics_;
    int useDensity_;
    Rgba? clear_;    // the colour with which the next picture begins; else it is painted over the last

    Offscreen(RenderMethod dynamicRender, GetLayoutMethod layout, int order, int density)
    {
        (DynamicRender, GetLayout, order_, density_) = (dynamicRender, layout, order, Math.Max(1, density));
        Image = UpdateLayout();
    }

    public GetLayoutMethod GetLayout { get; }
    public Image Image { get; private set; }

    /// <summary>Targets with a lower order are painted first.</summary>
    public static Offscreen CreateOffscreen(RenderMethod dynamicRender, GetLayoutMethod layout, int order, int density)
    {
        var target = new Offscreen(dynamicRender, layout, order, density);
        int index = offscreenList_.FindIndex(other => other.order_ > order);
        offscreenList_.Insert(index < 0 ? offscreenList_.Count : index, target);
        return target;
    }

    /// <summary>Sides are powers of two, so that a window that grows bit by bit doesn't make a new target each time.</summary>
    Image UpdateLayout()
    {
        GetLayout(out int width, out int height, out var format, out var filter);
        useDensity_ = density_;
        while (useDensity_ > 1 && Math.Max(width, height) * useDensity_ > ResolutionMax) useDensity_--;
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
        clear_ = default(Rgba);
        return Image;
    }

    static int Side(int size) => Math.Clamp(Image.GetPowerOf2Value(size), SmallestSide, ResolutionMax);

    public static void UpdateLayouts()
    {
        foreach (var target in offscreenList_) target.UpdateLayout();
    }

    /// <summary>An exception in one picture is logged; the others and the screen are painted all the same.</summary>
    public static void PaintAll()
    {
        if (IApplication.GetCurrentApp().GetFormManager()?.IsFormChanging() == true) return;    // another thread is at the forms: the last pictures stay
        for (int i = 0; i < offscreenList_.Count; i++)
        {
            try
            {
                offscreenList_[i].Render();
            }
            catch (Exception e)
            {
                Log.Error(e);
            }
        }
    }

    public void Render()
    {
        var texture = Image.GetTexture()!;
        list_.Clear();
        graphics_!.Begin(list_, texture.Width, texture.Height);
        graphics_.Scale(useDensity_ * 100);
        Image.BeginTasks();
        bool painted = false;
        try
        {
            painted = DynamicRender(graphics_, this);
        }
        finally
        {
            Image.EndTasks(painted);
            if (painted)
            {
                Machine.Current.Play(list_, texture, clear_);
                clear_ = null;
            }
        }
    }

    /// <summary>The next picture begins with nothing but this colour. Painters call it, too: it lies below all that they draw.</summary>
    public void Clear(int argb) => clear_ = Rgba.FromArgb(argb);

    public void Clear(int r, int g, int b, int a) => Clear(Graphics.GetColorOfRGB(r, g, b, a));

    public void Dispose()
    {
        offscreenList_.Remove(this);
        Image.Dispose();
        GC.SuppressFinalize(this);
    }

    public static void DisposeAll()
    {
        while (offscreenList_.Count > 0) offscreenList_[^1].Dispose();
    }
}
