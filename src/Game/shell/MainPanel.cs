namespace panel;

/// <summary>Asks for a name of at most 14 letters, unless told otherwise.</summary>
public class MainPanel : tvf.panel.MainPanel
{
    public MainPanel() { }
    public MainPanel(string label, string defaultText, int maxLength = 14) : base(label, defaultText, maxLength) { }
}
