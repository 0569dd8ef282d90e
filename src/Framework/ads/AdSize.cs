namespace ruvod.vavoz.ad;

/// <summary>Kinds of banners.</summary>
public static class AdSize
{
    public const int BANNER = 0, FULL_BANNER = 1, LEADERBOARD = 2, MEDIUM_RECTANGLE = 3, SMART_BANNER = 4, WIDE_SKYSCRAPER = 5, SAFEAREA_BANNER = 6;
}
