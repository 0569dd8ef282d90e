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

    static Map? instance { get => Only<Map>.Value; set => Only<Map>.Value = value; }

    /// <summary>The cells, by floor row and column.</summary>
    public readonly Tenant[][] tenant =
        [.. Enumerable.Range(0, FLOOR_MAX).Select(row => Enumerable.Range(0, HOUSENUMBER_MAX).Select(column => new Tenant(row, column)).ToArray())];

    public int frame_;

    /// <summary>The player edits the store, and nothing moves in it.</summary>
    public static bool isEdited;

    public static Map GetInstance() => instance ??= new();

    static AppData apdat_ => AppData.GetInstance();
    static PlayerData p_data => PlayerData.GetInstance();

    /// <summary>An empty site. The cells stay, since others hold them.</summary>
    public void Reset()
    {
        foreach (var row in tenant)
            foreach (var cell in row) cell.Reset();
        TempNode.GetInstance().node.Clear();
        ResetUnderExplain();
        frame_ = 0;
    }

    public static bool InGrid(int column, int row) => (uint)column < HOUSENUMBER_MAX && (uint)row < FLOOR_MAX;

    /// <summary>Outside the grid nothing is built.</summary>
    public bool IsBuilt(int column, int row) => InGrid(column, row) && tenant[row][column].flg_exist;

    /// <summary>One step of everything in the building.</summary>
    public void Update()
    {
        foreach (var row in tenant)
            foreach (var cell in row)
                if (cell.flg_exist) cell.Update();
        frame_ = (frame_ + 1) % int.MaxValue;
    }

    public void Update_efEquipBonus()
    {
        foreach (var row in tenant)
            foreach (var cell in row)
                if (cell.flg_exist) cell.ef_equipBonus.Update();
    }
}
