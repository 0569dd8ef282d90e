namespace ruvod.vavoz.develop;

/// <summary>
/// Rectangles that developers draw over the first surface to read off places and sizes. While a shift key is held the
/// mouse draws them, moves their corners, and removes them with its right button.
/// </summary>
public sealed class PaintTool
{
    const int NoRect = -1, Reach = 6, LabelSize = 6;
    const int LabelGround = unchecked(150 << 24);
    static readonly int Handle = Graphics.GetColorOfRGB(255, 150, 255);

    /// <summary>Two opposite corners each, in the surface's units.</summary>
    readonly List<(float X, float Y)[]> paintRects_ = [];
    int currentPaintRect_ = NoRect, currentPaintPoint_ = NoRect;

    /// <summary>The boxes as they are shown.</summary>
    public IEnumerable<Rect> Rects => paintRects_.Select(GetPaintRect);

    /// <summary>Does the mouse paint now, and nothing else?</summary>
    public static bool HasMouse => IApplication.IsPaintModeEnable() && IsShiftHeld;

    static bool IsShiftHeld => Machine.Current.Input is var input && (input.Held(KeyCode.LeftShift) || input.Held(KeyCode.RightShift));

    static (float X, float Y) GetMouse(SurfaceBase surface)
    {
        var input = Machine.Current.Input;
        float unit = 100 / surface.GetScaleRatio();
        return ((input.X - surface.GetX()) * unit, (input.Y - surface.GetY()) * unit);
    }

    /// <summary>Once a frame.</summary>
    public void Update(SurfaceBase? surface)
    {
        if (surface == null || !HasMouse)
        {
            Rest();
            return;
        }
        var input = Machine.Current.Input;
        var (x, y) = GetMouse(surface);
        float unit = 100 / surface.GetScaleRatio();
        (float X, float Y) inside = (Math.Clamp(x, 0, surface.GetWidth() * unit), Math.Clamp(y, 0, surface.GetHeight() * unit));
        if (input.WentDown(KeyCode.MouseLeft)) Press(x, y, inside);
        else if (input.WentDown(KeyCode.MouseRight)) Remove();
        else if (input.Held(KeyCode.MouseLeft) && currentPaintRect_ != NoRect) Move(inside);
        else Rest();
    }

    public void Rest() => currentPaintRect_ = NoRect;

    /// <summary>Takes the corner under the mouse, or begins a new rectangle.</summary>
    public void Press(float x, float y, (float X, float Y) inside)
    {
        if (GetSelectPaintPoint(x, y, out int rect, out int handle))
        {
            var box = GetPaintRect(paintRects_[rect]);
            int right = box.X + box.Width, bottom = box.Y + box.Height;
            // The corners that are stored are the one that was taken and the one across from it.
            paintRects_[rect] = handle is 0 or 2 ? [(box.X, box.Y), (right, bottom)] : [(box.X, bottom), (right, box.Y)];
            (currentPaintRect_, currentPaintPoint_) = (rect, handle is 1 or 2 ? 1 : 0);
            return;
        }
        paintRects_.Add([inside, inside]);
        (currentPaintRect_, currentPaintPoint_) = (paintRects_.Count - 1, 1);
    }

    public void Move((float X, float Y) inside) => paintRects_[currentPaintRect_][currentPaintPoint_] = inside;

    /// <summary>The rectangle in hand, else the last one.</summary>
    public void Remove()
    {
        if (paintRects_.Count > 0) paintRects_.RemoveAt(currentPaintRect_ == NoRect ? paintRects_.Count - 1 : currentPaintRect_);
        currentPaintRect_ = currentPaintPoint_ = NoRect;
    }

    static Rect GetPaintRect((float X, float Y)[] points)
    {
        var (a, b) = (points[0], points[1]);
        int left = Whole(Math.Min(a.X, b.X)), top = Whole(Math.Min(a.Y, b.Y));
        return new(left, top, Whole(Math.Max(a.X, b.X)) - left, Whole(Math.Max(a.Y, b.Y)) - top);

        static int Whole(float value) => (int)(value + 0.1f);
    }

    /// <summary>Around the box, clockwise from the upper left.</summary>
    static (int X, int Y)[] GetPaintHandlePoint(Rect box) =>
    [
        (box.X - 1, box.Y - 1), (box.X + box.Width, box.Y - 1), (box.X + box.Width, box.Y + box.Height), (box.X - 1, box.Y + box.Height),
    ];

    /// <summary>The nearest handle in reach.</summary>
    bool GetSelectPaintPoint(float x, float y, out int rectIndex, out int handleIndex)
    {
        rectIndex = handleIndex = NoRect;
        float best = Reach * Reach;
        for (int rect = 0; rect < paintRects_.Count; rect++)
        {
            var handles = GetPaintHandlePoint(GetPaintRect(paintRects_[rect]));
            for (int handle = 0; handle < handles.Length; handle++)
            {
                float dx = handles[handle].X - x, dy = handles[handle].Y - y, distance = dx * dx + dy * dy;
                if (distance <= best) (best, rectIndex, handleIndex) = (distance, rect, handle);
            }
        }
        return rectIndex != NoRect;
    }

    /// <summary>In the surface's units.</summary>
    public void Draw(Graphics g, SurfaceBase surface)
    {
        var (x, y) = GetMouse(surface);
        GetSelectPaintPoint(x, y, out int pointedRect, out int pointedHandle);
        int bottom = (int)(surface.GetHeight() * 100 / surface.GetScaleRatio());
        g.PushFont(LabelSize);
        for (int i = 0; i < paintRects_.Count; i++)
        {
            var box = GetPaintRect(paintRects_[i]);
            g.DrawRect2(box.X - 1, box.Y - 1, box.Width + 2, box.Height + 2, Graphics.RED);
            if (i != currentPaintRect_ && IsShiftHeld)
            {
                var handles = GetPaintHandlePoint(box);
                for (int j = 0; j < handles.Length; j++)
                {
                    bool pointed = currentPaintRect_ == NoRect && (i, j) == (pointedRect, pointedHandle);
                    g.FillRect(handles[j].X - 0.5f, handles[j].Y - 0.5f, 2, 2, pointed ? Graphics.WHITE : Handle);
                }
            }
            DrawLabel(g, $"{box.X},{box.Y}", box.X, box.Y > LabelSize ? box.Y - LabelSize - 1 : 0);
            string size = $"{box.Width}x{box.Height}";
            DrawLabel(g, size, box.X + box.Width - g.StringWidthF(size), Math.Min(box.Y + box.Height + 1, bottom - LabelSize));
        }
        g.PopFont();
    }

    static void DrawLabel(Graphics g, string text, float x, float y)
    {
        g.FillRect(x - 0.5f, y - 0.5f, g.StringWidthF(text) + 1, LabelSize + 1, LabelGround);
        g.DrawString(text, x, y, Graphics.ANCHOR_LEFT | Graphics.ANCHOR_TOP, Graphics.WHITE);
    }
}
