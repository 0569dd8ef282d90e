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

    const int FinishedTalk = 49, RequestTalk = 63, FirstRequestTalk = 69, RuvodTalk = 110, OstrelTalk = 111, FirstMonth = 5;

    /// <summary>Talks about shops and stories that an investment brings, by its parameter.</summary>
    static readonly (int Param, int Talk)[] storyTalks = [(3, 99), (4, 100), (6, 98), (7, 108), (8, 109)];

    string StoreName => apdat_.save_.strs[AppData.SAVES_NAME]!;
    void Push(SubForm page) => apdat_.frmTest_.Push(page);

    public static void SetTaskData(ApartArea[] areas, ApartProject2[] projects)
    {
        foreach (var area in areas) area.task_data.Clear();
        foreach (var project in projects) areas[project.area_id_].task_data.Add(project);
    }

    /// <summary>One step of a running investment.</summary>
    public void Update(int progress)
    {
        if (task_state != TASK_STATE_ACTING || (task_restCnt -= progress) > 0) return;
        (task_state, task_restCnt) = (TASK_STATE_CLEAR, 0);
        var project = task_data[task_index];
        Push(SubForm.MakeTalkForm(FinishedTalk, $"{MyFormBase.LT(AREA_NAME[project.area_id_])}\t{project.name_}"));
        Apply(project);
        WelcomeNeighbours();
        task_lv++;
    }

    void Apply(ApartProject2 project)
    {
        var area = apdat_.apart_area[project.area_id_];
        int param = project.event_param_;
        switch (project.event_id_)
        {
            case EVENT_ID_BUILD:
                apart_img_id[project.block_id_] = param;
                break;
            case EVENT_ID_WEATHER:
                Push(new(SubForm.TYPE_EVENT_PROJECT_WEATHER, param));
                area.step_rain += param;
                break;
            case EVENT_ID_BUSINESS:
                Push(new(SubForm.TYPE_EVENT_PROJECT_BUSINESS, param));
                area.step_business += param;
                break;
            case EVENT_ID_TENANT:
                Push(new(SubForm.TYPE_DEPART_POLICY_EVENT_T, param));
                break;
            case EVENT_ID_EXPAND:
                Push(new(SubForm.TYPE_EVENT_EXPAND, param));
                break;
        }
    }

    /// <summary>People who move in with this investment become known.</summary>
    void WelcomeNeighbours()
    {
        SubForm.customer_v.RemoveAllElements();
        for (int i = 0; i < apdat_.customer.Length; i++)
        {
            var guest = apdat_.customer[i];
            if (guest.apartArea_id_ != id_ || guest.appearApart_taskId_ != task_lv || p_data.customer_find[i]) continue;
            p_data.DiscovertCustomer(guest);
            SubForm.customer_v.AddElement(guest);
        }
        if (!SubForm.customer_v.IsEmpty()) Push(new(SubForm.TYPE_EVENT_NEWCUSTOMER, id_));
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
        apdat_.frmTest_.Regist_topHelp(MyFormBase.LT("<0>に投資計画を追加", AREA_NAME[project.area_id_]));
        p_data.flg_newMark |= PlayerData.NEWMARK_APARTAREA;
        if (AppData.FirstTime(ref p_data.flg_game, PlayerData.GAME_OPEN_AREAAPART)) apdat_.frmTest_.Regist_topHelp("ﾒﾆｭｰ｢投資｣が追加されました", 60);
        if ((project.flag_ & ApartProject2.FLAG_PLEASE) != 0) Ask(project);
        else if (project.event_id_ == EVENT_ID_TENANT)
            foreach (var (param, talk) in storyTalks)
                if (param == project.event_param_) Push(SubForm.MakeTalkForm(talk, StoreName));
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
        SubForm talk;
        if (project.c_id == Customer.ID_RUVOD) talk = SubForm.MakeTalkForm(RuvodTalk, null);
        else if (project.c_id == Customer.ID_OSTREL) talk = SubForm.MakeTalkForm(OstrelTalk, null);
        else if (project.term_tenantId_ is [>= 0 and var model, ..])
        {
            string area = MyFormBase.LT(AREA_NAME[project.area_id_]);
            talk = SubForm.MakeTalkForm(RequestTalk, $"{apdat_.chipModels_K_[model].name_}\t{StoreName}\t{area}");
        }
        else return;
        talk.humanCharaIndex_ = project.c_id;
        Push(talk);
        bool ordinary = project.c_id != Customer.ID_RUVOD && project.c_id != Customer.ID_OSTREL;
        if (ordinary && AppData.FirstTime(ref p_data.flg_eventAct, PlayerData.EVENT_ACT_INIT_REQUEST)) Push(SubForm.MakeTalkForm(FirstRequestTalk, null));
    }
}
