namespace game_lumo;

// Three ways to say where something is: the simulation's global positions, pixels of the whole map with its origin in the
// middle and y upward, and pixels of the view with y downward. Everything that is drawn goes through all three.
public partial class Camera
{
    public const float
        MAP_GLOBAL_W = 10000, MAP_GLOBAL_H = 10000, MAP_GLOBAL_LEFT = -5000, MAP_GLOBAL_RIGHT = 5000,
        MAP_GLOBAL_TOP = 5000, MAP_GLOBAL_BOTTOM = -5000;

    /// <summary>Depth of a passage, and of somebody who stands in an elevator or an entrance.</summary>
    public const float MAP_GLOBAL_Z_DIS = 96, MAP_GLOBAL_Z_ELEVATOR = 115.2f;

    /// <summary>Where the view shows the map's point <see cref="pos"/>, in both directions.</summary>
    public const int VIEW_CENTER = 120;

    /// <summary>People and things reach below the point where they stand.</summary>
    const int BelowView = 30;

    /// <summary>The map in its own pixels.</summary>
    public static int
        MAP_SCREEN_W = 1280, MAP_SCREEN_H = 1200, MAP_SCREEN_LEFT = -640, MAP_SCREEN_RIGHT = 640,
        MAP_SCREEN_TOP = 600, MAP_SCREEN_BOTTOM = -600;

    /// <summary>A cell, and the passage before it.</summary>
    public static int MAP_SCREEN_TENANT_W = 32, MAP_SCREEN_TENANT_H = 32, MAP_SCREEN_PASSAGE_LEN = 16;

    /// <summary>The store, 30 cells wide and 20 floors high, in pixels of the map.</summary>
    public static int
        DEPART_SCREEN_W = 960, DEPART_SCREEN_H = 960, DEPART_SCREEN_LEFT = -480, DEPART_SCREEN_RIGHT = 480,
        DEPART_SCREEN_TOP = 480, DEPART_SCREEN_BOTTOM = -480;

    /// <summary>The same in global units, and one cell.</summary>
    public static readonly float
        DEPART_GLOBAL_W = DEPART_SCREEN_W * MAP_GLOBAL_W / MAP_SCREEN_W, DEPART_GLOBAL_H = DEPART_SCREEN_H * MAP_GLOBAL_H / MAP_SCREEN_H,
        DEPART_GLOBAL_LEFT = -DEPART_GLOBAL_W / 2, DEPART_GLOBAL_RIGHT = DEPART_GLOBAL_W / 2,
        DEPART_GLOBAL_TOP = DEPART_GLOBAL_H / 2, DEPART_GLOBAL_BOTTOM = -DEPART_GLOBAL_H / 2,
        DEPART_GLOBAL_BLOCK_W = DEPART_GLOBAL_W / Map.HOUSENUMBER_MAX, DEPART_GLOBAL_BLOCK_H = DEPART_GLOBAL_H / Map.FLOOR_MAX;

    // Conversions that answer an array answer the same one each time.
    static readonly Vector3D temp = new();
    static readonly int[] convertGlobalToScreen_tmp = new int[2], convertScreenToCamera_tmp1 = new int[2], convertScreenToCamera2_tmp = new int[2];

    public static void ConvertGlobalToScreen(Vector3D global_pos, Vector3D screen_pos)
    {
        float x = (global_pos.x - MAP_GLOBAL_LEFT) * (MAP_SCREEN_RIGHT - MAP_SCREEN_LEFT) / MAP_GLOBAL_W + MAP_SCREEN_LEFT;
        float y = MAP_SCREEN_TOP - (global_pos.y - MAP_GLOBAL_TOP) * (MAP_SCREEN_BOTTOM - MAP_SCREEN_TOP) / MAP_GLOBAL_H;
        screen_pos.x = x;
        screen_pos.y = global_pos.z * MAP_SCREEN_PASSAGE_LEN / MAP_GLOBAL_Z_DIS + y;
    }

    public static int[] ConvertGlobalToScreen(Vector3D global_pos)
    {
        ConvertGlobalToScreen(global_pos, temp);
        return Whole(temp, convertGlobalToScreen_tmp);
    }

    public static void ConvertScreenToCamera(Vector3D screen_pos, Vector3D camera_pos)
    {
        camera_pos.x = (int)screen_pos.x + VIEW_CENTER - (int)pos.x;
        camera_pos.y = VIEW_CENTER - (int)screen_pos.y + (int)pos.y;
    }

    public static int[] ConvertScreenToCamera(int[] screen_pos)
    {
        convertScreenToCamera_tmp1[0] = screen_pos[0] - (int)pos.x + VIEW_CENTER;
        convertScreenToCamera_tmp1[1] = VIEW_CENTER - screen_pos[1] + (int)pos.y;
        return convertScreenToCamera_tmp1;
    }

    public static int[] ConvertScreenToCamera(Vector3D screen_pos)
    {
        ConvertScreenToCamera(screen_pos, temp);
        return Whole(temp, convertScreenToCamera2_tmp);
    }

    public static void ConvertGlobalToCamera(Vector3D global_pos, Vector3D camera_pos)
    {
        ConvertGlobalToScreen(global_pos, camera_pos);
        ConvertScreenToCamera(camera_pos, camera_pos);
    }

    public static int[] ConvertGlobalToCamera(Vector3D global_pos, int[] var_out)
    {
        ConvertGlobalToCamera(global_pos, temp);
        return Whole(temp, var_out);
    }

    static int[] Whole(Vector3D v, int[] var_out)
    {
        (var_out[0], var_out[1]) = ((int)v.x, (int)v.y);
        return var_out;
    }

    /// <summary>Can a box around this point of the view be seen? w and h are half its size.</summary>
    public static bool ChDisplayable(int c_x, int c_y, int w, int h) =>
        c_x + w >= 0 && c_x - w <= Width && c_y + h >= 0 && c_y - h <= Height + BelowView;
}
