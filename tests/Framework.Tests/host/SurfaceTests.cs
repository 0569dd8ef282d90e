namespace Brenquist.Framework.Tests.host;

/// <summary>Geometry of surfaces, registration and the pools behind it.</summary>
public sealed class SurfaceTests : IDisposable
{
    readonly Program program = new Program().Begin();

    public void Dispose() => program.Dispose();

    /// <summary>Draws with a real context, as the surface manager does.</summary>
    sealed class DrawnSurface(Action<DrawnSurface, Graphics> draw) : TestSurface(0, 0, 480, 480, 200)
    {
        public override void Draw(Graphics g) => draw(this, g);
    }

    static void Draw(Action<DrawnSurface, Graphics> draw)
    {
        var g = new Graphics(new DrawList(), 480, 480);
        g.Scale(200);
        var surface = new DrawnSurface(draw);
        surface.OnDraw(g);
        Assert.False(surface.IsWindowMode());
        Assert.Equal(240, surface.GetGameWidth());
    }

    [Fact]
    public void AWindowWithoutRoomIsDrawnSmaller()
    {
        Draw((surface, g) =>
        {
            surface.BeginWindow(g, 240, 240);
            Assert.False(surface.IsWindowMode());
            surface.BeginWindow(g, 320, 240);
            Assert.Equal((150f, 320, true), (g.GetScale(), surface.GetGameWidth(), surface.IsWindowMode()));
            surface.EndWindow();
            surface.EndWindow();
            Assert.Equal(200, g.GetScale());
            surface.BeginWindow(g, 480, 480);    // left open: the next picture doesn't know of it
        });
    }

    [Fact]
    public void PlacesOnTheScreenAndOnTheSurface()
    {
        var surface = new TestSurface(10, 80, 480, 640, 200);
        Assert.Equal([30, 20], surface.ScreenTouchToLocal(71, 121));
        Assert.Equal([70, 120], surface.LocalTouchToScreen(30, 20));
        Assert.Equal([0, 40, 490, 680], new TouchScreen(surface, new TestSurface(0, 40, 100, 100)).GetBoundingRect());
        Assert.Equal([0, 0, 0, 0], new TouchScreen().GetBoundingRect());
    }

    [Fact]
    public void AreasAreRegisteredOnlyWhileAPictureIsDrawn()
    {
        var surface = new TestSurface { Registers = false };
        Assert.Null(surface.Add('A', 0, 0, 10, 10));
        surface.BeginTouchRegist(null!);
        var unlisted = surface.Add('A', 0, 0, 10, 10);
        Assert.True(unlisted!.isLock);
        Assert.Equal(0, surface.GetComponentLength());
        surface.SetTouchRegistEnable(false);
        Assert.Null(surface.AddTouchComponent(new TouchComponent()));
    }

    [Theory]
    [InlineData(50, 100, 80, 10)]
    [InlineData(100, 50, 5, 90)]
    public void AScrollBackgroundLiesAlongItsBar(int width, int height, int x, int y)
    {
        var surface = new TestSurface();
        surface.SetScrollComponent('S', ['V']);
        surface.BeginTouchRegist(null!);
        surface.Add('V', 80, 90, 10, 12);
        var background = surface.Add('S', 5, 10, width, height, TouchOption.Create([3, 99]))!;
        Assert.Equal((x, y), (background.x, background.y));
        Assert.Equal([3, width > height ? 1 : 0], background.option!.args!);

        surface.touch_ = true;
        surface.ClearTouchComponent();
        Assert.NotNull(surface.Add('S', 5, 10, width, height));
        Assert.Null(surface.GetComponentId('S'));
    }

    [Fact]
    public void OptionsGoBackToTheirPoolUnlessSomebodyKeepsThem()
    {
        TouchOption.ReleaseAll();
        TouchOption first = TouchOption.Create(1).Margin(1, 2, 3, 4).Keys(5), kept = TouchOption.Create();
        Assert.NotSame(first, kept);
        kept.hasCount = 1;
        TouchOption.ReleaseAll();
        Assert.Same(first, TouchOption.Create());
        Assert.Equal((0, null, null), (first.flag, first.margin, first.keys));
        Assert.NotSame(kept, TouchOption.Create());
        kept.hasCount = 0;
        TouchOption.ReleaseAll();
    }

    /// <summary>A touched area that is no longer drawn keeps its object, so that its release finds it.</summary>
    [Fact]
    public void ATouchedAreaIsntHandedOutAgain()
    {
        TouchComponent touched = null!;
        TouchComponent? next = null;
        var screen = new TouchScreen(new TestSurface())
        {
            Areas = surface => surface.Add('A', 0, 0, 10, 10, TouchOption.Create()),
            Receiver = e => touched = e.component,
        };
        screen.Update("d5:5");
        var option = touched.option;
        screen.Areas = surface => next = surface.Add('B', 0, 0, 10, 10, TouchOption.Create());
        for (int i = 0; i < 3; i++)
        {
            screen.Picture();
            Assert.NotSame(touched, next);
            Assert.NotSame(option, next!.option);
        }
    }

    [Fact]
    public void Components()
    {
        var option = new TouchOption { flag = TouchOption.FLAG_MAX_PRIORITY, denyFlag = TouchOption.FLAG_MAX_PRIORITY, args = [1, 2] };
        var component = new TouchComponent { id = 5, value = -1, option = option };
        Assert.Equal((5, -1), (TouchComponent.GetId(component.GetKey()), TouchComponent.GetValue(component.GetKey())));
        Assert.False(component.Check(TouchOption.FLAG_MAX_PRIORITY));
        Assert.Equal(2, component.GetPriority());

        var copy = new TouchComponent(component);
        copy.option!.args![0] = 9;
        Assert.Equal((1, true), (option.args[0], copy.isLock));
        Assert.Equal(-10, new TouchComponent { hasCount = 1 }.GetPriority());
    }
}
