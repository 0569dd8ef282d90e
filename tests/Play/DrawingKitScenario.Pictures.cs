namespace Brenquist.Play;

// Drawing into pictures, and their pixels.
static partial class DrawingKitScenario
{
    static Tile[] Pictures =>
    [
        new("a picture drawn into", g =>
        {
            using var picture = Image.CreateImage(40, 40, Image.Format.ARGB32);
            var inside = picture.GetGraphics()!;
            inside.SetColor(Graphics.RED);
            inside.FillRect(0, 0, 20, 40);
            inside.PushFont(12);
            inside.SetColor(Graphics.BLACK);
            inside.DrawString("字", 22, 4);
            g.DrawImage(picture, 20, 20);
        }, (21, 21, Red), (39, 59, Red), (45, 55, White), (61, 61, White)),

        new("one picture with two contents in one frame", g =>
        {
            using var picture = Image.CreateImage(20, 20);
            foreach (int color in new[] { Graphics.RED, Graphics.BLUE })
            {
                picture.GetGraphics()!.FillRect(0, 0, 20, 20, color);
                g.DrawImage(picture, color == Graphics.RED ? 10 : 50, 30);
            }
            picture.Clear(Graphics.LIME);
            g.DrawImage(picture, 30, 30);
        }, (15, 35, Red), (55, 35, Blue), (35, 35, Lime)),

        new("a picture drawn into itself, and half alpha on a picture without alpha", g =>
        {
            using var picture = Image.CreateImage(40, 20);
            var inside = picture.GetGraphics()!;
            inside.FillRect(0, 0, 20, 20, Graphics.GetColorOfRGB(255, 0, 0, 128));
            inside.DrawImage(picture, 20, 0, 0, 0, 20, 20);
            g.DrawImage(picture, 20, 30);
        }, (25, 35, new(128, 0, 0, 255)), (55, 45, new(128, 0, 0, 255))),

        new("outlines made in two pictures, twice, of different sheets", g =>
        {
            using Image shape = Image.CreateImage(30, 30, Image.Format.ARGB32), ring = Image.CreateImage(30, 30, Image.Format.ARGB32);
            DrawOutlined(g, 5, Squares(12, Graphics.RED), shape, ring);
            DrawOutlined(g, 42, Squares(20, Graphics.LIME), shape, ring);
        }, (16, 31, Red), (9, 31, Blue), (23, 31, Blue), (6, 21, White), (57, 35, Lime), (46, 35, Blue), (68, 35, Blue)),

        new("pixels read and written", g =>
        {
            using var picture = Image.CreateImage(20, 20, Image.Format.ARGB32);
            picture.GetGraphics()!.FillRect(0, 0, 10, 10, Graphics.RED);
            int read = picture.GetARGBPixel(5, 5);
            picture.SetARGBPixels(10, 10, 10, 10, [.. Enumerable.Repeat(read, 100)], 0);
            picture.GetGraphics()!.FillRect(15, 15, 5, 5, Graphics.BLUE);
            g.DrawScaledImage(picture, 20, 20, 40, 40, 0, 0, 20, 20);
        }, (30, 30, Red), (45, 45, Red), (55, 55, Blue), (50, 30, White)),
    ];

    static void DrawOutlined(Graphics g, int x, Seb sheet, Image shape, Image ring)
    {
        shape.Clear(0);
        ring.Clear(0);
        sheet.Draw(shape.GetGraphics()!, 5, 5, 0, 0);
        var around = ring.GetGraphics()!;
        around.SetBlendMode(Graphics.BLEND_COLOR, Graphics.BLUE);
        for (int i = 0; i < 9; i++) around.DrawImage(shape, i % 3 * 2 - 2, i / 3 * 2 - 2);
        g.DrawImage(ring, x, 20);
        g.DrawImage(shape, x, 20);
    }
}
