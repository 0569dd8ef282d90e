/*
 * Plays the screens for a linked account, a bonus and a game that changes devices, and takes
 * pictures on the way. Accounts saves a game, pushes StageForm as a stand for the buttons and then
 * runs Bonus and Move on top of it. Both need that form to be there: Bonus ends when it is on top
 * again, and Move presses a button that it draws. Move leaves the running game behind, waiting at
 * its end for a title screen whose service has started.
 */
using Brenquist.Server;
using system.migration;
using system.migration.ui;

namespace Brenquist.Play;

// The player's account, a bonus for other games, and a game that moves to another device.
static partial class OnlineScenario
{
    /// <summary>Shows what a hosting screen would, and hands its touches on.</summary>
    sealed class StageForm() : MyFormBase(0)
    {
        /// <summary>
        /// Runs the migration with this form as its host, so its state only advances while a
        /// StageForm is being updated.
        /// </summary>
        public override bool Update()
        {
            base.Update();
            MyMigration.GetInstance().Update(this);
            return true;
        }

        public override void Draw(Graphics g)
        {
            base.Draw(g);
            int width = view_.GetGameWidth(), middle = view_.GetGameHeight() / 2;
            Boxes.FillRect(g, 0, 0, width, view_.GetGameHeight(), Graphics.GetColorOfRGB(0xB4, 0xDC, 0xEC));
            // The buttons appear only when the migration's own drawing returns true; otherwise it
            // has the screen to itself.
            if (!MyMigration.GetInstance().Draw(g)) return;
            RankingForm.DrawButton(g, width / 2, middle + 50, 0, "1,234", RankingForm.PROC_TYPE_OPEN);
            LanguageForm.DrawButton(g, width / 2 - 60, middle, () => { });
            LoginForm.DrawButton(g, width / 2, middle);
            Migration.DrawButton(g, width / 2 + 60, middle);
        }

        /// <summary>
        /// The chain stops at the first handler that returns false, so one touch is not handed on
        /// to the next button.
        /// </summary>
        public override bool OnTouchEvent(TouchEvent e) => Migration.OnTouchEvent(e) && LoginForm.OnTouchEvent(e) && RankingForm.OnTouchEvent(e);
    }

    static void Accounts(Driver play, Action<string> show, TestServer server)
    {
        play.Do(() =>
        {
            AppData.GetInstance().NewGame(0, "Lumo");
            AppData.GetInstance().SaveGame();
        });
        Open(play, () => new StageForm());
        show("account-none");
        play.Do(() => RuvodAccount.UserObjectId = "obj1");
        play.Frames(2);
        show("account-linked");
        Bonus(play, show, server);
        Move(play, show, server);
    }

    static void Bonus(Driver play, Action<string> show, TestServer server)
    {
        // The second of delay keeps the loading screen up long enough for its picture three frames
        // after the key.
        server.Add("getBonus.php", "", request => new Reply(Replies.Ok("0|ok|AAAAAwAAABQAAAGXdCDcAAAAAAAAAAAHAAAAAA=="), DelayMs: 1000));
        Open(play, () => new InstallForm());
        play.Until(() => play.Machine.Device.Open.Any());
        show("bonus-list");
        play.Press(KeyCode.Return);
        play.Frames(3);
        show("bonus-loading");
        play.Until(() => Top is SubForm);
        play.Frames(3);
        show("bonus");
        play.Press(KeyCode.Return);
        play.Until(() => Top is StageForm);
    }

    static void Move(Driver play, Action<string> show, TestServer server)
    {
        // The sleep holds the request open so that moving-loading can be pictured before the form
        // closes.
        server.Add("migration.php", "start", _ =>
        {
            Thread.Sleep(1000);
            return (Reply?)null;    // the healthy answer, but slowly
        });
        // Locks lists in drawing order and StageForm draws the migration button last, so the last
        // place is the one to press.
        var (x, y) = play.Read(Locks)[^1];
        play.Do(() => play.Machine.Input.Send(InputKind.Move, x: x, y: y));
        // Press and release are sent apart, with three frames between them, to picture the button
        // while it is held down.
        play.Do(() => play.Machine.Input.Send(InputKind.Press, KeyCode.MouseLeft));
        play.Frames(3);
        show("moving-button");
        play.Do(() => play.Machine.Input.Send(InputKind.Release, KeyCode.MouseLeft));
        play.Until(() => Shows("ゲームデータを送る"));
        show("moving-menu");
        play.Press(KeyCode.DownArrow);
        play.Frames(2);
        show("moving-menu-receive");
        play.Press(KeyCode.UpArrow);
        play.Press(KeyCode.Return);
        play.Frames(3);
        show("moving-question");
        play.Press(KeyCode.Return);
        play.Frames(45);
        show("moving-loading");
        play.Until(() => Top is StageForm);
        play.Frames(2);
        show("moving-code");
        // No second device takes part, so the finished state is set by hand. It goes back to none
        // before the receiving half begins.
        play.Do(() => MyMigration.GetInstance().State = RuvodBase.MIGRATION_COMPLETE);
        play.Frames(2);
        show("moving-fetched");
        play.Do(() => MyMigration.GetInstance().State = RuvodBase.MIGRATION_NONE);

        Open(play, MigrationForm.CreateMigration);
        play.Until(() => Shows("ゲームデータを送る"));
        play.Press(KeyCode.DownArrow);
        play.Press(KeyCode.Return);
        play.Until(() => play.Machine.Device.Open.Any());
        show("moving-offer");
        // The label is looked up through the program's own translation, so the same step works in
        // both languages.
        play.Click(play.Read(() => Language.LT("ｺｰﾄﾞ入力")));
        play.Frames(5);
        play.Type("XY98ZW76");
        show("moving-code-asked");
        play.Press(KeyCode.Return);
        play.Until(() => play.Machine.Device.Open.Any());
        show("moving-received");
        play.Press(KeyCode.Return);

        // The program has begun anew, and its service greets the player with an advert.
        play.Until(() => Top is system.form.LineupForm);
        play.Frames(45);
        play.Press(KeyCode.Return);
        play.Until(() => Top is TitleForm && RuvodService.GetInstance().IsStart());
    }

    /// <summary>
    /// Compares whole drawn texts with the translated one; a text that is drawn in pieces does not
    /// match.
    /// </summary>
    static bool Shows(string text) => Machine.Current.Shown.Describe().Any(drawn => drawn.Text == Language.LT(text));
}
