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
        int fame = topic;
        bonus_num = 0;
        num_serviceEquip = model.num_itemEquip;
        quality = AtLevel(model.quality_) + tenant_bonusParam[BONUSP_QUALITY];
        topic = AtLevel(model.topic_) + tenant_bonusParam[BONUSP_TOPIC];
        income = AtLevel(model.income_);
        upkeep = AtLevel(model.upkeep_);
        stock_max = AtLevel(model.stock_) + tenant_bonusParam[BONUSP_STOCKMAX];

        foreach (var bonus in Bonuses())
        {
            quality += bonus.Quality;
            topic += bonus.Fame;
            income += bonus.Price;
            bonus_num++;
            if (flg_efEquip != 0 && bonus.Kind == BonusOf.Equipment && equipTenantData?.GetTopic() == bonus.Fame) ShowEquipmentBonus();
        }
        AddServices();
        stock = Math.Min(Math.Min(stock, stock_max), SHOWN_MAX);
        p_data.SetDapartData();    // or the town would hear of more fame only when something is built, or the game loaded
        if (model.kind_ == KIND_EQUIPMENT && topic != fame) p_data.SetFloorData(parent.floor);

        if (quality >= QualityNews && AppData.FirstTime(ref p_data.flg_eventAct3, PlayerData.EVENT_ACT3_INIT_QUALITY100)) StoreNews.GoodQuality(this);
        if (topic >= FameNews && AppData.FirstTime(ref p_data.flg_eventAct3, PlayerData.EVENT_ACT3_INIT_TOPIC200)) StoreNews.GreatFame(this);
    }

    int AtLevel(int[] range) => AtLevel(range, tenant_lv);
    static int AtLevel(int[] range, int level) => GameUtil.RateConvert(level, 0, LV_MAX - 1, range[0], range[1], true);

    /// <summary>Quality, fame, price, upkeep and stock that a model has of itself at a level, which counts from 0.</summary>
    public static int[] GetTenantBaseParam(ChipModel model, int lv) =>
        [AtLevel(model.quality_, lv), AtLevel(model.topic_, lv), AtLevel(model.income_, lv), AtLevel(model.upkeep_, lv), AtLevel(model.stock_, lv)];

    /// <summary>The shop's own as they are at another level: bonuses and services stay.</summary>
    public int[] GetTenantParamLv(int lv)
    {
        int[] figures = [GetQuality(), GetTopic(), GetIncome(), GetUpkeep(), GetStock_max()];
        int[] now = GetTenantBaseParam(Model, tenant_lv), then = GetTenantBaseParam(Model, lv);
        for (int i = 0; i < figures.Length; i++) figures[i] += then[i] - now[i];
        return figures;
    }

    public enum BonusOf { SpecialFloor, Clerk, Equipment, LikedFloor, Height }

    /// <summary>What lies around a shop and raises its figures.</summary>
    /// <param name="Id">Place in the table of special floors, clerks, equipment or heights.</param>
    public readonly record struct Bonus(BonusOf Kind, int Id = -1, int Quality = 0, int Fame = 0, int Price = 0);

    public IEnumerable<Bonus> Bonuses()
    {
        int row = parent.floor;
        for (int i = 0; i < apdat_.spFloor.Length; i++)
            if ((flg_spFloor & 1 << i) != 0 && apdat_.spFloor[i] is var special)
                yield return new(BonusOf.SpecialFloor, i, Math.Max(special.quality_, 0), Math.Max(special.topic_, 0), Math.Max(special.income_, 0));
        int clerk = p_data.GetClerkIdFromFloor(row);
        if (clerk != PlayerData.CLERK_ID_NONE && apdat_.clerk[clerk].bonus_tenantKind_ == Model.kind_)
            yield return new(BonusOf.Clerk, clerk, Quality: apdat_.clerk[clerk].bonus_param_);
        for (int i = 0; i < p_data.equipBuild_v.Count; i++)
            if ((flg_equipBonus & 1 << i) != 0) yield return new(BonusOf.Equipment, i, Fame: FameOfEquipment(p_data.equipBuild_v[i]));
        foreach (int liked in Model.like_floor ?? [])
            if (liked == row) yield return new(BonusOf.LikedFloor, Quality: FLOOR_BOUNUS_LIKE[row][0], Fame: FLOOR_BOUNUS_LIKE[row][1]);
        if (Model.kind_ != KIND_EQUIPMENT && GetFloorBand(row) is >= 0 and var band) yield return new(BonusOf.Height, band, Fame: FLOOR_BOUNUS_FLOOR[band]);
    }

    /// <summary>Of several on the floor the most famous one counts.</summary>
    int FameOfEquipment(ChipModel equipment)
    {
        int fame = 0;
        foreach (var shop in p_data.tenantData_v)
            if (shop.parent.floor == parent.floor && shop.Model.id_ == equipment.id_) fame = Math.Max(fame, shop.GetTopic());
        return fame;
    }

    void ShowEquipmentBonus()
    {
        Vector3D corner = Map.GetInstance().GetScreenPosFromAdress(parent.house_number, parent.floor, parent.ef_screenPos);
        parent.ef_equipBonus.SetInitData(
            0, 0, EffectObj.EFMODE_V0, 0, Tenant.EF_EQUIPBONUS_DIS, Tenant.EF_EQUIPBONUS_TIME, 0, Tenant.EF_EQUIPBONUS_STOP_TIME,
            (int)corner.x, (int)corner.y);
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
