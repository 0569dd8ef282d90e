using static Brenquist.ContentBuilder.Art.Colour;

namespace Brenquist.ContentBuilder.Art.Families;

/// <summary>Icons, badges and gauges of menus, lists and information pages.</summary>
sealed class MenuParts : Family
{
    const string Set = "common2";

    public override IEnumerable<Picture> Pictures =>
    [
        Paint(Set, 16, "menu-icons", 96, 16, canvas => Icons(canvas, Build, Invest, Act, Inform, Adjust, Photograph)),
        Paint(Set, 18, "stars", 80, 16, Stars),
        Paint(Set, 22, "chart-bar", 18, 80, ChartBars),
        Paint(Set, 23, "chart-months", 192, 20, Months),
        .. PaintWord(Set, 24, "word-up", 16, 16, "UP", "UP", UpBadge),
        .. PaintWord(Set, 25, "size-badges", 24, 44, "マス", "", SizeBadges),
        Paint(Set, 30, "service-states", 96, 32, ServiceStates),
        Paint(Set, 32, "plan", 16, 16, Plan),
        Paint(Set, 33, "up-down", 16, 8, UpDown),
        Paint(Set, 35, "progress", 102, 18, Progress),
        Paint(Set, 36, "can-level", 14, 14, CanLevel),
        .. PaintWord(Set, 69, "project-badges", 120, 24, "地上,地下,左右,雨,不況", "Up,Down,Wide,Rain,Bust", ProjectBadges),
        Paint(Set, 95, "share-gauge", 77, 24, ShareGauge),
        Paint(Set, 109, "adverts", 80, 16, canvas => Icons(canvas, Flyer, Net, Car, Balloon, Television)),
    ];

    static void Icons(Canvas canvas, params Action<Canvas>[] icons)
    {
        for (int i = 0; i < icons.Length; i++) canvas.Thing(i * 16 + 1, 1, 14, 14, icons[i], shadow: false);
    }

    /// <summary>Hammer.</summary>
    static void Build(Canvas icon)
    {
        icon.Spans(0, 0, Slate1, "3-8 2-9 1-10 0-4,7-10 1-3,8-9");
        icon.Spans(0, 0, White, "4-7 3-5 2-3 1");
        icon.Spans(0, 0, Slate3, ". 9 9-10 4,9-10 3,9");
        for (int i = 0; i < 9; i++)
        {
            icon.Fill(5 + i, 4 + i, 1, 2, Wood1);
            icon[5 + i, 6 + i] = Wood3;
        }
    }

    /// <summary>A rising street of houses.</summary>
    static void Invest(Canvas icon)
    {
        icon.Fill(0, 8, 4, 6, Gold2);
        icon.Fill(5, 5, 4, 9, Teal2);
        icon.Fill(10, 1, 4, 13, Red2);
        icon.Row(0, 3, 8, Gold1);
        icon.Row(5, 8, 5, Mint1);
        icon.Row(10, 13, 1, Red1);
        foreach ((int x, int y) in ((int, int)[])[(1, 10), (6, 7), (6, 10), (11, 3), (11, 6), (11, 9)]) icon.Fill(x, y, 2, 2, White);
    }

    /// <summary>A megaphone.</summary>
    static void Act(Canvas icon)
    {
        icon.Spans(0, 1, White, "9-10 7-10 5-10 2-10 1-10 1-10 2-10 5-10 7-10 9-10");
        icon.Spans(0, 1, Red2, "11-12 11-12 11-12 11-12 11-12 11-12 11-12 11-12 11-12 11-12");
        icon.Fill(1, 4, 3, 4, Red2);
        icon.Row(1, 3, 4, Red1);
        icon.Spans(0, 6, Slate1, "4-10 3-10 5-10 7-10 9-10");
        icon.Fill(3, 9, 2, 4, Wood2);
    }

    /// <summary>A chart on a board.</summary>
    static void Inform(Canvas icon)
    {
        icon.Fill(1, 1, 12, 13, Wood1);
        icon.Fill(2, 2, 10, 11, White);
        icon.Fill(5, 0, 4, 3, Slate2);
        icon.Fill(3, 8, 2, 4, Sky3);
        icon.Fill(6, 6, 2, 6, Red2);
        icon.Fill(9, 4, 2, 8, Leaf2);
    }

    /// <summary>A cog.</summary>
    static void Adjust(Canvas icon)
    {
        icon.Spans(0, 0, Slate1, "5-8 2-3,5-8,10-11 1-12 1-12 2-11 0-13 0-13 0-13 0-13 2-11 1-12 1-12 2-3,5-8,10-11 5-8");
        icon.Spans(0, 0, White, "5-7 5-7 2-6 2-4 2-3 0-2 0-1");
        icon.Spans(0, 7, Slate2, "11-13 11-13 10-11 9-12 9-12 10-11 8");
        icon.Fill(5, 5, 4, 4, Slate4);
    }

    static void Photograph(Canvas icon)
    {
        icon.Plate(0, 3, 14, 10, Slate3);
        icon.Row(1, 12, 3, Slate1);
        icon.Fill(3, 1, 4, 2, Slate3);
        icon.Fill(1, 5, 12, 2, Slate2);
        icon.Ellipse(4, 5, 7, 7, White);
        icon.Ellipse(5, 6, 5, 5, Sky3);
        icon.Dots(White, (6, 7));
        icon.Fill(11, 4, 2, 1, Gold2);
    }

    const string StarShape = "4-5 4-5 3-6 0-9 0-9 1-8 2-7 1-8 1-3,6-8 0-1,8-9";

    /// <summary>Filled, empty, three turning, a flash. The rest stays clear: the rank page reads an empty cell there.</summary>
    static void Stars(Canvas canvas)
    {
        Star(canvas, 0, Ramp.Gold, StarShape, Wood4);
        Star(canvas, 11, new Ramp(Sky0, UiTab, UiLine, Sky3), StarShape, Sky3);
        Star(canvas, 22, Ramp.Gold, "4-5 4-5 3-6 1-8 1-8 2-7 2-7 2-7 2-3,6-7 1-2,7-8", Wood4);
        Star(canvas, 33, Ramp.Gold, "4-5 4-5 4-5 3-6 3-6 3-6 3-6 3-6 4-5 4-5", Wood4);
        Star(canvas, 44, Ramp.Orange, "4-5 4-5 3-6 2-7 2-7 3-6 3-6 3-6 3,6 2-3,6-7", Wood4);
        Star(canvas, 55, new Ramp(White, White, Gold1, Gold2), StarShape, Gold3);
    }

    static void Star(Canvas canvas, int x, Ramp metal, string shape, Colour rim)
    {
        var star = new Canvas(11, 12);
        star.Spans(1, 1, metal.Base, shape);
        for (int i = 0; i < 6; i++)
        {
            for (int column = 0; column < 6; column++) if (star[column, i] != None && column + i < 9) star[column, i] = metal.Light;
        }
        for (int row = 5; row < 12; row++)
        {
            for (int column = 7; column < 11; column++) if (star[column, row] != None) star[column, row] = metal.Shade;
        }
        canvas.Put(star.Outlined(colour: rim), x, 0);
    }

    /// <summary>Cut from the top, so both columns look the same at every height.</summary>
    static void ChartBars(Canvas canvas)
    {
        foreach ((int x, Ramp paint) in ((int, Ramp)[])[(0, Ramp.Blue), (9, Ramp.Red)])
        {
            canvas.Fill(x, 0, 9, 80, paint.Base);
            canvas.Column(x, 0, 79, paint.Light);
            canvas.Column(x + 1, 0, 79, paint.Light);
            canvas.Column(x + 8, 0, 79, paint.Shade);
            canvas.Row(x, x + 8, 0, paint.Light);
        }
    }

    static void Months(Canvas canvas)
    {
        for (int month = 0; month < 12; month++)
        {
            Ramp season = ((Ramp[])[Ramp.Sky, Ramp.Rose, Ramp.Teal, Ramp.Orange])[(month + 1) / 3 % 4];
            canvas.Plate(month * 16, 3, 16, 13, season.Shade);
            canvas.Plate(month * 16 + 1, 4, 14, 11, White);
            canvas.Write((month + 1).ToString(), month * 16, 4, 16, 11, UiText);
        }
    }

    static void UpBadge(Canvas canvas, string word)
    {
        canvas.Thing(1, 1, 14, 14, badge =>
        {
            badge.Spans(0, 0, Red2, "6-7 5-8 4-9 3-10 2-11 0-13 0-13 0-13 0-13 0-13 0-13 0-13 0-13 1-12");
            badge.Spans(0, 0, Red1, "6 5-6 4-5 3-4 2-3");
            badge.Write(word, 0, 5, 14, 9, White);
        }, shadow: false);
    }

    static void SizeBadges(Canvas canvas, string word)
    {
        Ramp[] paint = [Ramp.Leaf, Ramp.Teal, Ramp.Blue, Ramp.Lavender];
        for (int size = 1; size <= 4; size++)
        {
            int y = (size - 1) * 11;
            // Without a word there is one small house a cell.
            int width = word == "" ? 18 : 24, top = word == "" ? y + 2 : y;
            canvas.Plate(0, top, width, y + 11 - top, paint[size - 1].Dark);
            canvas.Plate(1, top + 1, width - 2, y + 9 - top, paint[size - 1].Shade);
            if (word != "") canvas.Write(size + word, 0, y, width, 10, White);
            else for (int cell = 0; cell < size; cell++) canvas.Spans((19 - size * 4) / 2 + cell * 4, top + 2, White, "1 0-2 0-2 0-2 0-2");
        }
    }

    /// <summary>Upper row: an empty place and five kinds of service. Lower row: off and on.</summary>
    static void ServiceStates(Canvas canvas)
    {
        for (int i = 0; i < 8; i++)
        {
            (int x, int y) = i < 6 ? (i * 16, 0) : ((i - 6) * 16, 16);
            Ramp paint = ((Ramp[])[Ramp.Steel, Ramp.Red, Ramp.Gold, Ramp.Leaf, Ramp.Blue, Ramp.Lavender, Ramp.Steel, Ramp.Leaf])[i];
            canvas.Thing(x + 2, y + 2, 12, 12, token =>
            {
                token.Plate(0, 0, 12, 12, paint.Shade, 3);
                token.Plate(0, 0, 11, 11, paint.Base, 3);
                token.Row(3, 7, 1, paint.Light);
                if (i == 7) token.Spans(2, 2, White, "7 6-7 5-6 0,4-5 0-1,3-4 1-3 2");
                else if (i == 6) token.Fill(3, 5, 6, 2, paint.Dark);
                else if (i > 0) token.Spans(2, 2, White, "3-4 3-4 0-7 1-6 2-5 1-2,5-6 1,6");
            }, shadow: false);
        }
    }

    static void Plan(Canvas canvas) => canvas.Thing(1, 1, 14, 14, plan =>
    {
        for (int i = 0; i < 10; i++) plan.Fill(i, 8 - i + (i > 8 ? 1 : 0), 5, 5, Sky2);
        plan.Spans(0, 0, Sky2, "8-12 7-13 6-13 5-13 4-12 3-11 2-10 1-9 0-8 0-7 0-6 0-5 1-4");
        plan.Spans(0, 0, Sky0, "8-10 7-8 6-7 5-6 4-5 3-4 2-3 1-2 0-1");
        plan.Spans(0, 3, Sky3, "12-13 11-12 10-11 9-10 8-9 7-8 6-7 5-6 4-5 3-4");
        plan.Spans(4, 3, Red2, "3-4 4-5 5-6 . .");
        plan.Spans(2, 5, Red2, "2-3 3-4 4-5");
    }, shadow: false);

    static void UpDown(Canvas canvas)
    {
        canvas.Spans(0, 0, Red2, "3-4 2-5 1-6 0-7 2-5 2-5 2-5 2-5");
        canvas.Spans(0, 0, Red1, "3 2-3 1-2 0-1 2 2 2 2");
        canvas.Spans(8, 0, Sky3, "2-5 2-5 2-5 2-5 0-7 1-6 2-5 3-4");
        canvas.Spans(8, 0, Sky2, "2 2 2 2 0-1 1 2 3");
    }

    static void Filling(Canvas canvas, int x, int y, int width, int height, Ramp paint)
    {
        canvas.Fill(x, y, width, height, paint.Base);
        canvas.Fill(x, y, width, 2, paint.Light);
        canvas.Fill(x, y + height - 2, width, 2, paint.Shade);
    }

    static void Progress(Canvas canvas)
    {
        canvas.Plate(0, 0, 102, 10, Navy);
        canvas.Fill(1, 1, 100, 8, UiTab);
        canvas.Row(1, 100, 1, UiLine);
        Filling(canvas, 1, 10, 100, 8, Ramp.Orange);
    }

    static void ShareGauge(Canvas canvas)
    {
        canvas.Plate(0, 0, 77, 9, Navy);
        canvas.Fill(1, 1, 75, 7, UiTab);
        canvas.Row(1, 75, 1, UiLine);
        Filling(canvas, 1, 9, 75, 7, Ramp.Pink);
        Filling(canvas, 0, 16, 50, 8, Ramp.Leaf);
    }

    static void CanLevel(Canvas canvas) => canvas.Thing(1, 1, 12, 12, mark =>
    {
        mark.Ellipse(0, 0, 12, 12, Gold3);
        mark.Ellipse(0, 0, 11, 11, Gold2);
        mark.Spans(2, 2, White, "3-4 2-5 1-6 0-7 2-5 2-5 2-5");
    }, shadow: false);

    static void ProjectBadges(Canvas canvas, string words)
    {
        string[] names = words.Split(',');
        (string Word, Ramp Paint, string Shape)[] badges =
        [
            (names[0], Ramp.Red, "5-6 4-7 3-8 2-9 4-7 4-7 4-7"),
            (names[1], Ramp.Teal, "4-7 4-7 4-7 2-9 3-8 4-7 5-6"),
            (names[2], Ramp.Leaf, "3,8 2-3,8-9 1-10 0-11 1-10 2-3,8-9 3,8"),
            (names[3], Ramp.Blue, "5-6 3-8 1-10 0-11 5 5 3,5 4"),
            (names[4], Ramp.Orange, "0-1 1-2,10-11 2-3,9-11 3-5,8-9 5-8 6-7"),
        ];
        for (int i = 0; i < badges.Length; i++)
        {
            (string word, Ramp paint, string shape) = badges[i];
            int x = i * 24;
            bool wordAbove = i == 1;
            canvas.Plate(x, 0, 24, 24, paint.Dark, 2);
            canvas.Plate(x + 1, 1, 22, 22, paint.Base);
            canvas.Row(x + 2, x + 21, 1, paint.Light);
            canvas.Fill(x + 1, wordAbove ? 1 : 12, 22, 11, paint.Shade);
            canvas.Spans(x + 6, wordAbove ? 14 : 3, White, shape);
            canvas.Write(word, x, wordAbove ? 1 : 12, 24, 11, White);
        }
    }

    static void Flyer(Canvas icon)
    {
        icon.Fill(2, 0, 11, 13, Slate1);
        icon.Fill(0, 1, 11, 13, White);
        icon.Fill(2, 3, 7, 3, Red2);
        icon.Row(2, 8, 8, Slate2);
        icon.Row(2, 8, 10, Slate2);
        icon.Row(2, 6, 12, Slate2);
    }

    static void Net(Canvas icon)
    {
        icon.Plate(0, 1, 14, 10, Slate4);
        icon.Fill(1, 2, 12, 8, Sky2);
        icon.Row(1, 12, 2, Sky0);
        icon.Spans(4, 3, White, "1-4 0,5 0,2-3,5 0,5 1-4");
        icon.Fill(5, 11, 4, 1, Slate3);
        icon.Fill(3, 12, 8, 2, Slate2);
    }

    static void Car(Canvas icon)
    {
        icon.Spans(0, 3, Red2, "4-10 3-11 2-12 0-13 0-13 0-13 0-13");
        icon.Spans(0, 4, Sky1, "4-6,8-10 3-6,8-11");
        icon.Spans(9, 0, White, "1-2 0-3 1-2");
        icon.Row(0, 13, 6, Red1);
        icon.Fill(2, 9, 3, 3, Ink);
        icon.Fill(9, 9, 3, 3, Ink);
        icon[0, 7] = Gold1;
    }

    static void Balloon(Canvas icon)
    {
        icon.Ellipse(1, 0, 12, 10, Gold3);
        icon.Ellipse(1, 0, 10, 9, Gold2);
        icon.Fill(6, 0, 2, 9, Red2);
        icon.Spans(3, 1, Gold1, "1-2 0-1");
        icon.Dots(Wood3, (4, 10), (9, 10));
        icon.Fill(5, 11, 4, 3, Wood1);
    }

    static void Television(Canvas icon)
    {
        icon.Dots(Slate3, (4, 0), (5, 1), (9, 0), (8, 1));
        icon.Plate(0, 2, 14, 11, Wood2);
        icon.Fill(1, 3, 9, 8, Pink1);
        icon.Spans(3, 5, Red2, "0,2-3 0-4 1-3 2");
        icon.Fill(11, 4, 2, 2, Gold2);
        icon.Fill(11, 7, 2, 2, White);
        icon.Fill(2, 13, 2, 1, Wood4);
        icon.Fill(10, 13, 2, 1, Wood4);
    }
}
