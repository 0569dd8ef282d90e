namespace ruvod.vavoz.ui;

// Small services: own pictures, permissions, arguments, switches of developers.
public abstract partial class IApplication
{
    /// <summary>The framework's own pictures.</summary>
    public ResourceManager GetResource() => Dovezudu.resource;

    public enum Permissions { WRITE_EXTERNAL_STORAGE }

    /// <summary>Told whether a permission was given; true asks for an explanation of the refusal.</summary>
    public delegate bool OnRequestPermissionResult(bool permitted);

    public static string GetPermissionName(Permissions p) =>
        p == Permissions.WRITE_EXTERNAL_STORAGE ? "android.permission.WRITE_EXTERNAL_STORAGE" : "";

    public void RequestPermission(Permissions p, string? message, bool reboot, OnRequestPermissionResult? method) =>
        RequestPermission(GetPermissionName(p), message, reboot, method);

    /// <summary>A program on a computer may do what its user may, so the answer is always yes.</summary>
    public void RequestPermission(string permissionName, string? message, bool reboot, OnRequestPermissionResult? method)
    {
        if (method != null) RunOnUiThread(() => method(true), true);
    }

    public string[] GetLaunchArguments() => Environment.GetCommandLineArgs()[1..];

    /// <summary>The program's own, not the framework's.</summary>
    public static System.Reflection.Assembly GetEntryAssembly() => instance_.GetType().Assembly;

    CommonControl commonControl_ = new();

    public void SetCommonControl(CommonControl control) => commonControl_ = control;
    public CommonControl GetCommonControl() => commonControl_;

    static bool readyAd_ = true;

    /// <summary>May a banner appear?</summary>
    public static void SetReadyAd(bool ready) => readyAd_ = ready;
    public static bool GetReadyAd() => readyAd_;
    public string GetAdvertisingId() => RuvodPlugin.GetAdvertisingId();

    public byte[] LoadBytes(string path) => File.ReadAllBytes(path);

    public static bool IsPaintModeEnable() => instance_?.Tools?.IsOn("DEVCMD_PAINTMODE") == true;
    public static bool IsMetaKeyEnable() => instance_?.Tools?.IsOn("DEVCMD_METAKEY", unsaid: true) != false;
    public static bool IsTimeSkipEnable() => instance_?.Tools?.IsOn("DEVCMD_TIMESKIP", unsaid: true) == true;
}
