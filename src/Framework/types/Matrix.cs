namespace ruvod.vavoz.ui;

/// <summary>
/// An affine transform. Points are rows on its left: "Post" acts after what is there, "Pre" before.
/// Every change is made in place and answers the same matrix. y runs down, so positive angles turn clockwise.
/// </summary>
public class Matrix
{
    static readonly float[] identityMatrix_ = [1, 0, 0, 0, 1, 0, 0, 0, 1];
    static readonly Matrix RotateTempMatrix_ = new(), ScaleTemporaryMatrix_ = new(), TranslateTempMatrix_ = new();

    readonly float[] mtx_ = new float[9], mul_ = new float[9], set_ = new float[9];

    public Matrix() => Reset();
    public Matrix(Matrix transform) => Set(transform);

    public static Matrix Translate(float x, float y) => new Matrix().SetTranslate(x, y);
    public static Matrix Scale(float x, float y, float px, float py) => new Matrix().SetScale(x, y, px, py);
    public static Matrix Rotate(float angle, float px, float py) => new Matrix().SetRotate(angle, px, py);

    /// <summary>One shared matrix, valid until the next call: for matrices that are copied at once.</summary>
    public static Matrix TranslateTemporary(float x, float y) => TranslateTempMatrix_.SetTranslate(x, y);
    public static Matrix ScaleTemporary(float x, float y, float px, float py) => ScaleTemporaryMatrix_.SetScale(x, y, px, py);
    public static Matrix RotateTemporary(float angle, float px, float py) => RotateTempMatrix_.SetRotate(angle, px, py);

    public Matrix Reset() => SetValues(identityMatrix_);
    public Matrix Set(Matrix transform) => SetValues(transform.mtx_);

    public Matrix SetValues(float[] matrix)
    {
        matrix.AsSpan().CopyTo(mtx_);
        return this;
    }

    public void GetValues(float[] matrix) => Array.Copy(mtx_, matrix, matrix.Length);
    public bool IsIdentity() => mtx_.AsSpan().SequenceEqual(identityMatrix_);

    /// <summary>How high a square becomes for its width, measured along its own sides: turning it changes nothing.</summary>
    public float Proportion => MathF.Sqrt((mtx_[3] * mtx_[3] + mtx_[4] * mtx_[4]) / (mtx_[0] * mtx_[0] + mtx_[1] * mtx_[1]));

    public Matrix PostConcat(float[] transform) => Multiply(mtx_, transform);
    public Matrix PreConcat(float[] transform) => Multiply(transform, mtx_);
    public Matrix SetConcat(float[] a, float[] b) => SetValues(a).PostConcat(b);
    public Matrix PostConcat(Matrix transform) => PostConcat(transform.mtx_);
    public Matrix PreConcat(Matrix transform) => PreConcat(transform.mtx_);
    public Matrix SetConcat(Matrix a, Matrix b) => SetConcat(a.mtx_, b.mtx_);

    Matrix Multiply(float[] a, float[] b)
    {
        for (int row = 0; row < 9; row += 3)
            for (int column = 0; column < 3; column++)
                mul_[row + column] = a[row] * b[column] + a[row + 1] * b[column + 3] + a[row + 2] * b[column + 6];
        return SetValues(mul_);
    }

    static void Refuse(float a, float b)
    {
        if (float.IsNaN(a) || float.IsNaN(b)) throw new ArgumentException("not a number");
    }

    public Matrix PostTranslate(float x, float y)
    {
        Refuse(x, y);
        for (int row = 0; row < 9; row += 3)
        {
            mtx_[row] += mtx_[row + 2] * x;
            mtx_[row + 1] += mtx_[row + 2] * y;
        }
        return this;
    }

    public Matrix PreTranslate(float x, float y)
    {
        Refuse(x, y);
        for (int column = 0; column < 3; column++) mtx_[6 + column] += mtx_[3 + column] * y + mtx_[column] * x;
        return this;
    }

    public Matrix SetTranslate(float x, float y) => Reset().PostTranslate(x, y);

    public Matrix PostScale(float x, float y, float px, float py)
    {
        Refuse(x, y);
        PostTranslate(-px, -py);
        for (int row = 0; row < 9; row += 3)
        {
            mtx_[row] *= x;
            mtx_[row + 1] *= y;
        }
        return PostTranslate(px, py);
    }

    public Matrix PreScale(float x, float y, float px, float py)
    {
        Refuse(x, y);
        PreTranslate(px, py);
        for (int column = 0; column < 3; column++)
        {
            mtx_[column] *= x;
            mtx_[3 + column] *= y;
        }
        return PreTranslate(-px, -py);
    }

    public Matrix SetScale(float x, float y, float px, float py) => Reset().PostScale(x, y, px, py);

    public Matrix PostRotate(float angle, float px, float py)
    {
        Refuse(angle, angle);
        return PostTranslate(-px, -py).PostConcat(Rotation(angle)).PostTranslate(px, py);
    }

    public Matrix PreRotate(float angle, float px, float py)
    {
        Refuse(angle, angle);
        return PreTranslate(px, py).PreConcat(Rotation(angle)).PreTranslate(-px, -py);
    }

    public Matrix SetRotate(float angle, float px, float py) => Reset().PostRotate(angle, px, py);

    float[] Rotation(float angle)
    {
        float s = FastMath.Sin(angle), c = FastMath.Cos(angle);
        (set_[0], set_[1], set_[2]) = (c, s, 0);
        (set_[3], set_[4], set_[5]) = (-s, c, 0);
        (set_[6], set_[7], set_[8]) = (0, 0, 1);
        return set_;
    }

    public void MapPoints(ref float x, ref float y) =>
        (x, y) = (y * mtx_[3] + x * mtx_[0] + mtx_[6], y * mtx_[4] + x * mtx_[1] + mtx_[7]);

    public void MapPoints(float[] src, float[] dst)
    {
        for (int i = 0; i < src.Length; i += 2)
        {
            float x = src[i], y = src[i + 1];
            MapPoints(ref x, ref y);
            (dst[i], dst[i + 1]) = (x, y);
        }
    }

    public void MapPoints(float[] pts) => MapPoints(pts, pts);
}
