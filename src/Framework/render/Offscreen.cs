namespace ruvod.vavoz.graphics;

/// <summary>A picture that is painted anew each frame.</summary>
public partial class Offscreen
{
    internal static readonly List<Offscreen> offscreenList_ = [];

    public Action GetLayout { get; set; } = () => { };

    public static void UpdateLayouts() { }
    public static void PaintAll() { }
}
