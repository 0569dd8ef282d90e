using System.Globalization;
using System.Text;

namespace ruvod.vavoz.ui;

/// <summary>Named texts out of one: "level=3, name="Aoi Mori"".</summary>
public class Bundle
{
    const string Separators = " ,=\u3000";

    readonly Dictionary<string, string> data_ = [];

    public Bundle() { }

    /// <summary>Names and values follow each other. Of a name that comes twice the last value counts.</summary>
    public Bundle(string data)
    {
        int index = 0;
        while (GetBundleString(data, ref index) is { } key) data_[key] = GetBundleString(data, ref index) ?? "";
    }

    public IEnumerable<string> Keys => data_.Keys;
    public bool ContainsKey(string key) => data_.ContainsKey(key);
    public bool IsEmpty() => data_.Count == 0;

    public string GetString(string key) => data_[key];
    public int GetInt(string key) => int.Parse(data_[key], CultureInfo.InvariantCulture);
    public long GetLong(string key) => long.Parse(data_[key], CultureInfo.InvariantCulture);
    public float GetFloat(string key) => float.Parse(data_[key], NumberStyles.Float, CultureInfo.InvariantCulture);

    // With an answer for what is missing or no number.
    public string GetString(string key, string defaultValue) => data_.GetValueOrDefault(key, defaultValue);
    public int GetInt(string key, int defaultValue) => int.TryParse(Find(key), CultureInfo.InvariantCulture, out int value) ? value : defaultValue;
    public long GetLong(string key, long defaultValue) => long.TryParse(Find(key), CultureInfo.InvariantCulture, out long value) ? value : defaultValue;

    public float GetFloat(string key, float defaultValue) =>
        float.TryParse(Find(key), NumberStyles.Float, CultureInfo.InvariantCulture, out float value) ? value : defaultValue;

    string? Find(string key) => data_.GetValueOrDefault(key);

    /// <summary>The next name or value, after which the index stands; null when only separators are left.</summary>
    static string? GetBundleString(string src, ref int index)
    {
        var token = new StringBuilder();
        bool quoted = false;
        while (index < src.Length)
        {
            char c = src[index++];
            bool separates = Separators.Contains(c);
            if (separates && token.Length == 0) continue;
            if (quoted ? c == '"' : separates) return token.ToString();
            if (c == '"' && token.Length == 0) quoted = true;
            else if (c == '\\' && index < src.Length && src[index] is '"' or '\\') token.Append(src[index++]);
            else token.Append(c);
        }
        return quoted || token.Length > 0 ? token.ToString() : null;
    }
}
