namespace main;

// Small rules that many screens share: keys, limits, the clock, packed numbers, tables, points.
public partial class AppData
{
    const int Noon = 43200, DaySeconds = 86400, WeekSeconds = DaySeconds / 4, TicksPerSecond = 4;

    readonly int[] rotatePoint_tmp = new int[2];

    public bool IsPushSoftLabel(int label) => IsPushSoftLabel(label, 0);

    /// <summary>Was the soft key with this label pressed, or the other key?</summary>
    public bool IsPushSoftLabel(int label, int key) =>
        canvas_.GetSoftLabelL() == softLabels_[label] && canvas_.CheckKeyPulse(Canvas.KEY_SOFT1)
        || canvas_.GetSoftLabelR() == softLabels_[label] && canvas_.CheckKeyPulse(Canvas.KEY_SOFT2)
        || canvas_.CheckKeyPulse(key);

    /// <summary>For what happens once in a game: sets its bit. False: it was set before.</summary>
    public static bool FirstTime(ref int flags, int bit)
    {
        bool first = (flags & bit) == 0;
        flags |= bit;
        return first;
    }

    /// <summary>When the limits cross, the lower one holds.</summary>
    public static int Clamp(int val, int min, int max) => Math.Max(Math.Min(val, max), min);
    public static float Clamp(float val, float min, float max) => Math.Max(Math.Min(val, max), min);
    public static long Clamp(long val, long min, long max) => Math.Max(Math.Min(val, max), min);
    public static int ClampMin(int val, int min) => Math.Max(val, min);
    public static long ClampMin(long val, long min) => Math.Max(val, min);
    public static int ClampMax(int val, int max) => Math.Min(val, max);
    public static long ClampMax(long val, long max) => Math.Min(val, max);
    public static int Max(int a, int b) => Math.Max(a, b);
    public static int Min(int a, int b) => Math.Min(a, b);

    /// <summary>Time of day in seconds. Each week is a quarter of a day, and a month begins at noon.</summary>
    public int GetTime() => GetTime(save_.ints[SAVEI_WEEK], save_.ints[SAVEI_TIME]);
    public int GetTime(int week, int time) => (week % 4 * WeekSeconds + time / TicksPerSecond + Noon) % DaySeconds;

    public bool CheckNightTime() => CheckNightTime(GetTime());
    public bool CheckNightTime(int time) => time is < 6 * 3600 or >= 20 * 3600;
    public bool CheckSleepingTime(int time) => time is < 5 * 3600 or >= 22 * 3600;

    public int DateToTime(int year, int month, int day, int time) => time + 604800 * (day + 4 * (month + 12 * year));
    public int DateToDays(int year, int month, int week) => 7 * (week + 4 * (month + 12 * year));
    public int FrameToMilliSecond(int frame) => frame * 1000 / Main.FramesPerSecond;

    /// <summary>Numbers cut at ","; an empty text is an empty list.</summary>
    public static int[] GetIntArray(string src) => [.. StringUtil.Split(src, ",").Select(part => JInteger.ParseInt(part))];

    /// <summary>Lists cut at "&amp;".</summary>
    public static int[][] GetInt2Array(string src) => [.. StringUtil.Split(src, "&").Select(GetIntArray)];

    public int[] IntegerVectorToIntAry(Vector ary) => [.. ary.Select(value => (int)value!)];

    public byte[] BooleanToByteArray(bool[] values) => Pack(values, StreamUtil.WriteBoolean);
    public byte[] IntToByteArray(int[] values) => Pack(values, StreamUtil.WriteInt);

    /// <param name="bytes">What <see cref="BooleanToByteArray"/> made.</param>
    /// <param name="size">Length of the result; -1 for as many as there are.</param>
    public bool[] SbyteArrayToBoolean(byte[] bytes, int size = -1) => Unpack(bytes, size, StreamUtil.ReadBoolean);
    public int[] SbyteArrayToInt(byte[] bytes, int size = -1) => Unpack(bytes, size, StreamUtil.ReadInt);

    static byte[] Pack<T>(T[] values, Action<OutputStream, T> write) => Packed.Write(stream =>
    {
        StreamUtil.WriteInt(stream, values.Length);
        foreach (var value in values) write(stream, value);
    });

    static T[] Unpack<T>(byte[] bytes, int size, Func<InputStream, T> read)
    {
        using var stream = new ByteArrayInputStream(bytes);
        int count = Math.Max(StreamUtil.ReadInt(stream), 0);
        // No value is shorter than a byte, so a damaged count can't ask for more room than there was data.
        var values = new T[size == -1 ? Math.Min(count, bytes.Length) : size];
        for (int i = 0; i < count && (size == -1 || i < size); i++) values[i] = read(stream);
        return values;
    }

    /// <summary>Index of the first such value, or -1.</summary>
    public static int SearchInteger(int[]? list, int key) => list == null ? -1 : Array.IndexOf(list, key);
    public int GetStockTotal(int[]? list) => list?.Sum() ?? 0;

    /// <summary>Nothing is kept in stock.</summary>
    public int GetAllStock(int itemId) => 0;

    /// <summary>Every language is one of the system's.</summary>
    public bool IsSystemLanguage() => true;

    public static void Sort(int[] list) => Array.Sort(list);

    /// <summary>The largest value comes first.</summary>
    public void BubbleSort(int[] list)
    {
        Array.Sort(list);
        Array.Reverse(list);
    }

    /// <summary>
    /// The table with every record at the index of its id, so that ids found in other records lead straight to it. Ids
    /// that no record has are null.
    /// </summary>
    public BaseData[]? AdjustDataList(BaseData[] list, int kind)
    {
        int length = list.Select(record => record.id_).Append(0).Max() + 1;
        BaseData[]? table = kind switch { DATA_CHIP => new ChipModel[length], DATA_EVENT => new EventData[length], _ => null };
        if (table != null)
            foreach (var record in list) table[record.id_] = record;
        return table;
    }

    /// <summary>Turned by quarters about the origin; the next call overwrites the array.</summary>
    public int[] RotatePoint(int x, int y, int dir)
    {
        (rotatePoint_tmp[0], rotatePoint_tmp[1]) = dir switch { 0 => (x, y), 1 => (-y, x), 2 => (-x, -y), _ => (y, -x) };
        return rotatePoint_tmp;
    }

    public int GetIsometricX(int xi, int yi) => (xi - yi) * STEP_X;
    public int GetIsometricY(int xi, int yi) => (xi + yi) * STEP_Y;

    /// <summary>Counts how often the outline winds around the point. A point on a right edge is inside, on a left one not.</summary>
    public bool CheckPointInPolygon(int x, int y, int[][] corners)
    {
        int winding = 0;
        for (int i = 0; i < corners.Length; i++)
        {
            int[] from = corners[i], to = corners[(i + 1) % corners.Length];
            bool above = from[1] >= y;
            if (above == to[1] >= y) continue;
            bool right = from[0] >= x;
            if (right != to[0] >= x) right = from[0] + (to[0] - from[0]) * (y - from[1]) / (to[1] - from[1]) >= x;
            if (right) winding += above ? -1 : 1;
        }
        return winding != 0;
    }

    public bool RemoveAllMenuForms()
    {
        var forms = FormManager.GetInstance();
        for (int i = forms.GetFormsNum() - 1; i >= 0; i--)
            if (forms.GetForm(i) is SubForm page && page.IsMenu()) forms.Pop(page);
        return true;
    }

    public bool PopAllSubForms()
    {
        var forms = FormManager.GetInstance();
        for (int i = 0; i < forms.GetFormsNum(); i++)
            if (forms.GetForm(i) is { } form && form.GetId() == FORMID_SUB) forms.Pop(form);
        return true;
    }

    public static void Gc() => Lib.Gc();
}
