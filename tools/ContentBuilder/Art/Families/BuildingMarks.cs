/*
 * Paints the marks laid over shops and cells: signs, word balloons, three stages of scaffolding, a
 * shutter, and the icons for demolishing, moving and locking. Pictures ties each number and size
 * to a painter. Icons are built from Thing calls, which add contour and shadow outside the given
 * size, so their places leave a margin. Scaffold goes from back to front through BareWall, Plaster
 * and Poles, and adds what belongs to the stage between and after them. Patterns that fill a cell
 * are laid out for its 32 pixels.
 */
using static Brenquist.ContentBuilder.Art.Colour;

namespace Brenquist.ContentBuilder.Art.Families;

/// <summary>Signs over shops and cells, scaffolding and shutters, and the tools of the build list.</summary>
sealed class BuildingMarks : Family
{
    const string Set = "common";
    const int Cell = 32;
    /// <summary>
    /// Colours of the word balloons; the colour of the lettering is passed beside them.
    /// </summary>
    static readonly Ramp Paper = new(White, White, Slate1, Slate2), Yellow = new(White, Gold1, Gold2, Gold3), Rose = new(White, Pink1, Pink2, Pink3);

    public override IEnumerable<Picture> Pictures =>
    [
        Paint(Set, 19, "tool-demolish", 44, 26, Demolish),
        Paint(Set, 35, "not-here", 28, 14, canvas => Sign(canvas, Ramp.Red, "0-1,6-7 0-2,5-7 1-6 2-5 2-5 1-6 0-2,5-7 0-1,6-7")),
        Paint(Set, 36, "scaffold-1", Cell, Cell + 16, canvas => Scaffold(canvas, 1)),
        Paint(Set, 37, "scaffold-2", Cell, Cell + 16, canvas => Scaffold(canvas, 2)),
        Paint(Set, 38, "scaffold-3", Cell, Cell + 16, canvas => Scaffold(canvas, 3)),
        .. PaintWord(Set, 41, "word-open", 38, 20, "オープン", "Open!", (canvas, word) => canvas.Balloon(word, Paper, Red3)),
        .. PaintWord(Set, 42, "word-special", 50, 20, "専門フロア", "Special", (canvas, word) => canvas.Balloon(word, Yellow, Wood4)),
        .. PaintWord(Set, 43, "word-no-way", 45, 20, "道がない", "No path", (canvas, word) => canvas.Balloon(word, Ramp.Red, White)),
        .. PaintWord(Set, 45, "word-perfect", 48, 20, "相性抜群", "Perfect!", (canvas, word) => canvas.Balloon(word, Rose, Red4)),
        Paint(Set, 83, "shutter", Cell, Cell, Shutter),
        Paint(Set, 126, "tool-move", 40, 30, Move),
        Paint(Set, 127, "lock", 20, 20, Lock),
        Paint(Set, 129, "bottom-edge", 240, 22, canvas => canvas.Fill(Night)),
        Paint(Set, 130, "marker", 30, 15, Marker),
        Paint(Set, 131, "here", 28, 16, canvas => Sign(canvas, Ramp.Leaf, "2-5 1-6 0-2,5-7 0-1,6-7 0-1,6-7 0-2,5-7 1-6 2-5")),
    ];

    /// <summary>
    /// The symbol is 8 by 8: column 10 centres it in the width of 28, and the row follows from the
    /// height, 3 for a sign of 14 and 4 for one of 16.
    /// </summary>
    static void Sign(Canvas canvas, Ramp paint, string symbol)
    {
        int height = canvas.Height;
        canvas.Plate(0, 0, 28, height, Ink, 3);
        canvas.Plate(1, 1, 26, height - 2, paint.Shade, 2);
        canvas.Plate(1, 1, 26, height - 3, paint.Base, 2);
        canvas.Row(4, 23, 1, paint.Light);
        canvas.Spans(10, (height - 8) / 2, White, symbol);
    }

    /// <summary>From an empty frame with a cloth to a nearly finished front: less and less to be built. The passage belongs to it.</summary>
    static void Scaffold(Canvas canvas, int stage)
    {
        // The passage has a canvas of its own, 16 high, and goes below the cell, which is why
        // these pictures are 48 high.
        var passage = new Canvas(Cell, 16);
        BuildingWalls.Strip(passage, onGround: false);
        canvas.Put(passage, 0, Cell);
        BareWall(canvas);
        // Both tops lie behind a board of the scaffold, on rows 17 to 19 and 5 to 7, so the
        // plaster seems to end there.
        if (stage >= 2) Plaster(canvas, stage == 2 ? 17 : 6);
        if (stage == 3)
        {
            // The window fits between the poles at 3 and 19. It comes before Poles, so the lower
            // board runs across it.
            canvas.Fill(5, 11, 10, 12, Sky2);
            canvas.Line(7, 20, 13, 14, Sky0);
            canvas.Row(4, 15, 23, Wood2);
        }
        Poles(canvas);
        if (stage == 1)    // a cloth hangs over the frame
        {
            // Each fourth column ends a row higher, which makes a wavy hem: x 7 gives 3 / 3 = 1
            // and stops at row 14, while x 8 reaches 15 and is a light fold.
            for (int x = 6; x < 18; x++) canvas.Column(x, 8, 15 - x % 4 / 3, x % 4 == 0 ? Leaf2 : Leaf3);
        }
        else if (stage == 2)    // a load on a rope
        {
            // Stands on row 16, just above the lower board; the rope meets its middle column, 25.
            canvas.Fill(22, 12, 7, 5, Gold4);
            canvas.Row(22, 28, 12, Gold3);
            canvas.Column(25, 7, 11, Wood4);
        }
        for (int x = 0; x < Cell; x++)
        {
            // Warning stripes, 4 pixels each: x 0 to 3 gold, 4 to 7 dark. The pattern repeats
            // after 8, so it runs on unbroken from cell to cell. It comes last to cover the feet
            // of the poles.
            bool dark = (x / 4 + 1) % 2 == 0;
            canvas.Column(x, 28, 29, dark ? Ink : Gold2);
        }
    }

    static void BareWall(Canvas canvas)
    {
        canvas.Fill(0, 0, Cell, Cell, Wood3);
        for (int y = 4; y < 28; y += 4)
        {
            for (int x = 0; x < Cell; x++)
            {
                // Moves the joints by half a brick from course to course: at y 4 they fall on x 4,
                // 12, 20 and 28, at y 8 on 0, 8, 16 and 24.
                if ((x + y / 4 * 4) % 8 == 0) canvas.Column(x, y, y + 3, Wood4);
            }
            canvas.Row(0, 31, y, Wood4);
        }
        canvas.Fill(0, 28, Cell, 4, Slate3);
        canvas.Row(0, 31, 28, Slate2);
    }

    /// <summary>It grows from below.</summary>
    static void Plaster(Canvas canvas, int top)
    {
        canvas.Fill(0, top, Cell, 28 - top, Cream1);
        canvas.Row(0, 31, top, White);
        canvas.Row(0, 31, 27, Cream2);
    }

    /// <summary>
    /// Boards first, then the uprights across them, then the rail that closes the top.
    /// </summary>
    static void Poles(Canvas canvas)
    {
        foreach (int y in (int[])[5, 17])
        {
            canvas.Row(0, 31, y, Cream2);
            canvas.Row(0, 31, y + 1, Wood1);
            canvas.Row(0, 31, y + 2, Wood4);
        }
        foreach (int x in (int[])[3, 19])
        {
            canvas.Column(x, 0, 31, Slate1);
            canvas.Column(x + 1, 0, 31, Slate3);
        }
        canvas.Row(0, 31, 0, Slate1);
        canvas.Row(0, 31, 1, Slate3);
    }

    /// <summary>Its lower edge carries the grip, since that comes into view first.</summary>
    static void Shutter(Canvas canvas)
    {
        // A dark line closes each slat of 7 rows, on 6, 13, 20 and 27.
        for (int y = 0; y < 28; y++) canvas.Row(0, 31, y, y % 7 == 6 ? Slate2 : Slate1);    // calm: there may be twenty of them
        canvas.Fill(0, 28, Cell, 4, Slate2);
        canvas.Row(0, 31, 0, Slate2);
        canvas.Row(0, 31, 31, Slate4);
        canvas.Fill(12, 29, 8, 2, Slate4);
        canvas.Fill(13, 29, 6, 1, Gold2);
        // The side edges follow the slats and the grip bar, so that they run unbroken from top to
        // bottom.
        canvas.Column(0, 0, 31, White);
        canvas.Column(31, 0, 31, Slate3);
        canvas.Spans(12, 10, Slate2, "1-2,5-6 0-7 0-7 0-7 1-6 2-5 3-4");
    }

    /// <summary>A crane's ball meets a wall.</summary>
    static void Demolish(Canvas canvas)
    {
        canvas.Thing(22, 6, 19, 18, wall =>
        {
            wall.Bricks(0, 0, 19, 18);
            // Bites the broken edge out of the bricks. This happens on the wall's own canvas,
            // before Thing draws the contour, so the contour follows the break.
            wall.Spans(0, 0, None, "0-11 0-8,16-18 0-5 0-4 0-2 0-2 0-1 0-1 0");
        });
        // Drawn before the ball, which then hides the end of the chain.
        canvas.Line(2, 1, 15, 7, Slate4);
        canvas.Thing(9, 6, 12, 12, ball =>
        {
            ball.Ellipse(0, 0, 12, 12, Slate4);
            ball.Ellipse(0, 0, 10, 10, Slate3);
            ball.Spans(2, 2, Slate1, "1-3 0-1 0");
        });
        // Sparks between ball and wall, without a contour.
        canvas.Spans(19, 1, Gold2, "4,9 4,8 2,7 2,5 0 .");
        canvas.Thing(3, 20, 8, 4, rubble => rubble.Spans(0, 0, Red2, "2-4 1-5 0-7 0-7"));
    }

    /// <summary>A shop under a double arrow.</summary>
    static void Move(Canvas canvas)
    {
        canvas.Thing(9, 12, 22, 16, shop =>
        {
            shop.Fill(0, 4, 22, 12, Cream1);
            shop.Column(21, 5, 15, Cream2);
            shop.Fill(2, 7, 9, 6, Sky2);
            shop.Line(4, 12, 8, 8, Sky0);
            shop.Fill(13, 7, 6, 9, Teal2);
            shop.Column(18, 7, 15, Teal3);
            for (int x = 0; x < 22; x++)
            {
                // Stripes of the awning are 4 wide; the last, from x 20, is cut to 2 by the shop's
                // edge.
                Ramp cloth = x / 4 % 2 == 0 ? Ramp.Red : Ramp.White;
                shop.Column(x, 0, 4, cloth.Base);
                shop[x, 0] = cloth.Light;
                shop[x, 4] = cloth.Shade;
            }
        });
        canvas.Thing(5, 1, 30, 9, arrow =>
        {
            // Column 4 mirrors 25 in a width of 30, so both heads match. With its contour the
            // arrow ends on row 10, and the shop's contour begins on 11.
            arrow.Spans(0, 0, Gold2, "4,25 3-4,25-26 2-4,25-27 1-28 0-29 1-28 2-4,25-27 3-4,25-26 4,25");
            arrow.Row(2, 27, 3, Gold1);
            arrow.Row(2, 27, 5, Gold3);
        });
    }

    static void Lock(Canvas canvas) => canvas.Thing(3, 2, 14, 16, padlock =>
    {
        // The bow ends on row 6, right above the body. Its opening stays clear, so the contour
        // runs along the inside as well.
        padlock.Spans(2, 0, Slate1, "2-7 1-8 0-2,7-9 0-1,8-9 0-1,8-9 0-1,8-9 0-1,8-9");
        padlock.Column(11, 3, 6, Slate2);
        padlock.Plate(0, 7, 14, 9, Gold2);
        padlock.Row(1, 12, 7, Gold1);
        padlock.Column(13, 8, 14, Gold3);
        padlock.Row(1, 12, 15, Gold3);
        padlock.Spans(5, 9, Wood4, "1-2 0-3 1-2 1-2 1-2");
    });

    /// <summary>An arrow down onto the building.</summary>
    static void Marker(Canvas canvas) => canvas.Thing(8, 1, 13, 12, arrow =>
    {
        // Eleven rows in a form of twelve; the light follows the left and upper edges, the shade
        // the right one down to the tip.
        arrow.Spans(0, 0, Gold2, "4-8 4-8 4-8 4-8 0-12 1-11 2-10 3-9 4-8 5-7 6");
        arrow.Column(4, 0, 3, Gold1);
        arrow.Row(0, 4, 4, Gold1);
        arrow.Column(8, 0, 3, Gold3);
        arrow.Spans(0, 4, Gold3, "10-12 10-11 9-10 8-9 7-8 7 6");
    });
}
