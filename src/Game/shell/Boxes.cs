namespace system;

/// <summary>What screens outside the store are drawn of: boxes, lines, bands, the frame of a page, buttons that glow.</summary>
public static partial class Boxes
{
    /// <summary>Draws in the 240 × 240 units in the middle of the view. The origin is back afterwards, whatever happens.</summary>
    /// <param name="lower">How far below the middle.</param>
    public static void Page(Graphics g, int lower, Action body)
    {
        var view = MyFormBase.view_;
        g.PushOrigin((view.GetGameWidth() - PageSize) / 2, (view.GetGameHeight() - PageSize) / 2 + lower, true);
        try
        {
            body();
        }
        finally
        {
            g.PopOrigin();
        }
    }

    /// <summary>A picture at half its size that grows and glows under a finger; its place counts from the view's corner.</summary>
    /// <param name="value">By it the screen knows whose touch it is.</param>
    public static void Button(Graphics g, int x, int y, Seb sheet, int value)
    {
        const int id = GameView.ID_DLGSEL;
        const float normal = 0.5f, grown = 1.1f;
        bool pressed = MyFormBase.view_.CheckTouch(id, value);
        float size = pressed ? normal * grown : normal;
        g.PushOrigin(0, 0, false);
        if (pressed) g.PushBlendMode(Graphics.BLEND_COLOR, 255, 255, 255, 128);
        g.BeginLocalCoordination(x, y);
        g.PushMatrix(Matrix.ScaleTemporary(size, size, 0, 0));
        sheet.Draw(g, 0, 0, 0, -1);
        g.PopMatrix();
        g.EndLocalCoordination();
        if (pressed) g.PopBlendMode();
        var r = sheet.GetBRect(0);
        GameView.AddTouch(g, id, x + r.X / 2, y + r.Y / 2, r.Width / 2, r.Height / 2, value);
        g.PopOrigin();
    }

    /// <summary>A form's own set of pictures and sheets. Null if it can't be read: the pages then do without them.</summary>
    public static T? LoadPictures<T>(string file) where T : ResourceManager, new()
    {
        try
        {
            var pictures = new T();
            pictures.SetRecordNameBits(0);
            pictures.Load(Storage.Read(Storage.MEDIA_RESOURCE, false, file) ?? throw new FileNotFoundException(file));
            return pictures;
        }
        catch (Exception e) when (e is not ThreadEndException)
        {
            Log.Info(e);
            return null;
        }
    }

    public static void FillRect(Graphics g, int x, int y, int w, int h, int c)
    {
        g.SetColor(c);
        g.FillRect(x, y, w, h);
    }

    /// <summary>An outline that covers w × h.</summary>
    static void Outline(Graphics g, int x, int y, int w, int h, int c)
    {
        g.SetColor(c);
        g.DrawRect(x, y, w - 1, h - 1);
    }

    public static void FillRect2(Graphics g, int x, int y, int w, int h, int c1, int c2)
    {
        Outline(g, x, y, w, h, c1);
        FillRect(g, x + 1, y + 1, w - 2, h - 2, c2);
    }

    public static void FillRect3(Graphics g, int x, int y, int w, int h, int c1, int c2, int c3)
    {
        Outline(g, x, y, w, h, c1);
        Outline(g, x + 1, y + 1, w - 2, h - 2, c2);
        FillRect(g, x + 2, y + 2, w - 4, h - 4, c3);
    }

    public static void DrawRect(Graphics g, int x, int y, int w, int h, int c)
    {
        g.SetColor(c);
        g.DrawRect(x, y, w, h);
    }

    public static void DrawRect2(Graphics g, int x, int y, int w, int h, int c1, int c2)
    {
        DrawRect(g, x, y, w, h, c1);
        DrawRect(g, x + 1, y + 1, w - 2, h - 2, c2);
    }

    public static void DrawLine(Graphics g, int x1, int y1, int x2, int y2, int c)
    {
        g.SetColor(c);
        g.DrawLine(x1, y1, x2, y2, 1);
    }

    public static void DrawDotLine(Graphics g, int x1, int y1, int x2, int y2, int c)
    {
        const int step = 3;
        for (int x = x1; x < x2; x += step) DrawLine(g, x, y1, x + 1, y2, c);
    }

    /// <summary>Bands of four rows from one colour towards another.</summary>
    /// <param name="offset">How many of its rows lie above the box.</param>
    public static void DrawGradation(Graphics g, int x, int y, int offset, int w, int h, int from, int to)
    {
        const int band = 4;
        if (w < 1 || h < 1) return;
        int steps = h / band + 1;
        double Change(int shift) => ((to >> shift & 255) - (from >> shift & 255)) / (double)steps;
        double Start(int shift) => (from >> shift & 255) + offset / band * Change(shift);
        var (red, green, blue) = (Start(16), Start(8), Start(0));
        int height = offset % band != 0 ? offset % band : band;
        for (int top = y; top < y + h; top += height, height = band)
        {
            if (top > y) (red, green, blue) = (red + Change(16), green + Change(8), blue + Change(0));
            (red, green, blue) = (Math.Clamp(red, 0, 255), Math.Clamp(green, 0, 255), Math.Clamp(blue, 0, 255));
            FillRect(g, x, top, w, Math.Min(height, y + h - top), Graphics.GetColorOfRGB((int)red, (int)green, (int)blue));
        }
    }
}
