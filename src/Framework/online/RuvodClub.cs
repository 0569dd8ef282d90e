namespace ruvod.vavoz.system;

/// <summary>The maker's club program for players, with its chat and rankings. A computer has none: its guide opens instead.</summary>
public static class RuvodClub
{
    public const string APP_NAME = "公式クラブ";
    public static string PACKAGE_NAME => Config.CLUB_PACKAGE;
    public static string CLASS_NAME => PACKAGE_NAME + ".Main";
    public static string LOBI_CLASS_NAME => PACKAGE_NAME + ".LobiMain";
    public static string SITE_URL => Config.Address(Config.HOST_SITE, $"/android/zeveroded/guide{(Language.Japanese() ? "" : "_en")}.html");

    public static bool FinishActivity() => RuvodPlugin.CloseRuvodClub();
}
