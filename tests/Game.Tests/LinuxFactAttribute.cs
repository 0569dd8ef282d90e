using System.Runtime.CompilerServices;

namespace Brenquist.Game.Tests;

/// <summary>A test with links, pipes or devices that other systems don't offer; there the run counts it as skipped.</summary>
sealed class LinuxFactAttribute : FactAttribute
{
    internal const string Reason = "needs files that only Linux has";

    public LinuxFactAttribute([CallerFilePath] string? file = null, [CallerLineNumber] int line = -1) : base(file, line) =>
        Skip = OperatingSystem.IsLinux() ? null : Reason;
}

/// <summary>The same for a table of cases.</summary>
sealed class LinuxTheoryAttribute : TheoryAttribute
{
    public LinuxTheoryAttribute([CallerFilePath] string? file = null, [CallerLineNumber] int line = -1) : base(file, line) =>
        Skip = OperatingSystem.IsLinux() ? null : LinuxFactAttribute.Reason;
}
