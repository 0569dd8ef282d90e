namespace Brenquist.Engine;

/// <summary>Ends a worker thread, because the program ends.</summary>
public sealed class ThreadEndException : Exception;
