namespace game_lumo;

// The queue. A command is {opcode, column, floor row, speed}; SCR_WAIT is {opcode, steps, hidden}. Stored games hold them.
public partial class Human_K
{
    public const int
        SCR_MOVE = 0, SCR_WAIT = 1, SCR_MOVE_ROUTE = 2, SCR_STEP_UP = 3, SCR_STEP_UP_MAIN = 4, SCR_STEP_DOWN = 5,
        SCR_STEP_DOWN_MAIN = 6, SCR_ELEVATOR_IN = 7, SCR_ELEVATOR_OUT = 8, SCR_ELEVATOR_USE = 9, SCR_ENTRANCE_IN_PRI = 10,
        SCR_ENTRANCE_IN = 11, SCR_ENTRANCE_OUT = 12, SCR_TENANT_LINE_PRI = 13, SCR_TENANT_LINE = 14, SCR_TENANT_USE_TERMINAL = 15,
        SCR_TENANT_USE_BUYITEM = 16, SCR_TENANT_USE_DINNER = 17, SCR_TENANT_USE_TOLET = 18, SCR_TENANT_USE_REST = 19,
        SCR_TENANT_USE_PLAY = 20, SCR_TENANT_USE_REFRESH = 21, SCR_TENANT_USE_ADMIRE = 22, SCR_TENANT_USE_REGI = 23,
        SCR_TENANT_USE_OLD = 24, SCR_TENANT_OUT = 25, SCR_DRIVE_ROUTE = 26, SCR_MOVE_IMPOSSIBLE = 27,
        SCR_MOVE_IMPOSSIBLE_GROUND = 28, SCR_GET_HAPPY = 29, SCR_GET_HEART = 30, SCR_FUKIDASHI2 = 31, SCR_USEREGI = 32,
        SCR_JAMP = 33, SCR_SEARCH_ROUTE = 34, SCR_CLERK_ACTION = 35, SCR_MOVE_TENANT_CENTER = 36;

    /// <summary>The speed that commands carry; nothing depends on it.</summary>
    internal const int CommandSpeed = 1000;

    public Vector<int[]> script_ = new();

    /// <summary>Where the next command goes; −1, unless a command is running, is the end.</summary>
    public int insertScriptIndex_ = -1;

    public int[]? GetFirstScript() => script_.IsEmpty() ? null : script_.ElementAt(0);

    /// <summary>Drops all plans. What the running command queues afterwards runs from the next step on.</summary>
    public void ClearScript()
    {
        script_.RemoveAllElements();
        if (insertScriptIndex_ != -1) insertScriptIndex_ = 0;
    }

    /// <summary>At the end, or while a command is running right behind it, in the order of the calls.</summary>
    public void AddCommand(int[] script)
    {
        if (insertScriptIndex_ == -1) script_.AddElement(script);
        else script_.InsertElementAt(script, insertScriptIndex_++);
    }

    /// <summary>The steps of one person in one step of the simulation: commands run until one isn't finished.</summary>
    public void Script()
    {
        while (GetFirstScript() is { } command)
        {
            insertScriptIndex_ = 1;
            bool finished;
            try
            {
                finished = Run(command);
            }
            finally
            {
                insertScriptIndex_ = -1;
            }
            if (!finished) return;
            script_.RemoveElementAt(0);
        }
    }

    bool Run(int[] c) => c[0] switch
    {
        SCR_WAIT => Wait(c),
        SCR_MOVE_ROUTE or SCR_FUKIDASHI2 => true,
        SCR_MOVE => Move(c[1], c[2], c[3]),
        SCR_STEP_UP => Move_toStepUp(c[1], c[2], c[3]),
        SCR_STEP_UP_MAIN => Move_StepUpMain(c[1], c[2], c[3]),
        SCR_STEP_DOWN => Move_toStepDown(c[1], c[2], c[3]),
        SCR_STEP_DOWN_MAIN => Move_StepDownMain(c[1], c[2], c[3]),
        SCR_ELEVATOR_IN => Move_elevatorIn(c[1], c[2], c[3]),
        SCR_ELEVATOR_OUT => Move_elevatorOut(c[1], c[2], c[3]),
        SCR_ELEVATOR_USE => Move_elevatorUse(c[1], c[2], c[3]),
        SCR_ENTRANCE_IN_PRI => Move_entranceInPri(c[1], c[2], c[3]),
        SCR_ENTRANCE_IN => Move_entranceIn(c[1], c[2], c[3]),
        SCR_ENTRANCE_OUT => Move_entranceOut(c[1], c[2], c[3]),
        SCR_TENANT_LINE_PRI => Move_tenantLinePri(c[1], c[2], c[3]),
        SCR_TENANT_LINE => Move_tenantLine(c[1], c[2], c[3]),
        SCR_TENANT_USE_TERMINAL => Move_tenantUseTerminal(c[1], c[2], c[3]),
        SCR_TENANT_USE_BUYITEM => Move_tenantUse_buyItem(c[1], c[2], c[3]),
        SCR_TENANT_USE_DINNER => Move_tenantUse_dinner(c[1], c[2], c[3]),
        SCR_TENANT_USE_TOLET => Move_tenantUse_tolet(c[1], c[2], c[3]),
        SCR_TENANT_USE_REST => Move_tenantUse_rest(c[1], c[2], c[3]),
        SCR_TENANT_USE_PLAY => Move_tenantUse_play(c[1], c[2], c[3]),
        SCR_TENANT_USE_REFRESH => Move_tenantUse_refresh(c[1], c[2], c[3]),
        SCR_TENANT_USE_ADMIRE => Move_tenantUse_admire(c[1], c[2], c[3]),
        SCR_TENANT_USE_REGI => Move_tenantUseRegi(c[1], c[2], c[3]),
        SCR_TENANT_OUT => Move_tenantOut(c[1], c[2], c[3]),
        SCR_DRIVE_ROUTE => Move_driveRoute(c[1], c[2], c[3]),
        SCR_MOVE_IMPOSSIBLE => Move_imPossible(c[1], c[2], c[3]),
        SCR_MOVE_IMPOSSIBLE_GROUND => Move_imPossibleGround(c[1], c[2], c[3]),
        SCR_JAMP => Proc_jamp(c[1], c[2], c[3]),
        SCR_SEARCH_ROUTE => Proc_searchRoute(c[1], c[2], c[3]),
        SCR_CLERK_ACTION => Proc_clerkAction(c[1], c[2], c[3]),
        SCR_MOVE_TENANT_CENTER => Proc_moveTenantCenter(c[1], c[2], c[3]),
        _ => false, // unknown: the queue stands still until somebody clears it
    };

    /// <summary>A wait of n holds for n − 1 steps; the next command runs in the n-th.</summary>
    bool Wait(int[] command)
    {
        if (command[2] == 1) flg_disp = false;
        return --command[1] <= 0;
    }
}
