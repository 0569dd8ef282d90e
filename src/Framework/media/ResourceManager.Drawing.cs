/*
 * Draws the sheets of a set by their index in the seb array. The Draw methods hand the call to the
 * sheet and leave the depth alone, while the Render methods set the depth of the Graphics first
 * and then go through the Draw methods. A number whose sheet could not be made holds null and
 * draws nothing, but one outside the array throws.
 */
namespace ruvod.vavoz.ui;

// Sheets by their numbers.
public partial class ResourceManager
{
    public void DrawSeb(Graphics g, float x, float y, int seb) => this.seb[seb]?.Draw(g, x, y);
    public void DrawSeb(Graphics g, float x, float y, int seb, int frame) => this.seb[seb]?.Draw(g, x, y, frame, -1);
    public void DrawSeb(Graphics g, float x, float y, int seb, int frame, int layer) => this.seb[seb]?.Draw(g, x, y, frame, layer);

    /// <summary>The frame's outline lies at (x, y) by the anchor.</summary>
    public void DrawSebAnchor(Graphics g, float x, float y, int seb, int anchor) => this.seb[seb]?.DrawAnchor(g, x, y, anchor);
    /// <summary>
    /// Only the count of the integers tells these overloads apart; the anchor is the last in each
    /// of them.
    /// </summary>
    public void DrawSebAnchor(Graphics g, float x, float y, int seb, int frame, int anchor) => this.seb[seb]?.DrawAnchor(g, x, y, frame, anchor);

    public void DrawSebAnchor(Graphics g, float x, float y, int seb, int frame, int layer, int anchor) =>
        this.seb[seb]?.DrawAnchor(g, x, y, frame, layer, anchor);

    /// <summary>Where the sheet's origin lies then.</summary>
    public (float X, float Y) GetSebAnchorPosition(float x, float y, int seb, int frame, int anchor) =>
        this.seb[seb]?.GetAnchorPosition(x, y, frame, anchor) ?? (x, y);

    /// <summary>
    /// Gives (x, y) unchanged where there is no sheet.
    /// </summary>
    public (float X, float Y) GetSebAnchorPositionF(float x, float y, int seb, int frame, int anchor) => GetSebAnchorPosition(x, y, seb, frame, anchor);

    /// <summary>Each group of layers at its own depth, which is added to the given one.</summary>
    public void RenderSeb(Graphics g, float x, float y, float depth, int seb)
    {
        // Comes before GetCurFrame, whose answer is read once and serves for all layers of this
        // call.
        this.seb[seb]?.PushThisFrameRender();
        RenderSeb(g, x, y, depth, seb, this.seb[seb]?.GetCurFrame() ?? 0);
    }

    public void RenderSeb(Graphics g, float x, float y, float depth, int seb, int frame)
    {
        foreach (int layer in LayersByDepth(g, depth, seb, frame)) DrawSeb(g, x, y, seb, frame, layer);
    }

    /// <summary>
    /// The given depth is used as it is; the depth of the layer's group is not added, unlike in the
    /// overloads without a layer.
    /// </summary>
    public void RenderSeb(Graphics g, float x, float y, float depth, int seb, int frame, int layer)
    {
        g.SetDepth(depth);
        DrawSeb(g, x, y, seb, frame, layer);
    }

    public void RenderSebAnchor(Graphics g, float x, float y, float depth, int seb, int anchor)
    {
        this.seb[seb]?.PushThisFrameRender();
        RenderSebAnchor(g, x, y, depth, seb, this.seb[seb]?.GetCurFrame() ?? 0, anchor);
    }

    public void RenderSebAnchor(Graphics g, float x, float y, float depth, int seb, int frame, int anchor)
    {
        foreach (int layer in LayersByDepth(g, depth, seb, frame)) DrawSebAnchor(g, x, y, seb, frame, layer, anchor);
    }

    public void RenderSebAnchor(Graphics g, float x, float y, float depth, int seb, int frame, int layer, int anchor)
    {
        g.SetDepth(depth);
        DrawSebAnchor(g, x, y, seb, frame, layer, anchor);
    }

    /// <summary>Whoever draws a layer finds its depth set.</summary>
    IEnumerable<int> LayersByDepth(Graphics g, float depth, int seb, int frame)
    {
        // Runs lazily, in step with the caller's loop. Collecting the layers into a list first
        // would draw them all at the depth of the last group.
        foreach (var group in this.seb[seb]?.GetDepthInfo(frame, 1, 0) ?? [])
        {
            // A group of depth 2 drawn at depth 5 gets 7, and the last group's depth stays set
            // afterwards.
            g.SetDepth(group.depth + depth);
            for (int layer = group.start; layer <= group.GetLast(); layer++) yield return layer;
        }
    }
}
