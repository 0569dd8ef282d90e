namespace data_lumo;

/// <summary>The investments of a district: offered one at a time, paid for by the player, finished after some weeks.</summary>
public partial class ApartArea
{
    public const int TASK_STATE_INIT = -1, TASK_STATE_NONSELECT = 0, TASK_STATE_ACTING = 1, TASK_STATE_CLEAR = 2;

    /// <summary>What an investment does.</summary>
    public const int EVENT_ID_ELSE = 0, EVENT_ID_BUILD = 1, EVENT_ID_WEATHER = 2, EVENT_ID_BUSINESS = 3, EVENT_ID_TENANT = 4, EVENT_ID_EXPAND = 5;

    public readonly VList<ApartProject2> task_data = [];

    /// <summary>Finished investments; place of the one that is offered, running or last finished; its state; ticks left.</summary>
    public int task_lv, task_index, task_state, task_restCnt;

    public static void SetTaskData(ApartArea[] areas, ApartProject2[] projects) => throw new NotImplementedException();
    public void Update(int progress) => throw new NotImplementedException();
    public void Update_week() => throw new NotImplementedException();
}
