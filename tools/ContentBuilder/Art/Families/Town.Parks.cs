/*
 * Paints park scenes for the town: a pond, a fountain, boats, a bandstand, a rose arch and a big
 * wheel. The methods keep no state and do not call one another; they paint from back to front at
 * fixed coordinates on the canvas they are given. Outline follows the shapes it has to go round,
 * so a new shape belongs before that call unless it should stay without a line, as the fountain's
 * water does.
 */
using static Brenquist.ContentBuilder.Art.Colour;

namespace Brenquist.ContentBuilder.Art.Families;

// What the town may have instead of houses.
sealed partial class Town
{
    static void Pond(Canvas canvas)
    {
        Tree(canvas, 1, 29, 14);
        Tree(canvas, 33, 29, 13);
        canvas.Ellipse(8, 19, 32, 12, Leaf2);
        canvas.Ellipse(11, 21, 26, 8, Sky2);
        canvas.Row(16, 24, 23, White);
        canvas.Row(24, 31, 26, Sky0);
        canvas.Put("duck", 20, 19);
        Outline(canvas);
    }

    /// <summary>Stone is outlined, water is not.</summary>
    static void Fountain(Canvas canvas)
    {
        canvas.Fill(21, 14, 6, 12, Slate1);
        canvas.Column(26, 14, 25, Slate2);
        canvas.Spans(12, 13, Slate1, "0-23 1-22 3-20 7-16");
        canvas.Row(12, 35, 13, White);
        canvas.Plate(2, 23, 44, 10, Slate1, 2);
        canvas.Row(4, 43, 23, White);
        canvas.Fill(4, 25, 40, 3, Sky2);
        canvas.Row(4, 43, 28, Slate2);
        canvas.Row(4, 43, 32, Slate2);
        for (int x = 7; x < 42; x += 8) canvas.Column(x, 29, 32, Slate2);
        Outline(canvas);
        for (int side = -1; side <= 1; side += 2)
        {
            for (int x = 0; x < 20; x++)
            {
                // Two curves mirrored about column 24. The inner jet falls from row 1 to row 10 at
                // x 8, above the bowl; the outer one leaves the rim at row 12 and reaches 24 at x
                // 19, just above the basin's water. Column 9 stays empty between them.
                int inner = 1 + x * x / 7, outer = 12 + (x - 9) * (x - 9) / 8;
                if (x < 9) canvas.Column(24 + side * x, inner, inner + 1, x % 3 == 2 ? Sky1 : White);
                if (x > 9) canvas.Column(24 + side * x, outer, outer + 1, x % 3 == 2 ? Sky1 : White);
            }
            canvas.Row(24 + side * 18 - 2, 24 + side * 18 + 2, 25, White);
        }
        canvas.Fill(23, 2, 2, 11, Sky0);
    }

    static void Boats(Canvas canvas)
    {
        canvas.Ellipse(1, 16, 46, 14, Sky2);
        canvas.Row(6, 20, 20, Sky0);
        canvas.Row(26, 38, 26, Sky0);
        Ramp[] paints = [Ramp.Red, Ramp.Gold];
        for (int i = 0; i < 2; i++)
        {
            // The second boat lies 20 to the right and 4 lower, and is painted later, so it counts
            // as the nearer one.
            int x = 6 + 20 * i, y = 17 + 4 * i;
            canvas.Spans(x, y, paints[i].Base, "0-14 1-13 2-12");
            canvas.Row(x, x + 14, y, paints[i].Light);
            canvas.Column(x + 7, y - 12, y - 1, Wood3);
            canvas.Spans(x + 8, y - 12, White, "0 0-1 0-2 0-3 0-4 0-5 0-5");
        }
        Outline(canvas);
    }

    static void Bandstand(Canvas canvas)
    {
        // The roof grows by three pixels on both sides with each row, from 4 wide to 40.
        canvas.Spans(4, 2, Teal2, "18-21 15-24 12-27 9-30 6-33 3-36 0-39");
        canvas.Row(4, 43, 9, Teal3);
        canvas.Row(18, 28, 3, Mint1);
        foreach (int x in (int[])[7, 18, 28, 39]) canvas.Fill(x, 10, 2, 16, White);
        canvas.Fill(3, 26, 42, 10, Red3);
        canvas.Row(3, 44, 26, Gold2);
        for (int x = 5; x < 44; x += 6) canvas.Column(x, 28, 35, Red2);
        canvas.Put("ico-note", 20, 14);
        Outline(canvas);
    }

    static void Roses(Canvas canvas)
    {
        canvas.Fill(2, 22, 42, 10, Leaf3);
        for (int x = 4; x < 42; x += 4) canvas.Dots(x % 3 == 0 ? Pink2 : x % 3 == 1 ? Red2 : White, (x, 24), (x + 1, 24), (x + 2, 28), (x, 30));
        for (int y = 6; y < 22; y++)
        {
            // A quarter circle of radius 8 that meets the straight posts at row 14: reach is 3 at
            // row 6, 9 at row 10 and 11 from row 14 on. The loop must not start above row 6, where
            // the root would be of a negative number.
            int reach = y < 14 ? (int)Math.Sqrt(64 - (14 - y) * (14 - y)) + 3 : 11;
            foreach (int x in (int[])[22 - reach, 23 + reach]) canvas.Fill(x - 1, y, 3, 1, Leaf2);
        }
        canvas.Row(16, 29, 5, Leaf2);
        // Blossoms follow the arch: the height is 9 at both ends and 6 in the middle, at i = 3.
        for (int i = 0; i < 7; i++) canvas.Dots(i % 2 == 0 ? Red2 : Pink2, (13 + 3 * i, 6 + Math.Abs(i - 3)), (14 + 3 * i, 6 + Math.Abs(i - 3)));
        Outline(canvas);
    }

    static void Wheel(Canvas canvas)
    {
        const int middleX = 24, middleY = 24, radius = 19;
        canvas.Line(middleX, middleY, 12, 56, Slate2);
        canvas.Line(middleX, middleY, 36, 56, Slate2);
        Ramp[] cabins = [Ramp.Red, Ramp.Gold, Ramp.Leaf, Ramp.Blue];
        for (int i = 0; i < 48; i++) canvas.Dots(White, At(i * Math.PI / 24, radius));
        for (int i = 0; i < 8; i++)
        {
            // Eight cabins stand 45 degrees apart, going clockwise as y grows downwards; i = 1
            // gives (37, 37). With four colours, opposite cabins match.
            var (x, y) = At(i * Math.PI / 4, radius);
            canvas.Line(middleX, middleY, x, y, Slate1);
            // Starts one row above the rim point and ends three below it, so the cabin hangs from
            // the wheel.
            canvas.Fill(x - 2, y - 1, 5, 5, cabins[i % cabins.Length].Base);
            canvas.Row(x - 1, x + 1, y, Sky0);
        }
        // Painted after the spokes to cover the point where they meet, as the base below covers
        // the feet of the legs.
        canvas.Ellipse(middleX - 3, middleY - 3, 6, 6, Gold2);
        canvas.Fill(8, 53, 32, 4, Red3);
        Outline(canvas);

        static (int X, int Y) At(double angle, int distance) =>
            (middleX + (int)Math.Round(distance * Math.Cos(angle)), middleY + (int)Math.Round(distance * Math.Sin(angle)));
    }
}
