namespace Brenquist.Engine.Tests;

public class FrameTests
{
    [Fact]
    public void AMinimisedWindowKeepsItsSize()
    {
        using var twin = new Twin();
        var machine = twin.Machine;
        twin.Input.Send(InputKind.Resize, x: 480, y: 800);
        twin.Frames(1);
        Assert.Equal((480, 800, false), (machine.Width, machine.Height, machine.Minimised));
        twin.Input.Send(InputKind.Minimise);
        twin.Input.Send(InputKind.Resize, x: 0, y: 0);
        twin.Frames(1);
        Assert.Equal((480, 800, true), (machine.Width, machine.Height, machine.Minimised));
        Assert.Equal(["pause", "blur"], twin.Life);
    }

    [Fact]
    public void NothingHappensInAHiddenWindow()
    {
        using var twin = new Twin();
        twin.Frames(3);
        twin.Input.Send(InputKind.Minimise);
        twin.Frames(20);
        Assert.Equal(3, twin.Updates);
        twin.Input.Send(InputKind.Restore);
        twin.Frames(2);
        Assert.Equal(5, twin.Updates);
    }

    [Fact]
    public void AGameIsPaintedAtThePicturesSizeAndGetsNoInputMeanwhile()
    {
        using var twin = new Twin();
        var machine = twin.Machine;
        machine.PictureSize = (1242, 2688);
        twin.Input.Send(InputKind.Press, KeyCode.A);
        bool held = twin.InUpdate(() => machine.Input.Held(KeyCode.A));
        twin.Input.Send(InputKind.Minimise);
        twin.Frames(1);
        using var picture = machine.Capture();
        Assert.Equal((1242, 2688, false), (picture.Width, picture.Height, held));
        machine.PictureSize = null;
        twin.Input.Send(InputKind.Restore);
        held = twin.InUpdate(() => machine.Input.Held(KeyCode.A));
        Assert.Equal((1280, 720, true), (machine.Width, machine.Height, held));
    }

    [Fact]
    public void AnErrorInOneStepStopsNeitherTheNextNorWhatIsShown()
    {
        using var twin = new Twin();
        var errors = Console.Error;
        Console.SetError(TextWriter.Null);
        twin.Painting = screen => screen.Text(Typeface.Grid, 20, TextStyle.Plain, "whole", 0, 0, default);
        twin.Frames(1);
        twin.Painting = screen =>
        {
            screen.Quad(null);
            throw new InvalidOperationException();
        };
        twin.Updating = () => throw new InvalidOperationException();
        twin.Frames(2);
        Console.SetError(errors);
        Assert.Equal(new Drawn(null, "whole", 0, 0, 50, 20, BlendState.Over), Assert.Single(twin.Machine.Shown.Describe()));
    }

    [Fact]
    public void AGameThatDoesntPaintKeepsItsLastScreen()
    {
        using var twin = new Twin();
        twin.Painting = screen => screen.Text(Typeface.Grid, 20, TextStyle.Plain, "last", 0, 0, default);
        twin.Frames(1);
        twin.Painting = _ => twin.Machine.KeepShown();
        twin.Frames(2);
        Assert.Equal("last", Assert.Single(twin.Machine.Shown.Describe()).Text);
        twin.Painting = null;
        twin.Frames(1);
        Assert.Empty(twin.Machine.Shown.Describe());
    }

    [Fact]
    public void AQuestionWhilePaintingStandsOverTheLastScreen()
    {
        using var twin = new Twin();
        var machine = twin.Machine;
        string Texts(DrawList list) => string.Join(' ', list.Describe().Select(drawn => drawn.Text).OfType<string>());
        string behind = "", above = "";
        twin.Painting = screen => screen.Text(Typeface.Grid, 20, TextStyle.Plain, "last", 0, 0, default);
        twin.Frames(1);
        machine.BetweenFrames = () =>
        {
            (behind, above) = (Texts(machine.Shown), Texts(machine.Overlay));
            twin.Tap(KeyCode.Return);
        };
        twin.Painting = screen =>
        {
            screen.Text(Typeface.Grid, 20, TextStyle.Plain, "next", 0, 0, default);
            twin.Device.Ask("", "question");
            machine.BetweenFrames = null;
        };
        twin.Frames(1);
        Assert.Equal("last", behind);
        Assert.Contains("question", above);
        Assert.Equal("next", Texts(machine.Shown));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void TheCloseButtonPressedAgainAtTheEndQuestionEndsTheProgram(bool askedInTheUpdate)
    {
        using var twin = new Twin();
        int questions = 0;
        void Ask()
        {
            twin.Updating = null;
            twin.Device.Ask("", "End?", "yes", "no");
        }
        twin.Closing = askedInTheUpdate ? () => twin.Updating = Ask : Ask;
        twin.Device.Answer = _ =>
        {
            questions++;
            if (questions == 2) twin.Input.Send(InputKind.Close);
            if (questions != 2) return new(1);
            return null;
        };
        twin.Input.Send(InputKind.Close);
        twin.Frames(2);
        Assert.False(twin.Machine.Ending);
        twin.Input.Send(InputKind.Close);
        twin.Frames(1);
        Assert.True(twin.Machine.Ending);
        Assert.Equal((2, "quit"), (questions, twin.Life[^1]));
    }

    [Fact]
    public void AListTellsWhatItHolds()
    {
        using var twin = new Twin();
        using var picture = new Texture(4, 4);
        var list = new DrawList { Blend = BlendState.Add };
        var corners = list.Quad(picture);
        (corners[0].X, corners[1].Y, corners[2].X) = (-5, 7, 3);
        list.Text(Typeface.Grid, 10, TextStyle.Plain, "ab\n百貨店", 1.5f, 2.4f, default);
        Assert.Equal([new(picture, null, -5, 0, 8, 7, BlendState.Add), new(null, "ab\n百貨店", 2, 2, 30, 20, BlendState.Add) { Command = 1 }], list.Describe());
        list.Clear();
        Assert.Empty(list.Describe());
        Assert.Equal(BlendState.Over, list.Blend);
        Assert.Equal(10, Typeface.Grid.Width("ｱa\u3099", 10));
        Assert.Equal(20, Typeface.Grid.Width("🏬🏬\ud83c", 10));    // half a character is none
    }
}
