namespace ruvod.vavoz.ui;

// What lies over what. Depths count in pictures, and on the screen inside a section; elsewhere the order of calls holds.
public partial class Graphics
{
    readonly List<MeshManager?> meshManList_ = [];
    readonly Stack<float> depthOffsetStack_ = new();
    readonly Stack<int> renderQueueStack_ = new();
    readonly bool isRetained_;

    int meshId_, renderQueue_;
    DrawOrder order_;
    float depthOffset_, depthScale_ = 100, setDepthValue_;

    MeshManager Layer => meshManList_[meshId_]!;

    public MeshManager GetMeshManager() => Layer;
    public MeshManager? GetMeshManager(int id) => id < meshManList_.Count ? meshManList_[id] : null;
    internal IReadOnlyList<MeshManager?> Layers => meshManList_;

    /// <summary>What follows goes into this layer, which is made if it is missing.</summary>
    public void SetCurrentMeshManager(int id)
    {
        while (meshManList_.Count <= id) meshManList_.Add(null);
        var layer = meshManList_[id] ??= new(this, isRetained_ ? new() : list_, !isRetained_);
        (meshId_, list_) = (id, layer.List);
        UpdateOrder();
    }

    /// <summary>All layers begin anew, or only one.</summary>
    internal void BeginMesh(int id)
    {
        for (int i = 0; i < meshManList_.Count; i++)
            if (id == -1 || id == i) meshManList_[i]?.BeginMesh(isRetained_ ? null : list_);
    }

    internal void UpdateOrder() =>
        order_ = isGUI_ && !IsGLRender() ? default : new(Layer.GetDepthLayer(), forced_?.RenderQueue ?? renderQueue_, Layer.Nearness);

    /// <summary>Of something with a z of its own: greater ones are farther.</summary>
    DrawOrder OrderAt(float z)
    {
        float depths = offscreen_ != null && GetDepthBits() > 16 ? 1.5f : 1024;    // in a z of 1
        return z == 0 || IsRenderGUIMode() ? order_ : order_ with { Depth = order_.Depth - (int)(z * depths) };
    }

    void ResetDepth()
    {
        depthOffsetStack_.Clear();
        renderQueueStack_.Clear();
        (renderQueue_, depthOffset_) = (0, 0);
        SetCurrentMeshManager(0);
    }

    /// <summary>Greater depths are nearer; what was drawn before the first one lies behind.</summary>
    public void SetDepth(float depth)
    {
        setDepthValue_ = depth;
        Layer.SetDepth((int)((depthOffset_ + depth) * depthScale_), back: false);
    }

    public float GetDepth() => setDepthValue_;

    /// <summary>Added to every depth that is set from now on.</summary>
    public void SetDepthOffset(float offset)
    {
        (depthOffset_, setDepthValue_) = (offset, 0);
        Layer.SetDepth((int)(offset * depthScale_), back: false);
    }

    public float GetDepthOffset() => depthOffset_;
    public void PushDepthOffset() => depthOffsetStack_.Push(depthOffset_);

    /// <summary>Adds to the offset in force.</summary>
    public void PushDepthOffset(float offset)
    {
        PushDepthOffset();
        depthOffset_ += offset;
        Layer.SetDepth((int)(depthOffset_ * depthScale_), back: false);
    }

    /// <summary>The depth itself changes with the next one that is set.</summary>
    public void PopDepthOffset()
    {
        if (depthOffsetStack_.TryPop(out float saved)) depthOffset_ = saved;
    }

    public void SetDepthScale(float scale) => depthScale_ = scale;

    /// <summary>Within a layer the higher queue lies over the lower one, whatever the depth.</summary>
    public void SetRenderQueue(int queue)
    {
        renderQueue_ = queue;
        UpdateOrder();
    }

    public int GetRenderQueue() => renderQueue_;
    public void PushRenderQueue() => renderQueueStack_.Push(renderQueue_);

    public void PushRenderQueue(int queue)
    {
        PushRenderQueue();
        SetRenderQueue(queue);
    }

    public void PopRenderQueue()
    {
        if (renderQueueStack_.TryPop(out int saved)) SetRenderQueue(saved);
    }

    public int GetDepthBits() => Offscreen.GetDepthBits();
    public bool IsStencil() => true;
}
