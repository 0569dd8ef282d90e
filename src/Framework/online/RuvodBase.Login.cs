namespace ruvod.vavoz.system;

/// <summary>Who plays: the login, which makes an account at the first start, and what is done with accounts.</summary>
partial class RuvodBase
{
    /// <summary>May replace address and body of a login.</summary>
    protected virtual void OnPreConnection(ref string url, ref byte[]? body) { }
    protected virtual void OnPostConnection(string url, byte[]? body, byte[] reply) { }

    /// <summary>Two logins at once would make two accounts for a new player.</summary>
    readonly Lock loginLock_ = new();

    /// <param name="enforce">Is a failure an error at every network level?</param>
    /// <param name="retry">Is the player asked to try again?</param>
    public virtual bool ConnectLogin(bool enforce, bool retry)
    {
        var process = processNow_ < processList_.Count && processList_[processNow_] is { Name: "login" } now ? now : null;
        if (!OfflineMode)
        {
            if (!TakeIdentity(enforce, retry)) return false;
            SetSystemStartProgress(25);
            if (process != null) process.TaskIndex = 1;
        }
        if (accountType_ == -1) accountType_ = IsDevelopment ? 0 : 1;
        Save();
        login_ = true;
        if (!OfflineMode) Connect(null, null, split: false, autoLogin: true);
        SetSystemStartProgress(50);
        if (process != null) process.TaskIndex = 2;
        return true;
    }

    /// <summary>Who the player is, by the server's word; false without an answer.</summary>
    bool TakeIdentity(bool enforce, bool retry)
    {
        bool alone = loginLock_.TryEnter(Machine.Current.Ui.IsHere ? 0 : Timeout.Infinite);    // a worker's login may wait for the UI thread
        try
        {
            if (AskLogin(enforce, retry) is not { } lines) return false;
            if (lines.Length < 5) throw new IOException($"a login of {lines.Length} lines");
            long time = JLong.ParseLong(lines[1]);
            (latestVersion_, userId_, friendId_, pkgId_) = (JInteger.ParseInt(lines[0]), lines[2], lines[3], JInteger.ParseInt(lines[4]));
            if (lines.Length > 6) arguments_ = StringUtil.Split(lines[6], ",");
            ClockTime.SetTime(time, ClockPrecision);
            return true;
        }
        finally
        {
            if (alone) loginLock_.Exit();
        }
    }

    /// <summary>How many milliseconds a server's time may be off.</summary>
    const int ClockPrecision = 10;

    /// <summary>Null: no answer, and the game goes on without.</summary>
    string[]? AskLogin(bool enforce, bool retry)
    {
        bool asked = Http.IsRetryEnable;
        Http.IsRetryEnable |= retry;
        try
        {
            return CgiLogin(userId_, JLocale.GetDefault().GetCountry(), IApplication.GetCurrentApp().GetPackageName(), "0", null);
        }
        catch (Exception e) when (e is not ThreadEndException)
        {
            if (enforce || networkLevel_ >= NETLEVEL_HIGH || networkLevel_ == NETLEVEL_MIDDLE && !CheckNetwork()) throw;
            return null;
        }
        finally
        {
            Http.IsRetryEnable = asked;
        }
    }

    public string[]? CgiLogin(string userId, string country, string package, string r, byte[]? body)
    {
        if (OfflineMode) return null;
        string url = "login.php" + MakeQuery("userid", userId) + MakeQuery("c", country) + MakeQuery("pkg", package) + MakeQuery("r", r);
        OnPreConnection(ref url, ref body);
        byte[] reply = HttpConnect(MakeUrl(url, body), body, true);
        OnPostConnection(url, body, reply);
        return StringUtil.Split(StringUtil.GetString(reply), "\n");
    }

    public void ConnectTime() => ClockTime.SetTime(JLong.ParseLong(CgiTime()), ClockPrecision);
    public string CgiTime() => OfflineMode ? $"{JSystem.CurrentTimeMillis()}" : Text(HttpConnect(MakeUrl("time.php"), null, true));

    public void ConnectVersion() => latestVersion_ = JInteger.ParseInt(CgiVersion());
    public string CgiVersion() => OfflineMode ? "100" : Text(HttpConnect(MakeUrl("version.php"), null, true));

    static string Text(byte[] reply) => StringUtil.GetString(reply).Trim();

    /// <summary>Asks for something to be done with the account; false if there is none yet.</summary>
    public bool ConnectUser(string operationMode, string? other)
    {
        if (OfflineMode) return true;
        int user = GetUserIdInt();
        if (user == -1) return false;
        byte[] body = Packed.Write(os =>
        {
            StreamUtil.WriteInt(os, user);
            if (!string.IsNullOrEmpty(other)) StreamUtil.WriteString(os, other);
        });
        string query = MakeQuery("pkg", IApplication.GetCurrentApp().GetPackageName()) + MakeQuery("c", JLocale.GetDefault().GetCountry()) + MakeQuery("mode", operationMode);
        Connect("user_operation.php" + query, body);
        return true;
    }
}
