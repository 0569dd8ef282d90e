using System.Numerics;

namespace ruvod.vavoz.ui;

// Pixels, counted from the top left, and drawing into a picture.
public partial class Image
{
    /// <summary>What was drawn into the picture and is still to be played; all its contexts record here.</summary>
    DrawList? drawing_;

    /// <summary>A context that draws into the picture; null while that has no texture.</summary>
    public Graphics? GetGraphics()
    {
        if (OpenTexture() is not { } texture) return null;
        return new(this, drawing_ ??= new(), texture.Width, texture.Height);
    }

    /// <summary>Every picture but an offscreen's has a texture that can be read and written.</summary>
    Texture? OpenTexture() => isOffscreen_ ? throw new InvalidOperationException("Texture2D 以外を引数に呼び出されました") : texture_;

    public Texture? GetTexture2D() => OpenPixels(write: false);

    internal void PlayDrawing()
    {
        if (drawing_ is { IsEmpty: false }) Machine.Current.Ui.Run(Play, wait: true);
    }

    void Play()
    {
        if (texture_ != null && drawing_ != null)
        {
            if (!texture_.IsTarget || texture_.IsHeld) Renew(isTarget: true);
            Machine.Current.Play(drawing_, texture_!, clear: false);
            ForgetCopies();
        }
        drawing_?.Clear();
    }

    /// <summary>Lists that are still to be played go on showing the old content.</summary>
    void Renew(bool isTarget)
    {
        var old = texture_!;
        texture_ = old.Copy(isTarget);
        old.Dispose();
    }

    /// <summary>Blank, and ready to be painted as a whole.</summary>
    internal bool BecomeTarget()
    {
        if (OpenTexture() is not { } old) return false;
        drawing_?.Clear();
        shown_.Clear();
        texture_ = MakeTarget(old.Width, old.Height, HasAlpha);
        (texture_.Smooth, texture_.Repeats, texture_.AlphaLocked) = (old.Smooth, old.Repeats, !HasAlpha);
        old.Dispose();
        ForgetCopies();
        return true;
    }

    static Texture MakeTarget(int width, int height, bool hasAlpha)
    {
        var target = Texture.Target(width, height);
        if (!hasAlpha) target.Pixels.Fill(new(0, 0, 0, 255));
        return target;
    }

    void ForgetCopies()
    {
        gray_?.Dispose();
        (gray_, alphaType_) = (null, -1);
    }

    /// <summary>The one way to the pixels. Who writes them tells the texture afterwards that it changed.</summary>
    Texture? OpenPixels(bool write)
    {
        if (OpenTexture() == null) return null;
        PlayDrawing();
        texture_!.ReadBack();
        if (write)
        {
            if (texture_.IsHeld) Renew(texture_.IsTarget);
            ForgetCopies();
        }
        return texture_;
    }

    /// <summary>Beyond the edges as the picture is drawn there.</summary>
    static Rgba At(Texture texture, int x, int y)
    {
        x = texture.Repeats ? (x % texture.Width + texture.Width) % texture.Width : Math.Clamp(x, 0, texture.Width - 1);
        y = texture.Repeats ? (y % texture.Height + texture.Height) % texture.Height : Math.Clamp(y, 0, texture.Height - 1);
        return texture.Pixels[y * texture.Width + x];
    }

    static Vector4 ToColor(Rgba pixel) => new Vector4(pixel.R, pixel.G, pixel.B, pixel.A) / 255;
    static Rgba FromColor(Vector4 color) => Rgba.FromArgb(Graphics.ColorToArgb(color));
    static int ToArgb(Rgba pixel) => pixel.A << 24 | pixel.R << 16 | pixel.G << 8 | pixel.B;

    /// <summary>White while there is no texture.</summary>
    public Vector4 GetPixel(int x, int y) => Graphics.ArgbToColor(GetARGBPixel(x, y));

    /// <summary>A mixture of the four pixels around; at whole numbers the pixel itself.</summary>
    public Vector4 GetPixelBilinear(float x, float y)
    {
        if (Holder(out int fromX, out int fromY).OpenPixels(write: false) is not { } texture) return Vector4.One;
        (x, y) = (x + fromX, y + fromY);
        int left = (int)MathF.Floor(x), top = (int)MathF.Floor(y);
        return Vector4.Lerp(Row(top), Row(top + 1), y - top);

        Vector4 Row(int row) => Vector4.Lerp(ToColor(At(texture, left, row)), ToColor(At(texture, left + 1, row)), x - left);
    }

    /// <summary>0xAARRGGBB; white while there is no texture.</summary>
    public int GetARGBPixel(int x, int y) =>
        Holder(out int left, out int top).OpenPixels(write: false) is { } texture ? ToArgb(At(texture, left + x, top + y)) : Graphics.WHITE;

    public int GetRGBPixel(int x, int y) => GetARGBPixel(x, y) | Graphics.BLACK;
    public int GetRGBPixelBilinear(float x, float y) => Graphics.ColorToRgb(GetPixelBilinear(x, y));
    public int GetARGBPixelBilinear(float x, float y) => Graphics.ColorToArgb(GetPixelBilinear(x, y));

    public void SetPixel(int x, int y, Vector4 color) => Clear(x, y, 1, 1, FromColor(color));
    public void SetRGBPixel(int x, int y, int rgb) => SetARGBPixel(x, y, rgb | Graphics.BLACK);
    public void SetARGBPixel(int x, int y, int argb) => Clear(x, y, 1, 1, Rgba.FromArgb(argb));

    /// <summary>A rectangle, its top row first, from index <paramref name="off"/> on; makes the array if there is none.</summary>
    public Vector4[]? GetPixels(int x, int y, int width, int height, Vector4[]? pixels, int off) => Read(x, y, width, height, pixels, off, ToColor);
    public int[]? GetARGBPixels(int x, int y, int width, int height, int[]? pixels, int off) => Read(x, y, width, height, pixels, off, ToArgb);
    public int[]? GetRGBPixels(int x, int y, int width, int height, int[]? pixels, int off) =>
        Read(x, y, width, height, pixels, off, pixel => ToArgb(pixel) | Graphics.BLACK);

    /// <summary>A rectangle, its bottom row first.</summary>
    public Vector4[]? GetNativePixels(int x, int y, int width, int height) => Read(x, y, width, height, null, 0, ToColor, upwards: true);

    public void SetPixels(int x, int y, int width, int height, Vector4[] pixels, int off) => Write(x, y, width, height, pixels, off, FromColor);
    public void SetARGBPixels(int x, int y, int width, int height, int[] pixels, int off) => Write(x, y, width, height, pixels, off, Rgba.FromArgb);
    public void SetRGBPixels(int x, int y, int width, int height, int[] pixels, int off) =>
        Write(x, y, width, height, pixels, off, rgb => Rgba.FromArgb(rgb | Graphics.BLACK));

    public void SetNativePixels(int x, int y, int width, int height, Vector4[] pixels) => Write(x, y, width, height, pixels, 0, FromColor, upwards: true);

    T[]? Read<T>(int x, int y, int width, int height, T[]? pixels, int off, Func<Rgba, T> convert, bool upwards = false)
    {
        if (Holder(out int left, out int top).OpenPixels(write: false) is not { } texture) return pixels;
        (x, y) = (x + left, y + top);
        CheckInside(texture, x, y, width, height);
        pixels ??= new T[off + width * height];
        for (int i = 0; i < height; i++)
        {
            var row = texture.Pixels.Slice((upwards ? y + height - 1 - i : y + i) * texture.Width + x, width);
            foreach (var pixel in row) pixels[off++] = convert(pixel);
        }
        return pixels;
    }

    void Write<T>(int x, int y, int width, int height, T[] pixels, int off, Func<T, Rgba> convert, bool upwards = false)
    {
        if (OpenPixels(write: true) is not { } texture) return;
        CheckInside(texture, x, y, width, height);
        for (int i = 0; i < height; i++)
        {
            var row = texture.Pixels.Slice((upwards ? y + height - 1 - i : y + i) * texture.Width + x, width);
            foreach (ref var pixel in row) pixel = Kept(convert(pixels[off++]));
        }
        texture.Changed();
    }

    /// <summary>A picture without alpha is opaque, whatever is written.</summary>
    Rgba Kept(Rgba pixel) => HasAlpha ? pixel : pixel with { A = 255 };

    static void CheckInside(Texture texture, int x, int y, int width, int height)
    {
        if (x < 0 || y < 0 || width < 0 || height < 0 || x > texture.Width - width || y > texture.Height - height)
            throw new ArgumentException($"({x}, {y}, {width}, {height}) reaches out of a picture of {texture.Width} × {texture.Height}");
    }

    /// <summary>For those who wrote the texture's pixels themselves.</summary>
    public void Apply() => OpenPixels(write: true)?.Changed();

    /// <summary>Fills the picture with one colour, 0xAARRGGBB. The texts in it go, too.</summary>
    public void Clear(int argb)
    {
        shown_.Clear();
        if (OpenTexture() is { } texture) Clear(0, 0, texture.Width, texture.Height, argb);
    }

    public void Clear(int x, int y, int width, int height, int argb) => Clear(x, y, width, height, Rgba.FromArgb(argb));

    void Clear(int x, int y, int width, int height, Rgba color)
    {
        if (OpenPixels(write: true) is not { } texture) return;
        int left = Math.Max(0, x), right = Math.Min(texture.Width, x + width);
        for (int row = Math.Max(0, y); row < Math.Min(texture.Height, y + height) && left < right; row++)
            texture.Pixels.Slice(row * texture.Width + left, right - left).Fill(Kept(color));
        texture.Changed();
    }

    public void EraseColor(int argb) => Clear(argb);
    public void EraseColor(int r, int g, int b, int a) => Clear(Graphics.GetColorOfRGB(r, g, b, a));

    public void SetFilterMode(Filter filter)
    {
        if (texture_ != null) texture_.Smooth = filter is Filter.Bilinear or Filter.Trilinear;
    }

    /// <summary>What is beyond the edges: the picture again, or its edges.</summary>
    public void SetWrapMode(bool repeat)
    {
        if (texture_ != null) texture_.Repeats = repeat;
    }

    /// <summary>The picture without its colours; an offscreen has none.</summary>
    internal Texture? GetGrayTexture()
    {
        if (IsPacked) return atlasRegion_!.Atlas.GetImage().GetGrayTexture();
        if (isOffscreen_) return null;
        PlayDrawing();
        if (gray_ != null || OpenPixels(write: false) is not { } texture) return gray_;
        gray_ = texture.Copy(isTarget: false);
        foreach (ref var pixel in gray_.Pixels)
        {
            byte gray = (byte)((pixel.R + pixel.G + pixel.B) / 3);
            pixel = new(gray, gray, gray, pixel.A);
        }
        return gray_;
    }
}
