/*
 * Paints the festive hall and the store's little bags, both for its own set and for other families
 * through Hall and Bag. The Hall with a platform first calls the plain Hall, which fills the whole
 * canvas, and only adds a stage, so anything a card shows has to be drawn after either of them.
 * Minis lays out six cells through Mini, and Bag paints that same row again to cut one figure out,
 * so a change to a figure shows up everywhere.
 */
using static Brenquist.ContentBuilder.Art.Colour;

namespace Brenquist.ContentBuilder.Art.Families;

/// <summary>The hall of good news, and the store's little bags who cheer there or hang their heads.</summary>
sealed class Celebration : Family
{
    const string Set = "common2";
    const int MiniWidth = 18, MiniHeight = 24;

    public override IEnumerable<Picture> Pictures =>
    [
        Paint(Set, 15, "minis", 6 * MiniWidth, MiniHeight, Minis),
        Paint(Set, 31, "hall", 180, 80, canvas => Hall(canvas, platform: 57)),
        Paint(Set, 102, "merchant", 36, 20, Merchant),
    ];

    /// <summary>The hall with a platform in its middle, whose top is on the given row; the floor at both sides is free.</summary>
    public static void Hall(Canvas canvas, int platform)
    {
        Hall(canvas);
        // The stage always ends on row 73, so a higher top gives a taller front: 18 rows for
        // platform 56, 17 for 57. Its trimming is placed from the top and reaches row 10 of the
        // stage, which the height has to allow for.
        canvas.Thing(canvas.Width / 2 - 35, platform, 70, 74 - platform, stage =>
        {
            int foot = stage.Height - 1;
            stage.Fill(0, 0, 70, stage.Height, Red3);
            stage.Fill(0, 0, 70, 4, Red2);
            stage.Row(0, 69, 0, Red1);
            stage.Row(0, 69, 4, Gold1);
            stage.Row(0, 69, 5, Gold3);
            for (int x = 5; x < 66; x += 8) stage.Spans(x, 7, Gold2, "1-3 0-4 1-3 2");
            stage.Row(0, 69, foot, Red4);
        });
    }

    /// <summary>Curtains and streamers, and a sun of light on a dark wall: whatever a card shows stands before it.</summary>
    public static void Hall(Canvas canvas)
    {
        const int Floor = 60;
        int width = canvas.Width, right = width - 1, middle = width / 2;
        canvas.Fill(Navy);
        // Starting at the remainder of the middle puts one of the stripes exactly on the centre
        // line, whatever the width.
        for (int x = middle % 15; x < width; x += 15) canvas.Column(x, 0, Floor, Night);
        canvas.Ellipse(middle - 63, Floor - 57, 126, 114, Sky3);
        canvas.Ellipse(middle - 60, Floor - 54, 120, 108, Cream1);
        for (int y = 0; y < Floor; y++)
        {
            for (int x = 0; x < width; x++)
            {
                // The half circle above the floor is split into 15 sectors of 12 degrees, and the
                // odd ones turn white. An odd count makes left and right mirror each other, helped
                // by the 0.5 that measures from pixel centres. Straight up, at x = 90 and y = 0,
                // the value is about 7.46, so sector 7 is a ray. Only Cream1 is replaced, which
                // keeps the rim and the wall as they are.
                bool ray = (int)(Math.Atan2(Floor - y, x + 0.5 - middle) * 15 / Math.PI) % 2 == 1;
                if (ray && canvas[x, y] == Cream1) canvas[x, y] = White;
            }
        }

        // The floor hides the lower half of the sun, so it must follow the rays. The curtains come
        // later still, because their outer folds hang two rows down onto it.
        canvas.Fill(0, Floor, width, canvas.Height - Floor, Wood1);
        canvas.Row(0, right, Floor, Wood4);
        canvas.Row(0, right, Floor + 1, Cream2);
        for (int x = -20; x < width; x += 14) canvas.Line(x + 18, Floor + 2, x, canvas.Height - 1, Wood2);
        canvas.Row(0, right, canvas.Height - 1, Wood3);

        foreach (bool atRight in (bool[])[false, true])
        {
            for (int i = 0; i < 20; i++)
            {
                // The hem rises in a curve towards the middle: fold 0 ends at row 62, fold 10 at
                // 62 - 14 = 48 and fold 19 at 62 - 51 = 11. Counting i from the edge mirrors the
                // other side.
                int drop = 62 - i * i / 7, x = atRight ? right - i : i;
                Colour fold = (i % 5) switch { 0 => Red4, 1 => Red3, 4 => Red3, _ => Red2 };
                canvas.Column(x, 0, drop, fold);
                canvas.Column(x, drop - 2, drop - 1, Gold2);
                canvas[x, drop] = Gold4;
            }
        }
        Bunting(canvas, 14, right - 14);
    }

    static void Bunting(Canvas canvas, int from, int to)
    {
        Ramp[] flags = [Ramp.Red, Ramp.Gold, Ramp.Teal, Ramp.Pink, Ramp.Leaf, Ramp.Blue];
        int count = (to - from) / 9;
        for (int i = 0; i < count; i++)
        {
            // The place runs from -1 to 1 along the string, and its square makes the string sag.
            // With 16 flags the outermost hang at row 7 and the middle ones at row 14. Pixels that
            // do not fill a whole step of 9 stay empty at the right end.
            double place = (i + 0.5) / count * 2 - 1;
            int x = from + i * 9 + 2, y = 14 - (int)(place * place * 8);
            canvas.Row(x - 2, x + 6, y - 1, Wood4);
            canvas.Spans(x, y, flags[i % flags.Length].Base, "0-5 0-5 1-4 1-4 2-3");
            canvas.Spans(x, y, flags[i % flags.Length].Light, "0-1 0 1 1 2");
        }
    }

    /// <summary>One of the bags, with its feet on row 22: 1 stands, 2 jumps.</summary>
    public static Canvas Bag(int mini)
    {
        var all = new Canvas(6 * MiniWidth, MiniHeight);
        Minis(all);
        return all.Cut(mini * MiniWidth, 0, MiniWidth, MiniHeight);
    }

    /// <summary>Crouches, stands, jumps, is sad in two ways; last the shadow that stays on the floor.</summary>
    static void Minis(Canvas canvas)
    {
        // For figures on the ground top + height must be 20, because the legs start there and the
        // toes stay on row 22. A crouching bag is therefore lower at the top, not at the feet;
        // only the jumping one ends earlier, at 16.
        Mini(canvas, 0, top: 11, height: 9, mood: 0, arms: 3);
        Mini(canvas, 1, top: 8, height: 12, mood: 0, arms: 1);
        Mini(canvas, 2, top: 4, height: 12, mood: 1, arms: -4);
        Mini(canvas, 3, top: 9, height: 11, mood: -1, arms: 4);
        Mini(canvas, 4, top: 10, height: 10, mood: -2, arms: 4);
        canvas.Spans(5 * MiniWidth + 3, 22, Slate4, "1-10 2-9");
    }

    /// <summary>
    /// A mood below 0 gives blue paper, lower eyes and a frown, and -2 adds tears; 1 shuts the eyes
    /// with joy. The sign of arms says whether the hands point down (positive) or up, and any size
    /// above 2 adds one more pixel, so 3 and 4 look alike.
    /// </summary>
    static void Mini(Canvas canvas, int cell, int top, int height, int mood, int arms)
    {
        Ramp paper = mood < 0 ? Ramp.Blue : Ramp.Red;
        var bag = new Canvas(MiniWidth, MiniHeight);
        int foot = top + height;
        bag.Spans(6, top - 3, Gold3, "1-4 0,5 0,5");
        bag.Fill(4, top, 10, height, paper.Base);
        bag.Row(4, 13, top, paper.Light);
        bag.Column(4, top, foot - 1, paper.Light);
        bag.Column(13, top + 1, foot - 1, paper.Shade);
        bag.Row(4, 13, foot - 1, paper.Shade);
        int eyes = top + 3 + (mood < 0 ? 1 : 0);
        if (mood == 1)
        {
            // Eyes shut with joy.
            bag.Spans(6, eyes, Ink, "1,4 0,2,3,5");
            bag.Fill(8, eyes + 3, 2, 2, White);
        }
        else
        {
            bag.Fill(6, eyes, 1, 2, Ink);
            bag.Fill(11, eyes, 1, 2, Ink);
            if (mood == 0) bag.Row(8, 9, eyes + 2, White);
            else bag.Spans(7, eyes + 3, Night, "1-2 0,3");
            if (mood == -2) bag.Dots(White, (6, eyes + 2), (11, eyes + 2), (6, eyes + 3));
        }
        bag.Dots(Gold2, (3, top + 4), (2, top + 4 + Math.Sign(arms)), (14, top + 4), (15, top + 4 + Math.Sign(arms)));
        if (Math.Abs(arms) > 2) bag.Dots(Gold2, (2, top + 4 + Math.Sign(arms) * 2), (15, top + 4 + Math.Sign(arms) * 2));
        // The jumper's toes hang two rows below its own body, on row 18. Across all figures
        // nothing is painted outside columns 2 to 15 and rows 1 to 22, which leaves room for the
        // outline added below.
        int toes = cell == 2 ? foot + 2 : 22;
        bag.Column(6, foot, toes, Wood3);
        bag.Column(11, foot, toes, Wood3);
        bag.Row(5, 6, toes, Wood4);
        bag.Row(10, 11, toes, Wood4);
        canvas.Put(bag.Outlined(), cell * MiniWidth, 0);
    }

    static void Merchant(Canvas canvas)
    {
        canvas.Put(Grid.Named("merchant-left").Paint().Framed(), 0, 0);
        canvas.Put(Grid.Named("merchant-right").Paint().Framed(), 18, 0);
    }
}
