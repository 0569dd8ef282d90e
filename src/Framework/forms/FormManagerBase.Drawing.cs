namespace ruvod.vavoz.form;

// The painting. The surfaces draw; the first of them calls Draw for the forms.
public partial class FormManagerBase
{
    bool drawall_ = true;

    public void DrawAllForms() => drawall_ = true;

    /// <summary>The layout of the surfaces changed.</summary>
    public void SurfaceChanged() => drawall_ = true;

    public virtual void OnDraw()
    {
        if (formStack_.Count == 0) return;
        var canvas = Canvas.GetInstance();
        if (asyncThread_ != null) canvas.SetSoftLabel("", "", null, null);
        PreDraw();
        if (canvas.GetSurfaceManager() is { } surfaces)
        {
            surfaces.ClearTouchComponent();
            surfaces.DoAdjustSurfaceLayout();
            if (canvas.BeginPaint() is { } g)
            {
                try
                {
                    surfaces.BeginTouchRegist(g);
                    surfaces.Draw(g);
                    surfaces.EndTouchRegist(g);
                    canvas.DrawTouchEffect(g);
                }
                finally
                {
                    canvas.EndPaint();
                }
                Image.UnuseExpirationImages();
            }
        }
        if (GetTopForm() is { } top && top.IsAlive()) top.formProcMode_ = MODE_PREUPDATE;
        Drawn();
        ResourceManager.CloseJarCache();
    }

    /// <summary>
    /// Whole screens are always drawn; a page only while nothing covers it. Only the top form's touch areas count.
    /// A form that fails to draw leaves the rest of the picture out.
    /// </summary>
    public void Draw(Graphics g)
    {
        try
        {
            if (asyncThread_ != null)
            {
                DrawChange(g);
                return;
            }
            for (int i = 0; i < formStack_.Count; i++)
                if (formStack_[i].IsAlive() && IsVisible(i)) DrawForm(g, i);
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

    bool IsVisible(int index)
    {
        if (drawall_ || formStack_[index].CheckMainWindow()) return true;
        for (int i = index + 1; i < formStack_.Count; i++)
            if (!formStack_[i].IsShowLowerForm) return false;
        return true;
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
