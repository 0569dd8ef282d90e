/*
 * Hands a bonus request to the plugin and turns its raw answer of three texts into an IbResult
 * and, if one was packed, a BonusItem. LaunchBonusFlow does this through Ask, which a subclass can
 * override. The listener runs before LaunchBonusFlow returns, so InstallManager can look at the
 * outcome on its very next line.
 */
namespace system.install.ui;

/// <summary>Asks the maker's bonus program on the same device. A computer has none, and says so.</summary>
public class IbHelper
{
    public const int RESPONSE_RESULT_OK = 0, RESPONSE_RESULT_USER_CANCELED = 1, RESPONSE_RESULT_ERROR = 2, RESPONSE_RESULT_BONUS_ALREADY_RECEIVED = 3;
    public const int IBHELPER_BAD_RESPONSE = -1, IBHELPER_ACTIVITY_NOT_FOUND_EXCEPTION = -2, IBHELPER_USER_CANCELLED = -3,
        IBHELPER_UNKNOWN_INSTALL_BONUS_RESPONSE = -4, IBHELPER_UNKNOWN_ERROR = -5;

    const string Unreadable = "Failed to read install bonus data.";

    public delegate void OnIbBonusFinished(IbResult result, BonusItem? bonus);

    bool debugLog_;

    public void EnableDebugLogging(bool enable) => debugLog_ = enable;

    public void LogDebug(string msg)
    {
        if (debugLog_) Log.Info(msg);
    }

    public void LogError(string msg) => LogDebug("Install bonus error: " + msg);

    /// <summary>Response, message and packed bonus.</summary>
    protected virtual string?[] Ask(string data, int requestCode) => RuvodPlugin.LaunchBonusFlow(data, requestCode);

    public void LaunchBonusFlow(string data, int requestCode, OnIbBonusFinished? listener)
    {
        string?[] answer = Ask(data, requestCode);
        IbResult result;
        BonusItem? bonus = null;
        // An answer with fewer than three entries, or a first entry that is no number, ends as
        // IBHELPER_BAD_RESPONSE without a bonus. Ask stands outside, so its exceptions reach the
        // caller and not the listener.
        try
        {
            result = new(JInteger.ParseInt(answer[0]!), answer[1] ?? "");
            if (answer[2] is { } packed) bonus = new(packed);
        }
        catch (Exception e) when (e is not ThreadEndException)
        {
            Log.Info(Unreadable, e);
            result = new(IBHELPER_BAD_RESPONSE, Unreadable);
        }
        listener?.Invoke(result, bonus);
    }
}
