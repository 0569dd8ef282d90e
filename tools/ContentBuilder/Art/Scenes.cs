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
        view.Draw("load/box", 45, 98);
        view.Draw("load/worker", 95, 225, (0, 24, 140, 12));
        view.Draw("load/worker", 145, 106, (28, 0, 28, 22));
        view.Draw("load/worker", 167, 122, (90, 0, 25, 24));
        return view.Bitmap;
    }

    static Bitmap Title()
    {
        var view = new View(ViewWidth, ViewHeight, originX: 93);
        view.Draw("title/storefront", -200, -117);
        view.Draw("title/storefront", 114, 138, (306, 255, 13, 17));
        view.Draw("title/storefront", 126, 138, (294, 255, 13, 17));
        view.Draw("title/bus", 264, 160);
        view.Draw("title/subway", -102, 147);
        foreach (int x in (int[])[-163, -1, 161]) view.Draw("title/lamp", x, 179);
        view.Draw("title/logo", 0, -10, scale: 2);
        for (int i = 0; i < 2; i++)
        {
            view.Draw("title/buttons", 64, 158 + 40 * i, (0, 36 * i, 112, 36));
            view.Draw("title/menu-icons", 77, 166 + 40 * i, (32 + 16 * i, 0, 16, 16));
        }
        view.Draw("common2/hands", 172, 168, (0, 0, 16, 13));
        return view.Bitmap;
    }

    /// <summary>A store of some floors: shell, ways between the floors, and whatever shops and guests there are.</summary>
    static Bitmap Store()
    {
        var view = new View(ViewWidth, 340, originX: 22);
        new StoreScene(view, ground: 250).Draw();
        return view.Bitmap;
    }

    /// <summary>The running game: bars, soft keys, marks over the store, and a window.</summary>
    static Bitmap Play()
    {
        var view = new View(ViewWidth, ViewHeight, originX: 22);
        new StoreScene(view, ground: 208).Draw();
        view.Draw("common/word-open", 70, 90);
        view.Draw("common/marker", 100, 100);
        view.Draw("common2/word-level-up", 180, 50);

        view.OriginX = 0;
        view.Draw("common2/top-bar-left", 0, 0);
        view.Draw("common2/top-bar", 124, 0, (0, 0, 238, 22));
        view.Draw("common2/top-bar-right", 362, 0);
        view.Draw("common2/top-bar-left", 366, 0, (21, 0, 60, 22));
        for (int i = 0; i < 3; i++) view.Draw("common2/digits-bar", ((int[])[47, 77, 102])[i], 6, (80 + 13 * i, 0, 13, 9));
        view.Draw("common2/seasons", 2, 1, (0, 0, 22, 20));
        Number("digits-bar", 12, "3", 45, 4);
        Number("digits-bar", 12, "11", 76, 4);
        Number("digits-bar", 12, "2", 99, 4);
        Number("digits", 10, "12580", 348, 5);
        view.Draw("common2/digits", 348, 5, (99, 0, 10, 10));
        view.Draw("common2/heart-plate", 370, 3);
        Number("digits", 10, "1284", 418, 6);

        view.Draw("common2/bottom-bar", 62, 218, (0, 0, 240, 22));
        view.Draw("common2/bottom-bar", 302, 218, (0, 0, 62, 22));
        view.Draw("common2/popularity", 300, 221, (0, 0, 62, 17));
        view.Draw("common2/popularity", 301, 234, (1, 17, 41, 3));
        Number("digits", 10, "356", 357, 222);
        view.Draw("system/keypad02", 0, 205, (240, 0, 64, 35));
        view.Draw("system/keypad02", 362, 205, (240, 35, 64, 35));
        view.Draw("system/keypad01", 2, 210, (1, 121, 55, 28));
        view.Draw("system/keypad01", 369, 210, (1, 121, 55, 28));

        for (int row = 0; row < 4; row++)
        {
            view.Draw("common2/menu-rows", 8, 30 + 30 * row, (0, row == 1 ? 31 : 0, 82, 31));
            view.Draw("common2/menu-icons", 17, 38 + 30 * row, (16 * row, 0, 16, 16));
        }
        view.Draw("common2/hands", 92, 74, (0, 0, 16, 13));
        return view.Bitmap;

        void Number(string font, int height, string digits, int right, int y)
        {
            for (int i = 0; i < digits.Length; i++) view.Draw("common2/" + font, right - 8 * (digits.Length - i), y, ((digits[i] - '0') * 8, 0, 8, height));
        }
    }

    sealed class StoreScene(View view, int ground)
    {
        const int Cell = 32, FloorHeight = 48, Columns = 12, Left = 22;

        /// <summary>The highest floor of each column.</summary>
        static readonly int[] tops = [2, 3, 3, 4, 4, 4, 4, 4, 3, 3, 2, 2];

        /// <summary>By their rows in the table.</summary>
        static readonly (int Shop, int Column, int Floor)[] shops =
        [
            (9, 0, 1), (11, 4, 1), (14, 8, 1), (23, 0, 2), (16, 1, 2), (19, 3, 2), (70, 5, 2), (44, 10, 2), (29, 1, 3), (35, 5, 3), (34, 8, 3), (15, 3, 4), (67, 6, 4),
            (38, 4, 0),
        ];

        static int X(int column) => column * Cell;
        int Y(int floor) => ground - FloorHeight * floor;

        public void Draw()
        {
            view.Draw("common/sky", -Left, ground - 16 - 720);
            for (int x = -Left - 10; x < ViewWidth; x += Cell)
                view.Draw(x is > -33 and < Columns * Cell ? "common/ground-paved" : "common/ground", x, ground - 16);
            for (int floor = 0; floor <= 4; floor++)
            {
                for (int column = 0; column < Columns; column++) DrawCell(column, floor);
            }
            foreach ((int shop, int column, int floor) in shops) view.Draw($"common/{200 + shop}", X(column), Y(floor));
            view.Draw("common/entrance", X(2), Y(1), (32, 0, 32, 32));
            foreach (int floor in (int[])[1, 2, 3, 4]) view.Draw("common/elevator", X(7), Y(floor), (32 * (floor == 2 ? 0 : floor == 3 ? 2 : 1), 0, 32, 32));
            DrawStairways();
            DrawGuests();
            view.Draw("common/escalator", X(8) + 9, Y(0) - 10, (73, 58, 55, 58));
        }

        /// <summary>Floor and ceiling, and walls and a roof where the building ends.</summary>
        void DrawCell(int column, int floor)
        {
            int top = tops[column], x = X(column), y = Y(floor);
            if (floor > top || (floor == 0 && column is < 3 or > 9)) return;
            bool first = column == 0 || tops[column - 1] < floor || (floor == 0 && column == 3);
            bool last = column == Columns - 1 || tops[column + 1] < floor || (floor == 0 && column == 9);
            view.Draw("common/corridor", x, y);
            view.Draw(floor == 1 ? "common/strip-ground" : "common/strip", x, y + 32);
            (string wall, int thickness) = floor switch { 0 => ("basement", 3), 1 => ("entrance", 20), _ => ("wall", 12) };
            if (first) view.Draw($"common/{wall}-left", x - thickness, y);
            if (last) view.Draw($"common/{wall}-right", x + Cell, y);
            if (floor != top) return;
            view.Draw("common/roof", x, y - 20);
            if (first) view.Draw("common/roof-left", x - 12, y - 20);
            if (last) view.Draw("common/roof-right", x + Cell, y - 20);
        }

        /// <summary>First what lies behind those who climb, then what lies before them.</summary>
        void DrawStairways()
        {
            view.Draw("common/stairs", X(3), Y(1) - 12, (0, 0, 32, 60));
            view.Draw("common/stairs", X(9), Y(2) - 12, (32, 0, 32, 60));
            view.Draw("common/escalator", X(8), Y(0) - 10, (0, 0, 64, 58));
            view.Draw("common/escalator", X(8) + 9, Y(0) - 10, (73, 0, 55, 58));
            view.Draw("common/stairs", X(3), Y(1) - 12, (0, 60, 32, 60));
            view.Draw("common/stairs", X(9), Y(2) - 12, (32, 60, 32, 60));
        }

        void DrawGuests()
        {
            var random = new System.Random(5);
            for (int guest = 0; guest < 60; guest++)
            {
                int column = random.Next(Columns), floor = random.Next(1, 5), depth = random.Next(2, 13), picture = 1 + random.Next(88), pose = random.Next(4);
                if (floor > tops[column]) continue;
                view.Draw($"human/{picture}", X(column) + random.Next(Cell) - 8, Y(floor) + 32 + depth - 24, (16 * (1 + pose), guest % 2 * 24, 16, 24));
            }
        }
    }

    sealed class View(int width, int height, int originX)
    {
        public Bitmap Bitmap { get; } = new(width, height);
        public int OriginX { get; set; } = originX;

        public void Fill(Rgba colour) => Array.Fill(Bitmap.Pixels, colour);

        readonly Dictionary<string, Bitmap?> painted = [];

        Bitmap? Find(string name)
        {
            if (painted.TryGetValue(name, out Bitmap? known)) return known;
            return painted[name] = Catalogue.Pictures.FirstOrDefault(entry => name == $"{entry.Set}/{entry.Name}" || name == $"{entry.Set}/{entry.Number}")?.Paint();
        }

        /// <summary>Draws a picture or a part of it, nothing if nobody has painted it yet.</summary>
        /// <param name="name">Its set, and its name there or its number: "common2/sale-tag".</param>
        /// <param name="scale">So many times larger than it appears the picture is stored.</param>
        public void Draw(string name, int x, int y, (int X, int Y, int Width, int Height)? part = null, int scale = 1)
        {
            Bitmap? picture = Find(name);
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
