using static Brenquist.ContentBuilder.Art.Colour;

namespace Brenquist.ContentBuilder.Art.Families;

/// <summary>Season and weather in the top bar: four discs of 22 × 20, five squares of 20 × 20.</summary>
sealed class Seasons : Family
{
    public override IEnumerable<Picture> Pictures =>
    [
        Paint("common2", 56, "seasons", 188, 20, Paint),
    ];

    static void Paint(Canvas canvas)
    {
        Action<Canvas>[] seasons = [Spring, Summer, Autumn, Winter], weather = [Sun, Cloud, Rain, Snow, Fever];
        for (int i = 0; i < seasons.Length; i++)
        {
            var disc = new Canvas(22, 20);
            seasons[i](disc);
            canvas.Put(disc, i * 22, 0);
        }
        for (int i = 0; i < weather.Length; i++)
        {
            var square = new Canvas(20, 20);
            weather[i](square);
            canvas.Put(square, 88 + i * 20, 0);
        }
    }

    static void Disc(Canvas canvas, Colour light, Colour shade)
    {
        canvas.Ellipse(1, 0, 20, 20, Night);
        canvas.Ellipse(2, 1, 18, 18, shade);
        canvas.Ellipse(2, 1, 17, 16, light);
    }

    /// <summary>Cherry blossom.</summary>
    static void Spring(Canvas canvas)
    {
        Disc(canvas, White, Pink1);
        foreach ((int x, int y) in ((int, int)[])[(9, 2), (14, 6), (12, 11), (6, 11), (4, 6)])
        {
            canvas.Ellipse(x, y, 5, 5, Pink2);
            canvas.Dots(Pink1, (x + 1, y + 1), (x + 2, y + 1));
        }
        canvas.Fill(10, 8, 3, 3, Gold2);
        canvas[10, 8] = Gold1;
    }

    /// <summary>A slice of melon.</summary>
    static void Summer(Canvas canvas)
    {
        Disc(canvas, Sky1, Sky2);
        canvas.Spans(4, 6, Red2, "0-13 0-13 1-12 1-12 2-11 3-10 5-8");
        canvas.Spans(4, 6, Red1, "1-6 1-3 2-3 . . . .");
        canvas.Spans(3, 6, White, "0,15 0,15 1,14 1,14 2,13 3,12 4-5,10-11 6-9");
        canvas.Spans(2, 6, Leaf3, "0,17 0,17 1,16 1,16 2,15 3,14 4-5,12-13 6-7,10-11 8-9");
        canvas.Dots(Ink, (8, 8), (12, 8), (10, 10), (15, 8));
    }

    /// <summary>A maple leaf.</summary>
    static void Autumn(Canvas canvas)
    {
        Disc(canvas, Gold1, UiPick);
        canvas.Spans(4, 3, Gold4, "6-7 6-7 5-8 1,5-8,12 1-2,5-8,11-12 0-13 1-12 2-11 3-10 2-11 1-5,8-12 6-7 6-7");
        canvas.Spans(4, 3, Gold3, "6 6 5-6 5-6 5-6 1-5 2-6 3-6 4-6 3-5");
        canvas.Column(10, 6, 13, Red3);
    }

    /// <summary>A snowman.</summary>
    static void Winter(Canvas canvas)
    {
        Disc(canvas, Sky2, Sky3);
        canvas.Ellipse(5, 9, 12, 9, Slate1);
        canvas.Ellipse(5, 9, 10, 8, White);
        canvas.Ellipse(7, 3, 8, 8, Slate1);
        canvas.Ellipse(7, 3, 7, 7, White);
        canvas.Spans(7, 1, Red2, "2-5 1-6 0-7");
        canvas.Row(9, 10, 1, Red1);
        canvas.Dots(Ink, (9, 6), (12, 6));
        canvas.Dots(Gold3, (10, 7), (11, 7));
        canvas.Row(8, 13, 10, Leaf3);
        canvas.Dots(Ink, (11, 12), (11, 14));
    }

    static void Sky(Canvas canvas, Colour high, Colour low)
    {
        canvas.Fill(high);
        canvas.Fill(0, 11, 20, 9, low);
    }

    static void Sun(Canvas canvas)
    {
        Sky(canvas, Sky2, Sky1);
        canvas.Spans(2, 2, Gold2, "7-8 2,7-8,13 3,12 . . . . 0-1,14-15 0-1,14-15 . . . . 3,12 2,7-8,13 7-8");
        canvas.Ellipse(5, 5, 10, 10, Gold3);
        canvas.Ellipse(5, 5, 9, 9, Gold2);
        canvas.Spans(7, 6, Gold1, "1-3 0-2 0-1");
    }

    static void Puff(Canvas canvas, int y, Colour light, Colour shade)
    {
        canvas.Spans(2, y, light, "6-10 4-12 3-13 1-14 0-15 0-15 0-15 1-14");
        canvas.Spans(2, y, shade, ". . . 13-14 12-15 . 1-15 1-14");
    }

    static void Cloud(Canvas canvas)
    {
        Sky(canvas, Sky2, Sky1);
        Puff(canvas, 6, White, Slate1);
    }

    static void Rain(Canvas canvas)
    {
        Sky(canvas, Slate3, Slate2);
        Puff(canvas, 2, Slate1, Slate2);
        for (int i = 0; i < 4; i++) canvas.Spans(3 + i * 4, 11 + i % 2 * 2, Sky3, "1 1 0 0");
    }

    static void Snow(Canvas canvas)
    {
        Sky(canvas, Slate2, Slate1);
        Puff(canvas, 2, White, Sky1);
        foreach ((int x, int y) in ((int, int)[])[(3, 12), (9, 11), (15, 12), (6, 16), (12, 16)]) canvas.Fill(x, y, 2, 2, White);
        foreach ((int x, int y) in ((int, int)[])[(3, 14), (9, 13), (15, 14), (6, 18), (12, 18)]) canvas.Row(x, x + 1, y, Slate2);
    }

    /// <summary>A star among confetti.</summary>
    static void Fever(Canvas canvas)
    {
        Sky(canvas, Pink3, Pink2);
        canvas.Spans(3, 3, Gold2, "6-7 6-7 5-8 0-13 0-13 1-12 2-11 3-10 3-10 2-11 2-5,8-11 1-3,10-12");
        canvas.Spans(3, 3, Gold1, "6 6 5-6 1-6 2-5 3-4");
        canvas.Dots(White, (2, 2), (17, 3), (3, 17), (16, 17));
        canvas.Dots(Mint1, (4, 3), (15, 2), (1, 13), (18, 12));
    }
}
