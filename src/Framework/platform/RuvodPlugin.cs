namespace ruvod.vavoz.plugin;

/// <summary>What the program asks of the device.</summary>
public static partial class RuvodPlugin
{
    public static byte[]? GetPreference(string key) => Machine.Current.Saves.Get(key);
    public static void PutPreference(string key, byte[] value) => Machine.Current.Saves.Put(key, value);
    public static void RemovePreference(string key) => Machine.Current.Saves.Remove(key);
    public static string[] GetPreferenceKeys() => Machine.Current.Saves.Keys();
}
