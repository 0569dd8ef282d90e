namespace game_lumo;

// Rails, trains and buses are part of the map's picture; helicopters fly between other things.
public partial class VehicleManager
{
    /// <summary>What of a train's or a bus's line is seen on a floor.</summary>
    public const int
        TRAIN_DRAW_STATUS_NONE = 0, TRAIN_DRAW_STATUS_RAIL_UNDERG = 1, TRAIN_DRAW_STATUS_RAIL = 2, TRAIN_DRAW_STATUS_1F = 3,
        TRAIN_DRAW_STATUS_AMOUNG = 4, BUS_DRAW_STATUS_NONE = 10, BUS_DRAW_STATUS_RAIL_UNDERG = 11, BUS_DRAW_STATUS_RAIL = 12,
        BUS_DRAW_STATUS_1F = 13, BUS_DRAW_STATUS_AMOUNG = 14;

    const int Cars = 3, Coupling = 6, AboveRail = 4;

    static readonly int shadowColor = Graphics.GetColorOfRGB(39, 39, 39);

    readonly int[] place = new int[2];
    readonly Vector3D pad = new();

    static Image? Picture(int number) => AppData.GetInstance().resCom2_.img[number];

    /// <summary>Below the ground only trains run, above it only buses have a line that is seen.</summary>
    public int GetRailDrawStatus(int row) => row < Map.OFF_GFLOOR ? GetTrainDrawStatus(row) : GetLineStatus(buses, BUS_DRAW_STATUS_NONE, row);

    public int GetTrainDrawStatus(int row) => GetLineStatus(trains, TRAIN_DRAW_STATUS_NONE, row);

    /// <param name="none">The first status of the kind of vehicle; the others follow it in the same order.</param>
    static int GetLineStatus(GroundVehicle[] vehicles, int none, int row)
    {
        int top = -1;
        foreach (var vehicle in vehicles)
        {
            if (!vehicle.Exists) continue;
            if (vehicle.Floor == row) return none + (row < Map.OFF_GFLOOR ? TRAIN_DRAW_STATUS_RAIL_UNDERG : TRAIN_DRAW_STATUS_RAIL);
            top = Math.Max(top, vehicle.Floor);
        }
        if (row < Map.OFF_GFLOOR || row > top) return none;
        return none + (row == Map.OFF_GFLOOR ? TRAIN_DRAW_STATUS_1F : TRAIN_DRAW_STATUS_AMOUNG);
    }

    public void Draw_rail(Graphics g, int status, int x, int y)
    {
        bool supported = (status >= BUS_DRAW_STATUS_NONE ? flg_bus1F : flg_train1F) == 0;
        switch (status)
        {
            case TRAIN_DRAW_STATUS_RAIL_UNDERG or BUS_DRAW_STATUS_RAIL_UNDERG:
                g.DrawImage(Picture(Pictures.Common2.Tunnel), x, y);
                break;
            case TRAIN_DRAW_STATUS_RAIL or BUS_DRAW_STATUS_RAIL:
                g.DrawImage(Picture(status == TRAIN_DRAW_STATUS_RAIL ? Pictures.Common2.Rail : Pictures.Common2.BusRoad), x, y);
                if (supported) g.DrawImage(Picture(Pictures.Common2.RoadBeam), x, y + Camera.MAP_SCREEN_TENANT_H);
                break;
            case TRAIN_DRAW_STATUS_1F or BUS_DRAW_STATUS_1F when supported:
                g.DrawImage(Picture(Pictures.Common2.PillarFoot), x, y);
                break;
            case TRAIN_DRAW_STATUS_AMOUNG or BUS_DRAW_STATUS_AMOUNG when supported:
                g.DrawImage(Picture(Pictures.Common2.Pillar), x, y);
                break;
        }
    }

    public void Draw_train(Graphics g)
    {
        foreach (var train in trains)
            if (Picture(Pictures.Common2.Train) is { } car && Find(train, car, Cars))
                for (int i = Cars; i > 0; i--) g.DrawImage(car, place[0] - i * car.Width + (i - 1) * Coupling, place[1]);
    }

    public void Draw_bus(Graphics g)
    {
        foreach (var bus in buses)
            if (Picture(Pictures.Common2.Bus) is { } picture && Find(bus, picture, 1)) g.DrawImage(picture, place[0], place[1]);
    }

    /// <summary>Puts a vehicle's place in the view into <see cref="place"/>. False: it can't be seen.</summary>
    bool Find(GroundVehicle vehicle, Image picture, int cars)
    {
        if (!vehicle.Exists || vehicle.Mode == VEHICLE_MODE_STANDBY) return false;
        Camera.ConvertGlobalToCamera(vehicle.Position, place);
        place[1] -= picture.Height + AboveRail + Camera.MAP_SCREEN_PASSAGE_LEN;
        int length = cars * picture.Width;
        return place[0] >= -length && place[0] - length <= Camera.Width
            && place[1] + picture.Height >= 0 && place[1] <= Camera.Height + Camera.VIEW_Y;
    }

    public void Draw_heli(Graphics g)
    {
        foreach (var heli in helis)
        {
            if (!heli.Exists || heli.Mode == VEHICLE_MODE_STANDBY) continue;
            Camera.ConvertGlobalToCamera(heli.Position, place);
            if (!Camera.ChDisplayable(place[0], place[1] - 10, 17, 10)) continue;
            int rotor = !heli.IsMoving ? 0 : heli.Phase switch { Helicopter.Landed => 0, Helicopter.Climbing => temp_cnt % 4 / 2, _ => temp_cnt % 6 / 3 };
            int depth = heli.Position.z > Camera.MAP_GLOBAL_Z_DIS ? 20 : place[1] + 50;
            Map.GetInstance().InsertGameObject(depth,
                new(Map.GOBJTYPE_COM2_SEB, place[0], place[1], Sheet: Sheets.Common2.HelicopterLeft + heli.Facing, Frame: rotor));
        }
    }

    /// <summary>On the pads: what else stands on their floor has a roof.</summary>
    public void Draw_heliShadow(Graphics g)
    {
        foreach (var heli in helis)
        {
            if (!heli.Exists || !heli.IsMoving || Map.GetInstance().tenant[heli.PadY][heli.Column].chip_tenant is not { type_: Tenant.TYPE_HELI }) continue;
            Camera.ConvertGlobalToCamera(Map.GetInstance().GetGlobalPosFromAdress(heli.PadX, heli.PadY, pad), place);
            int y = place[1] - (int)GameUtil.RateConvert(heli.Position.y, heli.CruiseHeight, heli.PadHeight, 11f, 21f, true);
            int x = Camera.ConvertGlobalToCamera(heli.Position, place)[0] - 3;
            g.DrawLine(x - 4, y, x + 4, y, 1, shadowColor);
            g.DrawLine(x - 5, y - 1, x + 5, y - 1, 1, shadowColor);
        }
    }
}
