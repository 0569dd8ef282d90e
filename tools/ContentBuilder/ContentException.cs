namespace Brenquist.ContentBuilder;

/// <summary>Content that can't be packed: file, line and reason.</summary>
public sealed class ContentException(string file, int line, string reason) : Exception($"{file}:{line}: {reason}");
