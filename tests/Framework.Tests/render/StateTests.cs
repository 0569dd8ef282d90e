namespace Brenquist.Framework.Tests.render;

/// <summary>The state of a drawing context.</summary>
public sealed class StateTests : IDisposable
{
    readonly host.Program program = new host.Program().Begin();
    readonly DrawList list = new();
    readonly Graphics g;

    public StateTests() => g = new(list, 100, 100);

    public void Dispose() => program.Dispose();

    [Fact]
    public void APointTakesTheWholeWayToTheTarget()
    {
        g.Scale(200);
        g.SetRenderRect(15, 20, 40, 40);
        g.SetOrigin(10, 5);
        Assert.Equal([52f, 52f], g.GetTransPoint(1, 1, null));
        g.PushMatrix(Matrix.Translate(1, 0));
        g.PushMatrix(Matrix.Scale(3, 3, 0, 0));
        Assert.Equal([58f, 56f], g.GetTransPoint(1, 1, null));
        g.SetMatrix(null);
        Assert.Equal([54f, 52f], g.GetTransPoint(1, 1, null));
        g.ClearLocalMatrix();
        g.SetMatrix(Matrix.Translate(7, 8));
        g.FillRect(1, 1, 2, 2);
        var drawn = Assert.Single(list.Describe());
        Assert.Equal((8, 9, 2), (drawn.X, drawn.Y, drawn.Width));
    }

    [Fact]
    public void WhatWasPushedInAStateEndsWithIt()
    {
        g.PushOrigin(1, 1, false);
        g.BeginState();
        g.PushOrigin(2, 2, false);
        g.PushOrigin(3, 3, false);
        g.PushMatrix(null);
        g.PushRenderQueue(5);
        g.PushCulling(0, 0, 1, 1);
        g.PushClip(0, 0, 1, 1);
        g.EndState();
        g.EndState();
        Assert.Equal((1, false, 0, true, 100), (g.GetOriginX(), g.CheckLocalMatrix(), g.GetRenderQueue(), g.GetCulling().IsEmpty, g.GetClip()[2]));
    }

    [Fact]
    public void AClipWithinAClipIsWhatTheyShare()
    {
        g.SetClip(10, 20, 70, 30);
        g.ClipRect(0, 25, 50, 90, push: true);
        Assert.Equal([10, 25, 40, 25], g.GetClip());
        g.PopClip();
        Assert.Equal([10, 20, 70, 30], g.GetClip());
    }

    [Fact]
    public void WhatIsCulledIsntEvenLoaded()
    {
        using var source = new Texture(4, 4);
        using var image = new Image(source.EncodePng(), Image.Format.Default, Image.Filter.Default);
        g.SetCulling(50, 50, 10, 10);
        g.DrawImage(image, 0, 0);
        Assert.Null(image.GetTexture());
        g.DrawImage(image, 46, 46);    // edges that touch count
        Assert.NotNull(image.GetTexture());
        Assert.Single(list.Describe());
    }

    /// <summary>Depths count in a section; outside of it the order of calls holds.</summary>
    [Fact]
    public void DepthsCountInSections()
    {
        Draw(1, 9);
        Draw(2, 1);
        g.BeginGLRender(true);
        Draw(3, 9);
        Draw(4, 1);
        g.EndGLRender(false);
        Draw(5, 1);
        Assert.Equal([1, 2, 4, 3, 5], list.Describe().Select(drawn => (int)drawn.Width));

        void Draw(int width, float depth)
        {
            g.SetDepth(depth);
            g.FillRect(0, 0, width, 1);
        }
    }

    /// <summary>All of it, whenever it was drawn, but its texts; and nothing outside.</summary>
    [Fact]
    public void ASectionMovesAsAWhole()
    {
        g.FillRect(1, 0, 1, 1);
        g.BeginGLRender(true);
        g.FillRect(2, 0, 1, 1);
        g.SetGLMatrix(System.Numerics.Matrix4x4.CreateTranslation(10, -20, 0));
        g.DrawString("a", 3, 0);
        g.FillRect(4, 0, 1, 1);
        g.EndGLRender(false);
        g.FillRect(5, 0, 1, 1);
        Assert.Equal([(1, 0), (12, 20), (3, 0), (14, 20), (5, 0)], list.Describe().Select(drawn => ((int)drawn.X, (int)drawn.Y)));
    }

    [Fact]
    public void NeighboursMeetInOnePoint()
    {
        g.AddGravityPoint(10, 10, 3, 4);
        g.AddGravityPoint(10.5f, 10, 5, 6);
        Assert.Equal(3, g.GetGravityPoint(11, 9)!.Value.To.X);
        Assert.Null(g.GetGravityPoint(11.1f, 10));
    }

    /// <summary>In a section that fills, corners are known by where they lie on the target, whatever took them there.</summary>
    [Fact]
    public void OnlyCornersThatMeetStickTogether()
    {
        using var picture = Image.CreateImage(2, 2);
        g.BeginFill();
        g.DrawImage(picture, 0, 0);
        g.PushOrigin(50, 0, false);
        g.DrawImage(picture, 0, 0);
        g.PushMatrix(Matrix.ScaleTemporary(0.5f, 0.5f, 0, 0));
        g.DrawImage(picture, 2.1f, 0);
        g.PopMatrix();
        g.EndFill();
        Assert.Equal([(0, 2), (50, 2), (52, 1.1f)], list.Describe().Select(drawn => (drawn.X, MathF.Round(drawn.Width, 3))));
    }
}
