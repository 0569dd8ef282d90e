namespace Brenquist.Engine;

/// <summary>One recorded draw, for tests and developers: where something went, in which order.</summary>
public readonly record struct Drawn(Texture? Texture, string? Text, float X, float Y, float Width, float Height, BlendState Blend)
{
    /// <summary>The number of its command among those that are played: quads of one command have the same.</summary>
    public int Command { get; init; }

    /// <summary>Of its <see cref="DrawOrder"/>: greater ones are nearer.</summary>
    public int Depth { get; init; }

    /// <summary>Does a text's line reach over the side of what may be drawn on?</summary>
    public bool IsCut { get; init; }
}
