namespace ruvod.vavoz.ui;

/// <summary>Colour, clip, render and blend mode, each with its stack.</summary>
public partial class Graphics
{
    /// <summary>One way in which a draw reaches the target; most draws have exactly one.</summary>
    readonly record struct RenderPass(BlendState Blend, int ColorRatio, int AlphaRatio);

    readonly Stack<(float, float, float, float)> clipStack_ = new();
    readonly Stack<bool> clipEnableStack_ = new();
    readonly Stack<(int, int, int)> renderModeStack_ = new();
    readonly Stack<(int, int)> blendModeStack_ = new();
    readonly int[] getClip_tmp = new int[4];

    int color_, renderOperator_, renderSrcRatio_, renderDstRatio_, blendMode_, blendRgba_;
    Rgba plain_;
    (float X, float Y, float Width, float Height) clipRect_;
    int clipLeft_, clipTop_, clipRight_, clipBottom_;
    bool clipEnable_;
    RenderPass pass1_, pass2_;
    int passes_;

    void ResetStacks()
    {
        clipStack_.Clear();
        clipEnableStack_.Clear();
        renderModeStack_.Clear();
        blendModeStack_.Clear();
        originStack_.Clear();
        imageClipStack_.Clear();
        cullingStack_.Clear();
        imageExpandStack_.Clear();
        stackState_.Clear();
    }

    /// <summary>0xAARRGGBB.</summary>
    public void SetColor(int c) => (color_, plain_) = (c, Rgba.FromArgb(c));
    public void SetColor(int r, int g, int b) => SetColor(GetColorOfRGB(r, g, b));
    public void SetColor(int r, int g, int b, int a) => SetColor(GetColorOfRGB(r, g, b, a));
    public int GetColor() => color_;

    public static int GetColorOfRGB(int r, int g, int b, int a = 255) =>
        Math.Clamp(a, 0, 255) << 24 | Math.Clamp(r, 0, 255) << 16 | Math.Clamp(g, 0, 255) << 8 | Math.Clamp(b, 0, 255);

    public static int GetColorOfName(int name) => name;

    void _setClip(float x, float y, float w, float h)
    {
        clipRect_ = (x, y, w, h);
        (clipLeft_, clipTop_) = ((int)(x + 0.01f), (int)(y + 0.01f));
        (clipRight_, clipBottom_) = ((int)(x + w + 0.01f), (int)(y + h + 0.01f));
    }

    public void SetClip(float x, float y, float w, float h)
    {
        CheckClip();
        var (left, top, right, bottom) = Transform(x, y, w, h);
        _setClip(left, top, right - left, bottom - top);
    }

    /// <summary>Cuts the clip down to what it shares with the rectangle.</summary>
    public void ClipRect(float x, float y, float width, float height, bool push)
    {
        CheckClip();
        if (push) PushClip();
        var (left, top, right, bottom) = Transform(x, y, width, height);
        var (cx, cy, cw, ch) = clipRect_;
        right = Math.Min(right, cx + cw);
        bottom = Math.Min(bottom, cy + ch);
        left = Math.Max(left, cx);
        top = Math.Max(top, cy);
        _setClip(left, top, Math.Max(0, right - left), Math.Max(0, bottom - top));
    }

    public void PushClip() => clipStack_.Push(clipRect_);

    public void PushClip(float x, float y, float w, float h)
    {
        PushClip();
        SetClip(x, y, w, h);
    }

    public void PopClip()
    {
        if (clipStack_.TryPop(out var saved)) _setClip(saved.Item1, saved.Item2, saved.Item3, saved.Item4);
    }

    public void ClearClip() => _setClip(renderRect_[0], renderRect_[1], renderRect_[2], renderRect_[3]);

    /// <summary>In target pixels, counted from the canvas's edge where that is smaller than the screen; the next call overwrites the array.</summary>
    public int[] GetClip()
    {
        var (x, y, width, height) = clipRect_;
        var canvas = Canvas.GetInstance();
        if (IApplication.screenLimit_) x -= (Machine.Current.Width - canvas.GetWidth()) * 0.5f;
        if (Config.Platform == Platforms.x86 && RuvodPlugin.GetSteamScreenSize().Height < Machine.Current.Height)
            y -= (Machine.Current.Height - canvas.GetHeight()) * 0.5f;
        (getClip_tmp[0], getClip_tmp[1], getClip_tmp[2], getClip_tmp[3]) = ((int)x, (int)y, (int)width, (int)height);
        return getClip_tmp;
    }

    /// <summary>Answers the clip, not the render rectangle.</summary>
    public RectF GetRenderRect() => new(clipRect_.X, clipRect_.Y, clipRect_.Width, clipRect_.Height);

    public bool SetClipEnable(bool enable)
    {
        clipEnable_ = enable;
        return true;
    }

    public bool IsClipEnable() => clipEnable_;
    public void PushClipEnable() => clipEnableStack_.Push(clipEnable_);

    public void PushClipEnable(bool enable)
    {
        PushClipEnable();
        clipEnable_ = enable;
    }

    public void PopClipEnable()
    {
        if (clipEnableStack_.TryPop(out bool saved)) clipEnable_ = saved;
    }

    /// <summary>A figure stands in for the rectangle. While the switch is off, neither cuts anything, but for plain things on the screen.</summary>
    /// <param name="plain">A text, or outside of sections a picture as it is.</param>
    void ApplyClip(bool plain)
    {
        (list_.Order, list_.Mask) = (order_, figure_ == MaskUse.Obey && !clipEnable_ ? MaskUse.None : figure_);
        list_.Shading = forced_?.GetMaterial();
        if (figure_ != MaskUse.None) list_.ClearClip();
        else if (clipEnable_ || (plain && isGUI_)) list_.SetClip(clipLeft_, clipTop_, clipRight_ - clipLeft_, clipBottom_ - clipTop_);
        else list_.ClearClip();
    }

    public void SetRenderMode() => SetRenderMode(OP_REPL, 255, 0);
    public void SetRenderMode(int op, int srcRatio) => SetRenderMode(op, srcRatio, op == OP_ADD ? 255 - srcRatio : 255);

    /// <summary>How strong the drawing and what it falls on are, 0 to 255 each.</summary>
    public void SetRenderMode(int op, int srcRatio, int dstRatio)
    {
        if (op == OP_ADD && srcRatio + dstRatio == 256) dstRatio--;
        (renderOperator_, renderSrcRatio_, renderDstRatio_) = (op, srcRatio, dstRatio);
        (passes_, pass1_, pass2_) = forced_ != null ? (1, new(BlendState.Over, 255, 255), default) : FindPasses(op, srcRatio, dstRatio);
    }

    static (int, RenderPass, RenderPass) FindPasses(int op, int src, int dst)
    {
        if (op is not (OP_ADD or OP_SUB) || (op == OP_ADD && src >= 255 && dst == 0)) return (1, new(BlendState.Over, Math.Min(src, 255), 255), default);
        if (src + dst == 255) return (1, new(op == OP_ADD ? BlendState.Over : BlendState.SubtractOver, 255, src), default);
        var dim = new RenderPass(BlendState.Dim, 255, 255 - dst);
        var draw = new RenderPass(op == OP_ADD ? BlendState.Add : BlendState.Subtract, 255, src);
        return (dst <= 254, src >= 1) switch
        {
            (true, true) => (2, dim, draw),
            (true, false) => (1, dim, default),
            (false, true) => (1, draw, default),
            _ => (0, default, default),
        };
    }

    public int GetRenderModeOperator() => renderOperator_;
    public int GetRenderModeSrcRatio() => renderSrcRatio_;
    public int GetRenderModeDstRatio() => renderDstRatio_;
    public void PushRenderMode() => renderModeStack_.Push((renderOperator_, renderSrcRatio_, renderDstRatio_));

    public void PushRenderMode(int op, int srcRatio, int dstRatio)
    {
        PushRenderMode();
        SetRenderMode(op, srcRatio, dstRatio);
    }

    public void PopRenderMode()
    {
        if (renderModeStack_.TryPop(out var saved)) SetRenderMode(saved.Item1, saved.Item2, saved.Item3);
    }

    public void SetBlendMode(int mode, int color)
    {
        if (mode is < BLEND_NONE or > BLEND_GRAYSCALE) throw new ArgumentException($"blend mode {mode}", nameof(mode));
        (blendMode_, blendRgba_) = (mode, color);
    }

    public void SetBlendMode(int mode, int r, int g, int b, int a) => SetBlendMode(mode, GetColorOfRGB(r, g, b, a));
    public int GetBlendMode() => blendMode_;
    public int GetBlendColor() => blendRgba_;
    public void PushBlendMode() => blendModeStack_.Push((blendMode_, blendRgba_));

    public void PushBlendMode(int mode, int color)
    {
        PushBlendMode();
        SetBlendMode(mode, color);
    }

    public void PushBlendMode(int mode, int r, int g, int b, int a) => PushBlendMode(mode, GetColorOfRGB(r, g, b, a));

    public void PopBlendMode()
    {
        if (blendModeStack_.TryPop(out var saved)) SetBlendMode(saved.Item1, saved.Item2);
    }

    readonly record struct StackDepths(
        int Clip, int Font, int RenderMode, int Matrix, int BlendMode, int ClipEnable, int Origin,
        int RenderQueue, int ImageClip, int Culling, int ImageExpand);

    readonly Stack<StackDepths> stackState_ = new();

    /// <summary>What is pushed from here on is popped by <see cref="EndState"/>; what is only set stays.</summary>
    public void BeginState() => stackState_.Push(new(clipStack_.Count, fontCount_, renderModeStack_.Count, localMatrixStack_.Count,
        blendModeStack_.Count, clipEnableStack_.Count, originStack_.Count,
        renderQueueStack_.Count, imageClipStack_.Count, cullingStack_.Count, imageExpandStack_.Count));

    public void EndState()
    {
        if (!stackState_.TryPop(out var depths)) return;
        while (clipStack_.Count > depths.Clip) PopClip();
        while (fontCount_ > depths.Font) PopFont();
        while (renderModeStack_.Count > depths.RenderMode) PopRenderMode();
        while (localMatrixStack_.Count > depths.Matrix) PopMatrix();
        while (blendModeStack_.Count > depths.BlendMode) PopBlendMode();
        while (clipEnableStack_.Count > depths.ClipEnable) PopClipEnable();
        while (originStack_.Count > depths.Origin) PopOrigin();
        while (renderQueueStack_.Count > depths.RenderQueue) PopRenderQueue();
        while (imageClipStack_.Count > depths.ImageClip) PopImageClip();
        while (cullingStack_.Count > depths.Culling) PopCulling();
        while (imageExpandStack_.Count > depths.ImageExpand) PopImageExpand();
    }

    /// <summary>A colour as one pass draws it. How faintly a figure is drawn makes no difference to what it cuts.</summary>
    Rgba PassColor(Rgba color, in RenderPass pass)
    {
        int r = color.R, g = color.G, b = color.B;
        if (blendMode_ == BLEND_LIGHT)
        {
            var light = Rgba.FromArgb(blendRgba_);
            (r, g, b) = (r * light.R * light.A / 65025, g * light.G * light.A / 65025, b * light.B * light.A / 65025);
        }
        if (pass.ColorRatio != 255) (r, g, b) = (r * pass.ColorRatio / 255, g * pass.ColorRatio / 255, b * pass.ColorRatio / 255);
        return new((byte)r, (byte)g, (byte)b, pass.AlphaRatio == 255 || figure_ is MaskUse.Open or MaskUse.Close ? color.A : (byte)(color.A * pass.AlphaRatio / 255));
    }

    /// <summary>Shapes take the blend colour into their own.</summary>
    Rgba Blended(Rgba color)
    {
        if (blendMode_ != BLEND_COLOR) return color;
        var mix = Rgba.FromArgb(blendRgba_);
        return new(Mixed(color.R, mix.R), Mixed(color.G, mix.G), Mixed(color.B, mix.B), color.A);

        byte Mixed(byte own, byte other) => (byte)((own * (255 - mix.A) + other * mix.A) / 255);
    }
}
