namespace ruvod.vavoz.ui;

// Buttons as a shop's own controller library names them. It would press them and give them pictures; without it they stay up.
public static partial class SteamInputManager
{
    public class Button(string name)
    {
        bool pulse_;

        public string Name => name;

        /// <summary>Where a stick points.</summary>
        public float X { get; set; }
        public float Y { get; set; }

        public bool State { get; set; }

        /// <summary>A new press; who asks takes it.</summary>
        public bool Pulse
        {
            get
            {
                bool pulse = pulse_;
                pulse_ = false;
                return pulse;
            }
            set => pulse_ = value;
        }

        public static implicit operator bool(Button button) => button.State;

        public virtual void Update() => (State, X, Y, pulse_) = (false, 0, 0, false);
        public virtual Image? GetImage() => null;

        /// <summary>A picture that is nearly white becomes dark, to be seen on a light ground; any other one stays.</summary>
        public static void CreateVisibility(Image img)
        {
            const float nearlyWhite = 0.9f;
            if (img.GetNativePixels(0, 0, img.Width, img.Height) is not { } pixels) return;
            if (pixels.Any(pixel => pixel.W > 0 && (pixel.X < nearlyWhite || pixel.Y < nearlyWhite || pixel.Z < nearlyWhite))) return;
            foreach (ref var pixel in pixels.AsSpan())
                if (pixel.W > 0) (pixel.X, pixel.Y, pixel.Z) = (1 - pixel.X, 1 - pixel.Y, 1 - pixel.Z);
            img.SetNativePixels(0, 0, img.Width, img.Height, pixels);
            img.Apply();
        }
    }

    public class DigialButton(string name) : Button(name);
    public class AnalogButton(string name) : Button(name);

    public static class Buttons
    {
        public static readonly DigialButton
            Up = new("Up"), Down = new("Down"), Left = new("Left"), Right = new("Right"), SoftL = new("L"), SoftR = new("R"),
            TriggerL = new("TriggerL"), TriggerR = new("TriggerR"), Start = new("Start"), Option = new("Option"),
            Select = new("A"), Back = new("B"), X = new("X"), Y = new("Y");

        public static readonly AnalogButton StickL = new("StickL"), StickR = new("StickR");
    }

    public static Image? GetDPadImage() => null;
}
