namespace java.lang;

public static class JSystem
{
    public static long CurrentTimeMillis() => Machine.Current.Clock.UnixMs;

    public static void Arraycopy(Array src, int src_position, Array dst, int dst_position, int length) =>
        Array.Copy(src, src_position, dst, dst_position, length);

    public static void Exit(int status) => JRuntime.GetRuntime().Exit(status);
    public static void Gc() => JRuntime.GetRuntime().Gc();

    public static string? GetProperty(string? key) => key is "microedition.platform" or "Platform" ? "desktop" : null;
}
