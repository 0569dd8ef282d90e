/*
 * Paints the frame of the screen: top and bottom bars, menu rows, help strip, gauge, month header
 * and small signs. Pictures pairs each number and size with a painter, which gets a canvas and
 * fills it from back to front, so later calls cover earlier ones. The three top-bar parts share
 * Ground, which keeps their edges level where they meet; Well sinks the fields for digits.
 * Coordinates are written for the sizes in the list, so a size and its painter have to change
 * together.
 */
using static Brenquist.ContentBuilder.Art.Colour;

namespace Brenquist.ContentBuilder.Art.Families;

/// <summary>The bars round the view and what lies on them. The program puts digits, icons and texts at fixed places.</summary>
sealed class Bars : Family
{
    const string Set = "common2";
    const int Height = 22;

    /// <summary>
    /// PaintWord yields a sequence, hence the spread; its painter runs with a word as parameter and
    /// must suit the Japanese and the English one.
    /// </summary>
    public override IEnumerable<Picture> Pictures =>
    [
        Paint(Set, 1, "menu-rows", 157, 62, MenuRows),
        Paint(Set, 4, "bottom-bar", 240, Height, BottomBar),
        Paint(Set, 10, "help-strip", 176, Height, HelpStrip),
        .. PaintWord(Set, 11, "popularity", 62, 20, "人気", "Fans", Popularity),
        Paint(Set, 12, "speaker", 30, 23, Speaker),
        Paint(Set, 14, "heart-plate", 52, 16, HeartPlate),
        Paint(Set, 47, "next", 12, 10, Next),
        Paint(Set, 57, "month-header", 136, 26, MonthHeader),
        Paint(Set, 119, "top-bar-left", 124, Height, TopBarLeft),
        Paint(Set, 120, "top-bar", 720, Height, TopBarMiddle),
        Paint(Set, 121, "top-bar-right", 4, Height, TopBarRight),
    ];

    /// <summary>
    /// Covers all 22 rows: the fill takes 0 to 18, and the edge lines below it 19 to 21. Call it
    /// first, as it paints over what is there.
    /// </summary>
    static void Ground(Canvas canvas)
    {
        int right = canvas.Width - 1;
        canvas.Fill(0, 0, canvas.Width, 19, Navy);
        canvas.Row(0, right, 0, Sky3);
        canvas.Row(0, right, 1, UiList);
        canvas.Row(0, right, 18, Night);
        canvas.Row(0, right, 19, Gold3);
        canvas.Row(0, right, 20, Gold4);
        canvas.Row(0, right, 21, Ink);
    }

    /// <summary>
    /// Takes one row more than its height, for the bright lower lip: at y 3 and height 14 the well
    /// fills rows 3 to 16 and the lip lies on 17. The dark row under the upper rim makes it look
    /// sunk.
    /// </summary>
    static void Well(Canvas canvas, int x, int y, int width, int height, Colour fill)
    {
        canvas.Plate(x, y, width, height, Night);
        canvas.Plate(x + 1, y + 1, width - 2, height - 2, fill);
        canvas.Row(x + 2, x + width - 3, y + 1, Palette.Darker(fill));
        canvas.Row(x + 1, x + width - 2, y + height, Sky3);
    }

    /// <summary>Wells for year, month and week; the groove at the right fills while the week goes by.</summary>
    static void TopBarLeft(Canvas canvas)
    {
        Ground(canvas);
        Well(canvas, 27, 3, 20, 14, Night);
        Well(canvas, 59, 3, 19, 14, Night);
        Well(canvas, 89, 3, 12, 14, Night);
        // The groove cuts through the bar's gold edge too, so it has to follow Ground. Its inside
        // is columns 117 to 120, rows 1 to 20.
        canvas.Fill(116, 0, 6, 22, Night);
        canvas.Fill(117, 1, 4, 20, UiList);
        canvas.Column(117, 1, 20, Navy);
        canvas.Column(122, 0, 21, Sky3);
    }

    static void TopBarMiddle(Canvas canvas)
    {
        Ground(canvas);
        // Night stays visible on row 2 alone: the light band covers rows 3 to 16, and Sky3 takes
        // row 17.
        canvas.Fill(0, 2, canvas.Width, 16, Night);
        canvas.Fill(0, 3, canvas.Width, 14, Sky0);
        canvas.Row(0, canvas.Width - 1, 3, Sky1);
        canvas.Row(0, canvas.Width - 1, 17, Sky3);
        canvas.Thing(5, 5, 10, 10, coin =>
        {
            coin.Ellipse(0, 0, 10, 10, Gold3);
            // The smaller disc sits at the upper left, so the darker gold remains as a rim at the
            // lower right.
            coin.Ellipse(0, 0, 9, 9, Gold2);
            coin.Spans(2, 1, Gold1, "1-4 0-1 0 0");
            coin.Fill(4, 3, 2, 4, Gold4);
        });
    }

    static void TopBarRight(Canvas canvas)
    {
        Ground(canvas);
        // Carries the middle's light band on by one pixel and closes it with column 1. That column
        // stops short of rows 2 and 17, where the dots sit, which rounds the corners.
        canvas.Fill(0, 3, 1, 14, Sky0);
        canvas.Column(1, 3, 16, Night);
        canvas.Dots(Night, (0, 2), (0, 17));
    }

    static void BottomBar(Canvas canvas)
    {
        canvas.Fill(Navy);
        canvas.Row(0, 239, 0, Ink);
        canvas.Row(0, 239, 1, Gold3);
        canvas.Row(0, 239, 2, Night);
        canvas.Row(0, 239, 3, Sky3);
        canvas.Row(0, 239, 20, Night);
        canvas.Row(0, 239, 21, Night);
    }

    /// <summary>Plain and chosen rows of the main menu, then of the menus beside it. Their words are light.</summary>
    static void MenuRows(Canvas canvas)
    {
        // The columns, 82 and 75 wide, add up to the picture's 157, and two rows of 31 to its 62.
        foreach ((int x, int width) in ((int, int)[])[(0, 82), (82, 75)])
        {
            MenuRow(canvas, x, 0, width, new Ramp(Sky3, Navy, Night, Night), Sky3);
            MenuRow(canvas, x, 31, width, new Ramp(Red1, Red2, Red3, Red4), Gold2);
        }
    }

    /// <summary>
    /// Plates lie inside one another, each leaving a rim of the one before. The outermost is one
    /// pixel narrower than the width and 30 high in a step of 31, so a clear line parts
    /// neighbouring rows. Ink shows below because the rim plate is a row shorter.
    /// </summary>
    static void MenuRow(Canvas canvas, int x, int y, int width, Ramp face, Colour rim)
    {
        canvas.Plate(x, y, width - 1, 30, Ink, 2);
        canvas.Plate(x, y, width - 1, 29, rim, 2);
        canvas.Plate(x + 1, y + 1, width - 3, 27, face.Dark);
        canvas.Plate(x + 2, y + 2, width - 5, 24, face.Base);
        canvas.Fill(x + 2, y + 22, width - 5, 4, face.Shade);    // below the word
        canvas.Row(x + 3, x + width - 5, y + 2, face.Light);
    }

    /// <summary>Left end with room for a face, a middle to be stretched, right end.</summary>
    static void HelpStrip(Canvas canvas)
    {
        var strip = new Canvas(64, Height);
        strip.Plate(0, 0, 64, Height, Navy, 2);
        strip.Plate(1, 1, 62, Height - 2, Mint1);
        strip.Plate(2, 2, 60, Height - 4, White);
        strip.Row(3, 60, 19, Sky1);
        // Three pieces of one strip, at 0, 40 and 160, with clear gaps between. The middle piece
        // comes from columns 30 to 39, away from the round corners, so each of its rows has one
        // colour and can be stretched.
        canvas.Put(strip.Cut(0, 0, 32, Height), 0, 0);
        canvas.Fill(2, 2, 17, 18, Sky2);
        canvas.Fill(2, 2, 17, 9, Sky1);
        canvas.Column(19, 2, 19, Mint1);
        canvas.Put(strip.Cut(30, 0, 10, Height), 40, 0);
        canvas.Put(strip.Cut(48, 0, 16, Height), 160, 0);
    }

    /// <summary>The plate with the word, the groove of the gauge on row 13, and below the plate the gauge's filling.</summary>
    static void Popularity(Canvas canvas, string word)
    {
        canvas.Plate(0, 0, 62, 17, Night, 2);
        canvas.Plate(1, 1, 60, 12, Sky0);
        canvas.Row(2, 59, 1, White);
        // Lettering taller than 7 pixels starts two rows higher, to stay clear of the groove.
        canvas.Write(word, 4, Lettering.Measure(word).Height > 7 ? 2 : 4, Pink3);
        canvas.Fill(1, 12, 60, 1, Night);
        canvas.Fill(1, 13, 60, 3, Navy);
        // As wide and as high as the groove on rows 13 to 15, so that it covers the groove exactly
        // when full.
        canvas.Row(1, 60, 17, Gold1);
        canvas.Row(1, 60, 18, Gold2);
        canvas.Row(1, 60, 19, Gold3);
    }

    static void Speaker(Canvas canvas)
    {
        canvas.Plate(0, 0, 30, 23, Navy, 3);
        canvas.Plate(1, 1, 28, 21, Mint1, 2);
        canvas.Plate(2, 2, 26, 19, Sky2, 2);
        canvas.Plate(2, 2, 26, 10, Sky1, 2);
    }

    /// <summary>
    /// The contour needs a pixel on every side: at (1, 1) the heart with its contour takes columns
    /// 0 to 14. Light and shade stay within the first shape, as a pixel outside it would shift the
    /// contour.
    /// </summary>
    public static void Heart(Canvas canvas, int x, int y) => canvas.Thing(x, y, 13, 12, heart =>
    {
        heart.Spans(0, 0, Red2, "1-4,8-11 0-5,7-12 0-12 0-12 0-12 0-12 1-11 2-10 3-9 4-8 5-7 6");
        heart.Spans(0, 0, Red1, "2-3,9-10 1-3,8 1-2 1");
        heart.Spans(0, 0, Red3, ". 12 12 12 11-12 11-12 10-11 9-10 8-9 7-8 6-7 6");
        heart.Dots(White, (3, 1), (2, 2));
    }, shadow: false);

    static void HeartPlate(Canvas canvas)
    {
        canvas.Plate(9, 1, 43, 14, Night, 2);
        canvas.Plate(10, 2, 41, 12, Rose.Base);
        canvas.Row(11, 49, 2, Rose.Light);
        // Cuts the plate's left end away so that the heart stands on clear ground; column 15 then
        // gives the plate a new left edge.
        canvas.Fill(0, 0, 15, 15, None);
        canvas.Column(15, 2, 13, Night);
        Heart(canvas, 1, 1);
    }

    static readonly Ramp Rose = new(White, White, Pink1, Pink2);

    static void Next(Canvas canvas) => canvas.Thing(1, 1, 10, 7, arrow =>
    {
        // The last row is left out, which leaves room for the contour under the tip.
        arrow.Spans(0, 0, Gold2, "0-9 0-9 1-8 2-7 3-6 4-5 .");
        arrow.Row(0, 9, 0, Gold1);
        arrow.Spans(0, 1, Gold3, "8-9 7-8 6-7 5-6 5");
    }, shadow: false);

    static void MonthHeader(Canvas canvas)
    {
        canvas.Plate(0, 0, 136, 26, Night, 2);
        canvas.Plate(0, 0, 136, 25, Navy, 2);
        canvas.Row(2, 133, 1, Sky3);
        Well(canvas, 14, 7, 20, 14, Night);
        Well(canvas, 51, 7, 20, 14, Night);
        // Drawn after the bright line on row 1, which the square interrupts.
        canvas.Fill(95, 1, 24, 24, Night);
        canvas.Fill(96, 2, 22, 22, Sky0);
    }
}
