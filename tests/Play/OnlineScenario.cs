/*
 * Runs the whole program against a TestServer in this process and leads it from one group of
 * screens to the next. Run prepares the replies, connects the server, starts Main under the Driver
 * and calls the parts in a fixed order on one running program. They share Top, Open and Locks for
 * reaching forms and buttons, and opened for the last page meant for the browser. Each part leaves
 * the title on top for the next, except DeleteAccount, which ends the program and must therefore
 * come last.
 */
using Brenquist.Server;

namespace Brenquist.Play;

/// <summary>The screens that only a build with a server has, against one on this machine.</summary>
static partial class OnlineScenario
{
    /// <summary>As after signing in to the platform's game service.</summary>
    sealed class SignedIn : SocialForm
    {
        /// <summary>
        /// Answers the form's own question, so the menu opens without an account of any service.
        /// </summary>
        protected override bool IsLogin() => true;
    }

    /// <summary>The page that the browser was asked for last.</summary>
    static string opened = "";

    /// <summary>
    /// The two runs differ in the shape of the window as well: a wide one here, an upright one for
    /// English.
    /// </summary>
    public static int Japanese() => Run("ja-JP", 1280, 720);
    public static int English() => Run("en-US", 480, 800);

    static int Run(string locale, int width, int height)
    {
        using var server = new TestServer();
        Replies.Fill(server);
        server.Connect();
        // The delay keeps the sending screen of Support visible for its picture.
        server.Add("save.php", "", _ => new Reply(Replies.Ok(), DelayMs: 1000));
        return Driver.Run(new() { Title = "Brenquist", Clock = new StepClock(), Locale = locale, Width = width, Height = height }, machine =>
        {
            // Takes the place of a browser: the address is only noted, and true reports it as
            // opened.
            machine.Device.Opening = page =>
            {
                opened = page;
                return true;
            };
            return new Main();
        }, play =>
        {
            // Gives the name of the top form, or "nowhere" while there is no form manager or no
            // form yet.
            play.Where = () => FormManagerBase.instance_?.GetTopForm()?.ToString() ?? "nowhere";
            play.Do(() => system.friend.ui.MyFriend.GetInstance().SetFriendName("Mina"));    // or the start asks for it
            play.Until(() => Top is TitleForm && RuvodService.GetInstance().IsStart());
            // Only the language goes into the name: "shop-list" under ja-JP becomes
            // online-ja-shop-list.
            void Show(string name) => play.Picture($"online-{locale[..2]}-{name}");

            Shop(play, Show);
            Support(play, Show);
            Matches(play, Show, server);
            Rankings(play, Show);
            Friends(play, Show, server);
            Accounts(play, Show, server);
            DeleteAccount(play, Show, server);
        });
    }

    /// <summary>
    /// While no form is up, a test such as Top is TitleForm is simply false, but calling a member
    /// on it fails.
    /// </summary>
    static FormBase Top => FormManagerBase.instance_.GetTopForm()!;

    /// <summary>
    /// Takes a function and not a form, so that the form is made inside Do, in the same step that
    /// pushes it.
    /// </summary>
    static void Open(Driver play, Func<FormBase> page)
    {
        play.Do(() => Top.Push(page()));
        play.Frames(3);
    }

    static void Support(Driver play, Action<string> show)
    {
        play.Do(() => AppData.GetInstance().SendSaveData("test"));
        play.Frames(3);
        show("support-waiting");
        play.Press(KeyCode.Return);
        play.Frames(3);
        show("support-sending");
        // The wait ends when one of the device's own panels is open, here the one that reports the
        // result.
        play.Until(() => play.Machine.Device.Open.Any());
        show("support-sent");
        play.Press(KeyCode.Return);
        play.Until(() => Top is TitleForm);
    }

    static void Rankings(Driver play, Action<string> show)
    {
        Open(play, () => new SocialForm());
        show("social-signed-out");
        play.Press(KeyCode.Return);
        play.Frames(5);
        show("social-hint");
        // Two forms lie over the title, the hint and the page beneath it, so two are taken off.
        play.Do(() => FormManagerBase.instance_.Pop());
        play.Frames(3);
        play.Do(() => FormManagerBase.instance_.Pop());
        play.Frames(3);
        play.Do(() =>
        {
            // The menu of SignedIn is opened after these rows are set; their fields are parted by
            // tabs.
            ruvod.vavoz.system.social.Leaderboard.SetData(["0\tstore", "1\tmoney\t1\tMoney"]);
            ruvod.vavoz.system.social.Achievement.SetData(["0\tfirst", "1\tsecond"]);
        });
        Open(play, () => new SignedIn());
        show("social-menu");
        play.Press(KeyCode.DownArrow);
        play.Press(KeyCode.Return);
        play.Frames(2);
        show("social-loading");
        play.Frames(20);
        show("social-result");
        play.Do(() => FormManagerBase.instance_.Pop());
        play.Frames(3);
    }

    /// <summary>The last one: it empties the records and ends the program.</summary>
    static void DeleteAccount(Driver play, Action<string> show, TestServer server)
    {
        // The first attempt is refused, and late, so that both the sending screen and the refusal
        // can be pictured.
        server.Add("user_operation.php", "", _ => new Reply(Replies.Refused(9, "Not now"), DelayMs: 1000));
        Open(play, () => new AccountDeleteForm(AccountDeleteForm.TYPE_GAME_ACCOUNT, "delete", null, GameView.ID_DLGSEL, GameView.ID_DLGPAGE));
        show("delete-question");
        // Left moves to the answer that goes on; the last question below is answered the same way.
        play.Press(KeyCode.LeftArrow);
        play.Press(KeyCode.Return);
        play.Frames(3);
        show("delete-locks");
        // The places are read once, before the first click, so locks that change on being touched
        // do not disturb the loop.
        foreach (var (x, y) in play.Read(Locks)) play.Click(x, y);
        play.Frames(2);
        show("delete-open");
        play.Click(play.Read(() => Language.LT("アカウント削除")));
        play.Frames(3);
        show("delete-last-question");
        play.Press(KeyCode.LeftArrow);
        play.Press(KeyCode.Return);
        play.Frames(2);
        show("delete-sending");
        play.Until(() => Top is DialogForm);
        play.Frames(3);
        show("delete-refused");
        // The consent has to be in place before Return leaves the refusal, because the wait below
        // ends only when the saved record is empty.
        server.Add("user_operation.php", "", Replies.Ok());
        play.Press(KeyCode.Return);
        play.Frames(3);
        play.Until(() => RecordStore.ReadRecord(AppData.RS_SYSTEM, AppData.RSSYS_SYSSAVE).Length == 0);
        play.Frames(3);
        show("delete-done");
        // This key press ends the program, so it is handed to Ends and nothing is played after it.
        play.Ends(() => play.Press(KeyCode.Return));
    }

    /// <summary>
    /// Gives the centre of each drawn piece of the accounts picture, in drawing order: one at x 100
    /// that is 40 wide gives 120. Callers rely on that order to pick a button, and the picture has
    /// to be loaded.
    /// </summary>
    static (float X, float Y)[] Locks()
    {
        const int accounts = 5;
        var picture = Dovezudu.resource.img[accounts]?.GetTexture();
        return [.. Machine.Current.Shown.Describe().Where(drawn => drawn.Texture == picture).Select(drawn => (drawn.X + drawn.Width / 2, drawn.Y + drawn.Height / 2))];
    }
}
