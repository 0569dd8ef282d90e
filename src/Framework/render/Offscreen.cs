namespace ruvod.vavoz.graphics;

/// <summary>A picture that is painted anew each frame.</summary>
public partial class Offscreen
{
    public static void UpdateLayouts() { }
    public static void PaintAll() { }
}
