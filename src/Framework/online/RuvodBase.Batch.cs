using System.Text.RegularExpressions;

namespace ruvod.vavoz.system;

/// <summary>
/// A start asks the same questions each time. They are noted while a window is open, and sent all at once when the next
/// one opens; whoever then asks one of them gets the answer that lies there. Beside it: connections of single threads.
/// </summary>
partial class RuvodBase
{
    const string PREF_BATCH = "BATCH_CONNECTION";

    /// <summary>What is noted. With a 1 before it, it stays noted though a window didn't ask it.</summary>
    static readonly string[] batchCgiList_ =
    [
        @"login\.php\?userid=[0-9]+", @"counter\.php\?values=boot\+1&", @"appli\.php\?mode=update", @"regist_friend\.php", @"friend_get\.php",
        @"arena_log\.php\?mode=list", @"gamedata\.php\?mode=get", "1\t" + @"lineup\.php\?mode=list", @"friend_random\.php",
    ];

    sealed class ConnectCommand(string url, string decodeUrl, byte[]? send)
    {
        public readonly string url_ = url, decodeUrl_ = decodeUrl;
        public readonly byte[]? send_ = send;
        /// <summary>The whole reply, until it is handed out.</summary>
        public byte[]? result_;

        public bool Equals(string url, byte[]? send) =>
            url == url_ && (send == null ? send_ == null : send_ != null && send_.AsSpan().SequenceEqual(send));
    }

    static readonly Lock batchLock_ = new();
    static bool isStartConnectBatching_;
    static List<(int Flags, Regex Pattern)> connectBatchingCgiList_ = [];
    static List<ConnectCommand> connectBatching_ = [], connectBatchingNew_ = [];

    /// <summary>For developers: each address seen, and whether it was noted.</summary>
    static readonly List<string> connectBatchingCgi_ = [];

    /// <summary>Opens a window and asks at once all that the last one noted.</summary>
    public void StartConnectBatching(params string[] extCgiList)
    {
        if (OfflineMode || !HasServer) return;
        List<ConnectCommand> commands = ReadBatch();
        lock (batchLock_)
        {
            connectBatchingCgiList_ = [.. batchCgiList_.Concat(extCgiList).Select(Pattern)];
            (connectBatching_, connectBatchingNew_) = ([], []);
        }
        if (commands.Count > 0)
        {
            byte[] body = Packed.Write(os => Packed.WriteList(os, commands, (stream, command) =>
            {
                StreamUtil.WriteString(stream, command.url_);
                StreamUtil.Write(stream, command.send_, true);
            }));
            long begin = JSystem.CurrentTimeMillis();
            byte[][] replies = CgiBatch(body) ?? [];
            if (replies.Length > commands.Count) throw new IOException($"{replies.Length} replies to {commands.Count} requests");
            for (int i = 0; i < replies.Length; i++) commands[i].result_ = replies[i];
            Log.Info($"通信バッチの実行結果({JSystem.CurrentTimeMillis() - begin}ms)" +
                string.Concat(commands.Select((command, i) => $"\n#{i + 1} {command.decodeUrl_}\n\t[{command.result_?.Length,3} bytes] {Beginning(command.result_)}")));
        }
        lock (batchLock_) (connectBatching_, isStartConnectBatching_) = (commands, true);

        static (int, Regex) Pattern(string entry)
        {
            string[] parts = entry.Split('\t');
            return parts.Length == 1 ? (0, Word(entry)) : (JInteger.ParseInt(parts[0]), Word(parts[1]));
        }
        static Regex Word(string pattern) => new($@"\b{pattern}\b");
        static string Beginning(byte[]? reply)
        {
            const int most = 100;
            string text = StringUtil.GetString(reply ?? []).Replace("\n", "\\n");
            return text.Length > most ? text[..most] + "..." : text;
        }
    }

    static List<ConnectCommand> ReadBatch()
    {
        try
        {
            if (PlayerPrefs.GetString(PREF_BATCH) is not { Length: > 0 } stored) return [];
            return Packed.ReadList(new ByteArrayInputStream(Convert.FromBase64String(stored)), stream =>
                new ConnectCommand(StreamUtil.ReadString(stream) ?? "", StreamUtil.ReadString(stream) ?? "", StreamUtil.Read(stream, true)));
        }
        catch (Exception e) when (e is IOException or FormatException or OverflowException)
        {
            Log.Info(e);
            return [];
        }
    }

    public byte[][]? CgiBatch(byte[] post) => OfflineMode ? null : HttpConnect(MakeUrl("batch.php", post), post, true, split: true);

    public byte[]? RegistConnectBatching(string url, byte[]? send, bool check) => RegistConnectBatching(url, send, check, split: false)?.FirstOrDefault();

    /// <summary>The answer that lies there, or null. The request is noted for the next start.</summary>
    public byte[][]? RegistConnectBatching(string url, byte[]? send, bool check, bool split)
    {
        if (OfflineMode || !url.Contains(".php") || !Http.IsAddress(url)) return null;
        byte[]? reply;
        lock (batchLock_)
        {
            if (!isStartConnectBatching_) return null;
            var known = connectBatching_.Find(command => command.result_ != null && command.Equals(url, send));
            reply = known?.result_;
            if (known != null) known.result_ = null;
            if (!connectBatchingNew_.Exists(command => command.Equals(url, send)))
            {
                string decoded = DecodeUrl(url);
                bool noted = connectBatchingCgiList_.Exists(entry => entry.Pattern.IsMatch(decoded));
                if (noted) connectBatchingNew_.Add(new(url, decoded, send?.ToArray()));
                connectBatchingCgi_.Add((noted ? "○\t" : "×\t") + decoded);
            }
        }
        // A refusal isn't handed out: whoever asks meets it himself.
        return reply == null || check && !reply.AsSpan().StartsWith("OK"u8) ? null : HttpReply.Parse(reply, check, split);
    }

    /// <summary>Closes the window and keeps what it noted.</summary>
    public static void EndConnectBatching()
    {
        byte[] stored;
        lock (batchLock_)
        {
            if (!isStartConnectBatching_) return;
            isStartConnectBatching_ = false;
            foreach (var (flags, pattern) in connectBatchingCgiList_)
            {
                if ((flags & 1) == 0 || connectBatchingNew_.Exists(command => pattern.IsMatch(command.decodeUrl_))) continue;
                if (connectBatching_.Find(command => pattern.IsMatch(command.decodeUrl_)) is { } old) connectBatchingNew_.Add(old);
            }
            stored = Packed.Write(os => Packed.WriteList(os, connectBatchingNew_, (stream, command) =>
            {
                StreamUtil.WriteString(stream, command.url_);
                StreamUtil.WriteString(stream, command.decodeUrl_);
                StreamUtil.Write(stream, command.send_, true);
            }));
            if (connectBatchingCgi_.Count > 0) Log.Info("バッチ記録\t接続先\n" + string.Join('\n', connectBatchingCgi_));
        }
        PlayerPrefs.SetString(PREF_BATCH, Convert.ToBase64String(stored));
        PlayerPrefs.Save();
    }

    readonly Lock connectsLock_ = new();
    readonly List<ConnectObject> connects_ = [];

    /// <summary>A thread's own connection, which never asks the player anything. Its thread disposes it.</summary>
    public class ConnectObject(RuvodBase service) : HttpObject(false), IDisposable
    {
        internal readonly JThread thread_ = JThread.CurrentThread();

        public void Dispose()
        {
            lock (service.connectsLock_) service.connects_.Remove(this);
        }
    }

    public ConnectObject ReadyConnection()
    {
        var connection = new ConnectObject(this);
        lock (connectsLock_) connects_.Add(connection);
        return connection;
    }

    /// <summary>The connection that this thread has made for itself.</summary>
    ConnectObject? Own()
    {
        lock (connectsLock_) return connects_.Find(connection => JThread.IsCurrentThread(connection.thread_));
    }
}
