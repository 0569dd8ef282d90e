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

    const int FirstMonth = 5;

    /// <summary>What runs here, or is offered. A district may have no plans at all.</summary>
    public ApartProject2? Project => task_index < task_data.Count ? task_data[task_index] : null;

    public static void SetTaskData(ApartArea[] areas, ApartProject2[] projects)
    {
        foreach (var area in areas) area.task_data.Clear();
        foreach (var project in projects) areas[project.area_id_].task_data.Add(project);
    }

    /// <summary>The player pays for the investment that is offered.</summary>
    public void Begin()
    {
        p_data.Spend(Project!.cost_, PlayerData.REPORT_APARTAREA);
        (task_state, task_restCnt) = (TASK_STATE_ACTING, Project.Ticks);
    }

    /// <summary>One step of a running investment.</summary>
    public void Update(int progress)
    {
        if (task_state != TASK_STATE_ACTING || (task_restCnt -= progress) > 0) return;
        (task_state, task_restCnt) = (TASK_STATE_CLEAR, 0);
        var project = task_data[task_index];
        StoreNews.ProjectFinished(project);
        Apply(project);
        WelcomeNeighbours();
        task_lv++;
    }

    void Apply(ApartProject2 project)
    {
        var area = apdat_.apart_area[project.area_id_];
        int param = project.event_param_;
        if (project.event_id_ == EVENT_ID_BUILD) apart_img_id[project.block_id_] = param;
        else if (project.event_id_ == EVENT_ID_WEATHER) area.step_rain += param;
        else if (project.event_id_ == EVENT_ID_BUSINESS) area.step_business += param;
    }

    /// <summary>People who move in with this investment become known.</summary>
    void WelcomeNeighbours()
    {
        var guests = apdat_.customer.Where((guest, i) => guest.apartArea_id_ == id_ && guest.appearApart_taskId_ == task_lv && !p_data.customer_find[i]).ToList();
        guests.ForEach(p_data.DiscovertCustomer);
        if (guests.Count > 0) StoreNews.NewNeighbours(id_, guests);
    }

    /// <summary>Offers the next investment when its shops stand.</summary>
    public void Update_week()
    {
        int[] save = apdat_.save_.ints;
        if (task_state is not (TASK_STATE_CLEAR or TASK_STATE_INIT) || (id_ == AREA_ID_DEPART && p_data.depart_lv < 1)) return;
        if (save[AppData.SAVEI_YEAR] == 0 && save[AppData.SAVEI_MONTH] < FirstMonth) return;
        if (task_lv >= task_data.Count || !IsPossible(task_data[task_lv])) return;
        if (task_state == TASK_STATE_CLEAR) task_index++;
        task_state = TASK_STATE_NONSELECT;
        var project = task_data[task_index];
        PlayerData.Notice(Language.LT("<0>に投資計画を追加", AREA_NAME[project.area_id_]));
        p_data.flg_newMark |= PlayerData.NEWMARK_APARTAREA;
        if (AppData.FirstTime(ref p_data.flg_game, PlayerData.GAME_OPEN_AREAAPART)) PlayerData.Notice("ﾒﾆｭｰ｢投資｣が追加されました", 60);
        if ((project.flag_ & ApartProject2.FLAG_PLEASE) != 0) Ask(project);
        else if (project.event_id_ == EVENT_ID_TENANT) StoreNews.StoryAhead(project);
    }

    bool IsPossible(ApartProject2 project)
    {
        for (int i = 0; i < project.term_tenantId_.Length; i++)
        {
            int model = project.term_tenantId_[i], level = project.term_tenantLv_[i];
            if (!p_data.tenantData_v.Exists(shop => shop.parent.chip_tenant?.id_ == model && shop.tenant_lv + 1 >= level)) return false;
        }
        return true;
    }

    /// <summary>Somebody comes and asks for it.</summary>
    void Ask(ApartProject2 project)
    {
        Log.Info($"■ApartArea update_week() next_project.img_id = {project.c_id}, apdat_.customer[Customer.ID_RUVOD].imgId_ = {apdat_.customer[Customer.ID_RUVOD].imgId_}");
        bool ordinary = project.c_id != Customer.ID_RUVOD && project.c_id != Customer.ID_OSTREL;
        if (ordinary && project.term_tenantId_ is not [>= 0, ..]) return;
        StoreNews.Request(project);
        if (ordinary && AppData.FirstTime(ref p_data.flg_eventAct, PlayerData.EVENT_ACT_INIT_REQUEST)) StoreNews.FirstRequest();
    }
}
