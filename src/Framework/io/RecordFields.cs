namespace ruvod.vavoz.io;

/// <summary>
/// The fields of a stored record, named once for both ways: each call writes a field, or reads it. What is read has to lie
/// in its range, so that a damaged game fails while it is loaded and not hours later.
/// </summary>
public readonly struct RecordFields
{
    readonly OutputStream? to_;
    readonly InputStream? from_;

    public RecordFields(OutputStream to) => to_ = to;
    public RecordFields(InputStream from) => from_ = from;

    public void Bool(ref bool value)
    {
        if (to_ != null) StreamUtil.WriteBoolean(to_, value);
        else value = StreamUtil.ReadByte(from_!) == 1;
    }

    public void Int(ref int value, int min = int.MinValue, int max = int.MaxValue)
    {
        if (to_ != null)
        {
            StreamUtil.WriteInt(to_, value);
            return;
        }
        value = InRange(StreamUtil.ReadInt(from_!), min, max);
    }

    /// <summary>Checked before it is taken over: some fields, such as a cell's place, outlive a failed load.</summary>
    static int InRange(int read, int min, int max) =>
        read >= min && read <= max ? read : throw new InvalidDataException($"{read} is not from {min} to {max}");

    public void Ints(int[] values, int min = int.MinValue, int max = int.MaxValue)
    {
        for (int i = 0; i < values.Length; i++) Int(ref values[i], min, max);
    }

    /// <summary>A value for each row of a table, of which the record holds so many. Further ones are passed over.</summary>
    public void Rows(int[] values, int stored)
    {
        int lost = 0;
        for (int i = 0; i < stored; i++) Int(ref i < values.Length ? ref values[i] : ref lost);
    }

    public void Rows(bool[] values, int stored)
    {
        bool lost = false;
        for (int i = 0; i < stored; i++) Bool(ref i < values.Length ? ref values[i] : ref lost);
    }

    /// <summary>Behind its length. Read one by one: a damaged length ends with the data instead of asking for memory.</summary>
    public void List(ref int[] values)
    {
        int length = values.Length;
        Int(ref length, 0);
        if (to_ != null)
        {
            Ints(values);
            return;
        }
        var read = new List<int>();
        for (int i = 0; i < length; i++) read.Add(StreamUtil.ReadInt(from_!));
        values = [.. read];
    }

    /// <summary>The low 16 bits, read back with their sign.</summary>
    public void Short(ref int value, int min = short.MinValue, int max = short.MaxValue)
    {
        if (to_ != null)
        {
            StreamUtil.WriteShort(to_, value);
            return;
        }
        value = InRange(StreamUtil.ReadShort(from_!), min, max);
    }

    public void Shorts(int[] values, int min = short.MinValue, int max = short.MaxValue)
    {
        for (int i = 0; i < values.Length; i++) Short(ref values[i], min, max);
    }

    public void Float(ref float value)
    {
        if (to_ != null) StreamUtil.WriteFloat(to_, value);
        else value = StreamUtil.ReadFloat(from_!);
    }

    public void Text(ref string value)
    {
        if (to_ != null) StreamUtil.WriteString(to_, value);
        else value = StreamUtil.ReadString(from_!) ?? "";
    }

    public void Bools(bool[] values)
    {
        for (int i = 0; i < values.Length; i++) Bool(ref values[i]);
    }
}
