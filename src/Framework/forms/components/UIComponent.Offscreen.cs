/*
 * Decides when a component's own picture is painted anew and lets derived classes paint it through
 * overrides. Refresh only notes in repaint_ how much is out of date. DynamicRender later acts on
 * that note, or on forceRender_, and resets both.
 */
namespace ruvod.vavoz.component;

// Its own picture: the ground is painted when asked for, the rest whenever its form is on top.
public partial class UIComponent
{
    enum Repaint { None, Dynamic, All }

    Repaint repaint_ = Repaint.Dynamic;    // there is no picture yet
    bool forceRender_;

    /// <summary>Requests to paint anew are ignored.</summary>
    public static bool RefreshLock { get; set; }

    public UIOffscreen Offscreen { get; protected set; }

    /// <summary>May its picture be painted?</summary>
    public bool RenderEnable { get; set; } = true;

    /// <summary>Its picture is out of focus.</summary>
    public bool Blur
    {
        get => Offscreen.Object?.Blur == true;
        set
        {
            if (Offscreen.Object is not { } picture) return;
            // Must read the old Blur before the next line overwrites it: only going from blurred
            // to sharp forces a paint.
            forceRender_ |= picture.Blur && !value;
            picture.Blur = value;
        }
    }

    /// <param name="dynamicOnly">The ground stays.</param>
    public void Refresh(bool dynamicOnly = false)
    {
        // A pending All isn't lowered: Refresh() followed by Refresh(true) still repaints the
        // ground. Under the lock a request is dropped, not postponed.
        if (RefreshLock || repaint_ == Repaint.All) return;
        repaint_ = dynamicOnly ? Repaint.Dynamic : Repaint.All;
    }

    protected virtual void OnOffscreenLayout(ref int width, ref int height, ref Image.Format format, ref Image.Filter filterMode) { }
    protected virtual void OnStaticRender(Graphics g, Offscreen offscreen) { }
    protected virtual void OnPreDynamicRender(Graphics g, Offscreen offscreen) { }
    protected virtual void OnDynamicRender(Graphics g, Offscreen offscreen) { }

    internal void OffscreenLayout(out int width, out int height, out Image.Format format, out Image.Filter filterMode)
    {
        (width, height, format, filterMode) = ((int)size_.Width, (int)size_.Height, Image.Format.ARGB32, Image.Filter.Point);
        // Overrides start from the size cut to whole pixels, so 100.7 arrives as 100.
        OnOffscreenLayout(ref width, ref height, ref format, ref filterMode);
    }

    internal bool StaticRender(Graphics g, Offscreen offscreen)
    {
        OnStaticRender(g, offscreen);
        return true;
    }

    internal bool DynamicRender(Graphics g, Offscreen offscreen)
    {
        OnPreDynamicRender(g, offscreen);
        // The hook above runs even when nothing gets painted, so a Refresh made there counts at
        // once. A forced paint skips RenderEnable too.
        if (!forceRender_ && !IsRenderDue(offscreen)) return false;
        forceRender_ = false;
        offscreen.Clear(BackColor);
        if (repaint_ == Repaint.All) offscreen.RenderStatics();
        OnDynamicRender(g, offscreen);
        repaint_ = Repaint.None;
        return true;
    }

    /// <summary>
    /// On top it is due at each call; below, only after a request or while empty.
    /// </summary>
    bool IsRenderDue(Offscreen offscreen) =>
        Form != null && drawCall_ > 0 && RenderEnable
        && (repaint_ != Repaint.None || offscreen.IsEmpty || Form == FormManagerBase.instance_?.GetTopForm());
}
