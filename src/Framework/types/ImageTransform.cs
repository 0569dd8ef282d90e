namespace ruvod.vavoz.ui;

/// <summary>
/// Place, scale and turn of an image as whole numbers with 12 binary places: two rows of three, a pixel is a column on their right.
/// </summary>
public class ImageTransform
{
    const int One = 4096;

    /// <summary>Of the last angle: many images in a row are turned alike.</summary>
    static float cacheRotate = float.NaN, cacheSin, cacheCos;

    static readonly int[] getPoint_result = new int[2];
    static readonly ImageTransform getPoint_transform = new();

    public int x, y;
    public float scaleX, scaleY;

    /// <summary>Degrees.</summary>
    public float rotate;

    /// <summary>In pixels of the unscaled image.</summary>
    public int localX, localY;
    public int imageTransX_, imageTransY_;

    /// <summary>Scales the image once more, but not its offsets.</summary>
    public float imageScaleX_, imageScaleY_;
    public readonly int[] transform = new int[6];

    public ImageTransform() => Init();

    public void Init() => Set(0, 0, 1, 1, 0);

    public void Copy(ImageTransform from) =>
        Set(from.x, from.y, from.scaleX, from.scaleY, from.rotate, from.localX, from.localY,
            from.imageTransX_, from.imageTransY_, from.imageScaleX_, from.imageScaleY_);

    public void Set(int x, int y, float scaleX, float scaleY, float rotate, int localX = 0, int localY = 0,
        int imageTransX = 0, int imageTransY = 0, float imageScaleX = 1, float imageScaleY = 1)
    {
        SetPosition(x, y);
        SetScale(scaleX, scaleY);
        SetRotate(rotate);
        SetLocalOffset(localX, localY);
        (imageTransX_, imageTransY_, imageScaleX_, imageScaleY_) = (imageTransX, imageTransY, imageScaleX, imageScaleY);
    }

    public void SetPosition(int x, int y) => (this.x, this.y) = (x, y);
    public void SetScale(float scale) => SetScale(scale, scale);
    public void SetScale(float sx, float sy) => (scaleX, scaleY) = (sx, sy);
    public void SetRotate(float angle) => rotate = angle;
    public void SetLocalOffset(int x, int y) => (localX, localY) = (x, y);

    public int[] GetTransform() => GetTransform(false);

    /// <summary>With <paramref name="translate"/> only the place is computed anew.</summary>
    public int[] GetTransform(bool translate)
    {
        if (rotate != cacheRotate) (cacheRotate, cacheSin, cacheCos) = (rotate, FastMath.Sin(rotate), FastMath.Cos(rotate));
        float s = cacheSin, c = cacheCos;
        if (!translate)
        {
            transform[0] = (int)(c * scaleX * imageScaleX_ * One);
            transform[1] = (int)(s * scaleY * imageScaleY_ * -One);
            transform[3] = (int)(s * scaleX * imageScaleX_ * One);
            transform[4] = (int)(c * scaleY * imageScaleY_ * One);
        }
        float a = c * scaleX, b = s * scaleY, d = c * scaleY, e = s * scaleX;
        transform[2] = (int)((a * imageTransX_ - b * imageTransY_ + a * localX - b * localY + x) * One);
        transform[5] = (int)((d * imageTransY_ + e * imageTransX_ + e * localX + d * localY + y) * One);
        return transform;
    }

    /// <summary>The pixel of the offset point, in an array that the next call overwrites.</summary>
    public int[] GetPoint()
    {
        GetTransform(true);
        (getPoint_result[0], getPoint_result[1]) = (transform[2] / One, transform[5] / One);
        return getPoint_result;
    }

    public static int[] GetPoint(int x, int y, float scaleX, float scaleY, float rotate, int localX, int localY)
    {
        getPoint_transform.Set(x, y, scaleX, scaleY, rotate, localX, localY);
        return getPoint_transform.GetPoint();
    }
}
