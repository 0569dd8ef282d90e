namespace Brenquist.Engine;

/// <summary>The one object of its kind in a running game. It ends with the game; the next one makes its own.</summary>
public static class Only<T> where T : class
{
    static T? value;
    static object? owner;

    public static T? Value
    {
        get => owner == Machine.Life ? value : null;
        set => (Only<T>.value, owner) = (value, Machine.Life);
    }
}
