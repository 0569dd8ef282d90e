namespace Brenquist.Play;

/// <summary>Texts, balloons and sheets on the screen and in a picture that is stretched over it; both must look alike.</summary>
sealed class DrawingProgram : HostProgram
{
    Offscreen? map;

    public DrawingProgram()
    {
        Init(this);
        TerminateCheckEnable = false;
    }

    protected override void OnUpdate() => map ??= Offscreen.CreateOffscreen(DrawMap, null, MapLayout, 0, 1);

    static void MapLayout(out int width, out int height, out Image.Format format, out Image.Filter filter) =>
        (width, height, format, filter) = (240, 120, Image.Format.Default, Image.Filter.Point);

    static bool DrawMap(Graphics g, Offscreen target)
    {
        g.SetColor(150, 190, 150);
        g.FillRect(0, 0, 240, 120);
        Things(g);
        return true;
    }

    static void Things(Graphics g)
    {
        g.PushFont(12);
        g.SetColor(30, 30, 60);
        g.DrawString("いらっしゃいませ", 6, 6);
        g.DrawStringBold("1,234,567", 6, 24, Graphics.WHITE);
        new Balloon("おいしい", Balloon.COLOR_BLUE).Draw(g, 120, 60);
        new Balloon("売り切れ", Balloon.COLOR_RED).Draw(g, 180, 60);
        Dovezudu.ButtonLanguage.Draw(g, 40, 80, 0, -1);
        TextLayout.Draw(g, "<co=C03030>赤</co>い<si=18>大</si>きな字で、長い文が折り返されます。", 120, 66, 100, 50, Graphics.BLACK, 2, 17);
        g.PopFont();
    }

    protected override void OnDraw()
    {
        if (Canvas.GetInstance().BeginPaint() is not { } g) return;
        g.SetColor(230, 225, 210);
        g.FillRect(0, 0, GetWidth(), GetHeight());
        g.Scale(GetScaleRatio(false));
        Things(g);
        if (map != null) g.DrawScaledImage(map.Image, 0, 120, 240, 120, 0, 0, 240, 120);
        Canvas.GetInstance().EndPaint();
    }
}

static class DrawingScenario
{
    public static int Drawing() => Driver.Run(new() { Title = "Brenquist drawing test", Clock = new StepClock(), Locale = "ja-JP" }, _ => new DrawingProgram(), play =>
    {
        play.Frames(4);
        play.Picture("drawing-ja");
        play.Do(() => Language.SetLanguagePack(Language.RUVOD_ENGLISH, save: false));
        play.Frames(2);
        play.Picture("drawing-en");
        play.Do(() => PiecesKeepTheirEdges(play));
    });

    /// <summary>Four red pieces of a green picture, side by side: in a window of any height nothing green shows, and no gap.</summary>
    static void PiecesKeepTheirEdges(Driver play)
    {
        const int side = 16, start = 3, size = 192;
        using var sheet = new Texture(64, 64);
        for (int i = 0; i < sheet.Pixels.Length; i++)
            sheet.Pixels[i] = i % 64 / side == 1 && i / 64 / side == 1 ? new(255, 0, 0, 255) : new(0, 255, 0, 255);
        var picture = new Image(sheet.EncodePng(), Image.Format.Default, Image.Filter.Point);
        using var target = Texture.Target(size, size);
        var list = new DrawList();
        var g = new Graphics(list, size, size);
        var wrong = new List<int>();
        for (int height = 200; height <= 1160; height++)
        {
            g.Begin(list, size, size);
            g.Scale(height * 100f / 240);
            for (int i = 0; i < 4; i++) g.DrawImage(picture, start + i % 2 * side, start + i / 2 * side, side, side, side, side);
            play.Machine.Play(list, target, clear: true);
            list.Clear();
            target.ReadBack();
            int from = (start * height / 240) + 2, to = ((start + 2 * side) * height / 240) - 2;
            bool right = true;
            for (int i = 0; i < target.Pixels.Length; i++)
            {
                var pixel = target.Pixels[i];
                int x = i % size, y = i / size;
                right &= pixel.G == 0 && (pixel.A == 255 || x < from || x > to || y < from || y > to);
            }
            if (!right) wrong.Add(height);
        }
        play.Check.Same("window heights in which pieces show their neighbours", "", string.Join(' ', wrong));
    }
}
