namespace Brenquist.Engine;

/// <summary>One request: GET, or POST of raw bytes. It runs by itself; any thread may look.</summary>
public sealed class WebCall : IDisposable
{
    const int MaxBody = 64 << 20;

    static readonly HttpClient Client = new(new SocketsHttpHandler { PooledConnectionLifetime = TimeSpan.FromMinutes(5) })
    {
        Timeout = Timeout.InfiniteTimeSpan,
        MaxResponseContentBufferSize = MaxBody,
    };

    readonly CancellationTokenSource abort = CancellationTokenSource.CreateLinkedTokenSource(Machine.Current.EndToken);
    readonly Task work;
    volatile bool disposed;

    /// <param name="type">What a post holds, such as "application/x-www-form-urlencoded"; raw bytes name none.</param>
    public WebCall(string address, byte[]? post = null, int timeoutMs = 60_000, string? type = null)
    {
        if (!Uri.TryCreate(address, UriKind.Absolute, out var uri) || uri.Scheme is not ("http" or "https"))
        {
            Error = "not a web address";
            work = Task.CompletedTask;
            return;
        }
        abort.CancelAfter(timeoutMs);
        work = Task.Run(() => Send(uri, post, type));
    }

    public bool Done => work.IsCompleted;

    /// <summary>Empty when all went well; from status 400 on the number and its phrase; "timeout".</summary>
    public string Error { get; private set; } = "";
    public byte[] Body { get; private set; } = [];

    async Task Send(Uri address, byte[]? post, string? type)
    {
        try
        {
            using var request = new HttpRequestMessage(post == null ? HttpMethod.Get : HttpMethod.Post, address);
            if (post != null) request.Content = new ByteArrayContent(post);
            if (type != null && request.Content != null) request.Content.Headers.ContentType = new(type);
            using var reply = await Client.SendAsync(request, abort.Token).ConfigureAwait(false);
            Body = await reply.Content.ReadAsByteArrayAsync(abort.Token).ConfigureAwait(false);
            // Newer protocols send no phrase: take the standard one.
            using var standard = new HttpResponseMessage(reply.StatusCode);
            if ((int)reply.StatusCode >= 400) Error = $"{(int)reply.StatusCode} {standard.ReasonPhrase}";
        }
        catch (OperationCanceledException)
        {
            Error = disposed ? "aborted" : "timeout";
        }
        catch (Exception e)
        {
            Error = e.Message;    // whatever went wrong is the call's answer
        }
    }

    public bool Wait(int ms) => work.Wait(ms);

    /// <summary>Aborts a running call.</summary>
    public void Dispose()
    {
        disposed = true;
        abort.Cancel();
    }
}
