namespace form;

/// <summary>
/// Breaks Japanese lines between phrases instead of between any two letters. A phrase ends behind a mark, or where the
/// kana that close it are followed by a word in other letters.
/// </summary>
static class Phrases
{
    const string LineBreak = "<br>", Stops = "、。！？…‥ ", Closing = "｣」）", Opening = "｢「（", Particles = "はがをにでとものへやかよね", Polite = "おご";

    /// <summary>This kana closes a phrase wherever it stands.</summary>
    const char Object = 'を';

    /// <summary>Widths in half letters.</summary>
    const int Full = 2, Half = 1;

    /// <summary>What a line end costs that has no mark, in the squares of half letters that lines are short.</summary>
    const int InSentence = 40;

    /// <summary>Some lines, and how uneven they are.</summary>
    sealed record Lines(string Text, int Ragged)
    {
        public Lines With(string line, int ragged) => new(Text + (Text == "" || Text.EndsWith(LineBreak, StringComparison.Ordinal) ? "" : LineBreak) + line, Ragged + ragged);
    }

    /// <summary>In as few lines as the text takes, and those as even as they can be.</summary>
    /// <param name="text">With tags, and perhaps with some breaks already.</param>
    /// <param name="width">Of a line, in full letters.</param>
    /// <param name="lines">If phrases don't fit into this many, the text is answered as it is.</param>
    /// <param name="names">Cut at tabs: what was put into the text. It stays in one piece.</param>
    public static string Break(string text, int width, int lines, string? names = null)
    {
        string shape = text;
        foreach (string name in names?.Split('\t') ?? [])
            if (name != "") shape = shape.Replace(name, new string('名', name.Length), StringComparison.Ordinal);
        List<int> ends = [0];    // of phrases
        while (ends[^1] < text.Length) ends.Add(NextBreak(shape, ends[^1]));
        // The most even lines up to each of these ends; nothing where the text doesn't fit into so few.
        var best = new Lines?[ends.Count];
        best[0] = new("", 0);
        for (int line = 0; line < lines; line++)
        {
            best = [.. Enumerable.Range(0, ends.Count).Select(AddLine)];
            if (best[^1] is { } whole) return whole.Text;
        }
        return text;

        Lines? AddLine(int end)
        {
            Lines? most = null;
            for (int from = end - 1; from >= 0; from--)
            {
                string line = text[ends[from]..ends[end]];
                int rest = width * Full - Measure(line);
                bool breaksBefore = line.AsSpan(0, line.Length - 1).Contains(LineBreak, StringComparison.Ordinal);
                if (rest < 0 || breaksBefore) break;
                var longer = best[from]?.With(line, rest * rest + (Stops.Contains(line[^1]) ? 0 : InSentence));
                if (longer != null && (most == null || longer.Ragged < most.Ragged)) most = longer;
            }
            return most;
        }
    }

    /// <summary>Where the phrase ends that begins here. Tags belong to what stands before them if they close, else to what follows.</summary>
    static int NextBreak(string text, int start)
    {
        char last = '\0';
        int kana = start;    // where those begin that close the phrase
        for (int i = start; i < text.Length; i++)
        {
            if (text[i] == '<' && text.IndexOf('>', i) is >= 0 and var tagEnd)
            {
                var tag = text.AsSpan(i, tagEnd + 1 - i);
                if (tag is LineBreak) return tagEnd + 1;
                if (tag[1] != '/' && last != '\0' && EndsPhrase(last, text.AsSpan(kana, i - kana), Letters(text, tagEnd + 1))) return i;
                i = tagEnd;
                kana = i + 1;
                continue;
            }
            if (last != '\0' && EndsPhrase(last, text.AsSpan(kana, i - kana), Letters(text, i))) return i;
            if (!IsHiragana(text[i])) kana = i + 1;
            last = text[i];
        }
        return text.Length;
    }

    /// <summary>The next two.</summary>
    static (char, char) Letters(string text, int i)
    {
        char first = Letter(ref i);
        return (first, Letter(ref i));

        char Letter(ref int i)
        {
            while (i < text.Length && text[i] == '<' && text.IndexOf('>', i) is >= 0 and var end) i = end + 1;
            return i < text.Length ? text[i++] : '。';
        }
    }

    static bool EndsPhrase(char last, ReadOnlySpan<char> kana, (char First, char Second) next)
    {
        if (IsMark(next.First) || Opening.Contains(last)) return false;
        if (Stops.Contains(last) || Opening.Contains(next.First)) return true;
        bool politeWord = Polite.Contains(next.First) && !IsHiragana(next.Second) && !IsMark(next.Second);
        if (IsHiragana(next.First) && !politeWord) return last == Object;
        if (Closing.Contains(last)) return true;
        // A single kana between two words may belong to both.
        return kana.Length > 0 && !Polite.Contains(last) && (kana.Length > 1 || Particles.Contains(last)) && kana is not ("この" or "その" or "あの" or "どの");
    }

    static bool IsMark(char c) => Stops.Contains(c) || Closing.Contains(c);
    static bool IsHiragana(char c) => c is >= 'ぁ' and <= 'ゖ';

    static int Measure(ReadOnlySpan<char> phrase)
    {
        int width = 0;
        for (int i = 0; i < phrase.Length; i++)
        {
            if (phrase[i] == '<' && phrase[i..].IndexOf('>') is >= 0 and var end) i += end;
            else width += phrase[i] is < (char)0x100 or >= '｡' and <= 'ﾟ' ? Half : Full;
        }
        return width;
    }
}
