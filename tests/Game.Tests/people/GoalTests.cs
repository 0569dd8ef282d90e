using Brenquist.Game.Tests.data;

namespace Brenquist.Game.Tests.people;

/// <summary>Which shop somebody wants, and the way there.</summary>
public sealed class GoalTests : IDisposable
{
    const int Row = 7, OtherKind = -1;

    readonly Store store = new();
    readonly HumanManager people = HumanManager.GetInstance();

    public void Dispose() => store.Dispose();

    Human_K Person(int id, int column, int row, int kind = Customer.CUSTOMER_ID_ITIGEN)
    {
        Human_K person = people.human_k[id];
        person.c_data = new() { regular_info = kind, hobby_ = { [0] = OtherKind, [1] = OtherKind, [2] = OtherKind } };
        (person.address[0], person.address[1]) = (column, row);
        return person;
    }

    [Theory]
    [InlineData(40, 0)]
    [InlineData(30, 1)]
    [InlineData(16, 2)]
    [InlineData(8, 5)]
    [InlineData(150, 1, 60)]
    [InlineData(750, 1, 60, 0)]
    [InlineData(90, 1, 1, 2)]
    public void AShopsWeight(int weight, int floors, int favourite = 0, int liking = -1)
    {
        Tenant shop = store.Open(Store.Model(60), 10, Row);
        shop.tenantData!.topic = 128;
        Human_K person = Person(20, 10, Row + floors);
        person.c_data!.toRegular_kind = [favourite];
        if (liking >= 0) person.c_data.hobby_[liking] = TenantData.KIND_ELSE;
        Assert.Equal(weight, HumanManager.Weight(shop, person, true));
    }

    [Fact]
    public void PeopleLookAtFloorsOnTheirWayHomeAndAtNoShopTwice()
    {
        foreach (TenantData shop in store.Player.tenantData_v) shop.parent.flg_business = false;
        foreach (int row in new[] { 5, 8, 9 }) Open(10, row);
        Open(12, 8);
        Human_K person = Person(20, 12, 8);
        person.flg_tuseHNum = 1 << 12;
        Assert.Equal(2, people.GetGoingTenantNew(HumanManager.ROUTE_MODE_HASHIGO, person));
        person.SetBaseData();    // somebody else, who has been nowhere yet
        (person.address[0], person.address[1]) = (12, 8);
        Assert.Equal(3, people.GetGoingTenantNew(HumanManager.ROUTE_MODE_HASHIGO, person));
        Assert.Equal(4, people.GetGoingTenantNew(HumanManager.ROUTE_MODE_GO, person));
        store.Cells[8][10].tenantData!.sale_point = 1;
        int drawn = Enumerable.Range(0, 1000).Count(_ => people.GetGoingTenantNew(HumanManager.ROUTE_MODE_GO, person) == 1);
        Assert.InRange(drawn, 320, 480);    // four of ten want nothing else

        Human_K clerk = Person(3, 12, 5, Customer.CUSTOMER_ID_CLERK);    // of the basements
        clerk.flg_tuseHNum = 6;
        Assert.Equal((0, 0), (people.GetGoingTenantNew(HumanManager.ROUTE_MODE_HASHIGO, clerk), clerk.flg_tuseHNum));

        void Open(int column, int row) => store.Open(Store.Model(60), column, row).ch_movingGround = true;
    }

    [Fact]
    public void ASearchLeavesNoTraceInTheWaysOfTheStore()
    {
        Tenant away = store.Open(Store.Model(60), 12, 14), near = store.Open(Store.Model(60), 12, Row);
        foreach (TenantData shop in store.Player.tenantData_v) shop.parent.ch_movingGround = shop.parent == away;
        Vector<MovePoint> ways = TempNode.GetInstance().node;
        string before = Ways();
        Human_K person = Person(20, 14, 5);
        person.route_data.Add([1, 2, 3]);

        // It counts as reachable, but no way leads there.
        Assert.False(people.SetMoveRoute(person, HumanManager.ROUTE_MODE_GO));
        Assert.Equal((0, 0, before), (person.route_data.Size(), person.script_.Size(), Ways()));

        (away.ch_movingGround, near.ch_movingGround) = (false, true);
        (person.address[0], person.address[1]) = (11, Row);
        Assert.True(people.SetMoveRoute(person, HumanManager.ROUTE_MODE_GO));
        Assert.Equal([[12, Row, 0], [11, Row, 0]], person.route_data);
        Assert.Equal([[Human_K.SCR_ENTRANCE_OUT, 11, Row, 1000], [Human_K.SCR_DRIVE_ROUTE, 11, Row, 1000]], person.script_);
        Assert.Equal((60, 1 << 12, before), (person.goal_tenantId, person.flg_tuseHNum, Ways()));

        string Ways() => string.Join(";", ways.ToArray().Select(way => string.Join(",", way.edges_to.ToArray().Select(to => $"{to.address[0]}/{to.address[1]}"))));
    }

    [Fact]
    public void NobodyWaitsForSomebodyWhoWasTakenAway()
    {
        Tenant shop = store.Open(Store.Model(60), 10, Row), lift = store.Cells[Row][14];
        lift.elevator = new(lift);
        new[] { 8, 20, 9, -1 }.CopyTo(lift.procession, 0);
        new[] { 20, -1, -1, -1 }.CopyTo(lift.elevator.pro_inElevator, 0);
        (shop.tenantData!.regiUseCustomerId, shop.tenantData.userSpace[2]) = (20, 20);
        Human_K person = Person(20, 14, Row);
        (person.flg_exist, person.c_data!.flg_inDepart) = (1, true);
        Camera.GetInstance().SetScopeMode(20);

        people.TakeAway(person);
        Assert.Equal((0, false), (person.flg_exist, person.c_data.flg_inDepart));
        Assert.Equal([8, 9, -1, -1], lift.procession);
        Assert.Equal(-1, lift.elevator.pro_inElevator[0]);
        Assert.Equal((-1, -1), (shop.tenantData.regiUseCustomerId, shop.tenantData.userSpace[2]));
        Assert.False(Camera.GetInstance().FollowsSomebody);    // or the view would go on with the next person in this place
    }
}
