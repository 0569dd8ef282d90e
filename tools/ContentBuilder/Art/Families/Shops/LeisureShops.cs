/*
 * Paints places of entertainment, from a one-cell ticket booth to halls four cells wide. As with
 * the food shops, the property passes static painters to the inherited Shop, and each paints its
 * canvas from back to front. The halls often skip Wall and fill the whole canvas themselves, so
 * they must also draw their own ceiling and floor. Frame, Curtain, WhaleShark and Skeleton hold
 * the longer pieces of drawing. The look of the dancers is the only shared field and is only read.
 */
using static Brenquist.ContentBuilder.Art.Colour;

namespace Brenquist.ContentBuilder.Art.Families.Shops;

/// <summary>Where people forget the time. The large ones are one picture from wall to wall.</summary>
sealed class LeisureShops : ShopFamily
{
    public override IEnumerable<Picture> Pictures =>
    [
        Shop(17, "cinema", 4, Cinema),
        Shop(22, "ticket-booth", 1, Tickets),
        Shop(35, "musical-instruments", 2, Instruments),
        Shop(38, "aquarium", 4, Aquarium),
        Shop(46, "bowling", 4, Bowling),
        Shop(60, "art-gallery", 2, Gallery),
        Shop(68, "dance-studio", 2, Dance),
        Shop(81, "betting-shop", 2, Betting),
        Shop(82, "live-house", 3, LiveHouse),
        Shop(83, "museum", 4, Museum),
        Shop(84, "planetarium", 3, Planetarium),
        Shop(85, "casino", 4, Casino),
    ];

    static readonly Look Dancer = new(Skin.Fair, ("bun", Hair.Brown), ("vest", Ramp.Pink), ("skirt", Ramp.Pink));

    /// <summary>Heavy cloth in folds.</summary>
    static void Curtain(Canvas canvas, int x, int width, Ramp cloth, int height = Cell)
    {
        // Folds repeat every 5 columns: one light, two base, one shade, one dark. A width of 24
        // gives four whole folds and a last one that stops at its shade column.
        for (int i = 0; i < width; i++)
            canvas.Column(x + i, 0, height - 1, (i % 5) switch { 0 => cloth.Light, 3 => cloth.Shade, 4 => cloth.Dark, _ => cloth.Base });
    }

    static void Cinema(Canvas canvas)
    {
        canvas.Fill(Red4);
        // The two curtains take columns 0 to 23 and 104 to 127. With this the picture fits only a
        // canvas of 128, and the screen between them starts at 25.
        Curtain(canvas, 0, 24, Ramp.Red);
        Curtain(canvas, 104, 24, Ramp.Red);
        // Sunset at sea, the last reel.
        Colour[] sky = [Lav2, Pink3, Pink2, Gold3, Gold2];
        // Five bands of 3 rows run from row 5 to 19. The sea painted later starts at row 18 and
        // covers the end of the last band.
        for (int i = 0; i < sky.Length; i++) canvas.Fill(25, 5 + 3 * i, 78, 3, sky[i]);
        canvas.Ellipse(70, 10, 16, 16, Gold1);
        // Follows the sun, so that the sun sinks behind the horizon at row 18. The gold rows after
        // it are the reflection, shorter towards the viewer.
        canvas.Fill(25, 18, 78, 5, Lav3);
        canvas.Row(66, 92, 19, Gold2);
        canvas.Row(72, 86, 21, Gold1);
        // Nine rows from row 9 put the bottom of the dark ship on row 17, right above the sea.
        canvas.Spans(36, 9, Night, "7-7 7-9 6-11 5-13 7-7 0-17 1-16 3-14 4-13");
        canvas.Row(24, 103, 4, Gold3);
        canvas.Row(24, 103, 23, Gold4);
        for (int x = 26; x < 102; x += 10) canvas.Plate(x, 25, 9, 7, Lav3);
        for (int x = 26; x < 102; x += 10) canvas.Row(x + 1, x + 7, 25, Lav2);
        // The swags are 16 wide and taper over four rows. They must follow the curtains, whose
        // tops they hide, and the gold rail must follow the swags.
        for (int x = 0; x < canvas.Width; x += 16) canvas.Spans(x, 0, Red2, "0-15 0-15 1-14 3-12");
        canvas.Row(0, canvas.Width - 1, 0, Gold3);
    }

    static void Tickets(Canvas canvas)
    {
        Wall(canvas, Ramp.Red, Ramp.Gold, 0);
        // The lit window spans rows 10 to 21 and is painted before the ticket and the seller, who
        // appear in front of it.
        canvas.Fill(3, 10, 26, 12, Gold1);
        canvas.Row(3, 28, 10, Gold3);
        Stand(canvas, "good-ticket", 8, 20);
        Keeper(canvas, 21, 23, Server(Skin.Fair, "bob", Hair.Black, Ramp.Red));
        canvas.Counter(1, 23, 30, 9, Ramp.Wine);
        Stand(canvas, "good-star", 16, Ground);
        canvas.Awning(0, canvas.Width, Ramp.Red, Ramp.Gold);
    }

    static void Instruments(Canvas canvas)
    {
        Wall(canvas, Ramp.Orange, Ramp.Umber);
        Line(canvas, 22, 22, 22, "guitar", "guitar");
        Stand(canvas, "horn", 53, 14);
        Stand(canvas, "piano", 52, Ground - 1);
        // The drums share columns with the guitars but stand lower and are painted later, which
        // puts them nearer to the viewer.
        Line(canvas, 20, Ground - 1, 20, "drum", "drum");
        Till(canvas, 1, 17, Ramp.Umber, new(Skin.Brown, ("short", Hair.Black), ("vest", Ramp.Wine), ("pants", Ramp.Coal)));
        canvas.Fascia(0, canvas.Width, Ramp.Umber);
    }

    static void Aquarium(Canvas canvas)
    {
        canvas.Fill(Sky3);
        canvas.Fill(0, 3, canvas.Width, 8, Sky2);
        // Sunbeams: halving y moves each strip one column left for every two rows, so the beam
        // from 10 starts at column 8 on row 4 and reaches -3 on row 27. Lighten works on the water
        // already there, so the beams come after it and before the sand.
        for (int x = 10; x < canvas.Width; x += 30)
            for (int y = 4; y < 28; y++) canvas.Lighten(x - y / 2, y, 4, 1);
        canvas.Fill(0, 27, canvas.Width, 5, Cream2);
        canvas.Row(0, canvas.Width - 1, 27, Cream1);
        // Each entry gives the middle column and the lowest row of a grid, whatever its size. The
        // top is foot - height + 1: a grid 6 high with foot 28 fills rows 23 to 28. Later entries
        // cover earlier ones.
        foreach (var (grid, x, foot) in new[]
        {
            ("coral", 8, 28), ("weed", 20, 28), ("stone", 40, 28), ("coral", 58, 28), ("weed", 78, 28), ("stone", 108, 28), ("coral", 120, 28),
            ("jelly", 8, 14), ("fish-clown", 22, 12), ("fish-tang", 20, 20), ("turtle", 106, 14), ("fish-clown", 100, 23),
            ("fish-small", 44, 23), ("fish-small", 50, 25), ("fish-small", 84, 23), ("jelly", 122, 16),
        }) canvas.Put(grid, x - Grid.Named(grid).Width / 2, foot - Grid.Named(grid).Height + 1, Ramp.Pink, Ramp.Leaf);
        WhaleShark(canvas, 36, 8);
        // The bars are 2 wide at 31, 63 and 95, so each straddles a border between two cells. They
        // come after the animals, which therefore swim behind the glass.
        for (int x = 31; x < 100; x += 32) canvas.Fill(x, 0, 2, Cell, Navy);
        canvas.Fill(0, 0, canvas.Width, 3, Night);
        canvas.Row(0, canvas.Width - 1, 3, Navy);
        canvas.Fill(0, 30, canvas.Width, 2, Night);
    }

    static void Bowling(Canvas canvas)
    {
        canvas.Fill(Navy);
        canvas.Fill(0, 0, canvas.Width, 5, Night);
        for (int x = 3; x < canvas.Width; x += 8) canvas.Dots(x % 16 == 3 ? Gold2 : Pink2, (x, 2));
        for (int lane = 0; lane < 5; lane++)
        {
            // Five lanes, 20 wide at a step of 25, run from column 4 to 123 and leave 4 free at
            // either side. Within a lane the outer columns are gutters and the 18 between them
            // wood.
            int x = 4 + 25 * lane;
            canvas.Fill(x, 7, 20, 12, Night);
            canvas.Fill(x + 1, 19, 18, 12, Cream2);
            for (int i = 0; i < 3; i++) canvas.Column(x + 5 + 4 * i, 19, 30, Wood1);
            canvas.Column(x, 19, 30, Slate2);
            canvas.Column(x + 19, 19, 30, Slate2);
            for (int i = 0; i < 3; i++)
            {
                canvas.Spans(x + 2 + 6 * i, 9, White, "1-2 1-2 1-2 0-3 0-3 0-3 0-3 1-2");
                // Row 11 is the third row of a pin, where it is still only two pixels wide, so the
                // red ring covers exactly its neck.
                canvas.Row(x + 3 + 6 * i, x + 4 + 6 * i, 11, Red2);
            }
        }
        foreach (var (x, colour) in new[] { (14, Red2), (64, Teal2), (113, Gold2) })
        {
            // The dark disc is one pixel larger all round than the coloured one and remains as its
            // outline. The balls lie near the middle of the first, third and fifth lanes.
            canvas.Ellipse(x - 3, 23, 7, 7, Dusk);
            canvas.Ellipse(x - 2, 24, 5, 5, colour);
            canvas.Dots(White, (x - 1, 25));
        }
    }

    static void Gallery(Canvas canvas)
    {
        Wall(canvas, new Ramp(Sky0, Sky0, Sky1, Sky2), Ramp.Wood, 0);
        // A landscape, a portrait, and something modern.
        Frame(canvas, 4, 8, 20, 12);
        // Frame fills its whole rectangle, so the painting goes on afterwards, one pixel in from
        // the corner on both axes.
        canvas.Put("scr-beach", 5, 9);
        Frame(canvas, 29, 6, 12, 14);
        canvas.Put("portrait", 30, 7);
        Frame(canvas, 46, 8, 14, 12);
        canvas.Fill(47, 9, 12, 10, White);
        canvas.Fill(47, 9, 5, 4, Red2);
        canvas.Fill(54, 15, 5, 4, Sky3);
        canvas.Fill(47, 16, 3, 3, Gold2);
        canvas.Row(47, 58, 13, Dusk);
        canvas.Column(52, 9, 18, Dusk);
        canvas.Thing(28, 25, 14, 6, bench =>
        {
            bench.Fill(0, 0, 14, 2, Red2);
            bench.Row(0, 13, 1, Red3);
            bench.Column(2, 2, 5, Slate4);
            bench.Column(11, 2, 5, Slate4);
        });
        canvas.Fill(0, 0, canvas.Width, 3, Slate4);
        // Each lamp is 4 wide and centred on its frame, at frame x + width / 2 - 2: for the first,
        // 4 + 10 - 2 = 12. Move a frame and its lamp has to follow.
        foreach (int x in (int[])[12, 33, 51]) canvas.Fill(x, 3, 4, 2, Gold2);
    }

    static void Dance(Canvas canvas)
    {
        Wall(canvas, Ramp.Pink, Ramp.Wood, 0);
        canvas.Fill(3, 5, 58, 24, Sky0);
        // Slanting gleams on the mirror, one column further left every two rows. The remainder of
        // x by 3 also sets their thickness: 16 and 46 give two pixels, 21 gives one.
        foreach (int x in (int[])[16, 21, 46])
            for (int y = 5; y < 29; y++) canvas.Row(x - y / 2, x - y / 2 + x % 3, y, White);
        for (int x = 3; x <= 60; x += 57) canvas.Column(x, 5, 28, Sky3);
        canvas.Fill(2, 20, 60, 2, Wood2);
        canvas.Row(2, 61, 20, Wood1);
        canvas.Fill(0, 0, canvas.Width, 5, Pink3);
        canvas.Row(0, canvas.Width - 1, 4, Red4);
        canvas.Ellipse(28, 1, 9, 9, Slate2);
        // Twelve glints in three rows of four. As three colours do not divide evenly into four,
        // each row starts one colour further on, with white, pink and then mint, and the colours
        // run diagonally.
        for (int i = 0; i < 12; i++) canvas.Dots(i % 3 == 0 ? White : i % 3 == 1 ? Pink2 : Mint1, (30 + i % 4 * 2, 3 + i / 4 * 2));
        Stand(canvas, "speaker", 6, Ground - 1);
        // Two of them practise before the mirror.
        canvas.Put(new Person(Dancer).Side(Pose.Cheer), 14, 7);
        canvas.Put(new Person(Dancer).Side(Pose.Hop), 40, 7);
    }

    static void Betting(Canvas canvas)
    {
        Wall(canvas, Ramp.Pine, Ramp.Umber, 0);
        canvas.Fill(21, 8, 41, 12, Dusk);
        canvas.Fill(22, 9, 39, 10, Leaf2);
        canvas.Fill(22, 9, 39, 2, Sky1);
        canvas.Row(22, 60, 18, White);
        Ramp[] horses = [Ramp.Wood, Ramp.Coal, Ramp.Cream];
        // The middle horse is one row lower than the others, 11 instead of 10, so the field seems
        // to gallop.
        for (int i = 0; i < horses.Length; i++) canvas.Put("horse", 23 + 13 * i, 10 + i % 2, horses[i]);
        Keeper(canvas, 11, 23, new(Skin.Tan, ("bald", Hair.Grey), ("vest", Ramp.Gold), ("pants", Ramp.Coal)) { With = [("moustache", Hair.Grey)] });
        canvas.Counter(2, 23, 58, 9, Ramp.Wood, 14);
        // The slips repeat every 14 columns, the same number that is passed to Counter; keep the
        // two equal.
        for (int x = 5; x < 58; x += 14) canvas.Fill(x, 24, 8, 1, Gold1);
        canvas.Fascia(0, canvas.Width, Ramp.Gold);
    }

    static void LiveHouse(Canvas canvas)
    {
        canvas.Fill(Night);
        // Each beam widens by a pixel on both sides every two rows: 5 wide on row 4, 23 wide on
        // row 23. The lamps, also 5 wide, are painted next and cover that first row.
        foreach (var (x, colour) in new[] { (22, Pink3), (48, Lav2), (74, Sky3) })
            for (int y = 4; y < 24; y++) canvas.Row(x - y / 2, x + y / 2, y, colour);
        foreach (int x in (int[])[22, 48, 74]) canvas.Fill(x - 2, 1, 5, 4, Slate3);
        canvas.Fill(14, 24, 68, 8, Wood3);
        canvas.Row(14, 81, 24, Wood1);
        Stand(canvas, "guitar", 30, 23, Ramp.Red);
        Stand(canvas, "drum", 45, 23, Ramp.Gold);
        Stand(canvas, "drum", 54, 23, Ramp.Gold);
        Stand(canvas, "guitar", 69, 23, Ramp.Teal);
        foreach (int x in (int[])[7, 89])
        {
            Stand(canvas, "speaker", x, Ground);
            Stand(canvas, "speaker", x, 19);
        }
        canvas.Row(0, canvas.Width - 1, 0, Slate4);
    }

    static void Museum(Canvas canvas)
    {
        Wall(canvas, Ramp.Navy, Ramp.Umber, 0);
        // The top of the plinth is row 28. The skeleton is 23 high and starts at row 5, so its
        // feet end on row 27 and touch it.
        canvas.Counter(26, 28, 74, 4, Ramp.Umber, 74);
        Skeleton(canvas, 26, 5);
        foreach (int x in (int[])[2, 104])
        {
            canvas.Fill(x, 2, 7, 28, Slate1);
            canvas.Column(x + 2, 2, 29, White);
            canvas.Column(x + 6, 2, 29, Slate2);
            canvas.Row(x - 1, x + 7, 3, White);
            canvas.Row(x - 1, x + 7, 29, Slate2);
        }
        canvas.GlassCase(12, 19, 11, 13, Ramp.Umber, 5, () => canvas.Spans(15, 20, Gold4, "1-3 0-4 0-4 1-3"));
        Stand(canvas, "good-masks", 118, 20);
        canvas.Fill(0, 0, canvas.Width, 2, Wood3);
    }

    static void Planetarium(Canvas canvas)
    {
        canvas.Fill(Night);
        // The dome is larger than the canvas and centred on column 48, the middle of the 96, so
        // only part of the curve shows.
        canvas.Ellipse(-14, -4, 124, 62, Navy);
        // The fixed seed gives the same sky on each run. Another call to Next before or inside the
        // loop would shift the stars that follow.
        var random = new System.Random(3);
        for (int i = 0; i < 40; i++) canvas.Dots(i % 5 == 0 ? Gold1 : i % 3 == 0 ? White : Sky2, (random.Next(1, 95), random.Next(1, 22)));
        canvas.Ellipse(74, 4, 9, 9, Cream1);
        // A disc in the colour of the dome bites into the pale one and leaves a crescent open to
        // the right. It must keep the dome's colour to stay unseen.
        canvas.Ellipse(77, 3, 8, 8, Navy);
        canvas.Ellipse(12, 5, 11, 11, Gold2);
        canvas.Ellipse(14, 6, 8, 8, Gold1);
        canvas.Row(7, 27, 11, Pink2);
        canvas.Line(40, 6, 50, 12, Sky2);
        canvas.Line(50, 12, 58, 8, Sky2);
        // The stars are set after the lines so that the joints of the constellation stay white.
        canvas.Dots(White, (40, 6), (50, 12), (58, 8));
        canvas.Thing(42, 17, 13, 14, projector =>
        {
            projector.Ellipse(0, 0, 6, 6, Slate3);
            projector.Ellipse(7, 3, 6, 6, Slate3);
            projector.Dots(Mint1, (2, 2), (9, 5));
            projector.Fill(5, 7, 3, 7, Slate2);
        });
        // Seats come every 9 columns; those at 38 and 47 are left out because the projector stands
        // on columns 42 to 54.
        for (int x = 2; x < 94; x += 9)
            if (x is < 36 or > 54) canvas.Plate(x, 26, 8, 6, Lav3);
    }

    static void Casino(Canvas canvas)
    {
        Wall(canvas, Ramp.Wine, Ramp.Gold, 0);
        canvas.Fill(0, 0, canvas.Width, 5, Night);
        for (int x = 2; x < canvas.Width; x += 5) canvas.Dots(x % 10 == 2 ? Gold1 : Red2, (x, 2));
        Ramp[] paints = [Ramp.Gold, Ramp.Teal, Ramp.Pink];
        for (int i = 0; i < paints.Length; i++)
        {
            Stand(canvas, "cab", 10 + 16 * i, Ground - 1, paints[i]);
            // The window is 9 wide and centred on the cabinet at 10 + 16 * i, so cabinet, window
            // and reels share the step of 16 and must move together.
            canvas.Fill(6 + 16 * i, 14, 9, 5, White);
            for (int reel = 0; reel < 3; reel++) canvas.Fill(7 + 16 * i + 3 * reel, 15, 2, 3, reel == 1 ? Gold3 : Red2);
        }
        canvas.Thing(60, 21, 34, 10, table =>
        {
            table.Plate(0, 0, 34, 5, Leaf3);
            table.Row(1, 32, 0, Leaf2);
            table.Fill(0, 4, 34, 2, Wood2);
            table.Fill(6, 6, 3, 4, Wood3);
            table.Fill(25, 6, 3, 4, Wood3);
            table.Dots(Red2, (6, 2), (10, 2), (14, 2));
            table.Dots(White, (20, 2), (24, 2), (28, 2));
        });
        canvas.Thing(100, 8, 21, 21, wheel =>
        {
            wheel.Ellipse(0, 0, 21, 21, Gold3);
            wheel.Ellipse(0, 0, 20, 20, Gold2);
            wheel.Ellipse(2, 2, 17, 17, White);
            for (int y = 2; y < 19; y++)
            {
                for (int x = 2; x < 19; x++)
                {
                    // Turns the direction from the hub into one of twelve fields of 30 degrees.
                    // Pixel (14, 13) has an angle of about 0.64; with pi added and scaled this is
                    // 7.2, so field 7, which is black. Straight left of the hub the angle is
                    // exactly pi and gives 12, coloured like field 0.
                    int field = (int)((Math.Atan2(y - 10, x - 10) + Math.PI) * 6 / Math.PI);
                    // Only white pixels are recoloured, which spares the golden rim. Of every
                    // three fields one turns red, one black, and the third stays white.
                    if (wheel[x, y] == White && field % 3 < 2) wheel[x, y] = field % 3 == 0 ? Red2 : Night;
                }
            }
            wheel.Ellipse(7, 7, 7, 7, Gold2);
            wheel.Ellipse(8, 8, 4, 4, Gold1);
        });
        Stand(canvas, "chandelier", 77, 14);
    }

    static void Frame(Canvas canvas, int x, int y, int width, int height)
    {
        // The shadow lies one row below the frame and one column to the right. Darken changes what
        // is already there, so the wall has to be painted first.
        canvas.Darken(x + 1, y + height, width, 1);
        canvas.Fill(x, y, width, height, Gold3);
        canvas.Row(x, x + width - 1, y, Gold2);
        canvas.Row(x, x + width - 1, y + height - 1, Gold4);
    }

    static void WhaleShark(Canvas canvas, int x, int y)
    {
        // The full outline comes first in grey; the dark back and the pale belly then cover parts
        // of it, and the tail fin stays grey. The head is on the left.
        canvas.Spans(x, y, Slate4, "14-17 10-26 6-32,47-49 3-38,45-48 1-47 0-46 0-43 2-36 5-28 9-13");
        canvas.Spans(x, y, Navy, "14-17 10-26 6-32 3-38 1-44");
        canvas.Spans(x, y + 5, Slate1, "1-34 2-30 5-22");
        canvas.Spans(x + 20, y + 9, Slate4, "0-5 1-6 3-7");
        // Spots are offsets from the corner of the shark and fall on the dark back, its first five
        // rows. A new one should stay within those spans.
        foreach (var (column, row) in new[] { (8, 2), (13, 1), (14, 3), (19, 2), (20, 4), (25, 2), (27, 4), (32, 3), (8, 4), (37, 4) })
            canvas.Dots(Sky1, (x + column, y + row));
        canvas.Dots(White, (x + 4, y + 4));
        canvas.Dots(Ink, (x + 4, y + 3));
    }

    /// <summary>A dinosaur: skull, long neck, ribs, long tail.</summary>
    static void Skeleton(Canvas canvas, int x, int y) => canvas.Thing(x, y, 74, 23, bones =>
    {
        bones.Spans(0, 0, Cream1, "3-8 1-9 0-10 0-10 0-4,8-9 . 1-6");
        bones.Dots(Ink, (6, 1), (7, 1), (6, 2), (7, 2), (1, 2));
        // The back is a chain of vertebrae, each with a spike.
        (int X, int Y)[] back = [(9, 3), (15, 7), (22, 9), (30, 7), (40, 7), (50, 10), (60, 16), (72, 19)];
        // Each link is drawn twice, the second time one row lower and darker, which makes the
        // spine two pixels thick with a shaded underside.
        for (int i = 1; i < back.Length; i++)
        {
            bones.Line(back[i - 1].X, back[i - 1].Y, back[i].X, back[i].Y, Cream1);
            bones.Line(back[i - 1].X, back[i - 1].Y + 1, back[i].X, back[i].Y + 1, Cream2);
        }
        // Looks down each third column for the first bone and sets a spike right above it: at
        // column 30 the spine is on row 7, so the spike goes on row 6. The search has no lower
        // limit, so the spine must cover columns 12 to 63 and be drawn before this.
        for (int column = 12; column < 66; column += 3)
        {
            int top = 0;
            while (bones[column, top] == None) top++;
            bones[column, top - 1] = Cream2;
        }
        for (int rib = 0; rib < 5; rib++)
        {
            // The outer two ribs are shorter, ending on row 14 instead of 16. Each gets a darker
            // tip one pixel further down and to the left, which bends it.
            int left = 25 + 4 * rib, length = rib is 0 or 4 ? 5 : 7;
            bones.Column(left, 9, 9 + length, Cream1);
            bones.Dots(Cream2, (left - 1, 10 + length));
        }
        // The lower leg is set one column to the right of the upper one to suggest a knee, and the
        // foot lies on row 22, the last of this canvas.
        foreach (int leg in (int[])[23, 44])
        {
            bones.Fill(leg, 10, 2, 6, White);
            bones.Fill(leg + 1, 15, 2, 7, Cream1);
            bones.Row(leg - 2, leg + 2, 22, White);
        }
    });
}
