using static Brenquist.ContentBuilder.Art.Colour;

namespace Brenquist.ContentBuilder.Art.Families;

/// <summary>Dialogs, the language chooser and touch marks: there before any of the game's own pictures.</summary>
sealed class DeviceLayer : Family
{
    const string Set = "dovezudu";
    const int GlintFrames = 16, GlintWidth = 18;

    public override IEnumerable<Picture> Pictures =>
    [
        Paint(Set, 0, "language", 32, 32, LanguageButton) with { CountsAs = (64, 64) },
        Paint(Set, 1, "balloon", 24, 18, Balloon),
        Paint(Set, 2, "window", 96, 48, Window),
        .. PaintWord(Set, 3, "word-new", GlintFrames * GlintWidth, 9, "new", "new", New, "new").Select(picture => picture with { CountsAs = (384, 12) }),
        Paint(Set, 19, "phone", 150, 310, Phone),
        new(Set, 25, "touch", 80, 80, TouchRing),
    ];

    static void LanguageButton(Canvas canvas)
    {
        canvas.Plate(1, 2, 30, 30, Night, 3);
        canvas.Plate(1, 1, 30, 29, Navy, 3);
        canvas.Plate(2, 2, 28, 27, Sky1, 2);
        canvas.Plate(2, 4, 28, 25, Sky2, 2);
        canvas.Row(5, 26, 2, White);
        canvas.Thing(6, 6, 17, 17, globe =>
        {
            globe.Ellipse(0, 0, 17, 17, Sky3);
            globe.Ellipse(0, 0, 15, 15, Sky2);
            globe.Spans(0, 2, Leaf2, "4-8 3-9,12 2-8,11-13 1-6,11-14 1-5,12-15 2-4 3-5 4-7 4-8 5-8 5-8 6-7 6");
            globe.Spans(0, 7, Leaf3, "13-15 12-15 11-15 12-14 12-13");
            globe.Spans(0, 2, Leaf1, "4-6 3-5 2-3 1");
            globe.Dots(White, (5, 1), (6, 1), (4, 2));
        });
        canvas.Thing(16, 16, 13, 9, speech =>
        {
            speech.Plate(0, 0, 13, 7, White);
            speech.Spans(8, 7, White, "0-2 1-2");
            speech.Dots(Navy, (3, 3), (6, 3), (9, 3));
        });
    }

    /// <summary>
    /// A balloon in nine pieces, stretched by the program, and its tail beside it. Three of the tail's rows lie over the
    /// words, one opens the outline, and two stick out.
    /// </summary>
    static void Balloon(Canvas canvas)
    {
        canvas.Plate(0, 0, 14, 18, Navy, 3);
        canvas.Plate(1, 1, 12, 16, White, 2);
        canvas.Row(4, 9, 16, Slate1);
        canvas.Spans(14, 3, White, "3-5 4");
        canvas.Spans(14, 4, Navy, "3,5 4");
    }

    /// <summary>A window in nine tiles, its title bar, then three bars: plain, chosen, and the language in use.</summary>
    static void Window(Canvas canvas)
    {
        canvas.Plate(0, 0, 24, 24, Navy, 2);
        canvas.Plate(1, 1, 22, 22, Mint1);
        canvas.Plate(2, 2, 20, 20, Sky0);

        canvas.Plate(24, 0, 24, 20, Night, 2);
        canvas.Plate(24, 0, 24, 19, Navy, 2);
        canvas.Row(26, 45, 1, Sky3);
        canvas.Row(25, 46, 17, Mint1);

        Bar(canvas, 48, 0, 16, UiLine, Ramp.White);
        Bar(canvas, 72, 0, 16, Gold3, Ramp.Night with { Base = Night, Light = Navy, Shade = Night });
        Bar(canvas, 0, 24, 20, Gold4, new Ramp(White, Gold1, UiPick, Gold3));
    }

    static void Bar(Canvas canvas, int x, int y, int height, Colour rim, Ramp face)
    {
        canvas.Plate(x, y, 24, height, rim, 2);
        canvas.Plate(x + 1, y + 1, 22, height - 2, face.Base);
        canvas.Row(x + 2, x + 21, y + 1, face.Light);
        canvas.Row(x + 2, x + 21, y + height - 2, face.Shade);
    }

    /// <summary>A glint runs over the word once in sixteen frames.</summary>
    static void New(Canvas canvas, string grid)
    {
        Canvas shape = Grid.Named(grid).Paint(Ramp.Gold).Padded();
        for (int frame = 0; frame < GlintFrames; frame++)
        {
            Canvas lit = shape.Cut(0, 0, shape.Width, shape.Height);
            for (int y = 0; y < lit.Height; y++)
            {
                for (int x = 0; x < lit.Width; x++)
                {
                    if (lit[x, y] != None) lit[x, y] = Lit(x, y, glint: frame * 3 - 6);
                }
            }
            canvas.Put(lit.Outlined(colour: Red4), frame * GlintWidth, 0);
        }

        // The glint is a slanted stripe with softer sides; without it the lower half is darker.
        static Colour Lit(int x, int y, int glint) => (glint - x - y / 2) switch
        {
            0 or 1 => White,
            -1 or 2 => Gold1,
            _ => y > 4 ? Gold3 : Gold2,
        };
    }

    /// <summary>
    /// What a phone without a frame hides of its screen, at half its size: the corners, the camera's housing at the left
    /// and at the right, and the bar at the foot.
    /// </summary>
    static void Phone(Canvas canvas)
    {
        const int corner = 40, housingWidth = 35, housingHeight = 310, rounding = 14;
        canvas.Fill(0, 0, 2 * corner, 2 * corner, Ink);
        canvas.Ellipse(0, 0, 2 * corner, 2 * corner, None);
        int left = 2 * corner, right = left + housingWidth;
        // Each housing is rounded towards the screen's middle.
        canvas.Ellipse(right - 2 * rounding, 0, 2 * rounding, 2 * rounding, Ink);
        canvas.Ellipse(right - 2 * rounding, housingHeight - 2 * rounding, 2 * rounding, 2 * rounding, Ink);
        canvas.Ellipse(right, 0, 2 * rounding, 2 * rounding, Ink);
        canvas.Ellipse(right, housingHeight - 2 * rounding, 2 * rounding, 2 * rounding, Ink);
        canvas.Fill(left, 0, housingWidth - rounding, housingHeight, Ink);
        canvas.Fill(right + rounding, 0, housingWidth - rounding, housingHeight, Ink);
        canvas.Fill(left, rounding, 2 * housingWidth, housingHeight - 2 * rounding, Ink);
        canvas.Fill(0, left, 2 * corner, 3, Ink);
    }

    /// <summary>White that fades inwards and outwards in steps; the program adds it to the screen while it grows.</summary>
    static Bitmap TouchRing()
    {
        const double Middle = 31, Thickness = 8;
        const int Steps = 5;
        var ring = new Bitmap(80, 80);
        for (int y = 0; y < 80; y++)
        {
            for (int x = 0; x < 80; x++)
            {
                double distance = Math.Sqrt(Math.Pow(x - 39.5, 2) + Math.Pow(y - 39.5, 2));
                double strength = 1 - Math.Abs(distance - Middle) / Thickness;
                if (strength > 0) ring[x, y] = new Rgba(255, 255, 255, (byte)(Math.Ceiling(strength * Steps) / Steps * 200));
            }
        }
        return ring;
    }
}
