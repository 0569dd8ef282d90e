namespace form;

// Placing one model: where it may stand, what it costs, and what follows from it.
public partial class TestForm
{
    const int Columns = Map.HOUSENUMBER_MAX, Rows = Map.FLOOR_MAX, GroundFloor = Map.OFF_GFLOOR, FirstBasement = GroundFloor - 1;

    /// <summary>Each floor away from the ground makes building dearer by this.</summary>
    const int CostOfHeight = 50;

    const int StepsOfFloor = 2, BuildSound = AppData.RESSOUND_SND_SE_09_BUILD;
    const int BusEvent = 11, StationEvent = 12, HeliportEvent = 13;

    const string OccupiedText = "すでに設置物があります", NoMoneyText = "資金が足りません";

    /// <summary>A placement was carried out just now.</summary>
    public static bool build_OK;

    /// <summary>Model that is built or moved: its place in the table of models.</summary>
    public int buildNo_;

    /// <summary>Upper end of the stairs to be built: 0 right, 1 left.</summary>
    public int step_direct;

    /// <summary>Counts down after the tool was chosen.</summary>
    public int buildEffectWait_;

    ChipModel Model => apdat_.chipModels_K_[buildNo_];

    static bool IsStep(ChipModel model) => model.type_ is Tenant.TYPE_STAIR or Tenant.TYPE_ESCALATOR;
    static bool IsBuilt(int x, int y) => Building.IsBuilt(x, y);
    static int PriceOf(int cost, int y) => cost + CostOfHeight * Math.Abs(y - GroundFloor);

    static bool Refuse(string reason, bool message)
    {
        if (message) Building.SetUnderExplain(reason);
        return false;
    }

    void UpdateBuild()
    {
        if (buildEffectWait_ > 0) buildEffectWait_--;
        if (IsSelected()) ConfirmBuild(camera.cursor_address[0], camera.cursor_address[1]);
        else if (apdat_.IsPushSoftLabel(AppData.SOFT_CHANGE))
        {
            step_direct = 1 - step_direct;
            SetPutTenantRect(Model.id_);
        }
        else if (apdat_.IsPushSoftLabel(AppData.SOFT_MODORU)) LeaveTool();
        else if (ToggleHint()) ExplainOnce(AppData.FLAG_EXPL_HINT, "建築可能な領域表示の<br>ON/OFFが切り替えられます。");
    }

    void ConfirmBuild(int x, int y)
    {
        if (!Map.InGrid(x, y) || !ChPutTenant(Model, x, y, true)) return;
        int price = PriceOf(Model.build_cost_, y);
        if (!CanPay(price)) return;
        build_OK = true;
        Proc_build(Model, x, y, price);
    }

    /// <summary>Says so when the money doesn't suffice.</summary>
    bool CanPay(int price)
    {
        if (price <= 0 || Money >= price) return true;
        Push(SubForm.MakeDialog(NoMoneyText));
        return false;
    }

    void Pay(int price) => p_data.Spend(price, PlayerData.REPORT_BUILD);

    /// <summary>May the model stand with its lower left cell here?</summary>
    /// <param name="message">Tells the player why not.</param>
    public bool ChPutTenant(ChipModel model, int address_x, int address_y, bool message)
    {
        if (!Building.ChSetSpace(model, address_x, address_y)) return Refuse(Map.OutsideText, message);
        if (address_y < GroundFloor && model.Check(ChipModel.FLAG_BUILD_ONLY_GROUND)) return Refuse("地下には設置できません", message);
        if (address_y >= GroundFloor && model.Check(ChipModel.FLAG_BUILD_ONLY_UNDERG)) return Refuse("地上には設置できません", message);
        if (model.type_ is Tenant.TYPE_ROUTE or Tenant.TYPE_ELEVATOR) return ChPutRouteStart(model, address_x, address_y, false);
        if (!IsFree(model, address_x, address_y)) return Refuse(OccupiedText, message);
        if (model.type_ == Tenant.TYPE_STAIR && CountSteps(address_y, Tenant.TYPE_STAIR) >= StepsOfFloor)
            return Refuse("階段は1ﾌﾛｱに2つまでです。", message);
        if (model.type_ == Tenant.TYPE_ESCALATOR && CountSteps(address_y, Tenant.TYPE_ESCALATOR) >= StepsOfFloor)
            return Refuse("ｴｽｶﾚｰﾀは1ﾌﾛｱに2つまでです。", message);
        return IsSupported(model, address_x, address_y) || Refuse("設置面がありません", message);
    }

    /// <summary>Corridors may be built over. Stairs stand before shops, so only other stairs are in their way.</summary>
    bool IsFree(ChipModel model, int x, int y)
    {
        bool step = IsStep(model);
        for (int row = y; row < Math.Min(y + model.size_tate_, Rows); row++)
            for (int column = x; column < Math.Min(x + model.size_yoko_, Columns); column++)
            {
                var cell = Building.tenant[row][column];
                if (!cell.flg_exist) continue;
                if (step ? cell.chip_step != null : cell.chip_tenant != null && !IsPickedUp(cell)) return false;
            }
        return true;
    }

    /// <summary>Part of the shop that is being moved?</summary>
    bool IsPickedUp(Tenant cell) => state_ == STATE_TENANTMOVE && cell.body_x[0] == buildRoadStartX_ && cell.body_y[0] == buildRoadStartY_;

    /// <summary>Stairs or escalators that begin on a floor.</summary>
    static int CountSteps(int y, int type)
    {
        int count = 0;
        for (int x = 0; x < Columns; x++)
        {
            var cell = Building.tenant[y][x];
            if (cell.chip_step == null || cell.body_x[1] != x || cell.body_y[1] != y) continue;
            if ((cell.chip_step.type_ == Tenant.TYPE_STAIR) == (type == Tenant.TYPE_STAIR)) count++;
        }
        return count;
    }

    /// <summary>The store grows from the ground line, up and down, and sideways from whatever is built.</summary>
    bool IsSupported(ChipModel model, int x, int y)
    {
        if (y is GroundFloor or FirstBasement) return true;
        int right = x + model.size_yoko_ - 1, above = y + model.size_tate_;
        int upperEnd = step_direct == 1 ? x : right;
        if (IsStep(model) && IsBuilt(upperEnd, above)) return true;
        for (int column = x; column <= right; column++)
        {
            if (y > GroundFloor && (IsBuilt(column, y) || IsBuilt(column, y - 1))) return true;
            if (y < FirstBasement && !IsStep(model) && IsBuilt(column, above)) return true;
        }
        for (int row = y; row < above; row++)
            if (IsBuilt(x - 1, row) || IsBuilt(right + 1, row)) return true;
        return false;
    }

    /// <summary>Marks where the model may stand; −1 marks the shops that can be put on sale.</summary>
    public void SetPutTenantRect(int model_id)
    {
        ClearTenantRect();
        var model = model_id == None ? null : apdat_.chipModels_K_[model_id];
        for (int y = 0; y < Rows; y++)
            for (int x = 0; x < Columns; x++)
            {
                if (model == null) Building.tenant[y][x].flg_build = ChPutSaleMark(x, y, false);
                else if (ChPutTenant(model, x, y, false))
                    for (int column = x; column < Math.Min(x + model.size_yoko_, Columns); column++) Building.tenant[y][column].flg_build = true;
            }
    }

    public void ClearTenantRect()
    {
        foreach (var row in Building.tenant)
            foreach (var cell in row) cell.flg_build = false;
    }

    public void Proc_build(ChipModel model, int address_x, int address_y, int price)
    {
        Pay(price);
        p_data.LostTenant(model);
        Building.ResetUnderExplain();
        builtCell_ = (address_x, address_y);
        Occupy(model, address_x, address_y);
        if (model.type_ == Tenant.TYPE_TENANT) OpenShop(address_x, address_y);
        StartVehicle(model, address_x, address_y);
        if (IsStep(model)) TempNode.GetInstance().Build_step(model, address_x, address_y, step_direct);
        if (IsAttraction(model)) p_data.Cal_departSalePoint(PlayerData.SALEPID_BUILDTENANT, model.season_id);
        Building.ChMoveGround();
        SetPutTenantRect(model.id_);
        SpFloor.SetEquipmentBonus(address_y, model.kind_ == TenantData.KIND_EQUIPMENT ? 1 : 0);
        if (model.category_ == ChipModel.CATEGORY_SIGHTSEEING) LeaveTool();
        apdat_.PlaySe(BuildSound);
    }

    void Occupy(ChipModel model, int x, int y)
    {
        for (int row = y; row < y + model.size_tate_; row++)
            for (int column = x; column < x + model.size_yoko_; column++)
                Building.tenant[row][column].Build(model, x, y, model.size_yoko_, model.size_tate_, step_direct);
    }

    /// <summary>Business data for a new shop, whose first cell this is.</summary>
    TenantData OpenShop(int x, int y, TenantData? moved = null)
    {
        var cell = Building.tenant[y][x];
        var shop = cell.tenantData = new(cell);
        shop.Build_initParam();
        if (moved != null) TenantData.Copy(moved, shop);
        p_data.SetTenantData(shop);
        p_data.SetDapartData();
        return shop;
    }

    /// <summary>What people come for: shops and stops.</summary>
    static bool IsAttraction(ChipModel model) =>
        model.type_ is Tenant.TYPE_TENANT or Tenant.TYPE_STATION or Tenant.TYPE_BUS or Tenant.TYPE_HELI;

    void StartVehicle(ChipModel model, int x, int y)
    {
        var vehicles = VehicleManager.GetInstance();
        if (model.Check(ChipModel.FLAG_TRAIN))
        {
            vehicles.StartTrain(x + 3, y);
            Introduce(PlayerData.EVENT_ACT3_BUILD_STATION, StationEvent);
        }
        if (model.Check(ChipModel.FLAG_BUS))
        {
            vehicles.StartBus(x - 1, y);
            Introduce(PlayerData.EVENT_ACT3_BUILD_BUS, BusEvent);
        }
        if (model.Check(ChipModel.FLAG_HELI))
        {
            vehicles.StartHeli(x, y);
            Introduce(PlayerData.EVENT_ACT3_BUILD_HELI, HeliportEvent);
        }
    }

    /// <summary>The event of the first one.</summary>
    void Introduce(int flag, int e)
    {
        if (AppData.FirstTime(ref p_data.flg_eventAct3, flag)) apdat_.ExecEvent(e, StoreName);
    }
}
