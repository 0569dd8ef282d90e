using System.Globalization;
using System.Reflection;
using System.Text.RegularExpressions;

namespace ruvod.vavoz.mono;

/// <summary>The services that run, by their names.</summary>
sealed class Interfaces : Dictionary<string, object>
{
    public static Interfaces All => Only<Interfaces>.Value ??= [];
}

/// <summary>
/// A service of which there is one, with settings that came with the program: "SerializedObjects/" and its class, a line
/// "field = value" for each.
/// </summary>
/// <typeparam name="T">The derived class itself.</typeparam>
public abstract partial class InterfaceBase<T> where T : InterfaceBase<T>, new()
{
    const BindingFlags OwnFields = BindingFlags.Instance | BindingFlags.NonPublic, AllFields = OwnFields | BindingFlags.Public;

    readonly List<RuvodFrameworkFieldAccessor> fieldAccessors_ = [];
    bool initialized_;

    [GeneratedRegex("Ruvod([a-zA-Z0-9]+)Interface")]
    private static partial Regex ServiceName { get; }

    [GeneratedRegex(@"x\s*:\s*([0-9.]+).*y\s*:\s*([0-9.]+).*width\s*:\s*([0-9.]+).*height\s*:\s*([0-9.]+)")]
    private static partial Regex RectangleText { get; }

    protected static IApplication App => IApplication.GetCurrentApp();

    static string Name => ServiceName.Match(typeof(T).Name) is { Success: true } match ? match.Groups[1].Value : typeof(T).Name;

    /// <summary>Finds it, or makes it; it starts with the next update.</summary>
    public static T Instantiate()
    {
        if (GetInstance() is { } known) return known;
        var made = new T();
        Interfaces.All[Name] = made;
        made.OnCreate();
        App.RunOnUpdate(() => made.InitField(onCreate: false));
        return made;
    }

    internal static bool Exist() => Interfaces.All.ContainsKey(Name);
    public static T? GetInstance() => Interfaces.All.GetValueOrDefault(Name) as T;

    internal void OnCreate()
    {
        if (initialized_) return;
        initialized_ = true;
        LoadSerializedObjects();
        Init();
    }

    protected virtual void Init() => InitField(onCreate: true);

    /// <summary>A line that can't be used is logged and left out.</summary>
    public void LoadSerializedObjects()
    {
        if (AssetReader.GetData($"SerializedObjects/{GetType().Name}.txt") is not { } data) return;
        foreach (string line in StringUtil.GetString(data).Split('\n'))
        {
            try
            {
                int equals = line.IndexOf('=');
                string name = line[..equals].Trim(), value = line[(equals + 1)..].Trim();
                var field = GetType().GetField(name, OwnFields) ?? throw new MissingFieldException(GetType().Name, name);
                field.SetValue(this, Read(value, field.FieldType));
            }
            catch (Exception e)
            {
                Log.Info(line, e);
            }
        }
    }

    static object Read(string text, Type type)
    {
        if (type == typeof(string)) return text;
        if (type == typeof(int)) return int.Parse(text, CultureInfo.InvariantCulture);
        if (type == typeof(long)) return long.Parse(text, CultureInfo.InvariantCulture);
        if (type == typeof(float)) return float.Parse(text, NumberStyles.Number, CultureInfo.InvariantCulture);
        if (type == typeof(double)) return double.Parse(text, NumberStyles.Number, CultureInfo.InvariantCulture);
        if (type == typeof(bool)) return bool.Parse(text);
        if (type == typeof(Rgba)) return Rgba.FromArgb(int.Parse(text, CultureInfo.InvariantCulture));
        if (type != typeof(RectF)) throw new NotSupportedException("un suppoerted type");
        var groups = RectangleText.Match(text).Groups;
        return new RectF(Side(1), Side(2), Side(3), Side(4));

        float Side(int group) => float.Parse(groups[group].Value, CultureInfo.InvariantCulture);
    }

    /// <summary>Values take effect where they are set: through the property named like the field, or what stands in for it.</summary>
    void InitField(bool onCreate)
    {
        var accessors = GetFieldAccessor();
        foreach (var field in GetType().GetFields(AllFields))
        {
            if (field.GetCustomAttribute<RuvodFrameworkFieldAttribute>() is not { } mark || mark.OnCreate != onCreate) continue;
            string name = char.ToUpperInvariant(field.Name[0]) + field.Name[1..];
            if (name.EndsWith('_')) name = name[..^1];
            int accessor = Array.FindLastIndex(accessors, accessor => accessor.Name == field.Name);
            if (GetType().GetProperty(name) is { } property) property.SetValue(this, field.GetValue(this));
            else if (accessor >= 0) accessors[accessor].SetMethod?.Invoke(field.GetValue(this));
            else Log.Error($"プロパティ「{name}」が見つかりません");
        }
    }

    public void Add(string fieldName, Func<object?>? getMethod, Action<object?>? setMethod) => fieldAccessors_.Add(new(fieldName, getMethod, setMethod));

    /// <summary>Here accessors are added for fields without a property.</summary>
    protected virtual void OnInitFieldAccessor() { }

    public RuvodFrameworkFieldAccessor[] GetFieldAccessor()
    {
        fieldAccessors_.Clear();
        OnInitFieldAccessor();
        return [.. fieldAccessors_];
    }
}
