namespace game_lumo;

/// <summary>A train or a bus on its line: it comes from the left, brakes, stops and leaves to the right.</summary>
/// <param name="end">Where its line ends.</param>
sealed class GroundVehicle(float end)
{
    const float Speed = 25, SlowSpeed = 2.5f;

    /// <summary>Cells in which it brakes, and in which it speeds up again.</summary>
    const int BrakingCells = 2;

    readonly Vector3D velocity = new(), acceleration = new();
    readonly int[] address = new int[2];
    int stopCount;

    public bool Exists;
    public int Floor = -1, StopX, Mode;
    public Vector3D Position { get; } = new();

    public void Register(int stopX, int floor)
    {
        (Exists, StopX, Floor) = (true, stopX, floor);
        SetOut();
        Mode = VehicleManager.VEHICLE_MODE_STANDBY;
    }

    public void SetOut()
    {
        Position.Set(-VehicleManager.Outside, Camera.DEPART_GLOBAL_BOTTOM + Camera.DEPART_GLOBAL_BLOCK_H * Floor, 0);
        velocity.Set(Speed, 0, 0);
        acceleration.Set(0, 0, 0);
        (Mode, stopCount) = (VehicleManager.VEHICLE_MODE_GOING, 0);
    }

    /// <summary>One step. True when it has just stopped.</summary>
    public bool Update()
    {
        switch (Mode)
        {
            case VehicleManager.VEHICLE_MODE_GOING:
                return Arrive();
            case VehicleManager.VEHICLE_MODE_STOP:
                if (++stopCount == VehicleManager.StopSteps) (stopCount, Mode) = (0, VehicleManager.VEHICLE_MODE_RETURN);
                return false;
            case VehicleManager.VEHICLE_MODE_RETURN:
                Leave();
                return false;
            default:
                return false;
        }
    }

    bool Arrive()
    {
        if (GetColumn() >= StopX - 1) acceleration.x = velocity.x > Between(StopX - 1, Speed, SlowSpeed) ? -1 : 0;
        Move();
        if (GetColumn() != StopX + 1) return false;
        velocity.Set(0, 0, 0);
        acceleration.Set(0, 0, 0);
        Mode = VehicleManager.VEHICLE_MODE_STOP;
        return true;
    }

    void Leave()
    {
        int column = GetColumn();
        if (column >= StopX + 1 && column <= StopX + 2) acceleration.x = velocity.x < Between(StopX + 1, SlowSpeed, Speed) ? 1 : 0;
        Move();
        if (Position.x <= end) return;
        Position.x = -VehicleManager.Outside;
        Mode = VehicleManager.VEHICLE_MODE_STANDBY;
    }

    int GetColumn() => Map.GetInstance().GetAddressFromGlobal(Position, address)[0];

    void Move()
    {
        velocity.Add(acceleration);
        Position.Add(velocity);
    }

    /// <summary>The speed that it should have on its way from the left edge of a column.</summary>
    float Between(int column, float first, float last)
    {
        float left = Camera.DEPART_GLOBAL_LEFT + Camera.DEPART_GLOBAL_BLOCK_W * column;
        return GameUtil.RateConvert(Position.x - left, 0f, BrakingCells * Camera.DEPART_GLOBAL_BLOCK_W, first, last, true);
    }

    public void Fields(RecordFields fields)
    {
        fields.Bool(ref Exists);
        if (!Exists) return;
        Position.Fields(fields);
        velocity.Fields(fields);
        acceleration.Fields(fields);
        GetColumn();    // which renews the address
        fields.Int(ref Floor, 0, Map.FLOOR_MAX - 1);
        fields.Int(ref StopX);
        fields.Ints(address);
        fields.Int(ref Mode, VehicleManager.VEHICLE_MODE_STANDBY, VehicleManager.VEHICLE_MODE_RETURN);
        fields.Int(ref stopCount, 0, VehicleManager.StopSteps);
    }
}
