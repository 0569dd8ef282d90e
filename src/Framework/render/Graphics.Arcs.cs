namespace ruvod.vavoz.ui;

// Bands along ellipses, slices of them, and corners made of these.
public partial class Graphics
{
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
        Count(ref Config.drawShapeCount_);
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
        Count(ref Config.drawShapeCount_);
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

    public void FillArc(float x, float y, float width, float height, float startAngle, float arcAngle, int color)
    {
        using (In(color)) FillArc(x, y, width, height, startAngle, arcAngle);
    }

    /// <summary>With a quarter of a circle in each corner.</summary>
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
    public void FillRoundRect(float x, float y, float width, float height, float r, int color)
    {
        using (In(color)) FillRoundRect(x, y, width, height, r);
    }
}
