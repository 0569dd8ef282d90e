using static Brenquist.ContentBuilder.Art.Colour;

namespace Brenquist.ContentBuilder.Art.Families;

/// <summary>Hands, cursors and arrows that show a place.</summary>
sealed class Pointers : Family
{
    public override IEnumerable<Picture> Pictures =>
    [
        Paint("common2", 0, "hands", 32, 13, Hands),
        Paint("common2", 3, "arrows", 32, 15, Arrows),
        Paint("common2", 26, "hand-down", 9, 13, canvas => canvas.Put(Framed("hand-down"), 0, 0)),
        Paint("common2", 38, "cursor-follow", 15, 16, canvas => MapCursor(canvas, Ramp.Teal)),
        Paint("common", 2, "cursor", 15, 16, canvas => MapCursor(canvas, Ramp.Red)),
    ];

    /// <summary>The light falls from above, so the mirrored hand needs no lighting of its own.</summary>
    static void Hands(Canvas canvas)
    {
        Canvas hand = Framed("hand");
        canvas.Put(hand, 0, 0);
        canvas.Put(hand, 16, 0, mirrored: true);
    }

    static void Arrows(Canvas canvas)
    {
        Canvas small = Grid.Named("arrow-small").Paint(), page = Framed("arrow-page");
        canvas.Put(small, 0, 0);
        canvas.Put(small, 5, 0, mirrored: true);
        canvas.Put(page, 10, 0, mirrored: true);
        canvas.Put(page, 21, 0);
    }

    /// <summary>The tip at the top left is the place pointed at. The sleeve tells following from looking about.</summary>
    static void MapCursor(Canvas canvas, Ramp sleeve)
    {
        Canvas hand = Framed("hand-map");
        hand.Replace(new Dictionary<Colour, Colour> { [Red1] = sleeve.Light, [Red2] = sleeve.Base, [Red3] = sleeve.Shade });
        canvas.Put(hand, 0, 0);
    }

    /// <summary>One dark contour, which shows on every ground.</summary>
    static Canvas Framed(string grid) => Grid.Named(grid).Paint().Framed(Navy);
}
