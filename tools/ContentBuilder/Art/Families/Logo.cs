using static Brenquist.ContentBuilder.Art.Colour;

namespace Brenquist.ContentBuilder.Art.Families;

/// <summary>The name of the game on a shop sign. Painted at half the size of its file, which the program shrinks again.</summary>
static class Logo
{
    const int Top = 13, BoardTop = 42, BoardHeight = 56, LetterTop = 53, Gap = 3;

    public static void Paint(Canvas canvas, string word)
    {
        var sign = new Canvas(canvas.Width / 2, canvas.Height / 2);
        Sign(sign, word);
        canvas.Put(sign.Enlarged(2), 0, 0);
    }

    static void Sign(Canvas canvas, string word)
    {
        Canvas letters = Letters(word);
        int width = letters.Width + 26, left = (canvas.Width - width) / 2;

        var board = new Canvas(width, BoardHeight);
        board.Plate(0, 0, width, BoardHeight, Gold4, 4);
        board.Plate(1, 1, width - 2, BoardHeight - 2, Gold3, 3);
        board.Plate(1, 1, width - 3, BoardHeight - 3, Gold2, 3);
        board.Plate(6, 6, width - 12, BoardHeight - 12, Gold4, 2);
        board.Plate(7, 7, width - 14, BoardHeight - 14, Night);
        board.Fill(8, 10, width - 16, BoardHeight - 18, Navy);
        for (int x = 4; x < width - 3; x += 7) Bulbs(board, x, 3, BoardHeight - 4);
        for (int y = 10; y < BoardHeight - 6; y += 7)
        {
            Bulb(board, 3, y);
            Bulb(board, width - 4, y);
        }
        board = board.Framed(Ink);
        canvas.Shadow(board, left - 1, BoardTop - 1);
        canvas.Put(board, left - 1, BoardTop - 1);
        canvas.Put(letters, left + 13, LetterTop);

        Awning(canvas, left + 10, width - 20);
        Crest(canvas, canvas.Width / 2);
    }

    static void Bulbs(Canvas board, int x, params int[] rows)
    {
        foreach (int y in rows) Bulb(board, x, y);
    }

    static void Bulb(Canvas board, int x, int y)
    {
        board.Dots(White, (x, y), (x, y - 1));
        board.Dots(Gold1, (x + 1, y), (x + 1, y - 1));
    }

    static Canvas Letters(string word)
    {
        List<Canvas> letters = [.. word.Select(letter => Grid.Named("logo-" + letter).Paint(Ramp.Gold).Rounded())];
        var row = new Canvas(letters.Sum(letter => letter.Width + Gap) - Gap + 2, letters[0].Height + 4);
        int x = 1;
        foreach (Canvas letter in letters)
        {
            Metal(letter);
            Canvas framed = letter.Framed(Ink);
            row.Put(framed, x - 1, 1);
            row.Put(framed, x - 1, 0);
            x += letter.Width + Gap;
        }
        return row;
    }

    /// <summary>Polished gold: light above, warm below, a lit upper edge.</summary>
    static void Metal(Canvas letter)
    {
        for (int y = letter.Height - 1; y >= 0; y--)
        {
            for (int x = 0; x < letter.Width; x++)
            {
                if (letter[x, y] == None) continue;
                bool edge = letter[x, y - 1] == None || letter[x - 1, y] == None;
                bool foot = letter[x, y + 1] == None || letter[x + 1, y] == None;
                Colour metal = y < letter.Height * 2 / 5 ? Gold1 : y < letter.Height * 4 / 5 ? Gold2 : Gold3;
                letter[x, y] = edge ? White : foot ? (y < letter.Height / 2 ? Gold3 : Gold4) : metal;
            }
        }
    }

    static void Awning(Canvas canvas, int x, int width)
    {
        var cloth = new Canvas(width / 10 * 10 - 5, 14);
        for (int i = 0; i < cloth.Width; i++)
        {
            Ramp stripe = i / 5 % 2 == 0 ? Ramp.Red : Ramp.White;
            int drop = i % 5 is 0 or 4 ? 0 : i % 5 == 2 ? 2 : 1;
            cloth.Column(i, 0, 11 + drop, stripe.Base);
            cloth.Column(i, 0, 1, stripe.Light);
            cloth.Column(i, 8, 11 + drop, stripe.Shade);
        }
        cloth = cloth.Framed();
        int left = x + (width - cloth.Width) / 2;
        canvas.Shadow(cloth, left - 1, BoardTop - 6);
        canvas.Put(cloth, left - 1, BoardTop - 6);
    }

    /// <summary>A shopping bag with a heart, between balloons.</summary>
    static void Crest(Canvas canvas, int middle)
    {
        Balloon(canvas, middle - 56, Top + 6, Ramp.Lavender);
        Balloon(canvas, middle + 42, Top + 6, Ramp.Leaf);
        Balloon(canvas, middle - 37, Top, Ramp.Gold);
        Balloon(canvas, middle + 23, Top, Ramp.Teal);
        canvas.Thing(middle - 15, Top, 30, 32, bag =>
        {
            bag.Spans(8, 0, Gold4, "3-10 1-12 1-4,9-12 0-3,10-13 0-2,11-13 0-2,11-13 0-2,11-13 0-2,11-13 0-2,11-13");
            bag.Spans(8, 0, Gold2, ". 3-10 2-3,10-11 1,12 1,12 1,12 1,12 1,12 1,12");
            for (int y = 8; y < 32; y++)
            {
                int slope = (32 - y) / 12;
                bag.Row(slope, 29 - slope, y, Red2);
                bag.Row(slope, slope + 1, y, Red1);
                bag.Row(27 - slope, 29 - slope, y, Red3);
            }
            bag.Row(2, 27, 8, Red1);
            bag.Fill(0, 29, 30, 3, Red3);
            bag.Spans(7, 13, Red4, "1-5,9-13 0-14 0-15 0-15 0-15 1-15 2-14 3-13 4-12 5-11 6-10 7-9");
            bag.Spans(7, 12, White, "2-5,9-12 1-6,8-13 0-14 0-14 0-14 1-13 2-12 3-11 4-10 5-9 6-8 7");
        });
    }

    static void Balloon(Canvas canvas, int x, int y, Ramp skin)
    {
        canvas.Column(x + 6, y + 17, BoardTop - 7, White);
        canvas.Thing(x, y, 14, 18, balloon =>
        {
            balloon.Ellipse(0, 0, 14, 16, skin.Shade);
            balloon.Ellipse(0, 0, 12, 14, skin.Base);
            balloon.Spans(2, 2, skin.Light, "2-4 1-3 0-2 0-1 0");
            balloon.Dots(White, (5, 2), (4, 3));
            balloon.Spans(5, 15, skin.Shade, "1-2 1-2 0-3");
        });
    }
}
