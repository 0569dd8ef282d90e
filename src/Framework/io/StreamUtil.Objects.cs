namespace ruvod.vavoz.util;

// Objects that store themselves, values of any known type, and arrays of them.
public static partial class StreamUtil
{
    /// <summary>Behind a byte that tells whether there is one.</summary>
    public static void WriteObject(OutputStream os, ISerializable? obj)
    {
        WriteBoolean(os, obj != null);
        obj?.Serialize(os);
    }

    public static T? ReadObject<T>(InputStream stream) where T : ISerializable => ReadNewObject(stream, typeof(T)) is T read ? read : default;

    /// <summary>Into an object that exists. Where nothing is left it stays as it is.</summary>
    public static T? ReadObject<T>(InputStream stream, T obj) where T : class, ISerializable
    {
        if (stream.Available() < 1) return obj;
        if (!ReadBoolean(stream)) return null;
        obj.Deserialize(stream);
        return obj;
    }

    /// <summary>False, and nothing written, for a type that can't be stored.</summary>
    public static bool WriteObject(OutputStream os, object? obj, Type type)
    {
        if (KindOf(type) is not { } kind) return false;
        kind.Write(os, obj, type);
        return true;
    }

    public static object? ReadObject(InputStream stream, Type type) =>
        (KindOf(type) ?? throw Unsupported("ReadArray", type)).Read(stream, type);

    /// <summary>A length of 1, 2, 4 or 8 bytes, −1 for null, then the elements. Arrays in it have such a length, too.</summary>
    public static void WriteArray(OutputStream os, Array? array, int arrayLengthBytes)
    {
        int length = array?.Length ?? -1;
        int limit = arrayLengthBytes switch { 1 => sbyte.MaxValue, 2 => short.MaxValue, _ => int.MaxValue };
        if (length >= limit) throw new ArgumentException($"StreamUtil.WriteArray : out of range {length} >= {limit}");
        switch (arrayLengthBytes)
        {
            case 1: WriteByte(os, length); break;
            case 2: WriteShort(os, length); break;
            case 8: WriteLong(os, length); break;
            default: WriteInt(os, length); break;
        }
        if (array == null) return;

        var type = array.GetType().GetElementType()!;
        var kind = array.Rank == 1 ? KindOf(type) : null;
        if (kind == null) throw Unsupported("WriteArray", type);
        foreach (object? value in array)
        {
            if (type.IsArray) WriteArray(os, (Array?)value, arrayLengthBytes);
            else kind.Write(os, value, type);
        }
    }

    /// <summary>Null when nothing is left, and for a stored null.</summary>
    public static T? ReadArray<T>(InputStream stream, int arrayLengthBytes) where T : class => (T?)(object?)ReadArray(stream, typeof(T), arrayLengthBytes);

    public static Array? ReadArray(InputStream stream, Type type, int arrayLengthBytes)
    {
        if (stream.Available() < 1) return null;
        long length = arrayLengthBytes switch
        {
            1 => ReadByte(stream),
            2 => ReadShort(stream),
            8 => ReadLong(stream),
            _ => ReadInt(stream),
        };
        if (length == -1) return null;
        if (length < 0) throw new IllegalFileException($"array of {length}");
        if (length > stream.Available()) throw new EOFException($"array of {length}");    // each element has a byte at least

        var element = type.GetElementType()!;
        var kind = KindOf(element) ?? throw Unsupported("ReadArray", element);
        var array = Array.CreateInstance(element, (int)length);
        for (int i = 0; i < array.Length; i++)
            array.SetValue(element.IsArray ? ReadArray(stream, element, arrayLengthBytes) : kind.Read(stream, element), i);
        return array;
    }

    /// <summary>Into an array that exists: its length stays, surplus elements are dropped.</summary>
    public static T? ReadArray<T>(InputStream stream, T array, int arrayLengthBytes) where T : class
    {
        if (stream.Available() < 1) return array;
        if (ReadArray(stream, array.GetType(), arrayLengthBytes) is not { } stored) return null;
        var target = (Array)(object)array;
        Array.Copy(stored, target, Math.Min(stored.Length, target.Length));
        return array;
    }

    /// <summary>Rows of numbers. Here, other than everywhere else, the first byte is 1 for null.</summary>
    public static void WriteDoubleIntArray(OutputStream os, int[][]? data)
    {
        WriteBoolean(os, data == null);
        if (data == null) return;
        WriteInt(os, data.Length);
        foreach (int[] row in data)
        {
            WriteInt(os, row.Length);
            foreach (int value in row) WriteInt(os, value);
        }
    }
}
