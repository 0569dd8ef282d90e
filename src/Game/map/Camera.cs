namespace game_lumo;

/// <summary>
/// What part of the store the main screen shows, and the cursor on it. Keys move the cursor and the view follows it; the
/// view can also be dragged, glides on, and returns when it was pulled too far.
/// </summary>
public partial class Camera
{
    public const int
        CAMERA_MODE_NORMAL = 0, CAMERA_MODE_SCOPE_NORMAL = 1, CAMERA_MODE_SCOPE_FOLLOW = 2,
        CAMERA_MODE_AUTO_FOCUS = 3, CAMERA_MODE_AUTO_FOCUS2 = 4, CAMERA_MODE_TENANTCUSTOMER = 5;

    /// <summary>How far the cursor may leave the store.</summary>
    public const int CURSOR_MOVE_X = 160, CURSOR_MOVE_Y_UP = 320;
    public static int CURSOR_MOVE_Y_DOWN = 280;

    /// <summary>Steps that a resting cursor stays visible.</summary>
    public const int NOTDISP_MAX = 60;

    /// <summary>The map begins below the upper bar.</summary>
    public const int VIEW_Y = 22;

    /// <summary>Size of the map's part of the view; the screen tells it.</summary>
    public static int VIEW_W = 240, VIEW_H = 196;

    /// <summary>Zoom in percent.</summary>
    public static int scale_ = 100;

    /// <summary>The visible part of the map, in its own pixels.</summary>
    public static int Width => VIEW_W * 100 / scale_;
    public static int Height => VIEW_H * 100 / scale_;

    static Camera? instance { get => Only<Camera>.Value; set => Only<Camera>.Value = value; }

    /// <summary>The map's point that the view shows at <see cref="VIEW_CENTER"/>, now and at the start of the step.</summary>
    public static readonly Vector3D pos = new();

    /// <summary>The store in pixels of the map.</summary>
    public static int limit_left, limit_right, limit_top, limit_bottom, limit_left_camera, limit_right_camera;

    /// <summary>A finger drags the map; the view is pulled back into its limits; it glides on after a drag.</summary>
    public static bool touchNow, resizeNow, dragSlideNow;
    public static float dragSpeedX = 10, dragSpeedY = 10, modosuXSpeed = 10, modosuYSpeed = 10;

    /// <summary>The player builds or moves something: a finger can't drag the store far out of the view.</summary>
    public bool staysNear;

    /// <summary>Counts down while the list of all facilities was open a moment ago.</summary>
    public static int tenantAllNow;

    /// <summary>A new game: the next update puts camera and cursor at their start.</summary>
    public static bool firstInit;

    /// <summary>The next key puts the cursor into the middle of the view first.</summary>
    public static bool centerMoveCursorFlag_;

    /// <summary>No marker over the person in <see cref="scope_obj"/>.</summary>
    public bool pursuitHuman;
    public int camera_mode = CAMERA_MODE_TENANTCUSTOMER;

    /// <summary>The person who is followed or was last under the cursor.</summary>
    public Human_K? scope_obj;

    /// <summary>The shop that one tap marked; the next one opens its page.</summary>
    public Tenant? select_obj;
    public bool select_touch;

    /// <summary>The same, though somebody has passed it since, and how many steps ago that was.</summary>
    Tenant? marked_;
    int markedAgo_;

    public readonly Vector3D v = new(), a = new(), cursor_pos = new(), old_cursorPos = new(), limit_pos_lt = new(), limit_pos_rb = new();

    /// <summary>Steps in a row in which keys moved the cursor.</summary>
    public int cursorPressCnt_;

    /// <summary>Column and floor row under the cursor; they may lie outside the store.</summary>
    public readonly int[] cursor_address = new int[2];

    /// <summary>The cursor is shown while this is above 0.</summary>
    public int notDisp_cnt;
    public int cnt_autoFocus;

    /// <summary>Zoom at the last update.</summary>
    int oldScale_;

    public static Camera GetInstance() => instance ??= new();

    Camera()
    {
        Reset();
    }

    /// <summary>As before the first game.</summary>
    public void Reset()
    {
        pos.Set(0, MAP_SCREEN_BOTTOM + 580, 0);
        cursor_pos.Set(pos);
        camera_mode = CAMERA_MODE_TENANTCUSTOMER;
        notDisp_cnt = NOTDISP_MAX;
        cursorPressCnt_ = cnt_autoFocus = 0;
        (scope_obj, select_obj, marked_) = (null, null, null);
        select_touch = pursuitHuman = touchNow = resizeNow = dragSlideNow = false;
        centerMoveCursorFlag_ = true;
        oldScale_ = scale_;
        SetCameraLimitData();
    }

    public void Serialize(OutputStream stream) => Fields(new(stream));
    public void Deserialize(InputStream stream) => Fields(new(stream));

    void Fields(RecordFields fields)
    {
        pos.Fields(fields);
        cursor_pos.Fields(fields);
    }
}
