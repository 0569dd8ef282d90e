namespace form;

/// <summary>
/// What one type of page sets up, does with the keys and draws, with all that it remembers. A <see cref="SubForm"/> holds
/// it on the stack of forms, and calls it. A new page is a class in a file of its own, entered in SubForm.Pages.cs.
/// </summary>
/// <param name="left">The word of the left soft key.</param>
/// <param name="right">That of the right one.</param>
/// <param name="stays">Visible under pages of other types, too.</param>
abstract partial class Page(int left = AppData.SOFT_NONE, int right = AppData.SOFT_MODORU, bool stays = false)
{
    internal SubForm form_ = null!;

    public virtual (int, int) Keys => (left, right);
    public virtual bool Stays => stays;

    public virtual void Init() { }

    /// <summary>It says itself what closes the page: most end with <see cref="CloseOnBack"/>.</summary>
    public virtual void Update() => CloseOnSelectOrBack();

    public virtual void Draw(Graphics g) { }
    public virtual void Finish() { }

    /// <summary>
    /// The program ends while the page is open: the store gets now what closing it would have brought. False: it had better
    /// stay as it was last saved.
    /// </summary>
    public virtual bool Settle() => true;

    /// <summary>Gets every touch before the view does. False: the view does nothing more with it.</summary>
    public virtual bool OnTouchEvent(TouchEvent e) => true;

    // What others may set, too, stands in the form.
    protected int type_ => form_.type_;
    protected ref int select_ => ref form_.select_;
    protected ref int scrollValue_ => ref form_.scrollValue_;
    protected ref int page_ => ref form_.page_;
    protected ref int pagesNum_ => ref form_.pagesNum_;
    protected ref int value1_ => ref form_.value1_;
    protected ref int frame_ => ref form_.frame_;
    protected int loopCounter_ => form_.loopCounter_;

    protected static PlayerData p_data => PlayerData.GetInstance();
    protected AppData apdat_ => form_.apdat_;
    protected Canvas canvas_ => form_.canvas_;
    protected Camera camera_ => form_.camera_;
    protected FormManager formMan_ => form_.formMan_;

    protected bool Confirmed => form_.Confirmed;

    /// <summary>The player confirms, but perhaps he meant what was there before, and pressed once too often.</summary>
    protected bool MayBeStray => canvas_.IsPointingDevice() ? form_.MayBeStrayClick : form_.MayBeStrayKey;

    protected int? TakeAnswer() => form_.TakeAnswer();
    protected void Ask(string question, int defaultSelect = 0) => form_.Push(question, SubForm.BUTTONSTR_HAI_IIE, defaultSelect);
    protected void Talk(int talk, string? arg = null) => Push(SubForm.MakeTalkForm(talk, arg));
    protected void Open(int type, int value = 0) => Push(new SubForm(type, value));
    protected void Open(int type, TenantData shop, int value = 0) => Push(new SubForm(type, shop, value));
    protected void Push(string message) => form_.Push(message);

    /// <summary>What a page opens before it listens comes by itself, too.</summary>
    protected void Push(FormBase page)
    {
        if (page is SubForm next) next.isSurprise_ |= form_.IsDeaf;
        form_.Push(page);
    }

    protected void Pop() => form_.Pop();
    protected void Pop(int result) => form_.Pop(result);
}
