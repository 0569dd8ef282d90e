namespace surface;

// Who gets how much of the window. An upright one has a band with keys below a square view, which grows with the band's
// rest; in a wide one the keys lie in the view's lower corners. Between the two they would cover too much of it, and the
// band comes back. The player can keep one of the two arrangements in any window; it then stands in its middle.
public partial class SurfaceManager
{
    /// <summary>Values of the setting; −1 follows the window's shape.</summary>
    public const int KeepsUpright = 0, KeepsWide = 1;

    /// <summary>Height of a window that keeps its arrangement, by its width.</summary>
    const float UprightShape = 5 / 3f, WideShape = 3 / 4f;

    /// <summary>The view is at least as wide and as high as this, in its units.</summary>
    const int ViewSize = 240;

    /// <summary>Views narrower than this have no room for keys in their corners that could still be read.</summary>
    const int NarrowestWithCornerKeys = 308;

    /// <summary>The plain band becomes this low, in pad units, as the window's width grows from 55 to 65 percent of its height.</summary>
    const int LowPlainBand = 65, NarrowWindow = 55, NarrowingSteps = 10;

    /// <summary>Just room for the keys, in pad units: a nearly square window leaves all the rest to the view.</summary>
    const int LowestBand = 52;

    /// <summary>Sizes in pixels; the scale is that of the view, in percent.</summary>
    readonly record struct Division(int Width, int Height, int Band, float Scale, int Mode);

    /// <summary>Which arrangement a fixed one would keep now.</summary>
    public static int Arrangement => gpad_.mode_ == GamePad.MODE_OVERLAP ? KeepsWide : KeepsUpright;

    static Division Layout(int width, int height)
    {
        var layout = Divide(width, height);
        bool wide = layout.Mode == GamePad.MODE_OVERLAP, square = width * 9 > height * 8 && !wide;
        int kept = Setting(AppData.SYSSAVEI_SCREEN_ORIENTATION);
        return kept == KeepsUpright && wide ? Divide((int)(height / UprightShape), height)
            : kept == KeepsWide && !wide && !square ? Divide(width, (int)(width * WideShape))
            : layout;
    }

    static Division Divide(int width, int height)
    {
        float scale = Math.Min(width, height) * 100f / ViewSize;
        int room = height - ViewPixels(scale), mode = ChooseMode(room, scale);
        if (mode == GamePad.MODE_OVERLAP)
        {
            if (width * 100 / scale >= NarrowestWithCornerKeys) return new(width, height, 0, scale, mode);
            scale = Math.Min(scale, height * 100f / (ViewSize + LowPlainBand * GamePad.UnitsOfView));
            return new(width, height, PadPixels(LowestBand, scale), scale, GamePad.MODE_PLAIN);
        }
        return new(width, height, mode == GamePad.MODE_FULL ? PadPixels(GamePad.SIZE_FULL, scale) : Math.Min(room, GetPlainBand(width, height, scale)), scale, mode);
    }

    static int ViewPixels(float scale) => (int)(ViewSize * scale / 100 + 0.01f);
    static int PadPixels(int units, float scale) => (int)(units * scale * GamePad.UnitsOfView / 100 + 0.01f);

    /// <summary>The player may choose only where there is room for the whole keypad.</summary>
    static int ChooseMode(int room, float scale)
    {
        if (room < PadPixels(GamePad.SIZE_PLAIN_MIN, scale)) return GamePad.MODE_OVERLAP;
        if (room < PadPixels(GamePad.SIZE_FULL, scale)) return GamePad.MODE_PLAIN;
        return Setting(AppData.SYSSAVEI_PADMODE) == GamePad.MODE_FULL ? GamePad.MODE_FULL : GamePad.MODE_PLAIN;
    }

    /// <summary>−1 while the settings are still being loaded.</summary>
    static int Setting(int place) => AppData.GetInstance().sysSave_?.ints is { } settings && place < settings.Length ? settings[place] : -1;

    static int GetPlainBand(int width, int height, float scale) =>
        Graph.Easing(PadPixels(GamePad.SIZE_PLAIN, scale), PadPixels(LowPlainBand, scale), NarrowingSteps, width * 100 / height - NarrowWindow, 0);
}
