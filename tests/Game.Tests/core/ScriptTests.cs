namespace Brenquist.Game.Tests.core;

/// <summary>Conditions and commands of events, without pages.</summary>
public sealed class ScriptTests : IDisposable
{
    readonly GameProgram game = new();
    readonly AppData data;

    public ScriptTests()
    {
        data = game.Data;
        data.save_ = new(AppData.defSaveP_, AppData.defSaveI_, AppData.defSaveL_, AppData.defSaveS_, AppData.defSaveB_);
        data.eventData_ = [.. Enumerable.Range(0, 8).Select(id => new EventData { id_ = id })];
        data.eventNum_ = new int[8];
    }

    public void Dispose() => game.Dispose();

    [Fact]
    public void ADelayKeepsTheRestForLater()
    {
        data.eventData_[4].execsScript_ = [[EventData.SCR_FLAG_OFF, 1], [EventData.SCR_DELAY, 10], [EventData.SCR_FLAG_ON, 256]];
        Assert.Null(data.ExecEvent(4, null));
        Assert.Equal((1, 254), (data.eventNum_[4], data.save_.ints[AppData.SAVEI_FLAG]));
        var delayed = Assert.Single(data.delayEvents_);
        Assert.Equal((4, 2, 10, -1), (delayed.delayId_, delayed.line_, delayed.wait_, delayed.hour_));

        data.ExecuteScript(data.GetDelayScript(delayed.delayId_), true, delayed.arg_, delayed.line_);
        Assert.Equal((1, 510), (data.eventNum_[4], data.save_.ints[AppData.SAVEI_FLAG]));
        Assert.Null(data.GetDelayScript(-1));
        Assert.Null(data.GetDelayScript(500));    // its row has gone since the game was saved
    }

    [Theory]
    [InlineData(true, 1, 0)]
    [InlineData(false, 0, 0)]
    [InlineData(true, 0, 1, 2000)]
    [InlineData(false, 0, 1, 2001)]
    [InlineData(true, 0, 1, 1000, 2000)]
    [InlineData(false, 0, 1, 1000, 1999)]
    [InlineData(false, 1, 1, 1000)]
    [InlineData(true, 0, 2, 7)]
    [InlineData(true, 2, 2, 7)]
    [InlineData(false, 0, 2, 6)]
    [InlineData(true, 1, 2, 99)]
    [InlineData(true, 0, 4, 4, 4)]
    public void Conditions(bool holds, params int[] line)
    {
        data.eventNum_[7] = 1;
        Assert.Equal(holds, data.CheckTermScript(line));
    }

    [Fact]
    public void ListsOfCommandsAreStored()
    {
        var scripts = new Vector<int[]>();
        scripts.AddElement([5, 10]);
        scripts.AddElement([2, 3]);
        byte[] bytes = Packed.Write(stream => AppData.SerializeScripts(stream, scripts));
        Assert.Equal("0000000200000002000000050000000A000000020000000200000003", Convert.ToHexString(bytes));
        Assert.Equal(scripts, AppData.DeserializeScripts(new ByteArrayInputStream(bytes)));
        bytes[4] = 0x7F;    // a list of two thousand million numbers
        Assert.Throws<EOFException>(() => AppData.DeserializeScripts(new ByteArrayInputStream(bytes)));
    }

    [Fact]
    public void OnlyMoneyThatComesInMakesABestScore()
    {
        data.save_.strs[AppData.SAVES_NAME] = "Store";
        Assert.Equal(2500, data.AddMoney(500));
        Assert.Equal(-500, data.SubMoney(3000));
        Assert.Equal((2500, "Store"), (data.GetMoneyHighScore(), data.sysSave_.strs[AppData.SYSSAVES_MONEY_HIGHSCORE_NAME]));
        data.save_.ints[AppData.SAVEI_ENDING] = 1;
        data.AddMoney(9000);
        Assert.Equal(2500, data.GetMoneyHighScore());
    }
}
