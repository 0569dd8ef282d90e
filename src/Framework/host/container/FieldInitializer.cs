/*
 * Reads variables by reflection and keeps their values in two tables, one by type for static
 * fields and one by object for instance fields. The Execute methods look in the table first:
 * without an entry they keep the present values, with one they put those back. Backup picks and
 * copies what can be kept; Restore compares it with the present state, writes only the differences
 * and logs them. The root application's types are handled together, with a flag of their own.
 */
using System.Reflection;

namespace ruvod.vavoz.util;

/// <summary>
/// Keeps the simple values of types and objects, and puts back what has changed since: numbers, texts and arrays of them.
/// Of everything else it only knows whether it was there. UI thread.
/// </summary>
public static class FieldInitializer
{
    const int TypeWidth = 15, NameWidth = 20;

    readonly record struct Data(FieldInfo Field, object? Value);

    static readonly HashSet<Type> Simple =
    [
        typeof(bool), typeof(byte), typeof(sbyte), typeof(short), typeof(ushort), typeof(int), typeof(uint), typeof(long), typeof(ulong),
        typeof(float), typeof(double), typeof(string),
    ];

    static readonly Dictionary<Type, Data[]> staticFields_ = [];
    /// <summary>
    /// An entry is found by the object's own equality and holds on to the object, as nothing here
    /// removes it.
    /// </summary>
    static readonly Dictionary<object, Data[]> instanceFields_ = [];
    static bool backupAssembly_;

    /// <summary>The first call keeps the values, each later one puts them back.</summary>
    public static void Execute(object? obj)
    {
        // Null falls through to BackupFields, which ignores it.
        if (IsBackupFields(obj)) RestoreFields(obj);
        else BackupFields(obj);
    }

    public static bool IsBackupFields(object? obj) => obj != null && instanceFields_.ContainsKey(obj);

    public static void BackupFields(object? obj)
    {
        if (obj != null) instanceFields_[obj] = Backup(obj.GetType(), obj);
    }

    public static void RestoreFields(object? obj)
    {
        if (obj != null && instanceFields_.TryGetValue(obj, out var fields)) Restore(obj.GetType(), obj, fields);
    }

    /// <summary>The same for what belongs to the type itself.</summary>
    public static void Execute(Type type)
    {
        if (IsBackupFields(type)) RestoreFields(type);
        else BackupFields(type);
    }

    public static bool IsBackupFields(Type type) => staticFields_.ContainsKey(type);
    /// <summary>
    /// A direct call replaces what was kept before.
    /// </summary>
    public static void BackupFields(Type type) => staticFields_[type] = Backup(type, null);

    public static void RestoreFields(Type type)
    {
        if (staticFields_.TryGetValue(type, out var fields)) Restore(type, null, fields);
    }

    /// <summary>The same for all types of the game.</summary>
    public static void ExecuteAll()
    {
        if (backupAssembly_) RestoreAllFields();
        else BackupAllFields();
    }

    public static bool IsBackupAllFields() => backupAssembly_;

    public static void BackupAllFields()
    {
        foreach (var type in ApplicationManager.RootAssembly.GetTypes()) BackupFields(type);
        // Set last: if a type throws on the way, the next ExecuteAll keeps the values anew.
        backupAssembly_ = true;
    }

    public static void RestoreAllFields()
    {
        foreach (var type in ApplicationManager.RootAssembly.GetTypes()) RestoreFields(type);
    }

    /// <summary>
    /// A field of another type stays in the list only if it is null now. So a list made later is
    /// set back to null, while one that already exists is left alone, contents included.
    /// </summary>
    static Data[] Backup(Type type, object? obj) =>
        [.. Fields.Of(type, obj == null ? Fields.OfType : Fields.OfObject).Select(field => new Data(field, field.GetValue(obj)))
            .Where(data => IsSimple(data.Field.FieldType) || data.Value == null).Select(data => data with { Value = Copy(data.Value) })];

    /// <summary>
    /// Goes by the declared type: int[] counts, but int[,], int[][], enums and char don't.
    /// </summary>
    static bool IsSimple(Type type) => Simple.Contains(type.IsSZArray ? type.GetElementType()! : type);

    /// <summary>
    /// Needed on both ways: otherwise the game would write into the kept array itself. A shallow
    /// clone is enough, as the elements are simple.
    /// </summary>
    static object? Copy(object? value) => value is Array array ? array.Clone() : value;

    static void Restore(Type type, object? obj, Data[] fields)
    {
        var lines = new List<string>();
        foreach (var (field, kept) in fields)
        {
            object? current = field.GetValue(obj);
            // An array with equal contents stays the same instance.
            if (IsSame(current, kept)) continue;
            lines.Add(Describe(field, current, kept));
            // Made since the backup, and about to lose this reference.
            if (kept == null && current is ResourceManager resources) resources.Dispose();
            field.SetValue(obj, Copy(kept));
        }
        if (lines.Count > 0) Log.Info($"[RESTORE FIELDS]  {type.Name} ({lines.Count})\n{string.Join('\n', lines)}");
    }

    static string Describe(FieldInfo field, object? current, object? kept)
    {
        string type = StringUtil.FormatString(field.FieldType.Name, TypeWidth, left: true), name = StringUtil.FormatString(field.Name, NameWidth, left: true);
        string change = field.FieldType.IsArray ? $"{kept}" : $"{current ?? "null"} ⇒ {kept ?? "null"}";
        return $"{type} : {name} ( {change} )";
    }

    /// <summary>What is no number is never the same, and is put back each time.</summary>
    static bool IsSame(object? current, object? kept) => (current, kept) switch
    {
        (float.NaN or double.NaN, _) => false,
        (Array now, Array then) => now.Cast<object?>().SequenceEqual(then.Cast<object?>()),
        _ => Equals(current, kept),
    };
}
