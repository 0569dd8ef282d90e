using static Brenquist.ContentBuilder.Art.Colour;

namespace Brenquist.ContentBuilder.Art.Families;

/// <summary>Labels and balloons of menus and cards.</summary>
sealed class MenuWords : Family
{
    const string Set = "common2";
    static readonly Ramp Paper = new(White, White, Slate1, Slate2), Yellow = new(White, Gold1, Gold2, Gold3), Blue = new(White, Sky0, Sky1, Sky2);

    public override IEnumerable<Picture> Pictures =>
    [
        .. PaintWord(Set, 28, "street-labels", 58, 48, "住宅街へ,オフィス街へ,公園へ,自店舗へ", "Homes,Offices,Park,My store", StreetLabels),
        .. PaintWord(Set, 29, "shop-captions", 96, 46, "品質,価格,評判,維持費,在庫,あと,人でレベルアップ", "Quality,Price,Fame,Upkeep,Stock,,more to level up", ShopCaptions),
        .. PaintWord(Set, 34, "word-new", 20, 9, "new", "new", (canvas, grid) => canvas.Put(Grid.Named(grid).Paint(Ramp.Gold).Framed(Red4), 1, 0), "new"),
        .. PaintWord(Set, 96, "word-for-you", 37, 16, "どうぞ", "For you", (canvas, word) => canvas.Balloon(word, Yellow, Wood4), wider: 6),
        .. PaintWord(Set, 97, "word-get", 24, 10, "GET", "YAY!", (canvas, word) => canvas.Write(word, 0, 0, 24, 10, Red3)),
        .. PaintWord(Set, 98, "word-fans", 24, 13, "人気", "Fans", Fans, wider: 8),
        .. PaintWord(Set, 99, "word-hire-me", 46, 16, "やとってね", "Hire me!", (canvas, word) => canvas.Balloon(word, Paper, Red3)),
        .. PaintWord(Set, 103, "word-thump", 50, 18, "ドキドキ…", "Thump…", (canvas, word) => canvas.Balloon(word, Blue, Sky3)),
        .. PaintWord(Set, 104, "masthead", 170, 22, "まちかど通信", "CORNER NEWS", Masthead),
        .. PaintWord(Set, 105, "word-recent-sales", 54, 10, "最近の売上", "Recent sales", (canvas, word) => canvas.Write(word, 0, 0, 54, 12, UiText)),
        .. PaintWord(Set, 106, "word-at-the-rival", 82, 14, "ライバル店 利用中", "At the rival", AtTheRival),
        .. PaintWord(Set, 112, "store-strip-left", 56, 40, "今月の売上,店内の客", "Sales/mo,Inside", StoreStripLeft),
        .. PaintWord(Set, 113, "store-strip", 120, 40, "", "", (canvas, _) => StoreStrip(canvas)),
        .. PaintWord(Set, 114, "store-strip-right", 88, 40, "今年の客,景気", "Visits/yr,Trade", StoreStripRight),
    ];

    static void StreetLabels(Canvas canvas, string words)
    {
        Ramp[] paint = [Ramp.Orange, Ramp.Blue, Ramp.Leaf, Ramp.Red];
        string[] places = words.Split(',');
        for (int i = 0; i < places.Length; i++)
        {
            canvas.Plate(0, i * 12, 58, 12, paint[i].Dark, 2);
            canvas.Plate(1, i * 12 + 1, 56, 10, paint[i].Shade);
            canvas.Write(places[i], 0, i * 12, 58, 11, White);
        }
    }

    /// <summary>Five captions of a shop's figures, the stock gauge with its filling, and the words round a count of guests.</summary>
    static void ShopCaptions(Canvas canvas, string words)
    {
        string[] captions = words.Split(',');
        Colour[] ink = [Red3, Navy, Pink3, Gold4, Leaf3, UiText];
        bool latin = char.IsAscii(words[0]);
        int lower = latin ? 2 : 0;    // they stand on the line of the figures beside them
        for (int i = 0; i < 6; i++)
        {
            if (captions[i] != "") canvas.Write(captions[i], i % 3 * 30, i / 3 * 24 + lower, ink[i]);
        }
        canvas.Plate(0, 18, 62, 4, Navy);
        canvas.Fill(1, 19, 60, 2, UiTab);
        canvas.Row(1, 60, 22, Leaf1);
        canvas.Row(1, 60, 23, Leaf2);
        canvas.Write(captions[6], latin ? 2 : 0, 36, UiText);    // a number stands before it
    }

    static void Fans(Canvas canvas, string word)
    {
        canvas.Plate(0, 0, canvas.Width, 13, Red4, 2);
        canvas.Plate(1, 1, canvas.Width - 2, 11, Pink3);
        canvas.Write(word, 0, 0, canvas.Width, 13, White);
    }

    static void Masthead(Canvas canvas, string name)
    {
        Canvas letters = Lettering.Large(name, Ink);
        bool isHigh = letters.Height > 20;    // kanji would touch a second rule
        canvas.Fill(0, 0, 170, 1, UiText);
        if (!isHigh) canvas.Fill(0, 2, 170, 1, UiText);
        canvas.Fill(0, 21, 170, 1, UiText);
        canvas.Put(letters, (170 - letters.Width) / 2, 11 - letters.Height / 2 + (isHigh ? 0 : 1));
    }

    static void AtTheRival(Canvas canvas, string word)
    {
        canvas.Plate(0, 0, 82, 14, Night, 2);
        canvas.Plate(1, 1, 80, 12, Lav3);
        canvas.Row(2, 79, 1, Lav2);
        canvas.Write(word, 0, 0, 82, 14, White);
    }

    static void StoreStrip(Canvas canvas)
    {
        int right = canvas.Width - 1;
        canvas.Fill(Navy);
        canvas.Row(0, right, 0, Gold3);
        canvas.Row(0, right, 1, Gold4);
        canvas.Row(0, right, 2, Night);
        canvas.Fill(0, 4, canvas.Width, 16, Sky0);
        canvas.Fill(0, 22, canvas.Width, 16, Sky0);
        canvas.Row(0, right, 20, Night);
        canvas.Row(0, right, 38, Night);
    }

    static void StoreStripLeft(Canvas canvas, string words)
    {
        StoreStrip(canvas);
        Captions(canvas, words, 2, 51);
    }

    /// <summary>Beside the words: the year's guests above, the climate below.</summary>
    static void StoreStripRight(Canvas canvas, string words)
    {
        StoreStrip(canvas);
        Captions(canvas, words, 2, (canvas.Width - 8) / 2);
        canvas.Column(0, 3, 38, Night);
        canvas.Column(canvas.Width - 1, 3, 38, Night);
    }

    static void Captions(Canvas canvas, string words, int x, int width)
    {
        string[] captions = words.Split(',');
        for (int i = 0; i < 2; i++)
        {
            canvas.Plate(x, 5 + i * 18, width, 14, Sky3);
            canvas.Write(captions[i], x, 5 + i * 18, width, 14, White);
        }
    }
}
