/*
 * Pairs a number with a flag for its presence, so that a stored 0 differs from none.
 */
namespace ruvod.vavoz.surface;

/// <summary>A number that a control keeps for its form, or none.</summary>
public readonly struct TouchValue
{
    public static readonly TouchValue Empty = new(false);

    public readonly int Value;
    public readonly bool Active;

    public TouchValue(int v) => (Value, Active) = (v, true);
    /// <summary>
    /// Value stays 0: true gives an active 0, false the same as Empty.
    /// </summary>
    public TouchValue(bool b) => Active = b;

    public static implicit operator int(TouchValue t) => t.Value;
    public static implicit operator TouchValue(int v) => new(v);
    public static implicit operator TouchValue(bool b) => new(b);
    /// <summary>
    /// Judges presence, not the number: one made from 0 counts as true.
    /// </summary>
    public static bool operator true(TouchValue t) => t.Active;
    public static bool operator false(TouchValue t) => !t.Active;

    public override string ToString() => Value.ToString();
}
