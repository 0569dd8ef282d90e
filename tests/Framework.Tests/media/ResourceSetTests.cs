using System.Text;

namespace Brenquist.Framework.Tests.media;

public sealed class ResourceSetTests : IDisposable
{
    readonly host.Program program = new host.Program("ja-JP", null, ("language_pack_template_en.txt", "0,talk,0-2,Good morning"u8.ToArray())).Begin();
    readonly ResourceManager set = new();

    public void Dispose()
    {
        set.Dispose();
        program.Dispose();
    }

    /// <summary>As wide as told, so that one knows it again.</summary>
    static byte[] Picture(int width)
    {
        using var texture = new Texture(width, 1);
        return texture.EncodePng();
    }

    static byte[] Archive(string images, string sheets = "") => Archives.Make(
        ("img.inf", Encoding.UTF8.GetBytes(images)), ("seb.inf", Encoding.UTF8.GetBytes(sheets)), ("grp.inf", "2\tx\ny"u8.ToArray()),
        ("a.png", Picture(1)), ("b.png", Picture(2)), ("c.png", Picture(3)), ("s.seb", SheetData.Write(1, [[new(0, 0, 2, 0, 4, 4)]])));

    [Theory]
    [InlineData("5\ta.png\nb.png\n", "b - - - - a")]    // the empty line takes number 1
    [InlineData("3\ta.png\r\n3\tb.png", "- - - b")]
    [InlineData("../a.png\nb.png", "- b")]
    [InlineData("a.png\nnone.png\nb.png", "a - b")]
    public void PicturesStandAtTheirNumbers(string list, string expected)
    {
        set.Load(Archive(list));
        Assert.Equal(expected, string.Join(' ', set.img.Select(image => image?.Name[..1] ?? "-")));
        Assert.Equal(100, set.GetProgLevel());
        Assert.Equal(["y", "", "x"], set.list_[ResourceManager.RES_GROUP]);
    }

    /// <summary>A line that a language leaves empty is the usual one, and the next ones keep their numbers.</summary>
    [Fact]
    public void ALanguageHasItsOwnList()
    {
        Assert.True(Language.SetLanguagePack("/home/pack.csv", "@title,x\n@language,fr\n\n#0,x"u8.ToArray()));
        set.Load(Archives.Make(("img.inf", "b.png\nc.png\nb.png\nc.png"u8.ToArray()), ("fr/img.inf", "a.png\n\na.png"u8.ToArray()),
            ("a.png", Picture(1)), ("b.png", Picture(2)), ("c.png", Picture(3))));
        Assert.Equal([1, 3, 1, 3], set.img.Select(image => image!.Width));
    }

    [Fact]
    public void OptionsSayHowAPictureIsDrawn()
    {
        Language.Get();
        set.Load(Archive("a.png,q-3,bi\nb.png,8x6,24\nc.png,bin,q+2\na.png,foo,e480x320"));
        var images = set.img.Select(image => image!).ToArray();
        Assert.Equal([-3, 0, 2, 0], images.Select(image => image.RenderQueue));
        Assert.Equal([1, 8, 3, 1], images.Select(image => image.Width));    // Japanese, so no English size
        Assert.True(images[0].GetTexture()!.Smooth);
        Assert.Equal(Image.ALPHATYPE_OPAQUE, images[1].GetAlphaType());
        Assert.Null(images[2].GetTexture());
        images[2].Use();
        Assert.NotNull(images[2].GetTexture());
    }

    [Theory]
    [InlineData("a.png,q+x", "")]
    [InlineData("a.png,@b", "")]
    [InlineData("a.png,8x", "")]
    [InlineData("x\ta.png", "")]
    [InlineData("", "s.seb,cx")]
    public void AWrongNumberEndsTheLoad(string images, string sheets)
    {
        Assert.Throws<FormatException>(() => set.Load(Archive(images, sheets)));
        set.Load(Archive("a.png"));
        Assert.Single(set.img);
    }

    [Fact]
    public void ASheetThatIsListedTwiceHasTwoFaces()
    {
        set.Load(Archive("", "s.seb\ns.seb,u,c2"));
        Assert.Equal([2, -6], set.seb.Select(sheet => sheet!.GetSprite(0, 0)![Seb.SP_TRANS_X]));
    }

    /// <summary>A loaded set takes from another archive only what its list says lies there.</summary>
    [Fact]
    public void ASecondArchiveFillsWhatIsLeft()
    {
        set.Load(Archive("a.png\n../more/b.png,q+1\n../none.png"));
        var first = set.img[0];
        set.LoadReady(Archive("c.png"));    // it keeps its own list
        set.LoadStart(Archive("c.png"));
        Assert.Same(first, set.img[0]);
        Assert.Equal(("b.png", 1, null), (set.img[1]!.Name, set.img[1]!.RenderQueue, set.img[2]));
        Assert.Single(ResourceManager.All, set);
    }

    [Fact]
    public void PicturesOutOfARecordAreReadWhenTheyAreDrawn()
    {
        RecordStore.SetPreferenceMode(true);
        RecordStore.Setup();
        byte[] pieces = [8, 8, 1, 1, 1, .. new byte[14]];    // b is a block out of a
        RecordStore.WriteRecord(3, 1, Archives.Make(
            ("img.inf", "a.png\nb.png,bin"u8.ToArray()), ("a.png", Picture(1)), ("b.png", Picture(2)), ("b.opt", pieces)));
        set.Load(3, 1);
        Assert.All(set.img, image => Assert.Null(image!.GetTexture()));
        set.LoadJarImages();
        Assert.Equal([true, false], set.img.Select(image => image!.GetTexture() != null));
        ResourceManager.CloseJarCache();
        RecordStore.WriteRecord(3, 1, Archive(""));
        set.UseAllImages();
        Assert.Equal(2, set.img[1]!.Width);
        Assert.Same(set.img[0], set.img[1]!.GetPieceImage(set.img[1]!.GetOptimize(0, 0, 0)!));
    }

    /// <summary>Each slice is a turn of its own on the UI thread, and none is left out or done twice.</summary>
    [Fact]
    public void LongWorkIsCutIntoSlices()
    {
        var done = new List<int>();
        ResourceManager.StartAsyncTask(0, index =>
        {
            if (index == 5) return false;
            done.Add(index);
            return true;
        });
        Assert.Equal([0, 1, 2, 3, 4], done);
    }
}
