namespace ruvod.vavoz.ui;

// Lines; those of a graph are joined where one begins at the other's end. Sections in which pictures stick together.
public partial class Graphics
{
    /// <summary>Where a line's middle and its two long edges run.</summary>
    readonly record struct Band(Segment Middle, Segment A, Segment B);

    readonly record struct Segment(PointF From, PointF To)
    {
        public Hit Cross(in Segment other) => RuvodMath.CheckHitLine(From, To, other.From, other.To);
    }

    Band? lastLine_;
    bool isLineGraph_;
    int fillSections_;

    public void BeginLineGraph() => (lastLine_, isLineGraph_) = (null, true);
    public void EndLineGraph() => (lastLine_, isLineGraph_) = (null, false);

    public void DrawLine(float x1, float y1, float x2, float y2, float lineWidth)
    {
        float dx = x2 - x1, dy = y2 - y1;
        if (lineWidth == 1 && !isLineGraph_ && (dx == 0 || dy == 0))
        {
            // Drawn from left to right it covers both ends; the other way round it is shorter.
            FillRect(x1, y1, dx + 1, dy + 1);
            return;
        }
        float length = MathF.Sqrt(dx * dx + dy * dy);
        if (length <= 0.00001f) return;
        Count(ref Config.drawShapeCount_);
        float nx = dy / length, ny = -dx / length, below = (int)(lineWidth * 0.5f), above = lineWidth - below;
        Shape(x1, y1, [(-below * nx, -below * ny), (dx - below * nx, dy - below * ny), (dx + above * nx, dy + above * ny), (above * nx, above * ny)]);
        if (!isLineGraph_) return;
        var line = new Band(Shifted(0), Shifted(-below), Shifted(above));
        if (IsRenderGUIMode() && lastLine_ is { } last && last.Middle.To.X == x1 && last.Middle.To.Y == y1) Join(last, line);
        lastLine_ = line;

        Segment Shifted(float by) => new(new(x1 + by * nx, y1 + by * ny, 0), new(x2 + by * nx, y2 + by * ny, 0));
    }

    public void DrawLine(float x1, float y1, float x2, float y2, float lineWidth, int color)
    {
        using (In(color)) DrawLine(x1, y1, x2, y2, lineWidth);
    }

    /// <summary>Fills the gap outside of a bend, from where the edges inside of it cross.</summary>
    void Join(in Band last, in Band line)
    {
        var start = line.Middle.From;
        if (line.A.Cross(last.A) is { IsHit: true } inA) Fill(inA.CrossPoint, line.B.From, last.B.To);
        else if (line.B.Cross(last.B) is { IsHit: true } inB) Fill(inB.CrossPoint, line.A.From, last.A.To);

        void Fill(PointF inside, PointF from, PointF to) => Shape(start.X, start.Y, [Offset(inside), Offset(from), Offset(to), Offset(to)]);
        (float, float) Offset(PointF point) => (point.X - start.X, point.Y - start.Y);
    }

    /// <summary>Until the end of the section, corners of pictures that meet stay together, however they are turned.</summary>
    public void BeginFill()
    {
        if (fillSections_++ > 0) return;
        ClearGravityPoints();
        BeginGLRender(true);
    }

    public void EndFill()
    {
        if (fillSections_ > 0 && --fillSections_ == 0) EndGLRender(false);
    }
}
