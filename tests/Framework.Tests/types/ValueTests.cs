/*
 * Holds the small value types to one set of rules and then checks what is special to each group.
 * Kinds describes each type once, with its text and stored numbers, and CommonRules runs through
 * all of them. Many types have a Null, a missing value that differs from zero, and much of what
 * follows concerns where that state survives. The operator == and Equals deliberately appear side
 * by side, because they disagree when a value is missing in whole or in part.
 */
using ruvod.vavoz.m3d4.util3d;

namespace Brenquist.Framework.Tests.types;

/// <summary>Points, sizes, rectangles, margins, circles, cylinders and cells share their rules for the missing value, text and bytes.</summary>
public class ValueTests
{
    /// <summary>What a value type offers beside its numbers, in one shape for all of them.</summary>
    public sealed record Kind(string Name, ISerializable Value, ISerializable Same, ISerializable? Null, string Text, int[] Numbers, Func<object, object?, bool> Equal)
    {
        /// <summary>
        /// Keeps the names of the test cases short.
        /// </summary>
        public override string ToString() => Name;
    }

    /// <summary>
    /// Floats are listed by their bits: 0x3F800000 is 1, 0x40400000 is 3. -2 is written as
    /// -0x40000000 because its pattern 0xC0000000 does not fit an int literal.
    /// </summary>
    public static TheoryData<Kind> Kinds => new()
    {
        new Kind("Point", new Point(1, -2, 3), new Point(1, -2, 3), Point.Null, "( X:1 Y:-2 H:3 )", [1, -2, 3], (a, b) => (Point)a == b),
        new Kind("PointF", new PointF(1, -2, 3), new PointF(1, -2, 3), PointF.Null, "( X:1 Y:-2 H:3 )", [0x3F800000, -0x40000000, 0x40400000], (a, b) => (PointF)a == b),
        new Kind("Size", new Size(1, -2), new Size(1, -2), Size.Null, "( Width:1 Height:-2 )", [1, -2], (a, b) => (Size)a == b),
        new Kind("SizeF", new SizeF(1, -2), new SizeF(1, -2), null, "( Width:1 Height:-2 )", [0x3F800000, -0x40000000], (a, b) => (SizeF)a == b),
        new Kind("Rect", new Rect(1, 2, 3, 4), new Rect(1, 2, 3, 4), Rect.Null, "( X:1 Y:2 Width:3 Height:4 )", [1, 2, 3, 4], (a, b) => (Rect)a == b),
        new Kind("RectF", new RectF(1, 2, 0, 0), new RectF(1, 2, 0, 0), RectF.Null, "( X:1 Y:2 Width:0 Height:0 )", [0x3F800000, 0x40000000, 0, 0], (a, b) => (RectF)a == b),
        new Kind("Padding", new Padding(1, 2, 3, 4), new Padding(1, 2, 3, 4), Padding.Null, "( Left:1 Top:2 Right:3 Bottom:4 )", [1, 2, 3, 4], (a, b) => (Padding)a == b),
        new Kind("PaddingF", new PaddingF(1, 2, 0, 0), new PaddingF(1, 2, 0, 0), PaddingF.Null, "( Left:1 Top:2 Right:0 Bottom:0 )", [0x3F800000, 0x40000000, 0, 0], (a, b) => (PaddingF)a == b),
        new Kind("Circle", new Circle(1, -2, 3, 4), new Circle(new Point(1, -2, 3), 4), Circle.Null, "( X:1 Y:-2 H:3 Radius:4 )", [1, -2, 3, 4], (a, b) => (Circle)a == b),
        new Kind("CircleF", new CircleF(1, -2, 3, 0), new CircleF(new PointF(1, -2, 3), 0), CircleF.Null, "( X:1 Y:-2 H:3 Radius:0 )", [0x3F800000, -0x40000000, 0x40400000, 0], (a, b) => (CircleF)a == b),
        new Kind("Cylinder", new Cylinder(1, -2, 3, 4, 5), new Cylinder(new Circle(1, -2, 3, 4), 5), Cylinder.Null, "( X:1 Y:-2 H:3 Height:5 Radius:4 )", [1, -2, 3, 4, 5], (a, b) => (Cylinder)a == b),
        new Kind("CylinderF", new CylinderF(1, -2, 3, 0, 1), new CylinderF(new CircleF(1, -2, 3, 0), 1), null, "( X:1 Y:-2 H:3 Height:1 Radius:0 )", [0x3F800000, -0x40000000, 0x40400000, 0, 0x3F800000], (a, b) => (CylinderF)a == b),
        new Kind("Location", new Location(3, 4, -1), new Location(3, 4, -1), Location.Null, "( Xi:3 Yi:4 Hi:-1 )", [3, 4, -1], (a, b) => (Location)a == b),
    };

    [Theory, MemberData(nameof(Kinds))]
    public void CommonRules(Kind kind)
    {
        Assert.Equal(kind.Text, kind.Value.ToString());
        Assert.Equal(kind.Value, kind.Same);
        Assert.Equal(kind.Value.GetHashCode(), kind.Same.GetHashCode());
        Assert.True(kind.Equal(kind.Value, kind.Same));
        Assert.False(kind.Equal(kind.Value, null));
        Assert.False(kind.Equal(kind.Value, "text"));

        var bytes = new ByteArrayOutputStream();
        kind.Value.Serialize(bytes);
        var stored = new DataInputStream(new ByteArrayInputStream(bytes.ToByteArray()));
        // Reads exactly as many numbers as expected; the check for remaining bytes then proves
        // that nothing else was written.
        Assert.Equal(kind.Numbers, kind.Numbers.Select(_ => stored.ReadInt()));
        Assert.Equal(0, stored.Available());
        var read = (ISerializable)Activator.CreateInstance(kind.Value.GetType())!;
        read.Deserialize(new ByteArrayInputStream(bytes.ToByteArray()));
        Assert.Equal(kind.Value, read);

        if (kind.Null == null) return;
        Assert.Equal("null", kind.Null.ToString());
        Assert.True(kind.Equal(kind.Null, null));
        Assert.True(kind.Equal(kind.Null, kind.Null));
        // A fresh instance holds zeros but is not missing, so the two must differ.
        Assert.False(kind.Equal(kind.Null, Activator.CreateInstance(kind.Null.GetType())));
        // The stored form has no mark for a missing value, so writing one throws.
        Assert.Throws<NullReferenceException>(() => kind.Null.Serialize(bytes));
    }

    [Fact]
    public void TheMissingValueStaysMissingUntilItIsComputedWith()
    {
        var p = Point.Null;
        // Set changes the numbers but does not end the missing state.
        p.Set(1, 2, 3);
        Assert.True(p.IsEmpty);
        Assert.True(!p);
        // The operator calls two missing values equal whatever their numbers, while Equals in the
        // next check sees 1, 2, 3 against the numbers of Null.
        Assert.True(p == Point.Null);
        Assert.NotEqual(p, Point.Null);
        // Adding gives an ordinary value, unlike ++ below, which raises X to 1 and stays missing.
        Assert.True((Point.Null + Point.Null) == new Point(0, 0, 0));
        p = Point.Null;
        p++;
        Assert.Equal((1, true), (p.X, p.IsEmpty));
        Assert.True(((Point)PointF.Null).IsEmpty);
        Assert.True(((PointF)Point.Null).IsEmpty);
        Assert.False((Rect.Null * 1).IsEmpty);
        var area = Rect.Null;
        area.Set(0, 0, 10, 10);
        // A missing rectangle contains nothing, although its numbers now surround the point.
        Assert.False(area.Contains(5, 5));
    }

    [Fact]
    public void ACircleWithoutCentreEqualsAnotherByItsNumbersOnly()
    {
        Circle whole = new(0, 0, 0, 4), centreless = new(Point.Null, 4);
        // Here == looks only at the numbers, while Equals also notices that one centre is missing.
        Assert.True(whole == centreless);
        Assert.True(new Cylinder(whole, 5) == new Cylinder(centreless, 5));
        Assert.NotEqual(whole, centreless);
        Assert.NotEqual(new Cylinder(whole, 5), new Cylinder(centreless, 5));
        Assert.False(new Cylinder(Circle.Null, 5).IsEmpty);
        // The numbers agree, but the types differ.
        Assert.False(whole == (CircleF)whole);
        // Each number is cut towards zero: -1.7 becomes -1, 3.99 becomes 3.
        Assert.True((Circle)new CircleF(-1.7f, 2.9f, 0, 3.99f) == new Circle(-1, 2, 0, 3));
        Assert.True((Cylinder)new CylinderF(0, 0, 0, 2.5f, 7.5f) == new Cylinder(0, 0, 0, 2, 7));
    }

    [Fact]
    public void CellsAndDirections()
    {
        Assert.True((Location)(Point)new Location(1, 2, 3) == new Location(1, 2, 3));
        Assert.True(((Point)Location.Null).IsEmpty);
        (int X, int Y, bool Adjacent, int Direction)[] cases =
        [
            (5, 4, true, Dir.UP), (6, 5, true, Dir.RIGHT), (5, 9, true, -1), (5, 9, false, Dir.DOWN), (2, 5, false, Dir.LEFT),
            (6, 6, false, -1), (9, 7, false, -1), (5, 5, false, -1),
        ];
        // With Adjacent set, only the next cell counts, so (5, 9) gives -1; without it, any
        // distance along a row or column does. Diagonals and the cell itself have no direction.
        foreach (var c in cases) Assert.Equal(c.Direction, Dir.GetDirect(5, 5, c.X, c.Y, c.Adjacent));
    }

    [Fact]
    public void Colours()
    {
        // The constructor limits each part to 0 to 255: -5 becomes 0 and 300 becomes 255. Without
        // a fourth number the colour is opaque.
        Assert.Equal((unchecked((int)0xFF0080FF), 0x000A141E), ((int)new Color(-5, 128, 300), (int)new Color(10, 20, 30, -1)));
        Color red = 0x80FF0000;
        Assert.Equal("ARGB(128,255,0,0)", red.ToString());
        Assert.Equal(red, (Color)red.GetColor());
        red.A = 256;
        red.R = 300;
        // The setters keep the low eight bits instead: 256 becomes 0 and 300 becomes 300 - 256 =
        // 44.
        Assert.Equal(44 << 16, red.GetArgb());
    }

    [Fact]
    public void Points()
    {
        var p = new Point(3, 4, 7);
        // The height 7 plays no part in the length, and Normalize keeps it as it is.
        Assert.Equal((5f, 25f), (p.Length, p.Length2));
        Assert.True(p.Normalize() == new PointF(0.6f, 0.8f, 7));
        Assert.True(new Point(7, -7, 1) / 2 == new Point(3, -3, 0));
        Assert.True((Point)new PointF(-1.7f, 2.9f, 0.5f) == new Point(-1, 2, 0));
        var f = new PointF(3, 4, 2) { Length = 10 };
        // X and Y grow by 10 / 5 = 2, but H is multiplied by the new length itself: 2 * 10 = 20.
        Assert.True(f == new PointF(6, 8, 20));
        // The second number of the vector is the height, so Y and H change places.
        Assert.True(new PointF(new Vector3D(1, 2, 3)) == new PointF(1, 3, 2));
        Assert.True(new PointF(null).IsEmpty);
    }

    [Fact]
    public void Rectangles()
    {
        var r = new Rect(10, 20, 30, 40);
        Assert.Equal((40, 60), (r.Right, r.Bottom));
        Assert.True(r.Center == new Point(25, 40, 0));
        // The right and bottom edges lie outside: 39 is in, 40 is out.
        Assert.Equal((true, true, false, false), (r.Contains(10, 20), r.Contains(39, 59), r.Contains(40, 20), r.Contains(10, 60)));
        // Moving one edge keeps the opposite one: Left 5 makes the width 35, then Right 50 makes
        // it 45.
        r.Left = 5;
        r.Right = 50;
        Assert.True(r == new Rect(5, 20, 45, 40));
        Assert.True(new Rect(1, 2, 3, 4) / 2 == new Rect(0, 1, 1, 2));
        Assert.True(new Rect(1, 2, 3, 4) * 0.5f == new RectF(0.5f, 1, 1.5f, 2));
        Assert.True((Rect)new RectF(-1.5f, 2.5f, 3.9f, 0.2f) == new Rect(-1, 2, 3, 0));
        // Left and right add up to the width, 1 + 3; top and bottom to the height, 2 + 4.
        Assert.True(new Padding(1, 2, 3, 4).Size == new Size(4, 6));

        // Unlike Rect, this type takes the right and bottom edges, so the width is 11 - 1 = 10.
        var edges = new Rectangle(1, 2, 11, 22);
        Assert.True(edges.ToRect() == new RectF(1, 2, 10, 20));
        Assert.True(edges.Equals(new Rectangle(edges)));
        Assert.False(edges.Equals(new RectangleF(edges)));
    }
}
