using System.Runtime.InteropServices;

namespace Brenquist.Engine;

static partial class Battery
{
    const string LinuxFolder = "/sys/class/power_supply";

    public static (bool Charging, int Percent) Read()
    {
        if (OperatingSystem.IsWindows()) return ReadWindows();
        if (!OperatingSystem.IsLinux() || !Directory.Exists(LinuxFolder)) return (false, 100);
        try
        {
            foreach (string supply in Directory.EnumerateDirectories(LinuxFolder))
            {
                // Mice and keyboards have batteries too.
                string scope = Path.Combine(supply, "scope");
                if (File.Exists(scope) && File.ReadAllText(scope).StartsWith("Device", StringComparison.Ordinal)) continue;
                string capacity = Path.Combine(supply, "capacity"), status = Path.Combine(supply, "status");
                if (File.Exists(capacity) && int.TryParse(File.ReadAllText(capacity), out int percent))
                    return (File.Exists(status) && File.ReadAllText(status).StartsWith("Charging", StringComparison.Ordinal), percent);
            }
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            // A battery that was just taken out tells nothing.
        }
        return (false, 100);
    }

    [StructLayout(LayoutKind.Sequential)]
    struct PowerStatus
    {
        public byte OnLine, Flags, Percent, Saver;
        public uint LifeTime, FullLifeTime;
    }

    [LibraryImport("kernel32.dll")]
    private static partial int GetSystemPowerStatus(out PowerStatus status);

    static (bool, int) ReadWindows()
    {
        const byte charging = 8, unknown = 255;
        if (GetSystemPowerStatus(out var status) == 0 || status.Percent == unknown) return (false, 100);
        return ((status.Flags & charging) != 0, status.Percent);
    }
}
