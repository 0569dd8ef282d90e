using System.Buffers.Binary;
using System.Text;

namespace Brenquist.Server;

/// <summary>What a healthy server answers to each request. Tests put rows of their own before these.</summary>
public static class Replies
{
    /// <summary>A payload behind the word that accepts a request.</summary>
    public static byte[] Ok(params object[] payload) => [.. "OK\n"u8, .. Bytes(payload)];

    /// <summary>A refusal: its number and what the player reads, where "|" breaks the line.</summary>
    public static byte[] Refused(int code, string text) => Encoding.UTF8.GetBytes($"NG\n{code}\n{text}");

    /// <summary>Numbers in 4 bytes, texts and bytes as they are.</summary>
    public static byte[] Bytes(params object[] payload) => [.. payload.SelectMany(part => part switch
    {
        int number => Number(number),
        string text => Encoding.UTF8.GetBytes(text),
        byte[] bytes => bytes,
        _ => throw new ArgumentException(part.ToString()),
    })];

    /// <summary>With its length before it: a record, a text or a blob.</summary>
    public static byte[] Blob(params object[] payload) => Bytes(payload) is var bytes ? [.. Number(bytes.Length), .. bytes] : [];

    static byte[] Number(int number)
    {
        var bytes = new byte[4];
        BinaryPrimitives.WriteInt32BigEndian(bytes, number);
        return bytes;
    }

    static long Now => DateTimeOffset.UtcNow.ToUnixTimeMilliseconds();

    static readonly byte[] Dot = Brenquist.Engine.Png.Encode(1, 1, [200, 100, 60, 255]);

    public static void Fill(TestServer server)
    {
        void Add(string file, string mode, Func<Request, byte[]> reply) => server.Add(file, mode, reply);
        void Fixed(string file, string mode, params object[] payload) => server.Add(file, mode, Ok(payload));
        void Raw(string file, string mode, string text) => server.Add(file, mode, text);

        // The service itself.
        Add("login.php", "", _ => Ok($"224\n{Now}\n3001\n4001\n30\n0\n7,x"));
        foreach (string file in (string[])["counter.php", "user_counter.php", "user_operation.php", "coin.php", "server.php", "savedata.php", "regist_market_purchase.php"])
            Fixed(file, "");
        Add("time.php", "", _ => Ok($"{Now}"));
        Fixed("version.php", "", "224");
        Add("batch.php", "", request => Ok([.. Batch(server, request)]));

        // Rows of data: one row whose columns hold what was asked for last.
        Fixed("gamedata.php", "", "");
        Fixed("gamedata.php", "num", "0,1");
        Fixed("gamedata.php", "search");
        Fixed("gamedata.php", "rank", Blob(0), Blob(0));

        // Payments: balance, booking, use, check of a receipt.
        Add("virtual_currency.php", "", request => (char)request.Body.FirstOrDefault() switch
        {
            '1' => Ok(0),
            '5' => Ok("valid receipt"),
            _ => Ok(1),
        });
        Add("gift.php", "", request => request.Query.GetValueOrDefault("pw") switch
        {
            "ticket" => Ok("ticket_1,Gift"),
            "hello" => Ok("4\tHello"),
            "both" => Ok("ticket_1,Gift\nnobody\tHello"),
            _ => Refused(210, "Unknown code"),
        });

        // Adverts, lists and notices.
        Fixed("appli.php", "", 7, Blob("0,1,2,12\n12,,Shop,1"));
        Fixed("lineup.php", "img", Blob(Dot));
        Fixed("notification.php", "");
        Fixed("getNews.php", "", "a.png#Intro#Banner#https://example.org/");
        server.Add("getImgData.php", "", Dot);
        Fixed("langpack.php", "", "1");
        Raw("collect", "", "");

        Moving(server);

        // Friends.
        foreach (string file in (string[])["regist_friend.php", "friend_apply.php", "friend_approve.php", "friend_refuse.php"]) Fixed(file, "");
        Fixed("friend_get.php", "", "4101|Rosa|3|85|0,4102|Emil%20Berg|3|20|0,4103|Ida|1|0|0");
        Fixed("friend_search.php", "", "4104|Nora|0|40|0");
        Fixed("friend_random.php", "", "4105|Otto|0|15|0");

        // Accounts, bonus, shop, scores.
        Raw("getEncKeyOpenSSL.php", "", "0123456789abcdef");
        Raw("getUsrObjId.php", "", "obj1");
        Raw("accessRankData.php", "", "done");
        Fixed("oneTimePassword.php", "", "CODE7");
        Fixed("getBonus.php", "", "0|ok|AAAAAwAAABQAAAGXdCDcAAAAAAAAAAAHAAAAAA==");
        Fixed("get_market_purchase.php", "");
        Fixed("regist_score.php", "", "0,0");
        Fixed("ranking.php", "", "0,0");
        SavedGames(server);
    }

    /// <summary>A game on its way to another device. The account service is asked by the same file's name, in a folder of its own.</summary>
    static void Moving(TestServer server)
    {
        const string Code = "XY98ZW76";
        byte[] game = [];
        bool fetched = false;
        string account = "-99";
        server.Add("migration.php", "start", request =>
        {
            (game, fetched) = (request.Body, false);
            return Ok(Code);
        });
        server.Add("migration.php", "read", request => request.Query["pw"] == Code && game.Length > 0 ? Ok(game) : Refused(15, "Unknown|code"));
        server.Add("migration.php", "complete", _ =>
        {
            fetched = true;
            return Ok("1");
        });
        server.Add("migration.php", "cancel", "OK\n-1");
        server.Add("migration.php", "state", _ => Ok(fetched ? "1" : "0"));
        server.Add("migration.php", "check", _ => Ok($"{Now / 1000}"));
        server.Add("migration.php", "", request =>
        {
            if (!request.Raw.Contains("/external/")) return null;
            if (request.Mode == "start") account = $"3001,{request.Query["pw"]},{Now / 1000}";
            return new Reply(Ok(request.Mode == "start" ? "1" : account));
        });
    }

    /// <summary>Several requests in one: each answer whole, with its length.</summary>
    static IEnumerable<object> Batch(TestServer server, Request request)
    {
        var body = request.Body.AsMemory();
        int count = Next();
        for (int i = 0; i < count; i++)
        {
            string address = Encoding.UTF8.GetString(Take().Span);
            byte[] sent = Take().ToArray();
            yield return Blob(server.Answer(address, sent).Body);
        }

        int Next()
        {
            int number = BinaryPrimitives.ReadInt32BigEndian(body.Span);
            body = body[4..];
            return number;
        }

        ReadOnlyMemory<byte> Take()
        {
            int length = Next();
            if (length < 0) return default;
            var part = body[..length];
            body = body[length..];
            return part;
        }
    }

    /// <summary>Saved games that travel in pieces: kept by name, given back piece by piece.</summary>
    static void SavedGames(TestServer server)
    {
        const string Latest = "save.bin";
        Dictionary<string, byte[]> files = [];
        foreach (string file in (string[])["save.php", "save_debug.php"]) server.Add(file, "", Answer);

        static string Name(Request request) => request.Query.GetValueOrDefault("name") ?? request.Query.GetValueOrDefault("date", "");
        byte[] Answer(Request request)
        {
            var query = request.Query;
            string name = Name(request);
            lock (files)
            {
                if (query.ContainsKey("delete"))
                {
                    files.Remove(name);
                    return Ok();
                }
                if (!query.TryGetValue("load", out string? wanted))
                {
                    files[Latest] = files[name] = query.GetValueOrDefault("index", "0") == "0" ? request.Body : [.. files.GetValueOrDefault(name, []), .. request.Body];
                    return Ok();
                }
                if (!files.TryGetValue(wanted, out byte[]? file)) return Encoding.ASCII.GetBytes("NG\n-200");
                if (query.ContainsKey("size")) return Encoding.ASCII.GetBytes($"{file.Length}");
                int from = int.Parse(query["pos"]), length = int.Parse(query["len"]);
                return file[from..Math.Min(file.Length, from + length)];
            }
        }
    }
}
