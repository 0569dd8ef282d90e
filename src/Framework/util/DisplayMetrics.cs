namespace ruvod.vavoz.util;

/// <summary>Size of the window's area, as it is now, and the density of a middling phone, for which the layout is made. What is set instead holds until the next <see cref="Update"/>.</summary>
public static class DisplayMetrics
{
    const float MiddlingDensity = 1.6f;
    const int MiddlingDPI = 240;

    static (float? Density, int? DensityDPI, int? HeightPixels, int? WidthPixels, float? ScaledDensity, float? XDPI, float? YDPI) set_;

    public static float Density { get => set_.Density ?? MiddlingDensity; set => set_.Density = value; }
    public static int DensityDPI { get => set_.DensityDPI ?? MiddlingDPI; set => set_.DensityDPI = value; }
    public static int HeightPixels { get => set_.HeightPixels ?? Machine.Current.Height; set => set_.HeightPixels = value; }
    public static int WidthPixels { get => set_.WidthPixels ?? Machine.Current.Width; set => set_.WidthPixels = value; }
    public static float ScaledDensity { get => set_.ScaledDensity ?? MiddlingDensity; set => set_.ScaledDensity = value; }
    public static float XDPI { get => set_.XDPI ?? MiddlingDensity; set => set_.XDPI = value; }
    public static float YDPI { get => set_.YDPI ?? MiddlingDensity; set => set_.YDPI = value; }

    /// <summary>Each second, and after a change of the picture's size.</summary>
    internal static void Update() => set_ = default;
}
