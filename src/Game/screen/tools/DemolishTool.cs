namespace form;

/// <summary>Tears down a shop, the stairs before it, or the bare floor.</summary>
sealed class DemolishTool : Tool
{
    /// <summary>The cell about which the player was asked.</summary>
    (int X, int Y) asked_;

    public override string? Question =>
        !IsInside ? null
        : Building.tenant[Y][X] is { chip_step: { } step } ? LT(step.type_ == Tenant.TYPE_ESCALATOR ? "ｴｽｶﾚｰﾀも撤去できます" : "階段も撤去できます")
        : Building.tenant[Y][X].chip_tenant != null ? LT("どこを撤去しますか") : null;

    public override void Update()
    {
        if (screen_.TakeAnswer() is { } part) Building.Demolish(part, asked_.X, asked_.Y);
        base.Update();
    }

    protected override void Select()
    {
        if (!IsOpen() || Building.tenant[Y][X] is not { flg_exist: true } cell) return;
        if (cell.chip_step != null && cell.chip_tenant is { type_: not Tenant.TYPE_ENTRANCE })
        {
            asked_ = (X, Y);
            screen_.dialog_ = new(SubForm.TYPE_DESTRUCT, new DemolishPage(cell));
            screen_.Push(screen_.dialog_);
        }
        else Building.Demolish(cell.chip_step != null ? Tenant.ID_STEP : cell.chip_tenant != null ? Tenant.ID_TENANT : Map.BareFloor, X, Y);
    }

    /// <summary>The whole shaft would go.</summary>
    public override void Draw(Graphics g, bool shows)
    {
        if (!shows || !IsInside || Building.tenant[Y][X] is not { IsShaft: true } cell) return;
        var (x, y) = screen_.CellOrigin(cell.body_x[0], cell.body_y[0]);
        g.SetColor(255, 0, 255);
        for (int row = 0; row < cell.size_tate[0]; row++) g.DrawRect(x, y - row * Map.FloorHeight, Camera.MAP_SCREEN_TENANT_W, Map.FloorHeight);
    }
}
