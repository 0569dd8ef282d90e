namespace Brenquist.Framework.Tests.lang;

/// <summary>A computer in Tokyo without window, on a clock that stands until it is moved.</summary>
public sealed class MachineFixture : IDisposable
{
    readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("brenquist");

    public StepClock Clock { get; } = new(startUnixMs: 1500);
    public Machine Machine { get; }

    public MachineFixture() =>
        Machine = new(new() { Windowed = false, Clock = Clock, DataFolder = folder.FullName, Locale = "ja-JP", TimeZone = "Asia/Tokyo" });

    public void Dispose()
    {
        Machine.Dispose();
        folder.Delete(recursive: true);
    }
}
