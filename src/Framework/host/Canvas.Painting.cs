namespace ruvod.vavoz.ui;

// Painting with other contexts than the screen's.
public partial class Canvas
{
    /// <param name="g">Null is the screen's, unless that is being painted already.</param>
    /// <param name="meshId">The layer that begins anew and is drawn into; −1 is all of them.</param>
    public Graphics? BeginPaint(Graphics? g, int meshId)
    {
        if (g == null) return graphics_ != null ? null : BeginPaint();
        if (!g.IsRenderGUIMode()) g.BeginMesh(meshId);
        return Ready(g, meshId);
    }

    /// <summary>As <see cref="BeginPaint(Graphics, int)"/>, but the layers stay, and what is drawn is added.</summary>
    public Graphics? BeginAlterStaticRender(Graphics? g, int meshId) => g == null ? BeginPaint(g, meshId) : Ready(g, meshId);

    static Graphics Ready(Graphics g, int meshId)
    {
        g.ResetRender();
        if (meshId != -1 && !g.IsRenderGUIMode()) g.SetCurrentMeshManager(meshId);
        Graphics.SetCurrent(g);
        return g;
    }

    public void EndPaint(Graphics g, int meshId)
    {
        g.EndGLRender(force: true);
        if (g == graphics_) EndPaint();
    }

    public void EndAlterStaticRender(Graphics g, int meshId) => EndPaint(g, meshId);
}
