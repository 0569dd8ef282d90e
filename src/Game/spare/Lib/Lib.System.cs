namespace ext.util;

// Coordinates, memory, log.
public static partial class Lib
{
    static readonly int[] clipAreaTmp_ = new int[4];
    static readonly List<Image?[]> lifeImg_ = [];
    static int frame_;

    public static int Frame() => frame_ = (frame_ + 1) % int.MaxValue;

    public static void SetOffsetPos(Graphics g, int x, int y) => g.SetOrigin(x, y);
    public static void AddOriginY(Graphics g, int offset) => g.SetOrigin(g.GetOriginX(), g.GetOriginY() + offset);

    /// <summary>Puts an area of 240 × 240 into the middle of the view.</summary>
    public static void SetCenterOrigin(Graphics g)
    {
        var view = GameView.GetInstance();
        g.SetOrigin((view.GetGameWidth() - 240) / 2, (view.GetGameHeight() - 240) / 2);
    }

    /// <summary>What two rectangles have in common, or null. The next call overwrites the array.</summary>
    public static int[]? ClipArea(int clipX, int clipY, int clipW, int clipH, int x, int y, int w, int h)
    {
        int left = Math.Max(clipX, x), top = Math.Max(clipY, y);
        int width = Math.Min(clipX + clipW, x + w) - left, height = Math.Min(clipY + clipH, y + h) - top;
        if (width <= 0 || height <= 0) return null;
        (clipAreaTmp_[0], clipAreaTmp_[1], clipAreaTmp_[2], clipAreaTmp_[3]) = (left, top, width, height);
        return clipAreaTmp_;
    }

    /// <summary>The part that the context's clip leaves.</summary>
    public static int[]? ClipArea(Graphics g, int x, int y, int w, int h)
    {
        int[] clip = g.GetClip();
        int scale = (int)g.GetScale();
        return ClipArea(clip[0] * 100 / scale - g.GetOriginX(), clip[1] * 100 / scale - g.GetOriginY(), clip[2] * 100 / scale, clip[3] * 100 / scale,
            x, y, w, h);
    }

    /// <summary>For developers.</summary>
    public static void Log(string str)
    {
        if (Config.DEBUG) ruvod.vavoz.util.Log.Info(str);
    }

    public static void Gc()
    {
        JSystem.Gc();
        JThread.Yield();
        JThread.Sleep(100);
    }

    /// <summary>Waits until all memory that nobody needs is free, that of pictures included.</summary>
    public static void GC()
    {
        System.GC.Collect();
        System.GC.WaitForPendingFinalizers();
        System.GC.Collect();
    }

    public static void UnloadUnusedAssets() => GC();

    public static void AddLifeImage(ResourceManager res) => lifeImg_.Add(res.img);

    /// <summary>Lets go of all registered pictures; they come back when they are drawn.</summary>
    public static void AllUnuseImage()
    {
        foreach (var images in lifeImg_)
            foreach (var image in images)
            {
                if (image == null) continue;
                image.Unuse();
                ruvod.vavoz.util.Log.Info($"unuse {image.Name}");
            }
        Gc();
    }
}
