namespace ruvod.vavoz.surface;

/// <summary>The program's surfaces.</summary>
public abstract class SurfaceManagerBase
{
    protected readonly Vector<SurfaceBase> surfaceList_ = new();
    public static bool autoGLRender_, autoGLRenderClipEnable_;
    public static SurfaceBase? currentSurface_;

    /// <summary>The surface that is drawn right now.</summary>
    public static SurfaceBase? CurrentSurface => currentSurface_;

    /// <summary>Sets place and size of the surfaces.</summary>
    public abstract void AdjustSurfaceLayout();

    public Vector<SurfaceBase> GetSurfaceList() => surfaceList_;
    public void DoAdjustSurfaceLayout() => throw new NotImplementedException();
    public void ClearTouchComponent() => throw new NotImplementedException();
    public void DoEvents() => throw new NotImplementedException();
    public void BeginTouchRegist(Graphics g) => throw new NotImplementedException();
    public void EndTouchRegist(Graphics g) => throw new NotImplementedException();
    public virtual void Draw(Graphics g) => throw new NotImplementedException();
    public virtual void DrawComponents(Graphics g) => throw new NotImplementedException();
    public bool CheckTouchRightComponent(int x, int y) => throw new NotImplementedException();
    public void OnKeyDown(int key) => throw new NotImplementedException();
    public void OnKeyDown(int keyCode, KeyEvent evt) => throw new NotImplementedException();
    public void OnKeyUp(int keyCode, KeyEvent evt) => throw new NotImplementedException();
    public void CheckScreenRotation() { }
    public void CheckScreenRotation(bool skip) { }
    public static void SetAutoGLRender(bool use, bool clipEnable) => (autoGLRender_, autoGLRenderClipEnable_) = (use, clipEnable);
}
