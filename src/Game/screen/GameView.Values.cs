namespace surface;

// Numbers that touches leave in a form, each under its kind.
public partial class GameView
{
    const int KindMask = ~0xFFFF;

    public static FormBase? GetTouchValueAccessor() => FormManagerBase.instance_?.GetTopForm();

    /// <summary>The number that the top form keeps under the value's kind.</summary>
    public static int Get(int value) => Get(GetTouchValueAccessor(), value);
    public static int Get(FormBase? accessor, int value) => accessor?.GetTouchValue(value & KindMask, 0) ?? 0;

    public static void Set(int value, TouchComponent? component) => Set(GetTouchValueAccessor(), value, component);
    public static void Set(FormBase? accessor, int value, TouchComponent? component) => Set(accessor, value, (short)value, component);
    public static void Set(int type, int value, TouchComponent? component) => Set(GetTouchValueAccessor(), type, value, component);

    /// <summary>Stores a number, and with it what else the touched area wants set. A value without kind stores nothing itself.</summary>
    public static void Set(FormBase? accessor, int type, int value, TouchComponent? component)
    {
        if (accessor == null) return;
        if ((type & KindMask) != 0) accessor.SetTouchValue(type & KindMask, value);
        foreach (int extended in component?.option?.extendValues ?? []) accessor.SetTouchValue(extended & KindMask, (short)extended);
    }

    /// <summary>Packs a touch value.</summary>
    /// <param name="type">A kind's constant or its number.</param>
    public static int Join(int type, int v) => (type is >= short.MinValue and <= short.MaxValue ? type : type >> 16) << 16 | (v & 0xFFFF);
}
