/*
 * Paints one large street picture from back to front: sky and town, two brick wings with a terrace
 * between them, the row of shop windows, the entrance, and last the pavement and road. Paint is
 * the way in and fixes that order, which matters because each part covers what lies behind it.
 * Wings and terrace are placed from the constants, while the entrance and the shop windows have
 * literal coordinates. The small painters for goods draw either into a lit window at a given
 * corner or into a canvas of their own.
 */
using static Brenquist.ContentBuilder.Art.Colour;

namespace Brenquist.ContentBuilder.Art.Families;

/// <summary>
/// The title's street scene. The program cuts the two sliding doors out of the glass beside the entrance and paints the dark
/// doorway itself, so the entrance must stay where it is.
/// </summary>
static class Storefront
{
    public const int Width = 640, Height = 378;

    /// <summary>
    /// Rows: shops begin at GroundFloor, the pavement at Street, and Road lies within the kerb.
    /// Middle is the axis of the house, not of the picture, whose centre is 320. Changing it moves
    /// the wings and what hangs on them, but not the entrance, which is drawn round column 326 with
    /// numbers of its own.
    /// </summary>
    const int Street = 272, Road = 321, GroundFloor = 238;
    const int Middle = 326, WingWidth = 84, FloorHeight = 29;
    /// <summary>
    /// Left edges of the wings, 122 and 446; the right one ends at column 529, as far from Middle
    /// as the left one begins, give or take a pixel.
    /// </summary>
    static readonly int[] Wings = [Middle - 204, Middle + 204 - WingWidth];

    /// <summary>What the lit windows show comes in these colours.</summary>
    static readonly Ramp[] Goods = [Ramp.Red, Ramp.Teal, Ramp.Navy, Ramp.Pink, Ramp.Orange, Ramp.Pine, Ramp.Lavender];

    public static void Paint(Canvas canvas)
    {
        Sky(canvas);
        // Window numbers choose the scene and its colours. The right wing starts at 6, so floors
        // at the same height show different numbers: 3 to 5 beside 6 to 8, and 6 to 8 beside 9 to
        // 11.
        Wing(canvas, Wings[0], floors: 3, firstWindow: 0);
        Wing(canvas, Wings[1], floors: 2, firstWindow: 6);
        // Its bottom row, 155, meets the top of the right wing's roof, so it comes after that
        // wing.
        Glasshouse(canvas, Wings[1] + 12, GroundFloor - 2 * FloorHeight - 40);
        Neighbours(canvas);
        Terrace(canvas, Wings[0] + WingWidth, Wings[1] - Wings[0] - WingWidth);
        Ground(canvas, Wings[0], Wings[1] + WingWidth - Wings[0]);
        Entrance(canvas);
        // Comes last because it repaints everything from row 272 down, including whatever the
        // house and the trees leave there.
        Pavement(canvas);
    }

    static void Sky(Canvas canvas)
    {
        canvas.Fill(UiList);
        canvas.SkyBand(92, Sky2);
        canvas.SkyBand(176, Sky1);
        canvas.SkyBand(226, Sky0);
        canvas.Cloud(10, 90, 90, 3);
        canvas.Cloud(250, 70, 70, 8);
        canvas.Cloud(470, 104, 96, 5);
        canvas.Cloud(222, 150, 64, 12);
        canvas.Cloud(392, 168, 52, 2);
        canvas.Cloud(20, 176, 76, 4);
        canvas.Cloud(602, 196, 70, 9);
        // The far town first, taller and one shade paler, then the nearer one, and the trees in
        // front of both.
        canvas.Town(Street, 21, 36, 66, new Ramp(Sky0, Sky1, Sky2, Sky3), Sky0);
        canvas.Town(Street, 6, 22, 44, new Ramp(Sky1, Sky2, Sky3, Navy), Sky1);
        canvas.Trees(Street, 3, Leaf4, Ramp.Leaf);
    }

    /// <summary>Floors of brick with lit windows under a copper roof.</summary>
    static void Wing(Canvas canvas, int x, int floors, int firstWindow)
    {
        // Counted up from the shops, so wings of different height stand on the same line: three
        // floors give row 150, two give 179.
        int roofline = GroundFloor - 1 - floors * FloorHeight;
        Roof(canvas, x - 4, WingWidth + 8, roofline);
        canvas.Bricks(x, roofline, WingWidth, GroundFloor - roofline);
        // Floor 0 is the top one. Three windows of 18 pixels, 24 apart, leave 9 pixels of wall at
        // either end.
        for (int floor = 0; floor < floors; floor++)
        {
            int y = roofline + floor * FloorHeight;
            canvas.Ledge(x - 2, y, WingWidth + 4);
            canvas.Darken(x, y + 6, WingWidth, 1);
            for (int window = 0; window < 3; window++) LitWindow(canvas, x + 9 + window * 24, y + 8, firstWindow + floor * 3 + window);
        }
        // Pale corner stones, painted after the ledges so that they run through from top to
        // bottom. Their edge lines reach one row into the shops, which Ground paints over.
        foreach (int edge in (int[])[x, x + WingWidth - 5])
        {
            canvas.Fill(edge, roofline + 6, 5, GroundFloor - roofline - 6, Cream1);
            canvas.Column(edge, roofline + 6, GroundFloor, White);
            canvas.Column(edge + 4, roofline + 6, GroundFloor, Wood1);
            for (int y = roofline + 12; y < GroundFloor; y += 7) canvas.Row(edge, edge + 4, y, Cream2);
        }
    }

    /// <summary>Somebody looks out on the right, and on the left a cat sits on the sill.</summary>
    static void Neighbours(Canvas canvas)
    {
        // Sill is the distance from the top of a floor to the sill: windows begin 8 rows down, and
        // LitWindow puts the sill 16 rows below that.
        const int Sill = 24, FaceAndCollar = 15;
        int above = GroundFloor - 1 - FloorHeight, top = above - FloorHeight;
        Look keeper = new(Skin.Fair, ("short", Hair.Chestnut), ("apron", Ramp.Teal), ("pants", Ramp.Coal));
        // The face stands in the middle window of the right wing's upper floor; its last row is
        // the one just above the sill. Wings must be painted before this, or the window would
        // cover it.
        canvas.Put(new Person(keeper).Front().Cut(0, 0, Person.Width, FaceAndCollar), Wings[1] + 9 + 24 + 9 - Person.Width / 2, top + Sill - FaceAndCollar);
        // Placed by its own height, so a taller cat still sits on the sill. This is the third
        // window of the left wing's lowest floor.
        canvas.Put("cat", Wings[0] + 9 + 48 + 3, above + Sill - Grid.Named("cat").Height, Ramp.Coal);
    }

    static void Glasshouse(Canvas canvas, int x, int y) => canvas.Thing(x, y, 24, 16, house =>
    {
        house.Spans(0, 0, Teal2, "8-15 5-18 2-21 0-23");
        house.Fill(0, 4, 24, 12, Sky1);
        house.Fill(1, 9, 22, 6, Leaf3);
        house.Dots(Pink2, (4, 9), (10, 8), (16, 9), (20, 8));
        // A step of 23 gives just the two end posts, 0 and 23; the next loop sets the bars at 6,
        // 12 and 18.
        for (int pane = 0; pane < 24; pane += 23) house.Column(pane, 4, 15, Teal2);
        for (int pane = 6; pane < 23; pane += 6) house.Column(pane, 4, 15, Mint1);
        house.Row(0, 23, 15, Teal3);
    }, shadow: false);

    static void Roof(Canvas canvas, int x, int width, int roofline)
    {
        const int High = 24;
        // The roof gets a canvas of its own because its corners are cut away with None, which
        // would otherwise cut holes in the sky.
        var roof = new Canvas(width, High);
        roof.CopperRoof(0, 0, width, High);
        for (int y = 0; y < High; y++)
        {
            // The top row loses 12 pixels at either end, the last row none. Framed follows after
            // the cutting, so that the contour runs along the slope; it adds a pixel all round,
            // hence the -1 in both coordinates below.
            int slope = (High - y) / 2;
            roof.Fill(0, y, slope, 1, None);
            roof.Fill(width - slope, y, slope, 1, None);
        }
        canvas.Put(roof.Framed(), x - 1, roofline - High - 1);
        int middle = x + width / 2;
        foreach (int dormer in (int[])[middle - 22, middle + 10])
        {
            canvas.Thing(dormer, roofline - 17, 12, 14, window =>
            {
                window.Spans(0, 0, Cream1, "4-7 2-9 1-10 0-11 0-11 0-11 0-11 0-11 0-11 0-11 0-11 0-11 0-11 0-11");
                window.Spans(2, 3, Gold2, "2-5 1-6 0-7 0-7 0-7 0-7 0-7 0-7 0-7");
                window.Spans(2, 3, Gold1, "2-4 1-4 0-3 0-2 0-1");
                window.Column(11, 3, 13, Cream2);
                window.Column(5, 3, 11, Cream1);
            });
        }
        // The pole ends on the roof's top row, and the flag hangs directly to its right, one row
        // below the tip.
        canvas.Column(middle, roofline - High - 22, roofline - High, Slate4);
        canvas.Thing(middle + 1, roofline - High - 21, 15, 9, flag =>
        {
            flag.Spans(0, 0, Red2, "0-5 0-14 0-14 0-14 0-13 0-14 0-14 7-14");
            flag.Spans(0, 0, Red1, "0-5 6-12 . . . . .");
            flag.Spans(0, 3, Gold1, "4-8 4,8 4-8");
        }, shadow: false);
    }

    static void LitWindow(Canvas canvas, int x, int y, int kind)
    {
        const int Wide = 18, High = 19;
        canvas.Fill(x - 1, y - 1, Wide + 2, High + 2, Cream1);
        canvas.Row(x - 1, x + Wide, y - 1, White);
        canvas.Column(x + Wide, y, y + High, Wood1);
        canvas.Fill(x, y, Wide, High, Gold1);
        canvas.Fill(x, y, Wide, 2, Gold2);
        canvas.LampPool(x + 9, y + 2, 6, 14);
        // Scenes repeat after 4 numbers and the first colour after 7, so two windows with the same
        // scene start with different colours unless their numbers are 28 apart. The plant takes no
        // colour from the number.
        switch (kind % 4)
        {
            case 0: Clothes(canvas, x, y, kind); break;
            case 1: Books(canvas, x, y, kind); break;
            case 2: Plant(canvas, x, y); break;
            default: LaidTable(canvas, x, y, kind); break;
        }
        // Sill and left shadow come after the scene and cover its lower edge.
        canvas.Fill(x, y + High - 3, Wide, 3, Wood1);
        canvas.Column(x, y, y + High - 1, Wood2);
    }

    static void Clothes(Canvas canvas, int x, int y, int kind)
    {
        for (int i = 0; i < 3; i++)
        {
            // Steps of two among seven ramps keep the three garments different: window 4 shows
            // Orange, Lavender and Teal.
            Ramp cloth = Goods[(kind + i * 2) % Goods.Length];
            canvas.Spans(x + 2 + i * 5, y + 6, cloth.Base, "1-2 0-3 0-3 0-3 0-3 0-3 0-3 0-3");
            canvas.Column(x + 2 + i * 5, y + 7, y + 13, cloth.Light);
        }
        canvas.Row(x + 1, x + 16, y + 5, Wood3);
    }

    static void Books(Canvas canvas, int x, int y, int kind)
    {
        for (int shelf = 0; shelf < 2; shelf++)
        {
            for (int i = 0; i < 7; i++)
            {
                // Three and seven share no factor, so the seven books of a shelf have seven
                // different colours. The second shelf starts one ramp later, so no book stands
                // above one of its own colour.
                Ramp cover = Goods[(kind + i * 3 + shelf) % Goods.Length];
                canvas.Column(x + 2 + i * 2, y + 4 + shelf * 7, y + 8 + shelf * 7, cover.Base);
                canvas.Column(x + 3 + i * 2, y + 4 + shelf * 7, y + 8 + shelf * 7, cover.Shade);
            }
            canvas.Row(x + 1, x + 16, y + 9 + shelf * 7, Wood3);
        }
    }

    static void Plant(Canvas canvas, int x, int y)
    {
        canvas.Spans(x + 5, y + 4, Leaf3, "2-5 0-7 1-6 0-7 0-7 1-6 2-5");
        canvas.Spans(x + 5, y + 4, Leaf2, "2-3 1-3 1-2 0-2");
        // The pot ends at y + 15, right on the sill that LitWindow adds at y + 16.
        canvas.Spans(x + 6, y + 11, Gold4, "0-5 0-5 1-4 1-4 1-4");
    }

    static void LaidTable(Canvas canvas, int x, int y, int kind)
    {
        // The cord ends where the lamp shade begins, and the dishes end at y + 12, on the table
        // top.
        canvas.Column(x + 9, y, y + 3, Wood4);
        canvas.Spans(x + 5, y + 4, Goods[kind % Goods.Length].Base, "2-5 1-6 0-7 0-7");
        canvas.Fill(x + 3, y + 13, 12, 2, Wood2);
        canvas.Spans(x + 6, y + 10, White, "0-5 0-5 1-4");
    }

    /// <summary>A garden on the roof of the entrance hall.</summary>
    static void Terrace(Canvas canvas, int x, int width)
    {
        const int Rail = 226;
        // Ten places, 24 apart: numbers 1, 4 and 7 are parasols, the rest small trees whose height
        // alternates by three rows. They come before the railing, which hides their feet.
        for (int i = 0; i < 10; i++)
        {
            int tree = x + 6 + i * 24;
            if (i % 3 == 1) Parasol(canvas, tree, Rail - 6, i % 2 == 0 ? Ramp.Red : Ramp.Gold);
            else
            {
                canvas.Thing(tree, Rail - 12 - i % 2 * 3, 14, 20, leaves =>
                {
                    leaves.Ellipse(0, 0, 14, 14, Leaf3);
                    leaves.Ellipse(0, 0, 12, 12, Leaf2);
                    leaves.Spans(3, 2, Leaf1, "1-4 0-2");
                    leaves.Fill(6, 14, 2, 6, Wood3);
                });
            }
        }
        canvas.Row(x, x + width - 1, Rail, White);
        canvas.Fill(x, Rail + 1, width, 2, Cream1);
        canvas.Row(x, x + width - 1, Rail + 3, Wood1);
        canvas.Fill(x, Rail + 4, width, 8, Sky2);
        // Posts three wide with gaps of two, through which the Sky2 behind them shows. Rows 230 to
        // 237 end just above the shops.
        for (int i = x; i < x + width; i += 5)
        {
            canvas.Fill(i, Rail + 4, 3, 8, Cream1);
            canvas.Column(i + 2, Rail + 4, Rail + 11, Cream2);
        }
    }

    static void Parasol(Canvas canvas, int x, int y, Ramp cloth) => canvas.Thing(x, y, 17, 14, parasol =>
    {
        parasol.Spans(0, 0, cloth.Base, "7-9 4-12 2-14 1-15 0-16");
        // White panels over the cloth, then light along the left rim. A dot in the rows leaves
        // that row as it was.
        parasol.Spans(0, 0, White, ". 7-9 6-10 6-10 6-10");
        parasol.Spans(0, 0, cloth.Light, "7 4-5 2-3 1-2 0-1");
        parasol.Column(8, 5, 13, Wood3);
    });

    /// <summary>Shop windows under awnings along the whole front.</summary>
    static void Ground(Canvas canvas, int x, int width)
    {
        canvas.Fill(x, GroundFloor, width, Street - GroundFloor, Cream1);
        canvas.Ledge(x - 3, GroundFloor - 1, width + 6);
        canvas.Fill(x, Street - 4, width, 4, Wood1);
        canvas.Row(x, x + width - 1, Street - 4, Cream2);
        canvas.Row(x, x + width - 1, Street - 1, Wood3);
        (int X, Ramp Cloth, Action<Canvas> Goods)[] windows =
        [
            (127, Ramp.Leaf, Flowers), (167, Ramp.Blue, Toys), (211, Ramp.Red, Dresses), (250, Ramp.Teal, Sweets),
            (368, Ramp.Teal, Hats), (407, Ramp.Red, Suits), (451, Ramp.Blue, Toys), (491, Ramp.Leaf, Flowers),
        ];
        foreach ((int left, Ramp cloth, Action<Canvas> goods) in windows)
        {
            // Goods are painted on a separate canvas of 34 by 23, so their painters count from the
            // corner of the window and serve at any place in the row.
            var window = new Canvas(34, 23);
            window.Fill(Sky1);
            window.Fill(0, 0, 34, 12, Sky0);
            window.LampPool(17, 1, 13, 20);
            goods(window);
            // The floor goes over the feet of the goods, and the gleam after that lies on the
            // glass in front of them.
            window.Fill(0, 21, 34, 2, Wood2);
            for (int i = 0; i < 9; i++) window.Lighten(31 - i, 3 + i, 2, 1);
            canvas.Fill(left - 1, 244, 36, 25, Wood3);
            canvas.Put(window, left, 245);
            // The awning is two pixels wider than the window on both sides and hangs over its
            // upper rows, so it follows the window. Adding 2 makes the count start at 0, which
            // gives the first stripe its full four columns.
            for (int i = -2; i < 36; i++)
            {
                Ramp stripe = (i + 2) / 4 % 2 == 0 ? cloth : Ramp.White;
                // The two middle columns of a stripe hang one row lower, which makes scallops. At
                // i = 3 the count is 5: a white stripe, drop 1, cloth down to row 250 and its
                // shadow at 251.
                int drop = (i + 2) % 4 is 0 or 3 ? 0 : 1;
                canvas.Column(left + i, 242, 249 + drop, stripe.Base);
                canvas[left + i, 242] = stripe.Light;
                canvas.Column(left + i, 248, 249 + drop, stripe.Shade);
                canvas.Darken(left + i, 250 + drop, 1, 1);
            }
        }
    }

    static void Flowers(Canvas window)
    {
        Ramp[] blossoms = [Ramp.Pink, Ramp.Gold, Ramp.Red];
        for (int i = 0; i < 3; i++) window.Put("display-flowers", 2 + i * 11, 9, blossoms[i]);
    }

    static void Toys(Canvas window)
    {
        window.Put("display-bear", 2, 2);
        window.Put("display-rocket", 23, 9);
    }

    static void Dresses(Canvas window)
    {
        window.Put("display-dress", 3, 4, Ramp.Red, Ramp.Gold);
        window.Put("display-dress", 19, 4, Ramp.Teal, Ramp.Gold);
    }

    static void Suits(Canvas window)
    {
        window.Put("display-suit", 3, 4, Ramp.Navy, Ramp.Coal);
        window.Put("display-dress", 19, 4, Ramp.Lavender, Ramp.White);
    }

    static void Sweets(Canvas window)
    {
        for (int i = 0; i < 4; i++) window.Put(i % 2 == 0 ? "display-cake" : "display-chocolate", 2 + i * 8, i % 2 == 0 ? 8 : 14);
        // Stands under the two cakes, at places 0 and 2; the chocolates between them are set
        // lower. They end at row 20, just above the window floor.
        window.Fill(1, 15, 8, 6, Cream2);
        window.Fill(17, 15, 8, 6, Cream2);
    }

    static void Hats(Canvas window)
    {
        Ramp[] felt = [Ramp.Red, Ramp.Navy, Ramp.Orange];
        for (int i = 0; i < 3; i++)
        {
            // The middle hat is four rows higher and its stand longer by as much, so the three
            // stands end level at row 20.
            int y = i == 1 ? 8 : 12;
            window.Put("display-hat", 3 + i * 11, y, felt[i], Ramp.Gold);
            window.Column(6 + i * 11, y + 4, 20, Wood2);
        }
    }

    static void Entrance(Canvas canvas)
    {
        const int Top = 255;
        canvas.Fill(292, 250, 69, 22, Gold4);
        canvas.Fill(293, 251, 67, 3, Gold2);
        // Leaves are 13 wide but 12 apart, so neighbours share a column. On both sides the inner
        // leaf is painted second and owns it. Columns 319 to 333 between them stay free for the
        // doorway.
        foreach (int x in (int[])[346, 334, 294, 306]) Door(canvas, x, Top);

        canvas.Thing(284, 236, 85, 13, canopy =>
        {
            canopy.Plate(0, 0, 85, 11, Red3, 2);
            canopy.Plate(1, 0, 83, 9, Red2);
            canopy.Row(2, 82, 0, Red1);
            // A fringe: one column in three is short, and the other two form a tassel, one light
            // and one darker.
            for (int i = 0; i < 85; i++) canopy.Column(i, 10, i % 3 == 0 ? 10 : 12, i % 3 == 1 ? Gold1 : Gold2);
            for (int x = 5; x < 82; x += 8)
            {
                canopy.Fill(x, 4, 2, 2, Gold1);
                canopy[x, 4] = White;
            }
        });
        canvas.Thing(320, 231, 13, 15, emblem =>
        {
            emblem.Ellipse(0, 0, 13, 15, Gold3);
            // The smaller ellipse shares the upper left corner of the larger, so a darker rim
            // shows below and on the right. The emblem follows the canopy because it overlaps its
            // upper edge.
            emblem.Ellipse(0, 0, 12, 14, Gold2);
            emblem.Spans(2, 4, Red2, "1-2,6-7 0-8 0-8 1-7 2-6 3-5 4");
            emblem.Dots(White, (3, 5), (4, 5));
        });
        foreach (int x in (int[])[286, 362]) Topiary(canvas, x);
    }

    /// <summary>A leaf of glass in a brass frame, 13 wide and 17 high.</summary>
    static void Door(Canvas canvas, int x, int y)
    {
        canvas.Fill(x, y, 13, 17, Gold3);
        canvas.Fill(x + 1, y + 1, 11, 14, Sky2);
        canvas.Fill(x + 1, y + 1, 11, 5, Sky1);
        canvas.Row(x, x + 12, y, Gold1);
        canvas.Column(x, y, y + 16, Gold2);
        // The gleam runs down to the left, two pixels wide, and stays within the glass. The bar at
        // row 11 is drawn after it and crosses its lower end.
        for (int i = 0; i < 9; i++) canvas.Fill(x + 9 - i, y + 3 + i, 2, 1, White);
        canvas.Row(x + 1, x + 11, y + 11, Gold2);
    }

    /// <summary>
    /// 19 rows from row 253 put the foot of the pot at 271, directly on the pavement.
    /// </summary>
    static void Topiary(Canvas canvas, int x) => canvas.Thing(x, 253, 7, 19, bush =>
    {
        bush.Ellipse(0, 0, 7, 7, Leaf3);
        bush.Ellipse(0, 5, 7, 8, Leaf3);
        bush.Spans(1, 1, Leaf2, "1-3 0-3 0-2 . . 1-2 0-3 0-2 0-1");
        bush.Fill(1, 13, 5, 6, Gold4);
        bush.Row(0, 6, 13, Gold3);
    });

    static void Pavement(Canvas canvas)
    {
        for (int y = Street; y < Road - 2; y++)
        {
            for (int x = 0; x < Width; x++)
            {
                int line = (y - Street) % 12;
                // Slabs are 20 wide and 12 high. Their side joints move left one pixel every two
                // rows, and each course is shifted by 8 more. In row 272 the joints are at 4, 24
                // and so on; in row 284 the sum adds 142 + 8, so they are at 10, 30.
                canvas[x, y] = line == 11 || (x + y / 2 + (y - Street) / 12 * 8) % 20 == 0 ? Cream2 : Cream1;
            }
        }
        canvas.Row(0, Width - 1, Street, Wood1);
        canvas.Row(0, Width - 1, Street + 1, Cream2);
        // The carpet lies on the finished slabs, 41 wide about column 326, with a shadow on its
        // first row and a gold hem on its last.
        canvas.Fill(306, Street + 1, 41, 12, Red2);
        canvas.Row(306, 346, Street + 1, Red3);
        canvas.Row(306, 346, Street + 12, Gold3);
        canvas.Row(0, Width - 1, Road - 2, White);
        canvas.Row(0, Width - 1, Road - 1, Slate1);
        canvas.Row(0, Width - 1, Road, Slate2);
        canvas.Row(0, Width - 1, Road + 1, Slate4);
        // Four kerb rows, 319 to 322, are done by now; the road fills what is left down to the
        // bottom edge, so a taller picture gets a deeper road.
        canvas.Fill(0, Road + 2, Width, Height - Road - 2, Slate3);
        for (int x = 6; x < Width; x += 32) canvas.Fill(x, Road + 20, 16, 2, Slate1);
    }
}
