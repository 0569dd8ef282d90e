namespace form;

/// <summary>
/// Breaks Japanese lines between phrases instead of between any two letters. A phrase ends behind a mark, or where the
/// kana that close it are followed by a word in other letters.
/// </summary>
static class Phrases
{
    const string LineBreak = "<br>", SentenceEnds = "。！？", Stops = "、。！？…‥ ", Closing = "｣」）", Opening = "｢「（", Particles = "はがをにでとものへやかよね", Ties = "をの";

    /// <summary>They belong to the word behind them.</summary>
    static readonly string[] Openers = ["お", "ご", "この", "その", "あの", "どの"];

    /// <summary>Phrases that would be cut in two.</summary>
    static readonly string[] Idioms = ["気に入"];

    /// <summary>Behind a mark it belongs to what follows.</summary>
    const char Pause = '…';

    /// <summary>This kana closes a phrase wherever it stands.</summary>
    const char Object = 'を';

    /// <summary>Widths in half letters.</summary>
    const int Full = 2, Half = 1;

    /// <summary>
    /// What a line costs, beside what it is short: each; one that ends with a comma, or within a clause, worse if that clause
    /// began behind a full stop, or if the last word is tied to the next.
    /// </summary>
    const int AnyLine = 60, AtComma = 20, InClause = 300, NewClause = 260, Tied = 30;

    /// <summary>Some lines, and what they cost.</summary>
    sealed record Lines(string Text, int Cost)
    {
        public Lines With(string line, int cost) => new(Text + (Text == "" || Text.EndsWith(LineBreak, StringComparison.Ordinal) ? "" : LineBreak) + line, Cost + cost);
    }

    /// <summary>Where a reader would pause, if the lines suffice; then in few lines, and those even.</summary>
    /// <param name="text">With tags, and perhaps with some breaks already.</param>
    /// <param name="width">Of a line, in full letters.</param>
    /// <param name="lines">If phrases don't fit into this many, the text is answered as it is.</param>
    /// <param name="names">Cut at tabs: what was put into the text. It stays in one piece.</param>
    public static string Break(string text, int width, int lines, string? names = null)
    {
        string shape = text;
        foreach (string name in Idioms.Concat(names?.Split('\t') ?? []))
            if (name != "") shape = shape.Replace(name, new string('名', name.Length), StringComparison.Ordinal);
        List<int> ends = [0];    // of phrases
        while (ends[^1] < text.Length) ends.Add(NextBreak(shape, ends[^1]));
        // The best lines up to each of these ends; nothing where the text doesn't fit into so few.
        var best = new Lines?[ends.Count];
        best[0] = new("", 0);
        Lines? whole = null;
        for (int line = 0; line < lines; line++)
        {
            best = [.. Enumerable.Range(0, ends.Count).Select(AddLine)];
            if (best[^1] is { } more && (whole == null || more.Cost < whole.Cost)) whole = more;
        }
        return whole?.Text ?? text;

        Lines? AddLine(int end)
        {
            Lines? most = null;
            for (int from = end - 1; from >= 0; from--)
            {
                string line = text[ends[from]..ends[end]].TrimEnd(' ');
                if (line == "") continue;
                int rest = width * Full - Measure(line);
                bool breaksBefore = line.AsSpan(0, line.Length - 1).Contains(LineBreak, StringComparison.Ordinal);
                if (rest < 0 || breaksBefore) break;
                var longer = best[from]?.With(line, AnyLine + rest * rest / 4 + (end == ends.Count - 1 ? 0 : EndCost(line)));
                if (longer != null && (most == null || longer.Cost < most.Cost)) most = longer;
            }
            return most;
        }
    }

    static int EndCost(string line) =>
        SentenceEnds.Contains(line[^1]) || line.EndsWith(LineBreak, StringComparison.Ordinal) ? 0 :
        Stops.Contains(line[^1]) ? AtComma :
        InClause + (line.AsSpan().ContainsAny(SentenceEnds) ? NewClause : 0) + (Ties.Contains(line[^1]) ? Tied : 0);

    /// <summary>Where the phrase ends that begins here. Tags belong to what stands before them if they close, else to what follows.</summary>
    static int NextBreak(string text, int start)
    {
        char last = '\0';
        int kana = start;    // where those begin that close the phrase
        int first = start;
        while (first < text.Length && text[first] == Pause) first++;
        for (int i = first; i < text.Length; i++)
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

    /// <summary>The next three, without tags.</summary>
    static string Letters(string text, int i)
    {
        string letters = "";
        while (letters.Length < 3)
        {
            while (i < text.Length && text[i] == '<' && text.IndexOf('>', i) is >= 0 and var end) i = end + 1;
            letters += i < text.Length ? text[i++] : '。';
        }
        return letters;
    }

    static bool EndsPhrase(char last, ReadOnlySpan<char> kana, string next)
    {
        if (next[0] == Pause && last != Pause && Stops.Contains(last)) return true;
        if (IsMark(next[0]) || Opening.Contains(last)) return false;
        if (Stops.Contains(last) || Opening.Contains(next[0])) return true;
        if (IsHiragana(next[0]) && !OpensWord(next)) return last == Object;
        if (Closing.Contains(last)) return true;
        // A single kana between two words may belong to both.
        return (kana.Length > 1 || (kana.Length == 1 && Particles.Contains(last))) && !EndsWithOpener(kana);
    }

    static bool OpensWord(string next) =>
        Array.Exists(Openers, opener => next.StartsWith(opener, StringComparison.Ordinal) && !IsHiragana(next[opener.Length]) && !IsMark(next[opener.Length]));

    static bool EndsWithOpener(ReadOnlySpan<char> kana)
    {
        foreach (string opener in Openers)
            if (kana.EndsWith(opener)) return true;
        return false;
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
