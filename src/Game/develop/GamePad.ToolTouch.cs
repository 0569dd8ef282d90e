namespace surface;

// What the developers' keys do.
public partial class GamePad
{
    const long HoldMs = 1000;

    /// <summary>When a key for the pad's mode went down; 0 while none is held.</summary>
    long padTouchBegin_;

    /// <summary>True when the touch was theirs.</summary>
    bool TakeToolTouch(GameTools tools, TouchEvent e)
    {
        var component = e.component;
        if (component.id is ID_PAD_ON or ID_PAD_OFF) WatchModeKey(tools, e);
        if (component.id is < ID_DEBUG or > ID_HIDE) return false;
        if (component.id is ID_SKIP or ID_DIALOG or ID_SLOW) HoldKey(e);
        else if (component.id == ID_PAUSE)
        {
            if (e.type == TouchEvent.TYPE_DOWN) TogglePause();
        }
        else if (e.type == TouchEvent.TYPE_CLICK) Choose(tools, component);
        if (e.type == TouchEvent.TYPE_CLICK && component.IsPainted)
            TouchEffectManager.GetInstance().AddEffect(this, TouchEffect.ID_BUTTON, component.paintX + toolPieces_[TEX_TOOL_L].X,
                component.paintY + toolPieces_[TEX_TOOL_L].Y, component, toolPieces_.GetButtonPicture(TEX_TOOL_L, 1));
        return true;
    }

    void HoldKey(TouchEvent e)
    {
        int value = e.component.value;
        if (e.type == TouchEvent.TYPE_DOWN || e.type == TouchEvent.TYPE_ON && !canvas_.CheckKeyState(value) && CheckFirstTouch(e.component.id))
            canvas_.KeyDown(value, true);
        else if (e.type is TouchEvent.TYPE_LOST or TouchEvent.TYPE_CANCEL) canvas_.KeyUp(value);
    }

    static void TogglePause()
    {
        var forms = FormManager.GetInstance();
        forms.SetPause(!forms.IsPause());
        TouchEffectManager.GetInstance().Clear();
    }

    void Choose(GameTools tools, TouchComponent component)
    {
        switch (component.id)
        {
            case ID_DEBUG:
                canvas_.KeyClick(component.value);
                Profiler.ChangePattern();    // which listens to the keyboard
                break;
            case ID_HITTEST: tools.visibleTouchRange_ = !tools.visibleTouchRange_; break;
            case ID_OPTION: tools.optionPage_ = (tools.optionPage_ + 1) % optionPages_.Length; break;
            case ID_LAYOUT: SetLayoutMode(1 - GetLayoutMode()); break;
            case ID_CAPTCHA: FormManager.GetInstance().Capture(SurfaceManager.view_, null, null, fullscreen: true); break;
            case ID_HIDE: tools.hide_ = !tools.hide_; break;
        }
    }

    /// <summary>Held for a second, a key for the pad's mode takes the developers' keys away, or brings them back.</summary>
    void WatchModeKey(GameTools tools, TouchEvent e)
    {
        if (!Config.DEBUG || Config.PTW) return;
        long now = JSystem.CurrentTimeMillis();
        if (e.type == TouchEvent.TYPE_DOWN) padTouchBegin_ = now;
        else if (e.type == TouchEvent.TYPE_LOST) padTouchBegin_ = 0;
        else if (e.type == TouchEvent.TYPE_ON && padTouchBegin_ > 0 && now - padTouchBegin_ > HoldMs && CheckFirstTouch(e.component.id))
        {
            padTouchBegin_ = 0;
            tools.hideDebugButton_ = !tools.hideDebugButton_;
            ClearTouchComponent();
            touchCancelOnce = true;    // letting go must not choose the mode, too
        }
    }

    /// <param name="mode">1 shortens the view, 0 gives it all its room again.</param>
    public void SetLayoutMode(int mode)
    {
        if (mode is 0 or 1) SurfaceManager.instance_?.SetLayoutMode(mode == 1);
    }

    public int GetLayoutMode() => SurfaceManager.instance_?.IsLayoutMode() == true ? 1 : 0;
}
