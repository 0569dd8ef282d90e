using static Brenquist.ContentBuilder.Art.Colour;

namespace Brenquist.ContentBuilder.Art;

/// <summary>What rooms are furnished with, so that the same thing looks the same everywhere.</summary>
public static class Materials
{
    /// <summary>A board on the wall, lit from above, with its shadow below. Goods stand on the row above <paramref name="y"/>.</summary>
    public static void Shelf(this Canvas canvas, int x, int y, int width, Ramp wood)
    {
        canvas.Row(x, x + width - 1, y, wood.Light);
        canvas.Row(x, x + width - 1, y + 1, wood.Shade);
        canvas.Darken(x, y + 2, width, 1);
        canvas.Dots(wood.Dark, (x + 1, y + 2), (x + width - 2, y + 2));
    }

    /// <summary>A counter with a lit top and panelled front.</summary>
    public static void Counter(this Canvas canvas, int x, int y, int width, int height, Ramp wood, int panel = 8)
    {
        int right = x + width - 1, foot = y + height - 1;
        canvas.Darken(x + width + 1, y + 2, 1, height - 1);
        canvas.Fill(x, y + 3, width, height - 3, wood.Base);
        for (int left = x; left + panel <= x + width; left += panel)
        {
            canvas.Column(left, y + 3, foot, wood.Light);
            canvas.Column(left + panel - 1, y + 3, foot, wood.Shade);
        }
        canvas.Column(right, y + 1, foot, wood.Shade);
        canvas.Row(x, right, foot, wood.Dark);
        canvas.Fill(x, y, width, 2, wood.Light);
        canvas.Row(x, right, y + 2, wood.Dark);
        Colour edge = Palette.Outline(wood.Dark);
        canvas.Column(x - 1, y, foot, edge);
        canvas.Column(x + width, y, foot, edge);
        canvas.Row(x, right, y - 1, wood.Dark);
    }

    /// <summary>A glass case on a wooden foot; the goods are painted between back wall and reflections.</summary>
    public static void GlassCase(this Canvas canvas, int x, int y, int width, int height, Ramp wood, int footHeight, Action goods, Colour back = Sky2)
    {
        int right = x + width - 1, foot = y + height - 1, glass = height - footHeight;
        canvas.Fill(x, y, width, glass, back);
        canvas.Row(x, right, y + glass - 1, Palette.Darker(back));
        goods();
        for (int glint = 0; glint < width + glass; glint += 11)
        {
            for (int row = 1; row < glass - 1; row++)
            {
                int column = x + glint - row;
                if (column > x && column < right) canvas.Lighten(column, y + row);
                if (glint % 22 == 0 && column + 1 > x && column + 1 < right) canvas.Lighten(column + 1, y + row);
            }
        }
        canvas.Row(x, right, y, White);
        canvas.Column(x, y, y + glass - 1, Sky0);
        canvas.Column(right, y, y + glass - 1, Sky1);
        canvas.Fill(x, y + glass, width, footHeight, wood.Base);
        canvas.Row(x, right, y + glass, wood.Light);
        canvas.Column(right, y + glass, foot, wood.Shade);
        canvas.Row(x, right, foot, wood.Dark);
        Colour edge = Palette.Outline(wood.Base);
        canvas.Column(x - 1, y, foot, edge);
        canvas.Column(x + width, y, foot, edge);
        canvas.Row(x, right, y - 1, Navy);
    }

    /// <summary>A striped awning along the top of a shop, with its shadow. Last, over everything.</summary>
    public static void Awning(this Canvas canvas, int x, int width, Ramp first, Ramp second, int stripe = 4)
    {
        for (int i = 0; i < width; i++)
        {
            Ramp cloth = i / stripe % 2 == 0 ? first : second;
            bool seam = i % stripe == 0 || i % stripe == stripe - 1;
            int column = x + i;
            canvas[column, 0] = cloth.Shade;
            canvas[column, 1] = cloth.Light;
            canvas.Column(column, 2, 4, cloth.Base);
            canvas[column, 5] = cloth.Shade;
            canvas[column, 6] = seam ? cloth.Dark : cloth.Shade;
            if (seam) canvas.Darken(column, 7);
            else canvas[column, 7] = cloth.Dark;
            canvas.Darken(column, 8);
            canvas.Darken(column, 9);
        }
    }

    /// <summary>A board along the top of a shop, with its shadow; carries an emblem.</summary>
    public static void Fascia(this Canvas canvas, int x, int width, Ramp board, int height = 7)
    {
        int right = x + width - 1;
        canvas.Fill(x, 0, width, height, board.Base);
        canvas.Row(x, right, 0, board.Shade);
        canvas.Row(x, right, 1, board.Light);
        canvas.Row(x, right, height - 1, board.Shade);
        canvas.Row(x, right, height, board.Dark);
        canvas.Darken(x, height + 1, width, 2);
    }

    /// <summary>A lamp on a cord from the ceiling.</summary>
    public static void Pendant(this Canvas canvas, int x, int y, Ramp shade)
    {
        canvas.Column(x, 0, y - 1, Ink);
        canvas.Row(x - 1, x + 1, y, shade.Base);
        canvas.Row(x - 2, x + 2, y + 1, shade.Base);
        canvas[x - 1, y] = shade.Light;
        canvas[x + 2, y + 1] = shade.Shade;
        canvas.Row(x - 1, x + 1, y + 2, Gold1);
        canvas[x, y + 3] = White;
    }
}
