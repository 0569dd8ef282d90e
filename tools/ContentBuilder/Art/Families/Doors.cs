using static Brenquist.ContentBuilder.Art.Colour;

namespace Brenquist.ContentBuilder.Art.Families;

/// <summary>
/// Elevator and street doors: four cells, open, closed, one and two thirds open. The first lies behind the riders, the
/// others before them, so their gap is clear.
/// </summary>
sealed class Doors : Family
{
    const int Cell = 32, Left = 2, Right = 29, Top = 9;

    public override IEnumerable<Picture> Pictures =>
    [
        Paint("common", 40, "elevator", 4 * Cell, Cell, canvas => Cells(canvas, Car, Leaf, ElevatorFrame)),
        Paint("common", 48, "entrance", 4 * Cell, Cell, canvas => Cells(canvas, Outside, GlassLeaf, EntranceFrame)),
    ];

    static void Cells(Canvas canvas, Action<Canvas> behind, Action<Canvas> leaf, Action<Canvas> frame)
    {
        const int LeafWidth = (Right - Left + 1) / 2, Height = Cell - Top;
        int[] openings = [LeafWidth - 1, 0, 5, 9];
        for (int state = 0; state < 4; state++)
        {
            var cell = new Canvas(Cell, Cell);
            if (state == 0) behind(cell);
            var doors = new Canvas(2 * LeafWidth, Height);
            var half = new Canvas(LeafWidth, Height);
            leaf(half);
            doors.Put(half, -openings[state], 0);
            doors.Put(half, LeafWidth + openings[state], 0, mirrored: true);
            cell.Put(doors, Left, Top);
            frame(cell);
            canvas.Put(cell, state * Cell, 0);
        }
    }

    static void Car(Canvas cell)
    {
        cell.Fill(Wood1);
        for (int x = Left; x <= Right; x += 7) cell.Column(x, Top, 28, Wood2);
        cell.LampPool(16, Top, 11, 17);
        cell.Fill(0, 21, Cell, 2, Gold2);
        cell.Row(0, 31, 23, Gold4);
        cell.Fill(0, 28, Cell, 4, Red3);
        cell.Row(0, 31, 28, Red4);
        cell.Row(12, 19, Top, White);
    }

    static void Leaf(Canvas leaf)
    {
        leaf.Fill(Slate1);
        leaf.Column(0, 0, leaf.Height - 1, White);
        leaf.Column(leaf.Width - 2, 0, leaf.Height - 1, Slate2);
        leaf.Column(leaf.Width - 1, 0, leaf.Height - 1, Slate4);
        leaf.Fill(3, 3, 7, 11, Sky3);
        leaf.Fill(4, 4, 6, 10, Sky2);
        leaf.Dots(White, (8, 4), (7, 5), (6, 6), (5, 7));
        leaf.Dots(Sky0, (9, 5), (8, 6), (7, 7), (6, 8));
        leaf.Row(0, leaf.Width - 2, leaf.Height - 4, Slate2);
    }

    static void ElevatorFrame(Canvas cell)
    {
        cell.Fill(0, 0, Cell, Top, Cream2);
        cell.Row(0, 31, 0, Wood3);
        cell.Row(0, 31, 1, Wood1);
        Posts(cell, Ramp.Gold);
        cell.Fill(9, 2, 14, 5, Ink);
        cell.Fill(10, 3, 12, 3, Night);
        cell.Spans(11, 3, Gold2, "1 0-2 .");
        for (int x = 15; x < 22; x += 2) cell[x, 4] = x == 17 ? Red2 : Slate4;
    }

    static void Posts(Canvas cell, Ramp metal)
    {
        cell.Fill(0, 7, Cell, 2, metal.Base);
        cell.Row(0, 31, 7, metal.Light);
        cell.Row(Left, Right, Top, Wood4);
        foreach (int x in (int[])[0, 30])
        {
            cell.Column(x, 7, 31, metal.Base);
            cell.Column(x + 1, 8, 31, metal.Shade);
        }
        cell.Column(31, 8, 31, metal.Dark);
    }

    /// <summary>The street in daylight.</summary>
    static void Outside(Canvas cell)
    {
        cell.Fill(Sky1);
        cell.Fill(0, 17, Cell, 15, Sky0);
        cell.Fill(4, 13, 7, 13, Sky2);
        cell.Fill(20, 15, 8, 11, Sky2);
        cell.Ellipse(9, 17, 9, 10, Leaf3);
        cell.Ellipse(16, 18, 8, 9, Leaf2);
        cell.Fill(0, 25, Cell, 7, Slate1);
        cell.Row(0, 31, 25, White);
        cell.Row(0, 31, 29, Slate2);
    }

    static void GlassLeaf(Canvas leaf)
    {
        int right = leaf.Width - 1, foot = leaf.Height - 1;
        leaf.Fill(Sky2);
        for (int y = 0; y <= foot; y++)
        {
            int glint = 13 - y * 2 / 3;
            leaf.Row(Math.Max(2, glint), Math.Min(right - 2, glint + 3), y, Sky1);
            if (glint - 2 > 1) leaf[glint - 2, y] = Sky0;
        }
        leaf.Column(0, 0, foot, Gold2);
        leaf.Column(1, 0, foot, Gold3);
        leaf.Column(right - 1, 0, foot, Gold2);
        leaf.Column(right, 0, foot, Gold4);
        leaf.Row(0, right, foot - 2, Gold2);
        leaf.Fill(0, foot - 1, leaf.Width, 2, Gold3);
        leaf.Column(right - 3, 9, 14, White);
    }

    static void EntranceFrame(Canvas cell)
    {
        Posts(cell, Ramp.Gold);
        cell.Awning(0, Cell, Ramp.Navy, Ramp.Gold);
    }
}
