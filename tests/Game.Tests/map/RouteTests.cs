using Brenquist.Game.Tests.data;

namespace Brenquist.Game.Tests.map;

public sealed class RouteTests : IDisposable
{
    static readonly ChipModel
        corridor = new() { id_ = Tenant.TENANT_ID_ROUTE, type_ = Tenant.TYPE_ROUTE, size_yoko_ = 1, size_tate_ = 1 },
        stairs = new() { id_ = Tenant.TENANT_ID_STAIRS1, type_ = Tenant.TYPE_STAIR, size_yoko_ = 1, size_tate_ = 1 },
        wideStairs = new() { id_ = Tenant.TENANT_ID_STAIRS2, type_ = Tenant.TYPE_STAIR, size_yoko_ = 2, size_tate_ = 1 },
        elevator = new() { id_ = Tenant.TENANT_ID_ELEVATOR, type_ = Tenant.TYPE_ELEVATOR, size_yoko_ = 1, size_tate_ = 1 };

    readonly Store store = new();

    public RouteTests() => Building.Reset();

    static Map Building => Map.GetInstance();
    static TempNode Ways => TempNode.GetInstance();
    static MovePoint Point(int column, int row) => Building.tenant[row][column].move_point;

    static void Floors(int left, int right, int bottom, int top)
    {
        for (int row = bottom; row <= top; row++) Building.Build_route(corridor, left, row, right, row);
    }

    static IEnumerable<(int, int, int)> Edges(MovePoint point) => point.edges_to.ToArray().Zip(point.edges_cost.ToArray(), (to, cost) => (to.address[0], to.address[1], cost));

    [Fact]
    public void PlacesAreJoinedInAFixedOrder()
    {
        Floors(9, 20, 5, 8);
        for (int row = 5; row < 8; row++) Ways.Build_step(stairs, 11, row, 0);
        Building.Build_route(elevator, 15, 5, 15, 8);
        Ways.Build_elevator(15, 5);
        Assert.Equal([(11, 6, 40), (15, 7, 3), (15, 5, 3)], Edges(Point(15, 6)));

        Building.Build_route(elevator, 18, 0, 18, 1);
        Ways.Build_elevator(18, 0);
        Assert.Equal([(18, 1, 3), (18, 0, 3)], Edges(Point(18, 0)).Concat(Edges(Point(18, 1))));

        Ways.Destruct_elevator(15, 5, 8);
        Ways.Destruct_step(Point(11, 5));
        Assert.Equal([(11, 7, 5)], Edges(Point(11, 6)));
        Assert.Empty(Edges(Point(11, 5)));
    }

    [Fact]
    public void StairsThatAreTwoCellsWideRiseInTheirDirection()
    {
        Floors(10, 15, 5, 6);
        Ways.Build_step(wideStairs, 12, 5, 1);
        Assert.Equal([(12, 6, 5)], Edges(Point(13, 5)));
    }

    [Fact]
    public void BetweenEqualWaysTheFirstIsTaken()
    {
        Floors(11, 18, 5, 6);
        Ways.Build_step(stairs, 11, 5, 0);
        Ways.Build_step(stairs, 18, 5, 1);
        Assert.Equal([[18, 6, 32], [11, 6, 32], [11, 5, 4]], Ways.GetRouteData(Point(11, 5), Point(18, 6))!.ToArray());
        Assert.Equal([[11, 5, 4], [11, 6, 32]], Ways.GetRouteDataReturn(Point(11, 6))!.ToArray());
    }

    /// <summary>On the ground people walk past the building, also from one pair of stairs to another.</summary>
    [Theory]
    [InlineData(Map.OFF_GFLOOR, true), InlineData(Map.OFF_GFLOOR + 1, false)]
    public void OnlyTheGroundLeadsAcrossAGap(int row, bool leads)
    {
        Floors(11, 12, row, row + 1);
        Floors(14, 18, row, row + 1);
        Ways.Build_step(stairs, 11, row, 0);
        Ways.Build_step(stairs, 18, row, 1);
        Assert.Equal(leads, Ways.GetRouteData(Point(11, row), Point(18, row)) != null);
    }

    /// <summary>People climbed them and were gone, or stood above them for ever, though other stairs led there.</summary>
    [Fact]
    public void StairsToATornDownFloorLeadNowhere()
    {
        Floors(11, 18, 5, 6);
        Ways.Build_step(stairs, 11, 5, 0);
        Ways.Build_step(stairs, 12, 6, 0);
        Ways.Build_step(stairs, 18, 5, 1);
        Building.Remove(Map.BareFloor, 11, 6);
        Assert.Equal([[12, 6, 4], [18, 6, 32], [18, 5, 4], [11, 5, 4]], Ways.GetRouteData(Point(11, 5), Point(12, 6))!.ToArray());
    }

    public void Dispose() => store.Dispose();
}
