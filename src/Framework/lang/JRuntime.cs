namespace java.lang;

public class JRuntime
{
    static readonly JRuntime instance = new();

    public static JRuntime GetRuntime() => instance;
    public long FreeMemory() => java.native.JavaPlugin.FreeMemory();
    public long TotalMemory() => java.native.JavaPlugin.TotalMemory();
    public void Gc() => GC.Collect(0);
    public void Exit(int status) => Environment.Exit(status);
}
