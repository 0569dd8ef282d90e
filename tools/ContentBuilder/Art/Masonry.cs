using static Brenquist.ContentBuilder.Art.Colour;

namespace Brenquist.ContentBuilder.Art;

/// <summary>What the store is built of: red brick, cream stone, a copper roof.</summary>
public static class Masonry
{
    public static void Bricks(this Canvas canvas, int x, int y, int width, int height)
    {
        for (int row = 0; row < height; row++)
        {
            for (int column = 0; column < width; column++)
            {
                int course = row / 4, place = (column + course % 2 * 4) % 8;
                canvas[x + column, y + row] = row % 4 == 3 || place == 7 ? Red3 : row % 4 == 0 && place < 5 ? Red1 : Red2;
            }
        }
    }

    /// <summary>Copper scales with a ridge on top.</summary>
    public static void CopperRoof(this Canvas canvas, int x, int y, int width, int height)
    {
        canvas.Fill(x, y, width, height, Teal2);
        for (int row = 0; row < height; row++)
        {
            for (int column = 0; column < width; column++)
            {
                int course = row / 4, place = (x + column + course % 2 * 4) % 8, line = row % 4;
                if ((line == 3 && place is > 0 and < 7) || (line == 2 && place is 0 or 7)) canvas[x + column, y + row] = Teal3;
                if (line == 0 && place is 2 or 3) canvas[x + column, y + row] = Mint1;
            }
        }
        canvas.Row(x, x + width - 1, y, Mint1);
        canvas.Row(x, x + width - 1, y + 1, Teal3);
    }

    /// <summary>A stone ledge: lit edge above, dark line below, six rows high.</summary>
    public static void Ledge(this Canvas canvas, int x, int y, int width)
    {
        int right = x + width - 1;
        canvas.Row(x, right, y, White);
        canvas.Fill(x, y + 1, width, 2, Cream1);
        canvas.Row(x, right, y + 3, Cream2);
        canvas.Row(x, right, y + 4, Wood1);
        canvas.Row(x, right, y + 5, Wood4);
    }
}
