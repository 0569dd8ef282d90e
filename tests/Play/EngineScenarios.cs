using Brenquist.Engine;

namespace Brenquist.Play;

/// <summary>What only a real graphics card can answer.</summary>
static class EngineScenarios
{
    static readonly Rgba White = new(255, 255, 255, 255);

    public static int Pixels()
    {
        using var machine = new Machine(new() { Title = "Brenquist test", Width = 640, Height = 360, DataFolder = Directory.CreateTempSubdirectory().FullName });
        var check = new Check();
        int code = machine.Run(new PixelGame(machine, check));
        return code != 0 ? code : check.Failures;
    }

    sealed class PixelGame(Machine machine, Check check) : IGame
    {
        int frame;

        public void Awake() { }
        public void Start() { }
        public void Update() => frame++;
        public void LateUpdate() { }
        public void PaintTargets() { }
        public void Focus(bool gained) { }
        public void Pause(bool paused) { }
        public void CloseAsked() => machine.Quit();
        public void Quit() { }

        public void Paint(DrawList screen)
        {
            screen.Fill(0, 0, 640, 360, new(120, 160, 200, 255));
            screen.Fill(0, 0, 10, 5, White);
            screen.SetClip(20, 3, 5, 7);
            screen.Fill(0, 0, 640, 360, new(255, 0, 0, 255));
            screen.ClearClip();
            var face = Typeface.Find("default")!;
            screen.Text(face, 36, TextStyle.Plain, "百貨店 Brenquist_Å", 40, 60, White);
            if (frame == 3)
            {
                Blending();
                CheckWindow();
                machine.Quit();
            }
        }

        void Blending()
        {
            (BlendState Blend, Rgba Expected)[] cases =
            [
                (BlendState.Over, new(150, 125, 100, 255)), (BlendState.Add, new(250, 225, 200, 255)),
                (BlendState.Dim, new(100, 100, 100, 255)), (BlendState.Subtract, new(150, 175, 200, 255)),
                (BlendState.SubtractOver, new(150, 175, 200, 255)),
            ];
            foreach (var (blend, expected) in cases)
            {
                var target = Texture.Target(64, 64);
                var list = new DrawList();
                list.Fill(0, 0, 64, 64, new(200, 200, 200, 255));
                list.Blend = blend;
                list.Fill(0, 0, 10, 5, new(100, 50, 0, 128));
                machine.Play(list, target, clear: true);
                target.ReadBack();
                check.Near($"{blend}", expected with { A = target.Pixels[0].A }, target.Pixels[0]);
                check.Same("covered", target.Pixels[0], target.Pixels[4 * 64 + 9]);
                check.Same("right of the quad", new(200, 200, 200, 255), target.Pixels[4 * 64 + 10]);
                check.Same("below the quad", new(200, 200, 200, 255), target.Pixels[5 * 64 + 9]);
                target.Dispose();
            }
        }

        void CheckWindow()
        {
            var picture = machine.Capture();
            File.WriteAllBytes(Path.Combine(Path.GetTempPath(), "pixels.png"), picture.EncodePng());
            check.Same("top left", White, At(picture, 9, 4));
            check.Same("clip inside", new(255, 0, 0, 255), At(picture, 24, 9));
            check.Same("clip outside", new(120, 160, 200, 255), At(picture, 25, 9));
            check.Same("clip below", new(120, 160, 200, 255), At(picture, 20, 10));
        }

        static Rgba At(Texture picture, int x, int y) => picture.Pixels[y * picture.Width + x];
    }
}
