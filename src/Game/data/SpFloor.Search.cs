namespace data_lumo;

// Looks for neighbours that raise each other: special floors, and equipment, which raises its whole floor.
public partial class SpFloor
{
    static AppData apdat_ => AppData.GetInstance();
    static PlayerData p_data => PlayerData.GetInstance();

    static bool IsBuilding(Tenant cell) =>
        cell is { flg_exist: true, chip_tenant: not null } && cell.chip_tenant.type_ is not (Tenant.TYPE_ELEVATOR or Tenant.TYPE_ENTRANCE);

    /// <summary>The head of the building that touches this one.</summary>
    /// <param name="direct">−1 on the left, 1 on the right.</param>
    public static Tenant? ChPutTenant(Tenant base_t2, int direct)
    {
        Tenant[] row = Map.GetInstance().tenant[base_t2.body_y[Tenant.ID_TENANT]];
        int left = base_t2.body_x[Tenant.ID_TENANT], column = direct < 0 ? left - 1 : left + base_t2.size_yoko[Tenant.ID_TENANT];
        if (column < 0 || column >= row.Length || !IsBuilding(row[column])) return null;
        return row[column].Head;
    }

    /// <summary>The first special floor that the three form, or −1.</summary>
    public static int Ch_spFloor(Tenant t1, Tenant t2, Tenant t3)
    {
        SpFloor[] all = apdat_.spFloor;
        int a = t1.chip_tenantId, b = t2.chip_tenantId, c = t3.chip_tenantId;
        for (int i = 0; i < all.Length; i++)
        {
            int[] ids = all[i].spFloorId;
            for (int j = 0; j < ids.Length; j++)
            {
                int other = ids[(j + 1) % 3], last = ids[(j + 2) % 3];
                if (a == ids[j] && (b == other && c == last || b == last && c == other)) return i;
            }
        }
        return -1;
    }

    /// <summary>Looks around a shop that has just opened or moved here.</summary>
    public static void Ch_spFloorMain(Tenant build_tenant)
    {
        Tenant? left = ChPutTenant(build_tenant, -1), right = ChPutTenant(build_tenant, 1);
        bool found = Join(left == null ? null : ChPutTenant(left, -1), left, build_tenant);
        found |= Join(left, right, build_tenant);
        found |= Join(right, right == null ? null : ChPutTenant(right, 1), build_tenant);
        if (found && AppData.FirstTime(ref p_data.flg_eventAct3, PlayerData.EVENT_ACT3_INIT_SPFLOOR)) StoreNews.FirstSpecialFloor();
        SetDepartSpFloorInfo();
    }

    static bool Join(Tenant? first, Tenant? second, Tenant newShop)
    {
        if (first == null || second == null) return false;
        int i = Ch_spFloor(first, second, newShop);
        if (i < 0) return false;
        bool isKnown = ((newShop.tenantData?.flg_spFloor ?? 0) & 1 << i) != 0;    // a neighbour has opened a moment ago
        first.SetSpFloorData(i, 1);
        second.SetSpFloorData(i, 1);
        newShop.SetSpFloorData(i, 1);
        if (!isKnown) PlayerData.Notice(Language.LT("<0>、三軒そろいました！", apdat_.spFloor[i].name_));
        p_data.Cal_departSalePoint(PlayerData.SALEPID_SPFLOOR, p_data.spFloor_numFind[i] ? 0 : 1);
        p_data.spFloor_numFind[i] = true;
        return true;
    }

    /// <summary>Finds the special floors of a row anew, after something there was torn down or moved.</summary>
    public static void SetSpFloorData(int floor, int flg_effect)
    {
        foreach (TenantData shop in p_data.tenantData_v)
            if (shop.parent.floor == floor) shop.flg_spFloor = 0;
        foreach (Tenant cell in Map.GetInstance().tenant[floor])
        {
            if (!IsBuilding(cell) || !cell.IsHead) continue;
            if (ChPutTenant(cell, 1) is not { } next || ChPutTenant(next, 1) is not { } last) continue;
            int i = Ch_spFloor(next, last, cell);
            if (i < 0) continue;
            next.SetSpFloorData(i, flg_effect);
            last.SetSpFloorData(i, flg_effect);
            cell.SetSpFloorData(i, flg_effect);
            p_data.spFloor_numFind[i] = true;
        }
        SetDepartSpFloorInfo();
    }

    /// <summary>Which special floors stand in the store?</summary>
    public static void SetDepartSpFloorInfo()
    {
        int standing = 0;
        foreach (TenantData shop in p_data.tenantData_v) standing |= shop.flg_spFloor;
        for (int i = 0; i < apdat_.spFloor.Length; i++) p_data.spFloor_numExist[i] = (standing & 1 << i) != 0;
    }

    /// <summary>Which known special floors could be built with the known models?</summary>
    public static void SetDepartSpFloorBuild()
    {
        for (int i = 0; i < apdat_.spFloor.Length; i++)
            p_data.spFloor_numBuild[i] = p_data.spFloor_numFind[i] && Array.TrueForAll(apdat_.spFloor[i].spFloorId, id => p_data.chipModel_find[id]);
    }

    /// <summary>Finds anew which equipment raises the shops of a row.</summary>
    /// <param name="flg_ef">1: equipment has just been built, so the shops' figures follow at once and show it.</param>
    public static void SetEquipmentBonus(int floor, int flg_ef)
    {
        Tenant[] row = Map.GetInstance().tenant[floor];
        foreach (Tenant cell in row)
            if (cell.tenantData != null) cell.tenantData.flg_equipBonus = 0;
        foreach (Tenant cell in row)
        {
            if (!IsBuilding(cell) || cell.tenantData == null || cell.chip_tenant!.kind_ != TenantData.KIND_EQUIPMENT) continue;
            int bit = 1 << p_data.GetEquipBuildIndex(cell.chip_tenant);
            foreach (TenantData shop in p_data.tenantData_v)
            {
                if (shop.parent.floor != floor || shop.parent.chip_tenant!.kind_ == TenantData.KIND_EQUIPMENT) continue;
                shop.flg_equipBonus |= bit;
                if (flg_ef != 0) shop.SetParamData(flg_ef, cell.tenantData);
            }
        }
    }
}
