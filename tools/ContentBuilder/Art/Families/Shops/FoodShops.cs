using static Brenquist.ContentBuilder.Art.Colour;

namespace Brenquist.ContentBuilder.Art.Families.Shops;

/// <summary>Where something smells good. Restaurants leave room at the right: guests bring their tables.</summary>
sealed class FoodShops : ShopFamily
{
    public override IEnumerable<Picture> Pictures =>
    [
        Shop(9, "bakery", 2, Bakery),
        Shop(15, "cafe", 2, Cafe),
        Shop(19, "noodle-bar", 2, NoodleBar),
        Shop(23, "ice-cream-stand", 1, IceCream),
        Shop(27, "sushi-counter", 2, Sushi),
        Shop(32, "grill", 3, Grill),
        Shop(40, "juice-stand", 1, Juice),
        Shop(45, "cake-shop", 2, Cakes),
        Shop(51, "curry-house", 2, Curry),
        Shop(57, "chocolate-shop", 1, Chocolate),
        Shop(63, "tea-room", 2, TeaRoom),
        Shop(69, "delicatessen", 2, Delicatessen),
        Shop(74, "buffet", 3, Buffet),
        Shop(78, "fish-shop", 1, Fish),
    ];

    static void Bakery(Canvas canvas)
    {
        Wall(canvas, Ramp.Cream, Ramp.Wood);
        Stand(canvas, "oven", 14, Ground);
        Shelf(canvas, 28, 16, 34, Ramp.Oak, "loaf", "croissant", "pretzel", "loaf");
        canvas.GlassCase(29, 20, 22, 12, Ramp.Wood, 4, () => Line(canvas, 29, 26, 22, "roll", "tart", "roll"), Cream1);
        Stand(canvas, "baguettes", 57, Ground);
        canvas.Awning(0, canvas.Width, Ramp.Red, Ramp.White);
    }

    static void Cafe(Canvas canvas)
    {
        Wall(canvas, Ramp.Teal, Ramp.Umber, 0);
        Stand(canvas, "chalk", 10, 18);
        Shelf(canvas, 20, 15, 18, Ramp.Oak, "cups");
        canvas.Counter(3, 23, 34, 9, Ramp.Wood);
        Stand(canvas, "espresso", 28, 22);
        Stand(canvas, "dome", 10, 22);
        canvas.Pendant(46, 8, Ramp.Gold);
        canvas.Pendant(57, 8, Ramp.Gold);
        canvas.Awning(0, canvas.Width, Ramp.Wood, Ramp.Cream);
    }

    static void NoodleBar(Canvas canvas)
    {
        Wall(canvas, Ramp.Wood, Ramp.Umber);
        canvas.Fill(4, 9, 30, 12, Cream1);
        Shelf(canvas, 5, 15, 28, Ramp.Oak, "bowls", "bowls", "bottle", "bottle");
        canvas.Counter(2, 23, 34, 9, Ramp.Umber);
        Stand(canvas, "pot", 9, 22);
        Stand(canvas, "pot", 19, 22);
        Stand(canvas, "bowl", 30, 22);
        Stand(canvas, "steam", 9, 15);
        for (int x = 1; x < 36; x += 17) canvas.Put("noren", x, 0, Ramp.Navy, Ramp.White);
        Stand(canvas, "lantern", 42, 14, Ramp.Red);
        Stand(canvas, "menustrip", 50, 15);
        Stand(canvas, "menustrip", 56, 15);
    }

    static void IceCream(Canvas canvas)
    {
        Wall(canvas, Ramp.Sky, Ramp.Steel, 0);
        Stand(canvas, "good-icecream", 7, 20);
        Stand(canvas, "good-icecream", 17, 20);
        canvas.GlassCase(2, 22, 28, 10, Ramp.Pink, 4, () =>
        {
            Colour[] flavours = [Pink2, Cream1, Leaf1, Gold2, Wood2];
            for (int i = 0; i < flavours.Length; i++) canvas.Ellipse(4 + 5 * i, 24, 5, 3, flavours[i]);
        });
        canvas.Awning(0, canvas.Width, Ramp.Pink, Ramp.White);
    }

    static void Sushi(Canvas canvas)
    {
        Wall(canvas, Ramp.Cream, Ramp.Wood, 0);
        canvas.Counter(2, 23, 36, 9, Ramp.Oak, 12);
        canvas.GlassCase(4, 17, 32, 6, Ramp.Oak, 1, () => Line(canvas, 5, 21, 30, "fish", "fish", "fish"));
        Board(canvas, Ramp.Navy, "sushi", 13);
        Stand(canvas, "lantern", 30, 15, Ramp.White, Ramp.Red);
        Stand(canvas, "menustrip", 44, 16);
        Stand(canvas, "menustrip", 50, 16);
        Stand(canvas, "menustrip", 56, 16);
    }

    static void Grill(Canvas canvas)
    {
        Wall(canvas, Ramp.Red, Ramp.Coal, 0);
        canvas.Counter(2, 22, 40, 10, Ramp.Coal);
        canvas.Fill(6, 20, 32, 2, Gold3);
        Line(canvas, 6, 20, 32, "good-grilled", "good-grilled", "good-grilled");
        canvas.Fill(8, 0, 28, 7, Slate2);
        canvas.Row(8, 35, 1, White);
        canvas.Row(8, 35, 7, Slate4);
        foreach (int x in (int[])[50, 66, 80])
        {
            canvas.Fill(x, 0, 4, 12, Slate2);
            canvas.Column(x, 0, 12, White);
            canvas.Fill(x - 2, 12, 8, 2, Slate3);
        }
        Stand(canvas, "lantern", 44, 14, Ramp.Gold, Ramp.Red);
    }

    static void Juice(Canvas canvas)
    {
        Wall(canvas, Ramp.Gold, Ramp.Leaf, 0);
        Line(canvas, 1, 20, 30, "good-juice", "good-juice");
        canvas.Counter(1, 23, 30, 9, Ramp.Leaf);
        Line(canvas, 2, 22, 28, "fruit", "melon", "fruit");
        canvas.Awning(0, canvas.Width, Ramp.Orange, Ramp.White);
    }

    static void Cakes(Canvas canvas)
    {
        Wall(canvas, Ramp.Rose, Ramp.Pink);
        Shelf(canvas, 4, 17, 56, Ramp.Cream, "cake", "choco", "cake", "dome", "choco", "cake");
        canvas.GlassCase(3, 20, 58, 12, Ramp.Cream, 4, () => Line(canvas, 5, 26, 54, "tart", "tart", "tart", "tart", "tart"), Sky0);
        canvas.Awning(0, canvas.Width, Ramp.Pink, Ramp.Rose);
        Sign(canvas, "cake", 13, Ramp.Rose);
    }

    static void Curry(Canvas canvas)
    {
        Wall(canvas, Ramp.Orange, Ramp.Umber);
        canvas.Counter(2, 23, 34, 9, Ramp.Wine);
        Stand(canvas, "pot", 26, 22, Ramp.Steel);
        Stand(canvas, "steam", 26, 15);
        Stand(canvas, "pot", 10, 22, Ramp.Steel);
        Board(canvas, Ramp.Wine, "curry", 14);
        canvas.Pendant(44, 9, Ramp.Leaf);
        canvas.Pendant(56, 9, Ramp.Leaf);
    }

    static void Chocolate(Canvas canvas)
    {
        Wall(canvas, Ramp.Umber, Ramp.Gold);
        Shelf(canvas, 2, 20, 28, Ramp.Gold, "good-chocolate", "good-chocolate");
        canvas.GlassCase(2, 23, 28, 9, Ramp.Wood, 4, () =>
        {
            for (int x = 5; x < 28; x += 4) canvas.Fill(x, 25, 2, 2, x % 8 == 5 ? Wood4 : Cream1);
        }, Pink1);
        canvas.Awning(0, canvas.Width, Ramp.Umber, Ramp.Gold);
    }

    static void TeaRoom(Canvas canvas)
    {
        Wall(canvas, Ramp.Lilac, Ramp.White);
        Shelf(canvas, 4, 20, 32, Ramp.White, "good-tea", "jar", "good-tea");
        canvas.Counter(3, 24, 34, 8, Ramp.White);
        canvas.Put("archwindow", 41, 9);
        canvas.Awning(0, canvas.Width, Ramp.Leaf, Ramp.White);
    }

    static void Delicatessen(Canvas canvas)
    {
        Wall(canvas, Ramp.Leaf, Ramp.Wood, 0);
        Shelf(canvas, 3, 18, 58, Ramp.Oak, "jar", "good-sandwich", "jar", "jar", "good-sandwich", "jar");
        canvas.GlassCase(3, 21, 58, 11, Ramp.Wood, 4, () =>
        {
            Colour[] dishes = [Gold3, Leaf2, Red2, Cream2, Wood2, Gold2];
            for (int i = 0; i < dishes.Length; i++)
            {
                canvas.Fill(6 + 9 * i, 25, 8, 2, White);
                canvas.Ellipse(7 + 9 * i, 23, 6, 3, dishes[i]);
            }
        });
        canvas.Awning(0, canvas.Width, Ramp.Leaf, Ramp.Gold);
    }

    static void Buffet(Canvas canvas)
    {
        Wall(canvas, Ramp.Wine, Ramp.Gold, 0);
        canvas.Counter(2, 22, 46, 10, Ramp.White);
        Line(canvas, 3, 21, 44, "dome", "good-vegetables", "dome", "good-noodles");
        Stand(canvas, "chandelier", 25, 9);
        Stand(canvas, "chandelier", 60, 9);
        foreach (int x in (int[])[52, 70]) canvas.Put("archwindow", x, 11);
        canvas.Fill(0, 0, canvas.Width, 2, Gold3);
    }

    static void Fish(Canvas canvas)
    {
        Wall(canvas, Ramp.Blue, Ramp.Steel, 0);
        Shelf(canvas, 2, 19, 28, Ramp.Steel, "good-toyfish", "good-toyfish");
        canvas.Counter(1, 23, 30, 9, Ramp.Steel);
        canvas.Fill(2, 22, 28, 2, Sky0);
        Line(canvas, 2, 23, 28, "fish", "fish", "fish");
        canvas.Awning(0, canvas.Width, Ramp.Navy, Ramp.White);
    }
}
