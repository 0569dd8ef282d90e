namespace Brenquist.Play;

// What lies over what, what is kept, and what is cut.
static partial class DrawingKitScenario
{
    static Offscreen? layered;
    static MeshRecord? middle;
    static int layerFrames;

    static Tile[] Order =>
    [
        new("things by depth against the order of calls", g =>
        {
            g.BeginGLRender(true);
            g.SetDepth(2);
            g.FillRect(10, 10, 30, 30, Graphics.RED);
            g.SetDepth(1);
            g.FillRect(20, 20, 30, 30, Graphics.LIME);
            g.PushDepthOffset(-5);
            g.SetDepth(1);
            g.FillRect(30, 30, 30, 30, Graphics.BLUE);
            g.PopDepthOffset();
            g.GetMeshManager().SetDepthLayer(1);
            g.FillRect(50, 50, 20, 20, Graphics.RED);
            g.GetMeshManager().SetDepthLayer(0);
            g.EndGLRender(false);
        }, (35, 35, Red), (45, 45, Lime), (49, 49, Lime), (55, 48, Blue), (55, 55, Red)),

        new("queues, and a section over the last", g =>
        {
            g.BeginGLRender(true);
            g.PushRenderQueue(1);
            g.FillRect(10, 10, 30, 30, Graphics.RED);
            g.PopRenderQueue();
            g.SetDepth(100);
            g.FillRect(20, 20, 30, 30, Graphics.LIME);
            g.GLClear(true, false, false, 0);
            g.SetDepth(0);
            g.FillRect(45, 45, 20, 20, Graphics.BLUE);
            g.EndGLRender(false);
        }, (30, 30, Red), (42, 42, Lime), (48, 48, Blue)),

        new("a circle as clip", g =>
        {
            g.PushClipEnable(true);
            g.SetFigureClipBegin(true);
            g.FillArc(15, 15, 50, 50, 0, 360);
            g.SetFigureClipEnd();
            g.FillRect(0, 0, 40, 80, Graphics.RED);
            g.FillRect(40, 0, 40, 80, Graphics.BLUE);
            g.PushClipEnable(false);
            g.FillRect(2, 2, 6, 6, Graphics.LIME);
            g.PopClipEnable();
            g.ClearFigureClip();
            g.PopClipEnable();
            g.FillRect(72, 2, 6, 6, Graphics.LIME);
        }, (20, 40, Red), (60, 40, Blue), (17, 17, White), (62, 62, White), (5, 5, Lime), (75, 5, Lime)),

        new("a section that nothing clips", g =>
        {
            using var picture = Plain(Graphics.RED, 40, 40);
            g.PushClip(10, 10, 20, 20);
            g.BeginGLRender(false);
            g.DrawImage(picture, 20, 20);
            g.EndGLRender(false);
            g.PopClip();
        }, (25, 25, Red), (50, 50, Red), (15, 15, White)),

        new("a circle as mask", g =>
        {
            g.PushClipEnable(true);
            g.PushClip(10, 10, 60, 60);
            g.SetFigureClipBegin(false);
            g.SetFigureClipMode(false);
            g.FillArc(25, 25, 30, 30, 0, 360);
            g.SetFigureClipEnd();
            g.FillRect(0, 0, 80, 80, Graphics.RED);
            g.ClearFigureClip();
            g.PopClip();
            g.PopClipEnable();
        }, (12, 12, Red), (40, 40, White), (30, 40, White), (68, 68, Red), (5, 40, White)),

        new("a layer that is kept, with one piece taken out", g =>
        {
            layered ??= Offscreen.CreateOffscreen(PaintLayered, PaintKept, LayeredLayout, -1, 1);
            g.DrawImage(layered.Image, 8, 8);
        }, (12, 40, Red), (32, 40, Blue), (55, 40, Red), (32, 12, Lime)),

        new("a picture out of focus", g =>
        {
            blurred ??= Offscreen.CreateOffscreen(PaintHalves, null, LayeredLayout, -1, 1);
            blurred.Blur = true;
            g.DrawImage(blurred.Image, 8, 8);
        }, (16, 40, Red), (64, 40, Blue), (40, 40, new(128, 0, 128, 255))),

        new("a picture painted at once", g =>
        {
            using var picture = Image.CreateImage(40, 40, Image.Format.ARGB32);
            Offscreen.Render(picture, (inside, _) =>
            {
                inside.FillRect(0, 0, 20, 20, Graphics.RED);
                return true;
            });
            g.DrawImage(picture, 20, 20);
        }, (25, 25, Red), (50, 50, White)),
    ];

    static Offscreen? blurred;

    static void LayeredLayout(out int width, out int height, out Image.Format format, out Image.Filter filter) =>
        (width, height, format, filter) = (64, 64, Image.Format.ARGB32, Image.Filter.Point);

    static bool PaintHalves(Graphics g, Offscreen target)
    {
        if (!target.IsEmpty) return false;
        g.FillRect(0, 0, 32, 64, Graphics.RED);
        g.FillRect(32, 0, 32, 64, Graphics.BLUE);
        return true;
    }

    /// <summary>Three bars; the one in the middle can be taken out.</summary>
    static bool PaintKept(Graphics g, Offscreen target)
    {
        g.SetDepth(2);
        g.FillRect(0, 0, 20, 64, Graphics.RED);
        g.BeginMeshRecord();
        g.FillRect(20, 0, 20, 64, Graphics.BLACK);
        middle = g.EndMeshRecord();
        g.FillRect(40, 0, 24, 64, Graphics.RED);
        return true;
    }

    /// <summary>Behind the bars, but for a square.</summary>
    static bool PaintLayered(Graphics g, Offscreen target)
    {
        if (++layerFrames == 3) middle!.Delete();
        if (!target.IsEmpty) return false;
        g.FillRect(0, 0, 64, 64, Graphics.BLUE);
        g.SetDepth(3);
        g.FillRect(20, 0, 10, 10, Graphics.LIME);
        return true;
    }
}
