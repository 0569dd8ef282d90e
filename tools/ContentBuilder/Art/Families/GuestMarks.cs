using static Brenquist.ContentBuilder.Art.Colour;

namespace Brenquist.ContentBuilder.Art.Families;

/// <summary>What shows round guests and over shops while the store runs: hearts, bags, steam, plates, fireworks.</summary>
sealed class GuestMarks : Family
{
    const string Set = "common2";

    public override IEnumerable<Picture> Pictures =>
    [
        Paint(Set, 6, "bag", 14, 8, SmallBags),
        Paint(Set, 7, "bags", 36, 10, Bags),
        Paint(Set, 20, "happiness", 24, 22, Happiness),
        Paint(Set, 21, "hearts", 48, 64, Hearts),
        .. PaintWord(Set, 27, "shop-plates", 92, 19, "品切れ,完売", "Sold out,Closed", ShopPlates),
        Paint(Set, 67, "sale-tag", 20, 20, SaleTag),
        Paint(Set, 68, "regular-star", 9, 9, RegularStar),
        Paint(Set, 73, "table", 30, 12, Table),
        Paint(Set, 74, "basket", 16, 7, Baskets),
        Paint(Set, 75, "fireworks", 245, 40, Fireworks),
        Paint(Set, 76, "steam", 64, 24, Steam),
        Paint(Set, 93, "service-mark", 16, 12, ServiceMark),
        .. PaintWord(Set, 110, "word-fame-up", 40, 24, "評判UP", "Fame up", Ribbon),
        Paint(Set, 118, "ring", 16, 8, Ring),
    ];

    static void Bag(Canvas canvas, int x, int y, int width, int height, Ramp paper) => canvas.Thing(x, y, width, height, bag =>
    {
        bag.Fill(0, 2, width, height - 2, paper.Base);
        bag.Row(0, width - 1, 2, paper.Light);
        bag.Column(width - 1, 3, height - 1, paper.Shade);
        bag.Dots(paper.Shade, (1, 0), (width - 2, 0), (1, 1), (width - 2, 1));
        if (width > 4) bag.Fill(width / 2 - 1, 4, 2, 1, White);
    }, shadow: false);

    static void SmallBags(Canvas canvas)
    {
        Bag(canvas, 1, 1, 5, 6, Ramp.Orange);
        Bag(canvas, 8, 1, 5, 6, Ramp.Orange);
    }

    /// <summary>One purchase, two, many.</summary>
    static void Bags(Canvas canvas)
    {
        Bag(canvas, 3, 2, 6, 7, Ramp.Orange);
        Bag(canvas, 13, 3, 5, 6, Ramp.Teal);
        Bag(canvas, 17, 2, 6, 7, Ramp.Red);
        Bag(canvas, 25, 1, 5, 6, Ramp.Lavender);
        Bag(canvas, 29, 1, 6, 7, Ramp.Gold);
        Bag(canvas, 27, 3, 6, 6, Ramp.Pink);
    }

    /// <summary>The frame, and below it a filling for every heart that the guest has given.</summary>
    static void Happiness(Canvas canvas)
    {
        canvas.Plate(0, 0, 24, 7, Ink);
        canvas.Plate(1, 1, 22, 5, White);
        canvas.Fill(2, 2, 20, 3, Slate4);
        Ramp[] fillings = [Ramp.Leaf, Ramp.Gold, Ramp.Orange, Ramp.Pink, Ramp.Lavender];
        for (int heart = 0; heart < fillings.Length; heart++)
        {
            int y = 7 + heart * 3;
            canvas.Row(2, 21, y, fillings[heart].Light);
            canvas.Row(2, 21, y + 1, fillings[heart].Base);
            canvas.Row(2, 21, y + 2, fillings[heart].Shade);
        }
    }

    static void Heart(Canvas canvas, int x, int y, Ramp blood) => canvas.Thing(x, y, 9, 8, heart =>
    {
        heart.Spans(0, 0, blood.Base, "1-3,5-7 0-8 0-8 0-8 1-7 2-6 3-5 4");
        heart.Spans(0, 0, blood.Light, "1-2,6 0-1 0");
        heart.Spans(0, 0, blood.Shade, ". 8 8 7-8 6-7 5-6 4-5 4");
        heart.Dots(White, (1, 1));
    }, shadow: false);

    /// <summary>Top: a small heart swells. Middle: signs for the number of hearts won. Below: it bursts and fades.</summary>
    static void Hearts(Canvas canvas)
    {
        string[] swelling =
        [
            "0,2 0-2 1", "0-1,3-4 0-4 1-3 2", "1-2,4-5 0-6 0-6 1-5 2-4 3", "1-2,5-6 0-3,4-7 0-7 0-7 1-6 2-5 3-4",
        ];
        for (int frame = 0; frame < 4; frame++)
        {
            int width = 3 + frame * 2 - frame / 3, x = frame * 10 + (10 - width) / 2, y = 6 - frame;
            canvas.Thing(x, y - frame / 2, width, Math.Min(7, 3 + frame * 2), heart => heart.Spans(0, 0, Red2, swelling[frame]), shadow: false);
            canvas[x + frame / 2, y - frame / 2 + frame / 2] = Pink1;
        }

        Heart(canvas, 1, 11, Ramp.Red);
        for (int i = 0; i < 2; i++) Heart(canvas, 12 + i * 5, 11, Ramp.Red);
        for (int i = 0; i < 3; i++) Heart(canvas, 28 + i * 5, 11, Ramp.Red);
        Heart(canvas, 1, 21, Ramp.Pink);
        canvas.Put(Lettering.Shape("4", White).Outlined(colour: Red4), 12, 20);
        Heart(canvas, 21, 21, Ramp.Orange);
        canvas.Put(Lettering.Shape("5+", White).Outlined(colour: Red4), 30, 20);

        for (int frame = 0; frame < 6; frame++)
        {
            int x = frame % 3 * 16, y = 30 + frame / 3 * 16;
            if (frame < 2) Heart(canvas, x + 3, y + 4, frame == 0 ? Ramp.Red : Ramp.Pink);
            int reach = 3 + frame;
            Colour spark = frame switch { < 2 => Red1, < 4 => Pink2, _ => Pink1 };
            foreach ((int dx, int dy) in ((int, int)[])[(0, -1), (1, -1), (1, 0), (1, 1), (0, 1), (-1, 1), (-1, 0), (-1, -1)])
            {
                int size = dx != 0 && dy != 0 ? reach * 3 / 4 : reach;
                int sparkX = x + 7 + dx * size, sparkY = y + 7 + dy * size;
                if (frame is > 0 and < 4) canvas.Fill(sparkX, sparkY, 2, 2, spark);
                else if (frame >= 4 && (dx == 0 || dy == 0)) canvas[Math.Clamp(sparkX, x, x + 15), Math.Clamp(sparkY, y, y + 15)] = spark;
            }
        }
    }

    static void ShopPlates(Canvas canvas, string words)
    {
        string[] plates = words.Split(',');
        Ramp[] paper = [new(White, Gold1, Gold2, Gold3), new(Sky2, Sky3, Navy, Night)];
        for (int i = 0; i < 2; i++)
        {
            var plate = new Canvas(46, 19);
            plate.Balloon(plates[i], paper[i], i == 0 ? Red4 : White);
            canvas.Put(plate, i * 46, 0);
        }
    }

    static void SaleTag(Canvas canvas) => canvas.Thing(1, 1, 18, 18, tag =>
    {
        tag.Spans(0, 2, Red2, "5-12 4-13 3-14 2-15 1-16 0-17 0-17 0-17 0-17 0-17 0-17 0-17 0-17 0-17 0-17 1-16");
        tag.Spans(0, 2, Red1, "5-11 4-5 3-4 2-3 1-2 0-1 0 0 0 0 0 0 0 0");
        tag.Spans(0, 14, Red3, "17 17 0-17 1-16");
        tag.Spans(7, 0, Slate1, "1-2 0,3 0,3 0,3");
        tag.Fill(8, 4, 2, 2, Night);
        tag.Spans(4, 8, White, "0-1,7-8 0-1,6-7 5-6 4-5 3-4 2-3,8-9 1-2,8-9");
    });

    static void RegularStar(Canvas canvas)
    {
        var star = new Canvas(9, 9);
        star.Spans(1, 1, Gold2, "3 3 0-6 1-5 1-5 1-2,4-5 1,5");
        star.Spans(1, 1, Gold1, "3 3 0-3 2");
        canvas.Put(star.Outlined(colour: Wood4), 0, 0);
    }

    static void Table(Canvas canvas)
    {
        canvas.Thing(1, 4, 16, 7, table =>
        {
            table.Fill(0, 0, 16, 2, White);
            table.Fill(1, 2, 14, 2, Slate1);
            for (int x = 2; x < 15; x += 4) table.Column(x, 2, 3, White);
            table.Fill(7, 4, 2, 2, Wood3);
            table.Row(5, 10, 6, Wood4);
        });
        canvas.Spans(6, 1, White, "1-4 0-5");
        canvas.Spans(6, 1, Gold2, "2-3");
        canvas.Spans(6, 3, Red2, "0-5 1-4");
    }

    static void Baskets(Canvas canvas)
    {
        for (int i = 0; i < 2; i++)
        {
            canvas.Thing(i * 8 + 1, 1, 6, 5, basket =>
            {
                basket.Spans(0, 0, Leaf2, "1-2 1-4");
                basket.Spans(0, 0, Red2, "3-4");
                basket.Fill(0, 2, 6, 3, Wood1);
                basket.Row(0, 5, 2, Cream2);
                basket.Dots(Wood2, (1, 3), (3, 3), (5, 3), (0, 4), (2, 4), (4, 4));
            }, shadow: false);
        }
    }

    /// <summary>A rising spark, then a burst in six steps: it opens, hangs, and falls apart.</summary>
    static void Fireworks(Canvas canvas)
    {
        canvas.Column(17, 22, 26, Gold1);
        canvas.Column(17, 27, 31, Gold2);
        canvas.Column(17, 33, 35, Gold3);
        const int Rays = 12;
        double[] reaches = [0, 4, 8, 12, 15, 17, 17], tails = [0, 3, 5, 6, 5, 2, 0];
        for (int frame = 1; frame <= 6; frame++)
        {
            var burst = new Canvas(35, 40);
            for (int ray = 0; ray < Rays; ray++)
            {
                double angle = (ray + 0.5) * Math.PI * 2 / Rays, reach = reaches[frame] * (ray % 2 == 0 ? 1 : 0.7);
                int fall = frame > 4 ? (frame - 4) * 2 : 0;
                Ramp fire = ray % 2 == 0 ? Ramp.Pink : Ramp.Gold;
                (int headX, int headY) = Along(reach, fall);
                (int tailX, int tailY) = Along(Math.Max(0, reach - tails[frame]), fall / 2);
                if (frame == 6 && ray % 3 == 0) continue;
                burst.Line(tailX, tailY, headX, headY, frame < 4 ? fire.Light : fire.Base);
                if (frame is > 1 and < 5) burst.Fill(headX, headY, 2, 2, frame == 4 ? fire.Light : White);

                (int, int) Along(double distance, int drop) =>
                    (17 + (int)Math.Round(Math.Cos(angle) * distance), 18 + drop + (int)Math.Round(Math.Sin(angle) * distance));
            }
            canvas.Put(burst, frame * 35, 0);
        }
    }

    /// <summary>Puffs that rise beside and above a guest; the face stays free.</summary>
    static void Steam(Canvas canvas)
    {
        for (int frame = 0; frame < 4; frame++)
        {
            int x = frame * 16;
            foreach ((int puffX, int puffY) in ((int, int)[])[(0, 20), (12, 14), (1, 8), (11, 3)])
            {
                int y = (puffY + 24 - frame * 2) % 24;
                if (y > 20) continue;
                canvas.Spans(x + puffX, y, White, "1-2 0-3 0-3 1-2");
                canvas.Spans(x + puffX, y, Sky1, ". 3 2-3 2");
            }
        }
    }

    /// <summary>A spanner's place is the shop's corner; lists cut the inner 12 × 8 out of it.</summary>
    static void ServiceMark(Canvas canvas)
    {
        canvas.Plate(0, 0, 16, 12, Night, 2);
        canvas.Plate(1, 1, 14, 10, Gold2);
        canvas.Row(2, 13, 1, Gold1);
        canvas.Row(2, 13, 10, Gold3);
        canvas.Spans(2, 2, Gold4, "5-6 4-7 3-8 2-9 4-7 4-7 4-7 4-7");
        canvas.Spans(2, 2, White, "5 4-5 3-5 . . . .");
    }

    static void Ribbon(Canvas canvas, string word)
    {
        canvas.Thing(1, 9, 38, 13, ribbon =>
        {
            ribbon.Fill(3, 0, 32, 11, Pink3);
            ribbon.Row(3, 34, 0, Pink2);
            ribbon.Row(3, 34, 10, Red4);
            ribbon.Spans(0, 3, Red3, "0-2 0-2 1-2 2 1-2 0-2 0-2 0-2");
            ribbon.Spans(35, 3, Red3, "0-2 0-2 0-1 0 0-1 0-2 0-2 0-2");
        });
        canvas.Write(word, 2, 10, 36, 11, White);
        canvas.Spans(15, 0, Gold2, "4 3-5 2-6 1-7 0-8 3-5 3-5 3-5");
        canvas.Spans(15, 0, Gold1, "4 3-4 2-4 1-3 0-2 3 3 3");
    }

    static void Ring(Canvas canvas)
    {
        canvas.Ellipse(0, 0, 16, 8, Gold3);
        canvas.Ellipse(0, 0, 16, 7, Gold1);
        canvas.Ellipse(2, 2, 12, 4, None);
    }
}
