namespace main;

// Rules and numbers that nobody asks for.
public partial class AppData
{
    /// <summary>Events that the program itself starts.</summary>
    public const int EVENT_NEWGAME = 0, EVENT_INIT_REGI100 = 19, EVENT_RANKING1 = 29;

    /// <summary>The first customer among the characters that can talk.</summary>
    public const int CHARA_CUSTOMER_START = 4;

    public const int TROPHY_ZUZUZURI = 0, TROPHY_MANYFLOOR_5 = 9, TROPHY_END = 10;
    public const int TROPHY_GET_NONE = 0, TROPHY_GET_START = 1, TROPHY_GET_ALREADY = 2;

    public const int ONE_DAY_WEEK = 4, STAY_WEEK = 2, EVA_MAX = 1000, GAMEEVA_MAX = 100;

    public const int STEP_X = 30, STEP_Y = 15, SIZE_W = 60, SIZE_H = 29;

    public const int
        CHIP_KOUZI = 0,
        CHIP_GROUND = 4,
        CHIP_LOBBY_OUTCOUNTER = 38,
        CHIP_LOBBY_CORRIDOR = 39,
        CHIP_LOBBY_INCOUNTER = 40,
        CHIP_LOBBY_ENTRANCE = 41;

    const int Noon = 43200, DaySeconds = 86400, WeekSeconds = DaySeconds / 4, TicksPerSecond = 4;

    readonly int[] rotatePoint_tmp = new int[2];

    /// <summary>When the limits cross, the lower one holds.</summary>
    public static float Clamp(float val, float min, float max) => Math.Max(Math.Min(val, max), min);
    public static int Clamp(int val, int min, int max) => Math.Max(Math.Min(val, max), min);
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

    public static void Gc() => Lib.Gc();

    public void AddPopupMessage(int id, string msg, int wait = 0) => AddPopupMessage(id, msg, -1, -1, 44, wait);
    public void AddPopupMessage(int id, string msg, int start, int length) => AddPopupMessage(id, msg, -1, start, length, 0);

    public void RemovePopupMessages(int key) => popupMessages_.RemoveAll(popup => popup.Key == key);
    public PopupMessage? GetPopupMessage(int key) => popupMessages_.FindLast(popup => popup.Key == key);

    /// <summary>Opens an issue of the newspaper under its announcement.</summary>
    public bool ShowNews(int id, string? arg)
    {
        var forms = FormManager.GetInstance();
        forms.Push(SubForm.MakeNews(id, arg));
        forms.Push(SubForm.MakeDialog("まちかど通信の最新号\nが発行されました"));
        return true;
    }

    public long GetNetHighScore() => sysSave_.lngs[SYSSAVEL_NET_HIGHSCORE];
    public void SetNetHighScore(long score) => sysSave_.lngs[SYSSAVEL_NET_HIGHSCORE] = score;
    public void SetMoneyHighScore(long score) => sysSave_.lngs[SYSSAVEL_MONEY_HIGHSCORE] = score;
    public long GettMoneyNetHighScore() => sysSave_.lngs[SYSSAVEL_MONEY_NET_HIGHSCORE];
    public void SettMoneyNetHighScore(long score) => sysSave_.lngs[SYSSAVEL_MONEY_NET_HIGHSCORE] = score;

    public int GetMainBGM() => 0;

    /// <summary>Forgets that pictures and sounds were fetched. They came with the program and stay.</summary>
    public void ResourceReDownload()
    {
        sysSave_.ints[SYSSAVEI_FLAG] &= ~SYSSAVE_FLAG_RES_DOWNLOADED;
        sysSave_.ints[SYSSAVEI_DLCNT] = 0;
        SaveSystem();
    }

    /// <summary>Whether a certain guest has become a regular.</summary>
    public bool IsRegularRuvodFamily()
    {
        const int guest = 83;
        return Array.Exists(customer, record => record.id_ == guest && record.IsRegular);
    }
}
