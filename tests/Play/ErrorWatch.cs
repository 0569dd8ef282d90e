namespace Brenquist.Play;

/// <summary>Hears of the errors that a program survives and only logs.</summary>
sealed class ErrorWatch : LogListener, IDisposable
{
    readonly List<string?> errors = [];

    public ErrorWatch() => Log.SetListener(this);

    public string Without(string? provoked)
    {
        lock (errors) return string.Join('\n', errors.Where(error => provoked == null || error?.Contains(provoked) != true));
    }

    void LogListener.OnRecvLog(string? log)
    {
        lock (errors) errors.Add(log);
    }

    public void Dispose() => Log.SetListener(null);
}
