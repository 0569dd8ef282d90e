namespace Brenquist.Engine;

/// <summary>
/// A corner of a quad. U, V run 0–1 from the picture's top left. With the texture's colour t the point becomes
/// rgb = (t.rgb × (1 − Mix.A) + Mix.rgb × t.a × Mix.A) × Color.rgb, a = t.a × Color.a.
/// </summary>
public struct Vertex
{
    public float X, Y, U, V;
    public Rgba Color, Mix;

    /// <summary>Makes four corners an upright rectangle.</summary>
    /// <param name="part">Of the picture, from 0 to 1; exchanged sides mirror it.</param>
    public static void SetRectangle(Span<Vertex> corners, in Edges place, in Edges part, Rgba color, Rgba mix = default)
    {
        corners[0] = new() { X = place.Left, Y = place.Top, U = part.Left, V = part.Top, Color = color, Mix = mix };
        corners[1] = new() { X = place.Right, Y = place.Top, U = part.Right, V = part.Top, Color = color, Mix = mix };
        corners[2] = new() { X = place.Right, Y = place.Bottom, U = part.Right, V = part.Bottom, Color = color, Mix = mix };
        corners[3] = new() { X = place.Left, Y = place.Bottom, U = part.Left, V = part.Bottom, Color = color, Mix = mix };
    }
}
