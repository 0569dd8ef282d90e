namespace ruvod.vavoz.surface;

/// <summary>
/// Numbers that touches leave in a form, each under its kind. Packed, the kind stands in the upper half and the number in
/// the lower one.
/// </summary>
public static class TouchValues
{
    const int KindMask = ~0xFFFF;

    public static int GetKind(int value) => value & KindMask;

    /// <param name="type">A kind's constant or its number.</param>
    /// <param name="value">The number.</param>
    public static int Join(int type, int value) => (type is >= short.MinValue and <= short.MaxValue ? type : type >> 16) << 16 | value & 0xFFFF;

    /// <summary>The number that the form keeps under the value's kind.</summary>
    public static int Get(FormBase? form, int value) => form?.GetTouchValue(GetKind(value), 0) ?? 0;

    /// <summary>Stores a number, and with it what else the touched area wants set. A value without kind stores nothing itself.</summary>
    public static void Set(FormBase? form, int type, int value, TouchComponent? component)
    {
        if (form == null) return;
        if (GetKind(type) != 0) form.SetTouchValue(GetKind(type), value);
        foreach (int extended in component?.option?.extendValues ?? []) form.SetTouchValue(GetKind(extended), (short)extended);
    }
}
