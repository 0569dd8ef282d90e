using system.migration.ui;

namespace system.migration;

/// <summary>The game's own. The key that gives the move up says "cancel".</summary>
public class MyMigration : Migration
{
    /// <summary>Made before anybody asks for a plain one.</summary>
    public new static MyMigration GetInstance() => (MyMigration)(instance_ ??= new MyMigration());

    public override void Init()
    {
        base.Init();
        CANCEL_SOFT_KEY = AppData.SOFT_CANCEL;
    }
}
