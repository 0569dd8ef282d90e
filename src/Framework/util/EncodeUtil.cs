using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace ruvod.vavoz.util;

/// <summary>
/// Numbers as bytes. With <c>endian</c> the most significant byte comes first, without it the machine's own order holds.
/// A given buffer is filled from its start.
/// </summary>
public static class EncodeUtil
{
    public static byte[] DoubleToByteAry(double data, bool endian) => Write(data, new byte[8], endian);
    public static byte[] DoubleToByteAry(double data, byte[] buffer, bool endian) => Write(data, buffer, endian);
    public static byte[] FloatToByteAry(float data, bool endian) => Write(data, new byte[4], endian);
    public static byte[] FloatToByteAry(float data, byte[] buffer, bool endian) => Write(data, buffer, endian);
    public static byte[] LongToByteAry(long data, bool endian) => Write(data, new byte[8], endian);
    public static byte[] LongToByteAry(long data, byte[] buffer, bool endian) => Write(data, buffer, endian);
    public static byte[] LongToByteAry(ulong data, bool endian) => Write(data, new byte[8], endian);
    public static byte[] LongToByteAry(ulong data, byte[] buffer, bool endian) => Write(data, buffer, endian);
    public static byte[] IntToByteAry(int data, bool endian) => Write(data, new byte[4], endian);
    public static byte[] IntToByteAry(int data, byte[] buffer, bool endian) => Write(data, buffer, endian);
    public static byte[] IntToByteAry(uint data, bool endian) => Write(data, new byte[4], endian);
    public static byte[] IntToByteAry(uint data, byte[] buffer, bool endian) => Write(data, buffer, endian);
    public static byte[] ShortToByteAry(short data, bool endian) => Write(data, new byte[2], endian);
    public static byte[] ShortToByteAry(short data, byte[] buffer, bool endian) => Write(data, buffer, endian);
    public static byte[] ShortToByteAry(ushort data, bool endian) => Write(data, new byte[2], endian);
    public static byte[] ShortToByteAry(ushort data, byte[] buffer, bool endian) => Write(data, buffer, endian);

    public static double ByteAryToDouble(byte[] data, bool endian) => Read<double>(data, endian);
    public static float ByteAryToFloat(byte[] data, bool endian) => Read<float>(data, endian);
    public static long ByteAryToLong(byte[] data, bool endian) => Read<long>(data, endian);
    public static ulong ByteAryToULong(byte[] data, bool endian) => Read<ulong>(data, endian);
    public static int ByteAryToInt(byte[] data, bool endian) => Read<int>(data, endian);
    public static uint ByteAryToUInt(byte[] data, bool endian) => Read<uint>(data, endian);
    public static short ByteAryToShort(byte[] data, bool endian) => Read<short>(data, endian);
    public static ushort ByteAryToUShort(byte[] data, bool endian) => Read<ushort>(data, endian);

    static byte[] Write<T>(T data, byte[] buffer, bool endian) where T : unmanaged
    {
        var bytes = buffer.AsSpan(0, Unsafe.SizeOf<T>());
        MemoryMarshal.Write(bytes, in data);
        if (endian && BitConverter.IsLittleEndian) bytes.Reverse();
        return buffer;
    }

    static T Read<T>(byte[] data, bool endian) where T : unmanaged
    {
        // A copy: the caller's array stays as it is.
        Span<byte> bytes = stackalloc byte[Unsafe.SizeOf<T>()];
        data.AsSpan(0, bytes.Length).CopyTo(bytes);
        if (endian && BitConverter.IsLittleEndian) bytes.Reverse();
        return MemoryMarshal.Read<T>(bytes);
    }
}
