namespace ruvod.vavoz.util;

/// <summary>The program's log: printed while <see cref="Config.PRINT"/> is on. Any thread.</summary>
public static class Log
{
    const string PREF_LOG = "@PREF_LOG";

    static LogListener? listener_;

    /// <summary>Gets every error, also while nothing is printed.</summary>
    public static void SetListener(LogListener? listener) => listener_ = listener;

    public static string Info(string? text) => Info(text, null);

    /// <summary>Answers the line as it is printed: the exception's short name, then the text.</summary>
    public static string Info(string? text, Exception? t)
    {
        string? line = GetThrowableLog(text, t);
        if (Config.PRINT)
        {
            if (line != null) Console.WriteLine(line);
            if (t != null) Console.WriteLine(t);
        }
        return line ?? "";
    }

    public static string Info(Exception? t)
    {
        if (t != null && Config.PRINT) Console.WriteLine(t);
        return "";
    }

    public static string Error(string? text) => Error(text, null);

    public static string Error(string? text, Exception? t)
    {
        string line = Info(text, t);
        listener_?.OnRecvLog(GetThrowableLog(text, t));
        return line;
    }

    public static string Error(Exception? t)
    {
        Info(t);
        listener_?.OnRecvLog(t?.ToString());
        return "";
    }

    /// <summary>Where a picture was drawn, and how deep.</summary>
    public sealed record MeshLog(string Image, float X, float Y, float Z);

    static readonly Dictionary<string, int> drawCallLog_ = [];
    static readonly List<MeshLog> meshLog_ = [];

    /// <summary>Somebody wants to know what the frame draws.</summary>
    public static bool IsLoggingDrawCall { get; private set; }
    public static bool IsLoggingMesh { get; private set; }

    public static void StartLogDrawCall()
    {
        drawCallLog_.Clear();
        IsLoggingDrawCall = true;
    }

    public static void StartLogMesh()
    {
        meshLog_.Clear();
        IsLoggingMesh = true;
    }

    internal static void AddLogDrawCall(string? name, int count)
    {
        if (name != null) drawCallLog_[name] = drawCallLog_.GetValueOrDefault(name) + count;
    }

    internal static void AddLogDrawCall(Image? image, int count) => AddLogDrawCall(NameOf(image), count);
    internal static void AddLogMesh(Image? image, float x, float y, float z) => meshLog_.Add(new(NameOf(image), x, y, z));
    static string NameOf(Image? image) => image?.GetName() is { Length: > 0 } name ? name : "unknown";

    /// <summary>What was counted; the next start empties it.</summary>
    internal static IReadOnlyDictionary<string, int> EndLogDrawCall()
    {
        IsLoggingDrawCall = false;
        return drawCallLog_;
    }

    internal static IReadOnlyList<MeshLog> EndLogMesh()
    {
        IsLoggingMesh = false;
        return meshLog_;
    }

    public static void Print(string? text) => Println(text);

    public static void Println(string? text)
    {
        if (Config.PRINT) Console.WriteLine(text);
    }

    static string? GetThrowableLog(string? text, Exception? t)
    {
        if (t == null) return text;
        return text == null ? GetThrowableName(t) : $"{GetThrowableName(t)}:{text}";
    }

    static string GetThrowableName(Exception t) => WithoutEnd(WithoutEnd(t.GetType().Name, "Exception"), "Error");

    static string WithoutEnd(string name, string end) => name.EndsWith(end, StringComparison.Ordinal) ? name[..^end.Length] : name;

    /// <summary>Adds a line to the log that is kept with the player's settings.</summary>
    public static void Write(string text)
    {
        Machine.Current.Ui.Run(() =>
        {
            PlayerPrefs.SetString(PREF_LOG, PlayerPrefs.GetString(PREF_LOG) + text + (text.EndsWith('\n') ? "" : "\n"));
            PlayerPrefs.Save();
        }, wait: true);
        Info(text);
    }

    public static string Read() => Machine.Current.Ui.Run(() => PlayerPrefs.GetString(PREF_LOG) ?? "");

    public static void Delete() => Machine.Current.Ui.Run(() =>
    {
        PlayerPrefs.DeleteKey(PREF_LOG);
        PlayerPrefs.Save();
    }, wait: true);
}
