using static Brenquist.ContentBuilder.Art.Colour;

namespace Brenquist.ContentBuilder.Art.Families.Shops;

/// <summary>What a store needs besides shops: places to rest, to wait, to arrive.</summary>
sealed class Facilities : ShopFamily
{
    public override IEnumerable<Picture> Pictures =>
    [
        Shop(6, "bus-stop", 2, BusStop),
        Shop(7, "station", 4, Station),
        Shop(8, "heliport", 2, Heliport),
        Shop(12, "toilets", 1, Toilets),
        Shop(13, "bench", 1, Bench),
        Shop(28, "service-counter", 2, ServiceCounter),
        Shop(33, "hospital", 3, Hospital),
        Shop(42, "drinks-machine", 1, DrinksMachine),
        Shop(52, "small-garden", 1, Garden),
        Shop(58, "lockers", 1, Lockers),
        Shop(65, "photo-booth", 1, PhotoBooth),
        Shop(66, "observation-deck", 2, Deck),
        Shop(71, "fountain", 2, Fountain),
        Shop(72, "open-air-terrace", 3, Terrace),
        Shop(73, "playground", 2, Playground),
        Shop(75, "cash-machine", 1, CashMachine),
        Shop(77, "statue", 1, Statue),
        Shop(79, "estate-agent", 1, EstateAgent),
        Shop(80, "event-stage", 2, Stage),
    ];

    static void Road(Canvas canvas)
    {
        canvas.Fill(0, 28, canvas.Width, 4, Slate3);
        canvas.Row(0, canvas.Width - 1, 28, Slate1);
        for (int x = 3; x < canvas.Width; x += 12) canvas.Row(x, x + 5, 30, White);
    }

    /// <summary>The bus stands at the left.</summary>
    static void BusStop(Canvas canvas)
    {
        Road(canvas);
        canvas.Thing(45, 8, 3, 20, pole => pole.Fill(1, 0, 1, 20, Slate3));
        canvas.Thing(42, 3, 10, 9, sign =>
        {
            sign.Ellipse(0, 0, 10, 9, Red2);
            sign.Fill(2, 2, 6, 4, White);
            sign.Row(2, 7, 5, Sky3);
        });
        canvas.Thing(53, 10, 10, 18, shelter =>
        {
            shelter.Fill(0, 0, 10, 3, Leaf3);
            shelter.Row(0, 9, 0, Leaf2);
            shelter.Fill(1, 3, 8, 11, Sky1);
            shelter.Column(9, 3, 17, Slate3);
            shelter.Fill(1, 13, 7, 2, Wood2);
        });
    }

    /// <summary>Trains stop between the pillars.</summary>
    static void Station(Canvas canvas)
    {
        int right = canvas.Width - 1;
        canvas.Row(0, right, 0, Slate2);
        canvas.Row(0, right, 1, Slate4);
        for (int x = 0; x < canvas.Width; x += 42)
        {
            canvas.Fill(x, 2, 3, 26, Slate2);
            canvas.Column(x, 2, 27, White);
            canvas.Column(x + 2, 2, 27, Slate3);
        }
        canvas.Fill(0, 28, canvas.Width, 4, Slate2);
        canvas.Row(0, right, 28, Gold2);
        canvas.Row(0, right, 31, Slate4);
    }

    static void Heliport(Canvas canvas)
    {
        canvas.Fill(0, 27, canvas.Width, 5, Slate3);
        canvas.Row(0, canvas.Width - 1, 27, Slate1);
        canvas.Fill(14, 28, 42, 2, Gold2);
        canvas.Fill(30, 28, 10, 2, White);
        for (int x = 2; x < canvas.Width; x += 10) canvas.Dots(Red2, (x, 30));
        canvas.Thing(2, 9, 9, 18, mast =>
        {
            mast.Column(1, 0, 17, Slate3);
            mast.Spans(2, 0, Gold3, "0-6 0-6 0-5 0-4");
            mast.Column(4, 0, 3, White);
        });
    }

    static void Toilets(Canvas canvas)
    {
        canvas.Fill(Sky0);
        for (int x = 0; x < canvas.Width; x += 4) canvas.Column(x, 0, Ground, Sky1);
        for (int y = 0; y < Cell; y += 4) canvas.Row(0, canvas.Width - 1, y, Sky1);
        Stand(canvas, "door-toilet", 9, Ground, Ramp.Blue);
        Stand(canvas, "door-toilet", 23, Ground, Ramp.Pink);
        canvas.Put("icon-man", 6, 15);
        canvas.Put("icon-woman", 20, 15);
        canvas.Fascia(0, canvas.Width, Ramp.Teal);
    }

    static void Bench(Canvas canvas)
    {
        Wall(canvas, Ramp.Cream, Ramp.Wood, 0);
        Stand(canvas, "plant", 5, Ground);
        Stand(canvas, "bench", 21, Ground);
        Stand(canvas, "pictureframe", 15, 17);
    }

    static void ServiceCounter(Canvas canvas)
    {
        Wall(canvas, Ramp.Blue, Ramp.White, 0);
        canvas.Counter(3, 21, 56, 11, Ramp.White);
        Line(canvas, 6, 20, 48, "good-letter", "good-telephone", "tulips");
        canvas.Fascia(0, canvas.Width, Ramp.White);
        Sign(canvas, "heart", 12);
    }

    static void Hospital(Canvas canvas)
    {
        Wall(canvas, Ramp.White, Ramp.Teal, 0);
        canvas.Fill(0, 20, canvas.Width, 3, Mint1);
        foreach (int x in (int[])[34, 64])
        {
            canvas.Thing(x, 21, 22, 10, bed =>
            {
                bed.Fill(0, 2, 22, 4, White);
                bed.Fill(7, 1, 15, 4, Sky2);
                bed.Fill(1, 0, 5, 3, Sky0);
                bed.Column(0, 0, 9, Slate2);
                bed.Column(21, 2, 9, Slate2);
            });
            canvas.Row(x - 2, x + 24, 9, Slate2);
            for (int i = 0; i < 5; i++) canvas.Column(x - 1 + i, 10, 22, i % 2 == 0 ? Mint1 : Teal2);
        }
        Till(canvas, 2, 18, Ramp.White);
        canvas.Fascia(0, canvas.Width, Ramp.White);
        canvas.Thing(6, 1, 11, 11, cross =>
        {
            cross.Fill(4, 0, 3, 11, Red2);
            cross.Fill(0, 4, 11, 3, Red2);
        });
    }

    static void DrinksMachine(Canvas canvas)
    {
        Wall(canvas, Ramp.Sky, Ramp.Steel, 0);
        Ramp[] paints = [Ramp.Red, Ramp.Blue];
        for (int i = 0; i < paints.Length; i++)
        {
            Canvas machine = Grid.Named("vending").Paint(paints[i]);
            canvas.Thing(2 + 15 * i, 12, 13, 19, tall =>
            {
                tall.Fill(0, 0, 13, 17, paints[i].Base);
                tall.Row(0, 12, 0, paints[i].Light);
                tall.Put(machine, 1, 2);
            });
        }
        Stand(canvas, "good-can", 9, 11);
    }

    static void Garden(Canvas canvas)
    {
        canvas.Fill(Sky1);
        canvas.Ellipse(4, 3, 12, 5, White);
        canvas.Ellipse(-6, 12, 24, 20, Leaf3);
        canvas.Ellipse(14, 10, 24, 22, Leaf2);
        canvas.Fill(0, 28, canvas.Width, 4, Leaf3);
        Line(canvas, 0, Ground, 32, "flowers-a", "tulips", "sunflower");
        canvas.Ellipse(20, 6, 10, 9, Leaf3);
        canvas.Dots(Red2, (22, 9), (26, 11), (25, 7));
    }

    static void Lockers(Canvas canvas)
    {
        Wall(canvas, Ramp.Cream, Ramp.Steel, 0);
        Colour[] doors = [Gold2, Sky2, Red1, Leaf2];
        for (int i = 0; i < 12; i++)
        {
            int x = 2 + i % 4 * 7, y = 9 + i / 4 * 7;
            canvas.Fill(x, y, 7, 7, Slate4);
            canvas.Fill(x, y, 6, 6, doors[(i + i / 4) % 4]);
            canvas.Row(x, x + 5, y, White);
            canvas.Dots(Dusk, (x + 4, y + 3));
        }
        canvas.Fascia(0, canvas.Width, Ramp.Steel, 6);
        Sign(canvas, "key", 9);
    }

    static void PhotoBooth(Canvas canvas)
    {
        Wall(canvas, Ramp.Lilac, Ramp.Steel, 0);
        canvas.Thing(3, 8, 26, 23, booth =>
        {
            booth.Fill(0, 0, 26, 23, White);
            booth.Fill(0, 0, 26, 5, Red2);
            booth.Fill(11, 6, 14, 14, Night);
            for (int x = 11; x < 25; x++) booth.Column(x, 6, 14, x % 4 == 3 ? Sky3 : Sky2);
            booth.Fill(14, 17, 8, 2, Slate3);
        });
        canvas.Put("good-photograph", 3, 15);
        canvas.Put("good-camera", 10, 2);
    }

    static void Deck(Canvas canvas)
    {
        canvas.Fill(Sky1);
        canvas.Fill(0, 0, canvas.Width, 9, Sky2);
        canvas.Ellipse(38, 3, 18, 6, White);
        for (int i = 0; i < 9; i++) canvas.Fill(i * 7, 14 + i * 5 % 8, 6, 14, i % 2 == 0 ? Sky3 : UiLine);
        canvas.Fill(0, 24, canvas.Width, 1, White);
        for (int x = 2; x < canvas.Width; x += 8) canvas.Fill(x, 24, 1, 6, White);
        foreach (int x in (int[])[18, 44])
        {
            canvas.Thing(x, 13, 12, 17, telescope =>
            {
                telescope.Fill(0, 1, 9, 4, Slate2);
                telescope.Fill(8, 0, 4, 6, Slate1);
                telescope.Fill(4, 5, 3, 12, Gold3);
                telescope.Row(2, 8, 16, Gold4);
            });
        }
        canvas.Fill(0, 30, canvas.Width, 2, Wood2);
    }

    static void Fountain(Canvas canvas)
    {
        Wall(canvas, Ramp.Leaf, Ramp.Steel, 0);
        for (int i = 0; i < 3; i++)
        {
            int reach = 6 + 6 * i, top = 4 + 4 * i;
            for (int x = -reach; x <= reach; x++) canvas.Column(31 + x, top + x * x * 10 / (reach * reach), top + 1 + x * x * 10 / (reach * reach), i % 2 == 0 ? White : Sky1);
        }
        canvas.Fill(30, 6, 3, 16, Sky1);
        canvas.Thing(8, 21, 47, 10, basin =>
        {
            basin.Plate(0, 0, 47, 10, Slate1);
            basin.Fill(2, 1, 43, 3, Sky2);
            basin.Row(4, 20, 2, White);
            basin.Row(0, 46, 5, White);
            basin.Row(2, 44, 9, Slate2);
        });
    }

    static void Terrace(Canvas canvas)
    {
        canvas.Fill(Sky1);
        canvas.Ellipse(8, 2, 20, 7, White);
        canvas.Ellipse(58, 4, 24, 6, White);
        for (int x = -4; x < canvas.Width; x += 14) canvas.Ellipse(x, 19, 18, 14, x % 28 == -4 ? Leaf3 : Leaf2);
        canvas.Fill(0, 29, canvas.Width, 3, Wood2);
        Ramp[] cloths = [Ramp.Red, Ramp.Gold, Ramp.Blue];
        for (int i = 0; i < cloths.Length; i++)
        {
            int x = 5 + 31 * i;
            canvas.Thing(x, 7, 25, 23, parasol =>
            {
                for (int row = 0; row < 6; row++)
                    for (int column = 12 - 2 * row - 2; column <= 14 + 2 * row; column++)
                        parasol[column, row] = (column + 1) / 5 % 2 == 0 ? cloths[i].Base : White;
                parasol.Column(12, 6, 22, Slate2);
                parasol.Fill(5, 15, 15, 2, Wood1);
                parasol.Row(8, 16, 22, Slate3);
            });
        }
    }

    static void Playground(Canvas canvas)
    {
        Wall(canvas, Ramp.Gold, Ramp.Leaf, 0);
        canvas.Thing(4, 9, 30, 22, slide =>
        {
            slide.Fill(0, 5, 2, 17, Red2);
            slide.Fill(6, 5, 2, 17, Red2);
            for (int y = 8; y < 22; y += 4) slide.Row(2, 5, y, White);
            slide.Spans(0, 0, Sky3, "3-4 2-5 1-6 0-7 0-7");
            for (int i = 0; i < 16; i++) slide.Fill(8 + i, 6 + i, 4, 2, i % 2 == 0 ? Sky2 : Sky1);
            slide.Fill(23, 20, 7, 2, Sky2);
        });
        Stand(canvas, "ball", 42, Ground - 1, Ramp.Red);
        Stand(canvas, "blocks", 54, Ground - 1);
        Stand(canvas, "teddy", 53, 20);
        canvas.Shelf(46, 21, 15, Ramp.White);
        for (int x = 0; x < canvas.Width; x += 8) canvas.Spans(x, 0, ((Colour[])[Red2, Sky2, Leaf2, Pink2])[x / 8 % 4], "0-6 1-5 2-4 3-3");
    }

    static void CashMachine(Canvas canvas)
    {
        Wall(canvas, Ramp.Teal, Ramp.Steel, 0);
        canvas.Thing(5, 8, 21, 23, machine =>
        {
            machine.Fill(0, 0, 21, 23, Slate1);
            machine.Fill(0, 0, 21, 4, Leaf3);
            machine.Fill(3, 6, 12, 7, Navy);
            machine.Fill(4, 7, 10, 5, Mint1);
            for (int i = 0; i < 6; i++) machine.Dots(Slate4, (4 + i % 3 * 3, 15 + i / 3 * 2));
            machine.Fill(14, 15, 5, 1, Dusk);
            machine.Fill(14, 16, 5, 3, Leaf2);
        });
        canvas.Put("good-coin", 18, 2);
    }

    static void Statue(Canvas canvas)
    {
        Wall(canvas, Ramp.Sky, Ramp.Steel, 0);
        canvas.Thing(7, 22, 18, 10, plinth =>
        {
            plinth.Fill(0, 0, 18, 10, Slate1);
            plinth.Row(0, 17, 0, White);
            plinth.Row(0, 17, 9, Slate2);
            plinth.Fill(5, 3, 8, 3, Gold3);
        });
        // The founder, with a shopping bag.
        canvas.Thing(9, 3, 14, 19, bronze =>
        {
            bronze.Ellipse(4, 0, 6, 6, Gold4);
            bronze.Spans(0, 6, Gold4, "4-9 3-10 2-11 2-12 2-12 3-12 4-9 4-9 4-9 4-5,8-9 4-5,8-9 4-5,8-9 3-5,8-10");
            bronze.Fill(10, 11, 4, 5, Gold3);
            bronze.Column(5, 1, 9, Gold3);
        });
    }

    static void EstateAgent(Canvas canvas)
    {
        Wall(canvas, Ramp.Leaf, Ramp.Wood, 0);
        for (int i = 0; i < 6; i++)
        {
            int x = 2 + i % 3 * 10, y = 9 + i / 3 * 8;
            canvas.Fill(x, y, 9, 7, White);
            canvas.Spans(x + 2, y + 1, i % 2 == 0 ? Red2 : Sky3, "2-2 1-3 0-4");
            canvas.Fill(x + 3, y + 4, 3, 2, Gold2);
        }
        canvas.Counter(1, 25, 30, 7, Ramp.Wood);
        canvas.Fascia(0, canvas.Width, Ramp.Leaf, 6);
    }

    static void Stage(Canvas canvas)
    {
        canvas.Fill(Sky2);
        for (int i = 0; i < 16; i++) canvas.Line(32, 24, 32 + (int)(50 * Math.Cos(i * Math.PI / 8)), 24 - (int)Math.Abs(50 * Math.Sin(i * Math.PI / 8)), Sky1);
        canvas.Fill(0, 23, canvas.Width, 9, Red3);
        canvas.Row(0, canvas.Width - 1, 23, Gold2);
        for (int x = 0; x < canvas.Width; x += 6) canvas.Column(x, 24, Ground, Red2);
        canvas.Thing(28, 9, 8, 14, stand =>
        {
            stand.Column(3, 3, 13, Slate3);
            stand.Row(1, 6, 13, Slate3);
            stand.Ellipse(1, 0, 5, 5, Slate4);
        });
        Stand(canvas, "speaker", 7, 22);
        Stand(canvas, "speaker", 56, 22);
        Stand(canvas, "good-star", 16, 16);
        for (int x = 0; x < canvas.Width; x += 8) canvas.Spans(x, 0, x % 16 == 0 ? Gold2 : Red2, "0-7 1-6 2-5 3-4");
    }
}
