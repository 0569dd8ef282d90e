using Brenquist.ContentBuilder.Art;
using Canvas = Brenquist.ContentBuilder.Art.Canvas;

namespace Brenquist.Content.Tests;

/// <summary>What the program relies on inside pictures, beyond their size.</summary>
public class PaintingTests
{
    static Bitmap Paint(string set, int number) =>
        Catalogue.Pictures.First(picture => picture.Set == set && picture.Number == number).Paint();

    /// <summary>The program fills the view above the title's street in this colour.</summary>
    [Fact]
    public void TheTitlesSkyGoesOnAboveThePicture() => Assert.Equal(Rgba.FromArgb(unchecked((int)0xFF1E9FEC)), Paint("title", 0)[0, 0]);

    /// <summary>Riders stand behind the doors and before the open car.</summary>
    [Theory]
    [InlineData(40)]
    [InlineData(48)]
    public void DoorsOpenInSteps(int number)
    {
        Bitmap doors = Paint("common", number);
        int ClearPixels(int cell) => Enumerable.Range(cell * 32, 32).Count(x => doors[x, 20].A == 0);
        Assert.Equal((0, 0), (ClearPixels(0), ClearPixels(1)));
        Assert.InRange(ClearPixels(2), 8, 12);
        Assert.InRange(ClearPixels(3), 16, 20);
    }

    /// <summary>Only what is added to the screen, or fades, may be half transparent.</summary>
    [Fact]
    public void PixelsAreSolidOrClear()
    {
        var soft = Catalogue.Pictures.Where(picture => picture.Paint().Pixels.Any(pixel => pixel.A is > 0 and < 255));
        Assert.Equal([("dovezudu", 25), ("dovezudu", 4)], soft.Select(picture => (picture.Set, picture.Number)));
    }

    [Fact]
    public void OutlinesTakeTheDarkestNeighbour()
    {
        var canvas = new Canvas(4, 3);
        canvas[1, 1] = Colour.Skin1;
        canvas[2, 0] = Colour.Ink;
        Canvas outlined = canvas.Outlined();
        Assert.Equal((Colour.Wood4, Colour.Ink, Colour.None), (outlined[0, 1], outlined[2, 1], outlined[0, 0]));
    }
}
