namespace form;

/// <summary>
/// One open page over a screen of the game, from the main menu to a message of one line. Its type chooses what the page
/// sets up, does with the keys and draws; each family of pages has a file of its own, which puts its pages into the
/// table. Here is what all share: the fields, and how a page is made.
/// </summary>
public partial class SubForm : MyFormBase
{
    const int FormId = 4;

    public int type_;

    static PlayerData p_data => PlayerData.GetInstance();

    /// <summary>Selected row, button or entry; first visible row of a scrolled list.</summary>
    public int select_, scrollValue_;

    /// <summary>Where the page's own origin lies.</summary>
    public int x_, y_;

    /// <summary>Updates of the page: arrows and marks blink by it. The other two belong to the page's own animation.</summary>
    public int loopCounter_, frame_, frame2_;

    /// <summary>What its opener tells the page.</summary>
    public int value1_, value2_;

    /// <summary>Shown page, and how many there are.</summary>
    public int page_, pagesNum_;

    /// <summary>Updates to wait before the page runs and is drawn.</summary>
    public int wait_;

    /// <summary>A jingle for the next update, or −1.</summary>
    public int jingle_ = -1;

    /// <summary>The person shown.</summary>
    public Customer? customer_select;
    public int human_id;

    /// <summary>The shop, its data and the clerk that are talked about, and the customers listed last.</summary>
    public static Tenant? tenant;
    public static TenantData? tenant_data;
    public static Clerk? clerk;
    public static readonly Vector<Customer> customer_v = new();

    public SubForm() : this(TYPE_TALK) { }
    public SubForm(int type, int value1 = 0) : base(FormId) => (type_, value1_) = (type, value1);

    /// <summary>A menu at a point of the view.</summary>
    public SubForm(int type, int x, int y) : this(type) => (x_, y_) = (x, y);

    /// <summary>The shop that the page shows: to be set before its first update.</summary>
    public void SetTenant(Tenant? tenant) => SubForm.tenant = tenant;
}
