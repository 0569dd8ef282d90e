using System.Buffers.Binary;

namespace ruvod.vavoz.util;

/// <summary>
/// What one of the maker's programs hands to another when it starts it: packed bytes behind a check value, as a text. It is
/// a form, not a protection; nothing may be granted because a packet opens.
/// </summary>
public static class IntentUtil
{
    const int CheckSize = sizeof(long);

    public static string PackSendData(byte[] sendData)
    {
        byte[] packed = Compressor.Compress(sendData), frame = new byte[CheckSize + packed.Length];
        BinaryPrimitives.WriteInt64BigEndian(frame, CRC64.GetValue(packed));
        packed.CopyTo(frame, CheckSize);
        Encrypter.Encode(frame, Config.PACKET_KEY);
        return Base64.Encode(frame);
    }

    /// <summary>Anything but a whole packet is an <see cref="IllegalFileException"/>.</summary>
    public static byte[] UnpackReceivedData(string receivedData)
    {
        if (Base64.Decode(receivedData) is not { Length: >= CheckSize } frame) throw new IllegalFileException("not a packet");
        Encrypter.Encode(frame, Config.PACKET_KEY);
        byte[] packed = frame[CheckSize..];
        if (BinaryPrimitives.ReadInt64BigEndian(frame) != CRC64.GetValue(packed)) throw new IllegalFileException("a damaged packet");
        return Compressor.Expand(packed);
    }
}
