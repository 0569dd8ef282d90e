namespace ruvod.vavoz.util;

// Versions of stored data, and what has to wait until a whole group of objects has been read.
public static partial class StreamUtil
{
    const int HighestVersion = 1000;

    static readonly byte[] VersionCodeMark = "VER"u8.ToArray();

    /// <summary>While it lives, the stream knows the version of its data.</summary>
    public sealed class VersionObject : IDisposable
    {
        InputStream? stream_;

        internal VersionObject(InputStream? stream) => stream_ = stream;

        public void Dispose()
        {
            stream_?.PopVersion();
            stream_ = null;
        }
    }

    public static VersionObject WriteVersion(OutputStream stream, int code)
    {
        Write(stream, VersionCodeMark);
        WriteInt(stream, code);
        return new(null);
    }

    /// <summary>Data without a mark has version 0. A record may begin with the mark's letters by chance, but hardly with a small number behind.</summary>
    public static VersionObject ReadVersion(InputStream stream)
    {
        int markLength = VersionCodeMark.Length + sizeof(int), version = 0;
        if (stream.Available() >= markLength)
        {
            stream.Mark(markLength);
            if (Read(stream, VersionCodeMark.Length).AsSpan().SequenceEqual(VersionCodeMark)) version = ReadInt(stream);
            else version = -1;
            if (version is < 0 or > HighestVersion)
            {
                stream.Reset();
                version = 0;
            }
        }
        stream.PushVersion(version);
        return new(stream);
    }

    /// <summary>A step that needs objects which may be read later.</summary>
    public delegate void FinalDeserialize();

    static List<FinalDeserialize> finalDeserializer_ = [];
    static readonly Stack<List<FinalDeserialize>> finalDeserializeStack_ = new();

    public static void AddFinalDeserialize(FinalDeserialize method) => finalDeserializer_.Add(method);
    public static void ClearFinalDeserialize() => finalDeserializer_.Clear();

    /// <summary>A step may add further ones.</summary>
    public static void ExecuteFinalDeserialize()
    {
        for (int i = 0; i < finalDeserializer_.Count; i++) finalDeserializer_[i]();
        finalDeserializer_.Clear();
    }

    /// <summary>Begins a group within a group; its steps run when it is popped.</summary>
    public static void PushFinalDeserialize()
    {
        finalDeserializeStack_.Push(finalDeserializer_);
        finalDeserializer_ = [];
    }

    public static void PopFinalDeserialize()
    {
        if (finalDeserializeStack_.Count == 0) return;
        ExecuteFinalDeserialize();
        finalDeserializer_ = finalDeserializeStack_.Pop();
    }
}
