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
}
