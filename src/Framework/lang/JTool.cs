namespace java.util;

public static class JTool
{
    /// <summary>
    /// Nested arrays of the given counts: of <c>int[][]</c> and (48, 2) come 48 arrays of two ints. Levels without
    /// a count stay null, counts without a level are ignored.
    /// </summary>
    public static T? MakeArray<T>(params int[] counts) where T : class =>
        counts.Length == 0 ? null : (T)(object)MakeArrayRecursive(typeof(T).GetElementType()!, counts, 0);

    public static Array MakeArrayRecursive(Type type, int[] counts, int index)
    {
        var array = Array.CreateInstance(type, counts[index]);
        if (index + 1 >= counts.Length || type.GetElementType() is not { } next) return array;
        for (int i = 0; i < array.Length; i++) array.SetValue(MakeArrayRecursive(next, counts, index + 1), i);
        return array;
    }
}
