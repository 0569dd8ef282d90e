namespace form;

// Tearing down: a shop, the stairs before it, or the bare floor.
public partial class TestForm
{
    const int DemolitionTalk = 16, RefundOfLevel = 50;

    /// <summary>What can be removed from a cell.</summary>
    const int RemoveShop = 0, RemoveStep = 1, RemoveFloor = 2;

    /// <summary>The cell about which the player was asked.</summary>
    int dislog_addressX, dislog_addressY;

    void UpdateDestruct()
    {
        if (TakeAnswer() is { } answer)
        {
            if (answer is RemoveShop or RemoveStep) Proc_destructTenantSpace(answer, dislog_addressX, dislog_addressY, false);
            RefreshFloor(dislog_addressY);
        }
        if (IsSelected()) ConfirmDestruct(camera.cursor_address[0], camera.cursor_address[1]);
        else if (apdat_.IsPushSoftLabel(AppData.SOFT_MODORU)) ChangeState(STATE_MAIN);
        else ToggleHint();
    }

    void ConfirmDestruct(int x, int y)
    {
        if (!Building.ChSetSpace(x, y))
        {
            Refuse(Map.OutsideText, true);
            return;
        }
        var cell = Building.tenant[y][x];
        if (!cell.flg_exist) return;
        if (cell.chip_step != null && cell.chip_tenant is { type_: not Tenant.TYPE_ENTRANCE })
        {
            dialog_ = new(SubForm.TYPE_DESTRUCT);
            dialog_.SetTenant(cell);
            (dislog_addressX, dislog_addressY) = (x, y);
            Push(dialog_);
            return;
        }
        Proc_destructTenantSpace(cell.chip_step != null ? RemoveStep : cell.chip_tenant != null ? RemoveShop : RemoveFloor, x, y, false);
        RefreshFloor(y);
    }

    void RefreshFloor(int y)
    {
        Building.ChMoveGround();
        SpFloor.SetSpFloorData(y, 0);
        SpFloor.SetEquipmentBonus(y, 0);
    }

    /// <param name="tenantSpace_id">0 the shop or facility, 1 the stairs, 2 the bare floor.</param>
    /// <param name="flg_tenantMove">It will stand elsewhere: no refund, no talk.</param>
    public void Proc_destructTenantSpace(int tenantSpace_id, int address_x, int address_y, bool flg_tenantMove)
    {
        var cell = Building.tenant[address_y][address_x];
        if (!cell.flg_exist) return;
        switch (tenantSpace_id)
        {
            case RemoveFloor:
                cell.Destruct(Building.GetDestructModeTenant(address_x, address_y), address_x, address_y);
                TempNode.GetInstance().SetMovePathData();
                break;
            case RemoveStep:
                DestructStep(cell.body_x[1], cell.body_y[1]);
                break;
            case RemoveShop when cell.chip_tenant?.type_ == Tenant.TYPE_ENTRANCE:
                Refuse("出入り口は撤去できません", true);
                break;
            case RemoveShop when cell.chip_tenant != null:
                DestructShop(cell.body_x[0], cell.body_y[0], flg_tenantMove);
                break;
        }
    }

    static void DestructStep(int x, int y)
    {
        var head = Building.tenant[y][x];
        int width = head.size_yoko[1], height = head.size_tate[1], lowerEnd = x + head.direct * (width - 1);
        for (int row = y; row < y + height; row++)
            for (int column = x; column < x + width; column++)
                Building.tenant[row][column].Destruct(Building.GetDestructModeStep(column, row), x, y);
        TempNode.GetInstance().Destruct_step(Building.tenant[y][lowerEnd].move_point);
    }

    void DestructShop(int x, int y, bool moves)
    {
        var head = Building.tenant[y][x];
        var model = head.chip_tenant!;
        int width = head.size_yoko[0], height = head.size_tate[0];
        if (model.type_ == Tenant.TYPE_TENANT && !moves) Refund(model, head.tenantData!.tenant_lv);
        if (model.type_ == Tenant.TYPE_ELEVATOR) TempNode.GetInstance().Destruct_elevator(x, y, y + height - 1);
        if (model.category_ == ChipModel.CATEGORY_SIGHTSEEING && !moves) p_data.DiscoverTenant(model);
        if (IsAttraction(model) && !moves) p_data.Cal_departSalePoint(PlayerData.SALEPID_DESTRUCT, 0);
        for (int row = y; row < y + height; row++)
            for (int column = x; column < x + width; column++)
                Building.tenant[row][column].Destruct(Building.GetDestructModeTenant(column, row), x, y);
    }

    /// <summary>The better the shop was, the more comes back.</summary>
    void Refund(ChipModel model, int level)
    {
        int amount = RefundOfLevel * (level + 1);
        Push(SubForm.MakeTalkForm(DemolitionTalk, $"{level + 1}\t{model.name_}\t{YEN("万円", amount)}"));
        p_data.Earn(amount, PlayerData.REPORT_BUILD);
    }
}
