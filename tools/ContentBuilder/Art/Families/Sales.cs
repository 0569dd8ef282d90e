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
        .. PaintWord(Set, 3, "fever", 3 * FeverWidth, 12, "ﾌｨｰﾊﾞｰ", "FEVER", Fever),
        .. PaintWord(Set, 8, "climate", 160, 12, "大恐慌,不況,普通,好景気,バブル", "Crash,Slump,Steady,Boom,Bubble", Climate),
    ];

    /// <summary>Large letters, light above and dark below, a word a line.</summary>
    static void Title(Canvas canvas, string title, Ramp ink, Colour rim)
    {
        const int top = 4, height = 30;
        string[] lines = title.Split(' ');
        for (int i = 0; i < lines.Length; i++)
        {
            Canvas letters = Lettering.Large(lines[i], ink.Base);
            for (int y = 0; y < letters.Height / 2; y++)
                for (int x = 0; x < letters.Width; x++) if (letters[x, y] != None) letters[x, y] = ink.Light;
            letters = letters.Framed(rim).Framed(rim);
            int middle = top + height * (2 * i + 1) / (2 * lines.Length);
            canvas.Put(letters, (canvas.Width - letters.Width) / 2, middle - letters.Height / 2);
        }
    }

    static void YearEnd(Canvas canvas, string title)
    {
        canvas.Fill(Night);
        canvas.Ellipse(-30, 34, 90, 50, Navy);
        canvas.Ellipse(70, 30, 100, 50, Navy);
        for (int i = 0; i < 34; i++) canvas.Fill(i * 41 % 136, i * 17 % 50, i % 5 == 0 ? 2 : 1, i % 5 == 0 ? 2 : 1, i % 3 == 0 ? White : Sky2);
        canvas.Ellipse(-24, 47, 110, 40, Sky0);
        canvas.Ellipse(50, 50, 120, 30, White);
        canvas.Row(60, 130, 61, Sky0);
        Fir(canvas, 13, 25, 31);
        Fir(canvas, 122, 25, 32);
        canvas.Put(Grid.Named("snowman").Paint().Framed(), 28, 43);
        canvas.Thing(48, 45, 19, 13, box => Gift(box, Ramp.Red, Gold2));
        canvas.Thing(70, 49, 13, 10, box => Gift(box, Ramp.Teal, White));
        canvas.Thing(86, 43, 15, 16, box => Gift(box, Ramp.Lavender, Gold1));
        Title(canvas, title, Ramp.Gold, Red4);
    }

    /// <summary>Three tiers of branches with snow and coloured lights.</summary>
    static void Fir(Canvas canvas, int middle, int top, int height)
    {
        var fir = new Canvas(29, height);
        int tier = (height - 4) / 3;
        fir.Fill(13, height - 5, 3, 5, Wood3);
        for (int row = 0; row < 3 * tier; row++)
        {
            int reach = 1 + row / tier * 3 + row % tier * 2 / 3;
            fir.Row(14 - reach, 14 + reach, row, row % tier == tier - 1 ? Leaf4 : Leaf3);
            fir.Row(14 - reach, 14 - reach / 2, row, row % tier < 2 && row > 2 ? White : Leaf2);
        }
        Colour[] lights = [Red2, Gold2, Pink2, Sky1];
        for (int i = 0; i < 8; i++) fir.Fill(10 + i * 5 % 9, 6 + i * 3, 2, 2, lights[i % lights.Length]);
        canvas.Put(fir.Framed(), middle - 15, top - 1);
        canvas.Spans(middle - 3, top - 4, Gold2, "3 2-4 0-6 1-5 1-2,4-5");
    }

    static void Gift(Canvas box, Ramp paper, Colour ribbon)
    {
        int middle = box.Width / 2, right = box.Width - 1;
        box.Fill(0, 3, box.Width, box.Height - 3, paper.Base);
        box.Row(0, right, 3, paper.Light);
        box.Row(0, right, 6, paper.Shade);
        box.Column(right, 4, box.Height - 1, paper.Shade);
        box.Fill(middle - 1, 3, 3, box.Height - 3, ribbon);
        box.Spans(middle - 4, 0, ribbon, "1-2,6-7 0,3,5,8 1-7");
    }

    static void Summer(Canvas canvas, string title)
    {
        const int horizon = 33, beach = 46;
        canvas.Fill(Sky2);
        canvas.SkyBand(16, Sky1);
        canvas.Ellipse(106, 2, 26, 26, Gold1);
        canvas.Ellipse(109, 5, 20, 20, Gold2);
        canvas.Cloud(-4, horizon, 30, 3);
        canvas.Cloud(92, horizon, 26, 6);
        canvas.Fill(0, horizon, 136, beach - horizon, Sky3);
        canvas.Row(0, 135, horizon, Sky1);
        for (int x = 4; x < 136; x += 17) canvas.Row(x, x + 8, horizon + 3 + x % 7, Sky2);
        canvas.Thing(80, horizon - 4, 17, 12, boat =>
        {
            boat.Column(8, 0, 8, Wood3);
            boat.Spans(9, 0, White, "0 0-1 0-2 0-3 0-4 0-5 0-6");
            boat.Spans(1, 2, Red2, "6 5-6 4-6 3-6 2-6");
            boat.Spans(0, 8, White, "0-16 1-15 2-14");
        }, shadow: false);
        canvas.Fill(0, beach, 136, 16, Cream1);
        for (int x = 0; x < 136; x++) canvas.Column(x, beach - 1, beach + (x / 9 % 2), x % 9 == 0 ? Sky0 : White);
        canvas.Row(0, 135, 61, Cream2);
        Parasol(canvas, 19, 32, Ramp.Red);
        Parasol(canvas, 116, 34, Ramp.Teal);
        canvas.Put(Grid.Named("ice-lolly").Paint().Framed(), 45, 48);
        canvas.Put("starfish", 63, 53);
        canvas.Put(Grid.Named("ball").Paint().Rounded().Framed(), 82, 48);
        Title(canvas, title, Ramp.White, Red3);
    }

    static void Parasol(Canvas canvas, int middle, int top, Ramp cloth)
    {
        canvas.Ellipse(middle - 12, 56, 26, 5, Cream2);
        canvas.Thing(middle, top + 8, 2, 18, pole => pole.Fill(Wood2), shadow: false);
        canvas.Thing(middle - 14, top, 30, 10, shade =>
        {
            for (int row = 0; row < 10; row++)
            {
                int reach = (int)Math.Round(15 * Math.Sqrt(1 - (9 - row) * (9 - row) / 100.0));
                for (int x = -reach; x < reach; x++)
                {
                    Ramp panel = (int)Math.Floor((x + 0.5) / reach * 2.5 + 2.5) % 2 == 0 ? cloth : Ramp.White;
                    shade[15 + x, row] = row == 9 ? panel.Shade : row < 2 ? panel.Light : panel.Base;
                }
            }
        }, shadow: false);
    }

    /// <summary>Of the sign: it leaves the popularity beside it and its gauge in sight.</summary>
    const int FeverWidth = 35;

    /// <summary>Three frames of a blinking sign.</summary>
    static void Fever(Canvas canvas, string word)
    {
        Ramp[] lights = [Ramp.Red, Ramp.Orange, Ramp.Pink];
        for (int i = 0; i < lights.Length; i++)
        {
            int x = FeverWidth * i;
            canvas.Plate(x, 0, FeverWidth, 12, Gold1);
            canvas.Plate(x + 1, 1, FeverWidth - 2, 10, lights[i].Base);
            canvas.Write(word, x + 1, 0, FeverWidth - 1, 12, White);    // clear of the frame at the left, or the フ would be a ワ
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
