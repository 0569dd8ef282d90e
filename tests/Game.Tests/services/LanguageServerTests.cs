using Brenquist.Server;

namespace Brenquist.Game.Tests.services;

public class LanguageServerTests
{
    /// <summary>Opens the list of languages; the answers are those of its panels, one after the other.</summary>
    static void Choose(OnlineGame game, params PanelAnswer[] answers)
    {
        var left = new Queue<PanelAnswer>(answers);
        game.Machine.Device.Answer = _ => left.TryDequeue(out var answer) ? answer : new(-1);
        FormManager.GetInstance().Push(new LanguageForm());
        game.Program.Frames(4);
        game.Until(() => game.Top is not HttpForm);
    }

    [Fact]
    public void APackComesFromTheWeb()
    {
        using var game = new OnlineGame("en-US");
        game.Server.Add("fr.csv", "", "@title,Français\n@language,fr\n#0,Couloir");
        string address = game.Server.Address + "/fr.csv";
        Choose(game, new(2), new(0, address));
        Assert.Equal((address, "fr"), (Language.GetLanguagePackFile(), Language.GetLanguageCode()));
    }

    /// <summary>Only with the player's leave, who is asked once for an address.</summary>
    [Theory]
    [InlineData(0, true)]
    [InlineData(1, false)]
    public void APackFromTheWebMayBeShared(int answer, bool shared)
    {
        Config.ANALYTICS_ID_LANGUAGE = "L-1";
        try
        {
            using var game = new OnlineGame("en-US");
            game.Server.Add("fr.csv", "", "@title,Français\n@language,fr\n@author,Marie\n#0,Couloir");
            Choose(game, new(2), new(0, game.Server.Address + "/fr.csv"), new(answer));
            Assert.Equal("fr", Language.GetLanguageCode());
            string counted = PlayerPrefs.GetString("_AnalyticsTracker") + string.Join('\n', game.Server.Log.Where(request => request.File == "collect").Select(request => string.Join(' ', request.Query.Values)));
            Assert.Contains("L-1", counted);
            Assert.Equal(shared, counted.Contains("Marie", StringComparison.Ordinal));
        }
        finally
        {
            Config.ANALYTICS_ID_LANGUAGE = "";
        }
    }

    [Fact]
    public void WithoutThePackTheListIsBackBelowTheMessage()
    {
        using var game = new OnlineGame("en-US");
        string before = Language.GetLanguagePackFile();
        Choose(game, new(2), new(0, game.Server.Address + "/none.csv"));
        var forms = FormManager.GetInstance();
        Assert.IsType<SubForm>(game.Top);
        Assert.IsType<LanguageForm>(forms.GetForm(forms.GetFormsNum() - 2));
        Assert.Equal(before, Language.GetLanguagePackFile());

        string?[]? behind = null;
        game.Machine.Device.Answer = _ =>
        {
            behind = [.. game.Machine.Shown.Describe().Select(drawn => drawn.Text)];
            return new(-1);
        };
        game.Program.Frames(20);
        game.Press(KeyCode.Return);
        game.Until(() => behind != null);
        Assert.DoesNotContain("Message", behind!);
    }

    /// <summary>Not every computer of a house has a certificate.</summary>
    [Fact]
    public void APacksAddressIsAskedAsItIsTyped()
    {
        using var game = new OnlineGame();
        Assert.Equal("http://attic/fr.csv", Http.GetHttpsUrl("http://attic/fr.csv"));
    }

    [Fact]
    public void APageExplainsPacks()
    {
        using var game = new OnlineGame("en-US");
        Choose(game, new PanelAnswer(3));
        Assert.Contains("/language_pack_en.html", game.Links.Single());
    }

    [Fact]
    public void ATableForTranslatorsGoesToTheServerOnce()
    {
        using var game = new OnlineGame("en-US");
        game.Program.LoadTables();
        game.StartService();
        bool debug = Config.DEBUG;
        Config.DEBUG = true;
        try
        {
            Choose(game, new PanelAnswer(3));
            var sent = game.Server.Log.Where(request => request.File == "langpack.php").ToList();
            Assert.Equal(["check", "set"], sent.Select(request => request.Mode));
            Assert.Equal(sent[0].Query["hash"], sent[1].Query["hash"]);
            Assert.Contains("langpack.php?file=", game.Links.Single());
            game.Server.Add("langpack.php", "check", Replies.Ok("0"));
            Choose(game, new PanelAnswer(3));
            Assert.Single(game.Server.Log, request => request is { File: "langpack.php", Mode: "set" });
        }
        finally
        {
            Config.DEBUG = debug;
        }
    }
}
