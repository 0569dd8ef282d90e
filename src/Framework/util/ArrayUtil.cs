using System.Collections;
using System.Diagnostics.CodeAnalysis;

namespace ruvod.vavoz.util;

/// <summary>Negative when x comes before y, 0 when they are equal.</summary>
public delegate long CompareMethod<T>(T x, T y);

public delegate bool EqualsMethod<T1, T2>(T1 element, T2 key);

/// <summary>Swaps two elements for a sort, which then doesn't touch the list itself.</summary>
public delegate void ChangeMethod(int index1, int index2);

/// <summary>May this cell be cut off?</summary>
public delegate bool CheckTrimMethod(int x, int y);

/// <summary>Tools for arrays and lists. A length of −1 means up to the end.</summary>
public static class ArrayUtil
{
    [return: NotNullIfNotNull(nameof(ary))]
    public static T[]? Copy<T>(T[]? ary) => (T[]?)ary?.Clone();

    public static T[] Expand<T>(T[] ary, int newLength)
    {
        var result = new T[newLength];
        Array.Copy(ary, result, Math.Min(ary.Length, newLength));
        return result;
    }

    [return: NotNullIfNotNull(nameof(ary))]
    public static T[]? Insert<T>(T[]? ary, int index, T item) => ary == null ? null : [.. ary[..index], item, .. ary[index..]];

    [return: NotNullIfNotNull(nameof(ary))]
    public static T[]? Add<T>(T[]? ary, T item) => ary == null ? null : [.. ary, item];

    [return: NotNullIfNotNull(nameof(ary))]
    public static T[]? Remove<T>(T[]? ary, int index) => ary == null ? null : [.. ary[..index], .. ary[(index + 1)..]];

    /// <summary>Nested arrays of the given counts.</summary>
    public static T? MakeArray<T>(int[] counts) where T : class => JTool.MakeArray<T>(counts);

    public static void Init<T>(IList<T> ary, T value)
    {
        for (int i = 0; i < ary.Count; i++) ary[i] = value;
    }

    public static bool Equals<T>(T[]? a, T[]? b) => a == b || (a != null && b != null && a.AsSpan().SequenceEqual(b));

    public static int Search<T>(IList<T>? ary, T key, CompareMethod<T>? compare) => Search(ary, key, 0, -1, compare);

    public static int Search<T>(IList<T>? ary, T key, int index, int length, CompareMethod<T>? compare)
    {
        if (!HasRange(ary, index, ref length)) return -1;
        compare ??= DefaultCompare(ary);
        for (int i = index; i < index + length; i++)
            if (compare(ary[i], key) == 0) return i;
        return -1;
    }

    public static int Search<T1, T2>(IList<T1>? ary, T2 key, EqualsMethod<T1, T2> equals) => Search(ary, key, 0, -1, equals);

    public static int Search<T1, T2>(IList<T1>? ary, T2 key, int index, int length, EqualsMethod<T1, T2> equals)
    {
        if (!HasRange(ary, index, ref length)) return -1;
        for (int i = index; i < index + length; i++)
            if (equals(ary[i], key)) return i;
        return -1;
    }

    static bool HasRange<T>([NotNullWhen(true)] IList<T>? ary, int index, ref int length)
    {
        if (ary != null && length == -1) length = ary.Count - index;
        return ary != null && length >= 1;
    }

    static CompareMethod<T> DefaultCompare<T>(IList<T> ary) =>
        typeof(T) == typeof(string) || ary[0] is IComparable
            ? static (x, y) => Comparer<T>.Default.Compare(x, y)
            : throw new ArgumentException("比較メソッドを指定してください。");

    public static void Sort<T>(IList<T>? ary, CompareMethod<T>? compare, ChangeMethod? change) => Sort(ary, 0, -1, compare, change);

    /// <summary>Equal elements keep their order. A callback only ever swaps neighbours.</summary>
    public static void Sort<T>(IList<T>? ary, int index, int length, CompareMethod<T>? compare, ChangeMethod? change)
    {
        if (!HasRange(ary, index, ref length)) return;
        compare ??= DefaultCompare(ary);
        if (change == null)
        {
            var sorted = ary.Skip(index).Take(length).Order(Comparer<T>.Create((x, y) => Math.Sign(compare(x, y)))).ToArray();
            for (int i = 0; i < length; i++) ary[index + i] = sorted[i];
            return;
        }
        int last = index + length - 1;
        for (int i = index; i < last; i++)
            for (int b = last; b > i; b--)
                if (compare(ary[b - 1], ary[b]) > 0) change(b - 1, b);
    }

    public static void QuickSort<T>(IList<T>? ary, CompareMethod<T>? compare, ChangeMethod? change) => QuickSort(ary, 0, -1, compare, change);

    /// <summary>Faster on long lists; equal elements may change places.</summary>
    public static void QuickSort<T>(IList<T>? ary, int index, int length, CompareMethod<T>? compare, ChangeMethod? change)
    {
        if (!HasRange(ary, index, ref length)) return;
        compare ??= DefaultCompare(ary);
        change ??= (a, b) => (ary[a], ary[b]) = (ary[b], ary[a]);
        // Of this call alone: a comparison may sort another list.
        var ranges = new Stack<(int Low, int High)>();
        ranges.Push((index, index + length - 1));
        while (ranges.TryPop(out var range))
        {
            var (low, high) = range;
            int other = low + 1;
            while (other <= high && compare(ary[low], ary[other]) == 0) other++;
            if (other > high) continue;
            var pivot = compare(ary[low], ary[other]) >= 0 ? ary[low] : ary[other];
            int middle = Partition(ary, low, high, pivot, compare, change);
            ranges.Push((middle, high));
            ranges.Push((low, middle - 1));
        }
    }

    /// <summary>Brings what is smaller than the pivot to the front; answers where the rest begins.</summary>
    static int Partition<T>(IList<T> ary, int low, int high, T pivot, CompareMethod<T> compare, ChangeMethod change)
    {
        int left = low, right = high;
        while (true)
        {
            while (left <= high && compare(ary[left], pivot) < 0) left++;
            while (right >= low && compare(ary[right], pivot) >= 0) right--;
            if (left > right) return left;
            change(left++, right--);
            if (left > right) return left;
        }
    }

    /// <summary>Each place is swapped with any place of the list.</summary>
    public static void Shuffle<T>(IList<T> ary)
    {
        var random = new JRandom();
        for (int i = 0; i < ary.Count; i++)
        {
            int other = random.NextInt(ary.Count);
            (ary[i], ary[other]) = (ary[other], ary[i]);
        }
    }

    public static void Change(Vector list, int index1, int index2) => Change(list.List(), index1, index2);

    public static void Change(FastVector list, int index1, int index2)
    {
        var data = list.elementData!;
        (data[index1], data[index2]) = (data[index2], data[index1]);
    }

    public static void Change(IList list, int index1, int index2) => (list[index1], list[index2]) = (list[index2], list[index1]);

    public static int GetHigh(int[] ary) => ary.Length == 0 ? int.MinValue : ary.Max();
    public static int GetLow(int[] ary) => ary.Length == 0 ? int.MaxValue : ary.Min();
    public static int GetHighIndex(int[] ary) => Array.IndexOf(ary, GetHigh(ary));
    public static int GetLowIndex(int[] ary) => Array.IndexOf(ary, GetLow(ary));
    public static int[] GetHighIndices(int[] ary) => Indices(ary, GetHigh(ary));
    public static int[] GetLowIndices(int[] ary) => Indices(ary, GetLow(ary));

    static int[] Indices(int[] ary, int value) => [.. Enumerable.Range(0, ary.Length).Where(i => ary[i] == value)];

    /// <summary>The smallest rectangle with all cells that must stay; with none (−1, −1, 1, 1).</summary>
    public static Rect GetTrimArea(int width, int height, CheckTrimMethod method)
    {
        bool KeepsColumn(int x) => Enumerable.Range(0, height).Any(y => !method(x, y));
        bool KeepsRow(int y) => Enumerable.Range(0, width).Any(x => !method(x, y));
        int left = First(width, KeepsColumn), right = Last(width, KeepsColumn);
        int top = First(height, KeepsRow), bottom = Last(height, KeepsRow);
        return new(left, top, right - left + 1, bottom - top + 1);

        static int First(int count, Func<int, bool> keeps)
        {
            for (int i = 0; i < count; i++)
                if (keeps(i)) return i;
            return -1;
        }

        static int Last(int count, Func<int, bool> keeps)
        {
            while (--count >= 0 && !keeps(count)) { }
            return count;
        }
    }
}
