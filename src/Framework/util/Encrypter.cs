namespace ruvod.vavoz.util;

/// <summary>Obscures bytes with a repeating key. No protection: never put a secret behind it.</summary>
public static class Encrypter
{
    static readonly Stack<byte[]> keyStack_ = new();
    static byte[] key_ = [0];
    static byte[]? storedKey_;

    public static void SetEncryptionKey(byte[] key)
    {
        key_ = key;
        keyStack_.Clear();
    }

    // A key of signed bytes is copied, one of bytes is the caller's own.
    public static void SetEncryptionKey(sbyte[] key) => SetEncryptionKey(Bytes(key));
    public static void PushEncryptionKey(sbyte[] key) => PushEncryptionKey(Bytes(key));
    public static void Encode(byte[] src, sbyte[] key) => Encode(src, Bytes(key));
    public static void Decode(byte[] src, sbyte[] key) => Encode(src, Bytes(key));

    static byte[] Bytes(sbyte[] key) => [.. key.Select(part => (byte)part)];

    public static void PushEncryptionKey(byte[] key)
    {
        keyStack_.Push(key_);
        key_ = key;
    }

    public static void PopEncryptionKey()
    {
        if (keyStack_.TryPop(out var key)) key_ = key;
    }

    /// <summary>For who changes it for a while, and leaves pushed keys alone.</summary>
    internal static byte[] Key { get => key_; set => key_ = value; }

    public static void BackupKey() => storedKey_ = key_;
    public static void RestoreKey() => key_ = storedKey_ ?? key_;

    public static void Encode(byte[] src) => Encode(src, key_);

    public static void Encode(byte[] src, byte[] key)
    {
        for (int i = 0, k = 0; i < src.Length; i++)
        {
            src[i] ^= key[k];
            if (++k == key.Length) k = 0;
        }
    }

    public static void Decode(byte[] src) => Encode(src);
    public static void Decode(byte[] src, byte[] key) => Encode(src, key);
}
