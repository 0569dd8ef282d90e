namespace Brenquist.Engine;

/// <summary>The one object of its kind in a running program. It ends with the machine; the next program makes its own.</summary>
public static class Only<T> where T : class
{
    static T? value;
    static Machine? owner;

    public static T? Value
    {
        get => owner == Machine.Running ? value : null;
        set => (Only<T>.value, owner) = (value, Machine.Running);
    }
}
