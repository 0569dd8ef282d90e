using System.Numerics;

namespace ruvod.vavoz.graphics;

/// <summary>
/// A caller's own triangles in one layer and material: <see cref="ReadyAddition"/>, then the corners, then which of them belong
/// together. Places are pixels of the target, as <see cref="Graphics.GetTransPoint"/> tells them.
/// </summary>
public class MeshBuilder
{
    static readonly Vector4 White = Vector4.One;

    readonly MeshManager layer_;
    readonly Material material_;
    readonly List<(Vertex Corner, float Z)> corners_ = [];
    readonly int[] triangle_ = new int[3];
    int indexCount_, vertexCount_;

    internal MeshBuilder(MeshManager layer, Material material) => (layer_, material_) = (layer, material);

    /// <summary>So many paintings in a row had nothing of it.</summary>
    internal int EmptyFrames { get; private set; }

    public bool HasVertexColor() => !material_.UntiColor;
    public int GetTriangleCount() => indexCount_ / 3;
    public int GetVertexCount() => vertexCount_;

    internal void Reset()
    {
        EmptyFrames = indexCount_ == 0 ? EmptyFrames + 1 : 0;
        corners_.Clear();
        (indexCount_, vertexCount_) = (0, 0);
    }

    /// <summary>The corners of something new follow.</summary>
    public void ReadyAddition()
    {
        corners_.Clear();
        indexCount_ -= indexCount_ % 3;
    }

    /// <param name="z">Greater ones are farther; that of its first corner decides for a triangle.</param>
    /// <param name="u">Its place in the material's picture, from 0 to 1, from the left; v from the top.</param>
    /// <param name="color">Red, green, blue and alpha from 0 to 1; white if left out.</param>
    public void AddVertex(float x, float y, float z, float u = 0, float v = 0, Vector4? color = null)
    {
        corners_.Add((new() { X = x, Y = y, U = u, V = v, Color = Rgba.FromArgb(Graphics.ColorToArgb(HasVertexColor() ? color ?? White : White)) }, z));
        vertexCount_++;
    }

    public void AddVertex(Vector3 position, float u = 0, float v = 0, Vector4? color = null) => AddVertex(position.X, position.Y, position.Z, u, v, color);

    /// <summary>Three make a triangle.</summary>
    public void AddIndex(int index)
    {
        triangle_[indexCount_++ % 3] = index;
        if (indexCount_ % 3 != 0) return;
        var (corner, z) = corners_[triangle_[0]];
        layer_.GetGraphics().AddTriangle(layer_, material_, z, corner, corners_[triangle_[1]].Corner, corners_[triangle_[2]].Corner);
    }

    public void AddIndicies(params ReadOnlySpan<int> indicies)
    {
        foreach (int index in indicies) AddIndex(index);
    }

    public void AddTriangleIndicies() => AddIndicies(0, 1, 2);
    public void AddQuadIndicies() => AddIndicies(0, 1, 2, 0, 2, 3);

    /// <param name="tu">With the next three, what of the picture fills it.</param>
    public void AddQuad(RectangleF place, float tu, float tv, float tw, float th, Vector4? color = null) =>
        AddQuad([new(place.left, place.top, 0), new(place.right, place.top, 0), new(place.right, place.bottom, 0), new(place.left, place.bottom, 0)],
            tu, tv, tw, th, color);

    /// <param name="corners">From the upper left one on, going round.</param>
    public void AddQuad(ReadOnlySpan<Vector3> corners, float tu, float tv, float tw, float th, Vector4? color = null)
    {
        ReadyAddition();
        for (int i = 0; i < 4; i++) AddVertex(corners[i], i is 1 or 2 ? tu + tw : tu, i is 2 or 3 ? tv + th : tv, color);
        AddQuadIndicies();
    }
}
