namespace ruvod.vavoz.surface;

/// <summary>
/// One change of the pointer or of some fingers, in pixels of the screen. It lives only while it is delivered.
/// </summary>
public class MotionEvent
{
    public const int
        ACTION_DOWN = 0, ACTION_UP = 1, ACTION_MOVE = 2, ACTION_CANCEL = 3, ACTION_OUTSIDE = 4,
        ACTION_POINTER_DOWN = 5, ACTION_POINTER_UP = 6,
        ACTION_POINTER_1_DOWN = 0x005, ACTION_POINTER_2_DOWN = 0x105, ACTION_POINTER_3_DOWN = 0x205,
        ACTION_POINTER_4_DOWN = 0x305, ACTION_POINTER_5_DOWN = 0x405,
        ACTION_POINTER_1_UP = 0x006, ACTION_POINTER_2_UP = 0x106, ACTION_POINTER_3_UP = 0x206,
        ACTION_POINTER_4_UP = 0x306, ACTION_POINTER_5_UP = 0x406;

    public int action;
    public int[] pointerIds;

    /// <summary>x and y of each pointer.</summary>
    public float[] pointerPos;

    /// <summary>Of each pointer its movement in x and y, and the time that it took.</summary>
    public float[]? pointerDelta;
    public bool isMousePointer, isRightClick;

    public MotionEvent(int action, int[] pointerIds, float[] pointerPos, float[]? pointerDelta, bool isMousePointer) =>
        (this.action, this.pointerIds, this.pointerPos, this.pointerDelta, this.isMousePointer) =
        (action, pointerIds, pointerPos, pointerDelta, isMousePointer);

    public int GetAction() => action;
    public bool IsMousePointer() => isMousePointer;
    public int GetPointerCount() => pointerIds.Length;
    public int GetPointerId(int index) => pointerIds[index];

    public float GetX() => GetX(0);
    public float GetY() => GetY(0);
    public float GetDeltaX() => GetDeltaX(0);
    public float GetDeltaY() => GetDeltaY(0);
    public float GetDeltaTime() => GetDeltaTime(0);

    public float GetX(int index) => pointerPos[2 * index];
    public float GetY(int index) => pointerPos[2 * index + 1];
    public float GetDeltaX(int index) => pointerDelta?[3 * index] ?? 0;
    public float GetDeltaY(int index) => pointerDelta?[3 * index + 1] ?? 0;
    public float GetDeltaTime(int index) => pointerDelta?[3 * index + 2] ?? 0;
}
