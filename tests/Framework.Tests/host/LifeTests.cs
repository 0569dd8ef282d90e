namespace Brenquist.Framework.Tests.host;

public class LifeTests
{
    [Fact]
    public void FromStartToEnd()
    {
        using var program = new Program().Begin();
        program.Frames(2);
        program.Machine.Input.Send(InputKind.Minimise);
        program.Frames(1);
        Assert.False(program.Focus());
        program.Machine.Input.Send(InputKind.Restore);
        program.Frames(1);
        Assert.True(program.Focus());
        program.Machine.Input.Send(InputKind.Close);
        program.Frames(3);
        Assert.Equal(["create", "start", "restart", "run", "suspend", "stop", "resume", "restart", "run", "destroy"], program.Life);
        Assert.True(program.IsTermination());
    }

    [Fact]
    public void AFailedStartIsToldOnceAndRunsNothingOfTheGame()
    {
        using var program = new Program().Quietly();
        program.Creating = () => throw new IOException("no tables");
        Assert.Equal(1, program.Machine.Run(program));
        Assert.Equal(["create"], program.Life);
        Assert.Contains("no tables", Assert.Single(program.Asked).Text);
    }

    [Fact]
    public void TheProgramsOwnSetsAreLoadedWithIt()
    {
        using var program = new Program().Begin();
        Assert.Contains(R.Framework.Signs.resource, ResourceManager.All);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AnErrorIsShownOnceAndEndsTheProgramInOrder(bool whileDrawing)
    {
        using var program = new Program().Quietly();
        Action fail = () => throw new InvalidOperationException("broken");
        if (whileDrawing) program.Drawing = fail;
        else program.Updating = fail;
        Assert.Equal(1, program.Machine.Run(program));
        Assert.Contains("broken", Assert.Single(program.Asked).Text);
        Assert.Equal("destroy", program.Life[^1]);
    }

    [Fact]
    public void ADraggedWindowHasItsNewScaleInTheNextFrame()
    {
        using var program = new Program().Begin();
        var seen = new List<(float, bool, int)>();
        program.Updating = () => seen.Add((program.GetScaleRatio(true), program.IsSide(), DisplayMetrics.WidthPixels));
        program.Frames(1);
        program.Machine.Input.Send(InputKind.Resize, x: 480, y: 800);
        program.Frames(1);
        Assert.Equal([(300, true, 1280), (200, false, 480)], seen);
    }

    [Fact]
    public void WhoSubscribesTwiceIsCalledOnce()
    {
        using var program = new Program().Begin();
        int calls = 0;
        void Count(object? sender, EventArgs e) => calls++;
        program.Updated += Count;
        program.Updated += Count;
        program.Frames(3);
        program.Updated -= Count;
        program.Frames(1);
        Assert.Equal(3, calls);
    }
}
