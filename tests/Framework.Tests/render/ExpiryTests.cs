namespace Brenquist.Framework.Tests.render;

public sealed class ExpiryTests : IDisposable
{
    readonly host.Program program = new host.Program().Begin();

    /// <summary>Only the tests' own pictures count here, not what earlier ones have left behind.</summary>
    public ExpiryTests()
    {
        foreach (var image in Image.All.Where(image => image.Resource == null)) image.Dispose();
    }

    public void Dispose() => program.Dispose();

    static void EndFrame()
    {
        Image.UnuseExpirationImages();
        Config.checkCount_++;
    }

    [Fact]
    public void APictureGoesWhenItWasntDrawnForLongerThanItsTime()
    {
        using var source = new Texture(4, 4);
        using var loaded = new Image(source.EncodePng(), Image.Format.Default, Image.Filter.Default);
        using var made = Image.CreateImage(4, 4);
        Config.checkCount_ += 100;    // long after both were made
        loaded.SetExpiration(true, 2);
        made.SetExpiration(true, 2);
        var g = new Graphics(new DrawList(), 100, 100);
        g.DrawImage(loaded, 0, 0);
        g.DrawImage(made, 0, 0);
        for (int i = 0; i < 3; i++) EndFrame();
        Assert.All([loaded, made], image => Assert.NotNull(image.GetTexture()));
        g.DrawImage(made, 0, 0, 0, 0, 0, 0);    // nothing of it shows
        EndFrame();
        Assert.Null(loaded.GetTexture());
        Assert.True(made.IsDisposed);
        g.DrawImage(loaded, 0, 0);
        Assert.NotNull(loaded.GetTexture());
    }

    [Fact]
    public void APictureThatCantBeReadIsLeftOut()
    {
        using var image = new Image("no/such.png", Image.Format.Default, Image.Filter.Default);
        var list = new DrawList();
        new Graphics(list, 100, 100).DrawImage(image, 0, 0);
        Assert.Empty(list.Describe());
    }

    /// <summary>Above the limit the one goes that wasn't drawn for longest; never the latest.</summary>
    [Fact]
    public void OnlySoManyPicturesAreLoaded()
    {
        using var source = new Texture(4, 4);
        var images = Enumerable.Range(0, 3).Select(_ => new Image(source.EncodePng(), Image.Format.Default, Image.Filter.Default)).ToArray();
        var g = new Graphics(new DrawList(), 100, 100);
        g.DrawImage(images[0], 0, 0);
        g.DrawImage(images[1], 0, 0);
        Config.checkCount_++;
        g.DrawImage(images[0], 0, 0);
        Image.SetSourceImageMaxCount(2);
        try
        {
            g.DrawImage(images[2], 0, 0);
            Assert.Equal([true, false, true], images.Select(image => image.GetTexture() != null));
            Image.SetSourceImageMaxCount(0);
            Image.SetSourceImageMaxPixels(10);
            g.DrawImage(images[1], 0, 0);
            Assert.Equal([false, true, false], images.Select(image => image.GetTexture() != null));
        }
        finally
        {
            Image.SetSourceImageMaxCount(0);
            Image.SetSourceImageMaxPixels(0);
            foreach (var image in images) image.Dispose();
        }
    }

    [Fact]
    public void APictureComesLaterFromTheBackground()
    {
        var image = Image.CreateAsyncImage(() => Image.CreateImage(5, 6));
        Assert.Equal(0, image.Width);
        program.Until(() => image.Width != 0);
        Assert.Equal((5, 6), (image.Width, image.Height));
    }
}
