namespace Brenquist.Game.Tests.people;

public class VisitTests
{
    const int Ground = SmallStore.Ground, Upstairs = SmallStore.Upstairs;

    /// <summary>The shop has one place, so that those behind wait in line; the fourth finds it full.</summary>
    [Fact]
    public void CustomersComeClimbWaitPayAndGoHome()
    {
        using var store = new SmallStore();
        long money = store.Money;
        store.People.human_k[HumanManager.OFF_CUSTOMER].flg_tuseHNum = 1;    // a shop on another floor
        Human_K first = store.Arrive(1), second = store.Arrive(2);
        Assert.Equal((1, true, 1 << SmallStore.ShopColumn), (first.flg_exist, first.c_data!.flg_inDepart, first.flg_tuseHNum));
        store.StepsUntil(() => store.Shop.tenantData!.userSpace[0] == first.id || store.Shop.tenantData.userSpace[0] == second.id);
        Assert.Equal(Upstairs, first.address[1]);
        store.StepsUntil(() => store.Shop.procession[0] != -1);
        store.StepsUntil(() => store.People.GetActiveHumanNum() == 0);

        int sold = SmallStore.Stock - store.Shop.tenantData!.stock;
        Assert.InRange(sold, 2, SmallStore.Stock);
        Assert.Equal(money + sold * SmallStore.Price, store.Money);
        Assert.Equal(sold * SmallStore.Price, store.Shop.tenantData.report_month_plus[0][store.Data.save_.ints[AppData.SAVEI_MONTH]]);
        Assert.Equal((false, false), (first.c_data.flg_inDepart, second.c_data!.flg_inDepart));
        Assert.Equal((TenantData.USER_NONE, TenantData.USER_NONE, -1),
            (store.Shop.tenantData.regiUseCustomerId, store.Shop.tenantData.userSpace[0], store.Shop.procession[0]));
    }

    [Theory]
    [InlineData(TenantData.TENANT_USESPACE_NONUSESPACE, true)]
    [InlineData(TenantData.TENANT_USESPACE_DINNER, true)]
    [InlineData(TenantData.TENANT_USESPACE_TOLET, false)]
    [InlineData(TenantData.TENANT_USESPACE_REST, false)]
    [InlineData(TenantData.TENANT_USESPACE_PLAY, true)]
    [InlineData(TenantData.TENANT_USESPACE_REFRESH, true)]
    [InlineData(TenantData.TENANT_USESPACE_ADMIRE, true)]
    public void EveryKindOfShopIsUsedAndLeft(int use, bool paid)
    {
        using var store = new SmallStore(use);
        long money = store.Money;
        store.Arrive(1);
        store.StepsUntil(() => store.People.GetActiveHumanNum() == 0);
        int sold = SmallStore.Stock - store.Shop.tenantData!.stock;
        Assert.InRange(sold, 1, SmallStore.Stock);
        Assert.Equal(money + (paid ? sold * SmallStore.Price : 0), store.Money);
        Assert.All(store.Shop.tenantData.userSpace, user => Assert.Equal(TenantData.USER_NONE, user));
    }

    [Theory]
    [InlineData(Customer.CUSTOMER_ID_ITIGEN, 16), InlineData(Customer.CUSTOMER_ID_REGULAR, 22)]
    public void RegularsWalkFasterAndEverybodyHurriesHome(int kind, float speed)
    {
        using var store = new SmallStore();
        Human_K person = store.Put(SmallStore.Left, Ground);
        person.c_data!.regular_info = kind;
        person.pos.z = 81.6f;
        person.AddCommandMove(SmallStore.Right, Ground, 1000);
        float x = person.pos.x;
        store.Step();
        Assert.Equal(x + speed, person.pos.x);
        store.ItIsTimeToGoHome();
        store.Step();
        Assert.Equal(x + speed + 45, person.pos.x);
    }

    /// <summary>The parts of a climb are no round numbers: their sum may fall just short of its end.</summary>
    [Theory]
    [InlineData(false, Human_K.FLG_STAIR_USE, 25), InlineData(true, Human_K.FLG_ESCALATOR_USE, 15)]
    public void StairsTakeTheirTimeUpAndDown(bool escalator, int use, int steps)
    {
        using var store = new SmallStore(escalator: escalator);
        int top = SmallStore.StepColumn + (escalator ? 1 : 0);
        Human_K person = store.Put(SmallStore.StepColumn, Ground);
        person.AddCommandStepUp(SmallStore.StepColumn, Ground, 1000);
        person.AddCommandStepUpMain(SmallStore.StepColumn, Ground, 1000);
        Assert.InRange(Climb(), steps, steps + 1);
        Assert.Equal((top, Upstairs), (person.address[0], person.address[1]));
        person.AddCommandStepDown(top, Upstairs, 1000);
        person.AddCommandStepDownMain(top, Upstairs, 1000);
        Assert.InRange(Climb(), steps, steps + 1);
        Assert.Equal((SmallStore.StepColumn, Ground), (person.address[0], person.address[1]));

        int Climb()
        {
            int climbing = 0;
            store.StepsUntil(() =>
            {
                if ((person.flg_move & use) != 0) climbing++;
                return person.script_.IsEmpty();
            });
            store.Step(); // the address is that of the step's begin
            return climbing;
        }
    }

    /// <summary>They board while the doors are open, in the order of the line, and get off ten steps apart.</summary>
    [Fact]
    public void TwoRideTheElevatorTogether()
    {
        const int column = SmallStore.Left;
        using var store = new SmallStore();
        store.BuildElevator(column);
        Human_K[] riders = [store.Put(column, Ground), store.Put(column, Ground, 2)];
        foreach (Human_K rider in riders)
        {
            rider.AddCommandElevatorIn(column, Ground, 1000);
            rider.AddCommandElevatorUse(column, Upstairs, 1000);
            rider.AddCommandElevatorOut(column, Upstairs, 1000);
            rider.AddCommandWait(1000);
        }
        store.Step();
        Assert.Equal([riders[0].id, riders[1].id, -1, -1], SmallStore.Cell(column, Ground).procession);
        store.StepsUntil(() => !riders[0].flg_disp);
        Assert.Equal([-1, -1, -1, -1], SmallStore.Cell(column, Ground).procession);
        store.StepsUntil(() => riders[0].GetFirstScript()![0] == Human_K.SCR_WAIT);
        Assert.InRange(store.StepsUntil(() => riders[1].GetFirstScript()![0] == Human_K.SCR_WAIT), 9, 11);
        Assert.All(riders, rider => Assert.Equal((Upstairs, 76.8f, 0), (rider.address[1], rider.pos.z, rider.flg_move)));
        Assert.Equal([-1, -1, -1, -1], SmallStore.Cell(column, Upstairs).elevator!.pro_inElevator);
    }

    [Theory]
    [InlineData(100, 350, 0, 0, 1), InlineData(7, 10, 1)]
    public void FineArticlesCostHalfAsMuchAgain(int price, int amount, params int[] bought)
    {
        using var store = new SmallStore();
        long money = store.Money;
        store.Shop.tenantData!.income = price;
        Human_K person = store.Put(SmallStore.ShopColumn, Upstairs);
        person.goal_tenantId = store.Shop.chip_tenantId;
        bought.CopyTo(person.inTenant_buyList, 0);
        person.inTenant_buyIndex = bought.Length;
        person.SetGoalPos(TenantData.GOALPOS_TENANTUSE_REGI, SmallStore.ShopColumn, Upstairs);
        person.AddCommandTenantUseRegi(SmallStore.ShopColumn, Upstairs, 1000);
        store.StepsUntil(() => person.mpoint_index == 1);
        Assert.Equal(22, store.StepsUntil(() => store.Money != money));
        Assert.Equal(money + amount, store.Money);
    }

    /// <summary>Nobody takes home, or leaves to the next person, what was to be paid in a shop that isn't there any more.</summary>
    [Fact]
    public void AnotherShopAtTheTillIsPaidNothing()
    {
        using var store = new SmallStore();
        long money = store.Money;
        Human_K person = store.Put(SmallStore.ShopColumn, Upstairs);
        person.goal_tenantId = store.Shop.chip_tenantId + 1;
        person.inTenant_buyIndex = 3;
        store.Shop.tenantData!.regiUseCustomerId = person.id;
        person.SetGoalPos(TenantData.GOALPOS_TENANTUSE_REGI, SmallStore.ShopColumn, Upstairs);
        person.AddCommandTenantUseRegi(SmallStore.ShopColumn, Upstairs, 1000);
        store.StepsUntil(() => person.script_.ElementAt(0)[0] == Human_K.SCR_TENANT_OUT);
        Assert.Equal((0, TenantData.USER_NONE), (person.inTenant_buyIndex, store.Shop.tenantData.regiUseCustomerId));
        store.StepsUntil(() => person.flg_exist == 0);
        Assert.Equal(money, store.Money);
    }

    [Theory]
    [InlineData(0, 0), InlineData(255, 55), InlineData(999, 69), InlineData(5000, 69)]
    public void AVisitCountsByQualityAndKind(int quality, int score)
    {
        using var store = new SmallStore();
        store.Shop.tenantData!.quality = quality;
        Human_K person = store.Put(SmallStore.ShopColumn, Upstairs);
        Assert.Equal(score, person.VisitScore(store.Shop));
        person.c_data!.regular_info = Customer.CUSTOMER_ID_REGULAR;
        Assert.Equal(score + 30, person.VisitScore(store.Shop));
    }

    [Fact]
    public void InAFeverEverybodyTakesTwice()
    {
        Assert.Equal(2 * Taken(fever: 0), Taken(fever: 1));

        static int Taken(int fever)
        {
            using var store = new SmallStore();
            PlayerData.GetInstance().flg_fever = fever;
            store.Put(SmallStore.ShopColumn, Upstairs).GetItem_inTenant(store.Shop, 0, 0);
            return SmallStore.Stock - store.Shop.tenantData!.stock;
        }
    }

    [Fact]
    public void NobodyWalksOntoFloorThatIsGone()
    {
        using var store = new SmallStore();
        Human_K person = store.Put(12, Upstairs);
        person.AddCommandMove(18, Upstairs, 1000);
        SmallStore.Cell(13, Upstairs).flg_exist = false;
        // The stairs lie behind the gap: there is no way out.
        store.StepsUntil(() => (person.flg_move & Human_K.FLG_MOVE_IMPOSSIBLE) != 0);
        Assert.Equal(12, person.address[0]);
        SmallStore.Cell(13, Upstairs).flg_exist = true;
        TempNode.GetInstance().SetMovePathData();
        store.StepsUntil(() => person.flg_exist == 0);

        Human_K other = store.Put(12, Upstairs, 2);
        other.c_data!.flg_inDepart = true;
        other.AddCommandMove(18, Upstairs, 1000);
        SmallStore.Cell(12, Upstairs).flg_exist = false;
        Assert.InRange(store.StepsUntil(() => other.flg_exist == 0), 30, 31);
        Assert.False(other.c_data.flg_inDepart);
    }

    /// <summary>A shop would wait for ever for somebody who isn't there.</summary>
    [Fact]
    public void AClerkWhoLosesTheFloorStandsInNoLine()
    {
        using var store = new SmallStore();
        Human_K clerk = store.People.human_k[0];
        clerk.pos.Set(store.Put(12, Upstairs).pos);
        (clerk.flg_exist, clerk.c_data) = (1, store.Data.customer[0]);
        clerk.c_data.regular_info = Customer.CUSTOMER_ID_CLERK;
        clerk.AddCommandMove(18, Upstairs, 1000);
        clerk.AddCommandTenantLine(SmallStore.ShopColumn, Upstairs, 1000);
        SmallStore.Cell(12, Upstairs).flg_exist = false;
        store.Shop.procession[0] = HumanManager.OFF_CUSTOMER + 1;
        store.StepsUntil(() => clerk.flg_exist == 0);
        Assert.DoesNotContain(clerk.id, store.Shop.procession);
    }

    [Fact]
    public void AtClosingTimeWhoeverWalksTurnsHome()
    {
        using var store = new SmallStore();
        Human_K walks = store.Put(12, Upstairs), waits = store.Put(12, Upstairs, 2);
        walks.AddCommandMove(18, Upstairs, 1000);
        waits.AddCommandWait(50);
        store.ItIsTimeToGoHome();
        store.Step();
        Assert.Equal((Human_K.FLG_RETURNROUTE, 0), (walks.flg_move & Human_K.FLG_RETURNROUTE, waits.flg_move & Human_K.FLG_RETURNROUTE));
        store.StepsUntil(() => store.People.GetActiveHumanNum() == 0);
    }

    /// <summary>A clerk's show either gives hearts to everybody around, or helps the shop.</summary>
    [Fact]
    public void AClerksShowGivesHearts()
    {
        using var store = new SmallStore();
        store.Put(SmallStore.ShopColumn, Upstairs).AddCommandWait(1000);
        store.Put(SmallStore.ShopColumn, Upstairs, 2).AddCommandWait(1000);
        store.Put(SmallStore.ShopColumn, Ground, 3).AddCommandWait(1000);
        Human_K clerk = store.People.human_k[0];
        (clerk.flg_exist, clerk.c_data) = (1, store.Data.customer[0]);
        clerk.pos.Set(store.People.human_k[HumanManager.OFF_CUSTOMER].pos);
        clerk.AddCommandClerkAction(SmallStore.ShopColumn, Upstairs, 1000);
        clerk.clerk_afterActBonus = 1;
        int hearts = PlayerData.GetInstance().num_heart;
        Assert.Equal(92, store.StepsUntil(() => PlayerData.GetInstance().num_heart != hearts));
        Assert.Equal(hearts + 2 * 3, PlayerData.GetInstance().num_heart);
    }

    [Fact]
    public void PeopleOfASavedGameGoOnWhereTheyWere()
    {
        using var store = new SmallStore();
        byte[] nobody = Save();
        Assert.Equal(2008, nobody.Length);
        Human_K person = store.Arrive(1);
        store.StepsUntil(() => person.address[1] == Upstairs);
        byte[] saved = Save();
        int record = 202 + person.script_.Sum(command => 4 + 4 * command.Length) + 6 * person.route_data.Size();
        Assert.Equal(nobody.Length + record, saved.Length);

        store.StepsUntil(() => person.flg_exist == 0);
        person.route_data.AddElement([1, 2, 3]); // of another game
        store.People.Deserialize(new ByteArrayInputStream(saved));
        Assert.Equal(saved, Save());
        Assert.Same(store.Data.customer[1], person.c_data);

        byte[] Save() => Packed.Write(store.People.Serialize);
    }
}
