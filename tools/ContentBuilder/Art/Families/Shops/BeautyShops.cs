using static Brenquist.ContentBuilder.Art.Colour;

namespace Brenquist.ContentBuilder.Art.Families.Shops;

/// <summary>What people put on, and where they are put right.</summary>
sealed class BeautyShops : ShopFamily
{
    public override IEnumerable<Picture> Pictures =>
    [
        Shop(14, "clothes", 3, Clothes),
        Shop(18, "shoes", 2, Shoes),
        Shop(26, "hats", 1, Hats),
        Shop(34, "hairdresser", 2, Hairdresser),
        Shop(39, "cosmetics", 1, Cosmetics),
        Shop(44, "jeweller", 2, Jeweller),
        Shop(47, "public-bath", 3, Bath),
        Shop(50, "suits", 2, Suits),
        Shop(56, "bags", 2, Bags),
        Shop(62, "massage", 2, Massage),
        Shop(67, "kimonos", 2, Kimonos),
    ];

    static void Clothes(Canvas canvas)
    {
        Wall(canvas, Ramp.Rose, Ramp.White, 6);
        Stand(canvas, "mannequin-a", 9, Ground - 1, Ramp.Red);
        Stand(canvas, "mannequin-b", 23, Ground - 1, Ramp.Blue, Ramp.Navy);
        canvas.Row(33, 74, 11, Slate3);
        canvas.Column(33, 11, Ground - 1, Slate3);
        canvas.Column(74, 11, Ground - 1, Slate3);
        Line(canvas, 34, 20, 40, "g-shirt", "g-dress", "g-coat", "g-trousers");
        canvas.Counter(36, 27, 36, 5, Ramp.White, 12);
        Line(canvas, 37, 26, 34, "shoes", "shoes", "shoes");
        Stand(canvas, "mirror", 85, Ground - 1, Ramp.Gold);
        canvas.Awning(0, canvas.Width, Ramp.Pink, Ramp.White);
    }

    static void Shoes(Canvas canvas)
    {
        Wall(canvas, Ramp.Lilac, Ramp.Wood, 0);
        Shelf(canvas, 22, 18, 40, Ramp.Oak, "good-shoes", "shoes", "good-shoes");
        Shelf(canvas, 22, 27, 40, Ramp.Oak, "shoes", "shoes", "shoes", "shoes");
        Till(canvas, 2, 17, Ramp.Wood, Server(Skin.Fair, "pony", Hair.Chestnut, Ramp.Lavender));
        canvas.Fascia(0, canvas.Width, Ramp.Lavender);
    }

    static void Hats(Canvas canvas)
    {
        Wall(canvas, Ramp.Teal, Ramp.Wood, 0);
        Shelf(canvas, 1, 19, 30, Ramp.Oak, "good-hat", "good-hat");
        Shelf(canvas, 1, 28, 30, Ramp.Oak, "hat-a", "hat-a", "hat-a");
        canvas.Awning(0, canvas.Width, Ramp.Teal, Ramp.Cream);
    }

    static void Hairdresser(Canvas canvas)
    {
        Wall(canvas, Ramp.Sky, Ramp.Steel, 0);
        Stand(canvas, "pole", 4, 22);
        for (int x = 19; x <= 39; x += 20)
        {
            Stand(canvas, "vanity", x, 18, Ramp.Gold);
            canvas.Shelf(x - 8, 20, 17, Ramp.White);
            Stand(canvas, "salonchair", x, Ground - 1, Ramp.Red);
        }
        Keeper(canvas, 55, 24, Server(Skin.Fair, "pony", Hair.Black, Ramp.Blue));
        canvas.Counter(49, 24, 14, 8, Ramp.White);
        canvas.Awning(0, canvas.Width, Ramp.Blue, Ramp.White);
    }

    static void Cosmetics(Canvas canvas)
    {
        Wall(canvas, Ramp.Pink, Ramp.White, 0);
        Stand(canvas, "good-lipstick", 6, 21);
        Stand(canvas, "vanity", 21, 20, Ramp.Gold);
        canvas.Counter(1, 23, 30, 9, Ramp.White, 30);
        canvas.Spans(12, 26, Red2, "1-2,5-6 0-7 0-7 1-6 2-5");
        canvas.Row(13, 18, 28, Red4);
        canvas.Awning(0, canvas.Width, Ramp.Plum, Ramp.Rose);
    }

    static void Jeweller(Canvas canvas)
    {
        canvas.Fill(Night);
        canvas.LampPool(16, 7, 12);
        canvas.LampPool(46, 7, 12);
        Skirting(canvas, Ramp.Gold);
        Stand(canvas, "gem-big", 11, 19);
        Stand(canvas, "good-ring", 26, 20);
        Stand(canvas, "necklace", 40, 19, Ramp.Gold);
        Stand(canvas, "tiara", 53, 17);
        canvas.GlassCase(3, 21, 58, 11, Ramp.Gold, 4, () =>
        {
            Ramp[] stones = [Ramp.Red, Ramp.Leaf, Ramp.Blue, Ramp.Gold, Ramp.Pink, Ramp.Teal];
            for (int i = 0; i < stones.Length; i++)
            {
                int x = 6 + 9 * i;
                canvas.Spans(x, 22, stones[i].Base, "1-4 0-5 1-4 2-3");
                canvas.Spans(x, 22, stones[i].Light, "1-2 0-1");
                canvas.Spans(x, 23, stones[i].Shade, "5 4 3");
            }
        }, Lav3);
        canvas.Fascia(0, canvas.Width, Ramp.Gold, 6);
    }

    static void Bath(Canvas canvas)
    {
        canvas.Fill(Sky1);
        for (int x = 0; x < canvas.Width; x += 6) canvas.Column(x, 0, Ground, Sky2);
        for (int y = 3; y < Cell; y += 6) canvas.Row(0, canvas.Width - 1, y, Sky2);
        // The mountain that belongs on the wall of every bath.
        canvas.Fill(19, 0, 58, 20, Slate3);
        canvas.Fill(20, 1, 56, 18, Cream1);
        canvas.Ellipse(62, 3, 9, 9, Red2);
        for (int y = 0; y < 14; y++) canvas.Row(44 - 2 * y, 46 + 2 * y, 4 + y, Sky3);
        canvas.Spans(36, 4, White, "8-10 6-12 4-14 2-16 0-4,7-10,14-18 8-9,16");
        canvas.Fill(20, 17, 56, 2, Leaf3);
        canvas.Fill(18, 20, 72, 1, Wood1);
        canvas.Fill(18, 21, 72, 9, Teal2);
        canvas.Row(18, 89, 21, Mint1);
        for (int x = 24; x < 86; x += 13) canvas.Row(x, x + 5, 24 + x % 3, Mint1);
        foreach (int x in (int[])[27, 50, 81]) canvas.Put("steam", x, 14);
        canvas.Put("noren", 1, 2, Ramp.Navy, Ramp.White);
        Stand(canvas, "good-towel", 9, 27);
        Skirting(canvas, Ramp.Steel);
    }

    static void Suits(Canvas canvas)
    {
        Wall(canvas, Ramp.Oak, Ramp.Umber, 0);
        Rack(canvas, "suit", 18, Ramp.Gold, Ramp.Coal, Ramp.Navy, Ramp.Steel);
        Keeper(canvas, 55, 25, Server(Skin.Fair, "short", Hair.Black, Ramp.Navy));
        canvas.Counter(18, 25, 45, 7, Ramp.Umber, 15);
        Stand(canvas, "mirror", 9, Ground - 1, Ramp.Gold);
        canvas.Fascia(0, canvas.Width, Ramp.Navy, 6);
    }

    static void Bags(Canvas canvas)
    {
        Wall(canvas, Ramp.Cream, Ramp.Plum, 0);
        Shelf(canvas, 22, 19, 40, Ramp.Umber, "good-handbag", "handbag", "good-handbag");
        Shelf(canvas, 22, 28, 40, Ramp.Umber, "handbag", "handbag", "handbag", "handbag");
        Till(canvas, 2, 17, Ramp.Plum, Server(Skin.Fair, "bun", Hair.Black, Ramp.Plum));
        canvas.Fascia(0, canvas.Width, Ramp.Plum);
    }

    static void Massage(Canvas canvas)
    {
        Wall(canvas, Ramp.Lavender, Ramp.Wood, 0);
        for (int x = 16; x < 60; x += 24)
        {
            canvas.Thing(x, 22, 19, 9, couch =>
            {
                couch.Fill(0, 2, 19, 3, White);
                couch.Fill(0, 0, 4, 2, Pink1);
                couch.Row(0, 18, 4, Slate1);
                couch.Fill(2, 5, 2, 4, Wood3);
                couch.Fill(15, 5, 2, 4, Wood3);
            });
        }
        Stand(canvas, "fern", 6, 20);
        Stand(canvas, "good-towel", 25, 18);
        Stand(canvas, "bottles", 46, 18);
        canvas.Shelf(16, 19, 40, Ramp.Oak);
        canvas.Awning(0, canvas.Width, Ramp.Lavender, Ramp.Leaf, 8);
    }

    static void Kimonos(Canvas canvas)
    {
        Wall(canvas, Ramp.Cream, Ramp.Umber, 0);
        Rack(canvas, "kimono", 18, Ramp.Gold, Ramp.Pink, Ramp.Blue, Ramp.Lavender);
        canvas.Counter(18, 25, 45, 7, Ramp.Wine, 15);
        Till(canvas, 1, 16, Ramp.Umber, new(Skin.Fair, ("bun", Hair.Black), ("kimono", Ramp.Red), ("dress", Ramp.Red)) { Hat = ("flower", Ramp.Pink) });
        canvas.Fascia(0, canvas.Width, Ramp.Wine, 6);
    }

    /// <summary>Things of one cut side by side, each in its own cloth.</summary>
    static void Rack(Canvas canvas, string grid, int x, Ramp trim, params ReadOnlySpan<Ramp> cloths)
    {
        const int Step = 15;
        canvas.Row(x - 1, x + Step * cloths.Length, 10, Gold3);
        for (int i = 0; i < cloths.Length; i++) Stand(canvas, grid, x + Step * i + Step / 2, 21, cloths[i], trim);
    }
}
