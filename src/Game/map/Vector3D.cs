namespace game_lumo;

/// <summary>A position or velocity of the simulation. Owners keep one and change it in place.</summary>
public class Vector3D
{
    public float x, y, z;

    public Vector3D() { }
    public Vector3D(float x, float y, float z) => Set(x, y, z);
    public Vector3D(Vector3D v) => Set(v);

    public void Set(float x, float y, float z) => (this.x, this.y, this.z) = (x, y, z);
    public void Set(Vector3D v) => (x, y, z) = (v.x, v.y, v.z);
    public void Add(Vector3D v) => Add(v.x, v.y, v.z);

    public void Add(float x, float y, float z)
    {
        this.x += x;
        this.y += y;
        this.z += z;
    }

    public void Fields(RecordFields fields)
    {
        fields.Float(ref x);
        fields.Float(ref y);
        fields.Float(ref z);
    }
}
