namespace game_lumo;

// Nothing calls these.
public partial class Camera
{
    /// <summary>Room around a cell, and how far depth moves things sideways.</summary>
    public const int MAP_SCREEN_TENANT_MA_TOP = 0, MAP_SCREEN_TENANT_MA_SIDE = 0, MAP_SCREEN_ADD_Z_ADD_X = 0;

    /// <summary>Asks for a new picture of the map, which is painted anew in every frame anyway.</summary>
    public void ResetOffscreen() { }

    public static void UpdateScreenPosData() => (MAP_SCREEN_W, MAP_SCREEN_H) = (Width, Height);

    /// <summary>The map gets that size, and everybody's place changes.</summary>
    public static void SetMapPosData()
    {
        MAP_SCREEN_LEFT = -(MAP_SCREEN_W / 2);
        MAP_SCREEN_RIGHT = MAP_SCREEN_W + MAP_SCREEN_LEFT;
        MAP_SCREEN_TOP = MAP_SCREEN_H / 2;
        MAP_SCREEN_BOTTOM = MAP_SCREEN_TOP - MAP_SCREEN_H;
    }

    public static float modosuSpeedDefault = 16;

    public static void SetModosuSpeed() => SetModosuSpeed(modosuSpeedDefault, modosuSpeedDefault);
    public static void SetModosuSpeed(int xys) => SetModosuSpeed(xys, xys);
    public static void SetModosuSpeed(float xs, float ys) => (modosuXSpeed, modosuYSpeed) = (xs, ys);

    public void SetAutoFocusMode2() => camera_mode = CAMERA_MODE_AUTO_FOCUS2;
}
