namespace game_lumo;

// What changes in the store when something is built, moved or torn down.
public partial class Map
{
    /// <summary>What can be torn down in a cell, besides its <see cref="Tenant.ID_TENANT"/> and <see cref="Tenant.ID_STEP"/>.</summary>
    public const int BareFloor = 2;

    const int RefundOfLevel = 50;

    /// <param name="direct">Upper end of stairs: 0 right, 1 left.</param>
    public void Build(ChipModel model, int column, int row, int direct = 0)
    {
        p_data.LostTenant(model);
        ResetUnderExplain();
        Occupy(model, column, row, direct);
        if (model.type_ == Tenant.TYPE_TENANT) OpenShop(tenant[row][column]);
        StartVehicle(model, column, row);
        if (model.IsStep) TempNode.Mark_step(model, column, row, direct);
        if (IsAttraction(model)) p_data.Cal_departSalePoint(PlayerData.SALEPID_BUILDTENANT, model.season_id);
        FindWays();    // a shop may close a gap between two pieces of a floor
        SpFloor.SetEquipmentBonus(row, model.kind_ == TenantData.KIND_EQUIPMENT ? 1 : 0);
        p_data.SetFloorData(row);
    }

    void Occupy(ChipModel model, int column, int row, int direct = 0, bool finished = false)
    {
        for (int y = row; y < row + model.size_tate_; y++)
            for (int x = column; x < column + model.size_yoko_; x++)
            {
                tenant[y][x].Build(model, column, row, model.size_yoko_, model.size_tate_, direct);
                if (finished) tenant[y][x].construction_cnt = 0;
            }
    }

    /// <summary>Business data for a new shop, or those that it had elsewhere.</summary>
    static void OpenShop(Tenant head, TenantData? moved = null)
    {
        var shop = head.tenantData = new(head);
        shop.Build_initParam();
        if (moved != null) TenantData.Copy(moved, shop);
        p_data.SetTenantData(shop);
        p_data.SetDapartData();
    }

    /// <summary>What people come for: shops and stops.</summary>
    static bool IsAttraction(ChipModel model) =>
        model.type_ is Tenant.TYPE_TENANT or Tenant.TYPE_STATION or Tenant.TYPE_BUS or Tenant.TYPE_HELI;

    static void StartVehicle(ChipModel model, int column, int row)
    {
        var vehicles = VehicleManager.GetInstance();
        if (model.Check(ChipModel.FLAG_TRAIN))
        {
            vehicles.StartTrain(column + 3, row);
            if (AppData.FirstTime(ref p_data.flg_eventAct3, PlayerData.EVENT_ACT3_BUILD_STATION)) StoreNews.FirstTrain();
        }
        if (model.Check(ChipModel.FLAG_BUS))
        {
            vehicles.StartBus(column - 1, row);
            if (AppData.FirstTime(ref p_data.flg_eventAct3, PlayerData.EVENT_ACT3_BUILD_BUS)) StoreNews.FirstBus();
        }
        if (model.Check(ChipModel.FLAG_HELI))
        {
            vehicles.StartHeli(column, row);
            if (AppData.FirstTime(ref p_data.flg_eventAct3, PlayerData.EVENT_ACT3_BUILD_HELI)) StoreNews.FirstHelicopter();
        }
    }

    /// <summary>A shop keeps its business and opens at once.</summary>
    public void Move(Tenant head, int column, int row)
    {
        var (model, business, oldRow) = (head.chip_tenant!, head.tenantData, head.floor);
        Remove(Tenant.ID_TENANT, head.house_number, oldRow, moves: true);
        SpFloor.SetSpFloorData(oldRow, 0);
        SpFloor.SetEquipmentBonus(oldRow, 0);
        p_data.SetFloorData(oldRow);
        Occupy(model, column, row, finished: true);
        if (model.type_ == Tenant.TYPE_TENANT)
        {
            OpenShop(tenant[row][column], business);
            SpFloor.Ch_spFloorMain(tenant[row][column]);
        }
        FindWays();
        SpFloor.SetEquipmentBonus(row, 0);
        tenant[row][column].tenantData?.SetParamData();
        if (model.kind_ == TenantData.KIND_EQUIPMENT) SpFloor.SetEquipmentBonus(row, 1);
    }

    /// <summary>Removes a part of a cell with all that belongs to it, and looks what that means for the floor.</summary>
    public void Demolish(int part, int column, int row)
    {
        Remove(part, column, row);
        ChMoveGround();
        SpFloor.SetSpFloorData(row, 0);
        SpFloor.SetEquipmentBonus(row, 0);
        p_data.SetFloorData(row);
        p_data.SetDapartData();
    }

    /// <param name="moves">It will stand elsewhere: no refund, no talk.</param>
    public void Remove(int part, int column, int row, bool moves = false)
    {
        var cell = tenant[row][column];
        if (!cell.flg_exist) return;
        switch (part)
        {
            case BareFloor:
                cell.Destruct(GetDestructModeTenant(column, row), column, row);
                TempNode.GetInstance().SetMovePathData();
                break;
            case Tenant.ID_STEP:
                RemoveStep(tenant[cell.body_y[Tenant.ID_STEP]][cell.body_x[Tenant.ID_STEP]]);
                break;
            case Tenant.ID_TENANT when cell.chip_tenant?.type_ == Tenant.TYPE_ENTRANCE:
                Refuse("出入り口は撤去できません");
                break;
            case Tenant.ID_TENANT when cell.chip_tenant != null:
                RemoveShop(cell.Head, moves);
                break;
        }
    }

    void RemoveStep(Tenant head)
    {
        int x = head.house_number, y = head.floor, width = head.size_yoko[Tenant.ID_STEP], height = head.size_tate[Tenant.ID_STEP];
        int lowerEnd = x + head.direct * (width - 1);
        for (int row = y; row < y + height; row++)
            for (int column = x; column < x + width; column++) tenant[row][column].Destruct(GetDestructModeStep(column, row), x, y);
        TempNode.GetInstance().Destruct_step(tenant[y][lowerEnd].move_point);
    }

    void RemoveShop(Tenant head, bool moves)
    {
        var model = head.chip_tenant!;
        int x = head.house_number, y = head.floor, width = head.size_yoko[Tenant.ID_TENANT], height = head.size_tate[Tenant.ID_TENANT];
        if (model.type_ == Tenant.TYPE_TENANT && !moves) Refund(head.tenantData!);
        if (model.category_ == ChipModel.CATEGORY_SIGHTSEEING && !moves) p_data.DiscoverTenant(model);
        if (IsAttraction(model) && !moves) p_data.Cal_departSalePoint(PlayerData.SALEPID_DESTRUCT, 0);
        for (int row = y; row < y + height; row++)
            for (int column = x; column < x + width; column++) tenant[row][column].Destruct(GetDestructModeTenant(column, row), x, y);
        if (model.type_ == Tenant.TYPE_ELEVATOR) TempNode.GetInstance().Destruct_elevator(x, y, y + height - 1);    // its cells would still join the floors
    }

    /// <summary>The better the shop was, the more comes back.</summary>
    static void Refund(TenantData shop)
    {
        int amount = RefundOfLevel * (shop.tenant_lv + 1);
        StoreNews.ShopDemolished(shop, amount);
        p_data.Earn(amount, PlayerData.REPORT_BUILD);
    }

    /// <summary>Puts a sale mark on a shop. Answers how much more popular that makes the store, in percent of a fever.</summary>
    public int PutOnSale(Tenant head)
    {
        p_data.SubHeart(TenantData.SALE_HEART_DECRE);
        head.tenantData!.PutSaleMark();
        int points = p_data.Cal_departSalePoint(PlayerData.SALEPID_SALE, head.chip_tenant!.season_id);
        p_data.SetEf_fireWork(head);
        return GameUtil.RateConvert(points, 0, p_data.GetFeverPoint(), 0, 100, true);
    }
}
