/*
 * Accepts the calls of a save store without keeping anything: the void methods do nothing and the
 * queries answer as for a missing save. Even right after Write, callers must expect null, false or
 * −1.
 */
namespace ruvod.vavoz.io;

/// <summary>The saves of a console, of which there are none here.</summary>
public static class XGameSaveManager
{
    public const string DEFAULT_BLOB_NAME = "data";

    public static void Initialize() { }
    public static void OnResume() { }
    public static void OnSuspend() { }
    public static void CheckUpdateProviderHandle() { }
    public static void CloseGameSaveHandles() { }
    public static void Write(string container, byte[] data) { }
    public static void Write(string container, string name, byte[] data) { }
    public static void Delete(string container) { }
    public static byte[]? Read(string container, string name = DEFAULT_BLOB_NAME) => null;
    public static bool Exists(string container, string name = DEFAULT_BLOB_NAME) => false;
    public static int GetSize(string container, string name = DEFAULT_BLOB_NAME) => -1;
    /// <summary>
    /// Null, not an empty array, so check it before looping.
    /// </summary>
    public static string[]? GetFiles() => null;
}
