namespace game_lumo;

/// <summary>A helicopter: it comes from either side, hovers, lands on its pad, and leaves for either side.</summary>
sealed class Helicopter
{
    const float Cruise = 30, SlowCruise = 3, Climb = 20, SlowClimb = 1, FlightDepth = 48, PadDepth = 126;
    const int CruiseFloors = 3, HoverSteps = 5, LandedSteps = 10;

    /// <summary>Parts of a flight; leaving runs them backwards.</summary>
    public const int Flying = 0, Hovering = 1, Climbing = 2, Landed = 3;

    readonly Vector3D old = new(), goal = new(), start = new(), velocity = new(), acceleration = new();
    readonly int[] address = new int[2];
    int count;

    public bool Exists;
    public int PadX = -1, PadY = -1, Mode, Phase;

    /// <summary>0 to the left, 1 to the right.</summary>
    public int Facing;

    public Vector3D Position { get; } = new();
    public bool IsMoving => Mode is VehicleManager.VEHICLE_MODE_GOING or VehicleManager.VEHICLE_MODE_RETURN;
    public float CruiseHeight => Camera.DEPART_GLOBAL_BOTTOM + Camera.DEPART_GLOBAL_BLOCK_H * (PadY + CruiseFloors);

    /// <summary>Height of the pad for whoever comes or leaves.</summary>
    public float PadHeight => Mode == VehicleManager.VEHICLE_MODE_GOING ? goal.y : start.y;
    public int Column => Map.GetInstance().GetAddressFromGlobal(Position, address)[0];

    public void Register(int x, int y)
    {
        (Exists, PadX, PadY) = (true, x, y);
        SetOut();
        Mode = VehicleManager.VEHICLE_MODE_STANDBY;
    }

    public void SetOut()
    {
        float side = Side();
        Position.Set(side, CruiseHeight, FlightDepth);
        velocity.Set(side > 0 ? -Cruise : Cruise, 0, 0);
        Map.GetInstance().SetGlobalPosFromAddress(PadX, PadY, goal);
        goal.x += 1.1f * Camera.DEPART_GLOBAL_BLOCK_W;
        goal.z = PadDepth;
        (Mode, Phase, count) = (VehicleManager.VEHICLE_MODE_GOING, Flying, 0);
    }

    static float Side() => GameUtil.Random(2) == 1 ? VehicleManager.Outside : -VehicleManager.Outside;

    /// <summary>One step. True when people may get off.</summary>
    public bool Update()
    {
        switch (Mode)
        {
            case VehicleManager.VEHICLE_MODE_GOING:
                return Come();
            case VehicleManager.VEHICLE_MODE_STOP:
                if (!Counted(VehicleManager.StopSteps)) return false;
                start.Set(Position);
                old.Set(goal);
                goal.Set(Side(), CruiseHeight, FlightDepth);
                (Mode, Phase) = (VehicleManager.VEHICLE_MODE_RETURN, Climbing);
                return false;
            case VehicleManager.VEHICLE_MODE_RETURN:
                Leave();
                return false;
            default:
                return false;
        }
    }

    bool Counted(int steps)
    {
        if (++count < steps) return false;
        count = 0;
        return true;
    }

    bool Come()
    {
        old.Set(Position);
        switch (Phase)
        {
            case Flying:
                Fly(Math.Abs(Position.x - goal.x));
                if (!Passed(old.x, Position.x, goal.x)) break;
                Position.x = goal.x;
                Phase = Hovering;
                break;
            case Hovering:
                if (Counted(HoverSteps)) (Phase, Facing) = (Climbing, 0);
                break;
            case Climbing:
                Rise(-GetClimb(Math.Abs(Position.y - goal.y)), goal);
                if (!Passed(old.y, Position.y, goal.y)) break;
                Position.y = goal.y;
                Phase = Landed;
                break;
            case Landed:
                if (!Counted(LandedSteps)) break;
                (Mode, Phase, Facing) = (VehicleManager.VEHICLE_MODE_STOP, Climbing, 0);
                return true;
        }
        return false;
    }

    void Leave()
    {
        switch (Phase)
        {
            case Climbing:
                float done = Math.Abs(Position.y - start.y), left = Math.Abs(Position.y - CruiseHeight);
                Rise(GetClimb(done <= Camera.DEPART_GLOBAL_BLOCK_H ? done : left), start);
                if (Position.y < CruiseHeight) break;
                Position.y = CruiseHeight;
                Phase = Hovering;
                break;
            case Hovering:
                if (Counted(HoverSteps)) Phase = Flying;
                break;
            case Flying:
                float before = Position.x;
                Fly(Math.Abs(Position.x - start.x));
                if (!Passed(before, Position.x, goal.x)) break;
                Mode = VehicleManager.VEHICLE_MODE_STANDBY;
                break;
        }
    }

    /// <summary>Towards the goal, slowly near the pad.</summary>
    void Fly(float fromPad)
    {
        float speed = GameUtil.RateConvert(fromPad, Camera.DEPART_GLOBAL_BLOCK_W, 0f, Cruise, SlowCruise, true);
        Facing = Position.x > goal.x ? 0 : 1;
        velocity.Set(Facing == 0 ? -speed : speed, 0, 0);
        Position.Add(velocity);
    }

    static float GetClimb(float distance) => GameUtil.RateConvert(distance, Camera.DEPART_GLOBAL_BLOCK_H, 0f, Climb, SlowClimb, true);

    /// <summary>It is nearer to the viewer the lower it is.</summary>
    void Rise(float speed, Vector3D pad)
    {
        velocity.Set(0, speed, 0);
        Position.Add(velocity);
        Position.z = GameUtil.RateConvert(Position.y, CruiseHeight, pad.y, FlightDepth, pad.z, true);
    }

    static bool Passed(float before, float now, float target) => (before - target) * (now - target) <= 0;

    public void Fields(RecordFields fields)
    {
        fields.Bool(ref Exists);
        if (!Exists) return;
        foreach (var vector in new[] { Position, old, goal, start, velocity, acceleration }) vector.Fields(fields);
        _ = Column;    // which renews the address
        fields.Int(ref Facing, 0, 1);
        fields.Ints(address);
        fields.Int(ref PadX, 0, Map.HOUSENUMBER_MAX - 1);
        fields.Int(ref PadY, 0, Map.FLOOR_MAX - 1);
        fields.Int(ref Mode, VehicleManager.VEHICLE_MODE_STANDBY, VehicleManager.VEHICLE_MODE_RETURN);
        fields.Int(ref count, 0);
        fields.Int(ref Phase, Flying, Landed);
    }
}
