namespace ruvod.vavoz.system;

/// <summary>Links the player to an account on the web: he logs in on a page in the browser, and the server then knows this installation's key.</summary>
public static class RuvodAccount
{
    public const string PREF_USROBJID = "USR_OBJ_ID", PREF_KEY = "KEY";

    /// <summary>Which page a key is asked for.</summary>
    public const string ENC_KEY_0 = "0", ENC_KEY_1 = "1", ENC_KEY_2 = "2", ENC_KEY_3 = "3", ENC_KEY_4 = "4";

    /// <summary>What players read of an error, to tell it to the support.</summary>
    public const string ENC_PID_ERR_01 = "E101", ENC_PID_ERR_02 = "E102", ENC_USRID_ERR_01 = "E111", ENC_FRIID_ERR_01 = "E121", ENC_FRIID_ERR_02 = "E122";

    /// <summary>Whatever is longer isn't an account's id, and would only fill the player's settings.</summary>
    const int LongestId = 256;

    /// <summary>This installation's own key, made when it is first asked for.</summary>
    public static string Key => PlayerPrefs.GetString(PREF_KEY) is { Length: > 0 } key ? key : MakeKey();

    /// <summary>A new one in its place.</summary>
    public static string MakeKey()
    {
        string key = Guid.NewGuid().ToString("N")[..12];
        PlayerPrefs.SetString(PREF_KEY, key);
        return key;
    }

    /// <summary>The account's id; "" for none.</summary>
    public static string UserObjectId
    {
        get => PlayerPrefs.GetString(PREF_USROBJID) ?? "";
        set
        {
            PlayerPrefs.SetString(PREF_USROBJID, value);
            PlayerPrefs.Save();
        }
    }

    public static bool IsLogined => UserObjectId != "";
    public static bool IsOpendLoginPage { get; set; }

    /// <summary>Asks in the background whose account it is.</summary>
    public static void UpdateUserObjectId() => new JThread(FetchUserObjectId).Start();

    /// <summary>The player is back from the browser.</summary>
    public static void Resume() => UpdateUserObjectId();

    /// <summary>Asks whose account it is. No answer leaves what is known.</summary>
    public static void FetchUserObjectId() => FetchUserObjectId(Key);

    /// <param name="key">Of the installation.</param>
    public static void FetchUserObjectId(string key)
    {
        try
        {
            if (Http.PostForm(Config.NUMB_SERVER + "getUsrObjId.php", "keyword1", key) is { Length: > 0 and <= LongestId } id) UserObjectId = id;
        }
        finally
        {
            IsOpendLoginPage = false;
        }
    }

    /// <summary>A key for a page of the account service.</summary>
    /// <param name="error">What the player is told if there is none.</param>
    public static string AskPageKey(string kind, string error) => AskPageKey($"{Config.PID}", kind, error);

    /// <param name="value">What the page is to know, and nobody who reads its address.</param>
    public static string AskPageKey(string value, string kind, string error) =>
        Http.PostForm(Config.NUMB_SERVER + "getEncKeyOpenSSL.php", "keyword1", value, "keyword2", kind) is { Length: > 0 } key ? key : throw Failure(error);

    public static RuvodException Failure(string error) => new(Language.LT("サーバーエラーが発生しました。") + $"\n({error})");

    /// <summary>Opens the login page and waits, on a worker thread, for the player to come back; true if he has an account then.</summary>
    public static bool OpenLoginPage()
    {
        if (Machine.Current.Ui.IsHere) throw new InvalidOperationException("UIスレッドからは開けません");
        IsOpendLoginPage = true;
        try
        {
            string page = AskPageKey(ENC_KEY_0, ENC_PID_ERR_01);
            OpenAndWait($"{Config.NUMB_SERVER}html/login.html?keyword1={URLEncoder.Encode(page)}&keyword2={Key}");
            FetchUserObjectId();
            return IsLogined;
        }
        finally
        {
            IsOpendLoginPage = false;
        }
    }

    /// <summary>A page beside the game doesn't tell when it closes: the player does. An error if no browser opens.</summary>
    public static void OpenAndWait(string address)
    {
        if (!Machine.Current.Ui.Run(() => Canvas.OpenBrowser(address))) throw new RuvodException(Language.LT("サーバーエラーが発生しました。"));
        Dialog.Show(Dialog.DIALOG_INFO, "ﾒｯｾｰｼﾞ", "ブラウザで手続きがすんだら「了解」を押してください。");
    }
}
