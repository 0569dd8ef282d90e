namespace Brenquist.Play;

// Pictures that share their pixels.
static partial class DrawingKitScenario
{
    static Image Plain(int color, int width = 10, int height = 10)
    {
        var picture = Image.CreateImage(width, height, Image.Format.ARGB32);
        picture.Clear(color);
        return picture;
    }

    static byte[] Piece(params int[] values) => [.. values.SelectMany(value => new[] { (byte)(value >> 8), (byte)value })];

    static Tile[] Shared =>
    [
        new("two neighbours in one large picture, enlarged", g =>
        {
            using Image left = Plain(Graphics.RED), right = Plain(Graphics.BLUE);
            foreach (var picture in new[] { left, right }) picture.SetImageAtlasId(0);
            g.DrawScaledImage(left, 10, 10, 30, 30, 0, 0, 10, 10);
            g.DrawScaledImage(right, 40, 10, 30, 30, 0, 0, 10, 10);
            g.SetFlipMode(Graphics.FLIP_HORIZONTAL);
            g.DrawScaledImage(right, 10, 45, 30, 30, 0, 0, 10, 10);
            g.SetFlipMode(Graphics.FLIP_NONE);
        }, (10, 10, Red), (39, 39, Red), (40, 10, Blue), (69, 39, Blue), (10, 45, Blue), (39, 74, Blue), (70, 20, White)),

        new("a slice of one of two neighbours in a large picture", g =>
        {
            using Image neighbour = Plain(Graphics.LIME), picture = TwoHalves(40);
            foreach (var small in new[] { neighbour, picture }) small.SetImageAtlasId(0);
            g.DrawImageArc(picture, 20, 20, 0, 135);
        }, (50, 30, Blue), (58, 22, Blue), (36, 22, Red), (24, 36, White), (50, 50, White)),

        new("a picture of pieces, plain and mirrored", g =>
        {
            using Image ground = Plain(Graphics.LIME, 20, 20), spot = Plain(Graphics.RED);
            ground.LoadOptimize([20, 20, 1, 1, 2, .. Piece(-1, 0, 0, 0, 0, 20, 20), .. Piece(0, 2, 2, 0, 0, 6, 6)], [spot]);
            g.DrawScaledImage(ground, 0, 20, 40, 40, 0, 0, 20, 20);
            g.SetFlipMode(Graphics.FLIP_HORIZONTAL);
            g.DrawScaledImage(ground, 40, 20, 40, 40, 0, 0, 20, 20);
            g.SetFlipMode(Graphics.FLIP_NONE);
        }, (2, 22, Lime), (5, 25, Red), (14, 34, Red), (17, 37, Lime), (74, 25, Red), (65, 34, Red), (62, 37, Lime)),
    ];
}
