namespace Brenquist.Framework.Tests.forms;

public sealed class ComponentTests : IDisposable
{
    readonly host.Program program = new host.Program().Begin();
    readonly FormManagerBase manager = new();
    readonly FormBase below = new(), form = new();
    readonly List<string> diary = [];

    public ComponentTests()
    {
        manager.Push(below);
        manager.Push(form);
    }

    public void Dispose()
    {
        UIComponent.RemoveKeepComponents();
        Offscreen.DisposeAll();
        SurfaceManagerBase.currentSurface_ = null;
        program.Dispose();
    }

    class Part(string name, List<string> diary) : UIComponent(name)
    {
        public Action<Graphics>? Drawing { get; init; }
        protected override void OnPreUpdate() => diary.Add($"pre-{Name}");
        protected override void OnUpdate() => diary.Add($"update-{Name}");
        protected override void OnDispose() => diary.Add($"dispose-{Name}");
        protected override bool OnTouchEvent(TouchEvent e) => false;
        protected override TouchValue GetTouchValue(int type, int index) => 7;
        protected override bool SetTouchValue(int type, int value) => true;
        protected override void OnStaticRender(Graphics g, Offscreen offscreen) => diary.Add($"ground-{Name}");
        protected override void OnDynamicRender(Graphics g, Offscreen offscreen) => diary.Add($"render-{Name}");

        protected override void OnDraw(Graphics g, float x, float y, float width, float height)
        {
            diary.Add($"draw-{Name}");
            Drawing?.Invoke(g);
        }
    }

    sealed class Special(string name, List<string> diary) : Part(name, diary);

    Part Make(string name, bool enable = true, Action<Graphics>? drawing = null) => new(name, diary) { Enable = enable, Drawing = drawing };

    void Expect(string told, Action action)
    {
        diary.Clear();
        action();
        Assert.Equal(told, string.Join(' ', diary));
    }

    static Graphics Paper() => new(new DrawList(), 100, 100);

    [Fact]
    public void FormsFindTheirComponentsAndFloatingOnesOfOthers()
    {
        var special = form.AddComponent(new Special("a", diary), UIComponent.DisplayModes.Form);
        var plain = form.AddComponent(Make("b"), UIComponent.DisplayModes.Form, 3);
        form.AddComponent(Make("manual"), UIComponent.DisplayModes.Manual);
        var inner = below.AddComponent(Make("panel")).AddComponent(Make("floating"), UIComponent.DisplayModes.Float);

        Expect("pre-manual pre-b pre-a", form.UpdateComponents);
        Expect("pre-a draw-a pre-b update-b draw-b", () => form.DrawComponents(Paper()));
        Expect("draw-b", () => form.DrawComponents(Paper(), 1, 3));
        Assert.Same(below, inner.Form);
        Assert.Same(special, form.GetComponent<Part>());
        Assert.Same(plain, form.GetComponent(typeof(Part)));
        Assert.Null(form.GetComponent(typeof(UIComponent)));
        Assert.Same(inner, form.GetComponent<Part>("floating"));
        Assert.Null(form.GetComponent("panel"));
        Assert.Equal([special, plain, form.Components[2], inner], form.GetComponents<UIComponent>());
        Assert.Null(below.GetComponent("panel")!.GetComponent("floating"));
    }

    [Fact]
    public void OnlyWhatWasDrawnAndReactsIsUpdated()
    {
        var panel = form.AddComponent(Make("panel", enable: false));
        panel.AddComponent(Make("child"));
        panel.AddComponent(Make("manual"), UIComponent.DisplayModes.Manual);
        Expect("pre-panel", () => panel.Update());
        Expect("pre-panel update-panel pre-child pre-manual", () => panel.Update(forceUpdate: true));
        Expect("pre-panel draw-panel pre-child draw-child", () => panel.Draw(Paper()));
        panel.Enable = true;
        Expect("pre-panel update-panel pre-child update-child pre-manual", () => panel.Update());
        panel.Alpha = 0;
        Expect("", () => panel.Draw(Paper()));
        panel.Visible = false;
        Expect("pre-panel", () => panel.Update());
    }

    /// <summary>Areas belong to the component that registers them; a disabled one, or one under another page, has none.</summary>
    [Theory]
    [InlineData(true, true, 1)]
    [InlineData(false, true, 0)]
    [InlineData(true, false, 0)]
    public void OnlyEnabledOnesOfTheTopFormAreTouched(bool enable, bool onTop, int areas)
    {
        var surface = new host.TestSurface();
        SurfaceManagerBase.currentSurface_ = surface;
        TouchComponent? area = null;
        var part = (onTop ? form : below).AddComponent(Make("a", enable, _ => area = surface.Add('A', 0, 0, 10, 10)));
        surface.BeginTouchRegist(null!);
        part.Draw(Paper());
        Assert.Equal((areas, enable, true), (surface.GetComponentLength(), part.Enable, surface.registTouch));
        Assert.Same(areas > 0 ? part : null, area?.component);

        Assert.Equal(!enable, part.DoTouchEvent(new()));
        Assert.Equal((enable, enable), (part.DoGetTouchValue(0, 0).Active, part.DoSetTouchValue(0, 1)));
    }

    [Fact]
    public void AComponentKeepsATouchFromTheForm()
    {
        var part = form.AddComponent(Make("a"));
        var screen = new host.TouchScreen(new host.TestSurface())
        {
            Areas = surface =>
            {
                UIComponent.Current = part;
                surface.Add('A', 0, 0, 100, 100);
                UIComponent.Current = null;
            },
        };
        Assert.Equal("", screen.Update("d10:10"));
        part.Enable = false;
        Assert.Contains("A.UP", screen.Update("u10:10"));
    }

    [Fact]
    public void AFailureLeavesEverythingAsItWas()
    {
        var canvas = Canvas.GetInstance();
        var g = Paper();
        g.SetFont(new(new()) { size_ = 31 });
        var part = form.AddComponent(Make("a", drawing: g =>
        {
            Assert.Equal((Graphics.OP_ADD, 128, 127, 0), (g.GetRenderModeOperator(), g.GetRenderModeSrcRatio(), g.GetRenderModeDstRatio(), g.GetOriginX()));
            Assert.Equal(0, g.GetFont(null).GetSize());
            throw new InvalidOperationException();
        }));
        (part.Alpha, part.Origin, part.KeyInputMode) = (128, false, UIComponent.KeyInputModes.Modal);
        part.PreUpdate = _ => diary.Add("asked");
        g.SetOrigin(5, 5);
        var keypad = canvas.CurrentKeypad;
        Assert.Throws<InvalidOperationException>(() => part.Draw(g));
        Assert.Equal((255, 5, 31), (g.GetRenderModeSrcRatio(), g.GetOriginX(), g.GetFont(null).GetSize()));
        Assert.Null(UIComponent.Current);
        Assert.Same(keypad, canvas.CurrentKeypad);
    }

    [Fact]
    public void AComponentGoesWithItsLastContainer()
    {
        var part = Make("a");
        var child = part.AddComponent(Make("child"));
        var kept = part.AddComponent(Make("kept"));
        kept.Keep = true;
        form.AddComponent(part);
        below.AddComponent(part);
        Assert.Same(below, child.Form);
        Expect("", () => form.RemoveComponent(part));
        Assert.Equal(1, form.Components.Count + below.Components.Count - 1);
        Expect("dispose-child dispose-a", () => below.RemoveComponent(part));
        Assert.Empty(form.Components.Concat(below.Components));
        Assert.Equal((true, true, false), (part.IsDispose, child.IsDispose, kept.IsDispose));

        form.AddComponent(kept);
        kept.Keep = false;
        Expect("dispose-kept", () => form.RemoveComponent(kept));
        Assert.Null(kept.Form);
    }

    [Fact]
    public void AnUpdateMayTakeComponentsAway()
    {
        form.AddComponent(Make("a"));
        Part second = form.AddComponent(Make("b")), third = form.AddComponent(Make("c"));
        third.PreUpdate = _ =>
        {
            form.RemoveComponent(second);
            form.RemoveComponent(third);
        };
        Expect("pre-c dispose-b dispose-c pre-a", form.UpdateComponents);
    }

    [Fact]
    public void KeptComponentsWaitUntilAllOfThemGo()
    {
        var part = form.AddComponent(Make("a"));
        part.Keep = true;
        Expect("", () => form.RemoveComponent(part));
        Expect("dispose-a", UIComponent.RemoveKeepComponents);
    }

    [Fact]
    public void APictureIsThereWhileSomebodyHoldsTheComponent()
    {
        var part = Make("a");
        part.Offscreen.Enable = true;
        Assert.Null(part.Offscreen.Image);
        form.AddComponent(part);
        var first = part.Offscreen.Object;
        part.Offscreen.Density = 1;
        Assert.Same(first, part.Offscreen.Object);
        part.Offscreen.Density = 2;
        Assert.NotSame(first, part.Offscreen.Object);
        Assert.Equal(2, part.Offscreen.Object!.Density);

        var panel = form.AddComponent(Make("panel"));
        form.RemoveComponent(part);
        Assert.Null(part.Offscreen.Object);
        panel.AddComponent(part);
        Assert.NotNull(part.Offscreen.Object);
        panel.Dispose();
        Assert.Null(part.Offscreen.Object);
        Assert.Empty(Offscreen.offscreenList_);
    }

    [Fact]
    public void APictureIsPaintedWhenItIsDue()
    {
        var part = below.AddComponent(Make("a"));
        part.Offscreen.Enable = true;
        var picture = part.Offscreen.Object!;
        Expect("ground-a", picture.Render);    // nobody has drawn the component yet
        Expect("pre-a render-a draw-a", () => part.Draw(Paper()));
        Expect("", picture.Render);
        UIComponent.RefreshLock = true;
        part.Refresh();
        UIComponent.RefreshLock = false;
        Expect("", picture.Render);
        part.Refresh(dynamicOnly: true);
        Expect("render-a", picture.Render);
        part.Refresh();
        part.Refresh(dynamicOnly: true);
        Expect("ground-a render-a", picture.Render);
        part.Blur = true;
        part.Blur = false;
        Expect("render-a", picture.Render);
        manager.Pop(form);
        manager.Execute();
        Expect("render-a render-a", () =>
        {
            picture.Render();
            picture.Render();
        });
    }
}
