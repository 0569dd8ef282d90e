namespace Brenquist.Play;

/// <summary>Finds on a screen in a practice language what was never translated, lost its ends or shrank away, and letters that no font has.</summary>
static class PracticeText
{
    // Those of practice German have all their dots and hats.
    const string PlainVowels = "aeiouAEIOU";

    /// <summary>Names and signs that are the same in all languages; a Chinese line may break within one.</summary>
    static readonly string[] Kept = ["Bren", "quist", "© ", " project", "ver ", "No.", "Lv"];

    public static IEnumerable<string> Untranslated(Machine machine)
    {
        bool chinese = Language.GetLanguageCode().StartsWith("zh", StringComparison.Ordinal);
        var typeface = Typeface.Find("default")!;
        return machine.Shown.Describe().Select(drawn => drawn.Text).OfType<string>().Select(text => Kept.Aggregate(text, (rest, sign) => rest.Replace(sign, ""))).Distinct().Where(text =>
            text.Any(letter => letter is >= 'ぁ' and <= 'ヿ' or >= '｡' and <= 'ﾟ')
            || (chinese ? Words(text) : text.Any(letter => PlainVowels.Contains(letter) || letter is >= '一' and <= '鿿'))
            || text.EnumerateRunes().Any(letter => letter.Value > ' ' && !typeface.Has(letter)));
    }

    /// <summary>Lines that a window's edge or the screen's hides in part: German ones have marks there.</summary>
    public static IEnumerable<string> Cut(Machine machine) => machine.Shown.Describe()
        .Where(drawn => drawn.Text is { } text && (text.StartsWith('⟦') || text.EndsWith('⟧')) && (drawn.IsCut || drawn.X < 0 || drawn.X + drawn.Width > machine.Width))
        .Select(drawn => drawn.Text!).Distinct();

    /// <summary>Even where a word is much longer than the English one, it can be read in a small window.</summary>
    public static IEnumerable<string> Small(Machine machine)
    {
        const int leastPixels = 11;
        return machine.Shown.Describe().Where(drawn => drawn.Text is { } text && drawn.Height / (text.Count(letter => letter == '\n') + 1) < leastPixels)
            .Select(drawn => drawn.Text!).Distinct();
    }

    /// <summary>How far the lightest pixel of a text is from the darkest: of 255.</summary>
    public static int Contrast(Machine machine, string text)
    {
        var place = machine.Shown.Describe().Last(drawn => drawn.Text == text);
        using var picture = machine.Capture();
        var pixels = picture.Pixels.ToArray();
        var light = Enumerable.Range((int)place.Y, (int)place.Height).SelectMany(y => pixels.Skip(y * machine.Width + (int)place.X).Take((int)place.Width))
            .Select(colour => (3 * colour.R + 6 * colour.G + colour.B) / 10).ToArray();
        return light.Max() - light.Min();
    }

    static bool Words(string text) => text.Split(' ').Any(word => word.Count(char.IsAsciiLetter) > 1);
}
