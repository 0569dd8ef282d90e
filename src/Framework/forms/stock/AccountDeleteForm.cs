/*
 * Leads the player through five pages: a question, the four locks, a last question, the deletion
 * and the farewell text. page_ decides what Draw shows and which keys count, and it changes only
 * in ChangePage, which also resets the answer and the locks. Entering PAGE_3_DELETE starts Delete
 * on worker_. Update polls the worker: success leads to PAGE_4_EXIT, failure pushes a DialogForm
 * whose result_ a later update reads.
 */
using System.Security.Cryptography;
using System.Text;

namespace ruvod.vavoz.form;

/// <summary>
/// Deletes the player's account and all that lies here of his games. So that nobody does it by chance, it asks, wants four
/// locks opened, and asks again. Then the program ends.
/// </summary>
/// <param name="operation_mode">What the server is asked to do with the account, and a text beside it.</param>
/// <param name="touchDlgCmd">Ids of the touch areas: of the buttons, and of the locks.</param>
/// <param name="deleteFunc">Deletes what else the game keeps of its player; on the worker's thread.</param>
public class AccountDeleteForm(
    int type, string operation_mode, string? other, int touchDlgCmd, int touchSwitch, Action? deleteFunc = null) : LibraryFormBase(FORMID_ACCOUNT_DELETE)
{
    public const int TYPE_GAME_ACCOUNT = 0, RESLUT_NONE = -1, RESLUT_CANCEL = 0, RESLUT_DELETE = 1;
    const int PAGE_0_SELECT = 0, PAGE_1_FOURCORNERS = 1, PAGE_2_FINALANSWER = 2, PAGE_3_DELETE = 3, PAGE_4_EXIT = 4;
    const int SELECT_YES = 0, SELECT_NO = 1, Locks = 4, AroundText = 62;
    const int DefaultWidth = 212, DefaultHeight = 200, ButtonWidth = 99, ButtonGap = 6;
    const string Title = "アカウント削除";

    /// <summary>
    /// Indexed by the PAGE_ constants, so both must keep the same order.
    /// </summary>
    static readonly string[] texts_ =
    [
        "<co=ff0000>アカウントの削除</co>を行います。<br><br>ゲーム内の全データが削除され、<br>有償アイテムの権利も全て失います。<br>※削除後は<co=ff0000>復旧不可</co>となります<br><br>アカウントを削除しますか？",
        "四隅の<co=0000ff>ロックを解除</co>してから、<br>中央の<co=ff0000>削除ボタン</co>を押してください。",
        "最終確認です。<br><br>本当に<co=ff0000>アカウントを削除</co>してもよろしいですか？",
        "通信中",
        "アカウントの削除が完了しました。<br>ゲームを終了します。",
    ];

    readonly bool[] lock_ = [true, true, true, true];
    readonly Worker worker_ = new();
    readonly TextLayout textLay_ = new(true, true);
    DialogForm? dialogForm_;
    int page_, width_, height_;

    public int Type => type;
    public int result_ = RESLUT_NONE;

    public override bool Init()
    {
        base.Init();
        SetSoftLabel("", BackLabel, null, null);
        if (width_ == 0) ResizeWindow(DefaultWidth, DefaultHeight);
        select_ = SELECT_NO;
        return true;
    }

    /// <summary>The window begins with its first text, whatever page is open.</summary>
    /// <param name="lineSpace">Has no effect.</param>
    public void ResizeWindow(int windowW, int windowH, int lineSpace = -1)
    {
        (width_, height_) = (windowW, windowH);
        // Draw puts the text 4 units from the left and 28 from the top. In the default window of
        // 212 by 200 it gets 204 by 138 units and ends 34 above the lower edge.
        textLay_.SetSize(windowW - 8, windowH - AroundText);
        textLay_.SetLineSpace(4);
        textLay_.SetColor(TextColor);
        SetText(texts_[PAGE_0_SELECT]);
    }

    public void SetText(string message)
    {
        textLay_.SetText(Language.TranslateText(message) ?? "");
        textLay_.Flush();
    }

    public override int GetTouchValue(int type, int index) =>
        TouchValues.GetKind(type) == VALUE_BOOL ? lock_[index] ? 1 : 0 : base.GetTouchValue(type, index);

    public override void SetTouchValue(int type, int value)
    {
        // For a lock the value is its index, not its new state: a second touch locks it again.
        if (TouchValues.GetKind(type) == VALUE_BOOL) lock_[value] = !lock_[value];
        else base.SetTouchValue(type, value);
    }

    protected override bool OnTouchEvent(TouchEvent e)
    {
        // Buttons pass on whatever kind of touch event comes, locks only the release: a value that
        // flips would be back where it was if press and release both counted.
        if (e.component.id == touchDlgCmd) OnTouchDlgCmd(e.type, e.component.value, e);
        else if (e.component.id == touchSwitch && e.type == TouchEvent.TYPE_UP) Set(this, e.component.value, e.component);
        return false;
    }

    /// <summary>
    /// Also on the way back the answer returns to no and all locks close, so leaving the final
    /// question for the corners means opening the four again.
    /// </summary>
    void ChangePage(int page)
    {
        (page_, select_) = (page, SELECT_NO);
        Array.Fill(lock_, true);
        SetText(texts_[page]);
        if (page >= PAGE_3_DELETE) SetSoftLabel("", "", null, null);
        if (page == PAGE_3_DELETE) worker_.Start(0, Delete);
    }

    /// <summary>The server first: whoever can't reach it keeps both, the account and his games.</summary>
    void Delete()
    {
        var service = RuvodBase.GetInstance();
        if (RuvodBase.OfflineMode && service.CheckUserId()) throw new IOException("offline");
        service.ConnectUser(operation_mode, other);
        // With wait: true the worker goes on only when records and identity are gone, so
        // deleteFunc comes after both.
        Machine.Current.Ui.Run(() =>
        {
            using (var records = RecordStore.OpenRecordStore(0)) records.RemoveAllRecord();
            service.Forget();    // or its next save would bring the identity back
        }, wait: true);
        deleteFunc?.Invoke();
    }

    public override bool Update()
    {
        base.Update();
        // Set while the retry question is out, and cleared first so that one answer counts once.
        // Anything but BUTTON_YES, also the −1 of going back, leaves the form; yes runs Delete
        // again from its first step.
        if (dialogForm_ is { } question)
        {
            dialogForm_ = null;
            if (question.result_ != Dialog.BUTTON_YES) return Pop();
            ChangePage(PAGE_3_DELETE);
        }
        // The outcome becomes a page here and not in Delete, so the worker's thread never touches
        // page_. After a failure the page stays PAGE_3_DELETE until the question is answered.
        switch (worker_.Take())
        {
            case Worker.THSTATE_FAILURE:
                dialogForm_ = new(Dialog.DIALOG_YESNO, LT("メッセージ"), LT("エラーが発生しました<br>リトライしますか？"), null);
                Push(dialogForm_);
                break;
            case Worker.THSTATE_SUCCESS:
                ChangePage(PAGE_4_EXIT);
                break;
        }
        // Otherwise Back could return to the final question while the deletion runs.
        if (page_ != PAGE_3_DELETE) TakeKeys();
        return true;
    }

    void TakeKeys()
    {
        if (page_ == PAGE_4_EXIT)
        {
            if (!canvas_.CheckKeyPulse(Canvas.KEY_SELECT)) return;
            result_ = RESLUT_DELETE;
            formManager_?.RemoveAllForms();
            return;
        }
        // SELECT_YES is 0 and SELECT_NO is 1, so the XOR swaps them. The page of locks is left
        // out: there Select by key stays on no and leads back.
        if (page_ != PAGE_1_FOURCORNERS && canvas_.CheckKeyPulse(Canvas.KEY_LEFT | Canvas.KEY_RIGHT)) select_ ^= 1;
        bool select = canvas_.CheckKeyPulse(Canvas.KEY_SELECT);
        // Yes goes one page on, and from PAGE_2_FINALANSWER that starts the deletion. No and Back
        // go one page back, from the first page out of the form.
        if (select && select_ == SELECT_YES) ChangePage(page_ + 1);
        else if (!select && !IsPushBack()) return;
        else if (page_ == PAGE_0_SELECT) Pop();
        else ChangePage(page_ - 1);
    }

    /// <summary>By it the support knows whose account it is.</summary>
    public static string MakePassword()
    {
        var service = RuvodBase.GetInstance();
        byte[] ids = Encoding.UTF8.GetBytes(service.GetFriendId() + service.GetUserId());
        // Characters 22 to 37 of the hex text. Both hashes are long enough, with 40 and 64
        // characters; another slice, hash or order of the ids gives another password for the same
        // account.
        return Convert.ToHexStringLower(Config.DEBUG ? SHA1.HashData(ids) : SHA256.HashData(ids))[22..][..16];
    }

    public override void Draw(Graphics g)
    {
        base.Draw(g);
        if (SurfaceManagerBase.currentSurface_ is not { } surface) return;
        int width = surface.GetGameWidth(), height = surface.GetGameHeight(), x = (width - width_) / 2, y = (height - height_) / 2;
        g.PushOrigin(0, 0, false);
        g.SetColor(0, 0, 0, 255);
        g.FillRect(0, 0, width, height);
        DrawWindow(g, LT(Title), x, y, width_, height_);
        textLay_.Draw(g, x + 4, y + 28);
        if (page_ == PAGE_0_SELECT)
        {
            g.SetColor(TextColor);
            g.DrawString("Password:" + MakePassword(), x + 4, y + 4 + height_ - AroundText);
        }
        if (page_ == PAGE_3_DELETE) Dovezudu.DrawConnectingAnim(g, width / 2, height / 2, false);
        else if (page_ == PAGE_1_FOURCORNERS) DrawLocks(g, x, y);
        else DrawAnswers(g, x, y, width, height);
        g.PopOrigin();
    }

    void DrawLocks(Graphics g, int x, int y)
    {
        for (int i = 0; i < Locks; i++)
        {
            const int reach = 64;
            // Locks 0 to 3 stand at (16, 100), (197, 100), (16, 180) and (197, 180) in the window.
            // These places fit the default size and don't follow ResizeWindow.
            int left = x + (i % 2 == 0 ? 16 : 197), top = y + (i < 2 ? 100 : 180);
            g.PushMatrix(Matrix.ScaleTemporary(0.5f, 0.5f, 0, 0));
            (lock_[i] ? Dovezudu.Linked : Dovezudu.Unlinked).Draw(g, left, top, 0, -1);
            g.PopMatrix();
            AddTouch(g, touchSwitch, left - reach / 2, top - reach / 2, reach, reach, Tv(VALUE_BOOL, i));
        }
        bool open = !lock_.Contains(true);
        int button = x + (width_ - ButtonWidth) / 2;
        DrawButton(g, LT(Title), button, y + 128, ButtonWidth, open);
        if (open) AddTouch(g, touchDlgCmd, button, y + 116, ButtonWidth, 40, Tv(VALUE_SELECT, SELECT_YES));
    }

    void DrawAnswers(Graphics g, int x, int y, int width, int height)
    {
        string[] answers = page_ == PAGE_4_EXIT ? ["了解"] : ["はい", "いいえ"];
        // One button is centred, two are moved left by half a step. At a width of 212 they begin
        // at x + 4 and x + 109, with 4 units free at both ends.
        int step = ButtonWidth + ButtonGap, top = y + height_ - 27, left = x + (width_ - ButtonWidth) / 2 - step * (answers.Length - 1) / 2;
        for (int i = 0; i < answers.Length; i++)
        {
            DrawButton(g, LT(answers[i]), left + i * step, top, ButtonWidth, answers.Length == 1 || i == select_);
            if (answers.Length > 1) AddTouch(g, touchDlgCmd, left + i * step, top - 12, ButtonWidth, 40, Tv(VALUE_SELECT, i));
        }
        if (answers.Length == 1) AddTouch(g, touchDlgCmd, 0, 0, width, height);
    }
}
