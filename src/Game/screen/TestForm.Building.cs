namespace form;

// The rules and works of the store as the tools need them: a refusal is shown, and places are marked.
public partial class TestForm
{
    const int Columns = Map.HOUSENUMBER_MAX, Rows = Map.FLOOR_MAX;
    internal const int BuildSound = AppData.RESSOUND_SND_SE_09_BUILD;

    /// <summary>In place of a model: mark what can be put on sale.</summary>
    internal const int ShopsForSale = -1;

    /// <summary>Model that is built or moved: its place in the table of models.</summary>
    public int buildNo_;

    /// <summary>Upper end of the stairs to be built: 0 right, 1 left.</summary>
    public int step_direct;

    /// <summary>In cells.</summary>
    internal int CursorWidth => state_ == STATE_BUILD || tool_?.Carried != null ? Model.size_yoko_ : 1;

    internal ChipModel Model => apdat_.chipModels_K_[buildNo_];

    /// <summary>Without an objection. If there is one, the player learns it.</summary>
    internal static bool Allows(string? objection, bool message = true)
    {
        if (message && objection != null) Building.SetUnderExplain(objection);
        return objection == null;
    }

    /// <summary>May the model stand with its lower left cell here?</summary>
    /// <param name="message">Tells the player why not.</param>
    public bool ChPutTenant(ChipModel model, int address_x, int address_y, bool message) =>
        Allows(Building.WhyNot(model, address_x, address_y, step_direct, tool_?.Carried), message);

    /// <summary>May a corridor or a shaft begin here?</summary>
    public bool ChPutRouteStart(ChipModel model, int address_x, int address_y, bool message) =>
        Allows(Building.WhyNotFrom(model, address_x, address_y), message);

    public bool ChPutRoute(ChipModel buildModel, int start_x, int start_y, int end_x, int end_y, bool message) =>
        Allows(Building.WhyNotTo(buildModel, start_x, start_y, end_x, end_y), message);

    public bool ChPutSaleMark(int address_x, int address_y, bool message) => Allows(Building.WhyNotOnSale(address_x, address_y), message);

    /// <summary>Marks where the model may stand, or which shops can be put on sale.</summary>
    /// <param name="model_id">Or <see cref="ShopsForSale"/>.</param>
    public void SetPutTenantRect(int model_id)
    {
        ClearTenantRect();
        var model = model_id == ShopsForSale ? null : apdat_.chipModels_K_[model_id];
        for (int y = 0; y < Rows; y++)
            for (int x = 0; x < Columns; x++)
            {
                if (model == null) Building.tenant[y][x].flg_build = ChPutSaleMark(x, y, false);
                else if (ChPutTenant(model, x, y, false))
                    for (int column = x; column < Math.Min(x + model.size_yoko_, Columns); column++) Building.tenant[y][column].flg_build = true;
            }
    }

    /// <summary>Marks where a corridor or shaft that begins here may end.</summary>
    public void SetPutRoadRect(ChipModel model, int address_x, int address_y)
    {
        ClearTenantRect();
        for (int y = 0; y < Rows; y++) MarkEnd(address_x, y);
        if (model.type_ == Tenant.TYPE_ELEVATOR) return;
        for (int x = 0; x < Columns; x++) MarkEnd(x, address_y);

        void MarkEnd(int x, int y) => Building.tenant[y][x].flg_build = ChPutRoute(model, address_x, address_y, x, y, false);
    }

    public void ClearTenantRect()
    {
        foreach (var row in Building.tenant)
            foreach (var cell in row) cell.flg_build = false;
    }

    public void Proc_build(ChipModel model, int address_x, int address_y, int price)
    {
        p_data.Spend(price, PlayerData.REPORT_BUILD);
        Building.Build(model, address_x, address_y, step_direct);
        SetPutTenantRect(model.id_);
        if (model.category_ == ChipModel.CATEGORY_SIGHTSEEING) LeaveTool();
        apdat_.PlaySe(BuildSound);
        (mapchipScaleCount_, popCell_) = (PopPictures, (address_x, address_y));
    }
}
