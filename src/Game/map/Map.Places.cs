namespace game_lumo;

// Where a cell is in each system of coordinates, and which cells are open to building.
public partial class Map
{
    /// <summary>Height of a floor in pixels of the map.</summary>
    public static int FloorHeight => Camera.MAP_SCREEN_PASSAGE_LEN + Camera.MAP_SCREEN_TENANT_H;

    readonly int[] depart_disp = new int[2], rails = new int[FLOOR_MAX];

    /// <summary>Lower left corner of a cell in global coordinates.</summary>
    public Vector3D GetGlobalPosFromAdress(int column, int floor_row, Vector3D var_out)
    {
        SetGlobalPosFromAddress(column, floor_row, var_out);
        return var_out;
    }

    public void SetGlobalPosFromAddress(int column, int floor_row, Vector3D pos) =>
        pos.Set(Camera.DEPART_GLOBAL_LEFT + Camera.DEPART_GLOBAL_BLOCK_W * column, Camera.DEPART_GLOBAL_BOTTOM + Camera.DEPART_GLOBAL_BLOCK_H * floor_row, 0);

    /// <summary>The cell of a global position, or the nearest one. Whoever sinks a little into the floor still stands on it.</summary>
    public int[] GetAddressFromGlobal(Vector3D pos, int[] var_out)
    {
        var_out[0] = Math.Clamp((int)((pos.x - Camera.DEPART_GLOBAL_LEFT) / Camera.DEPART_GLOBAL_BLOCK_W), 0, HOUSENUMBER_MAX - 1);
        var_out[1] = Math.Clamp((int)((pos.y + 1 - Camera.DEPART_GLOBAL_BOTTOM) / Camera.DEPART_GLOBAL_BLOCK_H), 0, FLOOR_MAX - 1);
        return var_out;
    }

    /// <summary>Lower left corner of a cell in pixels of the map.</summary>
    public Vector3D GetScreenPosFromAdress(int column, int floor_row, Vector3D var_out)
    {
        var_out.Set(Camera.DEPART_SCREEN_LEFT + column * Camera.MAP_SCREEN_TENANT_W, Camera.DEPART_SCREEN_BOTTOM + floor_row * FloorHeight, 0);
        return var_out;
    }

    /// <summary>The cell at a pixel of the map. Right of the store and above it that is one beyond the grid.</summary>
    public int[] GetAddressFromScreen(float screen_px, float screen_py, int[] var_out)
    {
        var_out[0] = (int)GameUtil.RateConvert(screen_px, Camera.DEPART_SCREEN_LEFT, Camera.DEPART_SCREEN_RIGHT, 0f, HOUSENUMBER_MAX, true);
        var_out[1] = (int)GameUtil.RateConvert(screen_py, Camera.DEPART_SCREEN_BOTTOM, Camera.DEPART_SCREEN_TOP, 0f, FLOOR_MAX, true);
        return var_out;
    }

    /// <summary>Lower left corner of a cell in the view; the next call overwrites it.</summary>
    public int[] GetDepartDispPos(int[] address)
    {
        depart_disp[0] = Camera.DEPART_SCREEN_LEFT + address[0] * Camera.MAP_SCREEN_TENANT_W;
        depart_disp[1] = Camera.DEPART_SCREEN_BOTTOM + address[1] * FloorHeight;
        int[] at = Camera.ConvertScreenToCamera(depart_disp);
        (depart_disp[0], depart_disp[1]) = (at[0], at[1]);
        return depart_disp;
    }

    public static int GetDisAddress(int ax1, int ax2) => Math.Abs(ax1 - ax2);

    /// <summary>Rows and columns of cells; the outer ones belong to it.</summary>
    public readonly record struct Area(int Top, int Bottom, int Left, int Right)
    {
        public int Cells => (Top - Bottom + 1) * (Right - Left + 1);
        public bool Contains(int column, int row) => row <= Top && row >= Bottom && column >= Left && column <= Right;
    }

    /// <summary>Where the player may build.</summary>
    public static Area OpenArea
    {
        get
        {
            int left = HOUSENUMBER_MAX / 2 - PlayerData.now_HNNum / 2;
            return new(OFF_GFLOOR + PlayerData.now_FNum - 1, OFF_GFLOOR - PlayerData.now_BFNum, left, left + PlayerData.now_HNNum - 1);
        }
    }

    /// <summary>Cells in which the player may build.</summary>
    public int GetSetSpaceTenantArea() => OpenArea.Cells;

    public bool ChSetSpace(int column, int floor_row) => OpenArea.Contains(column, floor_row);

    /// <summary>The same for a model that has its lower left cell here.</summary>
    public bool ChSetSpace(ChipModel model, int column, int floor_row) =>
        ChSetSpace(column, floor_row)
        && (model.size_yoko_ < 2 || ChSetSpace(column + model.size_yoko_ - 1, floor_row))
        && (model.size_tate_ < 2 || ChSetSpace(column, floor_row + model.size_tate_ - 1));

    /// <summary>How the rails of each floor are drawn; the next call overwrites it.</summary>
    public int[] GetRailInfo()
    {
        for (int row = 0; row < FLOOR_MAX; row++) rails[row] = VehicleManager.GetInstance().GetRailDrawStatus(row);
        return rails;
    }
}
