namespace ruvod.vavoz.ui;

// Other pixels for a picture that is there.
public partial class Image
{
    /// <summary>Takes over what the file shows; false, and nothing changes, for anything that isn't a picture.</summary>
    internal bool Decode(byte[] file)
    {
        if (Texture.Decode(file) is not { } texture) return false;
        format_ = DEFAULT_FORMAT;
        drawing_?.Clear();
        Replace(texture);
        return true;
    }

    void Replace(Texture texture)
    {
        texture_?.Dispose();
        ForgetCopies();
        SetTexture(texture);
    }

    /// <summary>A piece of the picture becomes all of it, in a new size.</summary>
    public void Resize(int width, int height, int srcX, int srcY, int srcWidth, int srcHeight)
    {
        if (atlasRegion_ != null) throw new InvalidOperationException("アトラス化されています");
        if (OpenPixels(write: false) is not { } old) return;
        var texture = new Texture(width, height);
        for (int y = 0; y < height; y++)
        {
            int row = srcY + Math.Max(0, srcHeight * (y + 1) / height - 1);
            for (int x = 0; x < width; x++) texture.Pixels[y * width + x] = At(old, srcX + x * srcWidth / width, row);
        }
        Replace(texture);
    }

    public void Resize(int width, int height) => Resize(width, height, 0, 0, width_, height_);

    /// <param name="scaleRatio">Percent.</param>
    public void Resize(float scaleRatio) => Resize((int)(width_ * scaleRatio / 100), (int)(height_ * scaleRatio / 100));
}
