namespace ruvod.vavoz.util;

public static class DisplayMetrics
{
    public static float Density => 1;
}
