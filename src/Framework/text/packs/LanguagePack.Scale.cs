namespace ruvod.vavoz.util;

// Some languages take more room than English. Unless the translator says how large his letters are, long texts of both
// are measured.
public sealed partial class LanguagePack
{
    const int AutoScale = -1, Full = 100, Least = 75, AlmostFull = 95;
    const int Smallest = 20, Largest = 400;
    const int Samples = 20, ShortestSample = 50, LongestSample = 199;
    // Thai letters are drawn high.
    const float ThaiScale = 0.85f;

    /// <summary>"85%", "85" or "auto"; anything else is taken for 100, and so are letters that nobody could read.</summary>
    static int ScaleOf(string text)
    {
        if (text.EndsWith('%')) text = text[..^1];
        return text.Equals("auto", StringComparison.OrdinalIgnoreCase) ? AutoScale : int.TryParse(text, out int scale) && scale is AutoScale or (>= Smallest and <= Largest) ? scale : Full;
    }

    int FontScale(int scale)
    {
        if (scale == AutoScale && files.TryGetValue(GAME_TEXTS, out var texts)) scale = Measure(texts);
        if (scale < 1) scale = Full;
        return Code.StartsWith("th", StringComparison.OrdinalIgnoreCase) ? (int)(scale * ThaiScale) : scale;
    }

    static int Measure(List<Language.LangPackRecord> texts)
    {
        var candidates = texts.Where(text => text.From.Count <= 1 && text.To.Count == 1 && text.From[0].Length is >= ShortestSample and <= LongestSample).ToArray();
        int step = Math.Max(1, candidates.Length / Samples), sum = 0, count = 0;
        var font = new Font { fontScale_ = Full };
        font.Init();
        for (int i = 0; i < candidates.Length; i += step)
        {
            int width = Width(candidates[i].To[0]);
            if (width == 0) continue;
            sum += Width(candidates[i].From[0]) * 100 / width;
            count++;
        }
        int scale = count == 0 ? Full : sum / count;
        return scale > AlmostFull ? Full : Math.Max(scale, Least);

        int Width(string text) => (int)font.RawWidth(TextLayout.RemoveTag(text));
    }
}
