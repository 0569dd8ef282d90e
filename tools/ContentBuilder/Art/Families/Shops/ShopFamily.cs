using static Brenquist.ContentBuilder.Art.Colour;

namespace Brenquist.ContentBuilder.Art.Families.Shops;

/// <summary>
/// What all shops are made of. A shop is one floor high; guests stand before its back wall and hide what is low, so its
/// goods stand above them. Counters are at the left, the upper right corner stays quiet.
/// </summary>
abstract class ShopFamily : Family
{
    protected const int Cell = 32, Ground = 31;

    /// <summary>Pictures of shops begin at this number.</summary>
    const int FirstPicture = 200;

    /// <summary>Cloths of things of which a shop has many.</summary>
    static readonly Ramp[] Assorted = [Ramp.Red, Ramp.Blue, Ramp.Gold, Ramp.Leaf, Ramp.Pink, Ramp.Lavender, Ramp.Teal];

    /// <param name="model">Its number in the table of shops.</param>
    protected static Picture Shop(int model, string name, int cells, Action<Canvas> paint) =>
        Paint("common", FirstPicture + model, name, cells * Cell, Cell, canvas =>
        {
            paint(canvas);
            canvas.Replace(Ink, Dusk);    // ink is for people, who stand in front
        });

    /// <summary>A papered wall with lamp light in each cell, and a skirting board.</summary>
    protected static void Wall(Canvas canvas, Ramp paper, Ramp board, int stripe = 8)
    {
        canvas.Fill(paper.Base);
        for (int x = stripe / 2; stripe > 0 && x < canvas.Width; x += stripe) canvas.Column(x, 0, Ground, paper.Shade);
        for (int x = Cell / 2; x < canvas.Width; x += Cell) canvas.LampPool(x, 7, 12);
        Skirting(canvas, board);
    }

    protected static void Skirting(Canvas canvas, Ramp board)
    {
        canvas.Row(0, canvas.Width - 1, Ground - 2, board.Light);
        canvas.Row(0, canvas.Width - 1, Ground - 1, board.Base);
        canvas.Row(0, canvas.Width - 1, Ground, board.Shade);
    }

    /// <summary>A thing on its feet, with contour and shadow.</summary>
    protected static void Stand(Canvas canvas, string grid, int centre, int foot, Ramp first = default, Ramp second = default)
    {
        Canvas thing = Grid.Named(grid).Paint(first, second);
        canvas.Thing(centre - thing.Width / 2, foot - thing.Height + 1, thing.Width, thing.Height, form => form.Put(thing, 0, 0));
    }

    /// <summary>Things side by side in cloths of all colours, evenly over a width.</summary>
    protected static void Line(Canvas canvas, int x, int foot, int width, params ReadOnlySpan<string> grids)
    {
        for (int i = 0; i < grids.Length; i++)
            Stand(canvas, grids[i], x + (2 * i + 1) * width / (2 * grids.Length), foot, Assorted[i % Assorted.Length], Assorted[(i + 3) % Assorted.Length]);
    }

    /// <summary>The same on a board at the wall.</summary>
    protected static void Shelf(Canvas canvas, int x, int y, int width, Ramp wood, params ReadOnlySpan<string> grids)
    {
        canvas.Shelf(x, y, width, wood);
        Line(canvas, x, y - 1, width, grids);
    }

    /// <summary>A board over the whole shop with a small emblem on it.</summary>
    /// <param name="rows">At most five, as <see cref="Canvas.Spans"/> reads them.</param>
    protected static void Board(Canvas canvas, Ramp board, int centre, string rows)
    {
        canvas.Fascia(0, canvas.Width, board);
        canvas.Spans(centre - 3, 2, board.Dark, rows);
        canvas.Spans(centre - 4, 1, White, rows);
    }

    /// <summary>A counter with a cash register on it, and somebody behind it.</summary>
    protected static void Till(Canvas canvas, int x, int width, Ramp wood, Look keeper)
    {
        const int Top = 23;
        Keeper(canvas, x + width - 8, Top, keeper);
        canvas.Counter(x, Top, width, Cell - Top, wood);
        canvas.Thing(x, Top - 5, 5, 4, till =>
        {
            till.Fill(Slate3);
            till.Fill(1, 1, 3, 1, Mint1);
            till.Row(0, 4, 3, Slate4);
        });
    }

    /// <summary>Who serves, from the chest up. Paint the counter that hides the rest after it.</summary>
    /// <param name="counter">Top row of that counter.</param>
    protected static void Keeper(Canvas canvas, int centre, int counter, Look keeper)
    {
        const int Chest = 16;
        Canvas figure = new Person(keeper with { Build = Build.Tall }).Front().Cut(0, 0, Person.Width, Chest);
        int x = centre - Person.Width / 2, y = counter - Chest;
        canvas.Shadow(figure, x, y);
        canvas.Put(figure, x, y);
    }

    /// <summary>Whoever serves wears white sleeves and the shop's colour.</summary>
    protected static Look Server(Ramp skin, string cut, Ramp hair, Ramp cloth) => new(skin, (cut, hair), ("uniform", cloth), ("pants", Ramp.Coal));

    /// <summary>Somebody in one material: a statue, or a reflection.</summary>
    protected static Canvas Cast(Look look, Pose pose, Ramp material)
    {
        const int Bright = 200, Middling = 110, Dim = 55;
        Canvas figure = new Person(look).Side(pose);
        for (int y = 0; y < figure.Height; y++)
        {
            for (int x = 0; x < figure.Width; x++)
            {
                if (figure[x, y] == None) continue;
                figure[x, y] = Palette.Brightness(figure[x, y]) switch
                {
                    > Bright => material.Light,
                    > Middling => material.Base,
                    > Dim => material.Shade,
                    _ => material.Dark,
                };
            }
        }
        return figure;
    }
}
