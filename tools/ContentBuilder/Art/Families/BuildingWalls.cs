/*
 * Paints the pieces a building is put together from: walls, floor strips, roof, corridor and
 * cellar. Pictures binds each piece to a fixed size and a painter, and the painters count on that
 * size, so the two must change together. Left and right pieces share one painter with a flag that
 * swaps the outer and inner edge. Painters build on each other: Wall is the ground for GroundWall,
 * which EntranceWall and HalfWalls use in turn, and RoofEnd cuts its slope out of a finished Roof.
 * The patterns laid out here for the 32 wide pieces repeat in steps that divide 32, so copies side
 * by side join without a seam.
 */
using static Brenquist.ContentBuilder.Art.Colour;

namespace Brenquist.ContentBuilder.Art.Families;

/// <summary>The shell of the store: floors, outer walls, roof and cellar, round cells of 32 × 32 with a strip of 16 below.</summary>
sealed class BuildingWalls : Family
{
    const string Set = "common";
    /// <summary>
    /// A storey is one cell of 32 plus the strip of 16 under it. Wall relies on this: its rows 44
    /// to 47 carry on rows 12 to 15 of the indoor strip (32 + 12 = 44) in the same colours, so a
    /// change to one needs the same change in the other.
    /// </summary>
    const int Cell = 32, Storey = 48, RoofHeight = 20, EaveWidth = 12;

    /// <summary>
    /// CellarWall is told its height because it serves both the full storey and the 16 rows beside
    /// a ceiling; that argument must agree with the picture height given just before it.
    /// </summary>
    public override IEnumerable<Picture> Pictures =>
    [
        Paint(Set, 3, "wall-left", 12, Storey, canvas => Wall(canvas, atRight: false)),
        Paint(Set, 4, "wall-right", 12, Storey, canvas => Wall(canvas, atRight: true)),
        Paint(Set, 8, "strip-ground", Cell, 16, canvas => Strip(canvas, onGround: true)),
        Paint(Set, 16, "roof", Cell, RoofHeight, Roof),
        Paint(Set, 20, "corridor", Cell, Cell, Corridor),
        Paint(Set, 21, "roof-left", EaveWidth, RoofHeight, canvas => RoofEnd(canvas, atRight: false)),
        Paint(Set, 22, "roof-right", EaveWidth, RoofHeight, canvas => RoofEnd(canvas, atRight: true)),
        Paint(Set, 23, "entrance-left", 20, Storey, canvas => EntranceWall(canvas, atRight: false)),
        Paint(Set, 24, "entrance-right", 20, Storey, canvas => EntranceWall(canvas, atRight: true)),
        Paint(Set, 25, "half-walls", 26, Storey, HalfWalls),
        Paint(Set, 27, "basement-left", 3, Storey, canvas => CellarWall(canvas, Storey, atRight: false)),
        Paint(Set, 28, "basement-right", 3, Storey, canvas => CellarWall(canvas, Storey, atRight: true)),
        Paint(Set, 30, "ceiling-left", 3, 16, canvas => CellarWall(canvas, 16, atRight: false)),
        Paint(Set, 31, "ceiling-right", 3, 16, canvas => CellarWall(canvas, 16, atRight: true)),
        Paint(Set, 32, "ceiling", Cell, 20, Ceiling),
        Paint(Set, 47, "strip", Cell, 16, canvas => Strip(canvas, onGround: false)),
    ];

    /// <summary>The plain back wall: calm, since people and shops stand before it and beside it.</summary>
    public static void Corridor(Canvas canvas)
    {
        // Cream2 stays visible only above the light. A lit column starts at row 5 + (2x - 31)² /
        // 120: row 5 for x = 15 and 16, row 13 for x = 0 and 31. Both edges give the same row,
        // which lets the light of neighbouring cells meet.
        canvas.Fill(Cream2);
        // The light of one lamp runs into that of the next.
        for (int x = 0; x < Cell; x++) canvas.Column(x, 5 + (2 * x - 31) * (2 * x - 31) / 120, 21, Cream1);
        canvas.Row(0, 31, 0, Wood3);
        canvas.Row(0, 31, 1, Wood1);
        canvas.Fill(0, 22, 32, 10, Wood1);
        canvas.Row(0, 31, 21, White);
        canvas.Row(0, 31, 22, Wood2);
        for (int x = 0; x < 32; x += 8)
        {
            canvas.Column(x, 23, 30, Wood2);
            canvas.Column(x + 1, 23, 30, Cream2);
        }
        canvas.Row(0, 31, 31, Wood3);
        // The lamp is centred on 15.5, the same axis as the light, and ends at row 4, just above
        // the row where the light begins.
        canvas.Row(14, 17, 2, Slate3);
        canvas.Row(13, 18, 3, Gold1);
        canvas.Row(14, 17, 4, White);
    }

    /// <summary>Where people walk: the shadow of the wall, slanted tiles in two close tones, and the edge of the slab.</summary>
    public static void Strip(Canvas canvas, bool onGround)
    {
        for (int y = 0; y < 12; y++)
        {
            // The three rows of tiles are 3, 4 and 5 pixels deep, growing towards the viewer.
            int row = y < 3 ? 0 : y < 7 ? 1 : 2;
            for (int x = 0; x < Cell; x++)
            {
                // Adding y / 2 moves the pattern one pixel left every two rows, which gives the
                // slant. On the ground at y = 2, x = 0 falls in tile 0 and is White, x = 8 in tile
                // 1 and is Slate1; at y = 3 the row number 1 flips the two. Indoors only the
                // joints are drawn, every 16 pixels and at rows 3 and 7.
                canvas[x, y] = onGround
                    ? ((x + y / 2) % Cell / 8 + row) % 2 == 0 ? White : Slate1
                    : (x + y / 2) % 16 == 0 || y is 3 or 7 ? Cream2 : Cream1;
            }
        }
        canvas.Row(0, 31, 0, onGround ? Slate3 : Wood2);
        canvas.Row(0, 31, 1, onGround ? Slate2 : Wood1);
        canvas.Row(0, 31, 12, White);
        canvas.Row(0, 31, 13, onGround ? Slate2 : Wood1);
        canvas.Row(0, 31, 14, onGround ? Slate3 : Wood3);
        canvas.Row(0, 31, 15, Ink);
    }

    /// <summary>Brick outside, a plastered edge inside; the floor slab runs through to the front.</summary>
    static void Wall(Canvas canvas, bool atRight)
    {
        int width = canvas.Width;
        canvas.Bricks(0, 0, width, Storey);
        // The step points from the inner edge into the wall, so one set of lines serves both
        // sides: at width 12 the three edge columns are 11, 10, 9 on the left wall and 0, 1, 2 on
        // the right.
        int outside = atRight ? width - 1 : 0, inside = atRight ? 0 : width - 1, step = atRight ? 1 : -1;
        canvas.Column(outside, 0, 47, Red4);
        canvas.Column(inside, 0, 47, Ink);
        canvas.Column(inside + step, 0, 47, atRight ? Wood4 : Wood3);
        canvas.Column(inside + 2 * step, 0, 47, atRight ? Wood1 : Cream2);
        // The slab comes after the edge columns so that it covers them and the floor reaches the
        // inner border unbroken; the outer column is then drawn once more at the end.
        canvas.Row(0, width - 1, 38, Red4);
        canvas.Fill(0, 39, width, 5, Cream1);
        canvas.Row(0, width - 1, 39, Cream2);
        canvas.Row(0, width - 1, 44, White);
        canvas.Row(0, width - 1, 45, Wood1);
        canvas.Row(0, width - 1, 46, Wood3);
        canvas.Row(0, width - 1, 47, Ink);
        canvas.Column(outside, 39, 47, Wood4);
    }

    /// <summary>Thicker on the ground floor, with a lantern.</summary>
    static void EntranceWall(Canvas canvas, bool atRight)
    {
        GroundWall(canvas, atRight);
        canvas.Thing(atRight ? 8 : 5, 9, 6, 12, lantern =>
        {
            lantern.Spans(0, 0, Teal3, "2-3 1-4 0-5");
            lantern.Spans(0, 3, Gold1, "0-5 0-5 0-5 0-5 1-4 1-4");
            lantern.Spans(0, 3, White, "1-2 1-2 1-2 1 . .");
            lantern.Spans(0, 9, Teal3, "0-5 1-4 2-3");
        });
    }

    /// <summary>The pavement runs past the wall's foot.</summary>
    static void GroundWall(Canvas canvas, bool atRight)
    {
        Wall(canvas, atRight);
        int right = canvas.Width - 1;
        // Only rows 39 to 46 are painted over; the brick, the plaster edge and row 47 stay as Wall
        // left them. Rows 44 to 46 match rows 12 to 14 of the ground strip.
        canvas.Fill(0, 39, canvas.Width, 6, White);
        canvas.Row(0, right, 39, Slate2);
        canvas.Row(0, right, 42, Slate1);
        canvas.Row(0, right, 45, Slate2);
        canvas.Row(0, right, 46, Slate3);
        canvas.Column(atRight ? right : 0, 39, 46, Slate3);
    }

    /// <summary>The ground floor's wall where only half of it finds room.</summary>
    static void HalfWalls(Canvas canvas)
    {
        // GroundWall measures from column 0 and takes its width from the canvas, so each half
        // needs a canvas of its own. Put together, their inner edges meet at columns 12 and 13.
        Canvas left = new(13, Storey), right = new(13, Storey);
        GroundWall(left, atRight: false);
        GroundWall(right, atRight: true);
        canvas.Put(left, 0, 0);
        canvas.Put(right, 13, 0);
    }

    /// <summary>Copper scales above a cream gutter with brass knobs.</summary>
    static void Roof(Canvas canvas)
    {
        canvas.Row(0, canvas.Width - 1, 0, Night);
        canvas.CopperRoof(0, 1, canvas.Width, 13);
        canvas.Fill(0, 14, canvas.Width, 6, Cream1);
        canvas.Row(0, canvas.Width - 1, 14, White);
        canvas.Row(0, canvas.Width - 1, 17, Cream2);
        canvas.Row(0, canvas.Width - 1, 18, Wood1);
        canvas.Row(0, canvas.Width - 1, 19, Wood4);
        for (int x = 3; x < canvas.Width; x += 8)
        {
            canvas.Row(x, x + 1, 15, Cream2);
            canvas.Row(x, x + 1, 16, Gold2);
            canvas.Row(x, x + 1, 17, Gold3);
        }
    }

    static void RoofEnd(Canvas canvas, bool atRight)
    {
        const int Slope = 14;
        Roof(canvas);
        for (int y = 0; y < Slope; y++)
        {
            // The cut shrinks by two pixels in three rows: 14 * 2 / 3 = 9 pixels are cleared at y
            // = 0, one at y = 12 and none at y = 13. The pixel after the cleared ones becomes the
            // dark outline, so the top row needs 10 of the 12 columns.
            int cut = (Slope - y) * 2 / 3;
            for (int i = 0; i <= cut; i++) canvas[atRight ? EaveWidth - 1 - i : i, y] = i < cut ? None : Night;
        }
        canvas.Column(atRight ? EaveWidth - 1 : 0, Slope, RoofHeight - 1, Wood4);
    }

    static void CellarWall(Canvas canvas, int height, bool atRight)
    {
        canvas.Column(atRight ? 2 : 0, 0, height - 1, Ink);
        canvas.Column(1, 0, height - 1, atRight ? Slate3 : Slate2);
        canvas.Column(atRight ? 0 : 2, 0, height - 1, Slate4);
    }

    /// <summary>A concrete slab on beams: the cellar's upper end where no shop stands above it.</summary>
    static void Ceiling(Canvas canvas)
    {
        canvas.Fill(0, 0, Cell, 20, Slate3);
        canvas.Row(0, 31, 0, Ink);
        canvas.Row(0, 31, 1, Slate1);
        canvas.Fill(0, 2, Cell, 3, Slate2);
        canvas.Row(0, 31, 12, Slate4);
        canvas.Fill(0, 13, Cell, 6, Slate4);
        // Beams stand at 4 and 20, which leaves gaps of 8 both between them and across the seam to
        // the next cell. They are painted after the slab's shadow because they hang in front of
        // it.
        for (int x = 4; x < Cell; x += 16)
        {
            canvas.Fill(x, 5, 8, 14, Slate2);
            canvas.Column(x, 5, 18, Slate1);
            canvas.Column(x + 7, 5, 18, Slate3);
        }
        canvas.Row(0, 31, 19, Ink);
    }
}
