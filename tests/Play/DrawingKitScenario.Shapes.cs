namespace Brenquist.Play;

// Lines, triangles, tiles, slices, and texts.
static partial class DrawingKitScenario
{
    const int Square = -2;

    static Tile[] Shapes =>
    [
        new("joined lines", g =>
        {
            g.BeginLineGraph();
            g.DrawLine(10, 60, 40, 20, 12, Graphics.RED);
            g.DrawLine(40, 20, 70, 60, 12, Graphics.RED);
            g.EndLineGraph();
        }, (25, 40, Red), (55, 40, Red), (40, 50, White)),

        new("triangles, plain and cut from a picture", g =>
        {
            using var picture = TwoHalves(20);
            g.DrawPolygons(picture, [10, 10, 0, 70, 10, 0, 70, 70, 0], [0, 0, 20, 0, 20, 20], null, [0, 1, 2], null);
            g.DrawPolygons(null, [10, 30, 0, 50, 70, 0, 10, 70, 0], null, [Graphics.LIME, Graphics.LIME, Graphics.LIME], [0, 1, 2], null);
        }, (30, 15, Red), (60, 20, Blue), (16, 60, Lime), (20, 28, White)),

        new("a slice of a picture", g =>
        {
            using var picture = TwoHalves(40);
            g.DrawImageArc(picture, 20, 20, 0, 135);
        }, (50, 30, Blue), (58, 22, Blue), (36, 22, Red), (24, 36, White), (50, 50, White)),

        new("a picture again and again", g =>
        {
            using var picture = TwoHalves(10);
            g.DrawImageRepeat(picture, 10, 20, 5, 0, 45, 30);
        }, (12, 25, Blue), (17, 45, Red), (53, 48, Blue), (57, 25, White), (12, 52, White)),

        new("quarter turns to the left and to the right", g =>
        {
            using var picture = TwoHalves(20);
            g.SetFlipMode(Graphics.FLIP_ROTATE_LEFT);
            g.DrawImage(picture, 10, 30);
            g.SetFlipMode(Graphics.FLIP_ROTATE_RIGHT);
            g.DrawImage(picture, 50, 30);
            g.SetFlipMode(Graphics.FLIP_NONE);
        }, (20, 33, Blue), (20, 47, Red), (60, 33, Red), (60, 47, Blue)),

        new("an area that was laid out twice as wide", g =>
        {
            int x = 10, width = 40;
            g.BeginStretchArea(ref x, ref width, 80);
            g.FillRect(x, 20, width / 2, 40, Graphics.RED);
            g.FillRect(x + width / 2, 20, width / 2, 40, Graphics.BLUE);
            g.EndStretchArea();
        }, (12, 40, Red), (28, 40, Red), (32, 40, Blue), (48, 40, Blue), (52, 40, White)),

        new("turned pictures that stick together", g =>
        {
            using var picture = Image.CreateImage(20, 20);
            picture.Clear(Graphics.RED);
            g.BeginFill();
            g.PushMatrix(Matrix.Rotate(20, 0, 0));
            g.BeginLocalCoordination(30, 12);
            for (int i = 0; i < 4; i++) g.DrawImage(picture, i % 2 * 20, i / 2 * 20);
            g.EndLocalCoordination();
            g.PopMatrix();
            g.EndFill();
        }, (45, 28, Red), (42, 38, Red), (28, 7, White)),

        new("a bar, turned and enlarged", g =>
        {
            g.PushMatrix(TurnedAndEnlarged);
            Bar.DrawHorizontalLayer(g, 20, 10, 40, 0, 0);
            g.PopMatrix();
        }, (22, 18, Red), (43, 30, Lime), (64, 42, Blue), (48, 21, White)),

        new("a window, turned and enlarged", g =>
        {
            g.PushMatrix(TurnedAndEnlarged);
            Window.DrawRectLayer(g, 30, 8, 30, 24, 0, 0);
            g.PopMatrix();
        }, (40, 35, Blue), (32, 14, Red), (49, 55, Red), (47, 23, Lime)),

        new("texts of all anchors", g =>
        {
            g.PushFont(LetterSize);
            for (int i = 0; i < 9; i++)
            {
                var (column, row) = (i % 3, i / 3);
                int anchor = Graphics.ANCHOR_LEFT << column | Graphics.ANCHOR_TOP << row;
                // Each letter has a cell of its own; the point to which it is anchored lies at its left, in its middle …
                float x = 4 + column * 1.5f * LetterSize, y = 4 + row * 1.5f * LetterSize;
                g.DrawString("■", x, y, anchor, i % 2 == 0 ? Graphics.RED : Graphics.BLUE);
            }
            g.PopFont();
        }, [.. Enumerable.Range(0, 9).SelectMany(i => new[] { -7, 7 }.Select(d => (16 + i % 3 * LetterSize + d, 16 + i / 3 * LetterSize + d, i % 2 == 0 ? Red : Blue)))]),

        new("a text of half strength as a picture", g =>
        {
            g.PushFont(48);
            g.PushFontTexture(true);
            g.DrawString("■", 40, 40, Graphics.ANCHOR_CENTER | Graphics.ANCHOR_MIDDLE, Graphics.GetColorOfRGB(255, 0, 0, 128));
            g.PopFontTexture();
            g.PopFont();
        }, (40, 40, HalfRed), (26, 26, HalfRed), (54, 54, HalfRed), (10, 40, White)),
    ];

    const int LetterSize = 24;

    static readonly Rgba HalfRed = new(255, 127, 127, 255);

    static Matrix TurnedAndEnlarged => Matrix.Rotate(30, 0, 0).PostScale(1.5f, 1.5f, 0, 0);

    /// <summary>Red on the left, blue on the right.</summary>
    static Image TwoHalves(int side)
    {
        var picture = Image.CreateImage(side, side);
        var g = picture.GetGraphics()!;
        g.FillRect(0, 0, side / 2, side, Graphics.RED);
        g.FillRect(side / 2, 0, side / 2, side, Graphics.BLUE);
        return picture;
    }

    static Seb Bar => Squares(8, Graphics.RED, Graphics.LIME, Graphics.BLUE);

    static Seb Window => Squares(6, Graphics.RED, Graphics.LIME, Graphics.RED, Graphics.LIME, Graphics.BLUE, Graphics.LIME, Graphics.RED, Graphics.LIME, Graphics.RED);

    /// <summary>A sheet of one frame with a square in each layer, in rows of three.</summary>
    static Seb Squares(int side, params int[] colors)
    {
        using var bytes = new ByteArrayOutputStream();
        var data = new DataOutputStream(bytes);
        data.WriteByte(-1);
        foreach (int value in new[] { colors.Length, 1 }) data.WriteShort(value);
        for (int i = 0; i < colors.Length; i++)
        {
            foreach (int value in new[] { 1, 0, Square, i % 3 * side, i / 3 * side }) data.WriteShort(value);
            data.WriteByte(0);
            data.WriteInt(colors[i]);
            foreach (int value in new[] { side, side }) data.WriteShort(value);
        }
        return new(bytes.ToByteArray());
    }
}
