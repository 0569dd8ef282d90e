namespace Brenquist.Framework.Tests.media;

public sealed class AtlasTests : IDisposable
{
    const int Slot = 0;

    readonly host.Program program = new host.Program().Begin();
    readonly ImageAtlasManager atlases = ImageAtlasManager.GetInstance();

    public void Dispose() => program.Dispose();

    /// <summary>Its colour tells its size.</summary>
    static Image Picture(int width, int height, string name = "")
    {
        var image = Image.CreateImage(width, height, Image.Format.ARGB32);
        image.Clear(Color(width, height));
        image.Name = name;
        return image;
    }

    static int Color(int width, int height) => Graphics.GetColorOfRGB(width % 256, height % 256, 7);

    (int, int) Place(Image image)
    {
        Assert.Equal(Image.Result.Success, image.SetImageAtlasId(Slot));
        return (image.atlasRegion_!.X, image.atlasRegion_.Y);
    }

    [Fact]
    public void PicturesLieAPixelApart()
    {
        Image first = Picture(10, 10), second = Picture(10, 10), third = Picture(500, 3);
        Assert.Equal([(0, 0), (11, 0), (0, 11)], new[] { first, second, third }.Select(Place));
        Assert.Equal((Color(10, 10), 0), (second.GetARGBPixel(9, 9), atlases.GetAtlas(Slot)!.GetImage().GetARGBPixel(10, 5)));
        second.SetARGBPixel(0, 0, 0);    // only an own texture can be written
        Assert.Equal(Color(10, 10), second.GetARGBPixel(0, 0));
        Assert.Throws<InvalidOperationException>(() => second.Resize(5, 5));
        atlases.ImageToAtlas(Slot + 1, second);
        Assert.Equal((Color(10, 10), 0), (second.GetARGBPixel(5, 5), atlases.GetAtlas(Slot)!.GetImage().GetARGBPixel(12, 5)));
    }

    /// <summary>Almost exact is taken again, anything smaller finds a place of its own.</summary>
    [Theory]
    [InlineData(10, 10, true)]
    [InlineData(9, 9, true)]
    [InlineData(10, 2, true)]
    [InlineData(5, 5, false)]
    public void APlaceThatWasLeftIsTakenAgain(int width, int height, bool again)
    {
        Image first = Picture(10, 10);
        Place(first);
        Place(Picture(10, 10));
        Assert.Equal(Image.Result.Success, first.SetImageAtlasId(-1));
        Assert.Equal((Color(10, 10), -1), (first.GetARGBPixel(3, 3), first.ImageAtlasId));
        Assert.Equal(again, Place(Picture(width, height)) == (0, 0));
    }

    [Theory]
    [InlineData(512, 512, Image.Result.Success)]
    [InlineData(513, 1, Image.Result.Over)]
    [InlineData(1, 513, Image.Result.Over)]
    public void AnAtlasMayBeFull(int width, int height, Image.Result expected)
    {
        var image = Picture(width, height);
        Assert.Equal(expected, image.SetImageAtlasId(Slot));
        Assert.Equal(Color(width, height), image.GetARGBPixel(0, 0));
    }

    [Theory]
    [InlineData(1, 1)]
    [InlineData(2, 2)]
    public void WhatFindsNoRoomGoesToTheNextAtlas(int most, int packed)
    {
        Image[] images = [Picture(40, 40), Picture(50, 60), Picture(60, 50)];
        foreach (var image in images) image.ImageAtlasId = Slot;
        atlases.ImageToAtlas(Slot, most, 64, images, null);
        Assert.Equal([60, 50, 40], images.Select(image => image.Height));
        Assert.Equal(packed, images.Count(image => image.IsPacked));
        Assert.All(images, image => Assert.Equal(Color(image.Width, image.Height), image.GetARGBPixel(1, 1)));
    }

    [Fact]
    public void PackedAgainNothingIsLost()
    {
        Image[] images = [.. Enumerable.Range(0, 12).Select(i => Picture(20 + i, 12 + i * 5 % 7))];
        foreach (var image in images) Place(image);
        foreach (var image in images[..6]) image.Dispose();
        var atlas = atlases.GetAtlas(Slot)!;
        atlas.GetAtlasInfo(out int total, out int used, out int free, out _, out int count);
        Assert.Equal((512 * 512, 6, images[6..].Sum(image => image.Width * image.Height)), (total, count, used));
        Assert.True(free > 0);
        atlases.Compaction(-1);
        atlas.GetAtlasInfo(out _, out _, out free, out _, out count);
        Assert.Equal((0, 6), (free, count));
        Assert.All(images[6..], image => Assert.Equal(Color(image.Width, image.Height), image.GetARGBPixel(image.Width - 1, image.Height - 1)));
        atlases.Dispose(Slot);
        Assert.All(images[6..], image => Assert.Equal(Color(image.Width, image.Height), image.GetARGBPixel(0, 0)));
    }

    [Fact]
    public void APackedPictureIsDrawnFromItsPlace()
    {
        Place(Picture(10, 10));
        var image = Picture(8, 8);
        image.SetStandardResolution(16, 16);
        Place(image);
        var list = new DrawList();
        new Graphics(list, 100, 100).DrawImage(image, 5, 5);
        var drawn = Assert.Single(list.Describe());
        Assert.Equal((5, 16, atlases.GetAtlas(Slot)!.GetImage().GetTexture()), ((int)drawn.X, (int)drawn.Width, drawn.Texture));
    }

    /// <summary>Written down once, pictures take their places again, and come out of a picture of the atlas.</summary>
    [Fact]
    public void PlacesAreWrittenDown()
    {
        Place(Picture(10, 10, "a.png"));
        Place(Picture(20, 10, "ui/btn.png"));
        Place(Picture(30, 10, "c.png"));
        var atlas = atlases.GetAtlas(Slot)!;
        string hint = atlas.GetHint();
        Assert.Equal(512 + 2 + 3, hint.Split('\n').Length);
        Assert.EndsWith("\nc.png,32,0,30,10,0", hint);
        byte[] png = atlas.GetPng(trim: true);

        atlas.SetHint(hint.Replace("a.png,0,0", "a.png,-1,-1"), ["btn"]);
        Image outside = Picture(10, 10, "a.png"), known = Picture(30, 10, "c.png"), free = Picture(20, 10, "ui/btn.png");
        Assert.Equal(Image.Result.Success, outside.SetImageAtlasId(Slot));
        Assert.False(outside.IsPacked);
        Assert.Equal([(32, 0), (10, 0)], new[] { known, free }.Select(Place));

        atlases.LoadImageAtlas(1, Image.Load(png)!, hint, null);
        using var header = new Texture(20, 10);
        for (int i = 0; i < 2; i++)    // a set may be loaded again
        {
            using var stored = atlases.LoadImageFromAtlas("ui/btn.png", header.EncodePng())!;
            Assert.Equal((20, Color(20, 10)), (stored.Width, stored.GetARGBPixel(19, 9)));
        }
        Assert.Null(atlases.LoadImageFromAtlas("other.png", header.EncodePng()));

        atlas.SetHint("damaged");
        Assert.Equal((0, 0), Place(Picture(4, 4)));
    }

    /// <summary>Packed where it was made, and packed where it is used; after its time it makes room.</summary>
    [Fact]
    public void APictureMadeInTheBackgroundKeepsItsPlace()
    {
        var image = Image.CreateAsyncImage(() =>
        {
            var made = Picture(10, 10);
            Place(made);
            made.SetExpiration(true, 2);
            return made;
        });
        program.Until(() => image.IsPacked);
        Assert.Equal(Color(10, 10), image.GetARGBPixel(9, 9));
        image.SetExpiration(true, 2);
        Config.checkCount_ += 10;
        Image.UnuseExpirationImages();
        Assert.True(image.IsDisposed);
        atlases.GetAtlas(Slot)!.GetAtlasInfo(out _, out int used, out _, out _, out _);
        Assert.Equal(0, used);
    }

    [Fact]
    public void DevelopersSeeAtlasesAsFiles()
    {
        Place(Picture(10, 10, "a.png"));
        Place(Picture(10, 10, "a.png"));
        Assert.Equal(Image.Result.Over, Picture(600, 1, "wide.png").SetImageAtlasId(Slot));
        Storage.Write(Storage.MEDIA_DATAFOLDER, false, "atlas/old.txt", [1]);
        atlases.SavePng();
        byte[]? Read(string suffix) => Storage.Read(Storage.MEDIA_DATAFOLDER, false, "atlas/" + suffix);
        Assert.Null(Read("old.txt"));
        Assert.Equal((21, 10), (Image.GetAreaSize(Read("ImageAtlas0.png")!)[0], Image.GetAreaSize(Read("ImageAtlas0.png")!)[1]));
        Assert.Equal(512, Image.GetAreaSize(Read("ImageAtlas0_check.png")!)[0]);
        Assert.Equal("wide.png"u8, Read("ImageAtlas0_over.txt")!);
        Assert.Equal("a.png (10x10)\n"u8, Read("ImageAtlas0_重複.txt")!);
        Assert.EndsWith("wide.png,-1,-1,600,1,0", System.Text.Encoding.UTF8.GetString(Read("ImageAtlas0.txt")!));
    }

    [Fact]
    public void ASetIsPackedAsItsListSays()
    {
        using var texture = new Texture(4, 4);
        using var set = new ResourceManager();
        set.Load(Archives.Make(("img.inf", "a.png,@\nb.png\nc.png,bin,@"u8.ToArray()), ("a.png", texture.EncodePng()), ("b.png", texture.EncodePng()), ("c.png", texture.EncodePng())));
        Assert.Equal([true, false, true], set.img.Select(image => image!.IsPacked));
    }
}
