namespace game_lumo;

// Where somebody wants to go. Shops draw lots below their weight, and the highest lot wins; exits are tried in any order.
public partial class HumanManager
{
    /// <summary>Why somebody looks for a way: in, on to the next shop, home, or off a vehicle.</summary>
    public const int ROUTE_MODE_GO = 0, ROUTE_MODE_HASHIGO = 1, ROUTE_MODE_RETURN = 2, ROUTE_MODE_FROMTRAIN = 3;

    /// <summary>Percent who go on from the ground floor, where the way out is near, and who stay away when business is bad.</summary>
    const int GroundGoOnRate = 15, SlumpGoOnLoss = 10, Slump = 40;

    /// <summary>What remains of a shop's weight, in percent, one, two or more floors away.</summary>
    static readonly int[] floorDistanceRate = [100, 75, 40, 20];
    const int FavouriteShop = 5;

    /// <summary>The goals to try, the dearest first.</summary>
    Tenant[] goingTenants_ = new Tenant[64];
    int[] lots_ = new int[64];
    int goals_;

    readonly Vector<Tenant> entrances_ = new();

    /// <summary>Collects the goals of somebody, in the order in which they are to be tried.</summary>
    /// <returns>Their number.</returns>
    public int GetGoingTenantNew(int route_mode, Human_K human_k)
    {
        goals_ = 0;
        if (route_mode == ROUTE_MODE_RETURN)
        {
            AddExits();
            ShuffleGoals();
            return goals_;
        }
        AddShops(human_k, goesOn: route_mode == ROUTE_MODE_HASHIGO);
        if (goals_ == 0) return 0;
        PreferSale();
        DrawLots(human_k, mindsDistance: route_mode != ROUTE_MODE_GO);
        return goals_;
    }

    void AddExits()
    {
        foreach (Tenant cell in Building.tenant[Map.OFF_GFLOOR])
            if (cell.chip_tenant?.type_ == Tenant.TYPE_ENTRANCE && cell.IsHead) AddGoal(cell);
    }

    /// <summary>Clerks keep to their floors. Who goes on to another shop looks on the way out, and not where he has been on this floor.</summary>
    void AddShops(Human_K person, bool goesOn)
    {
        bool clerk = person.c_data!.regular_info == Customer.CUSTOMER_ID_CLERK;
        int here = person.address[1];
        (int lowest, int highest) =
            clerk ? (CLERK_MOVE_FLOOR[person.id][0], CLERK_MOVE_FLOOR[person.id][1]) :
            goesOn ? (Math.Min(here, Map.OFF_GFLOOR), Math.Max(here, Map.OFF_GFLOOR)) : (0, Map.FLOOR_MAX - 1);
        for (int row = lowest; row <= highest; row++)
        {
            int visited = goesOn && row == here ? person.flg_tuseHNum : 0;
            foreach (Tenant cell in Building.tenant[row])
                if ((visited & 1 << cell.house_number) == 0 && IsOpenShop(cell)) AddGoal(cell);
        }
        if (clerk && goals_ == 0) person.flg_tuseHNum = 0;    // a new round begins
    }

    static bool IsOpenShop(Tenant cell) =>
        cell.flg_exist && cell.flg_business && cell.ch_movingGround && cell.construction_cnt < 1 && cell.tenantData != null && cell.IsShopHead;

    void AddGoal(Tenant cell)
    {
        if (goals_ == goingTenants_.Length)
        {
            Array.Resize(ref goingTenants_, 2 * goals_);
            Array.Resize(ref lots_, 2 * goals_);
        }
        goingTenants_[goals_++] = cell;
    }

    void ShuffleGoals()
    {
        for (int i = 0; i < goals_; i++)
        {
            int j = i + GameUtil.Random(goals_ - i);
            (goingTenants_[i], goingTenants_[j]) = (goingTenants_[j], goingTenants_[i]);
        }
    }

    /// <summary>Some have only the first shop with a sale in mind.</summary>
    void PreferSale()
    {
        int sale = Array.FindIndex(goingTenants_, 0, goals_, static shop => shop.tenantData!.sale_point >= 1);
        if (sale < 0 || GameUtil.Random(100) >= DECIDE_SALETENANT_RATE) return;
        goingTenants_[0] = goingTenants_[sale];
        goals_ = 1;
    }

    void DrawLots(Human_K person, bool mindsDistance)
    {
        for (int i = 0; i < goals_; i++) lots_[i] = -GameUtil.Random(Weight(goingTenants_[i], person, mindsDistance));
        Array.Sort(lots_, goingTenants_, 0, goals_);
    }

    /// <summary>How much somebody likes a shop: its fame, how far it is, and the customer's tastes.</summary>
    public static int Weight(Tenant shop, Human_K person, bool mindsDistance)
    {
        int weight = GameUtil.ConvertGameEva(shop.tenantData!.GetTopic());
        if (mindsDistance) weight = weight * floorDistanceRate[Math.Min(Math.Abs(shop.floor - person.address[1]), floorDistanceRate.Length - 1)] / 100;
        Customer customer = person.c_data!;
        foreach (int model in customer.toRegular_kind)
            if (model == shop.chip_tenantId) weight *= FavouriteShop;
        for (int i = 0; i < customer.hobby_.Length; i++)
            if (customer.hobby_[i] == shop.chip_tenant!.kind_) weight = (int)(hobby_rate[i] * weight);
        return weight;
    }

    /// <summary>Does a customer go on to another shop?</summary>
    public bool Ch_goHashigo(Human_K human_k)
    {
        int row = human_k.address[1];
        if (row == Map.OFF_GFLOOR) return GameUtil.Random(100) < GroundGoOnRate;
        if (Building.tenant[row][human_k.address[0]].chip_tenant?.kind_ == TenantData.KIND_EQUIPMENT) return true;
        int loss = p_data.business_value < Slump ? SlumpGoOnLoss : 0;
        return GameUtil.Random(100) < HASHIGO_RATE[human_k.c_data!.regular_info] - loss;
    }

    /// <summary>Every cell with an entrance, in a list that the next call fills anew.</summary>
    public Vector<Tenant> GetEntrancesTenant()
    {
        entrances_.Clear();
        foreach (Tenant[] row in Building.tenant)
            foreach (Tenant cell in row)
                if (cell.flg_exist && cell.chip_tenant?.type_ == Tenant.TYPE_ENTRANCE) entrances_.Add(cell);
        return entrances_;
    }
}
