namespace ruvod.vavoz.form;

/// <summary>
/// One screen on the stack of its manager, which decides when it is made ready, updated, drawn and left. A false answer
/// of <see cref="Init"/>, <see cref="Resume"/>, <see cref="Update"/> or <see cref="Finish"/> means: not done yet, call again.
/// </summary>
public partial class FormBase(int id = 0)
{
    public const int FORMID_CONTROLLER = 200, FORMID_LANGUAGESELECT = 201, FORMID_GAMEOVER = 202, FORMID_DIALOG = 203, FORMID_SPLASH = 204,
        FORMID_TROPHY = 205, FORMID_SOCIAL = 206, FORMID_TROPHY_MANAGER = 207, FORMID_GRAPHICS_FONT = 208, FORMID_ACCOUNT_DELETE = 209,
        FORMID_REVIEW = 210;

    public string? leftSoftLabel_ = "", rightSoftLabel_ = "", softLabel3_, softLabel4_;

    /// <summary>Where it is in its life: a MODE_ constant of <see cref="FormManagerBase"/>.</summary>
    public int formProcMode_;
    public FormManagerBase? formManager_;

    /// <summary>How many updates in a row it has been on top.</summary>
    public int continuousUpdate_;

    /// <summary>Frames a second while it is on top; −1 leaves it to the manager.</summary>
    public int frameRate_ = -1;

    /// <summary>Updates a second, when it wants more than one a frame; −1 for just one.</summary>
    public int updateFrameRate_ = -1;

    /// <summary>After a slow frame it is updated more often, so that it doesn't fall behind.</summary>
    public bool frameSkip_;

    /// <summary>It has been updated at least once.</summary>
    public bool updated_;

    public int GetId() => id;
    public int GetProcessMode() => formProcMode_;
    public void SetProcessMode(int mode) => formProcMode_ = mode;

    /// <summary>Ready, and not about to leave.</summary>
    public bool IsAlive() => formProcMode_ is FormManagerBase.MODE_PREUPDATE or FormManagerBase.MODE_UPDATE or FormManagerBase.MODE_DRAW;
    public bool CheckUsable() => formManager_ != null && formProcMode_ != FormManagerBase.MODE_FINISH;

    public virtual bool Init() => true;
    public virtual bool Update() => true;
    public virtual void Draw(Graphics g) { }

    /// <summary>Between two frames: what the player drags may be painted where the pointer is by now. Nothing else changes.</summary>
    public virtual void Follow(Action paint) { }

    public virtual bool Resume() => true;
    public virtual void Suspend() { }
    public virtual bool Finish() => true;

    /// <summary>A whole screen, as opposed to a page over one.</summary>
    public virtual bool CheckMainWindow() => !Config.FRAMEWORK;

    /// <summary>Does it leave nothing of the forms below to be seen?</summary>
    public virtual bool IsFilledScreen => CheckMainWindow();

    /// <summary>Do the forms below stay visible?</summary>
    public virtual bool IsShowLowerForm => false;

    /// <summary>True: nobody below needs to hear of it.</summary>
    public virtual bool ProcessEvent(AppEvent e) => false;

    /// <summary>A page takes the back key, a whole screen leaves it to whoever ends the program.</summary>
    public virtual bool ProcessBackKey() => !CheckMainWindow();

    // What touch areas read and write: a kind of value, and the value.
    public virtual int DoGetTouchValue(int type, int index) => GetTouchValue(type, index);
    public virtual void DoSetTouchValue(int type, int value) => SetTouchValue(type, value);
    public virtual int GetTouchValue(int type, int index) => 0;
    public virtual void SetTouchValue(int type, int value) { }

    public void SetSoftLabel(string? left, string? right, string? label3, string? label4)
    {
        if (!CheckUsable()) return;
        (leftSoftLabel_, rightSoftLabel_, softLabel3_, softLabel4_) = (left, right, label3, label4);
        ShowSoftLabels();
    }

    internal void ShowSoftLabels() => Canvas.GetInstance().SetSoftLabel(leftSoftLabel_, rightSoftLabel_, softLabel3_, softLabel4_);

    public string? GetLeftSoftLabel() => leftSoftLabel_;
    public string? GetRightSoftLabel() => rightSoftLabel_;
    public string? GetSoftLabel3() => softLabel3_;
    public string? GetSoftLabel4() => softLabel4_;

    public void SetFrameRate(int frameRate, int updateFrameRate = -1, bool frameSkip = false) =>
        (frameRate_, updateFrameRate_, frameSkip_) = (frameRate, updateFrameRate == -1 ? frameRate : updateFrameRate, frameSkip);

    public void SetFrameRate(bool frameSkip) => frameSkip_ = frameSkip;

    /// <summary>Was it made with the form editor? Then numbers and signs press no keys of the canvas.</summary>
    public bool IsSubFormEx()
    {
        for (var type = GetType(); Config.USE_FORMEDITOR && type != null; type = type.BaseType)
            if (type.Name == "SubFormEx") return true;
        return false;
    }

    /// <summary>Opens a form right above this one.</summary>
    public bool Push(FormBase form)
    {
        formManager_?.Push(this, form);
        return true;
    }

    public bool Pop()
    {
        formManager_?.Pop(this);
        return true;
    }
}
