namespace ruvod.vavoz.plugin;

/// <summary>A fetched ad that covers the screen.</summary>
public interface IInterstitial
{
    /// <summary>A value of <see cref="ad.InterstitialAd.State"/>.</summary>
    int State { get; }
    void Show();
}
