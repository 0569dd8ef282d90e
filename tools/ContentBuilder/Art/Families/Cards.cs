/*
 * Paints the scenes and the lettered calls of the event cards. Plain scenes go through Paint,
 * while PaintWord takes a Japanese and an English wording and yields a sequence, which is spread
 * into the list. The scenes are painted from back to front, so the order of calls is the order of
 * depth and moving a line can hide things. Arrivals and Gloom share StreetLamp, Arrivals leaves
 * its entrance to Doorway, and Workshop hangs its tools with Hang. The hall and the little bags
 * come from Celebration, which keeps them the same as in its own pictures.
 */
using static Brenquist.ContentBuilder.Art.Colour;

namespace Brenquist.ContentBuilder.Art.Families;

/// <summary>Backdrops and calls of the cards that announce what happened.</summary>
sealed class Cards : Family
{
    const string Set = "event";
    const int Width = 180, Height = 80;

    /// <summary>
    /// The balloon calls pass a value for wider; RankUp and Record do not, and draw their plates at
    /// fixed positions for the very sizes given here. The workshop is 85 rows high instead of 80,
    /// because its floor takes the 9 rows from 76 on.
    /// </summary>
    public override IEnumerable<Picture> Pictures =>
    [
        Paint(Set, 0, "arrivals", Width, Height, Arrivals),
        .. PaintWord(Set, 1, "word-cant-wait", 39, 18, "たのしみ", "Soon!", (canvas, word) => canvas.Balloon(word, Ramp.White, Pink3), wider: 10),
        Paint(Set, 4, "workshop", Width, 85, Workshop),
        Paint(Set, 5, "gloom", Width, Height, Gloom),
        .. PaintWord(Set, 6, "word-hello", 35, 17, "よろしく", "Hello!", (canvas, word) => canvas.Balloon(word, Ramp.White, Navy), wider: 10),
        Paint(Set, 7, "board", Width, Height, canvas => Celebration.Hall(canvas, platform: 56)),
        Paint(Set, 8, "stamp", 120, 40, Stamp),
        .. PaintWord(Set, 9, "rank-up", Width, Height, "デパートランク", "STORE RANK", RankUp),
        .. PaintWord(Set, 10, "word-bravo", 53, 18, "おめでとう!!", "BRAVO!!", (canvas, word) => canvas.Balloon(word, Ramp.Gold, Red3), wider: 10),
        .. PaintWord(Set, 11, "word-record", 68, 18, "ハイスコア更新!!", "NEW RECORD!!", Record),
    ];

    /// <summary>The street before the store, whose door at the left is open.</summary>
    static void Arrivals(Canvas canvas)
    {
        const int facade = 47, pavement = 60;
        canvas.Fill(Sky2);
        canvas.SkyBand(26, Sky1);
        canvas.Cloud(70, 18, 34, 2);
        canvas.Cloud(134, 26, 28, 4);
        canvas.Town(pavement - 4, 11, 12, 30, Ramp.Sky, Sky0);
        canvas.Trees(pavement, 5, Leaf4, Ramp.Leaf);
        // The pavement is filled after town and trees, so it covers whatever of them reaches below
        // row 60.
        canvas.Fill(0, pavement, Width, Height - pavement, Cream1);
        canvas.Row(0, Width - 1, pavement, Slate2);
        canvas.Row(0, Width - 1, pavement + 1, White);
        for (int x = 0; x < Width + 20; x += 20) canvas.Line(x + 9, pavement + 2, x, Height - 1, Cream2);
        canvas.Row(0, Width - 1, 70, Cream2);
        canvas.Row(0, Width - 1, Height - 1, Wood1);
        foreach (int x in (int[])[78, 156]) StreetLamp(canvas, x, pavement + 1);

        canvas.Darken(facade, 20, 2, pavement - 20);
        // The store front covers the left 47 columns of the finished street. The plinth then takes
        // rows 66 to 69, over the lowest bricks, and the doorway comes last because it has to
        // break through both.
        canvas.Bricks(0, 0, facade, 69);
        canvas.Column(facade - 1, 0, 68, Red4);
        canvas.Fill(0, 66, facade, 4, Slate2);
        canvas.Row(0, facade - 1, 66, Slate1);
        canvas.Ledge(0, 0, facade);
        canvas.Put(Grid.Named("good-heart").Paint().Framed(Gold1), 17, 5);
        Doorway(canvas, 7, 23, 33, 49);
    }

    static void StreetLamp(Canvas canvas, int x, int foot)
    {
        // The post ends on the row above foot, and the lamp sits on top of it, so the whole is 40
        // rows high. The lamp is 6 wide and the post 2, hence the shift by 2 to centre it.
        canvas.Thing(x, foot - 34, 2, 34, post => post.Fill(Slate3));
        canvas.Thing(x - 2, foot - 40, 6, 6, lamp =>
        {
            lamp.Fill(Gold1);
            lamp.Row(0, 5, 0, Slate3);
            lamp.Fill(2, 2, 2, 2, White);
        });
    }

    /// <summary>Two glass wings stand open under an awning; a carpet leads out of the light.</summary>
    static void Doorway(Canvas canvas, int x, int y, int width, int height)
    {
        const int wing = 7;
        // With x = 7 and width = 33 the middle is 7 + 16 = 23, the exact centre of columns 7 to
        // 39. An odd width is needed for this, as the hanging lamp and the carpet reach equally
        // far to both sides of the middle.
        int foot = y + height - 1, middle = x + width / 2;
        canvas.Fill(x - 2, y, width + 4, height, Gold3);
        canvas.Column(x - 2, y, foot, Gold1);
        canvas.Column(x + width + 1, y, foot, Gold4);
        canvas.Fill(x, y, width, height, Cream1);
        canvas.Fill(x, foot - 14, width, 15, Cream2);
        canvas.Row(x, x + width - 1, foot - 15, Wood1);
        canvas.Column(middle, y, y + 9, Wood4);
        canvas.Spans(middle - 4, y + 10, Gold2, "3-5 2-6 1-7 0-8");
        canvas.Spans(middle - 4, y + 14, Gold1, "1-7 3-5");
        // The carpet widens by one pixel on each side every five rows, from 9 through 11 to 13,
        // which makes it seem to come towards the viewer. The last row of each five is darker.
        for (int row = 0; row < 15; row++) canvas.Row(middle - 4 - row / 5, middle + 4 + row / 5, foot - 14 + row, row % 5 == 4 ? Red3 : Red2);
        foreach (int left in (int[])[x, x + width - wing])
        {
            canvas.Fill(left, y, wing, height, Sky3);
            canvas.Fill(left + 1, y + 1, wing - 2, height - 3, Sky1);
            // The reflection is a slanted wedge: 5 pixels wide at row 14, one less every three
            // rows, a single pixel at rows 26 to 28. At row 29 the span ends before it starts, so
            // nothing is left to draw.
            for (int row = 14; row < 30; row++) canvas.Row(left + 1, left + Math.Clamp(wing - 2 - (row - 14) / 3, 0, wing - 2), y + row, Sky0);
            // The handle belongs on the side of the opening: near the right edge of the left wing,
            // near the left edge of the right one.
            canvas.Column(left == x ? left + wing - 2 : left + 1, y + 28, y + 34, Gold2);
        }
        var awning = new Canvas(width + 10, 10);
        awning.Awning(0, width + 10, Ramp.Red, Ramp.White, 5);
        canvas.Put(awning, x - 5, y - 4);
        canvas.Darken(x - 4, y + 4, width + 8, 2);
    }

    /// <summary>Room for a shop in the middle of the bench; the bench's front carries a gauge.</summary>
    static void Workshop(Canvas canvas)
    {
        const int bench = 55, floor = 76;
        int right = Width - 1;
        canvas.Fill(Cream1);
        // The light is laid on the wall before the teal panelling, which covers whatever falls
        // below row 43; the lamps themselves follow later at the same two places, in front of
        // their light.
        foreach (int x in (int[])[48, 132]) canvas.LampPool(x, 8, 26, 44);
        canvas.Fill(0, 0, Width, 2, Wood3);
        canvas.Fill(0, 44, Width, floor - 44, Teal2);
        canvas.Row(0, right, 43, Teal3);
        canvas.Row(0, right, 44, Mint1);
        for (int x = 5; x < Width; x += 10) canvas.Column(x, 46, floor - 1, Teal3);
        canvas.Fill(0, floor, Width, 9, Slate2);
        canvas.Row(0, right, floor, Slate3);

        foreach (int x in (int[])[48, 132]) canvas.Pendant(x, 5, Ramp.Pine);
        canvas.Put(Grid.Named("blueprint").Paint(), 78, 5);
        canvas.Dots(Red2, (79, 5), (99, 5));
        Hang(canvas, "tool-saw", 5, 9);
        Hang(canvas, "tool-hammer", 5, 20);
        Hang(canvas, "tool-wrench", 16, 18);
        canvas.Shelf(158, 18, 19, Ramp.Wood);
        canvas.Shelf(158, 33, 19, Ramp.Wood);
        canvas.Put("paint-pot", 159, 12, Ramp.Red);
        canvas.Put("paint-pot", 168, 12, Ramp.Teal);
        canvas.Put("paint-pot", 163, 27, Ramp.Gold);
        canvas.Put("tool-brush", 171, 26, Ramp.Blue);

        // The bench reaches from row 55 to row 78, so it stands a little way into the floor that
        // begins at row 76. Bench (14 to 165) and gauge (34 to 145) are both centred on the card.
        canvas.Counter(14, bench, 152, floor + 3 - bench, Ramp.Wood, panel: 19);
        canvas.Fill(34, bench + 7, 112, 16, Navy);
        canvas.Row(34, 145, bench + 7, Night);
    }

    static void Hang(Canvas canvas, string tool, int x, int y)
    {
        // Callers give the place of the tool itself; going back one pixel both ways makes up for
        // the frame around it.
        Canvas shape = Grid.Named(tool).Paint().Framed();
        canvas.Shadow(shape, x - 1, y - 1);
        canvas.Put(shape, x - 1, y - 1);
    }

    static void Gloom(Canvas canvas)
    {
        canvas.Fill(Slate3);
        canvas.Fill(0, 0, Width, 24, Slate4);
        canvas.Cloud(10, 20, 52, 3);
        canvas.Cloud(86, 14, 60, 6);
        canvas.Cloud(128, 26, 44, 8);
        // Cloud paints in daylight colours, so the greys are put in afterwards. This works on the
        // whole canvas and must stay before the lamps and the rain, whose White and Slate1 would
        // otherwise be changed too. No new colour is itself a key, so the order of the entries
        // does not matter.
        canvas.Replace(new Dictionary<Colour, Colour> { [White] = Slate2, [Slate1] = Slate2, [Sky0] = Slate2, [Sky1] = Slate3, [Cream1] = Slate2 });
        canvas.Town(62, 5, 10, 26, Ramp.Iron, Slate4);
        canvas.Fill(0, 62, Width, 18, Night);
        canvas.Row(0, Width - 1, 62, Slate4);
        foreach (int x in (int[])[14, 72, 130])
        {
            canvas.Ellipse(x, 70, 34, 7, Navy);
            canvas.Row(x + 8, x + 20, 72, Slate3);
        }
        foreach (int x in (int[])[4, 174]) StreetLamp(canvas, x, 64);
        for (int i = 0; i < 60; i++)
        {
            // This scatters the rain without a random generator, so each build gives the same
            // picture. As 53 shares no factor with 180, nor 29 with 60, no column and no row is
            // used twice as a start: the first drops begin at (0, 0), (53, 29), (106, 58) and
            // (159, 27).
            int x = i * 53 % Width, y = i * 29 % 60;
            canvas.Line(x, y, x - 2, y + 5, Slate1);
        }
    }

    /// <summary>A bag watches how the certificate gets its seal.</summary>
    static void Stamp(Canvas canvas)
    {
        const int cell = 60;
        for (int frame = 0; frame < 2; frame++)
        {
            bool done = frame == 1;
            int x = frame * cell;
            // Two frames of 60 lie side by side: the bag waits under the raised stamp, then jumps
            // beside the sealed paper. Row 11 puts a standing bag's feet (row 22 of its cell) on
            // row 33, where the table legs end as well.
            canvas.Put(Celebration.Bag(done ? 2 : 1), x, 11);
            foreach (int leg in (int[])[22, 40]) canvas.Thing(x + leg, 26, 2, 8, wood => wood.Fill(Wood2));
            canvas.Thing(x + 19, 8, 26, 20, paper =>
            {
                paper.Fill(Gold2);
                paper.Fill(1, 1, 24, 18, Cream1);
                paper.Row(7, 18, 3, Red3);
                foreach (int line in (int[])[6, 8, 10]) paper.Row(4, 21, line, Wood1);
                paper.Row(4, 10, 14, Wood1);
            });
            if (done)
            {
                canvas.Ellipse(x + 31, 15, 13, 13, Red3);
                canvas.Ellipse(x + 32, 16, 11, 11, Red2);
                canvas.Spans(x + 34, 18, Gold1, "3 3 0-6 1-5 1-5 1-2,4-5");
            }
            else
            {
                canvas.Thing(x + 32, 1, 10, 13, stamp =>
                {
                    stamp.Ellipse(2, 0, 6, 6, Wood1);
                    stamp.Fill(4, 5, 2, 5, Wood2);
                    stamp.Fill(0, 9, 10, 4, Red3);
                    stamp.Row(0, 9, 9, Red1);
                });
            }
        }
    }

    /// <summary>Below the words is room for five stars; people and the certificate stand on the floor.</summary>
    static void RankUp(Canvas canvas, string words)
    {
        Celebration.Hall(canvas);
        canvas.Ellipse(34, 64, 112, 14, Red3);
        canvas.Ellipse(36, 64, 108, 12, Red2);
        // Three plates, each inside the last, make a rim of one pixel and a gold border of two
        // around the dark field. The words take rows 5 to 14, and the rows of the field below them
        // stay free for the stars.
        canvas.Plate(50, 1, 80, 32, Gold4, 2);
        canvas.Plate(51, 2, 78, 30, Gold2, 2);
        canvas.Plate(53, 4, 74, 26, Navy);
        canvas.Row(54, 125, 4, Sky3);
        canvas.Write(words, 62, 5, 56, 10, Gold1);
    }

    static void Record(Canvas canvas, string words)
    {
        canvas.Plate(0, 0, 68, 18, Red4, 2);
        canvas.Plate(1, 1, 66, 16, Red2, 2);
        canvas.Row(3, 64, 2, Gold2);
        canvas.Row(3, 64, 15, Gold2);
        canvas.Write(words, 1, 2, 66, 14, Gold1);
    }
}
