using System.Reflection;

namespace ruvod.vavoz.ui;

/// <summary>
/// Several applications in one program. The root application boots others, each an assembly beside the program with a host
/// class, a folder, records and a key of its own; one runs at a time. Here: who runs. Their variables, their plug-ins and
/// their records have files of their own.
/// </summary>
public static partial class ApplicationManager
{
    static Type? firstEntry_;
    static Assembly? currentAssembly_;
    static int bootArg_;
    static BootFlags bootFlag_;

    public static bool IsRootApplication => currentAssembly_ == null;

    /// <summary>The hosted application; null while the root application runs.</summary>
    public static Assembly? Current => currentAssembly_;
    public static string currentAssemblyName => NameOf(currentAssembly_ ?? RootAssembly);

    internal static Assembly RootAssembly => firstEntry_?.Assembly ?? IApplication.GetEntryAssembly();

    static string NameOf(Assembly assembly) => assembly.GetName().Name!;

    // What the last boot was called with.
    public static int BootArg => bootArg_;
    public static BootFlags BootFlag => bootFlag_;
    public static void ResetBootFlag() => bootFlag_ = BootFlags.Default;

    public static void Boot(string? assemblyName, BootFlags bootFlags) => Boot(assemblyName, 0, bootFlags);

    /// <summary>Another application takes the place of the running one at the end of the frame; without a name the root application returns.</summary>
    public static void Boot(string? assemblyName, int arg, BootFlags bootFlags) => IApplication.GetCurrentApp().RunOnUiThread(() =>
    {
        if (string.IsNullOrEmpty(assemblyName))
        {
            (bootArg_, bootFlag_) = (arg, bootFlags | BootFlags.BackToRoot);
            if (firstEntry_ != null) Replace(null, firstEntry_);
            return;
        }
        var assembly = ReflectionUtil.Load(assemblyName) ?? throw new FileNotFoundException($"「{assemblyName}」のDLLが見つかりません。");
        var entry = assembly.GetType("main.Main") ?? assembly.GetType(assemblyName.ToLowerInvariant() + ".main.Main");
        if (entry?.IsSubclassOf(typeof(IApplication)) != true) throw new TypeLoadException($"「{assemblyName}」の Main クラスが見つかりません。");
        (bootArg_, bootFlag_) = (arg, bootFlags);
        firstEntry_ ??= IApplication.GetCurrentApp().GetType();
        Replace(assembly, entry);
    }, wait: true);

    static void Replace(Assembly? assembly, Type entry)
    {
        var running = IApplication.GetCurrentApp();
        Machine.Current.Replace(() =>
        {
            running.Leave();
            Offscreen.DisposeAll();
            ReleaseAllResource();
            currentAssembly_ = assembly;
            Config.ROOT_FOLDER = assembly == null ? "" : NameOf(assembly) + "/";
        }, () => (IGame)Activator.CreateInstance(entry)!);
    }

    /// <summary>The new application is about to make its objects: its variables are as at its first start.</summary>
    internal static void Enter()
    {
        if (Config.MULTIPLE_PACKAGE)
        {
            string folder = Config.ROOT_FOLDER;
            if (CheckBackupedStaticFields(currentAssembly_)) RestoreStaticFields(currentAssembly_);
            else BackupStaticFields(currentAssembly_);
            Config.ROOT_FOLDER = folder;    // the settings of an application have it, too
        }
        if (!IsRootApplication) Config.ADMOB_ENABLE = bootFlag_.HasFlag(BootFlags.AdMob);
    }

    /// <summary>Silence, and no picture is left.</summary>
    public static void ReleaseAllResource()
    {
        SoundPlayer.GetInstance().StopAll();
        foreach (var resources in ResourceManager.All.Reverse().ToArray()) resources.Dispose();
        foreach (var image in Image.All.Reverse().ToArray()) image.Dispose();
    }
}
