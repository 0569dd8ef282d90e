using System.Text.Json;
using System.Text.Json.Serialization;

namespace Brenquist.Engine;

/// <summary>Small settings in one file. A damaged file is set aside, one that can't be read stays as it is. UI thread.</summary>
public sealed class Preferences
{
    sealed record Content(Dictionary<string, int> Ints, Dictionary<string, float> Floats, Dictionary<string, string> Texts)
    {
        public static Content Empty => new([], [], []);
    }

    const long MostBytes = 16 << 20;

    static readonly JsonSerializerOptions Format = new() { NumberHandling = JsonNumberHandling.AllowNamedFloatingPointLiterals };

    readonly string path;
    Content content;
    bool changed, unread;

    internal Preferences(string path)
    {
        this.path = path;
        content = Load();
    }

    Content Load()
    {
        try
        {
            if (SafeFile.Read(path, MostBytes) is not { } file) return Content.Empty;
            if (JsonSerializer.Deserialize<Content>(file, Format) is { Ints: not null, Floats: not null, Texts: not null } read)
                return read;
        }
        catch (Exception e) when (e is JsonException or InvalidDataException)
        {
            // Damaged: set aside below.
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            unread = true;
            Console.Error.WriteLine($"The settings could not be read: {e.Message}");
            return Content.Empty;
        }
        Console.Error.WriteLine("The settings were damaged and start anew.");
        TryWrite(() => File.Move(path, path + ".damaged", overwrite: true));
        return Content.Empty;
    }

    public bool Has(string key) => content.Ints.ContainsKey(key) || content.Floats.ContainsKey(key) || content.Texts.ContainsKey(key);

    public void Delete(string key) => changed |= content.Ints.Remove(key) | content.Floats.Remove(key) | content.Texts.Remove(key);

    public void DeleteAll() => (content, changed) = (Content.Empty, true);

    public int GetInt(string key, int missing = 0) => content.Ints.GetValueOrDefault(key, missing);
    public float GetFloat(string key, float missing = 0) => content.Floats.GetValueOrDefault(key, missing);
    public string? GetText(string key, string? missing = "") => content.Texts.TryGetValue(key, out string? text) ? text : missing;

    public void Set(string key, int value) => Set(content.Ints, key, value);
    public void Set(string key, float value) => Set(content.Floats, key, value);
    public void Set(string key, string value) => Set(content.Texts, key, value);

    void Set<T>(Dictionary<string, T> kind, string key, T value)
    {
        Delete(key);
        kind[key] = value;
        changed = true;
    }

    public void Save()
    {
        if (!changed || unread) return;
        TryWrite(() =>
        {
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            SafeFile.Write(path, JsonSerializer.SerializeToUtf8Bytes(content, Format), MostBytes);
            changed = false;
        });
    }

    /// <summary>Settings that can't be stored are no reason to stop a game.</summary>
    static void TryWrite(Action write)
    {
        try
        {
            write();
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Console.Error.WriteLine($"The settings could not be stored: {e.Message}");
        }
    }
}
