namespace ruvod.vavoz.ui;

// Drawing with a caller's own material.
public partial class Graphics
{
    Material? forced_;

    /// <summary>Shapes and pictures that follow are drawn with it, whatever the render mode; null ends that.</summary>
    public void SetMaterial(Material? material)
    {
        forced_ = material;
        SetRenderMode(renderOperator_, renderSrcRatio_, renderDstRatio_);
        UpdateOrder();
    }

    internal bool IsFigureOpen => figure_ is MaskUse.Open or MaskUse.Close;
    internal bool IsFigureMask => figure_ == MaskUse.Close;

    /// <summary>Into any of its layers, under the clip in force.</summary>
    /// <param name="z">How much farther it lies than the layer's depth says.</param>
    internal void AddTriangle(MeshManager layer, Material material, float z, in Vertex a, in Vertex b, in Vertex c)
    {
        var image = material.GetImage();
        image?.CheckUse();
        (int X, int Y, int Width, int Height) stored = default;
        var texture = image?.Locate(out stored);
        if (image != null && texture == null) return;
        var (current, forced) = (meshId_, forced_);
        SetCurrentMeshManager(meshManList_.IndexOf(layer));
        SetMaterial(material);
        ApplyClip(plain: false);
        (list_.Order, list_.Blend) = (OrderAt(z), BlendState.Over);
        var quad = list_.Quad(texture);
        (quad[0], quad[1], quad[2]) = (a, b, c);
        if (texture != null)
        {
            Use(image!, 0);
            foreach (ref var corner in quad)
                (corner.U, corner.V) = ((stored.X + corner.U * stored.Width) / texture.Width, (stored.Y + corner.V * stored.Height) / texture.Height);
        }
        quad[3] = quad[2];
        SetMaterial(forced);
        SetCurrentMeshManager(current);
    }
}
