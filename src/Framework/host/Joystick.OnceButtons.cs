namespace ruvod.vavoz.ui;

// Hints that are shown until the player has seen them, and never again, in no later run either.
public static partial class Joystick
{
    const string ONCEBUTTON_PREF_KEY = "@ONCE_BUTTONS2";
    const float BesideControl = 12;

    /// <param name="key_">The form's type, "_" and the caller's key.</param>
    sealed class OnceButton(Buttons button_, string key_, bool visible_)
    {
        public bool visible_ = visible_;

        /// <summary>Who showed it in this run, and in which frame last.</summary>
        public FormBase? form_;
        public int lastDrawFrame_;

        public bool Is(Buttons button, string key) => button_ == button && key_ == key;

        /// <summary>Null for a damaged line.</summary>
        public static OnceButton? Read(string line) =>
            line.Trim().Split(',') is [var button, var key, var visible] && int.TryParse(button, out int number) && int.TryParse(visible, out int state)
                ? new((Buttons)number, key, state == 1) : null;

        public override string ToString() => $"{(int)button_},{key_},{(visible_ ? 1 : 0)}";
    }

    static List<OnceButton>? onceButtons_ { get => Only<List<OnceButton>>.Value; set => Only<List<OnceButton>>.Value = value; }

    static List<OnceButton> GetOnceButtons() =>
        onceButtons_ ??= [.. PlayerPrefs.GetString(ONCEBUTTON_PREF_KEY)!.Split('\n', StringSplitOptions.RemoveEmptyEntries).Select(OnceButton.Read).OfType<OnceButton>()];

    static void SaveOnceButtons()
    {
        PlayerPrefs.SetString(ONCEBUTTON_PREF_KEY, string.Join('\n', GetOnceButtons()));
        PlayerPrefs.Save();
    }

    /// <param name="key">Tells the form's hints apart; without commas and line breaks.</param>
    public static void ShowOnceButton(Graphics g, Buttons button, float x, float y, string key, int scaleRatio)
    {
        if (button == Buttons.None || !IsShown()) return;
        var form = FormManagerBase.instance_?.GetCurrentForm();
        string id = $"{form?.GetType().Name}_{key}";
        var hint = GetOnceButtons().Find(hint => hint.Is(button, id));
        if (hint == null)
        {
            GetOnceButtons().Add(hint = new(button, id, true));
            SaveOnceButtons();
        }
        hint.form_ ??= form;
        if (!hint.visible_) return;
        ShowButton(g, button, x, y, scaleRatio);
        hint.lastDrawFrame_ = IApplication.TotalFrames;
    }

    /// <summary>One on each side of a control.</summary>
    public static void ShowOnceButtonZLZR(Graphics g, float x, float y, float width, string key, int scaleRatio)
    {
        ShowOnceButton(g, Buttons.ZL, x - BesideControl, y, key, scaleRatio);
        ShowOnceButton(g, Buttons.ZR, x + width + BesideControl, y, key, scaleRatio);
    }

    /// <summary>Before each picture: a hint has been seen when its page is gone, or its whole screen stands there without anything over it.</summary>
    internal static void UpdateOnceButtons()
    {
        if (onceButtons_ == null || FormManagerBase.instance_ is not { } manager) return;
        bool seen = false;
        foreach (var hint in onceButtons_)
        {
            if (!hint.visible_ || hint.form_ is not { } form) continue;
            bool shown = form.CheckMainWindow() && form == manager.GetTopForm() && !manager.IsWait() && IApplication.TotalFrames > hint.lastDrawFrame_;
            if (form.IsAlive() && !shown) continue;
            hint.visible_ = false;
            seen = true;
        }
        if (seen) SaveOnceButtons();
    }

    public static void ResetOnceButtons()
    {
        PlayerPrefs.DeleteKey(ONCEBUTTON_PREF_KEY);
        PlayerPrefs.Save();
        onceButtons_?.Clear();
    }
}
