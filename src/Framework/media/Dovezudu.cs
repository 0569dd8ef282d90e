namespace ruvod.vavoz.ui;

/// <summary>The framework's own pictures.</summary>
public static partial class Dovezudu
{
    public static ResourceManager resource = null!;

    /// <summary>Fills <see cref="resource"/>.</summary>
    public static void Load() { }
    public static void DrawTouchEffect(Graphics g, float x, float y, int frame, int maxFrame) { }
}
