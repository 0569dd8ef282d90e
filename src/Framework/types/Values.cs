using System.Runtime.CompilerServices;
using System.Text;

namespace ruvod.vavoz.type;

/// <summary>A few numbers that are one value. It may stand for no value at all.</summary>
public interface IValue : ISerializable
{
    bool IsEmpty { get; }

    /// <summary>Shows each number once, in the order of the bytes.</summary>
    void Each<W>(ref W n) where W : INumbers;

    void ISerializable.Serialize(OutputStream stream)
    {
        if (IsEmpty) throw new NullReferenceException("an empty value has no bytes");
        var writer = new Values.Writer(stream);
        Each(ref writer);
    }

    void ISerializable.Deserialize(InputStream stream)
    {
        var reader = new Values.Reader(stream);
        Each(ref reader);
    }
}

/// <summary>Whoever does something with the numbers of a value.</summary>
public interface INumbers
{
    void Next(string name, ref int value);
    void Next(string name, ref float value);
}

/// <summary>What all values have in common: emptiness, equality, text and bytes.</summary>
public static class Values
{
    extension<T>(T) where T : struct, IValue
    {
        public static bool operator true(T a) => !a.IsEmpty;
        public static bool operator false(T a) => a.IsEmpty;
        public static bool operator !(T a) => a.IsEmpty;
        public static bool operator ==(T a, object? b) => b == null ? a.IsEmpty : b is T other && Same(ref a, ref other);
        public static bool operator !=(T a, object? b) => !(a == b);
    }

    /// <summary>Values of two types are never equal, not even a point and its float twin.</summary>
    extension<T, U>(T) where T : struct, IValue where U : struct, IValue
    {
        public static bool operator ==(T a, U b) => typeof(T) == typeof(U) && Same(ref a, ref Unsafe.As<U, T>(ref b));
        public static bool operator !=(T a, U b) => !(a == b);
    }

    extension<T>(T value) where T : struct, IValue
    {
        public void Serialize(OutputStream stream) => ((ISerializable)value).Serialize(stream);
    }

    extension<T>(ref T value) where T : struct, IValue
    {
        public void Deserialize(InputStream stream)
        {
            var reader = new Reader(stream);
            value.Each(ref reader);
        }
    }

    internal static bool Equal<T>(T a, object? b) where T : struct, IValue =>
        b is T other && a.IsEmpty == other.IsEmpty && Numbers(ref a) is var x && Numbers(ref other) is var y && ((ReadOnlySpan<double>)x).SequenceEqual(y);

    internal static int Hash<T>(T a) where T : struct, IValue
    {
        var hash = new HashCode();
        hash.Add(a.IsEmpty);
        foreach (double n in Numbers(ref a)) hash.Add(n);
        return hash.ToHashCode();
    }

    static Five Numbers<T>(ref T a) where T : struct, IValue
    {
        var list = new List();
        a.Each(ref list);
        return list.numbers;
    }

    static bool Same<T>(ref T a, ref T b) where T : struct, IValue
    {
        if (a.IsEmpty || b.IsEmpty) return a.IsEmpty == b.IsEmpty;
        var (x, y) = (new List(), new List());
        a.Each(ref x);
        b.Each(ref y);
        for (int i = 0; i < x.count; i++)
            if (x.numbers[i] != y.numbers[i]) return false;
        return true;
    }

    [InlineArray(5)]
    struct Five { double first; }

    struct List : INumbers
    {
        public Five numbers;
        public int count;
        public void Next(string name, ref int value) => numbers[count++] = value;
        public void Next(string name, ref float value) => numbers[count++] = value;
    }

    internal static string Text<T>(T value) where T : struct, IValue
    {
        if (value.IsEmpty) return "null";
        var printer = new Printer(new());
        value.Each(ref printer);
        return $"({printer.text} )";
    }

    struct Printer(StringBuilder text) : INumbers
    {
        public readonly StringBuilder text = text;
        public void Next(string name, ref int value) => text.Append($" {name}:{value}");
        public void Next(string name, ref float value) => text.Append($" {name}:{value}");
    }

    internal struct Writer(OutputStream stream) : INumbers
    {
        public void Next(string name, ref int value) => StreamUtil.WriteInt(stream, value);
        public void Next(string name, ref float value) => StreamUtil.WriteFloat(stream, value);
    }

    internal struct Reader(InputStream stream) : INumbers
    {
        public void Next(string name, ref int value) => value = StreamUtil.ReadInt(stream);
        public void Next(string name, ref float value) => value = StreamUtil.ReadFloat(stream);
    }
}
