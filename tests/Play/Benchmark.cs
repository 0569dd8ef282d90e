using System.Diagnostics;
using System.Numerics;
using Raylib_cs;
using SkiaSharp;
using Color = Raylib_cs.Color;

namespace Brenquist.Play;

/// <summary>What a full screen costs, next to a bare loop over the library that draws the same.</summary>
static class Benchmark
{
    const int Quads = 3000, Pictures = 30, Texts = 200, Rounds = 200, Side = 16, TextSize = 24;
    const string Words = "百貨店 No.12";

    public static int Run()
    {
        int failures = Drawing();
        EmptyTwin();
        return failures + GameBenchmark.Run();
    }

    static void EmptyTwin()
    {
        const int frames = 100_000;
        using var machine = new Machine(new() { Windowed = false, Clock = new StepClock(), DataFolder = "" });
        machine.Begin(new SkyProgram(machine));
        double time = Measure(() =>
        {
            for (int i = 0; i < frames; i++) machine.Step();
        });
        Console.WriteLine($"{frames} empty frames without window {time / 1000:0.00} s");
    }

    static int Drawing() =>
        Driver.Run(new() { Title = "Brenquist benchmark", Clock = new StepClock() }, machine => new SkyProgram(machine), play =>
        {
            play.Frames(2);
            play.Do(() => Compare(play.Machine));
        });

    static void Compare(Machine machine)
    {
        var bare = new BareLoop();
        Compare("engine", new EngineLoop(machine).Frame, bare.Frame);
        Compare("graphics", new GraphicsLoop(machine).Frame, bare.Frame);
    }

    static void Compare(string name, Action own, Action bare)
    {
        List<double> ownTimes = [], bareTimes = [];
        long bytes = 0;
        for (int i = 0; i < Rounds; i++)
        {
            long before = GC.GetAllocatedBytesForCurrentThread();
            double time = Measure(own);
            if (i >= Rounds / 2) bytes += GC.GetAllocatedBytesForCurrentThread() - before;
            ownTimes.Add(time);
            bareTimes.Add(Measure(bare));
        }
        double ownMs = Median(ownTimes), bareMs = Median(bareTimes);
        Console.WriteLine($"{name} {ownMs:0.00} ms, bare loop {bareMs:0.00} ms, ratio {ownMs / bareMs:0.00}; {bytes / (Rounds / 2)} bytes a frame");
    }

    static double Measure(Action frame)
    {
        long start = Stopwatch.GetTimestamp();
        frame();
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }

    static double Median(List<double> times) => times.Skip(Rounds / 2).Order().ElementAt(Rounds / 4);

    /// <summary>Quads in runs of the same picture, as a drawn store has them, with the texts between.</summary>
    static void Layout(Action<int, int, int> quad, Action<int, int> text)
    {
        for (int i = 0; i < Quads; i++)
        {
            quad(i * Pictures / Quads, i % 75 * 17, i / 75 * 17);
            if (i % (Quads / Texts) == 0) text(i % 8 * 150, i / 100 * 23);
        }
    }

    sealed class EngineLoop
    {
        readonly Machine machine;
        readonly DrawList list = new();
        readonly Texture[] pictures = new Texture[Pictures];
        readonly Typeface face = Typeface.Find("default")!;
        readonly Action<int, int, int> quad;
        readonly Action<int, int> text;

        public EngineLoop(Machine machine)
        {
            this.machine = machine;
            for (int i = 0; i < Pictures; i++)
            {
                pictures[i] = new(Side, Side);
                pictures[i].Pixels.Fill(new((byte)(i * 8), 120, 200, 255));
            }
            quad = (picture, x, y) => list.Picture(pictures[picture], x, y, Side, Side, new(255, 255, 255, 255));
            text = (x, y) => list.Text(face, TextSize, TextStyle.Plain, Words, x, y, new(0, 0, 0, 255));
        }

        public void Frame()
        {
            list.Clear();
            Layout(quad, text);
            machine.Renderer!.PlayToWindow(list, machine.Width, machine.Height, machine.Scale, clear: true);
            Raylib.SwapScreenBuffer();
        }
    }

    /// <summary>The same through the layer that the game draws with.</summary>
    sealed class GraphicsLoop
    {
        readonly Machine machine;
        readonly DrawList list = new();
        readonly Graphics g;
        readonly ruvod.vavoz.ui.Image[] pictures = new ruvod.vavoz.ui.Image[Pictures];
        readonly Action<int, int, int> quad;
        readonly Action<int, int> text;

        public GraphicsLoop(Machine machine)
        {
            this.machine = machine;
            g = new(list, machine.Width, machine.Height);
            g.PushFont(TextSize);
            g.SetColor(Graphics.BLACK);
            for (int i = 0; i < Pictures; i++) pictures[i] = ruvod.vavoz.ui.Image.CreateImage(Side, Side);
            quad = (picture, x, y) => g.DrawImage(pictures[picture], x, y);
            text = (x, y) => g.DrawString(Words, x, y);
        }

        public void Frame()
        {
            list.Clear();
            Layout(quad, text);
            machine.Renderer!.PlayToWindow(list, machine.Width, machine.Height, machine.Scale, clear: true);
            Raylib.SwapScreenBuffer();
        }
    }

    sealed class BareLoop
    {
        readonly Texture2D[] pictures = new Texture2D[Pictures];
        readonly Raylib_cs.Font font = LoadFont();
        readonly Action<int, int, int> quad;
        readonly Action<int, int> text;

        public BareLoop()
        {
            for (int i = 0; i < Pictures; i++)
            {
                var image = Raylib.GenImageColor(Side, Side, new((byte)(i * 8), (byte)120, (byte)200, (byte)255));
                pictures[i] = Raylib.LoadTextureFromImage(image);
                Raylib.UnloadImage(image);
            }
            quad = (picture, x, y) => Raylib.DrawTexturePro(pictures[picture], new(0, 0, Side, Side), new(x, y, Side, Side), Vector2.Zero, 0, Color.White);
            text = (x, y) => Raylib.DrawTextEx(font, Words, new(x, y), TextSize, 0, Color.Black);
        }

        static Raylib_cs.Font LoadFont()
        {
            using var face = SKFontManager.Default.MatchCharacter('百');
            using var file = face.OpenStream();
            var bytes = new byte[file.Length];
            file.Read(bytes, bytes.Length);
            int[] letters = [.. Words.Distinct().Select(letter => (int)letter)];
            return Raylib.LoadFontFromMemory(".ttf", bytes, TextSize, letters, letters.Length);
        }

        public void Frame()
        {
            Rlgl.EnableColorBlend();
            Raylib.BeginBlendMode(BlendMode.Alpha);
            Raylib.ClearBackground(Color.Black);
            Layout(quad, text);
            Rlgl.DrawRenderBatchActive();
            Raylib.SwapScreenBuffer();
        }
    }
}
