namespace game_lumo;

// Of the two forms of each builder the one that nobody calls: steps of a way are put in at an index, all others at the end.
public partial class Human_K
{
    public void AddCommandStepUp(int address_x, int address_y, int eva_speed) => AddCommand([SCR_STEP_UP, address_x, address_y, eva_speed]);
    public void AddCommandStepUpMain(int address_x, int address_y, int eva_speed) => AddCommand([SCR_STEP_UP_MAIN, address_x, address_y, eva_speed]);
    public void AddCommandStepDown(int address_x, int address_y, int eva_speed) => AddCommand([SCR_STEP_DOWN, address_x, address_y, eva_speed]);
    public void AddCommandStepDownMain(int address_x, int address_y, int eva_speed) => AddCommand([SCR_STEP_DOWN_MAIN, address_x, address_y, eva_speed]);
    public void AddCommandElevatorIn(int address_x, int address_y, int eva_speed) => AddCommand([SCR_ELEVATOR_IN, address_x, address_y, eva_speed]);
    public void AddCommandElevatorOut(int address_x, int address_y, int eva_speed) => AddCommand([SCR_ELEVATOR_OUT, address_x, address_y, eva_speed]);
    public void AddCommandElevatorUse(int address_x, int address_y, int eva_speed) => AddCommand([SCR_ELEVATOR_USE, address_x, address_y, eva_speed]);
    public void AddCommandTenantUse_buyItem(int address_x, int address_y, int eva_speed) => AddCommand([SCR_TENANT_USE_BUYITEM, address_x, address_y, eva_speed]);
    public void AddCommandTenantUse_dinner(int address_x, int address_y, int eva_speed) => AddCommand([SCR_TENANT_USE_DINNER, address_x, address_y, eva_speed]);
    public void AddCommandTenantUse_tolet(int address_x, int address_y, int eva_speed) => AddCommand([SCR_TENANT_USE_TOLET, address_x, address_y, eva_speed]);
    public void AddCommandTenantUse_rest(int address_x, int address_y, int eva_speed) => AddCommand([SCR_TENANT_USE_REST, address_x, address_y, eva_speed]);
    public void AddCommandTenantUse_play(int address_x, int address_y, int eva_speed) => AddCommand([SCR_TENANT_USE_PLAY, address_x, address_y, eva_speed]);
    public void AddCommandTenantUse_refresh(int address_x, int address_y, int eva_speed) => AddCommand([SCR_TENANT_USE_REFRESH, address_x, address_y, eva_speed]);
    public void AddCommandTenantUse_admire(int address_x, int address_y, int eva_speed) => AddCommand([SCR_TENANT_USE_ADMIRE, address_x, address_y, eva_speed]);
    public void AddCommandClerkAction(int address_x, int address_y, int eva_speed)
    {
        SetClerkActBonus();
        AddCommand([SCR_CLERK_ACTION, address_x, address_y, eva_speed]);
    }

    public void AddCommandEntranceInPri2(int insertIndex, int address_x, int address_y, int eva_speed) => Insert(insertIndex, SCR_ENTRANCE_IN_PRI, address_x, address_y, eva_speed);
    public void AddCommandEntranceIn2(int insertIndex, int address_x, int address_y, int eva_speed) => Insert(insertIndex, SCR_ENTRANCE_IN, address_x, address_y, eva_speed);
    public void AddCommandEntranceOut2(int insertIndex, int address_x, int address_y, int eva_speed) => Insert(insertIndex, SCR_ENTRANCE_OUT, address_x, address_y, eva_speed);
    public void AddCommandTenantLinePri2(int insertIndex, int address_x, int address_y, int eva_speed) => Insert(insertIndex, SCR_TENANT_LINE_PRI, address_x, address_y, eva_speed);
    public void AddCommandTenantLine2(int insertIndex, int address_x, int address_y, int eva_speed) => Insert(insertIndex, SCR_TENANT_LINE, address_x, address_y, eva_speed);
    public void AddCommandTenantUseTerminal1(int insertIndex, int address_x, int address_y, int eva_speed) => Insert(insertIndex, SCR_TENANT_USE_TERMINAL, address_x, address_y, eva_speed);
    public void AddCommandTenantUse_buyItem2(int insertIndex, int address_x, int address_y, int eva_speed) => Insert(insertIndex, SCR_TENANT_USE_BUYITEM, address_x, address_y, eva_speed);
    public void AddCommandTenantUse_dinner2(int insertIndex, int address_x, int address_y, int eva_speed) => Insert(insertIndex, SCR_TENANT_USE_DINNER, address_x, address_y, eva_speed);
    public void AddCommandTenantUse_tolet2(int insertIndex, int address_x, int address_y, int eva_speed) => Insert(insertIndex, SCR_TENANT_USE_TOLET, address_x, address_y, eva_speed);
    public void AddCommandTenantUse_rest2(int insertIndex, int address_x, int address_y, int eva_speed) => Insert(insertIndex, SCR_TENANT_USE_REST, address_x, address_y, eva_speed);
    public void AddCommandTenantUse_play2(int insertIndex, int address_x, int address_y, int eva_speed) => Insert(insertIndex, SCR_TENANT_USE_PLAY, address_x, address_y, eva_speed);
    public void AddCommandTenantUse_refresh2(int insertIndex, int address_x, int address_y, int eva_speed) => Insert(insertIndex, SCR_TENANT_USE_REFRESH, address_x, address_y, eva_speed);
    public void AddCommandTenantUse_admire2(int insertIndex, int address_x, int address_y, int eva_speed) => Insert(insertIndex, SCR_TENANT_USE_ADMIRE, address_x, address_y, eva_speed);
    public void AddCommandTenantUseRegi2(int insertIndex, int address_x, int address_y, int eva_speed) => Insert(insertIndex, SCR_TENANT_USE_REGI, address_x, address_y, eva_speed);
    public void AddCommandTenantOut2(int insertIndex, int address_x, int address_y, int eva_speed) => Insert(insertIndex, SCR_TENANT_OUT, address_x, address_y, eva_speed);
    public void AddCommandMoveTenantCenter2(int insertIndex, int address_x, int address_y, int eva_speed) => Insert(insertIndex, SCR_MOVE_TENANT_CENTER, address_x, address_y, eva_speed);
}
