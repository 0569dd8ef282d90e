namespace Brenquist.Play;

/// <summary>A form made of components: it adds them when it opens, removes them when it leaves, and passes updates and pictures on.</summary>
sealed class ComponentForm : FormBase
{
    public const string Notice = "Notice";

    readonly Board board = new("Oven") { Enable = true };
    readonly UIComponent notice = new Board(Notice) { Enable = true }, faint = new Board("Faint") { Alpha = 128 };

    public Slider Heat { get; } = new() { Enable = true };
    public Gauge Gauge { get; } = new() { Enable = true };
    public Choice Choice { get; } = new(["Bread", "Cake", "Pie"]);

    /// <summary>Arrow keys that reached the form itself.</summary>
    public int Arrows { get; private set; }

    public override bool Init()
    {
        board.SetPosition(10, 10, 180, 130);
        Heat.SetPosition(20, 110, 160, 16);
        Gauge.SetPosition(60, 30, 80, 64);
        Choice.SetPosition(210, 30, 100, 62);
        faint.SetPosition(150, 90, 90, 70);
        notice.SetPosition(300, 120, 110, 60);
        Gauge.Offscreen.Density = 3;
        Gauge.Offscreen.Enable = true;

        this.AddComponent(board);
        board.AddComponent(Heat);
        board.AddComponent(Gauge);
        this.AddComponent(Choice);
        this.AddComponent(faint);
        AddComponent(notice, UIComponent.DisplayModes.Float);
        return true;
    }

    public override bool Update()
    {
        if (Canvas.GetInstance().CheckKeyPulse(Canvas.KEY_DOWN)) Arrows++;
        Gauge.Value = Heat.Value;
        UpdateComponents();
        return true;
    }

    public override void Draw(Graphics g)
    {
        g.FillRect(0, 0, 427, 240, Graphics.GetColorOfRGB(240, 230, 210));
        DrawComponents(g);
    }

    public override bool Finish()
    {
        foreach (var component in Components.ToArray()) this.RemoveComponent(component);
        return true;
    }
}

/// <summary>A page that covers the form, but not what floats.</summary>
sealed class ComponentPage : FormBase
{
    public override bool CheckMainWindow() => false;
    public override bool IsShowLowerForm => true;
    public override void Draw(Graphics g) => g.FillRect(100, 20, 300, 200, Graphics.GetColorOfRGB(90, 110, 140));
}

/// <summary>A ground with a title. What it holds lies on it.</summary>
sealed class Board(string title) : UIComponent(title)
{
    protected override void OnDraw(Graphics g, float x, float y, float width, float height)
    {
        g.FillRect(x, y, width, height, Graphics.GetColorOfRGB(120, 70, 50));
        g.SetColor(Graphics.WHITE);
        g.DrawString(Name, x + 6, y + 3);
    }
}

/// <summary>A value from 0 to 10, moved with the mouse.</summary>
sealed class Slider() : UIComponent("Slider")
{
    public const int Last = 10;
    const int Area = 1;

    public int Value { get; private set; }

    protected override void OnDraw(Graphics g, float x, float y, float width, float height)
    {
        float step = width / (Last + 1);
        g.FillRect(x, y + height / 2 - 2, width, 4, Graphics.BLACK);
        g.FillRect(x + step * Value, y, step, height, Graphics.GetColorOfRGB(250, 190, 60));
        SurfaceManagerBase.CurrentSurface?.AddTouchComponent(Area, (int)x, (int)y, (int)width, (int)height, 0, TouchOption.Drag(step, 0));
    }

    /// <summary>Nobody else needs to hear of it.</summary>
    protected override bool OnTouchEvent(TouchEvent e)
    {
        if (e.type == TouchEvent.TYPE_GRID_DRAG) Value = Math.Clamp(Value + e.dx, 0, Last);
        return false;
    }
}

/// <summary>Has a picture of its own: the scale is painted once, the needle again and again.</summary>
sealed class Gauge() : UIComponent("Gauge")
{
    public int Value { get; set; }

    /// <summary>How often the scale was painted.</summary>
    public int Scales { get; private set; }

    protected override void OnStaticRender(Graphics g, Offscreen offscreen)
    {
        Scales++;
        g.FillRect(0, 0, Size.Width, Size.Height, Graphics.WHITE);
        g.SetColor(Graphics.BLACK);
        for (int i = 0; i <= Slider.Last; i++) DrawHand(g, i, 48, 56);
    }

    /// <summary>Greater depths are nearer: without one the scale would cover the needle.</summary>
    protected override void OnDynamicRender(Graphics g, Offscreen offscreen)
    {
        g.SetDepth(1);
        g.SetColor(Graphics.RED);
        DrawHand(g, Value, 0, 46);
    }

    void DrawHand(Graphics g, int value, float from, float to)
    {
        var (sin, cos) = MathF.SinCos(MathF.PI * (1 + (float)value / Slider.Last));
        float x = Size.Width / 2, y = Size.Height - 4;
        g.DrawLine(x + 0.6f * from * cos, y + from * sin, x + 0.6f * to * cos, y + to * sin, 1);
    }

    protected override void OnDraw(Graphics g, float x, float y, float width, float height) => g.DrawImage(Offscreen.Image!, x, y);
}

/// <summary>A list that has the keys for itself while it is open.</summary>
sealed class Choice(string[] rows) : UIComponent("Choice")
{
    const int Row = 2, RowHeight = 20;

    public int Selected { get; private set; }

    public void Open() => (Enable, KeyInputMode) = (true, KeyInputModes.Modal);

    protected override void OnUpdate()
    {
        var canvas = Canvas.GetInstance();
        if (canvas.CheckKeyPulse(Canvas.KEY_DOWN)) Selected = (Selected + 1) % rows.Length;
        if (canvas.CheckKeyPulse(Canvas.KEY_SELECT)) (Enable, KeyInputMode) = (false, KeyInputModes.Disable);
    }

    protected override void OnDraw(Graphics g, float x, float y, float width, float height)
    {
        for (int i = 0; i < rows.Length; i++)
        {
            float top = y + RowHeight * i;
            g.FillRect(x, top, width, RowHeight - 2, i == Selected ? Graphics.GetColorOfRGB(250, 190, 60) : Graphics.WHITE);
            g.SetColor(Enable ? Graphics.BLACK : Graphics.SILVER);
            g.DrawString(rows[i], x + 6, top + 3);
            SurfaceManagerBase.CurrentSurface?.AddTouchComponent(Row, (int)x, (int)top, (int)width, RowHeight, i, null);
        }
    }

    protected override bool OnTouchEvent(TouchEvent e)
    {
        if (e.type == TouchEvent.TYPE_CLICK) Selected = e.component.value;
        return false;
    }
}
