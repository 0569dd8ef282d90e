namespace Brenquist.ContentBuilder;

/// <summary>Content that can't be packed.</summary>
public sealed class ContentException(string file, int line, string reason) : Exception($"{file}:{line}: {reason}")
{
    public string File => file;
    public int Line => line;
    public string Reason => reason;

    /// <summary>What is wrong with the content, also when several who worked side by side stumbled over it.</summary>
    public static ContentException? Behind(Exception e) =>
        e as ContentException ?? (e as AggregateException)?.Flatten().InnerExceptions.OfType<ContentException>().FirstOrDefault();
}
