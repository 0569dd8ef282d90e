using System.Runtime.InteropServices;

namespace Brenquist.Play;

/// <summary>Listens to a sound server that has no card: music goes on while the program is busy.</summary>
static class MusicScenario
{
    const int Rate = 44_100, Seconds = 4;

    public static int NoGaps()
    {
        if (!Tools.Has("pulseaudio", "parec")) return Tools.Skipped;
        var check = new Check();
        var folder = Directory.CreateTempSubdirectory("brenquist");
        string socket = Path.Combine(folder.FullName, "socket");
        (string, string?)[] variables = [("PULSE_SERVER", "unix:" + socket), ("HOME", folder.FullName), ("XDG_RUNTIME_DIR", folder.FullName), ("PULSE_RUNTIME_PATH", folder.FullName)];
        using var server = Child.Tool("pulseaudio", ["-n", "--daemonize=no", "--exit-idle-time=-1", "--use-pid-file=no",
            "--load=module-null-sink sink_name=nothing", $"--load=module-native-protocol-unix auth-anonymous=1 socket={socket}"], variables);
        for (int i = 0; i < 100 && !File.Exists(socket); i++) Thread.Sleep(50);
        using var recorder = Child.Tool("parec", ["--device=nothing.monitor", "--format=s16le", $"--rate={Rate}", "--channels=1", "--latency-msec=20"], variables);
        var heard = new MemoryStream();
        var ear = new Thread(() => recorder.Output.BaseStream.CopyTo(heard));
        ear.Start();
        for (int i = 0; i < 100 && heard.Length == 0; i++) Thread.Sleep(50);    // the server needs a while to listen
        using (var player = Child.Listen(["play-music", Path.Combine(AppContext.BaseDirectory, "tone.ogg")], variables))
        {
            check.Same("exit code of the player", 0, player.End(TimeSpan.FromSeconds(30)));
            check.Same("words", "", player.Errors.ReadToEnd());
        }
        recorder.Kill();
        ear.Join();
        var samples = MemoryMarshal.Cast<byte, short>(heard.ToArray().AsSpan(0, (int)heard.Length & ~1));
        int first = samples.IndexOfAnyExceptInRange((short)-200, (short)200), last = samples.LastIndexOfAnyExceptInRange((short)-200, (short)200);
        check.True($"{(last - first) / (double)Rate} s heard", last - first > Seconds * Rate / 2);
        int gap = 0;
        for (int i = first, silent = 0; i < last; i++)
        {
            silent = Math.Abs((int)samples[i]) <= 200 ? silent + 1 : 0;
            gap = Math.Max(gap, silent);
        }
        check.True($"a gap of {gap * 1000 / Rate} ms", gap < Rate * 3 / 100);
        folder.Delete(recursive: true);
        return check.Failures;
    }

    /// <summary>A tone that loops, while the program holds up each frame.</summary>
    public static int Play(string file)
    {
        using var machine = new Machine(new() { Title = "Brenquist", DataFolder = "" });
        var voice = new Voice { File = AudioFile.Load(File.ReadAllBytes(file)), Loop = true };
        var program = new SkyProgram(machine);
        program.Updating = () =>
        {
            if (program.Updates == 1) voice.Play();
            Thread.Sleep(200);
            if (machine.Clock.Elapsed.TotalSeconds > Seconds) machine.Quit();
        };
        return machine.Run(program);
    }
}
