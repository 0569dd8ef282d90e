namespace ruvod.vavoz.util;

/// <summary>An error with a text for the player.</summary>
public class RuvodException : Exception
{
    public RuvodException(string? displayMessage) => DisplayMessage = displayMessage;
    public RuvodException(string message, string? displayMessage, Exception? innerException) : base(message, innerException) =>
        DisplayMessage = displayMessage;

    public string? DisplayMessage { get; protected init; }
}
