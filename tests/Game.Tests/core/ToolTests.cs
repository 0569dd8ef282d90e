namespace Brenquist.Game.Tests.core;

public class ToolTests
{
    readonly AppData data = new();

    [Theory]
    [InlineData(0, 0, 43200, false)]
    [InlineData(2, 0, 0, true)]
    [InlineData(3, 10800, 24300, false)]
    [InlineData(5, 30000, 72300, true)]
    public void EachWeekIsAQuarterOfADay(int week, int ticks, int time, bool night) =>
        Assert.Equal((time, night), (data.GetTime(week, ticks), data.CheckNightTime(data.GetTime(week, ticks))));

    [Theory]
    [InlineData(5, 5, true)]
    [InlineData(10, 5, true)]
    [InlineData(0, 5, false)]
    [InlineData(11, 5, false)]
    public void PointsInASquare(int x, int y, bool inside) =>
        Assert.Equal(inside, data.CheckPointInPolygon(x, y, [[0, 0], [10, 0], [10, 10], [0, 10]]));

    [Fact]
    public void PackedValuesAndTexts()
    {
        byte[] three = [0, 0, 0, 3, 1, 0, 1];
        Assert.Equal([true, false], data.SbyteArrayToBoolean(three, 2));
        Assert.Equal([true, false, true, false], data.SbyteArrayToBoolean(three, 4));
        Assert.Equal([7, -1], data.SbyteArrayToInt(data.IntToByteArray([7, -1])));
        Assert.Throws<EOFException>(() => data.SbyteArrayToInt([127, 0, 0, 0, 1]));
        Assert.Equal([[1, 2], [3], []], AppData.GetInt2Array("1, 2&3&"));
        Assert.Empty(AppData.GetIntArray(""));
        Assert.Equal(("-1,234,567", "0.07", "1.234"), (AppData.CommaSeparate(-1234567), Lib.ConvertToPointNumberStr(7), Lib.ConvertToPointNumberStr(1234)));
    }

    [Fact]
    public void TablesByIdHaveGaps()
    {
        var table = data.AdjustDataList([new ChipModel { id_ = 5 }, new ChipModel { id_ = 0 }, new ChipModel { id_ = 2 }], AppData.DATA_CHIP);
        Assert.IsType<ChipModel[]>(table);
        Assert.Equal([0, -1, 2, -1, -1, 5], table.Select(record => record?.id_ ?? -1));
    }

    [Fact]
    public void NeighboursOnARouteMap()
    {
        int[][][] map = [[[int.MaxValue], [4], [0]], [[2], [9], [4]], [[0], [int.MaxValue], [0]]];
        Assert.Equal([map[1][0], map[0][1], map[1][2]], data.GetNeighborNodeList(map, 1, 1));
        Assert.Same(map[1][0], data.GetNearNeighborNode(map, 1, 1));
        Assert.Same(map[2][1], data.GetNearNeighborNode(map, 1, 1, map[2][1]));
    }

    [Fact]
    public void GradientsAndGaugesFillTheirBox()
    {
        using var game = new GameProgram();
        var bands = game.Draw(g => Lib.FillGradationRectV(g, 0, 0, 5, 10, Graphics.BLACK, Graphics.WHITE, 2));
        Assert.Equal("0+2 2+2 4+2 6+2 8+2", string.Join(' ', bands.Select(band => $"{band.Y}+{band.Height}")));
        var gauge = game.Draw(g => Lib.DrawGauge(g, 0, 0, 52, 6, 1, Graphics.RED, Graphics.RED));
        Assert.Equal((1f, 1f), (gauge[^1].Width, gauge[^1].Height));
    }
}
