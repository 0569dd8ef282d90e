namespace form;

/// <summary>
/// The title: a curtain, the logo, people of earlier games in front of the store; then start or best scores, and behind
/// "start" the slots. Drawing and crowd have files of their own.
/// </summary>
public partial class TitleForm : MyFormBase
{
    const int STATE_MENU = 0, STATE_SAVESLOT = 1, MENU_START = 0, MENU_RANKING = 1;
    const int SUSPEND = 0, SAVED = 1;
    const int Continue = 0, NewGameInSlot = 1, Delete = 2;

    /// <summary>The tune of the opening; the music follows it.</summary>
    const int TBGM = AppData.RESSOUND_SND_BGM_TITLE_MAE, MusicAfterTune = AppData.RESSOUND_SND_BGM_TITLE_USHIRO;

    /// <summary>Updates at which the curtain opens and is gone, and the logo and the whole opening end. A wide curtain takes longer.</summary>
    static readonly int[] Upright = [15, 65, 107, 147], Wide = [15, 115, 157, 197];

    /// <summary>Is the title the screen behind the pages?</summary>
    public static bool title_now;

    public ResourceManager resTitle_ = null!;

    int[] title_anime = Upright;
    int state_, selMenu_, titleFrame_, selectSaveType_ = SAVED, selectSave_;
    string newGameName_ = "";
    bool newGameFlag_, overwriteAsked_;

    /// <summary>For this many updates after the slots have opened, a click may still be the second one on "start".</summary>
    const int DoubleClick = 8;
    int slotsOpened_;

    /// <summary>The last update in which a click may have begun in the opening: such a one is not meant for the menu.</summary>
    int lastOfOpening_;

    public TitleForm() : base(AppData.FORMID_TITLE) { }

    public override string ToString() => $"TitleForm:{state_}";

    int[] Settings => apdat_.sysSave_.ints;
    bool OpeningEnds => titleFrame_ >= title_anime[^1];
    bool MenuListens => titleFrame_ - lastOfOpening_ > 2;

    /// <summary>Each slot has the player's own save and an automatic one.</summary>
    bool IsEmpty(int kind) => !apdat_.HasGame(selectSave_, auto: kind == SUSPEND);

    public override bool Init()
    {
        base.Init();
        canvas_.DecideKeyState();
        (selectSaveType_, selMenu_, selectSave_) = (SAVED, MENU_START, Settings[AppData.SYSSAVEI_CURRENT_SAVE]);
        (newGameName_, newGameFlag_) = (LT("あおぞらﾃﾞﾊﾟｰﾄ"), false);
        ChangeState(STATE_MENU);
        apdat_.SetBgmVolume();
        SoundPlayer.GetInstance().SetVolume(SoundPlayer.TYPE_SE, Settings[AppData.SYSSAVEI_SE_LEVEL] * AppData.VolumePerLevel);
        apdat_.PlaySe(TBGM);
        (titleFrame_, POUND_PRESS_CNT, STAR) = (0, 0, false);
        title_anime = app_.IsSide() ? Wide : Upright;
        crowd_ = new(apdat_, resTitle_);
        IApplication.SetScreenLimit(true);
        return true;
    }

    void ChangeState(int state)
    {
        state_ = state;
        // Without a site there is no left key: a blank one looks as if something had failed to load.
        bool opensSite = state == STATE_MENU && Config.URL_SITE != "";
        SetSoftLabel(opensSite ? AppData.softLabels_[AppData.SOFT_SITE] : null, AppData.softLabels_[state == STATE_MENU ? AppData.SOFT_SYURYOU : AppData.SOFT_MODORU], null, null);
        if (state != STATE_SAVESLOT) return;
        slotsOpened_ = titleFrame_;
        StandOnGame();
    }

    /// <summary>Where the player left off.</summary>
    void StandOnGame() => selectSaveType_ = apdat_.WentOn(selectSave_) ? SUSPEND : SAVED;

    public override int GetTouchValue(int kind, int index) => KindOf(kind) switch
    {
        GameView.VALUE_SELECT => selectSaveType_,
        GameView.VALUE_SELMENU => selMenu_,
        _ => base.GetTouchValue(kind, index),
    };

    public override void SetTouchValue(int kind, int value)
    {
        switch (KindOf(kind))
        {
            case GameView.VALUE_SELECT: selectSaveType_ = value; break;
            case GameView.VALUE_SELMENU: selMenu_ = value; break;
            default: base.SetTouchValue(kind, value); break;
        }
    }

    public override bool OnTouchEvent(TouchEvent e) => LanguageForm.OnTouchEvent(e);

    public override bool Update()
    {
        base.Update();
        if (apdat_.resSound_.sound[TBGM]?.GetState() != SoundBase.PLAYING) apdat_.PlayBgm(MusicAfterTune);
        titleFrame_ = Math.Min(titleFrame_ + 1, int.MaxValue - 1);
        apdat_.resCom2_.seb[AppData.RESCOM2_SEB_FINGER_L]?.Frame();
        UpdateHiddenKeys();
        if (!OpeningEnds || !MenuListens && view_.IsTouch()) lastOfOpening_ = titleFrame_;
        if (!OpeningEnds)
        {
            if (canvas_.CheckKeyPulse(Canvas.KEY_SELECT)) lastOfOpening_ = titleFrame_ = title_anime[^1];
            AnswerExit();
        }
        else if (state_ == STATE_MENU) UpdateMenu();
        else UpdateSlots();
        return true;
    }

    /// <summary>Both soft keys of the menu work during the opening, too. True: a page is open now, or the program ends.</summary>
    bool AnswerExit()
    {
        if (TakeAnswer() == Yes) return formMan_.RemoveAllForms();
        if (apdat_.IsPushSoftLabel(AppData.SOFT_SYURYOU)) return Push("ゲームを終了します", SubForm.BUTTONSTR_HAI_IIE);
        return apdat_.IsPushSoftLabel(AppData.SOFT_SITE) && Canvas.OpenBrowser(Config.URL_SITE);
    }

    void UpdateMenu()
    {
        if (canvas_.CheckKeyRepeat(Canvas.KEY_UP) || canvas_.CheckKeyRepeat(Canvas.KEY_DOWN)) selMenu_ ^= 1;
        if (AnswerExit() || !MenuListens || !canvas_.CheckKeyPulse(Canvas.KEY_SELECT)) return;
        if (selMenu_ == MENU_RANKING) Push(new RankForm());
        else ChangeState(STATE_SAVESLOT);
    }

    void UpdateSlots()
    {
        // First of all, for it concerns the slot that was asked about.
        if (TakeAnswer() is { } answer)
        {
            if (!overwriteAsked_) Choose(answer);
            else if (answer == Yes) NewGame();
            overwriteAsked_ = false;
            return;
        }
        if (canvas_.CheckKeyRepeat(Canvas.KEY_LEFT) || canvas_.CheckKeyRepeat(Canvas.KEY_RIGHT))
        {
            selectSave_ ^= 1;
            StandOnGame();
        }
        if (canvas_.CheckKeyRepeat(Canvas.KEY_UP) || canvas_.CheckKeyRepeat(Canvas.KEY_DOWN)) selectSaveType_ ^= 1;
        if (selectSaveType_ == SUSPEND && IsEmpty(SUSPEND)) selectSaveType_ = SAVED;
        if (canvas_.CheckKeyPulse(Canvas.KEY_SELECT))
        {
            if (IsEmpty(selectSaveType_)) BeginInSlot();
            else if (selectSaveType_ == SUSPEND) ContinueGame();
            else OpenSlotMenu();
        }
        else if (apdat_.IsPushSoftLabel(AppData.SOFT_MODORU)) ChangeState(STATE_MENU);
    }

    /// <summary>The next automatic save will replace the slot's old one: the player must want that.</summary>
    void BeginInSlot()
    {
        if (IsEmpty(SUSPEND)) NewGame();
        else overwriteAsked_ = Push("今のセーブデータに<br>上書きされます", SubForm.BUTTONSTR_HAI_IIE, defaultSelect: 1);
    }

    void OpenSlotMenu()
    {
        int x = view_.GetGameWidth() / 2 + 16, y = 97 + 47 * selectSaveType_ + (app_.IsSide() ? 20 : 0);
        Push(dialog_ = new SubForm(SubForm.TYPE_SAVE_MENU, x, y) { value1_ = selectSave_ });
    }

    void Choose(int answer)
    {
        if (answer == Continue) ContinueGame();
        else if (answer == NewGameInSlot) NewGame();
        else if (answer == Delete)
        {
            try
            {
                apdat_.DeleteGame(selectSave_, selectSaveType_ == SUSPEND);
            }
            catch (Exception e) when (e is IOException or RuvodException or UnauthorizedAccessException)
            {
                Log.Error("delete", e);
                Push("セーブに失敗しました");
            }
        }
    }

    void ContinueGame()
    {
        if (IsEmpty(selectSaveType_))
        {
            Push("セーブデータがありません");
            return;
        }
        try
        {
            Camera.firstInit = false;
            apdat_.LoadGame(selectSave_, selectSaveType_ == SUSPEND);
            BeginPlay();
        }
        catch (Exception e)
        {
            Fail(e, "ロードに失敗しました");
        }
    }

    /// <summary>Asks for the store's name first.</summary>
    void NewGame()
    {
        if (!newGameFlag_)
        {
            new panel.MainPanel("ﾃﾞﾊﾟｰﾄの名前", newGameName_).Show(canvas_, name =>
            {
                if (name == null) return;
                (newGameName_, newGameFlag_) = (name, true);
                NewGame();
            });
            return;
        }
        try
        {
            Camera.firstInit = true;
            apdat_.NewGame(selectSave_, newGameName_);
            BeginPlay();
        }
        catch (Exception e)
        {
            Fail(e, "ゲーム開始に失敗しました");
        }
    }

    void BeginPlay()
    {
        apdat_.StopSe(TBGM);
        formMan_.ChangeCurrentForm(apdat_.frmTest_);
    }

    void Fail(Exception e, string message)
    {
        apdat_.save_ = null!;
        Log.Error(message, e);
        Push(message);
    }

    public override bool Finish()
    {
        resTitle_.Dispose();    // the boot screen, which every way back leads through, loads it again
        GamePad.versionVisible_ = false;
        return base.Finish();
    }
}
