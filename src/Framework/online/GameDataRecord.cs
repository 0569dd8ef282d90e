/*
 * Collects the columns of one row in dataSet_, each marked by toset_ as one to write or one to
 * fetch. The Add methods fill it, Pack writes the form for the server, and Acquire enters the
 * values that come back. The getters all look through Known, which prefers a fetched value to a
 * written one of the same name. Serialize and Deserialize store and restore the columns together
 * with their marks, and must agree on the order of the fields.
 */
using System.Text;

namespace ruvod.vavoz.system;

/// <summary>
/// A row of a player's data on the server: columns to write, and columns to fetch. One name can stand for both.
/// </summary>
public class GameDataRecord : ISerializable
{
    /// <summary>
    /// GetValue's answer where there is no value. TryGetValue can tell it from a real number of
    /// that size.
    /// </summary>
    public const long NOTHING = long.MinValue;

    /// <summary>A column. What is fetched counts once its value has come.</summary>
    public sealed class Data(string name, byte[]? value, bool toset)
    {
        public readonly string name_ = name;
        public byte[]? value_ = value;
        public readonly bool toset_ = toset;
        /// <summary>
        /// Tells a fetched null from a value that is still awaited, since value_ is null in both
        /// cases.
        /// </summary>
        public bool acquired_;

        /// <summary>
        /// The byte array is shared with the clone. Add and Acquire replace the array and don't
        /// change its bytes, so neither shows up in the other copy.
        /// </summary>
        public Data Clone() => new(name_, value_, toset_) { acquired_ = acquired_ };
    }

    public int userId_ = -1, friendId_, number_;
    public List<Data> dataSet_ = [];

    /// <summary>Did the server know the row?</summary>
    public bool exist_ = true;

    /// <summary>Is it written as a new row?</summary>
    public bool isInsert_;

    /// <summary>
    /// Doesn't ask RuvodBase for a friend id, unlike the next constructor, and leaves it at −1.
    /// </summary>
    public GameDataRecord() : this(-1, 0, true) { }
    public GameDataRecord(int number, bool insert) : this(RuvodBase.GetInstance().GetFriendIdInt(), number, insert) { }
    public GameDataRecord(int friendId, int number, bool insert) => (friendId_, number_, isInsert_) = (friendId, number, insert);
    public GameDataRecord(int number, string list, bool insert) : this(number, insert) => AddList(list);
    public GameDataRecord(int friendId, int number, string list, bool insert) : this(friendId, number, insert) => AddList(list);

    /// <summary>Names to fetch and "name=value" to write, between commas.</summary>
    public void AddList(string list)
    {
        foreach (string part in StringUtil.Split(list, ","))
        {
            // Only the first equals sign divides: "score,memo=a=b" fetches score and writes "a=b"
            // to memo. A value can't hold a comma, which would begin the next column.
            int equals = part.IndexOf('=');
            if (equals < 0) Add(part);
            else Add(part[..equals].Trim(), part[(equals + 1)..]);
        }
    }

    /// <summary>
    /// The direction belongs to the key, so one name can have two entries with separate values.
    /// </summary>
    Data? Find(string name, bool toset) => dataSet_.Find(data => data.toset_ == toset && data.name_ == name);

    public void Add(string name)
    {
        // Asking again for a name changes nothing, and a value that has already come is kept.
        if (Find(name, toset: false) == null) dataSet_.Add(new(name, null, toset: false));
    }

    public void Add(string name, byte[]? data)
    {
        // The last value written to a name wins, at the place of the first.
        if (Find(name, toset: true) is { } old) old.value_ = data;
        else dataSet_.Add(new(name, data, toset: true));
    }

    /// <summary>
    /// Null stays null and doesn't become an empty text.
    /// </summary>
    public void Add(string name, string? value) => Add(name, value == null ? null : Encoding.UTF8.GetBytes(value));
    /// <summary>
    /// Numbers travel as decimal text: 250 becomes the three bytes of "250", which GetValue parses
    /// again.
    /// </summary>
    public void Add(string name, long value) => Add(name, $"{value}");

    /// <summary>A fetched value has come.</summary>
    public void Acquire(string name, byte[]? data)
    {
        // A value nobody asked for is dropped. Null counts as having come, too.
        if (Find(name, toset: false) is { } item) (item.value_, item.acquired_) = (data, true);
    }

    /// <summary>
    /// With 5 to write and the same name to fetch, this finds 5 until Acquire brings, say, 7, and 7
    /// from then on. A fetched null hides the 5 as well.
    /// </summary>
    Data? Known(string name) => Find(name, toset: false) is { acquired_: true } fetched ? fetched : Find(name, toset: true);

    /// <summary>
    /// Also true for a column whose value is null, where GetData and the Try methods find nothing.
    /// </summary>
    public bool Contains(string name) => Known(name) != null;
    public byte[]? GetData(string name) => Known(name)?.value_;
    public string? GetString(string name) => GetData(name) is { } data ? StringUtil.GetString(data) : null;
    /// <summary>
    /// int.MinValue stands for a missing value.
    /// </summary>
    public int GetInteger(string name) => GetString(name) is { } text ? JInteger.ParseInt(text) : int.MinValue;
    public long GetValue(string name) => GetString(name) is { } text ? JLong.ParseLong(text) : NOTHING;

    public bool TryGetData(string name, out byte[]? to, byte[]? def) => Try(GetData(name), out to, def);
    public bool TryGetString(string name, out string? to, string? def) => Try(GetString(name), out to, def);

    public bool TryGetInteger(string name, out int to, int def)
    {
        // Asks for the text and doesn't compare with int.MinValue, so that a real value of that
        // size counts as found.
        bool found = GetString(name) != null;
        to = found ? GetInteger(name) : def;
        return found;
    }

    public bool TryGetValue(string name, out long to, long def)
    {
        bool found = GetString(name) != null;
        to = found ? GetValue(name) : def;
        return found;
    }

    static bool Try<T>(T? found, out T? to, T? def) where T : class
    {
        // A null value is treated like a missing column: the default is given and the answer is
        // false.
        to = found ?? def;
        return found != null;
    }

    public int GetUserId() => userId_;
    public int GetFriendId() => friendId_;
    public int GetNumber() => number_;
    public bool Exist() => exist_;
    /// <summary>
    /// A name that is both written and fetched appears once.
    /// </summary>
    public string[] GetNames() => [.. dataSet_.Select(data => data.name_).Distinct()];

    public GameDataRecord Copy() => Copy(_ => true);

    /// <summary>Only what is written, or only what is fetched. Columns of other tables ("user.name") are never written.</summary>
    public GameDataRecord Copy(bool to_set) => Copy(data => data.toset_ == to_set && !(to_set && data.name_.Contains('.')));
    public GameDataRecord Clone() => Copy();

    /// <summary>
    /// Clones the columns, so that values added to or acquired by the copy leave this record alone.
    /// </summary>
    GameDataRecord Copy(Func<Data, bool> which) =>
        new(friendId_, number_, isInsert_) { userId_ = userId_, dataSet_ = [.. dataSet_.Where(which).Select(data => data.Clone())] };

    /// <summary>The form for the server, in the game's own words.</summary>
    public void Pack(OutputStream os)
    {
        // The switch is static and so reaches beyond this record; the finally block turns it on
        // again even if writing fails.
        StreamUtil.TranslateEnable = false;
        try
        {
            WriteRow(os);
            // The direction isn't part of this form. Whoever wants only one of them packs the
            // result of Copy(bool).
            Packed.WriteList(os, dataSet_, (stream, data) =>
            {
                StreamUtil.WriteString(stream, data.name_);
                // The value goes out as ToDBValue makes it for this column, while value_ stays as
                // it is.
                StreamUtil.Write(stream, RuvodBase.ToDBValue(RuvodBase.GAMEDATA_TABLE, data.name_, data.value_), true);
            });
        }
        finally
        {
            StreamUtil.TranslateEnable = true;
        }
    }

    void WriteRow(OutputStream os)
    {
        StreamUtil.WriteInt(os, userId_);
        StreamUtil.WriteInt(os, friendId_);
        StreamUtil.WriteInt(os, number_);
    }

    public void Serialize(OutputStream os)
    {
        // Deserialize reads in exactly this order, so a field added here must be added there at
        // the same place.
        WriteRow(os);
        StreamUtil.WriteBoolean(os, exist_);
        Packed.WriteList(os, dataSet_, (stream, data) =>
        {
            StreamUtil.WriteString(stream, data.name_);
            StreamUtil.Write(stream, data.value_, true);
            StreamUtil.WriteBoolean(stream, data.toset_);
            StreamUtil.WriteBoolean(stream, data.acquired_);
        });
    }

    public void Deserialize(InputStream stream)
    {
        (userId_, friendId_, number_) = (StreamUtil.ReadInt(stream), StreamUtil.ReadInt(stream), StreamUtil.ReadInt(stream));
        exist_ = StreamUtil.ReadBoolean(stream);
        // Arguments are evaluated from left to right and the initializer last, which gives the
        // stored order: name, value, toset_, acquired_.
        dataSet_ = Packed.ReadList(stream, item =>
            new Data(StreamUtil.ReadString(item) ?? "", StreamUtil.Read(item, true), StreamUtil.ReadBoolean(item)) { acquired_ = StreamUtil.ReadBoolean(item) });
    }

    /// <summary>
    /// Shows values as UTF-8 text; a fetched null and one still awaited both read "null".
    /// </summary>
    public override string ToString() => $"userId [{userId_}] friendId [{friendId_}] number [{number_}]" + string.Concat(dataSet_.Select(data =>
        $"\n{(data.toset_ ? "set" : "get")}:{data.name_}:{(data.value_ == null ? "null" : Encoding.UTF8.GetString(data.value_))}"));
}
