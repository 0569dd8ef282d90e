namespace ruvod.vavoz.ui;

/// <summary>
/// The one door to a picture: screens think in their own units, and scale, origin, render rectangle and matrices take
/// these to target pixels. Everything is recorded into a draw list; the order of calls is the picture.
/// </summary>
public partial class Graphics
{
    public const int FLIP_NONE = 0, FLIP_HORIZONTAL = 1, FLIP_VERTICAL = 2, FLIP_ROTATE = 3, FLIP_ROTATE_LEFT = 4, FLIP_ROTATE_RIGHT = 5;
    public const int ANCHOR_LEFT = 1, ANCHOR_CENTER = 2, ANCHOR_RIGHT = 4, ANCHOR_TOP = 16, ANCHOR_MIDDLE = 32, ANCHOR_BOTTOM = 64;
    public const int OP_REPL = 0, OP_ADD = 1, OP_SUB = 2;
    public const int BLEND_NONE = 0, BLEND_COLOR = 1, BLEND_LIGHT = 2, BLEND_GRAYSCALE = 3;

    public const int AQUA = unchecked((int)0xFF00FFFF), BLACK = unchecked((int)0xFF000000), BLUE = unchecked((int)0xFF0000FF),
        FUCHSIA = unchecked((int)0xFFFF00FF), GRAY = unchecked((int)0xFF808080), GREEN = unchecked((int)0xFF008000),
        LIME = unchecked((int)0xFF00FF00), MAROON = unchecked((int)0xFF800000), NAVY = unchecked((int)0xFF000080),
        OLIVE = unchecked((int)0xFF808000), PURPLE = unchecked((int)0xFF800080), RED = unchecked((int)0xFFFF0000),
        SILVER = unchecked((int)0xFFC0C0C0), TEAL = unchecked((int)0xFF008080), WHITE = unchecked((int)0xFFFFFFFF),
        YELLOW = unchecked((int)0xFFFFFF00);

    static Graphics? current_;

    Image? render_;
    readonly Offscreen? offscreen_;
    readonly int[] renderRect_ = new int[4];
    DrawList list_;
    int width_, height_;
    float scale_ = 100;

    /// <summary>The screen's context; each paint hands it the list to record into.</summary>
    public Graphics(DrawList list, int width, int height)
    {
        list_ = list;
        font_ = new Font();
        fontBuf_ = new Font();
        meshManList_.Add(new(this, list, dynamic: true));
        Begin(list, width, height);
    }

    /// <summary>A target's context: texts drawn into it wait on its image until that is drawn on the screen.</summary>
    public Graphics(Offscreen offscreen, DrawList list, Image image) : this(image, list, image.Width, image.Height) => offscreen_ = offscreen;

    /// <summary>A context whose layers are kept from frame to frame.</summary>
    internal Graphics(Offscreen offscreen, Image image, int width, int height) : this(image, new(), width, height, retained: true) =>
        offscreen_ = offscreen;

    /// <summary>Its layers stay.</summary>
    internal void SetTarget(Image image, int width, int height) => (render_, width_, height_) = (image, width, height);

    /// <summary>A picture's context: in its own pixels, and nothing clips it. Its texts wait on the picture, too.</summary>
    internal Graphics(Image image, DrawList list, int width, int height, bool retained = false)
    {
        isRetained_ = retained;
        meshManList_.Add(new(this, list, dynamic: !retained));
        (render_, list_, width_, height_) = (image, list, width, height);
        font_ = new Font();
        fontBuf_ = new Font();
        ResetOwn();
        SetColor(0);
    }

    bool isGUI_ => render_ == null;

    /// <summary>The context of the latest paint.</summary>
    public static Graphics? GetCurrent() => current_;
    internal static void SetCurrent(Graphics g) => current_ = g;

    /// <summary>A new picture begins: fresh state, whatever the last one left behind.</summary>
    /// <param name="isInner">Amid another one, whose state stays.</param>
    public void Begin(DrawList list, int width, int height, bool isInner = false)
    {
        (list_, width_, height_) = (list, width, height);
        (sections_, glMatrix_, fillSections_) = (0, null, 0);
        BeginMesh(-1);
        current_ = this;
        if (!isInner) ResetShared();
        ResetOwn();
    }

    public void ResetRender()
    {
        ResetShared();
        ResetOwn();
    }

    void ResetOwn()
    {
        ResetMatrices();
        ResetStacks();
        scale_ = 100;
        clipEnable_ = isGUI_;
        ClearRenderRect();
        SetRenderMode();
        SetBlendMode(BLEND_NONE, 0);
        SetColor(BLACK);
        ClearImageClip();
        ClearCulling();
        figure_ = MaskUse.None;
        ResetDepth();
        flipmode_ = FLIP_NONE;
        imageExpand_ = DefaultImageExpand;
        ResetFont();
    }

    /// <summary>A picture shows at once what was drawn into it.</summary>
    /// <param name="keep">The context is used again, and nothing happens.</param>
    public void Dispose(bool keep)
    {
        if (!keep && offscreen_ == null) render_?.PlayDrawing();
    }

    /// <summary>Fills with the canvas's background.</summary>
    public virtual void ClearRect(float x, float y, float width, float height) =>
        FillRect(x, y, width, height, Canvas.GetInstance().GetBackColor());

    public bool IsGUI() => isGUI_;
    public bool IsRenderGUIMode() => isGUI_ && !IsGLRender();
    public float GetScale() => scale_;

    /// <summary>In percent.</summary>
    public void Scale(float scaleRatio)
    {
        scale_ = scaleRatio;
        UpdateWorldMatrix();
    }

    /// <summary>The part of the target that is drawn into, in unscaled units.</summary>
    public void SetRenderRect(int x, int y, int w, int h)
    {
        (renderRect_[0], renderRect_[1], renderRect_[2], renderRect_[3]) = (Scaled(x), Scaled(y), Scaled(w), Scaled(h));
        SetOrigin(0, 0);
        ClearClip();

        int Scaled(int value) => (int)(scale_ * value / 100 + 0.01f);
    }

    public void ClearRenderRect()
    {
        (renderRect_[0], renderRect_[1], renderRect_[2], renderRect_[3]) = (0, 0, width_, height_);
        SetOrigin(0, 0);
        ClearClip();
    }

    /// <summary>Darkens the target by half and centres a render rectangle in it.</summary>
    public void Screen(int w, int h)
    {
        ClearRenderRect();
        SetRenderMode(OP_ADD, 128, 127);
        SetColor(0, 0, 0);
        FillRect(0, 0, width_ * 100 / scale_, height_ * 100 / scale_);
        SetRenderMode();
        int width = (int)(width_ * 100 / scale_), height = (int)(height_ * 100 / scale_);
        SetRenderRect((width - w) / 2, (height - h) / 2, w, h);
    }
}
