/*
 * Offers a menu for trying rankings and achievements, and loads a ranking in the background.
 * state_ decides which branch of Update and Draw runs; SetState changes it together with the soft
 * label. Choosing a load starts worker_ on LoadRanking, which leaves its text in ranking_, while
 * UpdateLoading waits for the outcome and shows it in a dialog. cancelled_ is shared by both
 * sides: it stops the worker's waiting and bars a new load until the old one has ended.
 */
using ruvod.vavoz.system.social;

namespace ruvod.vavoz.form;

/// <summary>A menu to try the platform's game service: its rankings and achievements, shown, loaded and sent.</summary>
public class SocialForm() : LibraryFormBase(FORMID_SOCIAL)
{
    public const int STATE_MAINSELECT = 0, STATE_LEADERBOARD = 1, STATE_ACHIEVEMENT = 2, STATE_LEADERBOARD_RECV = 3;
    /// <summary>
    /// These numbers are the positions in menus_, so both must keep the same order. The left and
    /// right keys also rely on the score rows coming before the achievement rows.
    /// </summary>
    const int MENU_SHOW_SCORES = 0, MENU_LOAD_SCORE = 1, MENU_SEND_SCORE = 2, MENU_SHOW_ACHIEVEMENTS = 3, MENU_LOAD_ACHIEVEMENTS = 4,
        MENU_UNLOCK_ACHIEVEMENT = 5, MENU_RESET_ACHIEVEMENT = 6;
    const string SOFTLABEL_CANCEL = "ｷｬﾝｾﾙ", TITLE_SOCIAL_MENU = "Game Center";

    static readonly string[] menus_ =
        ["Show Scores", "Load Scores", "Send Score", "Show Achievements", "Load Achievements", "Unlock Achievement", "Reset Achievement"];

    /// <summary>
    /// Null here or in achievements_ disables the rows that need an entry to work on; the other
    /// rows stay usable.
    /// </summary>
    readonly Leaderboard.LeaderboardData[]? leaderboards_ = Leaderboard.GetData();
    readonly Achievement.AchievementData[]? achievements_ = Achievement.GetData();
    readonly Worker worker_ = new();
    int state_ = -1, selectLDB_, selectACV_;
    /// <summary>
    /// Written by LoadRanking and read only after the worker reports success.
    /// </summary>
    string ranking_ = "";

    /// <summary>The player went back while a ranking was loading: its answer is nobody's.</summary>
    bool cancelled_;

    /// <summary>
    /// Asked for each picture of the menu and at each press of select, so a login made meanwhile
    /// counts without reopening the form.
    /// </summary>
    protected virtual bool IsLogin() => RuvodPlugin.IsAuthenticateNativeUser();

    public override bool Init()
    {
        base.Init();
        SetState(STATE_MAINSELECT);
        return true;
    }

    public override string ToString() => $"SocialForm:{state_}";

    public void ChangeState(int state) => SetState(state);

    public void SetState(int state)
    {
        state_ = state;
        SetSoftLabel("", state == STATE_LEADERBOARD_RECV ? SOFTLABEL_CANCEL : BackLabel, null, null);
    }

    bool IsEnabledMenu(int menuIndex) => menuIndex switch
    {
        MENU_LOAD_SCORE or MENU_SEND_SCORE => leaderboards_ != null,
        MENU_UNLOCK_ACHIEVEMENT => achievements_ != null,
        _ => true,
    };

    /// <summary>What the row works on; null if it stands alone.</summary>
    string? GetMenuStringID(int menuIndex)
    {
        // A disabled row is answered before any key is looked up, so GetKey isn't asked when there
        // is no data.
        string key = !IsEnabledMenu(menuIndex) ? "" : menuIndex switch
        {
            MENU_LOAD_SCORE or MENU_SEND_SCORE => Leaderboard.GetKey(selectLDB_),
            MENU_UNLOCK_ACHIEVEMENT => Achievement.GetKey(selectACV_),
            _ => "",
        };
        return key == "" ? null : key;
    }

    /// <summary>
    /// Adding the count lets a step of -1 wrap: value 0 of 7 gives 6. The divisor is at least 1, so
    /// a count of zero gives 0 and no division by zero.
    /// </summary>
    static int Turn(int value, int step, int count) => (value + step + count) % Math.Max(count, 1);

    public override bool Update()
    {
        base.Update();
        if (state_ == STATE_MAINSELECT) UpdateMenu();
        else if (state_ == STATE_LEADERBOARD_RECV) UpdateLoading();
        else if (IsPushBack()) SetState(STATE_MAINSELECT);
        return true;
    }

    void UpdateMenu()
    {
        // A cancelled worker may still be running when the menu is back. The flag stays up until
        // it has ended; lowering it earlier would let the old load go on waiting and a second one
        // start beside it.
        if (cancelled_ && worker_.Take() != Worker.THSTATE_RUN) cancelled_ = false;
        if (canvas_.CheckKeyRepeat(Canvas.KEY_UP)) select_ = Turn(select_, -1, menus_.Length);
        else if (canvas_.CheckKeyRepeat(Canvas.KEY_DOWN)) select_ = Turn(select_, 1, menus_.Length);
        else if ((canvas_.CheckKeyRepeat(Canvas.KEY_LEFT) ? -1 : canvas_.CheckKeyRepeat(Canvas.KEY_RIGHT) ? 1 : 0) is var step and not 0)
        {
            // The first three rows turn the leaderboard and the rest the achievement, even on rows
            // that show no key. Missing data counts as one entry, so the number stays 0.
            if (select_ <= MENU_SEND_SCORE) selectLDB_ = Turn(selectLDB_, step, Math.Max(leaderboards_?.Length ?? 0, 1));
            else selectACV_ = Turn(selectACV_, step, Math.Max(achievements_?.Length ?? 0, 1));
        }
        // Stands apart from the chain above, so a move and a press in the same update run the
        // newly chosen row.
        if (canvas_.CheckKeyPulse(Canvas.KEY_SELECT))
        {
            // Without a login no row runs, not even an enabled one; the player gets the hint
            // instead.
            if (IsLogin()) Execute(select_);
            else Push(MakeInductionDialog());
        }
        else if (IsPushBack()) Pop();
    }

    static DialogForm MakeInductionDialog() =>
        new(Dialog.DIALOG_INFO, LT("メッセージ"), LT("この機能を利用するにはGame Centerへのログインが必要です。<br><br>設定アプリ > Game Center"), null);

    void Execute(int menu)
    {
        if (!IsEnabledMenu(menu)) return;
        switch (menu)
        {
            case MENU_SHOW_SCORES: Leaderboard.Show(); break;
            // While a cancelled load is still ending, no case matches and the press does nothing.
            case MENU_LOAD_SCORE when !cancelled_:
                // The load must be under way before the worker starts, since LoadRanking only asks
                // how it stands.
                Leaderboard.StartRankingLoad();
                SetState(STATE_LEADERBOARD_RECV);
                worker_.Start(menu, LoadRanking);
                break;
            case MENU_SEND_SCORE:
                // Sends a random trial score from 0 to 99 to the chosen leaderboard.
                int score = new JRandom(JSystem.CurrentTimeMillis()).NextInt(100);
                Leaderboard.Send(selectLDB_, score);
                Log.Info($"{Leaderboard.GetKey(selectLDB_)}へ\n{score}点 を送信しました。");
                break;
            case MENU_SHOW_ACHIEVEMENTS: Achievement.Show(); break;
            case MENU_LOAD_ACHIEVEMENTS: Achievement.LoadAll(); break;
            case MENU_UNLOCK_ACHIEVEMENT: Achievement.Unlock(selectACV_, 100, true); break;
            case MENU_RESET_ACHIEVEMENT: Achievement.ResetAll(); break;
        }
    }

    void LoadRanking()
    {
        int result;
        while ((result = Leaderboard.IsEndRankingLoad()) == Leaderboard.RESULT_CONNECTING && !cancelled_) JThread.Sleep(50);
        // A positive result means that a ranking is there to fetch. The known errors get their own
        // sentence, and any other result is shown with its number. After a cancel this text is
        // still written, but UpdateLoading has already left without showing it.
        ranking_ = result switch
        {
            > 0 => Leaderboard.GetResultRankingLoad(),
            Leaderboard.RESULT_ERROR_CLOSE => LT("このランキングは現在開催していません。"),
            Leaderboard.RESULT_ERROR_NODATA => LT("このランキングにはまだ登録していません。"),
            Leaderboard.RESULT_ERROR_OS => LT("この機能をご利用になるには[iOS 14～]が必要です。"),
            _ => LT("順位を取得できませんでした。") + $"<br><br>({result})",
        };
    }

    void UpdateLoading()
    {
        int outcome = worker_.Take();
        // Cancel is read only while the worker runs, and the assignment inside the condition also
        // signals LoadRanking to stop. If the worker has already ended, a press in the same update
        // is not looked at and the answer is shown.
        if (outcome == Worker.THSTATE_RUN && !(cancelled_ = IsPushSoftLabel(SOFTLABEL_CANCEL, 0))) return;
        SetState(STATE_MAINSELECT);
        if (cancelled_) return;
        // Success only means that LoadRanking ran to its end, so ranking_ may hold one of its
        // error sentences. worker_.Error is used for other outcomes.
        var dialog = new DialogForm(Dialog.DIALOG_INFO, LT("メッセージ"), outcome == Worker.THSTATE_SUCCESS ? ranking_ : worker_.Error, null);
        dialog.SetDrawBG(false);
        Push(dialog);
    }

    /// <summary>A picture as a button, its middle at this point; larger and lighter while it is chosen.</summary>
    public static void DrawButtonImage(Graphics g, Image img, int buttonX, int buttonY, int buttonW, int buttonH, bool focus)
    {
        float x = buttonX - buttonW / 2, y = buttonY - buttonH / 2;
        if (!focus)
        {
            // Without focus the picture keeps its own size; the button's size only serves to find
            // the corner.
            g.DrawImage(img, (int)x, (int)y);
            return;
        }
        g.PushBlendMode(Graphics.BLEND_COLOR, 255, 255, 255, 128);
        // The whole picture is stretched to 1.1 times the button, whatever its own size: a button
        // of 100 by 40 is painted 110 by 44.
        g.DrawScaledImage(img, (int)(x - 0.05f * buttonW), (int)(y - 0.05f * buttonW), (int)(buttonW * 1.1f), (int)(buttonH * 1.1f), 0, 0, img.GetWidth(), img.GetHeight());
        g.PopBlendMode();
    }

    public override void Draw(Graphics g)
    {
        base.Draw(g);
        // Without a game surface there is no size to lay out by, so neither pictures nor touch
        // areas appear, though Update still reads the keys.
        if (view_ == null) return;
        int w = view_.GetGameWidth(), h = view_.GetGameHeight();
        g.PushOrigin(0, 0, false);
        if (state_ == STATE_LEADERBOARD_RECV)
        {
            g.SetColor(0, 0, 0, 64);
            g.FillRect(0, 0, w, h);
            Dovezudu.DrawConnectingAnim(g, w / 2, h / 2 + 12, false);
        }
        else if (state_ == STATE_MAINSELECT) DrawMenu(g, w / 2, h / 2);
        else DrawList(g, w / 2, h);
        g.PopOrigin();
    }

    void DrawList(Graphics g, int c, int h)
    {
        // At most 320 units high and centred: a surface of 480 gives a top of 80.
        int height = Math.Min(h, 320), top = h / 2 - height / 2;
        DrawWindow(g, LT(menus_[state_ % 3]), c - 112, top + 8, 224, height - 16);
        // No colour is set here, so the fill takes the one that DrawWindow set for its title.
        g.FillRect(c - 112, top + 30, 224, height - 40);
        g.PushClip(c - 112, top + 30, 224, height - 40);
        g.SetColor(30, 30, 30);
        // The 39 boxes run far past the window and the clip cuts them: at a height of 320 it
        // leaves 280 units, which show eight whole boxes and part of a ninth.
        for (int i = 0; i < 39; i++) g.DrawRect(c - 112, top + 30 + 32 * i, 223, 31);
        g.PopClip();
    }

    void DrawMenu(Graphics g, int c, int middle)
    {
        const int row = 28;
        // Seven rows and the header make 7 * 28 + 24 = 220, so the menu begins 110 above the
        // middle. The frame below adds 8 units on each side.
        int x = c - 76, y = middle - (row * menus_.Length + 24) / 2;
        Dovezudu.Window.DrawRectLayer(g, x - 8, y - 8, 168, row * menus_.Length + 40, 0, 0);
        Dovezudu.Window.DrawHorizontalLayer(g, x, y, 152, 0, 9);
        string header = $"{LT(TITLE_SOCIAL_MENU)}({LT(IsLogin() ? "ログイン済み" : "未ログイン")})";
        TextLayout.Draw(g, header, x + 3, y + 4, 146, 13, TitleColor, 6, Graphics.ANCHOR_CENTER | Graphics.ANCHOR_MIDDLE);
        for (int i = 0; i < menus_.Length; i++) DrawRow(g, i, x, y + 24 + row * i);
    }

    void DrawRow(Graphics g, int i, int x, int y)
    {
        bool selected = i == select_, enabled = IsEnabledMenu(i);
        // A disabled row is dimmed only while it isn't chosen. The pop below repeats this
        // condition, so that each push is matched.
        if (!enabled && !selected) g.PushBlendMode(Graphics.BLEND_COLOR, 128, 128, 128, 255);
        Dovezudu.Window.DrawHorizontalLayer(g, x + 16, y + 6, 118, selected ? 2 : 1, 0);
        if (!enabled && !selected) g.PopBlendMode();
        string? key = GetMenuStringID(i);
        // The key adds a second line to a box of the same height, hence the font set for these
        // rows alone.
        if (key != null) g.PushFont(8);
        TextLayout.Draw(g, LT(menus_[i]) + (key == null ? "" : $"<br>({key})"), x + 20, y + 4, 110, 20, selected ? SelectedColor : TextColor, 0,
            Graphics.ANCHOR_CENTER | Graphics.ANCHOR_MIDDLE);
        if (key != null) g.PopFont();
        AddTouch(g, ID_DLGCMD, x, y, 150, 28, Tv(VALUE_SELECT, i));
        // Rows without a key have nothing to turn, so they get no arrows.
        if (key == null) return;
        g.PushMatrix(Matrix.ScaleTemporary(0.3f, 0.3f, 0, 0));
        Dovezudu.DrawButtons(g, x, y + 14, Canvas.JOYSTICK_INDEX_Left, 0, true);
        Dovezudu.DrawButtons(g, x + 150, y + 14, Canvas.JOYSTICK_INDEX_Right, 0, true);
        g.PopMatrix();
        // The area's own value chooses this row, and the added one stands for the left key, which
        // SetTouchValue turns into a key click. The row must be chosen for UpdateMenu to turn the
        // right list.
        AddTouch(g, ID_ARROW, x - 14, y, 28, 28, Tv(VALUE_SELECT, i), TouchOption.Create(0).ExtendValues(Tv(VALUE_KEY, Canvas.KEYID_LEFT)));
        AddTouch(g, ID_ARROW, x + 136, y, 28, 28, Tv(VALUE_SELECT, i), TouchOption.Create(0).ExtendValues(Tv(VALUE_KEY, Canvas.KEYID_RIGHT)));
    }
}
