namespace game_lumo;

// Along a floor, and up and down stairs and escalators.
public partial class Human_K
{
    public const int
        GET_TYPE_SPD_VX = 1, GET_TYPE_SPD_V_ELSE = 2, GET_TYPE_SPD_TENANT_IN = 3, GET_TYPE_SPD_TENANT_OUT = 4, GET_TYPE_SPD_ANIME_TIME = 5,
        GET_TYPE_SPD_STAIR1 = 6, GET_TYPE_SPD_STAIR2 = 7, GET_TYPE_SPD_ESCALATOR = 8, GET_TYPE_SPD_ELEVATOR = 9;

    /// <summary>Lines on which people walk: depths in percent, see <see cref="HumanManager.eva_moveLine"/>.</summary>
    const int LineShopping = 0, LineHome = 1, LineClerk = 2;

    /// <summary>Stair tables give depths in sixteenths of a cell.</summary>
    const float PathDepth = Camera.MAP_GLOBAL_Z_DIS / 16;

    /// <summary>How far beside the middle of its cells an escalator's steps stand, in map pixels.</summary>
    const int EscalatorShift = 5;

    /// <summary>The columns just outside the grid, to which people walk who leave without a door.</summary>
    const int OffLeft = -1, OffRight = Map.HOUSENUMBER_MAX;

    static readonly Vector3D corner_ = new(), from_ = new(), to_ = new();
    static readonly int[] ahead_ = new int[2];

    static Tenant Cell(int column, int row) => Map.GetInstance().tenant[row][column];
    static Tenant Cell(int[] address) => Cell(address[0], address[1]);

    /// <summary>The lower left corner of a cell, in an object that the next call overwrites.</summary>
    static Vector3D Corner(int column, int row) => Map.GetInstance().GetGlobalPosFromAdress(column, row, corner_);
    static float MiddleX(int column) => Corner(column, 0).x + Camera.DEPART_GLOBAL_BLOCK_W / 2;

    /// <summary>Depth of a line given in percent, from the back wall forward.</summary>
    static float Depth(int percent) => GameUtil.RateConvert(percent, 0f, 100, Camera.MAP_GLOBAL_Z_DIS, 0, true);

    void FindAddress() => Map.GetInstance().GetAddressFromGlobal(pos, address);

    bool IsClerk => c_data!.regular_info == Customer.CUSTOMER_ID_CLERK;
    bool Has(int moveFlag) => (flg_move & moveFlag) != 0;

    /// <summary>A speed, or how long something takes, by the kind of customer and the hour.</summary>
    public float GetHumanSpeed(int typeId, int customerType)
    {
        bool night = p_data.ChReturnHour();
        float speed = typeId switch
        {
            GET_TYPE_SPD_VX => (night ? HumanManager.night_human_vx : HumanManager.human_vx)[customerType],
            GET_TYPE_SPD_V_ELSE => (night ? HumanManager.night_V_ELSE : HumanManager.V_ELSE)[customerType],
            GET_TYPE_SPD_TENANT_IN => (night ? HumanManager.night_V_TENANT_IN : HumanManager.V_TENANT_IN)[customerType],
            GET_TYPE_SPD_TENANT_OUT => (night ? HumanManager.night_V_TENANT_OUT : HumanManager.V_TENANT_OUT)[customerType],
            GET_TYPE_SPD_ANIME_TIME => (night ? HumanManager.night_V_ANIME_TIME : HumanManager.V_ANIME_TIME)[customerType],
            GET_TYPE_SPD_STAIR1 => (night ? HumanManager.night_time_stair1 : HumanManager.time_stair1)[customerType],
            GET_TYPE_SPD_STAIR2 => (night ? HumanManager.night_time_stair2 : HumanManager.time_stair2)[customerType],
            GET_TYPE_SPD_ESCALATOR => (night ? HumanManager.night_time_escalator : HumanManager.time_escalator)[customerType],
            GET_TYPE_SPD_ELEVATOR => (night ? HumanManager.night_time_elevator : HumanManager.time_elevator)[customerType],
            _ => 1,
        };
        return Math.Clamp(speed, 1, 100);
    }

    float Speed(int typeId) => GetHumanSpeed(typeId, c_data!.regular_info);

    // Plans that break

    /// <summary>Drops all plans for a new way, or stands here until there is one. False, as the running step isn't finished.</summary>
    bool Replan(int route_mode, int address_x, int address_y, int eva_speed)
    {
        ClearScript();
        if (!HumanManager.GetInstance().SetMoveRoute(this, route_mode)) Strand(address_x, address_y, eva_speed);
        return false;
    }

    /// <summary>Nowhere to go: from now on the person asks for a way out every hundred steps.</summary>
    void Strand(int address_x, int address_y, int eva_speed)
    {
        AddCommandMoveImpossibleGround(address_x, address_y, eva_speed);
        flg_move |= FLG_MOVE_IMPOSSIBLE;
    }

    /// <summary>The floor is gone: the person gives up after a moment. False, as the running step isn't finished.</summary>
    bool CutOff(int address_x, int address_y, int eva_speed)
    {
        ClearScript();
        AddCommandMoveImpossible(address_x, address_y, eva_speed);
        flg_move |= FLG_MOVE_IMPOSSIBLE;
        return false;
    }

    // Moving

    /// <summary>Straight towards a point of the floor, with the speed shared between the two directions. Is it reached?</summary>
    bool Approach(float x, float z, float speed)
    {
        Aim(x, z, speed, pos);
        Advance(pos, old_pos, x, z);
        return pos.x == x && pos.z == z;
    }

    void Aim(float x, float z, float speed, Vector3D pos)
    {
        float dx = Math.Abs(x - pos.x), dz = Math.Abs(z - pos.z);
        float vx = GameUtil.RateChA(dx, dz, speed), vz = GameUtil.RateChB(dx, dz, speed);
        v.Set(x < pos.x ? -vx : vx, 0, z < pos.z ? -vz : vz);
    }

    void Advance(Vector3D pos, Vector3D old_pos, float x, float z)
    {
        old_pos.Set(pos);
        pos.Add(v);
        pos.x = Snap(old_pos.x, pos.x, x);
        pos.z = Snap(old_pos.z, pos.z, z);
    }

    /// <summary>Whoever reaches or passes the goal stands on it, so that arrival can be tested exactly.</summary>
    static float Snap(float old, float now, float goal) => (old - goal) * (now - goal) <= 0 ? goal : now;

    /// <summary>Walks along the floor until the person stands in a column of the object at this cell.</summary>
    public bool Move(int address_x, int address_y, int eva_speed)
    {
        if (StartsClerkAct(address_x, address_y, eva_speed)) return false;
        if (address_y == Map.OFF_GFLOOR && Has(FLG_RETURNROUTE) && address_x is OffLeft or OffRight)
        {
            // Onwards until the frame's update finds the person outside the building.
            float edge = Corner(address[0] + (address_x == OffRight ? 1 : 0), address[1]).x;
            Walk(edge, Depth(HumanManager.eva_moveLine[LineHome]), address_x == OffRight);
            return false;
        }

        FindAddress();
        int column = address[0];
        if (!IsFloor(column, address[1]))
        {
            if (!IsClerk) return CutOff(address_x, address_y, eva_speed);
            HumanManager.GetInstance().TakeAway(this);
            return false;    // or the next command would put the clerk into a line again
        }

        old_pos.Set(pos);
        int width = Cell(address_x, address_y).chip_tenant?.size_yoko_ ?? 1;
        if (column >= address_x && column < address_x + width) return true;

        bool right = column < address_x;
        int line = IsClerk ? LineClerk : Has(FLG_RETURNROUTE) ? LineHome : LineShopping;
        Walk(Corner(right ? column + 1 : column, address[1]).x, Depth(HumanManager.eva_moveLine[line]), right);
        Map.GetInstance().GetAddressFromGlobal(pos, ahead_);
        if (IsFloor(ahead_[0], ahead_[1])) return false;

        // Somebody has torn down the floor ahead.
        pos.Set(old_pos);
        if (IsClerk)
        {
            if (!HumanManager.GetInstance().SetMoveRoute(this, HumanManager.ROUTE_MODE_HASHIGO)) AddCommandSearchRoute(address_x, address_y, eva_speed);
            return true;
        }
        return Replan(HumanManager.ROUTE_MODE_RETURN, address_x, address_y, eva_speed);
    }

    static bool IsFloor(int column, int row) => row == Map.OFF_GFLOOR || Cell(column, row).flg_exist;

    /// <summary>One step along the floor: slanting to the walking line first, then straight on it.</summary>
    /// <param name="edge">Where the person's cell ends in its direction.</param>
    void Walk(float edge, float line, bool right)
    {
        float speed = Speed(GET_TYPE_SPD_VX);
        float dx = Math.Abs(edge - pos.x), dz = Math.Abs(line - pos.z);
        float vx = GameUtil.RateChA(dx, dz, speed), vz = GameUtil.RateChB(dx, dz, speed);
        if ((old_pos.z - line) * (pos.z + vz - line) <= 0) pos.z = line;
        if (pos.z == line) (vx, vz) = (speed, 0);
        v.Set(right ? vx : -vx, 0, line < pos.z ? -vz : vz);
        pos.Add(v);
    }

    // Stairs. A model's path is a list of points from the lower floor, which has the first half of them, to the upper one.

    public bool Move_toStepUp(int address_x, int address_y, int eva_speed)
    {
        mpoint_index = -1;
        return Cell(address_x, address_y).chip_step != null || Replan(HumanManager.ROUTE_MODE_HASHIGO, address_x, address_y, eva_speed);
    }

    public bool Move_toStepDown(int address_x, int address_y, int eva_speed)
    {
        if (Cell(Cell(address_x, address_y).move_point.downer_address).chip_step is not { } model)
            return Replan(HumanManager.ROUTE_MODE_HASHIGO, address_x, address_y, eva_speed);
        mpoint_index = model.mpoint_data.Length;
        return true;
    }

    public bool Move_StepUpMain(int address_x, int address_y, int eva_speed)
    {
        Tenant lower = Cell(address_x, address_y);
        bool between = mpoint_index == 1;
        if (!IsStepEnd(lower, address_x, upperEnd: false)) return LeaveStairs(between, address_x, address_y, eva_speed);
        return Climb(lower, Cell(lower.move_point.upper_address), 1) && mpoint_index == lower.chip_step!.mpoint_data.Length - 1;
    }

    public bool Move_StepDownMain(int address_x, int address_y, int eva_speed)
    {
        Tenant upper = Cell(address_x, address_y), lower = Cell(upper.move_point.downer_address);
        bool between = mpoint_index == 2;
        if (!IsStepEnd(lower, address_x, upperEnd: true)) return LeaveStairs(between, address_x, address_y, eva_speed);
        return Climb(lower, upper, -1) && mpoint_index == 0;
    }

    /// <summary>Are there stairs, and does an escalator really begin in this column?</summary>
    static bool IsStepEnd(Tenant lower, int column, bool upperEnd)
    {
        if (lower.chip_step == null) return false;
        bool mirrored = lower.direct == 1;
        return lower.chip_step.type_ != Tenant.TYPE_ESCALATOR || column == lower.body_x[Tenant.ID_STEP] + (mirrored == upperEnd ? 0 : 1);
    }

    bool LeaveStairs(bool betweenFloors, int address_x, int address_y, int eva_speed) =>
        betweenFloors ? CutOff(address_x, address_y, eva_speed) : Replan(HumanManager.ROUTE_MODE_HASHIGO, address_x, address_y, eva_speed);

    /// <summary>One step along the path, up (1) or down (−1). Is its next point reached?</summary>
    bool Climb(Tenant lower, Tenant upper, int way)
    {
        ChipModel model = lower.chip_step!;
        int points = model.mpoint_data.Length, half = points / 2, next = mpoint_index + way;
        bool approaching = mpoint_index < 0 || mpoint_index >= points;
        SetPathPoint(to_, next, next < half ? lower : upper, lower, !approaching);

        if (!approaching && mpoint_index < half != next < half)
        {
            SetPathPoint(from_, mpoint_index, mpoint_index < half ? lower : upper, lower, true);
            int steps = (int)Speed(model.id_ switch
            {
                Tenant.TENANT_ID_STAIRS2 => GET_TYPE_SPD_STAIR2,
                Tenant.TENANT_ID_ESCALATOR => GET_TYPE_SPD_ESCALATOR,
                _ => GET_TYPE_SPD_STAIR1,
            });
            v.Set((to_.x - from_.x) / steps, (to_.y - from_.y) / steps, (to_.z - from_.z) / steps);
            if (model.type_ == Tenant.TYPE_ESCALATOR)
            {
                flg_anime &= ~ANIME_WALK;
                flg_move |= FLG_ESCALATOR_USE;
            }
            else if (model.type_ == Tenant.TYPE_STAIR) flg_move |= FLG_STAIR_USE;
        }
        else Aim(to_.x, to_.z, Speed(GET_TYPE_SPD_V_ELSE), pos);

        Advance(pos, old_pos, to_.x, to_.z);
        pos.y = Snap(old_pos.y, pos.y, to_.y);
        if (pos.x != to_.x || pos.y != to_.y || pos.z != to_.z) return false;
        mpoint_index = next;
        return true;
    }

    /// <param name="onSteps">The first point, approached from the floor, isn't shifted with the steps of a mirrored escalator.</param>
    static void SetPathPoint(Vector3D point, int index, Tenant cell, Tenant lower, bool onSteps)
    {
        int[] data = lower.chip_step!.mpoint_data[index];
        int x = data[0];
        if (lower.direct == 1)
        {
            x = Camera.MAP_SCREEN_TENANT_W - x;
            if (onSteps && lower.chip_step.type_ == Tenant.TYPE_ESCALATOR) x -= EscalatorShift;
        }
        point.Set(Corner(cell.house_number, cell.floor));
        point.Add(Camera.DEPART_GLOBAL_BLOCK_W * x / Camera.MAP_SCREEN_TENANT_W, 0, data[1] * PathDepth);
    }
}
