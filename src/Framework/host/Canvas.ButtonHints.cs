namespace ruvod.vavoz.ui;

// Pictures of a controller's buttons that screens ask for while they draw; they lie over everything.
public partial class Canvas
{
    public const int JOYSTICK_BUTTON_OFF = 0, JOYSTICK_BUTTON_SWITCH = 1, JOYSTICK_BUTTON_PS4 = 2, JOYSTICK_BUTTON_XBOX = 3, JOYSTICK_BUTTON_MAX = 4;

    const int JOYSTICK_BUTTON_DRAWLIFE_MAX = 4;

    /// <summary>From this frame of the cursor's picture on the hints are a little larger.</summary>
    const int PulseFrame = 168;
    const float Pulse = 1.1f;

    /// <param name="RegisterId">Tells several hints of one button apart.</param>
    /// <param name="Shown">In the present picture.</param>
    readonly record struct ButtonHint(int Button, int RegisterId, bool Shown, int X, int Y, int Life, int Scale);

    readonly List<ButtonHint> joystickButtonDraw_ = [];
    int joystickButtonType_ = JOYSTICK_BUTTON_SWITCH;
    bool steamOffsetEnable_ = true;

    /// <summary>The family of pictures: a constant JOYSTICK_BUTTON_.</summary>
    public int GetJoystickButtonType() => joystickButtonType_;
    public void ChangeJoystickButtonType() => joystickButtonType_ = (joystickButtonType_ + 1) % JOYSTICK_BUTTON_MAX;

    /// <summary>Are hints placed in the view? Otherwise on the whole screen. Only the desktop shop's edition tells them apart.</summary>
    public void SetSteamOffsetEnable(bool enable) => steamOffsetEnable_ = enable;
    public bool IsSteamOffsetEnable() => steamOffsetEnable_;

    /// <summary>Shows a hint in the present picture.</summary>
    public void SetJoystickButtonDraw(int button, int x, int y, int registerID, int scale)
    {
        if (Config.APPLI_TYPE == Config.APPLITYPE_STEAM)
        {
            if (!SteamInputManager.HasController() && !MeansSoftKey(button)) return;
            var app = IApplication.GetCurrentApp();
            if (steamOffsetEnable_) (x, y) = (x + (Machine.Current.Width - app.GetWidth()) / 2, y + (Machine.Current.Height - app.GetHeight()) / 2);
        }
        int known = joystickButtonDraw_.FindIndex(hint => hint.Button == button && hint.RegisterId == registerID);
        if (known >= 0)
        {
            joystickButtonDraw_[known] = joystickButtonDraw_[known] with { Shown = true, X = x, Y = y };
            return;
        }
        joystickButtonDraw_.Add(new(button, registerID, true, x, y, JOYSTICK_BUTTON_DRAWLIFE_MAX, scale));
        TopForm?.SetAutoCancelJoystick(button);
    }

    /// <summary>Hints that make sense without a controller, too.</summary>
    bool MeansSoftKey(int button) =>
        button is JOYSTICK_INDEX_X or JOYSTICK_INDEX_Y || (button == JOYSTICK_INDEX_R && GetSoftLabelR() is "戻る" or "メニュー" or "ﾒﾆｭｰ");

    /// <summary>A picture begins: whoever wants a hint in it asks again.</summary>
    public void ResetJoystickButtonDraw() => ChangeHints(hint => hint with { Shown = false });
    public void RaiseJoystickButtonDraw() => ChangeHints(hint => hint with { Life = JOYSTICK_BUTTON_DRAWLIFE_MAX });

    void ChangeHints(Func<ButtonHint, ButtonHint> change)
    {
        for (int i = 0; i < joystickButtonDraw_.Count; i++) joystickButtonDraw_[i] = change(joystickButtonDraw_[i]);
    }

    public void DrawJoystickButtons(Graphics g)
    {
        float all = Config.APPLI_TYPE == Config.APPLITYPE_STEAM ? IApplication.GetCurrentApp().GetScaleRatio(false) / 100 * 240 / 1080 : 1;
        if (screenCursorDrawFrame_ >= PulseFrame) all *= Pulse;
        foreach (var hint in joystickButtonDraw_)
        {
            if (!hint.Shown || hint.Life < 1) continue;
            int alpha = Graph.Easing(0, 255, JOYSTICK_BUTTON_DRAWLIFE_MAX, hint.Life, 0);
            g.PushMatrix(Matrix.ScaleTemporary(all * hint.Scale / 100, all * hint.Scale / 100, 0, 0));
            g.SetRenderMode(Graphics.OP_ADD, alpha, 255 - alpha);
            Dovezudu.DrawButtons(g, hint.X, hint.Y, hint.Button, 0, true);
            g.SetRenderMode();
            g.PopMatrix();
        }
    }
}
