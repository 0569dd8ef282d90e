using ruvod.vavoz.ad;

namespace ruvod.vavoz.ui;

// The banner at the screen's edge, for a build that has advertisements.
public partial class Canvas
{
    AdMobView? admobView_;

    /// <summary>A change is on its way to the UI thread.</summary>
    bool updateAdMobViewRun_;

    public AdMobView? GetAdMobView() => admobView_;

    public void RemoveAdMobView()
    {
        admobView_?.Dispose();
        admobView_ = null;
    }

    /// <summary>Makes or removes the banner as the settings want it; answers whether there is anything to do.</summary>
    public bool UpdateAdMobView()
    {
        if (updateAdMobViewRun_ || !IApplication.GetReadyAd() || Config.VAVOZ_EDITOR) return false;
        if (Config.ADMOB_ENABLE && admobView_ != null && IsForAnotherScreen) Machine.Current.Ui.Run(RemoveAdMobView, wait: true);
        if (Config.ADMOB_ENABLE == (admobView_ != null)) return false;
        updateAdMobViewRun_ = true;
        Machine.Current.Ui.Run(() =>
        {
            if (admobView_ != null) RemoveAdMobView();
            else if (AdMobPlugin.CreateAdMobView(Config.AD_SIZE, InterstitialAd.ChooseUnit(Config.AD_UNIT_ID), Config.AD_LOCATION) is { } view) admobView_ = new(view);
            updateAdMobViewRun_ = false;
        }, wait: false);
        return true;
    }

    /// <summary>The banner tells for which height it was laid out.</summary>
    static bool IsForAnotherScreen => Config.APPLI_TYPE == Config.APPLITYPE_ANDROID
        && int.TryParse(RuvodPlugin.GetParam("ADMOB_SCREEN_HEIGHT"), out int height) && height != Machine.Current.Height;
}
