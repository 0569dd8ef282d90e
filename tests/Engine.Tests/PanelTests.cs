namespace Brenquist.Engine.Tests;

public class PanelTests
{
    static readonly string[] Three = ["a", "b", "c"];

    [Fact]
    public void AQuestionCanBePolled()
    {
        using var twin = new Twin();
        var question = twin.Device.OpenQuestion("", "?", Three);
        twin.Tap(KeyCode.LeftArrow);
        twin.Frames(1);
        Assert.True(question.IsOpen);
        twin.Tap(KeyCode.RightArrow);
        twin.Frames(2);
        twin.Tap(KeyCode.Return);
        twin.Frames(1);
        Assert.Equal((false, 1), (question.IsOpen, question.Result));
    }

    [Fact]
    public void TheKeyThatAnswersNeverReachesTheGame()
    {
        using var twin = new Twin();
        twin.Device.Answer = _ =>
        {
            twin.Tap(KeyCode.RightArrow);
            twin.Input.Send(InputKind.Press, KeyCode.Return);
            return null;
        };
        // Both keys go down in the same frame: the panel takes the answer first.
        Assert.Equal(0, twin.InUpdate(() => twin.Device.Ask("", "?", Three)));
        Assert.False(twin.Input.Held(KeyCode.Return));
        Assert.False(twin.Input.AnyHeld);
        twin.Frames(1);
        Assert.False(twin.Input.Held(KeyCode.Return));
        Assert.False(twin.Input.WentDown(KeyCode.Return));
        twin.Input.Send(InputKind.Release, KeyCode.Return);
        twin.Frames(1);
        twin.Input.Send(InputKind.Press, KeyCode.Return);
        twin.Frames(1);
        Assert.True(twin.Input.WentDown(KeyCode.Return));
    }

    /// <summary>A player without keyboard gets out, too, but not with the second of two quick clicks on what opened the list.</summary>
    [Theory]
    [InlineData(0.5f, 1)]
    [InlineData(0.01f, -1)]
    public void AClickBesideAListChoosesNothing(float across, int row)
    {
        using var twin = new Twin();
        int frames = 0;
        twin.Device.Answer = _ =>
        {
            twin.Machine.BetweenFrames = () =>
            {
                if (++frames is not (3 or 12)) return;
                twin.Input.Send(InputKind.Move, x: (frames == 3 ? 0.01f : across) * twin.Machine.Width, y: 0.52f * twin.Machine.Height);
                twin.Tap(KeyCode.MouseLeft);
            };
            return null;
        };
        Assert.Equal(row, twin.InUpdate(() => twin.Device.Choose("", Three, 0)));
    }

    [Fact]
    public void WhileAPanelStandsWorkersAreServedAndTheGameRests()
    {
        using var twin = new Twin();
        int updates = -1;
        twin.Device.Answer = _ =>
        {
            updates = twin.Updates;
            new Thread(() =>
            {
                twin.Machine.Ui.Run(() => updates = twin.Updates - updates);
                twin.Machine.Ui.Run(() => twin.Tap(KeyCode.Escape), wait: false);
            }).Start();
            return null;
        };
        Assert.Equal(1, twin.InUpdate(() => twin.Device.Ask("", "?", "yes", "no")));
        Assert.Equal(0, updates);
    }

    [Fact]
    public void AForgottenPanelIsAnErrorWithItsText()
    {
        using var twin = new Twin();
        var error = Assert.Throws<InvalidOperationException>(() => twin.Device.Ask("Title", "Nobody reads this."));
        Assert.Contains("Nobody reads this.", error.Message);
        twin.Tap(KeyCode.A);
        twin.Frames(1);
        Assert.True(twin.Input.WentDown(KeyCode.A));
    }

    [Fact]
    public void TheCloseButtonAnswersAllPanelsAndThenAsksTheGame()
    {
        using var twin = new Twin();
        twin.Device.Answer = request =>
        {
            if (request.Title == "inner") twin.Input.Send(InputKind.Close);
            return null;
        };
        var entry = twin.Device.Enter("outer", "text", "yes", "no", 10);
        Assert.Equal(2, twin.InUpdate(() => twin.Device.Ask("inner", "?", Three)));
        Assert.Equal((false, null), (entry.IsOpen, entry.Result));
        Assert.Empty(twin.Life);
        twin.Frames(2);
        Assert.Equal(["close"], twin.Life);
    }

    [Fact]
    public void ATextIsTypedAndEdited()
    {
        using var twin = new Twin();
        var entry = twin.Device.Enter("", "店", "yes", "no", 6);
        void Keys(params KeyCode[] keys)
        {
            foreach (var key in keys)
            {
                twin.Tap(key);
                twin.Frames(2);
                Assert.False(twin.Input.AnyHeld);
            }
        }
        void Type(string text)
        {
            twin.Input.Send(InputKind.Text, text: text);
            twin.Frames(1);
        }
        Keys(KeyCode.Home);
        Type("a🏬b\u0007");
        Keys(KeyCode.LeftArrow, KeyCode.Backspace);
        Type("大あ🏬");    // the last needs two places where one is left
        Assert.True(entry.IsOpen);
        Keys(KeyCode.Return);
        Assert.Equal("a大あb店", entry.Result);

        // Arrow keys reach the buttons; whoever types is back in the text.
        (KeyCode[] Keys, string? Result)[] ways =
        [
            ([KeyCode.RightArrow, KeyCode.Return], "ab"), ([KeyCode.DownArrow, KeyCode.Return], null),
            ([KeyCode.DownArrow, KeyCode.LeftArrow, KeyCode.Return], "ab"), ([KeyCode.DownArrow, KeyCode.UpArrow, KeyCode.Return], "ab"),
            ([KeyCode.RightArrow, KeyCode.DownArrow, KeyCode.Backspace, KeyCode.Return], "a"),
            // What is selected goes with one key.
            ([KeyCode.Backspace, KeyCode.Return], ""), ([KeyCode.DownArrow, KeyCode.Delete, KeyCode.Return], ""),
            ([KeyCode.LeftArrow, KeyCode.Delete, KeyCode.Return], "b"), ([KeyCode.Home, KeyCode.End, KeyCode.Backspace, KeyCode.Return], "a"),
        ];
        foreach (var (keys, result) in ways)
        {
            entry = twin.Device.Enter("", "ab", "yes", "no", 6);
            Keys(keys);
            Assert.Equal((false, result), (entry.IsOpen, entry.Result));
        }

        entry = twin.Device.Enter("", "as long as can be", "yes", "no", 17);
        Type("あ");
        Assert.Equal("あ", entry.Text);
        Type("い");
        twin.Tap(OperatingSystem.IsMacOS() ? KeyCode.LeftCommand : KeyCode.LeftControl);    // a quick hand: all within a frame
        Keys(KeyCode.A);
        Type("う");
        Keys(KeyCode.Return);
        Assert.Equal("う", entry.Result);

        entry = twin.Device.Enter("", "0123456789", "yes", "no", 20);
        Keys(KeyCode.End);
        twin.Input.Send(InputKind.Press, KeyCode.Backspace);
        twin.Frames(13);    // held for 0.65 s
        twin.Input.Send(InputKind.Release, KeyCode.Backspace);
        Keys(KeyCode.Return);
        Assert.InRange(entry.Result!.Length, 3, 6);
    }
}
