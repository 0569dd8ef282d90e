namespace system.panel;

/// <summary>Asks for a text that an online screen needs.</summary>
public class InputPanel : tvf.panel.MainPanel
{
    public InputPanel() { }

    public InputPanel(string label, string defaultText, int maxLength, int inputMode, string? itemName = null)
        : base(label, defaultText, maxLength, inputMode, itemName) { }
}
