namespace system.billing;

/// <summary>The game's shop: it sells tickets.</summary>
public class MyBilling : BillingManager
{
    public const int TICKET_MAX = 999, SHOP_OWNER = -3;
    public const string TICKET_PRODUCT = "ticket";

    public static string BASE64_PUBLIC_KEY => Config.STORE_PUBLIC_KEY;

    static FormManager fm_ => FormManager.GetInstance();

    /// <summary>Makes the shop if there is none.</summary>
    public static new MyBilling GetInstance() => (MyBilling)(instance_ ??= new MyBilling());

    public void Init()
    {
        Init(
        [
            ["10", "1100", "ticket_1_case0", "", "", "0", ""],
            ["20", "0100", "ticket_10_case0_00", "", "", "0", ""],
            ["21", "0100", "ticket_10_case0_01", "", "", "0", ""],
        ]);
        NameProducts();
    }

    /// <summary>In the player's language, which he may change on the title.</summary>
    public void NameProducts()
    {
        bool japanese = Language.Japanese();
        string one = japanese ? "ﾁｹｯﾄ|枚|枚" : "Ticket||Ticket", set = japanese ? "ﾁｹｯﾄ|枚|枚ｾｯﾄ" : "Tickets||Tickets";
        foreach (var item in GetItemListAll()) item.name_ = item.provisionValueI_ == 1 ? one : set;
    }

    /// <summary>A game is played while its screens lie at the bottom of the stack, and not those before it.</summary>
    public override bool CheckPlayingGame() =>
        base.CheckPlayingGame() || fm_.GetFormsNum() > 0 && fm_.GetForm(0) is var bottom && bottom.IsAlive() && bottom.GetId() > AppData.FORMID_TITLE;

    /// <summary>What the player is to see is delivered when its page closes.</summary>
    protected override bool ExecuteApplyTask(ApplyTask task)
    {
        if (task is not { type_: ApplyTask.TYPE_PROVISION, notice_: true, talkText_: null }) return base.ExecuteApplyTask(task);
        if (fm_.GetTopForm() is ConnectForm waiting) waiting.Pop();    // it would lie behind the page
        return fm_.Push(new BillingForm(BillingForm.TYPE_RECEIVED_MARKET, task));
    }
}
