using System.Reflection;
using System.Runtime.Loader;
using System.Text.RegularExpressions;

namespace ruvod.vavoz.util;

/// <summary>
/// Types and their public members by name, for what only some builds have. A type's name begins with its assembly's, or has
/// it in brackets: "Brenquist.Engine.Machine", "[Brenquist.Framework] ruvod.vavoz.util.Log". Nested types follow a point, too.
/// </summary>
public static partial class ReflectionUtil
{
    const BindingFlags Static = BindingFlags.Public | BindingFlags.Static, Instance = BindingFlags.Public | BindingFlags.Instance;

    public static void Invoke(string typeFullName, string methodName, object[]? args) => Call(FindType(typeFullName), null, methodName, args);
    public static void Invoke(object obj, string methodName, object[]? args) => Call(obj.GetType(), obj, methodName, args);
    public static T Invoke<T>(string typeFullName, string methodName, object[]? args) => (T)Call(FindType(typeFullName), null, methodName, args)!;
    public static T Invoke<T>(object obj, string methodName, object[]? args) => (T)Call(obj.GetType(), obj, methodName, args)!;

    /// <summary>Of a field, or else of the property of that name.</summary>
    public static T GetValue<T>(string typeFullName, string fieldName) => Get<T>(FindType(typeFullName), null, fieldName);
    public static T GetValue<T>(object obj, string fieldName) => Get<T>(obj.GetType(), obj, fieldName);

    public static void SetValue(string typeFullName, string fieldName, object? value) => Set(FindType(typeFullName), null, fieldName, value);
    public static void SetValue(object obj, string fieldName, object? value) => Set(obj.GetType(), obj, fieldName, value);

    public static object GetEnum(string typeFullName, int value) => Enum.ToObject(FindType(typeFullName), value);

    static Type FindType(string fullName)
    {
        var bracketed = Bracketed().Match(fullName);
        string name = bracketed.Success ? bracketed.Groups[2].Value : fullName;
        var assembly = (bracketed.Success ? Load(bracketed.Groups[1].Value) : LoadBeginning(fullName))
            ?? throw new TypeLoadException("DLLが見つかりません:" + (bracketed.Success ? bracketed.Groups[1].Value : fullName.Split('.')[0]));
        while (true)
        {
            if (assembly.GetType(name) is { } type) return type;
            int point = name.LastIndexOf('.');
            if (point < 0) throw new TypeLoadException("クラスが見つかりません:" + fullName);
            name = $"{name[..point]}+{name[(point + 1)..]}";
        }
    }

    /// <summary>The longest beginning of the name that is an assembly.</summary>
    static Assembly? LoadBeginning(string name)
    {
        for (int end = name.LastIndexOf('.'); end > 0; end = name.LastIndexOf('.', end - 1))
            if (Load(name[..end]) is { } assembly) return assembly;
        return null;
    }

    /// <summary>One that the program was built with, or that lies beside it. Null if there is none of that name; a path is no name.</summary>
    internal static Assembly? Load(string name)
    {
        try
        {
            return Assembly.Load(new AssemblyName { Name = name });
        }
        catch (IOException)
        {
            string file = Path.Combine(AppContext.BaseDirectory, name + ".dll");
            return Path.GetFileName(name) == name && File.Exists(file) ? AssemblyLoadContext.Default.LoadFromAssemblyPath(file) : null;
        }
    }

    static object? Call(Type type, object? obj, string name, object[]? args)
    {
        if (name.Contains('(')) name = name[..name.LastIndexOf('(')];
        var method = type.GetMethod(name, [.. (args ?? []).Select(arg => arg.GetType())])
            ?? throw new MissingMethodException($"メソッド名が見つかりません:{type.FullName}.{name}");
        return method.Invoke(obj, BindingFlags.DoNotWrapExceptions, null, args, null);
    }

    static FieldInfo Field(Type type, string name) => type.GetField(name, Static) ?? type.GetField(name, Instance)
        ?? throw new MissingFieldException($"フィールド名が見つかりません:{type.FullName}.{name}");

    static PropertyInfo Property(Type type, string name) => type.GetProperty(name, Static) ?? type.GetProperty(name, Instance)
        ?? throw new MissingMemberException($"プロパティ名が見つかりません:{type.FullName}.{name}");

    static T Get<T>(Type type, object? obj, string name)
    {
        try
        {
            return (T)Field(type, name).GetValue(obj)!;
        }
        catch (Exception)
        {
            return (T)Property(type, name).GetValue(obj, BindingFlags.DoNotWrapExceptions, null, null, null)!;    // its failure is the caller's
        }
    }

    static void Set(Type type, object? obj, string name, object? value)
    {
        try
        {
            Field(type, name).SetValue(obj, value);
        }
        catch (Exception)
        {
            Property(type, name).SetValue(obj, value, BindingFlags.DoNotWrapExceptions, null, null, null);
        }
    }

    [GeneratedRegex(@"^\[([a-zA-Z0-9_.]+)\]\s*([a-zA-Z0-9_.]+)")]
    private static partial Regex Bracketed();
}
