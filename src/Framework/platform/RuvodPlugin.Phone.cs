namespace ruvod.vavoz.plugin;

// What only a phone, its shop or its maker's other programs have: fixed answers, so that nobody has to ask whether this is one.
public static partial class RuvodPlugin
{
    // The system. From this level on a phone's status bar moves neither picture nor touches.
    public static int GetSDK() => 33;
    public static string GetRelease() => "13.0.0";
    public static string GetReleaseNumber() => GetRelease();
    public static float Get_iOSVersionF() => 0;
    public static string Get_iOSVersionS() => "Unknown";

    /// <summary>New enough for every call: an older one would make the form stack sleep the frame away by itself.</summary>
    public static int GetVavozVarsion() => 600;

    // The device and its owner.
    public static string GetModel() => "Android";
    public static bool IsOwner() => true;
    public static long GetSerialNumberForUser() => 0;
    public static string[] GetLanguageCode(bool reCheck) => ["ja", "JP"];
    public static int GetRegionIndex() => 0;
    public static string GetRegionName() => "jp";
    public static bool IsPB() => false;
    public static bool IsWeakDrawDevice() => false;
    public static bool IsWeakDrawDevice(string[] devNG) => false;
    public static bool IsDeviceSoundStopOnResume() => false;
    public static bool IsTapjoyRestriction() => false;
    public static bool SupportsDepth24() => true;
    public static void Vibrator(long[] pattern) { }

    // The screen.
    public static bool IsTablet() => false;
    public static int GetSystemBarHeight() => 0;
    public static int GetStatusBarHeight() => 0;
    public static int GetStatusBarPosition() => 0;
    static Bezel? Bezel => IApplication.instance_?.Tools?.Bezel;
    public static bool IsBezelless() => Bezel?.IsBezelless == true;
    public static int[]? GetSafeArea(bool asymmetrical) => Bezel?.SafeArea;
    public static Alignment GetSensorHousing() => Bezel?.SensorHousing ?? Alignment.None;

    // Notifications and permissions.
    public static bool CheckNotification() => true;
    public static void SendNotification(long delay, string text, string option) { }
    public static void CancelNotifications(bool notify, bool alarm) { }
    public static bool CheckPlayServices() => false;
    public static string? GetGCMRegistrationId() => null;
    public static string[] GetNotificationData() => [];
    public static string[] GetNotificationDataDirect() => [];
    public static void RemoveNotificationData() { }
    public static void SetNotificationFilter(int filterLevel) { }
    public static int GetNotificationFilter() => 0;
    public static void SetNotificationBackground(bool enable) { }
    public static bool HasPermission(string? permissionName) => true;
    public static bool CheckPermissionConfirmAfter(string? permissionName) => false;
    public static void RequestPermission(string permissionName, bool changeReboot) => App.RequestPermission(permissionName, null, changeReboot, null);

    // Other programs, and what this one was started with.
    public static bool IsInstalledApplication(string packageName) => false;
    public static string? InstalledApplicationList() => null;
    public static bool LaunchApplication(string pkg, string args, bool notInstalledMarket) => false;
    public static string GetLaunchArguments() => "";
    public static bool HasIntent() => false;
    public static string? GetIntentAction() => null;
    public static string? GetIntentPackage() => null;
    public static string? GetIntentScheme() => null;
    public static Bundle? GetIntentExtras() => null;
    public static string? GetInstallReferrer(string? key) => null;
    public static string?[] LaunchBonusFlow(string data, int requestCode) => ["-2", "", null];

    // The maker's club program, with the player's account and data.
    public static bool IsInstalledRuvodClub() => false;
    public static bool CloseRuvodClub() => false;
    public static string? GetAccount() => null;
    public static byte[]? GetCloudData() => null;

    // Saves elsewhere.
    public static bool CopySaveDirectory(string src, string dst) => false;
    public static bool BackupExists() => false;
    public static bool BackupRestore() => false;
    public static int iCloudLoadingCount() => 0;
    public static bool iCloudCheckUpdateSync() => false;

    // The shop's players, rankings and achievements.
    public static bool IsAuthenticateNativeUser() => false;
    public static string? GetAuthenticateNativeUserName() => null;
    public static Image? GetAuthenticateNativeUserImage() => null;
    public static void ShowScores() { }
    public static void SendScore(string scoreID, long score) { }
    public static void StartRankingLoad(string scoreIDs) { }
    public static int IsEndRankingLoad() => -1;
    public static string GetResultRankingLoad() => "";
    public static void AchievementShow() { }
    public static void AchievementSend(string achievementID, int progress) { }
    public static void AchievementLoad() { }
    public static void AchievementResetAll() => Log.Info("[AchievementResetAll]End");
    public static void TrophyInitialise() { }
    public static bool TrophyIsUnlock(int trophyId) => false;
    public static long GetServerResponseTime() => 0;

    // Its own start logo, and a second text panel.
    public static void StartArcadeSplash() { }
    public static bool IsEndArcadeSplash() => true;
    public static bool isEndInputPanel() => true;
    public static string? getResultInputPanel() => null;

    // Advertisements.
    public static void StartAdvertisingId() { }
    public static int CheckAdvertisingId() => 0;
    public static string GetAdvertisingId() => "";
}

/// <summary>Advertisements: a computer has none. Tests bring their own.</summary>
public static class AdMobPlugin
{
    /// <summary>Fetches an ad that covers the screen.</summary>
    internal static Func<string, IInterstitial?> Loader { get; set; } = _ => null;

    /// <summary>Makes a banner of an ad unit.</summary>
    internal static Func<string, object?> BannerMaker { get; set; } = _ => null;

    public static object? CreateAdMobView(int adSize, string adUnitId, int location)
    {
        Log.Info($"AdMobPlugin CreateAdMobView({adUnitId})");
        RuvodPlugin.SetParam("ADMOB_SCREEN_HEIGHT", $"{Machine.Current.Height}");    // for another height the canvas wants another one
        return BannerMaker(adUnitId);
    }

    public static void RemoveAdMobView(object? view) { }
    public static void Start(object? view) { }
    public static bool IsStart(object? view) => false;
    public static bool IsLoad(object? view) => false;
    public static int GetInterstitialAdState(IInterstitial? ad) => ad?.State ?? -1;
    public static void ShowInterstitialAd(IInterstitial? ad) => ad?.Show();

    /// <summary>Null when there is none to be had, for whatever reason.</summary>
    public static IInterstitial? LoadInterstitialAd(string adUnitId)
    {
        try
        {
            return Loader(adUnitId);
        }
        catch (Exception e) when (e is not ThreadEndException)
        {
            Log.Info(e);
            return null;
        }
    }
}
