namespace game_lumo;

public partial class Camera
{
    /// <summary>Asks for a new picture of the map, which is painted anew in every frame anyway. Nothing calls it.</summary>
    public void ResetOffscreen() { }
}
