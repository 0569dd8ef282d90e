using System.Text;

namespace form;

/// <summary>
/// Breaks Japanese lines between phrases instead of between any two letters. A phrase ends behind a mark, or where the
/// kana that close it are followed by a word in other letters.
/// </summary>
static class Phrases
{
    const string LineBreak = "<br>", Stops = "、。！？…‥ ", Closing = "｣」）", Opening = "｢「（", Particles = "はがをにでとものへやかよね", Polite = "おご";

    /// <summary>Widths in half letters.</summary>
    const int Full = 2, Half = 1;

    /// <param name="text">With tags, and perhaps with some breaks already.</param>
    /// <param name="width">Of a line, in full letters.</param>
    /// <param name="lines">If phrases don't fit into this many, the text is answered as it is.</param>
    public static string Break(string text, int width, int lines)
    {
        if (Fill(text, width * Full) is not { } best || best.Lines > lines) return text;
        // As even as the same number of lines can be.
        for (int narrower = width * Full - 1; Fill(text, narrower) is { } even && even.Lines == best.Lines; narrower--) best = even;
        return best.Text;
    }

    /// <summary>As many phrases a line as it takes; nothing if one is longer than a line.</summary>
    static (string Text, int Lines)? Fill(string text, int width)
    {
        var broken = new StringBuilder();
        int lines = 1, pen = 0;
        for (int start = 0, end; start < text.Length; start = end)
        {
            end = NextBreak(text, start);
            var phrase = text.AsSpan(start, end - start);
            int needs = Measure(phrase);
            if (needs > width) return null;
            if (pen + needs > width)
            {
                broken.Append(LineBreak);
                (lines, pen) = (lines + 1, 0);
            }
            broken.Append(phrase);
            pen += needs;
            if (!phrase.EndsWith(LineBreak)) continue;
            (lines, pen) = (lines + 1, 0);
        }
        return (broken.ToString(), lines);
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
        if (IsHiragana(next.First) && !politeWord) return false;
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
