/*
 * Builds the address of each small request from a script name and key-value pairs, sends it
 * through Connect or HttpConnect, and turns the reply into what the caller needs. Common puts the
 * common server's host in front, and Query appends the pairs in the order given. Scores, notices
 * and migration stop at once in OfflineMode; the advert and language pack calls don't ask for it
 * here.
 */
using System.Globalization;
using System.Text;
using ruvod.vavoz.system.notification.ui;

namespace ruvod.vavoz.system;

/// <summary>The small requests, one operation each.</summary>
partial class RuvodBase
{
    /// <summary>
    /// Without a common server the bare script name is left, the same form in which
    /// regist_score.php and its like are passed on.
    /// </summary>
    static string Common(string file) => GetCommonServer() is var host and not "" ? host + "com/cgi/" + file : file;

    static string Query(string cgi, params ReadOnlySpan<(string Key, string? Value)> values)
    {
        foreach (var (key, value) in values) cgi += MakeQuery(key, value);
        return cgi;
    }

    // Adverts.
    public byte[][]? ConnectLineupList(string time)
    {
        if (!IsUpdateLineup) return null;
        var records = Connect(Query(Common("lineup.php"), ("mode", "list"), ("time", time)), null, split: true, autoLogin: false);
        // An empty list becomes null, so the caller has one case for nothing new.
        return records is { Length: > 0 } ? records : null;
    }

    public byte[][]? ConnectLineupImage(string files) =>
        Connect(Query(Common("lineup.php"), ("mode", "img"), ("files", files)), null, split: true, autoLogin: false);

    // Scores.
    public byte[]? ConnectRegistScore(string m, string s, string r, string all) =>
        OfflineMode ? null : Connect(Query("regist_score.php", ("m", m), ("s", s), ("r", r), ("all", all)));

    public byte[]? ConnectGetScore(string m) => OfflineMode ? null : Connect(Query("get_score.php", ("m", m)));
    public byte[]? ConnectRanking(string m, string r, string p) => OfflineMode ? null : Connect(Query("ranking.php", ("m", m), ("r", r), ("p", p)));

    // Notices to friends.
    /// <summary>Tells where notices for this player go. Never logs in: it is part of what follows a login.</summary>
    public void ConnectNotificationRegist(string gcmId)
    {
        if (OfflineMode) return;
        HttpConnect(MakeUrl(Query("notification.php", ("friendid", friendId_), ("mode", "regist"), ("gcmid", gcmId))), null, true);
    }

    public void ConnectNotificationSend(string friendId, string text, string? key)
    {
        if (OfflineMode) return;
        // Only a manager that exists and has push turned off stops the notice; with no instance it
        // is sent. The text travels as the body, the rest in the query.
        if (NotifyManager.instance_ is { pushEnable_: false })
        {
            Log.Info("プッシュ通知が無効になっています。RuvodBase.SetPushNotification で有効にしてください。");
            return;
        }
        Connect(Query("notification.php", ("friendid", friendId_), ("mode", "send"), ("to_friendid", friendId), ("key", key)), Encoding.UTF8.GetBytes(text));
    }

    // Moving to another device: nothing, the data waits on the server, it was fetched.
    public const int MIGRATION_NONE = -1, MIGRATION_START = 0, MIGRATION_COMPLETE = 1;

    /// <summary>
    /// Shared by the migration steps. The start has no pw yet, as its reply brings the code; only
    /// the check fills back_userid.
    /// </summary>
    byte[]? ConnectMigration(string mode, string? pw, byte[]? body = null, string? user = null) =>
        OfflineMode ? null : Connect(Query("migration.php", ("mode", mode), ("pw", pw), ("back_userid", user)), body);

    /// <summary>
    /// No reply gives −1, the value of MIGRATION_NONE, so being offline looks like having no
    /// migration.
    /// </summary>
    int AskMigration(string mode, string pw) => ConnectMigration(mode, pw) is { } reply ? JInteger.ParseInt(Text(reply)) : -1;

    /// <summary>Leaves the data on the server; the answer is the code for the other device.</summary>
    public string? ConnectMigrationStart(byte[] data) => ConnectMigration("start", null, data) is { } reply ? Text(reply) : null;
    public byte[]? ConnectMigrationRead(string pw) => Expand(ConnectMigration("read", pw));
    public int ConnectMigrationComplete(string pw) => AskMigration("complete", pw);
    public int ConnectMigrationCancel(string pw) => AskMigration("cancel", pw);
    public int ConnectMigrationState(string pw) => AskMigration("state", pw);

    /// <summary>When the data was fetched; −1 if it wasn't.</summary>
    public long ConnectMigrationCheck(string pw, int backUserid) =>
        ConnectMigration("check", pw, user: $"{backUserid}") is { } reply &&
        long.TryParse(Text(reply), NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out long time) && time > 0 ? time : -1;

    // Language packs that players share.
    public bool ConnectLangPackCheck(string file, int ver, int hash) =>
        Connect(Query(Common("langpack.php"), ("mode", "check"), ("file", file), ("ver", $"{ver}"), ("hash", $"{hash}"))) is { } reply && JInteger.ParseInt(Text(reply)) == 1;

    /// <summary>
    /// The pack itself is the body, in UTF-8; file, ver and hash go in the query just as in the
    /// check, so both name a pack in the same way.
    /// </summary>
    public void ConnectLangPackSet(string file, int ver, int hash, string data) =>
        Connect(Query(Common("langpack.php"), ("mode", "set"), ("file", file), ("ver", $"{ver}"), ("hash", $"{hash}")), Encoding.UTF8.GetBytes(data));

    /// <summary>
    /// Asks by the default locale of the device; the other overload names both languages itself.
    /// </summary>
    public byte[][]? ConnectLangPackLib() => Connect(Query(Common("langpack.php"), ("mode", "lib"), ("lang", $"{JLocale.GetDefault()}")), split: true);
    public byte[][]? ConnectLangPackLib(string fromLang, string toLang) =>
        Connect(Query(Common("langpack.php"), ("mode", "lib"), ("from", fromLang), ("lang", toLang)), split: true);

    /// <summary>Shows a shared pack in the browser, beside another one if that is named.</summary>
    public bool ConnectLangPackWeb(string file, string? copyFile)
    {
        // These names go into the address without MakeQuery, so ordinary and full-width spaces are
        // cut out: "my pack" becomes "mypack".
        static string Plain(string name) => name.Replace(" ", "").Replace("\u3000", "");
        return Canvas.OpenBrowser(Common("langpack.php") + "?file=" + Plain(file) + (copyFile == null ? "" : "&file2=" + Plain(copyFile)));
    }
}
