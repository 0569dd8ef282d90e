namespace Brenquist.ContentBuilder;

/// <summary>Content that can't be packed.</summary>
public sealed class ContentException(string file, int line, string reason) : Exception($"{file}:{line}: {reason}")
{
    public string File => file;
    public int Line => line;
    public string Reason => reason;
}
