namespace game_lumo;

// Roof and outer walls: which pieces belong to which cell.
public partial class Map
{
    readonly int[] disp_data = new int[4];

    /// <summary>After every change of what is built.</summary>
    public void SetDepartParts()
    {
        for (int row = 0; row < FLOOR_MAX; row++)
            for (int column = 0; column < HOUSENUMBER_MAX; column++)
            {
                var cell = tenant[row][column];
                cell.depart_setup = IsCovered(column, row)
                    ? GetRoof(column, row)
                        | GetWall(column, row, -1, Tenant.DEPART_FLOORLEFT, Tenant.DEPART_FLOORLEFT_ENTRANCE, Tenant.DEPART_FLOORLEFT_ENTRANCE_HALF)
                        | GetWall(column, row, 1, Tenant.DEPART_FLOORRIGHT, Tenant.DEPART_FLOORRIGHT_ENTRANCE, Tenant.DEPART_FLOORRIGHT_ENTRANCE_HALF)
                    : 0;
            }
    }

    /// <summary>Helicopters land under the open sky.</summary>
    bool IsCovered(int column, int row) => IsBuilt(column, row) && tenant[row][column].chip_tenant?.type_ != Tenant.TYPE_HELI;

    /// <summary>Under the ground floor there is none, even if nothing stands above.</summary>
    int GetRoof(int column, int row)
    {
        if (row == OFF_GFLOOR - 1 || IsBuilt(column, row + 1)) return 0;
        return Tenant.DEPART_ROOFTOP
            | (IsCovered(column - 1, row) || IsBuilt(column - 1, row + 1) ? 0 : Tenant.DEPART_ROOFTOP_LEFT)
            | (IsCovered(column + 1, row) || IsBuilt(column + 1, row + 1) ? 0 : Tenant.DEPART_ROOFTOP_RIGHT);
    }

    /// <summary>The ground floor has walls of its own, and narrower ones where the gap is a single cell.</summary>
    int GetWall(int column, int row, int side, int wall, int ground, int half) =>
        IsCovered(column + side, row) ? 0 : row != OFF_GFLOOR ? wall : IsBuilt(column + 2 * side, row) ? half : ground;

    /// <summary>Edges of a cell with its pieces of the shell in the view: left, top, right, bottom. The next call overwrites them.</summary>
    public int[] GetTenantDispData(Tenant tenant, int left_x, int top_y)
    {
        const int roof = 20, roofEnd = 12;
        int parts = tenant.depart_setup, wall = tenant.floor < OFF_GFLOOR ? 3 : 12;
        int left = Margin(Tenant.DEPART_FLOORLEFT_ENTRANCE_HALF, Tenant.DEPART_FLOORLEFT_ENTRANCE, Tenant.DEPART_FLOORLEFT, Tenant.DEPART_ROOFTOP_LEFT);
        int right = Margin(Tenant.DEPART_FLOORRIGHT_ENTRANCE_HALF, Tenant.DEPART_FLOORRIGHT_ENTRANCE, Tenant.DEPART_FLOORRIGHT, Tenant.DEPART_ROOFTOP_RIGHT);
        int width = Math.Max(1, Math.Max(tenant.size_yoko[0], tenant.size_yoko[1])) * Camera.MAP_SCREEN_TENANT_W;
        disp_data[0] = left_x - left;
        disp_data[1] = top_y - ((parts & Tenant.DEPART_ROOFTOP) != 0 ? roof : 0);
        disp_data[2] = left_x + right + width;
        disp_data[3] = top_y + Camera.MAP_SCREEN_TENANT_H + Camera.MAP_SCREEN_PASSAGE_LEN;
        return disp_data;

        int Margin(int half, int ground, int plain, int end)
        {
            int margin = (parts & half) != 0 ? 13 : (parts & ground) != 0 ? 20 : (parts & plain) != 0 ? wall : 0;
            return (parts & Tenant.DEPART_ROOFTOP) != 0 && (parts & end) != 0 && margin < 13 ? roofEnd : margin;
        }
    }
}
