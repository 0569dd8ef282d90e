namespace ruvod.vavoz.ui;

/// <summary>
/// Records the mouse of a whole run, frame by frame, and plays it back in a later one, which then repeats itself exactly.
/// Both run on a copy of the player's files, so that nothing has to be put back, whatever happens meanwhile.
/// </summary>
public sealed class ActionReplay : IDisposable
{
    public enum Modes { None, Record, Play }

    /// <summary>What the mouse did in one frame, and whether a picture was taken.</summary>
    public readonly record struct Record(MouseFrame Mouse, bool Capture);

    /// <summary>A run as a file: its records, and the player's saved games as they were before it.</summary>
    public sealed record Run(bool Old, List<Record> Records, List<(string Name, byte[] Data)> Files);

    const int Version = 1, OldVersions = 11;
    const float WheelOfNotch = 0.1f;
    const string Ending = ".bin";

    public static ActionReplay? Current { get => Only<ActionReplay>.Value; private set => Only<ActionReplay>.Value = value; }
    public static Modes Mode => Current?.mode_ ?? Modes.None;

    readonly Modes mode_;
    readonly string folder_;
    readonly bool captureEnable_;
    readonly DirectoryInfo copy_ = Directory.CreateTempSubdirectory("brenquist-replay");
    readonly List<Record> records_ = [];
    readonly Run? replay_;
    Run before_ = new(false, [], []);
    int next_;
    bool start_, captureStart_;

    ActionReplay(Modes mode, string folder, Run? replay, bool captures) => (mode_, folder_, replay_, captureEnable_) = (mode, folder, replay, captures);

    /// <summary>The oldest files are played also while recording, and so get today's form.</summary>
    bool Plays => mode_ == Modes.Play || replay_?.Old == true;

    /// <summary>Null unless the words ask for it. Recording wins over playing: it begins with the file's games.</summary>
    /// <param name="dataFolder">The player's own; the recorded runs lie in it.</param>
    public static ActionReplay? Create(IReadOnlyDictionary<string, string>? words, string dataFolder)
    {
        if (words == null) return null;
        string folder = Path.Combine(dataFolder, "replays");
        bool captures = words.GetValueOrDefault("DEVCMD_REPLAY_CAPTURE") == "on";
        var replay = words.GetValueOrDefault("DEVCMD_REPLAY_PLAY") is { Length: > 0 } name ? Find(folder, name) : null;
        if (words.GetValueOrDefault("DEVCMD_REPLAY_RECORD") == "on") return new(Modes.Record, folder, replay, captures);
        return replay != null ? new(Modes.Play, folder, replay, captures) : null;
    }

    /// <summary>By a name, never a path.</summary>
    static Run? Find(string folder, string name)
    {
        string file = Path.Combine(folder, name + Ending);
        if (Path.GetFileName(name) != name || !File.Exists(file)) return null;
        try
        {
            return Load(File.ReadAllBytes(file));
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            throw new ArgumentException($"The recording {name} can't be read.", e);
        }
    }

    /// <summary>The machine's options for such a run: the copy, a clock that knows only frames, a window that keeps its size.</summary>
    public MachineOptions Change(MachineOptions options, string dataFolder)
    {
        foreach (string part in (string[])["saves", "preferences"])
        {
            string from = Path.Combine(dataFolder, part), to = Path.Combine(copy_.FullName, part);
            if (File.Exists(from)) File.Copy(from, to);
            else if (Directory.Exists(from) && replay_ is not { Old: false }) CopyFiles(from, to);
        }
        JRandom.fix_ = true;
        return options with { DataFolder = copy_.FullName, Clock = new StepClock { Paced = mode_ == Modes.Record }, FixedSize = true };
    }

    static void CopyFiles(string from, string to)
    {
        Directory.CreateDirectory(to);
        foreach (string file in Directory.GetFiles(from)) File.Copy(file, Path.Combine(to, Path.GetFileName(file)));
    }

    /// <summary>With the machine there, before the program runs.</summary>
    public void Begin(Machine machine)
    {
        Current = this;
        foreach (var (name, data) in replay_?.Files ?? []) machine.Saves.Put(name, data);
        before_ = new(false, records_, [.. machine.Saves.Keys().Select(key => (key, machine.Saves.Get(key) ?? []))]);
    }

    /// <summary>A form becomes the current one: the run begins with the first that the player can use.</summary>
    public void Start(FormBase form)
    {
        string name = form.GetType().Name;
        if (start_ || name.Contains("Boot") || replay_?.Old == true && name.Contains("Title")) return;
        start_ = true;
        Machine.Current.Input.Tape = Pass;
    }

    /// <summary>The next frame's picture is saved, and in a recorded run noted.</summary>
    public void CaptureStart() => captureStart_ = true;

    MouseFrame Pass(MouseFrame live)
    {
        if (FormManagerBase.instance_ is not { } forms || forms.IsCapturing()) return default;
        if (Plays && next_ >= replay_!.Records.Count)
        {
            IApplication.GetCurrentApp().Terminate();
            return default;
        }
        var record = Plays ? replay_!.Records[next_++] : new(live, captureStart_);
        if (mode_ == Modes.Record) records_.Add(record);
        bool capture = captureStart_ || captureEnable_ && record.Capture;
        captureStart_ = false;
        if (capture) DeveloperTools.Capture(forms);
        return record.Mouse;
    }

    /// <summary>Writes what was recorded and tells where. Called when the program has ended.</summary>
    public void End()
    {
        if (mode_ != Modes.Record) return;
        Directory.CreateDirectory(folder_);
        string file = Path.Combine(folder_, "default" + Ending);
        File.WriteAllBytes(file, Save(before_));
        Console.WriteLine(file);
    }

    public void Dispose()
    {
        JRandom.fix_ = false;
        copy_.Delete(recursive: true);
    }

    public static byte[] Save(Run run) => Packed.Write(os =>
    {
        StreamUtil.WriteInt(os, Version);
        Packed.WriteList(os, run.Records, (stream, record) =>
        {
            var (x, y, wheel, left, right) = record.Mouse;
            foreach (float value in (float[])[0, wheel / WheelOfNotch, x, y, 0, wheel]) StreamUtil.WriteFloat(stream, value);
            foreach (bool value in (bool[])[record.Capture, left.Held, left.Down, left.Up, right.Held, right.Down, right.Up]) StreamUtil.WriteBoolean(stream, value);
        });
        Packed.WriteList(os, run.Files, (stream, file) =>
        {
            StreamUtil.WriteString(stream, file.Name);
            StreamUtil.Write(stream, file.Data, true);
        });
    });

    /// <summary>The oldest files begin with the number of their records and know only the left button; they hold no games.</summary>
    public static Run Load(byte[] data)
    {
        using var stream = new ByteArrayInputStream(data);
        int version = StreamUtil.ReadInt(stream);
        bool old = version >= OldVersions;
        int count = old ? version : StreamUtil.ReadInt(stream);
        List<Record> records = [];
        for (int i = 0; i < count; i++) records.Add(ReadRecord(stream, old, version));
        List<(string, byte[])> files = [];
        if (!old)
            for (int left = StreamUtil.ReadInt(stream); left > 0; left--) files.Add((StreamUtil.ReadString(stream) ?? "", StreamUtil.Read(stream, true) ?? []));
        return new(old, records, files);
    }

    static Record ReadRecord(InputStream stream, bool old, int version)
    {
        float scrollX = StreamUtil.ReadFloat(stream), scrollY = StreamUtil.ReadFloat(stream), x = StreamUtil.ReadFloat(stream), y = StreamUtil.ReadFloat(stream);
        StreamUtil.ReadFloat(stream);    // a depth that no mouse has
        float wheel = old ? scrollY * WheelOfNotch : StreamUtil.ReadFloat(stream);
        bool capture = !old && version >= 1 && Flag();
        return new(new(x, y, wheel, Button(), old ? default : Button()), capture);

        bool Flag() => StreamUtil.ReadByte(stream) != 0;
        ButtonFrame Button() => new(Flag(), Flag(), Flag());
    }
}
