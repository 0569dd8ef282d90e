/*
 * Paints shops for daily goods as small pixel pictures, laid out by hand at fixed coordinates.
 * Pictures names them and hands Shop a drawing method for each; such a method is given a canvas
 * and returns nothing, so what it leaves on the canvas is its result. Painting runs from back to
 * front, because later strokes cover earlier ones: first the wall, then goods, furniture and
 * people, and near the end the awning or fascia with whatever is fixed to it. Crate and Bicycle
 * draw one item each at a given corner, so that their callers can repeat it in other colours. No
 * state is kept between pictures.
 */
using static Brenquist.ContentBuilder.Art.Colour;

namespace Brenquist.ContentBuilder.Art.Families.Shops;

/// <summary>Things for every day, and for the home.</summary>
sealed class DailyShops : ShopFamily
{
    /// <summary>
    /// The first arguments rise down the list and do not recur in the lists of ElectricShops or
    /// Facilities. The third goes with the room a method fills: layouts with 1 reach to about
    /// column 31, with 2 to about 62 and with 3 to about 95. Changing it means laying out the
    /// picture again.
    /// </summary>
    public override IEnumerable<Picture> Pictures =>
    [
        Shop(10, "newsstand", 1, Newsstand),
        Shop(11, "bookshop", 2, Books),
        Shop(16, "flower-shop", 1, Flowers),
        Shop(21, "drugstore", 2, Drugstore),
        Shop(24, "stationery", 1, Stationery),
        Shop(30, "greengrocer", 2, Greengrocer),
        Shop(36, "convenience-store", 3, Convenience),
        Shop(41, "kitchenware", 2, Kitchenware),
        Shop(48, "bicycles", 2, Bicycles),
        Shop(53, "furniture", 3, Furniture),
        Shop(59, "tools", 2, Tools),
        Shop(64, "pet-shop", 2, Pets),
        Shop(70, "toys", 2, Toys),
        Shop(76, "regional-goods-fair", 3, RegionalFair),
    ];

    static void Newsstand(Canvas canvas)
    {
        Wall(canvas, Ramp.Blue, Ramp.Umber, 0);
        Shelf(canvas, 2, 19, 28, Ramp.Steel, "good-newspaper", "good-newspaper");
        // The counter starts at row 23 and the papers are placed at row 22. Goods get a row one
        // less than the surface they stand on, here and in the other pictures, so the two numbers
        // must move together.
        canvas.Counter(1, 23, 30, 9, Ramp.Navy);
        Line(canvas, 2, 22, 28, "books-flat", "books-flat", "books-flat");
        canvas.Awning(0, canvas.Width, Ramp.Navy, Ramp.Gold);
    }

    static void Books(Canvas canvas)
    {
        Wall(canvas, Ramp.Pine, Ramp.Umber, 0);
        // Two bookcases, at x = 1 and x = 43, each 20 wide. The gap from 21 to 42 is left for the
        // armchair and the lamp.
        for (int x = 1; x < 60; x += 42)
        {
            canvas.Fill(x, 8, 20, 22, Wood4);
            for (int row = 0; row < 3; row++)
            {
                // Indexing the two strings by row pairs the spines as a and c, b and a, c and b,
                // so the halves of a shelf never match and no half repeats from one shelf to the
                // next.
                canvas.Put("spines-" + "abc"[row], x + 1, 9 + 7 * row, row == 1 ? Ramp.Blue : Ramp.Red, Ramp.Gold);
                canvas.Put("spines-" + "cab"[row], x + 7, 9 + 7 * row, row == 0 ? Ramp.Leaf : Ramp.Lavender, Ramp.White);
                // The boards fall on rows 15, 22 and 29. The case covers rows 8 to 29, so the
                // third board is also its bottom edge.
                canvas.Row(x, x + 19, 15 + 7 * row, Wood2);
            }
        }
        Stand(canvas, "armchair", 30, Ground, Ramp.Red);
        Stand(canvas, "readlamp", 38, Ground, Ramp.Gold);
        Board(canvas, Ramp.Wood, 31, "0-3,5-8 0-8 0-8 0-8 1-3,5-7");
    }

    static void Flowers(Canvas canvas)
    {
        Wall(canvas, Ramp.Sky, Ramp.Leaf, 0);
        Line(canvas, 1, 19, 30, "tulips", "sunflower", "tulips");
        canvas.Shelf(1, 20, 30, Ramp.Oak);
        Line(canvas, 1, Ground, 30, "flowers-a", "flowers-a", "flowers-a");
        canvas.Awning(0, canvas.Width, Ramp.Leaf, Ramp.White);
    }

    static void Drugstore(Canvas canvas)
    {
        Wall(canvas, Ramp.White, Ramp.Teal, 0);
        Shelf(canvas, 22, 19, 38, Ramp.Steel, "good-medicine", "good-plaster", "good-medicine");
        Shelf(canvas, 26, 28, 34, Ramp.Steel, "bottles", "bottles");
        Till(canvas, 2, 18, Ramp.Teal, new(Skin.Tan, ("short", Hair.Grey), ("coat", Ramp.White), ("pants", Ramp.Coal)) { With = [("moustache", Hair.Grey)] });
        canvas.Fascia(0, canvas.Width, Ramp.Leaf);
    }

    static void Stationery(Canvas canvas)
    {
        Wall(canvas, Ramp.Gold, Ramp.Blue, 0);
        Shelf(canvas, 1, 20, 30, Ramp.White, "good-pencil", "good-letter");
        Shelf(canvas, 1, 28, 30, Ramp.White, "books-flat", "books-flat", "books-flat");
        canvas.Awning(0, canvas.Width, Ramp.Blue, Ramp.Gold);
    }

    static void Greengrocer(Canvas canvas)
    {
        Wall(canvas, Ramp.Cream, Ramp.Oak, 0);
        // The outer array holds the rows of crates and the inner ones the fruit colours. Crates
        // are 13 wide at a step of 16, so three end at column 47, just short of the scales at 51.
        // They are 9 high at a step of 11.
        Ramp[][] crates = [[Ramp.Red, Ramp.Orange, Ramp.Leaf], [Ramp.Gold, Ramp.Lavender, Ramp.Pine]];
        for (int row = 0; row < crates.Length; row++)
        {
            for (int i = 0; i < crates[row].Length; i++) Crate(canvas, 3 + 16 * i, 10 + 11 * row, 13, crates[row][i]);
        }
        // Inside a Thing the coordinates count from its own corner, so 0, 0 here is 51, 10 on the
        // canvas.
        canvas.Thing(51, 10, 10, 9, scales =>
        {
            scales.Row(0, 9, 0, Slate2);
            scales.Ellipse(1, 1, 8, 8, White);
            scales.Line(5, 5, 6, 3, Red2);
        });
        canvas.Thing(50, 20, 12, 10, melon =>
        {
            melon.Ellipse(0, 0, 12, 10, Leaf3);
            for (int x = 2; x < 12; x += 3) melon.Column(x, 2, 7, Leaf4);
            // Each word of a Spans string is one row further down and names the columns to paint.
            // Here that is 3 to 5 on row 1, 2 to 3 on row 2 and 1 on row 3, a light edge along the
            // upper left of the melon.
            melon.Spans(0, 1, Leaf2, "3-5 2-3 1");
        });
        canvas.Awning(0, canvas.Width, Ramp.Pine, Ramp.Gold, 6);
    }

    static void Convenience(Canvas canvas)
    {
        Wall(canvas, Ramp.White, Ramp.Steel, 0);
        // A pale back for the two shelves that follow; it has their x and their width of 24, so
        // all three have to be moved together.
        canvas.Fill(24, 9, 24, 21, Sky1);
        Shelf(canvas, 24, 18, 24, Ramp.Steel, "good-can", "good-juice");
        Shelf(canvas, 24, 27, 24, Ramp.Steel, "bottles", "bottles");
        Shelf(canvas, 52, 19, 42, Ramp.Steel, "good-sandwich", "good-chocolate", "good-apple");
        Shelf(canvas, 52, 28, 42, Ramp.Steel, "bottles", "bottles", "bottles", "bottles");
        // The with expression makes a copy of the look that Server returns, so the cap belongs to
        // this one till.
        Till(canvas, 1, 18, Ramp.Teal, Server(Skin.Brown, "short", Hair.Black, Ramp.Leaf) with { Hat = ("cap", Ramp.Leaf) });
        canvas.Fascia(0, canvas.Width, Ramp.White);
        // Three stripes of one row each, on rows 2, 3 and 4. They come after the fascia, which
        // would otherwise paint over them.
        canvas.Fill(0, 2, canvas.Width, 1, Leaf3);
        canvas.Fill(0, 3, canvas.Width, 1, Gold2);
        canvas.Fill(0, 4, canvas.Width, 1, Red2);
    }

    static void Kitchenware(Canvas canvas)
    {
        Wall(canvas, Ramp.Red, Ramp.White, 0);
        Shelf(canvas, 24, 19, 38, Ramp.White, "good-pan", "pot", "good-pan");
        Shelf(canvas, 24, 28, 38, Ramp.White, "bowls", "cups", "bowls");
        Till(canvas, 2, 18, Ramp.White, new(Skin.Fair, ("curly", Hair.Brown), ("apron", Ramp.Sky), ("pants", Ramp.Coal)));
        canvas.Awning(0, canvas.Width, Ramp.White, Ramp.Red, 8);
    }

    static void Bicycles(Canvas canvas)
    {
        Wall(canvas, Ramp.Lilac, Ramp.Iron, 0);
        // A bicycle covers 19 columns, so a step of 21 leaves two free between neighbours, and the
        // third ends at column 62.
        Bicycle(canvas, 2, 9, Ramp.Red);
        Bicycle(canvas, 23, 9, Ramp.Blue);
        Bicycle(canvas, 44, 9, Ramp.Orange);
        Shelf(canvas, 2, 28, 60, Ramp.Steel, "hat-a", "hat-a", "ball", "hat-a", "hat-a");
        canvas.Fascia(0, canvas.Width, Ramp.Leaf);
        // Six tags, at x = 6, 15, 24, 33, 42 and 51, put on top of the finished fascia.
        for (int x = 6; x < 60; x += 9) canvas.Put("pricetag", x, 3);
    }

    static void Furniture(Canvas canvas)
    {
        Wall(canvas, Ramp.Cream, Ramp.Wood);
        canvas.Put("archwindow", 8, 9);
        Stand(canvas, "good-sofa", 18, Ground, Ramp.Leaf);
        Stand(canvas, "readlamp", 33, Ground, Ramp.Red);
        Stand(canvas, "armchair", 46, Ground, Ramp.Blue);
        Stand(canvas, "pictureframe", 44, 17);
        Stand(canvas, "plant", 59, Ground);
        canvas.Thing(68, 20, 22, 11, bed =>
        {
            bed.Fill(0, 3, 22, 6, Pink2);
            // The posts go over both ends of the mattress, which was filled across all 22 columns.
            // Columns 3 to 18 stay free between them for the pillow and the shaded lower edge.
            bed.Fill(0, 0, 3, 11, Wood3);
            bed.Fill(19, 4, 3, 7, Wood3);
            bed.Fill(3, 2, 6, 3, White);
            bed.Row(3, 18, 8, Pink3);
        });
        Stand(canvas, "pictureframe", 72, 16);
        canvas.Fascia(0, canvas.Width, Ramp.Umber);
    }

    static void Tools(Canvas canvas)
    {
        Wall(canvas, Ramp.Iron, Ramp.Orange, 0);
        // A wooden panel behind the hanging tools, with the same x and width as the Line on the
        // next row of code.
        canvas.Fill(22, 9, 40, 12, Wood2);
        Line(canvas, 22, 19, 40, "good-hammer", "good-key", "good-hammer");
        Shelf(canvas, 22, 28, 40, Ramp.Orange, "jar", "jar", "jar", "jar");
        Till(canvas, 2, 17, Ramp.Orange, new(Skin.Tan, ("short", Hair.Brown), ("overall", Ramp.Navy), ("pants", Ramp.Navy)) { Hat = ("cap", Ramp.Gold), With = [("moustache", Hair.Brown)] });
        canvas.Fascia(0, canvas.Width, Ramp.Orange);
        // Each row of the pattern lies one column further left, which gives slanting bars 3 wide.
        // With a step of 8 there are five columns of fascia between them.
        for (int x = 0; x < canvas.Width; x += 8) canvas.Spans(x, 2, Dusk, "3-5 2-4 1-3 0-2");
    }

    static void Pets(Canvas canvas)
    {
        Wall(canvas, Ramp.Leaf, Ramp.Wood, 0);
        canvas.Shelf(24, 18, 36, Ramp.Oak);
        Stand(canvas, "cat", 30, 17, Ramp.Orange);
        Stand(canvas, "duck", 42, 17);
        Stand(canvas, "cat", 54, 17, Ramp.Steel);
        // The contents come as a callback that draws on the whole canvas, not in coordinates of
        // the case. Starting at 25 with a width of 34 keeps them one column inside the case, which
        // covers 24 to 59.
        canvas.GlassCase(24, 21, 36, 11, Ramp.Wood, 3, () => Line(canvas, 25, 26, 34, "fish-clown", "fish-tang", "weed"));
        Till(canvas, 2, 18, Ramp.Wood, new(Skin.Fair, ("twin", Hair.Blond), ("apron", Ramp.Pine), ("pants", Ramp.Coal)));
        canvas.Fascia(0, canvas.Width, Ramp.Wood);
    }

    static void Toys(Canvas canvas)
    {
        Wall(canvas, Ramp.Sky, Ramp.Gold, 0);
        Stand(canvas, "bigbear", 12, Ground - 1);
        Shelf(canvas, 24, 19, 38, Ramp.White, "rocket", "doll", "robot", "teddy");
        Shelf(canvas, 24, 29, 38, Ramp.White, "toytrain", "ball", "blocks");
        canvas.Awning(0, canvas.Width, Ramp.Red, Ramp.Gold);
    }

    /// <summary>A stall for each corner of the country.</summary>
    static void RegionalFair(Canvas canvas)
    {
        Wall(canvas, Ramp.Cream, Ramp.Wood, 0);
        (Ramp Cloth, string Good, string Small)[] stalls =
            [(Ramp.Red, "good-apple", "apples"), (Ramp.Blue, "good-toyfish", "fish"), (Ramp.Leaf, "good-tea", "cabbage"), (Ramp.Lavender, "good-noodles", "grapes")];
        for (int i = 0; i < stalls.Length; i++)
        {
            // Stalls start at 0, 24, 48 and 72 and fill 96 columns, so a fifth would need a wider
            // picture. The large good is painted before the counter and the small one after it, at
            // row 24, on top of the counter at 25.
            int x = 24 * i;
            Stand(canvas, stalls[i].Good, x + 12, 21);
            canvas.Counter(x + 2, 25, 20, 7, stalls[i].Cloth, 20);
            Stand(canvas, stalls[i].Small, x + 12, 24);
            canvas.Awning(x, 24, stalls[i].Cloth, Ramp.White);
        }
    }

    /// <summary>A wooden box heaped with fruit.</summary>
    static void Crate(Canvas canvas, int x, int y, int width, Ramp fruit)
    {
        for (int row = 0; row < 2; row++)
        {
            // Fruits are 3 wide. The second row starts one column further right, so that it sits
            // in the gaps of the first. The limit keeps the last fruit inside the crate: with a
            // width of 13, i ends at 9 in the first row and at 10 in the second, which reaches
            // column 12.
            for (int i = row; i < width - 2; i += 3)
            {
                canvas.Fill(x + i, y + 2 * row, 3, 3, fruit.Base);
                canvas.Dots(fruit.Light, (x + i, y + 2 * row));
                canvas.Column(x + i + 2, y + 2 * row + 1, y + 2 * row + 2, fruit.Shade);
            }
        }
        int right = x + width - 1;
        // The box comes after the fruit and hides the lowest line of the front row, so the heap
        // seems to lie inside. Fruit and box together take 9 rows, y to y + 8.
        canvas.Fill(x, y + 4, width, 4, Wood2);
        canvas.Row(x, right, y + 4, Wood1);
        canvas.Row(x, right, y + 6, Wood3);
        // Painted after the two rows above, so the shaded right edge also takes their last pixel.
        canvas.Column(right, y + 4, y + 7, Wood3);
        canvas.Row(x, right, y + 8, Wood4);
    }

    /// <summary>Hung up at the wall. No contour: it would fill the wheels.</summary>
    static void Bicycle(Canvas canvas, int x, int y, Ramp paint)
    {
        // Two wheels, at x and x + 10. A white disc set in by one pixel turns the dark disc into a
        // thin tyre, and the spokes cross at wheel + 4, y + 8.
        for (int wheel = x; wheel <= x + 10; wheel += 10)
        {
            canvas.Ellipse(wheel, y + 4, 9, 9, Dusk);
            canvas.Ellipse(wheel + 1, y + 5, 7, 7, White);
            canvas.Row(wheel + 2, wheel + 6, y + 8, Slate2);
            canvas.Column(wheel + 4, y + 6, y + 10, Slate2);
        }
        // The frame goes over the wheels and must meet their hubs, at x + 4, y + 8 and x + 14, y +
        // 8. Its lower joint is at x + 9, y + 8, so a change in wheel size or distance moves these
        // lines as well.
        canvas.Line(x + 4, y + 8, x + 7, y + 3, paint.Shade);
        canvas.Line(x + 4, y + 8, x + 9, y + 8, paint.Shade);
        canvas.Line(x + 6, y + 2, x + 9, y + 8, paint.Base);
        canvas.Line(x + 9, y + 8, x + 13, y + 3, paint.Base);
        canvas.Row(x + 7, x + 13, y + 3, paint.Base);
        canvas.Line(x + 12, y + 1, x + 14, y + 8, paint.Base);
        canvas.Row(x + 5, x + 8, y + 1, Wood4);
        canvas.Row(x + 11, x + 14, y, Slate4);
    }
}
