namespace game_lumo;

// Nothing calls these.
public partial class Camera
{
    /// <summary>Asks for a new picture of the map, which is painted anew in every frame anyway.</summary>
    public void ResetOffscreen() { }

    public static void SetMapPosData()
    {
        MAP_SCREEN_LEFT = -(MAP_SCREEN_W / 2);
        MAP_SCREEN_RIGHT = MAP_SCREEN_W + MAP_SCREEN_LEFT;
        MAP_SCREEN_TOP = MAP_SCREEN_H / 2;
        MAP_SCREEN_BOTTOM = MAP_SCREEN_TOP - MAP_SCREEN_H;
    }

    public static void SetModosuSpeed() => SetModosuSpeed(modosuSpeedDefault, modosuSpeedDefault);
    public static void SetModosuSpeed(int xys) => SetModosuSpeed(xys, xys);
    public static void SetModosuSpeed(float xs, float ys) => (modosuXSpeed, modosuYSpeed) = (xs, ys);

    public void SetAutoFocusMode2() => camera_mode = CAMERA_MODE_AUTO_FOCUS2;
}
