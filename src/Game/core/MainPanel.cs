namespace panel;

/// <summary>Asks for a name of at most 14 letters, unless told otherwise.</summary>
public class MainPanel(string label, string defaultText, int maxLength = 14) : tvf.panel.MainPanel(label, defaultText, maxLength);
