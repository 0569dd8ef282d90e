using System.Globalization;

namespace ruvod.vavoz.ui;

public partial class Canvas
{
    const string EditorPadFile = "vavoz_joystick.ini";

    /// <summary>What a developer's controller plays besides; null in everybody else's run.</summary>
    readonly EditorPad? editorPad_ = Config.VAVOZ_EDITOR ? EditorPad.Load(Path.Combine(Machine.Current.DataFolder, EditorPadFile)) : null;

    /// <summary>A developer's own choice of controller buttons for keys: lines of a name and a button's number, which counts from 1.</summary>
    public sealed class EditorPad
    {
        static readonly Dictionary<string, KeyCode> Names = new()
        {
            ["Up"] = KeyCode.UpArrow, ["Right"] = KeyCode.RightArrow, ["Down"] = KeyCode.DownArrow, ["Left"] = KeyCode.LeftArrow,
            ["A"] = KeyCode.KeypadEnter, ["B"] = KeyCode.Backspace, ["L"] = KeyCode.LeftShift, ["R"] = KeyCode.RightShift,
            ["Num0"] = KeyCode.Keypad0, ["Num1"] = KeyCode.Keypad1, ["Num2"] = KeyCode.Keypad2, ["Num3"] = KeyCode.Keypad3, ["Num4"] = KeyCode.Keypad4,
            ["Num5"] = KeyCode.Keypad5, ["Num6"] = KeyCode.Keypad6, ["Num7"] = KeyCode.Keypad7, ["Num8"] = KeyCode.Keypad8, ["Num9"] = KeyCode.Keypad9,
        };

        readonly Dictionary<KeyCode, KeyCode> buttons_ = [];

        /// <summary>Empty without a file. What isn't understood is skipped.</summary>
        internal static EditorPad Load(string path)
        {
            var pad = new EditorPad();
            if (!File.Exists(path)) return pad;
            foreach (string line in File.ReadAllLines(path))
                if (line.Split('=') is [var name, var number, ..] && Names.TryGetValue(name.Trim(), out var key)
                    && int.TryParse(number, NumberStyles.Integer, CultureInfo.InvariantCulture, out int button) && button is > 0 and <= JOYSTICK_INDEX_MAX)
                    pad.buttons_[key] = KeyCode.PadA + button - 1;
            return pad;
        }

        internal bool Holds(KeyCode key) => buttons_.TryGetValue(key, out var button) && Held(button);
    }
}
