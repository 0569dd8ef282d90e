namespace ruvod.vavoz.mono;

/// <summary>Marks a field whose value goes through its property when the object is made, or else at its start.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class RuvodFrameworkFieldAttribute(bool onAwake = true) : Attribute
{
    public bool OnCreate => onAwake;
}

/// <summary>Stands in for the property of a field that has none.</summary>
public readonly record struct RuvodFrameworkFieldAccessor(string Name, Func<object?>? GetMethod, Action<object?>? SetMethod);
