using System.Diagnostics;

namespace Brenquist.Play;

/// <summary>Another process of this program, or a tool.</summary>
sealed class Child : IDisposable
{
    readonly Process process;

    Child(Process process) => this.process = process;

    public StreamReader Output => process.StandardOutput;
    public StreamReader Errors => process.StandardError;
    public bool HasEnded => process.HasExited;

    /// <summary>This program with other arguments; what it says comes out here.</summary>
    public static Child Start(params string[] arguments) => new(Process.Start(Self(arguments))!);

    /// <summary>The same, but what it says is for us; a variable without value is taken away.</summary>
    public static Child Listen(string[] arguments, params (string Name, string? Value)[] variables)
    {
        var start = Self(arguments);
        start.RedirectStandardOutput = start.RedirectStandardError = true;
        foreach (var (name, value) in variables) start.Environment[name] = value;
        return new(Process.Start(start)!);
    }

    public static Child Tool(string name, string[] arguments, params (string Name, string? Value)[] variables)
    {
        var start = new ProcessStartInfo(name, arguments) { RedirectStandardOutput = true, RedirectStandardError = true };
        foreach (var (variable, value) in variables) start.Environment[variable] = value;
        return new(Process.Start(start)!);
    }

    /// <summary>A tool that works on the folder in which it is called.</summary>
    public static Child Tool(string name, string[] arguments, string folder) =>
        new(Process.Start(new ProcessStartInfo(name, arguments) { RedirectStandardError = true, WorkingDirectory = folder })!);

    static ProcessStartInfo Self(string[] arguments) => new("dotnet", [typeof(Child).Assembly.Location, .. arguments]);

    /// <summary>The exit code; −1 for one that had to be stopped.</summary>
    public int End(TimeSpan patience)
    {
        if (process.WaitForExit(patience)) return process.ExitCode;
        process.Kill(entireProcessTree: true);
        return -1;
    }

    public void Kill() => process.Kill();

    /// <summary>Asks it to end, as terminals and systems do. Every shell can; a program for it may be missing.</summary>
    public void Signal(string name) => Process.Start("sh", ["-c", $"kill -{name} {process.Id}"]).WaitForExit();

    public void Dispose()
    {
        if (!process.HasExited)
        {
            process.Kill(entireProcessTree: true);
            process.WaitForExit();
        }
        process.Dispose();
    }
}
