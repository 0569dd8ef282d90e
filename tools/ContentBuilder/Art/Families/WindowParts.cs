using static Brenquist.ContentBuilder.Art.Colour;

namespace Brenquist.ContentBuilder.Art.Families;

/// <summary>What the game's windows are made of. The program draws frames, boxes and lines itself, in the colours named here.</summary>
sealed class WindowParts : Family
{
    const int BoxLine = 0xC5E3F5, TalkLine = 0xC9CCD0, TalkInside = 0xF5F2E1, PlainWhite = 0xFFFFFF;

    public override IEnumerable<Picture> Pictures =>
    [
        Paint("common2", 2, "title-bar", 240, 16, TitleBar),
        WithColours(Paint("common2", 9, "corners", 37, 8, Corners),
            (UiLine, BoxLine), (Slate1, TalkLine), (Cream1, TalkInside), (White, PlainWhite)),
    ];

    /// <summary>Cut to the window's width, so the pattern is even from end to end.</summary>
    static void TitleBar(Canvas canvas)
    {
        canvas.Fill(Navy);
        canvas.Row(0, 239, 0, Sky3);
        canvas.Row(0, 239, 15, Night);
        for (int x = 3; x < 240; x += 12)
        {
            canvas.Dots(UiList, (x, 3), (x + 6, 6), (x, 9), (x + 6, 12));
        }
    }

    /// <summary>Boxes are drawn square; these pieces round them off. Left half: boxes in windows, 4 × 4. Right: speech, 6 × 6 and a tail.</summary>
    static void Corners(Canvas canvas)
    {
        var box = new Canvas(4, 4);
        box.Fill(White);
        box.Spans(0, 0, Sky0, "0-1 0");
        box.Spans(0, 0, UiLine, ". 2-3 1 1");
        canvas.Put(box, 0, 0);
        canvas.Put(box, 4, 0, mirrored: true);
        canvas.Put(Flipped(box), 0, 4);
        canvas.Put(Flipped(box), 4, 4, mirrored: true);

        // The two right and the two lower pieces reach two pixels beyond the box: those stay clear.
        var talk = new Canvas(4, 4);
        talk.Fill(White);
        talk.Spans(0, 0, Slate1, "1-3 0-1 0 0");
        talk.Spans(0, 0, Cream1, ". 2-3 1 1");
        canvas.Put(talk, 8, 0);
        canvas.Put(talk, 14, 0, mirrored: true);
        canvas.Put(Flipped(talk), 20, 0, mirrored: true);
        canvas.Put(Flipped(talk), 26, 0);

        canvas.Spans(32, 0, White, "1-3 1-3 1-3 1-2 1-2 1 .");
        canvas.Spans(32, 0, Cream1, "3 3 3 2 2 . .");
        canvas.Spans(32, 0, Slate1, "0,4 0,4 0,4 0,3 0,3 0,2 1-2");
    }

    static Canvas Flipped(Canvas canvas)
    {
        var flipped = new Canvas(canvas.Width, canvas.Height);
        for (int y = 0; y < canvas.Height; y++)
        {
            for (int x = 0; x < canvas.Width; x++) flipped[x, y] = canvas[x, canvas.Height - 1 - y];
        }
        return flipped;
    }
}
