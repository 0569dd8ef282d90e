using System.Diagnostics;
using System.Reflection;
using System.Runtime.CompilerServices;

namespace ruvod.vavoz.ui;

/// <summary>A number with a name: that of the static field that holds it.</summary>
public class Id : ISerializable
{
    public static readonly Id Empty = new();

    Type? type_;
    string? name_;

    public Id() : this(-1, null) { }

    /// <summary>
    /// For the initialiser of a static field, whose class becomes the owner. Elsewhere the caller may be part of another method
    /// by then, so name the owner.
    /// </summary>
    [MethodImpl(MethodImplOptions.NoInlining)]
    public Id(int id) : this(id, new StackFrame(1).GetMethod()?.DeclaringType) { }

    public Id(int id, Type? type)
    {
        (type_, Value, Type) = (type, id, type?.FullName ?? "");
        Key = id == -1 ? "" : Regist(type == null ? $"{id}" : $"{Type}.{id}");
    }

    /// <summary>−1 is no id.</summary>
    public int Value { get; set; }

    /// <summary>The owner's full name.</summary>
    public string Type { get; set; }
    public string Key { get; set; }
    public string Name => name_ ??= FindName();

    string FindName()
    {
        // Fields of an open generic type have no values.
        var fields = type_ is { ContainsGenericParameters: false } ? type_.GetFields(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic) : [];
        return Array.FindLast(fields, field => ReferenceEquals(field.GetValue(null), this))?.Name ?? "Unknown";
    }

    /// <summary>Equal texts become one.</summary>
    [return: System.Diagnostics.CodeAnalysis.NotNullIfNotNull(nameof(s))]
    public static string? Regist(string? s) => s == null ? null : string.Intern(s);

    public static implicit operator int(Id id) => id.Value;
    public static bool operator ==(Id? a, Id? b) => a is null ? b is null : a.Equals(b);
    public static bool operator !=(Id? a, Id? b) => !(a == b);
    public static bool operator ==(Id? a, int b) => a?.Value == b;
    public static bool operator !=(Id? a, int b) => !(a == b);

    public override bool Equals(object? obj) => obj is int number && number == Value || obj is Id id && id.Value == Value;
    public override int GetHashCode() => Value;
    public override string ToString() => $"{(Type.Contains('.') ? Type[(Type.LastIndexOf('.') + 1)..] + "." : "")}{Name}({Value})";

    public virtual void Serialize(OutputStream stream)
    {
        StreamUtil.WriteString(stream, Name);
        StreamUtil.WriteString(stream, Type);
        StreamUtil.WriteString(stream, Key);
        StreamUtil.WriteInt(stream, Value);
    }

    public virtual void Deserialize(InputStream stream)
    {
        type_ = null;
        name_ = Regist(StreamUtil.ReadString(stream));
        Type = Regist(StreamUtil.ReadString(stream)) ?? "";
        Key = Regist(StreamUtil.ReadString(stream)) ?? "";
        Value = StreamUtil.ReadInt(stream);
    }
}
