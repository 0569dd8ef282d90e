/*
 * Runs MainPanel in its two ways: Show(canvas) returns the name directly, while Show with a
 * callback delivers it as the form manager executes. Type scripts the device's answers and logs
 * each question in asked, so the tests can compare the number of questions as well as the name.
 */
using ruvod.vavoz.panel;
using tvf.panel;

namespace Brenquist.Framework.Tests.forms;

public sealed class NamePanelTests : IDisposable
{
    readonly host.Program program = new host.Program().Begin();
    readonly FormManagerBase manager = new();
    readonly List<string> asked = [];

    public void Dispose() => program.Dispose();

    /// <summary>What the player types, one after the other; null goes back. Messages are agreed to.</summary>
    void Type(params string?[] texts)
    {
        // A question beyond the scripted texts makes Dequeue throw on the empty queue.
        var left = new Queue<string?>(texts);
        program.Machine.Device.Answer = request =>
        {
            asked.Add(request.Text);
            // A request with a single caption is a message: it gets button 0 and uses up no text.
            // Other requests take the next text, with button 1 standing for going back.
            if (request.Captions.Length == 1) return new(0);
            string? text = left.Dequeue();
            return new(text == null ? 1 : 0, text);
        };
    }

    /// <summary>
    /// A KANA name comes back with \b at its end and keeps its blanks, an ALPHA one is trimmed.
    /// "a&lt;b" is refused, so that row needs a second text.
    /// </summary>
    [Theory]
    [InlineData(TextBox.KANA, "花丸\b", new[] { "花丸" }, "花丸\b")]
    [InlineData(TextBox.KANA, "花丸\b", new[] { "青空" }, "青空\b")]
    [InlineData(TextBox.KANA, "", new[] { "a<b", "ab " }, "ab \b")]
    [InlineData(TextBox.ALPHA, "", new[] { " abc " }, "abc")]
    [InlineData(TextBox.KANA, "花丸", new string?[] { null }, null)]
    public void ANameComesBackWhetherOneWaitsForItOrNot(int mode, string before, string?[] typed, string? expected)
    {
        var canvas = Canvas.GetInstance();
        canvas.SetSoftLabel(0, "left");
        var panel = new MainPanel("名前", before, 14, mode);
        Type(typed);
        Assert.Equal(expected, panel.Show(canvas));
        Assert.Equal("left", canvas.GetSoftLabel(0));
        // The list is not cleared between the two runs, so the second must bring the count to
        // exactly twice this number.
        int questions = asked.Count;

        string? result = "none";
        manager.Push(new FormBase());
        Type(typed);
        new MainPanel("名前", before, 14, mode).Show(canvas, name => result = name);
        // The open panel empties the soft label; "left" has to be back once it has closed.
        Assert.Equal("", canvas.GetSoftLabel(0));
        for (int i = 0; i < 5; i++) manager.Execute();
        Assert.Equal((expected, "left", 2 * questions), (result, canvas.GetSoftLabel(0), asked.Count));
        Assert.Null(FepPanel.Current);
    }

    /// <summary>The refusal is a form itself: the panel must not lie over it.</summary>
    [Fact]
    public void ThePanelOpensAgainWhenTheRefusalHasBeenClosed()
    {
        // With this flag the refusal becomes a DialogForm in the manager instead of a question to
        // the device, so asked holds one entry until select closes it.
        Config.GUI_DIALOG = true;
        manager.Push(new FormBase());
        Type("a<b", "ab");
        string? result = null;
        new MainPanel("名前", "").Show(Canvas.GetInstance(), name => result = name);
        Frames(3);
        Assert.IsType<DialogForm>(manager.GetTopForm());
        Assert.Single(asked);
        Canvas.GetInstance().KeyClick(Canvas.KEY_SELECT);
        Frames(5);
        Config.GUI_DIALOG = false;
        Assert.Equal(("ab\b", 2), (result, asked.Count));
    }

    void Frames(int count)
    {
        for (int i = 0; i < count; i++)
        {
            manager.Execute();
            manager.OnDraw();
        }
    }
}
