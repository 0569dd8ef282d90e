namespace surface;

// Numbers that touches leave in a form, each under its kind.
public partial class GameView
{
    public static FormBase? GetTouchValueAccessor() => FormManagerBase.instance_?.GetTopForm();

    /// <summary>The number that the top form keeps under the value's kind.</summary>
    public static int Get(int value) => Get(GetTouchValueAccessor(), value);
    public static int Get(FormBase? accessor, int value) => TouchValues.Get(accessor, value);

    public static void Set(int value, TouchComponent? component) => Set(GetTouchValueAccessor(), value, component);
    public static void Set(FormBase? accessor, int value, TouchComponent? component) => Set(accessor, value, (short)value, component);
    public static void Set(int type, int value, TouchComponent? component) => Set(GetTouchValueAccessor(), type, value, component);

    public static void Set(FormBase? accessor, int type, int value, TouchComponent? component) => TouchValues.Set(accessor, type, value, component);
}
