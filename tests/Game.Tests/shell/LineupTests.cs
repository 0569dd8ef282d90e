using Brenquist.ContentBuilder.Packing;

namespace Brenquist.Game.Tests.shell;

/// <summary>The list of other products, out of an archive of its own.</summary>
public sealed class LineupTests : IDisposable
{
    readonly GameProgram game = new();

    public void Dispose()
    {
        global::form.LineupForm.Load();
        game.Dispose();
    }

    static byte[] Pack(params string[] lines)
    {
        using var picture = new Texture(4, 4);
        var archive = new Archive();
        foreach (string name in (string[])["lineup_window", "lineup_parts", "3", "7"]) archive.Add(name + ".png", picture.EncodePng());
        archive.Add("lineup.txt", "\uFEFF" + string.Join("\r\n", lines) + "\r\n");
        return archive.ToArray();
    }

    global::form.LineupForm Open(byte[]? archive)
    {
        global::form.LineupForm.Load(archive);
        var form = new global::form.LineupForm();
        FormManager.GetInstance().Push(form);
        game.Frames(2);
        return form;
    }

    void Press(int key)
    {
        Canvas.GetInstance().KeyClick(key);
        game.Frames(2);
    }

    string?[] Texts(global::form.LineupForm form) => [.. game.Draw(form.Draw).Select(drawn => drawn.Text).Where(text => text != null)];

    [Fact]
    public void TheListGoesRoundAndItsWindowFollows()
    {
        var form = Open(Pack("3\t1\t0\tA\thttps://example.org/<pid>", "7\t0\t0", "3\t2\t5\tC", "3\t2\t5\tD", "3\t2\t5\tE"));
        Assert.Contains("A", Texts(form));
        Press(Canvas.KEY_UP);
        Assert.Equal((4, 2), (form.GetTouchValue(GameView.VALUE_SELECT, 0), form.GetTouchValue(GameView.VALUE_SCROLL, 0)));
        Assert.DoesNotContain("A", Texts(form));
        Press(Canvas.KEY_DOWN);
        Assert.Equal((0, 0), (form.GetTouchValue(GameView.VALUE_SELECT, 0), form.GetTouchValue(GameView.VALUE_SCROLL, 0)));
        string? opened = null;
        game.Machine.Device.Opening = link => (opened = link) != "";
        Press(Canvas.KEY_SELECT);
        Assert.Contains("example.org/30", opened);
        opened = null;
        Press(Canvas.KEY_DOWN);
        Press(Canvas.KEY_SELECT);    // this one leads nowhere
        Assert.Null(opened);
    }

    [Fact]
    public void ALineThatMakesNoSenseEndsTheList()
    {
        Log.SetListener(null);    // the error is the point
        string?[] texts = Texts(Open(Pack("3\t1\t0\tA", "7\tx\t0\tB", "7\t1\t0\tC")));
        Assert.Contains("A", texts);
        Assert.DoesNotContain("C", texts);
    }

    [Fact]
    public void NothingIsInItYet()
    {
        var form = Open(null);
        Assert.Contains("お知らせはありません", Texts(form));
        Press(Canvas.KEY_DOWN);
        Press(Canvas.KEY_SELECT);
        Assert.Same(form, FormManager.GetInstance().GetTopForm());
        Press(Canvas.KEY_SOFT2);
        Assert.NotSame(form, FormManager.GetInstance().GetTopForm());
    }
}
