/*
 * Fixes the order in which matrix operations act, and which calls change a matrix, share one or
 * refuse their input. The operations change the matrix they are called on and return it, so the
 * tests copy with new Matrix wherever a matrix is needed again. Map sends one point through a
 * matrix and rounds it, because sines and cosines leave tiny remainders. The last two tests cover
 * the whole-number image matrix and the transform in space.
 */
using ruvod.vavoz.m3d4.util3d;

namespace Brenquist.Framework.Tests.types;

public class MatrixTests
{
    static (float X, float Y) Map(Matrix m, float x, float y)
    {
        m.MapPoints(ref x, ref y);
        return (MathF.Round(x, 4), MathF.Round(y, 4));
    }

    [Fact]
    public void PostActsAfterAndPreBefore()
    {
        // Post scales first, 1 * 2 + 5 = 7; Pre moves first, (1 + 5) * 2 = 12.
        Assert.Equal((7, 2), Map(Matrix.Scale(2, 2, 0, 0).PostTranslate(5, 0), 1, 1));
        Assert.Equal((12, 2), Map(Matrix.Scale(2, 2, 0, 0).PreTranslate(5, 0), 1, 1));
        Assert.Equal((0, 1), Map(Matrix.Rotate(90, 0, 0), 1, 0));
        Assert.Equal((12, 13), Map(Matrix.Scale(2, 3, 10, 10), 11, 11));
        // Relative to the centre (10, 10) the point is (1, 1), which turns into (-1, 1).
        Assert.Equal((9, 11), Map(Matrix.Rotate(90, 10, 10), 11, 11));

        Matrix a = Matrix.Translate(3, 4), b = Matrix.Rotate(30, 1, 2), c = Matrix.Scale(2, 5, 6, 7);
        Assert.Equal(Map(new Matrix(a).PostConcat(b), 8, 9), Map(new Matrix().SetConcat(a, b), 8, 9));
        Assert.Equal(Map(new Matrix(a).PostRotate(30, 1, 2), 8, 9), Map(new Matrix(b).PreConcat(a), 8, 9));
        Assert.Equal(Map(new Matrix(a).PreRotate(30, 1, 2), 8, 9), Map(new Matrix(a).PreConcat(b), 8, 9));
        Assert.Equal(Map(new Matrix(a).PreScale(2, 5, 6, 7), 8, 9), Map(new Matrix(a).PreConcat(c), 8, 9));
        // The matrix is its own argument, so its old numbers must survive until the product is
        // complete. This stands last because it changes a.
        Assert.Equal((14, 20), Map(a.PostConcat(a), 8, 12));
    }

    [Fact]
    public void ArraysAreMappedInPlaceOrBeside()
    {
        var m = Matrix.Translate(10, 20);
        float[] points = [1, 2, 3, 4], mapped = new float[4];
        // This comes before the call with one array, which overwrites points.
        m.MapPoints(points, mapped);
        m.MapPoints(points);
        Assert.Equal([11, 22, 13, 24], points);
        Assert.Equal(points, mapped);
    }

    [Fact]
    public void NoNumberIsRefusedBeforeAnythingChanges()
    {
        var m = Matrix.Translate(10, 20);
        Action[] wrong =
        [
            () => m.PostRotate(float.NaN, 0, 0), () => m.PreScale(1, float.NaN, 0, 0), () => m.PostScale(2, 2, float.NaN, 0),
            () => m.PreTranslate(float.NaN, 0), () => m.PostConcat(new float[8]),
        ];
        Assert.All(wrong, change => Assert.ThrowsAny<SystemException>(change));
        Assert.Equal((11, 22), Map(m, 1, 2));
        // Unlike the changes above, SetRotate leaves the identity behind when it refuses.
        Assert.Throws<ArgumentException>(() => m.SetRotate(float.NaN, 0, 0));
        Assert.True(m.IsIdentity());
    }

    [Fact]
    public void TemporaryMatricesAreOne()
    {
        var first = Matrix.ScaleTemporary(2, 2, 0, 0);
        // The copy is needed because the next ScaleTemporary call overwrites the shared matrix.
        var kept = new Matrix(first);
        Assert.Same(first, Matrix.ScaleTemporary(3, 3, 0, 0));
        Assert.Equal((2, 2), Map(kept, 1, 1));
        Assert.NotSame(first, Matrix.RotateTemporary(1, 0, 0));
    }

    [Fact]
    public void ImagesInWholeNumbers()
    {
        var image = new ImageTransform();
        Assert.Equal([4096, 0, 0, 0, 4096, 0], image.GetTransform());
        Assert.Equal([10, 24], ImageTransform.GetPoint(10, 20, 1, 1, 90, 4, 0));
        image.Set(10, 20, 2, 2, 0, 1, 1);
        // The scale is missing from the diagonal, which stays at 4096, but still stretches the
        // offset: 10 + 1 * 2 = 12.
        Assert.Equal([4096, 0, 12 * 4096, 0, 4096, 22 * 4096], image.GetTransform(true));
    }

    [Fact]
    public void TransformsInSpace()
    {
        static (float, float, float) In(Transform t, float x, float y, float z)
        {
            t.TransVector(ref x, ref y, ref z);
            return (MathF.Round(x, 4), MathF.Round(y, 4), MathF.Round(z, 4));
        }
        var t = new Transform();
        t.Scale(2, 2, 2);
        t.Translate(1, 0, 0);
        // The later Translate reaches the point first: (0 + 1) * 2 = 2.
        Assert.Equal((2, 0, 0), In(t, 0, 0, 0));
        t.SetIdentity();
        // The axis has length 2 and must be normalised, or the turn would also distort.
        t.Rotate(0, 0, 2, 90);
        Assert.Equal((0, 1, 0), In(t, 1, 0, 0));
        // Transposing a rotation reverses it.
        t.Transpose();
        Assert.Equal((0, -1, 0), In(t, 1, 0, 0));
        t.LookAt(new(0, 0, 0), new(0, 0, -1), new(0, 1, 0));
        // After LookAt, y points down and z grows with the distance ahead.
        Assert.Equal(((1, 0, 5), (0, -2, 5)), (In(t, 1, 0, -5), In(t, 0, 2, -5)));
        Assert.Throws<ArgumentException>(() => t.Rotate(0, 0, 0, 45));
        Assert.Throws<ArithmeticException>(() => t.Rotate(0, 0, 0, 0));

        t.SetIdentity();
        // The second round shows that the call leaves t unchanged.
        for (int i = 0; i < 2; i++) Assert.Equal([180, 120, 10], RuvodMath.TransPoint(5, 0, 10, t, 90).Select(v => MathF.Round(v, 3)));
    }
}
