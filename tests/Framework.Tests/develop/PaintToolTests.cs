using System.Globalization;

namespace Brenquist.Framework.Tests.develop;

public sealed class PaintToolTests
{
    /// <summary>d presses, m moves, u lets go, x removes; afterwards there are these boxes: place and size.</summary>
    [Theory]
    [InlineData("d10,10 m30,30 u", "10,10 20x20")]
    [InlineData("d30,30 m10,10 u", "10,10 20x20")]
    [InlineData("d10,10 m30,30 u d30,9 m40,5 u", "10,5 30x25")]    // the upper right corner
    [InlineData("d10,10 m30,30 u d9,9 m5,20 u", "5,20 25x10")]
    [InlineData("d10,10 m30,30 u d30,30 m40,40 u", "10,10 30x30")]
    [InlineData("d10,10 m30,30 u d9,30 m0,50 u", "0,10 30x40")]
    [InlineData("d10,10 m30,30 u d36,30 m40,40 u", "10,10 30x30")]
    [InlineData("d10,10 m30,30 u d36.1,30 m40,40 u", "10,10 20x20 36,30 4x10")]    // out of reach
    [InlineData("d0,0 m9,9 u d50,50 m60,60 u x", "0,0 9x9")]
    [InlineData("d0,0 m9,9 u d50,50 m60,60 u d-1,-1 x", "50,50 10x10")]    // the one in hand
    [InlineData("x d0,0 m9,9 u x x", "")]
    public void Handles(string hand, string boxes)
    {
        var tool = new PaintTool();
        foreach (string action in hand.Split(' '))
        {
            float[] place = [.. action[1..].Split(',', StringSplitOptions.RemoveEmptyEntries).Select(n => float.Parse(n, CultureInfo.InvariantCulture))];
            switch (action[0])
            {
                case 'd': tool.Press(place[0], place[1], (place[0], place[1])); break;
                case 'm': tool.Move((place[0], place[1])); break;
                case 'x': tool.Remove(); break;
                default: tool.Rest(); break;
            }
        }
        Assert.Equal(boxes, string.Join(' ', tool.Rects.Select(box => $"{box.X},{box.Y} {box.Width}x{box.Height}")));
    }
}
