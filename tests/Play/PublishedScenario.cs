using System.Reflection.PortableExecutable;
using System.Runtime.Versioning;
using System.Xml.Linq;
using static System.Buffers.Binary.BinaryPrimitives;

namespace Brenquist.Play;

/// <summary>What <c>tools/publish.sh</c> has made: on each system the native libraries, the content, the icon and a way to start.</summary>
static class PublishedScenario
{
    const int Arm64 = 0x0100000C;    // as macOS calls it

    public static int Complete()
    {
        string folder = Path.Combine(ProjectCopy.Original, "out");
        string linux = Path.Combine(folder, "linux-x64"), windows = Path.Combine(folder, "win-x64"), mac = Path.Combine(folder, "osx-arm64");
        if (!Directory.Exists(linux) && !Directory.Exists(windows) && !Directory.Exists(mac))
        {
            Console.Error.WriteLine("needs what tools/publish.sh makes");
            return Tools.Skipped;
        }
        var check = new Check();
        Linux(check, linux);
        Windows(check, windows);
        Mac(check, Path.Combine(mac, "Brenquist.app", "Contents"));
        return check.Failures;
    }

    static void Linux(Check check, string folder)
    {
        foreach (string name in (string[])["Brenquist.Game", "libraylib.so", "libSkiaSharp.so"])
            check.True($"{name} is for Linux on x64", Read(folder, name) is [0x7F, (byte)'E', (byte)'L', (byte)'F', .. var rest] && rest[14] == 62);
        foreach (string name in (string[])["Brenquist.Game", "Brenquist.desktop"]) MayBeStarted(check, Path.Combine(folder, name));
        if (!OperatingSystem.IsWindows()) LauncherStarts(check, Path.Combine(folder, "Brenquist.desktop"));
        HasContent(check, folder);
    }

    /// <summary>File managers tell a launcher its own address or its folder. Some take blanks there for the ends of words.</summary>
    [UnsupportedOSPlatform("windows")]
    static void LauncherStarts(Check check, string launcher)
    {
        const string key = "Exec=";
        string command = File.ReadLines(launcher).First(line => line.StartsWith(key, StringComparison.Ordinal))[key.Length..];
        var folder = Directory.CreateTempSubdirectory("my games ");
        string game = Path.Combine(folder.FullName, "Brenquist.Game");
        foreach (string script in (string[])[game, Path.Combine(folder.FullName, "dotnet")])    // in their places
        {
            File.WriteAllText(script, "#!/bin/sh\necho $1");
            File.SetUnixFileMode(script, UnixFileMode.UserRead | UnixFileMode.UserExecute);
        }
        foreach (string place in (string[])[$"'{folder}/Brenquist.desktop'", $"'{folder}'", folder.FullName])
        {
            using var shell = Child.Tool("sh", ["-c", command.Replace("%k", place, StringComparison.Ordinal)]);
            check.Same($"how the launcher ends, told {place}", 0, shell.End(TimeSpan.FromSeconds(10)));
        }
        File.SetUnixFileMode(game, UnixFileMode.UserRead);
        using var bare = Child.Tool("sh", ["-c", command.Replace("%k", $"'{folder}'", StringComparison.Ordinal)], ("PATH", $"{folder}:{Environment.GetEnvironmentVariable("PATH")}"));
        check.Same("what the launcher gives to .NET when the game has lost the right to be started", "Brenquist.Game.dll", bare.Output.ReadLine());
        folder.Delete(recursive: true);
    }

    static void Windows(Check check, string folder)
    {
        foreach (string name in (string[])["Brenquist.Game.exe", "raylib.dll", "libSkiaSharp.dll"])
        {
            using var file = new PEReader(new MemoryStream(Read(folder, name)));
            check.True($"{name} is for Windows on x64", file.PEHeaders is { CoffHeader.Machine: System.Reflection.PortableExecutable.Machine.Amd64 });
            if (!name.EndsWith(".exe", StringComparison.Ordinal)) continue;
            check.Same("without a console window", Subsystem.WindowsGui, file.PEHeaders.PEHeader!.Subsystem);
            check.True($"{name} has an icon", HasIcon(file));
        }
        HasContent(check, folder);
    }

    /// <summary>The file's resources begin with a list of their kinds.</summary>
    static bool HasIcon(PEReader file)
    {
        const int head = 12, icon = 14;
        var table = file.PEHeaders.PEHeader!.ResourceTableDirectory;
        if (table.Size == 0) return false;
        var list = file.GetSectionData(table.RelativeVirtualAddress).GetReader(head, table.Size - head);
        for (int left = list.ReadUInt16() + list.ReadUInt16(); left > 0; left--)
        {
            if (list.ReadInt32() == icon) return true;
            list.ReadInt32();    // where it lies
        }
        return false;
    }

    static void Mac(Check check, string folder)
    {
        var info = XDocument.Load(Path.Combine(folder, "Info.plist")).Descendants("key").ToDictionary(key => key.Value, key => ((XElement)key.NextNode!).Value);
        string programs = Path.Combine(folder, "MacOS"), program = info["CFBundleExecutable"];
        foreach (string name in (string[])[program, "libraylib.dylib", "libSkiaSharp.dylib"])
            check.True($"{name} is for a Mac, and signed, or the system would end it", IsSignedForMac(Read(programs, name)));
        MayBeStarted(check, Path.Combine(programs, program));
        check.True("the application has its icon", Read(Path.Combine(folder, "Resources"), info["CFBundleIconFile"]).AsSpan().StartsWith("icns"u8));
        HasContent(check, programs);
    }

    static bool IsSignedForMac(ReadOnlySpan<byte> file)
    {
        const uint several = 0xCAFEBABE, single = 0xFEEDFACF;
        const int signature = 0x1D;
        if (ReadUInt32BigEndian(file) == several)
        {
            for (int i = 0; i < ReadInt32BigEndian(file[4..]); i++)
            {
                var entry = file[(8 + 20 * i)..];
                if (ReadInt32BigEndian(entry) == Arm64) return IsSignedForMac(file[ReadInt32BigEndian(entry[8..])..]);
            }
            return false;
        }
        if (ReadUInt32LittleEndian(file) != single || ReadInt32LittleEndian(file[4..]) != Arm64) return false;
        var command = file[32..];
        for (int left = ReadInt32LittleEndian(file[16..]); left > 0; left--)
        {
            if (ReadInt32LittleEndian(command) == signature) return true;
            command = command[ReadInt32LittleEndian(command[4..])..];
        }
        return false;
    }

    static byte[] Read(string folder, string name) => File.ReadAllBytes(Path.Combine(folder, name));

    static void MayBeStarted(Check check, string program)
    {
        const UnixFileMode everybody = UnixFileMode.UserExecute | UnixFileMode.GroupExecute | UnixFileMode.OtherExecute;
        if (!OperatingSystem.IsWindows()) check.Same($"who may start {program}", everybody, File.GetUnixFileMode(program) & everybody);
    }

    static void HasContent(Check check, string folder)
    {
        foreach (string name in (string[])["common.dat", "xls.dat", "icon/256.png"])
            check.True($"{name} in {folder}", File.Exists(Path.Combine(folder, "Data", name)));
        check.True($"what the libraries' licences ask for, in {folder}", File.Exists(Path.Combine(folder, "Licences", "SkiaSharp", "THIRD-PARTY-NOTICES.txt")));
    }
}
