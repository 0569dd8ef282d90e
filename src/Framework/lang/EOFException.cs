namespace java.io;

/// <summary>The data ended before what was announced.</summary>
public class EOFException(string s) : EndOfStreamException(s);
