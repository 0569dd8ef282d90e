namespace ruvod.vavoz.ui;

/// <summary>Layers of a frame at different depths, by the markers between them.</summary>
public partial class Seb
{
    /// <summary>The depth of a place.</summary>
    public delegate float DepthDelegate(float x, float y);

    const int NoDepth = int.MaxValue;

    static int defaultDepth_;

    DepthInfo[]?[] depthInfoList_ = [];

    /// <summary>If set, it decides over the depths that the sheets say.</summary>
    public static DepthDelegate? DepthMethod { get; set; }
    public static void SetDefaultDepth(int depth) => defaultDepth_ = depth;

    /// <summary>The groups of a frame. The sheet keeps them, and the next call fills in its own depths.</summary>
    public DepthInfo[]? GetDepthInfo(int frame, int scale, int defaultDepth = NoDepth, int ignoreDepth = NoDepth)
    {
        frame %= Mirror;
        if ((uint)frame >= (uint)maxFrame_) return null;
        if (depthInfoList_.Length != maxFrame_) depthInfoList_ = new DepthInfo[maxFrame_][];
        var groups = depthInfoList_[frame] ??= Group(frame);
        foreach (var group in groups) group.SetScale(scale, defaultDepth == NoDepth ? defaultDepth_ : defaultDepth, ignoreDepth);
        return groups;
    }

    /// <summary>Each marker ends a group and begins the next one; layers without a picture don't begin one.</summary>
    DepthInfo[] Group(int frame)
    {
        var groups = new List<DepthInfo>();
        var group = new DepthInfo(this);
        for (int i = 0; i <= layers_.Length; i++)
        {
            bool shows = Find(frame, i, out var cell), marks = shows && cell.TexId is TEXID_HIDERECT or TEXID_HIDELINE;
            if ((marks || i == layers_.Length) && group.start < i)
            {
                group.length = i - group.start;
                Surround(group, frame);
                groups.Add(group);
            }
            if (marks) group = new(this, Write(cell, frame, new int[SP_END]), i + 1);
            else if (i == group.start && !(shows && cell.Paints)) group.start++;
        }
        return [.. groups];
    }

    void Surround(DepthInfo group, int frame)
    {
        int left = int.MaxValue, top = int.MaxValue, right = int.MinValue, bottom = int.MinValue;
        for (int l = group.start; l <= group.GetLast(); l++)
        {
            if (!Find(frame, l, out var cell) || !cell.Paints) continue;
            (left, top) = (Math.Min(left, cell.X), Math.Min(top, cell.Y));
            (right, bottom) = (Math.Max(right, cell.X + cell.W), Math.Max(bottom, cell.Y + cell.H));
        }
        if (left != int.MaxValue) group.SetBoundingRect(left, top, right - left + 1, bottom - top + 1);
    }

    public void Render(Graphics g, float x, float y, int frame) => RenderLayer(g, new PointF(x, y, 0), float.NaN, frame, -1);
    public void Render(Graphics g, float x, float y, float depth, int frame) => RenderLayer(g, new PointF(x, y, 0), depth, frame, -1);
    public void Render(Graphics g, PointF pos, int frame) => RenderLayer(g, pos, float.NaN, frame, -1);
    public void Render(Graphics g, PointF pos, float depth, int frame) => RenderLayer(g, pos, depth, frame, -1);
    public void RenderLayer(Graphics g, float x, float y, int frame, int layer) => RenderLayer(g, new PointF(x, y, 0), float.NaN, frame, layer);
    public void RenderLayer(Graphics g, float x, float y, float depth, int frame, int layer) => RenderLayer(g, new PointF(x, y, 0), depth, frame, layer);
    public void RenderLayer(Graphics g, PointF pos, int frame, int layer) => RenderLayer(g, pos, float.NaN, frame, layer);

    /// <summary>Each group at its own depth, or one layer at the given one. Without a depth the place decides (y, or the method).</summary>
    public void RenderLayer(Graphics g, PointF pos, float depth, int frame, int layer)
    {
        if (layer != -1)
        {
            g.SetDepth(depth);
            Draw(g, pos.X, pos.Y - pos.H, frame, layer);
            return;
        }
        foreach (var group in GetDepthInfo(frame, 1) ?? [])
        {
            g.SetDepth(DepthOf(group, pos, depth));
            for (int l = group.start; l <= group.GetLast(); l++) Draw(g, pos.X, pos.Y - pos.H, frame, l);
        }
    }

    /// <summary>One group alone.</summary>
    public void Render(Graphics g, PointF pos, float depth, int frame, DepthInfo di)
    {
        g.SetDepth(DepthMethod?.Invoke(pos.X + di.x, pos.Y + di.y) ?? di.depth + depth);
        for (int l = di.start; l <= di.GetLast(); l++) Draw(g, pos.X, pos.Y - pos.H, frame, l);
    }

    static float DepthOf(DepthInfo group, PointF pos, float depth)
    {
        if (DepthMethod == null) return group.depth + (float.IsNaN(depth) ? pos.Y : depth);
        float above = float.IsNaN(depth) ? 0 : depth - DepthMethod(pos.X, pos.Y);
        return above + DepthMethod(pos.X + group.x, pos.Y + group.y);
    }

    public void RenderAnchor(Graphics g, float x, float y, float depth, int anchor) => RenderAnchor(g, new PointF(x, y, 0), depth, anchor);
    public void RenderAnchor(Graphics g, float x, float y, float depth, int frame, int anchor) => RenderAnchor(g, new PointF(x, y, 0), depth, frame, -1, anchor);
    public void RenderAnchor(Graphics g, PointF pos, float depth, int frame, int anchor) => RenderAnchor(g, pos, depth, frame, -1, anchor);

    public void RenderAnchor(Graphics g, float x, float y, float depth, int frame, int layer, int anchor) =>
        RenderAnchor(g, new PointF(x, y, 0), depth, frame, layer, anchor);

    public void RenderAnchor(Graphics g, PointF pos, float depth, int anchor)
    {
        PushThisFrameRender();
        RenderAnchor(g, pos, depth, currentFrame_, -1, anchor);
    }

    public void RenderAnchor(Graphics g, PointF pos, float depth, int frame, int layer, int anchor)
    {
        if (layer != -1)
        {
            g.SetDepth(depth);
            DrawAnchor(g, pos.X, pos.Y - pos.H, frame, layer, anchor);
            return;
        }
        foreach (var group in GetDepthInfo(frame, 1) ?? [])
        {
            g.SetDepth(DepthOf(group, pos, depth));
            for (int l = group.start; l <= group.GetLast(); l++) DrawAnchor(g, pos.X, pos.Y - pos.H, frame, l, anchor);
        }
    }
}
