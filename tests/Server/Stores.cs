using System.Buffers.Binary;

namespace Brenquist.Server;

/// <summary>Other players' stores: the player's own row first, then four of others; the best of them, and a game to take home.</summary>
public static class Stores
{
    const int Own = 4001, First = 4201;
    static readonly string[] Names = ["Corner House", "Grand Arcade", "Harbour Stores", "The Fifth Floor"], Owners = ["Rosa", "Emil Berg", "Ida", "Otto"];

    /// <param name="game">A whole record; null: the server has none.</param>
    public static void Fill(TestServer server, byte[] picture, byte[]? game)
    {
        server.Add("gamedata.php", "search", Replies.Ok([.. Enumerable.Range(First - 1, 5).Select(i => i < First ? Own : i)
            .Select(friend => Replies.Blob(friend, 0, Replies.Blob($"{friend}"), Replies.Blob("0"), Replies.Blob("7")))]));
        server.Add("gamedata.php", "get", Replies.Ok([.. Enumerable.Range(0, 3).Select(i => Row(First + i,
            ("v1", Replies.Bytes($"{128 - 40 * i}")), ("s0", Replies.Bytes(Names[i])), ("s1", Replies.Bytes($"{7 + i},{4 + i},2,{52300 * (3 - i)}")),
            ("d0", Data(picture)), ("country", "JP"u8.ToArray()), ("t_user.name", Replies.Bytes(Owners[i]))))]));
        server.Add("gamedata.php", "upd,get", request =>
        {
            const int friend = 8;    // behind the number of rows and the user's id
            int asked = BinaryPrimitives.ReadInt32BigEndian(request.Body.AsSpan(friend));
            return Replies.Ok(game == null ? Row(asked, ("v1", "9"u8.ToArray())) : Row(asked, ("d1", Data(game)), ("v1", "9"u8.ToArray())));
        });
        server.Add("gamedata.php", "rank", Replies.Ok(
            Replies.Blob([4, .. Enumerable.Range(0, 4).Select(i => Ranked(First + i, i + 1, 128 - 20 * i, Names[i], i == 3 ? null : Owners[i]))]),
            Replies.Blob(1, Ranked(Own, 17, 12, "Mine", "Me"))));
    }

    static byte[] Row(int friend, params (string Name, byte[] Value)[] columns) =>
        Replies.Blob([friend - 1000, friend, 0, columns.Length, .. columns.SelectMany(column => new object[] { Replies.Blob(column.Name), Replies.Blob(column.Value) })]);

    /// <summary>Columns of bytes tell first whether they are packed.</summary>
    static byte[] Data(byte[] bytes) => [0, .. bytes];

    static byte[] Ranked(int friend, int rank, int visitors, string store, string? owner) => Replies.Bytes(
        friend, 0, rank, Replies.Blob($"{friend}"), Replies.Blob("0"), Replies.Blob($"{visitors}"), owner == null ? Replies.Bytes(-1) : Replies.Blob(owner), Replies.Blob(store));
}
