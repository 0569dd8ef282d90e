namespace Brenquist.Engine;

/// <summary>An open message with its buttons. The game polls it, or waits.</summary>
public sealed class Question
{
    readonly int kind;
    readonly MessagePanel panel;
    readonly Machine machine;

    internal Question(int kind, MessagePanel panel, Machine machine) => (this.kind, this.panel, this.machine) = (kind, panel, machine);

    public bool IsOpen => !panel.Closed;

    /// <summary>
    /// Once it is closed: kinds 0, 1, 2 have one button and answer 1; kind 3 answers 4 or 8, kind 4 answers 4, 8 or 2,
    /// any other kind the button's index.
    /// </summary>
    public int Result => kind switch
    {
        0 or 1 or 2 => 1,
        3 => panel.Index == 0 ? 4 : 8,
        4 => panel.Index switch { 0 => 4, 1 => 8, _ => 2 },
        _ => panel.Index,
    };

    /// <summary>Presses the button that the arrow keys have chosen.</summary>
    public void End() => machine.Ui.Run(() => machine.Device.AnswerFor(panel, panel.Chosen), wait: true);

    internal int Wait()
    {
        machine.WaitFor(panel);
        return Result;
    }
}
