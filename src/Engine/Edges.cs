namespace Brenquist.Engine;

/// <summary>A rectangle by its sides, y down.</summary>
public readonly record struct Edges(float Left, float Top, float Right, float Bottom)
{
    public float Width => Right - Left;
    public float Height => Bottom - Top;

    /// <summary>What the corners reach over.</summary>
    public static Edges Around(ReadOnlySpan<Vertex> corners)
    {
        var (left, top, right, bottom) = (corners[0].X, corners[0].Y, corners[0].X, corners[0].Y);
        foreach (ref readonly var corner in corners[1..])
        {
            (left, top) = (Math.Min(left, corner.X), Math.Min(top, corner.Y));
            (right, bottom) = (Math.Max(right, corner.X), Math.Max(bottom, corner.Y));
        }
        return new(left, top, right, bottom);
    }
}
