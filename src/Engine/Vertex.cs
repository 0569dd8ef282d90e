namespace Brenquist.Engine;

/// <summary>
/// A corner of a quad. U, V run 0–1 from the picture's top left. With the texture's colour t the point becomes
/// rgb = (t.rgb × (1 − Mix.A) + Mix.rgb × t.a × Mix.A) × Color.rgb, a = t.a × Color.a.
/// </summary>
public struct Vertex
{
    public float X, Y, U, V;
    public Rgba Color, Mix;
}
