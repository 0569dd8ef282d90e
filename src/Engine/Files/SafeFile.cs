namespace Brenquist.Engine;

/// <summary>
/// Replaces files so that a kill at any moment leaves the old content or the new one, whole. Other programs may hold a file
/// for a moment, as virus scanners and backups do: then it is tried again.
/// </summary>
public static class SafeFile
{
    /// <summary>How the half-written file is called; whoever lists a folder leaves these out.</summary>
    public const string Unfinished = ".part";

    const int Attempts = 20, AttemptMs = 25;

    /// <summary>Between two attempts: here tests let go of what they hold.</summary>
    internal static Action Nap { get; set; } = () => Thread.Sleep(AttemptMs);

    /// <summary>
    /// A whole file, null when there is none. What is larger than it could ever be is damaged, an <see cref="InvalidDataException"/>,
    /// and nothing hangs on a pipe that lies in its place. Any other error tells nothing of the file: it may be sound.
    /// </summary>
    public static byte[]? Read(string path, long most) => Patiently(Attempts, () =>
    {
        var file = new FileInfo(path);
        // "Exists" is false as well where nobody may look; the attributes throw then.
        if ((int)file.Attributes == -1 || !file.Exists) return null;
        if (file.ResolveLinkTarget(returnFinalTarget: true) is FileInfo target) file = target;
        if (file.Length == 0) return [];
        return file.Length <= most ? File.ReadAllBytes(path) : throw new InvalidDataException($"{Path.GetFileName(path)} has {file.Length} bytes");
    });

    /// <summary>A file on which somebody may be working: on Windows programs for tables hold theirs to write.</summary>
    public static byte[] ReadShared(string path)
    {
        using var stream = new FileStream(path, FileMode.Open, FileAccess.Read, FileShare.ReadWrite);
        byte[] data = new byte[stream.Length];
        stream.ReadExactly(data);
        return data;
    }

    /// <summary>Throws when it can't, also for what <see cref="Read"/> would refuse; the old content then remains.</summary>
    public static void Write(string path, ReadOnlySpan<byte> data, long most)
    {
        if (data.Length > most) throw new IOException($"{data.Length} bytes are too many for {Path.GetFileName(path)}");
        string part = path + Unfinished;
        try
        {
            using (var stream = new FileStream(part, FileMode.Create, FileAccess.Write))
            {
                stream.Write(data);
                stream.Flush(flushToDisk: true);
            }
            // Only Windows minds a reader.
            Patiently(OperatingSystem.IsWindows() ? Attempts : 1, () =>
            {
                File.Move(part, path, overwrite: true);
                return true;
            });
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            File.Delete(part);    // a full disk gets its room back
            throw;
        }
    }

    static T Patiently<T>(int attempts, Func<T> access)
    {
        for (int left = attempts; ; left--)
        {
            try
            {
                return access();
            }
            catch (Exception e) when (left > 1 && e is (IOException or UnauthorizedAccessException))
            {
                Nap();
            }
        }
    }
}
