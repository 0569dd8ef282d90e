using System.Reflection;

namespace ruvod.vavoz.ui;

// The variables of an application's types, as they were when it first started. Objects are shared, arrays copied.
public static partial class ApplicationManager
{
    const BindingFlags WithBaseTypes = Fields.OfType | BindingFlags.FlattenHierarchy;

    static readonly Dictionary<string, List<(FieldInfo Field, object? Value)>> assemblyTable_ = [];

    // Null stands for the root application.
    public static bool CheckBackupedStaticFields(Assembly? assembly) => assemblyTable_.ContainsKey((assembly ?? RootAssembly).FullName!);

    public static void BackupStaticFields(Assembly? assembly)
    {
        assembly ??= RootAssembly;
        var values = new List<(FieldInfo, object?)>();
        foreach (var field in assembly.GetTypes().SelectMany(type => Fields.Of(type, WithBaseTypes)))
            Try(field, () => values.Add((field, CopyValue(field.GetValue(null)))));
        assemblyTable_[assembly.FullName!] = values;
    }

    public static void RestoreStaticFields(Assembly? assembly)
    {
        if (!assemblyTable_.TryGetValue((assembly ?? RootAssembly).FullName!, out var values)) return;
        foreach (var (field, value) in values) Try(field, () => field.SetValue(null, CopyValue(value)));
    }

    static void Try(FieldInfo field, Action access)
    {
        try
        {
            access();
        }
        catch (Exception e)
        {
            Log.Info($"{field.DeclaringType}.{field.Name}", e);    // one type that fails to start doesn't keep the others
        }
    }

    /// <summary>Arrays within arrays are copied, too.</summary>
    public static object? CopyValue(object? value)
    {
        if (value is not Array array) return value;
        var copy = (Array)array.Clone();
        if (!array.GetType().GetElementType()!.IsValueType && array.Rank == 1)
            for (int i = 0; i < copy.Length; i++) copy.SetValue(CopyValue(array.GetValue(i)), i);
        return copy;
    }
}
