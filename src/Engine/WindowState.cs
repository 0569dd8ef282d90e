namespace Brenquist.Engine;

/// <summary>A window as it is now. The close button is told once.</summary>
readonly record struct WindowState(int Width, int Height, bool Minimised, bool CloseAsked)
{
    /// <summary>What happens to either happens.</summary>
    public WindowState With(WindowState other) =>
        this with { Minimised = Minimised || other.Minimised, CloseAsked = CloseAsked || other.CloseAsked };
}
