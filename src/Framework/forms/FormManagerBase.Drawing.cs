namespace ruvod.vavoz.form;

// The painting. The surfaces draw; the first of them calls Draw for the forms.
public partial class FormManagerBase
{
    bool drawall_ = true, drawskip_;

    public void DrawAllForms() => drawall_ = true;

    public void DrawAllForms(bool flush) => DrawAllForms();

    /// <summary>The next picture isn't painted: the last one stays.</summary>
    public void DrawSkip() => drawskip_ = true;
    public bool IsDrawSkip() => drawskip_;

    /// <summary>The layout of the surfaces changed.</summary>
    public void SurfaceChanged() => drawall_ = true;

    public virtual void OnDraw()
    {
        Config.ClearDrawCounts();
        Config.checkCount_ = (Config.checkCount_ + 1) % int.MaxValue;
        if (formStack_.Count == 0) return;
        var canvas = Canvas.GetInstance();
        if (asyncThread_ != null) canvas.SetSoftLabel("", "", null, null);
        PreDraw();
        if (drawskip_) Machine.Current.KeepShown();
        else if (canvas.GetSurfaceManager() is { } surfaces) Paint(canvas, surfaces);
        drawskip_ = false;
        if (GetTopForm() is { } top && top.IsAlive()) top.formProcMode_ = MODE_PREUPDATE;
        Drawn();
        ResourceManager.CloseJarCache();
    }

    void Paint(Canvas canvas, SurfaceManagerBase surfaces)
    {
        surfaces.ClearTouchComponent();
        surfaces.DoAdjustSurfaceLayout();
        if (canvas.BeginPaint() is not { } g) return;
        try
        {
            canvas.ResetJoystickButtonDraw();
            Joystick.UpdateOnceButtons();
            DrawUnderSurfaces(g);
            surfaces.BeginTouchRegist(g);
            surfaces.Draw(g);
            surfaces.EndTouchRegist(g);
            DrawOverSurfaces(g);
            IApplication.instance_?.Tools?.Draw(g);
            canvas.DrawJoystickButtons(g);
            canvas.DrawScreenCursor(g);
            canvas.DrawTouchEffect(g);
        }
        finally
        {
            canvas.EndPaint();
        }
        Image.UnuseExpirationImages();
    }

    /// <summary>
    /// Only the top form's touch areas count. A form that fails to draw leaves the rest of the picture out.
    /// </summary>
    public void Draw(Graphics g)
    {
        try
        {
            if (asyncThread_ != null)
            {
                DrawLoading(g, 255, Graphics.BLACK, Language.LT("読込中"));
                return;
            }
            for (int i = 0; i < formStack_.Count; i++)
                if (formStack_[i].IsAlive() && IsVisible(i)) DrawForm(g, i);
            DrawFloatingComponents(g);
        }
        catch (Exception e)
        {
            Log.Error("drawing", e);
        }
        finally
        {
            drawall_ = false;
        }
    }

    /// <summary>
    /// Whole screens are always drawn, a page only while nothing covers it. A build of the framework alone draws nothing
    /// below a whole screen, and nothing above a form that waits.
    /// </summary>
    bool IsVisible(int index)
    {
        int last = formStack_.Count - 1;
        if (Config.FRAMEWORK)
        {
            int lowest = formStack_.FindLastIndex(form => form.IsFilledScreen && form.IsAlive() && !form.IsShowLowerForm);
            if (IsWait() && formStack_.IndexOf(waitForm_!) is var waiting && waiting >= Math.Max(0, lowest)) last = waiting;
            if (index < lowest || index > last) return false;
            if (formStack_[index].IsFilledScreen) return true;
        }
        else if (drawall_ || formStack_[index].CheckMainWindow()) return true;
        for (int i = index + 1; i <= last; i++)
            if (!formStack_[i].IsShowLowerForm) return false;
        return true;
    }

    /// <summary>They lie over all forms.</summary>
    void DrawFloatingComponents(Graphics g)
    {
        var surface = SurfaceManagerBase.currentSurface_;
        bool before = surface?.registTouch ?? false;
        if (IsWait()) surface?.SetTouchRegistEnable(false);
        try
        {
            for (int i = 0; i < formStack_.Count; i++)
                for (int j = 0; i < formStack_.Count && j < formStack_[i].Components.Count; j++)
                    if (formStack_[i].Components[j] is { DisplayMode: UIComponent.DisplayModes.Float } component) component.Draw(g);
        }
        finally
        {
            surface?.SetTouchRegistEnable(before);
        }
    }

    readonly Font fontBuf_ = new();

    void DrawForm(Graphics g, int index)
    {
        var form = formStack_[index];
        var surface = SurfaceManagerBase.currentSurface_;
        bool registers = !IsWait() && (index == formStack_.Count - 1 || surface?.CanForceRegistTouch(form) == true), before = surface?.registTouch ?? false;
        if (!registers) surface?.SetTouchRegistEnable(false);
        g.GetFont(fontBuf_);
        try
        {
            Call(form, CallMethodType.Draw, g);
        }
        finally
        {
            g.SetFont(fontBuf_);
            if (!registers) surface?.SetTouchRegistEnable(before);
        }
    }

    protected virtual void PreDraw() { }
    protected virtual void Drawn() { }
}
