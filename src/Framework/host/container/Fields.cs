using System.Reflection;
using System.Runtime.CompilerServices;

namespace ruvod.vavoz.util;

/// <summary>The variables of types, for those who keep their values and put them back.</summary>
static class Fields
{
    public const BindingFlags OfType = BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic, OfObject = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;

    /// <summary>All that can change. What the compiler made and open generic types have no values worth keeping, or none that can be read.</summary>
    public static IEnumerable<FieldInfo> Of(Type type, BindingFlags kind) =>
        type.ContainsGenericParameters || type.IsDefined(typeof(CompilerGeneratedAttribute), inherit: false) ? []
            : type.GetFields(kind).Where(field => !field.IsInitOnly && !field.IsLiteral);
}
