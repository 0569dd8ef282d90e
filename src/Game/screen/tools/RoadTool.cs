namespace form;

/// <summary>Lays corridors and elevator shafts: the player fixes one end, then the other, and pays for each new cell between them.</summary>
sealed class RoadTool : Tool
{
    (int X, int Y)? start_;

    public override string? Question =>
        start_ == null ? LT("どこから<0>を設置しますか", Model.name_) : LT(IsInside ? "どこまで設置しますか" : "そこには建てられません");

    /// <summary>A corridor's other end can be dragged to its place again and again before it is paid.</summary>
    public override bool BeginsAtTouch => start_ == null && Model.type_ != Tenant.TYPE_ELEVATOR;

    /// <summary>Where it may begin, then where it may end.</summary>
    public override void MarkPlaces()
    {
        if (start_ is var (x, y)) screen_.SetPutRoadRect(Model, x, y);
        else screen_.SetPutTenantRect(Model.id_);
    }

    public override void Update()
    {
        if (Model.type_ != Tenant.TYPE_ELEVATOR)
            screen_.ExplainOnce(AppData.FLAG_EXPL_ROAD, "これから通路を敷きます!!<br>敷き始めたい場所をタッチで決めると、そのままドラッグで廊下を伸ばせます。");
        base.Update();
    }

    protected override void Select()
    {
        if (start_ is var (x, y)) Lay(x, y);
        else if (screen_.ChPutRouteStart(Model, X, Y, message: true))
        {
            start_ = (X, Y);
            Building.ResetUnderExplain();
            MarkPlaces();
        }
    }

    void Lay(int x, int y)
    {
        int price = Building.PriceOf(Model, x, y, X, Y);
        if (!IsInside || !screen_.ChPutRoute(Model, x, y, X, Y, message: true) || !CanPay(price)) return;
        apdat_.PlaySe(TestForm.BuildSound);
        Building.Lay(Model, x, y, X, Y);
        p_data.Spend(price, PlayerData.REPORT_BUILD);
        DropStart();
    }

    protected override void GoBack()
    {
        if (start_ == null) screen_.LeaveTool();
        else DropStart();
    }

    void DropStart()
    {
        start_ = null;
        MarkPlaces();
    }

    public override void Draw(Graphics g, bool shows)
    {
        const int single = 0, horizontal = 1, vertical = 2;
        if (!shows) return;
        if (start_ is not var (startX, startY))
        {
            DrawCell(g, X, Y, single);
            return;
        }
        var run = Map.Run.Between(Model, startX, startY, X, Y).WithinOpenArea();
        for (int i = run.From; i <= run.To; i++) DrawCell(g, run.X(i), run.Y(i), run.Vertical ? vertical : horizontal);
    }

    void DrawCell(Graphics g, int cellX, int cellY, int line)
    {
        var (x, y) = screen_.CellOrigin(cellX, cellY);
        Tenant.Draw_buildRoad(g, Model, x, y);
        Tenant.Draw_buildRoadLine(g, x, y, line);
    }

    public override bool DrawInBar(Graphics g, int right, int y)
    {
        DrawPrice(g, right, y);
        return true;
    }

    /// <summary>Up to the cursor.</summary>
    void DrawPrice(Graphics g, int x, int y)
    {
        if (Model.build_cost_ == -1 || !IsInside || start_ == null && !Building.ChSetSpace(X, Y)) return;
        var (startX, startY) = start_ ?? (X, Y);
        int price = Building.PriceOf(Model, startX, startY, X, Y);
        if (start_ == null && price == 0) return;
        int color = apdat_.save_.lngs[AppData.SAVEL_MONEY] < price ? Graphics.GetColorOfRGB(255, 150, 140) : Graphics.GetColorOfRGB(0, 200, 200);
        g.DrawString(LT("費用 <0>", YEN("万", price)), x, y, Graphics.ANCHOR_RIGHT, color);
    }
}
