/*
 * Decides when the saved data is due and sends it from a thread. The game hands over a delegate
 * with SetBackupMethod, and UpdateBackupReserve then looks at a reservation flag, which
 * BackupUploadReserve or the elapsed interval sets. A set flag starts Backup, which calls the
 * delegate, compresses and posts its bytes, and sets the flag again if that came to nothing. Flag,
 * last time and interval lie in PlayerPrefs, so they outlast a restart.
 */
namespace ruvod.vavoz.system;

/// <summary>Every few days the game's saved data goes to the server by itself, if the game gives it.</summary>
partial class RuvodBase
{
    const string BACKUP_RESERVE_PREF = "BACKUP_RESERVE", BACKUP_LASTTIME_PREF = "BACKUP_LASTTIME", BACKUP_INTERVAL_PREF = "BACKUP_INTERVAL",
        BACKUP_LASTDATE_PREF = "BACKUP_LASTDATE", BACKUP_AUTO_PREF = "BACKUP_AUTO";
    const long Day = 86_400_000;

    /// <summary>Seconds until the next try, by the failures before it.</summary>
    static readonly int[] pauses_ = [300, 600, 1800, 3600];

    public delegate byte[]? BackupDelegate();

    BackupDelegate? backupMethod_;
    long autoBackupInterval_;
    /// <summary>
    /// Not null from the start of a backup to the end of its pause, which keeps UpdateBackupReserve
    /// from starting a second one.
    /// </summary>
    JThread? thBackupThread_;
    int failedBackupCount_;

    static long Seconds => ClockTime.GetTime() / 1000;

    public bool IsAutoBackup
    {
        get => PlayerPrefs.GetInt(BACKUP_AUTO_PREF, 1) == 1;
        set
        {
            PlayerPrefs.SetInt(BACKUP_AUTO_PREF, value ? 1 : 0);
            PlayerPrefs.Save();
        }
    }

    /// <summary>Backs up every three to seven days, so that not all players come at once.</summary>
    public void SetBackupMethod(BackupDelegate? method) => SetBackupMethod(method, 3 * Day + Random.Shared.NextInt64(4 * Day));

    public void SetBackupMethod(BackupDelegate? method, long autoBackupInterval)
    {
        (backupMethod_, autoBackupInterval_) = (method, autoBackupInterval);
        // An interval already stored stays, so the random one drawn at a later start doesn't move
        // the due time. It is stored in seconds: three days are 259,200.
        if (!HasServer || autoBackupInterval <= 0 || PlayerPrefs.HasKey(BACKUP_INTERVAL_PREF)) return;
        PlayerPrefs.SetInt(BACKUP_INTERVAL_PREF, (int)(autoBackupInterval / 1000));
        PlayerPrefs.Save();
    }

    public long GetLastBackupTime() => PlayerPrefs.GetInt(BACKUP_LASTDATE_PREF) * 1000L;

    public void BackupUploadReserve()
    {
        if (!HasServer) return;
        PlayerPrefs.SetInt(BACKUP_RESERVE_PREF, 1);
        PlayerPrefs.Save();
    }

    /// <summary>Once a frame: is a backup due?</summary>
    public void UpdateBackupReserve()
    {
        if (thBackupThread_ != null || !start_ || backupMethod_ == null) return;
        if (autoBackupInterval_ > 0 && IsAutoBackup) ReserveAfterInterval();
        if (PlayerPrefs.GetInt(BACKUP_RESERVE_PREF) != 1) return;
        thBackupThread_ = new(Backup);
        thBackupThread_.Start();
    }

    void ReserveAfterInterval()
    {
        long now = Seconds, passed = now - PlayerPrefs.GetInt(BACKUP_LASTTIME_PREF, -1);
        // The first time nothing is known: the wait starts now and nothing is reserved. With
        // 259,200 stored, a backup falls due once 259,201 seconds have passed; a negative count
        // starts the wait anew.
        bool known = PlayerPrefs.HasKey(BACKUP_LASTTIME_PREF), due = known && passed > PlayerPrefs.GetInt(BACKUP_INTERVAL_PREF, (int)(autoBackupInterval_ / 1000));
        if (known && passed >= 0 && !due) return;
        PlayerPrefs.SetInt(BACKUP_LASTTIME_PREF, (int)now);    // also when the clock was set back
        if (due)
        {
            PlayerPrefs.SetInt(BACKUP_RESERVE_PREF, 1);
            // The used interval goes, and the next SetBackupMethod stores a new one; until then
            // autoBackupInterval_ counts.
            PlayerPrefs.DeleteKey(BACKUP_INTERVAL_PREF);
        }
        PlayerPrefs.Save();
    }

    /// <summary>A backup and the pause after it; the thread stays registered so long.</summary>
    void Backup()
    {
        int pause = 180;
        PlayerPrefs.DeleteKey(BACKUP_RESERVE_PREF);
        try
        {
            bool sent = BackupUpload();
            if (sent) failedBackupCount_ = 0;
            else
            {
                pause = 30;
                BackupUploadReserve();
            }
        }
        catch (Exception e) when (e is not ThreadEndException)
        {
            Log.Info(e);
            // The first failure waits 300 seconds, the second 600, the fourth and later ones 3600;
            // only a sent backup sets the count back.
            pause = pauses_[Math.Min(failedBackupCount_++, pauses_.Length - 1)];
            BackupUploadReserve();
        }
        JThread.Sleep(pause * 1000L);
        thBackupThread_ = null;
    }

    /// <summary>False if there is nothing to send.</summary>
    public bool BackupUpload()
    {
        byte[]? data = null;
        // An error in the game's own delegate counts as nothing to send and leads to the 30-second
        // pause, while an error in the connection goes up to Backup and its growing pauses.
        try
        {
            data = backupMethod_?.Invoke();
        }
        catch (Exception e) when (e is not ThreadEndException)
        {
            Log.Info(e);
        }
        if (data == null) return false;
        ConnectSaveSet(data);
        // Reached only if the upload didn't throw, so a failed one doesn't move the dates.
        PlayerPrefs.SetInt(BACKUP_LASTDATE_PREF, (int)Seconds);
        PlayerPrefs.SetInt(BACKUP_LASTTIME_PREF, (int)Seconds);
        PlayerPrefs.DeleteKey(BACKUP_RESERVE_PREF);
        PlayerPrefs.Save();
        Save();
        return true;
    }

    static string SaveServer => Config.Address(IsDevelopment ? Config.HOST_SAVE_DEVELOPMENT : Config.HOST_SAVE, "/");

    /// <summary>The host that keeps this player's data; "" for the ordinary one.</summary>
    public string ConnectSaveServer() =>
        Connect(SaveServer + "cgi/server.php" + MakeQuery("pid", Config.PID) + MakeQuery("userid", userId_)) is { } reply ? Text(reply) : "";

    public void ConnectSaveSet(byte[] data)
    {
        data = Compress(data, verify: true);
        string host = ConnectSaveServer() is var own and not "" ? Config.Address(own, "/") : SaveServer;
        Connect(host + "cgi/savedata.php" + MakeQuery("mode", "set") + MakeQuery("pkg", IApplication.GetCurrentApp().GetPackageName()) + MakeQuery("userid", userId_), data);
    }
}
