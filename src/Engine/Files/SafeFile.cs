namespace Brenquist.Engine;

/// <summary>Replaces files so that a kill at any moment leaves the old content or the new one, whole.</summary>
public static class SafeFile
{
    /// <summary>How the half-written file is called; whoever lists a folder leaves these out.</summary>
    public const string Unfinished = ".part";

    const int Attempts = 20, AttemptMs = 25;

    /// <summary>
    /// A whole file, null when there is none. What is larger than it could ever be isn't read, and nothing hangs on a pipe
    /// that lies in its place.
    /// </summary>
    public static byte[]? Read(string path, long most)
    {
        var file = new FileInfo(path);
        if (!file.Exists) return null;
        if (file.ResolveLinkTarget(returnFinalTarget: true) is FileInfo target) file = target;
        if (file.Length == 0) return [];
        return file.Length <= most ? File.ReadAllBytes(path) : throw new IOException($"{Path.GetFileName(path)} has {file.Length} bytes");
    }

    /// <summary>Throws when it can't; the old content then remains.</summary>
    public static void Write(string path, ReadOnlySpan<byte> data)
    {
        string part = path + Unfinished;
        try
        {
            using (var stream = new FileStream(part, FileMode.Create, FileAccess.Write))
            {
                stream.Write(data);
                stream.Flush(flushToDisk: true);
            }
            Replace(part, path);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            File.Delete(part);    // a full disk gets its room back
            throw;
        }
    }

    /// <summary>Windows refuses while another program reads one of the two. Virus scanners and backups do, for a moment.</summary>
    static void Replace(string part, string path)
    {
        for (int left = OperatingSystem.IsWindows() ? Attempts : 1; ; left--)
        {
            try
            {
                File.Move(part, path, overwrite: true);
                return;
            }
            catch (Exception e) when (left > 1 && e is (IOException or UnauthorizedAccessException))
            {
                Thread.Sleep(AttemptMs);
            }
        }
    }
}
