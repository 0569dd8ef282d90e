namespace ruvod.vavoz.ui;

// What callers may set or ask before they draw, as other renderers need it. This one draws the same whatever is set.
public partial class Graphics
{
    static bool renderCacheEnable_ = true;

    bool linearFilter_;

    /// <summary>How a picture is scaled is decided by its own filter.</summary>
    public void LinearFilter(bool enable) => linearFilter_ = enable;
    public bool IsLinearFilter() => linearFilter_;

    public static void SetRenderCache(bool enable) => renderCacheEnable_ = enable;
    public static bool IsRenderCache() => renderCacheEnable_;

    public bool IsRenderModeEnable() => true;
    public static bool CheckAlphaRectEnable() => true;
    public static bool CheckTransparentImageEnable() => true;

    /// <summary>Pictures are never sharpened.</summary>
    public int[] GetSharpnessInfo() => new int[4];
}
