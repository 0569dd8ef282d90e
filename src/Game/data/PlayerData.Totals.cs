namespace data_lumo;

// Sums over all shops, and the share against the rival.
public partial class PlayerData
{
    /// <summary>Districts that both stores compete for: homes, offices, park.</summary>
    static readonly int[] outerAreas = [ApartArea.AREA_ID_HOUSE, ApartArea.AREA_ID_OFFICE, ApartArea.AREA_ID_PARK];

    readonly int[] areaEva_ = new int[4];

    /// <summary>After every change of the shops.</summary>
    public void SetDapartData()
    {
        depart_upkeep = depart_averageIncome = depart_charm = depart_topic = depart_serving = depart_romance = 0;
        foreach (var shop in tenantData_v)
        {
            depart_charm += shop.GetQuality();
            depart_topic += shop.GetTopic();
            depart_serving += shop.GetServing();
            depart_romance += shop.GetRomance();
            depart_upkeep += shop.GetUpkeep();
            depart_averageIncome += shop.GetIncome();
        }
        if (tenantData_v.Count > 0) depart_averageIncome /= tenantData_v.Count;
    }

    /// <summary>After every change on a floor: its shops gain from each other.</summary>
    public void SetFloorData(int floor)
    {
        foreach (var shop in tenantData_v)
            if (shop.parent.floor == floor) shop.SetParamData();
    }

    /// <summary>Stairs, escalators and unbroken shafts, each once.</summary>
    public void CalNumDepartObj()
    {
        num_stair = num_escalator = num_elevator = 0;
        foreach (var row in Map.GetInstance().tenant)
            foreach (var cell in row)
            {
                if (cell.chip_step != null && cell.IsStepHead)
                {
                    if (cell.chip_step.type_ == Tenant.TYPE_STAIR) num_stair++;
                    else num_escalator++;
                }
                if (cell.IsShaft && cell.IsHead) num_elevator++;
            }
    }

    /// <summary>Once the tables are there.</summary>
    public void SetTenantKindRate()
    {
        for (int kind = 0; kind < tenantKind_rate.Length; kind++)
        {
            int count = apdat_.chipModels_K_.Count(model => model?.kind_ == kind);
            tenantKind_rate[kind] = count == 0 ? 0 : 100f / count;
        }
    }

    public void SetTenantKindPoint()
    {
        Array.Clear(depart_kindPoint);
        int sum = 0;
        foreach (var shop in tenantData_v)
        {
            int kind = shop.parent.chip_tenant!.kind_;
            if (kind == TenantData.KIND_ELSE) continue;
            int points = (int)(tenantKind_rate[kind] * (shop.tenant_lv + 8));
            depart_kindPoint[kind] += points;
            sum += points;
        }
        for (int kind = 0; kind < depart_kindParsent.Length; kind++) depart_kindParsent[kind] = sum == 0 ? 0 : depart_kindPoint[kind] * 100 / sum;
    }

    /// <summary>How the three outer districts judge the store, and how much opinions differ. The next call overwrites it.</summary>
    public int[] GetAreaEva()
    {
        SetTenantKindPoint();
        int shops = GameUtil.RateConvert(depart_kindPoint.Sum(), 0, 20000, 0, 1000, true);
        for (int i = 0; i < outerAreas.Length; i++)
        {
            var area = apdat_.apart_area[outerAreas[i]];
            areaEva_[i] = (shops * 60 + GameUtil.RateConvert(area.task_lv, 0, area.task_data.Count, 0, 1000, true) * 40) / 100;
        }
        areaEva_[3] = GameUtil.RateConvert(shops, 0, 1000, 22, 67, true);
        return areaEva_;
    }

    public void SetDepartSharePoint()
    {
        int[] eva = GetAreaEva();
        var rival = Rival.GetInstance();
        for (int i = 0; i < outerAreas.Length; i++)
        {
            int other = rival.eva_[i] + rival.strong_[i] + rival.decline_;
            depart_share[i] = GameUtil.RateConvert(eva[i], other - eva[3], other + eva[3], 20, 100, true);
            rival.rival_share[0][i] = 100 - depart_share[i];
        }
    }

    /// <summary>Draws the known customers who shop at the rival's this month.</summary>
    public void SetCustomerInRivalDepart()
    {
        foreach (var guest in apdat_.customer) guest.flg_inRivalDepart = false;
        if (!Rival.GetInstance().ChExistNow()) return;
        for (int i = 0; i < outerAreas.Length; i++)
        {
            int known = 0;
            foreach (var guest in apdat_.customer)
                if (IsUndecided(guest, outerAreas[i])) known++;
            if (known is 0 or > 100) continue;
            int lost = (100 - depart_share[i]) / (100 / known), range = Math.Max(known - lost + 1, 0);
            for (; lost > 0; lost--) SendToRival(outerAreas[i], GameUtil.Random(range));
        }
    }

    /// <summary>Known, and not at the rival's yet.</summary>
    bool IsUndecided(Customer guest, int area) => guest.apartArea_id_ == area && customer_find[guest.id_] && !guest.flg_inRivalDepart;

    /// <summary>Nobody goes when nobody is left.</summary>
    void SendToRival(int area, int place)
    {
        foreach (var guest in apdat_.customer)
        {
            if (!IsUndecided(guest, area) || place-- > 0) continue;
            guest.flg_inRivalDepart = true;
            return;
        }
    }
}
