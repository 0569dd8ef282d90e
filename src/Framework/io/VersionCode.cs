namespace ruvod.common.ver;

/// <summary>
/// The version of a kind of data. What is written begins with it, and while older data is read, <see cref="Version"/> tells
/// which it is.
/// </summary>
public sealed class VersionCode
{
    /// <summary>The data being read, the innermost last.</summary>
    readonly Stack<int> queue_ = new();

    public VersionCode(int version) => Latest = version;
    internal VersionCode(VersionCode version) => (Latest, queue_) = (version.Latest, new(version.queue_.Reverse()));

    /// <summary>The newest version that this program knows.</summary>
    internal int Latest { get; }

    public int Version => queue_.TryPeek(out int version) ? version : Latest;
    public static implicit operator int(VersionCode code) => code.Version;

    internal VersionCode Push(int version)
    {
        queue_.Push(version);
        return this;
    }

    internal void Pop() => queue_.TryPop(out _);

    public ByteArrayOutputStream OpenWrite() => new VersionOutputStream(this);

    /// <summary>To be disposed before the stream that was opened before it.</summary>
    public ByteArrayInputStream OpenRead(byte[] data) => new VersionInputStream(data, this);

    /// <summary>Null when the archive has no such file.</summary>
    public ByteArrayInputStream? OpenRead(JarInflater jar, string file) => jar.Exist(file) ? OpenRead(jar.GetData(file)!) : null;

    sealed class VersionOutputStream : ByteArrayOutputStream
    {
        public VersionOutputStream(VersionCode version) => StreamUtil.WriteInt(this, version.Version);
    }

    sealed class VersionInputStream : ByteArrayInputStream
    {
        VersionCode? version_;

        public VersionInputStream(byte[] data, VersionCode version) : base(data)
        {
            int written = StreamUtil.ReadInt(this);
            if (written > version.Latest)
            {
                string message = "書き込まれているバージョンが新しすぎるため読み込めません。アップデートが必要です。"
                    + $"データバージョン[{written}] > アプリバージョン[{version.Latest}]";
                throw new RuvodException(message, message, null);
            }
            version_ = version.Push(written);
        }

        public override void Dispose()
        {
            version_?.Pop();
            version_ = null;
            base.Dispose();
        }
    }
}
