/*
 * Paints four sheets of interface pictures: two with keys, frames and bands, one with clock digits
 * and battery levels, one with marks for touch. Pictures pairs each sheet with its size and its
 * painter, which draws at literal coordinates. KeyAt holds the geometry of the round keypad:
 * Keypad shades by it, and Keys asks it again when it cuts the lit keys out of a second pad. Later
 * strokes cover earlier ones, so the order of calls inside a painter is part of the picture.
 */
using static Brenquist.ContentBuilder.Art.Colour;

namespace Brenquist.ContentBuilder.Art.Families;

/// <summary>
/// Soft keys, the keypad of upright windows, and the marks of touchable things. The program cuts them out at fixed places.
/// </summary>
sealed class SoftKeys : Family
{
    const string Set = "system";
    /// <summary>
    /// Both ramps go through the same drawing code, so a lit key has the shape of its plain twin
    /// and differs in colour alone.
    /// </summary>
    static readonly Ramp Plain = new(White, Sky0, Sky1, Sky2), Lit = new(White, Gold1, Gold2, Gold3);

    /// <summary>Where a key lies in the keypad, and where its lit picture is kept.</summary>
    static readonly (int X, int Y, int Width, int Height, int LitX, int LitY)[] PadKeys =
    [
        (78, 0, 82, 43, 242, 1), (80, 80, 82, 43, 242, 44), (59, 20, 42, 82, 242, 88), (140, 19, 42, 82, 284, 88), (91, 31, 59, 59, 118, 121),
    ];

    /// <summary>
    /// Sizes must follow the literal coordinates of the painters: the glow in Frames, for example,
    /// ends at column 383 of 384.
    /// </summary>
    public override IEnumerable<Picture> Pictures =>
    [
        Paint(Set, 0, "keypad01", 384, 192, Keys),
        Paint(Set, 1, "keypad02", 384, 192, Frames),
        Paint(Set, 2, "battery", 96, 48, ClockAndBattery),
        Paint(Set, 3, "buttoneffect", 96, 96, TouchMarks),
    ];

    /// <summary>
    /// The plain pad takes the upper left 240 by 120 pixels. A whole second pad is painted lit, and
    /// its five keys are copied from there to the places named in PadKeys.
    /// </summary>
    static void Keys(Canvas canvas)
    {
        canvas.Put(Keypad(Plain), 0, 0);
        Canvas lit = Keypad(Lit);
        for (int key = 0; key < PadKeys.Length; key++)
        {
            (int x, int y, int width, int height, int litX, int litY) = PadKeys[key];
            for (int row = 0; row < height; row++)
            {
                for (int column = 0; column < width; column++)
                {
                    // The rectangles in PadKeys overlap, so a pixel is copied when KeyAt gives it
                    // to this very key. Pixel (85, 40) lies in the rectangles of keys 0 and 2;
                    // KeyAt says 2, so key 0 skips it and key 2 puts it at (268, 108).
                    if (KeyAt(x + column, y + row) == key) canvas[litX + column, litY + row] = lit[x + column, y + row];
                }
            }
        }

        Key(canvas, 1, 121, 55, 28, Plain);
        Key(canvas, 58, 124, 57, 31, Lit);
        Slot(canvas, 178, 121, 55, 26);
        Key(canvas, 0, 149, 56, 15, Plain);
        Key(canvas, 241, 173, 60, 17, Lit);
        Slot(canvas, 178, 147, 55, 13);
        Key(canvas, 330, 75, 31, 15, Plain);
        Key(canvas, 330, 96, 34, 17, Lit);
        Globe(canvas, 325, 10, "4-6 2-7 1-6 2-4,9 3,8-10 3-5,8-9 3-6,9 3-5 4");
        Globe(canvas, 341, 10, "2-4 1-6 0-5,9-10 1-3,8-10 2,8-10 2-4,9-10 3-5,9 3-4 3");
        canvas.Spans(325, 49, Navy, "7 6-8 3,5-9,11 2-3,11-12 1-3,7,11-13 2-3,11-12 3,5-9,11 6-8 7");    // brings the four arrows
        canvas.Spans(342, 49, Navy, ". . 2-12 3-11 4-10 5-9 6-8 7");    // folds them away
    }

    static void Key(Canvas canvas, int x, int y, int width, int height, Ramp face)
    {
        canvas.Plate(x, y, width, height, Night, 3);
        canvas.Plate(x + 1, y + 1, width - 2, height - 3, face.Base, 2);
        // The product comes before the division, or 5 / 9 would be zero. At height 28 the shade
        // begins at row 15 and runs 9 rows to row 23; the shade row 24, the dark row 25 and two
        // rows of outline follow. At height 9 or less nothing is left for this block.
        canvas.Fill(x + 1, y + height * 5 / 9, width - 2, height - height * 5 / 9 - 4, face.Shade);
        canvas.Row(x + 3, x + width - 4, y + 1, face.Light);
        canvas.Row(x + 2, x + width - 3, y + height - 4, face.Shade);
        canvas.Row(x + 3, x + width - 4, y + height - 3, face.Dark);
    }

    /// <summary>Where there is no key at the moment: a hollow in the frame, which draws no eyes.</summary>
    static void Slot(Canvas canvas, int x, int y, int width, int height)
    {
        // The reverse of Key: two dark rows above and a light one below make it look sunk instead
        // of raised.
        canvas.Plate(x, y, width, height, Night, 3);
        canvas.Plate(x + 1, y + 2, width - 2, height - 3, Navy, 2);
        canvas.Row(x + 3, x + width - 4, y + height - 1, UiList);
    }

    /// <summary>Four arrows in a ring round a button.</summary>
    static Canvas Keypad(Ramp face)
    {
        var pad = new Canvas(240, 120);
        pad.Fill(Navy);
        for (int y = 5; y < 120; y += 8)
        {
            // Every second row of dots starts half a step further right: row 5 at column 3, row 13
            // at column 9, row 21 at 3 again.
            for (int x = 3 + y / 8 % 2 * 6; x < 240; x += 12) pad[x, y] = UiList;
        }
        pad.Row(0, 239, 0, Sky3);
        pad.Row(0, 239, 1, Night);
        // The disc has its centre at (120, 60.5), as KeyAt has. It goes down before the keys,
        // since the gaps where KeyAt gives −1 are left as they are and show it.
        pad.Ellipse(61, 2, 119, 118, Night);
        for (int y = 0; y < 120; y++)
        {
            for (int x = 0; x < 240; x++)
            {
                int key = KeyAt(x, y);
                if (key < 0) continue;
                // Edges are found by asking whether the key goes on a few rows further: its lowest
                // row turns Night, the two above it dark, its top two light. KeyAt is pure
                // arithmetic, so rows outside the pad may be asked for too.
                bool below = KeyAt(x, y + 3) != key, above = KeyAt(x, y - 2) != key;
                pad[x, y] = KeyAt(x, y + 1) != key ? Night : below ? face.Dark : above ? face.Light : face.Base;
            }
        }
        foreach ((int x, int y, string rows) in ((int, int, string)[])
        [
            (113, 10, "7 6-8 5-9 4-10 3-11 2-12 1-13"), (113, 104, "1-13 2-12 3-11 4-10 5-9 6-8 7"),
            (69, 53, "6 5-6 4-6 3-6 2-6 1-6 0-6 0-6 1-6 2-6 3-6 4-6 5-6 6"), (165, 53, "0 0-1 0-2 0-3 0-4 0-5 0-6 0-6 0-5 0-4 0-3 0-2 0-1 0"),
        ]) pad.Spans(x, y, Navy, rows);
        pad.Ellipse(112, 52, 17, 17, Navy);
        pad.Ellipse(114, 54, 13, 13, face.Base);
        return pad;
    }

    /// <summary>The key of the ring that covers a pixel: 0 up, 1 down, 2 left, 3 right, 4 in the middle; −1 none.</summary>
    static int KeyAt(int x, int y)
    {
        // The tests depend on their order. The middle comes first, because its pixels would fail
        // the ring test as well. Then the gaps and the diagonal seams drop out, so the last line
        // never meets a tie. Pixel (160, 20) has dx 40 and dy −40.5, which differ by 0.5, so it is
        // seam; (120, 10) is key 0.
        double dx = x - 120, dy = y - 60.5, distance = Math.Sqrt(dx * dx + dy * dy);
        if (distance < 27) return 4;
        if (distance is < 30 or > 57 || Math.Abs(Math.Abs(dx) - Math.Abs(dy)) < 2) return -1;
        return Math.Abs(dy) > Math.Abs(dx) ? (dy < 0 ? 0 : 1) : dx < 0 ? 2 : 3;
    }

    /// <summary>On the key that leads to the web.</summary>
    static void Globe(Canvas canvas, int x, int y, string land)
    {
        canvas.Ellipse(x, y, 13, 13, Night);
        canvas.Ellipse(x + 1, y + 1, 11, 11, Sky2);
        canvas.Spans(x + 1, y + 2, Ramp.Leaf.Base, land);
        canvas.Dots(White, (x + 4, y + 2), (x + 3, y + 3));
    }

    /// <summary>Frames in the lower corners of the view, and the bands round the view in upright windows.</summary>
    static void Frames(Canvas canvas)
    {
        var frame = new Canvas(64, 35);
        // The upper right corner is slanted: row 0 ends at column 57, and each row goes one
        // further until row 6 reaches 63. The Navy below starts a row later and stays inside,
        // which leaves a dark contour.
        for (int y = 0; y < 35; y++) frame.Row(0, 63 - Math.Max(0, 6 - y), y, Night);
        for (int y = 1; y < 35; y++) frame.Row(0, 62 - Math.Max(0, 7 - y), y, Navy);
        frame.Row(0, 55, 1, Sky3);
        canvas.Put(frame, 240, 0);
        canvas.Put(frame, 240, 35, mirrored: true);

        Band(canvas, 0, 49);    // at the foot of a phone without a frame
        Band(canvas, 50, 38);
        Band(canvas, 89, 68);
        Directions(canvas);
    }

    /// <summary>Marks that developers see: where a dragged cursor may go, and at which edges the map runs on.</summary>
    static void Directions(Canvas canvas)
    {
        const int length = 17, middle = 7, headLength = 8, halfShaft = 2;
        for (int along = 0; along < length; along++)
        {
            // The head widens by one pixel to each side per row, up to 7 at row 7, and then the
            // shaft keeps to 2. One pass sets four arrows, two of them counted from the far end
            // through back, so that their tips point outwards from a common centre at (274, 103).
            int half = along < headLength ? along : halfShaft;
            for (int across = -half; across <= half; across++)
            {
                Colour colour = Math.Abs(across) == half || along == headLength - 1 ? White : Sky1;
                int side = middle + across, back = length - 1 - along;
                canvas[267 + side, 73 + along] = canvas[267 + side, 117 + back] = colour;
                canvas[244 + along, 96 + side] = canvas[288 + back, 96 + side] = colour;
            }
        }

        Colour[] glow = [White, Sky0, Sky0, Sky1, Sky1, Sky2, Sky2, Sky3, Sky3];
        for (int depth = 0; depth < glow.Length; depth++)
        {
            // Depth counts inwards from the brightest line and back from the other side, so each
            // pair of strips is mirrored: White lies at rows 159 and 176, and at columns 366 and
            // 383.
            int back = glow.Length - 1 - depth;
            canvas.Row(0, 179, 159 + depth, glow[depth]);
            canvas.Row(0, 179, 168 + back, glow[depth]);
            canvas.Column(366 + depth, 5, 184, glow[depth]);
            canvas.Column(375 + back, 5, 184, glow[depth]);
        }
    }

    static void Band(Canvas canvas, int y, int height)
    {
        canvas.Fill(0, y, 240, height, Navy);
        canvas.Row(0, 239, y, Sky3);
        canvas.Row(0, 239, y + height - 1, Night);
    }

    static void ClockAndBattery(Canvas canvas)
    {
        int[] digitX = [2, 9, 17, 24, 32, 39, 47, 54, 62, 69];
        for (int digit = 0; digit < 10; digit++) canvas.Write(digit.ToString(), digitX[digit] + (digit == 1 ? 1 : 0), 1, White);
        canvas.Dots(White, (77, 3), (78, 3), (77, 6), (78, 6));
        canvas.Spans(80, 1, White, "1,4,7 0,2,4-7 0-2,4,7 0,2,4,7");
        canvas.Spans(80, 5, White, "0-1,4,7 0,2,4-7 0-1,4,7 0,4,7");

        // This outlines what stands in rows 0 to 9, so it must follow the last digit and come
        // before the batteries, which start at row 11.
        canvas.Put(canvas.Cut(0, 0, canvas.Width, 10).Outlined(colour: Night), 0, 0);    // they stand over the town

        const int Levels = 14;
        int[] columns = [0, 16, 32, 47, 63], rows = [11, 20, 29];
        for (int level = 0; level <= Levels; level++)
        {
            // Fifteen cells, five to a row: level 7 is at column 32 and row 20. The last one,
            // level 14, is the charging picture and not a fuller battery.
            int x = columns[level % 5], y = rows[level / 5];
            canvas.Fill(x + 1, y, 12, 8, White);
            canvas.Fill(x + 2, y + 1, 10, 6, Night);
            canvas.Column(x + 13, y + 2, y + 5, White);    // a column further it would show beside its neighbour
            bool charging = level == Levels;
            Ramp charge = charging ? Ramp.Gold : level < 4 ? Ramp.Red : Ramp.Leaf;
            // Adding 12 before dividing by 13 rounds up, so level 1 still shows one column, while
            // level 0 shows none and level 13 all ten.
            int width = charging ? 10 : (level * 10 + Levels - 2) / (Levels - 1);
            canvas.Fill(x + 2, y + 1, width, 6, charge.Base);
            canvas.Row(x + 2, x + 1 + width, y + 1, charge.Light);
            if (charging) canvas.Spans(x + 2, y + 1, Wood4, "6 5-6 3-7 4-8 5-6 5");
        }
    }

    static void TouchMarks(Canvas canvas)
    {
        Canvas arrow = Grid.Named("arrow-touch").Paint(Ramp.Gold).Framed(Navy), held = Grid.Named("arrow-touch-held").Paint(Ramp.Gold).Framed(Wood4);
        // The held arrow is one step lighter. The colours form a chain, so they go in as one map:
        // replaced singly in this order, Gold2 would become Gold1 and then White.
        held.Replace(new Dictionary<Colour, Colour> { [Gold2] = Gold1, [Gold1] = White, [Gold3] = Gold2 });
        canvas.Put(arrow, 0, 43);
        canvas.Put(arrow, 11, 43, mirrored: true);
        canvas.Put(held, 23, 43);
        canvas.Put(held, 39, 43, mirrored: true);

        // The frame of a marked row is added to the screen, stretched: light lines, nothing between them.
        canvas.Plate(53, 1, 17, 20, Gold2, 2);
        canvas.Plate(54, 2, 15, 18, Gold3);
        canvas.Fill(55, 3, 13, 16, None);

        Sign(canvas, 1, 64, 17, 16, Ramp.Blue, plus: false);
        Sign(canvas, 18, 64, 17, 16, Ramp.Blue, plus: true);
        Sign(canvas, 35, 64, 21, 21, Ramp.Gold, plus: false);
        Sign(canvas, 57, 64, 21, 21, Ramp.Gold, plus: true);

        canvas.Plate(55, 43, 7, 17, Navy, 2);
        canvas.Plate(56, 44, 5, 15, Gold2);
        canvas.Column(56, 45, 57, Gold1);
        canvas.Column(60, 45, 57, Gold3);
        canvas.Row(57, 59, 51, Gold4);
    }

    static void Sign(Canvas canvas, int x, int y, int width, int height, Ramp face, bool plus)
    {
        canvas.Plate(x, y, width, height, Navy, 3);
        canvas.Plate(x + 1, y + 1, width - 2, height - 3, face.Base, 2);
        canvas.Row(x + 3, x + width - 4, y + 1, face.Light);
        canvas.Row(x + 2, x + width - 3, y + height - 3, face.Shade);
        // For the 17 by 16 sign at (18, 64) the middle is (26, 71): the bar covers columns 22 to
        // 30 in rows 70 and 71, the upright columns 25 and 26 in rows 67 to 74.
        int middleX = x + width / 2, middleY = y + (height - 1) / 2;
        canvas.Fill(middleX - 4, middleY - 1, 9, 2, Night);
        if (plus) canvas.Fill(middleX - 1, middleY - 4, 2, 8, Night);
    }
}
