/*
 * Paints stairs and escalators as separate layers in sheets of equal cells, and again as complete
 * small pictures. Stairs, Steps, Rail and StepX work from a Flight, which holds the measures of
 * one staircase, while Escalator computes its slope from its own constants. A left version comes
 * from mirroring the x positions, not the finished picture. Where layers share one canvas, in
 * Whole and Small, they are painted from back to front.
 */
using static Brenquist.ContentBuilder.Art.Colour;

namespace Brenquist.ContentBuilder.Art.Families;

/// <summary>
/// Stairs and escalator, each in layers: people climb between the back part and the front rail. The steps follow the way
/// points of the shop table.
/// </summary>
sealed class Stairways : Family
{
    const string Set = "common";

    public override IEnumerable<Picture> Pictures =>
    [
        Paint(Set, 17, "stairs", 64, 120, canvas => Stairs(canvas, 32, 60, Narrow)),
        Paint(Set, 18, "stairs-wide", 128, 114, canvas => Stairs(canvas, 64, 57, Wide)),
        Paint(Set, 29, "escalator", 192, 116, Escalators),
        Paint("common2", 123, "pop-escalator-right", 64, 58, canvas => Whole(canvas, toRight: true)),
        Paint("common2", 124, "pop-escalator-left", 64, 58, canvas => Whole(canvas, toRight: false)),
        Paint("common2", 125, "pop-stairs-right", 32, 32, canvas => Small(canvas, toRight: true)),
        Paint("common2", 126, "pop-stairs-left", 32, 32, canvas => Small(canvas, toRight: false)),
    ];

    /// <summary>A flight of stairs: the left edge of its lowest step, its width, and how far it has moved at the top.</summary>
    readonly record struct Flight(int Steps, int Rise, int Foot, int Left, int Width, int Run);

    /// <summary>
    /// With its side boards this flight fills its 32 pixel cell exactly: the lowest step starts at
    /// column 1, the highest at 17 and ends at 30, and the boards take columns 0 and 31.
    /// </summary>
    static readonly Flight Narrow = new(Steps: 10, Rise: 5, Foot: 51, Left: 1, Width: 14, Run: 16);
    static readonly Flight Wide = new(Steps: 9, Rise: 5, Foot: 48, Left: 1, Width: 20, Run: 41);

    static void Stairs(Canvas canvas, int width, int height, Flight flight)
    {
        // Upper cells hold the steps with the far rail, lower cells the near rail alone; the left
        // column rises to the right, the right column to the left. The sheet must be two cells
        // wide and two high.
        for (int cell = 0; cell < 4; cell++)
        {
            var part = new Canvas(width, height);
            bool toRight = cell % 2 == 0;
            if (cell < 2)
            {
                Steps(part, flight, toRight);
                Rail(part, flight, toRight, near: false);
            }
            else Rail(part, flight, toRight, near: true);
            canvas.Put(part, cell % 2 * width, cell / 2 * height);
        }
    }

    static int StepX(Canvas part, Flight flight, int step, bool toRight)
    {
        // Multiplying first spreads the rounding over the flight, and the top step lands on Left +
        // Run. Step 4 of Narrow is at 1 + 64 / 9 = 8, or mirrored in 32 pixels at 32 - 8 - 14 =
        // 10. A flight needs at least two steps, or this divides by zero.
        int x = flight.Left + step * flight.Run / (flight.Steps - 1);
        return toRight ? x : part.Width - x - flight.Width;
    }

    static void Steps(Canvas part, Flight flight, bool toRight)
    {
        // Goes from the lowest step up. A step takes exactly Rise rows, so it ends where the one
        // below begins. Rise must be above 3 to leave rows for the riser.
        for (int step = 0; step < flight.Steps; step++)
        {
            int x = StepX(part, flight, step, toRight), right = x + flight.Width - 1, y = flight.Foot - step * flight.Rise;
            Ramp runner = Ramp.Red;
            part.Row(x, right, y, White);
            part.Row(x, right, y + 1, Cream1);
            part.Fill(x, y + 2, flight.Width, flight.Rise - 3, Wood2);
            part.Row(x, right, y + flight.Rise - 1, Wood4);
            // The runner is laid over the finished step, three pixels in from both ends. It leaves
            // the last row alone, so the dark line under the step runs through.
            part.Row(x + 3, right - 3, y, runner.Light);
            part.Row(x + 3, right - 3, y + 1, runner.Base);
            part.Fill(x + 3, y + 2, flight.Width - 6, flight.Rise - 3, runner.Shade);
            part.Column(x - 1, y + 1, y + flight.Rise - 1, Wood4);
            part.Column(right + 1, y + 1, y + flight.Rise - 1, Wood4);
        }
    }

    /// <summary>The near rail stands on the side towards which the flight leans back: over the climbers.</summary>
    static void Rail(Canvas part, Flight flight, bool toRight, bool near)
    {
        (int X, int Y) Post(int step) =>
            (StepX(part, flight, step, toRight) + (near == toRight ? flight.Width - 1 : -1), flight.Foot - step * flight.Rise);

        // Posts stand on every second step, so Narrow, with ten, has none on its top step. They
        // come before the handrail, which covers their upper ends and is drawn from the first step
        // to the last.
        for (int step = 0; step < flight.Steps; step += 2)
        {
            (int x, int y) = Post(step);
            part.Column(x, y - 7, y + 2, Gold3);
        }
        (int footX, int footY) = Post(0);
        (int topX, int topY) = Post(flight.Steps - 1);
        part.Line(footX, footY - 7, topX, topY - 7, Gold4);
        part.Line(footX, footY - 8, topX, topY - 8, Gold2);
        part.Line(footX, footY - 9, topX, topY - 9, Gold2);
        part.Fill(footX - 1, footY - 10, 3, 3, Gold1);
    }

    /// <summary>
    /// The order counts: Whole paints the layers in order of value, so the back must come first and
    /// the rail last.
    /// </summary>
    enum Layer { Back, Side, Rail }

    /// <summary>Six cells: back, side and rail of the one that rises to the right, back, side and rail of the other.</summary>
    static void Escalators(Canvas canvas)
    {
        (Layer Layer, bool ToRight)[] cells =
            [(Layer.Back, true), (Layer.Side, true), (Layer.Back, false), (Layer.Side, false), (Layer.Rail, true), (Layer.Rail, false)];
        // Three cells to a row. Above are back and side of the right one and back of the left one;
        // below are side of the left one, then the rails of both.
        for (int i = 0; i < cells.Length; i++)
        {
            var part = new Canvas(64, 58);
            Escalator(part, cells[i].Layer, cells[i].ToRight);
            canvas.Put(part, i % 3 * 64, i / 3 * 58);
        }
    }

    static void Escalator(Canvas part, Layer layer, bool toRight)
    {
        const int Begin = 12, End = 52, Low = 46, High = 4;
        const int LowPlate = 3, HighPlate = 8;
        // Riders of the mirrored one are led five pixels further left.
        int Place(int x) => toRight ? x : 58 - x;
        // Runs over the slope and the flat plates at both ends, from 9 to 59. Surface clamps, so
        // the plates lie level at 46 and 4.
        for (int along = Begin - LowPlate; along < End + HighPlate; along++)
        {
            int x = Place(along), y = Surface(along);
            bool moving = along is >= Begin and < End;
            switch (layer)
            {
                case Layer.Back:
                    part[x, y - 11] = Ink;
                    part[x, y - 10] = Slate3;
                    // Gleams in the glass follow x and not along, so they lean the same way in
                    // both directions. The 60 keeps the remainder from going negative and, as a
                    // multiple of 12, does not move the pattern.
                    for (int row = -9; row < 0; row++) part[x, y + row] = (x + row + 60) % 12 < 2 ? White : Sky1;
                    // Four columns share one step, at the height of the slope in their middle:
                    // columns 28 to 31 take Surface(30) = 27, though the slope itself falls from
                    // 29 to 26 there.
                    int step = Surface(along / 4 * 4 + 2);
                    part.Column(x, y, y + 7, Slate4);
                    part[x, step] = along % 4 == 0 ? Gold2 : White;
                    part[x, step + 1] = Slate1;
                    part.Column(x, step + 2, step + 4, moving ? Slate3 : Slate2);
                    break;
                case Layer.Side:
                    part[x, y + 5] = White;
                    part.Column(x, y + 6, y + 7, Slate1);
                    part[x, y + 8] = Teal2;
                    part.Column(x, y + 9, y + 10, Slate2);
                    part[x, y + 11] = Slate4;
                    break;
                default:
                    part[x, y - 4] = Slate4;
                    part[x, y - 3] = Ink;
                    // Supports at 14, 24, 34, 44 and 54 along the way.
                    if (along % 10 == 4) part.Column(x, y - 2, y + 4, Slate1);
                    break;
            }
        }

        static int Surface(int along) => (int)Math.Round(Low - Math.Clamp((along - Begin) / (double)(End - Begin), 0, 1) * (Low - High));
    }

    /// <summary>Shown enlarged when it has been built.</summary>
    static void Whole(Canvas canvas, bool toRight)
    {
        foreach (Layer layer in Enum.GetValues<Layer>()) Escalator(canvas, layer, toRight);
    }

    static void Small(Canvas canvas, bool toRight)
    {
        // Rise and Width stay those of Narrow. Here the steps come after the far rail and hide the
        // feet of its posts.
        Flight flight = Narrow with { Steps = 5, Foot = 26, Run = 12, Left = 2 };
        Rail(canvas, flight, toRight, near: false);
        Steps(canvas, flight, toRight);
        Rail(canvas, flight, toRight, near: true);
    }
}
