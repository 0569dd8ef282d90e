using Brenquist.Game.Tests.screen;

namespace Brenquist.Game.Tests.spare;

/// <summary>What nothing in the game calls works all the same.</summary>
public sealed class SpareTests : IDisposable
{
    const int Ground = Map.OFF_GFLOOR;

    readonly PlayedStore store = new();

    public void Dispose() => store.Dispose();

    static HumanManager People => HumanManager.GetInstance();

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void OneCanWalkThroughTheWholeTrialStore(int mode)
    {
        Map.GetInstance().SetDebugDepartTenant(mode);
        for (int floor = 1; floor <= 16; floor++)
        {
            Assert.NotEmpty(People.GetGoingTenant(floor));
            var there = People.GetMoveRouteData(9, Ground, floor, HumanManager.ROUTE_MODE_GO)!;
            Assert.Equal((floor, 9, Ground), (there.ElementAt(0)[1], there.ElementAt(there.Size() - 1)[0], there.ElementAt(there.Size() - 1)[1]));
            if (floor != Ground) Assert.Equal(Ground, People.GetMoveRouteDataReturn(9, floor, Ground, null)!.ElementAt(0)[1]);
        }
        int joined = TempNode.GetInstance().node.Size();
        Assert.NotNull(People.GetMoveRouteData(9, 12, Ground, HumanManager.ROUTE_MODE_RETURN));
        Assert.Equal(joined, TempNode.GetInstance().node.Size());
        store.Play(200);
    }

    [Fact]
    public void FloorsOnTheWayHomeAndRandomOrders()
    {
        for (int floor = 1; floor < Map.FLOOR_MAX; floor++)
        {
            int[] seen = [.. Enumerable.Range(0, 500).Select(_ => People.GetHashigoFloor(floor)).Distinct().Order()];
            int[] between = floor == Ground ? [] : [.. Enumerable.Range(Math.Min(floor + 1, Ground), Math.Abs(floor - Ground))];
            Assert.Equal([-1, .. between], seen);
        }
        Assert.Equal(Enumerable.Range(0, 9), People.GetRandArray(9).Order());
    }

    [Theory]
    [InlineData(59, 0, 0)]
    [InlineData(84, 0, 24)]
    [InlineData(85, 1, 0)]
    [InlineData(135, 1, 0)]
    [InlineData(136, 1, 1)]
    [InlineData(160, 2, 0)]
    public void MessagesHoldAndScroll(int count, int message, int scrolled) =>
        Assert.Equal((message, scrolled), (TestForm.GetAnimeId(count), TestForm.GetAnimeScrollCnt(count)));

    /// <summary>In the order of their lines, and below what lies over that page already.</summary>
    [Fact]
    public void AnEventsPagesOpenAboveTheGivenOne()
    {
        var forms = FormManager.GetInstance();
        var (page, top) = (new SubForm(SubForm.TYPE_CONFIG), new SubForm(SubForm.TYPE_MANUAL));
        forms.Push(page);
        forms.Push(top);
        store.Program.Frames(1);
        var data = store.Program.Data;
        data.eventData_[4].execsScript_ = [[EventData.SCR_TALK, 5], [EventData.SCR_TALK, 6]];
        int runs = data.eventNum_[4];
        var last = data.ExecEvent(4, null, page);
        Assert.Equal([page, last, top], [forms[^4], forms[^3], forms[^1]]);
        Assert.Equal(runs + 1, data.eventNum_[4]);
    }

    [Fact]
    public void ANetworkWithoutScoresTakesNoneAway()
    {
        var settings = store.Program.Data.sysSave_;
        settings.lngs[AppData.SYSSAVEL_HIGHSCORE] = 700;
        store.Program.Data.frmBoot_.UpdateScoreFromNetwork();
        Assert.Equal(700, settings.lngs[AppData.SYSSAVEL_HIGHSCORE]);
    }

    [Fact]
    public void TouchEffectsEndByTheirKindOrPlace()
    {
        var effects = TouchEffectManager.GetInstance();
        var view = GameView.GetInstance();
        effects.Clear();
        for (int id = 0; id < 3; id++) effects.AddEffect(view, id, 0, 0, new() { id = 7, value = id });
        effects.RemoveComponentKey(view, TouchComponent.GetKey(7, 1));
        Assert.Equal(2, effects.GetEffectsNum());
        effects.RemoveId(0);
        Assert.Equal(1, effects.GetEffectsNum());
        effects.RemoveComponentId(GamePad.GetInstance(), 7);
        Assert.Equal(1, effects.GetEffectsNum());
        effects.RemoveComponentId(view, 7);
        Assert.Equal(0, effects.GetEffectsNum());
    }

    /// <summary>A run out of turn is seen from its beginning to its end, on the floor to which it was sent.</summary>
    [Fact]
    public void AVehicleIsSeenWhileItPasses()
    {
        var vehicles = VehicleManager.GetInstance();
        vehicles.Reset();
        vehicles.StartTrain(3, Ground + 3);
        vehicles.StartBus(3, Ground + 3);
        vehicles.InitTrain(15, Ground, 0);
        vehicles.InitBus(15, Ground + 1, 0);
        var trains = new List<int[]>();
        var buses = new List<int[]>();
        for (int i = 0; i < 1000; i++)
        {
            trains.Add(vehicles.ChInDisplay_train());
            buses.Add(vehicles.ChInDisplay_bus());
            vehicles.Update();
        }
        Assert.Equal([-1, Ground, -1], Phases(trains));
        Assert.Equal([-1, Ground + 1, -1], Phases(buses));

        static IEnumerable<int> Phases(List<int[]> seen)
        {
            Assert.All(seen, floors => Assert.Equal(-1, floors[1]));
            return seen.Where((floors, i) => i == 0 || floors[0] != seen[i - 1][0]).Select(floors => floors[0]);
        }
    }
}
