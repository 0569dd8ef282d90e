/*
 * Paints shops that sell food and drink, each with a static method that draws straight onto the
 * canvas it is given. The property pairs those painters with a name and a width and passes them to
 * the inherited Shop; nothing is kept between one painter and the next. Drawing runs from back to
 * front: the wall, then what stands against it, then a keeper, then the counter or case that hides
 * the keeper's lower half. Later pixels cover earlier ones, so the order of calls is the only
 * depth there is. Coordinates are pixels, with y growing downwards and row 31 at the bottom.
 */
using static Brenquist.ContentBuilder.Art.Colour;

namespace Brenquist.ContentBuilder.Art.Families.Shops;

/// <summary>Where something smells good. Restaurants leave room at the right: guests bring their tables.</summary>
sealed class FoodShops : ShopFamily
{
    /// <summary>
    /// The third argument is the width in cells of 32 pixels, and the painter's fixed coordinates
    /// must fit it: the grill has 3, so its last column is 95. Widening a shop therefore means
    /// redrawing it too. No leading number occurs twice in this list and the one in LeisureShops.
    /// The list is built afresh on each read.
    /// </summary>
    public override IEnumerable<Picture> Pictures =>
    [
        Shop(9, "bakery", 2, Bakery),
        Shop(15, "cafe", 2, Cafe),
        Shop(19, "noodle-bar", 2, NoodleBar),
        Shop(23, "ice-cream-stand", 1, IceCream),
        Shop(27, "sushi-counter", 2, Sushi),
        Shop(32, "grill", 3, Grill),
        Shop(40, "juice-stand", 1, Juice),
        Shop(45, "cake-shop", 2, Cakes),
        Shop(51, "curry-house", 2, Curry),
        Shop(57, "chocolate-shop", 1, Chocolate),
        Shop(63, "tea-room", 2, TeaRoom),
        Shop(69, "delicatessen", 2, Delicatessen),
        Shop(74, "buffet", 3, Buffet),
        Shop(78, "fish-shop", 1, Fish),
    ];

    static void Bakery(Canvas canvas)
    {
        Wall(canvas, Ramp.Cream, Ramp.Wood);
        // The oven is 22 pixels wide, so it takes columns 3 to 24 and leaves a gap before the
        // shelf at 28.
        BrickOven(canvas, 3, 9);
        Shelf(canvas, 28, 16, 34, Ramp.Oak, "loaf", "croissant", "pretzel", "loaf");
        Keeper(canvas, 40, 23, new(Skin.Fair, ("bob", Hair.Chestnut), ("apron", Ramp.White), ("pants", Ramp.Coal)) { Hat = ("chef", Ramp.White) });
        // The callback draws on the same canvas in whole-canvas coordinates, not relative to the
        // case: both the case and its row of goods start at column 29. If the case moves, the
        // goods must be moved as well.
        canvas.GlassCase(29, 22, 22, 10, Ramp.Wood, 3, () => Line(canvas, 29, 27, 22, "roll", "tart", "roll"), Cream1);
        Stand(canvas, "baguettes", 57, Ground);
        canvas.Awning(0, canvas.Width, Ramp.Red, Ramp.White);
    }

    static void Cafe(Canvas canvas)
    {
        Wall(canvas, new(Teal2, Teal3, Night, Ink), Ramp.Umber, 0);
        Stand(canvas, "chalk", 10, 18);
        Keeper(canvas, 23, 23, new(Skin.Tan, ("quiff", Hair.Brown), ("apron", Ramp.Wine), ("pants", Ramp.Coal)) { With = [("moustache", Hair.Brown)] });
        // The top of the counter is row 23, so the things on it are given row 22 as their foot.
        // Change both together, or the espresso machine and the dome will float or sink.
        canvas.Counter(3, 23, 40, 9, Ramp.Wood);
        Stand(canvas, "espresso", 35, 22);
        Stand(canvas, "dome", 9, 22);
        Stand(canvas, "pictureframe", 54, 20);
        canvas.Pendant(46, 10, Ramp.Gold);
        canvas.Pendant(61, 10, Ramp.Gold);
        canvas.Awning(0, canvas.Width, Ramp.Wood, Ramp.Cream);
    }

    static void NoodleBar(Canvas canvas)
    {
        Wall(canvas, Ramp.Wood, Ramp.Umber);
        canvas.Fill(4, 9, 30, 12, Cream1);
        Shelf(canvas, 5, 15, 28, Ramp.Oak, "bowls", "bowls", "bottle", "bottle");
        Keeper(canvas, 19, 23, new(Skin.Tan, ("short", Hair.Black), ("kimono", Ramp.Navy), ("pants", Ramp.Coal)) { Hat = ("band", Ramp.White) });
        // Everything for cooking stays within columns 2 to 35. Only the lantern and two menu
        // strips hang to the right of it, which keeps the floor there free for tables.
        canvas.Counter(2, 23, 34, 9, Ramp.Umber);
        Stand(canvas, "pot", 8, 22);
        Stand(canvas, "bowl", 31, 22);
        Stand(canvas, "steam", 8, 15);
        // Puts cloths at 1, 18 and 35. They come after the keeper and the shelf and so hang in
        // front of both.
        for (int x = 1; x < 36; x += 17) canvas.Put("noren", x, 0, Ramp.Navy, Ramp.White);
        Stand(canvas, "lantern", 42, 14, Ramp.Red);
        Stand(canvas, "menustrip", 50, 15);
        Stand(canvas, "menustrip", 56, 15);
    }

    static void IceCream(Canvas canvas)
    {
        Wall(canvas, Ramp.Sky, Ramp.Steel, 0);
        Stand(canvas, "good-icecream", 7, 20);
        Stand(canvas, "good-icecream", 17, 20);
        canvas.GlassCase(2, 22, 28, 10, Ramp.Pink, 4, () =>
        {
            Colour[] flavours = [Pink2, Cream1, Leaf1, Gold2, Wood2];
            // Scoops are 5 wide at a step of 5, so they touch: the first covers columns 4 to 8,
            // the fifth 24 to 28, just inside the case, which ends at 29.
            for (int i = 0; i < flavours.Length; i++) canvas.Ellipse(4 + 5 * i, 24, 5, 3, flavours[i]);
        });
        canvas.Awning(0, canvas.Width, Ramp.Pink, Ramp.White);
    }

    static void Sushi(Canvas canvas)
    {
        Wall(canvas, Ramp.Cream, Ramp.Wood, 0);
        Keeper(canvas, 13, 21, new(Skin.Fair, ("short", Hair.Grey), ("kimono", Ramp.White), ("pants", Ramp.Coal)) { Hat = ("band", Ramp.Blue) });
        canvas.Counter(2, 23, 36, 9, Ramp.Oak, 12);
        // The case reaches from row 19 to 24 and so overlaps the counter top at 23; it has to come
        // after the counter to look set into it.
        canvas.GlassCase(3, 19, 34, 6, Ramp.Oak, 1, () => Line(canvas, 4, 23, 32, "fish", "fish", "fish"));
        canvas.Fascia(0, canvas.Width, Ramp.Navy);
        Stand(canvas, "lantern", 30, 16, Ramp.White, Ramp.Red);
        // A wave in a frame, and the prices.
        canvas.Thing(40, 10, 15, 11, wave =>
        {
            wave.Fill(Wood3);
            wave.Fill(1, 1, 13, 9, Cream1);
            // Each group in a span string is one row going down, with inclusive column ranges
            // relative to the given corner. A comma splits a row into several runs, and a single
            // dot leaves a row empty.
            wave.Spans(1, 2, Sky3, "3-6 2-8 1-4,8-9 0-3 0-3,11-12 0-5,9-12 0-12 0-12");
            // Foam starts one row above the water and is drawn second, so it caps the wave instead
            // of being covered by it.
            wave.Spans(1, 1, White, "3-6 7-8 9 9 . 11-12 6-8 1-3");
        });
        Stand(canvas, "menustrip", 60, 17);
    }

    static void Grill(Canvas canvas)
    {
        Wall(canvas, new(Cream1, Cream2, Wood1, Wood2), Ramp.Coal, 0);
        canvas.Fill(0, 21, canvas.Width, 8, Red3);
        canvas.Row(0, canvas.Width - 1, 21, Red2);
        // Seams divide the long red bench every 8 pixels from 47 to 95. They start there because
        // the counter covers the bench up to column 43.
        for (int x = 47; x < canvas.Width; x += 8) canvas.Column(x, 22, 28, Red4);
        Keeper(canvas, 11, 23, new(Skin.Tan, ("spiky", Hair.Brown), ("tee", Ramp.Red), ("pants", Ramp.Coal)) { Hat = ("band", Ramp.White) });
        canvas.Counter(2, 23, 42, 9, Ramp.Coal);
        canvas.Fill(20, 20, 22, 3, Red2);
        // Each flame is a single pixel on row 19 above three on row 20, so the tips rise over the
        // bed of embers, which begins at row 20. The food follows and covers part of the fire.
        for (int x = 20; x < 41; x += 4) canvas.Spans(x, 19, Gold2, "1 0-2");
        Line(canvas, 20, 20, 22, "good-grilled", "good-grilled");
        // A hood over the fire, and smaller ones over the tables.
        canvas.Thing(17, 0, 28, 7, hood =>
        {
            hood.Spans(0, 0, Slate3, "7-20 6-21 5-22 3-24 1-26 0-27 0-27");
            hood.Spans(0, 0, Slate2, "8-11 7-10 6-9 4-8 2-6");
            hood.Row(0, 27, 6, Gold3);
        });
        // Here x is the middle of a pipe: the little canvas is 11 wide with its axis at column 5,
        // hence x - 5. Inside Thing, coordinates count from that canvas's own corner, unlike in a
        // GlassCase callback.
        foreach (int x in (int[])[59, 83])
        {
            canvas.Thing(x - 5, 0, 11, 9, pipe =>
            {
                pipe.Fill(4, 0, 3, 5, Slate3);
                pipe.Column(4, 0, 4, Slate2);
                pipe.Spans(0, 5, Slate3, "3-7 2-8 1-9");
                pipe.Row(0, 10, 8, Gold3);
            });
        }
        foreach (int x in (int[])[49, 71]) Stand(canvas, "menustrip", x, 18);
        Stand(canvas, "lantern", 92, 15);
    }

    static void Juice(Canvas canvas)
    {
        Wall(canvas, Ramp.Cream, Ramp.Leaf, 0);
        canvas.Thing(2, 8, 13, 13, orange =>
        {
            // Each disc is 2 smaller and moved in by 1, so all three share the centre (6, 6). The
            // row and both lines cross at that point and cut the fruit into six segments.
            orange.Ellipse(0, 0, 13, 13, Gold3);
            orange.Ellipse(1, 1, 11, 11, Cream1);
            orange.Ellipse(2, 2, 9, 9, Gold2);
            orange.Row(2, 10, 6, Cream1);
            orange.Line(4, 2, 8, 10, Cream1);
            orange.Line(8, 2, 4, 10, Cream1);
        });
        Colour[] juices = [Red2, Leaf2, Gold3];
        for (int i = 0; i < juices.Length; i++)
        {
            // The lambda reads the loop variable i, which a for loop shares between its rounds.
            // This works only if Thing runs the callback before returning; run later, i would be 3
            // and past the end of juices.
            canvas.Thing(17 + 5 * i, 12, 4, 9, glass =>
            {
                glass.Fill(0, 3, 4, 6, juices[i]);
                glass.Row(0, 3, 3, White);
                glass.Column(0, 4, 8, Palette.Lighter(juices[i]));
                // The straw ends on row 2, just above the rim on row 3, so it seems to stand in
                // the glass.
                glass.Column(2, 0, 3, Pink2);
            });
        }
        canvas.Counter(1, 23, 30, 9, Ramp.Leaf);
        Line(canvas, 2, 22, 28, "fruit", "melon", "fruit");
        canvas.Awning(0, canvas.Width, Ramp.Orange, Ramp.White);
    }

    static void Cakes(Canvas canvas)
    {
        Wall(canvas, Ramp.Rose, Ramp.Pink);
        Shelf(canvas, 4, 17, 38, Ramp.Cream, "cake", "choco", "cake", "dome");
        Keeper(canvas, 51, 23, new(Skin.Fair, ("twin", Hair.Red), ("apron", Ramp.Rose), ("pants", Ramp.Coal)));
        canvas.GlassCase(3, 22, 58, 10, Ramp.Cream, 3, () => Line(canvas, 5, 27, 54, "tart", "tart", "tart", "tart", "tart"), Sky0);
        canvas.Awning(0, canvas.Width, Ramp.Pink, Ramp.Rose);
    }

    static void Curry(Canvas canvas)
    {
        Wall(canvas, Ramp.Orange, Ramp.Umber, 0);
        Keeper(canvas, 27, 23, new(Skin.Brown, ("short", Hair.Black), ("coat", Ramp.White), ("pants", Ramp.Coal)) { Hat = ("cap", Ramp.Gold), With = [("beard", Hair.Black)] });
        canvas.Counter(2, 23, 34, 9, Ramp.Wine);
        Stand(canvas, "pot", 14, 22);
        Stand(canvas, "steam", 14, 15);
        Stand(canvas, "good-curry", 6, 22);
        foreach (int x in (int[])[38, 51])
        {
            canvas.Thing(x, 9, 10, 14, arch =>
            {
                arch.Spans(0, 0, Gold1, "4-5 3-6 1-8 0-9 0-9 0-9 0-9 0-9 0-9 0-9 0-9 0-9 0-9 0-9");
                // Set in by one column and ending a row early, the teal leaves a gold border at
                // the sides and foot. The rosette and its 2 by 2 heart are centred on this pane.
                arch.Spans(1, 2, Teal3, "3-4 1-6 0-7 0-7 0-7 0-7 0-7 0-7 0-7 0-7 0-7");
                arch.Spans(1, 5, Teal2, "3-4 2-5 1-6 1-6 2-5 3-4");
                arch.Fill(4, 7, 2, 2, Gold1);
            });
        }
        canvas.Fascia(0, canvas.Width, Ramp.Wine);
    }

    static void Chocolate(Canvas canvas)
    {
        Wall(canvas, Ramp.Umber, Ramp.Gold);
        Shelf(canvas, 2, 20, 28, Ramp.Gold, "good-chocolate", "good-chocolate");
        canvas.GlassCase(2, 23, 28, 9, Ramp.Wood, 4, () =>
        {
            // The remainder of x by 8 switches between 5 and 1 as x grows by 4, so dark and pale
            // sweets alternate: 5 is dark, 9 pale, 13 dark.
            for (int x = 5; x < 28; x += 4) canvas.Fill(x, 25, 2, 2, x % 8 == 5 ? Wood4 : Cream1);
        }, Pink1);
        canvas.Awning(0, canvas.Width, Ramp.Umber, Ramp.Gold);
    }

    static void TeaRoom(Canvas canvas)
    {
        Wall(canvas, Ramp.Lilac, Ramp.White);
        canvas.Shelf(3, 19, 19, Ramp.Gold);
        // Column 12 is the middle of the 19-wide board starting at 3, and row 18 lies directly
        // above it.
        Stand(canvas, "teapot", 12, 18, Ramp.Pink, Ramp.Gold);
        canvas.Counter(3, 24, 34, 8, Ramp.White);
        Stand(canvas, "cakestand", 30, 23);
        canvas.Put("archwindow", 41, 9);
        canvas.Awning(0, canvas.Width, Ramp.Leaf, Ramp.White);
    }

    static void Delicatessen(Canvas canvas)
    {
        Wall(canvas, Ramp.Leaf, Ramp.Wood, 0);
        Shelf(canvas, 3, 18, 40, Ramp.Oak, "jar", "good-sandwich", "jar", "jar");
        Keeper(canvas, 52, 23, new(Skin.Fair, ("bald", Hair.Brown), ("apron", Ramp.Red), ("pants", Ramp.Coal)) { With = [("moustache", Hair.Brown)] });
        canvas.GlassCase(3, 22, 58, 10, Ramp.Wood, 3, () =>
        {
            Colour[] dishes = [Gold3, Leaf2, Red2, Cream2, Wood2, Gold2];
            for (int i = 0; i < dishes.Length; i++)
            {
                canvas.Fill(6 + 9 * i, 26, 8, 2, White);
                // The food covers rows 24 to 26 and the plate 26 and 27. Drawn after its plate,
                // the food overlaps the upper row and seems to lie on it.
                canvas.Ellipse(7 + 9 * i, 24, 6, 3, dishes[i]);
            }
        });
        canvas.Awning(0, canvas.Width, Ramp.Leaf, Ramp.Gold);
    }

    static void Buffet(Canvas canvas)
    {
        Wall(canvas, new(Sky2, Navy, Night, Ink), Ramp.Gold, 0);
        Keeper(canvas, 25, 22, new(Skin.Tan, ("short", Hair.Brown), ("coat", Ramp.White), ("pants", Ramp.Coal)) { Hat = ("chef", Ramp.White) });
        canvas.Counter(2, 22, 46, 10, Ramp.White);
        Stand(canvas, "good-vegetables", 10, 21);
        Stand(canvas, "good-noodles", 40, 21);
        Stand(canvas, "chandelier", 9, 9);
        Stand(canvas, "chandelier", 61, 9);
        foreach (int x in (int[])[52, 70]) canvas.Put("archwindow", x, 11);
        // Comes last so that the gold cornice covers whatever reaches into the top two rows.
        canvas.Fill(0, 0, canvas.Width, 2, Gold3);
    }

    static void Fish(Canvas canvas)
    {
        Wall(canvas, Ramp.Blue, Ramp.Steel, 0);
        Shelf(canvas, 2, 19, 28, Ramp.Steel, "good-toyfish", "good-toyfish");
        canvas.Counter(1, 23, 30, 9, Ramp.Steel);
        // A pale slab replaces the counter's top row and adds one above it; the fish are laid on
        // it afterwards, with their feet on row 23.
        canvas.Fill(2, 22, 28, 2, Sky0);
        Line(canvas, 2, 23, 28, "fish", "fish", "fish");
        canvas.Awning(0, canvas.Width, Ramp.Navy, Ramp.White);
    }

    /// <summary>
    /// Builds the outline in plain red, lays bricks only where the outline has pixels, then cuts
    /// the mouth and lights the fire in it. The bricks must come before the mouth, or they would be
    /// painted across the opening.
    /// </summary>
    static void BrickOven(Canvas canvas, int x, int y)
    {
        canvas.Thing(x, y, 22, 22, oven =>
        {
            oven.Spans(0, 0, Red3, "7-14 4-17 2-19 1-20");
            oven.Fill(0, 4, 22, 18, Red3);
            for (int row = 0; row < 7; row++)
            {
                // Even rows start at -2 and odd ones at 1, half the pitch of 6 apart, which gives
                // the staggered bond. Columns thus run from -2 to 23 on a canvas 22 wide, so the
                // indexer has to tolerate positions outside it.
                for (int brick = row % 2 == 0 ? -2 : 1; brick < 22; brick += 6)
                {
                    for (int i = 0; i < 5; i++)
                    {
                        // The test against None keeps the corners beside the round top empty.
                        // Bricks starting left of column 10 get a lighter upper edge, as if lit
                        // from the left. The third row of each course and the sixth column stay
                        // dark as mortar.
                        if (oven[brick + i, 3 * row + 1] != None) oven[brick + i, 3 * row + 1] = brick < 10 ? Red1 : Red2;
                        if (oven[brick + i, 3 * row + 2] != None) oven[brick + i, 3 * row + 2] = Red2;
                    }
                }
            }
            oven.Spans(4, 6, Wood4, "3-10 1-12 0-13 0-13 0-13 0-13 0-13 0-13");
            oven.Spans(5, 7, Ink, "3-8 1-10 0-11 0-11 0-11 0-11");
            // The three flame colours get smaller and brighter, and all end on row 12, the last
            // dark row of the mouth.
            oven.Spans(6, 9, Gold3, "3-4 2-6,8 1-8 0-9");
            oven.Spans(7, 10, Gold2, "2 1-3,6 1-6");
            oven.Row(9, 11, 12, Gold1);
            oven.Row(3, 18, 14, Slate1);
            oven.Row(3, 18, 15, Slate3);
        });
    }
}
