using static Brenquist.ContentBuilder.Art.Colour;

namespace Brenquist.ContentBuilder.Art.Families;

/// <summary>Digits and money marks, each set all equally wide: the first digit sets the step.</summary>
sealed class Figures : Family
{
    const string Set = "common2";

    static readonly Ramp
        Dark = new(UiText, UiText, UiText, Night), Bright = new(White, Sky1, Sky2, Night),
        Rise = new(White, Gold1, Gold3, Wood4), Fall = new(Pink1, Red1, Red2, Red4);

    /// <summary>The currency of added languages: as large as the digits, or it reads as a 6.</summary>
    const string Gold = "G";

    public override IEnumerable<Picture> Pictures =>
    [
        .. PaintWord(Set, 5, "digits", 144, 10, "円,万,回目", ",k,TRY", Plain, $",{Gold},"),
        .. PaintWord(Set, 8, "digits-bar", 120, 12, "年,月,週", "Y,M,W", Bar),
        Paint(Set, 13, "digits-small", 80, 8, Small),
        Paint(Set, 17, "lv", 16, 12, Level),
        Paint(Set, 19, "digits-happy", 60, 7, Happy),
        Paint(Set, 43, "digits-rise", 88, 9, canvas => Rimmed(canvas, Rise, '+')),
        .. PaintWord(Set, 44, "word-level-up", 54, 12, "LEVEL UP!!", "LEVEL UP!!", LevelUp),
        Paint(Set, 48, "digits-fall", 90, 9, canvas => Rimmed(canvas, Fall, '-')),
        Paint(Set, 111, "dollar", 8, 10, Dollar),
    ];

    /// <summary>Large digits lit from above.</summary>
    static void Digit(Canvas canvas, int digit, int x, int y, Ramp metal)
    {
        Canvas shape = Grid.Named("digit-" + digit).Paint(metal);
        for (int row = 0; row < 2; row++)
        {
            for (int column = 0; column < shape.Width; column++)
            {
                if (shape[column, row] != None) shape[column, row] = metal.Light;
            }
        }
        canvas.Put(shape, x, y);
    }

    /// <summary>Dark, for light grounds: digits, comma, currency, slash, ten thousand, yen sign, times.</summary>
    static void Plain(Canvas canvas, string words)
    {
        string[] marks = words.Split(',');
        for (int digit = 0; digit < 10; digit++) Digit(canvas, digit, digit * 8 + 1, 1, Dark);
        canvas.Spans(80, 8, Dark.Base, "0-1 1");
        if (marks[0] != "") canvas.Write(marks[0], 84, 0, Dark.Base);
        canvas.Line(93, 8, 97, 1, Dark.Base);
        canvas.Line(94, 8, 98, 1, Dark.Base);
        Word(canvas, marks[1], 99, 10);
        canvas.Spans(110, 1, Dark.Base, "0-1,4-5 0-1,4-5 1-4 0-5 2-3 0-5 2-3 2-3");
        Word(canvas, marks[2], 117, 20);

        // White round them: nobody sees it in a window, and over a shop they can be read.
        foreach ((int x, int width) in ((int, int)[])[.. Enumerable.Range(0, 10).Select(digit => (digit * 8, 8)), (80, 3), (83, 10), (93, 6), (99, 10), (109, 8), (117, 20)])
            canvas.Put(canvas.Cut(x, 0, width, 10).Outlined(colour: White), x, 0);

        void Word(Canvas target, string word, int x, int width)
        {
            if (word == Gold)
            {
                target.Spans(x + 1, 1, Dark.Base, "1-5 0-1,5-6 0-1 0-1 0-1,4-6 0-1,5-6 0-1,5-6 1-5");
                return;
            }
            (int wide, int high) = Lettering.Measure(word);
            int left = Math.Min(x + 1, x + width - wide);
            target.Write(word, left, 9 - high, Dark.Base);
            if (high < 8) target.Write(word, left + 1, 9 - high, Dark.Base);
        }
    }

    /// <summary>Stands before the dark digits, and has their rim.</summary>
    static void Dollar(Canvas canvas)
    {
        canvas.Spans(1, 1, Dark.Base, "2-3 1-5 0-1 0-4 1-5 4-5 0-4 2-3");
        canvas.Put(canvas.Outlined(colour: White), 0, 0);
    }

    static void Bar(Canvas canvas, string words)
    {
        for (int digit = 0; digit < 10; digit++) Digit(canvas, digit, digit * 8 + 1, 2, Bright);
        string[] labels = words.Split(',');
        for (int i = 0; i < 3; i++) canvas.Write(labels[i], 80 + i * 13, 0, 13, 9, Sky0);
    }

    static void Small(Canvas canvas)
    {
        for (int digit = 0; digit < 10; digit++) canvas.Write(digit.ToString(), digit * 7, 0, 7, 8, Dark.Base);
        canvas.Write("%", 71, 0, Dark.Base);
    }

    static void Level(Canvas canvas)
    {
        canvas.Put(Lettering.Shape("L", Gold2).Outlined(colour: Wood4), 0, 1);
        canvas.Put(Lettering.Shape("v", Gold2).Outlined(colour: Wood4), 6, 3);
    }

    static void Happy(Canvas canvas)
    {
        for (int digit = 0; digit < 10; digit++) canvas.Write(digit.ToString(), digit * 6 + (digit == 1 ? 1 : 0), 0, White);
    }

    /// <summary>Bold digits with a rim, to be read over a busy shop, and a sign after them.</summary>
    static void Rimmed(Canvas canvas, Ramp metal, char sign)
    {
        for (int i = 0; i <= 10; i++)
        {
            var shape = new Canvas(8, 9);
            if (i == 10) shape.Spans(1, 2, metal.Base, sign == '+' ? "2-3 2-3 0-5 0-5 2-3 2-3" : ". 0-5 0-5");
            else Bold(shape, i.ToString(), i == 1 ? 2 : 1, 1, metal);
            canvas.Put(shape.Outlined(colour: metal.Dark), i * 8, 0);
        }
    }

    static void Bold(Canvas canvas, string word, int x, int y, Ramp metal)
    {
        canvas.Write(word, x, y, metal.Base);
        canvas.Write(word, x + 1, y, metal.Base);
        for (int row = y; row < y + 2; row++)
        {
            for (int column = 0; column < canvas.Width; column++)
            {
                if (canvas[column, row] == metal.Base) canvas[column, row] = metal.Light;
            }
        }
    }

    /// <summary>On a plate of its own: behind it are striped awnings, and it stays until somebody looks.</summary>
    static void LevelUp(Canvas canvas, string word)
    {
        canvas.Plate(0, 0, 54, 12, Red4, 2);
        canvas.Plate(1, 1, 52, 10, Gold2);
        canvas.Row(2, 51, 1, Gold1);
        canvas.Row(2, 51, 10, Gold3);
        canvas.Write(word, 0, 0, 54, 12, Red3);
    }
}
