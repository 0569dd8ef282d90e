namespace system;

public class RuvodService : RuvodBase
{
    public const int FLAG_INSTALL_BONUS_SYSTEM_SAVE_DATA = 1, FLAG_MIGRATION_SYSTEM_SAVE_DATA = 2, FLAG_BILLING_LIST_ERR = 0x10000, FLAG_BILLING_IN = 0x20000;
    public const int FLAG_BILLING_OUT = 0x40000, FLAG_BILLING_NOTES = 0x80000, FLAG_BILLING_CONFIRM = 0x100000, FLAG_INSTALL_BONUS_GAME_SAVE_DATA = 0x200000;
    public new static RuvodService GetInstance() => throw new NotImplementedException();
    public static void Begin() => throw new NotImplementedException();
    public override void Save() => throw new NotImplementedException();
    public override void SaveAll() => throw new NotImplementedException();
}
