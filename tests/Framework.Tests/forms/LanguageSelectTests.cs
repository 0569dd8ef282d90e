/*
 * Opens the language panel through RuvodPlugin, moves the selection with one key, confirms it and
 * reads the answer back from the plugin. Press drives each step: it clicks the key, runs a program
 * frame, and only then lets the form manager execute and draw. The Config flags are static, so the
 * constructor sets them and Dispose puts them back.
 */
namespace Brenquist.Framework.Tests.forms;

public sealed class LanguageSelectTests : IDisposable
{
    readonly host.Program program = new host.Program().Begin();
    readonly FormManagerBase manager = new();
    /// <summary>
    /// Field initialisers run before the constructor body, so this holds the value from before
    /// DEBUG is switched off.
    /// </summary>
    readonly bool debug = Config.DEBUG;

    public LanguageSelectTests()
    {
        Canvas.GetInstance().SetSurfaceManager(new host.TouchScreen(new host.TestSurface()));
        (Config.FORM_LANGUAGESELECT, Config.DEBUG) = (true, false);
    }

    public void Dispose()
    {
        (Config.FORM_LANGUAGESELECT, Config.DEBUG) = (false, debug);
        program.Dispose();
    }

    void Press(int key)
    {
        Canvas.GetInstance().KeyClick(key);
        program.Frames(1);
        manager.Execute();
        manager.OnDraw();
    }

    /// <summary>
    /// Moves wrap round: with 7 rows, down from 5 lands on 0 and up from 1 on 6, while with 6 rows,
    /// right from 2 stays on 2.
    /// </summary>
    [Theory]
    [InlineData(7, 5, Canvas.KEY_DOWN, "0")]
    [InlineData(7, 0, Canvas.KEY_LEFT, "6")]
    [InlineData(7, 1, Canvas.KEY_UP, "6")]
    [InlineData(6, 5, Canvas.KEY_DOWN, "0")]
    [InlineData(6, 0, Canvas.KEY_UP, "5")]
    [InlineData(6, 2, Canvas.KEY_RIGHT, "2")]
    public void TheChosenRowIsTheAnswer(int count, int now, int key, string answer)
    {
        RuvodPlugin.StartLanguagePanel([.. Enumerable.Range(0, count).Select(i => $"Language {i}")], now, null, 0);
        Assert.IsType<LanguageSelectForm>(manager.GetTopForm());
        Assert.Empty(program.Asked);
        manager.Execute();
        Press(key);
        Press(Canvas.KEY_SELECT);
        Assert.Equal(new[] { answer, null }, RuvodPlugin.GetLanguagePanelResult()!.AsEnumerable());
        // The first read uses the answer up, so the second gets two nulls.
        Assert.Equal(new string?[2], RuvodPlugin.GetLanguagePanelResult()!.AsEnumerable());
        Assert.Equal(0, manager.GetFormsNum());
    }
}
