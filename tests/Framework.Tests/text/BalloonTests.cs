namespace Brenquist.Framework.Tests.text;

public sealed class BalloonTests : IDisposable
{
    readonly host.Program program = new host.Program().Begin();
    readonly Graphics g = new(new DrawList(), 200, 200);

    public void Dispose() => program.Dispose();

    static Balloon WithoutFrame() => new("", Balloon.COLOR_BLACK) { Seb = null };

    [Fact]
    public void WhatIsDrawnBesideTheTextKnowsItsPlaceAndHowOftenItWasDrawn()
    {
        var balloon = WithoutFrame();
        var calls = new List<(float, float, float, int)>();
        balloon.SetSpace(0, 0, 0, 0, (_, y, left, right, frame) => calls.Add((y, left.left, right.right, frame)));
        balloon.Draw(g, 100, 100);
        balloon.Draw(g, 100, 100);
        Assert.Equal([(2f, -1f, -1f, 0), (2f, -1f, -1f, 1)], calls);
    }

    /// <summary>Without frame and text the balloon itself has no size, but what is drawn beside it reaches into the view.</summary>
    [Theory]
    [InlineData(0, 200, 0, 200)]
    [InlineData(150, 50, 150, 50)]
    [InlineData(0, 50, 0, 50)]
    [InlineData(350, 50, null, null)]
    public void AnEdgeCutsAndNeverHides(int from, int width, int? seenFrom, int? seenWidth)
    {
        var balloon = WithoutFrame();
        (int?, int?) seen = default;
        balloon.SetSpace(0, 0, 0, 0, (g, _, _, _) => seen = g.GetRenderRect() is var r ? ((int)r.X, (int)r.Width) : default);
        balloon.SetClip(from, 0, width, 200);
        balloon.Draw(g, 100, 100);
        Assert.Equal((seenFrom, seenWidth), seen);
    }

    /// <summary>There it waits until the picture is drawn, and stands where a matrix has moved it.</summary>
    [Theory]
    [InlineData(1, 30, 40)]
    [InlineData(2, 60, 80)]
    public void InAPictureItFollowsMatrices(float scale, float x, float y)
    {
        using var image = Image.CreateImage(100, 100);
        var balloon = WithoutFrame();
        var seen = (0f, 0f);
        balloon.SetSpace(0, 0, 0, 0, (g, _, _, _) => seen = (g.GetTransPoint(0, 0, null)[0], g.GetTransPoint(0, 0, null)[1]));
        var inside = image.GetGraphics()!;
        inside.PushMatrix(Matrix.ScaleTemporary(scale, scale, 0, 0));
        inside.BeginLocalCoordination();
        balloon.Draw(inside, 30, 40);
        g.DrawImage(image, 0, 0);
        Assert.Equal((x, y), seen);
    }

    /// <summary>Nothing that reaches out of the balloon may lie over what a mask keeps free.</summary>
    [Theory]
    [InlineData(0, 0, 200, 50, 0, 50, 200, 150)]
    [InlineData(0, 150, 200, 50, 0, 0, 200, 150)]
    [InlineData(0, 0, 40, 200, 40, 0, 160, 200)]
    [InlineData(160, 0, 40, 200, 0, 0, 160, 200)]
    [InlineData(0, 0, 40, 40, 0, 0, 200, 200)]
    public void AMaskBesideTheBalloonIsABorder(int x, int y, int width, int height, int left, int top, int seenWidth, int seenHeight)
    {
        var balloon = WithoutFrame();
        balloon.AddMask(x, y, width, height);
        var seen = (0, 0, 0, 0);
        balloon.SetSpace(0, 0, 0, 0, (g, _, _, _) => seen = g.GetRenderRect() is var r ? ((int)r.X, (int)r.Y, (int)r.Width, (int)r.Height) : default);
        balloon.Draw(g, 100, 100);
        Assert.Equal((left, top, seenWidth, seenHeight), seen);
    }
}
