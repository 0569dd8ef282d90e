namespace Brenquist.Engine;

/// <summary>One recorded draw, for tests: where something went, in which order.</summary>
public readonly record struct Drawn(Texture? Texture, string? Text, float X, float Y, float Width, float Height, BlendState Blend)
{
    /// <summary>Does a text's line reach over the side of what may be drawn on?</summary>
    public bool IsCut { get; init; }
}
