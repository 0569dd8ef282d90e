using static Brenquist.ContentBuilder.Art.Colour;

namespace Brenquist.ContentBuilder.Art.Families;

/// <summary>The first page: a builder puts up a small shop while the game loads.</summary>
sealed class LoadingScreen : Family
{
    const int StageWidth = 28, StageHeight = 22;

    public override IEnumerable<Picture> Pictures =>
    [
        Paint("load", 0, "box", 150, 50, Box),
        Paint("load", 1, "worker", 144, 40, Worker),
    ];

    /// <summary>Text begins at 13, 11; the bar fills the trough; shop and builder stand at the right.</summary>
    static void Box(Canvas canvas)
    {
        canvas.Plate(2, 2, 148, 48, Sky3, 2);
        canvas.Plate(0, 0, 148, 48, Navy, 2);
        canvas.Plate(1, 1, 146, 46, Mint1);
        canvas.Plate(2, 2, 144, 44, Sky3);
        canvas.Row(3, 144, 2, Sky2);
        canvas.Fill(97, 3, 48, 42, Sky1);
        canvas.Fill(97, 22, 48, 14, Sky0);
        canvas.Spans(104, 14, White, "4-8 2-11 0-13");
        canvas.Spans(131, 9, White, "3-6 1-9 0-11");
        canvas.Column(96, 3, 44, Mint1);
        canvas.Column(95, 2, 45, Navy);
        canvas.Fill(97, 30, 48, 16, Leaf2);
        canvas.Row(97, 144, 30, Leaf1);
        canvas.Row(97, 144, 45, Leaf3);
        canvas.Plate(12, 30, 74, 7, Night);
        canvas.Fill(13, 31, 72, 5, Navy);
        canvas.Row(13, 84, 31, Night);
        canvas.Row(13, 84, 37, Sky2);
    }

    static void Worker(Canvas canvas)
    {
        for (int stage = 0; stage < 3; stage++)
        {
            var shop = new Canvas(StageWidth, StageHeight);
            Shop(shop, stage);
            canvas.Put(shop, stage * StageWidth, 0);
        }
        canvas.Put(Grid.Named("builder-down").Paint().Framed(), 97, 1);
        canvas.Put(Grid.Named("builder-up").Paint().Framed(), 116, 0);
        canvas.Put(Lettering.Shape("BRENQUIST").Outlined(colour: Navy), 0, 25);
    }

    /// <summary>A plot, a frame of beams, a shop.</summary>
    static void Shop(Canvas canvas, int stage)
    {
        var form = new Canvas(StageWidth - 2, StageHeight - 2);
        Action<Canvas> paint = stage switch { 0 => Plot, 1 => Beams, _ => Finished };
        paint(form);
        canvas.Put(form.Framed(), 0, 0);
    }

    static void Plot(Canvas form)
    {
        form.Fill(1, 16, 24, 4, Slate1);
        form.Row(1, 24, 16, White);
        form.Row(1, 24, 19, Slate3);
        form.Fill(4, 12, 8, 4, Wood1);
        form.Row(4, 11, 12, Cream2);
        form.Row(4, 11, 14, Wood2);
        form.Fill(15, 13, 6, 3, Red2);
        form.Row(15, 20, 13, Red1);
        form.Column(18, 13, 15, Red3);
    }

    static void Beams(Canvas form)
    {
        form.Fill(1, 17, 24, 3, Slate1);
        form.Row(1, 24, 19, Slate3);
        foreach (int x in (int[])[2, 12, 22])
        {
            form.Column(x, 5, 16, Wood1);
            form.Column(x + 1, 5, 16, Wood3);
        }
        foreach (int y in (int[])[4, 10])
        {
            form.Row(1, 24, y, Cream2);
            form.Row(1, 24, y + 1, Wood2);
        }
        form.Fill(4, 12, 8, 5, Red2);
        form.Row(4, 11, 12, Red1);
        form.Row(4, 11, 14, Red3);
    }

    static void Finished(Canvas form)
    {
        form.Fill(1, 5, 24, 15, Cream1);
        form.Column(24, 5, 19, Cream2);
        form.Fill(3, 10, 11, 6, Sky2);
        form.Line(5, 15, 10, 10, Sky0);
        form.Row(3, 13, 16, Wood2);
        form.Fill(16, 10, 7, 10, Teal2);
        form.Column(22, 10, 19, Teal3);
        form.Fill(18, 11, 3, 4, Sky1);
        for (int x = 0; x < 26; x++)
        {
            Ramp cloth = x / 4 % 2 == 0 ? Ramp.Red : Ramp.White;
            form[x, 2] = cloth.Light;
            form.Column(x, 3, 6, cloth.Base);
            if (x % 4 is 1 or 2) form[x, 7] = cloth.Shade;
        }
        form.Spans(10, 0, Gold2, "1-4 0-5");
    }
}
