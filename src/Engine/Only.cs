namespace Brenquist.Engine;

/// <summary>The one object of its kind in a running game. It ends with the game; the next one makes its own.</summary>
public static class Only<T> where T : class
{
    sealed record Owned(T? Value, object? Life);

    // Both at once: another thread never sees a new game's mark at an old game's object.
    static Owned? owned;

    public static T? Value
    {
        get => owned is { } now && now.Life == Machine.Life ? now.Value : null;
        set
        {
            Machine.EndStrayWorker();
            owned = new(value, Machine.Life);
        }
    }
}
