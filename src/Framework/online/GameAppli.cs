namespace ruvod.vavoz.system.appli;

/// <summary>A row of the app list: one program in one language. Dates are −1 where it isn't to be had.</summary>
public record struct GameAppli(int Pid, string? Language, string? Name, string? AndPkg, int AndPrice, int AndDate, string? IOSPkg, string? IOSId, int IOSPrice, int IOSDate)
{
    public readonly bool IsReleaseAndroid => AndDate != -1;
    public readonly bool IsReleaseIOS => IOSDate != -1;
}
