namespace Brenquist.ContentBuilder.Art;

/// <summary>Pictures of the catalogue put together as the program shows them, to judge them in company.</summary>
static class Scenes
{
    const int ViewWidth = 426, ViewHeight = 240;

    public static IReadOnlyDictionary<string, Func<Bitmap>> All { get; } = new Dictionary<string, Func<Bitmap>>
    {
        ["scene-loading"] = Loading,
        ["scene-title"] = Title,
        ["scene-store"] = Store,
        ["scene-play"] = Play,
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

    /// <summary>A store of some floors: shell, ways between the floors, and whatever shops and guests there are.</summary>
    static Bitmap Store()
    {
        var view = new View(ViewWidth, 340, originX: 22);
        DrawStore(view, 250);
        return view.Bitmap;
    }

    /// <summary>The running game: bars, soft keys, marks over the store, and a window.</summary>
    static Bitmap Play()
    {
        var view = new View(ViewWidth, ViewHeight, originX: 22);
        DrawStore(view, 208);
        view.Draw("common", 41, 70, 90);
        view.Draw("common", 130, 100, 100);
        view.Draw("common2", 44, 180, 50);

        view.OriginX = 0;
        view.Draw("common2", 119, 0, 0);
        view.Draw("common2", 120, 124, 0, (0, 0, 238, 22));
        view.Draw("common2", 121, 362, 0);
        view.Draw("common2", 119, 366, 0, (21, 0, 60, 22));
        for (int i = 0; i < 3; i++) view.Draw("common2", 8, ((int[])[47, 77, 102])[i], 6, (80 + 13 * i, 0, 13, 9));
        view.Draw("common2", 56, 2, 1, (0, 0, 22, 20));
        Number(8, 12, "3", 45, 4);
        Number(8, 12, "11", 76, 4);
        Number(8, 12, "2", 99, 4);
        Number(5, 10, "12580", 348, 5);
        view.Draw("common2", 5, 348, 5, (99, 0, 10, 10));
        view.Draw("common2", 14, 370, 3);
        Number(5, 10, "1284", 418, 6);

        view.Draw("common2", 4, 62, 218, (0, 0, 240, 22));
        view.Draw("common2", 4, 302, 218, (0, 0, 62, 22));
        view.Draw("common2", 11, 300, 221, (0, 0, 62, 17));
        view.Draw("common2", 11, 301, 234, (1, 17, 41, 3));
        Number(5, 10, "356", 357, 222);
        view.Draw("system", 1, 0, 205, (240, 0, 64, 35));
        view.Draw("system", 1, 362, 205, (240, 35, 64, 35));
        view.Draw("system", 0, 2, 210, (1, 121, 55, 28));
        view.Draw("system", 0, 369, 210, (1, 121, 55, 28));

        for (int row = 0; row < 4; row++)
        {
            view.Draw("common2", 1, 8, 30 + 30 * row, (0, row == 1 ? 31 : 0, 82, 31));
            view.Draw("common2", 16, 17, 38 + 30 * row, (16 * row, 0, 16, 16));
        }
        view.Draw("common2", 0, 92, 74, (0, 0, 16, 13));
        return view.Bitmap;

        void Number(int picture, int height, string digits, int right, int y)
        {
            for (int i = 0; i < digits.Length; i++) view.Draw("common2", picture, right - 8 * (digits.Length - i), y, ((digits[i] - '0') * 8, 0, 8, height));
        }
    }

    static void DrawStore(View view, int ground)
    {
        const int Columns = 12, Left = 22;
        int[] tops = [2, 3, 3, 4, 4, 4, 4, 4, 3, 3, 2, 2];
        int X(int column) => column * 32;
        int Y(int floor) => ground - 48 * floor;

        view.Draw("common", 26, -Left, ground - 16 - 720);
        for (int x = -Left - 10; x < ViewWidth; x += 32) view.Draw("common", x is > -33 and < Columns * 32 ? 46 : 9, x, ground - 16);
        for (int floor = 0; floor <= 4; floor++)
        {
            for (int column = 0; column < Columns; column++)
            {
                int top = tops[column], x = X(column), y = Y(floor);
                if (floor > top || (floor == 0 && column is < 3 or > 9)) continue;
                bool first = column == 0 || tops[column - 1] < floor || (floor == 0 && column == 3);
                bool last = column == Columns - 1 || tops[column + 1] < floor || (floor == 0 && column == 9);
                view.Draw("common", 20, x, y);
                view.Draw("common", floor == 1 ? 8 : 47, x, y + 32);
                int thickness = floor == 0 ? 3 : floor == 1 ? 20 : 12;
                if (first) view.Draw("common", floor == 0 ? 27 : floor == 1 ? 23 : 3, x - thickness, y);
                if (last) view.Draw("common", floor == 0 ? 28 : floor == 1 ? 24 : 4, x + 32, y);
                if (floor != top) continue;
                view.Draw("common", 16, x, y - 20);
                if (first) view.Draw("common", 21, x - 12, y - 20);
                if (last) view.Draw("common", 22, x + 32, y - 20);
            }
        }

        (int Shop, int Column, int Floor)[] shops =
        [
            (9, 0, 1), (11, 4, 1), (14, 8, 1), (23, 0, 2), (16, 1, 2), (19, 3, 2), (70, 5, 2), (44, 10, 2), (29, 1, 3), (35, 5, 3), (34, 8, 3), (15, 3, 4), (67, 6, 4),
            (38, 4, 0),
        ];
        foreach ((int shop, int column, int floor) in shops) view.Draw("common", 200 + shop, X(column), Y(floor));
        view.Draw("common", 48, X(2), Y(1), (32, 0, 32, 32));
        foreach (int floor in (int[])[1, 2, 3, 4]) view.Draw("common", 40, X(7), Y(floor), (32 * (floor == 2 ? 0 : floor == 3 ? 2 : 1), 0, 32, 32));

        view.Draw("common", 17, X(3), Y(1) - 12, (0, 0, 32, 60));
        view.Draw("common", 17, X(9), Y(2) - 12, (32, 0, 32, 60));
        view.Draw("common", 29, X(8), Y(0) - 10, (0, 0, 64, 58));
        view.Draw("common", 29, X(8) + 9, Y(0) - 10, (73, 0, 55, 58));
        view.Draw("common", 17, X(3), Y(1) - 12, (0, 60, 32, 60));
        view.Draw("common", 17, X(9), Y(2) - 12, (32, 60, 32, 60));

        var random = new System.Random(5);
        for (int guest = 0; guest < 60; guest++)
        {
            int column = random.Next(Columns), floor = random.Next(1, 5), depth = random.Next(2, 13), picture = 1 + random.Next(88), pose = random.Next(4);
            if (floor > tops[column]) continue;
            view.Draw("human", picture, X(column) + random.Next(32) - 8, Y(floor) + 32 + depth - 24, (16 * (1 + pose), guest % 2 * 24, 16, 24));
        }
        view.Draw("common", 29, X(8) + 9, Y(0) - 10, (73, 58, 55, 58));
    }

    sealed class View(int width, int height, int originX)
    {
        public Bitmap Bitmap { get; } = new(width, height);
        public int OriginX { get; set; } = originX;

        public void Fill(Rgba colour) => Array.Fill(Bitmap.Pixels, colour);

        readonly Dictionary<(string, int), Bitmap?> painted = [];

        Bitmap? Find(string set, int number)
        {
            if (painted.TryGetValue((set, number), out Bitmap? known)) return known;
            return painted[(set, number)] = Catalogue.Pictures.FirstOrDefault(entry => entry.Set == set && entry.Number == number)?.Paint();
        }

        /// <summary>Draws a picture or a part of it, nothing if nobody has painted it yet; a stored size that is <paramref name="scale"/> times too large is reduced.</summary>
        public void Draw(string set, int number, int x, int y, (int X, int Y, int Width, int Height)? part = null, int scale = 1)
        {
            Bitmap? picture = Find(set, number);
            if (picture == null) return;
            (int left, int top, int width, int height) = part ?? (0, 0, picture.Width, picture.Height);
            for (int row = 0; row < height / scale; row++)
            {
                for (int column = 0; column < width / scale; column++)
                {
                    int toX = OriginX + x + column, toY = y + row;
                    if ((uint)toX >= (uint)Bitmap.Width || (uint)toY >= (uint)Bitmap.Height) continue;
                    Rgba pixel = picture[left + column * scale, top + row * scale];
                    if (pixel.A != 0) Bitmap[toX, toY] = pixel;
                }
            }
        }
    }
}
