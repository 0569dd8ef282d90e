namespace ext.util;

/// <summary>Small tools without a state of their own, but for one generator that all share.</summary>
public static partial class Lib
{
    static readonly JRandom random_ = new();

    public static int Random() => random_.NextInt();

    /// <summary>From 0 up to below n.</summary>
    public static int Random(int n) => random_.NextInt() % n;

    /// <summary>Both ends are possible.</summary>
    public static int Random(int min, int max) => min + random_.NextInt() % (max - min + 1);
    public static int Random(int[] range) => Random(range[0], range[1]);

    /// <summary>A chance in percent.</summary>
    public static bool Hits(int rate) => Random(100) < rate;

    public static void ArrayChange(int[] list, int index1, int index2) => (list[index1], list[index2]) = (list[index2], list[index1]);

    public static T? RandomElement<T>(Vector<T>? v) => v == null || v.Size() == 0 ? default : v.ElementAt(Random(v.Size()));

    public static T RandomElement<T>(T[]? array) =>
        array == null ? throw new ArgumentException("array is null.")
        : array.Length == 0 ? throw new ArgumentException("array length is 0.")
        : array[Random(array.Length)];

    /// <summary>Appends the source in random order.</summary>
    public static FastVector<T> Shuffle<T>(Vector<T> source, FastVector<T>? v = null)
    {
        v ??= new();
        foreach (var item in source) v.AddElement(item);
        for (int index = source.Size(); index >= 2; index--)
        {
            int r = Random(index);
            var item = v.ElementAt(r);
            v.SetElementAt(v.ElementAt(index - 1), r);
            v.SetElementAt(item, index - 1);
        }
        return v;
    }

    public static T Choose<T>(bool yes, T hit, T miss) => yes ? hit : miss;
    public static T Choose<T>(int rate, T hit, T miss) => Hits(rate) ? hit : miss;
}
