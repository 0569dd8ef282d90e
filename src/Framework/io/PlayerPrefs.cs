/*
 * Passes each read and write of a setting to the UI thread through Ask and Do, which look up the
 * current machine's store there. GetKey puts the program's prefix before the key, with no
 * separator of its own: the folder "a/b" and the key "x" give "a_bx". Without a folder the key
 * becomes "root_x" in a multiple package and otherwise stays as it is.
 */
namespace ruvod.vavoz.io;

/// <summary>Small settings of the player. Any thread may ask: the store itself is the UI thread's.</summary>
public static class PlayerPrefs
{
    static T Ask<T>(Func<Preferences, T> question) => Machine.Current.Ui.Run(() => question(Machine.Current.Preferences));
    static void Do(Action<Preferences> change) => Machine.Current.Ui.Run(() => change(Machine.Current.Preferences), wait: true);

    /// <summary>Each program of a package has keys of its own.</summary>
    public static string GetKey(string key) =>
        Config.ROOT_FOLDER != "" ? Config.ROOT_FOLDER.Replace('/', '_') + key : Config.MULTIPLE_PACKAGE ? "root_" + key : key;

    public static int GetInt(string key, int defaultValue = 0) => Ask(store => store.GetInt(GetKey(key), defaultValue));
    public static float GetFloat(string key, float defaultValue = 0) => Ask(store => store.GetFloat(GetKey(key), defaultValue));
    public static string? GetString(string key, string? defaultValue = "") => Ask(store => store.GetText(GetKey(key), defaultValue));
    public static void SetInt(string key, int value) => Do(store => store.Set(GetKey(key), value));
    public static void SetFloat(string key, float value) => Do(store => store.Set(GetKey(key), value));
    public static void SetString(string key, string value) => Do(store => store.Set(GetKey(key), value));
    public static bool HasKey(string key) => Ask(store => store.Has(GetKey(key)));
    public static void DeleteKey(string key) => Do(store => store.Delete(GetKey(key)));
    /// <summary>
    /// The setters don't call this; a caller who wants the store saved has to ask for it.
    /// </summary>
    public static void Save() => Do(store => store.Save());
    public static bool IsFileSystem() => false;

    /// <summary>
    /// Takes no key, so it can't be limited to one program's prefix; a multiple package is
    /// therefore refused.
    /// </summary>
    public static void DeleteAll()
    {
        if (Config.MULTIPLE_PACKAGE) throw new InvalidOperationException("DeleteAll は使えません。");
        Do(store => store.DeleteAll());
    }
}
