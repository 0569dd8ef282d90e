namespace ruvod.vavoz.m3d4.util3d;

/// <summary>
/// A transform of points in space, four rows of four. Points are columns on its right, so the newest change acts first.
/// </summary>
public class Transform
{
    const int Side = 4;

    readonly float[] mtx_ = new float[Side * Side];

    public Transform() => SetIdentity();
    public Transform(Transform transform) => Set(transform);

    public void Set(Transform transform) => Set(transform.mtx_);
    public void Set(float[] matrix) => matrix.CopyTo(mtx_, 0);
    public void Get(float[] matrix) => Array.Copy(mtx_, matrix, matrix.Length);
    public void Set(int index, float value) => mtx_[index] = value;
    public float Get(int index) => mtx_[index];

    public void SetIdentity() => Rows(1, 0, 0, 0, 1, 0, 0, 0, 1);

    /// <summary>The turning and scaling part, with nothing else.</summary>
    void Rows(float xx, float xy, float xz, float yx, float yy, float yz, float zx, float zy, float zz) =>
        Set([xx, xy, xz, 0, yx, yy, yz, 0, zx, zy, zz, 0, 0, 0, 0, 1]);

    public void Multiply(Transform transform)
    {
        var product = new float[mtx_.Length];
        for (int i = 0; i < product.Length; i++)
            for (int k = 0; k < Side; k++)
                product[i] += mtx_[i / Side * Side + k] * transform.mtx_[k * Side + i % Side];
        Set(product);
    }

    public void Translate(Vector3D v) => Translate(v.x_, v.y_, v.z_);

    public void Translate(float x, float y, float z)
    {
        RefuseInfinite(x, y, z);
        var step = new Transform();
        (step.mtx_[3], step.mtx_[7], step.mtx_[11]) = (x, y, z);
        Multiply(step);
    }

    public void Scale(Vector3D v) => Scale(v.x_, v.y_, v.z_);

    public void Scale(float x, float y, float z)
    {
        RefuseInfinite(x, y, z);
        var step = new Transform();
        step.Rows(x, 0, 0, 0, y, 0, 0, 0, z);
        Multiply(step);
    }

    public void Rotate(Vector3D v, float angle) => Rotate(v.x_, v.y_, v.z_, angle);

    /// <summary>Turns about an axis, counter-clockwise for whoever looks from its tip.</summary>
    public void Rotate(float x, float y, float z, float angle)
    {
        RefuseInfinite(x, y, z);
        RefuseInfinite(angle, 0, 0);
        if (x == 0 && y == 0 && z == 0 && angle != 0) throw new ArgumentException("no axis");
        var axis = new Vector3D(x, y, z);
        axis.Normalize();
        (x, y, z) = (axis.x_, axis.y_, axis.z_);
        float s = FastMath.Sin(angle), c = FastMath.Cos(angle), t = 1 - c;
        var step = new Transform();
        step.Rows(
            c + x * x * t, x * y * t - s * z, s * y + x * z * t,
            s * z + x * y * t, c + y * y * t, y * z * t - s * x,
            x * z * t - s * y, s * x + y * z * t, c + z * z * t);
        Multiply(step);
    }

    /// <summary>What an eye at <paramref name="position"/> sees: x to the right, y down, z into the picture. Scales <paramref name="up"/> to length 1.</summary>
    public void LookAt(Vector3D position, Vector3D look, Vector3D up)
    {
        var f = look - position;
        f.Normalize();
        up.Normalize();
        Vector3D s = new(), u = new();
        s.Cross(f, up);
        u.Cross(s, f);
        Rows(s.x_, s.y_, s.z_, -u.x_, -u.y_, -u.z_, f.x_, f.y_, f.z_);
        Translate(-position.x_, -position.y_, -position.z_);
    }

    public void Transpose()
    {
        for (int row = 0; row < Side; row++)
            for (int column = 0; column < row; column++)
                (mtx_[row * Side + column], mtx_[column * Side + row]) = (mtx_[column * Side + row], mtx_[row * Side + column]);
    }

    public void TransVector(ref float x, ref float y, ref float z) => (x, y, z) = (Row(0, x, y, z), Row(4, x, y, z), Row(8, x, y, z));

    float Row(int row, float x, float y, float z) => y * mtx_[row + 1] + x * mtx_[row] + z * mtx_[row + 2] + mtx_[row + 3];

    public void TransVector(Vector3D v, Vector3D result)
    {
        result.Set(v);
        TransVector(ref result.x_, ref result.y_, ref result.z_);
    }

    public void TransVectorXY(ref float x, ref float y) => (x, y) = (Row(0, x, y, 0), Row(4, x, y, 0));
    public void TransVectorXZ(ref float x, ref float z) => (x, z) = (Row(0, x, 0, z), Row(8, x, 0, z));

    /// <summary>Is one of them infinite?</summary>
    public static bool _checkArgumentException(float x, float y, float z) =>
        _checkArgumentException(x) || _checkArgumentException(y) || _checkArgumentException(z);

    public static bool _checkArgumentException(float v) => float.IsInfinity(v);

    static void RefuseInfinite(float x, float y, float z)
    {
        if (_checkArgumentException(x, y, z)) throw new ArgumentException("infinite");
    }
}
