/*
 * Opens the engine's question, list and entry panels over an empty SkyProgram and checks what each
 * of them answers. The local Ask makes the program put the question during an update, while the
 * scenario goes on, takes the picture and answers by mouse or keys. The answer arrives in a shared
 * variable that is checked afterwards. The last part closes the window and so ends the program.
 */
namespace Brenquist.Play;

/// <summary>The engine's own panels, by keyboard and mouse.</summary>
static class PanelScenarios
{
    public static int Panels()
    {
        SkyProgram program = null!;
        return Driver.Run(new() { Title = "Brenquist", Clock = new StepClock() }, machine => program = new(machine), play =>
        {
            var device = play.Machine.Device;
            int answer = -9;
            void Ask(Func<int> ask)
            {
                // Answers count from 0, so -9 shows that none has come yet.
                answer = -9;
                play.Read(() => program.Updating = () =>
                {
                    // Cleared before asking, because ask returns only when the panel is answered
                    // and must not be put again by a later update.
                    program.Updating = null;
                    answer = ask();
                });
                play.Frames(2);
            }

            Ask(() => device.Ask("確認", "この売り場を閉めますか？\n商品は倉庫へもどります。", "はい", "いいえ"));
            play.Picture("panel-question");
            play.Click("いいえ");
            play.Check.Same("clicked no", 1, answer);

            // The text is repeated to fill many lines. One step to the right then goes from the
            // first button, 0, to the second, 1.
            Ask(() => device.Ask("Save", string.Join(" ", Enumerable.Repeat("The store could not be saved because the disk is full.", 12)), "Retry", "Elsewhere", "Cancel"));
            play.Picture("panel-long");
            play.Press(KeyCode.RightArrow);
            play.Press(KeyCode.Return);
            play.Check.Same("chosen by keys", 1, answer);

            Ask(() => device.Ask("", "どこで続けますか？", "このコンピューターに保存されているゲーム", "つづきから", "はじめから", "もどる"));
            play.Picture("panel-many");
            play.Click("はじめから");
            play.Check.Same("one of many", 2, answer);

            // The list starts on row 1, so an answer of 0 can only come from the click.
            Ask(() => device.Choose("Language / 言語", ["日本語", "English"], 1));
            play.Picture("panel-list");
            play.Click("日本語");
            play.Check.Same("chosen row", 0, answer);

            // Hands back the entry at once, and its Result is read after Return has closed the
            // panel.
            TextEntry entry = play.Read(() => device.Enter("お店の名前", "あおぞら", "決定", "やめる", 10));
            play.Frames(1);
            play.Picture("panel-suggestion");
            play.Press(KeyCode.End);
            play.Type("百貨店");
            play.Picture("panel-entry");
            // The text has seven letters, so its middle lies in the fourth and the caret lands
            // after the third: the dot comes between ぞ and ら.
            play.Click("あおぞら百貨店");    // the caret goes into the middle
            play.Type("・");
            play.Press(KeyCode.Return);
            play.Check.Same("entered", "あおぞ・ら百貨店", entry.Result);

            play.Window(InputKind.Resize, 480, 800);
            Ask(() => device.Ask("Kaufhaus", "Ein schmales Fenster.", "Weiterspielen", "Speichern", "Zurück"));
            play.Picture("panel-narrow");
            // Escape counts as the last button, here 2.
            play.Press(KeyCode.Escape);
            play.Check.Same("back", 2, answer);

            device.Toast("ゲームを保存しました。");
            device.Toast("Saved: " + string.Join(" ", Enumerable.Repeat("all shops", 8)));
            play.Frames(2);
            play.Picture("toasts");

            // Once more on the close button, while the program asks whether to end: nobody has to argue with a window.
            play.Read(() => program.Closing = () => device.Ask("", "終了しますか？", "はい", "いいえ"));
            // The first close request only brings up the question, and Escape answers it with its
            // last button, so the program goes on.
            play.Window(InputKind.Close);
            play.Frames(2);
            play.Press(KeyCode.Escape);
            play.Check.Same("asked and refused", false, play.Read(() => play.Machine.Ending));
            play.Window(InputKind.Close);
            play.Frames(2);
            // The question is open again from the close request before; this second one ends the
            // program without an answer.
            play.Ends(() => play.Window(InputKind.Close));
        });
    }
}
