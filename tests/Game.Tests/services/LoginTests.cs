using Brenquist.Server;

namespace Brenquist.Game.Tests.services;

public class LoginTests
{
    static bool Touch(int type) => LoginForm.OnTouchEvent(new(type, new() { id = GameView.ID_DLGSEL, value = 1 }));

    /// <summary>The page and what it is told, in the order of its names.</summary>
    static string Page(string link) => link[(link.LastIndexOf('/') + 1)..link.IndexOf('?')] + " " +
        string.Join(' ', TestServer.Values(link[(link.IndexOf('?') + 1)..]).Where(pair => pair.Key.StartsWith("keyword")).Select(pair => pair.Value == LoginForm.GetKey() ? "key" : pair.Value));

    static OnlineGame Start(string account)
    {
        var game = new OnlineGame();
        RuvodAccount.UserObjectId = account;
        RuvodBase.GetInstance().friendId_ = "4001";
        game.Server.Add("getEncKeyOpenSSL.php", "", request => new Reply([.. "<+"u8, .. request.Body]));
        return game;
    }

    [Fact]
    public void AButtonLeadsToTheAccountsPages()
    {
        using var game = Start("");
        Assert.False(Touch(TouchEvent.TYPE_DOWN));
        Assert.False(Touch(TouchEvent.TYPE_UP));
        game.Until(() => game.Links.Count == 1);
        Assert.Equal("obj1", LoginForm.GetUsrObjId());
        Assert.StartsWith("mypage.php <+keyword1=obj1&keyword2=3 ", Page(game.Links[0]));

        // A long press forgets the account and asks for another one; letting go does nothing more.
        game.Server.Add("getUsrObjId.php", "", "");
        Touch(TouchEvent.TYPE_DOWN);
        Assert.False(Touch(TouchEvent.TYPE_ON));
        game.Program.Frames(110);    // more than five seconds
        game.Until(() => Touch(TouchEvent.TYPE_ON));    // the first page's thread may still be ending
        Assert.Equal("", LoginForm.GetUsrObjId());
        Touch(TouchEvent.TYPE_UP);
        game.Until(() => game.Links.Count == 2);
        Assert.Equal($"login.html <+keyword1={Config.PID}&keyword2=0 key <+keyword1=4001&keyword2=4", Page(game.Links[1]));
        game.Program.Frames(50);
        Assert.Equal(2, game.Links.Count);
    }

    [Theory]
    [InlineData("my", "3", "E111")]
    [InlineData("my", "0", "E102")]
    [InlineData("my", "4", "E122")]
    [InlineData("login", "0", "E101")]
    [InlineData("login", "4", "E121")]
    [InlineData("friends", "0", "E102")]
    public void WithoutAKeyNoPageOpens(string page, string missing, string code)
    {
        using var game = Start("obj1");
        using var openedTwice = new ManualResetEventSlim();
        game.Server.Add("getEncKeyOpenSSL.php", "", request =>
        {
            openedTwice.Wait();
            return request.Text.EndsWith("keyword2=" + missing) ? new Reply([]) : null;
        });
        var login = new LoginForm(-1);
        for (int i = 0; i < 2; i++)    // the second finds the first one at work
        {
            if (page == "my") login.OpenMyPage();
            else if (page == "login") login.OpenLoginPage();
            else login.OpenFriendSearch();
        }
        openedTwice.Set();
        game.Until(() => game.Top is SubForm);
        game.Program.Frames(2);
        Assert.Contains(game.Machine.Shown.Describe(), drawn => drawn.Text?.Contains($"({code})") == true);
        game.Press(KeyCode.Return);
        game.Program.Frames(30);
        Assert.False(game.Top is SubForm);
        Assert.Empty(game.Links);
    }
}
