namespace form;

/// <summary>Moves shops: picked up with one press, put down with the next.</summary>
sealed class MoveTool : Tool
{
    Tenant? shop_;

    public override Tenant? Carried => shop_;
    public override string? Question => LT(shop_ == null ? "どの店舗を移動しますか" : IsInside ? "どこに移動しますか" : "そこには移動できません");
    public override int? Price => shop_ != null && IsInside ? Map.PriceOfMove(Y) : null;

    /// <summary>Where the carried shop may go; nothing is marked while the player has yet to pick one up.</summary>
    public override void MarkPlaces()
    {
        if (shop_ == null) screen_.ClearTenantRect();
        else screen_.SetPutTenantRect(Model.id_);
    }

    protected override void Select()
    {
        if (!IsOpen() || !CanPay(Map.PriceOfMove(Y))) return;
        if (shop_ == null) PickUp(Building.tenant[Y][X]);
        else if (screen_.ChPutTenant(Model, X, Y, message: true)) PutDown(shop_);
    }

    void PickUp(Tenant cell)
    {
        if (cell is not { flg_exist: true, chip_tenant: { } model }) return;
        if (!TestForm.Allows(model.type_ is >= Tenant.TYPE_ELEVATOR and <= Tenant.TYPE_HELI ? LT("<0>は移動できません", model.name_) : null)) return;
        shop_ = cell.Head;
        TestForm.camera.PointAt(shop_);
        Building.ResetUnderExplain();
        screen_.buildNo_ = model.id_;
        MarkPlaces();
    }

    void PutDown(Tenant shop)
    {
        Release();
        if (shop == Building.tenant[Y][X]) return;
        Building.Move(shop, X, Y);
        p_data.Spend(Map.PriceOfMove(Y), PlayerData.REPORT_BUILD);
    }

    protected override void GoBack()
    {
        if (shop_ == null) screen_.LeaveTool();
        else Release();
    }

    void Release()
    {
        shop_ = null;
        MarkPlaces();
    }

    public override void Draw(Graphics g, bool shows)
    {
        if (shop_ == null) return;
        if (shows) DrawModel(g);
        if (screen_.ChPutTenant(Model, X, Y, message: false)) DrawSign(g);
    }
}
