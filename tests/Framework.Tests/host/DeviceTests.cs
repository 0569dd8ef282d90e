/*
 * Checks how the framework asks the player through panels, how it measures the window and how it
 * opens links. The test program notes each question in Asked and replies with Answer; when Answer
 * is null the panel stays open, and the test works it with keys or ends it by a call. Input goes
 * through Machine.Input and is taken up by the next frame, so Frames follows before anything is
 * checked. Static settings in Config and IApplication are set back at the end of the tests that
 * change them.
 */
namespace Brenquist.Framework.Tests.host;

public class DeviceTests
{
    /// <summary>
    /// The number pressed is the index of the button, and the answer is what Show makes of it. An
    /// info dialog shows only the first of its captions and gives 1. Kind 5 hands back the bare
    /// index when it has captions of its own, and BUTTON_OK when it has none.
    /// </summary>
    [Theory]
    [InlineData(Dialog.DIALOG_INFO, "A,B", 0, 1, "A")]
    [InlineData(Dialog.DIALOG_ERROR, null, 0, 1, "了解")]
    [InlineData(Dialog.DIALOG_YESNO, null, 1, Dialog.BUTTON_NO, "はい,いいえ")]
    [InlineData(Dialog.DIALOG_YESNOCANCEL, null, 2, Dialog.BUTTON_CANCEL, "はい,いいえ,中止")]
    [InlineData(5, "A,B,C", 2, 2, "A,B,C")]
    [InlineData(5, null, 0, Dialog.BUTTON_OK, "了解")]
    public void ADialogOfEachKind(int kind, string? captions, int pressed, int answer, string shown)
    {
        using var program = new Program().Begin();
        program.Answer = new(pressed);
        var dialog = new Dialog(kind, "title");
        // The shown text has a line break for the tag and ends before the tab.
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
        // The second button refuses: the first entry is null and the second is the old text,
        // whatever was typed.
        Assert.Equal(new string?[] { null, "old" }, RuvodPlugin.ShowFepPanel("", "old", 0, "yes", "no", 14));
    }

    /// <summary>The layout below a text field must not jump while somebody types.</summary>
    /// <param name="own">The host's own panel takes the place of the device's.</param>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void TheScreenKeepsItsSizeWhileTheGameWaitsForAText(bool own)
    {
        using var program = new Program().Begin();
        program.Answer = null;
        Config.GUI_INPUTPANEL = own;
        RuvodPlugin.StartFepPanel("", "old", 0, "yes", "no", 14);
        // The window shrinks while the panel is open, as it does when a keyboard slides in.
        program.Machine.Input.Send(InputKind.Resize, x: 480, y: 800);
        program.Frames(1);
        Assert.False(RuvodPlugin.IsFepPanelFinish());
        // The frame has taken up the new size, but the game is still told the old width until the
        // panel has closed.
        Assert.Equal(1280, RuvodPlugin.GetWidth());
        program.Machine.Input.Send(InputKind.Press, KeyCode.Return);
        program.Frames(1);
        Assert.True(RuvodPlugin.IsFepPanelFinish());
        // Nothing was typed, so Return accepts the old text.
        Assert.Equal(new string?[] { "old", "old" }, RuvodPlugin.GetFepPanelResult());
        // The held back size arrives one frame after the end of the panel.
        program.Frames(1);
        Assert.Equal(480, RuvodPlugin.GetWidth());
        Config.GUI_INPUTPANEL = false;
    }

    [Fact]
    public void AChosenLanguage()
    {
        using var program = new Program().Begin();
        Assert.Equal(new string?[] { "1", null }, Choose(new PanelAnswer(1)));
        Assert.Equal(new string?[] { null, null }, Choose(new PanelAnswer(-1)));
        // Two languages were offered, so 2 and 3 are entries that the panel adds. Entry 2 asks a
        // second question, for a file, and gives -1 with its path; a blank path counts as no
        // choice.
        Assert.Equal(new string?[] { "-1", "/fr.csv" }, Choose(new(2), new(0, "/fr.csv")));
        Assert.Equal(new string?[] { null, " " }, Choose(new(2), new(0, " ")));
        Assert.Equal(new string?[] { "-2", "ja" }, Choose(new PanelAnswer(3)));

        string?[] Choose(params PanelAnswer[] answers)
        {
            // Each panel takes the next answer. A question too many would find the queue empty and
            // throw.
            var next = new Queue<PanelAnswer>(answers);
            program.Machine.Device.Answer = _ => next.Dequeue();
            RuvodPlugin.StartLanguagePanel(["日本語", "English"], 0, null, 0);
            return RuvodPlugin.GetLanguagePanelResult()!;
        }
    }

    /// <summary>
    /// With the limit on, a wide window is filled up to 2.5 times its height: 1000 gives 2500. A
    /// window that is too tall is filled up to three quarters of its width, even without the limit.
    /// </summary>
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

    /// <summary>The game goes on below a panel and asks for its end.</summary>
    [Fact]
    public void PanelsBesideTheRunningGame()
    {
        using var program = new Program().Begin();
        program.Answer = null;
        program.StartGUI_Dialog(Dialog.DIALOG_YESNO, "title", "text", null);
        program.Frames(1);
        Assert.False(program.IsEndGUI());
        // The arrow goes from the first button to the second, and Return presses it.
        Press(KeyCode.RightArrow, KeyCode.Return);
        Assert.Equal((true, Dialog.BUTTON_NO), (program.IsEndGUI(), program.GetGUI_Result()));

        program.StartGUI_Input("title", "old", 0, "yes", "no");
        // Moves to the end of the old text, so that the typed letters follow it and make "older".
        Press(KeyCode.End);
        program.Machine.Input.Send(InputKind.Text, text: "er");
        program.Frames(1);
        // The game ends the panel itself here and still gets the text as accepted.
        program.EndGUI_InputOK();
        Assert.Equal((true, IApplication.Accepted, "older"), (program.IsEndGUI(), program.GetGUI_Result(), program.GetGUI_InputText()));
        program.StartGUI_Input("title", "old", 0, "yes", "no");
        program.EndGUI_InputCancel();
        Assert.True(program.IsEndGUI());
        Assert.NotEqual(IApplication.Accepted, program.GetGUI_Result());

        program.StartGUI_Input("title", "old", 0, "yes", "no");
        program.StartGUI_Dialog(7, "title", "text", null);    // takes its place
        program.CancelGUI_Dialog();
        // The result is that of the dialog, not of the text panel it replaced, and cancelling this
        // kind counts as OK.
        Assert.Equal((true, Dialog.BUTTON_OK), (program.IsEndGUI(), program.GetGUI_Result()));
        program.Frames(1);
        Press(KeyCode.A);
        // With the panel gone, a key press finds nothing left to update.
        Assert.False(program.UpdateGUI());

        void Press(params KeyCode[] keys)
        {
            foreach (var key in keys)
            {
                program.Machine.Input.Send(InputKind.Press, key);
                program.Machine.Input.Send(InputKind.Release, key);
                program.Frames(2);
            }
        }
    }

    [Fact]
    public void ACoarsePictureOfTheSameWindow()
    {
        using var program = new Program().Begin();
        program.SetScaleRatio(2);
        program.SetResolutionScaleRatio(50);
        Assert.Equal((1280, 1280), (program.GetWidth(), program.GetWidth2()));    // it holds from the next frame on
        program.Machine.Input.Send(InputKind.Move, x: 300, y: 200);
        program.Frames(1);
        // GetWidth follows the coarse picture, 1280 at 50 percent, while GetWidth2 and GetHeight2
        // keep to the window. The ratio of 2 is halved to 1 as well.
        Assert.Equal((640, 1280, 720, 1f), (program.GetWidth(), program.GetWidth2(), program.GetHeight2(), program.GetScaleRatio(false)));
        // The pointer is measured in the coarse picture too, so 300 and 200 are halved.
        Assert.Equal((150f, 100f), (program.Machine.Input.X, program.Machine.Input.Y));
        program.Machine.Input.Send(InputKind.Resize, x: 1281, y: 241);
        program.Frames(1);
        // Halves are cut off: 640.5 becomes 640 and 120.5 becomes 120.
        Assert.Equal((640, 120), (program.GetWidth(), program.GetHeight()));
        Assert.Equal(100, program.GetHalfResolutionScaleRatio(), 0.01f);
        program.SetResolutionScaleRatio(100);
        program.Frames(1);
        // At full resolution the height is 241, and halving it loses the odd row: 240 / 241 is
        // 99.585 percent.
        Assert.Equal((1281, 99.585f), (program.GetWidth(), MathF.Round(program.GetHalfResolutionScaleRatio(), 3)));
    }

    [Fact]
    public void LinksNeverThrow()
    {
        using var program = new Program().Begin();
        var opened = new List<string>();
        // Takes the place of the device's browser: it notes what would be opened and throws for a
        // "bad" address, to show that the caller gets false and no exception.
        program.Machine.Device.Opening = address =>
        {
            if (address.Contains("bad")) throw new IllegalFileException();
            opened.Add(address);
            return true;
        };
        const string ofStore = "market://details?id=com.example.shop&x=1";
        Assert.False(Canvas.OpenBrowser(ofStore));
        Assert.False(Canvas.JumpReview());
        Assert.False(Canvas.OpenBrowser("https://bad.example"));
        Assert.False(Canvas.OpenBrowser("file:///a"));
        (Config.HOST_STORE, Config.HOST_REVIEW) = ("store.example", "review.example");
        try
        {
            Assert.True(Canvas.OpenBrowser(ofStore));
            Assert.True(Canvas.JumpReview());
        }
        finally
        {
            (Config.HOST_STORE, Config.HOST_REVIEW) = ("", "");
        }
        // This is the first address noted, so none of the four refused calls above opened
        // anything. The id comes from the market link, and a referrer follows it where x=1 stood.
        Assert.StartsWith("https://store.example/store/apps/details?id=com.example.shop&referrer=utm_source%3Dappli", opened[0]);
        Assert.StartsWith($"https://review.example/?gid={Config.PID}&lh=ja&action=write-review", opened[1]);
    }

    /// <summary>The other phones' shop knows programs by numbers, which the list of programs has.</summary>
    [Theory]
    [InlineData("ja-JP", "/jp/app/id12?mt=8&_lh=")]
    [InlineData("en-US", "/app/id11?mt=8&_lh=")]
    public void AProgramHasAPageAtEachShop(string locale, string page)
    {
        var list = new ByteArrayOutputStream();
        StreamUtil.WriteInt(list, 1);
        // In the Japanese row the package name stands in the last column and in other letter case,
        // and must still be found, giving 12. The English row has it in the third column and gives
        // 11.
        StreamUtil.WriteString(list, "0,1,10,20,23\n9,en,com.example.other,10,\n9,en,com.example.shop,11,\n9,ja,,12,Com.Example.Shop");
        using var program = new Program(locale, null, ("applist.txt", list.ToByteArray())).Begin();
        string? opened = null;
        program.Machine.Device.Opening = address => (opened = address) != null;
        // Kept for the finally block, as the value of DEBUG before the test is not fixed here.
        bool debug = Config.DEBUG;
        (Config.HOST_STORE_IPHONE, Config.APPLI_TYPE, Config.DEBUG) = ("store.example", Config.APPLITYPE_IPHONE, true);
        try
        {
            Assert.True(Canvas.OpenBrowser("market://details?id=com.example.shop"));
            Assert.StartsWith("https://store.example" + page, opened);
            Assert.False(Canvas.OpenBrowser("market://details?id=com.example.none"));
            // Both calls together ask just one dialog.
            Assert.Equal("OpenBrowser", Assert.Single(program.Asked).Title);
        }
        finally
        {
            (Config.HOST_STORE_IPHONE, Config.APPLI_TYPE, Config.DEBUG) = ("", Config.APPLITYPE_ANDROID, debug);
        }
    }
}
