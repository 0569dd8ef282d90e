namespace ruvod.vavoz.util;

/// <summary>Size and density of the window's area, as it is now.</summary>
public static class DisplayMetrics
{
    public static float Density => 1;
    public static int DensityDPI => 160;
    public static int WidthPixels => Machine.Current.Width;
    public static int HeightPixels => Machine.Current.Height;
    public static float ScaledDensity => Density;
    public static float XDPI => DensityDPI;
    public static float YDPI => DensityDPI;
}
