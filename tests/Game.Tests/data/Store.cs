namespace Brenquist.Game.Tests.data;

/// <summary>A new game, to which tests add cells and shops of their own.</summary>
sealed class Store : IDisposable
{
    readonly GameProgram game = new();

    public Store()
    {
        game.LoadTables();
        Data.NewGame(0, "test");
        Player.CreateEquipBuildV();
        Array.Fill(Player.clerk_id, PlayerData.CLERK_ID_NONE);    // their shops would be better
    }

    public AppData Data => game.Data;
    public PlayerData Player => PlayerData.GetInstance();
    public Tenant[][] Cells => Map.GetInstance().tenant;

    /// <summary>A model that changes nothing but what the test says.</summary>
    public static ChipModel Model(int id, int kind = TenantData.KIND_ELSE, int width = 1) => new()
    {
        id_ = id, name_ = $"model {id}", kind_ = kind, type_ = Tenant.TYPE_TENANT, size_yoko_ = width, size_tate_ = 1,
        quality_ = { [0] = 10, [1] = 100 }, topic_ = { [0] = 5, [1] = 40 }, stock_ = { [0] = 100, [1] = 50 }, income_ = { [0] = 3, [1] = 3 },
        necess_lvUpNum = { [0] = 10, [1] = 10, [2] = 100 },
    };

    /// <summary>A finished shop that is open.</summary>
    public Tenant Open(ChipModel model, int column, int row)
    {
        for (int x = column; x < column + model.size_yoko_; x++)
        {
            Cells[row][x].Build(model, column, row, model.size_yoko_, model.size_tate_);
            Cells[row][x].construction_cnt = 0;
        }
        Tenant head = Cells[row][column];
        head.tenantData = new(head);
        head.tenantData.Build_initParam();
        Player.SetTenantData(head.tenantData);
        return head;
    }

    /// <summary>A run of corridor.</summary>
    public void Floor(int row, int from, int to)
    {
        for (int x = from; x <= to; x++) Cells[row][x].Build(Data.chipModels_K_[Tenant.TENANT_ID_ROUTE], x, row, 1, 1);
    }

    public void Dispose() => game.Dispose();
}
