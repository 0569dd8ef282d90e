using System.Text;
using system.install;
using system.install.ui;

namespace system.form;

/// <summary>
/// The way to a bonus for other games, in pages that each do one thing and close: ask the account service for a code, show
/// its list of games in the browser, then ask whether there is a bonus.
/// </summary>
/// <param name="type">What this page does.</param>
/// <param name="arg">The list's address, or the code.</param>
public class InstallForm(int type = InstallForm.TYPE_INSTALL_BONUS, string arg = "") : MyFormBase(FORMID_INSTALL_BONUS)
{
    public const int FORMID_INSTALL_BONUS = 905;
    public const int TYPE_INSTALL_BONUS = 0, TYPE_NO_INSTALL = 1, TYPE_BOOT_WAIT = 2, TYPE_WEB_VIEW = 3;

    const int HalfCovered = 128;

    readonly Worker worker_ = new();
    bool begun_;

    /// <summary>Left by the job, if it succeeded.</summary>
    Action outcome_ = () => { };

    public static InstallForm CreateWeb(string url) => new(TYPE_WEB_VIEW, url);
    public static InstallForm MakeInstallBootWait(string code) => new(TYPE_BOOT_WAIT, code);

    static MyInstall Bonuses => MyInstall.GetInstance();

    public override string ToString() => $"InstallForm:{type}";

    public override bool Init()
    {
        base.Init();
        SetSoftLabel(null, null, null, null);    // the keys would lie over the sign of loading
        return true;
    }

    public override bool Update()
    {
        base.Update();
        switch (worker_.Take())
        {
            case Worker.THSTATE_NONE when !begun_:
                begun_ = true;
                Begin();
                break;
            case Worker.THSTATE_SUCCESS:
                outcome_();
                Pop();
                break;
            case Worker.THSTATE_FAILURE:
                Log.Info(worker_.Exception);
                Pop();
                break;
        }
        return true;
    }

    void Begin()
    {
        switch (type)
        {
            case TYPE_INSTALL_BONUS:
                Bonuses.Save();
                if (LoginForm.IsLogined()) worker_.Start(type, AskCode);
                else
                {
                    new LoginForm(-1).OpenLoginPage();
                    Pop();
                }
                break;
            case TYPE_BOOT_WAIT:
                worker_.Start(type, AskBonus);
                break;
            case TYPE_NO_INSTALL:
                Open(RuvodClub.SITE_URL);
                Pop();
                break;
            case TYPE_WEB_VIEW:
                if (!Open(arg))
                {
                    Pop();
                    break;
                }
                // The page lies beside the game and doesn't tell when it closes.
                var dialog = new Dialog(Dialog.DIALOG_INFO, "ﾒｯｾｰｼﾞ");
                dialog.SetText("ブラウザで手続きがすんだら「了解」を押してください。");
                dialog.Show(_ => Pop());
                break;
            default:
                Pop();
                break;
        }
    }

    bool Open(string page)
    {
        bool opened = Canvas.OpenBrowser(page);
        if (!opened) Push(RuvodText.LT("通信に失敗しました"));
        return opened;
    }

    static string Address(string page, string code) => Config.RUVOD_ACOUNT_SERVER + page + "?code=" + code +
        RuvodBase.MakeQuery("tmzone", JTimeZone.GetDefault().GetID());

    static string Ask(string address) =>
        Encoding.UTF8.GetString(RuvodBase.Connect(address, Bonuses.WriteSendData(LoginForm.GetUsrObjId())) ?? []);

    void AskCode()
    {
        string code = Ask(Config.RUVOD_ACOUNT_SERVER + "recv_app_data/oneTimePassword.php?tmtyp=1");
        if (code == "") throw new IOException("no code");
        outcome_ = () =>
        {
            // The later one opens below: first comes the list, then the bonus.
            Push(CreateWeb(Address("installList.php", code)));
            if (Bonuses.EnableTodayBonus()) Push(MakeInstallBootWait(code));
        };
    }

    void AskBonus()
    {
        string reply = Ask(Address("recv_app_data/getBonus.php", arg) + RuvodBase.MakeQuery("_lh", Language.GetLanguageCode()));
        outcome_ = Bonuses.Save;
        if (reply == "") return;
        string[] parts = reply.Split('|');
        if (parts.Length < 3) throw new IOException("no bonus in " + reply);
        var result = new IbResult(JInteger.ParseInt(parts[0]), parts[1]);
        var bonus = new BonusItem(Base64.Decode(parts[2]) ?? throw new IOException("a damaged bonus"));
        outcome_ = () =>
        {
            Bonuses.ibResult_ = result;
            if (!Bonuses.EnableBonusItemData(bonus))
            {
                Bonuses.Save();
                return;
            }
            Bonuses.SetIbBonus(bonus);
            Bonuses.ExecuteApplyBonus(bonus);
        };
    }

    public override void Draw(Graphics g)
    {
        base.Draw(g);
        if (Active() && worker_.State != Worker.THSTATE_NONE) formMan_.DrawLoading(g, HalfCovered, Graphics.BLACK, LT("読込中"));
    }
}
