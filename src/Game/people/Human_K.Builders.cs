namespace game_lumo;

// A builder for each command. The plain form queues it, the form with a number behind its name puts it at an index.
public partial class Human_K
{
    void Insert(int index, int opcode, int x, int y, int speed) => script_.InsertElementAt([opcode, x, y, speed], index);

    /// <param name="flg_disp">Is the person seen while it waits?</param>
    public void AddCommandWait(int wait, bool flg_disp = true) => AddCommand([SCR_WAIT, wait, flg_disp ? 0 : 1]);

    public void AddCommandMove(int address_x, int address_y, int eva_speed) => AddCommand([SCR_MOVE, address_x, address_y, eva_speed]);
    public void AddCommandEntranceInPri(int address_x, int address_y, int eva_speed) => AddCommand([SCR_ENTRANCE_IN_PRI, address_x, address_y, eva_speed]);
    public void AddCommandEntranceIn(int address_x, int address_y, int eva_speed) => AddCommand([SCR_ENTRANCE_IN, address_x, address_y, eva_speed]);
    public void AddCommandEntranceOut(int address_x, int address_y, int eva_speed) => AddCommand([SCR_ENTRANCE_OUT, address_x, address_y, eva_speed]);
    public void AddCommandTenantLinePri(int address_x, int address_y, int eva_speed) => AddCommand([SCR_TENANT_LINE_PRI, address_x, address_y, eva_speed]);
    public void AddCommandTenantLine(int address_x, int address_y, int eva_speed) => AddCommand([SCR_TENANT_LINE, address_x, address_y, eva_speed]);
    public void AddCommandTenantUseTerminal(int address_x, int address_y, int eva_speed) => AddCommand([SCR_TENANT_USE_TERMINAL, address_x, address_y, eva_speed]);
    public void AddCommandTenantUseRegi(int address_x, int address_y, int eva_speed) => AddCommand([SCR_TENANT_USE_REGI, address_x, address_y, eva_speed]);
    public void AddCommandTenantOut(int address_x, int address_y, int eva_speed) => AddCommand([SCR_TENANT_OUT, address_x, address_y, eva_speed]);
    public void AddCommandDriveRoute(int address_x, int address_y, int eva_speed) => AddCommand([SCR_DRIVE_ROUTE, address_x, address_y, eva_speed]);
    public void AddCommandMoveImpossible(int address_x, int address_y, int eva_speed) => AddCommand([SCR_MOVE_IMPOSSIBLE, address_x, address_y, eva_speed]);
    public void AddCommandMoveImpossibleGround(int address_x, int address_y, int eva_speed) => AddCommand([SCR_MOVE_IMPOSSIBLE_GROUND, address_x, address_y, eva_speed]);
    public void AddCommandJamp(int address_x, int address_y, int eva_speed) => AddCommand([SCR_JAMP, address_x, address_y, eva_speed]);
    public void AddCommandSearchRoute(int address_x, int address_y, int eva_speed) => AddCommand([SCR_SEARCH_ROUTE, address_x, address_y, eva_speed]);
    public void AddCommandMoveTenantCenter(int address_x, int address_y, int eva_speed) => AddCommand([SCR_MOVE_TENANT_CENTER, address_x, address_y, eva_speed]);

    public void AddCommandMove2(int insertIndex, int address_x, int address_y, int eva_speed) => Insert(insertIndex, SCR_MOVE, address_x, address_y, eva_speed);
    public void AddCommandStepUp2(int insertIndex, int address_x, int address_y, int eva_speed) => Insert(insertIndex, SCR_STEP_UP, address_x, address_y, eva_speed);
    public void AddCommandStepUpMain2(int insertIndex, int address_x, int address_y, int eva_speed) => Insert(insertIndex, SCR_STEP_UP_MAIN, address_x, address_y, eva_speed);
    public void AddCommandStepDown2(int insertIndex, int address_x, int address_y, int eva_speed) => Insert(insertIndex, SCR_STEP_DOWN, address_x, address_y, eva_speed);
    public void AddCommandStepDownMain2(int insertIndex, int address_x, int address_y, int eva_speed) => Insert(insertIndex, SCR_STEP_DOWN_MAIN, address_x, address_y, eva_speed);
    public void AddCommandElevatorIn2(int insertIndex, int address_x, int address_y, int eva_speed) => Insert(insertIndex, SCR_ELEVATOR_IN, address_x, address_y, eva_speed);
    public void AddCommandElevatorOut2(int insertIndex, int address_x, int address_y, int eva_speed) => Insert(insertIndex, SCR_ELEVATOR_OUT, address_x, address_y, eva_speed);
    public void AddCommandElevatorUse2(int insertIndex, int address_x, int address_y, int eva_speed) => Insert(insertIndex, SCR_ELEVATOR_USE, address_x, address_y, eva_speed);
    public void AddCommandClerkAction2(int insertIndex, int address_x, int address_y, int eva_speed)
    {
        SetClerkActBonus();
        Insert(insertIndex, SCR_CLERK_ACTION, address_x, address_y, eva_speed);
    }
}
