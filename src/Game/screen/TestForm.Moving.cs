namespace form;

// Moving a shop: picked up with one press, put down with the next. It keeps its business and opens at once.
public partial class TestForm
{
    void UpdateMove()
    {
        int x = camera.cursor_address[0], y = camera.cursor_address[1];
        if (IsSelected()) ConfirmMove(x, y);
        else if (!apdat_.IsPushSoftLabel(AppData.SOFT_MODORU)) ToggleHint();
        else if (HasStart) DropStart();
        else LeaveTool();
    }

    void ConfirmMove(int x, int y)
    {
        if (!Building.ChSetSpace(x, y))
        {
            Refuse(Map.OutsideText, true);
            return;
        }
        int price = PriceOf(CostOfHeight, y);
        if (!CanPay(price)) return;
        if (!HasStart)
        {
            PickUp(Building.tenant[y][x]);
            return;
        }
        if (!ChPutTenant(Model, x, y, true)) return;
        if (x != buildRoadStartX_ || y != buildRoadStartY_)
        {
            Move_tenant(buildRoadStartX_, buildRoadStartY_, x, y);
            Pay(price);
        }
        DropStart();
    }

    void PickUp(Tenant cell)
    {
        if (!cell.flg_exist || cell.chip_tenant is not { } model) return;
        if (model.type_ is >= Tenant.TYPE_ELEVATOR and <= Tenant.TYPE_HELI)
        {
            Refuse(LT("<0>は移動できません", model.name_), true);
            return;
        }
        (buildRoadStartX_, buildRoadStartY_) = (cell.body_x[0], cell.body_y[0]);
        Building.ResetUnderExplain();
        buildNo_ = model.id_;
        SetPutTenantRect(model.id_);
    }

    public void Move_tenant(int body_x, int body_y, int next_body_x, int next_body_y)
    {
        var head = Building.tenant[body_y][body_x];
        var business = head.tenantData;
        var model = head.chip_tenant!;
        Proc_destructTenantSpace(RemoveShop, body_x, body_y, true);
        SpFloor.SetSpFloorData(body_y, 0);
        SpFloor.SetEquipmentBonus(body_y, 0);

        Occupy(model, next_body_x, next_body_y);
        for (int row = next_body_y; row < next_body_y + model.size_tate_; row++)
            for (int column = next_body_x; column < next_body_x + model.size_yoko_; column++)
                Building.tenant[row][column].construction_cnt = 0;
        if (model.type_ == Tenant.TYPE_TENANT)
        {
            OpenShop(next_body_x, next_body_y, business);
            SpFloor.Ch_spFloorMain(Building.tenant[next_body_y][next_body_x]);
        }
        TempNode.GetInstance().SetMovePathData();
        Building.ChMoveGround();
        SpFloor.SetEquipmentBonus(body_y, 0);
        SpFloor.SetEquipmentBonus(next_body_y, model.kind_ == TenantData.KIND_EQUIPMENT ? 1 : 0);
    }
}
