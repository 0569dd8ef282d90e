namespace system.form;

/// <summary>
/// The player's account on the web: whose game this is, and the account's pages in the browser. It never lies on the
/// stack. Each page is asked for on a thread, one at a time.
/// </summary>
public class LoginForm : MyFormBase
{
    public const int FORMID_LOGIN = 911;

    const int ButtonValue = 1;
    const long LongPressMs = 5000;

    /// <summary>When the button was pressed; 0 when it isn't, or when that has had its effect.</summary>
    static long touchBegin_;

    /// <summary>Stands for the requests that run.</summary>
    sealed class Errand;

    static Errand? errand_ { get => Only<Errand>.Value; set => Only<Errand>.Value = value; }

    int select_;

    /// <param name="type">Of no meaning: all say −1.</param>
    public LoginForm(int type) : base(FORMID_LOGIN) => touchBegin_ = 0;

    public override string ToString() => "LoginForm";

    /// <summary>The account's id; "" for none.</summary>
    public static string GetUsrObjId() => RuvodAccount.UserObjectId;
    public static bool IsLogined() => RuvodAccount.IsLogined;

    /// <summary>This installation's own key.</summary>
    public static string GetKey() => RuvodAccount.Key;
    public static void SetKey() => RuvodAccount.MakeKey();

    /// <summary>Is the player in the browser, where his account may change?</summary>
    public static bool isOpenLoginPage() => RuvodAccount.IsOpendLoginPage;

    public void ResetUsrObjId()
    {
        RuvodAccount.UserObjectId = "";
        if (Config.PRINT) Log.Info("アカウント連携をリセットしました");
    }

    /// <summary>The player's page, or the login page if he has no account.</summary>
    public void CheckOpenPage() => Begin(() =>
    {
        RuvodAccount.FetchUserObjectId();
        if (IsLogined()) ShowMyPage();
        else ShowLoginPage();
    });

    public void GetUsrObjIdFromSrv(string key) => Begin(() => RuvodAccount.FetchUserObjectId(key));
    public void OpenLoginPage() => Begin(ShowLoginPage);
    public void OpenMyPage() => Begin(ShowMyPage);
    public void OpenFriendSearch() => Begin(ShowFriendSearch);

    /// <summary>Runs the requests before a page on a thread; nothing happens while others run. The player is told of a failure.</summary>
    public static void Begin(Action steps)
    {
        if (errand_ != null) return;
        errand_ = new();
        new JThread(() =>
        {
            try
            {
                steps();
            }
            catch (RuvodException e)
            {
                Machine.Current.Ui.Run(() => { FormManager.GetInstance().Push(SubForm.MakeDialog(e.DisplayMessage ?? "")); }, wait: false);
            }
            finally
            {
                errand_ = null;
            }
        }).Start();
    }

    static string ProductKey(string error) => RuvodAccount.AskPageKey(RuvodAccount.ENC_KEY_0, error);
    static string UserKey() => RuvodAccount.AskPageKey(GetUsrObjId(), RuvodAccount.ENC_KEY_3, RuvodAccount.ENC_USRID_ERR_01);
    static string FriendKey(string error) => RuvodAccount.AskPageKey(RuvodBase.GetInstance().friendId_, RuvodAccount.ENC_KEY_4, error);

    static void ShowLoginPage()
    {
        string product = ProductKey(RuvodAccount.ENC_PID_ERR_01), friend = FriendKey(RuvodAccount.ENC_FRIID_ERR_01);
        RuvodAccount.IsOpendLoginPage = true;
        Canvas.OpenBrowser($"{Config.NUMB_SERVER}html/login.html?keyword1={URLEncoder.Encode(product)}&keyword2={GetKey()}&keyword3={URLEncoder.Encode(friend)}");
    }

    static void ShowMyPage()
    {
        string user = UserKey(), product = ProductKey(RuvodAccount.ENC_PID_ERR_02), friend = FriendKey(RuvodAccount.ENC_FRIID_ERR_02);
        RuvodAccount.IsOpendLoginPage = true;
        Canvas.OpenBrowser($"{Config.RUVOD_ACOUNT_SERVER}mypage.php?keyword={URLEncoder.Encode(user)}&keyword1={URLEncoder.Encode(product)}" +
            $"&keyword2={GetKey()}&keyword3={URLEncoder.Encode(friend)}");
    }

    static void ShowFriendSearch()
    {
        string user = UserKey(), product = ProductKey(RuvodAccount.ENC_PID_ERR_02);
        Canvas.OpenBrowser($"{Config.RUVOD_ACOUNT_SERVER}friend_find.php?keyword={URLEncoder.Encode(user)}&keyword1={URLEncoder.Encode(product)}&keyword2={GetKey()}");
    }

    /// <summary>A button for a hosting screen; it shows whether there is an account.</summary>
    public static void DrawButton(Graphics g, int x, int y) => Boxes.Button(g, x, y, IsLogined() ? Dovezudu.Linked : Dovezudu.Unlinked, ButtonValue);

    /// <summary>A touch opens the account's page, a long one forgets the account first. False: it was the button's touch.</summary>
    public static new bool OnTouchEvent(TouchEvent e)
    {
        if (e.component.id != GameView.ID_DLGSEL || e.component.value != ButtonValue) return true;
        long now = JSystem.CurrentTimeMillis();
        switch (e.type)
        {
            case TouchEvent.TYPE_DOWN:
                touchBegin_ = now;
                break;
            case TouchEvent.TYPE_ON when touchBegin_ > 0 && now - touchBegin_ > LongPressMs && errand_ == null:
                var login = new LoginForm(-1);
                login.ResetUsrObjId();
                login.OpenLoginPage();
                return true;
            case TouchEvent.TYPE_UP when touchBegin_ > 0:
                new LoginForm(-1).CheckOpenPage();
                break;
        }
        return false;
    }

    public override int GetTouchValue(int type, int index) =>
        KindOf(type) == GameView.VALUE_SELECT ? select_ : base.GetTouchValue(KindOf(type), index);

    public override void SetTouchValue(int type, int value)
    {
        if (KindOf(type) == GameView.VALUE_SELECT) select_ = value;
        else base.SetTouchValue(KindOf(type), value);
    }
}
