namespace Brenquist.Framework.Tests.host;

public class DeviceTests
{
    [Theory]
    [InlineData(Dialog.DIALOG_INFO, "A,B", 0, 1, "A")]
    [InlineData(Dialog.DIALOG_ERROR, null, 0, 1, "了解")]
    [InlineData(Dialog.DIALOG_YESNO, null, 1, Dialog.BUTTON_NO, "はい,いいえ")]
    [InlineData(Dialog.DIALOG_YESNOCANCEL, null, 2, Dialog.BUTTON_CANCEL, "はい,いいえ,中止")]
    [InlineData(5, "A,B,C", 2, 2, "A,B,C")]
    public void ADialogOfEachKind(int kind, string? captions, int pressed, int answer, string shown)
    {
        using var program = new Program().Begin();
        program.Answer = new(pressed);
        var dialog = new Dialog(kind, "title");
        dialog.SetText("A<br>B\tnot a link");
        dialog.SetButtons(captions?.Split(','));
        Assert.Equal(answer, dialog.Show());
        var asked = Assert.Single(program.Asked);
        Assert.Equal(("title", "A\nB", shown), (asked.Title, asked.Text, string.Join(',', asked.Captions)));
    }

    [Fact]
    public void ATypedTextOrTheOldOne()
    {
        using var program = new Program().Begin();
        program.Answer = new(0, "new");
        Assert.Equal(new string?[] { "new", "new" }, RuvodPlugin.ShowFepPanel("", "old", 0, "yes", "no", 14));
        program.Answer = new(1, "new");
        Assert.Equal(new string?[] { null, "old" }, RuvodPlugin.ShowFepPanel("", "old", 0, "yes", "no", 14));
    }

    /// <summary>The layout below a text field must not jump while somebody types.</summary>
    [Fact]
    public void TheScreenKeepsItsSizeWhileTheGameWaitsForAText()
    {
        using var program = new Program().Begin();
        program.Answer = null;
        RuvodPlugin.StartFepPanel("", "old", 0, "yes", "no", 14);
        program.Machine.Input.Send(InputKind.Resize, x: 480, y: 800);
        program.Frames(1);
        Assert.False(RuvodPlugin.IsFepPanelFinish());
        Assert.Equal(1280, RuvodPlugin.GetWidth());
        program.Machine.Input.Send(InputKind.Press, KeyCode.Return);
        program.Frames(1);
        Assert.True(RuvodPlugin.IsFepPanelFinish());
        Assert.Equal(new string?[] { "old", "old" }, RuvodPlugin.GetFepPanelResult());
        Assert.Equal(480, RuvodPlugin.GetWidth());
    }

    [Fact]
    public void AChosenLanguage()
    {
        using var program = new Program().Begin();
        program.Answer = new(1);
        RuvodPlugin.StartLanguagePanel(["日本語", "English"], 0, null, 0);
        Assert.Equal(new string?[] { "1" }, RuvodPlugin.GetLanguagePanelResult());
        program.Answer = new(-1);
        RuvodPlugin.StartLanguagePanel(["日本語", "English"], 0, null, 0);
        Assert.Equal(new string?[] { null }, RuvodPlugin.GetLanguagePanelResult());
    }

    [Theory]
    [InlineData(3000, 1000, true, 2500, 1000)]
    [InlineData(3000, 1000, false, 3000, 1000)]
    [InlineData(1000, 1000, false, 1000, 750)]
    public void ThePartOfTheWindowThatTheGameFills(int width, int height, bool limited, int filledWidth, int filledHeight)
    {
        using var program = new Program().Begin();
        IApplication.SetScreenLimit(limited);
        program.Machine.Input.Send(InputKind.Resize, x: width, y: height);
        program.Frames(1);
        Assert.Equal(new Size(filledWidth, filledHeight), RuvodPlugin.GetSteamScreenSize());
        IApplication.SetScreenLimit(false);
    }
}
