namespace game_lumo;

public partial class HumanManager
{
    /// <summary>Chooses where the person goes, and queues the way there. False: there is none.</summary>
    public bool SetMoveRoute(Human_K human_k, int route_mode) => throw new NotImplementedException();
    public Vector<MovePoint> GetMovePoint(int address_x, int address_y) => throw new NotImplementedException();
    public bool ChConnectRoad(int address_x1, int address_y1, int address_x2, int address_y2) => throw new NotImplementedException();
}
