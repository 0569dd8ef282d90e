namespace ruvod.vavoz.surface;

/// <summary>
/// How a touch area behaves. <see cref="Create()"/> takes one from a pool; it goes back when the next picture begins to
/// register its areas.
/// </summary>
public class TouchOption
{
    /// <summary>Receives every event of its area instead of the form and the surface.</summary>
    public delegate void OnTouchEventDelegate(TouchEvent e);

    public const int
        FLAG_THROUGH = 1, FLAG_MIN_PRIORITY = 2, FLAG_MAX_PRIORITY = 4, FLAG_TOP_PRIORITY = 8,
        FLAG_MARKER = 16, FLAG_CANCEL_SCREEN_LIMIT = 32, FLAG_CANCEL_COMPONENT = 64, FLAG_TOUCH_RECT = 128, FLAG_TOUCH_F_RECT = 256,
        FLAG_SCROLL_BAR_ADD_MARGIN = 512, FLAG_SAME_ID = 1024, FLAG_TOUCH_LIGHT = 2048, FLAG_RIGHT_CLICK = 4096, FLAG_CANCEL_TOUCH = 8192;

    static readonly FastVector<TouchOption> buffer = new(64, 64);
    static int free;    // those before it are in use until the pool is released

    public int flag;

    /// <summary>Takes bits of the flag away, but not those of the priority.</summary>
    public int denyFlag;

    /// <summary>Above 0 a drag is counted in steps of this size.</summary>
    public float dragGridW, dragGridH;

    /// <summary>How far a grid drag reaches; not a number means no limit.</summary>
    public float dragTop = float.NaN, dragBottom = float.NaN, dragLeft = float.NaN, dragRight = float.NaN;

    /// <summary>x, y, width, height, columns and rows of cells to drag over; a screen may add a gap: its first cell and its length.</summary>
    public int[]? dragCell;
    public int[]? args;

    /// <summary>The area reaches further by this: left, right, top, bottom.</summary>
    public int[]? margin;
    public int collisionBits;
    public int[]? extendValues;
    public int[]? keys;

    /// <summary>Controller button, x, y, anchor, scale.</summary>
    public int[]? button;
    readonly int[] keysBuf_ = new int[1], argsBuf_ = new int[2];
    public bool Lock;

    /// <summary>How many keep it beyond a frame: each raises it by one, and lowers it when letting go.</summary>
    public int hasCount;
    public OnTouchEventDelegate? onTouchEvent;

    public TouchOption() { }

    public TouchOption(TouchOption copy)
    {
        (flag, denyFlag, dragGridW, dragGridH) = (copy.flag, copy.denyFlag, copy.dragGridW, copy.dragGridH);
        (dragTop, dragBottom, dragLeft, dragRight) = (copy.dragTop, copy.dragBottom, copy.dragLeft, copy.dragRight);
        (collisionBits, onTouchEvent, button) = (copy.collisionBits, copy.onTouchEvent, copy.button);
        dragCell = (int[]?)copy.dragCell?.Clone();
        args = (int[]?)copy.args?.Clone();
        margin = (int[]?)copy.margin?.Clone();
        extendValues = (int[]?)copy.extendValues?.Clone();
        keys = (int[]?)copy.keys?.Clone();
        Lock = true;
    }

    public static TouchOption Create()
    {
        while (free < buffer.Size() && buffer.ElementAt(free).Lock) free++;
        if (free == buffer.Size()) buffer.AddElement(new());
        var option = buffer.ElementAt(free++);
        option.Reset();
        option.Lock = true;
        return option;
    }

    public static TouchOption Create(int flag) => Create().Flag(flag);
    public static TouchOption Create(int[]? args, int flag = 0) => Create().Arg(args).Flag(flag);

    /// <summary>An area that is dragged in steps.</summary>
    public static TouchOption Drag(float gridX, float gridY, int flag = 0)
    {
        var option = Create(flag);
        (option.dragGridW, option.dragGridH) = (gridX, gridY);
        return option;
    }

    /// <summary>An area that tells over which of its cells the pointer is.</summary>
    public static TouchOption Drag(int x, int y, int w, int h, int xcells, int ycells, int flag = 0)
    {
        var option = Create(flag);
        option.dragCell = [x, y, w, h, xcells, ycells];
        return option;
    }

    /// <summary>Takes back all options that nobody keeps beyond their frame.</summary>
    internal static void ReleaseAll()
    {
        foreach (var option in buffer)
            if (option.hasCount < 1) option.Lock = false;
        free = 0;
    }

    void Reset()
    {
        Dispose();
        flag = denyFlag = collisionBits = hasCount = 0;
        dragGridW = dragGridH = 0;
        extendValues = keys = null;
    }

    public void Dispose()
    {
        dragCell = args = margin = button = null;
        onTouchEvent = null;
        dragTop = dragBottom = dragLeft = dragRight = float.NaN;
    }

    public TouchOption Arg(int[]? args) { this.args = args; return this; }

    internal void Arg(int first, int second)
    {
        (argsBuf_[0], argsBuf_[1]) = (first, second);
        args = argsBuf_;
    }

    public TouchOption Flag(int flag) { this.flag = flag; return this; }
    public TouchOption DenyFlag(int flag) { denyFlag = flag; return this; }
    public TouchOption Margin(int left, int right, int top, int bottom) { margin = [left, right, top, bottom]; return this; }
    public TouchOption Collision(int bits) { collisionBits |= bits; return this; }
    public TouchOption ExtendValues(int[]? values) { extendValues = values; return this; }
    public TouchOption ExtendValues(int value) { extendValues = [value]; return this; }
    public TouchOption Keys(int[]? keys) { this.keys = keys; return this; }

    public TouchOption Keys(int key)
    {
        keysBuf_[0] = key;
        keys = keysBuf_;
        return this;
    }

    public TouchOption OnTouchEvent(OnTouchEventDelegate? method) { onTouchEvent = method; return this; }

    public TouchOption Button(Joystick.Buttons btn, int x, int y, int anchor, int scale)
    {
        button = btn == Joystick.Buttons.None ? null : [(int)btn, x, y, anchor, scale];
        return this;
    }

    public bool Check(int bit) => (bit & flag & ~denyFlag) != 0;
}
