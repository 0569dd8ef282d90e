namespace ruvod.vavoz.util;

/// <summary>Arrays that are indexed by an enumeration's values.</summary>
public static class EnumArray
{
    /// <summary>The largest value + 1.</summary>
    public static int GetLength(Type type)
    {
        int length = 0;
        foreach (object value in Enum.GetValues(type)) length = Math.Max(length, (int)value + 1);
        return length;
    }
}
