namespace ruvod.vavoz.ui;

/// <summary>The drawing context.</summary>
public partial class Graphics
{
    public const int OP_REPL = 0, OP_ADD = 1, OP_SUB = 2;

    /// <summary>The context that is painted right now.</summary>
    public static Graphics? current_;

    public bool isGUI_ = true;
    public float scale_ = 100;

    public bool IsRenderGUIMode() => isGUI_;
    public void Scale(float scaleRatio) => scale_ = scaleRatio;

    public void ResetRender() { }
    public void BeginGLRender(bool clipEnable) { }
    public void EndGLRender(bool force) { }
    public static int GetColorOfRGB(int r, int g, int b) => 255 << 24 | r << 16 | g << 8 | b;
    public void SetColor(int color) { }
    public void SetRenderMode() { }
    public void SetRenderMode(int op, int srcRatio, int dstRatio) { }
    public void FillRect(float x, float y, float w, float h) { }
    public void DrawRect(float x, float y, float w, float h) { }
}
