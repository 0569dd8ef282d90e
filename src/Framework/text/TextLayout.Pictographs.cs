namespace ruvod.vavoz.ui;

// Pictures among the letters, by the names that texts call them.
public partial class TextLayout
{
    /// <summary>Pictures in texts are painted for letters of this size.</summary>
    const float PictographFontSize = 12;

    public static bool pictographVisible_ = true, buttonVisible_ = true;
    static readonly Dictionary<string, Pictograph> pictographList_ = [];

    /// <summary>Texts that are laid out already show the new picture, too.</summary>
    public static Pictograph AddPictograph(string key, Seb seb, int frame, int wait, int x, int y, int margin, int scale, bool enableColor)
    {
        if (!pictographList_.TryGetValue(key, out var picture)) return pictographList_[key] = new(key, seb, frame, wait, x, y, margin, scale, enableColor);
        (picture.Seb, picture.Frame, picture.Wait, picture.X, picture.Y) = (seb, frame, Math.Max(1, wait), x, y);
        (picture.Margin, picture.Scale, picture.EnableColor, picture.Transform) = (margin, scale, enableColor, new());
        return picture;
    }

    public static Pictograph? GetPictograph(string key) => pictographList_.GetValueOrDefault(key);
    public static void RemovePictograph(string key) => pictographList_.Remove(key);
    public static void ClearPictographs() => pictographList_.Clear();
    public static void SetPictographVisible(bool visible) => pictographVisible_ = visible;
    public static bool IsPictographVisible() => pictographVisible_;
    public static void SetButtonVisible(bool visible) => buttonVisible_ = visible;
    public static bool IsButtonVisible() => buttonVisible_;
}
