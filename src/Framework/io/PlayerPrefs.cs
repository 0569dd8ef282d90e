namespace ruvod.vavoz.io;

/// <summary>Small settings of the player. UI thread.</summary>
public static class PlayerPrefs
{
    static Preferences Store => Machine.Current.Preferences;

    /// <summary>Each program of a package has keys of its own.</summary>
    public static string GetKey(string key) =>
        Config.ROOT_FOLDER != "" ? Config.ROOT_FOLDER.Replace('/', '_') + key : Config.MULTIPLE_PACKAGE ? "root_" + key : key;

    public static int GetInt(string key, int defaultValue = 0) => Store.GetInt(GetKey(key), defaultValue);
    public static float GetFloat(string key, float defaultValue = 0) => Store.GetFloat(GetKey(key), defaultValue);
    public static string? GetString(string key, string? defaultValue = "") => Store.GetText(GetKey(key), defaultValue);
    public static void SetInt(string key, int value) => Store.Set(GetKey(key), value);
    public static void SetFloat(string key, float value) => Store.Set(GetKey(key), value);
    public static void SetString(string key, string value) => Store.Set(GetKey(key), value);
    public static bool HasKey(string key) => Store.Has(GetKey(key));
    public static void DeleteKey(string key) => Store.Delete(GetKey(key));
    public static void Save() => Store.Save();
    public static bool IsFileSystem() => false;

    public static void DeleteAll()
    {
        if (Config.MULTIPLE_PACKAGE) throw new InvalidOperationException("DeleteAll は使えません。");
        Store.DeleteAll();
    }
}
