namespace ruvod.vavoz.ui;

/// <summary>The drawing context.</summary>
public partial class Graphics
{
    public const int ANCHOR_LEFT = 1, ANCHOR_RIGHT = 4;
    public const int OP_REPL = 0, OP_ADD = 1, OP_SUB = 2;

    static Graphics? current_;
    float scale_ = 100;

    public Graphics(DrawList list, int width, int height) => Begin(list, width, height);

    /// <summary>The context of the latest paint.</summary>
    public static Graphics? GetCurrent() => current_;
    public void Begin(DrawList list, int width, int height) => current_ = this;

    public bool IsGUI() => true;
    public float GetScale() => scale_;
    public void Scale(float scaleRatio) => scale_ = scaleRatio;

    public void ResetRender() { }
    public void BeginGLRender(bool clipEnable) { }
    public void EndGLRender(bool force) { }
    public void SetColor(int r, int g, int b) { }
    public void SetColor(int r, int g, int b, int a) { }
    public void SetRenderMode() { }
    public void SetRenderMode(int op, int srcRatio, int dstRatio) { }
    public void FillRect(float x, float y, float w, float h) { }
    public void DrawRect(float x, float y, float w, float h) { }
    public void PushFont(int size) { }
    public void PopFont() { }
    public int StringWidth(string? text) => 0;
    public void DrawString(string? text, float x, float y, int anchor) { }
}
