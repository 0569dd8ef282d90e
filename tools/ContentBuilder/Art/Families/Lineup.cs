using static Brenquist.ContentBuilder.Art.Colour;

namespace Brenquist.ContentBuilder.Art.Families;

/// <summary>The list of other products: its page, and the pieces that the program cuts out at fixed places.</summary>
sealed class Lineup : Family
{
    const string Set = "lineup";
    const int Page = 320, RowWidth = 254, RowHeight = 70;

    public override IEnumerable<Picture> Pictures =>
    [
        Paint(Set, 0, "lineup_window", Page, Page, Window),
        Paint(Set, 1, "lineup_parts", 512, 236, Parts),
    ];

    static void Window(Canvas canvas)
    {
        canvas.Plate(0, 0, Page, Page, Sky3, 4);
        canvas.Plate(1, 1, Page - 2, Page - 2, Navy, 3);
        canvas.Plate(10, 8, Page - 20, 28, UiLine, 3);
        canvas.Plate(11, 9, Page - 22, 26, Sky0, 2);
        canvas.Row(14, Page - 15, 33, Sky1);
        canvas.Plate(24, 42, 288, 238, Night, 4);
        canvas.Plate(293, 50, 12, 222, Navy, 3);
    }

    static void Parts(Canvas canvas)
    {
        Row(canvas, 1, Gold2, Sky3, Navy);
        Row(canvas, 74, Sky3, Navy, Night);
        canvas.Plate(258, 2, 20, 128, Night, 0);
        canvas.Fill(258, 2, 20, 2, Sky3);
        canvas.Fill(258, 128, 20, 2, Sky3);
        Thumb(canvas, 145, Ramp.Navy);
        Thumb(canvas, 191, new(Gold1, Gold2, Gold3, Gold4));
        Button(canvas, 147, 175, 127, 28);

        Canvas hand = Grid.Named("hand").Paint().Framed(Navy), arrow = Grid.Named("arrow-page").Paint().Framed(Navy);
        for (int frame = 0; frame < 2; frame++)
        {
            canvas.Put(hand, 283 + 30 * frame + 4 * frame, 5);
            canvas.Put(arrow, 302 + 21 * frame + 2 * frame, 29, mirrored: true);
            PutArrow(canvas, 341 + 40 * frame, 1, 38, 30, frame, fromRight: false);
            PutArrow(canvas, 420 + 36 * frame, 1, 35, 30, frame, fromRight: true);
            PutArrow(canvas, 280 + 32 * frame, 49, 31, 32, frame, fromRight: false);
            PutArrow(canvas, 376 - 32 * frame, 49, 31, 32, frame, fromRight: true);
        }
    }

    /// <summary>A hollow for the picture at the left, and room for two lines.</summary>
    static void Row(Canvas canvas, int y, Colour rim, Colour face, Colour hollow)
    {
        canvas.Plate(1, y, RowWidth, RowHeight, rim, 4);
        canvas.Plate(3, y + 2, RowWidth - 4, RowHeight - 4, face, 3);
        canvas.Plate(7, y + 6, 70, RowHeight - 12, hollow, 3);
    }

    static void Thumb(Canvas canvas, int y, Ramp colour)
    {
        canvas.Plate(1, y, 12, 45, colour.Dark, 2);
        canvas.Plate(2, y + 1, 10, 43, colour.Base, 2);
        canvas.Column(3, y + 3, y + 41, colour.Light);
    }

    static void Button(Canvas canvas, int x, int y, int width, int height)
    {
        canvas.Plate(x, y, width, height, Gold1, 4);
        canvas.Plate(x + 1, y + 1, width - 2, height - 2, Gold4, 3);
        canvas.Plate(x + 2, y + 2, width - 4, height - 6, Gold3, 3);
        canvas.Row(x + 5, x + width - 6, y + 3, Gold2);
    }

    /// <summary>Towards the words in the middle; the second frame is a step nearer.</summary>
    static void PutArrow(Canvas canvas, int x, int y, int width, int height, int frame, bool fromRight)
    {
        const int step = 4;
        Canvas arrow = Pointer();
        int room = width - arrow.Width;
        canvas.Put(arrow, x + (fromRight ? room - step * frame : step * frame), y + (height - arrow.Height) / 2, mirrored: fromRight);
    }

    static Canvas Pointer()
    {
        const int length = 13;
        var pointer = new Canvas(length, 2 * length - 1);
        for (int x = 0; x < length; x++)
        {
            pointer.Column(x, x, 2 * length - 2 - x, x == 0 ? Gold3 : Gold2);
            pointer[x, x] = Gold1;
            pointer[x, 2 * length - 2 - x] = Gold3;
        }
        return pointer.Framed(Navy);
    }
}
