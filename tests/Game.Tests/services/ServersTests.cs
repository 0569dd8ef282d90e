using System.Text;
using Brenquist.Server;

namespace Brenquist.Game.Tests.services;

public class ServersTests
{
    sealed class Service : RuvodBase
    {
        public Service() => instance_ = this;
        public override void Save() => AppData.GetInstance().SaveSystem();
        public override void SaveAll() => AppData.GetInstance().SaveGame();
        protected override void OnWriteGame(OutputStream os) => StreamUtil.WriteInt(os, 77);
        protected override void OnLoadGame(InputStream stream) => Seen = StreamUtil.ReadInt(stream);
        public int Seen { get; private set; }
    }

    [Fact]
    public void ScoresAreAskedForByAddress()
    {
        using var game = new OnlineGame();
        var data = game.Data;
        Assert.EndsWith("/cgi/regist_score.php?uid=1&sid=SITE&pid=30&ver=224&m=7&r=a", data.CgiRegistScoreURL("7", null, "a"));
        Assert.EndsWith("ver=224&p=2", data.CgiRankingURL(null, null, "2"));
        game.Server.Add("ranking.php", "", Replies.Ok("first"));
        Assert.Equal("first", Encoding.UTF8.GetString(game.Work(() => data.CgiRanking("1", null, null))).Replace("OK\n", ""));
        Assert.Equal("0,0", Encoding.UTF8.GetString(game.Work(() => data.CgiGetScore("1"))).Replace("OK\n", ""));
        Lib.SetHost(game.Server.Address);
        game.Server.Add("x.php", "", Replies.Ok("there"));
        Assert.EndsWith("there", Encoding.UTF8.GetString(game.Work(() => Lib.ConnectPHP("x.php"))));
        Assert.Contains($"/android/gm{Config.PID}/cgi/x.php", game.Server.Log[^1].Raw);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AGameGoesToTheSupportInParts(bool refused)
    {
        using var game = new OnlineGame();
        byte[] record = [.. Enumerable.Range(0, 51_201).Select(i => (byte)i)];
        RecordStore.WriteRecord(AppData.RS_SYSTEM, AppData.RSSYS_SAVE1, record);
        int retries = 0;
        game.Machine.Device.Answer = request => new(request.Text.Contains("リトライ") && retries++ > 0 ? 1 : 0);    // yes, then no
        if (refused) game.Server.Add("save.php", "", request => request.Query["file"] == "info" ? Replies.Ok() : Replies.Refused(9, "no"));
        game.Data.SendSaveData("report");
        game.Program.Frames(2);
        var page = Assert.IsType<UploadForm>(game.Top);
        game.Press(KeyCode.Return);
        game.Until(() => game.Top != page);
        var sent = game.Server.Log.Where(request => request.File == "save.php").ToList();
        Assert.Equal(["info", "save", "save"], sent.Select(request => request.Query["file"]));
        Assert.Equal(refused ? ["0", "0", "0"] : ["0", "0", "1"], sent.Select(request => request.Query["index"]));
        Assert.Equal(refused ? 2 : 0, retries);
        if (refused) return;
        Assert.Equal(record, sent[1].Body.Concat(sent[2].Body));
        Assert.EndsWith("ver224\nreport", sent[0].Text);
        Assert.Matches(@"^\(\d{4}\.\d\d\.\d\d_\d\d\.\d\d\.\d\d\)$", sent[0].Query["date"]);
    }

    [Fact]
    public void WithoutASavedGameTheLetterSaysSo()
    {
        using var game = new OnlineGame();
        Assert.True(game.Work(new SupportUpload("report", SupportUpload.Game).Send));
        Assert.EndsWith("\nreport\nRecordStore[no saved game]", Assert.Single(game.Server.Log).Text);
    }

    [Fact]
    public void TheSecondRecordOfAnImageMakesRoomForALongFirstOne()
    {
        byte[] image = SupportUpload.MakeImage(new byte[3000], [5]);
        Assert.Equal((5, 3000 + 148_480), (image[3000], image.Length));
        Assert.Equal((5, 150_528), (SupportUpload.MakeImage([], [5])[2048], SupportUpload.MakeImage([], [5]).Length));
    }

    [Fact]
    public void WithoutAServerNothingIsOpened()
    {
        using var program = new GameProgram();
        var top = FormManager.GetInstance().GetTopForm();
        program.Data.SendSaveData("report");
        program.Frames(2);
        Assert.Same(top, FormManager.GetInstance().GetTopForm());
    }

    [Fact]
    public void AServiceIsStoredWithTheGameItBelongsTo()
    {
        using var program = new GameProgram();
        program.LoadTables();
        var data = program.Data;
        data.NewGame(0, "plain");
        data.SaveGame();
        int plain = data.save_.bins.Length;
        Assert.Equal((AppData.SAVEB_END, AppData.SYSSAVEB_END), (plain, data.sysSave_.bins.Length));

        var service = new Service();
        data.LoadSystem();
        data.LoadGame(0);    // a game without a service's part
        Assert.Equal(0, service.Seen);
        data.SaveGame();
        data.LoadGame(0);
        Assert.Equal((77, plain + 1, AppData.SYSSAVEB_END + 1), (service.Seen, data.save_.bins.Length, data.sysSave_.bins.Length));
    }
}
