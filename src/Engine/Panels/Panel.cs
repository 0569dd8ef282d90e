namespace Brenquist.Engine;

/// <summary>A question over the game. The newest one gets the input.</summary>
abstract class Panel(PanelRequest request)
{
    // What keyboard and controller do in every panel.
    protected static readonly KeyCode[]
        ConfirmKeys = [KeyCode.Return, KeyCode.KeypadEnter, KeyCode.PadA, KeyCode.PadY],
        BackKeys = [KeyCode.Escape, KeyCode.PadB],
        LeftKeys = [KeyCode.LeftArrow, KeyCode.PadLeft, KeyCode.PadStickLLeft],
        UpKeys = [KeyCode.UpArrow, KeyCode.PadUp, KeyCode.PadStickLUp],
        RightKeys = [KeyCode.RightArrow, KeyCode.PadRight, KeyCode.PadStickLRight],
        DownKeys = [KeyCode.DownArrow, KeyCode.PadDown, KeyCode.PadStickLDown];

    public PanelRequest Request { get; } = request;
    public bool Closed { get; private set; }
    public int Index { get; private set; } = -1;

    protected static bool Pressed(InputState input, KeyCode[] keys)
    {
        foreach (var key in keys)
            if (input.WentDown(key)) return true;
        return false;
    }

    /// <summary>−1, 1, or 0 for neither and for both.</summary>
    protected static int Steps(InputState input, KeyCode[] back, KeyCode[] on) => (Pressed(input, on) ? 1 : 0) - (Pressed(input, back) ? 1 : 0);

    protected void Close(int index) => (Closed, Index) = (true, index);

    public abstract void React(InputState input);
    public abstract void Paint(PanelPainter painter);

    /// <summary>The back key, and the window's close button.</summary>
    public abstract void Back();

    public virtual void AnswerWith(PanelAnswer answer) => Close(answer.Index);
}
