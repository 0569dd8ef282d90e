namespace Brenquist.Game.Tests.menus;

public class ControllerWordTests
{
    [Theory]
    [InlineData("ja-JP", "クリック")]
    [InlineData("en-US", "Click")]
    public void ControllersHaveWordsOfTheirOwnAndTheMouseGetsItsOwnBack(string locale, string mouse)
    {
        const string button = "<btn=0>", corridor = "これから通路を敷きます!!<br>敷き始めたい場所をタッチで決めると、そのままドラッグで廊下を伸ばせます。";
        using var program = new GameProgram(locale);
        program.LoadTables();
        string growing = AppData.GetInstance().manualTexts_.First(page => page.Contains(mouse, StringComparison.OrdinalIgnoreCase));
        foreach (string text in (string[])[corridor, growing])
        {
            foreach (var (press, said, unsaid) in ((KeyCode, string, string)[])[(KeyCode.LeftArrow, mouse, button), (KeyCode.PadLeft, button, mouse), (KeyCode.LeftArrow, mouse, button)])
            {
                program.Machine.Input.Send(InputKind.Press, press);
                program.Frames(2);
                program.Machine.Input.Send(InputKind.Release, press);
                program.Frames(2);
                string shown = Language.TranslateText(text)!;
                Assert.Contains(said, shown, StringComparison.OrdinalIgnoreCase);
                Assert.DoesNotContain(unsaid, shown, StringComparison.OrdinalIgnoreCase);
            }
        }
    }
}
