namespace form;

// One update of the screen, and one step of the simulation or of the tool in the player's hand.
public partial class TestForm
{
    /// <summary>A week is about to end: the game is saved at the end of this update, or when the pages have closed that opened in it.</summary>
    bool autoSave_;

    /// <summary>Time has passed since the game began or was loaded. Until then a new game's first words can come again.</summary>
    bool hasLived_;

    /// <summary>The last automatic save failed, or the player has built since: more than a step of the game would be lost.</summary>
    bool isBehind_;

    public override bool Update()
    {
        base.Update();
        if (autoSave_) SaveWeek();
        if (ReviewManager.Update()) return true;
        if (camera.camera_mode is Camera.CAMERA_MODE_SCOPE_NORMAL or Camera.CAMERA_MODE_SCOPE_FOLLOW) Camera.touchNow = false;
        touch_.Update();
        AppData.NUM_MOVESEARCH = 0;
        frame_ = (frame_ + 1) % int.MaxValue;

        bool isAsked = canvas_.GetKeyState() != 0;
        int steps = StepsOfFrame();
        // What a step opens has the next one to itself, and a week that is about to end is saved before it does.
        for (int i = 0; i < steps && !autoSave_ && (i == 0 || formMan_.GetTopForm() == this); i++) _update(i);
        if (!isAsked) MarkSurprise();
        GameTools.Current?.TakeKeys();
        if (autoSave_ && formMan_.GetTopForm() == this) SaveWeek();
        return true;
    }

    /// <summary>What has opened by itself hears no click that was meant for the store.</summary>
    void MarkSurprise()
    {
        if (formMan_.GetTopForm() is SubForm page) page.isSurprise_ = true;
    }

    /// <summary>A full disk must not end the game: it is tried again next week.</summary>
    void SaveWeek()
    {
        if (!TrySave()) PlayerData.Notice(LT("セーブに失敗しました"));
    }

    /// <summary>
    /// Who leaves has read that his store is saved. If it can't be, he can make room and try again; the end of the system's
    /// session waits for no answer.
    /// </summary>
    void SaveLast()
    {
        while (!TrySave() && !IApplication.GetCurrentApp().IsTermination()
            && Dialog.Show(Dialog.DIALOG_YESNO, "確認", "セーブに失敗しました。<br>もう一度試しますか？") == Dialog.BUTTON_YES) { }
    }

    bool TrySave()
    {
        autoSave_ = false;
        isBehind_ = !Page.TrySave(() => apdat_.SaveGame(true));
        return !isBehind_;
    }

    /// <summary>Tells who wants to leave what becomes of the store; a game that hasn't begun yet will begin again.</summary>
    internal string QuitQuestion => hasLived_ ? "ゲームを終了します<br>お店は自動でセーブします" : "ゲームを終了します";

    /// <summary>
    /// The clock stands while the player builds, so much may have happened since the last week ended. If that week couldn't
    /// be saved, it is worth more than a page that would come again.
    /// </summary>
    public override bool ProcessEvent(AppEvent e)
    {
        if (e.Type == AppEventType.Exit && hasLived_ && !IApplication.GetCurrentApp().HasFailed && (SettlePages() || isBehind_)) SaveLast();
        return base.ProcessEvent(e);
    }

    /// <summary>Escape first lets go of whom the view follows; the next one asks whether to leave.</summary>
    public override bool ProcessBackKey()
    {
        if (!camera.FollowsSomebody) return base.ProcessBackKey();
        camera.StopFollowing();
        return true;
    }

    /// <summary>Those over the store, as if the player closed one after the other.</summary>
    /// <returns>False when the store had better stay as it was last saved.</returns>
    bool SettlePages()
    {
        var pages = Enumerable.Range(0, formMan_.GetFormsNum()).Select(formMan_.GetForm).OfType<SubForm>().Where(page => page.IsAlive()).Reverse().ToArray();
        bool settled = true;
        foreach (var page in pages) settled &= page.Page.Settle();
        return settled;
    }

    /// <summary>One step. Camera and pointer move only in the first of a frame.</summary>
    /// <returns>False when an event began.</returns>
    public bool _update(int frameCount)
    {
        bool first = frameCount == 0;
        SetView();
        bool flies = camera.camera_mode == Camera.CAMERA_MODE_AUTO_FOCUS;
        if (first) camera.Update_move(touch_.DragsCursor ? (touch_.touchXNow, touch_.touchYNow) : null);
        if (flies) return true;
        if (StartEvent()) return false;
        p_data.Update_departEfPUp();
        if (state_ == STATE_MAIN && !UpdateMain(frameCount)) return true;
        if (first) tool_?.Update();
        if (apdat_.IsPushSoftLabel(AppData.SOFT_MENU))
        {
            camera.scope_obj = null;
            Push(menu_);
            return true;
        }
        p_data.Update_ef();
        Building.Update_efEquipBonus();
        return true;
    }

    public void Update_middleWindow()
    {
        p_data.Update_middleWindow();
        if (p_data.flg_middleWindow && Confirmed) p_data.HurryWindow();
    }

    static (int Width, int Height) ViewSize => (view_.GetGameWidth(), view_.GetGameHeight() - VIEW_Y);

    /// <summary>What camera and store have to know of the screen.</summary>
    static void SetView()
    {
        camera.FitView(ViewSize);
        camera.staysNear = state_ is STATE_BUILD or STATE_BUILD_ROAD or STATE_TENANTMOVE;
        Map.isEdited = IsEditing;
    }

    /// <summary>At most one event begins in a step: the first whose conditions hold.</summary>
    bool StartEvent()
    {
        foreach (var e in apdat_.eventData_)
        {
            if (e == null || apdat_.CheckAlreadyEvent(e.id_) || !apdat_.CheckTermScript(e.termsScript_)) continue;
            apdat_.ExecEvent(e.id_);
            return true;
        }
        return false;
    }

    /// <summary>The store lives. False: the step ends here.</summary>
    bool UpdateMain(int frameCount)
    {
        Update_middleWindow();
        Script();
        if (!script_.IsEmpty() || state_ != STATE_MAIN || ContinueDelayedEvent()) return false;
        autoSave_ |= p_data.Live(frameCount);
        MarkSurprise();
        hasLived_ = true;
        if (frameCount != 0) return true;
        apdat_.resCom2_.seb[Sheets.Common2.HandLeft]?.Frame();
        apdat_.resCom2_.seb[Sheets.Common2.HandRight]?.Frame();
        camera.PushSelectKey();
        camera.select_touch = false;
        if (!apdat_.IsPushSoftLabel(AppData.SOFT_SAVE)) return true;
        Push(new SubForm(SubForm.TYPE_SAVE));
        return false;
    }

    /// <summary>Those behind the one that continues don't wait on in this step.</summary>
    bool ContinueDelayedEvent()
    {
        var waiting = apdat_.delayEvents_;
        for (int i = 0; i < waiting.Size(); i++)
        {
            var e = waiting.ElementAt(i);
            if (--e.wait_ > 0) continue;
            waiting.RemoveElementAt(i);
            Save[AppData.SAVEI_RIDE_TALK_CHARA] = e.rideChara_;
            apdat_.ExecuteScript(apdat_.GetDelayScript(e.delayId_), true, e.arg_, e.line_);
            return true;
        }
        return false;
    }

    /// <summary>The left soft key of the tools shows or hides where something can be built.</summary>
    internal bool ToggleHint()
    {
        if (!apdat_.IsPushSoftLabel(AppData.SOFT_HINT_ON) && !apdat_.IsPushSoftLabel(AppData.SOFT_HINT_OFF)) return false;
        SystemSave[AppData.SYSSAVEI_BUILD_HINT] = 1 - SystemSave[AppData.SYSSAVEI_BUILD_HINT];
        SetStateSoftLabel(state_);
        return true;
    }

    /// <summary>Says something the first time it matters in a game.</summary>
    internal void ExplainOnce(int flag, string text)
    {
        if (AppData.FirstTime(ref Save[AppData.SAVEI_FLAG], flag)) Push(SubForm.MakeTalkForm(SubForm.SpeakerSecretary, text, ""));
    }
}
