using System.Runtime.InteropServices;

namespace Brenquist.Play;

/// <summary>Listens to a sound server that has no card: music goes on while the program is busy, and the program ends also when the server has gone first.</summary>
static class MusicScenario
{
    const int Rate = 44_100, Quiet = 200, LongestGap = Rate * 3 / 100;

    /// <summary>
    /// So long it has to sound without a gap, within so many tenths of a second. A busy computer may hold up a sound now and then; what the
    /// program does wrong comes again with each of its frames, or whenever the tone begins anew.
    /// </summary>
    const int Whole = 2 * Rate, Tenths = 200;

    public static int NoGaps()
    {
        if (!OperatingSystem.IsLinux() || !Tools.Has("pulseaudio", "parec")) return Tools.Skipped;
        var check = new Check();
        var folder = Directory.CreateTempSubdirectory("brenquist");
        string socket = Path.Combine(folder.FullName, "socket");
        (string, string?)[] variables = [("PULSE_SERVER", "unix:" + socket), ("HOME", folder.FullName), ("XDG_RUNTIME_DIR", folder.FullName), ("PULSE_RUNTIME_PATH", folder.FullName)];
        // With shared memory the server breaks off now and then when a program leaves it.
        using var server = Child.Tool("pulseaudio", ["-n", "--daemonize=no", "--exit-idle-time=-1", "--use-pid-file=no", "--disable-shm=yes",
            "--load=module-null-sink sink_name=nothing", $"--load=module-native-protocol-unix auth-anonymous=1 socket={socket}"], variables);
        for (int i = 0; i < 100 && !File.Exists(socket); i++) Thread.Sleep(50);
        using var recorder = Child.Tool("parec", ["--device=nothing.monitor", "--format=s16le", $"--rate={Rate}", "--channels=1", "--latency-msec=20"], variables);
        string[] music = ["play-music", Path.Combine(AppContext.BaseDirectory, "tone.ogg")];
        using (var player = Child.Listen(music, variables))
        {
            int heard = Listen(recorder.Output.BaseStream);
            check.True($"{heard / (double)Rate} s without a gap", heard >= Whole);
            player.Signal("TERM");
            check.Same("exit code of the player", 0, player.End(TimeSpan.FromSeconds(30)));
            check.Same("words", "", player.Errors.ReadToEnd());
        }
        using (var player = Child.Listen(music, variables))
        {
            Listen(recorder.Output.BaseStream);
            server.Signal("TERM");
            server.End(TimeSpan.FromSeconds(10));
            player.Signal("TERM");
            check.Same("exit code of a player whose sound server is gone", 0, player.End(TimeSpan.FromSeconds(30)));
        }
        folder.Delete(recursive: true);
        return check.Failures;
    }

    /// <summary>How many samples it has sounded since the last gap, as soon as it is long enough.</summary>
    static int Listen(Stream sound)
    {
        var tenth = new short[Rate / 10];
        int heard = 0, silent = LongestGap;
        for (int i = 0; i < Tenths && heard < Whole; i++)
        {
            sound.ReadExactly(MemoryMarshal.AsBytes(tenth.AsSpan()));
            foreach (short sample in tenth)
            {
                silent = Math.Abs((int)sample) <= Quiet ? silent + 1 : 0;
                heard = silent > LongestGap ? 0 : heard + 1;
            }
        }
        return heard;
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
        };
        return machine.Run(program);
    }
}
