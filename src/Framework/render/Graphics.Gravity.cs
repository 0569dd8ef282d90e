namespace ruvod.vavoz.ui;

// Corners of neighbouring pictures that meet in one point still meet there when they are turned.
public partial class Graphics
{
    public record struct GravityPoint(PointF Point, PointF To);

    const float Reach = 1;

    readonly List<GravityPoint> gravityPoints_ = [];

    bool Snaps => fillSections_ > 0;

    /// <summary>The first one that lies within a unit.</summary>
    public GravityPoint? GetGravityPoint(float x, float y)
    {
        foreach (var point in gravityPoints_)
            if (Math.Abs(point.Point.X - x) <= Reach && Math.Abs(point.Point.Y - y) <= Reach) return point;
        return null;
    }

    public void AddGravityPoint(float x, float y, float toX, float toY)
    {
        if (GetGravityPoint(x, y) == null) gravityPoints_.Add(new(new(x, y, 0), new(toX, toY, 0)));
    }

    public void ClearGravityPoints() => gravityPoints_.Clear();

    /// <summary>A corner where another one that it meets already lies, else where it belongs.</summary>
    (float X, float Y) Snapped(float x, float y, float dx, float dy)
    {
        const int fine = 2;    // known by half pixels of the target: a small picture's own corners stay apart
        var (px, py) = Map(x, y, dx, dy);
        if (GetGravityPoint(fine * px, fine * py) is { } known) return (known.To.X, known.To.Y);
        AddGravityPoint(fine * px, fine * py, px, py);
        return (px, py);
    }
}
