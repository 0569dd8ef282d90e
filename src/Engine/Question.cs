namespace Brenquist.Engine;

/// <summary>An open message with its buttons. The game polls it, or waits.</summary>
public sealed class Question
{
    readonly MessagePanel panel;
    readonly Machine machine;

    internal Question(MessagePanel panel, Machine machine) => (this.panel, this.machine) = (panel, machine);

    public bool IsOpen => !panel.Closed;

    /// <summary>The number of the pressed button, once it is closed.</summary>
    public int Result => panel.Index;

    /// <summary>Presses the button that the arrow keys have chosen.</summary>
    public void End() => machine.Ui.Run(() => machine.Device.AnswerFor(panel, panel.Chosen), wait: true);

    internal int Wait()
    {
        machine.WaitFor(panel);
        return Result;
    }
}
