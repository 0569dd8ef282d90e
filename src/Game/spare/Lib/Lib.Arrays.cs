namespace ext.util;

// Arrays and lists. What is null has no elements.
public static partial class Lib
{
    public static bool CheckLength<T>(Vector<T>? v, int index) => v != null && (uint)index < (uint)v.Size();
    public static bool CheckSize<T>(Vector<T>? v, int index) => CheckLength(v, index);
    public static bool CheckLength<T>(T[]? ary, int index) => ary != null && (uint)index < (uint)ary.Length;
    public static bool CheckLength<T>(T[]?[]? ary, int index1, int index2) => CheckLength(ary, index1) && CheckLength(ary![index1], index2);

    public static Vector<T> CloneVector<T>(Vector<T> source)
    {
        var copy = new Vector<T>();
        foreach (var item in source) copy.AddElement(item);
        return copy;
    }

    public static T[]? CopyArray<T>(T[]? src) => (T[]?)src?.Clone();
    public static int[]? ArrayCopy(int[]? list) => CopyArray(list);
    public static object?[]? VectorToArray(Vector? v) => v?.ToArray();

    /// <param name="ary">Where to count.</param>
    /// <param name="value">What to count.</param>
    /// <param name="start">First index.</param>
    /// <param name="end">Index behind the last one; -1 for the end.</param>
    public static int Count<T>(T[]? ary, T value, int start = 0, int end = -1) =>
        ary?[start..(end == -1 ? ary.Length : end)].Count(item => Equals(item, value)) ?? 0;

    public static int Search<T>(T[]? ary, T value) => ary == null ? -1 : Array.FindIndex(ary, item => Equals(item, value));

    public static T[] CreateArray<T>(int length, T defaultValue) => CreateArray(length, () => defaultValue);
    public static T[] CreateArray<T>(int length, Func<T> factory) => [.. Enumerable.Range(0, length).Select(_ => factory())];
    public static T[][] CreateDoubleArray<T>(int length1, int length2, T defaultValue) => CreateArray(length1, () => CreateArray(length2, defaultValue));
    public static Vector<T>[] CreateVectorArray<T>(int length) => CreateArray(length, () => new Vector<T>());
    public static int[] CreateIntArray(int length, int defaultValue) => CreateArray(length, defaultValue);
    public static int[][] CreateIntDoubleArray(int length1, int length2, int defaultValue) => CreateDoubleArray(length1, length2, defaultValue);

    public static long[][][] CreateLongTripleArray(int length1, int length2, int length3, long defaultValue) =>
        CreateArray(length1, () => CreateDoubleArray(length2, length3, defaultValue));

    public static void InitArray<T>(T[]? ary, T value)
    {
        if (ary != null) Array.Fill(ary, value);
    }

    public static void ArrayInit<T>(T[] list, T value) => Array.Fill(list, value);

    /// <summary>Appends every matching element, row by row.</summary>
    public static void Where<T>(T[][] src, Vector<T> dst, Predicate<T> predicate)
    {
        foreach (var row in src)
            foreach (var item in row)
                if (predicate(item)) dst.AddElement(item);
    }

    public static int MaxValueIn(int[]? values) => values is { Length: > 0 } ? values.Max() : 0;
    public static int Sum(int[]? ary) => ary?.Sum() ?? 0;
    public static int SumIntDoubleArray(int[][] ary) => ary.Sum(Sum);
    public static int Min(int a, int b) => Math.Min(a, b);
    public static int Max(int a, int b) => Math.Max(a, b);
    public static bool CompareIntArrays(int[]? a, int[]? b) => a != null && b != null && a.AsSpan().SequenceEqual(b);

    /// <summary>Length, then the values; nothing for null.</summary>
    public static void SerializeIntArray(OutputStream stream, int[]? ary)
    {
        if (ary == null) return;
        StreamUtil.WriteInt(stream, ary.Length);
        foreach (int value in ary) StreamUtil.WriteInt(stream, value);
    }

    public static int[] DeserializeIntArray(InputStream stream)
    {
        // Read one by one: a damaged length ends with the data instead of asking for memory.
        var values = new List<int>();
        for (int length = StreamUtil.ReadInt(stream); length > 0; length--) values.Add(StreamUtil.ReadInt(stream));
        return [.. values];
    }

    public static void SerializeIntDoubleArray(OutputStream stream, int[][]? ary)
    {
        if (ary == null) return;
        StreamUtil.WriteInt(stream, ary.Length);
        foreach (int[] row in ary) SerializeIntArray(stream, row);
    }

    public static int[][] DeserializeIntDoubleArray(InputStream stream)
    {
        var rows = new List<int[]>();
        for (int length = StreamUtil.ReadInt(stream); length > 0; length--) rows.Add(DeserializeIntArray(stream));
        return [.. rows];
    }

    public static byte[] IntArrayToByteArray(int[] array) => Packed.Write(stream => StreamUtil.WriteArray(stream, array, 4));

    public static int[]? ByteArrayToIntArray(byte[] array)
    {
        using var stream = new ByteArrayInputStream(array);
        return StreamUtil.ReadArray<int[]>(stream, 4);
    }
}
