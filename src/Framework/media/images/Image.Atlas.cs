namespace ruvod.vavoz.ui;

// Many small pictures may lie in one large one: then they have no texture of their own.
public partial class Image
{
    public enum Result { Success, Failure, Over }

    internal ImageAtlas.AtlasRegion? atlasRegion_;

    /// <summary>The atlas that the picture belongs in; −1 is none.</summary>
    public int ImageAtlasId { get; internal set; } = -1;

    internal bool IsPacked => atlasRegion_ is { Valid: true };

    /// <summary>In texels, whatever the picture counts as.</summary>
    internal (int Width, int Height) PixelSize => (width_, height_);

    /// <summary>What is drawn and read, with everything that was drawn into it, and the picture's place there.</summary>
    internal Texture? Locate(out (int X, int Y, int Width, int Height) place)
    {
        var region = atlasRegion_;
        bool packed = region is { Valid: true };
        var texture = packed ? region!.Atlas.GetImage().GetTexture() : GetTexture();
        place = packed ? (region!.X, region.Y, region.Width, region.Height) : (0, 0, texture?.Width ?? 0, texture?.Height ?? 0);
        return texture;
    }

    /// <summary>Out of any atlas, and into this one unless it is −1.</summary>
    public Result SetImageAtlasId(int id)
    {
        var atlases = ImageAtlasManager.GetInstance();
        if (!atlases.IsEnabled) return Result.Failure;
        CheckUse();
        atlases.AtlasToImage(this);
        ImageAtlasId = id;
        return id == -1 ? Result.Success : texture_ == null ? Result.Failure : atlases.ImageToAtlas(id, this);
    }

    /// <summary>An empty picture that was never anywhere else.</summary>
    internal void EnterAtlas(ImageAtlas.AtlasRegion region) =>
        (atlasRegion_, width_, height_, alphaType_) = (region, region.Width, region.Height, region.AlphaType);

    /// <summary>Whose texture is read, and from where on.</summary>
    Image Holder(out int left, out int top)
    {
        (left, top) = IsPacked ? (atlasRegion_!.X, atlasRegion_.Y) : (0, 0);
        return IsPacked ? atlasRegion_!.Atlas.GetImage() : this;
    }

    /// <summary>The picture gets a texture of its own again.</summary>
    internal void Unpack(int width, int height, int[] pixels)
    {
        var texture = new Texture(width, height);
        for (int i = 0; i < pixels.Length; i++) texture.Pixels[i] = Rgba.FromArgb(pixels[i]);
        SetTexture(texture);
    }
}
