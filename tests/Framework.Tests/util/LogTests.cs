namespace Brenquist.Framework.Tests.util;

public sealed class LogTests : IDisposable
{
    sealed class Listener : LogListener
    {
        public List<string?> Lines { get; } = [];
        public void OnRecvLog(string? log) => Lines.Add(log);
    }

    readonly bool print = Config.PRINT;

    public void Dispose()
    {
        Config.PRINT = print;
        Log.SetListener(null);
    }

    [Fact]
    public void ErrorsReachTheListenerAlsoWhileNothingIsPrinted()
    {
        Config.PRINT = false;
        var listener = new Listener();
        Log.SetListener(listener);
        Assert.Equal("NullReference:x", Log.Error("x", new NullReferenceException()));
        Assert.Equal(":x", Log.Error("x", new Exception()));
        Assert.Equal("IO", Log.Error(null, new IOException()));
        Log.Info("quiet");
        Assert.Equal(["NullReference:x", ":x", "IO"], listener.Lines);
    }

    [Fact]
    public void KeptLinesEndInOneLineFeed()
    {
        using var computer = new lang.MachineFixture();
        Log.Write("a");
        Log.Write("b\n");
        Assert.Equal("a\nb\n", Log.Read());
        Log.Delete();
        Assert.Equal("", Log.Read());
    }
}
