/*
 * Paints five entries of the device layer's set: account padlocks and icons, policy labels,
 * transfer frames, large-screen buttons and a mouse mark. Pictures ties each number and size to a
 * painter, and each painter places its cells at fixed offsets that have to fit that size. The
 * painters share small helpers that hold no state and work only on the canvas and values handed to
 * them. Later strokes cover earlier ones, so the order of calls within a painter is part of the
 * drawing.
 */
using static Brenquist.ContentBuilder.Art.Colour;

namespace Brenquist.ContentBuilder.Art.Families;

/// <summary>Buttons and signs of the device layer's own screens: accounts, moving to another device, pads, policies.</summary>
sealed class DeviceButtons : Family
{
    const string Set = "dovezudu";
    /// <summary>
    /// These are cell sizes: an icon's plate is Icon - 2 wide and starts one pixel in, which leaves
    /// a clear pixel all round.
    /// </summary>
    const int Icon = 32, Lock = 64;
    const int LabelWidth = 100, LabelHeight = 18, SmallWidth = 40, SmallHeight = 20;
    const int ReviewWidth = 36, ReviewHeight = 24, ReviewScale = 3;

    /// <summary>
    /// CountsAs is twice the painted size both ways, as 160 by 64 counts as 320 by 128, so the two
    /// change together. DeviceLayer and DeviceScreens fill the same set, and none of the numbers
    /// given there recurs here.
    /// </summary>
    public override IEnumerable<Picture> Pictures =>
    [
        Paint(Set, 5, "accounts", 160, 64, Accounts) with { CountsAs = (320, 128) },
        .. PaintWord(Set, 6, "policies", 200, 56, "プライバシーポリシー", "Privacy policy", Policies),
        Paint(Set, 10, "transfer", 80, 16, Transfer),
        Paint(Set, 17, "desktop-buttons", 172, 72, DesktopButtons) with { CountsAs = (344, 144) },
        Paint(Set, 18, "mouse", 24, 24, Mouse),
    ];

    /// <summary>The blue plate of every button that leads out of the game, as the language button has it.</summary>
    public static void Plate(Canvas canvas, int x, int y, int width, int height)
    {
        // Each layer leaves a strip of the one beneath. With y = 0 and height 30, Navy ends at row
        // 28, so Night shows at row 29; Sky2 starts at row 3, so rows 1 and 2 stay lighter.
        canvas.Plate(x, y + 1, width, height - 1, Night, 3);
        canvas.Plate(x, y, width, height - 1, Navy, 3);
        canvas.Plate(x + 1, y + 1, width - 2, height - 3, Sky1, 2);
        canvas.Plate(x + 1, y + 3, width - 2, height - 5, Sky2, 2);
        canvas.Row(x + 4, x + width - 5, y + 1, White);
    }

    static void Accounts(Canvas canvas)
    {
        Padlock(canvas, 0, open: false, Ramp.Gold);
        Padlock(canvas, Lock, open: true, Ramp.Steel);
        // Two lock cells come first, so x is 129 and the plates end at column 158 of 160.
        int x = 2 * Lock + 1;
        Plate(canvas, x, 1, Icon - 2, Icon - 2);
        canvas.Thing(x + 7, 6, 16, 19, cup =>
        {
            // Thirteen rows, 0 to 12, meet the stem at row 13. The lone pixels at columns 0 and 15
            // form the handles, with a gap at columns 1 and 14.
            cup.Spans(0, 0, Gold3, "2-13 0-15 0,2-13,15 0,2-13,15 0-1,3-12,14-15 1-14 4-11 5-10 6-9 7-8 7-8 7-8 6-9");
            cup.Spans(0, 0, Gold2, "2-12 2-11 2-11 2-11 3-11 4-10 4-9 5-8 6-8 7 7 7 6-8");
            cup.Spans(0, 0, Gold1, "2-12 3-4 3-4 3-4 4 5");
            cup.Fill(4, 13, 8, 2, Gold4);
            cup.Fill(3, 15, 10, 4, Wood3);
            cup.Row(3, 12, 15, Wood2);
            cup.Row(6, 9, 17, Gold2);
        });
        Plate(canvas, x, Icon + 1, Icon - 2, Icon - 2);
        Device(canvas, x + 4, Icon + 6, Ramp.Steel);
        Device(canvas, x + 18, Icon + 10, Ramp.Gold);
        // The arrow goes on last because it overlaps the edges of both devices.
        canvas.Put(Arrow(White).Framed(Navy), x + 10, Icon + 12);
    }

    static void Padlock(Canvas canvas, int x, bool open, Ramp metal)
    {
        // Closed, the shackle spans rows 14 to 37 and the body, painted later from row 30, hides
        // its end. Open, it spans rows 8 to 31, so two rows of the left leg still sit in the body.
        int lift = open ? 6 : 0;
        canvas.Thing(x + 18, 14 - lift, 28, 24, shackle =>
        {
            // The plates are taller than the 24 rows of the shackle, so their lower rounding falls
            // outside and the legs run straight down.
            shackle.Plate(0, 0, 28, 40, Slate2, 9);
            shackle.Plate(1, 1, 24, 40, Slate1, 9);
            shackle.Plate(6, 6, 16, 40, None, 5);
            // Clears the right leg from row 24 of the picture on, which leaves six empty rows
            // above the body.
            if (open) shackle.Fill(20, 16, 8, 8, None);
        }, shadow: false);
        canvas.Thing(x + 13, 30, 38, 28, body =>
        {
            body.Plate(0, 0, 38, 28, metal.Shade, 3);
            body.Plate(0, 0, 36, 26, metal.Base, 3);
            body.Row(3, 32, 1, metal.Light);
            body.Column(1, 3, 22, metal.Light);
            body.Row(2, 34, 6, metal.Shade);
            body.Row(2, 34, 21, metal.Shade);
            body.Ellipse(15, 9, 8, 8, Night);
            body.Fill(17, 14, 4, 6, Night);
        });
    }

    static void Device(Canvas canvas, int x, int y, Ramp body) => canvas.Thing(x, y, 8, 14, device =>
    {
        device.Plate(0, 0, 8, 14, body.Base);
        device.Row(1, 6, 0, body.Light);
        device.Fill(1, 2, 6, 8, Night);
        device.Spans(1, 2, Sky3, "0-3 0-2 0-1 0");
        device.Row(3, 4, 12, body.Dark);
    });

    /// <summary>
    /// Points right, its tip at column 8 of the fourth row. It comes without a frame, so each
    /// caller picks the frame's colour.
    /// </summary>
    static Canvas Arrow(Colour colour)
    {
        var arrow = new Canvas(9, 7);
        arrow.Spans(0, 0, colour, "5 5-6 0-7 0-8 0-7 5-6 5");
        return arrow;
    }

    static void Policies(Canvas canvas, string word)
    {
        Label(canvas, 0, 0, LabelWidth, LabelHeight, pressed: false);
        Label(canvas, LabelWidth, 0, LabelWidth, LabelHeight, pressed: true);
        canvas.Write(word, 0, 0, LabelWidth, LabelHeight, Navy);
        // One row lower than the raised word, since Label moves a pressed face down by one.
        canvas.Write(word, LabelWidth, 1, LabelWidth, LabelHeight, Navy);
        for (int pressed = 0; pressed < 2; pressed++)
        {
            // The same pair without words, then a small pair; 18 + 18 + 20 rows make up the height
            // of 56.
            Label(canvas, pressed * LabelWidth, LabelHeight, LabelWidth, LabelHeight, pressed == 1);
            Label(canvas, pressed * SmallWidth, 2 * LabelHeight, SmallWidth, SmallHeight, pressed == 1);
        }
    }

    /// <summary>Light enough for the black words that the program writes on it.</summary>
    static void Label(Canvas canvas, int x, int y, int width, int height, bool pressed)
    {
        // This plate fixes the foot while the face moves. At height 18 a raised face covers rows 1
        // to 15 above two rows of Navy; a pressed one covers rows 2 to 16 above one, and row 0
        // stays empty.
        canvas.Plate(x, y + 1, width, height - 1, Navy, 2);
        int top = y + (pressed ? 1 : 0);
        canvas.Plate(x, top, width, height - 1, Navy, 2);
        canvas.Plate(x + 1, top + 1, width - 2, height - 3, pressed ? Gold2 : Sky0);
        canvas.Row(x + 2, x + width - 3, top + 1, pressed ? Gold1 : White);
        canvas.Row(x + 2, x + width - 3, top + height - 3, pressed ? Gold3 : Sky1);
    }

    /// <summary>Out of this device, then into it.</summary>
    static void Transfer(Canvas canvas)
    {
        for (int i = 0; i < 2; i++)
        {
            int x = i * 40;
            // Device and record swap sides between the frames, while the arrow points right in
            // both: from the device to the record, then from the record to the device.
            Device(canvas, x + (i == 0 ? 5 : 27), 1, Ramp.Steel);
            canvas.Put(Arrow(i == 0 ? Gold2 : Mint1).Framed(Ink), x + (i == 0 ? 15 : 13), 4);
            canvas.Thing(x + (i == 0 ? 28 : 3), 3, 8, 10, record =>
            {
                record.Fill(Cream1);
                record.Row(0, 7, 0, White);
                record.Spans(0, 2, Wood1, "1-6 . 1-6 . 1-4");
            });
        }
    }

    static void DesktopButtons(Canvas canvas)
    {
        // Painted small and then enlarged to 108 by 72, so its pixels come out three times as
        // coarse as those of the icons beside it.
        var review = new Canvas(ReviewWidth, ReviewHeight);
        Plate(review, 0, 0, ReviewWidth, ReviewHeight);
        review.Thing(4, 4, 28, 13, balloon =>
        {
            balloon.Plate(0, 0, 28, 11, White, 2);
            balloon.Spans(5, 11, White, "0-2 0");
            // Three stars, at x = 2, 10 and 18, each seven pixels wide.
            for (int x = 2; x < 24; x += 8) balloon.Spans(x, 3, Gold3, "3 2-4 0-6 1-5 1-2,4-5");
        });
        canvas.Put(review.Enlarged(ReviewScale), 0, 0);

        int left = ReviewWidth * ReviewScale + 1;
        Plate(canvas, left, 1, Icon - 2, Icon - 2);
        canvas.Thing(left + 4, 9, 22, 13, pad =>
        {
            pad.Spans(0, 0, Slate1, "3-7,14-18 1-20 0-21 0-21 0-21 0-21 0-21 0-21 0-21 0-6,15-21 0-5,16-21 0-4,17-21 1-3,18-20");
            pad.Spans(0, 0, White, "3-7,14-18 1-2 0 0 0");
            pad.Fill(5, 3, 1, 5, Night);
            pad.Fill(3, 5, 5, 1, Night);
            pad.Dots(Red2, (17, 3), (17, 4), (18, 3), (18, 4));
            pad.Dots(Sky3, (15, 6), (15, 7), (16, 6), (16, 7));
        });
        left += Icon;
        Plate(canvas, left, 1, Icon - 2, Icon - 2);
        canvas.Thing(left + 3, 9, 24, 13, keys =>
        {
            keys.Plate(0, 0, 24, 13, Slate1);
            keys.Row(1, 22, 0, White);
            // Integer division shifts the second row: y = 2 starts at column 2 and fits seven
            // keys, y = 5 starts at column 3 and fits six.
            for (int y = 2; y < 8; y += 3) for (int x = 2 + y / 5; x < 21; x += 3) keys.Fill(x, y, 2, 2, Slate4);
            keys.Fill(6, 9, 12, 2, Slate4);
        });
    }

    static void Mouse(Canvas canvas) => canvas.Thing(5, 2, 14, 20, mouse =>
    {
        mouse.Plate(0, 0, 14, 20, Slate1, 4);
        mouse.Plate(0, 0, 12, 18, White, 4);
        // The rows widen step by step to stay inside the plate's rounded corner; the Navy lines
        // come afterwards and close the button's edges.
        mouse.Spans(7, 0, Gold3, "0-2 0-3 0-4 0-5 0-6 0-6 0-6 0-6");
        mouse.Spans(7, 1, Gold2, "0-2 0-3 0-4 0-5 0-5 0-5");
        mouse.Column(6, 0, 8, Navy);
        mouse.Row(0, 13, 8, Navy);
        mouse.Fill(6, 3, 2, 3, Night);
    });
}
