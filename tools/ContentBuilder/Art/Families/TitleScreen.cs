/*
 * Lists the pictures of the title set and paints most of them from plain shapes. Pictures ties a
 * number, a name and a size to a method that draws on the canvas it is handed; the storefront and
 * the logo have painters in classes of their own. Later shapes cover earlier ones, so the order of
 * calls within a method is part of the drawing. Thing gives its callback a canvas with its own
 * origin, so coordinates inside count from that object's corner. Row and Column take the first and
 * last pixel, both included, while Fill and Plate take a corner and a size.
 */
using static Brenquist.ContentBuilder.Art.Colour;

namespace Brenquist.ContentBuilder.Art.Families;

/// <summary>The store seen from the street, with everything that moves before it.</summary>
sealed class TitleScreen : Family
{
    const string Set = "title";

    /// <summary>The program fills what lies above the scene in this colour.</summary>
    const int HighSky = 0x1E9FEC;

    /// <summary>
    /// Numbers are given by hand and do not follow the place in the list: the curtain is 6 and the
    /// subway 8. A size must hold all that its method draws, such as 158 rows for the buttons,
    /// where the board starts at 72 and takes 86. PaintWord yields a sequence, so it is spread into
    /// the list.
    /// </summary>
    public override IEnumerable<Picture> Pictures =>
    [
        WithColours(Paint(Set, 0, "storefront", Storefront.Width, Storefront.Height, Storefront.Paint), (UiList, HighSky)),
        Paint(Set, 1, "menu-icons", 64, 16, MenuIcons),
        .. PaintWord(Set, 2, "logo", 480, 240, "ブレンキスト", "BRENQUIST", Logo.Paint, "BRENQUIST"),
        Paint(Set, 3, "buttons", 128, 158, Buttons),
        Paint(Set, 4, "lamp", 81, 82, Lamp),
        Paint(Set, 5, "save-icons", 32, 48, SaveIcons),
        Paint(Set, 6, "curtain", 40, 600, Curtain),
        Paint(Set, 8, "subway", 96, 56, Subway),
        Paint(Set, 9, "bus", 72, 43, Bus),
    ];

    /// <summary>
    /// The sheet has four cells of 16 pixels. This draws in the third and fourth, at 33 and 49, one
    /// pixel in from the cell's edge, so 14 by 14 leaves a margin all round.
    /// </summary>
    static void MenuIcons(Canvas canvas)
    {
        canvas.Thing(33, 1, 14, 14, start =>
        {
            start.Plate(1, 5, 12, 9, Red2);
            start.Column(2, 6, 12, Red1);
            start.Column(11, 6, 13, Red3);
            start.Row(2, 11, 13, Red3);
            start.Spans(4, 1, Gold3, "1-4 0,5 0,5 0,5");
            // A heart. Spaces part the rows going down, commas part the runs within a row, and
            // both ends of a run are filled: from (4, 7), the first row colours 4 to 5 and 8 to 9.
            start.Spans(4, 7, White, "0-1,4-5 0-5 1-4 2-3");
        }, shadow: false);
        canvas.Thing(49, 1, 14, 14, cup =>
        {
            // Single pixels at 0 and 13 beside the run 3-10 leave holes two pixels wide, which
            // make the handles.
            cup.Spans(0, 0, Gold2, "3-10 0-13 0,3-10,13 0,3-10,13 1-12 4-9 5-8 6-7 6-7 5-8");
            cup.Spans(0, 0, Gold1, "3-5 4-5 4 4 4 5");
            cup.Spans(0, 0, Gold3, "10 9-10 9-10 9-10 8-9 8-9 7-8 7 7");
            cup.Spans(3, 10, Wood2, "1-6 0-7 0-7");
            cup.Row(3, 10, 11, Wood1);
        }, shadow: false);
    }

    /// <summary>The chosen plate, below it the plain one, and the board on which they hang. Icon and words lie on them in light colours.</summary>
    static void Buttons(Canvas canvas)
    {
        // A plate takes rows 3 to 33 below its y, so a step of 36 keeps the two apart and clear of
        // the board at 72.
        Button(canvas, 0, new Ramp(Gold1, Red2, Red3, Red4), Gold2);
        Button(canvas, 36, new Ramp(Sky2, Navy, Night, Ink), Sky3);
        Board(canvas, 72, 128, 84);
    }

    /// <summary>As the game's name has one: with a golden rim and lamps.</summary>
    static void Board(Canvas canvas, int y, int width, int height)
    {
        // Reaches two rows below the given height, so a picture needs room for height + 2.
        canvas.Plate(0, y, width, height + 2, Ink, 4);
        canvas.Plate(1, y + 1, width - 2, height - 2, Gold3, 3);
        // One pixel narrower and lower than the plate beneath, so Gold3 stays visible along the
        // right and bottom edges.
        canvas.Plate(1, y + 1, width - 3, height - 3, Gold2, 3);
        canvas.Plate(5, y + 5, width - 10, height - 10, Gold4, 2);
        canvas.Plate(6, y + 6, width - 12, height - 12, Night);
        // Lamps sit seven apart on the rim: with a width of 128, x runs from 7 to 119, and for the
        // board at 72 the rows are 75 and 152.
        for (int x = 7; x < width - 5; x += 7)
        {
            foreach (int row in (int[])[y + 3, y + height - 4]) canvas.Dots(White, (x, row));
        }
        // Starts and stops short of the corners, so the side lamps do not crowd those above and
        // below: rows 82 to 145 here, ten to a side.
        for (int row = y + 10; row < y + height - 8; row += 7) canvas.Dots(White, (3, row), (width - 4, row));
    }

    static void Button(Canvas canvas, int y, Ramp face, Colour rim)
    {
        canvas.Plate(1, y + 5, 110, 29, Ink, 3);
        canvas.Plate(0, y + 3, 110, 29, face.Dark, 3);
        canvas.Plate(1, y + 4, 108, 25, rim, 2);
        canvas.Plate(3, y + 6, 104, 21, face.Base);
        canvas.Row(4, 105, y + 6, face.Light);
        // Covers the last four of the face's 21 rows, so it must follow the base plate.
        canvas.Fill(3, y + 23, 104, 4, face.Shade);
    }

    static void SaveIcons(Canvas canvas)
    {
        canvas.Thing(8, 5, 12, 12, disk =>
        {
            disk.Plate(0, 0, 12, 12, Sky3);
            disk.Column(0, 1, 10, Sky2);
            disk.Column(11, 1, 10, Navy);
            disk.Fill(3, 0, 6, 4, Slate1);
            disk.Fill(6, 1, 2, 2, Slate4);
            disk.Fill(2, 6, 8, 6, White);
            disk.Row(3, 8, 8, Slate2);
            disk.Row(3, 7, 10, Slate2);
        }, shadow: false);
        canvas.Thing(4, 26, 21, 15, mug =>
        {
            // Where a row reads 2-14,17 the gap at 15 and 16 is the hole in the handle; the 2-17
            // rows above and below close it.
            mug.Spans(0, 5, White, "2-14 2-17 2-14,17 2-14,17 2-17 3-13 4-12");
            mug.Spans(0, 5, Slate1, "13-14 13-14 13-14 13-14 12-14 11-13 10-12");
            mug.Row(3, 13, 5, Wood3);
            mug.Spans(2, 12, Red2, "0-14 2-12");
            mug.Row(2, 16, 12, Red1);
            mug.Spans(5, 0, Slate2, "1 0 1 0,5 1,4 5");
        }, shadow: false);
    }

    /// <summary>Heavy folds; every panel begins and ends in the same shade.</summary>
    static void Curtain(Canvas canvas)
    {
        // Ten shades make one fold and 40 columns hold four, so copies laid side by side run on
        // without a break. Another width should be a multiple of ten.
        Colour[] fold = [Red4, Red3, Red3, Red2, Red2, Red1, Red2, Red2, Red3, Red3];
        for (int x = 0; x < 40; x++) canvas.Column(x, 0, 599, fold[x % 10]);
        for (int x = 0; x < 40; x++)
        {
            // The middle of a fold hangs one pixel lower. All bands of the hem add the same drop,
            // so they bend together with no gap between them.
            int drop = x % 10 is 4 or 5 or 6 ? 1 : 0;
            canvas.Column(x, 576 + drop, 577 + drop, Red4);
            canvas.Column(x, 578 + drop, 583 + drop, x % 10 is >= 3 and <= 6 ? Gold1 : Gold2);
            canvas.Column(x, 584 + drop, 585 + drop, Gold4);
            canvas.Column(x, 586 + drop, 596 + drop, x % 2 == 0 ? Gold2 : Gold3);
            // The cloth was painted down to row 599, so None must clear it again on odd columns,
            // which parts the fringe into threads.
            canvas.Column(x, 597 + drop, 599, x % 2 == 0 ? Gold3 : None);
        }
    }

    /// <summary>A lamp in a bed of flowers, in front of everybody; it is shown several times, beside the buttons.</summary>
    static void Lamp(Canvas canvas)
    {
        // Painted first, so that the bed covers its foot. Both are centred on column 40 of 81: the
        // post at 34 + 6, the bed at 8 + 32.
        StreetLamp(canvas, 34, 1);
        canvas.Thing(8, 44, 65, 37, bed =>
        {
            bed.Spans(0, 0, Leaf3, "8-12,22-27,38-43,54-58 5-15,19-30,34-46,50-61 3-62 1-63 0-64 0-64 0-64");
            Ramp[] blossoms = [Ramp.Pink, Ramp.Gold, Ramp.Red, Ramp.Lilac];
            for (int i = 0; i < 13; i++)
            {
                // Scatters the heights without chance, so the picture comes out the same each
                // time: i * 3 % 5 gives 0, 3, 1, 4, 2 and repeats, for rows 1, 4, 2, 5, 3.
                int x = 2 + i * 5, y = 1 + i * 3 % 5;
                Ramp petals = blossoms[i % 4];
                bed.Fill(x, y, 3, 3, petals.Base);
                bed.Dots(petals.Light, (x, y), (x + 1, y));
                bed.Dots(petals.Shade, (x + 2, y + 2));
                bed.Dots(Leaf2, (x + 3, y + 2), (x - 1, y + 3));
            }
            // The box comes after the flowers and hides whatever of them reaches row 7 or lower.
            bed.Fill(0, 7, 65, 30, Cream1);
            bed.Row(0, 64, 7, White);
            bed.Row(0, 64, 8, White);
            bed.Row(0, 64, 9, Cream2);
            for (int x = 7; x < 64; x += 10) bed.Fill(x, 12, 2, 20, Cream2);
            bed.Fill(62, 9, 3, 28, Cream2);
            bed.Fill(0, 32, 65, 5, Wood1);
        });
    }

    static void StreetLamp(Canvas canvas, int x, int y) => canvas.Thing(x, y, 13, 50, lamp =>
    {
        lamp.Column(5, 16, 49, Teal3);
        lamp.Column(6, 16, 49, Teal2);
        lamp.Column(7, 16, 49, Teal3);
        lamp.Spans(2, 0, Teal3, "4 3-5 1-7 0-8");
        lamp.Row(3, 8, 3, Teal2);
        lamp.Spans(2, 4, Gold1, "0-8 0-8 0-8 0-8 1-7 1-7 1-7 2-6");
        lamp.Spans(2, 4, White, "2-5 2-5 2-4 2-4 2-4 3-4");
        lamp.Column(2, 4, 7, Teal3);
        lamp.Column(10, 4, 7, Teal3);
        lamp.Spans(2, 12, Teal3, "2-6 3-5 2-6 3-5");
        lamp.Row(2, 10, 24, Teal2);
        lamp.Row(2, 10, 25, Teal3);
        lamp.Dots(Gold2, (2, 24), (10, 24));
        lamp.Row(4, 8, 49, Teal3);
    });

    /// <summary>The hall above a station; guests appear at its right edge.</summary>
    static void Subway(Canvas canvas)
    {
        canvas.Thing(1, 1, 92, 53, hall =>
        {
            hall.Fill(0, 14, 92, 39, Cream1);
            hall.Fill(0, 46, 92, 7, Cream2);
            for (int x = 0; x < 92; x += 8) hall.Column(x, 46, 52, Wood1);
            hall.LampPool(28, 15, 22, 28);

            // Stairs lead down behind a rail.
            hall.Fill(6, 33, 44, 20, Slate4);
            for (int step = 0; step < 5; step++)
            {
                // A step is one row of edge below three of face and starts nine pixels further
                // right than the step beneath it. Step 2 has its edge on row 44 and its face on 41
                // to 43, both from x 24 to 49.
                hall.Row(6 + step * 9, 49, 52 - step * 4, Slate2);
                hall.Fill(6 + step * 9, 49 - step * 4, 44 - step * 9, 3, Slate3);
            }
            hall.Fill(4, 31, 48, 2, Gold2);
            hall.Row(4, 51, 33, Gold4);
            for (int x = 6; x < 52; x += 11) hall.Column(x, 33, 52, Gold3);

            hall.Thing(57, 25, 13, 27, machine =>
            {
                machine.Fill(0, 0, 13, 27, Red2);
                machine.Column(0, 0, 26, Red1);
                machine.Column(12, 0, 26, Red3);
                machine.Fill(2, 3, 9, 7, Sky1);
                machine.Row(2, 10, 3, White);
                // The remainder picks the column and the quotient the row, so key 4, the gold one,
                // lies at (5, 15), in the middle of the lower row.
                for (int key = 0; key < 6; key++) machine.Fill(2 + key % 3 * 3, 12 + key / 3 * 3, 2, 2, key == 4 ? Gold2 : White);
                machine.Fill(3, 20, 7, 3, Ink);
            });
            hall.Fill(12, 18, 20, 10, Sky3);
            hall.Spans(14, 20, White, "2-13 0-15 0-15 0-15 1,14");
            hall.Spans(14, 21, Sky2, "3-5,7-9,11-13 3-5,7-9,11-13");

            hall.Fill(0, 0, 92, 14, Sky3);
            hall.Row(0, 91, 0, Sky1);
            hall.Row(0, 91, 1, Sky2);
            hall.Fill(0, 11, 92, 3, Navy);
            // Darkens what is already painted, so it belongs after the wall and before the
            // pillars, which keep their full colour.
            hall.Darken(0, 14, 92, 2);
            hall.Ellipse(40, 1, 11, 11, White);
            hall.Spans(42, 4, Red2, "0,6 0-1,5-6 0-6 0,2-4,6 0,3,6");
            foreach (int x in (int[])[14, 62]) hall.Fill(x, 5, 18, 2, Gold2);

            // The last two pillars frame the opening from 79 to 86 that is filled next.
            foreach (int x in (int[])[0, 74, 87])
            {
                hall.Fill(x, 14, 5, 39, Teal2);
                hall.Column(x, 14, 52, Mint1);
                hall.Column(x + 4, 14, 52, Teal3);
            }
            hall.Fill(79, 14, 8, 39, Sky1);
            for (int i = 0; i < 7; i++) hall.Fill(85 - i, 20 + i * 2, 1, 2, White);
        });
    }

    /// <summary>A standing city bus; guests appear at its door.</summary>
    static void Bus(Canvas canvas)
    {
        canvas.Thing(1, 1, 70, 41, bus =>
        {
            bus.Plate(0, 0, 70, 36, Teal2, 3);
            bus.Row(3, 66, 0, Mint1);
            bus.Row(2, 67, 1, Mint1);
            bus.Fill(0, 20, 70, 10, Cream1);
            bus.Row(0, 69, 20, White);
            bus.Row(0, 69, 24, Red2);
            bus.Row(0, 69, 25, Red3);
            bus.Row(0, 69, 29, Cream2);
            bus.Fill(0, 30, 70, 6, Teal3);
            // Eleven wide at a step of twelve leaves one pixel of body between panes: 21 to 31, 33
            // to 43, and so on up to 67.
            for (int window = 0; window < 4; window++) Window(bus, 21 + window * 12, 6, 11, 12);
            Window(bus, 2, 6, 6, 12);
            // Laid over the stripes, so that they break off at the door.
            bus.Fill(9, 5, 10, 30, Teal3);
            Window(bus, 10, 6, 4, 26);
            Window(bus, 15, 6, 3, 26);
            bus.Fill(0, 26, 3, 3, Gold1);
            bus.Fill(68, 26, 2, 3, Red2);
            foreach (int x in (int[])[22, 54])
            {
                // One pixel larger all round than the tyre, as the arch above it. The wheels reach
                // row 40, five below the body.
                bus.Ellipse(x - 1, 28, 13, 13, Teal3);
                bus.Ellipse(x, 29, 11, 11, Ink);
                bus.Ellipse(x + 3, 32, 5, 5, Slate2);
                bus[x + 4, 33] = White;
            }
            bus.Fill(28, 1, 30, 4, Gold2);
            bus.Row(28, 57, 1, Gold1);
        });

        static void Window(Canvas bus, int x, int y, int width, int height)
        {
            bus.Fill(x, y, width, height, Sky2);
            bus.Row(x, x + width - 1, y, Sky3);
            bus.Column(x, y, y + height - 1, Sky3);
            // The glare runs down to the left, one pixel a row. The shorter side less two keeps it
            // inside the pane: nine pixels in an 11 by 12 window, one in the door pane that is 3
            // wide.
            for (int i = 0; i < Math.Min(width, height) - 2; i++)
            {
                bus[x + width - 2 - i, y + 2 + i] = White;
                if (width > 6) bus[x + width - 1 - i, y + 2 + i] = Sky0;
            }
        }
    }
}
