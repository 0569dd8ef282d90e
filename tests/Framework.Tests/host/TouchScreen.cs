using System.Globalization;

namespace Brenquist.Framework.Tests.host;

/// <summary>Surfaces with fixed areas. Each update takes pointer events as text and answers the touch events as text.</summary>
sealed class TouchScreen : SurfaceManagerBase
{
    public List<string> Told { get; } = [];
    public Action<TouchEvent>? Receiver { get; set; }

    /// <summary>Registers the areas of each picture.</summary>
    public Action<TestSurface> Areas { get; set; } = _ => { };

    public TouchScreen(params TestSurface[] surfaces)
    {
        foreach (var surface in surfaces)
        {
            surface.Screen = this;
            surfaceList_.AddElement(surface);
        }
    }

    public override void AdjustSurfaceLayout() { }

    public void Picture()
    {
        ClearTouchComponent();
        BeginTouchRegist(null!);
        foreach (var surface in surfaceList_) Areas((TestSurface)surface);
        EndTouchRegist(null!);
    }

    /// <summary>One cycle: the pointer's events, the update, the next picture. "d60:120 m88:120" is a press and a movement.</summary>
    public string Update(string pointer = "")
    {
        if (Told.Count == 0) Picture();
        Told.Clear();
        foreach (string action in pointer.Split(' ', StringSplitOptions.RemoveEmptyEntries)) Send(action);
        DoEvents();
        string told = string.Join(' ', Told);
        Picture();
        Told.Add("");    // there is a picture to judge against
        return told;
    }

    void Send(string action)
    {
        float[] place = [.. action[1..].Split(':').Select(n => float.Parse(n, CultureInfo.InvariantCulture))];
        int[] ids = [.. Enumerable.Range(0, place.Length / 2)];
        int code = action[0] switch
        {
            'd' => MotionEvent.ACTION_DOWN,
            'm' => MotionEvent.ACTION_MOVE,
            'u' => MotionEvent.ACTION_UP,
            'c' => MotionEvent.ACTION_CANCEL,
            'D' => MotionEvent.ACTION_POINTER_2_DOWN,
            'U' => MotionEvent.ACTION_POINTER_2_UP,
            _ => throw new ArgumentException(action),
        };
        Send(new MotionEvent(code, ids, place, null, isMousePointer: true));
    }

    public void Send(MotionEvent e)
    {
        for (int i = surfaceList_.Size() - 1; i >= 0; i--) surfaceList_.ElementAt(i).OnReceiveTouchEvent(e);
    }

    public void Tell(TouchEvent e)
    {
        string name = e.ToString().Split(':', ' ')[1].Replace("TYPE_", "").Replace("NONE[11]", "PINCH_START").Replace("NONE[12]", "PINCH");
        string detail = e.type switch
        {
            TouchEvent.TYPE_DRAG or TouchEvent.TYPE_GRID_DRAG or TouchEvent.TYPE_CELL_DRAG => $"({e.dx},{e.dy})",
            TouchEvent.TYPE_PINCH => $"({e.pinch})",
            _ => "",
        };
        Told.Add($"{(char)e.component.id}.{name}{detail}");
        Receiver?.Invoke(e);
    }
}

class TestSurface : SurfaceBase
{
    public TouchScreen Screen { get; set; } = null!;
    public bool Registers { get; set; } = true;

    public TestSurface(int x = 0, int y = 0, int width = 400, int height = 400, float ratio = 100)
    {
        SetLocation(x, y);
        SetSize(width, height);
        SetScaleRatio(ratio);
    }

    /// <summary>Areas are named by a letter.</summary>
    public TouchComponent? Add(char name, int x, int y, int width, int height, TouchOption? option = null, int value = 0) =>
        AddTouchComponent(name, x, y, width, height, value, option);

    public override void Draw(Graphics g) { }
    public override bool IsGameSurface() => true;
    public override void RotateClear() { }
    public override bool CanRegistComponent() => Registers;
    public override void OnTouchEvent(TouchEvent e) => Screen.Tell(e);
}

/// <summary>Its name says that it keeps its touches when the others are cleared.</summary>
sealed class TestPad(int x, int y, int width, int height) : TestSurface(x, y, width, height)
{
    protected override bool KeepsTouches => true;
}
