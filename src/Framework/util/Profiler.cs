namespace ruvod.vavoz.util;

/// <summary>Marks what costs time in a frame. Nobody measures yet.</summary>
public static class Profiler
{
    public static bool BeginSample(string name) => false;
    public static void EndSample() { }
}
