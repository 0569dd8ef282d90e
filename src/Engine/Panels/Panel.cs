namespace Brenquist.Engine;

/// <summary>A question over the game. The newest one gets the input.</summary>
abstract class Panel(PanelRequest request)
{
    public PanelRequest Request { get; } = request;
    public bool Closed { get; private set; }
    public int Index { get; private set; } = -1;

    protected void Close(int index) => (Closed, Index) = (true, index);

    public abstract void React(InputState input);
    public abstract void Paint(PanelPainter painter);

    /// <summary>The back key, and the window's close button.</summary>
    public abstract void Back();

    public virtual void AnswerWith(PanelAnswer answer) => Close(answer.Index);
}
