namespace form;

/// <summary>
/// One open page over a screen of the game, from the main menu to a message of one line: its place on the stack of forms,
/// and what others may set and ask. Its type chooses the <see cref="form.Page"/> that knows what there is to see and to do.
/// </summary>
public partial class SubForm : MyFormBase
{
    public int type_;

    internal Page Page { get; }

    /// <summary>Selected row, button or entry; first visible row of a scrolled list.</summary>
    public int select_, scrollValue_;

    /// <summary>Where the page's own origin lies.</summary>
    public int x_, y_;

    /// <summary>Updates of the page: arrows and marks blink by the first; the second belongs to the page's own animation.</summary>
    public int loopCounter_, frame_;

    /// <summary>What its opener tells the page.</summary>
    public int value1_;

    /// <summary>Shown page, and how many there are.</summary>
    public int page_, pagesNum_;

    /// <summary>Updates to wait before the page runs and is drawn.</summary>
    public int wait_;

    /// <summary>A jingle for the next update, or −1.</summary>
    public int jingle_ = -1;

    /// <summary>The walking person whom the page shows.</summary>
    public int human_id;

    /// <summary>Who speaks: a customer; from 1000 on a clerk; −1 the store's secretary, −2 the trading company, −3 the ticket shop.</summary>
    public int humanCharaIndex_;
    internal const int SpeakerTickets = system.billing.MyBilling.SHOP_OWNER, SpeakerMerchant = -2, SpeakerSecretary = -1, FirstClerk = 1000;

    public SubForm() : this(TYPE_TALK) { }
    public SubForm(int type, int value1 = 0) : this(type, PageOf(type)) => value1_ = value1;

    /// <summary>A page about a shop.</summary>
    public SubForm(int type, TenantData shop, int value1 = 0) : this(type, PageOf(type, shop)) => value1_ = value1;

    /// <summary>A menu at a point of the view.</summary>
    public SubForm(int type, int x, int y) : this(type) => (x_, y_) = (x, y);

    internal SubForm(int type, Page page) : base(AppData.FORMID_SUB) => (type_, Page, page.form_) = (type, page, this);
}
