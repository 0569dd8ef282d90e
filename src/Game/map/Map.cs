namespace game_lumo;

/// <summary>
/// The building: a grid of cells, made once. Building and tearing down only change what is in them; afterwards the shell,
/// the ways and the reachable floors are worked out anew.
/// </summary>
public partial class Map
{
    public const int FLOOR_MAX = 20, HOUSENUMBER_MAX = 30;

    /// <summary>Row of the ground floor; basements lie below.</summary>
    public const int OFF_GFLOOR = 5;

    /// <summary>The camera keeps to its limits.</summary>
    public static int flg_cameraFlg = 1;

    static Map? instance;

    /// <summary>The cells, by floor row and column.</summary>
    public readonly Tenant[][] tenant = null!;

    /// <summary>Why the player's last wish was refused, and how long that is still shown.</summary>
    public string? underExplain_str;
    public int underExplain_cnt;

    public int frame_;

    public static Map GetInstance() => instance ??= new();

    public void Reset() => throw new NotImplementedException();

    public Vector3D GetGlobalPosFromAdress(int column, int floor_row, Vector3D var_out) => throw new NotImplementedException();
    public void SetGlobalPosFromAddress(int column, int floor_row, Vector3D pos) => throw new NotImplementedException();
    public int[] GetAddressFromGlobal(Vector3D pos, int[] var_out) => throw new NotImplementedException();
    public Vector3D GetScreenPosFromAdress(int column, int floor_row, Vector3D var_out) => throw new NotImplementedException();
    public int[] GetAddressFromScreen(float screen_px, float screen_py, int[] var_out) => throw new NotImplementedException();
    public int[] GetDpartBaseScreenPos() => throw new NotImplementedException();
    public int[] GetDepartDispPos(int[] address) => throw new NotImplementedException();
    public static int GetDisAddress(int ax1, int ax2) => Math.Abs(ax1 - ax2);
    public int[] GetSetSpaceAddress() => throw new NotImplementedException();
    public int GetSetSpaceTenantArea() => throw new NotImplementedException();
    public bool ChSetSpace(int column, int floor_row) => throw new NotImplementedException();
    public bool ChSetSpace(ChipModel model, int column, int floor_row) => throw new NotImplementedException();
    public int[] GetRailInfo() => throw new NotImplementedException();

    public void Build_route(ChipModel buildModel, int start_x, int start_y, int end_x, int end_y) => throw new NotImplementedException();
    public int GetDestructModeTenant(int x, int y) => throw new NotImplementedException();
    public int GetDestructModeStep(int x, int y) => throw new NotImplementedException();
    public static bool ChConnectGround(int destruct_x, int destruct_y) => throw new NotImplementedException();
    public void ChMoveGround() => throw new NotImplementedException();
    public void SetUnderExplain(string reason) => throw new NotImplementedException();
    public void ResetUnderExplain() => throw new NotImplementedException();
    public bool ChFinishUnderExplain() => throw new NotImplementedException();

    public void Serialize(OutputStream os) => throw new NotImplementedException();
    public void Deserialize(InputStream stream) => throw new NotImplementedException();

    public void SetInitDepartEntrance(int yoko_num) => throw new NotImplementedException();
    public void SetInitDepartTenant() => throw new NotImplementedException();

    public void Update() => throw new NotImplementedException();
    public void Update_efEquipBonus() => throw new NotImplementedException();
    public void SetDepartParts() => throw new NotImplementedException();
    public int[] GetTenantDispData(Tenant tenant, int left_x, int top_y) => throw new NotImplementedException();

    public void Draw(Graphics g) => throw new NotImplementedException();
    public void Draw_tenantActiveObj(Graphics g) => throw new NotImplementedException();
    public void Draw_weather(Graphics g) => throw new NotImplementedException();
    public void Draw_debugInfo(Graphics g) => throw new NotImplementedException();
}
