namespace ruvod.vavoz.mono;

/// <summary>Marks a field whose value goes through its property when the object is made, or else at its start.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class RuvodFrameworkFieldAttribute(string foldout, string summary, double minimum, double maximum, bool playingReadOnly, bool onAwake) : Attribute
{
    public RuvodFrameworkFieldAttribute(string foldout, string summary, bool playingReadOnly, bool onAwake)
        : this(foldout, summary, double.NaN, double.NaN, playingReadOnly, onAwake) { }

    public readonly bool OnCreate = onAwake;

    // For an editor: the field's group and description, whether it is locked while the program runs, and its bounds.
    public readonly string Folder = foldout, Summary = summary;
    public readonly bool PlayingReadOnly = playingReadOnly;
    public readonly double Minimum = minimum, Maximum = maximum;
}

/// <summary>Stands in for the property of a field that has none.</summary>
public readonly record struct RuvodFrameworkFieldAccessor(string Name, Func<object?>? GetMethod, Action<object?>? SetMethod);
