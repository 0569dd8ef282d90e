namespace data_lumo;

// Quality, fame, price, upkeep and stock: always derived from scratch, out of the model, the level and what is around.
public partial class TenantData
{
    /// <summary>Which of <see cref="FLOOR_BOUNUS_FLOOR"/> a floor row has: near the top, in the middle, underground; −1 none.</summary>
    public static int GetFloorBand(int row) => row >= 14 ? 0 : row >= 9 ? 1 : row < Map.OFF_GFLOOR ? 2 : -1;

    const int QualityNews = 100, FameNews = 200;

    public void SetParamData() => SetParamData(0, null);

    /// <param name="flg_efEquip">1: a piece of equipment has just been built, and the shop may show that it gains from it.</param>
    /// <param name="equipTenantData">That equipment.</param>
    public void SetParamData(int flg_efEquip, TenantData? equipTenantData)
    {
        ChipModel model = Model;
        bonus_num = 0;
        num_serviceEquip = model.num_itemEquip;
        quality = AtLevel(model.quality_) + tenant_bonusParam[BONUSP_QUALITY];
        topic = AtLevel(model.topic_) + tenant_bonusParam[BONUSP_TOPIC];
        income = AtLevel(model.income_);
        upkeep = AtLevel(model.upkeep_);
        stock_max = AtLevel(model.stock_) + tenant_bonusParam[BONUSP_STOCKMAX];

        AddSpecialFloors();
        AddClerk(model);
        if (flg_equipBonus != 0) AddEquipment(flg_efEquip != 0 ? equipTenantData : null);
        AddFloor(model);
        AddServices();
        stock = Math.Min(Math.Min(stock, stock_max), SHOWN_MAX);

        if (quality >= QualityNews && AppData.FirstTime(ref p_data.flg_eventAct3, PlayerData.EVENT_ACT3_INIT_QUALITY100)) apdat_.ExecEvent(QualityEvent, StoreAndModel);
        if (topic >= FameNews && AppData.FirstTime(ref p_data.flg_eventAct3, PlayerData.EVENT_ACT3_INIT_TOPIC200)) apdat_.ExecEvent(FameEvent, StoreAndModel);
    }

    int AtLevel(int[] range) => AtLevel(range, tenant_lv);
    static int AtLevel(int[] range, int level) => GameUtil.RateConvert(level, 0, LV_MAX - 1, range[0], range[1], true);

    /// <summary>Quality, fame, price, upkeep and stock as they are at another level: bonuses and services stay.</summary>
    public int[] GetTenantParamLv(int lv)
    {
        return [At(GetQuality(), Model.quality_), At(GetTopic(), Model.topic_), At(GetIncome(), Model.income_), At(GetUpkeep(), Model.upkeep_), At(GetStock_max(), Model.stock_)];

        int At(int now, int[] range) => now + AtLevel(range, lv) - AtLevel(range);
    }

    void AddSpecialFloors()
    {
        SpFloor[] all = apdat_.spFloor;
        for (int i = 0; i < all.Length; i++)
        {
            if ((flg_spFloor & 1 << i) == 0) continue;
            quality += Math.Max(all[i].quality_, 0);
            topic += Math.Max(all[i].topic_, 0);
            income += Math.Max(all[i].income_, 0);
            bonus_num++;
        }
    }

    void AddClerk(ChipModel model)
    {
        int id = p_data.GetClerkIdFromFloor(parent.floor);
        if (id == PlayerData.CLERK_ID_NONE || apdat_.clerk[id].bonus_tenantKind_ != model.kind_) return;
        quality += apdat_.clerk[id].bonus_param_;
        bonus_num++;
    }

    /// <summary>Of each equipment model the most famous one on the floor counts.</summary>
    void AddEquipment(TenantData? justBuilt)
    {
        for (int i = 0; i < p_data.equipBuild_v.Count; i++)
        {
            if ((flg_equipBonus & 1 << i) == 0) continue;
            int fame = 0;
            foreach (TenantData shop in p_data.tenantData_v)
                if (shop.parent.floor == parent.floor && shop.Model.id_ == p_data.equipBuild_v[i].id_) fame = Math.Max(fame, shop.GetTopic());
            topic += fame;
            bonus_num++;
            if (justBuilt?.GetTopic() == fame) ShowEquipmentBonus();
        }
    }

    void ShowEquipmentBonus()
    {
        Vector3D corner = Map.GetInstance().GetScreenPosFromAdress(parent.house_number, parent.floor, parent.ef_screenPos);
        parent.ef_equipBonus.SetInitData(
            0, 0, EffectObj.EFMODE_V0, 0, Tenant.EF_EQUIPBONUS_DIS, Tenant.EF_EQUIPBONUS_TIME, 0, Tenant.EF_EQUIPBONUS_STOP_TIME,
            (int)corner.x, (int)corner.y);
    }

    void AddFloor(ChipModel model)
    {
        int row = parent.floor;
        foreach (int liked in model.like_floor ?? [])
        {
            if (liked != row) continue;
            quality += FLOOR_BOUNUS_LIKE[row][0];
            topic += FLOOR_BOUNUS_LIKE[row][1];
            bonus_num++;
        }
        int band = GetFloorBand(row);
        if (band < 0 || model.kind_ == KIND_EQUIPMENT) return;
        topic += FLOOR_BOUNUS_FLOOR[band];
        bonus_num++;
    }

    void AddServices()
    {
        for (int i = 0; i < num_serviceEquip; i++)
        {
            if (service_id[i] == -1 || !service_onOff[i]) continue;
            Service service = apdat_.service[service_id[i]];
            quality += service.quality_;
            topic += service.topic_;
            income += service.income_;
            upkeep += service.upkeep_;
            stock_max += service.stockMax_;
        }
    }
}
