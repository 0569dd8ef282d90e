using System.Buffers.Binary;

namespace cfg;

/// <summary>
/// Obscures saved games and packaged archives; it protects nothing. Every stored game depends on the value, and
/// ContentBuilder, which packs the archives, is compiled with this file.
/// </summary>
public static class RecordKey
{
    const int VALUE = 0x5A17C3E9;

    public static byte[] GetBytes()
    {
        byte[] key = new byte[4];
        BinaryPrimitives.WriteInt32LittleEndian(key, VALUE);
        return key;
    }
}
