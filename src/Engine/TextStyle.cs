namespace Brenquist.Engine;

[Flags]
public enum TextStyle { Plain = 0, Bold = 1, Italic = 2 }
