namespace Brenquist.Engine;

/// <summary>How a quad meets what is there already.</summary>
public enum BlendState
{
    Over,
    Copy,
    Add,
    Dim,
    SubtractOver,
    Subtract,
}
