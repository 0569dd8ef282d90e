namespace ruvod.vavoz.ui;

/// <summary>What happened to the program, for the forms.</summary>
public class AppEvent(AppEventType type, object?[]? args)
{
    public AppEventType Type { get; } = type;
    public object?[] Args { get; } = args ?? [];
}
