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
    bool MirrorsX => (Mirrors & FLIP_HORIZONTAL) != 0;
    bool MirrorsY => (Mirrors & FLIP_VERTICAL) != 0;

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
        RectF place = new(dx, dy, width, height), part = new(sx, sy, swidth, sheight);
        if (image.HasSprites) WarnOfImageClip();
        else if (!Cut(ref place, ref part)) return;
        if (image.Locate(out var stored) is not { } texture) return;
        bool turns = flipmode_ != Mirrors;
        if (turns) PushMatrix(Matrix.RotateTemporary(flipmode_ == FLIP_ROTATE_LEFT ? -90 : 90, place.Width / 2, place.Height / 2));
        if (image.RenderQueue != 0) PushRenderQueue(renderQueue_ + image.RenderQueue);
        if (image.HasOptimize) DrawPieces(image, place, part);
        else DrawPart(image, texture, stored, place, part);
        if (image.RenderQueue != 0) PopRenderQueue();
        if (isGUI_)
        {
            image.RegisterTouches(place.X - part.X, place.Y - part.Y);
            image.DrawTasks(this, place, part);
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

    /// <summary>Leaves what the image clip lets through; false for nothing.</summary>
    bool Cut(ref RectF place, ref RectF part) =>
        Cut(ref place.X, ref place.Width, ref part.X, ref part.Width, imageClip_.X, imageClip_.Width, MirrorsX)
        && Cut(ref place.Y, ref place.Height, ref part.Y, ref part.Height, imageClip_.Y, imageClip_.Height, MirrorsY);

    /// <summary>The same along one direction.</summary>
    static bool Cut(ref float place, ref float length, ref float part, ref float partLength, float clip, float clipLength, bool mirrored)
    {
        if (float.IsNaN(clip) || float.IsNaN(clipLength)) return true;
        float from = Math.Max(place, clip), to = Math.Min(place + length, clip + clipLength);
        float partFrom = part + (from - place) / length * partLength, partTo = part + (to - place) / length * partLength;
        float both = 2 * part + partLength;
        (place, length, part, partLength) = (from, to - from, (int)partFrom, partTo - partFrom);
        if (mirrored) part = (int)(both - (partLength + part));
        return length > 0 && partLength > 0;
    }

    /// <summary>Draws a part of a picture, which fills the place.</summary>
    /// <param name="stored">Where the whole picture lies in the texture, in pixels.</param>
    void DrawPart(Image image, Texture texture, (int X, int Y, int Width, int Height) stored, in RectF place, in RectF part)
    {
        // Pictures may count as larger or smaller than they are stored.
        float kx = (float)stored.Width / image.Width, ky = (float)stored.Height / image.Height;
        var pixels = new Edges(
            Math.Max(0, part.X * kx), Math.Max(0, part.Y * ky), Math.Min(stored.Width, part.Right * kx), Math.Min(stored.Height, part.Bottom * ky));
        if (pixels.Width <= 0 || pixels.Height <= 0) return;
        Use(image, pixels.Width * pixels.Height);
        if (blendMode_ == BLEND_GRAYSCALE) texture = image.GetGrayTexture() ?? texture;
        bool plain = passes_ == 1 && pass1_ == new RenderPass(BlendState.Over, 255, 255) && blendMode_ is BLEND_NONE or BLEND_GRAYSCALE;
        ApplyClip(plain && forced_ == null && localMatrixStack_.Count == 0 && !IsGLRender());
        AddQuads(texture, place, new(
            (stored.X + pixels.Left + EdgeInset) / texture.Width, (stored.Y + pixels.Top + EdgeInset) / texture.Height,
            (stored.X + pixels.Right - EdgeInset) / texture.Width, (stored.Y + pixels.Bottom - EdgeInset) / texture.Height));
    }

    /// <summary>The picture is needed for as long as this drawing is kept.</summary>
    void Use(Image image, float area)
    {
        image.Stamp(area);
        if (isRetained_) Layer.Use(image);
        else offscreen_?.Use(image);
    }

    /// <param name="part">Of the texture, from 0 to 1.</param>
    void AddQuads(Texture texture, in RectF place, Edges part)
    {
        if (MirrorsX) part = part with { Left = part.Right, Right = part.Left };
        if (MirrorsY) part = part with { Top = part.Bottom, Bottom = part.Top };
        Rgba mix = blendMode_ == BLEND_COLOR ? Rgba.FromArgb(blendRgba_) : default;
        var grown = new Edges(-Growth, -Growth, place.Width + Growth, place.Height + Growth);    // around the place, about which matrices act
        for (int i = 0; i < passes_; i++)
        {
            ref readonly RenderPass pass = ref i == 0 ? ref pass1_ : ref pass2_;
            list_.Blend = pass.Blend;
            Rgba color = PassColor(new(255, 255, 255, 255), pass);
            var quad = list_.Quad(texture);
            if (IsUpright && !Snaps)
            {
                var (x, y) = Map(place.X, place.Y, grown.Left, grown.Top);
                Vertex.SetRectangle(quad, new(x, y, x + worldScale_ * grown.Width, y + worldScale_ * grown.Height), part, color, mix);
                continue;
            }
            Vertex.SetRectangle(quad, grown, part, color, mix);
            foreach (ref var corner in quad)
                (corner.X, corner.Y) = Snaps ? Snapped(place.X, place.Y, corner.X, corner.Y) : Map(place.X, place.Y, corner.X, corner.Y);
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
