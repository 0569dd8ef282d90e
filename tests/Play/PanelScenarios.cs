using Brenquist.Engine;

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
                answer = -9;
                play.Read(() => program.Updating = () =>
                {
                    program.Updating = null;
                    answer = ask();
                });
                play.Frames(2);
            }

            Ask(() => device.Ask(3, "確認", "この売り場を閉めますか？\n商品は倉庫へもどります。", ["はい", "いいえ"]));
            play.Picture("panel-question");
            play.Click("いいえ");
            play.Check.Same("clicked no", 8, answer);

            Ask(() => device.Ask(4, "Save", string.Join(" ", Enumerable.Repeat("The store could not be saved because the disk is full.", 12)), ["Retry", "Elsewhere", "Cancel"]));
            play.Picture("panel-long");
            play.Press(KeyCode.RightArrow);
            play.Press(KeyCode.Return);
            play.Check.Same("chosen by keys", 8, answer);

            Ask(() => device.Choose("Language / 言語", ["日本語", "English"], 1));
            play.Picture("panel-list");
            play.Click("日本語");
            play.Check.Same("chosen row", 0, answer);

            TextEntry entry = play.Read(() => device.Enter("お店の名前", "あおぞら", "決定", "やめる", 10));
            play.Frames(1);
            play.Type("百貨店");
            play.Picture("panel-entry");
            play.Press(KeyCode.Return);
            play.Check.Same("entered", "あおぞら百貨店", entry.Result);

            device.Toast("ゲームを保存しました。");
            device.Toast("Saved");
            play.Frames(2);
            play.Picture("toasts");
        });
    }
}
