namespace form;

// The life of a page, the same for all types: what it sets up, when it runs, and whether and where it is drawn.
public partial class SubForm
{
    /// <summary>Not drawn before its first update.</summary>
    bool untilActiveHide_ = true;

    /// <summary>
    /// It opened while the player pressed nothing, or at the first of what may be two clicks: on a face, or on a shop before
    /// which somebody stood. A click or a key that begins in its first half second was meant for what was there before.
    /// </summary>
    internal bool isSurprise_;
    const int SurpriseUpdates = 10;

    internal bool IsDeaf => isSurprise_ && update_ <= SurpriseUpdates;

    /// <summary>What it does right now, for error reports.</summary>
    string err_method = "";

    /// <summary>Reports have room for a line here. The exception beside it names file and line.</summary>
    const int err_line = 0;

    public override bool Init()
    {
        base.Init();
        canvas_.CheckKeyRepeat(Canvas.KEY_DOWN);    // a wheel that still turns doesn't go sideways before the page can ask
        err_method = "init()";
        (frame_, jingle_) = (0, -1);
        var (left, right) = Page.Keys;
        SetSoftLabels(left, right);
        Page.Init();
        return true;
    }

    public override bool Update()
    {
        base.Update();
        err_method = "update()";
        if (IsDeaf)
        {
            canvas_.ClearKeyBuffer();
            canvas_.CheckKeyPulse(Canvas.KEY_BACK);    // isn't in the buffer
        }
        // Two directions at once are none.
        if (int.PopCount(canvas_.GetKeyState() & ArrowKeys) > 1) canvas_.ClearKeyBuffer();
        untilActiveHide_ = false;
        if (wait_ > 0)
        {
            formMan_.DrawAllForms();
            if (--wait_ > 0) return true;
        }
        loopCounter_ = (loopCounter_ + 1) % int.MaxValue;
        if (jingle_ != -1) apdat_.PlayJingle(jingle_);
        jingle_ = -1;
        apdat_.resCom2_.seb[Sheets.Common2.HandLeft]?.Frame();
        apdat_.resCom2_.seb[Sheets.Common2.HandRight]?.Frame();
        Page.Update();
        return true;
    }

    public override void Draw(Graphics g)
    {
        base.Draw(g);
        if (!IsShown()) return;
        err_method = "_draw()";
        var (x, y) = Place();
        g.SetOrigin(x, y);
        try
        {
            Page.Draw(g);
        }
        finally
        {
            g.SetOrigin(0, 0);
        }
    }

    /// <summary>Under a page of another type only menus and special windows stay.</summary>
    bool IsShown()
    {
        if (untilActiveHide_ || wait_ > 0) return false;
        if (IsMenu() || Page.Stays) return true;
        var top = formMan_.GetTopForm();
        return top == this || top is SubForm page && (page.IsMenu() || page.type_ == type_);
    }

    /// <summary>Pages stand in the middle of the view, a little lower over the title; menus where they were put.</summary>
    (int X, int Y) Place()
    {
        const int titleOffset = 40, settingsBottom = 235, settingsHeight = 238;
        int width = view_.GetGameWidth(), height = view_.GetGameHeight(), x = x_, y = y_;
        if (IsMenu() || width <= PageSize && height <= PageSize) return (x, y);
        x += (width - PageSize) / 2;
        if (height > PageSize && formMan_.GetDownForm()!.GetId() == AppData.FORMID_TITLE) return (x, y + titleOffset);
        y += (height - PageSize) / 2;
        if (type_ == TYPE_CONFIG && y + settingsBottom >= height) y = (height - settingsHeight) / 2;
        return (x, y);
    }

    public override bool Finish()
    {
        Page.Finish();
        return base.Finish();
    }

    /// <summary>A page over a screen: it keeps the back key, and the screen below is drawn first.</summary>
    public override bool CheckMainWindow() => false;

    /// <summary>Each page below decides by itself whether it stays.</summary>
    public override bool IsShowLowerForm => true;

    public override string ToString() => $"SubForm:{type_},{err_method},{err_line}";
}
