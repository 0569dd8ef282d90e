/*
 * Runs the start of the game as a state machine and then hands over to the next form. Update
 * counts the updates spent in the present state and moves on through SetState; Draw chooses its
 * picture by the same state and count. Left to itself it goes from STATE_SPLASHWAIT to
 * STATE_READY; trophies and damaged saves have their turn when the opener sets a state such as
 * STATE_FADEIN before Init. StartResumeCheck gives the form another job, a cloud query on a
 * worker, which ends without the next form.
 */
namespace ruvod.vavoz.form;

/// <summary>
/// A black screen while the program gets ready, step by step; then comes the next form. Whoever opens it may choose the
/// step to begin with.
/// </summary>
/// <param name="next">The first form of the game.</param>
/// <param name="deleteSaves">Deletes damaged saves, once the player has agreed.</param>
public class SplashForm(FormBase next, Action deleteSaves) : LibraryFormBase(FORMID_SPLASH)
{
    /// <summary>
    /// The numbers don't give the order of running: STATE_FADEIN (1) leads to STATE_TROPHYINIT (3),
    /// and that to STATE_CHECKBROKEN (2).
    /// </summary>
    public const int STATE_SPLASHWAIT = 0, STATE_FADEIN = 1, STATE_CHECKBROKEN = 2, STATE_TROPHYINIT = 3, STATE_CHECKSPACE = 4,
        STATE_CHECKSPACE_C = 5, STATE_RESTART = 6, STATE_RESTORE = 7, STATE_AUTOSAVE = 8, STATE_READY = 9, STATE_EXITGAME = 10,
        STATE_ARCADESPLASH = 11, STATE_CLOUDLOAD = 12, STATE_CLOUDWAIT = 13, STATE_RESUMECHECK = 14;

    /// <summary>
    /// A timed state ends when the count exceeds its limit, so 60 ends the wait on the 61st update
    /// and 8 ends the fade on the 9th.
    /// </summary>
    const int FADE_MAX = 8, WaitUpdates = 60, NoticeUpdates = 120, FirstUpdateWithMark = 3;
    const float OutlineWidth = 0.5f;
    const string SOFTLABEL_CANCEL = "ｷｬﾝｾﾙ";
    const string ICLOUD_UPDATE_MESSAGE = "別の端末でiCloudのセーブデータが更新されました。<br>iCloudから受信すると現在のこの端末のデータに上書きされます。<br><br>このまま続けてプレイした後にセーブをすると、現在のデータがサーバーに上書きされます。";
    const string ICLOUD_YES_RECEIVE = "データを受信してこの端末に上書きする", ICLOUD_NO_CONTINUE = "このまま続けてプレイする";

    static readonly int OutlineColor = Graphics.GetColorOfRGB(30, 30, 30);

    readonly Worker worker_ = new();

    /// <summary>Updates in this state.</summary>
    int frame_;
    int state_ = -1;
    bool trophySkip_, saveAutoTextLayout_, isInit_;

    /// <summary>The cloud has a save of another device.</summary>
    volatile bool tagChange_;

    /// <summary>The question that is open.</summary>
    protected DialogForm? dialogForm_;

    public override bool Init()
    {
        base.Init();
        if (state_ == -1) SetState(STATE_SPLASHWAIT);
        // The label is settled here from the worker's state, so StartResumeCheck has to come
        // before Init for the player to see it.
        SetSoftLabel(null, worker_.State == Worker.THSTATE_NONE ? null : SOFTLABEL_CANCEL, null, null);
        saveAutoTextLayout_ = Graphics.IsAutoTextLayout();
        Graphics.SetAutoTextLayout(false);
        isInit_ = true;
        return true;
    }

    /// <summary>
    /// Both change together, because timed states count from 0: with 61 left over from the wait, a
    /// fade would end at its first update.
    /// </summary>
    public void SetState(int state) => (state_, frame_) = (state, 0);
    public void ChangeState(int state) => SetState(state);

    /// <param name="trophyMax">How many achievements there are; −1 goes without them, in debug builds.</param>
    public void SetTrophyData(int trophyMax)
    {
        Trophy.SetData(trophyMax);
        // Trophy.SetData ignores numbers below 1, so −1 sets up no data; outside debug builds the
        // platform's initialising still runs.
        trophySkip_ = Config.DEBUG && trophyMax == -1;
    }

    /// <summary>Asks whether another device has saved meanwhile. The player may leave before the answer is there.</summary>
    public void StartResumeCheck()
    {
        SetState(STATE_RESUMECHECK);
        // The worker writes the flag while Update reads it, hence volatile. An answer that comes
        // after a cancel merely sets a field of this form.
        worker_.Start(STATE_RESUMECHECK, () => tagChange_ = RuvodPlugin.iCloudCheckUpdateSync());
    }

    public override bool Update()
    {
        base.Update();
        frame_++;
        switch (state_)
        {
            case STATE_SPLASHWAIT when frame_ > WaitUpdates:
                SetState(STATE_READY);
                Graphics.SetOutlineWidth(OutlineWidth);
                break;
            case STATE_FADEIN when frame_ > FADE_MAX:
                SetState(STATE_TROPHYINIT);
                break;
            case STATE_TROPHYINIT:
                InitialiseTrophies();
                SetState(STATE_CHECKBROKEN);
                break;
            case STATE_CHECKBROKEN:
                SetState(TakeAnswer() switch { null => STATE_READY, Dialog.BUTTON_YES => STATE_RESTORE, _ => STATE_RESTART });
                break;
            case STATE_RESTORE:
                SetState(TakeAnswer() == null ? STATE_READY : STATE_RESTART);
                break;
            case STATE_RESTART:
                AskToRestart();
                break;
            case STATE_EXITGAME:
                // The first update finds no answer and shows the notice; once that is closed, by
                // whichever button, the player is back at the question of STATE_RESTART.
                if (TakeAnswer() != null) SetState(STATE_RESTART);
                else Ask(Dialog.DIALOG_INFO, "ゲームを終了してください。");
                break;
            case STATE_ARCADESPLASH when RuvodPlugin.IsEndArcadeSplash():
                SetState(STATE_CLOUDLOAD);
                Graphics.SetOutlineWidth(OutlineWidth);
                break;
            // The condition belongs to STATE_AUTOSAVE alone: the other three go on at their first
            // update, the notice on its 121st.
            case STATE_CHECKSPACE or STATE_CLOUDLOAD or STATE_CLOUDWAIT:
            case STATE_AUTOSAVE when frame_ > NoticeUpdates:
                SetState(STATE_READY);
                break;
            case STATE_READY:
                formManager_!.ChangeCurrentForm(next);
                Pop();
                break;
            case STATE_RESUMECHECK:
                CheckOtherDevice();
                break;
        }
        return true;
    }

    void InitialiseTrophies()
    {
        Log.Info($"trophySkip_({trophySkip_})");
        if (trophySkip_) return;
        Log.Info("RuvodPlugin.TrophyInitialise[Start]");
        Trophy.Initialise();
        Log.Info("RuvodPlugin.TrophyInitialise[End]");
    }

    /// <summary>What the player answered, once; null without a question.</summary>
    int? TakeAnswer()
    {
        // The dialog is forgotten whether or not it was answered, so call this only after it has
        // closed; a second call gives null, which AskToRestart takes as leave to ask.
        int? answer = dialogForm_?.result_;
        dialogForm_ = null;
        return answer;
    }

    void Ask(int type, string message) => Ask(new(type, LT("メッセージ"), LT(message), null));

    void Ask(DialogForm question)
    {
        dialogForm_ = question;
        Push(question);
    }

    /// <summary>Nobody gets past it without agreeing.</summary>
    void AskToRestart()
    {
        switch (TakeAnswer())
        {
            case null:
                Ask(Dialog.DIALOG_YESNO, "破損したセーブデータを削除して<br>ゲームを開始しますか？");
                break;
            case Dialog.BUTTON_YES:
                deleteSaves();
                SetState(STATE_READY);
                break;
            default:
                SetState(STATE_EXITGAME);
                break;
        }
    }

    void CheckOtherDevice()
    {
        // The order matters: tagChange_ stays true after the question, so testing it before the
        // answer would ask again without end. The running worker comes before the flag, which
        // means nothing until the query is done.
        if (TakeAnswer() is { } answer)
        {
            if (answer == Dialog.BUTTON_YES) formManager_!.RemoveAllForms();
            else Pop();
        }
        else if (worker_.State == Worker.THSTATE_RUN)
        {
            if (IsPushSoftLabel(SOFTLABEL_CANCEL, 0)) Pop();
        }
        else if (tagChange_)
        {
            Log.Info("STATE_RESUMECHECK    Change Dialog");
            // The comma parts the labels of the two buttons, so neither translation may contain
            // one.
            var question = new DialogForm(Dialog.DIALOG_YESNO, LT("メッセージ"), LT(ICLOUD_UPDATE_MESSAGE), $"{LT(ICLOUD_YES_RECEIVE)},{LT(ICLOUD_NO_CONTINUE)}", cmdsVertical: true);
            question.SetDrawBG(false);
            Ask(question);
        }
        else
        {
            Log.Info("STATE_RESUMECHECK    No Change Pop");
            Pop();
        }
    }

    public override void Draw(Graphics g)
    {
        base.Draw(g);
        if (view_ == null) return;
        int w = view_.GetGameWidth(), h = view_.GetGameHeight();
        g.FillRect(0, 0, w, h, Graphics.BLACK);
        g.SetColor(Graphics.WHITE);
        if (state_ == STATE_RESUMECHECK) Dovezudu.DrawConnectingAnim(g, w / 2, h / 2 + 12, false);
        else if (state_ != STATE_SPLASHWAIT || frame_ >= FirstUpdateWithMark)
        {
            Dovezudu.Zuzuzuri.Draw(g, w - 24, h - 8, 0, -1);
            g.DrawStringBold(LT("システム準備中"), w - 48, h - 14, OutlineColor, Graphics.ANCHOR_RIGHT | Graphics.ANCHOR_BOTTOM);
        }
        if (state_ == STATE_AUTOSAVE) DrawNotice(g, w / 2, h / 2 - 12);
        // The black cover has to come last, over the finished picture; its alpha goes from 255
        // down to 0 at FADE_MAX.
        if (state_ != STATE_FADEIN) return;
        g.SetColor(0, 0, 0, Graph.Easing(255, 0, FADE_MAX, frame_, 0));
        g.FillRect(0, 0, w, h);
    }

    static void DrawNotice(Graphics g, int x, int y)
    {
        g.PushFont(10);
        TextLayout.Draw(g, LT("このゲームはオートセーブに対応しています。<br><br>このアイコンが表示されている間は<br>電源を切らないでください。"),
            x, y, Graphics.WHITE, Graphics.ANCHOR_CENTER | Graphics.ANCHOR_BOTTOM);
        g.PopFont();
    }

    public override bool Finish()
    {
        base.Finish();
        SetSoftLabel("", "", null, null);
        // Without Init nothing was saved, and the field's initial false would switch the layout
        // off.
        if (isInit_) Graphics.SetAutoTextLayout(saveAutoTextLayout_);
        return true;
    }

    public override string ToString() => $"SplashForm:{state_}";
}
