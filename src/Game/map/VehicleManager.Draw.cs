namespace game_lumo;

public partial class VehicleManager
{
    /// <summary>What of a train's or a bus's line is seen on a floor.</summary>
    public const int
        TRAIN_DRAW_STATUS_NONE = 0, TRAIN_DRAW_STATUS_RAIL_UNDERG = 1, TRAIN_DRAW_STATUS_RAIL = 2, TRAIN_DRAW_STATUS_1F = 3,
        TRAIN_DRAW_STATUS_AMOUNG = 4, BUS_DRAW_STATUS_NONE = 10, BUS_DRAW_STATUS_RAIL_UNDERG = 11, BUS_DRAW_STATUS_RAIL = 12,
        BUS_DRAW_STATUS_1F = 13, BUS_DRAW_STATUS_AMOUNG = 14;

    public int GetRailDrawStatus(int row) => throw new NotImplementedException();
    public int GetTrainDrawStatus(int row) => throw new NotImplementedException();
    public void Draw_rail(Graphics g, int status, int x, int y) => throw new NotImplementedException();
    public int[] ChInDisplay_train() => throw new NotImplementedException();
    public int[] ChInDisplay_bus() => throw new NotImplementedException();
    public void Draw_train(Graphics g) => throw new NotImplementedException();
    public void Draw_bus(Graphics g) => throw new NotImplementedException();
    public void Draw_heli(Graphics g) => throw new NotImplementedException();
    public void Draw_heliShadow(Graphics g) => throw new NotImplementedException();
}
