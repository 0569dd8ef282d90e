namespace Brenquist.Engine;

/// <summary>Replaces files so that a kill at any moment leaves the old content or the new one, whole.</summary>
public static class SafeFile
{
    /// <summary>How the half-written file is called; whoever lists a folder leaves these out.</summary>
    public const string Unfinished = ".part";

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
            File.Move(part, path, overwrite: true);
        }
        catch (IOException)
        {
            File.Delete(part);    // a full disk gets its room back
            throw;
        }
    }
}
