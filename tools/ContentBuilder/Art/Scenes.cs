using Brenquist.Engine;

namespace Brenquist.ContentBuilder.Art;

/// <summary>Pictures of the catalogue put together as the program shows them, to judge them in company.</summary>
static class Scenes
{
    const int ViewWidth = 426, ViewHeight = 240;

    public static IReadOnlyDictionary<string, Func<Bitmap>> All { get; } = new Dictionary<string, Func<Bitmap>>
    {
        ["scene-loading"] = Loading,
        ["scene-title"] = Title,
    };

    static Bitmap Loading()
    {
        var view = new View(ViewWidth, ViewHeight, originX: 93);
        view.Fill(new Rgba(11, 180, 255, 255));
        view.Draw("load", 0, 45, 98);
        view.Draw("load", 1, 95, 225, (0, 24, 140, 12));
        view.Draw("load", 1, 145, 106, (28, 0, 28, 22));
        view.Draw("load", 1, 167, 122, (90, 0, 25, 24));
        return view.Bitmap;
    }

    static Bitmap Title()
    {
        var view = new View(ViewWidth, ViewHeight, originX: 93);
        view.Draw("title", 0, -200, -117);
        view.Draw("title", 0, 114, 138, (306, 255, 13, 17));
        view.Draw("title", 0, 126, 138, (294, 255, 13, 17));
        view.Draw("title", 9, 264, 160);
        view.Draw("title", 8, -102, 147);
        foreach (int x in (int[])[-163, -1, 161]) view.Draw("title", 4, x, 179);
        view.Draw("title", 2, 0, -10, scale: 2);
        for (int i = 0; i < 2; i++)
        {
            view.Draw("title", 3, 64, 158 + 40 * i, (0, 36 * i, 112, 36));
            view.Draw("title", 1, 77, 166 + 40 * i, (32 + 16 * i, 0, 16, 16));
        }
        view.Draw("common2", 0, 172, 168, (0, 0, 16, 13));
        return view.Bitmap;
    }

    sealed class View(int width, int height, int originX)
    {
        public Bitmap Bitmap { get; } = new(width, height);

        public void Fill(Rgba colour) => Array.Fill(Bitmap.Pixels, colour);

        /// <summary>Draws a picture or a part of it; a stored size that is <paramref name="scale"/> times too large is reduced.</summary>
        public void Draw(string set, int number, int x, int y, (int X, int Y, int Width, int Height)? part = null, int scale = 1)
        {
            Bitmap picture = Catalogue.Pictures.First(entry => entry.Set == set && entry.Number == number).Paint();
            (int left, int top, int width, int height) = part ?? (0, 0, picture.Width, picture.Height);
            for (int row = 0; row < height / scale; row++)
            {
                for (int column = 0; column < width / scale; column++)
                {
                    int toX = originX + x + column, toY = y + row;
                    if ((uint)toX >= (uint)Bitmap.Width || (uint)toY >= (uint)Bitmap.Height) continue;
                    Rgba pixel = picture[left + column * scale, top + row * scale];
                    if (pixel.A != 0) Bitmap[toX, toY] = pixel;
                }
            }
        }
    }
}
