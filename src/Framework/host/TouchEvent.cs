namespace ruvod.vavoz.surface;

/// <summary>What happened to one touch area. Surfaces reuse them: one is valid only while it is delivered.</summary>
public class TouchEvent
{
    public const int
        TYPE_DOWN = 0, TYPE_UP = 1, TYPE_ENTER = 2, TYPE_LEAVE = 3, TYPE_MOVE = 4, TYPE_CLICK = 5, TYPE_LOST = 6,
        TYPE_DRAG = 7, TYPE_GRID_DRAG = 8, TYPE_CELL_DRAG = 9, TYPE_CANCEL = 10, TYPE_PINCH_START = 11, TYPE_PINCH = 12, TYPE_ON = 13;

    const int PositiveTypes =
        1 << TYPE_DOWN | 1 << TYPE_ENTER | 1 << TYPE_MOVE | 1 << TYPE_DRAG | 1 << TYPE_GRID_DRAG | 1 << TYPE_CELL_DRAG;

    static readonly string[] Names =
    [
        "TYPE_DOWN", "TYPE_UP", "TYPE_ENTER", "TYPE_LEAVE", "TYPE_MOVE", "TYPE_CLICK", "TYPE_LOST",
        "TYPE_DRAG", "TYPE_GRID_DRAG", "TYPE_CELL_DRAG", "TYPE_CANCEL", "NONE[11]", "NONE[12]", "TYPE_ON",
    ];

    public int type;

    /// <summary>Where the pointer is, in the surface's units.</summary>
    public int x, y;

    /// <summary>How far it was dragged: units, grid steps, or the cell that it is over.</summary>
    public int dx, dy;

    /// <summary>Pixels of the screen a second; only fingers have a speed.</summary>
    public float speedX, speedY;

    public int pinch;

    /// <summary>Pixels of the screen, x and y of both pointers; only pinches have them.</summary>
    public int[][]? pinchPointBegin_, pinchPointNow_;
    public TouchComponent component = null!;

    public TouchEvent() { }
    public TouchEvent(int type, TouchComponent component) => (this.type, this.component) = (type, component);

    public void Init()
    {
        type = x = y = dx = dy = pinch = 0;
        speedX = speedY = 0;
        component = null!;
        foreach (int[] point in pinchPointBegin_ ?? []) Array.Clear(point);
        foreach (int[] point in pinchPointNow_ ?? []) Array.Clear(point);
    }

    /// <summary>After such an event its component is being touched.</summary>
    public static bool IsPositive(int type) => (PositiveTypes >> type & 1) != 0;
    public bool IsPositive() => IsPositive(type);

    public override string ToString() =>
        $"TouchEvent:{((uint)type < Names.Length ? Names[type] : $"NONE[{type}]")}" +
        (component == null ? ":component=" : $" ({component.id},{component.value})");
}
