namespace game_lumo;

// The first store: its doors, three floors of corridor, four buildings and two staircases.
public partial class Map
{
    /// <summary>Model, column and row.</summary>
    static readonly (int Model, int Column, int Row)[] firstBuildings = [(10, 13, 5), (9, 16, 5), (11, 12, 6), (14, 14, 6)];

    const int MiddleDoor = HOUSENUMBER_MAX / 2 - 1;

    static ChipModel[] Models => apdat_.chipModels_K_;

    /// <summary>Doors in the middle and at both ends of the ground floor, also after the store has grown wider.</summary>
    public void SetInitDepartEntrance(int yoko_num)
    {
        int left = OpenArea.Left, right = OpenArea.Right;
        var door = Array.Find(Models, model => model?.type_ == Tenant.TYPE_ENTRANCE)!;
        foreach (var cell in tenant[OFF_GFLOOR])
        {
            if (cell.house_number is MiddleDoor or MiddleDoor + 1)
            {
                if (!cell.flg_exist) BuildDoor(door, cell);
            }
            else if (cell is { flg_exist: true, chip_tenant.type_: Tenant.TYPE_ENTRANCE })
                cell.Destruct(Tenant.DESTRUCT_MODE_TENANT_ONLY, cell.house_number, OFF_GFLOOR);
        }
        BuildDoor(door, tenant[OFF_GFLOOR][left]);
        BuildDoor(door, tenant[OFF_GFLOOR][right]);
        FindWays();
    }

    static void BuildDoor(ChipModel door, Tenant cell)
    {
        cell.Build(door, cell.house_number, cell.floor, door.size_yoko_, door.size_tate_);
        cell.entrance = new(cell);
    }

    /// <summary>After a change: first the ways, then the floors that they reach.</summary>
    void FindWays()
    {
        TempNode.GetInstance().SetMovePathData();
        ChMoveGround();
    }

    public void SetInitDepartTenant()
    {
        int left = OpenArea.Left, right = OpenArea.Right;
        foreach (var row in tenant)
            foreach (var cell in row) cell.flg_exist = false;
        var corridor = Models[Tenant.TENANT_ID_ROUTE];
        Build_route(corridor, left, OFF_GFLOOR, right, OFF_GFLOOR);
        Build_route(corridor, left + 2, OFF_GFLOOR + 1, right - 2, OFF_GFLOOR + 1);
        Build_route(corridor, left + 2, OFF_GFLOOR + 2, left + 4, OFF_GFLOOR + 2);
        foreach (var (model, column, row) in firstBuildings) BuildFinished(Models[model], column, row);
        BuildStairs(left + 2, 0);
        BuildStairs(right - 2, 1);
        FindWays();
    }

    void BuildFinished(ChipModel model, int column, int row)
    {
        Occupy(model, column, row, finished: true);
        if (model.type_ != Tenant.TYPE_TENANT) return;
        var head = tenant[row][column];
        OpenShop(head);
        (head.cnt_shutter, head.flg_business) = (0, false);
    }

    void BuildStairs(int column, int direct, int row = OFF_GFLOOR)
    {
        var stairs = Models[Tenant.TENANT_ID_STAIRS1];
        tenant[row][column].Build(stairs, column, row, stairs.size_yoko_, stairs.size_tate_, direct);
        TempNode.GetInstance().Build_step(stairs, column, row, direct);
    }
}
