namespace ruvod.vavoz.plugin;

/// <summary>
/// The one door to the device: screen, panels, preferences, languages. Any thread; what needs the UI thread goes
/// there by itself and the caller waits.
/// </summary>
public static partial class RuvodPlugin
{
    public const int BATTERY_CHARGING = 2;

    static readonly System.Collections.Concurrent.ConcurrentDictionary<string, string> parameters_ = [];

    static Device Device => Machine.Current.Device;

    /// <summary>Named texts that parts of the program leave for each other.</summary>
    internal static void SetParam(string key, string value) => parameters_[key] = value;
    internal static string GetParam(string key) => parameters_.GetValueOrDefault(key, "");

    /// <summary>Our own name. The language module looks for an edition at its end.</summary>
    public static string GetPackageName() => "brenquist";

    /// <summary><see cref="BATTERY_CHARGING"/> or 0, and the percentage.</summary>
    public static int[] GetBatteryInfo()
    {
        var (charging, percent) = Device.Battery;
        return [charging ? BATTERY_CHARGING : 0, percent];
    }

    public static long GetClockTime() => JSystem.CurrentTimeMillis();

    /// <summary>The computer's clock takes no time from us.</summary>
    public static bool SetClockTime(long time, int precision) => false;

    /// <summary>Logs what only matters on a real device, which this is.</summary>
    public static void LogAndroidOnly(string text) => Log.Info(text);

    // Each program that runs in a package has a folder for its keys.

    public static byte[]? GetPreference(string key) => Machine.Current.Saves.Get(Config.ROOT_FOLDER + key);
    public static void PutPreference(string key, byte[] data) => Machine.Current.Saves.Put(Config.ROOT_FOLDER + key, data);
    public static void RemovePreference(string key) => Machine.Current.Saves.Remove(Config.ROOT_FOLDER + key);

    /// <summary>The running program's keys, its folder included.</summary>
    public static string[] GetPreferenceKeys() => [.. Machine.Current.Saves.Keys().Where(key =>
        Config.ROOT_FOLDER == "" ? !key.Contains('/') : key.StartsWith(Config.ROOT_FOLDER, StringComparison.Ordinal))];
}
