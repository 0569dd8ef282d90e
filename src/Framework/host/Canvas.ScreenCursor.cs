namespace ruvod.vavoz.ui;

// The screen cursor: a hand that a controller moves, for what otherwise only a mouse reaches.
public partial class Canvas
{
    /// <summary>The cursor's speed with a fully tilted stick, in units of the view, and after how many frames at rest it hides.</summary>
    public const int SCREENCURSOR_SPEED = 16, SCREENCURSOR_HIDE_COUNT = 100;

    /// <summary>How near it comes to the edges, in pixels.</summary>
    public const int SIDE_LIMIT = 8;

    const int FramesUntilFast = 10, CursorFrames = 192;

    /// <summary>In the picture of the hand.</summary>
    const int FingerTipX = 1, FingerTipY = 12;

    readonly float[] screenPointer_ = new float[2], screenCursor_ = new float[2];

    /// <summary>Its speed with the cross, at first and after a moment.</summary>
    readonly int[] screenCursorSpeedC_ = [4, 8];

    int screenCursorFrame_, screenCursorStopFrame_, screenCursorDrawFrame_;

    /// <summary>The touch that is under way is the cursor's, not the mouse's.</summary>
    bool cursorTouches_;

    public void SetScreenPointer(float pointerX, float pointerY)
    {
        (screenPointer_[0], screenPointer_[1]) = (pointerX, pointerY);
        SetScreenCursor(pointerX, pointerY);
    }

    public void SetScreenCursor(float cursorX, float cursorY) =>
        (screenCursor_[0], screenCursor_[1]) = (Inside(cursorX, GetWidth()), Inside(cursorY, GetHeight()));

    static float Inside(float place, int size) => Math.Min(Math.Max(place, SIDE_LIMIT), size - SIDE_LIMIT);

    /// <summary>It shows itself at its new place.</summary>
    public void JumpScreenCursor(float cursorX, float cursorY)
    {
        SetScreenCursor(cursorX, cursorY);
        screenCursorStopFrame_ = 0;
    }

    /// <summary>Null while there is none.</summary>
    public float[]? GetScreenCursor() => IsPointingMode() ? screenCursor_ : null;

    void PollScreenCursor()
    {
        if (GetJoystickDown(JOYSTICK_INDEX_Plus) && !mouseDown_) ToggleScreenCursor();
        if (!IsScreenCursor()) return;

        float x = 0, y = 0;
        if (ControllerAnswers && GetJoystickPointer(true) is [var tiltX, var tiltY, ..]) (x, y) = (tiltX * SCREENCURSOR_SPEED, tiltY * SCREENCURSOR_SPEED);
        int crossX = Step(JOYSTICK_INDEX_Left, JOYSTICK_INDEX_Right), crossY = Step(JOYSTICK_INDEX_Up, JOYSTICK_INDEX_Down);
        screenCursorFrame_ = (crossX, crossY) == (0, 0) ? 0 : screenCursorFrame_ + 1;
        int speed = screenCursorSpeedC_[screenCursorFrame_ > FramesUntilFast ? 1 : 0];
        (x, y) = (x + crossX * speed, y + crossY * speed);

        float unit = (FirstSurface?.GetScaleRatio() ?? 100) / 100;
        SetScreenCursor(screenCursor_[0] + x * unit, screenCursor_[1] + y * unit);    // also when the window shrank
        if ((x, y) == (0, 0) && !IsTouching) screenCursorStopFrame_++;
        else
        {
            screenCursorStopFrame_ = 0;
            lastInputDeviceWork_ = InputDevices.Joystick;
        }

        int Step(int back, int on) => (GetJoystickPress(on) ? 1 : 0) - (GetJoystickPress(back) ? 1 : 0);
    }

    void ToggleScreenCursor()
    {
        ChangeControllerType();
        if (!IsScreenCursor()) return;
        JumpScreenCursor(GetWidth() / 2, GetHeight() / 2);
        ControllerForm.Start();
    }

    /// <summary>Does the cursor touch with this button, so that it does nothing else?</summary>
    bool Touches(int button) => IsScreenCursor() && button is JOYSTICK_INDEX_A or JOYSTICK_INDEX_Y;

    bool IsTouching => IsScreenCursor() && (GetJoystickPress(JOYSTICK_INDEX_A) || GetJoystickPress(JOYSTICK_INDEX_Y));

    /// <summary>Who points at the screen, and with which buttons: the mouse, or the cursor from the beginning of its touch to the end.</summary>
    (float X, float Y, bool Left, bool Right) GetPointer() => cursorTouches_
        ? (screenCursor_[0], screenCursor_[1], IsTouching, false)
        : (Machine.Current.Input.X, Machine.Current.Input.Y, Held(KeyCode.MouseLeft), Held(KeyCode.MouseRight));

    /// <summary>The hand, with the tip of its finger at the cursor's place.</summary>
    public void DrawScreenCursor(Graphics g)
    {
        if (!IsScreenCursor() || lastInputDevice_ != InputDevices.Joystick || screenCursorStopFrame_ > SCREENCURSOR_HIDE_COUNT) return;
        screenCursorDrawFrame_ = (screenCursorDrawFrame_ + 1) % CursorFrames;
        const int touching = 0, resting = 1;
        float scale = IApplication.GetCurrentApp().GetScaleRatio(false) / 200;
        g.PushMatrix(Matrix.ScaleTemporary(scale, scale, 0, 0));
        Dovezudu.ScreenCursor.Draw(g, screenCursor_[0] - FingerTipX * scale, screenCursor_[1] - FingerTipY * scale,
            IsTouching ? touching : resting, Dovezudu.SCREEN_CURSOR_FINGER);
        g.PopMatrix();
    }
}
