namespace ruvod.vavoz.ui;

/// <summary>Filled and outlined shapes, all made of quads.</summary>
public partial class Graphics
{
    /// <summary>Four corners relative to (x, y), in each pass of the render mode.</summary>
    void Shape(float x, float y, ReadOnlySpan<(float X, float Y)> corners)
    {
        ApplyClip(plain: false);
        Rgba own = ShapeColor();
        for (int i = 0; i < passes_; i++)
        {
            ref readonly RenderPass pass = ref i == 0 ? ref pass1_ : ref pass2_;
            list_.Blend = pass.Blend;
            Rgba color = PassColor(own, pass);
            var quad = list_.Quad(null);
            for (int k = 0; k < 4; k++)
            {
                var (px, py) = Map(x, y, corners[k].X, corners[k].Y);
                quad[k] = new() { X = px, Y = py, Color = color };
            }
        }
    }

    void Box(float x, float y, float left, float top, float width, float height) =>
        Shape(x, y, [(left, top), (left + width, top), (left + width, top + height), (left, top + height)]);

    public void FillRect(float x, float y, float width, float height) => Box(x, y, 0, 0, width, height);

    public void FillRect(float x, float y, float width, float height, int color)
    {
        int saved = color_;
        SetColor(color);
        FillRect(x, y, width, height);
        SetColor(saved);
    }

    public void FillRectPoint(float left, float top, float right, float bottom) => FillRect(left, top, right - left, bottom - top);

    /// <summary>An outline that covers width + 1 columns and height + 1 rows.</summary>
    public void DrawRect(float x, float y, float width, float height)
    {
        Box(x, y, 0, 0, width + 1, 1);
        Box(x, y, width, 1, 1, height - 1);
        Box(x, y, 0, height, width + 1, 1);
        Box(x, y, 0, 1, 1, height - 1);
    }

    public void DrawRect(float x, float y, float width, float height, int color)
    {
        int saved = color_;
        SetColor(color);
        DrawRect(x, y, width, height);
        SetColor(saved);
    }

    /// <summary>An outline that covers exactly width × height.</summary>
    public void DrawRect2(float x, float y, float width, float height) => DrawRect(x, y, width - 1, height - 1);
    public void DrawRectPoint(float left, float top, float right, float bottom) => DrawRect2(left, top, right - left, bottom - top);

    public void DrawLine(float x1, float y1, float x2, float y2, float lineWidth)
    {
        float dx = x2 - x1, dy = y2 - y1;
        if (lineWidth == 1 && (dx == 0 || dy == 0))
        {
            // Drawn from left to right it covers both ends; the other way round it is shorter.
            FillRect(x1, y1, dx + 1, dy + 1);
            return;
        }
        float length = MathF.Sqrt(dx * dx + dy * dy);
        if (length <= 0.00001f) return;
        float nx = dy / length, ny = -dx / length, below = (int)(lineWidth * 0.5f), above = lineWidth - below;
        Shape(x1, y1, [(-below * nx, -below * ny), (dx - below * nx, dy - below * ny), (dx + above * nx, dy + above * ny), (above * nx, above * ny)]);
    }

    public void DrawLine(float x1, float y1, float x2, float y2, float lineWidth, int color)
    {
        int saved = color_;
        SetColor(color);
        DrawLine(x1, y1, x2, y2, lineWidth);
        SetColor(saved);
    }

    public void FillTriangle(float x1, float y1, float x2, float y2, float x3, float y3) =>
        Shape(x1, y1, [(0, 0), (x2 - x1, y2 - y1), (x3 - x1, y3 - y1), (x3 - x1, y3 - y1)]);

    /// <summary>Angles in degrees, counter-clockwise from the right.</summary>
    static (float Start, float End) Sweep(float startAngle, float arcAngle)
    {
        float start = startAngle % 360, arc = Math.Clamp(arcAngle, -360, 360);
        if (start < 0) start += 360;
        return arc < 0 ? (start + arc, start) : (start, start + arc);
    }

    static float NextAngle(float angle, float step, float start, float end) =>
        Math.Min(end, angle == start ? step * ((int)((start + step) / step) + 1) : angle + step);

    /// <summary>A band along the ellipse in the box, as thick as the line, inwards from the rim.</summary>
    public void DrawArc(float x, float y, float width, float height, float startAngle, float arcAngle, float lineWidth)
    {
        var (start, end) = Sweep(startAngle, arcAngle);
        float step = 360f / (int)(((width + height) * 2 / 50 + 1) * 8 + 8);
        float rx = width * 0.5f, ry = height * 0.5f;
        if (lineWidth == 0 && isGUI_ && !IsGLRender()) lineWidth = 1 / worldScale_;    // a hairline
        for (float angle = start; angle < end;)
        {
            float next = NextAngle(angle, step, start, end);
            Shape(x, y, [Rim(angle, lineWidth), Rim(next, lineWidth), Rim(next, 0), Rim(angle, 0)]);
            angle = next;
        }

        (float, float) Rim(float angle, float inset) =>
            (rx + (rx - inset) * FastMath.Cos(angle), ry - (ry - inset) * FastMath.Sin(angle));
    }

    public void DrawArc2(float x, float y, float width, float height, float startAngle, float arcAngle) =>
        DrawArc(x, y, width - 1, height - 1, startAngle, arcAngle, 1);

    /// <summary>A slice of the ellipse in the box.</summary>
    public void FillArc(float x, float y, float width, float height, float startAngle, float arcAngle)
    {
        const float step = 8;
        var (start, end) = Sweep(startAngle, arcAngle);
        float rx = width * 0.5f, ry = height * 0.5f;
        for (float angle = start; angle < end;)
        {
            float next = NextAngle(angle, step, start, end);
            Shape(x, y, [(rx, ry), Rim(angle), Rim(next), Rim(next)]);
            angle = next;
        }

        (float, float) Rim(float angle) => (rx + rx * FastMath.Cos(angle), ry - ry * FastMath.Sin(angle));
    }

    public void FillRoundRect(float x, float y, float width, float height, float r)
    {
        float d = r * 2;
        FillArc(x, y, d, d, 90, 90);
        FillArc(x + width - d, y, d, d, 0, 90);
        FillArc(x + width - d, y + height - d, d, d, 270, 90);
        FillArc(x, y + height - d, d, d, 180, 90);
        FillRect(x, y + r, r, height - d);
        FillRect(x + r, y, width - d, height);
        FillRect(x + width - r, y + r, r, height - d);
    }
}
