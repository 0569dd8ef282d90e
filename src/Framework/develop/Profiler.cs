using System.Diagnostics;

namespace ruvod.vavoz.util;

/// <summary>Times what is marked in a frame and shows averages over each second. Off, a mark costs one test. UI thread.</summary>
public static class Profiler
{
    /// <summary>Normal: times include what is nested. Unit: they don't. Flat: nothing is nested.</summary>
    public enum Modes { Normal, Unit, Flat }

    /// <summary>An open mark; it is closed on each way out.</summary>
    public struct Controller(bool enabled) : IDisposable
    {
        public bool Enabled { get; private set; } = enabled;

        public void Dispose()
        {
            if (Enabled) EndSample();
            Enabled = false;
        }
    }

    sealed class Record(string name, int rank)
    {
        public readonly string name_ = name;
        public readonly int rank_ = rank;
        public readonly Stopwatch timer_ = new();
        public readonly Dictionary<string, Record> childs_ = [];
        public int call_, secondCount_;
        public long secondTicks_;
        public double Time { get; set; }
        public int Count { get; set; }
    }

    static readonly Dictionary<string, Record> records_ = [];
    static readonly List<Record> stacks_ = [];
    static bool visible_, enabled_;
    static Modes mode_;

    /// <summary>What the texts of a line are.</summary>
    const int LogIndent = 0, LogCalls = 1, LogTimeWithUnit = 2, LogName = 3, LogTime = 4;

    /// <summary>Lines of the last second.</summary>
    public static string[][] Logs { get; set; } = [];

    public static bool Visible { get => visible_; set => Set(ref visible_, value, reset: value); }
    public static bool Enabled { get => enabled_; set => Set(ref enabled_, value, reset: value); }
    public static Modes Mode { get => mode_; set => Set(ref mode_, value, reset: true); }

    static void Set<T>(ref T field, T value, bool reset)
    {
        field = value;
        if (!reset) return;
        FrameUpdate();
        records_.Clear();
        Logs = [];
    }

    /// <summary>Hidden, then each mode running and stopped, then hidden again.</summary>
    public static void ChangePattern()
    {
        if (!visible_) (Visible, Enabled, Mode) = (true, true, Modes.Normal);
        else if (enabled_) Enabled = false;
        else if (mode_ == Modes.Flat) (Visible, Mode) = (false, Modes.Normal);
        else (Enabled, Mode) = (true, mode_ + 1);
    }

    /// <summary>As a scope: <c>using (Profiler.Sample("name"))</c>.</summary>
    public static Controller Sample(string name) => new(BeginSample(name));

    static readonly Dictionary<(Type, CallMethodType), string> names_ = [];

    /// <summary>What a form does: its type's name, and the step.</summary>
    internal static Controller Sample(FormBase form, CallMethodType step)
    {
        if (!enabled_ || step is not (CallMethodType.Update or CallMethodType.Draw)) return default;
        var key = (form.GetType(), step);
        if (!names_.TryGetValue(key, out string? name)) names_[key] = name = $"{key.Item1.Name}.{step}";
        return Sample(name);
    }

    public static bool BeginSample(string name)
    {
        if (!enabled_) return false;
        var open = stacks_.LastOrDefault();
        bool nested = open != null && mode_ != Modes.Flat;
        var siblings = nested ? open!.childs_ : records_;
        if (!siblings.TryGetValue(name, out var record)) siblings[name] = record = new(name, nested ? open!.rank_ + 1 : 0);
        record.timer_.Start();
        record.call_++;
        if (mode_ != Modes.Normal && open != record) open?.timer_.Stop();
        stacks_.Add(record);
        return true;
    }

    public static void EndSample()
    {
        if (!enabled_ || stacks_.Count == 0) return;
        stacks_[^1].timer_.Stop();
        stacks_.RemoveAt(stacks_.Count - 1);
        if (mode_ != Modes.Normal && stacks_.Count > 0) stacks_[^1].timer_.Start();
    }

    internal static void FrameUpdate()
    {
        if (!enabled_) return;
        Close(records_);
        stacks_.Clear();

        static void Close(Dictionary<string, Record> records)
        {
            foreach (var record in records.Values)
            {
                record.secondTicks_ += record.timer_.ElapsedTicks;
                record.secondCount_++;
                record.timer_.Reset();
                Close(record.childs_);
            }
        }
    }

    internal static void SecondUpdate()
    {
        if (!enabled_) return;
        List<Record> called = [];
        GetLog(records_, called);
        List<string[]> lines = [];
        foreach (var record in called)
        {
            record.secondTicks_ += record.timer_.ElapsedTicks;
            int frames = record.secondCount_;
            record.Count = frames > 0 ? record.call_ / frames : 0;
            record.Time = frames > 0 ? record.secondTicks_ / frames / (double)Stopwatch.Frequency * 1000 : 0;
            (record.secondTicks_, record.call_, record.secondCount_) = (0, 0, 0);
            if (record.Count <= 0 && record.Time < 1) continue;
            string indent = new('\u3000', record.rank_), time = $"{(int)record.Time,3}.{(int)(record.Time * 100) % 100:00}";
            lines.Add([indent, $"{indent}{record.name_} ({record.Count})", time + " ms ", record.name_, time]);
        }
        Logs = [.. lines];
    }

    /// <summary>Who wasn't called is left out with all below him.</summary>
    static void GetLog(Dictionary<string, Record> records, List<Record> called)
    {
        foreach (var record in records.Values.Where(record => record.call_ > 0))
        {
            called.Add(record);
            GetLog(record.childs_, called);
        }
    }

    /// <summary>Milliseconds a frame, over all places where the name stands.</summary>
    public static double GetSampleTime(string name) =>
        Logs.Where(line => line[LogName] == name).Sum(line => double.Parse(line[LogTime], System.Globalization.CultureInfo.InvariantCulture));

    internal static void Draw(Graphics g, int x, int y, int width, int height)
    {
        const int memoryUnit = 1024;
        // This drawing isn't timed.
        var open = stacks_.LastOrDefault();
        bool ran = open?.timer_.IsRunning == true, on = enabled_;
        open?.timer_.Stop();
        enabled_ = false;

        float u = Math.Min(IApplication.GetCurrentApp().GetScaleRatio(false) / 100, height / (10f * Logs.Length + 10));
        int gap = (int)u, fontSize = (int)(u * 9), lineHeight = fontSize + gap, lineY = y + lineHeight + 1;
        Fill(g, x, y, width, height, 128);
        g.PushFont(fontSize);
        g.DrawString(mode_ + (on ? "" : " [stop]"), 10, y + 1, Graphics.ANCHOR_LEFT, Graphics.GetColorOfRGB(255, 128, 255));
        var runtime = JRuntime.GetRuntime();
        g.DrawString($"{runtime.FreeMemory() / memoryUnit}/{runtime.TotalMemory() / memoryUnit} kb", x + width, y + 1, Graphics.ANCHOR_RIGHT, Graphics.WHITE);
        int timeX = 30 + Math.Min(Logs.Select(line => g.StringWidth(line[LogCalls])).DefaultIfEmpty().Max(), width - g.StringWidth("000.00 ms") - 30);
        for (int i = 0; i < Logs.Length; i++, lineY += lineHeight)
        {
            if (i % 2 == 0) Fill(g, x, lineY - gap / 2, width, fontSize + gap / 2 * 2, 64);
            bool outermost = Logs[i][LogIndent] == "";
            int color = outermost && mode_ == Modes.Normal ? Graphics.AQUA
                : outermost && mode_ == Modes.Unit ? Graphics.YELLOW
                : on ? Graphics.WHITE : Graphics.GetColorOfRGB(230, 230, 230);
            g.DrawString(Logs[i][LogCalls], 10, lineY, Graphics.ANCHOR_LEFT, color);
            g.DrawString(Logs[i][LogTimeWithUnit], timeX, lineY, Graphics.ANCHOR_LEFT, color);
        }
        g.PopFont();

        enabled_ = on;
        if (ran) open!.timer_.Start();
    }

    static void Fill(Graphics g, int x, int y, int width, int height, int alpha)
    {
        g.SetColor(0, 0, 0, alpha);
        g.FillRect(x, y, width, height);
    }
}
