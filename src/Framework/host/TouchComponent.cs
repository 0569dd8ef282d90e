namespace ruvod.vavoz.surface;

/// <summary>
/// A rectangle that can be touched. Screens register theirs anew with every picture; two with the same id and value are
/// the same control, whatever object stands for them.
/// </summary>
public class TouchComponent
{
    const int NotPainted = int.MaxValue, KeptPriority = -10;

    public SurfaceBase surface_ = null!;
    public int id = -1;

    /// <summary>In the surface's units.</summary>
    public int x, y, width, height;
    public int value;
    public TouchOption? option;

    /// <summary>Where its picture was painted, for effects that show there.</summary>
    public int paintX = NotPainted, paintY = NotPainted, paintFrame;

    /// <summary>In use: the surface doesn't hand it out.</summary>
    public bool isLock;

    /// <summary>How many keep it beyond a frame: each raises it by one, and lowers it when letting go.</summary>
    public int hasCount;

    /// <summary>The component of the form that registered it.</summary>
    public UIComponent? component;

    public TouchComponent() { }

    /// <summary>A copy with an option of its own, for whoever remembers a component beyond its frame.</summary>
    public TouchComponent(TouchComponent copy)
    {
        (surface_, id, value, component) = (copy.surface_, copy.id, copy.value, copy.component);
        (x, y, width, height) = (copy.x, copy.y, copy.width, copy.height);
        (paintX, paintY, paintFrame) = (copy.paintX, copy.paintY, copy.paintFrame);
        if (copy.option != null) option = new(copy.option);
        isLock = true;
    }

    public void Init()
    {
        surface_ = null!;
        id = -1;
        x = y = width = height = value = paintFrame = hasCount = 0;
        paintX = paintY = NotPainted;
        option = null;
        component = null;
        isLock = false;
    }

    public bool IsPainted => paintX != NotPainted;
    public void SetPaint(int x, int y) => (paintX, paintY) = (x, y);
    public void SetPaint(int x, int y, int frame) => (paintX, paintY, paintFrame) = (x, y, frame);

    public long GetKey() => GetKey(id, value);
    public static long GetKey(int id, int value) => (long)id << 32 | (uint)value;
    public static int GetId(long key) => (int)(key >> 32);
    public static int GetValue(long key) => (int)key;

    public bool Check(int bit) => option != null && option.Check(bit);

    internal bool Contains(int px, int py) => px >= x && px < x + width && py >= y && py < y + height;

    /// <summary>The higher is tested first.</summary>
    public int GetPriority() => option?.flag switch
    {
        { } flag when (flag & TouchOption.FLAG_TOP_PRIORITY) != 0 => 3,
        { } flag when (flag & TouchOption.FLAG_MAX_PRIORITY) != 0 => 2,
        { } flag when (flag & TouchOption.FLAG_MIN_PRIORITY) != 0 => 0,
        _ => hasCount < 1 ? 1 : KeptPriority,
    };

    /// <summary>
    /// By ascending priority, equal ones in their order. The list is nearly sorted already: few areas have a priority of their own.
    /// </summary>
    internal static void SortByPriority(Span<TouchComponent> components)
    {
        for (int i = 1; i < components.Length; i++)
        {
            var moving = components[i];
            int priority = moving.GetPriority(), place = i;
            for (; place > 0 && components[place - 1].GetPriority() > priority; place--) components[place] = components[place - 1];
            components[place] = moving;
        }
    }
}
