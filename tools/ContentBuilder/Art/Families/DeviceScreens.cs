/*
 * Paints the device layer's waiting ring, saving mark, help page, mascot poses, start-up logo,
 * review pieces, backdrop, language names and review window. Pictures ties numbers and sizes to
 * painters, and Sheets then cuts cells out of pictures 11 and 14, so moving anything in Poses or
 * Review means changing those cells too. Most painters draw in palette colours on a Canvas;
 * Waiting sets a Bitmap's pixels itself because it needs graded alpha. Shapes kept as named grids
 * and the mascot come from Grid and Mascot.
 */
using static Brenquist.ContentBuilder.Art.Colour;

namespace Brenquist.ContentBuilder.Art.Families;

/// <summary>Waiting, saving, help, the question for a review, and what lies around the game on a large screen.</summary>
sealed class DeviceScreens : Family
{
    const string Set = "dovezudu";
    /// <summary>
    /// The help picture stacks these: 170 + 36 + 64 rows give its height of 270.
    /// </summary>
    const int PanelWidth = 310, PanelHeight = 170, HandSize = 36, PadSize = 64;
    const int DiscSize = 128, RingSize = 96, Dots = 12;

    public override IEnumerable<Picture> Pictures =>
    [
        new(Set, 4, "waiting", DiscSize + RingSize, DiscSize, Waiting),
        Paint(Set, 7, "saving", 16, 16, Disk),
        Paint(Set, 8, "dark-strip", 8, 8, canvas => canvas.Fill(Ink)),
        Paint(Set, 9, "help", PanelWidth, 270, Help),
        Paint(Set, 11, "mascot", 2 * Mascot.Width, Mascot.Height, Poses),
        WithColours(Paint(Set, 12, "start-up-logo", 216, 64, StartUpLogo), (Lav3, 0x293139)),
        Paint(Set, 14, "review", 180, 34, Review),
        Paint(Set, 15, "backdrop", 64, 64, Backdrop),
        Paint(Set, 16, "titles", 256, 294, Titles),
        Paint(Set, 34, "review-window", 48, 68, ReviewWindow),
    ];

    /// <summary>The layers that the page asks for by number; those before them show nothing.</summary>
    public override IEnumerable<Sheet> Sheets =>
    [
        new(Set, 30, "review",
        [[
            .. Enumerable.Repeat(new Cell(14, 0, 0, 0, 0, 0, 0), 12),
            new(11, 0, 0, Mascot.Width, Mascot.Height, 66, 33),
            new(11, Mascot.Width, 0, Mascot.Width, Mascot.Height, 66, 33),
            new(14, 0, 0, 180, 24, 0, 0),
            new(14, 0, 24, 14, 10, 0, 0),
        ]]),
    ];

    /// <summary>A soft dark disc, and on it a ring of dots that fade one after the other; the program turns the ring.</summary>
    static Bitmap Waiting()
    {
        const double DiscRadius = 60, SoftEdge = 16, RingRadius = 38, DotRadius = 7;
        const int Steps = 8;
        Rgba dark = Palette.Rgba(Night), rim = Palette.Rgba(Navy), light = Palette.Rgba(White);
        var picture = new Bitmap(DiscSize + RingSize, DiscSize);
        for (int y = 0; y < DiscSize; y++)
        {
            for (int x = 0; x < DiscSize; x++)
            {
                double inside = Math.Clamp((DiscRadius - Distance(x, y, DiscSize / 2)) / SoftEdge, 0, 1);
                if (inside > 0) picture[x, y] = dark with { A = (byte)(Math.Ceiling(inside * Steps) / Steps * 160) };
            }
        }
        for (int dot = 0; dot < Dots; dot++)
        {
            double angle = -dot * 2 * Math.PI / Dots, middleX = RingSize / 2 + RingRadius * Math.Sin(angle), middleY = RingSize / 2 - RingRadius * Math.Cos(angle);
            byte strength = (byte)(255 - dot * 19);
            for (int y = 0; y < RingSize; y++)
            {
                for (int x = 0; x < RingSize; x++)
                {
                    double away = Math.Sqrt(Math.Pow(x + 0.5 - middleX, 2) + Math.Pow(y + 0.5 - middleY, 2));
                    if (away < DotRadius) picture[DiscSize + x, y] = (away < DotRadius - 1.5 ? light : rim) with { A = strength };
                }
            }
        }
        return picture;
    }

    static double Distance(int x, int y, int middle) => Math.Sqrt(Math.Pow(x + 0.5 - middle, 2) + Math.Pow(y + 0.5 - middle, 2));

    static void Disk(Canvas canvas) => canvas.Thing(2, 2, 12, 12, disk =>
    {
        disk.Plate(0, 0, 12, 12, Sky3);
        disk.Column(0, 1, 10, Sky2);
        disk.Fill(3, 0, 6, 4, Slate1);
        disk.Fill(6, 1, 2, 2, Navy);
        disk.Fill(2, 6, 8, 6, White);
        disk.Row(3, 8, 8, Slate2);
        disk.Row(3, 8, 10, Slate2);
    }, shadow: false);

    /// <summary>The page about the pad that moves a pointer: its panel, then the hand's and the mascot's two frames.</summary>
    static void Help(Canvas canvas)
    {
        canvas.Plate(0, 0, PanelWidth, PanelHeight, Navy, 3);
        canvas.Plate(1, 1, PanelWidth - 2, PanelHeight - 2, Mint1, 2);
        canvas.Plate(2, 2, PanelWidth - 4, PanelHeight - 4, Sky1);
        canvas.Fill(2, 104, PanelWidth - 4, PanelHeight - 106, Sky2);
        canvas.Row(2, PanelWidth - 3, 104, Sky3);
        canvas.Plate(15, 10, 281, 88, UiLine, 3);
        canvas.Plate(16, 11, 279, 86, White, 2);

        // A small screen with buttons, over which the hand moves.
        canvas.Thing(72, 109, 82, 50, screen =>
        {
            screen.Plate(0, 0, 82, 50, Slate3, 3);
            screen.Plate(1, 1, 80, 47, Slate2, 2);
            screen.Fill(4, 4, 74, 41, Night);
            screen.Fill(5, 5, 72, 39, Navy);
            for (int row = 0; row < 2; row++)
            {
                for (int column = 0; column < 3; column++)
                {
                    bool chosen = (row, column) == (0, 0);
                    screen.Plate(9 + column * 23, 9 + row * 17, 19, 13, chosen ? Gold3 : Sky3);
                    screen.Plate(9 + column * 23, 9 + row * 17, 19, 12, chosen ? Gold2 : Sky2);
                }
            }
        });
        foreach (int x in (int[])[161, 166, 171]) canvas.Plate(x, 133, 3, 3, White, 0);

        for (int frame = 0; frame < 2; frame++)
        {
            canvas.Put(Hand().Enlarged(2), frame * HandSize + (frame == 0 ? 0 : 2), PanelHeight);
            Mascot.PaintWithPad(canvas, frame * PadSize, PanelHeight + HandSize, Ramp.Red, frame == 1);
            Mascot.PaintWithPad(canvas, (2 + frame) * PadSize, PanelHeight + HandSize, Ramp.Navy, frame == 1);
        }
    }

    static Canvas Hand() => Grid.Named("hand").Paint().Framed(Navy);

    static void Poses(Canvas canvas)
    {
        Mascot.Paint(canvas, 0, 0, cheers: false);
        Mascot.Paint(canvas, Mascot.Width, 0, cheers: true);
    }

    /// <summary>An emblem without words, for every language: the mascot between golden stars.</summary>
    static void StartUpLogo(Canvas canvas)
    {
        canvas.Fill(Lav3);
        foreach (int x in (int[])[18, 38, 58, 151, 171, 191])
        {
            Star(canvas, x, 30, Gold4);
            Star(canvas, x, 29, Gold2);
        }
        canvas.Row(18, 64, 44, Gold4);
        canvas.Row(151, 197, 44, Gold4);
        Mascot.Paint(canvas, (canvas.Width - Mascot.Width) / 2, 6, cheers: true);
    }

    static void Star(Canvas canvas, int x, int y, Colour colour) => canvas.Spans(x, y, colour, "3 3 2-4 0-6 2-4 3 3");

    /// <summary>The mascot's balloon, its tail in the middle, and a small hand.</summary>
    static void Review(Canvas canvas)
    {
        canvas.Plate(0, 0, 180, 20, Navy, 4);
        canvas.Plate(1, 1, 178, 18, White, 3);
        canvas.Row(5, 174, 18, Slate1);
        canvas.Spans(85, 19, Navy, "0-10 1-9 2-8 3-7 4-6");
        canvas.Spans(85, 18, White, "1-9 2-8 3-7 4-6 5");
        canvas.Put(Grid.Named("hand-small").Paint().Framed(Navy), 0, 24);
    }

    /// <summary>Faint bags and stars on night blue; they go on over every edge.</summary>
    static void Backdrop(Canvas canvas)
    {
        canvas.Fill(Night);
        foreach ((int x, int y) in ((int, int)[])[(8, 6), (40, 38)])
        {
            canvas.Spans(x, y, Navy, "5-10 4,11 4,11 4,11");
            canvas.Fill(x, y + 4, 16, 16, Navy);
            canvas.Spans(x + 3, y + 8, Night, "1-3,6-8 0-9 0-9 1-8 2-7 3-6 4-5");
        }
        foreach ((int x, int y) in ((int, int)[])[(44, 12), (12, 44)]) Star(canvas, x, y, Navy);
    }

    /// <summary>Two names of languages that the program's letters can't write.</summary>
    static void Titles(Canvas canvas)
    {
        canvas.Put(Grid.Named("name-thai").Paint().Enlarged(3), 104, 210);
        canvas.Put(Grid.Named("name-hindi").Paint().Enlarged(3), 104, 252);
    }

    /// <summary>Nine pieces and a title row, as the device layer's other window, but with broader pieces.</summary>
    static void ReviewWindow(Canvas canvas)
    {
        canvas.Plate(0, 0, 48, 48, Navy, 3);
        canvas.Plate(1, 1, 46, 46, Mint1, 2);
        canvas.Plate(2, 2, 44, 44, Sky0);
        canvas.Plate(0, 48, 48, 20, Night, 3);
        canvas.Plate(0, 48, 48, 19, Navy, 3);
        canvas.Row(3, 44, 49, Sky3);
        canvas.Row(1, 46, 65, Mint1);
    }
}
