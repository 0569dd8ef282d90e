namespace system.form;

/// <summary>
/// The maker's rankings on the web: a button that a screen with a score draws. It registers the score with the player's
/// account and opens the pages in the browser, one request after the other on a thread. It never lies on the stack.
/// </summary>
public class RankingForm() : MyFormBase(FORMID_RANKING)
{
    public const int FORMID_RANKING = 912;
    public const int PROC_TYPE_OPEN = 10, PROC_TYPE_OPEN_ALL = 11, PROC_TYPE_SET = 20, PROC_TYPE_SET_VIEW = 21, PROC_TYPE_SET_OPEN = 22, PROC_TYPE_SET_OPEN_ALL = 23;
    const int ButtonValue = 20180209;

    // What a key is for.
    const string PageKey = "1", RegistrationKey = "2", UserKey = "3", ResultKey = "4";

    const string
        ENC_PID_ERR_01 = "E201", ENC_PID_ERR_02 = "E202",
        ENC_USRID_ERR_01 = "E211", ENC_USRID_ERR_02 = "E212", ENC_USRID_ERR_03 = "E213",
        ENC_RET_ERR_01 = "E221", ENC_RET_ERR_02 = "E222";

    /// <summary>What the button that was drawn last does.</summary>
    static string value_ = "", type_ = "";
    static int proc_;

    /// <summary>What the service said to the last registration, until a page has shown it.</summary>
    static volatile string ret_ = "";

    public override string ToString() => "RankingForm";

    public static void DrawButton(Graphics g, int x, int y, int type, string value, int proc)
    {
        (value_, type_, proc_) = (value, JInteger.ToString(type), proc);
        Boxes.Button(g, x, y, Dovezudu.Ranking, ButtonValue);
    }

    /// <summary>False: it was the button's touch.</summary>
    public static new bool OnTouchEvent(TouchEvent e)
    {
        if (e.component.id != GameView.ID_DLGSEL || e.component.value != ButtonValue) return true;
        if (e.type == TouchEvent.TYPE_UP) DoProcRanking(proc_, type_, value_);
        return false;
    }

    public static void DoProcRanking(int proc, string type, string value)
    {
        string pid = JInteger.ToString(Config.PID);
        switch (proc)
        {
            case PROC_TYPE_OPEN: LoginForm.Begin(() => OpenRankPage(type, pid)); break;
            case PROC_TYPE_SET: LoginForm.Begin(() => SetRankData(value, type, pid)); break;
            case PROC_TYPE_SET_VIEW: LoginForm.Begin(() => SetAndViewRankData(value, type, pid)); break;
            case PROC_TYPE_SET_OPEN: LoginForm.Begin(() => SetAndOpenRankData(value, type, pid)); break;
        }
    }

    static bool IsScore(string value) => value is not ("" or "0");

    public static void SetRankData(string value, string type, string pid)
    {
        if (LoginForm.GetUsrObjId() is not { Length: > 0 } user)
        {
            Log.Info("ランキング登録にはゲームアカウント連携が必要です。");
            return;
        }
        if (!IsScore(value))
        {
            Log.Info("登録するランキングデータがありません。");
            return;
        }
        string product = RuvodAccount.AskPageKey(pid, RegistrationKey, ENC_PID_ERR_01), player = RuvodAccount.AskPageKey(user, UserKey, ENC_USRID_ERR_01);
        ret_ = Http.PostForm(Config.NUMB_SERVER + "ranking/accessRankData.php",
            "keyword1", product, "keyword2", player, "keyword3", type, "keyword4", value.Replace(",", ""));
        Log.Info(ret_);
        if (ret_ == "") throw RuvodAccount.Failure(ENC_RET_ERR_01);
    }

    /// <summary>Registers, and shows what became of it.</summary>
    public static void SetAndViewRankData(string value, string type, string pid)
    {
        if (LoginForm.GetUsrObjId() == "") return;
        if (IsScore(value)) SetRankData(value, type, pid);
        if (ret_ == "") return;
        string key = RuvodAccount.AskPageKey($"{ret_}#{value}", ResultKey, ENC_RET_ERR_02);
        ret_ = "";
        Canvas.OpenBrowser($"{Config.RUVOD_ACOUNT_SERVER}retSetRanking.php?keyword={URLEncoder.Encode(key)}");
    }

    /// <summary>The ranking opens though the registration has failed.</summary>
    public static void SetAndOpenRankData(string value, string type, string pid)
    {
        try
        {
            if (LoginForm.GetUsrObjId() != "" && IsScore(value)) SetRankData(value, type, pid);
        }
        finally
        {
            OpenRankPage(type, pid);
        }
    }

    /// <summary>Without an account the page shows the others only.</summary>
    public static void OpenRankPage(string type, string pid)
    {
        string product = RuvodAccount.AskPageKey(pid, PageKey, ENC_PID_ERR_02), player = AskUserKey(ENC_USRID_ERR_02);
        Canvas.OpenBrowser($"{Config.RUVOD_ACOUNT_SERVER}ranking.php?keyword1={URLEncoder.Encode(product)}&keyword2={URLEncoder.Encode(player)}&keyword3={type}");
    }

    public static void OpenAllRankPage() =>
        Canvas.OpenBrowser($"{Config.RUVOD_ACOUNT_SERVER}scoreRanking.php?keyword={URLEncoder.Encode(AskUserKey(ENC_USRID_ERR_03))}");

    static string AskUserKey(string error) => LoginForm.GetUsrObjId() is { Length: > 0 } user ? RuvodAccount.AskPageKey(user, UserKey, error) : "";
}
