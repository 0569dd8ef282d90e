namespace form;

/// <summary>Builds one shop, stop or staircase after the other.</summary>
sealed class BuildTool : Tool
{
    /// <summary>Where the cursor lay when the tool was taken, or where something was built just now, until it leaves that place.</summary>
    (int X, int Y)? unasked_ = (X, Y);

    public override string? Question => IsInside ? LT("どこに設置しますか") : null;
    public override int? Price => Map.PriceOf(Model.build_cost_, Y);

    public override void MarkPlaces() => screen_.SetPutTenantRect(Model.id_);

    protected override void Select()
    {
        int price = Map.PriceOf(Model.build_cost_, Y);
        unasked_ = null;
        if (!IsInside || !screen_.ChPutTenant(Model, X, Y, message: true) || !CanPay(price)) return;
        unasked_ = (X, Y);
        screen_.Proc_build(Model, X, Y, price);
    }

    /// <summary>Turns stairs around.</summary>
    protected override void PressLeft()
    {
        if (apdat_.IsPushSoftLabel(AppData.SOFT_CHANGE))
        {
            screen_.step_direct = 1 - screen_.step_direct;
            MarkPlaces();
        }
        else if (screen_.ToggleHint()) screen_.ExplainOnce(AppData.FLAG_EXPL_HINT, "建築可能な領域表示の<br>ON/OFFが切り替えられます。");
    }

    /// <summary>
    /// Where it can't stand, a sign and the help line say so. But before the player has pointed anywhere nothing is said, and
    /// nothing covers what stands there: it would look torn down.
    /// </summary>
    public override void Draw(Graphics g, bool shows)
    {
        var (x, y) = screen_.CellOrigin(X, Y);
        if (unasked_ != (X, Y)) unasked_ = null;
        bool allowed = screen_.ChPutTenant(Model, X, Y, message: unasked_ == null);
        if (!allowed && unasked_ != null) return;
        if (shows) DrawModel(g);
        if (allowed) Building.ResetUnderExplain();
        // What stands there could make room.
        int free = allowed || IsInside && Building.tenant[Y][X].flg_exist ? DrawSign(g) : y;
        int middle = x + Model.size_yoko_ * Camera.MAP_SCREEN_TENANT_W / 2;
        g.DrawImage(apdat_.resCom_.img[allowed ? Pictures.Common.Here : Pictures.Common.NotHere], middle - 14, Math.Max(free, y + (allowed ? 15 : 18)));
    }
}
