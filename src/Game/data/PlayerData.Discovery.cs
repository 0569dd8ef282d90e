namespace data_lumo;

// What has been found, and small questions about the store.
public partial class PlayerData
{
    /// <summary>Buildings that the store's own district brings: finished investments, model.</summary>
    static readonly (int Level, int Model)[] specialModels =
        [(2, SP_TENANT_BUS), (7, SP_TENANT_STATION), (9, SP_TENANT_TENBOUDAI), (10, SP_TENANT_PURANETA), (11, SP_TENANT_HELI)];

    /// <summary>Into the build menu: equipment behind the others, everything else in front.</summary>
    public void DiscoverTenant(ChipModel new_model)
    {
        chipModel_find[new_model.id_] = true;
        if (new_model.category_ == ChipModel.CATEGORY_ENVIRONMENT) getModelOrder_v.Add(new_model.id_);
        else if (new_model.category_ != ChipModel.CATEGORY_WORKSHOP || !getModelOrder_v.Contains(new_model.id_)) getModelOrder_v.Insert(0, new_model.id_);
    }

    /// <summary>A sight can be built only once.</summary>
    public void LostTenant(ChipModel lost_model)
    {
        if (lost_model.category_ == ChipModel.CATEGORY_SIGHTSEEING) getModelOrder_v.RemoveElement(lost_model.id_);
    }

    public void DiscoverClerk(Clerk new_clerk) => clerk_find[new_clerk.id_] = true;
    public void DiscovertCustomer(Customer new_customer) => customer_find[new_customer.id_] = true;

    /// <summary>Can it be built, or does it stand somewhere?</summary>
    public bool ChExistModel(int model_id)
    {
        if (getModelOrder_v.Contains(model_id) || ChTenantExistDepart(model_id)) return true;
        if (model_id is not (SP_TENANT_BUS or SP_TENANT_STATION or SP_TENANT_HELI)) return false;
        foreach (var row in Map.GetInstance().tenant)
            foreach (var cell in row)
                if (cell.flg_exist && cell.chip_tenant?.id_ == model_id) return true;
        return false;
    }

    public void ChSpecialModel()
    {
        int level = apdat_.apart_area[ApartArea.AREA_ID_DEPART].task_lv;
        foreach (var (needed, model) in specialModels)
            if (level >= needed && !ChExistModel(model)) DiscoverTenant(apdat_.chipModels_K_[model]);
    }

    public void CreateEquipBuildV()
    {
        equipBuild_v.Clear();
        foreach (var model in apdat_.chipModels_K_)
            if (model?.kind_ == TenantData.KIND_EQUIPMENT) equipBuild_v.Add(model);
    }

    public ChipModel GetEquipBuildModel(int equipBuild_id) => equipBuild_v[equipBuild_id];
    public int GetEquipBuildIndex(ChipModel model) => equipBuild_v.IndexOf(model);

    public int GetClerkIdFromFloor(int floor) => clerk_id[ClerkBand(floor)];

    static int ClerkBand(int floor) => floor switch { >= 5 and <= 8 => 2, >= 9 and <= 12 => 1, >= 13 and <= 16 => 0, _ => 3 };

    /// <summary>Gives four floors another clerk, or none. Their shops become better or worse at once.</summary>
    public void SetClerk(int band, int clerk)
    {
        clerk_id[band] = clerk;
        foreach (var shop in tenantData_v)
            if (ClerkBand(shop.parent.floor) == band) shop.SetParamData();
    }

    public void AddHeart(int value)
    {
        num_heart = Math.Min(num_heart + value, HEART_MAX);
        getNum_heart += value;
    }

    public void SubHeart(int value) => num_heart = Math.Max(num_heart - value, 0);

    public void CntCustomerAllTime()
    {
        numCustomer_allTime++;
        if (numCustomer_allTime == 1 && AppData.FirstTime(ref flg_eventAct, EVENT_ACT_INIT_CUSTOMER)) StoreNews.FirstCustomer();
        if (numCustomer_allTime == 1000 && AppData.FirstTime(ref flg_eventAct3, EVENT_ACT3_CUSTOMER1000)) StoreNews.ThousandVisitors();
    }

    /// <summary>A shop has closed because it was sold out.</summary>
    public void CntLostItem(TenantData t_data)
    {
        if (++num_lostItem == 10 && AppData.FirstTime(ref flg_eventAct3, EVENT_ACT3_INIT_LOSTITEM)) StoreNews.OftenSoldOut(t_data);
    }

    /// <summary>The first number that no shop of this model has.</summary>
    public int GetNumberShop(int purpose_tenantId)
    {
        int number = 0;
        while (tenantData_v.Exists(shop => shop.parent.chip_tenant?.id_ == purpose_tenantId && shop.number_shop == number)) number++;
        return number;
    }

    public bool ChTenantExistDepart(int model_id)
    {
        foreach (var shop in tenantData_v)
            if (shop.parent.chip_tenant?.id_ == model_id) return true;
        return false;
    }
}
