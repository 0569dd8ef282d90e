/*
 * Checks the plane geometry, angle, integer and curve helpers of FastMath, RuvodMath and Graph
 * against results that can be worked out by hand. The inputs sit mostly on borders: touching
 * edges, segments of no length, parallel lines, angles at the wrap and numbers near the end of a
 * range. Where a helper exists in several forms, the same input goes through each form so that
 * they cannot drift apart. The tests share no state, and the sorting test builds a small quicksort
 * out of Pivot and Partition to prove that the two fit together.
 */
namespace Brenquist.Framework.Tests.types;

public class GeometryTests
{
    [Fact]
    public void Angles()
    {
        // Opposite directions share one angle, since a negative result is raised by 180: (-1, -1)
        // gives -135 + 180 = 45.
        Assert.Equal((45, 135, 135, 45), (FastMath.Atan2(1, 1), FastMath.Atan2(-1, 1), FastMath.Atan2(1, -1), FastMath.Atan2(-1, -1)));
        Assert.Equal((1, 0, 30), (FastMath.Sin(90), FastMath.Tan(float.PositiveInfinity), MathF.Round(FastMath.Asin(0.5f), 4)));
        Assert.Equal(90, FastMath.Asin(1), 0.001f);
        Assert.Equal("asin OutOfRange:1.5 / [-1, 1]", Assert.Throws<ArithmeticException>(() => FastMath.Asin(1.5f)).Message);
        // Angles start at 0 on the positive y axis and grow towards positive x; the vector without
        // length also gets 0.
        Assert.Equal((0, 90, 180, 270, 0),
            (RuvodMath.VecToAngle(0, 1), RuvodMath.VecToAngle(1, 0), RuvodMath.VecToAngle(0, -1), RuvodMath.VecToAngle(-1, 0), RuvodMath.VecToAngle(0, 0)));
        // The exact angle is a hair below 360 and would round to 360 as a float, yet the result
        // has to stay below a full turn.
        Assert.Equal(0, RuvodMath.VecToAngle(-1e-30f, 1));
        // With two vectors the result is the first one's angle minus the second's, wrapped: 90 - 0
        // = 90 and 0 - 90 = 270.
        Assert.Equal((90, 270), (RuvodMath.VecToAngle(1, 0, 0, 1), RuvodMath.VecToAngle(0, 1, 1, 0)));
        Assert.Equal((20, 20, 180), (RuvodMath.GetDifferenceAngle(10, 350), RuvodMath.GetDifferenceAngle(350, 10), RuvodMath.GetDifferenceAngle(0, 180)));
        // 15 is half the arcsine of 10 * 5 / 10² = 0.5. In the second call the ratio exceeds 1,
        // which no sine reaches, and the answer is NaN, where FastMath.Asin would throw.
        Assert.Equal((15, float.NaN), (MathF.Round(RuvodMath.GetArrivalAngle(10, 10, 5), 4), RuvodMath.GetArrivalAngle(10, 9.8f, 20)));
    }

    [Fact]
    public void FixedPoint()
    {
        // One is 4096 units. -0.0001 is about -0.41 units and is cut towards zero, not down to -1.
        Assert.Equal((6144, 0, 1.5f), (FastMath.FloatToInnerInt(1.5f), FastMath.FloatToInnerInt(-0.0001f), FastMath.InnerIntToFloat(6144)));
        // 600000 * 4096 is about 2.46 billion, more than an int holds; it must throw instead of
        // wrapping round.
        Assert.Throws<ArgumentException>(() => FastMath.FloatToInnerInt(600000));
    }

    /// <summary>The three edge rules: a point hits no edge, rectangles hit when they touch, a rectangle holds its left and top edge.</summary>
    [Fact]
    public void EdgesOfRectangles()
    {
        Assert.Equal((false, false, true),
            (RuvodMath.CheckHitPointRect(0, 5, 0, 0, 10, 10), RuvodMath.CheckHitPointRect(10f, 5, 0, 0, 10, 10), RuvodMath.CheckHitPointRect(5, 5, 0, 0, 10, 10)));
        Assert.Equal((false, false), (RuvodMath.CheckHitPointRect(5f, 0, 0, 0, 10, 10), RuvodMath.CheckHitPointRect(5, 10, 0, 0, 10, 10)));
        // The second rectangle starts at x = 10, exactly where the first one ends.
        Assert.True(RuvodMath.CheckHitRect(0, 0, 10, 10, 10, 0, 5, 5));
        Assert.False(RuvodMath.CheckHitRect(new RectF(0, 0, 10, 10), new(10.5f, 0, 5, 5)));
        Assert.True(new Rect(0, 0, 10, 10).Contains(0, 5));
    }

    [Theory]
    [InlineData(0, 0, 10, 10, 0, 10, 10, 0, true, 5, 5)]
    [InlineData(3, 0, 3, 10, 0, 5, 10, 5, true, 3, 5)]
    [InlineData(0, 0, 5, 5, 5, 5, 9, 0, true, 5, 5)]
    [InlineData(0, 0, 10, 0, 0, 1, 10, 1, false, 0, 0)]
    [InlineData(0, 0, 4, 4, 0, 10, 10, 0, false, 0, 0)]
    public void Segments(int ax, int ay, int bx, int by, int cx, int cy, int dx, int dy, bool hit, int x, int y)
    {
        var whole = new int[2];
        var real = new float[2];
        // The type of the result array selects the int or the float calculation. On a miss the
        // array keeps its zeros, which the rows with false expect as 0, 0.
        Assert.Equal(hit, RuvodMath.CheckHitLine(ax, ay, bx, by, cx, cy, dx, dy, whole));
        Assert.Equal(hit, RuvodMath.CheckHitLine(ax, ay, bx, by, cx, cy, dx, dy, real));
        Assert.Equal([x, y], whole);
        Assert.Equal([x, y], real);
        Assert.Equal(hit, RuvodMath.CheckHitLinePlane(ax, ay, bx, by, cx, cy, dx, dy));
        // Only the first point has a height. The crossing takes that 7 over unchanged: in the
        // first row it lies halfway along, yet the height is not 3.5.
        var found = RuvodMath.CheckHitLine(new PointF(ax, ay, 7), new(bx, by, 0), new(cx, cy, 0), new(dx, dy, 0));
        Assert.Equal(hit, found.IsHit);
        if (hit) Assert.True(found.CrossPoint == new PointF(x, y, 7));
    }

    [Fact]
    public void SegmentsAndShapes()
    {
        PointF P(float x, float y) => new(x, y, 0);
        (PointF, PointF, bool)[] segments =
            [(P(2, 2), P(3, 3), true), (P(-5, 5), P(15, 5), true), (P(-5, 10), P(5, 10), true), (P(-5, 11), P(15, 11), false)];
        // The first segment lies wholly inside and crosses no edge but still counts, and so does
        // the third, which runs along the edge y = 10.
        Assert.All(segments, s => Assert.Equal(s.Item3, RuvodMath.CheckHitLineRect(s.Item1, s.Item2, 0, 0, 10, 10)));

        var entry = new ruvod.vavoz.m3d4.util3d.Vector3D();
        // The segment enters the circle at 5 - 2 = 3, and that point is written into entry.
        Assert.True(RuvodMath.CheckHitLineCircle(new(0, 0, 0), new(10, 0, 0), new(5, 0, 0), 2, entry));
        Assert.Equal(3, entry.x_);
        // A segment of no length never hits, even at the centre; the null shows that the entry
        // point may be left out.
        Assert.False(RuvodMath.CheckHitLineCircle(new(5, 0, 0), new(5, 0, 0), new(5, 0, 0), 2, null));
        var ball = new CircleF(5, 0, 0, 2);
        var hit = RuvodMath.CheckHitLineCircle(new PointF(0, 0, 0), new PointF(10, 0, 20), ball);
        // DeltaTime is the share of the way covered on entry, 3 / 10. The height follows it: 20 *
        // 0.3 = 6.
        Assert.Equal((3f, 0.3f), (hit.CrossPoint.X, hit.DeltaTime));
        Assert.Equal(6, hit.CrossPoint.H, 0.001f);
        Assert.True(RuvodMath.CheckHitPointCircle(new PointF(5, 2, 0), ball));
        Assert.False(RuvodMath.CheckHitPointCircle(new PointF(5, 2.1f, 0), ball));
        // The centres are 3 and 4 apart along the axes, so 5 in all, which equals 2 + 3: touching
        // is a hit. With 2.9 the radii add up to only 4.9.
        Assert.True(RuvodMath.CheckHitCircle(ball, new CircleF(8, 4, 0, 3)));
        Assert.False(RuvodMath.CheckHitCircle(ball, new CircleF(8, 4, 0, 2.9f)));
    }

    [Fact]
    public void ABoxHoldsItsFaces()
    {
        PointF low = new(0, 0, 0), high = new(2, 2, 2);
        Assert.All([new(1, 1, 1), low, high], point => Assert.True(RuvodMath.CheckHitPointBox(point, low, high)));
        // Each point leaves the box along a single axis, so a forgotten comparison shows up on its
        // own.
        Assert.All((PointF[])[new(3, 1, 1), new(-1, 1, 1), new(1, 3, 1), new(1, -1, 1), new(1, 1, 3), new(1, 1, -1)],
            point => Assert.False(RuvodMath.CheckHitPointBox(point, low, high)));
    }

    [Fact]
    public void APolygonHoldsAllItsEdges()
    {
        PointF[] square = [new(0, 0, 0), new(10, 0, 0), new(10, 10, 0), new(0, 10, 0)];
        (float X, float Y, bool Inside)[] points = [(5, 5, true), (15, 5, false), (10, 5, true), (5, 0, true), (0, 0, true), (5, -1, false)];
        Assert.All(points, p => Assert.Equal(p.Inside, RuvodMath.IsContainPoint(square, p.X, p.Y)));
        // Reversing in place turns the winding round; the answers may not depend on it.
        Array.Reverse(square);
        Assert.All(points, p => Assert.Equal(p.Inside, RuvodMath.IsContainPoint(square, p.X, p.Y)));
        Assert.True(RuvodMath.CheckHitPointTriangle(new PointF(1, 1, 0), new(0, 0, 0), new(4, 0, 0), new(0, 4, 0)));
    }

    [Fact]
    public void Constructions()
    {
        // The lines run on beyond the given points: y = x and y = 10 - x meet at (5, 5).
        RuvodMath.GetCrossLine(0, 0, 1, 1, 0, 10, 1, 9, out float x, out float y);
        Assert.Equal((5, 5), (x, y));
        // The result is the foot of the perpendicular from (3, 8), with the height taken at 3 / 10
        // of the way from 0 to 10.
        Assert.True(RuvodMath.GetCrossPlane(new PointF(0, 0, 0), new(10, 0, 10), new(3, 8, 0)).CrossPoint == new PointF(3, 0, 3));
        // Seen from above, both ends coincide, so there is no direction to drop a perpendicular
        // on.
        Assert.False(RuvodMath.GetCrossPlane(new PointF(1, 1, 0), new(1, 1, 5), new(3, 8, 0)).IsHit);
        // The triangle (0, 0), (4, 0), (0, 3)
        Assert.Equal(6, RuvodMath.GetTriangleArea(0, 0, 4, 0, 0, 3));
        // The radius is twice the area over the perimeter: 12 / (3 + 4 + 5) = 1.
        Assert.Equal([1, 1, 1], RuvodMath.GetInscribedCircle(0, 0, 4, 0, 0, 3));
        // With a right angle the centre is the middle of the longest side, and the radius is half
        // of its 5.
        Assert.Equal([2, 1.5f, 2.5f], RuvodMath.GetCircumscribedCircle(0, 0, 4, 0, 0, 3));
        Assert.Equal([3, -3, 3], RuvodMath.GetEscribedCircle(0, 0, 4, 0, 0, 3));
        // The radius is the area over half the perimeter less the touched side: 6 / (6 - 5) = 6
        // for the longest side, 6 / (6 - 4) = 3 in the call before.
        Assert.Equal([6, 6, 6], RuvodMath.GetEscribedCircle(0, 0, 4, 0, 0, 3, side: 1));
    }

    [Fact]
    public void WholeNumbers()
    {
        Assert.Equal((1024, 1, 1, 7), (RuvodMath.Pow(2, 10), RuvodMath.Pow(5, 0), RuvodMath.Pow(5, -3), RuvodMath.Pow(7, 1)));
        (long Square, long Root)[] roots =
            [(0, 0), (2, 1), (3, 1), (8, 2), (15, 3), (16, 4), (3037000499L * 3037000499 - 1, 3037000498), (long.MaxValue, 3037000499)];
        // Near the top of long a double cannot tell 3037000499² - 1 from 3037000499², so an
        // uncorrected floating-point root would be one too high.
        Assert.All(roots, r => Assert.Equal(r.Root, RuvodMath.Sqrt(r.Square)));
        int[][] rows = [[3], [1], [2]];
        // The descending order comes back in another array, while the rows passed in end up
        // ascending.
        Assert.Equal([3, 2, 1], RuvodMath.QSort(rows, 0, false).Select(row => row[0]));
        Assert.Equal([1, 2, 3], rows.Select(row => row[0]));
    }

    [Theory]
    [InlineData(0, 0, 3, 1, true, "0,0 1,0 2,1 3,1")]
    [InlineData(2, 2, 2, 2, true, "2,2")]
    [InlineData(0, 0, -1, 3, false, "0,0 0,1 -1,2 -1,3")]
    [InlineData(0, 0, 2, -2, true, "0,0 1,-1 2,-2")]
    public void LinesOnAGrid(int x1, int y1, int x2, int y2, bool alongX, string cells)
    {
        // One cell is given per step along the longer axis; on a tie, or for a single cell, x
        // counts as the longer one.
        Assert.Equal(cells, string.Join(' ', RuvodMath.GetLine(x1, y1, x2, y2, out bool isXInc).Select(p => $"{p.X},{p.Y}")));
        Assert.Equal(alongX, isXInc);
    }

    [Fact]
    public void Curves()
    {
        Assert.Equal([50, 50], Graph.Bezier(0, 0, 50, 100, 100, 0, 2048, null));
        // A parameter of 1 in 4096 leaves x just above -1, and the cut towards zero makes it 0.
        Assert.Equal([0, 0], Graph.Bezier(-1, 0, 0, 0, 0, 0, 1, null));
        Assert.Equal([50f, 50f], Graph.BezierF(0, 0, 50, 100, 100, 0, 2048, null));
        int[] Frames(int from, int to, Func<int, int> value) => [.. Enumerable.Range(from, to - from + 1).Select(value)];
        Assert.Equal([0, 31, 61, 89, 114, 138, 159, 178, 195, 210, 223, 233, 242, 248, 252, 252], Frames(0, 15, f => Graph.Lerp(0, 255, 15, f)));
        Assert.Equal(7, Graph.Lerp(7, 9, 0, 5));
        // The last argument bends the curve: 0 is even, 100 starts fast, -100 starts slowly.
        // Frames outside 0 to 10 hold the end values.
        Assert.Equal([0, 0, 10, 20, 30, 40, 50, 60, 70, 80, 90, 100, 100], Frames(-1, 11, f => Graph.Easing(0, 100, 10, f, 0)));
        Assert.Equal([0, 19, 38, 55, 70, 81, 90, 95, 98, 99, 100], Frames(0, 10, f => Graph.Easing(0, 100, 10, f, 100)));
        Assert.Equal([0, 0, 1, 4, 9, 18, 29, 44, 61, 80, 100], Frames(0, 10, f => Graph.Easing(0, 100, 10, f, -100)));
        Assert.Equal((191, 191L, 191.25f), (Graph.Easing(255, 0, 20, 5, 0), Graph.Easing(255L, 0, 20, 5, 0), Graph.Easing(255f, 0, 20, 5, 0)));
    }

    [Fact]
    public void APivotAndAPartitionSortRows()
    {
        int[][] rows = [.. new[] { 3, 1, 3, 2, 0, 3, 1 }.Select(value => new[] { 9, value })];
        Assert.Equal(-1, RuvodMath.Pivot(rows, 0, 6, 0));
        Sort(0, 6);
        Assert.Equal([0, 1, 1, 2, 3, 3, 3], rows.Select(row => row[1]));

        void Sort(int first, int last)
        {
            // A negative pivot means that all values in the range are equal, which also ends the
            // recursion for a single row.
            int pivot = RuvodMath.Pivot(rows, first, last, 1);
            if (pivot < 0) return;
            // Partition returns where the upper part begins. Both parts need at least one row,
            // otherwise Sort would call itself with the same range for ever.
            int middle = RuvodMath.Partition(rows, first, last, rows[pivot][1], 1);
            Sort(first, middle - 1);
            Sort(middle, last);
        }
    }
}
