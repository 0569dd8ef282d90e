namespace ruvod.vavoz.ad;

/// <summary>The banner at the screen's edge. There is one, whoever holds it.</summary>
public sealed class AdMobView : IDisposable
{
    const int HeightAtDensity1 = 50;

    static object? admob_;

    public AdMobView(object? view) => admob_ = view;

    public void Start() => AdMobPlugin.Start(admob_);
    public bool IsStart() => AdMobPlugin.IsStart(admob_);
    public bool IsLoad() => AdMobPlugin.IsLoad(admob_);

    public void Dispose()
    {
        AdMobPlugin.RemoveAdMobView(admob_);
        admob_ = null;
    }

    /// <summary>What the layout keeps free for it, in pixels of the picture. A smart banner knows its height only when it is there, and here none ever is.</summary>
    public static int GetAdHeight() =>
        Config.AD_SIZE == AdSize.SMART_BANNER ? 0 : (int)((int)(HeightAtDensity1 * DisplayMetrics.Density) * Machine.Current.PictureShare + 0.01f);

    /// <summary>The banner goes, and the next one appears there.</summary>
    public static void SetAdmobPosition(int pos)
    {
        RuvodPlugin.PutPreference("ADMOB_POSITION", StringEx.GetBytes($"{pos}"));
        Canvas.GetInstance().RemoveAdMobView();
    }
}
