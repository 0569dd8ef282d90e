using System.Numerics;

namespace Brenquist.Framework.Tests.render;

/// <summary>Texts as pictures, those made while playing and those that come with the program.</summary>
public sealed class LetteringTests : IDisposable
{
    static readonly Vector4 Red = new(1, 0, 0, 1), Lime = new(0, 1, 0, 1), Blue = new(0, 0, 1, 1), Grey = new(0.5f, 0.5f, 0.5f, 1);

    readonly host.Program program = new host.Program().Begin();
    readonly Graphics g = new(new DrawList(), 200, 200);

    public void Dispose() => program.Dispose();

    /// <summary>One picture serves all strengths of a colour; it goes when it wasn't drawn for forty frames.</summary>
    [Fact]
    public void TextsThatAreDrawnOftenArePaintedOnce()
    {
        g.SetColor(200, 10, 10, 128);
        var picture = g.GetFontTexture("一回")!;
        g.SetColor(200, 10, 10);
        Assert.Same(picture, g.GetFontTexture("一回"));
        Assert.NotSame(picture, g.GetFontTextureBold("一回"));
        program.Frames(40);
        Assert.False(picture.IsDisposed);
        program.Frames(1);
        Assert.True(picture.IsDisposed);
        Assert.NotSame(picture, g.GetFontTexture("一回"));
    }

    [Fact]
    public void ATextAsPictureLiesWhereItsLettersWould()
    {
        var list = new DrawList();
        var screen = new Graphics(list, 200, 200);
        screen.Scale(150);
        foreach (bool asPicture in new[] { false, true })
        {
            screen.PushFontTexture(asPicture);
            screen.DrawString("ここ", 100, 50, Graphics.ANCHOR_RIGHT | Graphics.ANCHOR_BOTTOM);
            screen.PopFontTexture();
        }
        var drawn = list.Describe();
        Assert.Equal("ここ", drawn[0].Text);
        Assert.Null(drawn[1].Text);
        Assert.Equal((drawn[0].X, drawn[0].Y, drawn[0].Width, drawn[0].Height), (drawn[1].X, drawn[1].Y, drawn[1].Width, drawn[1].Height));
    }

    /// <summary>A red square with a black edge on blue ground becomes one that goes from red to green, with an outline and a shadow.</summary>
    [Fact]
    public void KeyColoursBecomeThoseOfTheLettering()
    {
        using var screen = new Texture(60, 60);
        for (int i = 0; i < screen.Pixels.Length; i++)
        {
            int away = Math.Max(Math.Abs(2 * (i % 60) - 59), Math.Abs(2 * (i / 60) - 59)) / 2;
            screen.Pixels[i] = away < 6 ? new(255, 0, 0, 255) : away < 10 ? new(0, 0, 0, 255) : new(0, 0, 255, 255);
        }
        var data = new GraphicsFont.Data("square.png", "■", 24, 0, [Red, Lime], null, Grey, [Blue]);
        using var lettering = GraphicsFontForm.Make(data, screen, new RectangleF(5, 5, 55, 55));
        Assert.Equal((20, 22), (lettering.Width, lettering.Height));
        Assert.Equal(new(0, 0, 255, 255), lettering.Pixels[0]);
        Assert.Equal(new(255, 0, 0, 255), lettering.Pixels[4 * 20 + 10]);
        Assert.Equal(new(21, 233, 0, 255), lettering.Pixels[15 * 20 + 10]);
        Assert.Equal(new(127, 127, 127, 255), lettering.Pixels[21 * 20 + 10]);
    }

    [Fact]
    public void ALetteringIsKnownByWhatItSaysAndHowItLooks()
    {
        var data = new GraphicsFont.Data("title.png", "売", 24, 1, "255, 128, 0|0,0,0", "20", "", "255,255,255,128");
        Assert.Equal("title", data.File);
        Assert.Equal([unchecked((int)0xFFFF8000), Graphics.BLACK], data.FontColors.Select(Graphics.ColorToArgb));
        Assert.Equal((default, 128 / 255f), (data.ShadowColor, data.OutlineColors[0].W));
        int hash = data.GetHashCode();
        Assert.Equal(-1160827961, hash);    // files refer to it
        data.FontSize++;
        Assert.NotEqual(hash, data.GetHashCode());
        Assert.False(GraphicsFont.Draw(g, "title", 0, 0, -1, 0));
    }
}
