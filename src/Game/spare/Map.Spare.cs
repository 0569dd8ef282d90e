namespace game_lumo;

// Nothing calls these: other measures of the building, a store to try things in, stairs without the pool of depths.
public partial class Map
{
    /// <summary>Lower left corner of the store in pixels of the map; the next conversion overwrites it.</summary>
    public int[] GetDpartBaseScreenPos()
    {
        place.Set(Camera.DEPART_GLOBAL_LEFT, Camera.DEPART_GLOBAL_BOTTOM, 0);
        return Camera.ConvertGlobalToScreen(place);
    }

    public static int GetDisAddress(int ax1, int ay1, int ax2, int ay2) => GetDisAddress(ax1, ax2) + GetDisAddress(ay1, ay2);

    /// <summary>Floors until the top of the store is passed.</summary>
    public int GetFloorNum() => (int)(Camera.DEPART_GLOBAL_TOP / Camera.DEPART_GLOBAL_BLOCK_H) + 1;
    public int Get1FloorScreenHeight() => FloorHeight;

    /// <summary>Top and bottom row, left and right column of the open area.</summary>
    public int[] GetSetSpaceAddress() => [OpenArea.Top, OpenArea.Bottom, OpenArea.Left, OpenArea.Right];

    /// <summary>Both share the places.</summary>
    public void Copy_routeData(Vector<int[]> dst, Vector<int[]> src)
    {
        foreach (int[] point in src) dst.Add(point);
    }

    /// <summary>Is it in the narrowest view? 0: left of it, 1: yes, 2: right of it.</summary>
    public int ChDispWidth(int left_x, int right_x)
    {
        const int narrowest = 240;
        return left_x < 0 && right_x < 0 ? 0 : left_x > narrowest ? 2 : 1;
    }

    /// <param name="pos_data">Left, top, right and bottom edge in the view.</param>
    public int ChDispWidth(int[] pos_data)
    {
        bool inside = pos_data[0] <= Camera.VIEW_W && pos_data[2] >= 0 && pos_data[1] <= Camera.VIEW_H && pos_data[3] >= 0;
        return inside ? 1 : pos_data[0] > Camera.VIEW_W ? 2 : 0;
    }

    public bool ChDispWidth2(Tenant tenant, int camera_left_x, int camera_top_y)
    {
        GetTenantDispData(tenant, camera_left_x, camera_top_y);
        return true;
    }

    public void Draw_step(Graphics g)
    {
        foreach (var row in tenant)
            foreach (var cell in row)
                if (cell.flg_exist && cell.flg_inDisplay) cell.Draw_step(g, cell.disp_pos[0], cell.disp_pos[1], cell.house_number, cell.floor);
    }

    /// <summary>A large store on sixteen floors, full of one shop; stairs at its left end.</summary>
    /// <param name="mode">0: small shops, 1: wide ones, else none.</param>
    public void SetDebugDepartTenant(int mode)
    {
        (PlayerData.now_HNNum, PlayerData.now_BFNum, PlayerData.now_FNum) = (18, 4, 12);
        SetInitDepartEntrance(PlayerData.now_HNNum);
        Camera.GetInstance().SetCameraLimitData();
        var (top, bottom, left, right) = OpenArea;
        for (int row = OFF_GFLOOR; row <= top; row++) Build_route(Models[Tenant.TENANT_ID_ROUTE], left, row, right, row);
        for (int row = OFF_GFLOOR - 1; row >= bottom; row--) Build_route(Models[Tenant.TENANT_ID_ROUTE], left, row, right, row);
        if (mode is 0 or 1)
        {
            const int newsstand = 10, bakery = 9;
            var shop = Models[mode == 0 ? newsstand : bakery];
            for (int row = bottom; row <= top; row++)
                for (int column = left; column + shop.size_yoko_ - 1 <= right; column += shop.size_yoko_)
                    if (!HasDoor(row, column) && !HasDoor(row, column + shop.size_yoko_ - 1)) BuildFinished(shop, column, row);
        }
        for (int row = bottom; row <= top; row++) BuildStairs(left + 1, 0, row);
        FindWays();

        bool HasDoor(int row, int column) => tenant[row][column].entrance != null;
    }
}
