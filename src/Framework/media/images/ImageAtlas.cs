namespace ruvod.vavoz.ui;

/// <summary>
/// One large picture that holds many small ones, a pixel apart. A new one goes where one that left fits almost exactly,
/// or else as far up as there is room.
/// </summary>
public partial class ImageAtlas
{
    public enum Types { Create, Load }

    /// <summary>A picture's place, or one that a picture has left free.</summary>
    public sealed class AtlasRegion(ImageAtlas atlas, Image? image, int width, int height)
    {
        public ImageAtlas Atlas { get; } = atlas;
        public Image? Image { get; } = image;
        public int X { get; internal set; }
        public int Y { get; internal set; }
        public int Width { get; } = width;
        public int Height { get; } = height;

        /// <summary>Something lies there; else the picture found no room.</summary>
        public bool Valid { get; internal set; }

        /// <summary>The place was written down before.</summary>
        public bool Hint { get; internal set; }
        public int AlphaType { get; internal set; }

        internal bool IsNear(int x, int y, int width, int height) =>
            X + Width > x - MARGIN && Y + Height > y - MARGIN && x + width > X - MARGIN && y + height > Y - MARGIN;
    }

    const int MARGIN = 1;

    /// <summary>A free place is taken at once if not much more than this is left over.</summary>
    const int AlmostExact = 4;

    readonly int id_;
    readonly List<AtlasRegion> regions_ = [], spaces_ = [];

    /// <summary>For each column the first free row, the best place first.</summary>
    readonly (int X, int Y)[] heightMap_;

    Image imgAtlas_;
    Types type_;
    bool change_;

    ImageAtlas(int id, Image picture, Types type)
    {
        (id_, imgAtlas_, type_) = (id, picture, type);
        picture.Name = "ImageAtlas" + id;
        heightMap_ = new (int, int)[picture.PixelSize.Width];
        ClearHeightMap();
    }

    /// <summary>Sides are raised to powers of two.</summary>
    public static ImageAtlas CreateImageAtlas(int id, int width, int height, Image.Format format, Image.Filter filterMode) =>
        new(id, Image.CreateImage(Image.GetPowerOf2Value(width), Image.GetPowerOf2Value(height), format == Image.Format.Default ? Image.Format.ARGB32 : format, filterMode), Types.Create);

    public Types Type => type_;
    public Image GetImage() => imgAtlas_;

    /// <summary>For those who wrote into its picture themselves.</summary>
    public void Apply() => imgAtlas_.Apply();

    int Width => imgAtlas_.PixelSize.Width;
    int Height => imgAtlas_.PixelSize.Height;

    void ClearHeightMap()
    {
        for (int x = 0; x < heightMap_.Length; x++) heightMap_[x] = (x, 0);
    }

    /// <summary>From now on everything goes below what is there.</summary>
    public void RaiseHeightMap()
    {
        int lowest = heightMap_.Max(point => point.Y);
        for (int x = 0; x < heightMap_.Length; x++) heightMap_[x] = (x, lowest);
    }

    /// <summary>The picture's place; it is packed unless it is there already.</summary>
    public AtlasRegion ImageToAtlas(Image image) => image.atlasRegion_ is { } region && region.Atlas == this ? region : Pack(image);

    public AtlasRegion Pack(Image image)
    {
        image.atlasRegion_?.Atlas.AtlasToImage(image);
        var (width, height) = image.PixelSize;
        var region = new AtlasRegion(this, image, width, height) { AlphaType = image.GetAlphaType() };
        regions_.Add(region);
        image.atlasRegion_ = region;
        int[] pixels = image.GetARGBPixels(0, 0, width, height, null, 0)!;
        if (Place(region, pixels)) image.Release();
        return region;
    }

    bool Place(AtlasRegion region, int[]? pixels)
    {
        if (pixels == null) return false;    // the picture is gone
        var hint = FindHint(region);
        region.Hint = hint != null;
        if (hint is { X: -1 }) return false;    // told to stay outside
        if (hint != null) (region.X, region.Y) = (hint.X, hint.Y);
        else
        {
            change_ = true;
            var space = FindSpace(region, out int left);
            if ((space == null || left > AlmostExact) && FindPlace(region) is { } place)
            {
                (region.X, region.Y) = place;
                Build(region);
            }
            else if (space == null) return false;
            else
            {
                (region.X, region.Y) = (space.X, space.Y);
                spaces_.Remove(space);
            }
        }
        imgAtlas_.SetARGBPixels(region.X, region.Y, region.Width, region.Height, pixels, 0);
        return region.Valid = true;
    }

    /// <summary>The free place that the picture fits best.</summary>
    /// <param name="left">What is left over in width times what is left over in height.</param>
    AtlasRegion? FindSpace(AtlasRegion region, out int left)
    {
        var best = spaces_.Where(space => space.Width >= region.Width && space.Height >= region.Height).MinBy(LeftOver);
        left = best == null ? 0 : LeftOver(best);
        return best;

        int LeftOver(AtlasRegion space) => (space.Width - region.Width) * (space.Height - region.Height);
    }

    (int X, int Y)? FindPlace(AtlasRegion region)
    {
        AtlasRegion[] taken = [.. regions_.Where(other => other.Valid), .. spaces_, .. hints_.Values.Where(hint => hint.X >= 0)];
        foreach (var (x, y) in heightMap_)
        {
            bool fits = x + region.Width <= Width && y + region.Height <= Height;
            for (int i = 0; fits && i < taken.Length; i++) fits = !taken[i].IsNear(x, y, region.Width, region.Height);
            if (fits) return (x, y);
        }
        return null;
    }

    /// <summary>The columns under the picture are free only below it. Places far up go first, and of them those at the left.</summary>
    void Build(AtlasRegion region)
    {
        const int rowInColumns = 100;
        for (int i = 0; i < heightMap_.Length; i++)
            if (heightMap_[i].X >= region.X && heightMap_[i].X < region.X + region.Width) heightMap_[i].Y = region.Y + region.Height + MARGIN;
        Array.Sort(heightMap_, (a, b) => (a.Y * rowInColumns + a.X, a.Y).CompareTo((b.Y * rowInColumns + b.X, b.Y)));
    }

    /// <summary>The picture leaves; without a texture of its own it is empty until it is loaded again.</summary>
    public void RemoveAtlas(Image image)
    {
        if (image.atlasRegion_ is not { } region || region.Atlas != this) return;
        if (region.Valid && !(region.Hint && type_ == Types.Load))    // a stored one can be taken out again
        {
            spaces_.Add(new(this, null, region.Width, region.Height) { X = region.X, Y = region.Y, Valid = true });
            imgAtlas_.Clear(region.X, region.Y, region.Width, region.Height, 0);
            change_ = true;
        }
        Forget(region);
        image.ImageAtlasId = -1;
    }

    void Forget(AtlasRegion region)
    {
        regions_.Remove(region);
        region.Valid = false;
        if (region.Image != null) region.Image.atlasRegion_ = null;
    }

    int[] Read(AtlasRegion region) => imgAtlas_.GetARGBPixels(region.X, region.Y, region.Width, region.Height, null, 0)!;

    /// <summary>The picture leaves and takes its pixels along.</summary>
    public void AtlasToImage(Image image)
    {
        int[]? pixels = image.IsPacked && !image.IsDisposed ? Read(image.atlasRegion_!) : null;
        var (width, height) = (image.atlasRegion_?.Width ?? 0, image.atlasRegion_?.Height ?? 0);
        RemoveAtlas(image);
        if (pixels != null) image.Unpack(width, height, pixels);
    }

    public void AtlasToImages()
    {
        foreach (var region in regions_.ToArray()) AtlasToImage(region.Image!);
    }

    /// <summary>Everything leaves, and the atlas begins anew.</summary>
    public void Reset()
    {
        AtlasToImages();
        spaces_.Clear();
        ClearHeightMap();
        TakeHintHeights();
        change_ = false;
    }

    /// <summary>Packs everything again, the high ones first, so that no gaps stay between them. In a stored atlas all places are fixed.</summary>
    public void Compaction()
    {
        if (!change_ || type_ == Types.Load) return;
        var packed = regions_.Where(region => region.Valid).ToDictionary(region => region, Read);
        var waiting = regions_.OrderByDescending(region => Rank(region.Width, region.Height)).ToList();
        spaces_.Clear();
        ClearHeightMap();
        imgAtlas_.Clear(0);
        foreach (var region in waiting) region.Valid = false;
        waiting.RemoveAll(Replace);
        if (waiting.Count > 0) RaiseHeightMap();
        waiting.RemoveAll(Replace);
        foreach (var region in waiting)
            if (packed.TryGetValue(region, out int[]? pixels)) region.Image!.Unpack(region.Width, region.Height, pixels);
        change_ = false;

        bool Replace(AtlasRegion region)
        {
            bool placed = Place(region, packed.TryGetValue(region, out int[]? pixels) ? pixels : region.Image!.GetARGBPixels(0, 0, region.Width, region.Height, null, 0));
            if (placed) region.Image!.Release();
            return placed;
        }
    }

    public void Dispose()
    {
        hints_.Clear();
        Reset();
        imgAtlas_.Dispose();
    }

    /// <summary>Which picture is packed first: the highest, of nearly equal ones the widest.</summary>
    static int Rank(int width, int height) => height * 100 + width;

    /// <summary>As they are packed best; what belongs in no atlas last.</summary>
    public static Image?[] SortForAtlas(Image?[] images)
    {
        Image?[] sorted = [.. images.OrderByDescending(image => image is { ImageAtlasId: not -1, PixelSize: var size } ? Rank(size.Width, size.Height) : 0)];
        sorted.CopyTo(images, 0);
        return images;
    }

    public static bool CheckHitRect(int x1, int y1, int w1, int h1, int x2, int y2, int w2, int h2) =>
        x2 + w2 > x1 && y2 + h2 > y1 && x1 + w1 > x2 && y1 + h1 > y2;

    public void GetAtlasInfo(out int totalPixels, out int usedPixels, out int fragmentPixels, out int totalImages, out int atlasImages)
    {
        (totalPixels, totalImages, atlasImages) = (Width * Height, regions_.Count, regions_.Count(region => region.Valid));
        usedPixels = regions_.Where(region => region.Valid).Sum(region => region.Width * region.Height);
        fragmentPixels = spaces_.Sum(space => space.Width * space.Height);
    }
}
