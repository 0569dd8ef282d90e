using Brenquist.Server;

namespace Brenquist.Game.Tests.services;

public class RankingTests
{
    [Theory]
    [InlineData(RankingForm.PROC_TYPE_OPEN, "9", "obj1", "30,1 obj1,3", "ranking.php?keyword1=K&keyword2=K&keyword3=3")]
    [InlineData(RankingForm.PROC_TYPE_OPEN, "9", "", "30,1", "ranking.php?keyword1=K&keyword2=&keyword3=3")]
    [InlineData(RankingForm.PROC_TYPE_SET, "1,234", "obj1", "30,2 obj1,3 K,K,3,1234", "")]
    [InlineData(RankingForm.PROC_TYPE_SET, "0", "obj1", "", "")]
    [InlineData(RankingForm.PROC_TYPE_SET, "5", "", "", "")]
    [InlineData(RankingForm.PROC_TYPE_SET_VIEW, "7", "obj1", "30,2 obj1,3 K,K,3,7 done#7,4", "retSetRanking.php?keyword=K")]
    [InlineData(RankingForm.PROC_TYPE_SET_OPEN, "7", "obj1", "30,2 obj1,3 K,K,3,7 30,1 obj1,3", "ranking.php?keyword1=K&keyword2=K&keyword3=3")]
    [InlineData(RankingForm.PROC_TYPE_OPEN_ALL, "7", "obj1", "", "")]
    public void AScoreIsRegisteredBeforeItsPageOpens(int proc, string value, string account, string posted, string page)
    {
        using var game = new OnlineGame();
        game.Server.Add("getEncKeyOpenSSL.php", "", "K");
        RuvodAccount.UserObjectId = account;
        RankingForm.DoProcRanking(proc, "3", value);
        string[] expected = posted.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        game.Until(() => game.Server.Log.Count >= expected.Length && game.Links.Count >= (page == "" ? 0 : 1));
        Thread.Sleep(20);
        Assert.Equal(expected, game.Server.Log.Select(request => string.Join(',', TestServer.Values(request.Text).Values)));
        if (page == "") Assert.Empty(game.Links);
        else Assert.StartsWith(Config.RUVOD_ACOUNT_SERVER + page, Uri.UnescapeDataString(game.Links.Single()));
    }

    [Fact]
    public void AFailureIsToldWithItsNumber()
    {
        using var game = new OnlineGame();
        game.Server.Add("getEncKeyOpenSSL.php", "", "");
        RankingForm.DoProcRanking(RankingForm.PROC_TYPE_OPEN, "3", "9");
        game.Until(() => game.Top is SubForm);
        game.Program.Frames(3);
        Assert.Contains("E202", string.Join(' ', game.Machine.Shown.Describe().Select(drawn => drawn.Text)));
        Assert.Empty(game.Links);
    }
}
