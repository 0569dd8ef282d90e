using static Brenquist.ContentBuilder.Art.Colour;

namespace Brenquist.ContentBuilder.Art.Families;

/// <summary>
/// A controller's buttons, for hints. Nobody can know whose letters are on them, so they are told by shape and place. In
/// a text each is shown at a quarter of what it counts as: a painted pixel is then a pixel of the game.
/// </summary>
sealed class PadGlyphs : Family
{
    const int Columns = 8, Size = 12, Inner = Size - 2, Middle = 4;

    /// <summary>Bits of directions, in the order of the program's buttons.</summary>
    const int Left = 1, Up = 2, Right = 4, Down = 8, All = 15;

    static readonly (int Bit, int X, int Y)[] Directions = [(Left, -1, 0), (Up, 0, -1), (Right, 1, 0), (Down, 0, 1)];

    /// <summary>In the order of the program's numbers.</summary>
    static readonly Action<Canvas>[] Glyphs =
    [
        Face(Down), Face(Right), Face(Left), Face(Up), Stick('L', pressed: true), Stick('R', pressed: true),
        Shoulder('L'), Shoulder('R'), Trigger('L'), Trigger('R'), Sign(Plus), Sign(Minus),
        Cross(Left), Cross(Up), Cross(Right), Cross(Down),
        Stick('L', Left), Stick('L', Up), Stick('L', Right), Stick('L', Down),
        Stick('R', Left), Stick('R', Up), Stick('R', Right), Stick('R', Down),
        Rail('L', 1), Rail('L', 6), Rail('R', 1), Rail('R', 6),
        Cross(0), Stick('L'), Stick('R'), Sign(House),
        Cross(0), Cross(All), Cross(Up | Down), Cross(Left | Right),
        Stick('L'), Stick('L', All), Stick('L', Up | Down), Stick('L', Left | Right),
        Stick('R'), Stick('R', All), Stick('R', Up | Down), Stick('R', Left | Right),
    ];

    public override IEnumerable<Picture> Pictures =>
    [
        Paint("dovezudu", 13, "pad-glyphs", Columns * Size, (Glyphs.Length + Columns - 1) / Columns * Size, canvas =>
        {
            for (int i = 0; i < Glyphs.Length; i++)
            {
                // Dark with a light contour: one of the two stands out on any ground.
                var glyph = new Canvas(Inner, Inner);
                Glyphs[i](glyph);
                canvas.Put(glyph.Framed(White), i % Columns * Size, i / Columns * Size);
            }
        }) with { CountsAs = (Columns * Size * 4, (Glyphs.Length + Columns - 1) / Columns * Size * 4) },
    ];

    static void Disc(Canvas canvas) => canvas.Ellipse(0, 0, Inner, Inner, Night);

    /// <summary>Four buttons in a cross, one of them lit.</summary>
    static Action<Canvas> Face(int lit) => canvas =>
    {
        Disc(canvas);
        foreach (var (bit, x, y) in Directions) canvas.Fill(Middle + 3 * x, Middle + 3 * y, 2, 2, bit == lit ? Gold2 : Slate3);
    };

    static Action<Canvas> Cross(int lit) => canvas =>
    {
        canvas.Fill(3, 0, 4, Inner, Night);
        canvas.Fill(0, 3, Inner, 4, Night);
        canvas.Fill(Middle, Middle, 2, 2, Slate3);
        foreach (var (bit, x, y) in Directions) canvas.Fill(Middle + 3 * x, Middle + 3 * y, 2, 2, (bit & lit) != 0 ? Gold2 : Slate3);
    };

    /// <summary>A ring with a cap: at rest with its letter, tilted with a tip on the side.</summary>
    static Action<Canvas> Stick(char side, int tilted = 0, bool pressed = false) => canvas =>
    {
        Disc(canvas);
        var (cap, light) = side == 'L' ? (Sky3, Sky2) : (Red3, Red2);
        if (tilted == 0)
        {
            if (pressed) canvas.Ellipse(0, 0, Inner, Inner, Gold2);
            canvas.Ellipse(1, 1, Inner - 2, Inner - 2, cap);
            Letter(canvas, side, 3, 2, White);
            return;
        }
        var tips = Directions.Where(direction => (direction.Bit & tilted) != 0).ToArray();
        canvas.Fill(3 + tips.Sum(tip => tip.X), 3 + tips.Sum(tip => tip.Y), 4, 4, light);
        foreach (var (_, x, y) in tips) canvas.Fill(Middle + 4 * x, Middle + 4 * y, 2, 2, Gold2);
    };

    static Action<Canvas> Shoulder(char side) => canvas => Key(canvas, side, top: 2, letter: 3);

    /// <summary>Below the shoulder button, and longer.</summary>
    static Action<Canvas> Trigger(char side) => canvas =>
    {
        Key(canvas, side, top: 0, letter: 4);
        canvas.Row(2, 7, 2, Slate3);
    };

    static void Key(Canvas canvas, char side, int top, int letter)
    {
        canvas.Plate(0, top, Inner, Inner - top - (top == 0 ? 0 : 1), Night, 1);
        canvas[side == 'L' ? 1 : Inner - 2, top] = None;
        canvas[side == 'L' ? 0 : Inner - 1, top + 1] = None;
        Letter(canvas, side, 3, letter, Gold2);
    }

    /// <summary>One of the two small buttons on the inner edge of half a controller.</summary>
    static Action<Canvas> Rail(char side, int lit) => canvas =>
    {
        canvas.Plate(0, 2, Inner, 6, Night);
        foreach (int x in (int[])[1, 6]) canvas.Fill(x, 4, 3, 2, x == lit ? Gold2 : side == 'L' ? Sky3 : Red3);
    };

    static Action<Canvas> Sign(Action<Canvas> paint) => canvas =>
    {
        Disc(canvas);
        paint(canvas);
    };

    static void Plus(Canvas canvas)
    {
        Minus(canvas);
        canvas.Fill(Middle, 2, 2, 6, Gold2);
    }

    static void Minus(Canvas canvas) => canvas.Fill(2, Middle, 6, 2, Gold2);

    static void House(Canvas canvas) => canvas.Spans(2, 2, Gold2, "2-3 1-4 0-5 1-4 1,4");

    static void Letter(Canvas canvas, char letter, int x, int y, Colour colour) =>
        canvas.Spans(x, y, colour, letter == 'L' ? "0 0 0 0 0-3" : "0-2 0,3 0-2 0,2 0,3");
}
