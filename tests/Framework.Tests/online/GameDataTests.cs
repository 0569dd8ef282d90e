using System.Text;
using Brenquist.Server;

namespace Brenquist.Framework.Tests.online;

public class GameDataTests
{
    [Theory]
    [InlineData("s_name=It's, v0=3", "s_name='It''s',v0=3")]
    [InlineData("s_name=a!=b", "s_name='a!=b'")]
    [InlineData("s0<>x", "s0<>'x'")]
    [InlineData("s0<x", "s0<x")]
    [InlineData("v0=a", "v0=a")]
    public void TextsInConditionsAreQuoted(string where, string sent) => Assert.Equal(sent, RuvodBase.CorrectWhereGameData(where));

    [Fact]
    public void TextsFromOutsideStayTexts()
    {
        Assert.Equal("s_name=a'b", RuvodBase.MakeWhere("s_name", "=", "a'b"));
        Assert.Throws<ArgumentException>(() => RuvodBase.MakeWhere("s_name", "=", "a,v0=1"));
        Assert.Throws<ArgumentException>(() => RuvodBase.MakeWhere("v0", "=", "1"));
        Assert.Throws<ArgumentException>(() => RuvodBase.MakeWhere("s_name", "<", "x' or 1"));
    }

    [Theory]
    [InlineData("s_name", " It's ", "'It''s'")]
    [InlineData("login", "CURRENT_TIMESTAMP()", "CURRENT_TIMESTAMP()")]
    [InlineData("v0", "v1+1", "v1+1")]
    [InlineData("d0", "", "\0")]
    [InlineData("d0", "ab", "\0ab")]
    public void ColumnsHaveAFormOnTheWay(string column, string value, string sent) =>
        Assert.Equal(sent, Encoding.UTF8.GetString(RuvodBase.ToDBValue(RuvodBase.GAMEDATA_TABLE, column, Encoding.UTF8.GetBytes(value))!));

    [Fact]
    public void RowsAreWrittenAndRead()
    {
        using var program = new OnlineProgram();
        program.Work(program.Game.Start);
        byte[] picture = new byte[400];
        var first = new GameDataRecord(5, 1, "v0=3,s_name=Rosa,t_user.name=x", true);
        first.Add("d0", picture);
        var second = new GameDataRecord(3, 2, "v0,d0", false);
        byte[]? stored = null;
        program.Server.Add("gamedata.php", "", request =>
        {
            stored = request.Body;
            byte[] data = RuvodBase.ToDBValue(RuvodBase.GAMEDATA_TABLE, "d0", picture)!;
            return Replies.Ok(Replies.Blob(9, 3, 2, 2, Replies.Blob("v0"), Replies.Blob("17"), Replies.Blob("d0"), Replies.Blob(data)));
        });
        var answer = program.Work(() => program.Game.ConnectGameData([first, second]));
        Assert.Equal("set,get", program.Server.Log[^1].Mode);
        Assert.Equal((false, true, 17), (answer[0].Exist(), answer[1].Exist(), answer[1].GetInteger("v0")));
        Assert.Equal(picture, answer[1].GetData("d0"));
        Assert.Equal((int.MinValue, long.MinValue, null), (second.GetInteger("v0"), second.GetValue("v9"), second.GetString("v0")));
        Assert.DoesNotContain("t_user.name", Encoding.Latin1.GetString(stored!));
        Assert.Equal(1, stored![3]);    // one row to write, its owner 5
        Assert.InRange(stored.Length, 1, picture.Length);    // pictures are packed

        var copy = new GameDataRecord();
        Packed.Read(Packed.Write(first.Serialize), copy.Deserialize);
        Assert.Equal(first.ToString(), copy.ToString());
    }

    [Fact]
    public void ADamagedCellSpoilsNoOther()
    {
        using var program = new OnlineProgram();
        program.Work(program.Game.Start);
        program.Server.Add("gamedata.php", "get", Replies.Ok(Replies.Blob(9, 3, 2, 2, Replies.Blob("d0"), Replies.Blob("\u0001???"), Replies.Blob("v0"), Replies.Blob("17"))));
        var row = program.Work(() => program.Game.ConnectGameData(new GameDataRecord(3, 2, "v0,d0", false)));
        Assert.Equal((null, 17), (row.GetData("d0"), row.GetInteger("v0")));
        program.Server.Add("migration.php", "read", Replies.Ok("ZIP???"));
        Assert.Null(program.Work(() => program.Game.ConnectMigrationRead("x")));
    }

    [Fact]
    public void RowsAreSearchedAndRanked()
    {
        using var program = new OnlineProgram();
        program.Work(program.Game.Start);
        program.Server.Add("gamedata.php", "search", Replies.Ok(Replies.Blob(7, 1, Replies.Blob("7"), Replies.Blob("1"), Replies.Blob("99"))));
        var found = program.Work(() => program.Game.ConnectGameDataSearch(null, null, null, "v0", GameDataRecord.NOTHING, 95, 105, "10", 2));
        Assert.Equal((7, 99L), (Assert.Single(found).GetFriendId(), found[0].GetValue("v0")));
        var query = program.Server.Log[^1].Query;
        Assert.Equal(("v0,100", "95", "2", $"pid={Config.PID},ban=0,is_alive=1,reg_friend=1"), (query["value"], query["low"], query["logic"], query["where"]));
        program.Server.Add("gamedata.php", "rank", Replies.Ok(Replies.Blob(1, 7, 1, 4, Replies.Blob("99")), Replies.Blob(0)));
        var ranks = program.Work(() => program.Game.ConnectGameDataRanking(-1, "v0", null, "v0", null, true, null));
        Assert.Equal(("4", 99, 0), (ranks[0][0].GetString("_rank"), ranks[0][0].GetInteger("v0"), ranks[1].Length));
        Assert.Equal([0, 1], program.Work(() => program.Game.ConnectGameDataNumbers(null)));
        program.Server.Add("gamedata.php", "num", Replies.Ok());
        Assert.ThrowsAny<Exception>(() => program.Work(() => program.Game.ConnectGameDataNumbers(null)));
    }
}
