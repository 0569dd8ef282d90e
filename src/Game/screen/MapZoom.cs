namespace form;

/// <summary>
/// The zoom, as two fingers, the wheel or a stick pull it. At 100 % the map rests: the pull then crosses a range in which
/// nothing changes.
/// </summary>
sealed class MapZoom(TestForm screen)
{
    /// <summary>Width of that range.</summary>
    const int PINCH_SACLE_PADDING = 40;

    internal const int PinchMax = 200 + PINCH_SACLE_PADDING;
    const int NormalScale = 100, PinchPauseMs = 150;

    /// <summary>How far it was pulled: the zoom in percent, and above 100 the range, too.</summary>
    float pinchScaleValue_ = PinchOfScale(Camera.scale_);
    long lastPinchTime_;

    public void Pinch(float pinch)
    {
        const float pinchOfWheel = 100;    // the same in windows of all sizes
        bool wheel = KInput.mouseWheelMove_;
        if (wheel) pinch = KInput.TakeWheel() * pinchOfWheel;
        Camera.GetInstance().notDisp_cnt = 0;
        long now = JSystem.CurrentTimeMillis();
        if (now - lastPinchTime_ > (wheel ? 0 : PinchPauseMs)) LeaveNormalScale(pinch);
        lastPinchTime_ = now;
        if (Canvas.GetInstance().GetJoystickAnalog(Canvas.JOYSTICK_INDEX_StickRUp, true) != 0) pinch /= 2;    // a stick zooms in every frame
        pinchScaleValue_ = Math.Clamp(pinchScaleValue_ + pinch, TestForm.GetScaleMin(), PinchMax);
        int scale = ScaleOfPinch((int)pinchScaleValue_);
        if (wheel) screen.SetScaleAtPointer(scale);
        else screen.SetScale(scale);
    }

    /// <summary>A new pull doesn't have to cross the range.</summary>
    void LeaveNormalScale(float pinch)
    {
        if (pinchScaleValue_ is < NormalScale or > NormalScale + PINCH_SACLE_PADDING) return;
        if (pinch < 0) pinchScaleValue_ = NormalScale;
        if (pinch > 0) pinchScaleValue_ = NormalScale + PINCH_SACLE_PADDING;
    }

    internal static int ScaleOfPinch(int value) => value <= NormalScale ? value : Math.Max(value - PINCH_SACLE_PADDING, NormalScale);
    static int PinchOfScale(int scale) => scale <= NormalScale ? scale : scale + PINCH_SACLE_PADDING;
}
