using Brenquist.Server;
using system.friend.ui;

namespace Brenquist.Game.Tests.services;

/// <summary>The whole game with a healthy server behind it.</summary>
sealed class OnlineGame : IDisposable
{
    readonly GameProgram program;

    /// <param name="folder">Of the player's files, for a second start.</param>
    /// <param name="server">One that outlives the program; without it the game has one of its own.</param>
    public OnlineGame(string locale = "ja-JP", DirectoryInfo? folder = null, TestServer? server = null)
    {
        Server = server ?? Healthy();
        Owner = server == null;
        program = new(locale, folder);
        program.Machine.Device.Opening = link =>
        {
            Links.Add(link);
            return true;
        };
    }

    /// <summary>For several programs, one after the other.</summary>
    public static TestServer Healthy()
    {
        var server = new TestServer();
        Replies.Fill(server);
        server.Connect();
        return server;
    }

    bool Owner { get; }
    public TestServer Server { get; }
    public GameProgram Program => program;
    public AppData Data => program.Data;
    public Machine Machine => program.Machine;

    /// <summary>The pages that the browser was asked for.</summary>
    public List<string> Links { get; } = [];

    public FormBase Top => FormManager.GetInstance().GetTopForm()!;

    /// <summary>As the boot screen does, after it has read the records.</summary>
    /// <param name="name">The player's among friends; without one he is asked for it, unless his record has it.</param>
    public void StartService(string? name = "Mina")
    {
        Data.LoadSystem();
        if (name != null) MyFriend.GetInstance().SetFriendName(name);
        RuvodService.Begin();
        Until(RuvodService.GetInstance().IsStart);
    }

    /// <summary>Frames go by while the server replies.</summary>
    public void Until(Func<bool> condition) =>
        Waiting.Until(condition, () => program.Frames(1), () => $"at {Top}; asked last: {Server.Log.LastOrDefault()}; on the screen: {Texts()}");

    string Texts() => string.Join(" | ", Machine.Shown.Describe().Select(drawn => drawn.Text).OfType<string>());

    /// <summary>Runs a job as screens do, on a thread, while frames go by; its error is the test's.</summary>
    public T Work<T>(Func<T> job)
    {
        var task = Task.Run(job);
        Until(() => task.IsCompleted);
        return task.GetAwaiter().GetResult();
    }

    public void Work(Action job) => Work(() =>
    {
        job();
        return true;
    });

    public void Press(KeyCode key)
    {
        Machine.Input.Send(InputKind.Press, key);
        program.Frames(1);
        Machine.Input.Send(InputKind.Release, key);
        program.Frames(1);
    }

    public void Dispose()
    {
        program.Dispose();
        if (Owner) Server.Dispose();
        RuvodBase.SetOfflineMode(false);
    }
}
