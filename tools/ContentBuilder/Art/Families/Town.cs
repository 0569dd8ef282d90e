/*
 * Paints the pictures of a small town stroke by stroke: the street, plots, homes, offices, parks
 * and two rival stores. Pictures gives each one a size and a drawing method; Family.Paint hands
 * that method a fresh canvas of this size, and only when the picture is asked for. The drawing
 * methods keep no state, so the result depends on canvas and arguments alone. Later strokes cover
 * earlier ones, which makes their order part of the drawing. Houses are built from helpers such as
 * Walls, Gable and Door down to the lowest row, Height - 1, and Outline goes over the finished
 * shape.
 */
using static Brenquist.ContentBuilder.Art.Colour;

namespace Brenquist.ContentBuilder.Art.Families;

/// <summary>The town around the store: a street that repeats, and what stands on its plots. All stand on their lowest row.</summary>
sealed partial class Town : Family
{
    const string Set = "area";

    /// <summary>In which colours the two stores of the town are built.</summary>
    readonly record struct Livery(Ramp Wall, Ramp Roof, Ramp Awning, Ramp Flag);

    /// <summary>
    /// Both stores go through the same Store method and differ in these ramps alone, so a change to
    /// the building shows in both.
    /// </summary>
    static readonly Livery Own = new(Ramp.Red, Ramp.Teal, Ramp.Gold, Ramp.Red), Rival = new(Ramp.Lavender, Ramp.Orange, Ramp.Pink, Ramp.Navy);

    public override IEnumerable<Picture> Pictures =>
    [
        Paint(Set, 0, "street", 80, 80, Street),
        Paint(Set, 1, "plot", 48, 28, Plot),
        Paint(Set, 2, "site", 48, 40, Site),
        .. PaintWord(Set, 4, "for-sale", 26, 28, "売地", "SOON", ForSale),
        Paint(Set, 5, "home-05", 44, 28, canvas => Cottage(canvas, 4, 36, Ramp.Cream, Ramp.Red)),
        Paint(Set, 6, "home-06", 48, 28, Rows),
        Paint(Set, 7, "home-07", 44, 46, Apartments),
        Paint(Set, 8, "home-08", 48, 38, LeafyHouses),
        Paint(Set, 9, "home-09", 46, 48, BrickHouse),
        Paint(Set, 10, "home-10", 40, 57, ClockTower),
        Paint(Set, 16, "office-16", 48, 38, Glasshouse),
        Paint(Set, 17, "office-17", 48, 22, Glasshouse),
        Paint(Set, 18, "office-18", 48, 45, Glasshouse),
        Paint(Set, 19, "office-19", 42, 50, Architects),
        Paint(Set, 20, "store-20", 40, 31, canvas => Store(canvas, Own, 1)),
        Paint(Set, 21, "store-21", 46, 40, canvas => Store(canvas, Own, 2)),
        Paint(Set, 22, "store-22", 52, 53, canvas => Store(canvas, Own, 3)),
        Paint(Set, 23, "rival-23", 40, 31, canvas => Store(canvas, Rival, 1)),
        Paint(Set, 24, "rival-24", 46, 40, canvas => Store(canvas, Rival, 2)),
        Paint(Set, 25, "rival-25", 52, 53, canvas => Store(canvas, Rival, 3)),
        Paint(Set, 26, "office-26", 46, 44, Printers),
        Paint(Set, 27, "office-27", 38, 57, Tower),
        Paint(Set, 31, "park-31", 48, 31, Pond),
        Paint(Set, 32, "park-32", 48, 33, Fountain),
        Paint(Set, 33, "park-33", 48, 30, Boats),
        Paint(Set, 34, "park-34", 48, 36, Bandstand),
        Paint(Set, 35, "park-35", 46, 32, Roses),
        Paint(Set, 36, "park-36", 48, 57, Wheel),
    ];

    static void Street(Canvas canvas)
    {
        canvas.Fill(Sky1);
        canvas.Fill(0, 0, 80, 20, Sky2);
        // Rows 20 and 21 keep Sky1, so this single row softens the step between the two skies.
        canvas.Row(0, 79, 22, Sky2);
        for (int x = -4; x < 80; x += 14) canvas.Ellipse(x, 40 + x % 4, 18, 22, UiTab);
        // Steps of 20 divide the width of 80: the bush that is cut off at the right, from 70 on,
        // goes on as the one at -10. Another step would leave a seam where the street repeats.
        for (int x = -10; x < 80; x += 20) canvas.Ellipse(x, 46, 24, 16, Leaf2);
        for (int x = 0; x < 80; x += 20) canvas.Ellipse(x, 50, 20, 12, Leaf3);
        canvas.Fill(0, 57, 80, 11, Cream1);
        canvas.Row(0, 79, 57, White);
        for (int x = 0; x < 80; x += 16) canvas.Line(x + 6, 58, x, 67, Cream2);
        // Comes after the slanted joints and covers their lower ends.
        canvas.Row(0, 79, 67, Slate2);
        canvas.Fill(0, 68, 80, 12, Leaf3);
        canvas.Row(0, 79, 68, Slate1);
        canvas.Row(0, 79, 69, Leaf2);
        Colour[] blossoms = [Red2, Gold2, Pink2, White];
        // Sixteen flowers fit, a multiple of the four colours and the two heights, so the pattern
        // carries on over the seam: after the white one at 76 on row 72 comes the red one at 1 on
        // row 73.
        for (int x = 1; x < 80; x += 5)
        {
            int y = 72 + x % 2;
            canvas.Spans(x, y, blossoms[x / 5 % blossoms.Length], "0,2 0-2 1");
            canvas.Column(x + 1, y + 3, 77, Leaf2);
            canvas[x + 2, y + 4] = Leaf2;
        }
        canvas.Fill(0, 78, 80, 2, Leaf4);
    }

    static void Plot(Canvas canvas)
    {
        canvas.Ellipse(0, 18, 48, 18, Leaf2);
        canvas.Fill(0, 26, 48, 2, Leaf3);
        // Seven rows from 21 end on the bottom row 27, and the path widens from five pixels to ten
        // on the way.
        canvas.Spans(20, 21, Cream2, "2-6 1-7 1-7 0-8 0-8 0-9 0-9");
        for (int x = 4; x < 46; x += 9) canvas.Thing(x, 13, 2, 10, post => post.Fill(0, 0, 2, 10, Wood1));
        // The rails follow the posts and so run unbroken across all five.
        canvas.Fill(3, 16, 40, 2, Wood1);
        canvas.Row(3, 42, 17, Wood3);
    }

    /// <summary>Two floors stand, a crane brings the next beam.</summary>
    static void Site(Canvas canvas)
    {
        for (int floor = 0; floor < 2; floor++)
        {
            int y = 17 + 10 * floor;
            // Posts are as high as the floors are apart: the upper ones end on row 26, where the
            // next beam starts on 27.
            for (int x = 14; x < 46; x += 10) canvas.Fill(x, y, 2, 10, Slate2);
            canvas.Fill(12, y, 34, 3, Slate1);
            canvas.Row(12, 45, y + 2, Slate3);
        }
        canvas.Fill(16, 30, 8, 6, Red2);
        canvas.Row(16, 23, 32, Red3);
        for (int y = 3; y < 37; y += 4)
        {
            canvas.Column(4, y, y + 3, Gold3);
            canvas.Column(8, y, y + 3, Gold3);
            canvas.Line(5, y, 7, y + 3, Gold2);
        }
        canvas.Fill(1, 3, 42, 2, Gold2);
        canvas.Row(1, 42, 4, Gold3);
        canvas.Fill(1, 4, 3, 4, Slate3);
        canvas.Fill(4, 1, 5, 5, Red2);
        canvas.Fill(27, 12, 12, 2, Gold3);
        // What is painted after this call gets no outline: the ropes stay one pixel thin, and the
        // fence runs from edge to edge over the feet of posts and mast.
        Outline(canvas);
        canvas.Column(33, 5, 8, Slate4);
        canvas.Line(32, 9, 29, 11, Slate4);
        canvas.Line(34, 9, 37, 11, Slate4);
        for (int x = 0; x < 48; x++) canvas.Column(x, 35, 39, x / 4 % 2 == 0 ? Gold2 : White);
        canvas.Row(0, 47, 35, Gold1);
        canvas.Row(0, 47, 39, Gold4);
    }

    /// <summary>
    /// PaintWord calls this once for each wording, so a word has to fit the box of 24 by 9 between
    /// the two red lines.
    /// </summary>
    static void ForSale(Canvas canvas, string word)
    {
        canvas.Thing(1, 1, 24, 11, board =>
        {
            board.Fill(White);
            board.Fill(0, 0, 24, 1, Red2);
            board.Fill(0, 10, 24, 1, Red2);
            board.Write(word, 0, 1, 24, 9, Red3);
        });
        foreach (int x in (int[])[5, 18]) canvas.Thing(x, 13, 3, 15, post => post.Fill(0, 0, 2, 15, Wood2), shadow: false);
    }

    /// <summary>A wall with a lit and a shaded edge, and windows in rows.</summary>
    static void Walls(Canvas canvas, int x, int y, int width, int height, Ramp wall, int storey = 9, int bay = 8)
    {
        canvas.Fill(x, y, width, height, wall.Base);
        canvas.Column(x, y, y + height - 1, wall.Light);
        canvas.Column(x + width - 1, y, y + height - 1, wall.Shade);
        // Whole bays are counted inside the two edges and the rest is shared between the sides.
        // The cottage, 36 wide with bays of 11, gets 34 / 11 = 3 bays and left = 4 + 1 + 1 = 6, so
        // windows eight wide stand at 6, 17 and 28. A wall narrower than bay + 2 gets none.
        int bays = (width - 2) / bay, left = x + (width - bays * bay) / 2 + 1;
        // The sill lies on row + 5 and must still be on the wall. In the cottage, whose wall ends
        // before row 28, windows at 17 fit and those at 26 do not.
        for (int row = y + 3; row + 5 < y + height; row += storey)
        {
            for (int i = 0; i < bays; i++)
            {
                // One window in three is lit, because i * 5 runs through the remainders of 3. With
                // a storey of 9 every row begins at the same remainder, so lit windows stand above
                // each other.
                canvas.Fill(left + i * bay, row, bay - 3, 5, (row + i * 5) % 3 == 0 ? Gold1 : Sky1);
                canvas.Row(left + i * bay, left + i * bay + bay - 4, row, Navy);
                canvas.Row(left + i * bay, left + i * bay + bay - 4, row + 5, wall.Shade);
            }
        }
    }

    /// <summary>
    /// The row foot belongs to the door: frame and leaf both reach down to it, so no frame shows at
    /// the bottom.
    /// </summary>
    static void Door(Canvas canvas, int x, int foot, Ramp paint)
    {
        canvas.Fill(x, foot - 7, 6, 8, paint.Shade);
        canvas.Fill(x + 1, foot - 6, 4, 7, paint.Base);
        canvas.Dots(Gold1, (x + 4, foot - 3));
    }

    /// <summary>
    /// Each row is drawn in by a share of the width that falls to 0 at the eaves. The divisor 2 *
    /// height + 2 keeps it below half, so the two ends cannot cross. With width 15 and height 9 the
    /// top row has an inset of 8 * 15 / 20 = 6 and is three pixels wide, the lowest is 15 wide.
    /// </summary>
    static void Gable(Canvas canvas, int x, int y, int width, int height, Ramp roof)
    {
        for (int row = 0; row < height; row++)
        {
            int inset = (height - 1 - row) * width / (2 * height + 2);
            canvas.Row(x + inset, x + width - 1 - inset, y + row, row % 3 == 2 ? roof.Shade : roof.Base);
            canvas[x + inset, y + row] = roof.Light;
        }
        canvas.Row(x, x + width - 1, y + height - 1, roof.Dark);
    }

    /// <summary>
    /// Puts the outlined copy over the canvas in the same place. It takes in only what is there at
    /// the time, so call it after the last stroke that should have an outline.
    /// </summary>
    static void Outline(Canvas canvas) => canvas.Put(canvas.Outlined(), 0, 0);

    static void Cottage(Canvas canvas, int x, int width, Ramp wall, Ramp roof)
    {
        int foot = canvas.Height - 1;
        Walls(canvas, x, foot - 13, width, 14, wall, 9, 11);
        // Comes before the roof, which hides the lower part of the chimney.
        canvas.Fill(x + width - 9, 2, 4, 8, Red3);
        // Starting on row 3 with foot - 16 rows, the roof ends just above the wall at foot - 13:
        // rows 3 to 13 over 14 to 27.
        Gable(canvas, x - 2, 3, width + 4, foot - 16, roof);
        Door(canvas, x + width / 2 - 3, foot, Ramp.Wood);
        Outline(canvas);
    }

    static void Rows(Canvas canvas)
    {
        Ramp[] walls = [Ramp.Cream, Ramp.Sky, Ramp.Rose], roofs = [Ramp.Blue, Ramp.Red, Ramp.Leaf];
        for (int i = 0; i < 3; i++)
        {
            // The houses stand wall to wall at 1, 16 and 31; the light left column is what parts
            // one from the next.
            int x = 1 + 15 * i;
            canvas.Fill(x, 12, 15, 16, walls[i].Base);
            canvas.Column(x, 12, 27, walls[i].Light);
            canvas.Fill(x + 2, 15, 4, 4, Sky1);
            canvas.Fill(x + 9, 15, 4, 4, Gold1);
            Door(canvas, x + 5, 27, Ramp.Wood);
            Gable(canvas, x, 3, 15, 9, roofs[i]);
        }
        Outline(canvas);
    }

    /// <summary>An office of glass with as many floors as the picture is high.</summary>
    static void Glasshouse(Canvas canvas)
    {
        const int left = 3, width = 42, storey = 7, lobby = 10;
        // Ten rows go to the lobby, five are kept for the roof, and whole floors of seven fill the
        // rest; what is left over stays empty above. 38 rows give 23 / 7 = 3 floors and top = 7,
        // 22 rows give one floor and top = 5. The box on the roof starts at top - 4, so row 0
        // stays free.
        int foot = canvas.Height - 1, floors = (canvas.Height - lobby - 5) / storey, top = foot + 1 - lobby - floors * storey;
        for (int floor = 0; floor < floors; floor++)
        {
            int y = top + floor * storey;
            canvas.Fill(left, y, width, storey, Sky2);
            for (int bay = 0; bay < width; bay += 6)
            {
                // Exactly one of the seven panes on a floor is lit, as 3 and 7 share no divisor.
                // On floor 1 it is pane 6: 5 + 6 * 3 = 23, which leaves 2.
                if ((floor * 5 + bay / 6 * 3) % 7 == 2) canvas.Fill(left + bay, y + 2, 6, 4, Gold1);
                canvas.Column(left + bay, y + 2, y + 5, Sky3);
            }
            // The glint moves one pixel left with each row, and y / 2 carries it further left on
            // lower floors. It goes over lit panes and bars alike.
            for (int row = 2; row < 6; row++) canvas.Row(left + 27 - row - y / 2, left + 31 - row - y / 2, y + row, Sky0);
            canvas.Row(left, left + width - 1, y, White);
            canvas.Row(left, left + width - 1, y + 1, Slate1);
            canvas.Row(left, left + width - 1, y + storey - 1, Sky3);
        }
        canvas.Column(left + width - 1, top, foot - lobby, Navy);
        canvas.Fill(left, foot - lobby + 1, width, lobby, Slate1);
        canvas.Fill(left + 2, foot - 6, width - 4, 6, Sky3);
        for (int x = left + 6; x < left + width - 4; x += 6) canvas.Column(x, foot - 6, foot - 1, Slate1);
        // Seven rows instead of the six of the glass beside it take the entrance down to the
        // ground. Columns 18 to 29 are the middle of a building from 3 to 44 and do not follow
        // left or width.
        canvas.Fill(18, foot - 6, 12, 7, Gold1);
        canvas.Column(24, foot - 6, foot, Slate3);
        canvas.Fill(15, foot - 8, 18, 2, Sky3);
        canvas.Row(15, 32, foot - 8, Sky1);
        canvas.Fill(left - 1, top - 2, width + 2, 2, Slate1);
        canvas.Row(left - 1, left + width, top - 2, White);
        canvas.Fill(34, top - 4, 7, 2, Slate2);
        Outline(canvas);
    }

    /// <summary>Balconies with flowers under awnings.</summary>
    static void Apartments(Canvas canvas)
    {
        const int storey = 10, left = 3, width = 38;
        int foot = canvas.Height - 1, right = left + width - 1;
        canvas.Fill(left, 5, width, foot - 4, Pink1);
        canvas.Column(left, 5, foot, White);
        canvas.Column(right, 5, foot, Pink2);
        Ramp[] awnings = [Ramp.Red, Ramp.Teal, Ramp.Gold];
        // The three floors take the fixed rows 6 to 35; unlike the glass office they do not follow
        // the height of the canvas.
        for (int floor = 0; floor < 3; floor++)
        {
            int y = 6 + floor * storey;
            for (int side = 0; side < 2; side++)
            {
                int x = left + 3 + 18 * side;
                // Floor plus side lights the windows in a chequered pattern. The balcony, painted
                // later from y + 7, hides the lowest row of the glass.
                canvas.Fill(x + 1, y + 2, 12, 6, (floor + side) % 2 == 0 ? Sky1 : Gold1);
                canvas.Fill(x + 6, y + 2, 2, 6, White);
                canvas.Row(x, x + 13, y + 1, awnings[floor].Base);
                for (int stripe = x; stripe < x + 14; stripe += 2) canvas[stripe, y + 2] = awnings[floor].Shade;
                canvas.Fill(x, y + 7, 14, 3, White);
                canvas.Row(x, x + 13, y + 9, Pink3);
                canvas.Row(x + 1, x + 12, y + 6, Leaf3);
                for (int flower = x + 2 + floor % 2; flower < x + 13; flower += 3) canvas[flower, y + 6] = Red2;
            }
        }
        canvas.Fill(left, 36, width, 1, Pink3);
        canvas.Fill(left + 4, 39, 8, 5, Sky1);
        canvas.Fill(right - 11, 39, 8, 5, Sky1);
        Door(canvas, 19, foot, Ramp.Teal);
        canvas.Fill(left - 1, 3, width + 2, 3, Pink2);
        canvas.Row(left - 1, right + 1, 3, Pink1);
        canvas.Fill(right - 9, 1, 6, 2, Slate2);
        Outline(canvas);
    }

    static void LeafyHouses(Canvas canvas)
    {
        Walls(canvas, 12, 20, 24, 18, Ramp.Cream, 9, 11);
        Gable(canvas, 10, 6, 28, 14, Ramp.Orange);
        Door(canvas, 21, 37, Ramp.Leaf);
        // The trees come after the house, so their crowns stand in front of the ends of the roof.
        foreach (int x in (int[])[0, 35])
        {
            canvas.Fill(x + 5, 28, 3, 10, Wood3);
            canvas.Ellipse(x, 14, 13, 17, Leaf3);
            canvas.Ellipse(x + 1, 15, 9, 11, Leaf2);
        }
        Outline(canvas);
    }

    static void BrickHouse(Canvas canvas)
    {
        canvas.Bricks(3, 14, 40, 34);
        for (int y = 18; y < 40; y += 11)
            for (int x = 7; x < 40; x += 10)
            {
                canvas.Fill(x, y, 6, 7, Cream1);
                canvas.Fill(x + 1, y + 1, 4, 5, Sky1);
            }
        Door(canvas, 20, 47, Ramp.Leaf);
        Gable(canvas, 1, 5, 44, 10, Ramp.Iron);
        // Painted after the roof, unlike the cottage's chimney, so it shows down to its lowest
        // row.
        canvas.Fill(32, 1, 5, 8, Red3);
        canvas.Row(31, 37, 1, Slate2);
        Outline(canvas);
    }

    static void ClockTower(Canvas canvas)
    {
        Walls(canvas, 2, 32, 36, 25, Ramp.Cream);
        Gable(canvas, 1, 27, 38, 6, Ramp.Blue);
        // The shaft covers the middle of the lower roof but stops on row 31, so the dark eaves on
        // row 32 run through beneath it.
        canvas.Fill(13, 10, 14, 22, Cream2);
        canvas.Column(13, 10, 31, White);
        canvas.Column(26, 10, 31, Wood1);
        canvas.Ellipse(15, 13, 10, 10, White);
        canvas.Column(20, 15, 18, Ink);
        canvas.Row(20, 22, 18, Ink);
        Gable(canvas, 11, 2, 18, 9, Ramp.Blue);
        Door(canvas, 17, 56, Ramp.Blue);
        Outline(canvas);
    }

    /// <summary>Their own house shows what they can do: nothing is straight.</summary>
    static void Architects(Canvas canvas)
    {
        for (int storey = 0; storey < 5; storey++)
        {
            // Storeys are counted from the ground: storey 0 takes rows 41 to 49, and every odd one
            // is pushed four pixels to the right.
            int x = 5 + (storey % 2 == 0 ? 0 : 4), y = 41 - 9 * storey;
            canvas.Fill(x, y, 28, 9, storey % 2 == 0 ? White : Teal2);
            canvas.Fill(x + 2, y + 2, 24, 4, Sky2);
            for (int bar = x + 2; bar < x + 26; bar += 6) canvas.Column(bar, y + 2, y + 5, White);
            canvas.Row(x, x + 27, y + 8, Slate2);
        }
        Door(canvas, 16, 49, Ramp.Red);
        Outline(canvas);
    }

    static void Printers(Canvas canvas)
    {
        Walls(canvas, 2, 14, 42, 30, Ramp.Oak);
        // Each tooth of the roof is 14 wide at its foot, like the step, so three of them cover the
        // 42 pixels of the wall without a gap.
        for (int x = 2; x < 40; x += 14) canvas.Spans(x, 7, Slate3, "0-2 0-4 0-6 0-8 0-10 0-12 0-13");
        canvas.Fill(14, 18, 18, 13, White);
        for (int y = 20; y < 30; y += 2) canvas.Row(16, y % 4 == 0 ? 29 : 27, y, Slate4);
        Door(canvas, 20, 43, Ramp.Navy);
        Outline(canvas);
    }

    static void Tower(Canvas canvas)
    {
        canvas.Fill(6, 8, 26, 49, Sky3);
        // A step of 5 in x raises the remainder by one, so of five windows at most one is lit on a
        // floor. On row 10 it is x = 13, since 39 + 10 = 49; on row 26 there is none.
        for (int y = 10; y < 48; y += 4)
            for (int x = 8; x < 30; x += 5) canvas.Fill(x, y, 4, 3, (x * 3 + y) % 7 == 0 ? Gold1 : Sky1);
        canvas.Column(6, 8, 56, Sky1);
        // Has to follow the windows: the last in each row, from 28 to 31, reaches into this
        // column.
        canvas.Column(31, 8, 56, Navy);
        canvas.Fill(10, 4, 18, 4, Leaf3);
        canvas.Dots(Leaf2, (12, 4), (16, 5), (21, 4), (25, 5));
        canvas.Column(19, 0, 4, Red2);
        canvas.Fill(4, 49, 30, 8, Slate1);
        Door(canvas, 16, 56, Ramp.Navy);
        Outline(canvas);
    }

    /// <summary>Grows by a step with every second level: more floors, each a little narrower.</summary>
    static void Store(Canvas canvas, Livery livery, int size)
    {
        int width = canvas.Width, foot = canvas.Height - 1, middle = width / 2;
        // Runs from the top down because each storey's ledge, from y - 2 on, covers the last two
        // rows of the storey above. There are size + 1 storeys, counting the ground floor.
        for (int floor = size; floor >= 0; floor--)
        {
            int inset = 2 + floor * 4, x = inset, y = foot - 9 - 10 * floor, right = width - 1 - inset;
            canvas.Fill(x, y, right - x + 1, 10, livery.Wall.Base);
            canvas.Column(x, y, y + 9, livery.Wall.Light);
            canvas.Column(right, y, y + 9, livery.Wall.Shade);
            canvas.Row(x, right, y + 9, livery.Wall.Shade);
            if (floor == 0) ShowWindows(canvas, x + 2, right - 2, y, livery.Awning);
            else
            {
                // Windows are five wide with gaps of two, so count of them take 7 * count - 2
                // pixels around the middle. For size 1 the upper floor runs from 6 to 33: 25 / 7 =
                // 3 windows, at 11, 18 and 25, the last one dark.
                int count = (right - x - 2) / 7, left = middle - (7 * count - 2) / 2;
                for (int i = 0; i < count; i++) Window(canvas, left + 7 * i, y + 3, lit: (i + floor) % 3 != 0);
            }
            canvas.Fill(x - 1, y - 2, right - x + 3, 3, livery.Roof.Base);
            canvas.Row(x - 1, right + 1, y - 2, livery.Roof.Light);
            canvas.Row(x - 1, right + 1, y, livery.Roof.Shade);
            canvas.Row(x, right, y + 1, livery.Wall.Dark);
        }
        canvas.Fill(middle - 5, foot - 6, 10, 7, livery.Roof.Dark);
        canvas.Fill(middle - 4, foot - 5, 8, 6, Sky0);
        canvas.Column(middle, foot - 5, foot, livery.Roof.Dark);

        // top is the ledge of the highest storey, where the pole ends. The flag flies seven rows
        // above it but not on row 0; size 2 just reaches that limit with 8 - 7 = 1.
        int top = foot - 11 - 10 * size, flag = Math.Max(1, top - 7);
        canvas.Column(middle, flag, top, Slate3);
        canvas.Spans(middle + 1, flag, livery.Flag.Base, "0-6 0-5 0-5 0-6");
        canvas.Row(middle + 1, middle + 6, flag, livery.Flag.Light);
        Outline(canvas);
    }

    static void Window(Canvas canvas, int x, int y, bool lit)
    {
        canvas.Fill(x, y, 5, 5, lit ? Gold1 : Sky1);
        canvas.Row(x, x + 4, y, lit ? Gold2 : Sky2);
        canvas.Row(x, x + 4, y + 4, White);
    }

    /// <summary>The street front: lit glass under a striped awning.</summary>
    static void ShowWindows(Canvas canvas, int left, int right, int y, Ramp cloth)
    {
        // The glass goes first, as the shaded hem of the awning then covers its top row. Both left
        // and right belong to the window.
        canvas.Fill(left, y + 4, right - left + 1, 5, Gold1);
        for (int x = left; x <= right; x++)
        {
            // Dividing by 2 before the remainder makes stripes two columns wide: 0 and 1 cloth, 2
            // and 3 white.
            Ramp stripe = (x - left) / 2 % 2 == 0 ? cloth : Ramp.White;
            canvas.Column(x, y + 2, y + 3, stripe.Base);
            canvas[x, y + 4] = stripe.Shade;
            if ((x - left) % 5 == 3) canvas.Column(x, y + 6, y + 8, cloth.Shade);
        }
    }

    static void Tree(Canvas canvas, int x, int foot, int size)
    {
        // The trunk goes up to foot - size / 2, and the crown painted after it hides the top. With
        // size 12 and foot 40 the trunk takes rows 34 to 40 and the crown 24 to 35, so five rows
        // of trunk show.
        canvas.Fill(x + size / 2 - 1, foot - size / 2, 2, size / 2 + 1, Wood3);
        canvas.Ellipse(x, foot - size - size / 3, size, size, Leaf3);
        canvas.Ellipse(x + 1, foot - size - size / 3 + 1, size * 2 / 3, size * 2 / 3, Leaf2);
    }
}
