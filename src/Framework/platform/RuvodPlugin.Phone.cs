namespace ruvod.vavoz.plugin;

// What only a phone has: fixed answers, so that nobody has to ask whether this is one.
public static partial class RuvodPlugin
{
    // From this level on a phone's status bar moves neither picture nor touches.
    public static int GetSDK() => 33;
    public static string GetRelease() => "13.0.0";
    public static string GetReleaseNumber() => GetRelease();

    /// <summary>New enough for every call: an older one would make the form stack sleep the frame away by itself.</summary>
    public static int GetVavozVarsion() => 600;

    public static bool IsTablet() => false;
    public static int GetSystemBarHeight() => 0;
    public static int GetStatusBarHeight() => 0;
    public static int GetStatusBarPosition() => 0;
    public static bool IsBezelless() => false;
    public static int[]? GetSafeArea(bool asymmetrical) => null;
    public static Alignment GetSensorHousing() => Alignment.None;
    public static bool SupportsDepth24() => true;
    public static bool IsWeakDrawDevice() => false;
    public static bool IsDeviceSoundStopOnResume() => false;
    public static void Vibrator(long[] pattern) { }

    public static bool CheckNotification() => true;
    public static void SendNotification(long delay, string text, string option) { }
    public static void CancelNotifications(bool notify, bool alarm) { }
    public static string? GetGCMRegistrationId() => null;
    public static string[] GetNotificationData() => [];
    public static void RemoveNotificationData() { }
    public static void SetNotificationFilter(int filterLevel) { }
    public static int GetNotificationFilter() => 0;
    public static void SetNotificationBackground(bool enable) { }

    public static bool HasPermission(string? permissionName) => true;

    public static bool IsInstalledApplication(string packageName) => false;
    public static string? GetInstallReferrer(string? key) => null;
}
