namespace ruvod.vavoz.graphics;

// A picture out of focus.
public partial class Offscreen
{
    const int LastBlur = 3;

    /// <summary>The picture four times, shifted; each covers those below so far that all count alike.</summary>
    static readonly (int X, int Y, byte Alpha)[] Shifts = [(-1, -1, 255), (-1, 1, 128), (1, 1, 85), (1, -1, 64)];

    readonly DrawList blurList_ = new();
    readonly Texture?[] blurred_ = new Texture?[2];
    bool blur_;
    int blurFrame_;

    /// <summary>Without its texts and balloons, which would be sharp.</summary>
    public bool Blur
    {
        get => blur_;
        set
        {
            if (value == blur_) return;
            (blur_, blurFrame_) = (value, 0);
            Image.HidesTasks = value;
        }
    }

    /// <summary>A picture that stands still is blurred a few times more, then it stays.</summary>
    void BlurPicture(bool isNew)
    {
        blurFrame_ = isNew ? 0 : blurFrame_ + 1;
        if (blurFrame_ >= LastBlur) return;
        var picture = Image.GetTexture()!;
        var (half, quarter) = (Smaller(picture, 2), Smaller(picture, 4));
        Soften(picture, quarter);
        Soften(quarter, half);
        Soften(half, picture);
    }

    Texture Smaller(Texture picture, int divisor)
    {
        ref var texture = ref blurred_[divisor / 2 - 1];
        int width = picture.Width / divisor, height = picture.Height / divisor;
        if (texture?.Width == width && texture.Height == height) return texture;
        texture?.Dispose();
        texture = Texture.Target(width, height);
        texture.Smooth = true;
        return texture;
    }

    /// <summary>One into the other, shifted by a pixel of the finer one.</summary>
    void Soften(Texture from, Texture to)
    {
        float step = Math.Min(1, (float)to.Width / from.Width);
        bool smooth = from.Smooth;
        from.Smooth = true;
        foreach (var (x, y, alpha) in Shifts)
        {
            var color = new Rgba(255, 255, 255, alpha);
            var (u, v) = (x * step / to.Width, y * step / to.Height);    // beyond the edges these go on
            Vertex.SetRectangle(blurList_.Quad(from), new(0, 0, to.Width, to.Height), new(u, v, u + 1, v + 1), color);
        }
        Machine.Current.Play(blurList_, to, clear: true);
        blurList_.Clear();
        from.Smooth = smooth;
    }

    void DisposeBlur()
    {
        foreach (var texture in blurred_) texture?.Dispose();
    }
}
