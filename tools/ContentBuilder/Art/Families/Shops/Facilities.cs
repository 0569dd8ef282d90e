/*
 * Paints the places of a store that are not shops, from stops and stations to a garden and a
 * stage. Pictures lists them, and each entry's method fills the canvas it is given from back to
 * front, as later strokes cover earlier ones. Indoor pictures start with Wall or a fill of their
 * own. The garden, deck, fountain and terrace paint a sky first, call Glasshouse, and then add
 * what stands in front of the glass frame. Road, ToiletDoor and Machine are parts for single
 * pictures. The one shared value is Founder, a fixed look that Statue reads.
 */
using static Brenquist.ContentBuilder.Art.Colour;

namespace Brenquist.ContentBuilder.Art.Families.Shops;

/// <summary>What a store needs besides shops: places to rest, to wait, to arrive.</summary>
sealed class Facilities : ShopFamily
{
    /// <summary>
    /// Entries stand in rising order of their first argument. Coordinates in the methods are
    /// written for the width that goes with the third, although borders and repeated patterns are
    /// taken from canvas.Width.
    /// </summary>
    public override IEnumerable<Picture> Pictures =>
    [
        Shop(6, "bus-stop", 2, BusStop),
        Shop(7, "station", 4, Station),
        Shop(8, "heliport", 2, Heliport),
        Shop(12, "toilets", 1, Toilets),
        Shop(13, "bench", 1, Bench),
        Shop(28, "service-counter", 2, ServiceCounter),
        Shop(33, "hospital", 3, Hospital),
        Shop(42, "drinks-machine", 1, DrinksMachine),
        Shop(52, "small-garden", 1, Garden),
        Shop(58, "lockers", 1, Lockers),
        Shop(65, "photo-booth", 1, PhotoBooth),
        Shop(66, "observation-deck", 2, Deck),
        Shop(71, "fountain", 2, Fountain),
        Shop(72, "open-air-terrace", 3, Terrace),
        Shop(73, "playground", 2, Playground),
        Shop(75, "cash-machine", 1, CashMachine),
        Shop(77, "statue", 1, Statue),
        Shop(79, "estate-agent", 1, EstateAgent),
        Shop(80, "event-stage", 2, Stage),
    ];

    /// <summary>
    /// Statue hands this look to Cast together with a teal ramp, so a change of clothes or hat here
    /// changes the figure on the plinth.
    /// </summary>
    static readonly Look Founder = new(Skin.Fair, ("short", Hair.Grey), ("coat", Ramp.Steel), ("pants", Ramp.Steel))
    {
        Hat = ("tophat", Ramp.Steel),
    };

    static void Road(Canvas canvas)
    {
        canvas.Fill(0, 28, canvas.Width, 4, Slate3);
        canvas.Row(0, canvas.Width - 1, 28, Slate1);
        // Dashes of 6 pixels with 6 between them, starting at column 3.
        for (int x = 3; x < canvas.Width; x += 12) canvas.Row(x, x + 5, 30, White);
    }

    /// <summary>The bus stands at the left.</summary>
    static void BusStop(Canvas canvas)
    {
        Road(canvas);
        // The pole ends at row 27, right above the road at 28. It is painted before the sign so
        // that the sign covers its upper part.
        canvas.Thing(46, 8, 3, 20, pole => pole.Fill(1, 0, 1, 20, Slate3));
        canvas.Thing(43, 3, 10, 9, sign =>
        {
            sign.Ellipse(0, 0, 10, 9, Red2);
            sign.Fill(2, 2, 6, 4, White);
            sign.Row(2, 7, 5, Sky3);
        });
        canvas.Thing(53, 10, 10, 18, shelter =>
        {
            shelter.Fill(0, 0, 10, 3, Leaf3);
            shelter.Row(0, 9, 0, Leaf2);
            shelter.Fill(1, 3, 8, 11, Sky1);
            shelter.Column(9, 3, 17, Slate3);
            shelter.Fill(1, 13, 7, 2, Wood2);
        });
    }

    /// <summary>Trains stop between the pillars.</summary>
    static void Station(Canvas canvas)
    {
        // No wall is painted. Between the pillars, rows 2 to 27 are left as the canvas was, and
        // that open space is where the train is to be seen. A background fill here would close it.
        int right = canvas.Width - 1;
        canvas.Row(0, right, 0, Slate2);
        canvas.Row(0, right, 1, Slate4);
        for (int x = 0; x < canvas.Width; x += 42)
        {
            canvas.Fill(x, 2, 3, 26, Slate2);
            canvas.Column(x, 2, 27, White);
            canvas.Column(x + 2, 2, 27, Slate3);
        }
        canvas.Fill(0, 28, canvas.Width, 4, Slate2);
        canvas.Row(0, right, 28, Gold2);
        canvas.Row(0, right, 31, Slate4);
    }

    static void Heliport(Canvas canvas)
    {
        canvas.Fill(0, 27, canvas.Width, 5, Slate3);
        canvas.Row(0, canvas.Width - 1, 27, Slate1);
        canvas.Fill(14, 28, 42, 2, Gold2);
        // Painted over the gold strip, which runs from 14 to 55, so that gold remains on both
        // sides of the white middle.
        canvas.Fill(30, 28, 10, 2, White);
        for (int x = 2; x < canvas.Width; x += 10) canvas.Dots(Red2, (x, 30));
        canvas.Thing(2, 9, 9, 18, mast =>
        {
            mast.Column(1, 0, 17, Slate3);
            // The rows get shorter from below, which makes the windsock taper away from the mast
            // at column 1.
            mast.Spans(2, 0, Gold3, "0-6 0-6 0-5 0-4");
            mast.Column(4, 0, 3, White);
        });
    }

    static void Toilets(Canvas canvas)
    {
        canvas.Fill(Sky0);
        // Lines at every fourth column and row leave tiles of 3 by 3 pixels. The skirting comes
        // afterwards and covers the lower end of the grid.
        for (int x = 0; x < canvas.Width; x += 4) canvas.Column(x, 0, Ground, Sky1);
        for (int y = 0; y < Cell; y += 4) canvas.Row(0, canvas.Width - 1, y, Sky1);
        Skirting(canvas, Ramp.Steel);
        ToiletDoor(canvas, 4, Ramp.Navy, "1-2 1-2 . 0-3 0-3 1-2 1-2 1-2");
        ToiletDoor(canvas, 18, Ramp.Pink, "1-2 1-2 . 1-2 1-2 0-3 0-3 1-2");
        canvas.Fascia(0, canvas.Width, Ramp.Teal);
    }

    static void Bench(Canvas canvas)
    {
        Wall(canvas, Ramp.Cream, Ramp.Wood, 0);
        Stand(canvas, "plant", 5, Ground);
        Stand(canvas, "bench", 21, Ground);
        Stand(canvas, "pictureframe", 15, 17);
    }

    static void ServiceCounter(Canvas canvas)
    {
        Wall(canvas, Ramp.Blue, Ramp.White, 0);
        // Both keepers are painted before the counter at the same row, 23, which then hides them
        // from there down. The heart comes after the counter, as it is painted on its front.
        foreach (var (x, cut, hair) in new[] { (23, "bob", Hair.Chestnut), (41, "bun", Hair.Black) })
            Keeper(canvas, x, 23, new(Skin.Fair, (cut, hair), ("suit", Ramp.Navy), ("skirt", Ramp.Navy)) { With = [("scarf", Ramp.Red)] });
        canvas.Counter(3, 23, 56, 9, Ramp.White);
        Stand(canvas, "good-telephone", 10, 22);
        Stand(canvas, "tulips", 54, 22, Ramp.Red);
        // A comma puts two runs in one row: the first row has columns 1 to 2 and 4 to 5, the two
        // humps of the heart.
        canvas.Spans(28, 25, Red2, "1-2,4-5 0-6 0-6 1-5 2-4 3");
        canvas.Fascia(0, canvas.Width, Ramp.White);
    }

    static void Hospital(Canvas canvas)
    {
        Wall(canvas, new(White, Sky0, Sky1, Sky2), Ramp.Teal, 0);
        canvas.Fill(0, 20, canvas.Width, 3, Mint1);
        foreach (int x in (int[])[34, 64])
        {
            canvas.Thing(x, 21, 22, 10, bed =>
            {
                bed.Fill(0, 2, 22, 4, White);
                bed.Fill(7, 1, 15, 4, Sky2);
                bed.Fill(1, 0, 5, 3, Sky0);
                bed.Column(0, 0, 9, Slate2);
                bed.Column(21, 2, 9, Slate2);
            });
            canvas.Row(x - 2, x + 24, 9, Slate2);
            // The curtain hangs from the rail on row 9 and is painted after the bed, so it falls
            // in front of the pillow end. Alternate colours in its five columns make the folds.
            for (int i = 0; i < 5; i++) canvas.Column(x - 1 + i, 10, 22, i % 2 == 0 ? Mint1 : Teal2);
        }
        Till(canvas, 2, 18, Ramp.White, new(Skin.Fair, ("bob", Hair.Brown), ("coat", Ramp.White), ("skirt", Ramp.White)) { Hat = ("pill", Ramp.White) });
        canvas.Fascia(0, canvas.Width, Ramp.White);
        // The cross is 11 wide and is to end before column 90, hence the subtraction. It must
        // follow the fascia, which would cover it.
        canvas.Thing(90 - 11, 1, 11, 11, cross =>
        {
            cross.Fill(4, 0, 3, 11, Red2);
            cross.Fill(0, 4, 11, 3, Red2);
        });
    }

    static void DrinksMachine(Canvas canvas)
    {
        Wall(canvas, Ramp.Cream, Ramp.Steel, 0);
        Machine(canvas, 2, Ramp.Red);
        Machine(canvas, 17, Ramp.Blue);
    }

    static void Garden(Canvas canvas)
    {
        canvas.Fill(Sky1);
        canvas.Ellipse(4, 3, 12, 5, White);
        canvas.Ellipse(-6, 12, 24, 20, Leaf3);
        canvas.Ellipse(14, 10, 24, 22, Leaf2);
        canvas.Fill(0, 28, canvas.Width, 4, Leaf3);
        // Hills and lawn come before the frame and so lie outside the glass; flowers and the
        // little tree come after it and stand inside.
        Glasshouse(canvas);
        Line(canvas, 0, Ground, 32, "flowers-a", "tulips", "sunflower");
        canvas.Ellipse(20, 6, 10, 9, Leaf3);
        canvas.Dots(Red2, (22, 9), (26, 11), (25, 7));
    }

    static void Lockers(Canvas canvas)
    {
        Wall(canvas, Ramp.Cream, Ramp.Steel, 0);
        Colour[] doors = [Gold2, Sky2, Red1, Leaf2];
        for (int i = 0; i < 12; i++)
        {
            // The remainder picks the column and the quotient the row, giving four lockers across
            // and three down. For i = 6 that is column 2, row 1, so x = 16 and y = 16.
            int x = 2 + i % 4 * 7, y = 9 + i / 4 * 7;
            canvas.Fill(x, y, 7, 7, Slate4);
            // Adding the row number shifts the colours by one per row, so no door has its own
            // colour above or beside it: the rows start with gold, sky and red. The door is one
            // pixel smaller than the dark block, which leaves the gaps.
            canvas.Fill(x, y, 6, 6, doors[(i + i / 4) % 4]);
            canvas.Row(x, x + 5, y, White);
            canvas.Dots(Dusk, (x + 4, y + 3));
        }
        Board(canvas, Ramp.Steel, 15, "1-2 0,3 0,3-8 0,3,6,8 1-2");
    }

    static void PhotoBooth(Canvas canvas)
    {
        Wall(canvas, Ramp.Lilac, Ramp.Steel, 0);
        canvas.Thing(3, 8, 26, 23, booth =>
        {
            booth.Fill(0, 0, 26, 23, White);
            booth.Fill(0, 0, 26, 5, Red2);
            booth.Fill(11, 6, 14, 14, Night);
            // The curtain covers rows 6 to 14 of the dark opening, which goes down to 19, so the
            // stool shows below it. Columns 11, 15, 19 and 23 are darker, as folds.
            for (int x = 11; x < 25; x++) booth.Column(x, 6, 14, x % 4 == 3 ? Sky3 : Sky2);
            booth.Fill(14, 17, 8, 2, Slate3);
        });
        canvas.Put("good-photograph", 3, 15);
        canvas.Put("good-camera", 10, 2);
    }

    /// <summary>Copper beams and posts in front of the sky, so that nobody takes it for a hole in the house.</summary>
    static void Glasshouse(Canvas canvas)
    {
        // Call this after the sky and whatever is outdoors, and before anything that stands
        // inside, since posts and beams paint over what is there.
        int right = canvas.Width - 1;
        // A post is two columns, one on each side of a cell border. The loop includes both 0 and
        // canvas.Width, so half a post falls outside at either end, and the canvas has to accept
        // columns beyond its edges. The spans below the beam are brackets centred on the post.
        for (int x = 0; x <= canvas.Width; x += Cell)
        {
            canvas.Column(x - 1, 0, Ground, Teal3);
            canvas.Column(x, 0, Ground, Teal2);
            canvas.Spans(x - 4, 4, Teal2, "0-7 1-6 2-5");
        }
        canvas.Column(right, 0, Ground, Teal3);
        canvas.Row(0, right, 0, Teal3);
        canvas.Row(0, right, 1, Mint1);
        canvas.Row(0, right, 2, Teal2);
        canvas.Row(0, right, 3, Teal3);
    }

    static void Deck(Canvas canvas)
    {
        canvas.Fill(Sky1);
        canvas.Fill(0, 0, canvas.Width, 7, Sky2);
        canvas.Ellipse(38, 2, 18, 6, White);
        canvas.Town(28, 4, 9, 17, new(Sky0, Sky2, Sky3, Navy), Sky0);
        canvas.Row(0, canvas.Width - 1, 22, White);
        canvas.Row(0, canvas.Width - 1, 23, Slate2);
        // The bars of the railing belong to the outside, so they come before the frame, while the
        // binoculars follow it.
        for (int x = 2; x < canvas.Width; x += 6) canvas.Column(x, 24, 29, Slate1);
        Glasshouse(canvas);
        foreach (int x in (int[])[8, 40])
        {
            // The binoculars end at row 29, right above the floor, which starts at 30.
            canvas.Thing(x, 10, 14, 20, binoculars =>
            {
                binoculars.Spans(0, 0, Slate2, "3-9 1-13 0-13 0-13 0-13 1-13 3-9");
                binoculars.Spans(0, 0, White, "4-7 2-6 1-3 1");
                binoculars.Fill(12, 1, 2, 5, Slate4);
                binoculars.Column(13, 2, 4, Mint1);
                binoculars.Row(3, 9, 7, Red3);
                binoculars.Fill(5, 8, 4, 9, Red2);
                binoculars.Column(5, 8, 16, Red1);
                binoculars.Fill(3, 17, 8, 3, Red3);
            });
        }
        canvas.Fill(0, 30, canvas.Width, 2, Wood2);
    }

    static void Fountain(Canvas canvas)
    {
        canvas.Fill(Sky1);
        // The step is odd, so x changes between even and odd and the bushes alternate in colour:
        // -6 is even, 7 odd, 20 even. An even step would give them all one colour.
        for (int x = -6; x < canvas.Width; x += 13) canvas.Ellipse(x, 14, 19, 20, x % 2 == 0 ? Leaf3 : Leaf2);
        canvas.Fill(0, 29, canvas.Width, 3, Cream2);
        canvas.Row(0, canvas.Width - 1, 29, Cream1);
        Glasshouse(canvas);
        // Basin, bowl and water are painted in this order, since the bowl's foot stands in the
        // basin and the water falls in front of both.
        canvas.Thing(7, 23, 50, 8, basin =>
        {
            basin.Plate(0, 0, 50, 8, Slate1);
            basin.Fill(2, 0, 46, 2, Sky2);
            basin.Row(1, 48, 2, White);
            basin.Row(1, 48, 7, Slate2);
            for (int x = 6; x < 48; x += 7) basin.Column(x, 4, 6, Slate2);
        });
        canvas.Thing(20, 12, 24, 12, bowl =>
        {
            bowl.Spans(0, 0, Slate1, "0-23 1-22 4-19 9-14 10-13 10-13 10-13 10-13 10-13 10-13 9-14 8-15");
            bowl.Row(0, 23, 0, White);
            bowl.Row(4, 19, 2, Slate2);
            bowl.Column(13, 3, 11, Slate2);
        });
        // One jet up, and curtains of water from the rim.
        canvas.Spans(26, 1, White, "5-6 4-7 3-4,7-8 2-3,8-9 2,9 1-2,9-10 1,10 1,10 0-1,10-11 0,11 0,11");
        // The jet is two columns wide and ends at row 11, right above the rim of the bowl at row
        // 12.
        canvas.Column(31, 3, 11, Sky0);
        canvas.Column(32, 3, 11, White);
        // The outer columns, 18 and 45, start one row lower than the rest, which rounds the water
        // where it leaves the rim. The curtains end at row 23, where the basin begins.
        foreach (int x in (int[])[18, 21, 42, 45]) canvas.Column(x, x is 18 or 45 ? 14 : 13, 23, White);
        foreach (int x in (int[])[19, 44]) canvas.Column(x, 13, 23, Sky0);
    }

    static void Terrace(Canvas canvas)
    {
        canvas.Fill(Sky1);
        canvas.Ellipse(8, 2, 20, 7, White);
        canvas.Ellipse(58, 4, 24, 6, White);
        for (int x = -4; x < canvas.Width; x += 14) canvas.Ellipse(x, 19, 18, 14, x % 28 == -4 ? Leaf3 : Leaf2);
        canvas.Fill(0, 29, canvas.Width, 3, Wood2);
        Glasshouse(canvas);
        Ramp[] cloths = [Ramp.Red, Ramp.Gold, Ramp.Blue];
        for (int i = 0; i < cloths.Length; i++)
        {
            int x = 5 + 31 * i;
            // The lambda reads i, and a for loop has a single i for all its passes. This works as
            // long as Thing runs the lambda before the loop moves on; kept until later, it would
            // index past the end of cloths.
            canvas.Thing(x, 7, 25, 23, parasol =>
            {
                for (int row = 0; row < 6; row++)
                    for (int column = 12 - 2 * row - 2; column <= 14 + 2 * row; column++)
                        parasol[column, row] = (column + 1) / 5 % 2 == 0 ? cloths[i].Base : White;
                parasol.Column(12, 6, 22, Slate2);
                parasol.Fill(5, 15, 15, 2, Wood1);
                parasol.Row(8, 16, 22, Slate3);
            });
        }
    }

    static void Playground(Canvas canvas)
    {
        Wall(canvas, Ramp.Gold, Ramp.Leaf, 0);
        canvas.Thing(4, 9, 30, 22, slide =>
        {
            slide.Fill(0, 5, 2, 17, Red2);
            slide.Fill(6, 5, 2, 17, Red2);
            // Rungs at rows 8, 12, 16 and 20 fill columns 2 to 5, between the two uprights.
            for (int y = 8; y < 22; y += 4) slide.Row(2, 5, y, White);
            slide.Spans(0, 0, Sky3, "3-4 2-5 1-6 0-7 0-7");
            // Each piece of the chute lies one pixel right of and below the last. The flat end is
            // painted afterwards and covers the foot of the slope.
            for (int i = 0; i < 16; i++) slide.Fill(8 + i, 6 + i, 4, 2, i % 2 == 0 ? Sky2 : Sky1);
            slide.Fill(23, 20, 7, 2, Sky2);
        });
        Stand(canvas, "ball", 42, Ground - 1, Ramp.Red);
        Stand(canvas, "blocks", 54, Ground - 1);
        Stand(canvas, "teddy", 53, 20);
        canvas.Shelf(46, 21, 15, Ramp.White);
        // Pennants are 7 wide at a step of 8, so one column stays free between them. The four
        // colours repeat: x = 32 is red again, as 32 / 8 % 4 is 0.
        for (int x = 0; x < canvas.Width; x += 8) canvas.Spans(x, 0, ((Colour[])[Red2, Sky2, Leaf2, Pink2])[x / 8 % 4], "0-6 1-5 2-4 3-3");
    }

    static void CashMachine(Canvas canvas)
    {
        Wall(canvas, Ramp.Teal, Ramp.Steel, 0);
        canvas.Thing(5, 8, 21, 23, machine =>
        {
            machine.Fill(0, 0, 21, 23, Slate1);
            machine.Fill(0, 0, 21, 4, Leaf3);
            machine.Fill(3, 6, 12, 7, Navy);
            machine.Fill(4, 7, 10, 5, Mint1);
            // Six keys, at columns 4, 7 and 10 on rows 15 and 17.
            for (int i = 0; i < 6; i++) machine.Dots(Slate4, (4 + i % 3 * 3, 15 + i / 3 * 2));
            machine.Fill(14, 15, 5, 1, Dusk);
            // The note has the columns of the slot and starts one row lower, so it seems to come
            // out of it.
            machine.Fill(14, 16, 5, 3, Leaf2);
        });
        canvas.Put("good-coin", 18, 2);
    }

    static void Statue(Canvas canvas)
    {
        Wall(canvas, Ramp.Cream, Ramp.Steel, 0);
        canvas.Thing(7, 24, 18, 8, plinth =>
        {
            plinth.Fill(0, 0, 18, 8, Slate1);
            plinth.Row(0, 17, 0, White);
            plinth.Row(0, 17, 7, Slate2);
            plinth.Fill(5, 3, 8, 2, Gold3);
        });
        // The founder, cast in copper that has turned green.
        Canvas founder = Cast(Founder, Pose.Reach, Ramp.Teal);
        // The shadow must come first and take the same position as the figure, which then covers
        // all of it but the rim.
        canvas.Shadow(founder, 8, 0);
        canvas.Put(founder, 8, 0);
    }

    static void EstateAgent(Canvas canvas)
    {
        Wall(canvas, Ramp.Leaf, Ramp.Wood, 0);
        for (int i = 0; i < 6; i++)
        {
            int x = 2 + i % 3 * 10, y = 9 + i / 3 * 8;
            canvas.Fill(x, y, 9, 7, White);
            // A row has three cards, an odd number, so even and odd roofs alternate down the
            // columns as well as along the rows.
            canvas.Spans(x + 2, y + 1, i % 2 == 0 ? Red2 : Sky3, "2-2 1-3 0-4");
            canvas.Fill(x + 3, y + 4, 3, 2, Gold2);
        }
        Keeper(canvas, 23, 25, Server(Skin.Tan, "quiff", Hair.Brown, Ramp.Leaf));
        canvas.Counter(1, 25, 30, 7, Ramp.Wood);
        canvas.Fascia(0, canvas.Width, Ramp.Leaf, 6);
    }

    static void Stage(Canvas canvas)
    {
        canvas.Fill(Sky2);
        // Rays leave 32, 24 in steps of 22.5 degrees. Taking the sine without its sign turns the
        // lower half upwards, where it falls on the upper one: i = 12 gives the same ray as i = 4.
        // A length of 50 carries the steep ones beyond the canvas.
        for (int i = 0; i < 16; i++) canvas.Line(32, 24, 32 + (int)(50 * Math.Cos(i * Math.PI / 8)), 24 - (int)Math.Abs(50 * Math.Sin(i * Math.PI / 8)), Sky1);
        // The floor starts at row 23 and so hides the point where the rays meet.
        canvas.Fill(0, 23, canvas.Width, 9, Red3);
        canvas.Row(0, canvas.Width - 1, 23, Gold2);
        for (int x = 0; x < canvas.Width; x += 6) canvas.Column(x, 24, Ground, Red2);
        canvas.Thing(28, 9, 8, 14, stand =>
        {
            stand.Column(3, 3, 13, Slate3);
            stand.Row(1, 6, 13, Slate3);
            stand.Ellipse(1, 0, 5, 5, Slate4);
        });
        Stand(canvas, "speaker", 7, 22);
        Stand(canvas, "speaker", 56, 22);
        Stand(canvas, "good-star", 16, 16);
        for (int x = 0; x < canvas.Width; x += 8) canvas.Spans(x, 0, x % 16 == 0 ? Gold2 : Red2, "0-7 1-6 2-5 3-4");
    }

    /// <summary>
    /// The white plate covers columns 2 to 7 and rows 2 to 11, and the figure starts at 3, 3. It
    /// may have 4 columns and 8 rows, counting the dot for an empty row, to keep a margin of one
    /// pixel.
    /// </summary>
    static void ToiletDoor(Canvas canvas, int x, Ramp paint, string figure) => canvas.Thing(x, 10, 10, 21, door =>
    {
        door.Fill(0, 0, 10, 21, paint.Base);
        door.Column(0, 0, 20, paint.Light);
        door.Column(9, 0, 20, paint.Shade);
        door.Fill(2, 2, 6, 10, White);
        door.Spans(3, 3, paint.Shade, figure);
        door.Fill(7, 14, 1, 2, Gold2);
    });

    static void Machine(Canvas canvas, int x, Ramp paint) => canvas.Thing(x, 5, 13, 25, machine =>
    {
        machine.Fill(0, 0, 13, 25, paint.Base);
        machine.Row(0, 12, 0, paint.Light);
        machine.Column(0, 0, 24, paint.Light);
        machine.Column(12, 0, 24, paint.Shade);
        machine.Fill(2, 2, 9, 10, White);
        Colour[] cans = [Red2, Leaf3, Gold3, Sky3, Pink2];
        for (int i = 0; i < 6; i++)
        {
            // Taking each second colour of five gives red, gold, pink, leaf, sky and red again, so
            // neighbours differ along and across the two shelves. The cans stand at columns 3, 6
            // and 9, with the boards on rows 6 and 11 right beneath them.
            machine.Fill(3 + 3 * (i % 3), 3 + 5 * (i / 3), 2, 3, cans[i * 2 % cans.Length]);
            machine.Row(2, 10, 6 + 5 * (i / 3), Slate2);
        }
        machine.Fill(9, 14, 2, 3, Slate4);
        machine.Dots(Gold1, (9, 14));
        machine.Fill(2, 19, 8, 3, Night);
        machine.Row(0, 12, 24, paint.Dark);
    });
}
