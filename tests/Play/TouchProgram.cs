namespace Brenquist.Play;

/// <summary>A screen on the real host: a button, a slider that moves in steps, and the arrow keys. It keeps a diary.</summary>
sealed class TouchProgram : HostProgram
{
    const int Button = 1, Slider = 2, SliderStep = 20;

    readonly Canvas canvas = Canvas.GetInstance();

    public TouchProgram()
    {
        Init(this);
        TerminateCheckEnable = false;    // it has no forms
        canvas.SetSurfaceManager(new Manager(this));
    }

    public List<string> Diary { get; } = [];

    protected override void OnUpdate()
    {
        canvas.DecideKeyState();
        canvas.GetSurfaceManager()!.DoEvents();
        if (canvas.CheckKeyRepeat(Keys.Up)) Diary.Add("up");
        if (canvas.CheckKeyRepeat(Keys.Down)) Diary.Add("down");
        if (canvas.CheckKeyPulse(Keys.Back)) Diary.Add("back");
    }

    protected override void OnDraw()
    {
        if (canvas.BeginPaint() is not { } g) return;
        var manager = canvas.GetSurfaceManager()!;
        manager.DoAdjustSurfaceLayout();
        manager.ClearTouchComponent();
        manager.BeginTouchRegist(g);
        manager.Draw(g);
        manager.EndTouchRegist(g);
        canvas.EndPaint();
    }

    sealed class Manager : SurfaceManagerBase
    {
        public Manager(TouchProgram program) => surfaceList_.AddElement(new View(program));

        /// <summary>The view fills the window, its short side 240 units long.</summary>
        public override void AdjustSurfaceLayout()
        {
            var view = surfaceList_.ElementAt(0);
            view.SetSize(Machine.Current.Width, Machine.Current.Height);
            view.SetScaleRatio(instance_.GetScaleRatio(true));
        }
    }

    sealed class View(TouchProgram program) : SurfaceBase
    {
        public override void Draw(Graphics g)
        {
            g.Scale(GetScaleRatio());
            Area(g, Button, 10, 10, 60, 20, null);
            Area(g, Slider, 10, 50, 200, 20, TouchOption.Drag(SliderStep, 0));
        }

        void Area(Graphics g, int id, int x, int y, int width, int height, TouchOption? option)
        {
            if (CheckTouch(id, 0)) g.SetColor(200, 0, 0);
            else g.SetColor(0, 0, 200);
            g.FillRect(x, y, width, height);
            AddTouchComponent(id, x, y, width, height, 0, option);
        }

        public override void OnTouchEvent(TouchEvent e)
        {
            if (e.type == TouchEvent.TYPE_CLICK) program.Diary.Add($"click {e.component.id}");
            if (e.type == TouchEvent.TYPE_GRID_DRAG) program.Diary.Add($"slide {e.dx}");
        }

        public override bool IsGameSurface() => true;
        public override void RotateClear() { }
    }
}
