namespace ruvod.vavoz.util;

// What can be written without more than its type.
public static partial class StreamUtil
{
    /// <summary>How the values of a type become bytes.</summary>
    sealed record Kind(Func<Type, bool> Has, Action<OutputStream, object?, Type> Write, Func<InputStream, Type, object?> Read);

    static Kind Of<T>(Action<OutputStream, T> write, Func<InputStream, T> read) =>
        new(type => type == typeof(T), (os, value, _) => write(os, (T)value!), (stream, _) => read(stream));

    /// <summary>The first that has the type counts.</summary>
    static readonly Kind[] Kinds =
    [
        new(type => type.IsSZArray, WriteOptionalArray, (stream, type) => ReadBoolean(stream) ? ReadArray(stream, type, 4) : null),
        Of(WriteBoolean, ReadBoolean),
        Of<byte>((os, value) => WriteByte(os, value), ReadUnsignedByte),
        Of<sbyte>((os, value) => WriteByte(os, value), ReadByte),
        Of<short>((os, value) => WriteShort(os, value), ReadShort),
        Of<ushort>((os, value) => WriteShort(os, value), ReadUnsignedShort),
        Of<int>(WriteInt, ReadInt),
        Of<uint>(WriteInt, ReadUnsignedInt),
        Of<long>(WriteLong, ReadLong),
        Of<ulong>(WriteLong, ReadUnsignedLong),
        Of<float>(WriteFloat, ReadFloat),
        Of<double>(WriteDouble, ReadDouble),
        Of<string?>(WriteString, ReadString),
        Of<FixedFloat>(WriteFixedFloat, ReadFixedFloat),
        new(type => type.IsEnum, WriteNumberOfEnum, (stream, type) => Enum.ToObject(type, ReadInt(stream))),
        new(type => type.IsAssignableTo(typeof(ISerializable)), (os, value, _) => WriteObject(os, (ISerializable?)value), ReadNewObject),
    ];

    static Kind? KindOf(Type type) => Array.Find(Kinds, kind => kind.Has(type));

    static ArgumentException Unsupported(string method, Type type) => new($"StreamUtil.{method} : unsupported by {type.FullName}");

    static void WriteOptionalArray(OutputStream os, object? array, Type type)
    {
        WriteBoolean(os, array != null);
        if (array != null) WriteArray(os, (Array)array, 4);
    }

    static void WriteNumberOfEnum(OutputStream os, object? value, Type type)
    {
        if (value!.GetType() != type) throw new InvalidCastException($"{value.GetType()} isn't {type}");
        WriteInt(os, (int)value);
    }

    internal static object? ReadNewObject(InputStream stream, Type type)
    {
        if (!ReadBoolean(stream)) return null;
        var made = (ISerializable)Activator.CreateInstance(type, nonPublic: true)!;
        made.Deserialize(stream);
        return made;
    }
}
