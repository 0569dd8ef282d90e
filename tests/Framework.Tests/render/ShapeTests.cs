namespace Brenquist.Framework.Tests.render;

/// <summary>Shapes and pictures on the screen: where they lie.</summary>
public sealed class ShapeTests : IDisposable
{
    readonly host.Program program = new host.Program().Begin();
    readonly DrawList list = new();
    readonly Graphics g;

    public ShapeTests() => g = new(list, 200, 200);

    public void Dispose() => program.Dispose();

    (float X, float Y, float Width, float Height)[] Drawn => [.. list.Describe().Select(drawn => (drawn.X, drawn.Y, drawn.Width, drawn.Height))];

    /// <summary>In a graph each line has its full width, and the gap at a bend is filled; but only where the ends are the same point.</summary>
    [Fact]
    public void LinesOfAGraphAreJoined()
    {
        g.DrawLine(10, 5, 20, 5, 1);
        Assert.Equal([(10, 5, 11, 1)], Drawn);
        list.Clear();
        g.BeginLineGraph();
        g.DrawLine(0, 10, 10, 10, 1);
        Assert.Equal([(0, 9, 10, 1)], Drawn);
        list.Clear();
        g.BeginLineGraph();
        g.DrawLine(0, 20, 10, 20, 4);
        g.DrawLine(10, 20, 10, 30, 4);
        Assert.Equal((8, 18, 4, 4), Drawn[2]);
        g.DrawLine(10.001f, 30, 20, 30, 4);
        Assert.Equal(4, Drawn.Length);
        g.EndLineGraph();
    }

    [Fact]
    public void PicturesGrowOnlyWhenTold()
    {
        using var image = Image.CreateImage(10, 10);
        g.DrawImage(image, 20, 20);
        g.BeginState();
        g.PushImageExpand(2);
        g.DrawImage(image, 20, 20);
        g.EndState();
        g.DrawImage(image, 20, 20);
        Assert.Equal([(20, 20, 10, 10), (19, 19, 12, 12), (20, 20, 10, 10)], Drawn);
    }

    /// <summary>The areas of a picture lie where it is drawn. They are kept until it has others, or ends.</summary>
    [Fact]
    public void TouchAreasFollowTheirPicture()
    {
        var surface = new host.TestSurface();
        var image = Image.CreateImage(50, 50);
        var component = new TouchComponent { id = 7, x = 5, y = 6, width = 10, height = 10 };
        surface.BeginTouchRegist(g);
        image.AddTouchTask(new(surface, component));
        Assert.Equal(1, component.hasCount);
        g.DrawImage(image, 100, 20);
        g.DrawImage(image, 0, 0);
        Assert.Equal(1, surface.GetComponentLength());
        Assert.Equal((105, 26), (surface.GetComponent(0).x, surface.GetComponent(0).y));
        image.Dispose();
        Assert.Equal(0, component.hasCount);
    }

    [Fact]
    public void TouchAreasShrinkWithTheirPlace()
    {
        var surface = new host.TestSurface();
        surface.BeginTouchRegist(g);
        int x = 10, width = 60;
        g.BeginStretchArea(ref x, ref width, 80);
        Assert.Equal((0, 80), (x, width));
        var component = surface.AddTouchComponent(1, 20, 0, 40, 10, 0, null)!;
        g.EndStretchArea();
        Assert.Equal((25, 30), (component.x, component.width));
        g.BeginStretchArea(ref x, ref width, 80);
        Assert.False(g.IsStretchArea());
    }

    [Fact]
    public void WhatAFrameDrawsIsCounted()
    {
        using var image = Image.CreateImage(10, 10);
        Config.checkCount_++;
        Config.ClearDrawCounts();
        g.DrawRect(0, 0, 5, 5);
        g.FillArc(0, 0, 5, 5, 0, 360);
        g.DrawString("あ", 0, 0);
        g.DrawImage(image, 0, 0);
        g.DrawImage(image, 0, 0, 0, 0, 5, 5);
        Assert.Equal((2, 1, 2, 125, 100), (Config.drawShapeCount_, Config.drawStringCount_, Config.drawImageCount_, Config.drawImageArea_, Config.drawSourceImageArea_));
        Assert.True(Config.createImageArea_ >= 100);
    }
}
