namespace Brenquist.Engine;

/// <summary>Held by the program that plays in a folder: two would replace each other's games. The system lets go of it when the program ends, however it does.</summary>
sealed class FolderLock : IDisposable
{
    readonly FileStream? file;

    public FolderLock(string folder)
    {
        if (folder == "") return;    // nothing of this program is stored
        try
        {
            Directory.CreateDirectory(folder);
            file = new(Path.Combine(folder, "lock"), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            // A folder that takes no file takes no games either: nothing can be lost.
            IsTaken = IsSharing(e);
        }
    }

    /// <summary>Another program has it.</summary>
    public bool IsTaken { get; }

    /// <summary>"Somebody uses it", as the systems call it: Windows twice, Linux, macOS.</summary>
    static bool IsSharing(Exception e) => e is IOException && (OperatingSystem.IsWindows() ? (e.HResult & 0xFFFF) is 32 or 33 : e.HResult is 11 or 35);

    public void Dispose() => file?.Dispose();
}
