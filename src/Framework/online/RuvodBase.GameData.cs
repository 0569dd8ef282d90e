/*
 * Writes, reads, searches and ranks rows of game data through gamedata.php. ConnectGameData packs
 * the records into set, upd and get lists, sends them in one body, and lets Answer fill copies of
 * them from the reply. Search and ranking put the whole question into the address and build new
 * records with Row, which names the values by their place in the get list. GetColumnType reads a
 * column's kind from its name, and ToDBValue, FromDBValue, MakeWhere and CorrectWhereGameData
 * depend on it to encode or quote.
 */
using System.Text;
using System.Text.RegularExpressions;

namespace ruvod.vavoz.system;

/// <summary>
/// The table of game data on the server: rows of each player are written, fetched, searched and ranked. Conditions are
/// terms between commas, each a column, an operator and a value.
/// </summary>
partial class RuvodBase
{
    public const string GAMEDATA_TABLE = "t_gamedata";
    const string GAMEDATA_CGI = "gamedata.php", DefaultColumns = "friendid,number,v0", Stamp = "CURRENT_TIMESTAMP()";
    const int Plain = 0, TextColumn = 1, DataColumn = 2;

    static readonly string[] whereOperators_ = ["<=>", "<>", "!=", "="];    // the longest first

    /// <summary>What a column holds: 0 numbers, 1 text, 2 compressed data; −1 for unknown tables.</summary>
    public static int GetColumnType(string? table, string? column)
    {
        column = column?.Trim();
        if (table == "t_user" && column == "name") return TextColumn;
        if (table != GAMEDATA_TABLE || column == null) return -1;
        // The part before the first underscore decides: s1_title is text, d2 is data, v0 is a
        // number. Names that fit no pattern count as numbers, too.
        string kind = column.Split('_')[0];
        if (column is "country" or "ins_date" or "login" or "upload" || Regex.IsMatch(kind, "^(s|str|s-?[0-9]+)$")) return TextColumn;
        return Regex.IsMatch(kind, "^(d|dat|d-?[0-9]+)$") ? DataColumn : Plain;
    }

    /// <summary>
    /// Turns a value into the form the table takes; FromDBValue undoes the data form. A null stays
    /// null, and an unknown table leaves the bytes as they are.
    /// </summary>
    public static byte[]? ToDBValue(string? table, string name, byte[]? value)
    {
        if (value == null) return null;
        switch (GetColumnType(table, name))
        {
            case DataColumn:
                byte[]? packed = value.Length == 0 ? null : Compressor.Compress(value);
                // The first byte tells how to read the rest: 100 bytes that pack into 40 become a
                // 1 and those 40, while data that doesn't shrink, or is empty, follows a 0.
                return packed != null && packed.Length < value.Length ? [1, .. packed] : [0, .. value];
            case TextColumn:
                string text = StringUtil.GetString(value);
                // CURRENT_TIMESTAMP() must stay a call and goes unquoted; other text is trimmed
                // and quoted, with inner quotes doubled: it's becomes 'it''s'.
                return Encoding.UTF8.GetBytes(text.Trim() == Stamp ? text : $"'{text.Trim().Replace("'", "''")}'");
            default:
                return value;
        }
    }

    public static byte[]? FromDBValue(string? table, string name, byte[]? value) => value == null ? null : GetColumnType(table, name) switch
    {
        DataColumn when value.Length > 0 => value[0] == 1 ? Unpack(value[1..]) : value[1..],
        TextColumn => Encoding.UTF8.GetBytes(StringUtil.GetString(value)),
        _ => value,
    };

    /// <summary>A condition on a text that comes from outside the program. Only text columns quote it.</summary>
    public static string MakeWhere(string column, string op, string text)
    {
        // The text stays unquoted here; CorrectWhereGameData quotes it when the question is sent.
        // That method splits terms at commas and knows only the operators of whereOperators_,
        // hence the three checks.
        if (GetColumnType(GAMEDATA_TABLE, column) != TextColumn) throw new ArgumentException("not a text column", nameof(column));
        if (!whereOperators_.Contains(op)) throw new ArgumentException("an operator whose text isn't quoted", nameof(op));
        if (text.Contains(',')) throw new ArgumentException("a comma begins another term", nameof(text));
        return column + op + text;
    }

    /// <summary>
    /// Row splits this same text to name the values, so what is asked for and what is read must
    /// come from this one string.
    /// </summary>
    public static string? CorrectGetGameData(string? get) => get == null ? null : string.Join(',', StringUtil.Split(get, ","));

    /// <summary>Quotes the values of text columns.</summary>
    public static string? CorrectWhereGameData(string? where) => where == null ? null : string.Join(',', StringUtil.Split(where, ",").Select(term =>
    {
        // The leftmost operator splits the term, whatever its value holds.
        var (at, op) = whereOperators_.Select(op => (At: term.IndexOf(op, StringComparison.Ordinal), op)).Where(found => found.At >= 1).OrderBy(found => found.At).FirstOrDefault();
        // A term with no operator, with nothing after a one-character operator, or with a column
        // that isn't text stays as it is: v0=5 is unchanged.
        if (op == null || at + 1 == term.Length || GetColumnType(GAMEDATA_TABLE, term[..at]) != TextColumn) return term;
        // s1=a<>b splits at the = in place 2, not at the <> in place 4, and gives s1='a<>b'.
        return term[..at] + op + Encoding.UTF8.GetString(ToDBValue(GAMEDATA_TABLE, term[..at], Encoding.UTF8.GetBytes(term[(at + op.Length)..]))!);
    }));

    public GameDataRecord ConnectGameData(GameDataRecord gameData) => ConnectGameData(null, gameData);
    /// <summary>
    /// Index 0 exists, as the answer has as many records as were given.
    /// </summary>
    public GameDataRecord ConnectGameData(string? tbname, GameDataRecord gameData) => ConnectGameData(tbname, [gameData])[0];
    public GameDataRecord[] ConnectGameData(GameDataRecord[] dataList) => ConnectGameData(null, dataList);

    /// <summary>Writes and fetches in one request. The answer is new records, or the given ones if there was nothing to ask.</summary>
    public GameDataRecord[] ConnectGameData(string? tbname, GameDataRecord[] dataList)
    {
        if (dataList.Length == 0 || OfflineMode) return dataList;
        // Sorted, so that the same rows give the same body whatever order the caller holds them
        // in; 1000L makes the product a long, which an int id can't overflow.
        var ordered = dataList.OrderBy(record => record.friendId_ * 1000L + record.number_).ToArray();
        (string Name, GameDataRecord[] Rows)[] sections =
        [
            ("set", Rows(ordered.Where(record => record.isInsert_), written: true)),
            ("upd", Rows(ordered.Where(record => !record.isInsert_), written: true)),
            ("get", Rows(ordered, written: false)),
        ];
        // Empty lists are dropped before body and mode are made, so the names in mode match the
        // lists in the body one to one. A record can stand in two sections, once to be written and
        // once to be fetched.
        sections = [.. sections.Where(section => section.Rows.Length > 0)];
        if (sections.Length == 0) return dataList;

        byte[] body = Packed.Write(os =>
        {
            foreach (var (_, rows) in sections) Packed.WriteList(os, rows, (stream, row) => row.Pack(stream));
        });
        string cgi = GAMEDATA_CGI + MakeQuery("mode", string.Join(',', sections.Select(section => section.Name))) + MakeQuery("tbname", tbname);
        if (Connect(cgi, body, split: true, autoLogin: true) is not { } reply) return dataList;
        GameDataRecord[] result = [.. dataList.Select(record => record.Clone())];
        // Nothing counts as existing until Answer finds its row in the reply.
        foreach (var record in result) record.exist_ = false;
        foreach (byte[] row in reply) Packed.Read(row, stream => Answer(result, stream));
        return result;

        static GameDataRecord[] Rows(IEnumerable<GameDataRecord> records, bool written) =>
            [.. records.Select(record => record.Copy(written)).Where(row => row.dataSet_.Count > 0)];
    }

    static void Answer(GameDataRecord[] records, InputStream stream)
    {
        int user = StreamUtil.ReadInt(stream), friend = StreamUtil.ReadInt(stream), number = StreamUtil.ReadInt(stream), items = StreamUtil.ReadInt(stream);
        // The number must fit, and one of the two ids is enough. A row that matches no record is
        // an error, not something to skip.
        var record = Array.Find(records, record => record.number_ == number && (record.userId_ == user || record.friendId_ == friend))
            ?? throw new IOException($"nobody asked for row {friend}/{number}");
        record.exist_ = true;
        for (int i = 0; i < items; i++)
        {
            string name = StreamUtil.ReadString(stream) ?? "";
            record.Acquire(name, FromDBValue(GAMEDATA_TABLE, name, StreamUtil.Read(stream, true)));
        }
    }

    /// <summary>The player's own rows. An empty answer is an error, too.</summary>
    public int[] ConnectGameDataNumbers(string? tbname) => OfflineMode ? []
        : [.. Text(Connect(GAMEDATA_CGI + MakeQuery("mode", "num") + MakeQuery("tbname", tbname)) ?? []).Split(',').Select(part => JInteger.ParseInt(part.Trim()))];

    static string DefaultWhere => $"pid={Config.PID},ban=0,is_alive=1";

    public GameDataRecord[] ConnectGameDataSearch(string? get, string? where, string? order, string? count, int logic) =>
        ConnectGameDataSearch(null, get, where, order, null, GameDataRecord.NOTHING, 0, 0, count, logic);
    public GameDataRecord[] ConnectGameDataSearch(string? tbname, string? get, string? where, string? order, string? count, int logic) =>
        ConnectGameDataSearch(tbname, get, where, order, null, GameDataRecord.NOTHING, 0, 0, count, logic);
    public GameDataRecord[] ConnectGameDataSearch(string? get, string? where, string? order, string? column, long value, long low, long high, string? count, int logic) =>
        ConnectGameDataSearch(null, get, where, order, column, value, low, high, count, logic);

    /// <summary>Rows of other players, around a value of one column if one is given.</summary>
    public GameDataRecord[] ConnectGameDataSearch(
        string? tbname, string? get, string? where, string? order, string? column, long value, long low, long high, string? count, int logic)
    {
        if (OfflineMode) return [];
        get = CorrectGetGameData(get ?? DefaultColumns)!;
        // Without a value the middle of the range is taken: 10 to 20 gives 15. Where this doesn't
        // apply, NOTHING remains and only the column's name is sent below.
        if (value == GameDataRecord.NOTHING && column != null && logic is 1 or 2 && high - low >= 1) value = low + (high - low) / 2;
        string cgi = Query(GAMEDATA_CGI, ("tbname", tbname), ("mode", "search"), ("get", get),
            ("where", CorrectWhereGameData(where ?? DefaultWhere + ",reg_friend=1")), ("order", order));
        // Without a column, value, low and high aren't sent.
        if (column != null) cgi = Query(cgi, ("value", value == GameDataRecord.NOTHING ? column : $"{column},{value}"), ("low", $"{low}"), ("high", $"{high}"));
        cgi = Query(cgi, ("count", count), ("logic", $"{Math.Max(logic, 0)}"));
        return [.. (Connect(cgi, split: true) ?? []).Select(row => Row(new ByteArrayInputStream(row), get, ranked: false))];
    }

    static GameDataRecord Row(InputStream stream, string get, bool ranked)
    {
        // Read in the order of the stream: friend id and number, the rank if there is one, then
        // one value for each name in get.
        var record = new GameDataRecord { friendId_ = StreamUtil.ReadInt(stream), number_ = StreamUtil.ReadInt(stream) };
        if (ranked) record.Add("_rank", StreamUtil.ReadInt(stream));
        foreach (string name in get.Split(',')) record.Add(name, StreamUtil.Read(stream, true));
        return record;
    }

    public GameDataRecord[][] ConnectGameDataRanking(int friendId, string? get, string? where, string? column, string? top, bool self, string? order) =>
        ConnectGameDataRanking(null, friendId, get, where, column, top, self, order);

    /// <summary>Two lists: the best, and those around the player.</summary>
    public GameDataRecord[][] ConnectGameDataRanking(
        string? tbname, int friendId, string? get, string? where, string? column, string? top, bool self, string? order)
    {
        // Both lists start empty, so a shorter reply still leaves the caller two lists to index;
        // more than two is an error.
        GameDataRecord[][] lists = [[], []];
        if (OfflineMode) return lists;
        get = CorrectGetGameData(get ?? DefaultColumns)!;
        // Unlike the search, the default condition here doesn't ask for reg_friend=1.
        string cgi = Query(GAMEDATA_CGI, ("tbname", tbname), ("mode", "rank"), ("friendid", $"{friendId}"), ("get", get),
            ("where", CorrectWhereGameData(where ?? DefaultWhere)), ("column", column), ("top", top ?? "0"), ("self", self ? "1" : "0"), ("order", order ?? "DESC"));
        byte[][] reply = Connect(cgi, split: true) ?? [];
        if (reply.Length > lists.Length) throw new IOException($"{reply.Length} rankings");
        for (int i = 0; i < reply.Length; i++) lists[i] = [.. Packed.ReadList(new ByteArrayInputStream(reply[i]), stream => Row(stream, get, ranked: true))];
        return lists;
    }
}
