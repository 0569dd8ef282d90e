using static Brenquist.ContentBuilder.Art.Colour;

namespace Brenquist.ContentBuilder.Art.Families;

/// <summary>Backdrops and calls of the cards that announce what happened.</summary>
sealed class Cards : Family
{
    const string Set = "event";
    const int Width = 180, Height = 80;

    public override IEnumerable<Picture> Pictures =>
    [
        Paint(Set, 0, "arrivals", Width, Height, Arrivals),
        .. PaintWord(Set, 1, "word-cant-wait", 35, 18, "たのしみ", "Soon!", (canvas, word) => canvas.Balloon(word, Ramp.White, Pink3)),
        Paint(Set, 4, "workshop", Width, 85, Workshop),
        Paint(Set, 5, "gloom", Width, Height, Gloom),
        .. PaintWord(Set, 6, "word-hello", 35, 17, "よろしく", "Hello!", (canvas, word) => canvas.Balloon(word, Ramp.White, Navy)),
        Paint(Set, 7, "board", Width, Height, canvas => Celebration.Hall(canvas, platform: 56)),
        Paint(Set, 8, "stamp", 120, 40, Stamp),
        .. PaintWord(Set, 9, "rank-up", Width, Height, "デパートランク", "STORE RANK", RankUp),
        .. PaintWord(Set, 10, "word-bravo", 53, 18, "おめでとう!!", "BRAVO!!", (canvas, word) => canvas.Balloon(word, Ramp.Gold, Red3)),
        .. PaintWord(Set, 11, "word-record", 68, 18, "ハイスコア更新!!", "NEW RECORD!!", Record),
    ];

    /// <summary>The street before the store; its door at the left is open.</summary>
    static void Arrivals(Canvas canvas)
    {
        canvas.Fill(Sky1);
        canvas.Fill(0, 0, Width, 22, Sky2);
        canvas.Cloud(70, 16, 34, 2);
        canvas.Cloud(132, 24, 28, 4);
        canvas.Town(58, 11, 12, 30, Ramp.Sky, Sky0);
        for (int x = 46; x < Width; x += 22) canvas.Ellipse(x, 44, 26, 20, x % 44 == 2 ? Leaf3 : Leaf2);
        canvas.Fill(0, 60, Width, 20, Cream1);
        canvas.Row(0, Width - 1, 60, White);
        for (int x = 0; x < Width; x += 20) canvas.Line(x + 10, 61, x, 79, Cream2);
        canvas.Bricks(0, 0, 47, 60);
        canvas.Ledge(0, 8, 47);
        canvas.Fill(6, 24, 34, 50, Navy);
        canvas.Fill(8, 26, 30, 48, Gold1);
        canvas.Fill(8, 26, 7, 48, Sky0);
        canvas.Fill(31, 26, 7, 48, Sky0);
        canvas.Column(15, 26, 73, Gold4);
        canvas.Column(30, 26, 73, Gold4);
        for (int x = 2; x < 45; x++)
        {
            Ramp cloth = x / 5 % 2 == 0 ? Ramp.Red : Ramp.White;
            canvas.Column(x, 15, 21, cloth.Base);
            canvas[x, 22] = cloth.Shade;
        }
    }

    static void Workshop(Canvas canvas)
    {
        canvas.Fill(Wood1);
        for (int y = 0; y < 60; y += 10) canvas.Row(0, Width - 1, y, Wood2);
        canvas.Fill(0, 60, Width, 25, Slate2);
        canvas.Row(0, Width - 1, 60, Slate4);
        canvas.Fill(20, 56, 140, 8, Wood3);
        canvas.Row(20, 159, 56, Cream2);
        foreach (int x in (int[])[26, 148]) canvas.Fill(x, 64, 6, 16, Wood4);
        foreach (int x in (int[])[12, 24, 152, 166]) canvas.Put("good-hammer", x - 6, 10 + x % 5);
        foreach (int x in (int[])[50, 90, 130]) canvas.Pendant(x, 4, Ramp.Leaf);
        for (int i = 0; i < 12; i++) canvas.Dots(Cream1, (30 + i * 11, 70 + i * 5 % 9));
    }

    static void Gloom(Canvas canvas)
    {
        canvas.Fill(Slate3);
        canvas.Fill(0, 0, Width, 24, Slate4);
        canvas.Cloud(10, 20, 52, 3);
        canvas.Cloud(86, 14, 60, 6);
        canvas.Cloud(128, 26, 44, 8);
        canvas.Replace(new Dictionary<Colour, Colour> { [White] = Slate2, [Slate1] = Slate2, [Sky0] = Slate2, [Sky1] = Slate3, [Cream1] = Slate2 });
        canvas.Town(62, 5, 10, 26, Ramp.Iron, Slate4);
        canvas.Fill(0, 62, Width, 18, Night);
        canvas.Row(0, Width - 1, 62, Slate4);
        for (int i = 0; i < 60; i++)
        {
            int x = i * 53 % Width, y = i * 29 % 60;
            canvas.Line(x, y, x - 2, y + 5, Slate1);
        }
        foreach (int x in (int[])[24, 84, 138]) canvas.Ellipse(x, 68, 26, 6, Slate4);
    }

    /// <summary>Before and after it falls.</summary>
    static void Stamp(Canvas canvas)
    {
        for (int i = 0; i < 2; i++)
        {
            int x = 60 * i, drop = 12 * i;
            canvas.Thing(x + 20, 1 + drop, 20, 16, handle =>
            {
                handle.Ellipse(5, 0, 10, 9, Wood2);
                handle.Fill(8, 7, 4, 5, Wood3);
                handle.Fill(0, 11, 20, 5, Red3);
                handle.Row(0, 19, 11, Red1);
            });
            if (i == 1) canvas.Ellipse(x + 14, 32, 32, 6, Red2);
        }
    }

    static void RankUp(Canvas canvas, string words)
    {
        Celebration.Hall(canvas, 57);
        canvas.Plate(56, 2, 68, 32, Gold4, 2);
        canvas.Plate(57, 3, 66, 30, Gold2, 2);
        canvas.Plate(59, 5, 62, 26, Red3);
        canvas.Write(words, 62, 5, 56, 14, Gold1);
    }

    static void Record(Canvas canvas, string words)
    {
        canvas.Plate(0, 0, 68, 18, Red4, 2);
        canvas.Plate(1, 1, 66, 16, Red2, 2);
        canvas.Row(3, 64, 2, Gold2);
        canvas.Row(3, 64, 15, Gold2);
        canvas.Write(words, 1, 2, 66, 14, Gold1);
    }
}
