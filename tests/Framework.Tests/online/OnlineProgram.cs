using Brenquist.Framework.Tests.host;
using Brenquist.Server;

namespace Brenquist.Framework.Tests.online;

/// <summary>A program with a service of its own and, unless a test wants none, a healthy server behind it.</summary>
sealed class OnlineProgram : IDisposable
{
    public sealed class Service : RuvodBase
    {
        public int Saves { get; private set; }
        public byte[]? State { get; private set; }

        public Service() => instance_ = this;

        public override void Save()
        {
            if (Write() is not { Length: > 0 } state) return;
            State = state;
            Saves++;
        }

        public override void SaveAll() => Save();
    }

    readonly Program program = new();
    readonly TestServer? server;

    /// <param name="state">What the service kept when an earlier program ended.</param>
    public OnlineProgram(bool connected = true, byte[]? state = null)
    {
        if (connected) server = Healthy();
        program.Begin();
        Config.Init(null);    // the addresses on this server
        Game = new();
        Game.Init(224, Config.HOST_GAME_DEVELOPMENT, Config.HOST_GAME, state, RuvodBase.NETLEVEL_LOW);
    }

    /// <summary>A program on a server that outlives it.</summary>
    public static TestServer Healthy()
    {
        var server = new TestServer();
        Replies.Fill(server);
        server.Connect();
        return server;
    }

    public Program Host => program;
    public TestServer Server => server!;
    public Service Game { get; }

    /// <summary>Runs a job as screens do, on a thread, while frames go by; its error is the test's.</summary>
    public T Work<T>(Func<T> job)
    {
        var task = Task.Run(job);
        program.Until(() => task.IsCompleted);
        return task.GetAwaiter().GetResult();
    }

    public void Work(Action job) => Work(() =>
    {
        job();
        return true;
    });

    /// <summary>How often a file was asked for.</summary>
    public int Asked(string file) => Server.Log.Count(request => request.File == file);

    public void Dispose()
    {
        server?.Dispose();
        Config.Init(null);
        program.Dispose();
        RuvodBase.SetOfflineMode(false);
    }
}
