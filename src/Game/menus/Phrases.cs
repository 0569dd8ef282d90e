using System.Text;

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

    /// <summary>In as few lines as the text takes, and those as even as they can be.</summary>
    /// <param name="text">With tags, and perhaps with some breaks already.</param>
    /// <param name="width">Of a line, in full letters.</param>
    /// <param name="lines">If phrases don't fit into this many, the text is answered as it is.</param>
    public static string Break(string text, int width, int lines)
    {
        List<int> ends = [0];    // of phrases
        while (ends[^1] < text.Length) ends.Add(NextBreak(text, ends[^1]));
        // For each phrase how ragged the lines up to its end are at best, and where the last of them begins.
        var best = new (int Ragged, int From)[lines + 1, ends.Count];
        for (int line = 0; line <= lines; line++)
            for (int end = 0; end < ends.Count; end++) best[line, end] = (line == 0 && end == 0 ? 0 : int.MaxValue, 0);
        for (int line = 1; line <= lines; line++)
        {
            for (int end = 1; end < ends.Count; end++)
                for (int from = end - 1, used = 0; from >= 0 && (from == end - 1 || !EndsLine(from + 1)); from--)
                {
                    used += Measure(text.AsSpan(ends[from]..ends[from + 1]));
                    int rest = width * Full - used, before = best[line - 1, from].Ragged;
                    if (rest < 0) break;
                    if (before == int.MaxValue) continue;
                    int ragged = before + rest * rest + (Stops.Contains(text[ends[end] - 1]) ? 0 : InSentence);
                    if (ragged < best[line, end].Ragged) best[line, end] = (ragged, from);
                }
            if (best[line, ends.Count - 1].Ragged != int.MaxValue) return Written(line);
        }
        return text;

        bool EndsLine(int phrase) => text.AsSpan(0, ends[phrase]).EndsWith(LineBreak);

        string Written(int line)
        {
            var broken = new StringBuilder(text);
            for (int end = ends.Count - 1; line > 1; line--)
            {
                end = best[line, end].From;
                if (!EndsLine(end)) broken.Insert(ends[end], LineBreak);
            }
            return broken.ToString();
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
