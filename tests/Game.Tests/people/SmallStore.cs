namespace Brenquist.Game.Tests.people;

/// <summary>
/// Two floors made by hand: below, a corridor with the entrance at its right end; stairs in its middle; above, a shop near
/// the left end that sells everything at one price.
/// </summary>
sealed class SmallStore : IDisposable
{
    public const int Left = 10, Right = 19, ShopColumn = 11, StepColumn = 14, Ground = Map.OFF_GFLOOR, Upstairs = Ground + 1;
    public const int Price = 100, Stock = 200, ShopModel = 60;

    static readonly ChipModel corridor = new() { id_ = Tenant.TENANT_ID_ROUTE, type_ = Tenant.TYPE_ROUTE, size_yoko_ = 1, size_tate_ = 1 };
    static readonly ChipModel entrance = new() { id_ = 5, type_ = Tenant.TYPE_ENTRANCE, size_yoko_ = 1, size_tate_ = 1 };
    readonly GameProgram game = new();

    /// <param name="use">What people do in the shop.</param>
    public SmallStore(int use = TenantData.TENANT_USESPACE_BUYITEM, bool escalator = false)
    {
        GameUtil.random = new(1);
        BeginGame();
        for (int x = Left; x <= Right; x++)
        {
            Build(corridor, x, Ground);
            Build(corridor, x, Upstairs);
        }
        Build(entrance, Right, Ground);
        Cell(Right, Ground).entrance = new(Cell(Right, Ground));
        BuildSteps(escalator);
        OpenShop(use);
        foreach (Tenant[] row in Map.GetInstance().tenant)
            foreach (Tenant cell in row) cell.ch_movingGround = cell.flg_exist;
    }

    /// <summary>Three customers, no clerks, no town, and nothing that is explained.</summary>
    void BeginGame()
    {
        Data.save_ = new(AppData.defSaveP_, AppData.defSaveI_, AppData.defSaveL_, AppData.defSaveS_, AppData.defSaveB_);
        Data.chipModels_K_ = [.. Enumerable.Repeat(new ChipModel(), ShopModel + 1)];
        Data.customer = [new() { regular_info = Customer.CUSTOMER_ID_CLERK }, Guest(), Guest(), Guest()];
        Data.clerk = [new(0, "0\tclerk\t0\t0\t0\t\t\t50\t0\t0\t0\t0\t0\t\t0\t0\t0\t0")];
        Data.apart_area = [];
        var player = PlayerData.GetInstance();
        player.Reset();
        Array.Fill(player.clerk_id, PlayerData.CLERK_ID_NONE);
        player.customer_find = new bool[Data.customer.Length];
        player.flg_eventAct = PlayerData.EVENT_ACT_INIT_CUSTOMER;
        player.flg_eventAct3 = PlayerData.EVENT_ACT3_INIT_REGI100 | PlayerData.EVENT_ACT3_INIT_TICOME_500OVER | PlayerData.EVENT_ACT3_INIT_TICOME_5000OVER;
        Map.GetInstance().Reset();
        People.Reset();
    }

    /// <summary>An escalator is two cells wide.</summary>
    static void BuildSteps(bool escalator)
    {
        ChipModel steps = new()
        {
            id_ = escalator ? Tenant.TENANT_ID_ESCALATOR : Tenant.TENANT_ID_STAIRS1, type_ = escalator ? Tenant.TYPE_ESCALATOR : Tenant.TYPE_STAIR,
            size_yoko_ = escalator ? 2 : 1, size_tate_ = 1, mpoint_data = [[8, 10], [8, 5], [24, 5], [24, 10]],
        };
        Build(steps, StepColumn, Ground);
        TempNode.GetInstance().Build_step(steps, StepColumn, Ground, 0);
    }

    void OpenShop(int use)
    {
        Build(new()
        {
            id_ = ShopModel, name_ = "shop", type_ = Tenant.TYPE_TENANT, proc_id_ = use, size_yoko_ = 1, size_tate_ = 1, regiIcon_id_ = -1,
            income_ = { [0] = Price, [1] = Price }, topic_ = { [0] = 40, [1] = 40 }, stock_ = { [0] = Stock, [1] = Stock }, necess_lvUpNum = { [0] = 99, [2] = 99 },
        }, ShopColumn, Upstairs);
        Shop.tenantData = new(Shop);
        Shop.tenantData.Build_initParam();
        PlayerData.GetInstance().SetTenantData(Shop.tenantData);
    }

    public AppData Data => game.Data;
    public HumanManager People => HumanManager.GetInstance();
    public Tenant Shop => Cell(ShopColumn, Upstairs);
    public long Money => Data.save_.lngs[AppData.SAVEL_MONEY];

    static Customer Guest() => new() { buy_num = 1, hobby_ = { [0] = -1, [1] = -1, [2] = -1 } };

    public static Tenant Cell(int column, int row) => Map.GetInstance().tenant[row][column];
    static void Build(ChipModel model, int column, int row) => Cell(column, row).Build(model, column, row, model.size_yoko_, model.size_tate_);

    public void BuildElevator(int column)
    {
        for (int row = Ground; row <= Upstairs; row++)
        {
            Build(new() { id_ = Tenant.TENANT_ID_ELEVATOR, type_ = Tenant.TYPE_ELEVATOR, size_yoko_ = 1, size_tate_ = 1 }, column, row);
            Cell(column, row).elevator = new(Cell(column, row));
        }
        TempNode.GetInstance().Build_elevator(column, Ground);
    }

    /// <summary>One of the customers 1 to 3 stands in the middle of a cell, without plans.</summary>
    public Human_K Put(int column, int row, int customer = 1)
    {
        Human_K person = People.GenerateCustomer()!;
        (person.flg_exist, person.c_data_id, person.c_data) = (1, customer, Data.customer[customer]);
        Map.GetInstance().GetGlobalPosFromAdress(column, row, person.pos);
        person.pos.x += Camera.DEPART_GLOBAL_BLOCK_W / 2;
        Map.GetInstance().GetAddressFromGlobal(person.pos, person.address);
        return person;
    }

    /// <summary>A customer comes to the door.</summary>
    public Human_K Arrive(int customer)
    {
        Human_K person = People.GenerateCustomer()!;
        (person.c_data_id, person.c_data) = (customer, Data.customer[customer]);
        person.SetBaseData();
        People.Customer_comeDepart(person);
        return person;
    }

    public void Step()
    {
        People.Update();
        Map.GetInstance().Update();
    }

    /// <summary>Steps until something is so.</summary>
    public int StepsUntil(Func<bool> condition, int most = 5000)
    {
        int steps = 0;
        for (; !condition(); steps++)
        {
            Assert.True(steps < most, "it never happens");
            Step();
        }
        return steps;
    }

    /// <summary>The map's picture, with a column of the ground floor in the middle of the view.</summary>
    public List<Drawn> Draw(int column)
    {
        var middle = Camera.ConvertGlobalToScreen(Map.GetInstance().GetGlobalPosFromAdress(column, Ground, new()));
        Camera.pos.Set(middle[0], middle[1], 0);
        return game.Draw(g =>
        {
            Map.GetInstance().ClearZSortObjects();
            Map.GetInstance().Draw(g);
            Map.GetInstance().Draw_tenantActiveObj(g);
            People.Draw(g);
            Map.GetInstance().DrawZSortObjects2(g);
        });
    }

    public void ItIsTimeToGoHome() => (Data.save_.ints[AppData.SAVEI_WEEK], Data.save_.ints[AppData.SAVEI_TIME]) = (3, 5000);

    public void Dispose() => game.Dispose();
}
