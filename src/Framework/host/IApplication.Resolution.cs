namespace ruvod.vavoz.ui;

// The picture may be coarser than the window.
public abstract partial class IApplication
{
    /// <summary>The finest picture, in percent; not a number for no limit. To be set before the start.</summary>
    public float resolutionScaleMax_ = float.NaN;

    /// <summary>Paints at so many percent of the window's pixels, from the next frame on; the window shows it enlarged.</summary>
    public void SetResolutionScaleRatio(float scaleRatio)
    {
        if (!(scaleRatio > 0)) throw new ArgumentOutOfRangeException(nameof(scaleRatio), scaleRatio, null);
        if (scaleRatio > resolutionScaleMax_) scaleRatio = resolutionScaleMax_;
        RunOnUiThread(() =>
        {
            Machine.Current.PictureShare = scaleRatio / 100;
            DisplayMetrics.Update();
        }, true);
    }

    public float GetResolutionScaleRatio() => Machine.Current.PictureShare * 100;

    // The window's own size.
    public int GetWidth2() => (int)(GetWidth() / Machine.Current.PictureShare + 0.01f);
    public int GetHeight2() => (int)(GetHeight() / Machine.Current.PictureShare + 0.01f);

    /// <summary>The percentage at which the window's shorter side is a whole number of layouts wide, at most 100.</summary>
    public float GetHalfResolutionScaleRatio()
    {
        int side = Math.Min(GetWidth2(), GetHeight2()), percent = side * 100 / LayoutSize;
        int layouts = (percent + 99) / 100;
        return Math.Min(100, layouts * LayoutSize * 100f / side);
    }
}
