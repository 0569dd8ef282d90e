namespace main;

/// <summary>
/// The game's state, rules and drawing kit, in one object that everybody can reach. The rules change the state, the kit
/// reads it, and the state never draws.
/// </summary>
public partial class AppData
{
    internal static AppData? instance_ { get => Only<AppData>.Value; set => Only<AppData>.Value = value; }

    public static Canvas canvas_ = null!;

    /// <summary>The slot that is played: 0 or 1.</summary>
    public static int currentSaveSlot_;

    public static string[] talks_ = [];

    /// <summary>Shop models that are free once a picture of the store was shared: none.</summary>
    public static int[] shareBlockTenantID = [];

    /// <summary>Whether people's balloons, income marks and shopping bags are drawn.</summary>
    public static int FLG_FUKIDASHI_DISP = 1, FLG_NYUUKIN = 1, FLG_SHOPPING_BAG = 1;

    /// <summary>Searches for routes in this frame; for developers, places that the last one finished, and its milliseconds.</summary>
    public static int NUM_MOVESEARCH, ROOPCNT_MOVESEARCH;
    public static long TIME_MOVESEARCH;

    public BootForm frmBoot_ = null!;
    public TitleForm frmTitle_ = null!;
    public TestForm frmTest_ = null!;

    // The boot screen's loader fills the sets, tables and texts.
    public ResourceManager resCom_ = null!, resCom2_ = null!, resHuman_ = null!, resEvent_ = null!, resArea_ = null!,
        resSale_ = null!, resSound_ = null!;

    public ChipModel[] chipModels_K_ = [];
    public Service[] service = [];
    public SpFloor[] spFloor = [];
    public ApartArea[] apart_area = [];
    public ApartProject2[] apart_project2 = [];
    public Customer[] customer = [];
    public CustomerComment[] customer_comment = [];
    public Clerk[] clerk = [];
    public RankingEva[] ranking_eva = [];
    public EventData[] eventData_ = [];

    public int[] newsTypes_ = [];
    public string[] newsTitles_ = [], newsTexts_ = [], manualTexts_ = [], eventMsgs_ = [];

    /// <summary>Settings, best scores and summaries of the slots: there from the boot screen on.</summary>
    public Property sysSave_ = null!;

    /// <summary>The game that is played; null until one is started or loaded.</summary>
    public Property save_ = null!;

    /// <summary>How often each event has run.</summary>
    public int[] eventNum_ = null!;
    public Vector<DelayEvent> delayEvents_ = new();

    public string platform_ = "";

    public static AppData GetInstance()
    {
        if (instance_ == null)
        {
            // Stored first: the screens and surfaces made by Init ask for it.
            instance_ = new();
            instance_.Init();
        }
        return instance_;
    }

    void Init()
    {
        canvas_ = Canvas.GetInstance();
        platform_ = IApplication.GetProperty("microedition.platform") ?? "";
        Config.Init(IApplication.GetProperty("MIDlet-Jar-URL"));
        Encrypter.SetEncryptionKey(RecordKey.GetBytes());
        AssetReader.SetSecurity(encrypt: true);
        OpenStores();
        SurfaceManager.Setup();
        frmBoot_ = new();
        frmTitle_ = new();
        frmTest_ = new();
        Camera.GetInstance();
        Map.GetInstance();
    }

    static void OpenStores()
    {
        RecordStore.SetPreferenceMode(true);
        RecordStore.SetResourceFiles(RSFILENAMESS[RS_RESOURCE]);
        try
        {
            RecordStore.Setup();
        }
        catch (Exception e)
        {
            // Whoever reads or writes a record later reports it.
            Log.Error("record store", e);
        }
    }
}
