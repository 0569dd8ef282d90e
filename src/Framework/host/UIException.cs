namespace ruvod.vavoz.ui;

/// <summary>An error of a screen, with a status that error reports name.</summary>
public class UIException : Exception
{
    public const int UNDEFINED = 0, ILLEGAL_STATE = 1, NO_RESOURCES = 2, BUSY_RESOURCE = 3, UNSUPPORTED_FORMAT = 4;

    public int GetStatus() => -1;
}
