namespace Brenquist.Play;

/// <summary>Counts what isn't as it should be, and says it.</summary>
sealed class Check
{
    public int Failures { get; private set; }

    public void True(string what, bool value)
    {
        if (value) return;
        Failures++;
        Console.Error.WriteLine($"not so: {what}");
    }

    public void Same<T>(string what, T expected, T actual) =>
        True($"{what}: expected {expected}, found {actual}", EqualityComparer<T>.Default.Equals(expected, actual));

    /// <summary>Cards round differently by one.</summary>
    public void Near(string what, Rgba expected, Rgba actual) =>
        True($"{what}: expected {expected}, found {actual}", Math.Abs(expected.R - actual.R) <= 1
            && Math.Abs(expected.G - actual.G) <= 1 && Math.Abs(expected.B - actual.B) <= 1 && Math.Abs(expected.A - actual.A) <= 1);
}
