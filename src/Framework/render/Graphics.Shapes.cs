namespace ruvod.vavoz.ui;

// Rectangles and triangles. All shapes are made of quads.
public partial class Graphics
{
    /// <summary>Four corners relative to (x, y), in each pass of the render mode.</summary>
    void Shape(float x, float y, ReadOnlySpan<(float X, float Y)> corners)
    {
        ApplyClip(plain: false);
        Rgba own = Blended(plain_);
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

    static void Count(ref int counter)
    {
        if (Config.COUNT_ENABLE) counter++;
    }

    public void FillRect(float x, float y, float width, float height)
    {
        Count(ref Config.drawShapeCount_);
        Box(x, y, 0, 0, width, height);
    }

    public void FillRect(float x, float y, float width, float height, int color)
    {
        using (In(color)) FillRect(x, y, width, height);
    }

    public void FillRectPoint(float left, float top, float right, float bottom) => FillRect(left, top, right - left, bottom - top);
    public void FillRectPoint(float left, float top, float right, float bottom, int color) => FillRect(left, top, right - left, bottom - top, color);

    /// <summary>An outline that covers width + 1 columns and height + 1 rows.</summary>
    public void DrawRect(float x, float y, float width, float height)
    {
        Count(ref Config.drawShapeCount_);
        Box(x, y, 0, 0, width + 1, 1);
        Box(x, y, width, 1, 1, height - 1);
        Box(x, y, 0, height, width + 1, 1);
        Box(x, y, 0, 1, 1, height - 1);
    }

    public void DrawRect(float x, float y, float width, float height, int color)
    {
        using (In(color)) DrawRect(x, y, width, height);
    }

    /// <summary>An outline that covers exactly width × height.</summary>
    public void DrawRect2(float x, float y, float width, float height) => DrawRect(x, y, width - 1, height - 1);
    public void DrawRect2(float x, float y, float width, float height, int color) => DrawRect(x, y, width - 1, height - 1, color);
    public void DrawRectPoint(float left, float top, float right, float bottom) => DrawRect2(left, top, right - left, bottom - top);
    public void DrawRectPoint(float left, float top, float right, float bottom, int color) => DrawRect2(left, top, right - left, bottom - top, color);

    public void FillTriangle(float x1, float y1, float x2, float y2, float x3, float y3)
    {
        Count(ref Config.drawShapeCount_);
        Shape(x1, y1, [(0, 0), (x2 - x1, y2 - y1), (x3 - x1, y3 - y1), (x3 - x1, y3 - y1)]);
    }

    public void FillTriangle(float x1, float y1, float x2, float y2, float x3, float y3, int color)
    {
        using (In(color)) FillTriangle(x1, y1, x2, y2, x3, y3);
    }

    /// <summary>Another colour for as long as the answer isn't disposed.</summary>
    ColorScope In(int color)
    {
        var scope = new ColorScope(this, color_);
        SetColor(color);
        return scope;
    }

    readonly ref struct ColorScope(Graphics g, int saved)
    {
        public void Dispose() => g.SetColor(saved);
    }
}
