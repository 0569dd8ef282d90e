namespace Brenquist.Engine;

/// <summary>An open text field. The game polls it, or waits.</summary>
public sealed class TextEntry
{
    readonly EntryPanel panel;
    readonly Machine machine;

    internal TextEntry(EntryPanel panel, Machine machine) => (this.panel, this.machine) = (panel, machine);

    public bool IsOpen => !panel.Closed;

    /// <summary>Null while it is open, and when it was cancelled.</summary>
    public string? Result => panel.Closed && panel.Index == 0 ? panel.Text : null;

    /// <summary>Closes it as the player would.</summary>
    public void End(bool accept) => machine.Ui.Run(() => machine.Device.AnswerFor(panel, accept ? 0 : 1), wait: true);

    /// <summary>What the field holds now.</summary>
    public string Text => panel.Text;

    /// <summary>Waits for the player; null = cancelled.</summary>
    public string? Wait() => machine.Ui.Run(() =>
    {
        machine.WaitFor(panel);
        return Result;
    });
}
