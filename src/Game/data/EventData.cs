namespace data_lumo;

/// <summary>A story beat: conditions and commands, each a list of whole numbers that begins with its code.</summary>
public partial class EventData : BaseData
{
    public const int TYPE_SYSTEM = 0;

    public const int
        TERM_NG = 0, TERM_MONEY = 1, TERM_EVENT = 2, TERM_YEAR = 3, TERM_MONTH = 4, TERM_WEEK = 5, TERM_HOUR = 6,
        TERM_FIND_ITEM = 7, TERM_FIND_CHIP = 8, TERM_COVER_POWER = 9, TERM_ESTIMATION_ROOM = 10, TERM_ESTIMATION_DISH = 11,
        TERM_ESTIMATION_SPRING = 12, TERM_ESTIMATION_FACILITY = 13, TERM_ESTIMATION_TOTAL = 14, TERM_LOCATION_LEVEL = 15,
        TERM_SPECIAL = 16;

    public const int
        SCR_MONEY = 0, SCR_EVENT = 1, SCR_TALK = 2, SCR_NEWS = 3, SCR_EVTMSG = 4, SCR_DELAY = 5, SCR_FIND_ITEM = 6,
        SCR_RESEARCH_ITEM = 7, SCR_FIND_CHIP = 8, SCR_WAIT = 9, SCR_FLAG_ON = 10, SCR_FLAG_OFF = 11, SCR_CUSTOEMR = 12,
        SCR_SPECIAL = 13, SCR_HEART = 14, SCR_POPULAR = 15;

    public string name_ = "";
    public int type_;
    public int[][] termsScript_ = [], execsScript_ = [];

    public EventData() { }
    public EventData(string row) => Load(row);

    public void Load(string row)
    {
        var cells = new TableRow(row);
        id_ = cells.Int();
        name_ = cells.Text();
        type_ = cells.Int();
        termsScript_ = ReadScript(cells.Text());
        execsScript_ = ReadScript(cells.Text());
    }

    public static int[][] ReadScript(string? source) => string.IsNullOrEmpty(source) ? [] : AppData.GetInt2Array(source);
}
