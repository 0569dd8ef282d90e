using static Brenquist.ContentBuilder.Art.Colour;

namespace Brenquist.ContentBuilder.Art.Families;

/// <summary>Posters of the two great sales, the sign of the fever, and words for the climate.</summary>
sealed class Sales : Family
{
    const string Set = "sale";

    public override IEnumerable<Picture> Pictures =>
    [
        .. PaintWord(Set, 0, "year-end", 136, 62, "年末商戦", "YEAR-END SALE", YearEnd),
        .. PaintWord(Set, 1, "summer", 136, 62, "夏休み商戦", "SUMMER SALE", Summer),
        .. PaintWord(Set, 3, "fever", 150, 12, "フィーバー", "FEVER!", Fever),
        .. PaintWord(Set, 8, "climate", 160, 12, "大恐慌,不況,普通,好景気,バブル", "Crash,Slump,Steady,Boom,Bubble", Climate),
    ];

    static void Title(Canvas canvas, string title, Ramp ribbon)
    {
        canvas.Plate(13, 7, 110, 20, ribbon.Dark, 2);
        canvas.Plate(14, 8, 108, 18, ribbon.Base, 2);
        canvas.Row(17, 118, 9, ribbon.Light);
        canvas.Write(title, 17, 9, 102, 16, White);
    }

    static void YearEnd(Canvas canvas, string title)
    {
        canvas.Fill(Night);
        for (int i = 0; i < 50; i++) canvas.Dots(i % 4 == 0 ? White : Sky2, (i * 41 % 136, i * 17 % 52));
        canvas.Ellipse(-20, 46, 110, 40, Sky0);
        canvas.Ellipse(60, 50, 100, 30, White);
        for (int i = 0; i < 3; i++)
        {
            int x = 14 + 48 * i;
            for (int row = 0; row < 18; row++) canvas.Row(x - row / 2, x + row / 2, 32 + row, row % 6 == 5 ? Leaf4 : Leaf3);
            canvas.Fill(x - 1, 50, 3, 4, Wood3);
            canvas.Dots(Red2, (x - 2, 42), (x + 4, 47));
            canvas.Dots(Gold2, (x, 31), (x + 2, 39), (x - 5, 48));
        }
        canvas.Put("good-gift", 32, 46);
        canvas.Put("good-gift", 82, 47);
        Title(canvas, title, Ramp.Red);
    }

    static void Summer(Canvas canvas, string title)
    {
        canvas.Fill(Sky2);
        canvas.Fill(0, 32, 136, 12, Sky3);
        for (int x = 4; x < 136; x += 17) canvas.Row(x, x + 8, 35 + x % 5, Sky1);
        canvas.Fill(0, 44, 136, 18, Cream1);
        canvas.Row(0, 135, 44, White);
        canvas.Ellipse(106, 24, 18, 18, Gold1);
        foreach (var (x, cloth) in new[] { (26, Ramp.Red), (92, Ramp.Blue) })
        {
            for (int row = 0; row < 8; row++)
                for (int column = -2 * row - 2; column <= 2 * row + 2; column++) canvas[x + column, 34 + row] = (column + 40) / 5 % 2 == 0 ? cloth.Base : White;
            canvas.Column(x, 42, 58, Slate4);
        }
        canvas.Put("good-icecream", 52, 45);
        canvas.Put("melon", 70, 52);
        canvas.Put("ball", 114, 52, Ramp.Red);
        Title(canvas, title, Ramp.Orange);
    }

    /// <summary>Three frames of a blinking sign.</summary>
    static void Fever(Canvas canvas, string word)
    {
        Ramp[] lights = [Ramp.Red, Ramp.Orange, Ramp.Pink];
        for (int i = 0; i < lights.Length; i++)
        {
            canvas.Plate(50 * i, 0, 50, 12, Gold1);
            canvas.Plate(50 * i + 1, 1, 48, 10, lights[i].Base);
            canvas.Write(word, 50 * i + 1, 0, 48, 12, i == 1 ? Gold1 : White);
        }
    }

    static void Climate(Canvas canvas, string words)
    {
        Colour[] paper = [Red3, Gold3, Leaf3, Teal3, Navy];
        string[] climates = words.Split(',');
        for (int i = 0; i < climates.Length; i++)
        {
            canvas.Plate(32 * i, 0, 32, 12, paper[i]);
            canvas.Write(climates[i], 32 * i, 0, 32, 12, White);
        }
    }
}
