namespace ruvod.vavoz.ui;

// Pictures outside of a rectangle aren't even loaded.
public partial class Graphics
{
    readonly Stack<RectF> cullingStack_ = new();
    RectF culling_ = RectF.Null;

    /// <summary>In drawing units; it doesn't count while a matrix is pushed.</summary>
    public void SetCulling(float x, float y, float width, float height) => culling_ = new(x, y, width, height);

    public void ClearCulling() => culling_ = RectF.Null;
    public RectF GetCulling() => culling_;
    public void PushCulling() => cullingStack_.Push(culling_);

    public void PushCulling(float x, float y, float width, float height)
    {
        PushCulling();
        SetCulling(x, y, width, height);
    }

    public void PopCulling()
    {
        if (cullingStack_.TryPop(out var saved)) culling_ = saved;
    }

    bool IsCulled(float x, float y, float width, float height) =>
        !culling_.IsEmpty && !CheckLocalMatrix() && !RuvodMath.CheckHitRect(x, y, width, height, culling_.X, culling_.Y, culling_.Width, culling_.Height);
}
