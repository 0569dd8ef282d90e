using static Brenquist.ContentBuilder.Art.Colour;

namespace Brenquist.ContentBuilder.Art.Families;

/// <summary>The paper shopping bag with a face that helps outside the game: it waits, explains and asks.</summary>
static class Mascot
{
    public const int Width = 48, Height = 52;

    const int Left = 9, Top = 14, BagWidth = 30, BagHeight = 33, Side = 5;

    /// <param name="cheers">Both hands up and the eyes closed with joy.</param>
    public static void Paint(Canvas canvas, int x, int y, bool cheers)
    {
        var bag = new Canvas(Width, Height);
        Legs(bag);
        if (cheers)
        {
            Arm(bag, Left, 30, 3, 20);
            Arm(bag, Left + BagWidth - 1, 30, Width - 4, 20);
        }
        else
        {
            Arm(bag, Left, 30, 4, 37);
            Arm(bag, Left + BagWidth - 1, 30, Width - 4, 21);
        }
        Bag(bag, cheers);
        canvas.Put(bag, x, y);
    }

    /// <summary>Both hands hold a game pad before the body.</summary>
    public static void PaintWithPad(Canvas canvas, int x, int y, Ramp pad, bool presses)
    {
        const int Room = 64, BagLeft = (Room - Width) / 2, BagTop = Room - Height - 2;
        var picture = new Canvas(Room, Room);
        var bag = new Canvas(Width, Height);
        Legs(bag);
        Bag(bag, laughs: false);
        picture.Put(bag, BagLeft, BagTop + (presses ? 1 : 0));
        picture.Thing(16, 41, 32, 14, shape =>
        {
            shape.Spans(0, 0, pad.Base, "4-11,20-27 2-29 1-30 0-31 0-31 0-31 0-31 0-31 0-31 0-10,21-31 0-8,23-31 0-7,24-31 1-6,25-30 2-5,26-29");
            shape.Spans(0, 0, pad.Light, "4-11,20-27 2-3 1 0 0");
            shape.Spans(0, 9, pad.Shade, "8-10,29-31 7-8,30-31 6-7,30-31 4-6,28-30 3-5,27-29");
            shape.Fill(6, 3, 2, 6, Night);
            shape.Fill(4, 5, 6, 2, Night);
            shape.Dots(Gold1, (24, 3), (24, 4), (25, 3), (25, 4));
            shape.Dots(Red1, (27, 5), (27, 6), (28, 5), (28, 6));
            shape.Dots(Mint1, (24, 7), (24, 8), (25, 7), (25, 8));
        });
        Hand(picture, 13, 45);
        Hand(picture, 46, presses ? 43 : 45);
        canvas.Put(picture, x, y);
    }

    static void Legs(Canvas canvas)
    {
        foreach (int x in (int[])[Left + 6, Left + 18])
        {
            canvas.Thing(x, 44, 5, 7, leg =>
            {
                leg.Fill(1, 0, 3, 4, Wood1);
                leg.Plate(0, 3, 5, 4, Red2);
                leg.Row(1, 3, 3, Red1);
                leg.Row(0, 4, 6, Red3);
            }, shadow: false);
        }
    }

    static void Arm(Canvas canvas, int x0, int y0, int x1, int y1)
    {
        canvas.Thing(0, 0, Width, Height, arm =>
        {
            for (int offset = -1; offset <= 1; offset++) arm.Line(x0, y0 + offset, x1, y1 + offset, offset == 1 ? Wood1 : Cream2);
        }, shadow: false);
        Hand(canvas, x1 - 2, y1 - 2);
    }

    static void Hand(Canvas canvas, int x, int y) => canvas.Thing(x, y, 5, 5, hand =>
    {
        hand.Plate(0, 0, 5, 5, Cream2);
        hand.Spans(0, 0, Cream1, "1-3 0-2 0");
    }, shadow: false);

    static void Bag(Canvas canvas, bool laughs)
    {
        canvas.Thing(Left + 7, 2, 16, 13, handles =>
        {
            handles.Spans(0, 0, Gold4, "4-11 2-13 1-4,11-14 1-3,12-14 0-2,13-15 0-2,13-15 0-2,13-15 0-2,13-15 0-2,13-15 0-2,13-15 0-2,13-15 0-2,13-15 0-2,13-15");
            handles.Spans(0, 0, Gold2, ". 4-11 2-3,12-13 2,13 1,14 1,14 1,14 1,14 1,14 1,14 1,14 1,14 1,14");
        }, shadow: false);
        canvas.Thing(Left, Top, BagWidth, BagHeight, bag =>
        {
            int front = BagWidth - Side;
            bag.Fill(Cream1);
            bag.Row(0, BagWidth - 1, 0, White);
            bag.Column(0, 0, BagHeight - 1, White);
            bag.Fill(front, 0, Side, BagHeight, Cream2);
            bag.Column(front, 0, BagHeight - 1, Wood1);
            bag.Line(front + 2, 0, front + 2, BagHeight - 8, Wood1);

            // The shop's own stripes, like its awnings.
            for (int x = 0; x < BagWidth; x++)
            {
                bool red = x / 5 % 2 == 0;
                bag.Column(x, BagHeight - 7, BagHeight - 1, red ? x < front ? Red2 : Red3 : x < front ? White : Slate1);
            }
            bag.Row(0, BagWidth - 1, BagHeight - 8, Wood1);
            Face(bag, laughs);
        }, shadow: false);
    }

    static void Face(Canvas bag, bool laughs)
    {
        if (laughs)
        {
            bag.Spans(4, 8, Ink, "1-3,13-15 0-4,12-16 0,4,12,16");
            bag.Spans(9, 14, Red4, "0-6 0-6 1-5 2-4");
            bag.Spans(9, 16, Red1, "2-4 2-4");
        }
        else
        {
            bag.Spans(5, 6, Ink, "0-2,12-14 0-2,12-14 0-2,12-14 0-2,12-14 0-2,12-14");
            bag.Dots(White, (5, 6), (5, 7), (17, 6), (17, 7));
            bag.Spans(9, 13, Red4, "0,6 0-1,5-6 1-5");
        }
        bag.Spans(2, 12, Pink2, "0-3,17-20 0-3,17-20");
    }
}
