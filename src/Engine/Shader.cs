namespace Brenquist.Engine;

/// <summary>
/// A caller's own way to colour pixels: text in the card's language with the function "vec4 paint()", and before it the
/// uniforms that this wants. It may use picture(), the picture's colour here; uv, the place in it; color, that of the corners.
/// </summary>
public sealed class Shader(string name, string code)
{
    public string Name { get; } = name;
    public string Code { get; } = code;

    /// <summary>Without one, as each thing is drawn.</summary>
    public BlendState? Blend { get; init; }

    /// <summary>Without one, as each thing is drawn.</summary>
    public MaskUse? Mask { get; init; }

    /// <summary>Higher ones lie over lower ones.</summary>
    public int Queue { get; init; }

    /// <summary>What its uniforms are where nobody gives them a value: they would else keep the last one's.</summary>
    internal Dictionary<string, object?> Unset { get; } = [];
}
