using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Brenquist.Server;

/// <summary>What a client asked: the file without its folder, the decoded query, the body without its end mark.</summary>
public sealed record Request(string File, IReadOnlyDictionary<string, string> Query, byte[] Body, string Raw)
{
    public string Mode => Query.GetValueOrDefault("mode", "");
    public string Text => Encoding.UTF8.GetString(Body);
    public override string ToString() => $"{File} {string.Join('&', Query.Select(pair => $"{pair.Key}={pair.Value}"))}";
}

/// <summary>A reply that isn't there at once, or not a good one.</summary>
public sealed record Reply(byte[] Body, int DelayMs = 0, int Status = 200);

/// <summary>The servers of the game, all in one, on this machine and a port of the system's choice.</summary>
public sealed class TestServer : IDisposable
{
    static readonly byte[] EndMark = [0x49, 0x96, 0x02, 0xD2];

    readonly TcpListener listener = new(IPAddress.Loopback, 0);
    readonly List<(string File, string Mode, Func<Request, Reply?> Reply)> rows = [];
    readonly List<Request> log = [];
    readonly Lock gate = new();
    Action? disconnect;

    public TestServer()
    {
        listener.Start();
        Address = $"http://127.0.0.1:{((IPEndPoint)listener.LocalEndpoint).Port}";
        new Thread(Accept) { IsBackground = true }.Start();
    }

    public string Address { get; }

    /// <summary>All that was asked so far.</summary>
    public List<Request> Log
    {
        get { lock (gate) return [.. log]; }
    }

    /// <summary>A new row goes before the old ones. Without a mode it serves all of them; what it answers with null is left to those behind it.</summary>
    public void Add(string file, string mode, Func<Request, Reply?> reply)
    {
        lock (gate) rows.Insert(0, (file, mode, reply));
    }

    public void Add(string file, string mode, Func<Request, byte[]> reply) => Add(file, mode, request => new Reply(reply(request)));
    public void Add(string file, string mode, byte[] reply) => Add(file, mode, _ => new Reply(reply));
    public void Add(string file, string mode, string reply) => Add(file, mode, Encoding.UTF8.GetBytes(reply));

    /// <summary>Makes this the server of everything, until <see cref="Dispose"/>. Before the program starts.</summary>
    public void Connect()
    {
        var hosts = typeof(Config).GetFields().Where(field => field.Name.StartsWith("HOST_", StringComparison.Ordinal)).ToArray();
        object?[] before = [.. hosts.Select(host => host.GetValue(null))];
        bool online = Config.ONLINE;
        foreach (var host in hosts) host.SetValue(null, Address);
        Config.ONLINE = true;
        disconnect = () =>
        {
            for (int i = 0; i < hosts.Length; i++) hosts[i].SetValue(null, before[i]);
            Config.ONLINE = online;
        };
    }

    void Accept()
    {
        try
        {
            while (true)
            {
                var client = listener.AcceptTcpClient();
                new Thread(() => Serve(client)) { IsBackground = true }.Start();
            }
        }
        catch (Exception e) when (e is SocketException or InvalidOperationException)
        {
            // The test is over.
        }
    }

    void Serve(TcpClient client)
    {
        try
        {
            using (client)
            {
                var stream = client.GetStream();
                if (Read(stream) is not { } request) return;
                var reply = Answer(request);
                if (reply.DelayMs > 0) Thread.Sleep(reply.DelayMs);
                stream.Write(Encoding.ASCII.GetBytes($"HTTP/1.1 {reply.Status} X\r\nContent-Length: {reply.Body.Length}\r\nConnection: close\r\n\r\n"));
                stream.Write(reply.Body);
            }
        }
        catch (IOException)
        {
            // The client hung up.
        }
    }

    Reply Answer(Request request)
    {
        Func<Request, Reply?>[] replies;
        lock (gate)
        {
            log.Add(request);
            replies = [.. rows.Where(row => row.File == request.File && (row.Mode == "" || row.Mode == request.Mode)).Select(row => row.Reply)];
        }
        try
        {
            return replies.Select(reply => reply(request)).FirstOrDefault(reply => reply != null) ?? new([], Status: 404);
        }
        catch (Exception e)
        {
            return new(Encoding.UTF8.GetBytes("NG\n500\n" + e.Message));    // seen by the client, and so by the test
        }
    }

    static Request? Read(Stream stream)
    {
        var head = new StringBuilder();
        while (!EndsHead(head))
        {
            int next = stream.ReadByte();
            if (next < 0) return null;
            head.Append((char)next);
        }
        string[] lines = head.ToString().Split("\r\n");
        string? length = lines.FirstOrDefault(line => line.StartsWith("Content-Length:", StringComparison.OrdinalIgnoreCase));
        var body = new byte[length == null ? 0 : int.Parse(length[15..])];
        stream.ReadExactly(body);
        return Understood(lines[0].Split(' ')[1], body);
    }

    /// <summary>Answers a request that came inside another one.</summary>
    public Reply Answer(string address, byte[] body) => Answer(Understood(address, body));

    /// <summary>Signed requests are checked as a real server does: a wrong one asks for the file "badsign".</summary>
    static Request Understood(string raw, byte[] body)
    {
        string path = raw.Split('?')[0], query = raw.Contains('?') ? raw[(raw.IndexOf('?') + 1)..] : "";
        if (body.AsSpan().EndsWith(EndMark)) body = body[..^EndMark.Length];
        var values = Values(query);
        if (values.TryGetValue("_1", out string? hidden))
        {
            if (values.GetValueOrDefault("_2") != Digest(Encoding.ASCII.GetBytes(hidden))) return new("badsign", values, body, raw);
            if (values.TryGetValue("_3", out string? bodySign) && bodySign != Digest(body)) return new("badsign", values, body, raw);
            foreach (var (name, value) in Values(Encoding.UTF8.GetString(Xor(Convert.FromBase64String(hidden))))) values[name] = value;
        }
        return new(path[(path.LastIndexOf('/') + 1)..], values, body, raw);
    }

    static bool EndsHead(StringBuilder head) =>
        head.Length >= 4 && head[^1] == '\n' && head[^2] == '\r' && head[^3] == '\n' && head[^4] == '\r';

    static string Digest(byte[] data) => Convert.ToHexStringLower(System.Security.Cryptography.MD5.HashData(data));

    static byte[] Xor(byte[] data)
    {
        for (int i = 0; i < data.Length; i++) data[i] ^= Config.REQUEST_KEY[i % Config.REQUEST_KEY.Length];
        return data;
    }

    /// <summary>A query's names and values, decoded.</summary>
    public static Dictionary<string, string> Values(string query)
    {
        Dictionary<string, string> values = [];
        foreach (string pair in query.Split('&', StringSplitOptions.RemoveEmptyEntries))
        {
            int equals = pair.IndexOf('=');
            if (equals >= 0) values[pair[..equals]] = Uri.UnescapeDataString(pair[(equals + 1)..].Replace('+', ' '));
        }
        return values;
    }

    public void Dispose()
    {
        disconnect?.Invoke();
        listener.Dispose();
    }
}
