/*
 * Paints shops for electric and mechanical goods, each by a method that fills the canvas it is
 * given. Pictures ties names to those methods. Most begin with the shared Wall, while Lamps,
 * Arcade and ModelTrains fill their own background because they show a dark room or a landscape.
 * After that the order is back to front, with the awning or fascia late, since later strokes cover
 * earlier ones. Clock is a helper for Watches, and no state passes from one picture to another.
 */
using static Brenquist.ContentBuilder.Art.Colour;

namespace Brenquist.ContentBuilder.Art.Families.Shops;

/// <summary>Whatever has a plug, a battery or a spring.</summary>
sealed class ElectricShops : ShopFamily
{
    /// <summary>
    /// The property builds its list anew at each read. Entries pass the methods themselves, so a
    /// drawing method must keep the shape of taking one canvas and returning nothing.
    /// </summary>
    public override IEnumerable<Picture> Pictures =>
    [
        Shop(20, "lamps", 1, Lamps),
        Shop(25, "telephones", 2, Telephones),
        Shop(29, "arcade", 2, Arcade),
        Shop(31, "televisions", 2, Televisions),
        Shop(37, "cameras", 1, Cameras),
        Shop(43, "computers", 2, Computers),
        Shop(49, "records", 2, Records),
        Shop(54, "model-trains", 1, ModelTrains),
        Shop(55, "home-appliances", 3, Appliances),
        Shop(61, "watches", 1, Watches),
    ];

    static void Lamps(Canvas canvas)
    {
        canvas.Fill(Wood4);
        (int Centre, int Cord, Ramp Cloth)[] lamps = [(6, 6, Ramp.Red), (16, 11, Ramp.Teal), (26, 6, Ramp.Pink)];
        // The light of all lamps is painted before the first shade, so that no pool of light
        // covers a neighbouring lamp. Two pools per lamp, a wide one and then a narrow one, make
        // the middle differ from the rim.
        foreach (var (centre, cord, _) in lamps)
        {
            canvas.LampPool(centre, cord + 5, 9, 22);
            canvas.LampPool(centre, cord + 5, 5, 9);
        }
        foreach (var (centre, cord, cloth) in lamps)
        {
            canvas.Column(centre, 2, cord, Slate2);
            // The shade is 9 wide and starts at centre - 4, so its middle column continues the
            // cord. Its white lower edge is row 5, which is the cord + 5 where the pools begin:
            // for the middle lamp, row 16.
            canvas.Thing(centre - 4, cord, 9, 6, shade =>
            {
                shade.Spans(0, 0, cloth.Base, "3-5 2-6 1-7 0-8 0-8");
                shade.Spans(0, 1, cloth.Light, "3 2-3 1-2 1");
                shade.Spans(0, 2, cloth.Shade, "6 7 7-8");
                shade.Row(2, 6, 5, White);
            }, shadow: false);
        }
        canvas.Counter(1, 26, 30, 6, Ramp.Oak, 10);
        Stand(canvas, "good-lamp", 7, 25);
        Stand(canvas, "good-lamp", 25, 25);
        canvas.Fill(0, 0, canvas.Width, 2, Gold3);
    }

    static void Telephones(Canvas canvas)
    {
        Wall(canvas, Ramp.Teal, Ramp.White, 0);
        Shelf(canvas, 23, 19, 38, Ramp.White, "good-telephone", "mobile", "good-telephone");
        Shelf(canvas, 23, 28, 38, Ramp.White, "mobile", "mobile", "mobile", "mobile");
        Till(canvas, 2, 18, Ramp.White, Server(Skin.Fair, "quiff", Hair.Blond, Ramp.Red));
        canvas.Fascia(0, canvas.Width, Ramp.Red);
    }

    static void Arcade(Canvas canvas)
    {
        canvas.Fill(Lav3);
        // Dots on row 5 alternate in colour: x = 2 and 14 give a remainder of 2 and are gold, x =
        // 8 and 20 give 8 and are mint.
        for (int x = 2; x < canvas.Width; x += 6) canvas.Dots(x % 12 == 2 ? Gold2 : Mint1, (x, 5));
        canvas.Fill(0, 0, canvas.Width, 4, Night);
        Skirting(canvas, Ramp.Night);
        canvas.Put("neon", 4, 5);
        Ramp[] paints = [Ramp.Red, Ramp.Teal];
        for (int i = 0; i < paints.Length; i++)
        {
            Stand(canvas, "cab", 9 + 15 * i, Ground - 1, paints[i]);
            // The screen goes over its cabinet, 3 columns left of the x given to Stand. The letter
            // comes from a string of three, so a fourth paint in the array would run past its end.
            canvas.Put("play-" + "abc"[i], 6 + 15 * i, 15);
        }
        Stand(canvas, "claw", 42, Ground - 1, Ramp.Pink);
        Stand(canvas, "cab", 56, Ground - 1, Ramp.Gold);
        // The third cabinet is drawn outside the loop because the claw machine stands before it.
        // It keeps the same offset of 3, from 56 to 53.
        canvas.Put("play-c", 53, 15);
    }

    static void Televisions(Canvas canvas)
    {
        Wall(canvas, Ramp.Navy, Ramp.Steel, 0);
        string[] programmes = ["scr-beach", "scr-cat", "scr-race"];
        for (int i = 0; i < programmes.Length; i++)
        {
            // A dark block with the picture set in by one pixel, which leaves a frame. The blocks
            // touch, at x = 2, 22 and 42, and so form one wall of screens.
            canvas.Fill(2 + 20 * i, 9, 20, 12, Dusk);
            canvas.Put(programmes[i], 3 + 20 * i, 10);
        }
        // The keeper comes before the counter and has the same row, 25, so that the counter hides
        // the lower part of the figure.
        Keeper(canvas, 55, 25, Server(Skin.Fair, "short", Hair.Chestnut, Ramp.Gold));
        canvas.Counter(2, 25, 60, 7, Ramp.Steel);
        Line(canvas, 2, 24, 44, "console", "good-television");
        canvas.Fascia(0, canvas.Width, Ramp.Gold, 6);
    }

    static void Cameras(Canvas canvas)
    {
        Wall(canvas, Ramp.Coal, Ramp.Red, 0);
        Shelf(canvas, 1, 20, 30, Ramp.Steel, "good-camera", "good-camera");
        canvas.GlassCase(2, 23, 28, 9, Ramp.Iron, 3, () => Line(canvas, 3, 28, 26, "phone", "watch", "phone"));
        canvas.Awning(0, canvas.Width, Ramp.Red, Ramp.Coal, 8);
    }

    static void Computers(Canvas canvas)
    {
        Wall(canvas, Ramp.Sky, Ramp.Steel, 0);
        canvas.Counter(22, 24, 40, 8, Ramp.White);
        Line(canvas, 22, 23, 40, "good-computer", "laptop", "good-computer");
        Shelf(canvas, 24, 12, 36, Ramp.White);
        Till(canvas, 2, 17, Ramp.White, Server(Skin.Fair, "bowl", Hair.Black, Ramp.Blue));
        canvas.Fascia(0, canvas.Width, Ramp.Blue);
    }

    static void Records(Canvas canvas)
    {
        Wall(canvas, Ramp.Orange, Ramp.Umber, 0);
        Line(canvas, 2, 19, 60, "good-record", "good-record", "good-record", "good-record");
        for (int i = 0; i < 3; i++)
        {
            // The middle box gets another colour, as the three boxes touch and would otherwise run
            // together.
            Ramp covers = i == 1 ? Ramp.Teal : Ramp.Red;
            // Six sleeves of 2 columns fill 12, in two alternating shades to keep them apart. The
            // box below is 14 wide and starts one column earlier, so it stands out by one on both
            // sides.
            for (int k = 0; k < 6; k++) canvas.Fill(18 + 14 * i + 2 * k, 22, 2, 5, k % 2 == 0 ? covers.Base : covers.Shade);
            canvas.Fill(17 + 14 * i, 27, 14, 4, Wood3);
            canvas.Row(17 + 14 * i, 30 + 14 * i, 27, Wood1);
        }
        Stand(canvas, "speaker", 9, Ground - 1);
        canvas.Fascia(0, canvas.Width, Ramp.Coal, 6);
    }

    static void ModelTrains(Canvas canvas)
    {
        canvas.Fill(Sky1);
        // A hill, and a line that runs through it.
        canvas.Ellipse(-10, 17, 30, 20, Leaf2);
        // The smaller, lighter ellipse on top leaves a dark rim round the hill.
        canvas.Ellipse(17, 8, 26, 30, Leaf3);
        canvas.Ellipse(19, 9, 22, 24, Leaf2);
        canvas.Thing(24, 11, 8, 10, tunnel =>
        {
            // Only the left side of the arch is curved; the right side runs straight at column 7,
            // the edge of the Thing. The dark inside starts two rows lower and two columns further
            // in, which leaves the stone border.
            tunnel.Spans(0, 0, Slate2, "3-7 2-7 1-7 0-7 0-7 0-7 0-7 0-7 0-7 0-7");
            tunnel.Spans(0, 2, Night, "4-7 3-7 2-7 2-7 2-7 2-7 2-7 2-7");
        });
        Stand(canvas, "locomotive", 11, 20, Ramp.Red, Ramp.Gold);
        canvas.Row(0, Ground, 21, Wood4);
        canvas.Row(0, Ground, 22, Wood2);
        for (int x = 2; x < Cell; x += 7) canvas.Fill(x, 23, 2, 9, Wood3);
        // The cast gives the bracketed list a type, which foreach needs. The houses follow the
        // posts of the track so that they stand in front of them.
        foreach (int x in (int[])[5, 19])
        {
            canvas.Thing(x, 25, 7, 6, house =>
            {
                house.Fill(1, 2, 5, 4, Cream1);
                house.Spans(0, 0, Sky3, "2-4 1-5 0-6");
                house.Fill(3, 4, 1, 2, Wood3);
            });
        }
        canvas.Awning(0, canvas.Width, Ramp.Navy, Ramp.Red);
    }

    static void Appliances(Canvas canvas)
    {
        Wall(canvas, Ramp.Blue, Ramp.White, 0);
        Till(canvas, 1, 17, Ramp.White, Server(Skin.Tan, "short", Hair.Brown, Ramp.Orange));
        Stand(canvas, "fridge", 27, Ground - 1);
        Stand(canvas, "fridge", 39, Ground - 1);
        Line(canvas, 46, Ground - 1, 44, "washer", "washer", "washer");
        canvas.Fill(48, 9, 20, 11, Dusk);
        canvas.Put("scr-beach", 49, 9);
        Shelf(canvas, 71, 18, 22, Ramp.White, "robot", "dome");
        canvas.Fascia(0, canvas.Width, Ramp.Gold);
    }

    static void Watches(Canvas canvas)
    {
        Wall(canvas, Ramp.Plum, Ramp.Gold, 0);
        Clock(canvas, 3, 9, Ramp.Gold);
        Clock(canvas, 18, 9, Ramp.Steel);
        canvas.GlassCase(2, 23, 28, 9, Ramp.Umber, 3, () => Line(canvas, 3, 28, 26, "watch", "watch", "watch"));
        canvas.Awning(0, canvas.Width, Ramp.Plum, Ramp.Gold);
    }

    static void Clock(Canvas canvas, int x, int y, Ramp metal) => canvas.Thing(x, y, 11, 11, clock =>
    {
        clock.Ellipse(0, 0, 11, 11, metal.Shade);
        // One pixel smaller from the same corner, so the darker disc below shows only at the right
        // and the bottom.
        clock.Ellipse(0, 0, 10, 10, metal.Base);
        clock.Ellipse(2, 2, 7, 7, White);
        // Both hands start at 5, 5, the middle of the white dial, which covers 2 to 8 each way.
        // They read three o'clock.
        clock.Column(5, 3, 5, Ink);
        clock.Row(5, 7, 5, Ink);
    });
}
