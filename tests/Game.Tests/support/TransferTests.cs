using System.Text;
using Brenquist.Game.Tests.screen;
using Brenquist.Game.Tests.services;
using Brenquist.Server;

namespace Brenquist.Game.Tests.support;

/// <summary>Saved games go to a server from one player's folder and come back into another one.</summary>
public sealed class TransferTests : IDisposable
{
    const int Games = 4, Manual2Row = 3, AllRow = 4, ReceiveRow = 5;
    const string Received = "受信完了しました。", Retry = "エラーが発生しました\nリトライしますか？";

    readonly DirectoryInfo sender = Directory.CreateTempSubdirectory("brenquist"), receiver = Directory.CreateTempSubdirectory("brenquist");
    readonly TestServer server = OnlineGame.Healthy();

    public void Dispose()
    {
        (Config.DEBUG, Config.PTW) = (false, false);
        server.Dispose();
        sender.Delete(recursive: true);
        receiver.Delete(recursive: true);
    }

    static SubForm? Question => FormManager.GetInstance().GetTopForm() as SubForm;
    static string Record(DirectoryInfo folder, int record) => Path.Combine(folder.FullName, "saves", $"k{record:0000}");

    /// <summary>What the game reads of each slot; of a damaged one nothing.</summary>
    static string?[] ReadGames() => [.. Enumerable.Range(1, Games).Select(record =>
    {
        try
        {
            return Convert.ToHexString(RecordStore.ReadRecord(AppData.RS_SYSTEM, record));
        }
        catch (IllegalFileException)
        {
            return null;
        }
    })];

    /// <summary>Both slots of a player, with a game of this name and its automatic save.</summary>
    static PlayedStore Play(DirectoryInfo folder, string name)
    {
        var store = new PlayedStore(folder);
        for (int slot = 0; slot < AppData.Slots; slot++)
        {
            store.Program.Data.NewGame(slot, name + slot);
            store.Program.Data.SaveGame();
            store.Money++;
            store.Program.Data.SaveGame(true);
        }
        RecordStore.WriteRecord(AppData.RS_SYSTEM, Games + 1, new byte[100_000]);    // all records together take several parts
        (Config.DEBUG, Config.PTW) = (true, false);
        return store;
    }

    /// <summary>Chooses a row and says yes. Answers when the screen closes, or when it has a question.</summary>
    static void Transfer(PlayedStore store, int row)
    {
        var screen = new SpForm();
        store.Screen.Push(screen);
        store.Program.Frames(2);
        for (int i = 0; i < row; i++) Press(store, Canvas.KEY_DOWN);
        Press(store, Canvas.KEY_SELECT);
        Assert.NotNull(Question);
        Press(store, Canvas.KEY_SELECT);
        Wait(store);
    }

    static void Press(PlayedStore store, int key)
    {
        Canvas.GetInstance().KeyClick(key);
        store.Program.Frames(3);
    }

    static void Wait(PlayedStore store) =>
        Waiting.Until(() => FormManager.GetInstance().GetTopForm() is not SpForm form || form.ToString() == "SpForm:0", () => store.Program.Frames(1));

    string?[] Send(int row, int damaged = 0)
    {
        using var store = Play(sender, "S");
        if (damaged > 0) File.WriteAllBytes(Record(sender, damaged), new byte[100]);
        Transfer(store, row);
        Assert.StartsWith("送信を完了しました。", store.Program.Asked[^1].Text);
        return ReadGames();
    }

    [Theory]
    [InlineData(Manual2Row, 0, "2___")]
    [InlineData(AllRow, 0, "1234")]
    [InlineData(AllRow, 3, "12_4")]
    [InlineData(Manual2Row, 2, "1_34")]    // what can't be read is why it is sent: then all others go, too
    public void GamesArriveInAnotherFolder(int row, int damaged, string arrived)
    {
        string?[] sent = Send(row, damaged);
        Assert.Equal(damaged == 2, server.Log.First(request => request.Query.GetValueOrDefault("file") == "info").Text.Contains("failed-read["));
        using var store = Play(receiver, "R");
        string?[] before = ReadGames();
        Transfer(store, ReceiveRow);
        Assert.Equal(Received, store.Program.Asked[^1].Text);
        Assert.Equal(arrived.Select((from, i) => from == '_' ? before[i] : sent[from - '1']), ReadGames());
        Assert.Equal(arrived[0] == '2' ? "S1" : "S0", store.Program.Data.GetSummary(0, auto: false)!.Name);
        Assert.Equal(arrived[1] == '_' ? "R1" : "S1", store.Program.Data.GetSummary(1, auto: false)!.Name);
    }

    [Theory]
    [InlineData("size", "x", true)]
    [InlineData("size", "-1", true)]
    [InlineData("size", "99999999", true)]
    [InlineData("size", "0", false)]
    [InlineData("pos", "short", true)]
    [InlineData("size", "20", false)]
    public void WhatIsNoGameChangesNothing(string asked, string answer, bool canRetry)
    {
        Send(AllRow);
        foreach (string file in (string[])["save.php", "save_debug.php"])
            server.Add(file, "", request => request.Query.ContainsKey(asked) ? new Reply(Encoding.ASCII.GetBytes(answer)) : null);
        using var store = Play(receiver, "R");
        string?[] before = ReadGames();
        Transfer(store, ReceiveRow);
        if (canRetry) Assert.Contains(store.Program.Draw(Question!.Draw), drawn => Retry.StartsWith(drawn.Text ?? "-", StringComparison.Ordinal));
        Assert.Equal(!canRetry, store.Program.Asked.Any(panel => panel.Title == "失敗"));
        Assert.DoesNotContain(store.Program.Asked, panel => panel.Text == Received);
        Assert.Equal(before, ReadGames());
    }

    [Fact]
    public void EitherAllGamesAreInstalledOrNone()
    {
        Send(AllRow);
        using var store = Play(receiver, "R");
        File.Delete(Record(receiver, 3));
        Directory.CreateDirectory(Record(receiver, 3));    // no file can be written there
        string?[] before = ReadGames();
        Transfer(store, ReceiveRow);
        Assert.Equal("失敗", store.Program.Asked[^1].Title);
        Assert.Equal(before, ReadGames());
        Assert.Equal("R0", store.Program.Data.GetSummary(0, auto: false)!.Name);
    }

    [Fact]
    public void AnotherTryGoesOnWithTheRequestThatFailed()
    {
        bool fails = true;
        foreach (string file in (string[])["save.php", "save_debug.php"])
            server.Add(file, "", request => fails && request.Query["index"] == "1" ? new Reply([], Status: 500) : null);
        using var store = Play(sender, "S");
        RecordStore.WriteRecord(AppData.RS_SYSTEM, Games + 1, new byte[80_000]);    // more than a part holds
        Transfer(store, AllRow);
        fails = false;
        Press(store, Canvas.KEY_SELECT);
        Wait(store);
        string[] parts = [.. server.Log.Where(request => request.File.StartsWith("save", StringComparison.Ordinal)).Select(request => request.Query["file"] + request.Query["index"])];
        Assert.Equal(["info0", "save0", "save1", "save1"], parts.Take(4));
        Assert.Equal(parts.Length - 1, parts.Distinct().Count());
        Assert.StartsWith("送信を完了しました。", store.Program.Asked[^1].Text);
    }

    [Fact]
    public void ARecordThatAnotherProgramHoldsStopsNothing()
    {
        using var store = Play(sender, "S");
        using var held = File.Open(Record(sender, 2), FileMode.Open, FileAccess.ReadWrite, FileShare.None);
        Transfer(store, AllRow);
        Assert.StartsWith("送信を完了しました。", store.Program.Asked[^1].Text);
    }

    [Fact]
    public void WithoutAServerNobodyIsAsked()
    {
        server.Dispose();
        using var store = Play(sender, "S");
        store.Screen.Push(new SpForm(new IOException("broken")));
        store.Program.Frames(2);
        Press(store, Canvas.KEY_SELECT);
        Assert.Equal("サーバーが設定されていません", store.Program.Asked[^1].Text);
        for (int i = 0; i < 5; i++) Press(store, Canvas.KEY_DOWN);
        Press(store, Canvas.KEY_SELECT);
        Assert.StartsWith("IOException: broken", store.Program.Asked[^1].Text);
    }
}
