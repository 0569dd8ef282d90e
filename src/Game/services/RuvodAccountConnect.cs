using System.Text;

namespace system;

/// <summary>
/// Leaves the code of a moving game with the player's account on the web, so that another device with the same account can
/// offer it. Without an account, or an answer, there is just nothing to offer.
/// </summary>
public class RuvodAccountConnect
{
    const string NothingThere = "-99";

    static RuvodAccountConnect? instance_ { get => Only<RuvodAccountConnect>.Value; set => Only<RuvodAccountConnect>.Value = value; }

    public static RuvodAccountConnect GetInstance() => instance_ ??= new();

    /// <summary>Has the account service taken the code?</summary>
    public bool SendRuvodAccountMigData(string passward) => Ask("start", passward) != "";

    /// <summary>The sender's user id, the code, and when it was made, in seconds; null for none.</summary>
    public string[]? GetRuvodAccountMigData() =>
        Ask("read", null) is not NothingThere and var reply && StringUtil.Split(reply, ",") is { Length: 3 } fields ? fields : null;

    static string Ask(string mode, string? code)
    {
        if (!LoginForm.IsLogined()) return "";
        try
        {
            string address = Config.RUVOD_ACOUNT_SERVER + "external/migration.php" + RuvodBase.MakeQuery("mode", mode) + RuvodBase.MakeQuery("pw", code);
            return StringUtil.GetString(RuvodBase.Connect(address, Encoding.UTF8.GetBytes(LoginForm.GetUsrObjId())) ?? []);
        }
        catch (Exception e) when (e is not ThreadEndException)
        {
            Log.Info(e.Message);
            return "";
        }
    }
}
