using static Brenquist.ContentBuilder.Art.Colour;

namespace Brenquist.ContentBuilder.Art;

/// <summary>Sky, town and trees. A picture that shall tile sideways is painted round: what leaves at the right comes in at the left.</summary>
public static class Scenery
{
    /// <summary>Flat bands of colour; long dashes at each seam instead of a gradient.</summary>
    public static void SkyBand(this Canvas canvas, int y, Colour colour)
    {
        canvas.Fill(0, y, canvas.Width, canvas.Height - y, colour);
        for (int line = 0; line < 3; line++)
        {
            int length = 26 - line * 8, period = canvas.Width / Math.Max(1, canvas.Width / (46 + line * 6));
            for (int x = line * 13; x < canvas.Width; x += period) canvas.RoundRow(x, length, y - 2 - line * 2, colour);
        }
    }

    /// <summary>A cloud of circles, cut flat below, its underside scalloped.</summary>
    public static void Cloud(this Canvas canvas, int x, int y, int width, int seed)
    {
        const int Height = 28;
        var random = new System.Random(seed);
        int puffs = Math.Max(3, width / 7);
        var cloud = new Canvas(width + 20, Height);
        for (int i = 0; i < puffs; i++)
        {
            double place = (i + 0.5) / puffs;
            int size = (int)(7 + 13 * Math.Sin(place * Math.PI) + random.Next(4));
            cloud.Ellipse((int)(place * width) - size / 2 + 8, Height - size, size, size, White);
        }
        for (int row = 0; row < Height; row++)
        {
            for (int column = 0; column < cloud.Width; column++)
            {
                if (cloud[column, row] != None && (cloud[column + 2, row] == None || row >= Height - 3)) cloud[column, row] = Sky0;
            }
        }
        for (int i = 0; i < puffs; i++)
        {
            int size = 6 + random.Next(5), centre = (int)((i + 0.5) / puffs * width) + 8;
            for (int row = 0; row < 4; row++)
            {
                for (int column = row - size / 2 + 1; column < size / 2 - row; column++)
                {
                    if (cloud[centre + column, Height - 1 - row] != None) cloud[centre + column, Height - 1 - row] = Sky0;
                }
            }
        }
        for (int column = 0; column < cloud.Width; column++)
        {
            if (cloud[column, Height - 1] != None) cloud[column, Height - 1] = Sky1;
        }
        canvas.PutRound(cloud, x - 10, y - Height);
    }

    /// <summary>A row of houses, its foot on <paramref name="ground"/>.</summary>
    public static void Town(this Canvas canvas, int ground, int seed, int lowest, int highest, Ramp wall, Colour window)
    {
        var random = new System.Random(seed);
        for (int x = 0; x < canvas.Width;)
        {
            int width = 8 + random.Next(11), height = lowest + random.Next(highest - lowest), gap = random.Next(3);
            bool tower = random.Next(3) == 0;
            if (canvas.Width - x - width - gap < 9) width = canvas.Width - x;
            int top = ground - height;
            canvas.Fill(x, top, width, height, wall.Base);
            canvas.Row(x, x + width - 1, top, wall.Light);
            canvas.Column(x, top, ground - 1, wall.Light);
            canvas.Fill(x + width - 2, top + 1, 2, height - 1, wall.Shade);
            if (tower)
            {
                canvas.Fill(x + 3, top - 3, 3, 3, wall.Base);
                canvas.Column(x + 4, top - 7, top - 4, wall.Base);
            }
            for (int y = top + 4; y < ground - 6; y += 5)
            {
                for (int column = x + 2; column < x + width - 3; column += 4) canvas.Fill(column, y, 2, 2, window);
            }
            x += width + gap;
        }
    }

    /// <summary>Round trees in two rows, the far one dark.</summary>
    public static void Trees(this Canvas canvas, int ground, int seed, Colour far, Ramp near)
    {
        var random = new System.Random(seed);
        for (int x = 0; x < canvas.Width;)
        {
            int size = 11 + random.Next(8);
            var tree = new Canvas(size, size + 6);
            tree.Ellipse(0, 0, size, size + 6, far);
            canvas.PutRound(tree.Cut(0, 0, size, size - 3), x - 5, ground - size + 3);
            x += size - 3;
        }
        for (int x = 0; x < canvas.Width - 4;)
        {
            int size = 9 + random.Next(8);
            var tree = new Canvas(size + 1, size + 6);
            tree.Ellipse(0, 0, size + 1, size + 6, near.Shade);
            tree.Ellipse(1, 0, size - 3, size - 2, near.Base);
            tree.Row(3, size / 2, 2, near.Light);
            canvas.PutRound(tree.Cut(0, 0, size + 1, size - 4), x - 8, ground - size + 4);
            x += size + random.Next(6);
        }
    }

    static void RoundRow(this Canvas canvas, int x, int length, int y, Colour colour)
    {
        for (int i = 0; i < length; i++) canvas[(x + i) % canvas.Width, y] = colour;
    }

    static void PutRound(this Canvas canvas, Canvas picture, int x, int y)
    {
        canvas.Put(picture, x, y);
        if (x < 0) canvas.Put(picture, x + canvas.Width, y);
        if (x + picture.Width > canvas.Width) canvas.Put(picture, x - canvas.Width, y);
    }
}
