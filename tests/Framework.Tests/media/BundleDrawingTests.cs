using Brenquist.Framework.Tests.host;

namespace Brenquist.Framework.Tests.media;

/// <summary>What is drawn with the framework's own sheets.</summary>
public sealed class BundleDrawingTests : IDisposable
{
    readonly host.Program program = new host.Program().Begin();
    readonly List<string> opened = [];
    readonly DrawList list = new();
    readonly Graphics g;
    readonly bool editor = Config.VAVOZ_EDITOR, debug = Config.DEBUG;

    public BundleDrawingTests()
    {
        g = new(list, 400, 400);
        program.Machine.Device.Opening = address =>
        {
            opened.Add(address);
            return true;
        };
        Key plain = new(0, Seb.TEXID_FRECT, 0, 0, 100, 18), pressed = plain with { Frame = 1, Width = 98 };
        var sheets = new Seb[31];
        sheets[Dovezudu.PRIVACY_POLICY] = SheetData.Make(2, [plain, pressed]);
        sheets[Dovezudu.CURRENCY_POLICY] = SheetData.Make(4, [plain, pressed, plain with { Frame = 2, Width = 40 }, pressed with { Frame = 3, Width = 40 }]);
        sheets[Dovezudu.CONNECTING_ANIM] = SheetData.MakeFrame(new Key(0, Seb.TEXID_FRECT, -48, -48, 96, 96));
        sheets[Dovezudu.AUTO_SAVE] = SheetData.MakeFrame(new Key(0, Seb.TEXID_FRECT, -8, 29, 16, 16));
        Dovezudu.resource = new() { seb = sheets };
    }

    public void Dispose()
    {
        (Config.HOST_SITE, Config.VAVOZ_EDITOR, Config.DEBUG, SurfaceManagerBase.currentSurface_) = ("", editor, debug, null);
        program.Dispose();
    }

    TouchScreen Show(Action draw) => new(new TestSurface())
    {
        Areas = surface =>
        {
            SurfaceManagerBase.currentSurface_ = surface;
            list.Clear();
            draw();
        },
    };

    [Theory]
    [InlineData("", "")]
    [InlineData("www.example.org", "https://www.example.org/priv.html?pid=")]
    public void APressedLinkOpensItsPage(string host, string expected)
    {
        Config.HOST_SITE = host;
        var screen = Show(() => Dovezudu.DrawPrivacyPolicy(g, 200, 200, Graphics.ANCHOR_CENTER | Graphics.ANCHOR_MIDDLE));
        screen.Update("d145:200");    // a little beside it
        Assert.Equal((150, 191, 98), list.Describe().Select(drawn => ((int)drawn.X, (int)drawn.Y, (int)drawn.Width)).Single());
        screen.Update("u145:200");
        Assert.Equal(expected == "" ? 0 : 1, opened.Count(address => address.StartsWith(expected, StringComparison.Ordinal)));
    }

    [Theory]
    [InlineData(false, 0, 0)]
    [InlineData(true, 0, 100)]
    [InlineData(true, 1, 40)]
    public void OnlySomeProgramsShowTheirTermsOfPayment(bool shown, int style, int width)
    {
        (Config.VAVOZ_EDITOR, Config.DEBUG) = (false, shown);
        Show(() => Dovezudu.DrawCurrencyPolicy(g, 10, 10, style, 0)).Update();
        Assert.Equal(width, list.Describe().Select(drawn => (int)drawn.Width).FirstOrDefault());
    }

    /// <summary>The disk sits in the middle of the ring, which is half as large as usual.</summary>
    [Fact]
    public void SavingIsADiskInARing()
    {
        Dovezudu.SetAutoSavePosition(100, 50);
        for (int i = 0; i < 3; i++)    // a quarter turn
        {
            list.Clear();
            Dovezudu.DrawAutoSaveAnim(g, bg: true, scaling: false);
        }
        var drawn = list.Describe().Select(piece => ((int)MathF.Round(piece.X), (int)MathF.Round(piece.Y), (int)MathF.Round(piece.Width)));
        Assert.Equal([(70, 50, 61), (76, 63, 48), (92, 79, 16)], drawn);
    }
}
