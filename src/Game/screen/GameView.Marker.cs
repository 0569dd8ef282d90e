namespace surface;

// In lists where a wrong tap would cost something, the first tap marks a row and the second one acts.
public partial class GameView
{
    const long NothingMarked = -1;
    const int MarkerPhases = 6, MarkerFadeStep = 32;

    /// <summary>Larger rows have their frame inside, and it pulses more slowly.</summary>
    const int SmallestWithFrameInside = 31;

    /// <summary>A frame to paint over everything, once all forms have drawn.</summary>
    readonly record struct MarkerFrame(Rect Area, float Scale);

    readonly List<MarkerFrame> markerFrames_ = [];
    long markComponentKey_ = NothingMarked;

    /// <summary>Drives the frame around the marked row.</summary>
    int markComponentFrame_;

    public static void ClearMarker()
    {
        if (instance_ == null) return;
        instance_.markComponentKey_ = NothingMarked;
        instance_.markComponentFrame_ = 0;
    }

    public static bool CheckMarker(int id, int value) => CheckMarker(TouchComponent.GetKey(id, value));
    public static bool CheckMarker(long key) => instance_?.markComponentKey_ == key;

    void DrawMarkerFrames(Graphics g)
    {
        if (markerFrames_.Count == 0) return;
        g.SetRenderRect(x_, y_, width_, height_);
        foreach (var frame in markerFrames_)
        {
            g.Scale(frame.Scale);
            DrawMarkerFrame(g, frame.Area);
        }
        g.Scale(100);
        g.ClearRenderRect();
        markerFrames_.Clear();
    }

    void DrawMarkerFrame(Graphics g, Rect area)
    {
        int step = 2;
        if (area.Width >= SmallestWithFrameInside && area.Height >= SmallestWithFrameInside)
        {
            area = new(area.X + 4, area.Y + 3, area.Width - 8, area.Height - 6);
            step = 3;
        }
        int phase = markComponentFrame_ / step % MarkerPhases, alpha = Math.Min(255, 256 - phase * MarkerFadeStep);
        g.SetRenderMode(Graphics.OP_ADD, alpha, 255 - alpha);
        DrawMarkerPieces(g, area, 0);
        if (phase > 0) DrawMarkerPieces(g, area, phase);
        g.SetRenderMode();
        markComponentFrame_ = Next(markComponentFrame_);
    }

    void DrawMarkerPieces(Graphics g, Rect area, int grow)
    {
        const int side = 5, overlap = 3;
        int left = area.X - overlap - grow, top = area.Y - overlap - grow, height = area.Height + 2 * (overlap + grow);
        int middle = area.Width - 4 + 2 * grow;
        DrawScaledImage(g, left, top, side, height, TEX_MARKER_LEFT);
        DrawScaledImage(g, left + side, top, middle, height, TEX_MARKER_CENTER);
        DrawScaledImage(g, left + side + middle, top, side, height, TEX_MARKER_RIGHT);
    }

    /// <summary>Counts pictures, again and again from 0.</summary>
    static int Next(int counter) => (counter + 1) % int.MaxValue;
}
