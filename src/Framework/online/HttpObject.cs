namespace ruvod.vavoz.io;

/// <summary>One connection: a request at a time, which blocks its thread, and the error of the last one.</summary>
public class HttpObject(bool retryEnable)
{
    /// <summary>The end of every posted body.</summary>
    const int EndMark = 1234567890;

    /// <summary>Milliseconds that a server has to answer.</summary>
    public static int Timeout { get; set; } = 60_000;

    volatile WebCall? http_;
    volatile bool interrupted_;
    string? errorUrl_, errorText_, errorTextOrg_;
    int errorCode_;

    /// <summary>May the player be asked whether to try again?</summary>
    public bool IsRetryEnable { get; set; } = retryEnable;

    /// <summary>Do posted bodies end with the mark that servers look for?</summary>
    public bool PostMark { get; set; } = Config.POST_MARK;

    public bool IsConnect() => http_ != null;

    public byte[] Connect(string url, byte[]? body, bool check) => Connect(url, body, check, split: false)[0];

    public byte[][] Connect(string url, byte[]? body, bool check, bool split)
    {
        for (int tries = 0; ; tries++)
        {
            try
            {
                return Attempt(url, body, check, split);
            }
            catch (NoAnswerException e) when (IsRetryEnable && !JThread.abort_)
            {
                if (tries > 0) JThread.Sleep(500);
                if (!AsksAgain()) throw new IOException(e.Message, e);
            }
        }
    }

    /// <summary>The server could not be reached or didn't answer: another try may help.</summary>
    sealed class NoAnswerException(string message) : IOException(message);

    static bool AsksAgain() => AsksAgain(Language.Japanese()
        ? "ネットワーク接続に失敗しました。\n電波が無いか、通信が許可されていない可能性があります。"
        : "Failure to network connection. \nOr radio waves do not, there is a possibility that the communication is not permitted.");

    /// <summary>Tells of a missing connection; true if the player wants another try.</summary>
    internal static bool AsksAgain(string message)
    {
        bool japanese = Language.Japanese();
        string title = japanese ? "接続確認" : "Connection";
        var dialog = new Dialog(Config.GUI_DIALOG ? Dialog.DIALOG_ERROR : Dialog.DIALOG_YESNO, title);
        dialog.SetText(message);
        if (Config.GUI_DIALOG)
        {
            Machine.Current.Ui.Run(() => dialog.ShowSelection(), wait: false);
            return false;
        }
        dialog.SetButtons((japanese ? "再接続,中止" : "Retry,Cancel").Split(','));
        return dialog.ShowSelection() == Dialog.BUTTON_YES;
    }

    /// <summary>How far a request came, for one that never ends.</summary>
    static void LogStep(int step) => RuvodPlugin.LogAndroidOnly($"[HttpObject._connect] {step}");

    byte[][] Attempt(string url, byte[]? body, bool check, bool split)
    {
        LogStep(1);
        // Scores of this kind have no server any more: everybody has none.
        if (url.Contains("get_score.php")) return ["OK\n0,0"u8.ToArray()];
        (errorCode_, errorText_, errorTextOrg_, errorUrl_, interrupted_) = (Http.HTTP_OK, null, null, null, false);
        url += (url.Contains('?') ? "&" : "?") + "_ts=" + TimeStamp();
        if (Config.TRACE_URL && Config.PRINT) Log.Info("[URL] " + url);
        LogStep(2);
        try
        {
            if (!Config.INTERNET) throw new InvalidOperationException("インターネット通信は無効です！。Config.INTERNETを確認してください。");
            if (RuvodBase.OfflineMode) throw new IOException("offline mode");
            if (!Http.IsAddress(url)) throw new IOException("not a web address");
            url = Http.GetHttpsUrl(url);
            byte[] reply = Send(url, body != null && PostMark ? [.. body, .. Packed.Write(os => StreamUtil.WriteInt(os, EndMark))] : body);
            LogStep(5);
            byte[][] records = HttpReply.Parse(reply, check, split);
            LogStep(6);
            return records;
        }
        catch (Exception e)
        {
            errorUrl_ = url;
            if (e is RefusedException refused)
            {
                (errorCode_, errorText_, errorTextOrg_) = (refused.Code, refused.DisplayMessage, refused.Reply);
                Log.Info($"Http\t\t[error]{errorCode_}:{errorText_}");
            }
            if (errorCode_ == Http.HTTP_OK) errorCode_ = Http.HTTP_NG;
            throw;
        }
    }

    byte[] Send(string url, byte[]? body)
    {
        using var call = new WebCall(url, body, Timeout);
        http_ = call;
        LogStep(3);
        try
        {
            if (!interrupted_) call.Wait(-1);
            LogStep(4);
            if (JThread.abort_) throw new ThreadEndException();
            if (interrupted_) throw new ThreadInterruptedException("interrupted");
            return call.Error == "" ? call.Body : throw new NoAnswerException(call.Error);
        }
        finally
        {
            http_ = null;
        }
    }

    static string TimeStamp()
    {
        var now = new JCalendar();
        now.SetTimeInMillis(ClockTime.GetTime());
        return now.GetString("[YYYY][MM][DD][HH][mm][ss]");
    }

    /// <summary>Ends the running request with an error; any thread.</summary>
    public void Interrupt()
    {
        interrupted_ = true;
        http_?.Dispose();
        (errorUrl_, errorCode_) = (null, Http.HTTP_NG);
    }

    public int GetErrorCode() => errorCode_;

    public int PopErrorCode()
    {
        int code = errorCode_;
        errorCode_ = Http.HTTP_OK;
        return code;
    }

    /// <summary>What the player reads: the server's words, or what to look after.</summary>
    public string GetErrorText() => !string.IsNullOrEmpty(errorText_) ? errorText_
        : Language.Japanese() ? Language.TranslateText("通信を許可し電波状況<br>を確認して下さい") ?? ""
        : "Make sure to allow connection to network and<br>check your signal quality.";

    public string PopErrorText()
    {
        string text = GetErrorText();
        errorText_ = null;
        return text;
    }

    /// <summary>The refusal as it came.</summary>
    public string GetErrorText2() => errorTextOrg_ ?? "";

    /// <summary>The address that failed; null if none did.</summary>
    public string? GetErrorUrl() => errorUrl_;

    public string? PopErrorUrl()
    {
        string? url = errorUrl_;
        errorUrl_ = null;
        return url;
    }
}
