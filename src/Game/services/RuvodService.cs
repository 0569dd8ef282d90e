using system.friend.ui;
using system.install;
using system.lineup;
using system.migration;
using system.notification;

namespace system;

/// <summary>
/// The game's side of the online service: it owns the models of shop, friends, adverts, bonuses and moving to another device,
/// keeps their state with its own, and looks after them at the start and from frame to frame.
/// </summary>
public partial class RuvodService : RuvodBase
{
    // The lower half belongs to the player, the upper one to the running game.
    public const int
        FLAG_INSTALL_BONUS_SYSTEM_SAVE_DATA = 1,
        FLAG_MIGRATION_SYSTEM_SAVE_DATA = 2,
        FLAG_BILLING_LIST_ERR = 0x10000,
        FLAG_BILLING_IN = 0x20000,
        FLAG_BILLING_OUT = 0x40000,
        FLAG_BILLING_NOTES = 0x80000,
        FLAG_BILLING_CONFIRM = 0x100000,
        FLAG_INSTALL_BONUS_GAME_SAVE_DATA = 0x200000,
        FLAG_VISITING = 0x400000;    // another player's store, which the player has not yet saved as his own

    /// <summary>The blocks that a stored state has only with their flag. All that is written here has both.</summary>
    const int StoredBlocks = FLAG_INSTALL_BONUS_SYSTEM_SAVE_DATA | FLAG_MIGRATION_SYSTEM_SAVE_DATA;

    const int SaveRetryMs = 60_000;

    static AppData apdat_ => AppData.GetInstance();
    static MyFriend friend_ => MyFriend.GetInstance();
    static MyLineup lineup_ => MyLineup.GetInstance();
    static MyMigration migration_ => MyMigration.GetInstance();
    static MyInstall install_ => MyInstall.GetInstance();

    long nextSave_;

    /// <summary>Each model is the one of its kind from now on, before anybody asks for a plain one.</summary>
    RuvodService()
    {
        _ = (friend_, lineup_, migration_, install_, MyNotify.GetInstance());
        billing_.Init();    // a game may be saved before the service begins
    }

    /// <summary>Makes the service and registers it, unless there is one.</summary>
    public new static RuvodService GetInstance() => (RuvodService)(instance_ ??= new RuvodService());

    /// <summary>
    /// UI thread, whenever all tables have been loaded: at the start and in a new language. Without an answer the game goes on
    /// without the service.
    /// </summary>
    public static void Begin()
    {
        var service = GetInstance();
        billing_.NameProducts();
        byte[][] blobs = apdat_.sysSave_.bins;
        byte[]? state = blobs.Length > AppData.SYSSAVEB_END && blobs[AppData.SYSSAVEB_END].Length > 0 ? blobs[AppData.SYSSAVEB_END] : null;
        service.Init(AppData.APPLI_VERSION, Config.HOST_GAME_DEVELOPMENT, Config.HOST_GAME, state, NETLEVEL_LOW);
        new JThread(() =>
        {
            try
            {
                service.Start();
            }
            catch (Exception e) when (e is not ThreadEndException)
            {
                Log.Info("online service", e);
            }
        }).Start();
    }

    protected override void OnInit()
    {
        billing_.Init();
        lineup_.Init();
        migration_.Init();
        install_.Init();
        On(StoredBlocks);
    }

    protected override void OnLoad(InputStream stream)
    {
        if (Check(FLAG_MIGRATION_SYSTEM_SAVE_DATA)) ReadBlock(stream, migration_.Load);
        ReadBlock(stream, billing_.Load);
        ReadBlock(stream, friend_.Load);
        ReadBlock(stream, lineup_.Load);
        if (Check(FLAG_INSTALL_BONUS_SYSTEM_SAVE_DATA)) ReadBlock(stream, install_.Load);
        On(StoredBlocks);
    }

    protected override void OnWrite(OutputStream os)
    {
        WriteBlock(os, migration_.Write());
        WriteBlock(os, billing_.Write());
        WriteBlock(os, friend_.Write());
        WriteBlock(os, lineup_.Write());
        WriteBlock(os, install_.Write());
    }

    protected override void OnNewGame(bool take)
    {
        billing_.NewGame(take);
        friend_.NewGame(take);
    }

    protected override void OnLoadGame(InputStream stream)
    {
        ReadBlock(stream, billing_.LoadGame);
        friend_.LoadGame(StreamUtil.Read(stream, true) ?? []);
    }

    protected override void OnWriteGame(OutputStream os)
    {
        WriteBlock(os, billing_.WriteGame());
        WriteBlock(os, friend_.WriteGame());
    }

    static void WriteBlock(OutputStream os, byte[] block) => StreamUtil.Write(os, block, true);

    /// <summary>An empty block was written by a game without its owner.</summary>
    static void ReadBlock(InputStream stream, Action<byte[]> load)
    {
        if (StreamUtil.Read(stream, true) is { Length: > 0 } block) load(block);
    }

    /// <summary>From any thread; it waits.</summary>
    public override void Save() => Machine.Current.Ui.Run(apdat_.SaveSystem, wait: true);

    /// <summary>The running game, too, in both of its records; but nobody's store takes the place of the player's own save unasked.</summary>
    public override void SaveAll() => Machine.Current.Ui.Run(() =>
    {
        if (apdat_.save_ != null && !apdat_.IsSystemReceived)    // or it would write over a game that has just come
        {
            apdat_.SaveGame(true);
            if (!Check(FLAG_VISITING)) apdat_.SaveGame(false);
        }
        apdat_.SaveSystem();
    }, wait: true);

    public override void Update()
    {
        base.Update();
        if (init_) SaveIfWished();
        if (!start_) return;
        DeliverPurchases();
        if (apdat_.IsTopForm(apdat_.frmTest_)) friend_.UpdatePlayTime();
    }

    void SaveIfWished()
    {
        if (!reserveSaveEnable || reserveSave == 0 || JSystem.CurrentTimeMillis() < nextSave_) return;
        bool all = reserveSave == 2;
        reserveSave = 0;
        try
        {
            if (all) SaveAll();
            else Save();
        }
        catch (Exception e) when (e is not ThreadEndException)
        {
            Log.Error(e);
            SetReserveSave(all);
            nextSave_ = JSystem.CurrentTimeMillis() + SaveRetryMs;
        }
    }
}
