using System.Diagnostics.CodeAnalysis;

namespace ruvod.vavoz.ui;

/// <summary>Pictures and pieces of them.</summary>
public partial class Graphics
{
    /// <summary>Of a texel. Rounding at the exact edge would show a line of the picture's neighbour.</summary>
    const float EdgeInset = 0.005f;

    /// <summary>Meant for renderers that leave gaps between neighbours. This one doesn't, so it grows nothing.</summary>
    public const float DefaultImageExpand = 0.24f;

    static float imageExpand_ = DefaultImageExpand;
    static bool imageClipWarning_;

    readonly Stack<float> imageExpandStack_ = new();
    readonly Stack<(float, float, float, float)> imageClipStack_ = new();
    (float X, float Y, float Width, float Height) imageClip_;

    /// <summary>Mirrors the following pictures; a sheet sets it around each cell.</summary>
    internal int flipmode_;

    public void SetFlipMode(int mode) => flipmode_ = mode;

    /// <summary>Cuts pictures, in drawing units before any matrix. NaN leaves a direction open.</summary>
    public void SetImageClip(float x, float y, float width, float height) => imageClip_ = (x, y, width, height);

    /// <summary>Null while the horizontal direction is open.</summary>
    public RectF? GetImageClip() =>
        float.IsNaN(imageClip_.X) ? null : new(imageClip_.X, imageClip_.Y, imageClip_.Width, imageClip_.Height);

    public void ClearImageClip() => imageClip_ = (float.NaN, float.NaN, float.NaN, float.NaN);

    public void PushImageClip() => imageClipStack_.Push(imageClip_);

    public void PushImageClip(float x, float y, float width, float height)
    {
        PushImageClip();
        SetImageClip(x, y, width, height);
    }

    public void PopImageClip()
    {
        if (imageClipStack_.TryPop(out var saved)) imageClip_ = saved;
    }

    /// <summary>Pictures grow by half of it on each side.</summary>
    public static void SetImageExpand(float expand) => imageExpand_ = expand;
    public static float GetImageExpand() => imageExpand_;
    public void PushImageExpand() => imageExpandStack_.Push(imageExpand_);

    public void PushImageExpand(float expand)
    {
        PushImageExpand();
        SetImageExpand(expand);
    }

    public void PopImageExpand()
    {
        if (imageExpandStack_.TryPop(out float saved)) SetImageExpand(saved);
    }

    static float Growth => imageExpand_ == DefaultImageExpand ? 0 : imageExpand_ / 2;

    /// <summary>A quarter turn isn't a pair of mirrors.</summary>
    int Mirrors => flipmode_ is FLIP_ROTATE_LEFT or FLIP_ROTATE_RIGHT ? FLIP_NONE : flipmode_;

    public void DrawImage(Image? image, float x, float y)
    {
        if (IsMissing(image)) return;
        if (image.Width > 0 && IsCulled(x, y, image.Width, image.Height)) return;
        image.CheckUse();
        if (image.HasOptimize && !image.HasSprites) DrawBlocks(image, x, y);
        else DrawScaledImage(image, x, y, image.Width, image.Height, 0, 0, image.Width, image.Height);
    }

    public void DrawImage(Image? image, float dx, float dy, int sx, int sy, int width, int height) =>
        DrawScaledImage(image, dx, dy, width, height, sx, sy, width, height);

    public void DrawScaledImage(Image? image, float dx, float dy, float width, float height, float sx, float sy, float swidth, float sheight)
    {
        if (IsMissing(image) || IsCulled(dx, dy, width, height)) return;
        using var sample = Profiler.Sample("DrawImage");
        image.CheckUse();
        if (image.HasSprites) WarnOfImageClip();
        else if (!Cut(ref dx, ref width, ref sx, ref swidth, imageClip_.X, imageClip_.Width, (Mirrors & FLIP_HORIZONTAL) != 0)
            || !Cut(ref dy, ref height, ref sy, ref sheight, imageClip_.Y, imageClip_.Height, (Mirrors & FLIP_VERTICAL) != 0)) return;
        if (image.Locate(out var place) is not { } texture) return;
        bool turns = flipmode_ != Mirrors;
        if (turns) PushMatrix(Matrix.RotateTemporary(flipmode_ == FLIP_ROTATE_LEFT ? -90 : 90, width / 2, height / 2));
        if (image.RenderQueue != 0) PushRenderQueue(renderQueue_ + image.RenderQueue);
        if (image.HasOptimize) DrawPieces(image, dx, dy, width, height, sx, sy, swidth, sheight);
        else Picture(image, texture, place, dx, dy, width, height, sx, sy, swidth, sheight);
        if (image.RenderQueue != 0) PopRenderQueue();
        if (isGUI_)
        {
            image.RegisterTouches(dx - sx, dy - sy);
            image.DrawTasks(this, dx, dy, width, height, sx, sy, swidth, sheight);
        }
        if (turns) PopMatrix();
    }

    /// <summary>Has the picture decoded before it is drawn.</summary>
    public void ImageCheckUse(Image? image) => image?.CheckUse();

    static bool IsMissing([NotNullWhen(false)] Image? image)
    {
        if (image == null && Config.PRINT) Log.Info("[drawImage] image=null");
        return image == null;
    }

    /// <summary>Sprites are asked for as a whole and can't be cut; developers are told once.</summary>
    void WarnOfImageClip()
    {
        bool clips = !float.IsNaN(imageClip_.X + imageClip_.Width) || !float.IsNaN(imageClip_.Y + imageClip_.Height);
        if (!clips || imageClipWarning_ || !Config.PRINT) return;
        imageClipWarning_ = true;
        RuvodPlugin.ShowToast("sebを使って最適化した画像に ImageClip は使えません。", 0);
    }

    static bool Cut(ref float d, ref float size, ref float s, ref float ssize, float clip, float clipSize, bool mirrored)
    {
        if (float.IsNaN(clip) || float.IsNaN(clipSize)) return true;
        float left = Math.Max(d, clip), right = Math.Min(d + size, clip + clipSize);
        float s0 = s + (left - d) / size * ssize, s1 = s + (right - d) / size * ssize, old = s, oldSize = ssize;
        (s, ssize, d, size) = ((int)s0, s1 - s0, left, right - left);
        if (mirrored) s = (int)(2 * old + oldSize - (ssize + s));
        return size > 0 && ssize > 0;
    }

    void Picture(Image image, Texture texture, (int X, int Y, int Width, int Height) place, float dx, float dy, float width, float height, float sx, float sy, float swidth, float sheight)
    {
        // Pictures may count as larger or smaller than they are stored.
        float kx = (float)place.Width / image.Width, ky = (float)place.Height / image.Height;
        float left = Math.Max(0, sx * kx), top = Math.Max(0, sy * ky);
        float right = Math.Min(place.Width, (sx + swidth) * kx), bottom = Math.Min(place.Height, (sy + sheight) * ky);
        if (right <= left || bottom <= top) return;
        image.Stamp((right - left) * (bottom - top));
        if (isRetained_) Layer.Use(image);
        else offscreen_?.Use(image);
        (left, top, right, bottom) = (left + place.X, top + place.Y, right + place.X, bottom + place.Y);
        float u0 = (left + EdgeInset) / texture.Width, u1 = (right - EdgeInset) / texture.Width;
        float v0 = (top + EdgeInset) / texture.Height, v1 = (bottom - EdgeInset) / texture.Height;
        if ((Mirrors & FLIP_HORIZONTAL) != 0) (u0, u1) = (u1, u0);
        if ((Mirrors & FLIP_VERTICAL) != 0) (v0, v1) = (v1, v0);
        if (blendMode_ == BLEND_GRAYSCALE) texture = image.GetGrayTexture() ?? texture;
        Rgba mix = blendMode_ == BLEND_COLOR ? Rgba.FromArgb(blendRgba_) : default;
        bool plain = passes_ == 1 && pass1_ == new RenderPass(BlendState.Over, 255, 255) && blendMode_ is BLEND_NONE or BLEND_GRAYSCALE;
        ApplyClip(plain && localMatrixStack_.Count == 0 && !IsGLRender());
        float near = -Growth, farX = width + Growth, farY = height + Growth;
        var (x0, y0) = Map(dx, dy, near, near);
        for (int i = 0; i < passes_; i++)
        {
            ref readonly RenderPass pass = ref i == 0 ? ref pass1_ : ref pass2_;
            list_.Blend = pass.Blend;
            Rgba color = PassColor(new(255, 255, 255, 255), pass);
            var quad = list_.Quad(texture);
            if (IsUpright && !Snaps)
            {
                float x1 = x0 + worldScale_ * (farX - near), y1 = y0 + worldScale_ * (farY - near);
                quad[0] = new() { X = x0, Y = y0, U = u0, V = v0, Color = color, Mix = mix };
                quad[1] = new() { X = x1, Y = y0, U = u1, V = v0, Color = color, Mix = mix };
                quad[2] = new() { X = x1, Y = y1, U = u1, V = v1, Color = color, Mix = mix };
                quad[3] = new() { X = x0, Y = y1, U = u0, V = v1, Color = color, Mix = mix };
                continue;
            }
            Corner(quad, 0, near, near, u0, v0);
            Corner(quad, 1, farX, near, u1, v0);
            Corner(quad, 2, farX, farY, u1, v1);
            Corner(quad, 3, near, farY, u0, v1);

            void Corner(Span<Vertex> corners, int k, float x, float y, float u, float v)
            {
                var (px, py) = Snaps ? Snapped(dx, dy, x, y) : Map(dx, dy, x, y);
                corners[k] = new() { X = px, Y = py, U = u, V = v, Color = color, Mix = mix };
            }
        }
    }

    /// <summary>Texts and balloons in a picture wait there, or in a layer that is kept.</summary>
    Image.TaskList Tasks => isRetained_ ? Layer.Tasks : render_!.Tasks;

    /// <summary>A balloon in a picture waits until that is drawn on the screen. The clip in force now goes with it.</summary>
    internal bool AddBalloon(Balloon balloon, float x, float y)
    {
        if (render_ is not { } picture) return false;
        if (IsClipEnable())
        {
            var clip = GetRenderRect();
            balloon.SetClip((int)(clip.X / worldScale_), (int)(clip.Y / worldScale_), (int)(clip.Width / worldScale_), (int)(clip.Height / worldScale_));
        }
        const int height = 20;    // of anything: a matrix scales it as it scales the balloon
        float density = (float)width_ / picture.Width;
        var (px, py, scale) = MapLine(x, y, 0, 0, height);
        balloon.Scale *= scale / density;
        Tasks.Balloons.Add(new(balloon, px / density, py / density));
        return true;
    }

    /// <summary>Balloons that wait in this picture leave the place free.</summary>
    public void MaskBalloon(int x, int y, int width, int height)
    {
        if (render_ == null) return;
        foreach (var task in Tasks.Balloons) task.Balloon.AddMask((int)originX_ + x, (int)originY_ + y, width, height);
    }
}
