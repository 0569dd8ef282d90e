namespace Brenquist.Play;

/// <summary>Programs of the system that some scenarios need.</summary>
static class Tools
{
    /// <summary>The exit code of a scenario that can't run here.</summary>
    public const int Skipped = 77;

    public static bool Has(params string[] names)
    {
        var folders = (Environment.GetEnvironmentVariable("PATH") ?? "").Split(Path.PathSeparator);
        string? missing = names.FirstOrDefault(name => !folders.Any(folder => File.Exists(Path.Combine(folder, name))));
        if (missing != null) Console.Error.WriteLine($"needs {missing}");
        return missing == null;
    }
}
